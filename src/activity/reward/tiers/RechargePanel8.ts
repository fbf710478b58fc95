/*
 * Shows the skill tiers on a skin of its own, whose lines of text are tilted and outlined. The
 * tilt and outline are set in `initView`, after the base has written the texts, and so again at
 * each redraw.
 */
import { ActivityTyps } from '../../../core/shared/activityTypes.ts';
import type { Group } from '../../../engine/display/Group.ts';
import { lumo } from '../../../lumo.ts';
import type { FestivalTier } from './ActRechargeItem.ts';
import { RechargePanel, tiersOf } from './RechargePanel.ts';

const OUTLINE = { stroke: 3, strokeColor: 0xb42439 };

/** Rewards for the skills that the staff learn. Its words lie on a tilted ribbon. */
export class RechargePanel8 extends RechargePanel {
  /** The lines on the ribbon. */
  declare words: Group;

  constructor(viewData?: unknown) {
    super(viewData, 'RechargePanel8Skin');
  }

  /**
   * Set only after the base constructor has returned; code that runs inside that constructor still
   * sees the base's `showType`.
   */
  override showType = ActivityTyps.LearnSkill;
  protected override content = 724901;

  override initView(): void {
    super.initView();
    // In degrees: the same as a turn of 10 the other way. The values are absolute, so redrawing
    // does not add to the tilt.
    this.words.rotation = 350;
    this.words.verticalCenter = 24;
    for (const { label } of [this.label_time, this.label_content]) Object.assign(label, OUTLINE);
  }

  override getItemRenderer() {
    return lumo.ActRechargeItem8;
  }

  protected override refreshName() {
    return lumo.ActivityCommand.Recharge8_Refresh;
  }

  override getListData(): FestivalTier[] {
    const record = lumo.LanternAndLoverData.getOtherDataByType(ActivityTyps.LearnSkill);
    return record ? tiersOf(record.infos, record.total, this.showType) : [];
  }
}
