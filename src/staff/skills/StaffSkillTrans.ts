import { IEffectType } from '../../anim/celebration/IEffectType.ts';
import { MoneyEvent } from '../../core/MoneyEvent.ts';
import { MoneyTypeConfig } from '../../core/MoneyTypeConfig.ts';
import { text } from '../../core/words.ts';
import type { Group } from '../../engine/display/Group.ts';
import type { Label } from '../../engine/kit/Label.ts';
import { lumo } from '../../lumo.ts';
import type { GResStaffSkillTransform } from '../../net/messages.ts';
import type { ComButton } from '../../ui/controls/ComButton.ts';
import type { ListBox } from '../../ui/pieces/ListBox.tsx';
import { skillTypeOf } from '../model/formulas.ts';
import { StaffGrowth } from '../model/StaffGrowth.ts';
import type { StaffModel } from '../model/StaffModel.ts';
import { StaffUtil } from '../model/StaffUtil.ts';
import type { SkillWish } from '../StaffCommand.ts';
import { type Bill, saleOf, whenPaid } from '../training/paying.ts';
import type { StaffSkillItem } from '../widgets/StaffSkillItem.ts';
import { ownSkill, skillPricesOf, StaffSkillPage, whenGivenUp } from './StaffSkillPage.ts';
import { type SkillChoice, skillChoices } from './StaffSkillTile.ts';

const { MTC_SILVER, MTC_GOLD } = MoneyTypeConfig;

/** He gives a skill up for another of its kind, drawn by lot. */
export class StaffSkillTrans extends StaffSkillPage {
  declare m_pOwnList: ListBox<SkillChoice>;
  declare Group_Swap: Group;
  declare m_pOldSkill: StaffSkillItem;
  declare Lbl_Old: Label;
  declare Lbl_New: Label;
  declare Btn_Silver: ComButton;
  declare Btn_Gold: ComButton;

  private chosenId = 0;

  constructor(wish: SkillWish) {
    super('StaffSkillTransSkin', wish);
  }

  override onCreate(): void {
    super.onCreate();
    this.m_pOwnList.onItemTap(({ skill_id }) => this.choose(skill_id));
    this.tap(this.Btn_Silver, () => this.swap(MTC_SILVER));
    this.tap(this.Btn_Gold, () => this.swap(MTC_GOLD));
  }

  protected preselect(_staff: StaffModel, skillId: number): void {
    this.chosenId = skillId;
  }

  protected showSkills(staff: StaffModel): void {
    const chosen = ownSkill(staff, this.chosenId) ?? staff.skill.at(0);
    this.chosenId = chosen?.skill_id ?? 0;
    this.m_pOwnList.items = skillChoices(staff.skill, this.chosenId);
    this.Group_Swap.visible = Boolean(chosen);
    this.Btn_Silver.price = chosen ? this.billOf(staff, MTC_SILVER) : null;
    this.Btn_Gold.price = chosen ? this.billOf(staff, MTC_GOLD) : null;
    this.Btn_Silver.whyNot = this.Btn_Gold.whyNot = chosen ? null : text('staff.noSkills');
    if (!chosen) return;
    this.m_pOldSkill.setSkill(chosen.skill_id, chosen.level);
    this.Lbl_Old.text = StaffUtil.skillName(chosen.skill_id);
    this.Lbl_New.text = text(`staff.skill.another.${skillTypeOf(chosen.skill_id)}`);
  }

  private choose(skillId: number): void {
    this.chosenId = skillId;
    this.onrefresh();
  }

  private billOf(staff: StaffModel, money: number): Bill {
    const amount = saleOf('StaffSkillDiscount', money, skillPricesOf(staff).swap(this.chosenId, money));
    return { money, amount, reason: MoneyEvent.StaffSkillTransform };
  }

  private swap(money: number): void {
    const { staff, chosenId } = this;
    const old = staff && ownSkill(staff, chosenId);
    if (!old) return;
    const bill = this.billOf(staff, money);
    const send = (): unknown =>
      StaffGrowth.swapSkill(staff.staff_id, chosenId, money).for(this, (answer) =>
        this.callStaffSkillTransform(answer, chosenId),
      );
    whenGivenUp(old, () => whenPaid(bill, send));
  }

  private callStaffSkillTransform({ skill_id }: GResStaffSkillTransform, old_skill_id: number): void {
    if (!skill_id) return;
    this.choose(skill_id);
    lumo.EffectManager.startupEffect(IEffectType.StaffSkillTransform, { old_skill_id, new_skill_id: skill_id });
  }
}
