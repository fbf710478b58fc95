/*
 * Lays out the screens, popups and list rows of the purchase feature. Each skin is typed by the
 * view it serves, and its part names are the fields through which that view reaches the pieces;
 * texts and pictures that need no code are set here directly. What a row shows comes either
 * through data, from the row's own item, or through parts that its class fills. Small pieces such
 * as Prospect, Place and Treatment are shared between skins, so a change to one of them shows in
 * several screens.
 */
import { type Children, type Part, piece, skin } from '../../engine/skin/skin.ts';
import type { Group as Box } from '../../engine/display/Group.ts';
import type { Label } from '../../engine/kit/Label.ts';
import { onClanWall } from '../../ui/skins/clanWall.ts';
import { lumo } from '../../lumo.ts';
import { colours, fill, inTheEvening, outlined } from '../../ui/skins/look.ts';
import type { DiffIndustryView } from './DiffIndustryView.ts';
import type { DiffOperView } from './DiffOperView.ts';
import type { InvestOperView } from './InvestOperView.ts';
import type { PlacedRow } from './PlacedRow.ts';
import type { PurchaseCenterItem } from './PurchaseCenterItem.ts';
import type { PurchaseCenterView } from './PurchaseCenterView.ts';
import type { PurchaseClanPowerItem } from './PurchaseClanPowerItem.ts';
import type { PurchaseClanPowerView } from './PurchaseClanPowerView.ts';
import type { PurchaseHolderItem } from './PurchaseHolderItem.ts';
import type { PurchaseIndustryNewsItem } from './PurchaseIndustryNewsItem.ts';
import type { PurchaseIndustryNewsView } from './PurchaseIndustryNewsView.ts';
import type { PurchaseLimitListItem } from './PurchaseLimitListItem.ts';
import type { PurchaseLimitView } from './PurchaseLimitView.ts';
import type { PurchasePowerItem } from './PurchasePowerItem.ts';
import type { PurchasePowerView } from './PurchasePowerView.ts';
import type { PurchaseShopView } from './PurchaseShopView.ts';
import type { PurchaseTipsView } from './PurchaseTipsView.ts';
import type { TreatmentPopup } from './TreatmentPopup.ts';

/**
 * This icon and the next appear in the hub's totals and again in the figures of a single centre,
 * so that the same sums carry the same sign in both.
 */
const CASH = 'FCommon_Cash_png';
const DIVIDEND = 'FPurchase_Dividend_png';
/**
 * The building pictures in the news, 98 by 112, and in the invest popup, 84 by 96, keep this same
 * proportion of 7 to 8.
 */
const shopPicture = { width: 112, height: 128 } as const;

/**
 * The bubble gets no position here, because showTips works out its x and y from the anchor each
 * time. A constraint such as a horizontal centre would compete with that.
 */
export const PurchaseTipsSkin = skin<PurchaseTipsView>(({ Group, ProgressTip }) => (
  <Group>
    <ProgressTip part="m_pTips" currentState="st5" />
  </Group>
));

// ── The hub ──

const Total = piece<{ part: Part<PurchaseCenterView, Label>; icon: string; caption: string }, PurchaseCenterView>(
  ({ part, icon, caption }, { Column, Row, Icon, Title, Small }, { text }) => (
    <Column gap={0}>
      <Small text={text(caption)} textAlign="center" />
      <Row gap={6} horizontalAlign="center">
        <Icon source={icon} size={44} />
        <Title part={part} />
      </Row>
    </Column>
  ),
);

/**
 * Both totals are made by the same piece, whose part is typed as a label of the hub's view; the
 * names given here therefore have to match that class's fields. The list fills the page between
 * the banner and the buttons and brings its own picture and words for when it is empty.
 */
export const PurchaseCenterSkin = skin<PurchaseCenterView>(
  ({ Page, Banner, ListBox, Actions, ComButton }, { text }) => (
    <Page>
      <Banner board backdrop="FCounter_Depot_png">
        <Total part="lblInvested" icon={CASH} caption="purchase.myCash" />
        <Total part="lblDividends" icon={DIVIDEND} caption="purchase.myDividends" />
      </Banner>
      <ListBox part="box" empty={text('purchase.noCentres')} emptyPicture="FCat_Box_png" />
      <Actions paddingTop={0}>
        <ComButton part="btnNews" currentState="Blue" text={text(350140)} />
        <ComButton part="btnTreatment" currentState="Yellow" text={text('purchase.treatment')} />
      </Actions>
    </Page>
  ),
);

/**
 * Starts from the common outline and replaces its stroke and colour. Order counts when it is
 * spread: a stroke written after it wins, as in Figure, which thins it to 3.
 */
const onBay = { ...outlined, stroke: 4, strokeColor: 0x4a2038 } as const;
/**
 * The yellow of the large share figures, on the shop page and on the clans' rows. onCloth further
 * down repeats the same value, so the two have to be changed together to stay alike.
 */
const FIGURE = 0xffe27a;

/**
 * The green tag is hidden at first and appears only in the row's state named invest. The row with
 * the crown is a part of its own, so that its icon and text can be shown or hidden together. The
 * first clan's name has a fixed height and shrinks to fit, so a long name does not make the row
 * taller.
 */
export const PurchaseCenterItemSkin = skin<PurchaseCenterItem>(
  ({ ListRow, Image, Icon, Column, Row, Heading, Body, Small, Tag, Space }, { text, data }) => (
    <ListRow well marked={data((row) => row.isMine)}>
      <Image part="imgShop" {...shopPicture} />
      <Column grow gap={2}>
        <Row>
          <Heading part="lblName" size={28} grow />
          <Tag
            text={text('purchase.investedToday')}
            colour="green"
            visible={false}
            states={{ invest: { visible: true } }}
          />
        </Row>
        <Row gap={6} paddingTop={4}>
          <Small text={text('purchase.myShare')} />
          <Heading part="lblMyPower" size={24} textColor={colours.met} />
          <Space />
          <Small text={text('purchase.clanShare')} />
          <Heading part="lblClanPower" size={24} textColor={colours.met} />
        </Row>
        <Row part="leadMark" gap={6}>
          <Icon source="FPurchase_Crown_png" size={30} />
          <Body part="lblTreatment" size={21} bold grow />
        </Row>
        <Row gap={6}>
          <Small text={text('purchase.firstClan')} />
          <Body part="lblFirstClan" textColor={colours.gold} height={40} verticalAlign="middle" fit="shrink" />
          <Small part="lblFirstPower" />
        </Row>
      </Column>
    </ListRow>
  ),
);

/**
 * The dark ink for both the paper's headline and the text of its articles, which lie on the light
 * paper picture and not on the usual dark rows.
 */
const newsInk = 0x3a2a2e;

/** The trade's newspaper, with the day's picture on its front page. */
export const PurchaseIndustryNewsSkin = skin<PurchaseIndustryNewsView>(
  ({ Page, Group, Image, Label, ListBox }, { text }) => (
    <Page>
      <Group grow>
        <Image source="FPurchase_Paper_png" {...fill} />
        <Label
          text={text('purchase.paper')}
          size={54}
          bold
          textColor={newsInk}
          left={28}
          right={28}
          y={14}
          textAlign="center"
          fit="shrink"
        />
        <Image source="FPurchase_Rule_png" left={26} right={26} y={84} />
        <Image source="FCounter_News_png" width={606} height={230} x={26} y={98} />
        <ListBox
          part="box"
          left={26}
          right={26}
          top={340}
          bottom={18}
          rowSpacing={0}
          inRoom="light"
          empty={text('purchase.noNews')}
          emptyPicture="FCat_Paper_png"
        />
      </Group>
    </Page>
  ),
);

/** An article. What the player's own clan did is marked. */
export const PurchaseIndustryNewsItemSkin = skin<PurchaseIndustryNewsItem>(
  ({ Group, Image, Row, Column, Rich, Small }, { data }) => (
    <Group>
      <Image
        source="FPurchase_Marker_png"
        left={0}
        right={0}
        top={6}
        bottom={8}
        visible={data((news) => news.isMine)}
      />
      <Row left={8} right={8} top={0} gap={14} paddingTop={12} paddingBottom={14}>
        <Image source={data((news) => lumo.IconHelper.getBuildingIcon(news.center_id))} width={98} height={112} />
        <Column grow gap={4}>
          <Rich part="lblNews" textColor={newsInk} />
          <Small part="lblTime" size={20} />
        </Column>
      </Row>
      <Image source="FPurchase_Rule_png" left={0} right={0} bottom={0} />
    </Group>
  ),
);

// ── One centre ──

const Prospect = piece<object, PurchaseShopView | InvestOperView>((_, { Row, Heading }) => (
  <Row horizontalAlign="center" gap={5}>
    <Heading part="lblRate" size={24} />
    <Heading part="lblGain" size={24} textColor={colours.met} />
  </Row>
));

/** What the player's share has cost or brought. */
const Figure = piece<{ part: Part<PurchaseShopView, Label>; icon: string; caption: string }, PurchaseShopView>(
  ({ part, icon, caption }, { Row, Icon, Label }, { text }) => (
    <Row gap={10}>
      <Icon source={icon} size={36} />
      <Label text={text(caption)} {...onBay} stroke={3} size={22} fit="shrink" grow />
      <Label part={part} {...onBay} size={26} />
    </Row>
  ),
);

/**
 * The disc's size follows from ShareDisc: a radius of 78 and a rim of 5 make 166 across, and the
 * depth of 12 makes 178 down, so a change there has to be repeated here. In that group the order
 * of the children is the order of painting, which puts the head on top of the disc; it takes no
 * touches. The slider stands at the bottom of a taller group, leaving space above it. The labels
 * for the rate and the gain come from Prospect.
 */
export const PurchaseShopSkin = skin<PurchaseShopView>(
  (
    {
      Page,
      Banner,
      Title,
      Stat,
      Card,
      Column,
      ShareDisc,
      RoleHead,
      Body,
      Label,
      Rich,
      Group,
      Image,
      SelectProgress,
      Actions,
      ComButton,
    },
    { text },
  ) => (
    <Page>
      <Banner backdrop="FClanRoom_Depot_png" parts={{ picture: 'imgShop' }} pictureSize={184} pictureWidth={175}>
        <Title part="lblTitle" fit="shrink" />
        <Stat bare part="lblTotalCash" caption={text('purchase.totalCash')} />
        <Stat bare part="lblTotalSales" caption={text('purchase.totalSales')} />
        <Stat bare part="lblTotalDividends" caption={text('purchase.totalDividends')} />
      </Banner>
      <Group height={210}>
        <Image source="FPurchase_Holding_png" />
        <ShareDisc part="disc" x={40} y={14} width={166} height={178} />
        <RoleHead part="head" x={77} y={49} scaleX={0.7} scaleY={0.7} touchEnabled={false} />
        <Column left={248} right={26} verticalCenter={-4} gap={0}>
          <Label text={text('purchase.myShare')} {...onBay} size={22} />
          <Rich part="lblRatio" size={40} bold textColor={FIGURE} recolour={inTheEvening} />
          <Figure part="lblMyCash" icon={CASH} caption="purchase.myCash" />
          <Figure part="lblMyDividends" icon={DIVIDEND} caption="purchase.myDividends" />
          <Figure part="lblClanPower" icon="FPurchase_Crown_png" caption="purchase.clanShare" />
        </Column>
      </Group>
      <Card column look="gold">
        <Stat bare part="lblRoom" caption={text('purchase.room')} textColor={colours.gold} />
        <Group height={122}>
          <SelectProgress part="slider" horizontalCenter={0} bottom={0} />
        </Group>
        <Prospect />
      </Card>
      <Body
        text={text('purchase.howItWorks')}
        size={22}
        textColor={colours.soft}
        textAlign="center"
        verticalAlign="middle"
        height={66}
      />
      <Actions paddingTop={0}>
        <ComButton part="btnInvest" currentState="Yellow" text={text(350162)} />
      </Actions>
    </Page>
  ),
);

/**
 * Offers fixed stops in place of the shop page's slider. It uses the same Prospect piece, so
 * InvestOperView needs the fields lblRate and lblGain just as PurchaseShopView does, and a
 * restyled forecast changes in both.
 */
export const PurchaseInvestSkin = skin<InvestOperView>(
  ({ Popup, Banner, Image, Heading, CoinProgress, Actions, ComButton }, { text }) => (
    <Popup>
      <Banner board="popup" backdrop="FCounter_Depot_png" gap={4}>
        <Image part="imgShop" width={84} height={96} />
        <Heading part="lblName" textAlign="center" />
      </Banner>
      <CoinProgress part="stops" />
      <Prospect />
      <Actions>
        <ComButton part="btnInvest" currentState="Yellow" text={text('purchase.invest')} />
      </Actions>
    </Popup>
  ),
);

/**
 * A medal picture with the number over it, both centred in the same square of 64. It is typed by
 * PlacedRow, whose fields it fills, so rows derived from that class can include it without
 * declaring the parts again.
 */
const Place = piece<object, PlacedRow<unknown>>((_, { Group, Image, Label }) => (
  <Group width={64} height={64}>
    <Image part="imgRank" {...fill} />
    <Label part="lblRank" size={26} {...outlined} horizontalCenter={0} verticalCenter={0} />
  </Group>
));

/**
 * The wall picture fills the group and the list lies over it, because later children are painted
 * on top. The top, bottom and row spacing are written after the shared wall settings and so take
 * precedence over them.
 */
export const PurchaseClanPowerViewSkin = skin<PurchaseClanPowerView>(
  ({ Page, Banner, Body, Group, Image, ListBox, Actions, ComButton }, { text }) => (
    <Page>
      <Banner board backdrop="FCounter_Leaders_png">
        <Body text={text('purchase.clansHint')} size={22} textAlign="center" />
      </Banner>
      <Group grow>
        <Image source="FClanList_Stones_png" {...fill} />
        <ListBox
          part="box"
          {...onClanWall}
          top={22}
          bottom={22}
          rowSpacing={23}
          empty={text('purchase.noClans')}
          emptyPicture="FCat_Cup_png"
        />
      </Group>
      <Actions paddingTop={0}>
        <ComButton part="btnTreatment" currentState="Yellow" text={text('purchase.treatment')} />
      </Actions>
    </Page>
  ),
);

/** A clan's colours, golden for the player's own, with its place and its share. */
export const PurchaseClanPowerItemSkin = skin<PurchaseClanPowerItem>(
  ({ Group, Image, Icon, Column, Label }, { text, data }) => (
    <Group width={638} height={132}>
      <Image source={data((row) => `FClanList_Colours${row.clanId === lumo.ClanInfo.ClanId ? 'Own' : ''}_png`)} />
      <Icon part="imgEmblem" source={data((row) => row.icon)} size={114} x={66} y={7} />
      <Group x={26} y={8}>
        <Place />
      </Group>
      <Label
        text={data((row) => row.name)}
        size={30}
        {...outlined}
        stroke={4}
        lineSpacing={0}
        verticalAlign="middle"
        left={192}
        right={210}
        top={10}
        bottom={14}
        fit="auto"
        maxLines={2}
      />
      <Column width={142} right={58} verticalCenter={-3} gap={0}>
        <Label text={text(350132)} size={24} bold textColor={colours.white} textAlign="center" />
        <Label
          text={data((row) => row.power)}
          size={46}
          {...outlined}
          textColor={FIGURE}
          textAlign="center"
          fit="shrink"
        />
      </Column>
    </Group>
  ),
);

/**
 * Only the list is a part here; the banner's hint is fixed text. Each row is drawn by
 * PurchasePowerItemSkin below.
 */
export const PurchasePowerSkin = skin<PurchasePowerView>(({ Page, Banner, Heading, ListBox }, { text }) => (
  <Page>
    <Banner board backdrop="FCounter_Holders_png">
      <Heading text={text('purchase.investorsHint')} size={26} textAlign="center" />
    </Banner>
    <ListBox part="box" empty={text('purchase.noInvestors')} emptyPicture="FCat_Safe_png" />
  </Page>
));

/**
 * The part is the whole group, so hiding a badge takes its picture and caption with it, and a tap
 * on either counts as a tap on the badge. The power's number chooses the picture: power 2 shows
 * FPurchase_Power2_png.
 */
const Badge = piece<{ part?: Part<PurchasePowerItem, Box>; power: number; caption: number }, PurchasePowerItem>(
  ({ part, power, caption }, { Group, Image, Label }, { text }) => (
    <Group part={part} width={42} height={60}>
      <Image source={`FPurchase_Power${power}_png`} x={1} y={6} />
      <Label text={text(caption)} size={20} bold textColor={colours.white} horizontalCenter={0} verticalCenter={-3} />
    </Group>
  ),
);

/**
 * The player's own row is recognised by comparing its rid with his RoleID. The four badges stand
 * in the order of their powers, but the caption ids do not run in step: power 2 takes 350222 and
 * power 3 takes 350221. All four are always laid out here, and the row's class decides which are
 * visible.
 */
export const PurchasePowerItemSkin = skin<PurchasePowerItem>(
  ({ Card, RoleHead, Column, Row, Heading, Small, Rich }, { data }) => (
    <Card gap={12} marked={data((row) => row.rid === lumo.RoleData.RoleID)}>
      <Place />
      <RoleHead part="head" scaleX={0.72} scaleY={0.72} />
      <Column grow gap={0}>
        <Row gap={5}>
          <Heading part="lblName" />
          <Small part="lblLevel" />
        </Row>
        <Row gap={0} minHeight={44}>
          <Rich part="lblRate" grow />
          <Badge part="badgeAbsolute" power={1} caption={350220} />
          <Badge part="badgeFirst" power={2} caption={350222} />
          <Badge part="badgeHolder" power={3} caption={350221} />
          <Badge part="badgeTen" power={4} caption={350223} />
        </Row>
        <Rich part="lblClan" size={20} />
      </Column>
    </Card>
  ),
);

/**
 * Shows the picture of power 3 alone, without the caption that the same picture carries as a badge
 * in the investors' rows.
 */
export const PurchaseHolderItemSkin = skin<PurchaseHolderItem>(({ Group, Image }) => (
  <Group>
    <Image source="FPurchase_Power3_png" />
  </Group>
));

// ── Treatment and restriction ──

const Treatment = piece<{ children: Children }, TreatmentPopup>(
  ({ children }, { Popup, Card, Row, Icon, Rich, Actions, ComButton }, { text }) => {
    // Builds one line of the card, an icon with a text beside it. The part is limited to the three
    // names that TreatmentPopup fills on creation, so a misspelt one is caught by the type check.
    const effect = (part: 'lblOurs' | 'lblTheirs' | 'lblSpan', icon: string) => (
      <Row>
        <Icon source={icon} size={44} />
        <Rich part={part} grow />
      </Row>
    );
    // What the caller puts inside Treatment comes first, above the card. That lets each popup
    // bring its own banner while the three effects and the button stay the same in both.
    return (
      <Popup>
        {children}
        <Card column gap={14}>
          {effect('lblOurs', 'FPurchase_Cheaper_png')}
          {effect('lblTheirs', 'FPurchase_Dearer_png')}
          {effect('lblSpan', 'FPurchase_Clock_png')}
        </Card>
        <Actions>
          <ComButton part="btnOpen" currentState="Yellow" text={text(350153)} />
        </Actions>
      </Popup>
    );
  },
);

/**
 * Adds only the banner for a single centre. Its two parts are the ones showSubject writes to, so
 * they must keep these names; the rest of the popup comes from Treatment.
 */
export const PurchaseDiffViewSkin = skin<DiffOperView>(({ Banner, Image, Heading }) => (
  <Treatment>
    <Banner board="popup" backdrop="FCounter_Depot_png" gap={4}>
      <Image part="imgSubject" width={66} height={76} />
      <Heading part="lblSubject" size={24} textAlign="center" />
    </Banner>
  </Treatment>
));

/**
 * The subject here is a whole industry, so a square icon takes the place of the building's picture
 * under the same part name, and showSubject works unchanged. The extra line lblCentres sits
 * between the banner and the card and belongs to DiffIndustryView, not to the shared base.
 */
export const DiffIndustrySkin = skin<DiffIndustryView>(({ Banner, Icon, Heading, Body }) => (
  <Treatment>
    <Banner board="popup" backdrop="FCounter_Depot_png" gap={4}>
      <Icon part="imgSubject" size={84} />
      <Heading part="lblSubject" size={24} textAlign="center" />
    </Banner>
    <Body part="lblCentres" textColor={colours.gold} textAlign="center" />
  </Treatment>
));

/**
 * The search field has its left and right set to null, so that its width comes from growing within
 * the row beside the button. The wall picture and the list are stacked in one group as on the
 * clans' page, with the picture first so that it stays behind. The empty text speaks of a search
 * without a match.
 */
export const PurchaseLimitSkin = skin<PurchaseLimitView>(
  ({ Page, Banner, Row, Group, Image, Field, Body, ListBox, Actions, ComButton }, { text }) => (
    <Page>
      <Banner backdrop="FClanRoom_Depot_png" presenter="Officer" picture="FPurchase_Shut_png" pictureSize={104}>
        <Body text={text('purchase.restrictHint')} />
      </Banner>
      <Row>
        <Field part="inputName" prompt={text(350172)} height={64} left={null} right={null} grow />
        <ComButton part="btnSearch" currentState="SBlue" text={text(350173)} />
      </Row>
      <Group grow>
        <Image source="FClanList_Stones_png" {...fill} />
        <ListBox part="box" {...onClanWall} empty={text('purchase.noSuchClan')} emptyPicture="FCat_Glass_png" />
      </Group>
      <Actions paddingTop={0}>
        <ComButton part="btnRestrict" currentState="Yellow" text={text(350176)} />
      </Actions>
    </Page>
  ),
);

/**
 * Takes no account of the colour it is given: whatever colours the markup of the president's or
 * the members' line asks for, they come out in this one yellow, which stands out on the cloth.
 */
const onCloth = () => 0xffe27a;

/** A clan's colours; whoever is to be shut out gets the sign over its emblem. */
export const PurchaseLimitListItemSkin = skin<PurchaseLimitListItem>(
  ({ Group, Image, Icon, Column, Row, Label, Rich }) => (
    <Group width={638} height={132}>
      <Group part="ContentGroup" {...fill}>
        <Image source="FClanList_Colours_png" />
        <Icon part="imgEmblem" size={114} x={34} y={7} />
        <Icon
          source="FPurchase_Shut_png"
          size={102}
          x={40}
          y={13}
          visible={false}
          states={{ selected: { visible: true } }}
        />
        <Column left={166} right={56} verticalCenter={-1} gap={0}>
          <Label part="lblName" size={32} {...outlined} stroke={4} fit="shrink" />
          <Row gap={8}>
            <Icon source="FPurchase_Crown_png" size={34} />
            <Rich part="lblPresident" size={26} bold recolour={onCloth} grow />
          </Row>
          <Rich part="lblMembers" size={26} bold recolour={onCloth} />
        </Column>
      </Group>
    </Group>
  ),
);
