/*
 * Runs the player through today's questions. An answer goes out by submit, its reply marks the
 * options and asks for the next question, and goOn keeps the result in view for a while before
 * refreshQuestion replaces it, or ends the run. The state of the run is shared: cur_data starts
 * from KnowledgeData.question_data, and askNext writes each new state back there. The options are
 * shuffled, so answer_option must translate between a place on the screen and an option's number.
 * A timer checks every second that the quiz is still open.
 */
import { notify, text } from '../../../core/words.ts';
import type { Group } from '../../../engine/display/Group.ts';
import type { Label } from '../../../engine/kit/Label.ts';
import { lumo } from '../../../lumo.ts';
import { ConfigProto } from '../../../net/ConfigProto.ts';
import { MsgRule } from '../../../net/MsgRule.ts';
import type { GResAnswerStart } from '../../../net/messages.ts';
import { isWaiting, request } from '../../../net/request.ts';
import type { ComButton } from '../../../ui/controls/ComButton.ts';
import { isUnderWay, quizHours } from './KnowledgeData.ts';
import { KnowQuestionPanel } from './KnowQuestionPanel.ts';
import { caption, numberOf, optionText, questionText } from './questions.ts';

const TEXT = {
  windowIsOver: 723091,
  chooseFirst: 723282,
  score: 723304,
  cash: 723305,
  left: 723306,
  streak: 723307,
  result: 723309,
  right: 723381,
  wrong: 723382,
  helpAgainIn: 723383,
  noClan: 723384,
  helpIsAsked: 723385,
  helpCall: 741836,
  leaders: 723400,
};
/** So long the right answer stays in view. */
const REVEAL = 2000;
/**
 * While either of these is on its way the panel is locked, so that one question is not answered
 * twice.
 */
const REQUESTS = [ConfigProto.GReqAnswerSubmit, ConfigProto.GReqAnswerStart];

/** Today's run: one question after the other, and at the end how it went. */
export class KnowAnswerPanel extends KnowQuestionPanel<unknown> {
  declare label_num: Label;
  declare label_question: Label;
  declare label_cash: Label;
  declare label_score: Label;
  declare label_remain: Label;
  declare label_continuous: Label;
  declare label_scoreTitle: Label;
  declare label_total: Label;
  declare label_useTime: Label;
  declare label_endTime: Label;
  declare btn_commit: ComButton;
  declare btn_help: ComButton;
  /** In place of the buttons, when nothing is left to answer. */
  declare cardDone: Group;
  declare label_done: Label;

  /**
   * Null when no run has been loaded; the methods that need a question then do nothing.
   */
  cur_data: GResAnswerStart | null = lumo.KnowledgeData.question_data;
  /** At each place stands the option of this number, from 0. */
  answer_option = [0, 1, 2, 3];
  /** The right answer is in view. */
  wait_time = false;
  is_end = false;
  /** When today's quiz closes, in seconds. */
  end_time = 0;

  constructor(viewData?: unknown) {
    super(viewData);
    this.initApp('activity/Knowledge/KnowAnswerSkin');
  }

  override onCreate(): void {
    super.onCreate();
    const [hours = 0, minutes = 0, seconds = 0] = (quizHours()[1] ?? '').split(':').map(Number);
    // The closing time is put on the server's present day: "21:30:00" gives 21:30 today. setHours
    // returns milliseconds, hence the division. Parts that are missing count as 0.
    this.end_time = new Date(lumo.Utils.getServerTimeMill()).setHours(hours, minutes, seconds, 0) / 1000;
    this.tap(this.btn_commit, this.submit);
    this.tap(this.btn_help, this.askForHelp);
    this.refreshQuestion();
    // This comes after refreshQuestion, which writes the question and shuffles the options;
    // setGameOver only fills and marks them in that order.
    if (this.cur_data && !isUnderWay(this.cur_data)) this.setGameOver();
    this.every(1000, this.showTimes);
    this.showTimes();
  }

  protected override isLocked(): boolean {
    return this.wait_time || REQUESTS.some((id) => isWaiting(id));
  }

  // ── The question ───────────────────────────────────────────────────────────────────────────────────────────────

  refreshQuestion(): void {
    const state = this.cur_data;
    if (!state) return;
    const { GameConfig } = lumo;
    const row = GameConfig.selectOne('AnswerBank', { Type: state.type, Index: state.index });
    const streaks = GameConfig.select('AnswerContinuous')?.length ?? 0;
    // The factor is that of the streak the player would reach by answering this question rightly.
    // Beyond the last row of the table the streak counts as the longest one there.
    const Count = Math.min(state.continuous_count + 1, streaks);
    const factor = Number(GameConfig.selectOne('AnswerContinuous', { Count })?.Factor ?? 1000);

    this.label_num.text = `${numberOf(state.remain_count)}.`;
    this.label_question.text = text(questionText(state));
    this.label_cash.text = caption(TEXT.cash, lumo.Utils.ConvertNumberCommon(Number(row?.BaseCash ?? 0)));
    // Factor is in thousandths: a BaseScore of 50 with a Factor of 1200 shows floor(60000 / 1000)
    // = 60. Without a row the factor is 1000, which changes nothing.
    this.label_score.text = caption(TEXT.score, Math.floor((Number(row?.BaseScore ?? 0) * factor) / 1000));
    this.label_remain.text = caption(TEXT.left, Math.max(0, state.remain_count));
    this.showTotal(state.current_score);
    this.showStreak(state);
    // Sorted in place, and before fillOptions, which reads this order. With [2, 0, 3, 1] the first
    // place shows option 3, since the server and the tables count options from 1.
    this.answer_option.sort(() => (Math.random() < 0.5 ? -1 : 1));
    this.fillOptions(state);
  }

  private fillOptions(state: GResAnswerStart): void {
    this.fill(this.answer_option.map((option) => optionText(state, option + 1)));
  }

  private showStreak({ continuous_count }: GResAnswerStart): void {
    this.label_continuous.text = caption(TEXT.streak, continuous_count);
  }

  private showTotal(score: number): void {
    this.label_total.text = lumo.Utils.ConvertNumberCommon(score);
  }

  private showTimes(): void {
    if (!lumo.KnowledgeData.isOpen()) return this.leave();
    const now = lumo.Utils.getServerTime();
    // Without a run both times default to now, so the time used shows as zero. Once the run is
    // over its own end_time is taken, and the clock stands still.
    const { start_time = now, end_time = now } = this.cur_data ?? {};
    const show = (seconds: number): string => lumo.Utils.formatTime(Math.max(0, seconds));
    this.label_useTime.text = show((this.is_end ? end_time : now) - start_time);
    this.label_endTime.text = show(this.end_time - now);
  }

  private leave(): void {
    lumo.UpManager.closeAll(false);
    notify(lumo.KnowCommand.Main_Explain, undefined);
    lumo.MessageTip.AddMessageError2Tag(TEXT.windowIsOver);
  }

  // ── The answer ─────────────────────────────────────────────────────────────────────────────────────────────────

  private submit(): void {
    const state = this.cur_data;
    if (!state || this.isLocked()) return;
    // The answer was judged, but the question after it has not come.
    if (state.choose_option) return this.askNext();
    if (!this.hasChoice) return lumo.MessageTip.AddMessageError2Tag(TEXT.chooseFirst);
    const option = this.answer_option[this.cur_key_select] + 1;
    const { index, type } = state;
    // Without an answer it may have been judged all the same, and then it cannot be given again. A new run is the player's wish.
    const reads = (): unknown => this.m_bIsClose || this.askNext();
    request(ConfigProto.GReqAnswerSubmit, { index, type, option }, { answered() {}, reads }).for(
      this,
      ({ add_score }) => {
        // The panel may have moved on to another state while the reply was under way; marks for
        // the old question would then fall on the wrong options.
        if (this.cur_data !== state) return;
        this.reveal(state);
        // Only after reveal, which compares the chosen place with the right one.
        this.cur_key_select = -1;
        this.showGain(state, add_score);
        // From now on the question counts as judged. If the next one fails to come, another tap on
        // the button leads submit to askNext and not to a second answer.
        state.choose_option = option;
        this.askNext();
      },
    );
  }

  /** Marks the right option, and the player's own if it is another. */
  private reveal(state: GResAnswerStart): void {
    const row = lumo.GameConfig.selectOne('AnswerBank', { Type: state.type, Index: state.index });
    // RightOption counts from 1 and answer_option from 0. Without a row the sum is NaN, indexOf
    // gives -1, and no option is marked as right.
    const right = this.answer_option.indexOf(Number(row?.RightOption) - 1);
    if (this.cur_key_select !== right) this.items[this.cur_key_select]?.publishKey(false);
    this.items[right]?.publishKey(true);
  }

  private showGain({ current_score }: GResAnswerStart, gain: number): void {
    if (!gain) return lumo.MessageTip.AddMessageError2Tag(TEXT.wrong);
    lumo.MessageTip.AddMessageInfo(text(TEXT.right, gain));
    // current_score is still the score from before this answer, so 300 and a gain of 60 show 360.
    // The state itself is left alone; the next one brings its own total.
    this.showTotal(current_score + gain);
  }

  private askNext(): void {
    const answered = (next: GResAnswerStart): void => void (lumo.KnowledgeData.question_data = next);
    request(ConfigProto.GReqAnswerStart, {}, { answered }).for(this, (next) => this.goOn(next));
  }

  private goOn(next: GResAnswerStart): void {
    const { type, index, remain_count } = this.cur_data ?? {};
    const isSame = next.type === type && next.index === index && next.remain_count === remain_count;
    // The answer has never arrived, and may be given again.
    if (isSame && isUnderWay(next)) return;
    this.cur_data = next;
    // Locks the options during the reveal. cur_data is already the next question here, while the
    // screen still shows the old one until the delay is over.
    this.wait_time = true;
    this.showStreak(next);
    if (!isUnderWay(next)) return this.setGameOver();
    this.after(REVEAL, () => {
      this.wait_time = false;
      this.refreshQuestion();
    });
  }

  /** The last question stays in view, with the player's answer and the right one. */
  setGameOver(): void {
    const state = this.cur_data!;
    // wait_time is never cleared after this, which keeps the options locked for good.
    this.is_end = this.wait_time = true;
    this.fillOptions(state);
    if (state.choose_option) {
      // select goes before reveal, which needs the chosen place to tell a wrong answer from the
      // right one.
      this.select(this.answer_option.indexOf(state.choose_option - 1));
      this.reveal(state);
    }
    this.showTotal(state.current_score);
    this.label_scoreTitle.text = text(TEXT.result);
    this.btn_help.visible = this.btn_commit.visible = false;
    this.cardDone.visible = true;
    this.label_done.text = text('quiz.done', text(TEXT.leaders));
    this.showTimes();
  }

  // ── Help from the clan ─────────────────────────────────────────────────────────────────────────────────────────

  private askForHelp(): void {
    const { ClanInfo, MessageTip } = lumo;
    if (!ClanInfo.ClanId) return MessageTip.AddMessageError2Tag(TEXT.noClan);
    const state = this.cur_data;
    if (!state) return;
    request(ConfigProto.GReqAnswerSeekAssist, {}, ({ remain_cd_time }) => {
      // A positive wait means that no help was asked for this time, so nothing goes to the clan
      // chat.
      if (remain_cd_time > 0) return MessageTip.AddMessageError(text(TEXT.helpAgainIn, remain_cd_time));
      MessageTip.AddMessageInfo2Tag(TEXT.helpIsAsked);
      lumo.ChatModel.GroupChatReq(lumo.ChatServerTypeConfig.Clan, helpCall(state), false, true);
    });
  }
}

/** The line that a clan-mate taps. Its link is a list with commas, so the name must have none. */
function helpCall({ type, index, remain_count }: GResAnswerStart): string {
  const nick = lumo.Utils.escapeRich(lumo.RoleData.Nick).replaceAll(',', ' ');
  // Type and index share one number: type 2 and index 37 give 200000000 + 370000 = 200370000. They
  // can be told apart only while the index stays below 10000. The parts are known by their
  // position, so their order must not change.
  const link = [MsgRule.KnowHelpClk, 1e8 * type + 1e4 * index, lumo.RoleData.RoleID, nick, numberOf(remain_count)];
  return text(TEXT.helpCall, link.join());
}
