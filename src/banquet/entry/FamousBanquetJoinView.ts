/*
 * Offers the ways of joining one banquet and sends the request for the chosen one after the price
 * check. The banquet comes in as view data; its type selects the offers, and its id goes along
 * with the request.
 */
import { MoneyEvent } from '../../core/MoneyEvent.ts';
import type { Row } from '../../core/tables/Config.ts';
import { notify, text } from '../../core/words.ts';
import type { Image } from '../../engine/kit/Image.ts';
import { lumo } from '../../lumo.ts';
import type { ComButton } from '../../ui/controls/ComButton.ts';
import { BasePanel } from '../../ui/panel/BasePanel.ts';
import type { ListBox } from '../../ui/pieces/ListBox.tsx';
import { FamousBanquetCommand } from '../FamousBanquetCommand.ts';
import { type BanquetLink, FamousBanquetData } from '../FamousBanquetData.ts';
import { priceOf } from '../prices.ts';

const JOIN = 725173;

/** What to bring: cash, wine or a gift. */
export class FamousBanquetJoinView extends BasePanel<BanquetLink> {
  declare m_list: ListBox<Row<'PartyJoin'>>;
  declare btn_join: ComButton;
  declare btn_tips: Image;

  constructor(banquet: BanquetLink) {
    super(banquet);
    this.initApp('FamousBanquet/FamousBanquetJoinViewSkin');
  }

  override onCreate(): void {
    super.onCreate();
    const { type } = this.viewData;
    // The table holds the offers for all types together, so only those of this banquet's type are
    // kept.
    this.m_list.items = Object.values(lumo.Config.PartyJoin).filter(({ PartyType }) => PartyType === type);
    this.m_list.list.selectedIndex = 0;
    this.btn_join.text = text(JOIN);
    this.tap(this.btn_join, this.onJoin);
    this.tap(this.btn_tips, () => notify(FamousBanquetCommand.FamousBanquetPartyTipsView, type), { spring: true });
  }

  private onJoin(): void {
    const row = this.m_list.list.selectedItem as Row<'PartyJoin'> | null;
    // Nothing is selected if the type has no offers, and the tap then does nothing.
    if (!row) return;
    const { id, type } = this.viewData;
    const { money, amount } = priceOf(row.JoinCost) ?? { money: 0, amount: 0 };
    // The request is handed over as a callback and not sent here, so it waits on the money check.
    lumo.MoneyManager.MoneyCheck(money, amount, MoneyEvent.BanquetJoin, () =>
      FamousBanquetData.GReqBanquetJoin(row.JoinType, type, id),
    );
  }
}
