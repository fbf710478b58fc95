/*
 * Adapts the shared voting page to a referendum: it shows the bonus row, which the skin keeps
 * hidden, and puts its own names on the two sides. The inherited `OnVote` checks the choice, and
 * this class sends it.
 */
import { text } from '../../core/words.ts';
import { lumo } from '../../lumo.ts';
import { NO_REFERENDUM } from './HoldingPage.ts';
import { OfficialDelateVoteView, SIDE_NAMES } from './OfficialDelateVoteView.ts';
import { Side } from './rules.ts';

/** The vote in a referendum, where the winner of the challenge has a bonus. */
export class OfficialPublicVoteView extends OfficialDelateVoteView {
  protected override endText = NO_REFERENDUM;

  protected override initView(): void {
    super.initView();
    this.Lbl_Agree.text = text(SIDE_NAMES[Side.Agree]);
    this.Lbl_Oppose.text = text(SIDE_NAMES[Side.Oppose]);
    this.Group_Bonus.visible = true;
  }

  protected override OnVote(): boolean {
    // The request must wait for this result, since `side` is asserted to be set on the strength of
    // it.
    const isSound = super.OnVote(false);
    if (isSound) lumo.OfficialModule2.GReqReferendumVote(this.unique_id, this.side!, this.chosenCount);
    return isSound;
  }
}
