import { skin } from '../../engine/skin/skin.ts';
import { colours, fill, onPlate, outlined } from '../../ui/skins/look.ts';
import { LedgerLine } from '../ledger.tsx';
import type { ClanCarDonationItem } from './ClanCarDonationView.ts';
import type { ClanDonationBagView } from './ClanDonationBagView.ts';
import type { ClanDonationLogItem } from './ClanDonationLogItem.ts';
import type { ClanDrawingDonationView, ClanGoodsItem } from './ClanDrawingDonationView.ts';
import type { ClanGoldDonationView } from './ClanGoldDonationView.ts';

export const ClanGoldDonationSkin = skin<ClanGoldDonationView>(
  (
    {
      Page,
      Group,
      Image,
      FrameImage,
      Card,
      Row,
      Body,
      Small,
      Heading,
      Rich,
      Icon,
      Meter,
      ListBox,
      SelectProgress,
      ComButton,
    },
    { text },
  ) => (
    <Page gap={10}>
      <Group height={346}>
        <Image source="FClanTreasury_Offering_png" {...fill} />
        <Group left={12} right={12} top={12} minHeight={68}>
          <FrameImage source="FCommon_ListItemBg_png" {...fill} />
          <Body
            part="lblIntro"
            size={21}
            lineSpacing={0}
            left={14}
            right={14}
            top={4}
            bottom={9}
            textAlign="center"
            verticalAlign="middle"
            fit="auto"
          />
        </Group>
        {/* It shines in the cellar's free niche. */}
        <Group part="linkExchange" x={450} y={96} width={164} height={194} touchEnabled>
          <Icon source="FCommon_Silver_png" size={116} horizontalCenter={0} />
          <Group left={0} right={0} bottom={0} height={76}>
            <FrameImage source="FCommon_ListItemBg_png" {...fill} />
            <Heading
              text={text('clanDonation.toExchange')}
              size={23}
              underline
              lineSpacing={0}
              left={10}
              right={10}
              top={4}
              bottom={10}
              textAlign="center"
              verticalAlign="middle"
              fit="wrap"
            />
          </Group>
        </Group>
      </Group>
      <Card column>
        <Meter part="bar" bare caption={text(321111)} />
        <Row>
          <Rich part="lblAddition" size={21} grow />
          <Icon part="btnHelp" source="FCommon_Help_png" size={52} />
        </Row>
        <Small part="lblHelp" visible={false} />
      </Card>
      <Card column look="gold">
        <Group height={126}>
          <Heading
            part="lblLimit"
            text={text(321182)}
            size={24}
            textColor={colours.unmet}
            left={0}
            right={0}
            top={12}
            textAlign="center"
          />
          <SelectProgress part="slider" horizontalCenter={0} bottom={0} />
        </Group>
        <ComButton part="btnDonate" currentState="Yellow" text={text(300809)} />
      </Card>
      <ListBox part="log" rowSpacing={0} empty={text('clanDonation.noLog')} emptyPicture="FCat_Safe_png" />
    </Page>
  ),
);

export const ClanDonationLogItemSkin = skin<ClanDonationLogItem>(({ ItemIcon, Rich, Small }) => (
  <LedgerLine>
    <ItemIcon part="icon" scaleX={0.6} scaleY={0.6} />
    <Rich part="lblLine" size={23} grow />
    <Small part="lblDate" size={20} />
  </LedgerLine>
));

/** The keeper of the clan's warehouse takes what is given away, and says what it is good for. */
export const ClanDrawingDonationSkin = skin<ClanDrawingDonationView>(
  ({ Page, Group, Image, Column, Row, Body, Heading, Icon, ListBox }, { text }) => (
    <Page>
      <Group height={176}>
        <Image source="FClanRoom_Depot_png" {...fill} top={20} />
        <Image source="FHost_Foreman_png" width={200} height={211} x={4} bottom={0} />
        <Image part="imgGifts" width={104} height={104} x={140} bottom={4} />
        <Group left={252} right={14} top={30} bottom={12}>
          <Image source="FCommon_Bubble_png" {...fill} />
          <Image source="FCommon_BubbleTail_png" x={2} y={36} rotation={90} />
          <Column left={18} right={14} top={10} gap={0}>
            <Body part="lblIntro" size={23} lineSpacing={0} />
            <Row part="linkTitle" gap={6} height={60} touchEnabled>
              <Icon source="FClanEconomy_Points_png" size={40} />
              <Heading text={text('clanDonation.toTitle')} size={26} underline />
            </Row>
          </Column>
        </Group>
      </Group>
      <ListBox part="goods" />
    </Page>
  ),
);

export const ClanGoodsItemSkin = skin<ClanGoodsItem>(
  ({ ListRow, Group, ItemIcon, Space, Title, Heading, Small, ComButton }, { text }) => (
    <ListRow well column width={212} height={346} gap={0}>
      <Group width={180} height={143}>
        <ItemIcon part="icon" scaleX={1.1} scaleY={1.1} x={18} y={0} />
        <Title part="lblCount" {...outlined} stroke={5} size={40} right={0} bottom={0} />
      </Group>
      <Heading
        part="lblName"
        size={23}
        lineSpacing={-2}
        height={52}
        textAlign="center"
        verticalAlign="middle"
        maxLines={2}
      />
      <Heading part="lblHonour" size={26} textColor={colours.met} textAlign="center" fit="shrink" />
      <Small part="lblTime" size={20} textAlign="center" fit="shrink" />
      <Space />
      <ComButton part="btnDonate" currentState="SYellow" text={text(321251)} />
    </ListRow>
  ),
);

export const ClanCarDonationItemSkin = skin<ClanCarDonationItem>(
  ({ ListRow, Group, Image, Column, Heading, Small, Space, ComButton }, { text }) => (
    <ListRow well height={292} gap={10}>
      <Group width={384} height={260}>
        <Image source="FMainRole_CarStand_png" {...fill} />
        <Image part="imgCar" width={360} height={208} horizontalCenter={0} y={20} />
      </Group>
      <Column grow gap={4}>
        <Heading part="lblName" size={32} textAlign="center" fit="shrink" />
        <Group height={60}>
          <Image source="FCommon_Pill_png" tint={0xffc53d} {...fill} />
          <Heading part="lblHonour" size={28} textColor={colours.onYellow} {...onPlate(0)} fit="shrink" />
        </Group>
        <Small part="lblAddition" textAlign="center" fit="shrink" />
        <Small part="lblTime" textAlign="center" fit="shrink" />
        <Space />
        <ComButton part="btnDonate" currentState="Yellow" text={text(321351)} />
      </Column>
    </ListRow>
  ),
);

export const LoneCarDonationSkin = skin<ClanCarDonationItem>(
  ({ ListRow, Group, Image, Row, Column, Heading, Icon, Small, ComButton }, { text }) => (
    <ListRow column well height={680} gap={16}>
      <Group width={632} height={400}>
        <Image source="FClanShowroom_Welcome_png" {...fill} />
        <Image part="imgCar" width={416} height={240} horizontalCenter={0} y={134} />
      </Group>
      <Row>
        <Column grow gap={2}>
          <Heading part="lblName" size={38} fit="shrink" />
          <Small part="lblAddition" size={24} fit="shrink" />
          <Small part="lblTime" size={24} fit="shrink" />
        </Column>
        <Icon source="FClanEconomy_Points_png" size={72} />
        <Heading part="lblHonour" size={40} textColor={colours.gold} />
      </Row>
      <ComButton part="btnDonate" currentState="Yellow" text={text(321351)} />
    </ListRow>
  ),
);

export const ClanDonationBagSkin = skin<ClanDonationBagView>(
  (
    { Popup, Group, Banner, Row, ItemIcon, Title, Body, Heading, Rich, SelectProgress, Actions, ComButton },
    { text },
  ) => (
    <Popup>
      <Banner board="popup" backdrop="FCounter_Store_png">
        <Row horizontalAlign="center">
          <ItemIcon part="icon" />
        </Row>
      </Banner>
      <Title part="lblName" textAlign="center" />
      <Body part="lblDescription" textAlign="center" />
      <Heading part="lblHeld" size={24} textAlign="center" />
      <Rich part="lblMessage" textAlign="center" />
      <Group part="quantity" height={130}>
        <SelectProgress part="slider" width={540} horizontalCenter={0} bottom={0} />
      </Group>
      <Actions>
        <ComButton part="btnBuy" currentState="Blue" text={text(730124)} />
        <ComButton part="btnAction" currentState="Yellow" />
      </Actions>
    </Popup>
  ),
);
