/*
 * Draws one landmark in a list: its picture, bonus, seats, holder and how long it has been held.
 * dataChanged() rewrites the banner from its entry, and showSeats() rebuilds the seat pictures.
 * Three things decide which groups are visible: the clan's level against the needed one, whether
 * the holder is known, and whether there is a time of holding.
 */
import { Config } from '../../core/tables/Config.ts';
import { text } from '../../core/words.ts';
import type { Group } from '../../engine/display/Group.ts';
import { Image } from '../../engine/kit/Image.ts';
import type { Label } from '../../engine/kit/Label.ts';
import { lumo } from '../../lumo.ts';
import type { LandmarkSummary } from '../../net/messages.ts';
import { ListItemRenderer } from '../../core/ListItemRenderer.ts';
import type { Rich } from '../../ui/pieces/Rich.ts';
import { heldFor, isOwnClan, landmarkName, landmarkPicture } from './terms.ts';

const TEXT = { needs: 312255, bonus: 312254, opensAt: 312259 };
/** Many seats are smaller, so that what follows them stays beside the landmark. */
const SEATS = { size: 46, room: 200 };

/**
 * type_id picks the picture; type picks the name and the row of Config.ClanLandmark.
 */
export interface LandmarkEntry extends Omit<LandmarkSummary, 'landMark_id'> {
  type: number;
  type_id: number;
  need_clan_level: number;
  /**
   * In tenths of a percent: 150 is shown as 15%.
   */
  addtion: number;
  /** The server has told who holds it. */
  isKnown: boolean;
}

/** The banner of one landmark. */
export class ClanLandmarkItem extends ListItemRenderer<LandmarkEntry> {
  declare imgLandmark: Image;
  declare imgVeil: Image;
  declare lblName: Label;
  declare lblBonus: Rich;
  declare lblNeeds: Label;
  declare lblClan: Label;
  declare lblSeated: Label;
  declare grpSeats: Group;
  declare lblHeld: Label;
  declare lblOpens: Label;
  declare grpOccupation: Group;
  declare grpHeld: Group;
  declare grpOpens: Group;
  declare tagControl: Group;

  constructor() {
    super();
    this.skinName = lumo.Utils.getAppSkin('clan', 'ClanLandmark/ClanLandmardkItemSkin');
  }

  protected override dataChanged(): void {
    if (!this.data) return;
    const { type, type_id, addtion, need_clan_level, isKnown, clan_id, clan_name, member_num, occeuped_time } =
      this.data;
    this.imgLandmark.source = landmarkPicture(type_id);
    this.lblName.text = landmarkName(type);
    this.lblBonus.text = `(${text(TEXT.bonus)}<color=#ffd84f>${addtion / 10}%</color>)`;
    this.lblNeeds.text = text(TEXT.needs, Config.ClanLandmark[type].ControlNeedNum);
    this.lblClan.text = clan_name;
    this.lblSeated.text = String(member_num);
    this.showSeats(member_num, Config.ClanLandmark[type].ControlNeedNum);
    this.tagControl.visible = isOwnClan(clan_id);

    const isLocked = lumo.ClanInfo.ClanLevel < need_clan_level;
    // A landmark above the clan's level is veiled and says when it opens; its occupation stays
    // hidden even if known.
    this.imgVeil.visible = this.grpOpens.visible = isLocked;
    this.grpOccupation.visible = isKnown && !isLocked;
    this.lblOpens.text = text(TEXT.opensAt, need_clan_level);

    this.grpHeld.visible = Boolean(occeuped_time);
    // Without a time there is nothing to count, so no timer is started.
    if (!occeuped_time) return;
    const showHeld = (): void => void (this.lblHeld.text = heldFor(occeuped_time));
    showHeld();
    this.every(1000, showHeld);
  }

  /** Those that the clan needs here: it sits on some, and the others are free. */
  private showSeats(taken: number, needed: number): void {
    // Up to 4 seats keep the full 46; 5 get 200 / 5 = 40 and 10 get 20, so their widths add up to
    // 200 at most.
    const size = Math.min(SEATS.size, SEATS.room / needed);
    // The row can get new data, so the former seats must go first.
    this.grpSeats.removeChildren();
    for (let n = 0; n < needed; n++) {
      // More members than needed fill all the seats, and the surplus shows in lblSeated alone.
      const seat = new Image(n < taken ? 'FClanLandmark_Seat_png' : 'FClanLandmark_Free_png');
      this.grpSeats.addChild(Object.assign(seat, { width: size, height: size }));
    }
  }
}
