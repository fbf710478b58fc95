/*
 * Shows how far the conditions for impeaching the president are met and sends the request when
 * none is left open. The conditions are worked out from ClanInfo and the server's time, once for
 * the lines on the screen and again at the tap, as time has passed by then. Success updates
 * ClanInfo, closes this view and opens the vote.
 */
import { notify, rich, text } from '../../core/words.ts';
import type { Group } from '../../engine/display/Group.ts';
import type { Label } from '../../engine/kit/Label.ts';
import { lumo } from '../../lumo.ts';
import { ConfigProto } from '../../net/ConfigProto.ts';
import { request } from '../../net/request.ts';
import type { ComButton } from '../../ui/controls/ComButton.ts';
import { addLine } from '../growth/addLine.ts';
import { clanSetting } from '../model/clanSetting.ts';
import { AccusedView } from './AccusedView.ts';

const AWAY_FOR = 306508;
const HOUR = 3600;

/** Each with its line, what is said while it is not met, and the seconds that are still to pass. */
function conditions() {
  // A missing join time counts as 0, long past, so that condition is met.
  const { JoinTime = 0, LastImpeachmentTime, PresidentLastTime } = lumo.ClanInfo;
  // With since 1000, a setting of 7200 and the time 5000, hours is 2 and wait is 3200. Zero or
  // less means met.
  const condition = (line: number, complaint: number, setting: string, since: number) => {
    const seconds = clanSetting(setting);
    return { line, complaint, hours: Math.floor(seconds / HOUR), wait: since + seconds - lumo.Utils.getServerTime() };
  };
  return [
    condition(306504, 310011, 'Impeach_President_Off_Line_Time', PresidentLastTime),
    condition(306505, 310012, 'Impeach_Join_Time', JoinTime),
    condition(306509, 310015, 'Impeachment_CD', LastImpeachmentTime),
  ];
}

/** Whether the president can be impeached, and the button that begins it. */
export class CheckImpeachmentView extends AccusedView {
  declare lblAway: Label;
  declare grpConditions: Group;
  declare btnImpeach: ComButton;

  constructor(vip?: unknown) {
    super(vip);
    this.initApp('ClanFunction/CheckImpeachmentSkin');
  }

  override onCreate(): void {
    super.onCreate();
    const away = Math.max(0, lumo.Utils.getServerTime() - lumo.ClanInfo.PresidentLastTime);
    this.lblAway.text = text(AWAY_FOR) + lumo.TimeUtil.FormatTime5(away);
    for (const { line, hours, wait } of conditions()) addLine(this.grpConditions, rich(line, hours), wait <= 0);
    this.tap(this.btnImpeach, this.impeach);
  }

  private impeach(): void {
    const { ClanCommand, ClanInfo, UpManager, Utils } = lumo;
    // Of several unmet conditions the last is named, so the pause between impeachments goes before
    // the time of joining, and that before the absence.
    const unmet = conditions().findLast(({ wait }) => wait > 0);
    if (unmet) {
      return UpManager.offer(text(unmet.complaint, unmet.hours, Utils.FormatTime3(unmet.wait)), '');
    }
    const answered = (): void => {
      ClanInfo.ImpeachmentState = 1;
      // What is held would be an earlier vote's.
      ClanInfo.ImpeachmentData = null;
      // Starts the pause that the third condition measures.
      ClanInfo.LastImpeachmentTime = Utils.getServerTime();
    };
    const reads = () => lumo.ClanMudule.SendClanInfo();
    request(ConfigProto.GReqClanImpeachmentPresident, {}, { answered, reads }).for(this, () => {
      const vip = this.viewData;
      UpManager.dismiss(this);
      notify(ClanCommand.ImpeachmentView, vip);
    });
  }
}
