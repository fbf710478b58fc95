/** How a list of clans lies on its wall of stones, three of their colours side by side. */
export const onClanWall = {
  left: 10,
  right: 10,
  top: 14,
  bottom: 14,
  tiles: 3,
  rowSpacing: 4,
  inRoom: 'dark',
} as const;
