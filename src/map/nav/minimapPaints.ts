/** How the colours of small maps are painted: the ground is quiet, so that the player's own land stands out. */
export const minimapPaints = {
  clanShopCollor: 0x5cc9bd,
  otherPublic: 0xe3b48a,
  red: 0xee5566,
  yellow: 0xffb31a,
  green: 0xb4d49c,
  purple: 0xa45ce0,
  gray: 0xcfd8d4,
} as const;
