/*
 * Draws one competing shop in the list and offers ways to act on it: look at it, open its owner or
 * clan, rob it or strike at it. `show` fills the row from the shop's data and hides what does not
 * apply to an own shop or to the bc map. A robbery under way gets a countdown that calls for the
 * list again when it runs out. The two attacks first fetch the shop's details, since their windows
 * need more than the row holds.
 */
import { Config } from '../../core/tables/Config.ts';
import { whereabouts } from '../../core/whereabouts.ts';
import { notify, rich, text } from '../../core/words.ts';
import type { Group } from '../../engine/display/Group.ts';
import type { Image } from '../../engine/kit/Image.ts';
import type { Label } from '../../engine/kit/Label.ts';
import { lumo } from '../../lumo.ts';
import { ConfigProto } from '../../net/ConfigProto.ts';
import type { GResOtherShopInfo } from '../../net/messages.ts';
import { request } from '../../net/request.ts';
import type { ComButton } from '../../ui/controls/ComButton.ts';
import type { Rich } from '../../ui/pieces/Rich.ts';
import { RichTextEvent } from '../../ui/text/RichTextEvent.ts';
import { PlaceRow } from '../block/PlaceRow.ts';
import { type Competitor, sharedPercent } from './competitors.ts';

const TEXT = {
  shopNames: 500000,
  level: 599063,
  share: 740416,
  rob: 508500,
  robbed: 508913,
  noClan: 508914,
  robbing: 508915,
};

/** A shop that competes with one of the player's, with the ways to fight it. */
export class BlockCompetitionItem extends PlaceRow<Competitor> {
  declare grpHead: Group;
  declare imgIcon: Image;
  declare imgRobbed: Image;
  declare lblName: Label;
  declare lblLevel: Label;
  declare lblStrength: Label;
  declare lblShare: Label;
  declare grpOwner: Group;
  declare lblCompany: Rich;
  declare lblClan: Rich;
  declare lblRobbing: Rich;
  declare grpFight: Group;
  declare btnRob: ComButton;
  declare btnStrike: ComButton;

  constructor() {
    super();
    this.skinName = lumo.Utils.getAppSkin('sceneOper', 'BlockCompetitionItemSkin');
  }

  /**
   * The handlers are set up once and read `this.data` at the moment of the tap, so they stay right
   * if the row is given another shop.
   */
  protected override childrenCreated(): void {
    super.childrenCreated();
    this.tap(this.grpHead, this.openShop, { spring: true });
    this.tap(this.btnRob, () => this.fight('RobbedShopBaseView'));
    this.tap(this.btnStrike, () => this.fight('StrikeShopPanel'));
    this.listen(this.lblCompany, RichTextEvent.Link, this.openCompany);
    this.listen(this.lblClan, RichTextEvent.Link, () => {
      notify(lumo.ClanCommand.RoleClanInfoPanel, { clanId: this.data?.clan_id });
    });
  }

  protected override show(shop: Competitor): void {
    const { inBcMap } = lumo.SceneData;
    const isOwn = shop.rid === lumo.RoleData.RoleID;
    // Undefined for a district missing from the table; it is passed on to sharedPercent as it is.
    const side = Config.District[shop.map_type]?.LandRadiationSize;
    this.imgIcon.source = lumo.IconHelper.getBuildingIcon(shop.building_type);
    // Names are numbered by building type: type 12 has text 500012.
    this.lblName.text = text(TEXT.shopNames + shop.building_type);
    this.lblLevel.text = text(TEXT.level, shop.level);
    this.lblStrength.text = lumo.Utils.ConvertNumberCommon(shop.competive);
    this.lblShare.text = text(TEXT.share, sharedPercent(shop.compete_land_num, side));
    this.showPlace(shop);
    this.btnRob.text = text(shop.is_robbed ? TEXT.robbed : TEXT.rob);
    this.grpFight.visible = !inBcMap && !isOwn;
    this.grpOwner.visible = !inBcMap;
    // The owner's group is hidden on the bc map, so there is nothing to fill in.
    if (!inBcMap) this.showOwner(shop, isOwn);
    this.showRobbing(shop, isOwn);
  }

  private showOwner({ nick, clan_id, clan_name }: Competitor, isOwn: boolean): void {
    const { escapeRich } = lumo.Utils;
    // The player's own name is no link. Names pass through escapeRich, as signs of the rich text's
    // markup within them would otherwise be read as markup.
    this.lblCompany.text = isOwn ? escapeRich(nick) : `<clk=RichCompany>${escapeRich(nick)}</clk>`;
    this.lblClan.text = clan_id ? `<clk=RichClan>${escapeRich(clan_name)}</clk>` : rich(TEXT.noClan);
  }

  private showRobbing({ building_id, is_robbed }: Competitor, isOwn: boolean): void {
    const { RobbedData, SceneOperCommand, TimeUtil, Utils } = lumo;
    const robbing = RobbedData.GetOtherRobbedData(building_id);
    this.imgRobbed.visible = Boolean(robbing);
    // The picture marks any known robbery, but the line with people and time shows just on an own
    // shop or where `is_robbed` is set.
    this.lblRobbing.visible = Boolean(robbing) && (isOwn || is_robbed);
    if (!robbing) return;
    // Writes the line and returns the time left, never below 0: an end at 1000 and a server time
    // of 940 leave 60, and a time of 1010 leaves 0.
    const showTime = (): number => {
      const left = Math.max(0, robbing.end_time - Utils.getServerTime());
      this.lblRobbing.text = rich(
        TEXT.robbing,
        Utils.ConvertNumberCommon(robbing.population),
        TimeUtil.FormatTime5Up(left),
      );
      return left;
    };
    // A robbery that is already over starts no timer. Otherwise each showing of such a row would
    // call for the list again a second later, which would show the row once more.
    if (!showTime()) return;
    const stop = this.every(1000, () => {
      if (showTime()) return;
      // Stopped before the list is called for, so that the end of one robbery is reported once.
      stop();
      // A list that lies covered is shown anew when the player comes back to it.
      if (lumo.UpManager.CurrentPanel?.contains(this)) notify(SceneOperCommand.BlockCompetitionShop, undefined);
    });
  }

  private openShop(): void {
    if (!this.data) return;
    // A shallow copy, so fields set on the shared object later do not change the row's own data.
    lumo.ShopData.OPEN_SITUATION_DATA = { ...this.data };
    lumo.ShopCommand.showSituationPanel();
  }

  private openCompany(): void {
    if (!this.data) return;
    // Set before the notice goes out, so that a listener reading it finds this owner.
    lumo.PublicData.rid = this.data.rid;
    notify(lumo.RoleCommand.ROLE_CARDINFO, this.data.rid);
  }

  private fight(how: 'RobbedShopBaseView' | 'StrikeShopPanel'): void {
    if (!this.data) return;
    const { building_id, rid, map_type, server_id, x, y } = this.data;
    const fields = { building_id, rid, map_type, server_id, x, y };
    const open = ({ basic_info, ...details }: GResOtherShopInfo) => {
      // Without basic information there is no shop to attack, and no window opens.
      if (!basic_info) return;
      // Later entries win: where both carry a field, the details override the basic information,
      // and `rob_end_time` is taken from the answer's `robbed_end_time` in any case.
      const shop_detail = { ...basic_info, ...details, rob_end_time: details.robbed_end_time };
      const target = { shop_detail, rid: details.rid };
      if (how === 'StrikeShopPanel') notify(lumo.RobbedCommand.StrikeShopPanel, target);
      else notify(lumo.RobbedCommand.RobbedShopBaseView, target);
    };
    whereabouts.move();
    request(ConfigProto.PRO_REQ_OTHERSHOPINFO, fields, open);
  }
}
