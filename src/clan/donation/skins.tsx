import { skin } from '../../engine/skin/skin.ts';
import { cast, colours, fill, outlined } from '../../ui/skins/look.ts';
import { LedgerLine } from '../ledger.tsx';
import type { ClanCarDonationItem } from './ClanCarDonationView.ts';
import type { ClanDonationBagView } from './ClanDonationBagView.ts';
import type { ClanDonationLogItem } from './ClanDonationLogItem.ts';
import type { ClanDrawingDonationView, ClanGoodsItem } from './ClanDrawingDonationView.ts';
import type { ClanGoldDonationView } from './ClanGoldDonationView.ts';

export const ClanGoldDonationSkin = skin<ClanGoldDonationView>(
  (
    { Page, Group, Image, Card, Row, Body, Small, Heading, Rich, Icon, Meter, ListBox, SelectProgress, ComButton },
    { text },
  ) => (
    <Page gap={10}>
      <Group height={346}>
        <Image source="FClanTreasury_Offering_png" {...fill} />
        <Body
          part="lblIntro"
          size={20}
          textColor={colours.white}
          lineSpacing={0}
          left={20}
          right={20}
          top={4}
          height={56}
          textAlign="center"
          verticalAlign="middle"
          fit="auto"
        />
        {/* It shines in the cellar's free niche. */}
        <Group part="linkExchange" x={452} y={92} width={156} height={190} touchEnabled>
          <Icon source="FCommon_Silver_png" size={104} horizontalCenter={0} />
          <Heading
            text={text('clanDonation.toExchange')}
            {...cast(0x2a1c63)}
            size={24}
            underline
            lineSpacing={0}
            left={0}
            right={0}
            y={112}
            textAlign="center"
            fit="wrap"
          />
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

/** The keeper of the clan's warehouse takes what is given away. */
export const ClanDrawingDonationSkin = skin<ClanDrawingDonationView>(
  ({ Page, Banner, Row, Body, Heading, Icon, ListBox }, { text }) => (
    <Page>
      <Banner
        backdrop="FClanRoom_Depot_png"
        presenter="Foreman"
        parts={{ picture: 'imgGifts' }}
        pictureSize={80}
        height={172}
        gap={0}
      >
        <Body part="lblIntro" size={23} lineSpacing={0} />
        <Row part="linkTitle" gap={6} height={52} touchEnabled>
          <Icon source="FClanEconomy_Points_png" size={36} />
          <Heading text={text('clanDonation.toTitle')} size={25} underline />
        </Row>
      </Banner>
      <ListBox part="goods" />
    </Page>
  ),
);

export const ClanGoodsItemSkin = skin<ClanGoodsItem>(
  ({ ListRow, Group, ItemIcon, Space, Title, Heading, Small, ComButton }, { text }) => (
    <ListRow well column width={212} height={350} gap={0}>
      <Group width={180} height={150}>
        <ItemIcon part="icon" scaleX={1.15} scaleY={1.15} x={15} y={0} />
        <Title part="lblCount" {...outlined} stroke={5} size={40} right={0} bottom={0} />
      </Group>
      <Heading part="lblName" size={23} height={56} textAlign="center" verticalAlign="middle" maxLines={2} />
      <Heading part="lblHonour" size={26} textColor={colours.met} textAlign="center" fit="shrink" />
      <Small part="lblTime" textAlign="center" fit="shrink" />
      <Space />
      <ComButton part="btnDonate" currentState="SYellow" text={text(321251)} />
    </ListRow>
  ),
);

export const ClanCarDonationItemSkin = skin<ClanCarDonationItem>(
  ({ ListRow, Group, Image, Space, Heading, Body, Small, ComButton }, { text }) => (
    <ListRow well column width={322} height={412} gap={2}>
      <Group width={262} height={160}>
        <Image source="FMainRole_CarStand_png" {...fill} />
        <Image part="imgCar" width={225} height={130} horizontalCenter={0} y={10} />
      </Group>
      <Heading part="lblName" textAlign="center" />
      <Body part="lblHonour" textColor={colours.met} textAlign="center" />
      <Small part="lblAddition" textAlign="center" />
      <Small part="lblTime" textAlign="center" />
      <Space />
      <ComButton part="btnDonate" currentState="SYellow" text={text(321351)} />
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
