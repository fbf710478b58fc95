import type { Container } from '../display/Container.ts';
import { taps } from '../display/TouchInput.ts';
import { TouchEvent } from '../events.ts';
import { Rect } from '../geometry.ts';
import { textField, type Editing, type FieldKind, type FieldLook } from '../platform/TextField.ts';
import { clock } from '../time/Clock.ts';
import { Component } from './Component.ts';
import type { Label } from './Label.ts';

/** A text that the player can write. Shows it as a label; while it is edited, the platform's own field lies over it. */
export class TextInput extends Component {
  /** The player changed the text. */
  static readonly CHANGE = 'change';
  /** The player pressed the key that sends. Where nobody listens, it ends typing. */
  static readonly ENTER = 'enter';
  static readonly FOCUS_IN = 'focusIn';
  static readonly FOCUS_OUT = 'focusOut';

  /** Where the text stands, and how it looks. */
  declare textDisplay: Label;
  /** Shown while there is no text. */
  declare promptDisplay?: Label;

  /** Where the player types just now. */
  private static current: TextInput | null = null;

  kind: FieldKind = 'text';
  /** In characters as a reader counts them; 0 for no limit. */
  maxChars = 0;
  multiline = false;
  private _text = '';
  private isWritten = false;
  private _prompt = '';
  private editing: Editing | null = null;

  constructor() {
    super();
    this.touchChildren = false;
    this.on(TouchEvent.TAP, this.focus, this);
  }

  get text(): string {
    return this._text;
  }

  set text(text: string) {
    this._text = text ?? '';
    this.editing?.write(this._text);
    this.showText();
  }

  get prompt(): string {
    return this._prompt;
  }

  set prompt(prompt: string) {
    this._prompt = prompt;
    this.showText();
  }

  get focused(): boolean {
    return this.editing !== null;
  }

  /** The player would lose something with it. What only code has filled in is not his. */
  get holdsWriting(): boolean {
    return this.focused || (this.isWritten && this._text !== '');
  }

  focus(): void {
    if (this.editing || !this.stage || !this.textDisplay) return;
    const { kind, maxChars: maxLength, prompt } = this;
    this.editing = textField().edit(
      this.look(),
      { text: this._text, kind, maxLength, prompt },
      {
        changed: (text) => {
          this._text = text;
          this.isWritten = true;
          this.showText();
          this.emit(TextInput.CHANGE);
        },
        entered: () => {
          // That key is a tap on whatever sends.
          if (this.has(TextInput.ENTER)) taps.hear(() => this.emit(TextInput.ENTER), this);
          else this.blur();
        },
        closed: () => {
          this.editing = TextInput.current = null;
          clock.removeFrame(this.follow, this);
          this.showText();
          this.emit(TextInput.FOCUS_OUT);
        },
      },
    );
    TextInput.current = this;
    clock.addFrame(this.follow, this);
    this.showText();
    this.emit(TextInput.FOCUS_IN);
  }

  blur(): void {
    this.editing?.close();
  }

  static isTypingIn(part: Container): boolean {
    return part.contains(TextInput.current);
  }

  /** Ends typing anywhere in such a part of the screen. */
  static blurIn(part: Container): void {
    if (this.isTypingIn(part)) TextInput.current?.blur();
  }

  private look(): FieldLook {
    const { textDisplay: label } = this;
    const { x, y, width, height } = label.globalBounds;
    const scale = label.globalMatrix.d;
    return {
      box: new Rect(x, y, width, height),
      size: label.size * scale,
      colour: label.textColor,
      font: label.font,
      bold: label.bold,
      align: label.textAlign,
      lines: this.multiline ? 'many' : 'one',
    };
  }

  /** The panel may still be moving in, or make room for a keyboard. */
  private follow(): void {
    this.editing?.place(this.look());
  }

  protected override skinBuilt(): void {
    super.skinBuilt();
    this.showText();
  }

  private showText(): void {
    if (!this.textDisplay) return;
    this.textDisplay.text = this.kind === 'password' ? '•'.repeat([...this._text].length) : this._text;
    this.textDisplay.visible = !this.editing;
    if (!this.promptDisplay) return;
    this.promptDisplay.text = this._prompt;
    this.promptDisplay.visible = !this._text && !this.editing;
  }

  /** Of a text of more lines than there is room for, the first are shown until the player types. */
  protected override applyBox(width: number, height: number): void {
    super.applyBox(width, height);
    const { multiline, textDisplay } = this;
    if (multiline && textDisplay) textDisplay.mask = new Rect(0, 0, textDisplay.width, textDisplay.height);
  }

  protected override onLeaveStage(): void {
    this.blur();
    super.onLeaveStage();
  }
}
