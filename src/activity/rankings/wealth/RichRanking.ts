/** The rankings by gold spent, as requests name them. */
export enum RichRanking {
  today = 2,
  yesterday,
  total,
}
