/*
 * Fetches one chart for the whole race and shows it as a podium with a list. onCreate sets up the
 * list and the podium's taps, then calls onrefresh, which asks CrossWarModule for the chart; the
 * answer goes through updateData to the inherited setData. A later onrefresh runs the same path
 * again.
 */
import { text } from '../../../core/words.ts';
import type { Mediator } from '../../../engine/notify.ts';
import { lumo } from '../../../lumo.ts';
import type { WarChartRow } from '../../../net/messages.ts';
import { RankBase } from '../../../social/rank/RankBase.ts';
import { BaseMediator } from '../../../ui/panel/BaseMediator.ts';
import type { Medallist } from '../../../ui/pieces/PodiumPlace.tsx';
import { CrossWarScoreRankItem } from './CrossWarScoreRankItem.ts';

const TEXT = { updated: 714704, beFirst: 714705 };

/** The match race: all teams that came through their groups, in one chart. */
export class CrossWarMatchRank extends RankBase<WarChartRow> {
  protected override readonly scene = 'Stadium';

  override onCreate(): void {
    super.onCreate();
    this.initRank(text(TEXT.beFirst), CrossWarScoreRankItem, false);
    // The place is an index from 0 into rank_list, so 0 means its first row.
    this.podium.onPlaceTap((place) => lumo.CrossWarModule.GReqApplyTeamInfo(this.rank_list[place].tid));
    this.onrefresh();
  }

  override mediator(): Mediator<unknown> {
    return new BaseMediator(this, 'CrossWarMatchRankMediator');
  }

  override regNotification(): string[] {
    return [lumo.CrossWarCommand.MATCH_RANK_REFRESH];
  }

  override onrefresh(): void {
    this.refreshTime_label.text = text(TEXT.updated);
    lumo.CrossWarModule.getMatchRank().for(this, { shows: ({ charts }) => this.updateData(charts) });
  }

  updateData(rows: WarChartRow[]): void {
    this.setData(rows);
    // Set anew with each answer, so the notice goes again once the chart has rows.
    this.NoticeLabel.visible = rows.length === 0;
  }

  /**
   * Goes by team, not by role, as a row stands for a whole team.
   */
  protected override isMine({ tid }: WarChartRow): boolean {
    return lumo.CrossWarData.isOwnTeam(tid);
  }

  protected override medallist(row: WarChartRow): Medallist {
    return { role: row, name: row.team_name, score: String(row.score) };
  }
}
