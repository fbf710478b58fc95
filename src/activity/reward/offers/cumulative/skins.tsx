import { skin } from '../../../../engine/skin/skin.ts';
import { colours, fill } from '../../../../ui/skins/look.ts';
import { OfferHead } from '../pieces.tsx';
import type { CumulativeCharge } from './CumulativeCharge.ts';

export const ActivityCumulativeSkin = skin<CumulativeCharge>(
  ({ Group, Page, Image, Column, Card, Row, Icon, Heading, Title, Small, Rich, Actions, ComButton }, { text }) => (
    <Page>
      <OfferHead picture="FOffers_Loyalty_png">
        <Title text={text(718002)} textColor={colours.white} />
        <Small text={text('offers.loyaltyRule')} textColor={colours.white} />
      </OfferHead>
      <Card look="gold" column gap={6} padding={24}>
        <Row gap={10} horizontalAlign="center">
          <Icon part="imgBefore" size={44} />
          <Heading part="lblBefore" />
        </Row>
        <Title part="lblAmount" size={64} textColor={colours.gold} textAlign="center" />
        <Row gap={10} horizontalAlign="center">
          <Icon part="imgAfter" size={44} />
          <Heading part="lblAfter" />
        </Row>
      </Card>
      <Group grow>
        <Image source="FCommon_Inset_png" {...fill} />
        <Column left={16} right={16} verticalCenter={0} gap={18}>
          <Heading text={text('offers.holds')} textAlign="center" />
          <Row part="rewards" gap={24} horizontalAlign="center" />
          <Row part="grpHelp" gap={8} horizontalAlign="center" visible={false}>
            <Small text={text('offers.bonusHint')} />
            <Image part="imgHelp" source="FMall_Tip_png" />
          </Row>
        </Column>
        <Group part="helpBox" width={520} height={90} horizontalCenter={0} bottom={70} visible={false} touchThrough>
          <Image source="FMall_Bubble_png" {...fill} />
          <Rich part="lblHelp" left={16} right={16} verticalCenter={0} size={20} textAlign="center" />
        </Group>
      </Group>
      <Actions>
        <ComButton part="btnGet" currentState="Blue" />
      </Actions>
    </Page>
  ),
);
