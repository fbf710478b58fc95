/*
 * Shows one landmark with its row of seats and handles fighting for a seat, clearing a seat's
 * protection and calling the clan. load() asks the server and show() takes the answer, storing it
 * in result_data and passing each seat its holder; the answer to a challenge goes through show()
 * too. select() remembers a seat, and step(), run on selection and twice a second, renews the
 * times, the action button and the tip. What the button does depends on the selected seat's
 * protection: clearing while it lasts, a challenge once it is gone.
 */
import { MoneyEvent } from '../../core/MoneyEvent.ts';
import { Config } from '../../core/tables/Config.ts';
import { notify, rich, text } from '../../core/words.ts';
import type { Group } from '../../engine/display/Group.ts';
import type { Image } from '../../engine/kit/Image.ts';
import type { Label } from '../../engine/kit/Label.ts';
import { Scroller } from '../../engine/kit/Scroller.ts';
import { lumo } from '../../lumo.ts';
import { ConfigProto } from '../../net/ConfigProto.ts';
import { letGo } from '../../net/holds.ts';
import type { GResClanLandMarkList } from '../../net/messages.ts';
import { request } from '../../net/request.ts';
import type { ComButton } from '../../ui/controls/ComButton.ts';
import { BasePanel } from '../../ui/panel/BasePanel.ts';
import type { Rich } from '../../ui/pieces/Rich.ts';
import { dressComputer } from '../athletics/missions.ts';
import { offerCall } from '../offerCall.ts';
import { LandmarkRoleItem } from './LandmarkRoleItem.ts';
import { heldFor, isOwnClan, landmarkName, landmarkPicture } from './terms.ts';

const TEXT = {
  needs: 312255,
  bonus: 312212,
  heldBy: 312202,
  nobody: 312213,
  left: 308117,
  challenge: 312210,
  clear: 312216,
  held: 312206,
  protection: 312217,
  prize: 312208,
  matesSeat: 312262,
  seated: 312214,
  teamIncomplete: 308110,
  ownSeat: 312223,
  clearPrompt: 312211,
  tooFewItems: 312218,
  cleared: 312219,
  callTitle: 312221,
  callPrompt: 312222,
  called: 321684,
  noClan: 312215,
  itemNames: 900000,
};
const CLEARING_ITEM = 9006;
const CONFIRM_ITEM = 100;
/**
 * Milliseconds between two runs of step().
 */
const STEP = 500;
/** The row of `MessagePush` that prices the call. */
const CALL = 4;

/** One landmark: its seats, and the fight for them. */
export class ClanLandmarkMainView extends BasePanel<number> {
  declare imgLandmark: Image;
  declare lblName: Label;
  declare lblNeeds: Label;
  declare lblBonus: Label;
  declare lblHeldBy: Label;
  declare lblClan: Label;
  declare lblTimes: Label;
  declare lblSeated: Label;
  declare lblOwnTime: Label;
  declare grpOwnTime: Group;
  declare tagControl: Group;
  declare scroller: Scroller;
  declare grpSeats: Group;
  declare grpTip: Group;
  declare imgTipArrow: Image;
  declare lblTip: Rich;
  declare btnAction: ComButton;
  declare btnCall: ComButton;
  declare btnClan: ComButton;

  /**
   * Set after super(type) has run and before the rest of the constructor, so it can rely on
   * viewData.
   */
  readonly type_id = Number(this.viewData);
  seats: LandmarkRoleItem[] = [];
  private result_data: GResClanLandMarkList | null = null;
  private selected?: LandmarkRoleItem;

  constructor(type: number) {
    super(type);
    this.initApp('clan/ClanLandmark/ClanLandmarkMainSkin');
  }

  override onCreate(): void {
    super.onCreate();
    const { ControlNeedNum, Addtion } = Config.ClanLandmark[this.type_id];
    this.imgLandmark.source = landmarkPicture(this.type_id);
    this.lblName.text = landmarkName(this.type_id);
    this.lblNeeds.text = text(TEXT.needs, ControlNeedNum);
    this.lblBonus.text = text(TEXT.bonus, Addtion / 10);
    this.btnAction.text = text(TEXT.challenge);
    this.tap(this.btnAction, this.act);
    this.tap(this.btnCall, this.callClan);
    this.tap(this.btnClan, this.showClan);
    // The tip would stay behind while the seats scroll; step() places it anew within about half a
    // second.
    this.listen(this.scroller, Scroller.CHANGE, () => (this.grpTip.visible = this.imgTipArrow.visible = false));
    this.every(STEP, this.step);
    this.hear(lumo.ClanCommand.refresh_ClanMainView, this.showTimes);
    this.onrefresh();
  }

  /** Also after a defeat, of which the replay tells nothing. */
  override onrefresh(): void {
    this.load();
  }

  private load(): void {
    const asked = request(ConfigProto.GReqClanLandMarkList, { land_mark_id: this.type_id }, () => {});
    asked.for(this, { shows: (answer) => this.show(answer) });
  }

  /**
   * Gives the entry of the answer itself, not a copy, since obstacleAt() compares it with a seat's
   * holder by identity.
   */
  private get ownSeat() {
    return this.result_data?.list.find(({ rid }) => rid === lumo.RoleData.RoleID);
  }

  private get seatedMates(): number {
    return this.result_data?.list.filter(({ clanId }) => isOwnClan(clanId)).length ?? 0;
  }

  /** To be in control. */
  private get missingMates(): number {
    // With 5 needed, 3 seated mates leave 2 missing; 7 give 0 instead of -2.
    return Math.max(0, Config.ClanLandmark[this.type_id].ControlNeedNum - this.seatedMates);
  }

  private show(answer: GResClanLandMarkList): void {
    // Stored first, because ownSeat and the counts of mates used below are worked out from it.
    this.result_data = answer;
    lumo.ClanInfo.LandMarkTimes = answer.times;
    this.showTimes();
    this.lblHeldBy.text = text(answer.clan_id ? TEXT.heldBy : TEXT.nobody);
    this.lblClan.text = answer.clan_id ? answer.clan_name : '';
    this.tagControl.visible = isOwnClan(answer.clan_id);
    this.lblSeated.text = String(this.seatedMates);
    this.btnClan.whyNot = answer.clan_id ? null : text(TEXT.noClan);
    // whyNot takes the reason that bars a button, or null when it is free; the call is open while
    // mates are missing.
    this.btnCall.whyNot = this.missingMates ? null : text('landmark.secured');
    // The seats are made once and take later answers as they are, so the selection survives a
    // reload; the first time it falls on seat 1.
    if (!this.seats.length) this.makeSeats();
    for (const item of this.seats) item.show(answer.list.find(({ seat }) => seat === item.seat));
    this.select(this.selected ?? this.seats[0]);
  }

  private showTimes(): void {
    this.lblTimes.text = text(TEXT.left) + lumo.ClanInfo.LandMarkTimes;
  }

  private makeSeats(): void {
    // The table keeps a landmark's last row, whose number is that of its seats.
    const length = Config.ClanLandmarkNpc[this.type_id].Index;
    // Seats count from 1, to match the seat field of the answer.
    this.seats = Array.from({ length }, (_, index) => this.grpSeats.addChild(new LandmarkRoleItem(index + 1)));
    for (const item of this.seats) this.tap(item, () => this.select(item));
    // Lays the seats out at once, since select() follows and the tip needs their x and width.
    this.validateNow();
  }

  private select(seat: LandmarkRoleItem): void {
    this.selected = seat;
    for (const item of this.seats) item.setSelect(item === seat);
    this.step();
  }

  private step(): void {
    const { selected, ownSeat } = this;
    // The timer starts before the first answer, when there is no seat to draw yet.
    if (!selected) return;
    for (const item of this.seats) item.showProtection();
    this.grpOwnTime.visible = Boolean(ownSeat?.occeuped_time);
    if (ownSeat) this.lblOwnTime.text = heldFor(ownSeat.occeuped_time);
    this.btnAction.currentState = selected.protection ? 'MYellow' : 'MBlue';
    this.btnAction.text = text(selected.protection ? TEXT.clear : TEXT.challenge);
    this.btnAction.whyNot = this.obstacleAt(selected);
    this.showTip(selected);
  }

  private obstacleAt({ holder, protection }: LandmarkRoleItem): string | null {
    // A free seat or one held by another clan has no obstacle. Past this line the holder is of the
    // own clan: a mate or the player himself.
    if (!holder || !isOwnClan(holder.clanId)) return null;
    if (holder !== this.ownSeat) return text(TEXT.matesSeat);
    return protection ? text(TEXT.ownSeat) : text(TEXT.seated, landmarkName(this.type_id));
  }

  private showTip({ holder, protection, x, width }: LandmarkRoleItem): void {
    const { Utils } = lumo;
    const prize = Utils.ConvertNumberCommon(Config.ClanLandmark[this.type_id].GetCash);
    const lines = [
      holder ? text(TEXT.held) + heldFor(holder.occeuped_time) : ` ${text(TEXT.prize)}${Utils.getRichCash()}${prize}`,
    ];
    if (protection) lines.push(text(TEXT.protection) + Utils.formatTime(protection));
    this.lblTip.text = lines.join('\n');

    const { scroller } = this;
    // middle is the seat's centre in the panel after scrolling, and room is the scroller's right
    // edge.
    const [middle, room] = [scroller.x + x + width / 2 - scroller.scrollX, scroller.x + scroller.width];
    const margin = this.imgTipArrow.width;
    // A seat scrolled out of view, or nearer to an edge than the arrow's width, gets neither tip
    // nor arrow.
    this.grpTip.visible = this.imgTipArrow.visible = middle > margin && middle < room - margin;
    // Centred on the seat, yet kept within the scroller: with the scroller at x 0 and 700 wide,
    // and a tip of 300, a seat with its middle at 100 gives -50, held to 0, while the arrow still
    // points at 100.
    this.grpTip.x = Math.max(scroller.x, Math.min(room - this.grpTip.width, middle - this.grpTip.width / 2));
    this.imgTipArrow.x = middle - margin / 2;
  }

  private act(): void {
    // Nothing is selected until the first answer, so the tap asks for it again.
    if (!this.selected) return this.load();
    if (this.selected.protection) this.offerClearing(this.selected);
    else this.challenge(this.selected.seat);
  }

  private challenge(seat: number): void {
    const { ClanUtil, MessageTip } = lumo;
    // obstacleAt() looks at the selected seat alone; this catches a player who sits here already
    // and has picked another one.
    if (this.ownSeat) return MessageTip.AddMessageError(rich(TEXT.seated, landmarkName(this.type_id)));
    if (!ClanUtil.GetTeamSize()) return MessageTip.AddMessageError2Tag(TEXT.teamIncomplete);
    // The request below holds coins and items; the replay gets this callback, which lets them go.
    const callback = (): void => {
      letGo('coins', 'items');
      lumo.MainTaskModule.CheckFinishTask(lumo.TaskKey.joinClanLandMark);
    };
    request(
      ConfigProto.GReqClanLandMarkPk,
      { land_mark_id: this.type_id, seat },
      { hold: ['labels', 'coins', 'items'], answered() {}, reads: () => this.load() },
    ).for(this, ({ battle, memberList, ...standing }) => {
      // This answer calls its list memberList, so it is renamed to fit show(), and the seats are
      // up to date before the replay is opened.
      this.show({ ...standing, list: memberList });
      if (ClanUtil.IsFrightingNPC(battle?.rounds ?? [])) dressComputer(battle);
      notify(lumo.ClanCommand.AthleticeVsView, { battle, callback });
    });
  }

  private offerClearing(item: LandmarkRoleItem): void {
    const { BagData, ClanCommand, MessageTip } = lumo;
    const name = text(TEXT.itemNames + CLEARING_ITEM);
    // Rounded up: 1000 left at 300 per item need 4. It is a function because the protection
    // shrinks while the prompt is open.
    const need = (): number => Math.ceil(item.protection / Number(Config.Item[CLEARING_ITEM].Value));
    const callback = (): boolean => {
      if (BagData.GetNum(CLEARING_ITEM) < need()) {
        MessageTip.AddMessageError(rich(TEXT.tooFewItems, name));
        return false;
      }
      // The protection may have run out while he thought about it.
      if (need()) this.clear(item.seat);
      return true;
    };
    const data = { item_id: CLEARING_ITEM, item_NeedNum: need(), alter_msg: rich(TEXT.clearPrompt, need(), name) };
    notify(ClanCommand.ClanDonationBagView, { data, type_id: CONFIRM_ITEM, callback });
  }

  private clear(seat: number): void {
    const answered = (): void => lumo.MessageTip.AddMessageInfo2Tag(TEXT.cleared);
    const fields = { land_mark_id: this.type_id, seat };
    const reads = (): void => this.load();
    // Nothing is altered locally; load() fetches the seat's new state.
    request(ConfigProto.GReqClanLandMarkCleanCd, fields, { answered, reads }).for(this, reads);
  }

  private callClan(): void {
    // Somebody may hold it, and need no call.
    if (!this.result_data) return this.load();
    const [type, kind] = [this.type_id, lumo.OnlineMessageType.ClanLandmark];
    const terms = { kind, row: CALL, title: TEXT.callTitle, prompt: TEXT.callPrompt, reason: MoneyEvent.ClanLandMark };
    offerCall(this, terms, () => {
      lumo.MessageTip.AddMessageInfo2Tag(TEXT.called);
      const link = `${lumo.MsgRule.LandMarkTypeClk},${type}`;
      // The number of missing mates is taken when the call goes out, not when it was offered.
      lumo.OnlineMessageModule.pushChatOnClanChannel(kind, landmarkName(type), this.missingMates, link);
    });
  }

  private showClan(): void {
    const clanId = this.result_data?.clan_id;
    // Without an answer or a holding clan there is nobody to show.
    if (clanId) notify(lumo.ClanCommand.RoleClanInfoPanel, { clanId });
  }
}
