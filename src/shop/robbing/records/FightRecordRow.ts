/*
 * Draws one past fight as a sentence with links, a time, pictures and a replay button. The base
 * class works out from the record who attacked and who won, and a subclass supplies the wording,
 * the building and the figure, and opens the replay. Links in the sentence come back as names,
 * which lead to the other company's card or to the place on the map.
 */
import { ListItemRenderer } from '../../../core/ListItemRenderer.ts';
import { notify, rich, text } from '../../../core/words.ts';
import type { Image } from '../../../engine/kit/Image.ts';
import type { Label } from '../../../engine/kit/Label.ts';
import { lumo } from '../../../lumo.ts';
import type { PressureRecord } from '../../../net/messages.ts';
import type { ComButton } from '../../../ui/controls/ComButton.ts';
import type { Rich } from '../../../ui/pieces/Rich.ts';
import { outcomePlate } from '../../../ui/skins/look.ts';

/** `rid` is the company that attacked, and `win` is its own. */
type FightRecord = Omit<PressureRecord, 'building_type' | 'controversy'>;

/** What a line tells beside the other company and the place. */
export interface Story {
  wording: number;
  buildingType: number;
  buildingName: number;
  /**
   * This fills the last gap in the wording, and may be an empty string when there is nothing to
   * tell.
   */
  figure: number | string;
}

const PLACE = 599111;
/**
 * These names are written into the sentence and compared again when a link is tapped, so both uses
 * must share them.
 */
const LINK = { role: 'RoleInfo', place: 'JunpMap' };

/** A past fight over a building, told from the player's side, with its replay. */
export abstract class FightRecordRow<Entry extends FightRecord = FightRecord> extends ListItemRenderer<Entry> {
  declare imgPlate: Image;
  declare imgBuilding: Image;
  declare imgOutcome: Image;
  declare lblStory: Rich;
  declare lblTime: Label;
  declare btnSee: ComButton;

  constructor(folder: string, skin: string) {
    super();
    this.skinName = lumo.Utils.getAppSkin(folder, skin);
  }

  /**
   * Both flags are from the player's side, so an implementation need not read `win` again.
   */
  protected abstract getInfomationByData(record: Entry, hasAttacked: boolean, hasWon: boolean): Story;
  protected abstract onClickSeeBtn(recordId: number): void;

  protected override childrenCreated(): void {
    super.childrenCreated();
    // A row may be tapped before it has a record; then nothing happens.
    this.tap(this.btnSee, () => this.data && this.onClickSeeBtn(this.data.record_id));
    this.listen(this.lblStory, lumo.RichTextEvent.Link, ({ text: link }: { text: string }) =>
      this.onClickRichText(link),
    );
  }

  protected override dataChanged(): void {
    const record = this.data;
    if (!record) return;
    const { IconHelper, Utils } = lumo;
    const hasAttacked = isOwn(record);
    // `win` belongs to the attacker, so a defender's result is the reverse. An attacking player
    // with win 1 has won, a defending one with win 1 has lost, and a defending one with win 0 has
    // won.
    const hasWon = Boolean(record.win) === hasAttacked;
    const { wording, buildingType, buildingName, figure } = this.getInfomationByData(record, hasAttacked, hasWon);
    // The name shown is that of the side the player is not on, and a missing one becomes empty
    // text.
    const other = (hasAttacked ? record.nick_other : record.nick) ?? '';
    const place = text(PLACE, IconHelper.getAreaName(record.map_type, record.server_id), record.x, record.y);
    this.lblStory.text = rich(wording, LINK.role, other, LINK.place, place, text(buildingName), figure);
    this.lblTime.text = Utils.shortDate('MM-dd hh:mm:ss', record.time);
    this.imgBuilding.source = IconHelper.getBuildingIcon(buildingType);
    this.imgPlate.source = outcomePlate(hasWon);
    this.imgOutcome.source = hasWon ? 'FRobbed_Won_png' : 'FRobbed_Lost_png';
  }

  protected onClickRichText(link: string): void {
    if (!this.data) return;
    const { rid, rid_other, map_type, x, y, server_id } = this.data;
    // The card must belong to the company named in the sentence, so the choice of side matches the
    // one in dataChanged.
    if (link === LINK.role) notify(lumo.RoleCommand.ROLE_CARDINFO, isOwn(this.data) ? rid_other : rid);
    else if (link === LINK.place) lumo.Utils.jumpArea(map_type, y, x, server_id);
  }
}

const isOwn = ({ rid }: FightRecord): boolean => rid === lumo.RoleData.RoleID;
