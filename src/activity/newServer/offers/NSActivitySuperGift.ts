/*
 * Shows the super-value packs stage by stage, one stage at a time. The selected stage,
 * m_packStage, is the state that the rest hangs on: the pack's state, its prizes and the marked
 * tab are looked up by it. A tap on a tab changes the stage and calls onrefresh, which redraws the
 * panel and then the tabs. Buying and receiving write the new state to lumo.ConfigBuyGift;
 * receiving also sends the refresh command, which this page hears and answers with the same
 * onrefresh.
 */
import { MoneyTypeConfig } from '../../../core/MoneyTypeConfig.ts';
import { ActivityRewardType } from '../../../core/shared/ActivityRewardType.ts';
import type { Row } from '../../../core/tables/Config.ts';
import { notify, text } from '../../../core/words.ts';
import { Collection } from '../../../engine/kit/Collection.ts';
import { List } from '../../../engine/kit/List.ts';
import { lumo } from '../../../lumo.ts';
import type { Countdown } from '../../../ui/pieces/Countdown.ts';
import type { Rich } from '../../../ui/pieces/Rich.ts';
import { PackPanel } from '../../reward/offers/packs/PackPanel.ts';
import { type PackPrize, prizesOf } from '../../reward/offers/packs/packPrizes.ts';
import { PackState } from '../../reward/offers/packs/PackState.ts';
import { superGiftEnds } from '../tabs.ts';

const TEXT = { yuan: 732074, gold: 710013 };
/** Each stage has its own words for its car. */
const CAR = { title: 731599, content: 731600 };

/** The super-value packs as a page of the new server's hub. */
export class NSActivitySuperGift extends PackPanel {
  declare m_pListView: List;
  declare lbl_price: Rich;
  declare lbl_activityTime: Countdown;
  readonly bgVisible = false;
  /**
   * Stages count from 1 and list rows from 0, so a tap on row 2 selects stage 3.
   */
  m_packStage = 1;

  constructor() {
    super();
    this.initApp('activity/NewServerActivity/NSActivitySuperGiftSkin');
  }

  override onCreate(): void {
    this.lbl_activityTime.format = lumo.Utils.FormatTime2;
    this.lbl_activityTime.until = superGiftEnds();
    super.onCreate();
    this.hear(lumo.ActivityCommand.SuperValuePackCenter_Refresh, () => this.onrefresh());
    this.listen(this.m_pListView, List.ITEM_TAP, ({ itemIndex }) => {
      lumo.Sound.play('BtnClick');
      this.m_packStage = itemIndex + 1;
      this.onrefresh();
      // The list may still be scrolled down from the stage before; the new one starts at its first
      // prize.
      this.m_giftList.scrollToItem(0);
    });
  }

  protected get packStage(): number {
    return this.m_packStage;
  }

  protected get packState(): PackState {
    return lumo.ConfigBuyGift.getStateByStage(this.m_packStage);
  }

  /**
   * Gold leads the list when the pack has some, and without a row there are no prizes. Each stage
   * takes two text keys for its car: stage 1 reads title 731601 and content 731602, stage 2 reads
   * 731603 and 731604.
   */
  protected get prizes(): PackPrize[] {
    const { row, m_packStage: stage } = this;
    if (!row) return [];
    const { gold } = row.Content;
    const [type, itemId] = [ActivityRewardType.Coin, MoneyTypeConfig.MTC_GOLD];
    const amount = lumo.Utils.ConvertNumberCommon(gold ?? 0);
    return [
      ...(gold ? [{ stage, type, itemId, title: text(TEXT.gold), amount, content: '' }] : []),
      ...prizesOf(stage, row.Content, { title: CAR.title + 2 * stage, content: CAR.content + 2 * stage }),
    ];
  }

  override onrefresh(): void {
    super.onrefresh();
    const tabs = lumo.ConfigBuyGift.GetSuperValueCenterActList();
    // The selection is written into the tabs' own data, where NSActivitySuperGiftTab reads it, so
    // it has to be set before they go into the list.
    for (const tab of tabs) tab.isSelect = tab.stage === this.m_packStage;
    this.m_pListView.dataSource = new Collection(tabs);
  }

  protected override showPrice(goods: Row<'BuyGold'> | undefined): void {
    this.lbl_price.text = goods ? `<color=#f7e08e>${goods.Money}${text(TEXT.yuan)}</color>` : '';
    this.m_bitNum1.text = goods ? `+${lumo.Utils.ConvertNumberCommon(goods.Gold)}` : '';
  }

  protected markBought(): void {
    lumo.ConfigBuyGift.ChangeStateByStage(this.m_packStage, PackState.bought);
  }

  /**
   * Marks the stage handed in, which need not be the one selected by now.
   */
  protected received(stage: number): void {
    lumo.ConfigBuyGift.ChangeStateByStage(stage, PackState.received);
    notify(lumo.ActivityCommand.SuperValuePackCenter_Refresh);
  }
}
