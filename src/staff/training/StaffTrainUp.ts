import { MoneyEvent } from '../../core/MoneyEvent.ts';
import { MoneyTypeConfig } from '../../core/MoneyTypeConfig.ts';
import { RoleDot } from '../../core/RoleDot.ts';
import { Config } from '../../core/tables/Config.ts';
import { text } from '../../core/words.ts';
import type { DisplayObject } from '../../engine/display/DisplayObject.ts';
import type { Label } from '../../engine/kit/Label.ts';
import { lumo } from '../../lumo.ts';
import type { ComButton } from '../../ui/controls/ComButton.ts';
import { ConfigStaffLevel } from '../model/ConfigStaffLevel.ts';
import { levelChanceOf, levelPriceOf } from '../model/prices.ts';
import type { StaffModel } from '../model/StaffModel.ts';
import { StaffUtil } from '../model/StaffUtil.ts';
import type { TrainingWish } from '../StaffCommand.ts';
import { type Bill, describeChances, sumOf, whenPaid } from './paying.ts';
import type { TrainStanding } from './StaffTrainItem.ts';
import { StaffTrainPage } from './StaffTrainPage.ts';

const { MTC_CASH, MTC_GOLD } = MoneyTypeConfig;

const NEEDS = [
  ['exp', 'NeedExperience', 'Exp'],
  ['ability', 'NeedAbility', 'Ability'],
  ['loyalty', 'NeedLoyalty', 'Loyalty'],
] as const;

/** Promotes those who have what their next level needs. */
export class StaffTrainUp extends StaffTrainPage {
  declare Btn_Cash: ComButton;
  declare Btn_Gold: ComButton;
  declare Lbl_CashChance: Label;
  declare Lbl_GoldChance: Label;

  constructor(wish?: TrainingWish) {
    super('StaffTrainUpSkin', wish);
  }

  override onCreate(): void {
    super.onCreate();
    this.tapToAct(this.Btn_Cash, (ticked) => this.promote(ticked, MTC_CASH));
    this.tapToAct(this.Btn_Gold, (ticked) => this.promote(ticked, MTC_GOLD));
    this.hear(lumo.StaffCommand.ShowStaffUpBtn, () => this.showButtons(true));
  }

  override onrefresh(): void {
    super.onrefresh();
    this.showButtons(true);
    this.showGuideWithType(lumo.GuideUI.StaffTrainUp);
  }

  /** Who was sent here for a post is led back to it. */
  override getGuideNode(): DisplayObject | null {
    const asked = this.viewData?.asked ?? Infinity;
    return this.listed.every(({ level }) => level >= asked) ? lumo.UpManager.getBackBtn() : this.Btn_Cash;
  }

  protected override whyNot(staff: StaffModel): string | null {
    if (!Config.StaffLevel[staff.level + 1]) return text('staff.topLevel');
    const lacks = lacksOf(staff);
    return lacks.length ? text('staff.train.lacksFirst', lacks.join(text('staff.listComma'))) : null;
  }

  /** Everybody is asked again and again: the words of `whyNot` would take longer than all the rest. */
  protected override mayTick(staff: StaffModel): boolean {
    return ConfigStaffLevel.canRise(staff);
  }

  protected standingOf(staff: StaffModel): TrainStanding {
    const { level } = staff;
    const now = { picture: 'FStaff_Level_png', figure: text('staff.level', level) };
    if (!Config.StaffLevel[level + 1]) return { ...now, remark: text('staff.train.atTop'), tone: 'soft' };
    const [lack] = lacksOf(staff);
    if (lack) return { ...now, remark: text('staff.train.lacks', lack), tone: 'unmet' };
    const raise = Config.StaffLevel[level + 1].SalaryIncreaseRate / 10 - 100;
    return { ...now, figure: `${level} → ${level + 1}`, remark: text('staff.train.pay', raise), tone: 'soft' };
  }

  /** The guide's lesson raises no more wages than its task asks for. */
  protected override listChanged(): void {
    const isNew = !this.ticks.size;
    super.listChanged();
    const asked = askedByGuide();
    if (isNew && asked > 0) this.ticks = new Set([...this.ticks].slice(0, asked));
  }

  protected showOffers(ticked: StaffModel[]): void {
    const show = (button: ComButton, label: Label, money: number): void => {
      button.price = ticked.length ? billOf(ticked, money) : null;
      label.text = describeChances(ticked.map((staff) => chanceOf(staff, money)));
    };
    show(this.Btn_Cash, this.Lbl_CashChance, MTC_CASH);
    show(this.Btn_Gold, this.Lbl_GoldChance, MTC_GOLD);
  }

  private showButtons(visible: boolean): void {
    for (const part of [this.Btn_Cash, this.Btn_Gold, this.Lbl_CashChance, this.Lbl_GoldChance]) part.visible = visible;
  }

  private promote(staff_list: StaffModel[], money_type: number): void {
    whenPaid(billOf(staff_list, money_type), () => {
      lumo.DotUtils.sendTPStaffTrainDot(RoleDot.D_BTN_UPGRADE_T);
      if (!this.m_bIsClose) this.showButtons(false);
      lumo.StaffData.staffUpgrade({ money_type, staff_list }).for(this, {});
    });
  }
}

/** How many the guided task still wants to see promoted. */
function askedByGuide(): number {
  const { ConfigTask, StaffData, TaskData } = lumo;
  const task = TaskData.IsGuiding ? TaskData.CurrTaskGuidanceId : 0;
  if (lumo.ConfigTaskNew.getConfigByTaskId(task)?.Key !== lumo.TaskKey.staffLevel) return 0;
  const least = ConfigTask.GetTaskConditionType(task);
  return ConfigTask.GetTaskConditionValue(task) - StaffData.everybody.filter(({ level }) => level >= least).length;
}

/** "120 experience", for each value that is short of the next level. */
function lacksOf(staff: StaffModel): string[] {
  const next = Config.StaffLevel[staff.level + 1];
  return NEEDS.filter(([field, need]) => staff[field] < next[need]).map(([field, need, name]) =>
    text(`staff.train.amount.${name}`, next[need] - staff[field]),
  );
}

function billOf(staff: readonly StaffModel[], money: number): Bill {
  const prices = staff.map(({ level }) => levelPriceOf(Config.StaffLevel[level + 1], money, Config.Exchange.Cash_Gold));
  return { money, amount: sumOf(prices), reason: MoneyEvent.StaffUpgrade };
}

const chanceOf = ({ level, savvy }: StaffModel, money: number): number =>
  levelChanceOf(level + 1, Config.StaffSavvy[savvy], money, StaffUtil.setting('Sure_Upgrade_Level'));
