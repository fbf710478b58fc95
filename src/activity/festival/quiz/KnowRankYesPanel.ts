import { text } from '../../../core/words.ts';
import { Scroller } from '../../../engine/kit/Scroller.ts';
import type { Mediator } from '../../../engine/notify.ts';
import { lumo } from '../../../lumo.ts';
import { ConfigProto } from '../../../net/ConfigProto.ts';
import type { QuizRank } from '../../../net/messages.ts';
import { isWaiting } from '../../../net/request.ts';
import { RankBase } from '../../../social/rank/RankBase.ts';
import { aboutPlayer } from '../../../ui/menu/rowMenu.ts';
import { BaseMediator } from '../../../ui/panel/BaseMediator.ts';
import type { MenuEntry } from '../../../ui/menu/UIMenu.ts';
import type { Medallist } from '../../../ui/pieces/PodiumPlace.tsx';
import { KnowRankItem } from './KnowRankItem.ts';

const NOBODY = 723104;
const MOST_ATTEMPTS = 3;

/** How the last quiz ended. It comes page by page. */
export class KnowRankYesPanel extends RankBase<QuizRank> {
  protected override readonly scene = 'Gala';

  protected loadedPages = 0;
  private attempts = 0;

  override onCreate(): void {
    super.onCreate();
    // An empty page of the other ranking says nothing about this one.
    lumo.KnowledgeData.isNull = false;
    this.initRank(text(NOBODY), KnowRankItem, true);
    this.listen(this.scroller, Scroller.CHANGE, this.loadMore);
    this.beginAnew();
    this.initView();
  }

  override mediator(): Mediator<unknown> {
    return new BaseMediator(this, 'KnowRankYesPanel');
  }

  override regNotification(): string[] {
    return [lumo.KnowCommand.Main_Rank_Refresh];
  }

  override refreshPanel(): void {
    this.initView();
  }

  /** Another quiz may have ended since the ranking was last looked at. */
  protected beginAnew(): void {
    lumo.KnowledgeData.last_rank_list = {};
  }

  initView(): void {
    const rows = this.getListData();
    // An empty list says that there is nobody: so must the server.
    if (rows.length || lumo.KnowledgeData.isNull) this.setData(rows);
  }

  getListData(): QuizRank[] {
    const { KnowledgeData } = lumo;
    const rows = this.joined(KnowledgeData.last_rank_list);
    if (!rows.length && !KnowledgeData.isNull && this.attempts < MOST_ATTEMPTS) {
      this.attempts++;
      KnowledgeData.GReqAnswerScoreRanking(1);
    }
    return rows;
  }

  /** In the order of the pages. Who fell behind while the player read is on the next one as well, and stands there. */
  protected joined(pages: Record<number, QuizRank[]>): QuizRank[] {
    this.loadedPages = Object.keys(pages).length;
    const rows = Object.values(pages).flat();
    return rows.filter(({ rid }, place) => rows.findLastIndex((row) => row.rid === rid) === place);
  }

  private loadMore(): void {
    const { scrollY, maxScrollY } = this.scroller;
    if (scrollY < maxScrollY || lumo.KnowledgeData.isNull || isWaiting(ConfigProto.GReqAnswerScoreRanking)) return;
    lumo.KnowledgeData.GReqAnswerScoreRanking(this.loadedPages + 1);
  }

  protected override menuOf({ rid, company_level }: QuizRank): MenuEntry[] {
    return aboutPlayer(rid, company_level);
  }

  protected override medallist(row: QuizRank): Medallist {
    return { role: row, name: row.nick, score: lumo.Utils.ConvertNumberCommon(row.score) };
  }
}
