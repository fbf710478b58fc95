/*
 * Fills one page of bars, sliders and pages with fixed sample values. The constructor names the
 * skin, and `onCreate` then sets the parts that the skin supplies under the names declared on the
 * class. Two parts go on working afterwards: the slider writes its value to the label beside it,
 * and the pages pass each text with its index to a `BarsPage`. The values are literals, so nothing
 * has to be loaded first.
 */
import type { Label } from '../../engine/kit/Label.ts';
import { lumo } from '../../lumo.ts';
import { BasePanel } from '../panel/BasePanel.ts';
import type { CCProgressBar } from '../bars/CCProgressBar.ts';
import type { CoinProgress } from '../bars/CoinProgress.ts';
import type { LProgressBar } from '../bars/LProgressBar.ts';
import type { MLProgressBar } from '../bars/MLProgressBar.ts';
import type { SelectProgress } from '../bars/SelectProgress.ts';
import { type UIPage, UIPageDelegate } from '../controls/UIPage.ts';
import type { YProgressBar } from '../bars/YProgressBar.ts';
import type { YSilder } from '../bars/YSilder.ts';

/** The game's bars, sliders and pages on one page, for whoever draws or changes them. */
export class BarsView extends BasePanel {
  /**
   * These names must equal the `part` names in `BarsViewSkin`. `declare` gives only a type and
   * creates no field, so the values have to come from the skin.
   */
  declare uBar: CCProgressBar;
  declare uThinBar: CCProgressBar;
  declare uLabelBar: LProgressBar;
  declare uDoubleBar: MLProgressBar;
  declare uLevel: YProgressBar;
  declare uAmount: SelectProgress;
  declare uSlider: YSilder;
  declare uSliderText: Label;
  declare uCoins: CoinProgress;
  declare uPages: UIPage;

  constructor(viewData?: unknown) {
    super(viewData);
    this.initApp('common/BarsViewSkin');
  }

  override onCreate(): void {
    super.onCreate();
    this.uBar.value = 64;
    // Text and value are set apart and need not agree: the bar stands at 64, while the two figures
    // in the text have a ratio of about 12.5 percent.
    this.uBar.setLabelText('1,234,567,890 / 9,876,543,210');
    this.uThinBar.value = 3;
    this.uThinBar.setStyle(2);
    this.uLabelBar.Value = 40;
    this.uLabelBar.setStyle(1);
    this.uLabelBar.setLabelText('40%');
    this.uDoubleBar.value = 35;
    this.uDoubleBar.value2 = 70;
    this.uDoubleBar.setLabelText('+35');

    // The level is set twice on purpose of order: the first call, 40 of 100, runs before
    // `isShowAction` is on, the second, 60 of 200, after it.
    this.uLevel.initView(40, 100);
    this.uLevel.isShowAction = true;
    this.uLevel.initView(60, 200);
    this.uLevel.addPrefix = 70;

    // The last number is exactly half of the second, so the start lies in the middle of the range.
    this.uAmount.initSlider(0, 1234567890, 617283945);
    this.uSlider.maximum = 500;
    // The label is written only in this listener, so it is added before the value is set; an
    // earlier assignment would have had no listener to reach. The maximum also comes first, so
    // that 200 lies within 0 to 500.
    this.uSlider.addChangeListener(() => {
      this.uSliderText.text = this.uSlider.value;
    }, this);
    this.uSlider.value = 200;

    this.uCoins.setDatas([{ Value: 10 }, { Value: 200 }, { Value: 3000 }, { Value: '1234.5万' }], 3);
    this.uCoins.showTipsView();
    // The tip is typed as possibly absent, hence the `!`, which relies on the call to
    // `showTipsView` before it.
    this.uCoins.progressTip!.text = '+5%';
    this.uCoins.selectIndex = 1;

    // The page class is named before the data, so it is known when the texts arrive.
    this.uPages.pageRender = BarsPage;
    this.uPages.setDataPrivider(
      ['晨星集团', 'Northern Lights Trading Company Limited', '1,234,567,890', '最后一页'],
      1,
    );
  }
}

/** A page with one text. */
export class BarsPage extends UIPageDelegate {
  declare uText: Label;

  constructor() {
    super();
    this.skinName = lumo.Utils.getAppSkin('common', 'BarsPageSkin');
  }

  /**
   * Index 0 with the text '晨星集团' gives '1 · 晨星集团'.
   */
  override dataChanged(text: string, index: number): void {
    this.uText.text = `${index + 1} · ${text}`;
  }
}
