/*
 * Sells packs whose extra rewards depend on the number of buyers. The module `GroupBuyMudule`
 * holds the record; the panel asks for details, listens for the refresh command and draws from the
 * record in `onrefresh`. The first refresh that finds packs builds the tabs and chooses the first
 * pack, and after that `m_pType` decides what is shown. Buying, previewing and the progress line
 * all work on that chosen pack.
 */
import { ActivityDot } from '../../../../core/ActivityDot.ts';
import { MoneyEvent } from '../../../../core/MoneyEvent.ts';
import { MoneyTypeConfig } from '../../../../core/MoneyTypeConfig.ts';
import { markup, notify, rich, text } from '../../../../core/words.ts';
import type { Group } from '../../../../engine/display/Group.ts';
import type { Image } from '../../../../engine/kit/Image.ts';
import type { Label } from '../../../../engine/kit/Label.ts';
import { lumo } from '../../../../lumo.ts';
import type { GResGrouponActivityInfo } from '../../../../net/messages.ts';
import type { CardStrip } from '../../../../ui/controls/CardStrip.tsx';
import type { ComButton } from '../../../../ui/controls/ComButton.ts';
import { BasePanel } from '../../../../ui/panel/BasePanel.ts';
import type { Rich } from '../../../../ui/pieces/Rich.ts';
import type { Known } from '../../../data/distribute.ts';
import { GiftPackage } from './GiftPackage.ts';
import type { ExtraReward, GroupPack } from './GroupBuyRewardItem.ts';

const TEXT = { names: 716700, buy: 106151, progress: 716715, complete: 716716 };

/** Gift packs for gold: the more players buy one, the more each of its buyers may take. */
export class TimeLimeiGroupBuyPanel extends BasePanel {
  declare tabs: Group;
  declare imgPack: Image;
  declare lblName: Label;
  declare lblTime: Label;
  declare lblFormer: Label;
  declare lblPrice: Label;
  declare btnBuy: ComButton;
  declare hasBought: Group;
  declare lblProgress: Rich;
  declare extras: CardStrip<ExtraReward>;

  /** The record as it was when the panel opened. */
  m_pPanelData: Known<GResGrouponActivityInfo> | null = null;
  /** The chosen pack. */
  m_pType = 0;
  /**
   * The extra rewards of the chosen pack, ordered by the buyers they need. `showProgress` relies
   * on that order.
   */
  m_pListData: ExtraReward[] = [];

  constructor() {
    super();
    this.initApp('mall/TimeLimit/TimeLimeiGroupBuyPanelSkin');
  }

  override onCreate(): void {
    super.onCreate();
    lumo.DotUtils.sendActivityDot(ActivityDot.TimeLimeiGroupBuy, 2);
    this.btnBuy.text = text(TEXT.buy);
    this.tap(this.btnBuy, this.buy);
    this.tap(this.imgPack, this.preview, { spring: true });
    // Listening starts before the details are asked for, so that an answer can't be missed. The
    // refresh below shows what is already there.
    this.hear(lumo.ActivityCommand.onrefreshGroupBuyPanel, this.onrefresh);
    this.askDetails();
    this.onrefresh();
  }

  /** Until the details come, there are only the dates. */
  private get packs(): GroupPack[] {
    // Read anew at each use, so a record that has been replaced in the module is picked up by the
    // next refresh.
    return lumo.GroupBuyMudule.GroupBuyData?.gResGrouponInfo ?? [];
  }

  /**
   * Undefined while there are no details, or if the chosen pack is no longer in the record;
   * callers have to check.
   */
  private get pack(): GroupPack | undefined {
    return this.packs.find(({ typeId }) => typeId === this.m_pType);
  }

  private askDetails(): void {
    lumo.GroupBuyMudule.GetGrouponActivityInfo(lumo.ActivityTyps.TimeLimeiGroupBuy);
  }

  private choose(tier: number): void {
    this.m_pType = tier;
    // Asks for fresh numbers of buyers, while the next line shows the ones at hand without
    // waiting. The strip goes back to its start, as its rewards now belong to another pack.
    this.askDetails();
    this.onrefresh();
    this.extras.scrollTo(0);
  }

  override onrefresh(): void {
    // As long as the details are missing there are no tabs, so each refresh tries again. Once
    // built they stay, and the player's choice with them.
    if (this.tabs.numChildren === 0) this.addTabs();
    for (const tab of this.tabs.children as GiftPackage[]) tab.isSelected = tab.tier === this.m_pType;
    const { pack } = this;
    if (!pack) return;
    this.imgPack.source = `F_ActivityGroupBuy${pack.typeId}_png`;
    this.lblName.text = text(TEXT.names + pack.typeId);
    this.lblFormer.text = String(pack.originalPrice);
    this.lblPrice.text = String(pack.presentPrice);
    // Sold out for this player once the purchases reach the allowed number: 2 of 2 shows the sign,
    // 1 of 2 still the button.
    this.hasBought.visible = pack.alreadyBuyTime >= pack.sumTime;
    this.btnBuy.visible = !this.hasBought.visible;

    // The copy keeps the record's own order. Conditions 50, 10 and 100 become 10, 50 and 100, with
    // `index` 1, 2 and 3.
    const extras = [...pack.extraRewards].sort((a, b) => a.condition - b.condition);
    // The record itself: what a row claims there stays claimed.
    this.m_pListData = extras.map((extra, place) => Object.assign(extra, { index: place + 1, type: pack.typeId }));
    this.extras.items = this.m_pListData;
    this.showProgress();
  }

  private addTabs(): void {
    const { Utils } = lumo;
    this.m_pPanelData = lumo.GroupBuyMudule.GroupBuyData;
    // Leaving here keeps `tabs` empty, which is what makes the next refresh try again. It also
    // guards the use of the first pack below.
    if (!this.m_pPanelData?.gResGrouponInfo?.length) return;
    const { start_time, end_time } = this.m_pPanelData;
    this.lblTime.text = Utils.dateSpan('MM.dd hh:mm', start_time, end_time).join('~');
    for (const { typeId } of this.packs) {
      const tab = this.tabs.addChild(new GiftPackage(typeId));
      this.tap(tab, () => this.choose(typeId), { spring: true });
    }
    this.m_pType = this.packs[0].typeId;
  }

  /** How far it is to the next reward. */
  private showProgress(): void {
    // The first goal not yet reached; if all are reached, the last one. With 30 buyers and goals
    // of 10, 50 and 100 that is 50, and 20 are left. Without extra rewards the text stays as it
    // was.
    const next = this.m_pListData.find((extra) => extra.alreadyBuyNumber < extra.condition) ?? this.m_pListData.at(-1);
    if (!next) return;
    const { alreadyBuyNumber: buyers, condition } = next;
    const left = Math.max(0, condition - buyers);
    this.lblProgress.text = left ? rich(TEXT.progress, buyers, left, condition) : rich(TEXT.complete, buyers);
  }

  private buy(): void {
    const { pack } = this;
    if (!pack) return;
    const { GroupBuyMudule, MoneyManager, Utils } = lumo;
    const name = text(TEXT.names + pack.typeId);
    const prompt = rich('offers.groupConfirm', markup(Utils.getRichGold()), pack.presentPrice, name);
    // Keeps the pack that was shown at the tap, so a later change of tab can't alter what is paid
    // for. It is handed to `MoneyCheck` along with the price and the question, and is not called
    // here.
    const pay = (): void => GroupBuyMudule.BuyGiftPackage(pack.typeId);
    MoneyManager.MoneyCheck(MoneyTypeConfig.MTC_GOLD, pack.presentPrice, MoneyEvent.CoinLuckyRoller, pay, prompt);
  }

  private preview(): void {
    // Past this check `m_pType` equals the `typeId` of the pack, so title and contents belong
    // together.
    if (!this.pack) return;
    const list = lumo.ActivityData.ParseServerGResRewards(this.pack.rewards);
    notify(lumo.ActivityCommand.ShowGiftPackPanel, { title: text(TEXT.names + this.m_pType), list });
  }
}
