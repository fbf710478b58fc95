import { MoneyEvent } from '../../core/MoneyEvent.ts';
import { MoneyTypeConfig } from '../../core/MoneyTypeConfig.ts';
import { text } from '../../core/words.ts';
import type { Label } from '../../engine/kit/Label.ts';
import { lumo } from '../../lumo.ts';
import type { ComButton } from '../../ui/controls/ComButton.ts';
import type { ListBox } from '../../ui/pieces/ListBox.tsx';
import type { Offer } from '../model/prices.ts';
import { StaffGrowth } from '../model/StaffGrowth.ts';
import type { StaffModel, StaffSkillEntry } from '../model/StaffModel.ts';
import type { SkillWish } from '../StaffCommand.ts';
import { type Bill, describeChances, saleOf, sumOf, whenPaid } from '../training/paying.ts';
import { ownSkill, skillPricesOf, StaffSkillPage } from './StaffSkillPage.ts';
import type { SkillStep, StaffSkillUpItem } from './StaffSkillUpItem.ts';

const { MTC_SILVER, MTC_GOLD } = MoneyTypeConfig;
const TOP_LEVEL = 15017;
const IN_A_LINE = 3;

/** Raises the ticked skills by a level each. Their rows tell how it went. */
export class StaffSkillUp extends StaffSkillPage {
  declare m_pList: ListBox<SkillStep>;
  declare Btn_Silver: ComButton;
  declare Btn_Gold: ComButton;
  declare Lbl_SilverChance: Label;
  declare Lbl_GoldChance: Label;

  private ticks = new Set<number>();
  /** Whether each skill of the last try rose. */
  private outcomes = new Map<number, boolean>();

  constructor(wish: SkillWish) {
    super('StaffSkillUpSkin', wish);
  }

  override onCreate(): void {
    super.onCreate();
    this.m_pList.onItemTap((step) => this.toggle(step));
    this.tap(this.Btn_Silver, () => this.raise(MTC_SILVER));
    this.tap(this.Btn_Gold, () => this.raise(MTC_GOLD));
  }

  protected preselect(staff: StaffModel, skillId: number): void {
    this.ticks = new Set(ownSkill(staff, skillId) ? [skillId] : staff.skill.map(({ skill_id }) => skill_id));
    this.outcomes.clear();
  }

  protected showSkills(staff: StaffModel): void {
    const [prices, ticked] = [skillPricesOf(staff), this.tickedOf(staff)];
    this.currentState = staff.skill.length && staff.skill.length <= IN_A_LINE ? 'few' : '';
    this.m_pList.items = staff.skill.map((skill) => ({
      ...skill,
      isTop: !prices.upgrade(skill, MTC_SILVER),
      isTicked: ticked.includes(skill),
      hasRisen: this.outcomes.get(skill.skill_id),
    }));
    const show = (button: ComButton, label: Label, money: number): void => {
      const offers = offersFor(staff, ticked, money);
      button.price = offers.length ? billOf(offers, money) : null;
      button.whyNot = offers.length ? null : text(staff.skill.length ? 'staff.skill.tickSome' : 'staff.noSkills');
      label.text = describeChances(offers.map(({ chance }) => chance));
    };
    show(this.Btn_Silver, this.Lbl_SilverChance, MTC_SILVER);
    show(this.Btn_Gold, this.Lbl_GoldChance, MTC_GOLD);
  }

  private tickedOf(staff: StaffModel): StaffSkillEntry[] {
    const prices = skillPricesOf(staff);
    return staff.skill.filter((skill) => this.ticks.has(skill.skill_id) && prices.upgrade(skill, MTC_SILVER));
  }

  private toggle({ skill_id, isTop }: SkillStep): void {
    if (isTop) return lumo.MessageTip.AddMessageInfo2Tag(TOP_LEVEL);
    if (!this.ticks.delete(skill_id)) this.ticks.add(skill_id);
    this.outcomes.clear();
    this.onrefresh();
  }

  private raise(money: number): void {
    const { staff } = this;
    if (!staff) return;
    const tried = this.tickedOf(staff).map((skill) => ({ ...skill }));
    const skillIds = tried.map(({ skill_id }) => skill_id);
    whenPaid(billOf(offersFor(staff, tried, money), money), () =>
      StaffGrowth.raiseSkills(staff.staff_id, skillIds, money).for(this, () => this.markRows(tried)),
    );
  }

  private markRows(tried: readonly StaffSkillEntry[]): void {
    const { staff } = this;
    if (!staff) return;
    const hasRisen = ({ skill_id, level }: StaffSkillEntry): boolean => (ownSkill(staff, skill_id)?.level ?? 0) > level;
    this.outcomes = new Map(tried.map((skill) => [skill.skill_id, hasRisen(skill)]));
    this.onrefresh();
    this.m_pList.validateNow();
    staff.skill.forEach((_, n) => (this.m_pList.list.rowAt(n) as StaffSkillUpItem | null)?.stampMark());
    lumo.Sound.loadSound(tried.some(hasRisen) ? 'staffSkillUpS' : 'staffSkillUpF', true);
  }
}

const offersFor = (staff: StaffModel, skills: readonly StaffSkillEntry[], money: number): Offer[] =>
  skills.flatMap((skill) => skillPricesOf(staff).upgrade(skill, money) ?? []);

function billOf(offers: readonly Offer[], money: number): Bill {
  const amount = sumOf(offers.map((offer) => saleOf('StaffSkillDiscount', money, offer.amount)));
  return { money, amount, reason: MoneyEvent.StaffSkillUpgrade };
}
