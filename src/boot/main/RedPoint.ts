import { notify } from '../../core/words.ts';
import { type Dictionary, dictionary } from '../../core/tables/KeyedTable.ts';
import { lumo } from '../../lumo.ts';
import type { GResRedPointInfo } from '../../net/messages.ts';
import { request } from '../../net/request.ts';
import { RedPointType as Type } from './RedPointType.ts';

export type RedPointRecord = Partial<GResRedPointInfo> & { red_point_type: number };

/** The tool bar's button of each type, and the function whose level opens the type. */
const BUTTONS: Partial<Record<Type, [button: string, opensWith?: string]>> = {
  [Type.Travel]: ['TradeBtn'],
  [Type.BlackModelHaveReward]: ['TradeBtn'],
  [Type.TaskDaily]: ['Daily'],
  [Type.TaskAchievement]: ['Daily'],
  [Type.Purchase]: ['BusinessBtn'],
  [Type.Official]: ['BusinessBtn', 'Official'],
  [Type.Square]: ['BusinessBtn', 'Square'],
  [Type.Charity]: ['BusinessBtn', 'Charity'],
  [Type.Lottery]: ['BusinessBtn', 'Ticket'],
  [Type.Auction]: ['BusinessBtn', 'Auction'],
  [Type.Car]: ['BusinessBtn', 'Car'],
  [Type.Friend]: ['BusinessBtn', 'Friend'],
  [Type.Rival]: ['BusinessBtn', 'Friend'],
  [Type.FriendApply]: ['BusinessBtn', 'Friend'],
  [Type.ClanVerify]: ['ClanBtn'],
  [Type.ClanRules]: ['ClanBtn'],
  [Type.ClanOfficialWelfare]: ['ClanBtn'],
  [Type.ClanSilverExchange]: ['ClanBtn'],
  [Type.ClanJoin]: ['ClanBtn'],
};

/** These keep a list of ids instead of one. */
const WITH_LIST: readonly number[] = [Type.Official, Type.Wheel];

/** Which notices the player has not looked at yet, by type. A type is raised while it has a key. */
export class RedPoint {
  // oxlint-disable-next-line no-explicit-any -- an id, a list of ids or a flag, as the type has it.
  static data: Dictionary<any> = dictionary();

  // ── What the server says ───────────────────────────────────────────────────────────────────────────────────────

  /** All that is raised; the tool bar shows it. */
  static load() {
    return request(lumo.ConfigProto.GReqAllRedPoint, {}, ({ list }) => {
      this.setDataList(list);
      notify(lumo.ToolBarCommand.UPDATE_RED_POINT_UI);
    });
  }

  /** One notice, pushed. Most go on to the tool bar; some ask for what they are about instead. */
  static GResRedPointInfo(record: RedPointRecord): void {
    const reaction = PUSHED[record.red_point_type as Type];
    if (reaction) reaction(record);
    else notify(lumo.ToolBarCommand.ShowRedPoint, record);
  }

  /** Types that are not open yet are forgotten. */
  static setDataList(list: readonly RedPointRecord[]): void {
    this.data = dictionary();
    for (const record of list) if (this.checkFunctionOpen(record.red_point_type)) this.setData(record);
  }

  static setData(record: RedPointRecord): void {
    const { red_point_type: type, red_point_id: id } = record;
    if (WITH_LIST.includes(type)) {
      this.setMultipleData(record, type);
    } else if (type === Type.TaskAchievement) {
      lumo.TaskModule.ReqTaskAchievementList();
    } else if (type === Type.InviteFriends) {
      notify(lumo.ActivityCommand.ActivityInviteRedPoint, true);
    } else if (type === Type.CrossWarApplyGroup) {
      lumo.CrossWarData.isShowRedPoint = true;
    } else if (type === Type.GMChat) {
      this.data[type] = true;
      lumo.SecretaryData.CheckMesssagePop();
    } else {
      if (type === Type.BlackModelHaveReward) lumo.BlackMarketData.haveReward = true;
      this.data[type] = id || 0;
    }
  }

  static setMultipleData({ red_point_id }: RedPointRecord, type: number): void {
    this.data[type] = [...new Set(this.idsOf(type)).add(red_point_id ?? 0)];
  }

  // ── What is lit ────────────────────────────────────────────────────────────────────────────────────────────────

  /** Most notices have no id and are kept as 0; only the dot of the seven-day goal goes out by it. */
  static isLit(type: number): boolean {
    return type in this.data && (type !== Type.ActivitySevenDayGoal || Boolean(this.data[type]));
  }

  static get litTypes(): number[] {
    return Object.keys(this.data)
      .map(Number)
      .filter((type) => this.isLit(type));
  }

  /** The posts or the wheels that the notices are about. */
  static idsOf(type: number): number[] {
    return this.data[type] ?? [];
  }

  /** One of several has been seen; the dot goes out with the last. */
  static putOutOne(type: number, id: number): void {
    const others = this.idsOf(type).filter((other) => other !== id);
    if (others.length) this.data[type] = others;
    else this.putOut(type);
  }

  static removePoint(type: number): void {
    delete this.data[type];
  }

  /** The player has seen to it: the dot goes out, on the bars too. */
  static putOut(type: number): void {
    if (this.isLit(type)) notify(lumo.ToolBarCommand.HideRedPoint, type);
  }

  /** Raises a type that the client has found out by itself. */
  static showRedPointByType(type: number): void {
    notify(lumo.ToolBarCommand.ShowRedPoint, { red_point_id: 0, red_point_type: type });
  }

  // ── Which button ───────────────────────────────────────────────────────────────────────────────────────────────

  static getToolBarButtonConfig(): Record<number, string> {
    return Object.fromEntries(Object.entries(BUTTONS).map(([type, [button]]) => [type, button]));
  }

  static getToolBarButton2Type(type: number): string | undefined {
    return BUTTONS[type as Type]?.[0];
  }

  static isBusinessRedPoint(type: number): boolean {
    return this.getToolBarButton2Type(type) === 'BusinessBtn';
  }

  static isClanRedPoint(type: number): boolean {
    return this.getToolBarButton2Type(type) === 'ClanBtn';
  }

  static checkBusinessRedPoint(): boolean {
    return this.litTypes.some((type) => this.isBusinessRedPoint(type));
  }

  /** Who has no clan is reminded of it. Welfare and silver count only with an id. */
  static checkClanRedPoint(): boolean {
    const { data } = this;
    if (!lumo.ClanInfo.ClanId || this.isLit(Type.ClanVerify) || this.isLit(Type.ClanRules)) return true;
    return Boolean(data[Type.ClanOfficialWelfare] || data[Type.ClanSilverExchange]);
  }

  static checkFunctionOpen(type: number): boolean {
    const key = BUTTONS[type as Type]?.[1];
    return !key || lumo.RoleData.CompanyLevel >= lumo.ConfigFunctionLimit.GetBtnVisibleCompanyLevel(key);
  }
}

const PUSHED: Partial<Record<Type, (record: RedPointRecord) => void>> = {
  [Type.FriendNotApply]: () => lumo.SocialFriendsModule.GReqFriendListData(),
  [Type.Wheel]: (record) => {
    RedPoint.setData(record);
    lumo.MenuBtnData.RefreshBtn('ActBtn');
    lumo.MenuBtnData.RefreshBtn('LanternAndLoverBtn');
  },
  [Type.TaskDaily]: () => lumo.TaskModule.ReqTaskDailyList(),
  [Type.TaskAchievement]: () => lumo.TaskModule.ReqTaskAchievementList(),
  [Type.InviteFriends]: () => notify(lumo.ActivityCommand.ActivityInviteRedPoint, true),
  [Type.ActivitySevenDayGoal]: (record) => {
    RedPoint.setData(record);
    lumo.MenuBtnData.RefreshBtn('SevenDayGoalBtn');
  },
  [Type.CrossWarApplyGroup]: (record) => {
    RedPoint.setData(record);
    lumo.CrossWarData.showApplyRedPoint();
  },
  [Type.BlackModelHaveReward]: () => {
    lumo.BlackMarketData.haveReward = true;
    notify(lumo.TradeCommand.TRADE_MAP_BLACK_POINT);
  },
  [Type.CollectActivity]: () => askForActivity(lumo.ActivityTyps.CollectionWord),
  [Type.ChnValentine]: () => askForActivity(lumo.ActivityTyps.ChnValentine),
};

function askForActivity(type: number): void {
  lumo.ActivityData.getActivityDetailedInfo([type]);
}
