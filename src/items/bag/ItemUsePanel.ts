/*
 * Shows one stack in a window and offers the actions that its item type allows. onCreate fills in
 * what stays the same and wires the buttons once, while onrefresh runs again at each REFRESH_LIST
 * to reread the amount held and the slider's range. A tap then leads to a request, a dialog or
 * another window: the BagModule requests get a callback that closes this one, whereas leaveFor
 * gives up its place before the next opens. needLimit is set by onrefresh and read by use, so a
 * refresh has to come before the first tap.
 */
import { expires } from '../../core/lasting.ts';
import { MoneyTypeConfig } from '../../core/MoneyTypeConfig.ts';
import { PropUseType } from '../../core/shared/companyTypes.ts';
import { ItemId, ItemType, PIECE_SET, PIECES } from '../../core/shared/itemTypes.ts';
import { markup, notify, rich, text } from '../../core/words.ts';
import type { Group } from '../../engine/display/Group.ts';
import type { Label } from '../../engine/kit/Label.ts';
import type { TextInput } from '../../engine/kit/TextInput.ts';
import { lumo } from '../../lumo.ts';
import type { SelectProgress } from '../../ui/bars/SelectProgress.ts';
import type { ComButton } from '../../ui/controls/ComButton.ts';
import type { ItemIcon } from '../../ui/icons/ItemIcon.ts';
import { BasePanel } from '../../ui/panel/BasePanel.ts';
import type { UseRecord } from '../BagData.ts';
import { BagModule } from '../BagModule.ts';
import { closeWindow } from '../../ui/panel/closeWindow.ts';
import { timeLeftText } from './bagRows.ts';
import { NAME_LENGTH, type RenameCard, renameCards } from './renameCards.ts';

const TEXT = {
  notice: 720153,
  ok: 720251,
  cancel: 720452,
  nothingToUse: 730123,
  tooFew: 730121,
  noRoom: 10000012,
  cashIn: 724856,
  drop: 730197,
  extend: 730135,
  extendTitle: 730136,
  extendQuestion: 730137,
};
const PRIVILEGE_TAB = { exchange: 1, compose: 2 };
/** Part n of the black-market boat is this + n. */
const BOAT_PARTS = 9410;
/** So many newcomers can be shown at once. */
const MOST_LETTERS = 9;

/**
 * Both ends belong to the range.
 */
const within = (id: number, first: number, last: number): boolean => id >= first && id <= last;
const isStaffLetter = (id: number): boolean => within(id, 9071, 9080) || within(id, 9831, 9833);
const isHireTicket = (id: number): boolean => within(id, 9022, 9024);
const refuse = (key: number, ...values: number[]): void => lumo.MessageTip.AddMessageError(text(key, ...values));

/** One stack, and all that can be done with it. */
export class ItemUsePanel extends BasePanel<UseRecord> {
  declare item_count: Label;
  declare m_name: Label;
  declare m_desc: Label;
  declare item_icon: ItemIcon;
  declare item_endTime: Label;
  declare group_changeName: Group;
  declare input_Name: TextInput;
  declare grpCount: Group;
  declare m_slider: SelectProgress;
  declare btnGroup: Group;
  declare m_btnUse: ComButton;
  declare m_btnBuy: ComButton;
  declare m_btnSell: ComButton;
  declare m_btnCompose: ComButton;
  declare m_btnGo: ComButton;
  declare m_btnDrop: ComButton;
  declare m_btnDelay: ComButton;
  declare m_btnClose: ComButton;

  readonly itemData: UseRecord;
  /** The most that one use can take. */
  needLimit = 0;

  constructor(use: UseRecord) {
    super(use);
    this.itemData = use;
    this.initApp('bag/ItemUsePanelSkin');
  }

  private get item() {
    return lumo.Config.Item[this.itemData.item_id];
  }

  private get itemName(): string {
    return lumo.IconHelper.getItemName(this.itemData.item_id);
  }

  /**
   * Looked up at each read, so a check made at the time of a tap sees what has arrived or gone
   * since the window opened.
   */
  private get held(): number {
    return lumo.BagData.GetNum(this.itemData.item_id, this.itemData.expire_time);
  }

  /**
   * Only a use from the bag depends on the item's IsBagUse flag; a window opened for another
   * purpose, such as a member of staff, counts as usable without it.
   */
  private get isUsable(): boolean {
    return this.itemData.use_type !== PropUseType.PUT_BAG || !!this.item?.IsBagUse;
  }

  override onCreate(): void {
    super.onCreate();
    const { item_id, expire_time } = this.itemData;
    this.item_icon.setItemId(item_id);
    this.m_name.text = this.itemName;
    this.m_desc.text = lumo.IconHelper.getItemDesc(item_id);
    this.item_endTime.text = timeLeftText(expire_time);
    this.item_endTime.visible = this.item_endTime.text !== '';
    const card = renameCards[item_id];
    this.group_changeName.visible = !!card;
    if (card) this.input_Name.prompt = text(card.prompt);
    this.hear(lumo.BagCommand.REFRESH_LIST, this.onrefresh);
    this.onrefresh();
    // Kept out of onrefresh, which runs many times, because it also attaches the tap handlers.
    this.offerButtons();
  }

  /**
   * onCreate still has work to do after calling this, so with an empty stack the close is put off
   * through later and not done in the middle of the call.
   */
  override onrefresh(): void {
    // Used up elsewhere, or by a use whose answer was lost.
    if (!this.held) return void this.later(this.close);
    this.item_count.text = lumo.Utils.ConvertNumberCommon(this.held);
    this.needLimit = Math.max(0, lumo.BagData.GetOptimizeNum(this.itemData));
    // Only the slider gets the cap: with a needLimit of 20 it ends at 9 for letters. needLimit
    // itself stays at 20, as use only asks whether it is zero.
    const most = isStaffLetter(this.itemData.item_id) ? Math.min(this.needLimit, MOST_LETTERS) : this.needLimit;
    const slider = this.m_slider;
    this.grpCount.visible = !!this.item?.IsBatch && this.isUsable;
    // The whole amount is proposed at first, but a choice made earlier survives a refresh: 2
    // picked out of 5 stays 2 when the maximum grows to 8. With a single use there is nothing to
    // choose, so the range becomes 0 to 1 and the slider takes no touches.
    slider.offer(most > 1 ? 1 : 0, most, most);
    slider.touchChildren = most > 1;
  }

  private offerButtons(): void {
    const { item_id, expire_time } = this.itemData;
    const type = this.item?.Type;
    const isChip = type === ItemType.Chip;
    const isComposed = isChip || type === ItemType.PrivilegeCard || type === ItemType.PrivilegeChip;
    // Each entry ties a button to the condition for showing it and to its action. Several can be
    // shown together: a piece that expires can be sold, composed and extended.
    const buttons: [ComButton, isShown: boolean, action?: () => void][] = [
      [this.m_btnUse, this.isUsable, this.use],
      [this.m_btnSell, isChip, this.sell],
      [this.m_btnCompose, isComposed && item_id !== ItemId.TopPrivilegeCard, this.compose],
      [this.m_btnGo, type === ItemType.Keepsake, this.goToTeam],
      [this.m_btnDrop, this.item?.IsDrop === 1 && lumo.BagData.GetNum(item_id) > 0, this.askToDrop],
      [this.m_btnDelay, isChip && expires(expire_time), this.askToExtend],
    ];
    // Added after the others because its condition looks through them: it appears just where none
    // of them does, so that the window is not left without a button.
    buttons.push([this.m_btnClose, !buttons.some(([, isShown]) => isShown), this.close]);
    for (const [button, isShown, action] of buttons) {
      button.visible = isShown;
      if (action) this.tap(button, action);
    }
  }

  private close(): void {
    closeWindow(this);
  }

  // ── Using ──

  private use(): void {
    const { BagData, Config, RoleModule } = lumo;
    const use = this.itemData;
    const id = use.item_id;
    const card = renameCards[id];
    // Free places, needed for the set of pieces. The set still takes up its own place here: with a
    // limit of 7 and nothing else in the bag, 6 are free and the set is refused, while a limit of
    // 8 leaves the 7 it needs.
    const room = BagData.GetItemLimit() - BagData.GetItemCount();
    // The order of the branches matters. A use that would do nothing is refused before the id is
    // looked at, and useChosen gets only what no special case has claimed. Boat parts are told by
    // their distance from BOAT_PARTS, so 9411 to 9415 give parts 1 to 5.
    if (this.needLimit === 0) refuse(TEXT.nothingToUse);
    else if (id === ItemId.Ballot || id === ItemId.ImpeachTicket) notify(lumo.OfficialCommand.OFFICIAL_HALL);
    else if (isHireTicket(id)) notify(lumo.StaffCommand.STAFF_HIRE);
    else if (within(id - BOAT_PARTS, 1, 5)) lumo.BlackMarketModel.GReqBtBlackPartLevel(id - BOAT_PARTS);
    else if (Config.PreciousCard[id]) RoleModule.checkPrivilegeCardUse(use, true);
    else if (id % 100 === PIECE_SET && room < PIECES.length) lumo.MessageTip.AddMessageInfo2Tag(TEXT.noRoom);
    else if (card) this.rename(card);
    else if (Config.RoleHeadWindows[id]) this.leaveFor(() => RoleModule.checkRoleHeadWindowUse(use, use.getData));
    else this.useChosen();
  }

  private useChosen(): void {
    // A hidden slider does not count, and the use takes one. Otherwise the value is rounded down
    // and raised to at least 1, so 2.7 gives 2 and 0.4 gives 1.
    const count = this.grpCount.visible ? Math.max(1, Math.floor(this.m_slider.getValue())) : 1;
    if (count > this.held) return refuse(TEXT.tooFew);
    // Holds the count of this tap, so the number named in the question below is also the one that
    // is sent.
    const send = (): void => BagModule.use(this.itemData, count).for(this, () => this.close());
    // Only vouchers used elsewhere than on staff are asked about first. The question names the
    // total: 3 vouchers with a Value of 1000 are announced as 3000.
    if (this.item?.Type !== ItemType.Voucher || this.itemData.use_type === PropUseType.PUT_STAFF) return send();
    const question = rich(TEXT.cashIn, this.itemName, count, count * this.item.Value);
    lumo.UpManager.ask(question, text(TEXT.ok), send, '', text(TEXT.cancel));
  }

  private rename(card: RenameCard): void {
    const { item_id, expire_time } = this.itemData;
    const nick = this.input_Name.text;
    // Gives the key of a text when the name will not do, and then nothing is sent. The greatest
    // length goes along to fill in that text.
    const objection = card.objection(nick);
    if (objection) refuse(objection, NAME_LENGTH.most);
    else card.send({ item_id, expire_time, nick }, this, () => this.close());
  }

  // ── What else can be done ──

  /** Goes at once, since what opens next must not be closed in its place. */
  private leaveFor(next: () => void): void {
    lumo.UpManager.history(false);
    next();
  }

  private sell(): void {
    this.leaveFor(() => notify(lumo.TradeCenterCommand.PENDING_ORDER, this.itemData));
  }

  private compose(): void {
    const id = this.itemData.item_id;
    const type = this.item?.Type;
    this.leaveFor(() => {
      if (type === ItemType.Chip) {
        const public_type = lumo.ConfigBuildingPublic.GetPublicTypeWithChipType(id);
        notify(lumo.DevelopmentCommand.DevelopmentResearchPanel, { public_type });
      } else {
        // offerButtons shows the compose button only for pieces, privilege cards and privilege
        // chips, so whatever is not a card here is a chip.
        const index = type === ItemType.PrivilegeCard ? PRIVILEGE_TAB.exchange : PRIVILEGE_TAB.compose;
        notify(lumo.RoleCommand.ROLE_PRIVILEGE, { index, cardId: id });
      }
    });
  }

  /** Keepsakes come from the negotiating table. */
  private goToTeam(): void {
    this.leaveFor(() => notify(lumo.ClanCommand.EditTeamSubView));
  }

  private askToDrop(): void {
    // No count goes with the request; the question names the whole amount held, as all of it is
    // discarded.
    const drop = (): unknown => BagModule.drop(this.itemData).for(this, () => this.close());
    lumo.UpManager.offer(rich(TEXT.drop, this.itemName, this.held), text(TEXT.ok), drop, text(TEXT.notice));
  }

  private askToExtend(): void {
    const { Config, Utils } = lumo;
    const { item_id, expire_time = 0 } = this.itemData;
    // An expiry already past counts as no time left, so the dialog does not show a negative span.
    const left = Math.max(0, expire_time - Utils.getServerTime());
    const added = Number(Config.BuildingSystem.Public_Chip_Add_Time?.Value);
    // The price hangs on the hundreds of the piece's id: 305 looks up row 2003.
    const gold = Number(Config.BuildingPublic[2000 + Math.floor(item_id / 100)]?.AddChipTimeNeedGold ?? 0);
    const span = (seconds: number) => markup`<color=#CE6C6C>${lumo.TimeUtil.FormatTime5Up(seconds)}</color>`;
    const extend = (): void => BagModule.extend(this.itemData).for(this, () => this.close());
    const prompt = rich('bag.extendForGold', markup(Utils.getRichGold()), gold, this.itemName);

    const dialog = new lumo.UIDialog();
    dialog.titleStr = text(TEXT.extendTitle);
    dialog.btnOkStr = text(TEXT.extend);
    dialog.showClose = true;
    dialog.hideCancel();
    // Shows the time left before and after: with 3600 seconds left and 86400 added, the spans are
    // of 3600 and 90000 seconds.
    dialog.setText(rich(TEXT.extendQuestion, this.itemName, span(left), span(left + added)));
    dialog.setCenterRich(Utils.getRichGold() + gold);
    // extend is handed over, not called, so agreeing leads to the money check first and the
    // request depends on its outcome.
    dialog.funcCallBack = (agreed) =>
      agreed && lumo.MoneyManager.MoneyCheck(MoneyTypeConfig.MTC_GOLD, gold, undefined, extend, prompt);
    lumo.UpManager.dialogShow(dialog);
  }
}
