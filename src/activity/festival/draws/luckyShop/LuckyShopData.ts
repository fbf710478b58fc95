import { freshAtLogout } from '../../../../core/atLogout.ts';
import { notify } from '../../../../core/words.ts';
import { lumo } from '../../../../lumo.ts';
import { ConfigProto } from '../../../../net/ConfigProto.ts';
import type { GResLuckyShoppingList } from '../../../../net/messages.ts';
import { query, request } from '../../../../net/request.ts';

const LUCKY_COIN = 'FActivity_Lucky_Coin2_png';

/** The lucky shop, and the one that takes lucky coins. */
export class LuckyShopData {
  /** Lucky coins. */
  static LuckyShopScore = 0;
  /** Until an offer has come, no gain can be told from what was there before. */
  static isScoreKnown = false;

  static readonly clear = freshAtLogout(this);

  static GReqLuckyShoppingList() {
    return query(ConfigProto.GReqLuckyShoppingList, {}, (offer) => this.GResLuckyShoppingList(offer, true));
  }

  /** Only coins that come unasked are shown as a gain. */
  static GResLuckyShoppingList(offer: GResLuckyShoppingList, silent = false): void {
    const gain = offer.luckyCoin - this.LuckyShopScore;
    if (gain > 0 && !silent && this.isScoreKnown)
      lumo.GainEffectManager.getInstance().AddMessage(null, gain, null, LUCKY_COIN);
    this.LuckyShopScore = offer.luckyCoin;
    this.isScoreKnown = true;
    notify(lumo.ActivityCommand.ScoreShopView_Refresh, offer);
    notify(lumo.ActivityCommand.LuckyShopView_Refresh, offer);
  }

  static GReqRefreshLuckyShoppingList() {
    const answered = (offer: GResLuckyShoppingList): void => {
      this.LuckyShopScore = offer.luckyCoin;
      notify(lumo.ActivityCommand.LuckyShopView_Refresh, offer);
    };
    const reads = () => this.GReqLuckyShoppingList();
    return request(ConfigProto.GReqRefreshLuckyShoppingList, {}, { answered, reads });
  }

  static GReqLuckyShopping(item_index: number) {
    return request(ConfigProto.GReqLuckyShopping, { item_index }, { reads: () => this.GReqLuckyShoppingList() });
  }

  static GReqScoreShopping(item_index: number) {
    const reads = () => this.GReqLuckyShoppingList();
    // Its window closes with each purchase: the next of the same goods is no double tap.
    return request(ConfigProto.GReqScoreShopping, { item_index }, { again: true, reads });
  }

  static GReqScoreShoppingList() {
    return request(ConfigProto.GReqScoreShoppingList, {}, (answer) => {
      this.LuckyShopScore = answer.luckyCoin;
      notify(lumo.ActivityCommand.ScoreShopView_Refresh, answer);
    });
  }
}
