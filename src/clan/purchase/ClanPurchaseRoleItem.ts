/*
 * Draws one seat of a purchase market, with its holder or as empty, and offers the button to take
 * or challenge it. The helpers at the top work out the time of protection, whether the holder's
 * card may be opened, and why the seat cannot be taken. The row does not start a contest itself:
 * its button sends the seat's index by the command that the market's panel listens to, and that
 * panel makes its own checks.
 */
import type { Stop } from '../../core/chores.ts';
import { ListItemRenderer } from '../../core/ListItemRenderer.ts';
import { notify, text } from '../../core/words.ts';
import type { Group } from '../../engine/display/Group.ts';
import { TouchEvent } from '../../engine/events.ts';
import type { Image } from '../../engine/kit/Image.ts';
import type { Label } from '../../engine/kit/Label.ts';
import { lumo } from '../../lumo.ts';
import type { ClanPurchaseSeat } from '../../net/messages.ts';
import type { ComButton } from '../../ui/controls/ComButton.ts';
import type { RoleHead } from '../../ui/icons/RoleHead.ts';
import { colours } from '../../ui/skins/look.ts';
import { isOwn } from '../economy/shown.ts';

const TEXT = {
  titles: 321701,
  lowestPost: 321706,
  points: 321707,
  aboutPoints: 321708,
  challenge: 321751,
  take: 321752,
  postTooLow: 321781,
  isProtected: 321782,
  holdsAnother: 321783,
  holdsThis: 321784,
};
const HOLDER_COLOUR = 0x7b633e;

/**
 * A seat as the panel assembles it: the server's data on the holder, with nick replaced by name,
 * joined with the table's data on the place.
 */
export interface Seat extends Omit<ClanPurchaseSeat, 'nick'> {
  index: number;
  /** The lowest post that may take it. */
  position: number;
  integral: number;
  name: string;
}

/**
 * The seconds of protection left. A time 30 seconds ahead gives 30; once it has passed the result
 * is zero or negative.
 */
const protectionOf = ({ time }: Seat): number => time - lumo.Utils.getServerTime();
/**
 * The card opens for another player's seat whose protection is over, not for an empty seat or the
 * player's own.
 */
const leadsToCard = (seat: Seat): boolean => seat.rid > 0 && !isOwn(seat.rid) && protectionOf(seat) <= 0;

/**
 * Gives the first reason that applies, or null when the seat may be tried. Protection comes before
 * a seat already held, and that before the post. An index of 0 in myOccupyShopIndex means that the
 * player holds no seat.
 */
function whyNot(seat: Seat): string | null {
  const { ClanInfo, ClanPurchaseData } = lumo;
  const own = ClanPurchaseData.myOccupyShopIndex;
  if (protectionOf(seat) > 0) return text(TEXT.isProtected);
  if (own) return text(own === seat.index ? TEXT.holdsThis : TEXT.holdsAnother);
  return ClanInfo.Position > seat.position ? text(TEXT.postTooLow, ClanInfo.getPosition(seat.position)) : null;
}

/** One seat of a market, held or empty. */
export class ClanPurchaseRoleItem extends ListItemRenderer<Seat> {
  declare imgPlate: Image;
  declare imgFrame: Image;
  declare imgEmpty: Image;
  declare head: RoleHead;
  declare lblName: Label;
  declare grpClan: Group;
  declare imgClan: Image;
  declare lblClan: Label;
  declare lblPost: Label;
  declare imgHeart: Image;
  declare lblPoints: Label;
  declare grpClock: Group;
  declare lblClock: Label;
  declare btnAction: ComButton;

  /**
   * Closes the tip that is open; kept so that a second tap or a touch elsewhere can do it.
   */
  private hideTip?: Stop;

  constructor() {
    super();
    this.skinName = lumo.Utils.getAppSkin('clanPurchase', 'ClanPurchaseRoleItemSkin');
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    // The condition is tested at the tap, not when the row is drawn, because the row's data
    // changes and protection runs out in the meantime.
    const showCard = () => this.data && leadsToCard(this.data) && notify(lumo.RoleCommand.ROLE_CARDINFO, this.data.rid);
    this.tap(this.head, showCard);
    this.tap(this.lblName, showCard);
    this.tap(this.imgHeart, this.showTip);
    this.tap(this.btnAction, () => {
      // The index tells the listening panel that this is an attempt and not a plain refresh. A
      // player without a clan sends nothing.
      if (this.data && lumo.ClanInfo.ClanId) notify(lumo.ClanCommand.refresh_ClanPurchaseMessageSub, this.data.index);
    });
  }

  protected override dataChanged(): void {
    const seat = this.data;
    if (!seat) return;
    const { ClanInfo, Utils } = lumo;
    const isHeld = seat.rid > 0;
    // An empty seat has clan id 0. Without the test for a holder it would count as ours for a
    // player whose own clan id is 0.
    const isOurs = isHeld && seat.clan_id === ClanInfo.ClanId;
    this.imgPlate.source = isOurs ? 'FCommon_ListItemBg2_png' : 'FCommon_ListItemBg_png';
    this.imgFrame.source = isHeld ? 'FClan_CircleHeadBg2_png' : 'FCommon_CircleHeadBg_png';
    this.imgEmpty.visible = !isHeld;
    this.head.visible = this.grpClan.visible = isHeld;
    if (isHeld) this.head.role = seat;
    // An empty seat is titled after the lowest post that may take it: position 3 reads text
    // 321704.
    this.lblName.text = isHeld ? seat.name : text(TEXT.titles + seat.position);
    this.lblName.underline = leadsToCard(seat);
    this.lblName.textColor = leadsToCard(seat) ? colours.met : HOLDER_COLOUR;
    this.imgClan.visible = isOurs;
    this.imgClan.source = lumo.IconHelper.getClanIcon(ClanInfo.ClanHead);
    this.lblClan.text = seat.clan_name;
    this.lblPost.text = text(TEXT.lowestPost) + ClanInfo.getPosition(seat.position);
    this.lblPoints.text = text(TEXT.points, seat.integral);
    this.grpClock.visible = protectionOf(seat) > 0;
    // Protection that has run out is negative, so it is cut off at zero before it is formatted.
    this.lblClock.text = Utils.formatTime(Math.max(0, protectionOf(seat)));
    // Seats of the own clan cannot be challenged, whichever member holds them.
    this.btnAction.visible = !isOurs;
    this.btnAction.text = text(isHeld ? TEXT.challenge : TEXT.take);
    this.btnAction.changeCurrentState(isHeld ? 'SRed' : 'SYellow');
    this.btnAction.whyNot = whyNot(seat);
  }

  private showTip(): void {
    // Closes an earlier tip first, otherwise its reference would be overwritten and a touch could
    // no longer remove it.
    this.hideTip?.();
    const { topLevel, popUpLevel } = lumo.ApplicationMediator.app();
    const tip = topLevel.addChild(new lumo.ShopTip());
    tip.text = text(TEXT.aboutPoints);
    tip.standAbove(this.imgHeart);
    // The handler reads hideTip when the touch comes, by which time the line below has set it.
    const stopListening = this.listen(popUpLevel, TouchEvent.BEGIN, () => this.hideTip?.());
    // Registered with the end of the row as well, so that neither the tip nor its listener on the
    // shared layer is left behind when the row goes.
    this.hideTip = this.atEnd(() => {
      stopListening();
      tip.removeFromParent();
    });
  }
}
