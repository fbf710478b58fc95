import { MoneyEvent } from '../../core/MoneyEvent.ts';
import { MoneyTypeConfig } from '../../core/MoneyTypeConfig.ts';
import { Config } from '../../core/tables/Config.ts';
import { figure, text } from '../../core/words.ts';
import type { Group } from '../../engine/display/Group.ts';
import type { Image } from '../../engine/kit/Image.ts';
import type { Label } from '../../engine/kit/Label.ts';
import { lumo } from '../../lumo.ts';
import type { Staff } from '../../net/messages.ts';
import type { Meter } from '../../ui/pieces/Meter.tsx';
import { ConfigStaffLevel } from '../model/ConfigStaffLevel.ts';
import { courseValues, TrainType } from '../model/prices.ts';
import { type Course, StaffGrowth } from '../model/StaffGrowth.ts';
import type { StaffModel } from '../model/StaffModel.ts';
import { StaffUtil } from '../model/StaffUtil.ts';
import type { TrainingWish } from '../StaffCommand.ts';
import { type Bill, whenPaid } from './paying.ts';
import { StaffCourseOffer } from './StaffCourseOffer.ts';
import type { TrainStanding } from './StaffTrainItem.ts';
import { idsOf, StaffTrainPage } from './StaffTrainPage.ts';

const LOOKS = {
  [TrainType.Experience]: { name: 'Exp', need: 'NeedExperience', gained: 291138 },
  [TrainType.Ability]: { name: 'Ability', need: 'NeedAbility', gained: 291139 },
  [TrainType.Loyalty]: { name: 'Loyalty', need: 'NeedLoyalty', gained: 291119 },
} as const;

/** Base of the three pages that raise one of a member's values, with a button for each way. */
export abstract class StaffCoursePage extends StaffTrainPage {
  declare Img_Course: Image;
  declare Lbl_Intro: Label;
  declare m_pLeft: Meter;
  declare Group_Ways: Group;

  protected abstract get type(): TrainType;

  constructor(wish?: TrainingWish) {
    super('StaffCourseSkin', wish);
  }

  get offers(): StaffCourseOffer[] {
    return this.Group_Ways.children as StaffCourseOffer[];
  }

  override onCreate(): void {
    this.Img_Course.source = `FStaffTrain_Course${this.type}_png`;
    this.Lbl_Intro.text = text(`staff.train.intro.${this.type}`);
    StaffGrowth.coursesOf(this.type).forEach((course, n) => {
      const offer = this.Group_Ways.addChild(new StaffCourseOffer(course, n === 0));
      this.tapToAct(offer.Btn_Train, (ticked) => this.train(course, ticked));
    });
    super.onCreate();
  }

  protected override whyNot(staff: StaffModel): string | null {
    const { field } = courseValues[this.type];
    return staff[field] >= ConfigStaffLevel.capsOf(staff)[field] ? text(`staff.train.capped.${this.type}`) : null;
  }

  /** Against what the next level needs; for one who has that, against the cap. */
  protected standingOf(staff: StaffModel): TrainStanding {
    const [{ field }, { name, need }] = [courseValues[this.type], LOOKS[this.type]];
    const [value, needed] = [staff[field], Config.StaffLevel[staff.level + 1]?.[need]];
    const isShort = needed !== undefined && value < needed;
    const goal = isShort ? needed : ConfigStaffLevel.capsOf(staff)[field];
    const look = { picture: `FStaff_${name}_png`, figure: [value, goal].map(figure).join('/') };
    if (this.whyNot(staff) !== null) return { ...look, remark: text('staff.train.atTop'), tone: 'soft' };
    if (needed === undefined) return { ...look, remark: '', tone: 'soft' };
    const remark = text(isShort ? 'staff.train.shortOf' : 'staff.train.enoughFor', staff.level + 1);
    return { ...look, remark, tone: isShort ? 'unmet' : 'met' };
  }

  protected showOffers(ticked: StaffModel[]): void {
    const [left, limit] = [Math.max(0, StaffGrowth.coursesLeft), lumo.DepartmentData.GetTrainLimit()];
    this.m_pLeft.progress = [left, Math.max(left, limit)];
    this.m_pLeft.figure.text = `${left} / ${limit}`;
    for (const offer of this.offers) offer.show(billOf(offer.course, Math.max(1, ticked.length)));
  }

  private train(course: Course, staff: StaffModel[]): void {
    if (StaffGrowth.coursesLeft <= 0) {
      lumo.FailGuideUtil.Instance.Show(lumo.FailGuideType.StaffTrain);
      return;
    }
    const before = staff.map((one) => one.copyData());
    whenPaid(billOf(course, staff.length), () =>
      StaffGrowth.train(course, idsOf(staff)).for(this, ({ staffs }) => this.tellGains(before, staffs)),
    );
  }

  private tellGains(before: readonly StaffModel[], after: readonly Staff[]): void {
    const { field } = courseValues[this.type];
    for (const old of before) {
      const gain = (after.find(({ staff_id }) => staff_id === old.staff_id)?.[field] ?? 0) - old[field];
      if (gain > 0)
        lumo.UIMsgAnimManager.AddMessage(`${StaffUtil.nameOf(old)}  ${text(LOOKS[this.type].gained, gain)}`);
    }
  }
}

function billOf(course: Course, people: number): Bill {
  const money = course.MustGold ? MoneyTypeConfig.MTC_GOLD : MoneyTypeConfig.MTC_CASH;
  return { money, amount: StaffGrowth.freeLeft(course) ? 0 : course.NeedMoney * people, reason: MoneyEvent.StaffTrain };
}
