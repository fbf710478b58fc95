import { early, lumo } from '../../lumo.ts';
import { hostPlatform } from '../hostPlatform.ts';
import { LocalData } from '../LocalData.ts';
import { AppConfig } from '../platform/AppConfig.ts';
import { entry } from '../platform/entry.ts';
import { queryTail } from '../platform/query.ts';

/** What the hosting page is told about the player. */
export interface RoleStatus {
  datatype: string;
  serverid: string;
  servername: string;
  roleid: string;
  rolename: string;
  rolelevel: string;
  roleCreateTime: string;
  gender: string;
  moneynum: number;
  clanId: number;
  clanName: string;
  sign?: string;
}

/** 1 login pressed, 2 role created, 3 game entered, 4 company level raised. */
type ReportType = 1 | 2 | 3 | 4;

/** A role that is named has just been created; until then, `RoleData` has what the last login left there. */
function historyOf(roleId: number): { CompanyLevel: number; Cash: number; ClanId: number; ClanName: string } {
  const { CompanyLevel, Cash, RoleID } = lumo.RoleData;
  if (roleId !== -1 || !RoleID) return { CompanyLevel: 1, Cash: 0, ClanId: 0, ClanName: '' };
  // The login button can be pressed before the features have come.
  const { ClanId = 0, ClanName = '' } = early.ClanInfo ?? {};
  return { CompanyLevel, Cash, ClanId, ClanName };
}

function roleStatus(type: ReportType, roleId: number, name: string): RoleStatus {
  const role = lumo.RoleData;
  const { CompanyLevel, Cash, ClanId, ClanName } = historyOf(roleId);
  return {
    datatype: String(type),
    serverid: String(AppConfig.Server.id),
    servername: AppConfig.Server.name,
    roleid: String((roleId === -1 ? role.RoleID : roleId) || ''),
    rolename: name || role.Nick,
    rolelevel: String(CompanyLevel),
    roleCreateTime: String(AppConfig.CompanyCreateTime),
    gender: String(role.Sex),
    moneynum: Number(Cash),
    clanId: ClanId,
    clanName: ClanName,
  };
}

export function sendRoleStatusReport(type: ReportType, roleId = -1, name = ''): void {
  const status = roleStatus(type, roleId, name);
  if (!lumo.H5SDKConfig.getSDKInfo) {
    reportRoleStatus(status);
    return;
  }
  // Such a page accepts only reports that the platform server has signed.
  const report = ({ sign }: { sign: string }): void => reportRoleStatus({ ...status, sign });
  lumo.HttpClient.get(report, null, {
    action: 'game.get_sdk_info',
    role: status.rolename,
    roleid: status.roleid,
    grade: status.rolelevel,
    platform: AppConfig.PLATFORM,
    server: status.servername,
    serverid: status.serverid,
    token: AppConfig.TOKEN,
  });
}

export function reportRoleStatus(status: RoleStatus): void {
  lumo.H5SDKConfig.reportRoleStatus?.(status);
}

export function logCreateRole_Dovrel(roleId = -1, name = ''): void {
  lumo.H5SDKConfig.logCreateRole_Dovrel?.(...loggedRole(roleId, name));
}

export function logEnterGame_Dovrel(): void {
  lumo.H5SDKConfig.logEnterGame_Dovrel?.(...loggedRole());
}

export function logRoleUpLevel_Dovrel(): void {
  lumo.H5SDKConfig.logRoleUpLevel_Dovrel?.(...loggedRole());
}

/** Server id and name, role id, nick, company level. */
export type LoggedRole = [number, string, number | string, string, number];

function loggedRole(roleId = -1, name = ''): LoggedRole {
  const role = lumo.RoleData;
  const { id, name: server } = AppConfig.Server;
  return [id, server, roleId === -1 ? (role.RoleID ?? 0) : roleId, name || role.Nick, historyOf(roleId).CompanyLevel];
}

interface LoginOptions {
  uid: string | number;
  platform: string;
  token: string;
  version: string;
  /** Base address of the platform server. */
  server: string;
  head_logo: string;
}

/** For the host of the mini-game: who plays. The login goes on once the loading screen stands too. */
export function parseLogingOptions({ uid, platform, token, version, server, head_logo }: LoginOptions): void {
  Object.assign(AppConfig, { VERSION: version, PLATFORM: platform, SERVER_CONFIG: server, TOKEN: token });
  const query: [string, unknown][] = [
    ['token', token],
    ['head_url', head_logo],
  ];
  if (AppConfig._point_id) query.push(['point_id', AppConfig._point_id]);
  AppConfig.HTTP_QUERY = queryTail(query);
  LocalData.setOpenId(`${platform}.${uid}`);
  const host = hostPlatform();
  if (host.pay) AppConfig.Pay = (order) => host.pay!(order);
  if (AppConfig.IsWxGame && AppConfig.IS_WX_CALL) {
    AppConfig.isPHX = lumo.SourceUtils.IsLH();
    entry().onLoginSuccess();
  } else {
    AppConfig.IS_WX_CALL = 1;
  }
}

export function hideProgress(): void {
  entry().hideProgress();
}

export function login_img_vis(visible: boolean): void {
  entry().login_img_vis(visible);
}

export function isWechat(): boolean {
  return AppConfig.CLIENT_TYPE === 'wx' || AppConfig.IsWxGame;
}

export function isCanSwitch(): boolean {
  return !isWechat() && Boolean(AppConfig.IS_SWITCH);
}

const THREE_YUAN = /^(orvantios|pelago([24569]|1[123])?)$/;

/** Which packages of the iOS store keep the third gift. */
export function showIosThreeYuan(platform: string): boolean {
  return THREE_YUAN.test(platform);
}

/** Lets the player copy a text: in a page from a prompt, in the app through its clipboard. */
export function CopyString(text: string, title: string): void {
  if (AppConfig.IS_BROWSER) globalThis.prompt?.(title, text);
  else lumo.NativeHelper.copyContent(text);
}
