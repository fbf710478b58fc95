import { type Children, piece, skin } from '../../../engine/skin/skin.ts';
import { colours, fill, sizes } from '../../../ui/skins/look.ts';
import { onFoot, poster } from '../../hub/pieces.tsx';
import type { OfferRow } from './OfferRow.ts';

/** A popup that has room for a poster. */
export const offerWidth = 726;

/** The poster of an offer, with words at its left. */
export const OfferHead = piece<{ picture: string; width?: number; children?: Children }, object>(
  ({ picture, width = 390, children }, { Group, Image, Column }) => (
    <Group {...poster}>
      <Image source={picture} {...onFoot} />
      <Column left={24} width={width} verticalCenter={0} gap={6}>
        {children}
      </Column>
    </Group>
  ),
);

/** The skin of a `OfferRow`. */
export const prizeRow = () =>
  skin<OfferRow>(({ ListRow, Group, Image, Column, ItemIcon, Heading, Rich }) => (
    <ListRow gap={16}>
      <Group width={156} height={136}>
        <Image source="FActivityHub_Prize_png" {...fill} />
        <ItemIcon part="m_itemIcon" scaleX={0.86} scaleY={0.86} horizontalCenter={0} verticalCenter={-3} />
      </Group>
      <Column grow gap={4}>
        <Heading part="lblTitle" />
        <Rich part="lblContent" size={sizes.small} lineSpacing={2} textColor={colours.soft} />
      </Column>
    </ListRow>
  ));
