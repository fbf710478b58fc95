import { ConfigProto } from '../net/ConfigProto.ts';
import type { GResRoleClanArenaRecord, GResRoleClanArenaRecordList } from '../net/messages.ts';
import { lumo } from '../lumo.ts';
import { debug } from '../core/debug.ts';

/** The player's fights in the clan arena. */
export class ClanArenalRecordModel {
  static ArenalRecordList: GResRoleClanArenaRecord[] = [];

  static GReqClanArenaRecordList(): void {
    const request = lumo.ProtoBuilder.newClazz(ConfigProto.GReqRoleClanArenaRecordList);
    const done = (answer: GResRoleClanArenaRecordList): void => {
      debug('clan arena records', answer);
      this.ArenalRecordList = answer.records;
      lumo.ApplicationFacade.sendNotification(lumo.ClanCommand.refresh_ClanArenalRecord);
    };
    lumo.CSocket.requestWithCallback(request, done, this);
  }
}
