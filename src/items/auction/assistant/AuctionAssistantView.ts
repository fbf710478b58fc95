/*
 * Lets the player edit the assistant's orders and budget for two auctions, save them and switch
 * the assistant on or off. Saved data is copied into rows and budgets, the amount lines change
 * those copies, and each change is compared with the saved data to decide what the main button
 * does. Saving goes by way of a summary panel, whose notice comes back here and sends both
 * auctions' orders together. A refresh from the server replaces the copies, so it is not asked for
 * while there are unsaved edits.
 */
import { SecretarySkill } from '../../../core/shared/secretaryTypes.ts';
import { notify, text } from '../../../core/words.ts';
import type { Group } from '../../../engine/display/Group.ts';
import type { Image } from '../../../engine/kit/Image.ts';
import type { Label } from '../../../engine/kit/Label.ts';
import { TextInput } from '../../../engine/kit/TextInput.ts';
import { lumo } from '../../../lumo.ts';
import type { ComButton } from '../../../ui/controls/ComButton.ts';
import { BasePanel } from '../../../ui/panel/BasePanel.ts';
import type { ListBox } from '../../../ui/pieces/ListBox.tsx';
import { toggleTip } from '../../toggleTip.ts';
import { AuctionAssistantSwitchType, AuctionType } from '../auctionTypes.ts';
import { auctionSetting, conditionsOf, isAdmitted } from '../terms.ts';
import type { AmountLine } from './AmountLine.ts';
import type { OrderRow } from './AuctionAssistantItem.ts';
import type { AuctionItemRadioBtn } from './AuctionItemRadioBtn.ts';
import { BUDGET_ROW, Grid, isTraditional, leastBudget, needOf, savedBudget, savedOrders } from './orders.ts';

/** What the main button does. */
export enum AuctionAssistantSwitch {
  /**
   * The numbers 0, 1 and 2 are added to TEXT.buttons to find the button's caption, so the order of
   * the members matters.
   */
  Active,
  Deactive,
  Save,
}

const { TraditionAuction, LuxuryAuction } = AuctionType;
const TEXT = {
  help: 9999158,
  changeRoom: 9999166,
  reset: 9999167,
  buttons: 9999175,
  budget: 9999180,
  spent: 9999186,
  names: 9999190,
  raiseTooHigh: 9999201,
  rangeReversed: 9999202,
  needsLevel: 9999203,
  needsLevelAndVip: 9999204,
  tooLittle: 9999222,
  ok: 711003,
};

const hasSkill = (): boolean => lumo.SecretaryData.isOpenSkill(SecretarySkill.Auction);
/**
 * Read afresh on each call, since cash can change while the panel is open.
 */
const cash = (): number => lumo.RoleData.Cash;

function ask(question: number, agreed: () => void): void {
  lumo.UpManager.ask(text(question), text(TEXT.ok), agreed);
}

/** The assistant's orders for each auction: edited, saved, and switched on or off. */
export class AuctionAssistantView extends BasePanel {
  declare imgAssistant: Image;
  declare tabTraditional: AuctionItemRadioBtn;
  declare tabLuxury: AuctionItemRadioBtn;
  declare btnHelp: Image;
  declare tip: Group;
  declare lblTip: Label;
  declare rows: ListBox<OrderRow>;
  declare budgetLine: AmountLine;
  declare lblSpent: Label;
  declare lblShort: Label;
  declare btnReset: ComButton;
  declare btnConfirm: ComButton;
  declare locked: Group;
  declare lblLocked: Label;

  CurrentAssistantType = TraditionAuction;
  SwitchState = AuctionAssistantSwitch.Active;
  /** The edits differ from what is saved. */
  ConfigModified = false;
  /**
   * Working copies that the cards write into. Both auctions' rows are kept at all times because a
   * save sends both.
   */
  private readonly orders = { [TraditionAuction]: [] as OrderRow[], [LuxuryAuction]: [] as OrderRow[] };
  /** The place of the lot whose amounts are on view: one at a time. */
  private unfolded = 0;
  private readonly budgets = { [TraditionAuction]: 0, [LuxuryAuction]: 0 };

  constructor(data?: unknown) {
    super(data);
    this.initApp('auction/AuctionAssistantSkin');
  }

  private get tabs() {
    return [
      [this.tabTraditional, TraditionAuction],
      [this.tabLuxury, LuxuryAuction],
    ] as const;
  }

  override onCreate(): void {
    super.onCreate();
    const { RoleData } = lumo;
    const assistant = RoleData.accompanySecID(SecretarySkill.Auction) ?? RoleData.SecretaryID;
    this.imgAssistant.source = lumo.IconHelper.getSecretaryHead(assistant);
    for (const [tab, type] of this.tabs) {
      tab.setTitle(text(TEXT.names + type));
      // Choosing the tab that is already on view would drop the edits, so it is ignored.
      this.tap(tab, () => type !== this.CurrentAssistantType && this.choose(type));
    }
    this.lblTip.text = text(TEXT.help, lumo.Utils.formatTime((lumo.Config.AuctionTime[1]?.StartTime ?? 0) * 60));
    toggleTip(this, this.btnHelp, this.tip);
    this.tap(this.btnConfirm, this.onConfirm);
    this.tap(this.btnReset, () =>
      ask(TEXT.reset, () => lumo.AuctionData.GReqAutoAuctionReset(this.CurrentAssistantType)),
    );
    this.budgetLine.caption.text = text(TEXT.budget);
    this.budgetLine.changed = (amount) => {
      this.budgets[this.CurrentAssistantType] = amount;
      this.onEditChange();
    };

    const notes = lumo.AuctionCommand;
    this.hear(notes.AUCTION_ASSISTANT_SWITCH, this.updateConfirmBtn);
    this.hear(notes.AUCTION_ASSISTANT_REFRESH, this.onLoad);
    this.hear(notes.AUCTION_ASSISTANT_MODIFIED, this.onEditChange);
    this.hear(notes.AUCTION_ASSISTANT_SAVE, this.saveAssistantConfigs);
    // The order counts: updateTotalValue clears ConfigModified, and onEditChange then sets it
    // again if something still differs.
    this.hear(notes.AUCTION_ASSISTANT_SAVE_END, () => {
      this.updateTotalValue();
      // An amount may have been changed while the save was on its way.
      this.onEditChange();
    });
    // Comes after the listeners are in place: without the skill it gives the refresh notice at
    // once, and onLoad has to hear it. It also fills the orders that the prices below are read
    // from.
    this.choose(TraditionAuction);
    // Cash decides which of the amounts can be changed.
    const prices = Object.values(this.orders).flatMap((orders) => orders.map((order) => order.original_price));
    // Counts how many prices cash can cover, so a refresh comes only when cash crosses one of
    // them. With prices 100, 500 and 900, going from 600 to 800 leaves the count at 2, and 950
    // makes it 3.
    this.refreshOnChange(() => [leastBudget(TraditionAuction), ...prices].filter((price) => price <= cash()).length);
  }

  private get canSetBudget(): boolean {
    return cash() >= leastBudget(TraditionAuction);
  }

  override get losesWhenRedrawn(): boolean {
    // Typing counts as well, because a typed amount reaches the orders only when the box loses
    // focus.
    return this.ConfigModified || TextInput.isTypingIn(this);
  }

  /** What the player has begun to change stays. */
  override onrefresh(): void {
    if (this.ConfigModified) return;
    // Without the skill nothing is requested; the notice makes the panel draw what is already at
    // hand.
    if (hasSkill()) lumo.AuctionData.GReqAutoAuctionMain();
    else notify(lumo.AuctionCommand.AUCTION_ASSISTANT_REFRESH);
  }

  private choose(chosen: AuctionType): void {
    this.CurrentAssistantType = chosen;
    for (const [tab, type] of this.tabs) tab.currentState = type === chosen ? 'down' : 'up';
    // Clears ConfigModified on its way, without which onrefresh would return early. Changing tabs
    // therefore drops unsaved edits of both auctions.
    this.showSaved();
    this.onrefresh();
  }

  private onLoad(): void {
    // Has to run first, since the save below sends the rows that it builds.
    this.showSaved();
    const saved = lumo.AuctionData.assistant_data;
    // The lowest prices become the first saved orders.
    if (hasSkill() && saved && !saved.old_auction.length && !saved.new_auction.length) this.saveAssistantConfigs();
  }

  private fold(place: number): void {
    // Tapping the open card shuts it: with 2 open, fold(2) gives -1, which matches no place.
    this.unfolded = place === this.unfolded ? -1 : place;
    // Both auctions' rows are marked, so the same place is open after a change of tab.
    for (const [, type] of this.tabs) {
      for (const [at, order] of this.orders[type].entries()) order.isOpen = at === this.unfolded;
    }
    // Redraws the cards from the same row objects, which keeps the edits.
    this.rows.list.dataSource?.refresh();
  }

  /** Drops every edit. */
  private showSaved(): void {
    for (const [, type] of this.tabs) {
      // Spreading each order makes a new object, so an edit does not touch the one it was copied
      // from and the two can be compared.
      this.orders[type] = savedOrders(type).map((order, place) => ({
        ...order,
        scroll_view: this.rows.scroller,
        isOpen: place === this.unfolded,
        fold: () => this.fold(place),
      }));
      // A saved budget of 0 counts as none, and the least budget takes its place.
      this.budgets[type] = savedBudget(type) || leastBudget(type);
    }
    const [type, saved] = [this.CurrentAssistantType, lumo.AuctionData.assistant_data];
    const spent = isTraditional(type) ? saved?.old_total_value : saved?.new_total_value;
    this.rows.items = this.orders[type];
    this.lblSpent.text = text(TEXT.spent) + lumo.Utils.ConvertNumberCommon(spent ?? 0);
    this.updateTotalValue();
  }

  /** Shows the budget, on its grid and within what the company has or has saved. */
  private updateTotalValue(): void {
    const type = this.CurrentAssistantType;
    // The saved budget may be more than the cash now at hand, so the larger of the two sets the
    // upper end.
    const grid = new Grid(leastBudget(type), auctionSetting('Total_Limit'), Math.max(cash(), savedBudget(type)));
    // A budget that cannot be changed now is shown as it stands and not moved onto the grid.
    if (this.canSetBudget) this.budgets[type] = grid.amountAt(grid.positionOf(this.budgets[type]));
    this.budgetLine.show(this.budgets[type], this.canSetBudget && grid.last >= 0 ? grid : null);
    this.colourBudget();
    this.ConfigModified = false;
    this.updateConfirmBtn();
  }

  private onEditChange(): void {
    this.colourBudget();
    // Compared afresh each time, so setting an amount back to its saved value takes the save
    // button away again.
    this.ConfigModified = this.is_ConfigChanged();
    this.updateConfirmBtn();
  }

  private colourBudget(): void {
    const type = this.CurrentAssistantType;
    // Cash limits the budget here: with a budget of 1000, cash of 500 and a need of 800, the
    // shortage is shown.
    const isShort = Math.min(cash(), this.budgets[type]) < needOf(this.orders[type]);
    this.budgetLine.isWrong = this.lblShort.visible = isShort;
  }

  private updateConfirmBtn(): void {
    const type = this.CurrentAssistantType;
    const { companyLv, vipLv } = conditionsOf(type);
    this.btnConfirm.visible = isAdmitted(type);
    this.locked.visible = !isAdmitted(type);
    this.lblLocked.text = text(isTraditional(type) ? TEXT.needsLevel : TEXT.needsLevelAndVip, companyLv, vipLv);
    const { Active, Deactive, Save } = AuctionAssistantSwitch;
    // Unsaved edits come first, so they must be saved before the assistant can be switched on or
    // off. Only the tab of the auction that is switched on offers to switch it off.
    this.SwitchState = this.ConfigModified ? Save : lumo.AuctionData.assistant_switch === type ? Deactive : Active;
    this.btnConfirm.currentState = this.SwitchState === Deactive ? 'Red' : 'Yellow';
    this.btnConfirm.text = text(TEXT.buttons + this.SwitchState);
  }

  private onConfirm(): void {
    const { AuctionData, MessageTip } = lumo;
    const type = this.CurrentAssistantType;
    // The skill is asked for before anything else. By the last two branches a switch that is on
    // must belong to the other auction, since its own tab would have offered to switch off; hence
    // the question about changing rooms.
    if (!hasSkill()) lumo.FailGuideUtil.Instance.Show(lumo.FailGuideType.SecretaryNoHaveAuction);
    else if (this.SwitchState === AuctionAssistantSwitch.Save) this.offerToSave();
    else if (this.SwitchState === AuctionAssistantSwitch.Deactive)
      AuctionData.GReqAutoAuctionSwitch(AuctionAssistantSwitchType.OFF);
    else if (cash() < leastBudget(type)) MessageTip.AddMessageError2Tag(TEXT.tooLittle);
    else if (AuctionData.assistant_switch) ask(TEXT.changeRoom, () => AuctionData.GReqAutoAuctionSwitch(type));
    else AuctionData.GReqAutoAuctionSwitch(type);
  }

  private offerToSave(): void {
    const fault = this.is_ConfigError();
    if (fault) return lumo.MessageTip.AddMessageError2Tag(fault);
    const auction_type = this.CurrentAssistantType;
    // Only the auction on view is listed, its budget first. Nothing is sent until the summary
    // answers with AUCTION_ASSISTANT_SAVE.
    notify(lumo.AuctionCommand.AUCTION_ASSISTANT_SAVE_TIP, [
      { item_id: BUDGET_ROW, auction_type, total_value: this.budgets[auction_type] },
      ...this.orders[auction_type],
    ]);
  }

  /** The text that says what is wrong; 0 when nothing is. Both auctions' orders are saved, so both are checked. */
  private is_ConfigError(): number {
    const type = this.CurrentAssistantType;
    // For the traditional auction the budget alone has to cover the need; for the other, cash has
    // to cover it too. With cash 500, budget 1000 and a need of 800, the first passes and the
    // second is refused.
    const atHand = isTraditional(type) ? this.budgets[type] : Math.min(cash(), this.budgets[type]);
    if (cash() < leastBudget(type) || atHand < needOf(this.orders[type])) return TEXT.tooLittle;
    if (this.orders[TraditionAuction].some((order) => order.add_value > order.target_value)) return TEXT.raiseTooHigh;
    return this.orders[LuxuryAuction].some((order) => order.min_value > order.max_value) ? TEXT.rangeReversed : 0;
  }

  private is_ConfigChanged(): boolean {
    const saved = lumo.AuctionData.assistant_data;
    // With nothing loaded there is nothing to differ from.
    if (!saved) return false;
    // Pairs rows and saved entries by their place, so both lists must be in the same order. A row
    // without a saved entry does not count as changed.
    const differ = <Field extends keyof OrderRow>(
      type: AuctionType,
      entries: Pick<OrderRow, Field>[],
      ...fields: Field[]
    ) => this.orders[type].some((order, n) => entries[n] && fields.some((field) => entries[n][field] !== order[field]));
    return (
      differ(TraditionAuction, saved.old_auction, 'target_value', 'add_value') ||
      differ(LuxuryAuction, saved.new_auction, 'min_value', 'max_value') ||
      this.budgets[this.CurrentAssistantType] !== savedBudget(this.CurrentAssistantType)
    );
  }

  private saveAssistantConfigs(): void {
    // Picks out only the fields to be sent, leaving behind the scroller, the fold handler and the
    // other things a row carries for display. A budget of 0 is replaced by the least one.
    lumo.AuctionData.GReqAutoAuctionSetting(
      this.orders[TraditionAuction].map(({ item_id, target_value, add_value }) => ({
        item_id,
        target_value,
        add_value,
      })),
      this.orders[LuxuryAuction].map(({ item_id, min_value, max_value }) => ({ item_id, min_value, max_value })),
      this.budgets[TraditionAuction] || leastBudget(TraditionAuction),
      this.budgets[LuxuryAuction] || leastBudget(LuxuryAuction),
    );
  }
}
