/*
 * Edits the clan's two notices in one window and saves them with one request. The fields start
 * with the notices held in ClanInfo; after the answer the sent words are stored there, the
 * information view is told to refresh, and the window closes.
 */
import { notify } from '../../core/words.ts';
import { lumo } from '../../lumo.ts';
import { ConfigProto } from '../../net/ConfigProto.ts';
import { request } from '../../net/request.ts';
import type { ComButton } from '../../ui/controls/ComButton.ts';
import { BasePanel } from '../../ui/panel/BasePanel.ts';
import { closeWindow } from '../../ui/panel/closeWindow.ts';
import { clanSetting } from '../model/clanSetting.ts';
import type { CountedInput } from './CountedInput.ts';

/** The two notices: one for the members, one on the clan's card. */
export class ClanNoticePanel extends BasePanel {
  declare inside: CountedInput;
  declare outside: CountedInput;
  declare btnSure: ComButton;

  constructor() {
    super();
    this.initApp('ClanFunction/ClanNoticeSkin');
  }

  override onCreate(): void {
    super.onCreate();
    const most = clanSetting('Announcement_Content_Num');
    // The stored notice is also the fallback: if he empties the field, it comes back when he
    // leaves it.
    this.inside.begin(lumo.ClanInfo.InsideNotice ?? '', most);
    this.outside.begin(lumo.ClanInfo.OutNotice ?? '', most);
    this.tap(this.btnSure, this.save);
  }

  private save(): void {
    const { ClanInfo } = lumo;
    // Taken once at the tap, so that the model later receives the words that were sent, even if
    // the fields change meanwhile.
    const fields = {
      clan_id: ClanInfo.ClanId,
      inside_notice: this.inside.input.text,
      out_notice: this.outside.input.text,
    };
    const answered = (): void => {
      ClanInfo.InsideNotice = fields.inside_notice;
      ClanInfo.OutNotice = fields.out_notice;
      notify(lumo.ClanCommand.refresh_ClanInfoSubView);
    };
    const reads = () => lumo.ClanMudule.SendClanInfo();
    request(ConfigProto.GReqClanNoticeSetting, fields, { answered, reads }).for(this, () => closeWindow(this));
  }
}
