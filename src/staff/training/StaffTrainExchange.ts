import { TrainType } from '../model/prices.ts';
import { StaffCoursePage } from './StaffCoursePage.ts';

/** The courses that raise loyalty. */
export class StaffTrainExchange extends StaffCoursePage {
  protected get type(): TrainType {
    return TrainType.Loyalty;
  }
}
