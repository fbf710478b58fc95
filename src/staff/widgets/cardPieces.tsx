import { type Children, piece } from '../../engine/skin/skin.ts';
import { colours, fill, outlined } from '../../ui/skins/look.ts';
import type { StaffCard } from './StaffCard.ts';

/** Three stand side by side in a page. */
export const cardSize = { width: 212, height: 306 } as const;

/** With room for skills between face and foot. */
export const skilledCardSize = { width: 212, height: 320 } as const;

/** The height of a foot with two lines below the name. */
export const FOOT = 118;

/** Where the skills of a skilled card stand: on its foot. */
export const skillsOnFoot = { x: 5, y: skilledCardSize.height - FOOT - 5 } as const;

/** The face of whoever shows his skills below it. */
export const faceAboveSkills = { horizontalCenter: 0, y: 8, width: 158, height: 193 } as const;

/** A line on the card's dark foot. */
export const onCard = {
  bold: true,
  textColor: colours.white,
  textAlign: 'center',
  fit: 'shrink',
  left: 12,
  right: 12,
} as const;

/** The first line of the foot. */
export const cardStars = { horizontalCenter: 0, scaleX: 0.48, scaleY: 0.48 } as const;

/**
 * A member before the light of his talent, his name on the foot; what the card holds lies over him. `width` is his own;
 * without one he leaves room for his skills.
 */
export const cardFace = piece<{ width?: number; foot?: number; children?: Children }, StaffCard>(
  ({ width, foot = 94, children }, { Group, Image, Label, Star }) => (
    <Group part="ContentGroup" {...fill}>
      <Image part="Img_Savvy" {...fill} />
      <Image
        part="Img_Body"
        {...(width
          ? { x: 4, y: cardSize.height - 5 - foot - width * 1.075, width, height: width * 1.222 }
          : faceAboveSkills)}
      />
      <Image source="FStaffEffect_CardFoot_png" left={5} right={5} bottom={5} height={foot} />
      <Star part="m_pStar" {...cardStars} bottom={foot - 20} />
      <Label part="Lbl_Name" size={24} {...onCard} bottom={foot - 49} />
      <Label part="Lbl_Level" size={22} {...outlined} stroke={4} x={14} y={12} />
      {children}
    </Group>
  ),
);
