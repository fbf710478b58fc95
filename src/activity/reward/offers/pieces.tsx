import { type Children, piece } from '../../../engine/skin/skin.ts';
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
  { pack: 'Sale' | 'Bag' | 'Evening' | 'Parcel'; height?: number; front: Children; children: Children },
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

/** The price before the offer, struck out: outlined, so small a figure would be a blot. */
export const former = { size: 28, bold: true, textColor: colours.onYellow, left: 5, right: 5 } as const;

/** A thing that an offer holds in the light at the left of its plate, what it is good for, and how much there is. */
export const PrizeLine = piece<{ plate: Children }, OfferRow>(
  ({ plate }, { Group, ItemIcon, Row, Column, Heading, Rich, Label }) => (
    <Group width={634} height={88}>
      {plate}
      <ItemIcon part="m_itemIcon" scaleX={0.84} scaleY={0.84} x={9} y={-14} />
      <Row left={146} right={22} top={2} bottom={7} gap={14} verticalAlign="middle">
        <Column grow gap={-1}>
          <Heading part="lblTitle" size={25} textColor={colours.text} fit="shrink" />
          <Rich part="lblContent" size={20} lineSpacing={-4} textColor={colours.soft} />
        </Column>
        <Label part="lblCount" size={36} bold textColor={colours.gold} />
      </Row>
    </Group>
  ),
);
