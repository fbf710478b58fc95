/** The colours of small maps. On dark ground, as in a clan's district, they are painted as they are. */
export const minimapColours = {
  clanShopCollor: 0x7dfce5,
  otherPublic: 0xf68b2e,
  red: 0xff0000,
  yellow: 0xffeb40,
  green: 0x77f25a,
  purple: 0xde5af2,
  gray: 0xa7a7a7,
} as const;

/** How they are painted elsewhere: the ground is quiet, so that the player's own land stands out. */
export const minimapPaints = {
  clanShopCollor: 0x5cc9bd,
  otherPublic: 0xa9cbe8,
  red: 0xee5566,
  yellow: 0xff5a1f,
  green: 0xd6e2a9,
  purple: 0xa45ce0,
  gray: 0x9ccf66,
} as const;
