import { type Children, piece } from '../../engine/skin/skin.ts';
import { colours, fill, outlined } from '../../ui/skins/look.ts';
import type { StaffCard } from './StaffCard.ts';

/** Three stand side by side in a page. */
export const cardSize = { width: 212, height: 296 } as const;

/** A line on the card's dark foot. */
export const onCard = {
  bold: true,
  textColor: colours.white,
  textAlign: 'center',
  fit: 'shrink',
  left: 12,
  right: 12,
} as const;

const starsBelow = { horizontalCenter: 0, scaleX: 0.62, scaleY: 0.62 } as const;
export const starsAside = { horizontalCenter: -40, scaleX: 0.52, scaleY: 0.52 } as const;

/**
 * A member before the light of his talent, his name on the foot; what the card holds lies over him. `width` is his own;
 * an `open` side is left free by his stars.
 */
export const cardFace = piece<{ width: number; foot?: number; open?: boolean; children?: Children }, StaffCard>(
  ({ width, foot = 84, open, children }, { Group, Image, Label, Star }) => (
    <Group part="ContentGroup" {...fill}>
      <Image part="Img_Savvy" {...fill} />
      <Image
        part="Img_Body"
        x={width < 180 ? 4 : (cardSize.width - width) / 2}
        y={291 - foot - width * 1.075}
        width={width}
        height={width * 1.222}
      />
      <Image source="FStaffEffect_CardFoot_png" left={5} right={5} bottom={5} height={foot} />
      <Star part="m_pStar" {...(open ? starsAside : starsBelow)} y={264 - foot} />
      <Label part="Lbl_Name" size={24} {...onCard} y={306 - foot} />
      <Label part="Lbl_Level" size={22} {...outlined} stroke={4} x={14} y={12} />
      {children}
    </Group>
  ),
);
