import { NTweenAction } from '../../anim/actions/NTweenAction.ts';
import { RoleDot } from '../../core/RoleDot.ts';
import { notify, text } from '../../core/words.ts';
import type { Group } from '../../engine/display/Group.ts';
import type { Label } from '../../engine/kit/Label.ts';
import { lumo } from '../../lumo.ts';
import { EffectStaffUpgradeItem, type Promotion } from './EffectStaffUpgradeItem.ts';
import { play, preload } from './moves.ts';
import { StaffResultList } from './StaffResultList.ts';

interface Promotions {
  list: Promotion[];
  /** By how much their wages rose. */
  percent: number;
}

const WAGES_ROSE = 711212;
const WAGES_TOO_HIGH = 2;

/** Who of a batch was promoted, and what that does to the wages. */
export class EffectStaffUpgrade extends StaffResultList<Promotions, Promotion> {
  /** The ribbon of one who was trained alone. */
  declare Group_Ribbon: Group;
  declare Lbl_Name: Label;
  declare Lbl_Level: Label;

  m_pAddPercent = 0;

  constructor() {
    super('fromLevel25');
    preload('staffUp1', 'staffUpS', 'staffUpF', 'staffUp5');
  }

  get haveSuccess(): boolean {
    return this.dealt.some(({ status }) => status);
  }

  get haveSkill(): boolean {
    return this.dealt.some(({ skill_id }) => skill_id > 0);
  }

  override SetData({ list, percent }: Promotions): void {
    this.m_pAddPercent = percent;
    this.Lbl_Title.text = text('staff.result.levels');
    this.initView(list);
    lumo.DotUtils.sendTPStaffTrainDot(RoleDot.D_ON_UPGRADE_T);
  }

  protected makeCard(): EffectStaffUpgradeItem {
    return new EffectStaffUpgradeItem();
  }

  protected playSummary(): void {
    const { haveSuccess, haveSkill } = this;
    this.atFrame(35, () => play(haveSuccess ? 'staffUpS' : 'staffUpF'));
    if (haveSkill) this.atFrame(125, () => play('staffUp5'));
    if (haveSuccess && this.m_pShowData.length === 1) this.unroll(this.m_pShowData[0]);
    this.atFrame(haveSuccess ? (haveSkill ? 150 : 110) : 65, this.showCloseBtn);
  }

  private unroll(promotion: Promotion): void {
    this.Lbl_Name.text = lumo.StaffUtil.nameOf(promotion);
    this.Lbl_Level.text = text('staff.result.newLevel', promotion.level);
    const ribbon = NTweenAction.create(this.Group_Ribbon).wait(65).set().alphaTo(0).scaleTo(20);
    ribbon.next(80).alphaTo(1).scaleTo(110).next(87).scaleTo(100).play();
  }

  protected override showCloseBtn(): void {
    super.showCloseBtn();
    this.label_tip.visible = lumo.StaffData.getCurrentSalaryState() === WAGES_TOO_HIGH;
    this.label_percent.text = text(WAGES_ROSE, this.m_pAddPercent);
    notify(lumo.StaffCommand.ShowStaffUpBtn);
  }

  protected override beforeClose(): void {
    lumo.DotUtils.sendTPStaffTrainDot(RoleDot.D_BTN_CONFIRM_T);
    // A tap has come before the close button did.
    if (!this.m_pSureBtn.visible) notify(lumo.StaffCommand.ShowStaffUpBtn);
    super.beforeClose();
  }
}
