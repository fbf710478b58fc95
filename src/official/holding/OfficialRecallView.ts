/*
 * Lets a president depose an official directly, reusing the referendum page for its conditions,
 * countdown and button state. It replaces the conditions and the tap handler, so the inherited
 * challenge and ticket price are never reached. A tap goes through the refusals, a confirmation
 * and the gold check before the depose request is sent, and its answer leads back to the map.
 */
import { MoneyEvent } from '../../core/MoneyEvent.ts';
import { text } from '../../core/words.ts';
import { lumo } from '../../lumo.ts';
import { returnToMap } from '../../ui/panel/closeWindow.ts';
import { ConfigOfficial } from '../model/ConfigOfficial.ts';
import { DataUserOfficialInfo as Store, isMe } from '../model/DataUserOfficialInfo.ts';
import { facesReferendum } from '../model/holdingWindow.ts';
import { presidentOf, treeOf } from '../model/posts.ts';
import { OfficialPublicView } from './OfficialPublicView.ts';

const TEXT = {
  conditions: 741301,
  presides: 741302,
  recallsLeft: 741303,
  noReferendum: 741304,
  wins: 741310,
  atOnce: 741311,
  start: 741321,
  sure: 741322,
  oneself: 741325,
};
/** A refusal's code is added to it. */
const REFUSALS = 741320;
const CODE = { none: 0, usedUp: 3, referendum: 6 };

/** A president removes one of his tree's officials, for gold and without a vote. */
export class OfficialRecallView extends OfficialPublicView {
  protected override hearChallenge(): void {
    // No battle comes before a recall.
  }

  protected override initView(): void {
    super.initView();
    this.DelateBtn.text = text(TEXT.start);
  }

  protected override setCondition(): void {
    const { official_id } = this.official;
    const [tree, most] = [treeOf(official_id), ConfigOfficial.setting('Recall_Count')];
    this.judge(TEXT.conditions, [
      [text(TEXT.presides, lumo.NetArgDecoder.OfficialHandler(presidentOf(tree))), true, CODE.none],
      [text(TEXT.recallsLeft, most), (Store.GetMyOfficial(tree)?.depost_num ?? 0) < most, CODE.usedUp],
      [text(TEXT.noReferendum), !facesReferendum(this.official), CODE.referendum],
    ]);
    this.showWinning(TEXT.wins, [text(TEXT.atOnce)]);
  }

  protected override RefreshState(): void {
    // Passing false keeps the vote button hidden even while a vote runs, so the recall button
    // shows whenever the holder is not shielded.
    super.RefreshState(false);
  }

  protected override OnDelate(): void {
    const { MessageTip, MoneyManager, MoneyTypeConfig } = lumo;
    const [{ rid, unique_id }, gold] = [this.official, ConfigOfficial.setting('Recall_CostGold')];
    if (this.refusalCode) return MessageTip.AddMessageError(text(REFUSALS + this.refusalCode));
    if (isMe(rid)) return MessageTip.AddMessageInfo(text(TEXT.oneself));
    // Handed to `MoneyCheck` instead of being called here, so the request is tied to the gold
    // check.
    const recall = (): unknown =>
      lumo.OfficialModule2.GReqOfficialDepose(unique_id).for(this, () => void returnToMap(this, false));
    lumo.UpManager.dialog(
      text(TEXT.sure, gold),
      (agrees) => agrees && MoneyManager.MoneyCheck(MoneyTypeConfig.MTC_GOLD, gold, MoneyEvent.OfficialDepose, recall),
    );
  }
}
