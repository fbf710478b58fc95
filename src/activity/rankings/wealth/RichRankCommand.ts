/** Only names what the lists hear. */
export class RichRankCommand {
  static readonly RichToday_refresh = 'RichToday_refresh';
}
