import { TrainType } from '../model/prices.ts';
import { StaffCoursePage } from './StaffCoursePage.ts';

/** The courses that raise experience. */
export class StaffTrainBase extends StaffCoursePage {
  protected get type(): TrainType {
    return TrainType.Experience;
  }
}
