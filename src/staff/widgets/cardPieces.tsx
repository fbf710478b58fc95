import { type Children, piece } from '../../engine/skin/skin.ts';
import { colours, fill, outlined } from '../../ui/skins/look.ts';
import type { StaffCard } from './StaffCard.ts';

/** Three stand side by side in a page, and two lines of them are seen whole. */
export const cardSize = { width: 212, height: 274 } as const;
/** The same with his skills between face and name. */
export const skilledCardSize = { width: 212, height: 290 } as const;

/** How wide the card's rim is, in the colour of his talent. */
const RIM = 5;
/** The height of the light foot: it has room for the name and two lines. */
const FOOT = 91;
/** What his skills add to it. */
const SKILLS = 50;

/** Any line on the foot. */
const onFoot = { bold: true, textAlign: 'center', fit: 'shrink', left: 11, right: 11 } as const;

/** The light foot, and what lies above its edge. */
const footOf = (height: number) => ({
  dusk: { source: 'FMember_Dusk_png', left: RIM, right: RIM, bottom: RIM + height },
  foot: { source: 'FMember_Sheet_png', left: RIM, right: RIM, bottom: RIM, height },
  stars: { horizontalCenter: 0, scaleX: 0.48, scaleY: 0.48, bottom: RIM + height + 2 },
});

/** The pieces of a card, from the back to the front: a portrait as large as the card, and a light foot for words. */
export const onCard = {
  body: { x: 18, y: 3, width: 176, height: 215 },
  ...footOf(FOOT),
  level: { size: 22, ...outlined, stroke: 4, x: 14, y: 12 },
  name: { size: 24, textColor: colours.text, ...onFoot, bottom: 64 },
  /** The line below the name, and the one below that. */
  figure: { size: 23, textColor: colours.gold, ...onFoot, bottom: 38 },
  remark: { size: 22, textColor: colours.soft, ...onFoot, bottom: 12 },
  chosen: { source: 'FMember_Chosen_png', ...fill },
} as const;

/** Where these differ on a card with skills: they have a place of their own on its foot, and cover nobody. */
export const onSkilledCard = {
  body: { x: 29, y: 2, width: 154, height: 188 },
  ...footOf(FOOT + SKILLS),
  skills: { horizontalCenter: 0, bottom: RIM + FOOT + 1 },
} as const;

/** Where the line below the name has a picture before its words. */
export const figureRow = { gap: 5, left: 11, right: 11, bottom: 37, height: 28, horizontalAlign: 'center' } as const;

/** A member before the light of his talent, on a card of either size; what the card holds lies over him. */
export const cardFace = piece<{ withSkills?: boolean; children?: Children }, StaffCard>(
  ({ withSkills, children }, { Group, Image, Label, Star }) => {
    const { body, dusk, foot, stars } = withSkills ? onSkilledCard : onCard;
    return (
      <Group part="ContentGroup" {...fill}>
        <Image part="Img_Savvy" {...fill} />
        <Image part="Img_Body" {...body} />
        <Image {...dusk} />
        <Image {...foot} />
        <Star part="m_pStar" {...stars} />
        <Label part="Lbl_Level" {...onCard.level} />
        <Label part="Lbl_Name" {...onCard.name} />
        {children}
      </Group>
    );
  },
);
