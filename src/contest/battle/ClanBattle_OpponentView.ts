/*
 * Shows the other clan's players and sends a challenge to the one picked. The panel asks
 * ClanBattleModel for the list and redraws when the refresh command is heard, taking both counts
 * and players from the model. Each row reads the remaining challenges there as well and passes a
 * tapped player's rid back to it. A row locks itself on a challenge, and new data or a failure
 * unlocks it.
 */
import { OpponentMark } from '../../core/shared/clanHours.ts';
import { text } from '../../core/words.ts';
import type { Group } from '../../engine/display/Group.ts';
import type { Label } from '../../engine/kit/Label.ts';
import { lumo } from '../../lumo.ts';
import type { ClanBattleOpponent } from '../../net/messages.ts';
import type { ComButton } from '../../ui/controls/ComButton.ts';
import { BasePanel } from '../../ui/panel/BasePanel.ts';
import type { ListBox } from '../../ui/pieces/ListBox.tsx';
import { BattlerRow } from './BattlerRow.ts';
import { ClanBattleModel } from './ClanBattleModel.ts';

const TEXT = {
  wins: 732601,
  strength: 732602,
  reward: 732603,
  fight: 732651,
  again: 732652,
  post: 732653,
  left: 732409,
  noChallenges: 732682,
};

/** The players of the other clan, to choose from. */
export class ClanBattle_OpponentView extends BasePanel {
  declare lblWins: Label;
  declare lblChallenges: Label;
  declare opponents: ListBox<ClanBattleOpponent>;

  constructor() {
    super();
    this.initApp('clan/ClanBattle/ClanBattle_OpponentSkin');
  }

  override onCreate(): void {
    super.onCreate();
    this.opponents.rowClass = ClanBattle_OpponentItem;
    this.hear(lumo.ClanCommand.refresh_ClanBattle_OpponentView, () => {
      this.showCounts();
      // The copy keeps the list box from sharing the model's own array.
      this.opponents.items = [...ClanBattleModel.opponentTeamMember];
    });
    // Asked for last, so the row class and the listener are in place before a refresh can arrive.
    this.onrefresh();
  }

  override onrefresh(): void {
    ClanBattleModel.getOpponentTeamMemberInfo();
  }

  private showCounts(): void {
    this.lblWins.text = text(TEXT.wins) + ClanBattleModel.clanWinCount;
    this.lblChallenges.text = text(TEXT.left) + ClanBattleModel.myChallengeRemainCount;
  }
}

export class ClanBattle_OpponentItem extends BattlerRow<ClanBattleOpponent> {
  declare lblPost: Label;
  declare lblStrength: Label;
  declare lblReward: Label;
  declare btnChallenge: ComButton;
  declare tagDone: Group;

  /** From the challenge until the list comes anew. */
  private isLocked = false;

  constructor() {
    super('ClanBattle/ClanBattle_OpponentItem');
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.tap(this.btnChallenge, this.challenge);
  }

  protected show({ position, nego_power, reward, mark }: ClanBattleOpponent): void {
    this.isLocked = false;
    const { ClanInfo, Utils } = lumo;
    // Victor keeps the button, now worded as another try in MBlue; Beaten swaps it for the tag;
    // other marks offer a first fight in SBlue.
    const isAgain = mark === OpponentMark.Victor;
    this.lblPost.text = text(TEXT.post) + ClanInfo.getPosition(position);
    this.lblStrength.text = text(TEXT.strength) + Utils.ConvertNumberCommon(nego_power);
    this.lblReward.text = text(TEXT.reward) + Utils.ConvertNumberCommon(reward);
    this.tagDone.visible = mark === OpponentMark.Beaten;
    this.btnChallenge.visible = !this.tagDone.visible;
    this.btnChallenge.text = text(isAgain ? TEXT.again : TEXT.fight);
    this.btnChallenge.changeCurrentState(isAgain ? 'MBlue' : 'SBlue');
    this.btnChallenge.gray = ClanBattleModel.myChallengeRemainCount <= 0;
  }

  private challenge(): void {
    // Comes before the lock, so a player without challenges is told so even on a locked row.
    if (ClanBattleModel.myChallengeRemainCount <= 0) return lumo.MessageTip.AddMessageInfo2Tag(TEXT.noChallenges);
    if (!this.data || this.isLocked) return;
    this.isLocked = true;
    // Success leaves the lock on until show() brings new data, so a second tap can't send another
    // challenge; a failure takes it off for a retry.
    ClanBattleModel.challengePlayer(this.data.rid).for({}, { failed: () => (this.isLocked = false) });
  }
}
