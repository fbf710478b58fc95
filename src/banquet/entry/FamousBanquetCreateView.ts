/*
 * Lets the player pick a kind of banquet and sends the request to hold it once the price has been
 * checked. The list keeps the choice, and the button reads it from there at the moment of the tap.
 */
import { MoneyEvent } from '../../core/MoneyEvent.ts';
import type { Row } from '../../core/tables/Config.ts';
import { text } from '../../core/words.ts';
import { lumo } from '../../lumo.ts';
import type { ComButton } from '../../ui/controls/ComButton.ts';
import { BasePanel } from '../../ui/panel/BasePanel.ts';
import type { ListBox } from '../../ui/pieces/ListBox.tsx';
import { FamousBanquetData } from '../FamousBanquetData.ts';
import { priceOf } from '../prices.ts';
import { LOCKED_TYPE } from './FamousBanquetCreateItem.ts';

const TEXT = { create: 725111, preparing: 725135, stayTuned: 725136 };

/** Which kind of banquet shall it be? */
export class FamousBanquetCreateView extends BasePanel {
  declare m_list: ListBox<Row<'PartyType'>>;
  declare btn_create: ComButton;

  constructor() {
    super();
    this.initApp('FamousBanquet/FamousBanquetCreateViewSkin');
  }

  override onCreate(): void {
    super.onCreate();
    this.m_list.items = Object.values(lumo.Config.PartyType);
    // Preselects the first kind, so that the button has a row to work with from the start.
    this.m_list.list.selectedIndex = 0;
    this.btn_create.text = text(TEXT.create);
    this.tap(this.btn_create, this.onCreateClick);
  }

  private onCreateClick(): void {
    const row = this.m_list.list.selectedItem as Row<'PartyType'> | null;
    if (!row) return;
    // This has to come before the price, or an announced kind would go on to the check and the
    // request.
    if (row.PartyType === LOCKED_TYPE) {
      lumo.MessageTip.AddMessageInfo(text('banquet.toCome', text(TEXT.preparing), text(TEXT.stayTuned)));
      return;
    }
    // A cost that yields no price counts as an amount of 0, so the check is still passed through.
    const { money, amount } = priceOf(row.CreateCost) ?? { money: 0, amount: 0 };
    lumo.MoneyManager.MoneyCheck(money, amount, MoneyEvent.BanquetCreate, () =>
      FamousBanquetData.GReqBanquetServe(row.PartyType),
    );
  }
}
