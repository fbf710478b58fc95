import { type Children, piece, skin } from '../../../engine/skin/skin.ts';
import { colours, fill, outlined } from '../../../ui/skins/look.ts';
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

/** What an offer holds, in the light over its pack; on the front of that lie the price and the button. */
export const PackStage = piece<
  { pack: 'Sale' | 'Bag' | 'Parcel'; height?: number; front: Children; children: Children },
  object
>(({ pack, height = 640, front, children }, { Group, Image, Row }) => (
  <Group height={height}>
    <Image source={`FPack${pack}_Open_png`} {...fill} />
    {children}
    <Row gap={18} height={86} horizontalCenter={0} bottom={16}>
      {front}
    </Row>
  </Group>
));

/** Names and words over a pack. */
export const overPack = { ...outlined, stroke: 4, strokeColor: colours.edge, textAlign: 'center' } as const;
export const underPrize = { ...overPack, stroke: 3, size: 21, lineSpacing: -2 } as const;

/** Four lines fit below the picture, whichever way a name and what it is good for share them. */
export const PrizeWords = piece<object, OfferRow>((_, { Column, Heading, Rich }) => (
  <Column left={6} right={6} verticalCenter={48} gap={-3}>
    <Heading part="lblTitle" size={22} textColor={colours.text} lineSpacing={-3} textAlign="center" fit="wrap" />
    <Rich part="lblContent" size={20} lineSpacing={-4} textAlign="center" textColor={colours.soft} />
  </Column>
));

/** The skin of a `OfferRow` over a pack: four stand two by two, or three side by side. */
export const packPrize = () =>
  skin<OfferRow>(({ Group, Image, ItemIcon }) => (
    <Group width={212} height={210}>
      <Image source="FOffers_Prize_png" {...fill} />
      <ItemIcon part="m_itemIcon" scaleX={0.8} scaleY={0.8} horizontalCenter={0} y={2} />
      <PrizeWords />
    </Group>
  ));
