import { ActivityDot } from '../../../core/ActivityDot.ts';
import { rich } from '../../../core/words.ts';
import type { Label } from '../../../engine/kit/Label.ts';
import { lumo } from '../../../lumo.ts';
import type { ComButton } from '../../../ui/controls/ComButton.ts';
import type { RoleHead } from '../../../ui/icons/RoleHead.ts';
import { BasePanel } from '../../../ui/panel/BasePanel.ts';
import { PCWCommand } from '../PCWCommand.ts';
import { type Competitor, PCWData } from '../PCWData.ts';
import { PCWModel } from '../PCWModel.ts';
import { beacon } from '../terms.ts';

const TEXT = { votedFor: 717317, closed: 717318 };

/** One of the last eight, and the player's one vote. */
export class PCWBetSubView extends BasePanel<Competitor> {
  declare m_pHeadView: RoleHead;
  declare lbl_name: Label;
  declare lbl_server: Label;
  declare lbl_point: Label;
  declare lbl_hot: Label;
  declare lbl_reward: Label;
  declare btn_bet: ComButton;

  constructor(competitor: Competitor) {
    super(competitor);
    this.initApp('PersonalCrossWar/PCWBetSubViewSkin');
  }

  override onCreate(): void {
    super.onCreate();
    const { nick, server_name, fight, reward } = this.viewData;
    this.m_pHeadView.role = this.viewData;
    this.lbl_name.text = nick;
    this.lbl_server.text = server_name;
    this.lbl_point.text = lumo.Utils.ConvertNumberCommon(fight);
    this.lbl_reward.text = lumo.Utils.ConvertNumberCommon(reward);
    if (!PCWData.myBetCompetitor) beacon.shown(ActivityDot.PCWBetBtn);
    this.tap(this.btn_bet, this.vote);
    this.hear(PCWCommand.VoteSucceed, (competitor) => {
      // The answer may be to a vote cast in another's popup.
      if (competitor.index === this.viewData.index) this.viewData = competitor;
      this.initView();
    });
    this.initView();
  }

  initView(): void {
    this.lbl_hot.text = lumo.Utils.ConvertNumberCommon(this.viewData.votes);
    this.btn_bet.gray = Boolean(PCWData.myBetCompetitor);
  }

  private vote(): void {
    const { MessageTip, Utils } = lumo;
    if (PCWData.hotEndTime <= Utils.getServerTime()) return MessageTip.AddMessageInfo2Tag(TEXT.closed);
    if (PCWData.myBetCompetitor) {
      const chosen = PCWData.competitorsInfo.get(PCWData.myBetCompetitor);
      return MessageTip.AddMessageInfo(rich(TEXT.votedFor, chosen?.server_name ?? '', chosen?.nick ?? ''));
    }
    beacon.pressed(ActivityDot.PCWBetBtn);
    PCWModel.GReqIndividualCombatVote(this.viewData.rid, this.viewData.server_id);
  }
}
