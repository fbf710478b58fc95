import { Group } from '../display/Group.ts';
import { resources } from '../resource/Resources.ts';
import type { Sheet } from '../resource/Sheet.ts';
import { clusters } from '../text/layout.ts';
import { Image } from './Image.ts';

/** Text in drawn letters, for large ornamental figures. The font is a resource whose pictures are named by letter. */
export class BitmapLabel extends Group {
  private _text = '';
  private _font = '';
  private sheet: Sheet | null = null;

  constructor() {
    super();
    this.setLayout({ layout: 'row', gap: 0, verticalAlign: 'bottom' });
    this.touchThrough = true;
  }

  get text(): string {
    return this._text;
  }

  set text(value: string | number) {
    const text = String(value ?? '');
    if (text === this._text) return;
    this._text = text;
    this.build();
  }

  get font(): string {
    return this._font;
  }

  set font(key: string) {
    if (key === this._font) return;
    this._font = key;
    this.sheet = resources.sheet(key);
    if (this.sheet || !key) {
      this.build();
      return;
    }
    const arrived = (): void => {
      if (this._font !== key) return;
      this.sheet = resources.sheet(key);
      this.build();
    };
    resources.loadItem(key, arrived, { patient: () => this._font === key });
  }

  private build(): void {
    const letters = this.sheet ? clusters(this._text) : [];
    letters.forEach((letter, i) => {
      const image = (this.getChildAt(i) as Image | null) ?? this.addChild(new Image());
      // A letter that the font lacks leaves a gap of nothing rather than another letter.
      image.source = this.sheet!.get(letter);
    });
    while (this.numChildren > letters.length) this.removeChildAt(this.numChildren - 1);
  }
}
