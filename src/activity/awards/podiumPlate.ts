/** The plate of a row in a ranking: metal for the first three places, and one's own has the colour of one's own rows. */
export function podiumPlate(place: number, isOwn = false): string {
  if (isOwn) return 'FCommon_ListItemBg2_png';
  return place >= 1 && place <= 3 ? `FRank_Place${place}_png` : 'FCommon_ListItemBg_png';
}
