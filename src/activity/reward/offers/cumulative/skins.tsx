/*
 * Lays out the page for total recharges: a head, a card with two lines about the amount, a stage
 * for the rewards with the bonus hint, and the button. The panel supplies the icons, amounts and
 * reward cells once the server has answered.
 */
import { skin } from '../../../../engine/skin/skin.ts';
import { colours, fill, onPlate, outlined } from '../../../../ui/skins/look.ts';
import { OfferHead } from '../pieces.tsx';
import type { CumulativeCharge } from './CumulativeCharge.ts';

/**
 * The rewards row is empty because the panel adds its cells and scales the row as a whole. The
 * hint and its bubble start hidden: the hint appears for a level with a bonus, the bubble when its
 * picture is tapped.
 */
export const ActivityCumulativeSkin = skin<CumulativeCharge>(
  (
    { Group, Page, Image, Column, Card, Row, Icon, Heading, Title, Body, Small, Rich, Actions, ComButton },
    { text },
  ) => (
    <Page>
      <OfferHead picture="FOffers_Loyalty_png">
        <Title text={text(718002)} textColor={colours.white} />
        <Small text={text('offers.loyaltyRule')} textColor={colours.white} />
      </OfferHead>
      <Card column gap={4}>
        <Row gap={10}>
          <Icon part="imgBefore" size={44} />
          <Heading part="lblBefore" grow />
          <Title part="lblAmount" size={44} textColor={colours.gold} />
        </Row>
        <Row gap={10}>
          <Icon part="imgAfter" size={44} />
          <Body part="lblAfter" grow />
        </Row>
      </Card>
      <Group height={430}>
        <Image source="FOffers_Stage_png" {...fill} />
        <Row part="rewards" gap={12} horizontalCenter={0} top={40} />
        <Row part="grpHelp" gap={8} horizontalCenter={0} top={290} visible={false}>
          <Small text={text('offers.bonusHint')} {...outlined} size={24} />
          <Image part="imgHelp" source="FMall_Tip_png" />
        </Row>
        <Group part="helpBox" width={520} height={90} horizontalCenter={0} bottom={30} visible={false} touchThrough>
          <Image source="FMall_Bubble_png" {...fill} />
          <Rich part="lblHelp" {...onPlate(16)} size={20} />
        </Group>
      </Group>
      <Actions>
        <ComButton part="btnGet" currentState="Blue" />
      </Actions>
    </Page>
  ),
);
