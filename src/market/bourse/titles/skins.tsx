import { GameConfig } from '../../../core/tables/GameConfig.ts';
import { skin } from '../../../engine/skin/skin.ts';
import { colours, inTheEvening } from '../../../ui/skins/look.ts';
import { bannerLink, NightBanner } from '../banner.tsx';
import type { EquityMarketTitle } from './EquityMarketTitle.ts';
import type { EquityMarketTitleGiftPanel } from './EquityMarketTitleGiftPanel.ts';

const Link = bannerLink<EquityMarketTitle>();

export const EquityMarketTitleSkin = skin<EquityMarketTitle>(
  ({ Page, Column, Row, Icon, Title, Heading, Body, Rich, UpgradeCom, Actions, ComButton }, { text }) => (
    <Page height={1000} room="FRoom_TradingWalls_png">
      <NightBanner>
        <Icon part="titleImage" size={170} />
        <Column grow>
          <Title part="lbl_titleText" textColor={colours.white} />
          <Rich part="lbl_totalGain" textColor={colours.white} />
          <Body part="lbl_buy" textColor={colours.white} />
          <Body part="lbl_limit" textColor={colours.white} />
        </Column>
        <Column width={112} gap={6}>
          <Link part="groupGift" dot="redSpot" picture="FBourse_Gift_png" caption="bourse.gift" />
          <Link part="groupTradeRecord" dot="redSpotRecord" picture="FBourse_Trades_png" caption={420203} />
        </Column>
      </NightBanner>
      <Row part="ladder" gap={16} height={120} horizontalAlign="center">
        {GameConfig.select('BourseTitle').map(() => (
          <Icon size={92} />
        ))}
      </Row>
      <UpgradeCom part="conditions" width={658} />
      <UpgradeCom part="effects" width={658} grow />
      <Actions height={90}>
        <ComButton part="btn_Up" currentState="Yellow" text={text(420381)} visible={false} />
        <Heading
          part="lbl_textTip"
          text={text(420382)}
          textColor={colours.gold}
          recolour={inTheEvening}
          visible={false}
        />
      </Actions>
    </Page>
  ),
);

export const EquityMarketTitleGiftPanelSkin = skin<EquityMarketTitleGiftPanel>(
  ({ Popup, Group, Card, Image, Icon, Heading, Rewards, Actions, ComButton }) => (
    <Popup>
      <Group height={220}>
        <Icon source="FCommon_Halo_png" size={240} horizontalCenter={0} verticalCenter={0} />
        <Icon part="imgTitle" size={200} horizontalCenter={0} verticalCenter={0} />
        <Image part="img_left" source="FBourse_Left_png" left={30} verticalCenter={0} />
        <Image part="img_right" source="FBourse_Right_png" right={30} verticalCenter={0} />
      </Group>
      <Heading part="lbl_tip" textAlign="center" />
      <Card look="inset" column>
        <Rewards part="m_ListView" />
      </Card>
      <Actions>
        <ComButton part="btn_get" currentState="Yellow" />
      </Actions>
    </Popup>
  ),
);
