import { RichRankingsRow } from './RichRankingsRow.ts';

export class RichRankingsListItems extends RichRankingsRow {
  protected readonly caption = 725019;
}
