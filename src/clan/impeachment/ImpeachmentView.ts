/*
 * Shows a running impeachment vote, lets the player back one of two sides and leaves when time is
 * up. The vote itself is held in lumo.ClanInfo.ImpeachmentData rather than in the window: casting
 * a ballot changes it there, and the refresh event makes showVote draw it again. A tick each
 * second moves the countdown, asks for new counts and calls finish once closesAt is reached.
 */
import { notify, rich, text } from '../../core/words.ts';
import type { Group } from '../../engine/display/Group.ts';
import type { Image } from '../../engine/kit/Image.ts';
import type { Label } from '../../engine/kit/Label.ts';
import { lumo } from '../../lumo.ts';
import { ConfigProto } from '../../net/ConfigProto.ts';
import { request } from '../../net/request.ts';
import type { ComButton } from '../../ui/controls/ComButton.ts';
import { closeWindow } from '../../ui/panel/closeWindow.ts';
import { addLine } from '../growth/addLine.ts';
import { clanSetting } from '../model/clanSetting.ts';
import { AccusedView } from './AccusedView.ts';

const TEXT = { starter: 306001, rules: [306005, 306006, 306007], vote: 306008, voted: 306009, ended: 306010 };
/** In seconds: how often the votes are counted anew, and how long the server may take to settle. */
const [RECOUNT, SETTLING] = [10, 120];

/** The running vote. When it is over the hub comes back, with whoever presides then. */
export class ImpeachmentView extends AccusedView {
  declare lblStarter: Label;
  declare grpRules: Group;
  declare lblCountdown: Label;
  declare lblFor: Label;
  declare lblAgainst: Label;
  declare imgFor: Image;
  declare grpFor: Group;
  declare grpAgainst: Group;
  declare imgForChosen: Image;
  declare imgAgainstChosen: Image;
  declare btnVote: ComButton;

  private isFor = true;
  /** When the result is fetched; unknown until the vote is. */
  private closesAt = Infinity;

  constructor(vip?: unknown) {
    super(vip);
    this.initApp('ClanFunction/ImpeachmentSkin');
  }

  override onCreate(): void {
    super.onCreate();
    const [lasts, ...others] = TEXT.rules;
    addLine(this.grpRules, rich(lasts, lumo.TimeUtil.FormatTime5(clanSetting('Impeachment_Time'))));
    for (const rule of others) addLine(this.grpRules, rich(rule));
    this.tap(this.grpFor, () => this.choose(true), { spring: true });
    this.tap(this.grpAgainst, () => this.choose(false), { spring: true });
    this.tap(this.btnVote, this.vote);
    this.hear(lumo.ClanCommand.refresh_ImpeachmentView, this.showVote);
    this.every(1000, this.tick);
    this.atEnd(() => (lumo.ClanInfo.ImpeachmentData = null));
    // The button stays shut until showVote has a vote to judge by. As choose heeds it too, no side
    // can be picked before then.
    this.btnVote.disabled = true;
    // What is held may be of an earlier vote.
    if (this.secondsLeft > 0) this.showVote();
    else lumo.ClanMudule.SendImpeachmentInfo();
  }

  /**
   * Zero or less means over. With no vote held the end counts as 0, long past. Rounding up keeps
   * the last moment open: 0.2 seconds left still gives 1.
   */
  private get secondsLeft(): number {
    return Math.ceil((lumo.ClanInfo.ImpeachmentData?.time ?? 0) - lumo.Utils.getServerTime());
  }

  private choose(isFor: boolean): void {
    if (!this.btnVote.enabled) return;
    this.isFor = this.imgForChosen.visible = isFor;
    this.imgAgainstChosen.visible = !isFor;
  }

  private showVote(): void {
    const vote = lumo.ClanInfo.ImpeachmentData;
    if (!vote) return;
    const { initiator_nick, endorse, opposing, state, time } = vote;
    const isRunning = this.secondsLeft > 0;
    // The minimum lets the close move earlier but not later. A vote seen running that ends at 1000
    // closes at 1000, and an answer after the end leaves it so, 1120 being greater. One first seen
    // when already over waits until 1120.
    this.closesAt = Math.min(this.closesAt, isRunning ? time : time + SETTLING);
    this.lblStarter.text = text(TEXT.starter) + initiator_nick;
    this.lblFor.text = String(endorse);
    this.lblAgainst.text = String(opposing);
    // With 2 for and 1 against the scale is about 0.67. Without votes it is 0.5, which also avoids
    // dividing by zero.
    this.imgFor.scaleX = endorse + opposing ? endorse / (endorse + opposing) : 0.5;
    this.btnVote.text = text(state === 1 ? TEXT.voted : TEXT.vote);
    this.btnVote.disabled = state === 1 || !isRunning;
    this.showTime();
  }

  private showTime(): void {
    this.lblCountdown.text = this.secondsLeft > 0 ? lumo.Utils.formatTime(this.secondsLeft) : text(TEXT.ended);
  }

  private tick(): void {
    if (!lumo.ClanInfo.ImpeachmentData) return;
    this.showTime();
    if (lumo.Utils.getServerTime() >= this.closesAt) this.finish();
    else if (this.secondsLeft > 0 && this.secondsLeft % RECOUNT === 0) lumo.ClanMudule.SendImpeachmentInfo();
  }

  private finish(): void {
    const { ClanInfo, ClanMudule, MessageTip } = lumo;
    // The vote is cleared just below, so a second call stops here.
    if (!ClanInfo.ImpeachmentData) return;
    ClanInfo.ImpeachmentState = 0;
    ClanInfo.ImpeachmentData = null;
    // Whoever is busy in a window on top is not led away from it.
    const isOnTop = lumo.UpManager.CurrentPanel?.contains(this);
    // Whether this view is on top has to be read before it closes, while the panel can still
    // contain it.
    closeWindow(this);
    // The list of members follows the answer.
    if (!isOnTop) return void ClanMudule.ShowInfoClan();
    MessageTip.AddMessageInfo(text(TEXT.ended));
    ClanMudule.CheckJoinClan();
  }

  private vote(): void {
    const vote = lumo.ClanInfo.ImpeachmentData;
    if (!vote) return;
    // The side is fixed here, so that undoing the vote lowers the same count even if isFor has
    // changed since.
    const side = this.isFor ? 'endorse' : 'opposing';
    const count = (votes: 1 | -1): void => {
      vote[side] += votes;
      vote.state = Number(votes > 0);
      notify(lumo.ClanCommand.refresh_ImpeachmentView);
    };
    // Counts the vote at once and returns the step that takes it back, which also resets state to
    // 0 and so reopens the button while time remains.
    const change = () => {
      count(1);
      return () => count(-1);
    };
    const reads = () => lumo.ClanMudule.SendImpeachmentInfo();
    // In the request state names the side, 1 for and 0 against; in the held vote it tells whether
    // the player has voted.
    const state = Number(this.isFor);
    request(ConfigProto.GReqClanImpeachmentPresidentVote, { state }, { change, reads });
  }
}
