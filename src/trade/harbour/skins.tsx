import type { Label } from '../../engine/kit/Label.ts';
import { type Part, piece, skin } from '../../engine/skin/skin.ts';
import { ROOM } from '../../ui/pieces/frames.tsx';
import { colours, fill, fillTab, inTheEvening, outlined } from '../../ui/skins/look.ts';
import type { PortShopRecordItem } from './PortShopRecordItem.ts';
import type { PortShopView } from './PortShopView.ts';
import type { TradeBuyBoat } from './TradeBuyBoat.ts';
import type { TradeGoodsHeading } from './TradeGoodsHeading.ts';
import type { TradeGoodsItem } from './TradeGoodsItem.ts';
import type { TradePortView } from './TradePortView.ts';
import type { TradeShipCDView } from './TradeShipCDView.ts';
import type { TradeStoreUpgrade } from './TradeStoreUpgrade.ts';

const PAGE = { width: 690, height: 1030 };
/** A place for an effect, and what is centred on it. */
const spot = { width: 0, height: 0, touchEnabled: false, touchChildren: false } as const;
const centred = { horizontalCenter: 0, verticalCenter: 0 } as const;

// ── Goods and warehouse ────────────────────────────────────────────────────────────────────────────────────────────

export const TradePortViewSkin = skin<TradePortView>(
  ({ Group, Page, TradePortTopBoatInfo, ListBox, Actions, ComButton, Room, Image, Icon, Title }, { text }) => (
    <Group {...PAGE}>
      <Room name={ROOM} source="FRoom_Quay_png" {...fillTab} states={{ Store: { source: 'FRoom_Store_png' } }} />
      <Page {...fill} height={NaN} gap={6}>
        <TradePortTopBoatInfo part="m_pPortTopInfo" left={0} right={0} />
        <ListBox
          inRoom="light"
          part="itemList"
          parts={{ scroller: 'm_pScroll' }}
          empty={text('harbour.noOffers')}
          emptyPicture="FCat_Pier_png"
        />
        <Actions>
          <ComButton part="m_pButton" currentState="Yellow" width={300} text={text('harbour.setSail')} />
        </Actions>
      </Page>
      <Group part="Group_Halo" {...spot} />
      <Group part="grpBurst" {...spot} />
      <Group part="Eff_Group_Goods" {...spot} visible={false}>
        <Icon part="Eff_GoodsBg" source="FCommon_Halo_png" size={130} {...centred} />
        <Icon part="Eff_GoodsIcon" size={76} {...centred} />
      </Group>
      <Group part="grpLightning" {...spot} x={PAGE.width / 2} y={260} />
      <Group part="Lbl_SmugglingNode" {...spot} x={PAGE.width / 2} visible={false}>
        <Image source="FHarbour_Stamp_png" {...centred} />
        <Title
          text={text('harbour.smuggled')}
          size={40}
          {...outlined}
          width={340}
          textAlign="center"
          x={-120}
          y={-24}
        />
      </Group>
    </Group>
  ),
);

export const TradeGoodsItemSkin = skin<TradeGoodsItem>(
  ({ Column, Card, Row, Group, Space, Image, Icon, Heading, Small, Tag, YSilder, ComButton }, { text }) => (
    <Column>
      <Card part="grp_content" parts={{ plate: 'img_bg' }} height={130} gap={14}>
        {/* The goods look out of their crate. */}
        <Group width={112} height={104}>
          <Icon part="Img_GoodsIcon" size={88} x={12} y={-14} />
          <Image source="FHarbour_OpenBox_png" width={112} height={54} y={56} />
        </Group>
        <Column width={330} gap={0}>
          <Row gap={6} height={34}>
            <Heading part="name_label" />
            <Tag part="Group_Smuggling" parts={{ label: 'Lbl_Smuggling' }} colour="violet" text={text(104208)} />
            <Space />
            <Icon part="imgPriceIcon" size={30} />
            <Heading part="Lbl_SinglePrice" size={24} textColor={colours.gold} />
          </Row>
          <YSilder part="m_pSlider" width={330} height={52} />
          <Row gap={4} height={26}>
            <Row part="Group_NumTips" gap={6}>
              <Small part="Lbl_NumberText" text={text(104206)} />
              <Heading part="Lbl_Number" size={22} />
            </Row>
            <Space />
            <Small part="Lbl_TotalPriceText" text={text(106554)} />
            <Icon part="Img_CashIcon" source="FCommon_Cash_png" size={24} />
            <Heading part="Lbl_TotalPrice" size={22} />
            <Heading part="lblTimes" size={22} textColor={colours.met} />
          </Row>
        </Column>
        <Space />
        <ComButton part="m_pButton" currentState="SGreen" width={140} />
      </Card>
    </Column>
  ),
);

export const TradePortPanl = skin<TradeGoodsHeading>(
  ({ Column, Row, Card, Space, Icon, Heading, Body, Small, Tag, Meter }) => (
    <Column left={0} right={0} paddingTop={6}>
      <Row gap={10} paddingLeft={4} paddingRight={4} minHeight={40}>
        <Heading part="label_left" size={30} {...outlined} strokeColor={0x4a2712} />
        <Space />
        <Small part="label_right" {...outlined} strokeColor={0x4a2712} />
        <Tag part="grp_detail" parts={{ label: 'label_percent' }} colour="violet" />
        <Row part="grp_store" gap={8}>
          <Heading part="lblStored" size={23} {...outlined} strokeColor={0x4a2712} />
          <Meter part="m_pBar" bare slim colour="blue" width={120} />
          <Icon part="Img_Expand" source="FCommon_Plus_png" size={60} />
        </Row>
      </Row>
      <Card part="grp_tip">
        <Icon source="FHarbour_Crate_png" size={72} />
        <Body part="label_tip" bold grow />
      </Card>
    </Column>
  ),
);

export const TradeStroreUpgradeSkin = skin<TradeStoreUpgrade>(
  ({ Popup, Group, Image, Card, Icon, Title, Heading, Body, Rich, Actions, ComButton }, { text }) => {
    const Rise = ({
      part,
      icon,
      caption,
    }: {
      part: 'Lbl_CurVolume' | 'Lbl_CurCost';
      icon: string;
      caption: string;
    }) => (
      <Card>
        <Icon source={icon} />
        <Heading text={text(caption)} size={24} textColor={colours.heading} grow />
        <Rich part={part} size={26} bold width={280} textAlign="right" />
      </Card>
    );
    return (
      <Popup>
        <Group height={280}>
          <Image source="FHarbour_Growth_png" {...fill} />
          <Title part="lblLevels" {...outlined} size={46} stroke={6} x={22} y={14} />
        </Group>
        <Body text={text('harbour.enlargeHint')} textAlign="center" bold />
        <Rise part="Lbl_CurVolume" icon="FHarbour_Crate_png" caption="harbour.capacity" />
        <Rise part="Lbl_CurCost" icon="FCommon_Cash_png" caption="harbour.upkeep" />
        <Rich part="Rich_UpCost" size={34} bold textAlign="center" />
        <Actions>
          <ComButton part="Btn_Silver" currentState="Blue" text={text(106356)} />
          <ComButton part="Btn_Gold" currentState="Yellow" text={text(106355)} />
        </Actions>
      </Popup>
    );
  },
);

// ── The harbour's shop ─────────────────────────────────────────────────────────────────────────────────────────────

export const PortShopViewSkin = skin<PortShopView>(
  (
    {
      Page,
      Group,
      Row,
      Column,
      Card,
      Section,
      Image,
      Icon,
      Title,
      Heading,
      Body,
      Rich,
      ItemIcon,
      Meter,
      ListBox,
      ComButton,
    },
    { text },
  ) => (
    <Page {...PAGE}>
      <Group height={560}>
        <Image part="Img_PortIcon" width={658} height={260} />
        <Image source="FHarbour_Stall_png" y={136} />
        <Group left={0} right={0} top={0} height={64}>
          <Image source="FTrade_NamePlate_png" {...fill} />
          <Row left={22} right={6} top={0} bottom={0} gap={6}>
            <Title part="Lbl_PortName" textColor={colours.white} fit="shrink" grow />
            <Icon source="FHarbour_Friendly_png" size={34} />
            <Body text={text('harbour.friendliness')} size={21} textColor={colours.white} />
            <Rich part="Lbl_FirendVal" size={26} bold />
            <Icon part="InfoBtn" source="FHarbour_Info_png" size={60} />
          </Row>
        </Group>
        <ItemIcon part="m_pItemIcon" scaleX={1.62} scaleY={1.62} x={373} y={184} />
        <Column x={26} y={434} width={350} gap={0}>
          <Heading part="Lbl_ItemName" size={36} {...outlined} strokeColor={0x4a2712} fit="shrink" />
          <Meter part="progress" bare colour="red" icon="FHarbour_Friendly_png" recolour={inTheEvening} />
        </Column>
        <ComButton part="ConfirmBtn" currentState="Yellow" text={text(104451)} width={236} right={22} y={452} />
      </Group>
      <Body part="Lbl_PortIntro" textColor={colours.soft} textAlign="center" />
      <Section title={text('harbour.exchanges')} grow>
        <ListBox
          part="m_pListView"
          parts={{ line: 'Lbl_EmtryTips' }}
          rowSpacing={4}
          empty={text('harbour.noExchanges')}
          emptyPicture="FCat_Pier_png"
        />
      </Section>
    </Page>
  ),
);

export const PortShopRecordItemSkin = skin<PortShopRecordItem>(
  ({ Group, Row, Image, FrameImage, Rich, Heading, Small }) => (
    <Group>
      <FrameImage part="Img_Bg1" source="FCommon_Inset_png" {...fill} />
      <FrameImage part="Img_Bg2" source="FCommon_ListItemBg_png" {...fill} />
      <Row left={18} right={18} top={16} bottom={16}>
        <Rich part="Lbl_Content" size={22} width={300} />
        <Heading part="Lbl_GoodsName" size={22} textColor={colours.gold} grow />
        <Small part="Lbl_Time" />
      </Row>
    </Group>
  ),
);

// ── Boats ──────────────────────────────────────────────────────────────────────────────────────────────────────────

/** What a boat can do, told by one large figure. */
const BoatFact = piece<{ part: Part<TradeBuyBoat, Label>; icon: string; caption: string }, TradeBuyBoat>(
  ({ part, icon, caption }, { Card, Column, Icon, Heading, Small }, { text }) => (
    <Card width={281} gap={12}>
      <Icon source={icon} size={60} />
      <Column grow gap={0}>
        <Small text={text(caption)} size={20} fit="shrink" />
        <Heading part={part} size={30} fit="shrink" />
      </Column>
    </Card>
  ),
);

export const TradeBuyBoatSkin = skin<TradeBuyBoat>(
  ({ Popup, Group, Row, Image, Title, Rich, Actions, ComButton }, { text }) => (
    <Popup>
      <Group height={360}>
        <Image source="FHarbour_Slipway_png" {...fill} />
        <Image part="Img_BoatIcon" width={346} height={308} horizontalCenter={20} y={22} />
        <Group left={14} top={14}>
          <Image source="FTrade_NamePlate_png" {...fill} />
          <Title part="Lbl_Name" textColor={colours.white} left={18} right={18} top={5} bottom={7} />
        </Group>
      </Group>
      <Row>
        <BoatFact part="Lbl_VolumeVal" icon="FHarbour_Crate_png" caption="harbour.hold" />
        <BoatFact part="Lbl_VelocityVal" icon="FHarbour_Speed_png" caption="harbour.speed" />
      </Row>
      <Row>
        <BoatFact part="Lbl_TimeVal" icon="FHarbour_Term_png" caption="harbour.term" />
        <BoatFact part="Lbl_Location" icon="FHarbour_Anchor_png" caption="harbour.homePort" />
      </Row>
      <Rich part="Lbl_Cost" size={36} bold textAlign="center" />
      <Group part="vipLine">
        <Group horizontalCenter={0}>
          <Image part="imgVip" source="FTrade_NamePlate_png" {...fill} />
          <Rich part="Lbl_Vip" size={26} bold left={18} right={18} top={5} bottom={7} />
        </Group>
      </Group>
      <Actions>
        <ComButton part="Btn_Left" currentState="Blue" states={{ Cash: { currentState: 'Yellow' } }} />
        <ComButton part="Btn_Right" currentState="Yellow" states={{ Cash: { visible: false } }} />
      </Actions>
    </Popup>
  ),
);

export const TradeShipCDViewSkin = skin<TradeShipCDView>(
  ({ Popup, Group, Image, Icon, Title, Body, Actions, ComButton }, { text }) => (
    <Popup>
      <Group height={360}>
        <Image source="FHarbour_Slipway_png" {...fill} />
        <Image part="imgBoat" width={346} height={308} horizontalCenter={20} y={22} />
        <Icon source="FHarbour_Crate_png" size={84} x={20} y={236} />
        <Icon source="FHarbour_Crate_png" size={64} x={96} y={254} />
      </Group>
      <Body text={text('harbour.resupplying')} textAlign="center" />
      <Title part="LblTimeVal" size={52} textColor={colours.gold} textAlign="center" />
      <Actions>
        <ComButton part="Btn_Sure" currentState="Yellow" text={text(720251)} />
      </Actions>
    </Popup>
  ),
);
