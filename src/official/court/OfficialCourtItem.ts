/*
 * Shows one row of the court: the holder of a post on a card, and beside him the mansion with its
 * place and its benefits. The two halves are filled separately, by setOfficialId and
 * setMansionData, since the building may change while the holder stays. The place is rich text
 * whose link carries the coordinates packed into one number; LinkClick unpacks it and jumps there.
 */
import { Config } from '../../core/tables/Config.ts';
import { rich, text } from '../../core/words.ts';
import type { Group } from '../../engine/display/Group.ts';
import type { Image } from '../../engine/kit/Image.ts';
import type { Label } from '../../engine/kit/Label.ts';
import { lumo } from '../../lumo.ts';
import { MsgRule } from '../../net/MsgRule.ts';
import { CComponent } from '../../ui/panel/CComponent.ts';
import type { Rich } from '../../ui/pieces/Rich.ts';
import { RichTextEvent } from '../../ui/text/RichTextEvent.ts';
import { DataUserOfficialInfo as Store } from '../model/DataUserOfficialInfo.ts';
import { isPresident } from '../model/posts.ts';
import type { MansionRecord } from '../model/records.ts';
import { showAdditions } from './mansions.ts';
import type { OfficialHolderCard } from './OfficialHolderCard.ts';

const TEXT = {
  palace: 741601,
  residence: 741602,
  standsAt: 741603,
  mayStandIn: 741604,
  mayStandAnywhere: 741606,
  additions: 741607,
  notBuilt: 741613,
  level: 504004,
};
/** A map's type is added to it. */
const DISTRICT_NAMES = 741008;
/**
 * The number before the comma of a link, by which LinkClick tells the two sorts apart.
 */
const LINK = { map: 0, place: 63 satisfies MsgRule };

/** A post of the regional tree with its mansion: where that stands, and what it brings. */
export class OfficialCourtItem extends CComponent {
  declare Holder: OfficialHolderCard;
  declare Group_Mansion: Group;
  declare Img_Building: Image;
  declare Lbl_Title: Label;
  declare Lbl_Place: Rich;
  declare Group_Additions: Group;

  private building: MansionRecord | undefined;

  constructor() {
    super();
    this.skinName = lumo.Utils.getAppSkin('Official/mansion', 'CourtItemSkin');
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.tap(this.Img_Building, this.enter, { spring: true });
    this.listen(this.Lbl_Place, RichTextEvent.Link, this.LinkClick);
  }

  setOfficialId(post: number): void {
    const holder = Store.GetOfficialData(post);
    // Elsewhere the word follows a district's name; here it stands alone.
    const title = text(isPresident(post) ? TEXT.palace : TEXT.residence).trim();
    this.Lbl_Title.text = title.charAt(0).toUpperCase() + title.slice(1);
    // The card wants the level in words, so a copy of the record gets it and the store's own stays
    // as it was. Without a holder the card receives no record and offers the election.
    this.Holder.show(post, holder && { ...holder, level: text(TEXT.level, holder.company_level) });
  }

  /** Of a mansion that the server has not listed nothing is shown. */
  setMansionData(building: MansionRecord | undefined): void {
    // Kept for enter(), which has to know on a tap whether the mansion stands.
    this.building = building;
    this.Group_Mansion.visible = Boolean(building);
    if (!building) return;
    this.Img_Building.source = `${building.type}_png`;
    // A map type of 0 means that the mansion is not built: the picture is dimmed, and enter()
    // answers with a message.
    this.Img_Building.alpha = building.map_type ? 1 : 0.5;
    this.Lbl_Place.text = whereItStands(building);
    this.setBuildingAdd(building.type);
  }

  private setBuildingAdd(type: number): void {
    showAdditions(this.Group_Additions, type, TEXT.additions);
  }

  private enter(): void {
    if (this.building?.map_type) lumo.OfficialModule2.openMansionPanel(true, this.building);
    else lumo.MessageTip.AddMessageInfo(text(TEXT.notBuilt));
  }

  private LinkClick({ text: link }: RichTextEvent): void {
    const [kind, target] = link.split(',').map(Number);
    if (kind === LINK.map) goToMap(target);
    else if (kind === LINK.place) goToPlace(target);
  }
}

function whereItStands({ type, official_id, map_type, server_id, x, y }: MansionRecord): string {
  if (map_type) {
    // Four decimal digits are set aside for each of server, x and y. Map type 1, server 2, x 3 and
    // y 4 give 1000200030004. A server or coordinate of 10000 or more would spill into its
    // neighbour.
    const link = `${LINK.place},${1e12 * map_type + 1e8 * server_id + 1e4 * x + y}`;
    return rich(TEXT.standsAt, link, lumo.IconHelper.getAreaName(map_type, server_id), x, y);
  }
  if (isPresident(official_id)) return rich(TEXT.mayStandAnywhere);
  // The district comes from the building's table row, as the record has no map yet: a MapType of 2
  // gives text 741010.
  return rich(TEXT.mayStandIn, text(DISTRICT_NAMES + Config.OfficialPrivilegeBuilding[type].MapType));
}

function goToMap(mapType: number): void {
  if (!lumo.SecretaryModule.checkJumpMap(mapType)) return;
  // Set ahead of the jump, so that it already holds when jumpArea runs.
  lumo.MapModel.needClosePop = true;
  lumo.MapModel.jumpArea(mapType, lumo.SceneData.GetCurMapServerFilterData(mapType)[0].server_id);
}

function goToPlace(packed: number): void {
  // Undoes the packing of whereItStands: each division drops the fields to the right, and the
  // remainder drops those to the left. For 1000200030004 the second step gives 10002, which leaves
  // server 2.
  const [mapType, server, x, y] = [1e12, 1e8, 1e4, 1].map((unit) => Math.floor(packed / unit) % 1e4);
  // This call takes y before x, unlike the link and the text.
  if (lumo.SecretaryModule.checkJumpMap(mapType)) lumo.Utils.jumpArea(mapType, y, x, server);
}
