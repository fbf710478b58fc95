import { RichRankingsRow } from './RichRankingsRow.ts';

export class RichTotleRankingsListItem extends RichRankingsRow {
  protected readonly caption = 725018;
}
