import type { Friend, FriendCandidate, FriendInvestment, Rival } from '../../../data/schema/messages.d.ts';
import { freshAtLogout } from '../../core/atLogout.ts';
import { Config } from '../../core/tables/Config.ts';
import { lumo } from '../../lumo.ts';

/** Links and mails carry a role's id as a text. */
export type Rid = number | string;

export enum FRIENDSTYPE {
  FRIENDSLIST = 1,
  APPLYFRIENDSLIST,
  COOPERATIONLIST,
}

const holds = (ids: readonly Rid[], rid: Rid): boolean => ids.some((id) => Number(id) === Number(rid));
const lists = (roles: readonly { rid: number }[], rid: Rid): boolean => roles.some((role) => role.rid === Number(rid));

/** The player's friends, applications, investments, rivals and blacklist. */
export class SocialData {
  static FriendsNum = 0;
  static FriendsList: Friend[] = [];
  static CooperateShopNum = 0;
  static CooperateingShopNum = 0;
  /** Those whom the player has asked. */
  static SendedApplyList: number[] = [];
  /** Those who have asked the player. */
  static FriendApplyList: FriendCandidate[] = [];
  /** What was found or recommended last. */
  static FriendSearchList: FriendCandidate[] = [];
  /** Whom he has sought does not give way to those whom the server recommends. */
  static hasSearched = false;
  /** The notification by which the search tab was drawn last. */
  static SearchViewState: string | null = null;
  static GoodSortNum = 0;
  /** The friends in whom the player has invested; null until their tab has asked. */
  static GoodSortList: FriendInvestment[] | null = null;
  static RivalList: Rival[] = [];
  /** How many rivals the player has robbed today. */
  static RobTims = 0;
  static canRob = false;
  static BlackList: number[] = [];

  static readonly clear = freshAtLogout(this);

  /** How many of them the company's level allows. */
  static limitOf(what: 'Friend' | 'FriendInvestment' | 'FriendRivalNum'): number {
    return Config.CompanyLevel[lumo.RoleData.CompanyLevel][what];
  }

  static setting(key: `Friend_${'BlackList_Num' | 'Rob_Rate' | 'Rob_MaxTime' | 'Rob_Num'}`): number {
    return Number(Config.System[key].Value);
  }

  static checkIsFriend(rid: Rid): boolean {
    return lists(this.FriendsList, rid);
  }

  static checkIsRival(rid: Rid): boolean {
    return lists(this.RivalList, rid);
  }

  static checkIsApply(rid: Rid): boolean {
    return lists(this.FriendApplyList, rid);
  }

  static checkIsSendedApply(rid: Rid): boolean {
    return holds(this.SendedApplyList, rid);
  }

  static isBlack(rid: Rid): boolean {
    return holds(this.BlackList, rid);
  }

  static addSendedApplyList(rid: Rid): void {
    this.SendedApplyList.push(Number(rid));
  }

  static addRivalList(rival: Rival): void {
    if (!this.checkIsRival(rival.rid)) this.RivalList.push(rival);
  }

  static addBlackRole(rid: Rid): void {
    if (!this.isBlack(rid)) this.BlackList.push(Number(rid));
  }

  static removeBlackRole(rid: Rid): void {
    this.BlackList = this.BlackList.filter((id) => id !== Number(rid));
  }
}
