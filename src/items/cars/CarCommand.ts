/*
 * Links the auction's commands to what they set going. Opening only asks the server for the sale;
 * the screen follows when CarModule has the answer and announces 'car_init'.
 */
import { FeatureCommand } from '../../core/FeatureCommand.ts';
import { note, text } from '../../core/words.ts';
import { lumo } from '../../lumo.ts';
import type { GResCarOpen } from '../../net/messages.ts';
import type { CarLogEntry } from './CarAuctionLog.ts';

const TEXT = { dealer: 503003, auction: 722001, record: 722011 };

/** Opens the car auction. */
export class CarCommand extends FeatureCommand {
  static readonly CAR_OPEN = this.answers('car_open', (_ignored: unknown) => {
    // Must be up before the request leaves, as the answer reads it to decide whether the screen
    // opens.
    lumo.CarModule.first_open = true;
    lumo.CarModule.GReqCarOpenData();
  });
  static readonly CAR_MAIN = this.answers('car_init', () => {
    // With the flag down, later answers only refresh the view that is already open.
    lumo.CarModule.first_open = false;
    lumo.UpManager.tabOneView(text(TEXT.dealer), text(TEXT.auction), 'CarMainView');
  });
  static readonly CAR_RECORD = this.answers('car_record', ({ body }: { body: CarLogEntry[] }) =>
    lumo.UpManager.popSmallView(new lumo.CarRecordView(body), text(TEXT.record)),
  );

  /** The auction as it stands; or false after a bid of the player's. */
  static readonly CAR_REFRESH = note<GResCarOpen | false>('car_refresh');
}
