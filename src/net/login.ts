import { AppConfig } from '../core/platform/AppConfig.ts';
import { lumo } from '../lumo.ts';
import { ConfigProto } from './ConfigProto.ts';
import { ProtoBuilder } from './ProtoBuilder.ts';

/** The first words on every line: who wants to play. */
export function loginRequest() {
  return Object.assign(ProtoBuilder.newClazz(ConfigProto.PRO_REQ_LOGIN), {
    time: AppConfig.time || lumo.Utils.getTime(),
    platform: AppConfig.PLATFORM,
    device_type: lumo.BuyGoldData.OSType(),
    open_id: String(AppConfig.OPEN_ID || lumo.LocalData.getOpenId()),
    push_id: AppConfig.PUSH_ID,
    app_name: AppConfig.APP_NAME,
    is_focus: AppConfig.is_focus,
    login_type: Number(AppConfig.login_type),
    head_url: lumo.RoleData.Head_img ? 1 : 0,
    account_type: AppConfig.account_type,
    server_id: Number(AppConfig.Server.id),
    sign: AppConfig.sign || '',
    token: AppConfig.TOKEN,
  });
}

/** What a banned player reads. */
export function banText(): string {
  const channel = lumo.SourceUtils.isApk() ? AppConfig.PLATFORM : 'h5';
  const row = lumo.Config.SystemStr[channel];
  return lumo.Language.getLanguage(row ? 756110 + Number(row.Value) : 756119);
}
