/*
 * Runs the gold-priced wheel on top of BaseRoller, which handles the buttons, the draw and the
 * score bar. This class supplies the price, the request, the gift popup and the log type. A tapped
 * prize shows its name on the wheel itself instead of opening the item popup.
 */
import { ActivityDot } from '../../../core/ActivityDot.ts';
import { ActivityTyps, LuckyRollerLogType } from '../../../core/shared/activityTypes.ts';
import { notify, text } from '../../../core/words.ts';
import type { DisplayObject } from '../../../engine/display/DisplayObject.ts';
import { lumo } from '../../../lumo.ts';
import type { Price } from '../../../ui/pieces/Cost.tsx';
import { BaseRoller, type RollerOption } from './BaseRoller.ts';

const TEXT = { tip: 744158, total: 744156, option: 744155, gift: 744160 };
const NAME_SHOWS = 3000;
const USED = 2;

/** The wheel that takes gold. */
export class CoinLuckyRoller extends BaseRoller {
  constructor(viewData?: unknown) {
    super(viewData, ActivityTyps.CoinLuckyRoller, TEXT);
    this.initApp('activity/CoinLuckyRollerSkin');
  }

  override onCreate(): void {
    lumo.DotUtils.sendActivityDot(ActivityDot.CoinLuckyRoller, USED);
    super.onCreate();
    // Calls showRecord and not onrefresh, because onrefresh would set canTouch again while a draw
    // is still running.
    this.hear(lumo.ActivityCommand.RefreshCoinLuckyRoller, () => this.showRecord());
  }

  protected priceOf(option: RollerOption): Price {
    return this.inGold(option);
  }

  protected tipOf({ num }: RollerOption, ballots: number): string {
    return text(TEXT.option, num, ballots);
  }

  /**
   * The request carries just the number of draws, so the ticket flag is dropped.
   */
  protected getRollerReward(_useTickets: 0 | 1, draws: number) {
    return lumo.WheelData.GetCoinLuckRollerReward(draws);
  }

  protected clickGift(index: number): void {
    notify(lumo.ActivityCommand.RollerRewardPanel, this.giftAt(index, TEXT.gift));
  }

  /**
   * Replaces the inherited popup without calling super, so the score bar has to be refreshed here
   * as well.
   */
  protected override itemClickCallback(slot: DisplayObject): void {
    this.showName(slot);
    this.tween(this.RewardInfo).wait(NAME_SHOWS).set({ visible: false });
    this.updateScoreView();
  }

  protected logBtnCallback(): void {
    this.openLog(LuckyRollerLogType.COINLUCKYROLLER);
  }
}
