/*
 * Keeps the list of the player's arena fights until logout, and fetches single fights for replay.
 * The list is stored before the notice goes out, because the panel reads it on hearing that
 * notice.
 */
import { atLogout } from '../../core/atLogout.ts';
import { notify } from '../../core/words.ts';
import { lumo } from '../../lumo.ts';
import { ConfigProto } from '../../net/ConfigProto.ts';
import type { GResRoleClanArenaRecord } from '../../net/messages.ts';
import { query, request } from '../../net/request.ts';

/** The player's fights in the clan arena. */
export class ClanArenalRecordModel {
  static ArenalRecordList: GResRoleClanArenaRecord[] = [];

  static {
    atLogout(() => (this.ArenalRecordList = []));
  }

  static GReqClanArenaRecordList(): void {
    query(ConfigProto.GReqRoleClanArenaRecordList, {}, ({ records }) => {
      this.ArenalRecordList = records;
      notify(lumo.ClanCommand.refresh_ClanArenalRecord);
    });
  }

  static GReqViewRoleClanArenaRecord(record_id: number) {
    // Nothing is stored here: the caller takes the battle from the answer.
    return request(ConfigProto.GReqViewRoleClanArenaRecord, { record_id }, () => {});
  }
}
