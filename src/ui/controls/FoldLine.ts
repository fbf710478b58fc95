import { text } from '../../core/words.ts';
import type { DisplayObject } from '../../engine/display/DisplayObject.ts';
import type { Image } from '../../engine/kit/Image.ts';
import type { Label } from '../../engine/kit/Label.ts';
import { lumo } from '../../lumo.ts';
import { CComponent } from '../panel/CComponent.ts';

/** Stands below rows of figures: those that are 0 are put away until it is tapped. */
export class FoldLine extends CComponent {
  declare label: Label;
  declare arrow: Image;

  private zeros: readonly DisplayObject[] = [];
  private isOpen = false;

  constructor() {
    super();
    this.skinName = lumo.Utils.getAppSkin('common', 'FoldLineSkin');
    this.tap(this, () => {
      this.isOpen = !this.isOpen;
      this.update();
    });
  }

  fold<Row extends DisplayObject>(rows: readonly Row[], isZero: (row: Row, index: number) => boolean): void {
    const zeros = rows.filter(isZero);
    for (const row of rows) row.visible = true;
    // A single row takes no more room than this line.
    this.zeros = zeros.length > 1 ? zeros : [];
    this.update();
  }

  private update(): void {
    const { zeros, isOpen } = this;
    for (const row of zeros) row.visible = isOpen;
    this.visible = zeros.length > 0;
    this.label.text = isOpen ? text('fold.close') : text('fold.open', zeros.length);
    this.arrow.scaleY = isOpen ? -1 : 1;
  }
}
