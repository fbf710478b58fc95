import { piece, skin } from '../../../../engine/skin/skin.ts';
import { colours } from '../../../../ui/skins/look.ts';
import { OfferHead, offerWidth, overPack, PackStage, underPrize } from '../pieces.tsx';
import type { ActivityRecharge } from './ActivityRecharge.ts';

const Slot = piece<{ n: 1 | 2 | 3 | 4 }, ActivityRecharge>(({ n }, { Group, Column, ItemIcon, Label, Rich }) => (
  <Group width={300} height={242}>
    <ItemIcon part={`item${n}`} scaleX={1.08} scaleY={1.08} horizontalCenter={0} top={0} />
    <Column left={0} right={0} top={142} gap={0}>
      <Label part={`name${n}`} {...overPack} size={28} fit="shrink" />
      <Rich part={`desc${n}`} {...underPrize} />
    </Column>
  </Group>
));

export const FRecharge = skin<ActivityRecharge>(({ Popup, Row, Group, Heading, ComButton }, { text }) => (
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
    <PackStage pack="Bag" front={<ComButton part="getBtn" currentState="Blue" width={300} />}>
      <Row gap={16} horizontalCenter={0} top={18}>
        <Slot n={1} />
        <Slot n={2} />
      </Row>
      <Row gap={16} horizontalCenter={0} top={262}>
        <Slot n={3} />
        <Slot n={4} />
      </Row>
    </PackStage>
  </Popup>
));
