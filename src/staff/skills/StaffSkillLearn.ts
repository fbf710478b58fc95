/*
 * Lets one member study a skill that he lacks, for silver, and raise his chance beforehand for
 * gold. All hangs on chosenId: the first choice and taps on the list set it, showSkills turns it
 * into prices, chance and reasons why a button is barred, and the two buttons look the study up
 * again by it. Payment comes first, then the request; its answer redraws the page or starts an
 * effect.
 */
import { IEffectType } from '../../anim/celebration/IEffectType.ts';
import { MoneyEvent } from '../../core/MoneyEvent.ts';
import { MoneyTypeConfig } from '../../core/MoneyTypeConfig.ts';
import { text } from '../../core/words.ts';
import type { Label } from '../../engine/kit/Label.ts';
import { lumo } from '../../lumo.ts';
import type { GResStaffSkillStudy } from '../../net/messages.ts';
import type { ComButton } from '../../ui/controls/ComButton.ts';
import type { ListBox } from '../../ui/pieces/ListBox.tsx';
import { colours } from '../../ui/skins/look.ts';
import { StaffGrowth } from '../model/StaffGrowth.ts';
import type { StaffModel } from '../model/StaffModel.ts';
import type { SkillWish } from '../StaffCommand.ts';
import { type Bill, describeChances, saleOf, whenPaid } from '../training/paying.ts';
import { lackedSkills, ownSkill, skillPricesOf, StaffSkillPage } from './StaffSkillPage.ts';
import { type SkillChoice, skillChoices } from './StaffSkillTile.ts';

const billOf = (amount: number): Bill => ({
  money: MoneyTypeConfig.MTC_SILVER,
  amount,
  reason: MoneyEvent.StaffSkillStudy,
});

/** For a better chance in his next study. */
const oddsBillOf = (gold: number): Bill => ({
  money: MoneyTypeConfig.MTC_GOLD,
  amount: saleOf('StaffLuckyDiscount', MoneyTypeConfig.MTC_GOLD, gold),
  reason: MoneyEvent.StaffAddSkillStudyChance,
});

/** He studies a skill that he lacks. */
export class StaffSkillLearn extends StaffSkillPage {
  declare m_pList: ListBox<SkillChoice>;
  declare Lbl_Chance: Label;
  declare Btn_Odds: ComButton;
  declare Btn_Learn: ComButton;

  /**
   * Zero while nothing is chosen.
   */
  private chosenId = 0;

  constructor(wish: SkillWish) {
    super('StaffSkillLearnSkin', wish);
  }

  override onCreate(): void {
    super.onCreate();
    this.m_pList.onItemTap(({ skill_id }) => {
      this.chosenId = skill_id;
      this.onrefresh();
    });
    this.tap(this.Btn_Odds, this.raiseOdds);
    this.tap(this.Btn_Learn, this.learn);
  }

  /** A post's panel names a skill that he has: then it is the one that the post misses in him. */
  protected preselect(staff: StaffModel, skillId: number): void {
    // The skill asked for goes first, then those in need_skills. If 12 was asked for but he has
    // it, and 12 and 30 are needed, the choice falls on 30; if he has them all, it stays 0.
    const wanted = [skillId, ...lumo.StaffData.need_skills.map(({ skill_id }) => skill_id)];
    this.chosenId = wanted.find((id) => id > 0 && !ownSkill(staff, id)) ?? 0;
  }

  protected showSkills(staff: StaffModel): void {
    const lacked = lackedSkills(staff);
    // Once he has learnt the chosen skill it is no longer in the list, and must not be offered for
    // sale again.
    if (ownSkill(staff, this.chosenId)) this.chosenId = 0;
    // With nothing chosen the first lacked skill stands in, so that a hindrance such as his level
    // shows before he picks.
    const study = skillPricesOf(staff).study(this.chosenId || lacked[0]?.skill_id);
    let hindrance: string | null = null;
    if (!study) hindrance = text('staff.skill.full');
    else if (staff.level < study.NeedLevel) hindrance = text('staff.skill.needsLevel', study.NeedLevel);
    // Unlike study, this exists only for a real choice without hindrance; the chance and both
    // prices depend on it.
    const offer = this.chosenId && hindrance === null ? study : undefined;

    this.m_pList.items = skillChoices(lacked, this.chosenId);
    // Kept by member and not by skill, so the raised chance is shown for whichever skill is chosen
    // next.
    const isRaised = StaffGrowth.raisedOdds.has(staff.staff_id);
    // A ClientChance of 40 with a ClientGetChance of 15 shows 40, and 55 once raised.
    const chance = offer && offer.ClientChance + (isRaised ? offer.ClientGetChance : 0);
    this.Lbl_Chance.text = hindrance ?? describeChances(chance ? [chance] : []);
    this.Lbl_Chance.textColor = hindrance === null ? colours.met : colours.unmet;
    this.Btn_Learn.price = offer ? billOf(offer.NeedSilver) : null;
    this.Btn_Learn.whyNot = hindrance ?? (offer ? null : text('staff.skill.chooseOne'));
    // Follows study rather than offer, so the button is there, with its reason, before a skill is
    // chosen.
    this.Btn_Odds.visible = Boolean(study?.GetChanceNeedGold);
    this.Btn_Odds.price = offer && !isRaised ? oddsBillOf(offer.GetChanceNeedGold) : null;
    this.Btn_Odds.whyNot = this.Btn_Learn.whyNot ?? (isRaised ? text('staff.skill.oddsAreRaised') : null);
  }

  private raiseOdds(): void {
    // Both are taken once, so that a tap on another skill while payment is pending cannot change
    // what is bought.
    const { staff, chosenId } = this;
    const study = staff && skillPricesOf(staff).study(chosenId);
    if (!study) return;
    whenPaid(oddsBillOf(study.GetChanceNeedGold), () =>
      StaffGrowth.raiseOdds(staff.staff_id, chosenId).for(this, () => this.onrefresh()),
    );
  }

  private learn(): void {
    const { staff, chosenId } = this;
    const study = staff && skillPricesOf(staff).study(chosenId);
    if (!study) return;
    whenPaid(billOf(study.NeedSilver), () =>
      StaffGrowth.learnSkill(staff.staff_id, chosenId).for(this, (answer) => this.callSkillLearn(answer, chosenId)),
    );
  }

  private callSkillLearn({ stat }: GResStaffSkillStudy, skill_id: number): void {
    // Any stat but 1 plays the failure.
    const kind = stat === 1 ? IEffectType.StaffSkillLearn : IEffectType.StaffSkillLearnFail;
    lumo.EffectManager.startupEffect(kind, { skill_id });
  }
}
