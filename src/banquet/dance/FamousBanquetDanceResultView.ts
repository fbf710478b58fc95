import { text } from '../../core/words.ts';
import type { Image } from '../../engine/kit/Image.ts';
import type { Label } from '../../engine/kit/Label.ts';
import { lumo } from '../../lumo.ts';
import { BasePanel } from '../../ui/panel/BasePanel.ts';
import type { ComButton } from '../../ui/controls/ComButton.ts';

export interface DanceResult {
  /** Which dance it was. */
  type: number;
  atmosphere: number;
  max_combo: number;
  social_point: number;
}

/** What a dance at the banquet has brought. */
export class FamousBanquetDanceResultView extends BasePanel<DanceResult> {
  declare img_dance_type: Image;
  declare lbl_atmosphere: Label;
  declare lbl_combo: Label;
  declare lbl_social_point: Label;
  declare m_pBtn: ComButton;

  constructor(result: DanceResult) {
    super(result);
    this.initApp('FamousBanquet/FamousBanquetDanceResultSkin');
  }

  override onCreate(): void {
    super.onCreate();
    const result = this.viewData;
    this.img_dance_type.source = `FB_DanceSettle_DanceType_${result.type}_png`;
    this.lbl_atmosphere.text = lumo.Utils.ConvertNumberCommon(result.atmosphere);
    this.lbl_combo.text = result.max_combo;
    this.lbl_social_point.text = result.social_point;
    this.m_pBtn.text = text(711003);
    this.tap(this.m_pBtn, () => lumo.UpManager.history(), { spring: true });
  }
}
