/*
 * Shows one step of the prize table: which ranks it covers and what they win.
 */
import type { Row } from '../../../core/tables/Config.ts';
import { text } from '../../../core/words.ts';
import { lumo } from '../../../lumo.ts';
import { entriesOfCell, RankRewardRow } from '../../awards/RankRewardRow.ts';

const PLACE = 715104;

export class TopNegoScoreRewardItem extends RankRewardRow<Row<'ActivityNegotiatorRank'>> {
  constructor() {
    super();
    this.skinName = lumo.Utils.getAppSkin('activity', 'TopNegoScore/TopNegoScoreRewardItemSkin');
  }

  protected override dataChanged(): void {
    if (!this.data) return;
    const { RankStart, RankEnd, Reward } = this.data;
    // A step for a single rank reads "1", one from 4 to 10 reads "4-10".
    const places = RankStart === RankEnd ? String(RankStart) : `${RankStart}-${RankEnd}`;
    // The base row gets the first rank as a number beside the written range.
    this.showReward(text(PLACE, places), RankStart, entriesOfCell(Reward));
  }
}
