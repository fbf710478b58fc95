/*
 * Lays out the recharge bag: a head with two rows for drawn numbers, then a stage with four reward
 * slots in two rows and the button in front. The number groups stay empty here, because the panel
 * fills them with digit images. Texts and icons of the slots come from the panel too, which finds
 * them by their part names.
 */
import { piece, skin } from '../../../../engine/skin/skin.ts';
import { colours, fill } from '../../../../ui/skins/look.ts';
import { OfferHead, offerWidth, PackStage } from '../pieces.tsx';
import type { ActivityRecharge } from './ActivityRecharge.ts';

/**
 * The part names are built from n and must match the panel's fields, so n = 2 gives item2, name2
 * and desc2.
 */
const Slot = piece<{ n: 1 | 2 | 3 | 4 }, ActivityRecharge>(
  ({ n }, { Group, FrameImage, Column, ItemIcon, Heading, Rich }) => (
    <Group width={302} height={238}>
      <FrameImage source="FCommon_ListItemBg_png" {...fill} />
      <ItemIcon part={`item${n}`} horizontalCenter={0} top={10} />
      <Column left={12} right={12} top={140} bottom={14} gap={0} verticalAlign="middle">
        <Heading part={`name${n}`} textAlign="center" fit="shrink" />
        <Rich part={`desc${n}`} size={20} textAlign="center" lineSpacing={-2} />
      </Column>
    </Group>
  ),
);

/**
 * The second row starts at 264 because the first ends at 16 + 238 = 254, which leaves a gap of 10.
 */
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
      <Row gap={12} horizontalCenter={0} top={16}>
        <Slot n={1} />
        <Slot n={2} />
      </Row>
      <Row gap={12} horizontalCenter={0} top={264}>
        <Slot n={3} />
        <Slot n={4} />
      </Row>
    </PackStage>
  </Popup>
));
