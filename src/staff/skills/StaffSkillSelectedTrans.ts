import { IEffectType } from '../../anim/celebration/IEffectType.ts';
import { MoneyEvent } from '../../core/MoneyEvent.ts';
import { MoneyTypeConfig } from '../../core/MoneyTypeConfig.ts';
import { text } from '../../core/words.ts';
import type { Group } from '../../engine/display/Group.ts';
import type { Label } from '../../engine/kit/Label.ts';
import { lumo } from '../../lumo.ts';
import type { GResStaffSkillSpecify } from '../../net/messages.ts';
import type { ComButton } from '../../ui/controls/ComButton.ts';
import type { ListBox } from '../../ui/pieces/ListBox.tsx';
import { StaffGrowth } from '../model/StaffGrowth.ts';
import type { StaffModel } from '../model/StaffModel.ts';
import { StaffUtil } from '../model/StaffUtil.ts';
import type { SkillWish } from '../StaffCommand.ts';
import { type Bill, describeChances, saleOf, whenPaid } from '../training/paying.ts';
import { lackedSkills, ownSkill, skillPricesOf, StaffSkillPage, whenGivenUp } from './StaffSkillPage.ts';
import { type SkillChoice, skillChoices } from './StaffSkillTile.ts';

/** He tries to give a skill up for one that the player names. */
export class StaffSkillSelectedTrans extends StaffSkillPage {
  declare m_pOwnList: ListBox<SkillChoice>;
  declare Group_Targets: Group;
  declare m_pTargetList: ListBox<SkillChoice>;
  declare Lbl_Chance: Label;
  declare Btn_Gold: ComButton;

  private oldId = 0;
  private targetId = 0;

  constructor(wish: SkillWish) {
    super('StaffSkillSelectedTransSkin', wish);
  }

  override onCreate(): void {
    super.onCreate();
    this.m_pOwnList.onItemTap(({ skill_id }) => this.choose(skill_id, this.targetId));
    this.m_pTargetList.onItemTap(({ skill_id }) => this.choose(this.oldId, skill_id));
    this.tap(this.Btn_Gold, this.aim);
  }

  /** It is the one to give up if he has it, else the one to aim at. */
  protected preselect(_staff: StaffModel, skillId: number): void {
    this.oldId = this.targetId = skillId;
  }

  protected showSkills(staff: StaffModel): void {
    if (!ownSkill(staff, this.oldId)) this.oldId = staff.skill.at(0)?.skill_id ?? 0;
    if (ownSkill(staff, this.targetId)) this.targetId = 0;
    const isReady = this.oldId > 0 && this.targetId > 0;
    const chance = StaffUtil.setting('Skill_Specify_Chance');
    this.m_pOwnList.items = skillChoices(staff.skill, this.oldId);
    this.Group_Targets.visible = this.oldId > 0;
    this.m_pTargetList.items = skillChoices(lackedSkills(staff), this.targetId);
    this.Lbl_Chance.text = describeChances(isReady && chance ? [chance] : []);
    this.Btn_Gold.price = isReady ? this.billOf(staff) : null;
    this.Btn_Gold.whyNot = isReady ? null : text(this.oldId ? 'staff.skill.chooseOne' : 'staff.noSkills');
  }

  private choose(oldId: number, targetId: number): void {
    Object.assign(this, { oldId, targetId });
    this.onrefresh();
  }

  private billOf(staff: StaffModel): Bill {
    const money = MoneyTypeConfig.MTC_GOLD;
    const amount = saleOf('StaffSkillDiscount', money, skillPricesOf(staff).aim(this.targetId));
    return { money, amount, reason: MoneyEvent.StaffSkillSelect };
  }

  private aim(): void {
    const { staff, oldId, targetId } = this;
    const old = staff && ownSkill(staff, oldId);
    if (!old) return;
    const bill = this.billOf(staff);
    const send = (): unknown =>
      StaffGrowth.aimSkill(staff.staff_id, oldId, targetId).for(this, (answer) =>
        this.GResStaffSkillSpecify(answer, oldId, targetId),
      );
    whenGivenUp(old, () => whenPaid(bill, send));
  }

  private GResStaffSkillSpecify(answer: GResStaffSkillSpecify, old_skill_id: number, new_skill_id: number): void {
    const record = { old_skill_id, new_skill_id, is_success: Boolean(answer.skill_id) };
    lumo.EffectManager.startupEffect(IEffectType.StaffSkillTransform, record);
  }
}
