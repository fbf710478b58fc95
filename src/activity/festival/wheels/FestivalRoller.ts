/*
 * Runs the wheel that is paid with tickets or gold, and names its ticket in a label. BaseRoller's
 * spend picks the currency and passes the choice to getRollerReward, while priceOf picks what the
 * button shows. The two decide separately and have to agree.
 */
import { ActivityTyps, LuckyRollerLogType } from '../../../core/shared/activityTypes.ts';
import { notify, text } from '../../../core/words.ts';
import type { Label } from '../../../engine/kit/Label.ts';
import { lumo } from '../../../lumo.ts';
import type { Price } from '../../../ui/pieces/Cost.tsx';
import { BaseRoller, type RollerOption } from './BaseRoller.ts';

const TEXT = { tip: 744513, total: 744511, option: 744521, gift: 744531, ticket: 744514 };

/** The wheel that takes the festival's tickets, and gold from those who have too few. */
export class FestivalRoller extends BaseRoller {
  declare label_ItemType: Label;

  constructor(viewData?: unknown) {
    super(viewData, ActivityTyps.FestivalRoller, TEXT);
    this.initApp('activity/FestivalRoller/FestivalRollerSkin');
  }

  override onCreate(): void {
    super.onCreate();
    this.hear(lumo.ActivityCommand.RefreshFestivalRoller, () => this.showRecord());
  }

  /**
   * The inherited onCreate already comes here through onrefresh, so the label is written before
   * the refresh listener is set. Until the details arrive it stays blank.
   */
  protected override showRecord(): void {
    super.showRecord();
    const ticket = this.actDetailData?.spend_items;
    this.label_ItemType.text = ticket ? text(TEXT.ticket, lumo.IconHelper.getItemName(ticket)) : '';
  }

  protected priceOf(option: RollerOption): Price {
    // Compares the same numbers as the inherited spend. Tickets and gold are not mixed: for 10
    // spins, 9 tickets show the full gold price, and 10 tickets show 10 tickets.
    const { ticketNum } = this;
    return ticketNum >= option.num ? this.inTickets(option.num) : this.inGold(option);
  }

  protected tipOf({ num }: RollerOption, ballots: number): string {
    return text(TEXT.option, num, ballots);
  }

  protected getRollerReward(useTickets: 0 | 1, draws: number) {
    return lumo.WheelData.GetFestivalRollerReward(useTickets, draws);
  }

  protected clickGift(index: number): void {
    notify(lumo.ActivityCommand.FestivalRollerRewardPanel, this.giftAt(index, TEXT.gift));
  }

  protected logBtnCallback(): void {
    this.openLog(LuckyRollerLogType.FESTIVAL_ROLLER);
  }
}
