import { skin } from '../../engine/skin/skin.ts';
import { colours } from '../../ui/skins/look.ts';
import type { ClanSilverExchangeView } from './ClanSilverExchangeView.ts';

export const ClanSilverExchangeSkin = skin<ClanSilverExchangeView>(
  ({ Popup, Banner, Card, Row, Icon, Title, Heading, Body, Rich, Stat, Line, Actions, ComButton }, { text }) => (
    <Popup>
      <Banner board="popup" backdrop="FCounter_Vault_png" gap={6}>
        <Body text={text('clanSilver.yield')} textAlign="center" />
        <Row gap={8} horizontalAlign="center">
          <Icon source="FCommon_Silver_png" size={52} />
          <Title part="lblTotal" size={48} textColor={colours.gold} />
        </Row>
      </Banner>
      <Card column gap={12}>
        <Rich part="lblAmount" size={23} />
        <Line />
        <Stat bare part="lblDonation" icon="FClanEconomy_Cash_png" caption={text('clanSilver.donation')} />
        <Line />
        <Rich part="lblCount" height={30} />
        <Rich part="lblCapacity" height={30} />
      </Card>
      <Row part="grpReady" horizontalAlign="center" height={56}>
        <Body text={text('clanSilver.ready')} textColor={colours.soft} fit="shrink" />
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
