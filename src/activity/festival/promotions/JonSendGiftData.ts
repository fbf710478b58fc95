/*
 * Keeps the time span of the gift event and sends its two messages: grabbing returns a request
 * whose answer the caller can use, leaving is sent and forgotten.
 */
import { freshAtLogout } from '../../../core/atLogout.ts';
import { ActivityTyps } from '../../../core/shared/activityTypes.ts';
import { ConfigProto } from '../../../net/ConfigProto.ts';
import { request, send } from '../../../net/request.ts';
import { noted } from '../../data/noted.ts';

/** When gifts can be grabbed. */
export class JonSendGiftData {
  static startTime = 0;
  static endTime = 0;

  /**
   * Stands below the fields because statics are set in order: both times already hold their 0
   * here.
   */
  static readonly clear = freshAtLogout(this);

  static GReqJonGiftReward() {
    return request(ConfigProto.GReqJonGiftReward, {}, noted(ActivityTyps.JonSendGift));
  }

  static GReqJonGiftLeave(): void {
    send(ConfigProto.GReqJonGiftLeave, {});
  }
}
