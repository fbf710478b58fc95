/*
 * Lays out the exchange popup, with the yield on a picture above, the player's figures on a card,
 * and one button below. The part names have to match the fields of the view, which fills them in.
 */
import { skin } from '../../engine/skin/skin.ts';
import { cast, colours, fill } from '../../ui/skins/look.ts';
import type { ClanSilverExchangeView } from './ClanSilverExchangeView.ts';

/**
 * The view shows either `grpReady` or `grpSpeedUp`; both are 56 high, so a change between them
 * takes the same room. The two lines with a `minHeight` get their words when the figures arrive,
 * and hold their place until then. The button's blue state is a start value that the view sets
 * again whenever it draws the cooldown.
 */
export const ClanSilverExchangeSkin = skin<ClanSilverExchangeView>(
  ({ Popup, Group, Image, Card, Row, Icon, Title, Heading, Body, Rich, Stat, Line, Actions, ComButton }, { text }) => (
    <Popup>
      <Group height={340}>
        <Image source="FClanTreasury_Silver_png" {...fill} />
        <Heading
          text={text('clanSilver.yield')}
          {...cast(0x2a1c63)}
          left={20}
          right={20}
          top={14}
          textAlign="center"
          fit="shrink"
        />
        <Row gap={10} horizontalCenter={0} bottom={6}>
          <Icon source="FCommon_Silver_png" size={58} />
          <Title part="lblTotal" {...cast(0x2a1c63)} stroke={6} size={60} textColor={0xffe27a} />
        </Row>
      </Group>
      <Card column gap={12}>
        <Rich part="lblAmount" size={23} />
        <Line />
        <Stat bare part="lblDonation" icon="FClanEconomy_Cash_png" caption={text('clanSilver.donation')} />
        <Line />
        <Rich part="lblCount" minHeight={30} />
        <Rich part="lblCapacity" minHeight={30} />
      </Card>
      <Row part="grpReady" horizontalAlign="center" height={56}>
        <Body text={text('clanSilver.ready')} textColor={colours.soft} textAlign="center" fit="shrink" />
      </Row>
      <Row part="grpSpeedUp" horizontalAlign="center" height={56} gap={8}>
        <Icon source="FCommon_TimeSign_png" size={36} />
        <Heading part="lblTime" width={150} />
        <Icon part="imgGold" size={36} />
        <Heading part="lblPrice" />
      </Row>
      <Actions>
        <ComButton part="btnExchange" currentState="Blue" />
      </Actions>
    </Popup>
  ),
);
