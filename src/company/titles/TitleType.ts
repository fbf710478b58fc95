/** How a title is earned. */
export enum TitleType {
  Quiz = 1,
  Item = 2,
  Staff = 3,
  Friend = 4,
  Constellation = 5,
}
