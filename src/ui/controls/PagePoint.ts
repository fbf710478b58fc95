import { Image } from '../../engine/kit/Image.ts';
import { CComponent } from '../panel/CComponent.ts';

/** A dot for each page, and another one for the page that is open. */
export class PagePoint extends CComponent {
  private selected = -1;

  setPageNum(count: number, selected = 0, gap = 10): void {
    this.removeChildren();
    this.setLayout({ layout: 'row', gap });
    for (let i = 0; i < count; i++) this.addChild(new Image('Com_Dot1_png')).name = `point${i}`;
    if (selected) this.selectIndex(selected);
  }

  selectIndex(index: number): void {
    this.show(this.selected, 'Com_Dot1_png');
    this.show(index, 'Com_DotSelected1_png');
    this.selected = index;
  }

  getSelectIndex(): number {
    return this.selected;
  }

  private show(index: number, picture: string): void {
    const dot = this.getChildAt(index) as Image | null;
    if (dot) dot.source = picture;
  }
}
