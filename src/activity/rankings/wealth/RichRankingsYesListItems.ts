import { RichRankingsRow } from './RichRankingsRow.ts';

export class RichRankingsYesListItems extends RichRankingsRow {
  protected readonly caption = 725020;
}
