/*
 * Gives the shared seat card smaller head frames, its own text for a seat without a countdown, and
 * another way to a holder: it sends a command with his unique_id instead of opening the panel
 * directly.
 */
import { Config } from '../../core/tables/Config.ts';
import { notify } from '../../core/words.ts';
import type { AnySkin } from '../../engine/skin/skin.ts';
import { lumo } from '../../lumo.ts';
import type { Official } from '../../net/messages.ts';
import { OfficialElectionState } from '../model/enums.ts';
import { SeatCard, type SeatLook } from './SeatCard.ts';
import type { Seat, SeatOwner } from './seats.ts';

/** The compact card of a seat: without tier, hints and mark. */
export class OfficialElectionCardN extends SeatCard {
  protected override usualSkin(): AnySkin {
    return lumo.OfficialElectionCardNSkin;
  }

  setData(seat: Seat | null | undefined, owner: SeatOwner): void {
    this.show(seat, owner);
  }

  override setStatus(look: SeatLook): void {
    super.setStatus(look);
    // The base class has written the state's text by now, so clearing it here lasts.
    if (this.cur_state === OfficialElectionState.Counting) this.state_rich_txt.text = '';
  }

  protected override headFrame(grade: number): string {
    return `FStaff_SavvyBg${grade}_png`;
  }

  protected override restingTime({ official_id }: Seat): string {
    // target_time is settled before this is asked. A running countdown leaves the line empty;
    // otherwise it tells how long an election for the post takes.
    return this.target_time ? '' : lumo.TimeUtil.FormatTime(Config.Official[official_id].ElectTime, 3);
  }

  protected override openHolder({ unique_id }: Official): void {
    notify(lumo.OfficialCommand.OFFICIAL_DELATE_AND_VOTE, { id: unique_id });
  }
}
