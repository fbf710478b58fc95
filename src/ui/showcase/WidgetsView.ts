/*
 * Connects the kit's widgets on one page. The slider drives a label and a group of bars through
 * `onSlide`, and a long made-up list gives the scroller something to move. Buttons and toggles
 * have no handler here, as the skin alone describes them.
 */
import type { Group } from '../../engine/display/Group.ts';
import type { Scroller } from '../../engine/kit/Scroller.ts';
import { Collection } from '../../engine/kit/Collection.ts';
import { HSlider } from '../../engine/kit/Slider.ts';
import type { Label } from '../../engine/kit/Label.ts';
import type { List } from '../../engine/kit/List.ts';
import type { ProgressBar } from '../../engine/kit/ProgressBar.ts';
import { BasePanel } from '../panel/BasePanel.ts';

/** Every widget of the kit on one page, for whoever draws or changes them. */
export class WidgetsView extends BasePanel {
  declare uButtons: Group;
  declare uSlider: HSlider;
  declare uSliderText: Label;
  declare uBars: Group;
  declare uScroller: Scroller;
  declare uList: List;

  constructor(viewData?: unknown) {
    super(viewData);
    this.initApp('common/WidgetsViewSkin');
  }

  override onCreate(): void {
    super.onCreate();
    this.listen(this.uSlider, HSlider.CHANGE, this.onSlide);
    // The event comes only with a change, so this call brings the label and bars to the value that
    // the skin gave the slider.
    this.onSlide();
    const names = [
      '晨星咖啡',
      '山海超市',
      '云端科技',
      'Northern Lights Trading Limited',
      '一家名字特别特别长的商店有限公司',
    ];
    // The five names repeat, so index 2 is '云端科技', which the test expects when it taps that row.
    // Incomes fall by 1,234 a row and stay positive: the last is 1,233,335,124.
    this.uList.dataSource = new Collection(
      Array.from({ length: 1000 }, (_, i) => ({ name: names[i % names.length], income: 1234567890 - i * 1234 })),
    );
  }

  private onSlide(): void {
    this.uSliderText.text = this.uSlider.value;
    // The value is passed on unscaled, so slider and bars must share one range. The cast is
    // unchecked: `uBars` may hold only bars.
    for (const bar of this.uBars.children) (bar as ProgressBar).value = this.uSlider.value;
  }
}
