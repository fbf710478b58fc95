import { lumo } from '../../lumo.ts';
import { neighbour } from '../../neighbours.ts';
import { AppConfig } from '../platform/AppConfig.ts';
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

function roleStatus(type: ReportType, roleId: number, name: string): RoleStatus {
  const role = neighbour('RoleData');
  const clan = neighbour('ClanInfo');
  return {
    datatype: String(type),
    serverid: String(AppConfig.Server.id),
    servername: AppConfig.Server.name,
    roleid: String((roleId === -1 ? role.RoleID : roleId) || ''),
    rolename: name || role.Nick,
    rolelevel: String(role.CompanyLevel),
    roleCreateTime: String(AppConfig.CompanyCreateTime),
    gender: String(role.Sex),
    moneynum: Number(role.Cash),
    clanId: clan.ClanId,
    clanName: clan.ClanName,
  };
}

export function sendRoleStatusReport(type: ReportType, roleId = -1, name = ''): void {
  const status = roleStatus(type, roleId, name);
  if (!neighbour('H5SDKConfig').getSDKInfo) {
    reportRoleStatus(status);
    return;
  }
  // Such a page accepts only reports that the platform server has signed.
  const query = queryTail([
    ['role', status.rolename],
    ['roleid', status.roleid],
    ['grade', status.rolelevel],
    ['platform', AppConfig.PLATFORM],
    ['server', status.servername],
    ['serverid', status.serverid],
    ['token', AppConfig.TOKEN],
  ]);
  const report = ({ sign }: { sign: string }): void => reportRoleStatus({ ...status, sign });
  lumo.HttpClient.get(report, null, `action=game.get_sdk_info${query}`);
}

export function reportRoleStatus(status: RoleStatus): void {
  neighbour('H5SDKConfig').reportRoleStatus?.(status);
}

export function logCreateRole_Dovrel(roleId = -1, name = ''): void {
  neighbour('H5SDKConfig').logCreateRole_Dovrel?.(...loggedRole(roleId, name));
}

export function logEnterGame_Dovrel(): void {
  neighbour('H5SDKConfig').logEnterGame_Dovrel?.(...loggedRole());
}

export function logRoleUpLevel_Dovrel(): void {
  neighbour('H5SDKConfig').logRoleUpLevel_Dovrel?.(...loggedRole());
}

function loggedRole(roleId = -1, name = ''): unknown[] {
  const role = neighbour('RoleData');
  const { id, name: server } = AppConfig.Server;
  return [id, server, roleId === -1 ? role.RoleID : roleId, name || role.Nick, role.CompanyLevel];
}
