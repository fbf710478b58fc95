import { text } from '../../../core/words.ts';
import type { Label } from '../../../engine/kit/Label.ts';
import { lumo } from '../../../lumo.ts';
import { ConfigProto } from '../../../net/ConfigProto.ts';
import { MsgRule } from '../../../net/MsgRule.ts';
import { isWaiting, request } from '../../../net/request.ts';
import type { ComButton } from '../../../ui/controls/ComButton.ts';
import { KnowQuestionPanel } from './KnowQuestionPanel.ts';
import { letterOf, optionText, type Question, questionText } from './questions.ts';

const REPLY = 741837;

/** A clan-mate's question, as the link in the chat tells of it. */
export interface HelpCall extends Question {
  /** Who asks. */
  rid: number;
  nick: string;
  /** The question's place in his run. */
  num: number | string;
}

/** Answers a clan-mate's question. Nobody says here whether it is right. */
export class KnowHelpPanel extends KnowQuestionPanel<HelpCall> {
  declare label_question: Label;
  declare btn_commit: ComButton;

  constructor(call: HelpCall) {
    super(call);
    this.initApp('activity/Knowledge/KnowHelpSkin');
  }

  override onCreate(): void {
    super.onCreate();
    const call = this.viewData;
    this.label_question.text = text(questionText(call));
    this.fill([1, 2, 3, 4].map((option) => optionText(call, option)));
    this.tap(this.btn_commit, this.reply);
  }

  protected override isLocked(): boolean {
    return isWaiting(ConfigProto.GReqAnswerReplyAssist);
  }

  private reply(): void {
    if (!this.hasChoice || this.isLocked()) return;
    const [call, place] = [this.viewData, this.cur_key_select];
    const fields = { opposite_rid: call.rid, option: place + 1 };
    request(ConfigProto.GReqAnswerReplyAssist, fields, () =>
      lumo.ChatModel.GroupChatReq(lumo.ChatServerTypeConfig.Clan, replyTo(call, place), false, true),
    ).for(this, () => lumo.UpManager.dismiss(this));
  }
}

/** All that came with the link was written by another player's client. */
function replyTo(call: HelpCall, place: number): string {
  const asker = `${MsgRule.RoleId},${Number(call.rid)}`;
  const option = `${letterOf(place)}.${text(optionText(call, place + 1))}`;
  const number = Math.floor(Number(call.num)) || 0;
  return text(REPLY, asker, lumo.Utils.escapeRich(call.nick), number, option, `${MsgRule.KnowAnswerClk}`);
}
