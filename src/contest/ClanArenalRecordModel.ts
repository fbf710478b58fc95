/*
 * Fetches the player's clan arena fights, keeps them in a static list and announces the change by
 * a notification.
 */
import { ConfigProto } from '../net/ConfigProto.ts';
import type { GResRoleClanArenaRecord } from '../net/messages.ts';
import { lumo } from '../lumo.ts';
import { request } from '../net/request.ts';
import { debug } from '../core/debug.ts';

/** The player's fights in the clan arena. */
export class ClanArenalRecordModel {
  static ArenalRecordList: GResRoleClanArenaRecord[] = [];

  /**
   * The list is replaced whole, not added to, and before the notification goes out, so listeners
   * that read it find the new records.
   */
  static GReqClanArenaRecordList(): void {
    request(ConfigProto.GReqRoleClanArenaRecordList, {}, (answer) => {
      debug('clan arena records', answer);
      this.ArenalRecordList = answer.records;
      lumo.ApplicationFacade.sendNotification(lumo.ClanCommand.refresh_ClanArenalRecord);
    });
  }
}
