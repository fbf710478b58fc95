/*
 * Asks the server for the card of the company whose rid it was opened with, and fills the panel
 * when the answer comes. The card is kept in one field that the button handlers and the refresh of
 * the buttons read, so both do nothing before it is there. Person, figures and cars are written
 * once for each card shown; the buttons are also redrawn on a timer and when the friend list
 * changes, since they hang on the viewer's own level, relations and cooldown. A failed request
 * closes the window.
 */
import { IEffectType } from '../../anim/celebration/IEffectType.ts';
import { Config } from '../../core/tables/Config.ts';
import { notify, rich, text } from '../../core/words.ts';
import type { Group } from '../../engine/display/Group.ts';
import type { Image } from '../../engine/kit/Image.ts';
import type { Label } from '../../engine/kit/Label.ts';
import { lumo } from '../../lumo.ts';
import type { RoleCard } from '../../net/messages.ts';
import { isWaiting, request } from '../../net/request.ts';
import type { CCImage } from '../../ui/controls/CCImage.ts';
import type { ComButton } from '../../ui/controls/ComButton.ts';
import { BasePanel } from '../../ui/panel/BasePanel.ts';
import { closeWindow } from '../../ui/panel/closeWindow.ts';
import type { ListBox } from '../../ui/pieces/ListBox.tsx';
import { PrivilegeCards } from '../privilege/PrivilegeCards.ts';
import { mayAllotTo, offerShopSurvey, offerStaffSurvey } from './cardActions.ts';

/**
 * Numbers of texts. Two of them are bases to which a value is added: honour 3 reads text 110003,
 * and clan position 2 reads 300006.
 */
const TEXT = {
  honorNames: 110000,
  ofPlaces: 119606,
  parking: 119812,
  visit: 119855,
  clanPositions: 300004,
  confirm: 711001,
  none: 720001,
  people: 729205,
  level: 730000,
  visited: 731408,
  befriend: 740626,
  unfriend: 740627,
  ask: 740635,
};
/**
 * The alpha of the friend or rival button while that tie does not exist.
 */
const OFF = 0.5;

/** Another player's company at a glance, and all that can be done with it. */
export class RoleCardInfo extends BasePanel<number> {
  declare grpCard: Group;
  declare imgGlow: Image;
  declare imgHeadBg: Image;
  declare imgHead: CCImage;
  declare imgHeadFrame: Image;
  declare markMaster: Group;
  declare imgPrivilege: Image;
  declare lblNick: Label;
  declare imgHonor: Image;
  declare lblHonor: Label;
  declare lblLevel: Label;
  declare lblClan: Label;

  declare lblIncome: Label;
  declare lblWorth: Label;
  declare lblRank: Label;
  declare lblStaff: Label;
  declare lblLand: Label;
  declare lblVisitors: Label;
  declare lblDreamIncome: Label;
  declare lblPosition: Label;
  declare lblCars: Label;
  declare cars: ListBox<{ car_id?: number }>;

  declare btnFriend: Group;
  declare btnRival: Group;
  declare btnSend: Group;
  declare btnCheck: Group;
  declare btnShop: Group;
  declare btnDistribute: Group;
  declare btnVisit: ComButton;

  private card: RoleCard | null = null;

  constructor(rid: number) {
    super(rid);
    this.initApp('role/RoleCardInfoSkin');
  }

  override onCreate(): void {
    super.onCreate();
    // Each control with its action. The action gets the card held at the moment of the tap, not
    // one captured here, so it fits the company then on show.
    const actions: [Group | Image | ComButton, (card: RoleCard) => unknown][] = [
      [this.imgPrivilege, onCardClick],
      [this.btnFriend, toggleFriend],
      [this.btnRival, toggleRival],
      [this.btnSend, ({ rid }) => notify(lumo.ChatCommand.PRIVATE_CHAT, rid)],
      [this.btnCheck, (card) => this.surveyStaff(card)],
      [this.btnShop, ({ rid }) => offerShopSurvey(rid)],
      [this.btnDistribute, ({ rid }) => notify(lumo.ClanCommand.ClanDistribute, rid)],
      [this.btnVisit, ({ rid }) => lumo.RoleModule.GReqDreamVisit(rid)],
    ];
    for (const [control, act] of actions)
      this.tap(control, () => this.card && act(this.card), { spring: control !== this.btnVisit });
    this.hear(lumo.SocialFriendsCommand.FRIENDLIST_REFRESH, this.showButtons);
    // Neither the end of the visits' cooldown nor a new rival is announced.
    this.every(250, this.showButtons);
    // Hides the contents first, so that no unfilled skin is seen while the request is under way.
    this.show(null);
    request(lumo.ConfigProto.PRO_REQ_ROLE_CARDINFO, { rid: this.viewData }, () => {}).for(this, {
      shows: ({ role_card }) => this.show(role_card),
      failed: () => closeWindow(this),
    });
  }

  /**
   * Null empties the panel. The card is stored before anything is drawn, because showButtons takes
   * it from the field and not from an argument.
   */
  private show(card: RoleCard | null): void {
    this.card = card;
    this.grpCard.visible = card !== null;
    if (!card) return;
    this.showPerson(card);
    this.showFigures(card);
    this.showCars(card);
    this.showButtons();
  }

  private showPerson({ rid, nick, head, head_url, hanger_id, gm, honor, precious_card }: RoleCard): void {
    if (gm) this.imgHead.source = 'FRoleHead_Admin_png';
    else lumo.IconHelper.loadRoleHeadImage(this.imgHead, head, rid, head_url);
    // With a hanger the head is 130 wide instead of 120, and its backing and frame are scaled by
    // 1.05, from the skin's 136 to 142.8. Both cases write a value, so nothing of a card shown
    // before remains.
    this.imgHead.width = this.imgHead.height = hanger_id ? 130 : 120;
    this.imgHeadBg.source = hanger_id ? `FRoleHanger_CB_${hanger_id}_png` : 'FMainRole_RoleCard_HeadBg_png';
    this.imgHeadFrame.source = hanger_id ? `FRoleHanger_CF_${hanger_id}_png` : 'FMainRole_RoleCard_HeadFlower_png';
    for (const image of [this.imgHeadBg, this.imgHeadFrame]) image.scaleX = image.scaleY = hanger_id ? 1.05 : 1;
    // The glow is shown only behind an ordinary head: no GM, no picture from a URL and no hanger.
    this.imgGlow.visible = !gm && !head_url && !hanger_id;
    this.markMaster.visible = Boolean(gm);
    // Without a privilege card the image keeps whatever source it had, which does no harm as it is
    // hidden then.
    this.imgPrivilege.visible = !gm && Boolean(precious_card);
    if (precious_card)
      this.imgPrivilege.source = `FChat_Privilege_Title_${PrivilegeCards.faceOf(precious_card).rank}_png`;
    this.lblNick.text = nick;
    this.imgHonor.source = lumo.IconHelper.getRoleTitle(honor);
    this.lblHonor.text = text(TEXT.honorNames + honor);
  }

  private showFigures(card: RoleCard): void {
    const { Utils } = lumo;
    // A clan counts only with both an id and a position. If either is 0 or absent, both the clan
    // and the post read as none.
    const hasClan = card.clan_id && card.clan_position;
    this.lblLevel.text = text(TEXT.level, card.company_level);
    this.lblClan.text = hasClan ? card.clan_name : text(TEXT.none);
    this.lblPosition.text = text(hasClan ? TEXT.clanPositions + card.clan_position : TEXT.none);
    this.lblIncome.text = Utils.ConvertNumberCommon(card.income, 0);
    this.lblWorth.text = Utils.ConvertNumberCommon(card.company_value, 0);
    this.lblDreamIncome.text = Utils.ConvertNumberCommon(card.dream_yes_income);
    this.lblRank.text = String(card.run_rank);
    this.lblStaff.text = text(TEXT.people, card.staffNum);
    this.lblLand.text = String(card.land_count);
    this.lblVisitors.text = String(card.visit_count);
  }

  private showCars({ carport_level, role_cars }: RoleCard): void {
    // A carport level that the table does not know gives as many places as there are cars.
    const places = Config.CarportLevel[carport_level]?.MaxPackingNum ?? role_cars.length;
    this.lblCars.text = text(TEXT.parking) + text(TEXT.ofPlaces, role_cars.length, places);
    // One row for each place, not for each car: 5 places and 2 cars give two rows with a car and
    // three with {}, which the row draws as empty places.
    this.cars.items = Array.from({ length: places }, (_, place) => role_cars[place] ?? {});
  }

  /**
   * Runs four times a second while the panel is open, so keep it to cheap reads.
   */
  private showButtons(): void {
    const { card } = this;
    if (!card) return;
    const { ConfigFunctionLimit: limits, SocialData } = lumo;
    const level = lumo.RoleData.CompanyLevel;
    // If the table lacks this limit, Number(undefined) is NaN, the comparison is false and the
    // button stays hidden.
    this.btnVisit.visible = level >= Number(Config.CompanySystem.Visit_Level_Limit?.Value);
    this.btnVisit.gray = lumo.RoleModule.checkCompanyVisitCd();
    this.btnVisit.text = text(card.is_visit ? TEXT.visited : TEXT.visit);
    // Both companies must have reached the level that opens headhunting, hence the lower one: a
    // viewer at 40 and a company at 4 are tested as 4.
    this.btnCheck.visible =
      Math.min(level, card.company_level) >= limits.GetOpenLevelByViewName('HeadhuntingCenter_main');
    this.btnDistribute.visible = mayAllotTo(card);
    this.btnFriend.visible = this.btnRival.visible = level >= limits.GetBtnVisibleCompanyLevel('Friend');
    this.btnFriend.alpha = SocialData.checkIsFriend(card.rid) ? 1 : OFF;
    this.btnRival.alpha = SocialData.checkIsRival(card.rid) ? 1 : OFF;
  }

  /**
   * Looks for the company among the surveys already made. If it is there, its result opens without
   * a new payment; if not, the paid survey is offered.
   */
  private surveyStaff(card: RoleCard): void {
    // Drops a second tap while the list is still on its way, which could otherwise bring up the
    // offer twice.
    if (isWaiting(lumo.ConfigProto.GReqStaffCompanySurveyList)) return;
    lumo.HeadhuntingModule.loadSurveys().for(this, ({ list }) => {
      if (!list.some(({ rid }) => rid === card.rid)) return offerStaffSurvey(card);
      // Chosen before the notice goes out, so that whoever answers the notice already finds the
      // company set.
      lumo.HeadhuntingModule.chooseCompany(card.rid);
      notify(lumo.HeadhuntingCenterCommand.SECOND);
    });
  }
}

function onCardClick({ precious_card }: RoleCard): void {
  lumo.EffectManager.startupEffect(IEffectType.MainRolePrivilegeCard, { item_id: precious_card, show: true });
}

/**
 * Three cases: a friend is removed after a confirmation, one who has been asked already brings up
 * only a message, and anyone else is asked after a confirmation. Declining passes a false ok, so
 * nothing is sent.
 */
function toggleFriend({ rid, nick }: RoleCard): void {
  const { SocialData, SocialFriendsModule: friends, UpManager } = lumo;
  const title = text(TEXT.confirm);
  if (SocialData.checkIsFriend(rid)) {
    UpManager.dialog(rich(TEXT.unfriend, nick ?? ''), (ok) => ok && friends.GReqFriendDeleteData(rid), title);
  } else if (SocialData.checkIsSendedApply(rid)) {
    lumo.MessageTip.AddMessageInfo(text('roleCard.asked'));
  } else {
    const befriend = (ok: boolean): unknown => ok && friends.GReqFriendAdd(rid);
    UpManager.dialog2(rich(TEXT.befriend, nick ?? ''), befriend, title, text(TEXT.ask));
  }
}

function toggleRival({ rid }: RoleCard): void {
  const { GReqFriendRivalAdd, GReqFriendRivalDelete } = lumo.ConfigProto;
  const target = { target_rid: rid };
  // The tie changes only with the answer, so a quick second tap would still see the old state and
  // send the same request again.
  if (isWaiting(GReqFriendRivalAdd, target) || isWaiting(GReqFriendRivalDelete, target)) return;
  if (lumo.SocialData.checkIsRival(rid)) lumo.SocialFriendsModule.GResRivalDelete(rid);
  else lumo.SocialFriendsModule.GResRivalAdd(rid);
}
