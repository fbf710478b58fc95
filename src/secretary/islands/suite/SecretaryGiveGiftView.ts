import { MoneyEvent } from '../../../core/MoneyEvent.ts';
import { MoneyTypeConfig } from '../../../core/MoneyTypeConfig.ts';
import { rich, text } from '../../../core/words.ts';
import { lumo } from '../../../lumo.ts';
import { ask } from '../wording.ts';
import type { Employed } from './secretaries.ts';
import { type GiftEntry, SecretaryGiveGiftItem } from './SecretaryGiveGiftItem.ts';
import { SecretaryOperateView } from './SecretaryOperateView.ts';

const TEXT = {
  give: 726401,
  noneInBag: 726426,
  count: 726428,
  purchase: 726429,
  noneChosen: 726431,
  buy: 726437,
  thanks: [726511, 726512],
  delight: [726513],
};
const GIFTS_A_PURCHASE = 10;

/** Beyond the table its last row holds. */
function allowance(purchases: number) {
  const rows = lumo.Config.MapDubaiSecretaryGiftAdd ?? [];
  return rows.find(({ AddTimes }) => AddTimes === purchases) ?? rows.at(-1);
}

const purchasePrice = (): number => allowance(lumo.IslandsModel.gift_buy_times + 1)?.NeedGold ?? 0;

/** Gifts from the bag raise her impression, so many a day. */
export class SecretaryGiveGiftView extends SecretaryOperateView {
  protected readonly tag = 'gift';
  private entries: GiftEntry[] = [];
  /** Whose gifts and impression are on show. */
  private shown: Employed | null = null;

  constructor() {
    super('GiveGift', TEXT.give);
  }

  override onCreate(): void {
    this.gifts.rowClass = SecretaryGiveGiftItem;
    this.gifts.leftArrowFrom = 1;
    super.onCreate();
    this.gifts.onItemTap(({ id }) => this.showGifts(id));
    this.tap(this.btnOperate, this.give);
    this.tap(this.btnAddGifts, this.buyMore);
    this.hear(lumo.BagCommand.REFRESH_LIST, () => this.showGifts(this.gift?.id));
    this.hear(lumo.IslandsCommand.IslandSecretaryGiveGift_Update, () => {
      const isOrdinary = (this.gift?.giftType ?? 1) === 1;
      this.say(isOrdinary ? TEXT.thanks : TEXT.delight, isOrdinary ? 0 : 1);
    });
  }

  private get gift(): GiftEntry | undefined {
    return this.entries.find(({ isSelect }) => isSelect);
  }

  /** After a gift the bar rolls on from where it stood. */
  protected override showImpression(impression: number, needed: number): void {
    const before =
      this.shown?.type === this.chosen?.type && this.impression.maximum === needed ? this.shown?.exp : null;
    super.showImpression(before ?? impression, needed);
    if ((before ?? impression) === impression) return;
    this.impression.isShowAction = true;
    this.impression.value = impression;
  }

  protected showEmployed(her: Employed): void {
    const { gift_times, gift_buy_times } = lumo.IslandsModel;
    this.showGifts(this.shown?.type === her.type ? this.gift?.id : undefined);
    this.shown = her;
    this.lblGiftCount.text = text(TEXT.count, gift_times, allowance(gift_buy_times)?.MaxGiftTimes ?? 0);
    this.lblPurchase.text = text(TEXT.purchase, purchasePrice(), GIFTS_A_PURCHASE);
    const levels = lumo.GameConfig.select('MapDubaiSecretaryLevel', { SecretaryType: her.type }) ?? [];
    const top = levels.find(({ SecretaryLevel }) => SecretaryLevel === levels.length);
    if (top && her.level < top.SecretaryLevel && her.exp < top.NeedImpression) this.showStep();
    else this.showNoStep('islands.fullFavour');
  }

  private showGifts(chosenId?: number): void {
    const rows =
      lumo.GameConfig.select('MapDubaiSecretaryGift', { SecretaryType: lumo.IslandsModel.currentSecretaryType }) ?? [];
    this.gifts.items = this.entries = rows.map(({ Gift, GiftAddition, GiftType, GiftLevel }) => ({
      id: Gift,
      num: lumo.BagData.GetNum(Gift),
      add: GiftAddition,
      giftType: GiftType,
      giftLevel: GiftLevel,
      isSelect: Gift === chosenId,
    }));
  }

  /** The day's limit is the server's to keep. */
  private give(): void {
    const { gift } = this;
    if (!gift?.num) return lumo.MessageTip.AddMessageInfo(text(gift ? TEXT.noneInBag : TEXT.noneChosen));
    lumo.IslandsModel.GReqIslandSecretaryGift(gift.id, lumo.IslandsModel.currentSecretaryType);
  }

  private buyMore(): void {
    const price = purchasePrice();
    ask(rich(TEXT.buy, price, GIFTS_A_PURCHASE), () =>
      lumo.MoneyManager.MoneyCheck(MoneyTypeConfig.MTC_GOLD, price, MoneyEvent.IslandSecretaryBuyGiftTime, () =>
        lumo.IslandsModel.GReqIslandSecretaryBuyGiftTimes(),
      ),
    );
  }
}
