import type { Screen } from './Screen.ts';
import {
  allowedText,
  type Editing,
  type FieldListener,
  type FieldLook,
  type FieldOptions,
  type TextField,
} from './TextField.ts';

/** The height of a single line, by the size of its letters. */
const LINE = 1.5;

/** Types with an element of the page laid exactly over the label, so that every input method works. */
export class DomTextField implements TextField {
  private editing: DomEditing | null = null;

  constructor(private readonly screen: Screen) {
    // A touch anywhere else ends typing. The canvas itself never takes the focus.
    screen.canvas.addEventListener('pointerdown', () => this.editing?.close(true));
    screen.canvas.addEventListener('mousedown', (event) => event.preventDefault());
  }

  edit(look: FieldLook, options: FieldOptions, listener: FieldListener): Editing {
    this.editing?.close();
    const editing = new DomEditing(this.screen, look, options, listener, () => {
      if (this.editing === editing) this.editing = null;
    });
    this.editing = editing;
    return editing;
  }
}

class DomEditing implements Editing {
  /** Ends with the typing, and everything that listens to the element with it. */
  private readonly over = new AbortController();
  private readonly element: HTMLInputElement | HTMLTextAreaElement;
  private known: string;

  constructor(
    private readonly screen: Screen,
    look: FieldLook,
    private readonly options: FieldOptions,
    private readonly listener: FieldListener,
    private readonly done: () => void,
  ) {
    const element = document.createElement(look.lines === 'many' ? 'textarea' : 'input');
    this.element = element;
    if (element instanceof HTMLInputElement) element.type = options.kind === 'password' ? 'password' : 'text';
    element.inputMode = options.kind === 'number' ? 'numeric' : options.kind === 'password' ? 'text' : options.kind;
    element.placeholder = options.prompt ?? '';
    element.autocomplete = 'off';
    element.autocapitalize = 'off';
    element.spellcheck = false;
    element.value = this.known = options.text;
    Object.assign(element.style, {
      position: 'absolute',
      margin: '0',
      padding: '0',
      border: '0',
      outline: 'none',
      background: 'none',
      resize: 'none',
      boxSizing: 'border-box',
      userSelect: 'text',
      webkitUserSelect: 'text',
    });
    const hear = (type: string, call: (event: Event) => void): void =>
      element.addEventListener(type, call, { signal: this.over.signal });
    hear('input', (event) => {
      if (!(event as InputEvent).isComposing) this.take();
    });
    hear('compositionend', () => this.take());
    hear('blur', () => this.close());
    hear('keydown', (event) => {
      const { key, isComposing, keyCode } = event as KeyboardEvent;
      // The key that accepts a word of the input method is not meant for the game. To Safari the word is complete by
      // then, and only the number tells.
      const isForWord = isComposing || keyCode === 229;
      if (key === 'Enter' && !isForWord && look.lines === 'one') this.listener.entered();
    });
    screen.holder.append(element);
    this.place(look);
    element.focus({ preventScroll: false });
    element.setSelectionRange(element.value.length, element.value.length);
  }

  private take(): void {
    const text = allowedText(this.element.value, this.options);
    if (text !== this.element.value) {
      const at = this.element.selectionStart ?? text.length;
      this.element.value = text;
      this.element.setSelectionRange(at, at);
    }
    if (text === this.known) return;
    this.known = text;
    this.listener.changed(text);
  }

  write(text: string): void {
    this.known = text;
    this.element.value = text;
  }

  place(look: FieldLook): void {
    const { box, size, lines } = look;
    const { left, top, perUnit } = this.screen.place;
    // A browser cuts off what reaches below the field, such as the tail of a "g".
    const height = lines === 'many' ? box.height : Math.max(box.height, LINE * size);
    Object.assign(this.element.style, {
      left: `${left + box.x * perUnit}px`,
      top: `${top + (box.y - (height - box.height) / 2) * perUnit}px`,
      width: `${box.width * perUnit}px`,
      height: `${height * perUnit}px`,
      color: `#${look.colour.toString(16).padStart(6, '0')}`,
      fontFamily: look.font,
      fontSize: `${size * perUnit}px`,
      fontWeight: look.bold ? 'bold' : 'normal',
      lineHeight: lines === 'many' ? '1.35' : `${height * perUnit}px`,
      textAlign: look.align,
    });
  }

  close(isTouched = false): void {
    if (this.over.signal.aborted) return;
    this.over.abort();
    // Letters that an input method had not finished count as they stand.
    this.take();
    if (isTouched) this.leaveWhenLifted();
    else this.leave();
    this.done();
    this.listener.closed();
  }

  /** A phone moves the page back when the field goes: the finger would be lifted from something else. */
  private leaveWhenLifted(): void {
    this.element.style.opacity = '0';
    const lifted = new AbortController();
    const leave = (): void => {
      lifted.abort();
      this.leave();
    };
    for (const end of ['pointerup', 'pointercancel']) window.addEventListener(end, leave, { signal: lifted.signal });
  }

  private leave(): void {
    this.element.remove();
    // Some phones leave the page pushed up when their keyboard goes. It stays for another field.
    if (!this.screen.holder.contains(document.activeElement)) window.scrollTo(0, 0);
  }
}
