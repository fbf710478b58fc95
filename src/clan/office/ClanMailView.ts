/*
 * Lets a player write a mail to the clan's members and sends it. Both fields get their length
 * limits from the clan settings when the view opens, and the view closes once the request has been
 * answered.
 */
import { text } from '../../core/words.ts';
import type { TextInput } from '../../engine/kit/TextInput.ts';
import { lumo } from '../../lumo.ts';
import { ConfigProto } from '../../net/ConfigProto.ts';
import { request } from '../../net/request.ts';
import type { ComButton } from '../../ui/controls/ComButton.ts';
import { BasePanel } from '../../ui/panel/BasePanel.ts';
import { closeWindow } from '../../ui/panel/closeWindow.ts';
import { clanSetting } from '../model/clanSetting.ts';
import type { CountedInput } from './CountedInput.ts';

const TEXT = { usualWords: 303212, noTitle: 303209, noWords: 303210, sent: 303206 };

/** A mail to every member. */
export class ClanMailView extends BasePanel {
  declare inputTitle: TextInput;
  declare words: CountedInput;
  declare btnSend: ComButton;

  constructor() {
    super();
    this.initApp('ClanFunction/ClanMailSkin');
  }

  override onCreate(): void {
    super.onCreate();
    this.inputTitle.maxChars = clanSetting('Email_Title_Num');
    this.words.begin(text(TEXT.usualWords), clanSetting('Email_Content_Num'));
    this.tap(this.btnSend, this.send);
  }

  private send(): void {
    const { MessageTip } = lumo;
    const [title, content] = [this.inputTitle.text.trim(), this.words.input.text.trim()];
    // The title is checked first, so with both missing he is told about the title. Spaces alone
    // count as nothing here, although CountedInput restores its usual words just for a field that
    // is truly empty.
    if (!title || !content) return MessageTip.AddMessageError2Tag(title ? TEXT.noWords : TEXT.noTitle);
    const answered = (): void => MessageTip.AddMessageInfo2Tag(TEXT.sent);
    request(ConfigProto.GReqClanEmail, { title, content }, answered).for(this, () => closeWindow(this));
  }
}
