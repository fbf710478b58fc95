import { notify, rich } from '../../core/words.ts';
import type { ClanMemberRecord } from '../../clan/model/records.ts';
import { whereabouts } from '../../core/whereabouts.ts';
import { lumo } from '../../lumo.ts';
import type { Friend, GResOtherShopInfo } from '../../net/messages.ts';
import { request } from '../../net/request.ts';
import type { UIMenu } from './UIMenu.ts';
import { UIMenuType } from './UIMenuType.ts';

type Rid = number;

/** What the ranking says of a shop. */
interface RankedShop {
  building_id: number;
  rid: Rid;
  map_type: number;
  x: number;
  y: number;
  server_id: number;
}

/** Asks first. The text may be the number of one. */
export function confirm(text: string | number, agreed: () => void): void {
  lumo.UpManager.dialog(typeof text === 'number' ? lumo.Language.getLanguage(text) : text, (ok) => ok && agreed());
}

function showShop(shop: RankedShop): void {
  const { building_id, rid, map_type, x, y, server_id } = shop;
  const answered = (answer: GResOtherShopInfo | null): void => {
    // Another shop may be open by now: it stays the one that its page is about.
    if (whereabouts.hasMovedOn) return;
    if (!answer?.basic_info) {
      lumo.MessageTip.AddMessageInfo2Tag(400755);
      return;
    }
    lumo.ShopData.OtherShopInfoResp(answer);
    lumo.ShopData.OPEN_SITUATION_DATA = shop;
    lumo.ShopCommand.showSituationPanel(0, false);
  };
  const place = { building_id, rid, map_type, x, y, server_id };
  whereabouts.move();
  request(lumo.ConfigProto.PRO_REQ_OTHERSHOPINFO, place, answered);
}

const showTeamFight = (record: number, type: number): void =>
  lumo.CrossWarModule.reqCSWTeamMemberBattleDetail(type, record);

const replayBout = (ring: number, bout: number, done: () => void): unknown =>
  lumo.PCWModel.GReqIndividualCombatKnockoutRecall(ring, bout, done);

/** What a tap on each entry does; its arguments are the entry's data. */
export const menuActions = {
  [UIMenuType.SendEmail]: (rid: Rid) => notify(lumo.ChatCommand.PRIVATE_CHAT, rid),
  [UIMenuType.OtherRoleInfo]: (rid: Rid) => notify(lumo.RoleCommand.ROLE_CARDINFO, rid),
  [UIMenuType.AddFriend]: (rid: Rid) => lumo.SocialFriendsModule.GReqFriendAdd(rid),
  [UIMenuType.DeleteInvest]: (rid: Rid) => confirm(740726, () => lumo.SocialFriendsModule.GReqFriendDelete(rid)),
  [UIMenuType.DeleteFriends]: (rid: Rid) => confirm(740641, () => lumo.SocialFriendsModule.GReqFriendDeleteData(rid)),
  [UIMenuType.FriendPresent]: (friend: Friend) => notify(lumo.SocialFriendsCommand.FRIEND_PRESENT, friend),
  [UIMenuType.SetRival]: (rid: Rid) => lumo.SocialFriendsModule.GResRivalAdd(rid),
  [UIMenuType.DeleteRival]: (rid: Rid) => lumo.SocialFriendsModule.GResRivalDelete(rid),
  [UIMenuType.FriendNotOpen]: (_rid: Rid) => lumo.MessageTip.AddMessageInfo2Tag(740738),
  [UIMenuType.RivalNotOpen]: (_rid: Rid) => lumo.MessageTip.AddMessageInfo2Tag(740739),
  [UIMenuType.VistDreamIsLand]: (rid: Rid) => lumo.RoleModule.GReqDreamVisit(rid),
  [UIMenuType.ForbidChat](rid: Rid, officialIds: readonly number[]) {
    if (lumo.DataUserOfficialInfo.isCanForbidOther(officialIds)) lumo.ChatModel.GReqOfficialShutUp(rid);
    else lumo.MessageTip.AddMessageError2Tag(741233);
  },
  [UIMenuType.TransferPresident](this: UIMenu, rid: Rid, nick: string) {
    this.HandleTransferPresident(rid, nick);
  },
  [UIMenuType.AppointVicePresident](this: UIMenu, rid: Rid, nick: string) {
    this.HandleAppointVicePresident(rid, nick);
  },
  [UIMenuType.AppointDirector](this: UIMenu, rid: Rid, nick: string) {
    this.HandleAppointDirector(rid, nick);
  },
  [UIMenuType.Dismiss](this: UIMenu, rid: Rid, nick: string) {
    this.HandleDismiss(rid, nick);
  },
  [UIMenuType.Expel](this: UIMenu, rid: Rid, nick: string, donated: number, lastOnline: number) {
    this.HandleExpel(rid, nick, donated, lastOnline);
  },
  [UIMenuType.CheckImpeachment]: (vip: unknown) => notify(lumo.ClanCommand.CheckImpeachmentView, vip),
  [UIMenuType.ImpeachmentPresident]: (vip: unknown) => notify(lumo.ClanCommand.ImpeachmentView, vip),
  [UIMenuType.LookClanInfo]: (clanId: number | string) =>
    notify(lumo.ClanCommand.RoleClanInfoPanel, { clanId: Number(clanId) }),
  [UIMenuType.VisitClanIdMap](clanId: number, level: number) {
    lumo.MapModel.visitOtherClanMap(clanId, level);
    lumo.UpManager.close();
  },
  [UIMenuType.GiveGold]: (rid: Rid, nick: string) => notify(lumo.ConsortiumCommand.GIVECASH, [rid, nick]),
  [UIMenuType.GiveGoods]: () => {},
  [UIMenuType.AddConsortium]: (rid: Rid) => lumo.ConsortiumModule.GReqConsortiumInvitationData(rid),
  [UIMenuType.ExpelConsortium]: (rid: Rid, nick: string) =>
    confirm(rich(331204, nick), () => lumo.ConsortiumModule.GReqConsortiumKickOutMember(rid, nick)),
  [UIMenuType.CancelInvestment]: (rid: Rid) => lumo.ClanMudule.HandleClanCancelInvestment(rid),
  [UIMenuType.InvestMember]: (member: ClanMemberRecord) => notify(lumo.ClanCommand.ClanInvestIntroView, member),
  [UIMenuType.Allot]: (rid: Rid) => notify(lumo.ClanCommand.ClanWarehouseAllotView, rid),
  [UIMenuType.AllotCar]: (rid: Rid) => notify(lumo.ClanCommand.ClanWarehouseAllotItemView, rid),
  [UIMenuType.ShowShop]: showShop,
  [UIMenuType.ChangeLeader](this: UIMenu, rid: Rid, nick: string) {
    this.ChangeLeader(rid, nick);
  },
  [UIMenuType.FireMember]: (rid: Rid) => lumo.CrossWarModule.kickMember(rid),
  [UIMenuType.InviteMember]: (rid: Rid) => lumo.CrossWarModule.invite(rid),
  [UIMenuType.ShowWeedOut1]: showTeamFight,
  [UIMenuType.ShowWeedOut2]: showTeamFight,
  [UIMenuType.ShowWeedOut3]: showTeamFight,
  [UIMenuType.AddShield]: (rid: Rid) => lumo.SocialFriendsModule.GReqAddBlackFriend(rid),
  [UIMenuType.RemoveShield]: (rid: Rid) => lumo.SocialFriendsModule.GReqRemoveBlackFriend(rid),
  [UIMenuType.GVEFire]: (rid: Rid) => lumo.GVEModule.GReqGveKickTeamMember(rid),
  [UIMenuType.PCWKnockout1]: replayBout,
  [UIMenuType.PCWKnockout2]: replayBout,
  [UIMenuType.PCWKnockout3]: replayBout,
} satisfies Record<UIMenuType, (this: UIMenu, ...data: never[]) => void>;
