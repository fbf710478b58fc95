import { piece, skin } from '../../../../engine/skin/skin.ts';
import { colours, fill, sizes } from '../../../../ui/skins/look.ts';
import { OfferHead, offerWidth } from '../pieces.tsx';
import type { ActivityRecharge } from './ActivityRecharge.ts';

const Slot = piece<{ n: 1 | 2 | 3 | 4 }, ActivityRecharge>(
  ({ n }, { Card, Group, Image, Column, ItemIcon, Heading, Rich }) => (
    <Card gap={16}>
      <Group width={156} height={130}>
        <Image source="FActivityHub_Prize_png" {...fill} />
        <ItemIcon part={`item${n}`} scaleX={0.82} scaleY={0.82} horizontalCenter={0} verticalCenter={-3} />
      </Group>
      <Column grow gap={4}>
        <Heading part={`name${n}`} />
        <Rich part={`desc${n}`} size={sizes.small} textColor={colours.soft} />
      </Column>
    </Card>
  ),
);

export const FRecharge = skin<ActivityRecharge>(({ Popup, Row, Group, Heading, Actions, ComButton }, { text }) => (
  <Popup width={offerWidth}>
    <OfferHead picture="FOffers_Bag_png">
      <Heading text={text('offers.bagFor')} textColor={colours.white} />
      <Row gap={8}>
        <Group part="group_gold" />
        <Heading text={text('offers.yuan')} textColor={colours.white} />
      </Row>
      <Row gap={8}>
        <Heading text={text('offers.bagWorth')} size={22} textColor={colours.white} />
        <Group part="group_price" />
      </Row>
    </OfferHead>
    <Slot n={1} />
    <Slot n={2} />
    <Slot n={3} />
    <Slot n={4} />
    <Actions>
      <ComButton part="getBtn" currentState="Blue" />
    </Actions>
  </Popup>
));
