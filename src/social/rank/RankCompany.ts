import { text } from '../../core/words.ts';
import { ConfigProto } from '../../net/ConfigProto.ts';
import { query } from '../../net/request.ts';
import { aboutPlayer } from '../../ui/menu/rowMenu.ts';
import type { MenuEntry } from '../../ui/menu/UIMenu.ts';
import type { Medallist } from '../../ui/pieces/PodiumPlace.tsx';
import type { PodiumScene } from '../../ui/pieces/podiumSteps.ts';
import { lastRows, RankBase, rowPitch } from './RankBase.ts';
import { type LevelRank, RankItem } from './RankItem.ts';

/** The jump to one of the last rows leaves so many of them below the top. */
const ROWS_AT_END = 6;

/** The companies of this server by their level. It is asked for whenever the window opens. */
export class RankCompany extends RankBase<LevelRank> {
  protected override readonly scene: PodiumScene = 'City';

  protocol: typeof ConfigProto.PRO_REQ_RANK_COMPANT | typeof ConfigProto.PRO_REQ_RANK_CLAN_LEVEL =
    ConfigProto.PRO_REQ_RANK_COMPANT;
  selectName: LevelRank['itemType'] = 'company';
  /** The first row that is the player's. */
  role_rank_data: LevelRank | null = null;
  protected caption = 400792;

  override onCreate(): void {
    super.onCreate();
    this.initRank(text('rank.empty'), RankItem, true);
    this.refreshTime_label.text = text(this.caption);
    this.initControl();
  }

  initControl(): void {
    query(this.protocol, {}, (answer) => this.setContent(answer));
  }

  setContent({ list }: { list: readonly LevelRank[] }): void {
    this.setData(list.map((row) => ({ ...row, itemType: this.selectName })));
  }

  getRoleData(row: LevelRank): boolean {
    return super.isMine(row);
  }

  protected override isMine(row: LevelRank): boolean {
    return this.getRoleData(row);
  }

  /** The line tells the rank that the server gave, which equals may share. */
  override setMyRankInfo(list: LevelRank[]): void {
    super.setMyRankInfo(list);
    this.role_rank_data = list[this.myRank - 1] ?? null;
    this.showMyRank(this.role_rank_data?.rank ?? 0);
  }

  override jumpToMyRank(): void {
    this.ClickMyRank();
  }

  ClickMyRank(): void {
    const rank = this.role_rank_data?.rank;
    if (!rank) return;
    const count = this.rank_list.length;
    if (rank <= count - lastRows) return this.scrollTo(rowPitch * (rank - 2));
    const showsOwnRow = rowPitch * this.myRank - this.scroller.height;
    this.scrollTo(Math.max(rowPitch * (count - ROWS_AT_END), showsOwnRow));
  }

  protected override menuOf({ rid, level, company_level }: LevelRank): MenuEntry[] {
    return aboutPlayer(rid ?? 0, level || company_level || 0);
  }

  protected override medallist(row: LevelRank): Medallist {
    return { role: { ...row, head: row.head ?? null }, name: row.nick ?? '', score: `Lv ${row.company_level ?? 0}` };
  }
}
