import { GameConfig } from '../../../core/tables/GameConfig.ts';
import { skin } from '../../../engine/skin/skin.ts';
import { colours, fill, inTheEvening, outlined } from '../../../ui/skins/look.ts';
import { bannerLink } from '../banner.tsx';
import { gainTiles } from '../gains.tsx';
import type { EquityMarketTitle } from './EquityMarketTitle.ts';
import type { EquityMarketTitleGiftPanel } from './EquityMarketTitleGiftPanel.ts';

const Link = bannerLink<EquityMarketTitle>();
const Gains = gainTiles<EquityMarketTitle>();

/** The stairs climb from the lower left: the words have the corner above them. */
const stairs = { width: 658, height: 420, inset: 8, first: 92, rise: 36, rosette: 84 };

export const EquityMarketTitleSkin = skin<EquityMarketTitle>(
  ({ Page, Group, Column, Row, Image, Icon, Label, Heading, Rich, UpgradeCom, Space, ComButton }, { text }) => {
    const titles = GameConfig.select('BourseTitle');
    const wide = (stairs.width - 2 * stairs.inset) / titles.length;
    return (
      <Page height={1000} gap={10} room="FRoom_TradingWalls_png">
        <Group width={stairs.width} height={stairs.height}>
          <Image source="FBourse_Climb_png" {...fill} />
          <Column x={20} y={14} width={440} gap={2}>
            <Label part="lbl_titleText" size={42} {...outlined} stroke={6} fit="shrink" />
            <Rich part="lbl_totalGain" textColor={colours.white} />
            <Label part="lbl_buy" size={23} textColor={colours.white} />
            <Label part="lbl_limit" size={23} textColor={colours.white} />
          </Column>
          <Group part="ladder" {...fill} touchThrough>
            {titles.map((_, n) => (
              <Group x={stairs.inset + n * wide} bottom={0} width={wide - 2} height={stairs.first + n * stairs.rise}>
                <Image name="stone" source="FBourse_Step_png" {...fill} />
                <Icon name="rosette" size={stairs.rosette} horizontalCenter={0} y={4} />
              </Group>
            ))}
          </Group>
          <Image part="imgPlayer" width={108} height={132} />
          <Icon part="titleImage" size={112} />
        </Group>
        <UpgradeCom part="conditions" width={658} />
        <Heading part="lblGains" textColor={colours.white} textAlign="center" />
        <Gains part="gains" />
        <Space />
        <Row gap={0} height={98}>
          <Link part="groupGift" dot="redSpot" picture="FBourse_Gift_png" caption="bourse.gift" />
          <Space />
          <ComButton part="btn_Up" currentState="Yellow" text={text(420381)} visible={false} />
          <Heading
            part="lbl_textTip"
            text={text(420382)}
            textColor={colours.gold}
            recolour={inTheEvening}
            visible={false}
          />
          <Space />
          <Link part="groupTradeRecord" dot="redSpotRecord" picture="FBourse_Trades_png" caption={420203} />
        </Row>
      </Page>
    );
  },
);

export const EquityMarketTitleGiftPanelSkin = skin<EquityMarketTitleGiftPanel>(
  ({ Popup, Group, Card, Image, Icon, Heading, Rewards, Actions, ComButton }) => (
    <Popup>
      <Group height={276}>
        <Image source="FBourse_Honour_png" {...fill} />
        <Icon part="imgTitle" size={216} horizontalCenter={0} y={18} />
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
