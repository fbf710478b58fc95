import { text } from '../../core/words.ts';
import type { Label } from '../../engine/kit/Label.ts';
import { lumo } from '../../lumo.ts';
import type { ComButton } from '../../ui/controls/ComButton.ts';
import { CComponent } from '../../ui/panel/CComponent.ts';
import { courseValues, type TrainType } from '../model/prices.ts';
import { type Course, StaffGrowth } from '../model/StaffGrowth.ts';
import type { Bill } from './paying.ts';

/** The ways that have a name; any further one is called like the last. */
const NAMED_WAYS = 3;

/** One way to train: what it is, what it brings each who takes part, and its price. */
export class StaffCourseOffer extends CComponent {
  declare Lbl_Name: Label;
  declare Lbl_Gain: Label;
  declare Btn_Train: ComButton;

  constructor(
    readonly course: Course,
    isMain: boolean,
  ) {
    super();
    this.skinName = lumo.Utils.getAppSkin('staff/staffTrain', 'StaffCourseOfferSkin');
    this.grow = true;
    const { least, most } = courseValues[course.TypeId as TrainType];
    this.Lbl_Name.text = text(`staff.course.${course.TypeId}.${Math.min(course.Way, NAMED_WAYS)}`);
    this.Lbl_Gain.text = `+${course[least]}–${course[most]}`;
    this.Btn_Train.changeCurrentState(isMain ? 'MYellow' : 'MBlue');
  }

  show(bill: Bill): void {
    const free = StaffGrowth.freeLeft(this.course);
    this.Btn_Train.text = free ? text('staff.train.free', free) : text('staff.train');
    this.Btn_Train.price = free ? null : bill;
  }
}
