/*
 * Runs the wheel that is paid in tickets alone, with the ticket count on show. It replaces
 * BaseRoller's spend, so there is no fallback to gold, and its prizes wait in full until the draw
 * ends.
 */
import { ActivityTyps, LuckyRollerLogType } from '../../../core/shared/activityTypes.ts';
import { notify, text } from '../../../core/words.ts';
import type { Label } from '../../../engine/kit/Label.ts';
import { lumo } from '../../../lumo.ts';
import type { Price } from '../../../ui/pieces/Cost.tsx';
import { BaseRoller, type RollerOption } from './BaseRoller.ts';

const TEXT = { tip: 744513, total: 744511, option: 744522, gift: 744531, tickets: 744524, tooFew: 744523 };

/** The wheel that takes nothing but tickets. */
export class ItemWheelView extends BaseRoller {
  declare label_ItemType: Label;

  constructor(viewData?: unknown) {
    super(viewData, ActivityTyps.ItemWheel, TEXT);
    this.initApp('activity/ItemWheelSkin');
  }

  override onCreate(): void {
    super.onCreate();
    this.hear(lumo.ActivityCommand.ItemWheel_Refresh, () => this.showRecord());
    // Tickets can change without a new record, so a bag refresh rewrites the count by itself.
    this.hear(lumo.BagCommand.REFRESH_LIST, this.showTickets);
  }

  protected override showRecord(): void {
    super.showRecord();
    this.showTickets();
  }

  private showTickets(): void {
    this.label_ItemType.text = text(TEXT.tickets, this.ticketNum);
  }

  protected priceOf({ item_num = 0 }: RollerOption): Price {
    return { ...this.inTickets(item_num), have: this.ticketNum };
  }

  protected tipOf({ num, item_num = 0 }: RollerOption): string {
    return text(TEXT.option, num, lumo.IconHelper.getItemName(this.actDetailData?.spend_items ?? 0), item_num);
  }

  /**
   * The price is item_num and not the number of spins: 10 spins priced at 9 tickets need 9. With
   * too few, the player gets a message and no draw starts.
   */
  protected override spend({ num, item_num = 0 }: RollerOption): void {
    if (this.ticketNum < item_num) return lumo.MessageTip.AddMessageInfo2Tag(TEXT.tooFew);
    // No gold is passed, so startDraw falls back to 0 for its money check. The type sent is 0 even
    // though tickets are spent.
    this.startDraw(() => this.getRollerReward(0, num));
  }

  protected getRollerReward(type: 0 | 1, draws: number) {
    return lumo.WheelData.GetItemWheelReward(type, draws);
  }

  /** The prize itself would be the first to fly into the bag. */
  protected override beforeSpin(spin: () => void): void {
    // Goes round giveFirst, which would release the first held gain before the wheel has stopped
    // on it.
    spin();
  }

  protected clickGift(index: number): void {
    notify(lumo.ActivityCommand.ItemWheelRewardPanel, this.giftAt(index, TEXT.gift));
  }

  protected logBtnCallback(): void {
    this.openLog(LuckyRollerLogType.ITEMROLLER);
  }
}
