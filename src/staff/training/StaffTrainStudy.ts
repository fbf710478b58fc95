import { TrainType } from '../model/prices.ts';
import { StaffCoursePage } from './StaffCoursePage.ts';

/** The courses that raise ability. */
export class StaffTrainStudy extends StaffCoursePage {
  protected get type(): TrainType {
    return TrainType.Ability;
  }
}
