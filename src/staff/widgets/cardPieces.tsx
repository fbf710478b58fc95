import { Rect } from '../../engine/geometry.ts';
import { type Children, piece } from '../../engine/skin/skin.ts';
import { colours, fill, outlined } from '../../ui/skins/look.ts';
import type { StaffCard } from './StaffCard.ts';

/** Two stand side by side in a page. */
export const cardSize = { width: 327, height: 192 } as const;

/** How a list shows them: heads rise into the space above their line. */
export const inPairs = { tiles: 2, spread: true, rowSpacing: -4 } as const;

/** So far heads rise above the card. */
const RISE = 12;
const BUST = { x: -12, y: 1, width: 172, height: 210 } as const;
/** Where what his stars stand on begins. */
const STARS = 155;
/** His light is so wide, and arms end with it: only heads rise above the card. */
const LIGHT = { x: 3, width: 143 } as const;

/** What is said of him, beside his face. */
export const beside = { left: 154, right: 10, fit: 'shrink', bold: true } as const;

/** The pieces of a card, from the back to the front: his face at the left, his name beside it. */
export const onCard = {
  plate: { source: 'FMember_Card_png', ...fill, top: RISE },
  light: { x: LIGHT.x, y: RISE + 3 },
  chosen: { source: 'FCommon_Chosen_png', ...fill, top: RISE },
  body: { ...BUST, mask: new Rect(LIGHT.x - BUST.x, 0, LIGHT.width, STARS - BUST.y) },
  foot: { source: 'FMember_Foot_png', x: LIGHT.x, y: STARS },
  stars: { scaleX: 0.42, scaleY: 0.42, x: 40, y: STARS + 4 },
  level: { size: 21, ...outlined, stroke: 4, x: 10, y: RISE + 8 },
  name: { size: 25, textColor: colours.text, ...beside, y: RISE + 6 },
} as const;

/** A member on his card; `behind` him is what frames it, and what the card holds lies over it. */
export const cardFace = piece<{ behind?: Children; children?: Children }, StaffCard>(
  ({ behind, children }, { Group, Image, Label, Star }) => (
    <Group part="ContentGroup" {...fill}>
      <Image {...onCard.plate} />
      <Image part="Img_Savvy" {...onCard.light} />
      {behind}
      <Image part="Img_Body" {...onCard.body} />
      <Image {...onCard.foot} />
      <Star part="m_pStar" {...onCard.stars} />
      <Label part="Lbl_Level" {...onCard.level} />
      <Label part="Lbl_Name" {...onCard.name} />
      {children}
    </Group>
  ),
);
