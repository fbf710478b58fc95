import { PostChange } from '../../core/shared/clanTypes.ts';
import { text } from '../../core/words.ts';
import type { Label } from '../../engine/kit/Label.ts';
import { lumo } from '../../lumo.ts';
import { ConfigProto } from '../../net/ConfigProto.ts';
import { isWaiting } from '../../net/request.ts';
import type { ComButton } from '../../ui/controls/ComButton.ts';
import { BasePanel } from '../../ui/panel/BasePanel.ts';
import { closeWindow } from '../../ui/panel/closeWindow.ts';

const TEXT = { question: 310005, post: 300006 };

export interface Appointee {
  rid: number;
  nick: string;
}

/** Asks whether a member is to be vice president. */
export class AppointVicePresident extends BasePanel<Appointee> {
  declare lblNotice: Label;
  declare btnSure: ComButton;
  declare btnCancel: ComButton;

  constructor(appointee: Appointee) {
    super(appointee);
    this.initApp('ClanFunction/AppointVicePresidentSkin');
  }

  override onCreate(): void {
    super.onCreate();
    lumo.PopUpComponent.setCloseVisible(this, false);
    this.lblNotice.text = text(TEXT.question, this.viewData.nick, text(TEXT.post));
    this.tap(this.btnSure, this.appoint);
    this.tap(this.btnCancel, () => closeWindow(this));
  }

  private appoint(): void {
    if (isWaiting(ConfigProto.GReqClanMemberFunction)) return;
    const { ClanMudule } = lumo;
    const { rid, nick } = this.viewData;
    const state = PostChange.VicePresident;
    ClanMudule.DealReturnData({ state, rid, nick });
    ClanMudule.SendClanRoleManager(rid, state).for(this, () => closeWindow(this));
  }
}
