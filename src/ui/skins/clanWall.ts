/** How a list of clans lies on its wall of stones, where their colours fly one below the other. */
export const onClanWall = {
  left: 10,
  right: 10,
  top: 14,
  bottom: 14,
  rowSpacing: 4,
  inRoom: 'dark',
} as const;
