/*
 * Shows a ready-made final standing as a ranking panel with a podium and rows. The panel requests
 * nothing itself: refreshPanel takes the rows and passes them to the inherited setData, and
 * medallist turns a row into what the podium draws. The list rows leave their drawing to
 * StandingRow and add only the name and the test for the player's own row.
 */
import { text } from '../../../core/words.ts';
import type { Mediator } from '../../../engine/notify.ts';
import { lumo } from '../../../lumo.ts';
import { RankBase } from '../../../social/rank/RankBase.ts';
import { BaseMediator } from '../../../ui/panel/BaseMediator.ts';
import type { Medallist } from '../../../ui/pieces/PodiumPlace.tsx';
import { type Standing, StandingRow } from './StandingRow.ts';

const TEXT = { stillCounting: 400781, updated: 714704 };

export type FinalStanding = Standing & { nick: string };

/** The final standing, as whoever opens it hands it over. */
export class CrossWarFinalRank extends RankBase<FinalStanding> {
  protected override readonly scene = 'Stadium';

  override onCreate(): void {
    super.onCreate();
    this.initRank(text(TEXT.stillCounting), CrossWarFinalRankItem, false);
    this.refreshTime_label.text = text(TEXT.updated);
    this.box.items = [];
  }

  override mediator(): Mediator<unknown> {
    return new BaseMediator(this, 'CrossWarFinalRankMediator');
  }

  override regNotification(): string[] {
    return [lumo.CrossWarCommand.FINAL_RANK_REFRESH];
  }

  override refreshPanel(rows: FinalStanding[]): void {
    this.setData(rows);
    this.rank_richLab.textAlign = 'center';
    // Hides the text that onCreate wrote, so it can stand only until the first rows are handed
    // over.
    this.refreshTime_label.visible = false;
  }

  protected override medallist(row: FinalStanding): Medallist {
    return { role: row, name: row.nick, score: String(row.score) };
  }
}

export class CrossWarFinalRankItem extends StandingRow<FinalStanding> {
  constructor() {
    super();
    this.skinName = lumo.Utils.getAppSkin('CrossWar', 'CrossWarFinalRankItemSkin');
  }

  protected override dataChanged(): void {
    const row = this.data;
    // Without data the row keeps what it drew last. Own is judged by role number here, where the
    // score chart asks for the team.
    if (row) this.showStanding(row, row.nick, row.rid === lumo.RoleData.RoleID);
  }
}
