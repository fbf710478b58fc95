import { text } from '../../core/words.ts';
import type { Label } from '../../engine/kit/Label.ts';
import { TextInput } from '../../engine/kit/TextInput.ts';
import { lumo } from '../../lumo.ts';
import { CComponent } from '../../ui/panel/CComponent.ts';

const COUNT = 303208;

/** A field of several lines that counts its letters, and is never left empty. */
export class CountedInput extends CComponent {
  declare input: TextInput;
  declare lblCount: Label;

  /** The words before the count. */
  caption = COUNT;
  private fallback = '';

  constructor() {
    super();
    this.skinName = lumo.Utils.getAppSkin('clan', 'CountedInputSkin');
    this.input.on(TextInput.CHANGE, this.count, this);
    this.input.on(TextInput.FOCUS_OUT, () => !this.input.text && this.begin(this.fallback, this.input.maxChars));
  }

  /** These words come back when the player leaves the field empty. */
  begin(words: string, most: number): void {
    this.input.maxChars = most;
    this.input.text = this.fallback = words;
    this.count();
  }

  private count(): void {
    this.lblCount.text = `${text(this.caption)}${this.input.text.length}/${this.input.maxChars}`;
  }
}
