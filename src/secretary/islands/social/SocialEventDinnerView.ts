/*
 * Lets the player pick a banquet, join it, change the offer, leave early or collect the
 * experience. The offer and the joined place live in SocialEventData; the view itself keeps only
 * the tapped card and whether the strip should stay put, and works out joined and canCollect at
 * each reading. News of the banquets leads to rebuild, which settles the choice, redraws through
 * show and moves the strip. A tap on a card calls show alone, so the strip does not jump.
 */
import { MoneyEvent } from '../../../core/MoneyEvent.ts';
import { MoneyTypeConfig } from '../../../core/MoneyTypeConfig.ts';
import { whereabouts } from '../../../core/whereabouts.ts';
import { rich, text } from '../../../core/words.ts';
import type { Label } from '../../../engine/kit/Label.ts';
import { lumo } from '../../../lumo.ts';
import type { IslandBanquet } from '../../../net/messages.ts';
import { isWaiting } from '../../../net/request.ts';
import type { CardStrip } from '../../../ui/controls/CardStrip.tsx';
import type { ComButton } from '../../../ui/controls/ComButton.ts';
import { BasePanel } from '../../../ui/panel/BasePanel.ts';
import { banquetChangePrice } from '../formulas.ts';
import { ask } from '../wording.ts';
import { SocialEventData } from './SocialEventData.ts';
import { type BanquetCard, banquetRow, secondsLeft, SocialEventDinnerItem } from './SocialEventDinnerItem.ts';

const TEXT = {
  isOver: 726705,
  reallyLeave: 726708,
  reallyChange: 726709,
  leave: 726712,
  collect: 726713,
  noOffer: 726720,
  noneChosen: 726721,
  isRunning: 726722,
};
const BLANK_CARDS = 5;
/** Where the strip stands with a card in its middle. */
const SCROLL = { second: 128, step: 281, last: 762 };

const toast = (key: number): void => lumo.MessageTip.AddMessageInfo(text(key));
/**
 * Reads the count of changes at each call, so the price rises or falls with the latest answer.
 */
const changePrice = (): number => banquetChangePrice(SocialEventData.setting, SocialEventData.refresh_times);

/** The banquets on offer: the player attends one, and collects its experience when it is over. */
export class SocialEventDinnerView extends BasePanel {
  declare cards: CardStrip<BanquetCard>;
  declare lblState: Label;
  declare lblFree: Label;
  declare btnChange: ComButton;
  declare btnJoin: ComButton;
  declare btnOperate: ComButton;

  /**
   * Kept as id and position together, because after a change another banquet may stand at the same
   * position.
   */
  private chosen: BanquetCard | null = null;
  /** The card that has just been joined is in view already. */
  private keepsPlace = false;

  constructor() {
    super();
    this.initApp('sceneOper/island/SocialEventDinnerViewSkin');
  }

  override onCreate(): void {
    super.onCreate();
    this.cards.rowClass = SocialEventDinnerItem;
    this.cards.onItemTap((card) => this.onCard(card));
    this.tap(this.btnJoin, this.join);
    this.tap(this.btnChange, this.change);
    this.tap(this.btnOperate, this.operate);
    // Listens before it asks, so the answer cannot be missed. The rebuild at the end draws what is
    // already known in the meantime.
    this.hear(lumo.IslandsCommand.SocialEvenDinnerInfo_Refresh, this.rebuild);
    // The end of a banquet comes with the clock and not with a message, so this value has to be
    // watched.
    this.refreshOnChange(() => this.canCollect);
    SocialEventData.GReqIslandBanquetInfo();
    this.rebuild();
  }

  /** The banquet is over, wherever the strip is scrolled to. */
  override onrefresh(): void {
    this.show();
    if (this.canCollect) SocialEventData.GReqIslandBanquetInfo();
  }

  /** The banquet that the player is at. */
  private get joined() {
    const { banquets, join_banquet } = SocialEventData;
    if (!banquets.length || join_banquet < 0) return null;
    // If the offer has no card at the joined position, kind 1 stands in for it, and the player
    // still counts as being at a banquet.
    return banquetRow(banquets.find(({ position }) => position === join_banquet)?.banquet_id ?? 1);
  }

  private get canCollect(): boolean {
    // Zero seconds left is already over: joined at 1000 for 600 seconds, it can be collected from
    // 1600 on.
    return Boolean(this.joined && secondsLeft(this.joined) <= 0);
  }

  private rebuild(): void {
    const { banquets, join_banquet: place } = SocialEventData;
    const isChosen = ({ banquet_id, position }: IslandBanquet): boolean =>
      banquet_id === this.chosen?.id && position === this.chosen.pos;
    // A choice lasts only while the view is being renewed and the same banquet still stands at the
    // same position. Otherwise a new offer would leave a card chosen that the player never picked.
    if (!whereabouts.isRenewing || !banquets.some(isChosen)) this.chosen = null;
    this.show();
    if (!this.joined || place === 0) this.cards.scrollTo(0);
    else if (!this.keepsPlace) {
      // With five cards, place 1 scrolls to 128, place 2 to 128 + 281 = 409, and place 4, the
      // last, to 762.
      this.cards.scrollTo(place === banquets.length - 1 ? SCROLL.last : SCROLL.second + SCROLL.step * (place - 1));
    }
    // Holds for one rebuild only, so the next news scrolls to the joined card again.
    this.keepsPlace = false;
  }

  private show(): void {
    const { banquets, join_banquet } = SocialEventData;
    const { joined, canCollect } = this;
    // The joined banquet takes the mark from any card tapped before. With neither, undefined
    // matches no position.
    const marked = joined ? join_banquet : this.chosen?.pos;
    this.cards.items = banquets.length
      ? banquets.map(({ banquet_id, position }) => ({
          id: banquet_id,
          pos: position,
          isSelect: position === marked,
          isOpen: true,
        }))
      : Array.from({ length: BLANK_CARDS }, (_, n) => ({ id: n, pos: n, isSelect: false, isOpen: false }));

    // Until the offer has come, nobody knows whether it is empty.
    this.cards.visible = banquets.length > 0 || !isWaiting(lumo.ConfigProto.GReqIslandBanquetInfo);
    const price = changePrice();
    this.btnJoin.visible = this.btnChange.visible = !joined;
    this.btnJoin.whyNot = this.btnChange.whyNot = banquets.length ? null : text(TEXT.noOffer);
    // A price of 0 is left off the button altogether.
    this.btnChange.price = price ? { money: MoneyTypeConfig.MTC_GOLD, amount: price } : null;
    this.lblFree.visible = !joined && banquets.length > 0 && SocialEventData.refresh_times < 1;
    this.btnOperate.visible = this.lblState.visible = Boolean(joined);
    this.btnOperate.currentState = canCollect ? 'Yellow' : 'Blue';
    this.btnOperate.text = text(canCollect ? TEXT.collect : TEXT.leave);
    this.lblState.text = text(canCollect ? TEXT.isOver : TEXT.isRunning);
  }

  private onCard(card: BanquetCard): void {
    const { pos, isOpen } = card;
    if (!isOpen) return toast(TEXT.noOffer);
    // The order matters. Once the banquet is over, a tap on its card collects and a tap elsewhere
    // only says so. While it runs, each tap gets a notice, and a card can be chosen only when
    // neither holds.
    if (this.canCollect) return pos === SocialEventData.join_banquet ? this.operate() : toast(TEXT.isOver);
    if (this.joined) return toast(TEXT.isRunning);
    this.chosen = card;
    this.show();
  }

  private join(): void {
    if (this.chosen === null) return toast(TEXT.noneChosen);
    // Set before the request, so that the rebuild after its answer leaves the strip where the
    // player tapped.
    this.keepsPlace = true;
    SocialEventData.GReqIslandBanquetJoin(this.chosen.pos);
  }

  private change(): void {
    // The count of changes rises only with the answer, so a second tap before it would still be
    // judged by the old count and could pass as free.
    if (isWaiting(lumo.ConfigProto.GReqIslandBanquetRefresh)) return;
    const change = (): void => SocialEventData.GReqIslandBanquetRefresh();
    if (SocialEventData.refresh_times < 1) return change();
    // Fixed before the question, so the sum asked for and the sum checked are the same.
    const [gold, price] = [MoneyTypeConfig.MTC_GOLD, changePrice()];
    ask(rich(TEXT.reallyChange, price, lumo.Utils.getCashType(gold)), () =>
      lumo.MoneyManager.MoneyCheck(gold, price, MoneyEvent.IslandBanquetRefresh, change),
    );
  }

  private operate(): void {
    if (this.canCollect) return this.takeReward();
    // It may end while the question is open.
    ask(rich(TEXT.reallyLeave), () =>
      this.canCollect ? this.takeReward() : SocialEventData.GReqIslandBanquetCancel(),
    );
  }

  private takeReward(): void {
    // The request itself names no amount. The experience goes along for the hotel's local count,
    // and is read before the answer clears the joined banquet.
    if (this.joined) SocialEventData.GReqIslandBanquetReward(this.joined.Experience);
  }
}
