import { type Bound, type Children, piece, skin } from '../../engine/skin/skin.ts';
import { cast, colours, fill, onPlate } from '../../ui/skins/look.ts';
import type { AmountTab } from './AmountTab.ts';
import type { CompanyCapitalPanel } from './CompanyCapitalPanel.ts';
import type { CompanyDividendPanel } from './CompanyDividendPanel.ts';
import { CompanyHolderListItem } from './CompanyHolderListItem.ts';
import type { CompanyStockPanel } from './CompanyStockPanel.ts';
import { PIE, type SliceLabel } from './SharePie.ts';

export const CompanyStockSkin = skin<CompanyStockPanel>(
  ({ Page, Group, Image, FrameImage, Row, Icon, Title, Heading, SharePie, ListBox, Actions, ComButton }, { text }) => (
    <Page gap={8} room="FRoom_Office_png">
      <Group height={436}>
        <FrameImage source="FCommon_Inset_png" {...fill} />
        <Image source="FCommon_Halo_png" width={380} height={380} horizontalCenter={0} y={62} />
        <Row gap={10} horizontalCenter={0} top={12}>
          <Heading text={text('company.marketValue')} textColor={colours.heading} size={24} />
          <Icon source="FCommon_Cash_png" size={38} />
          <Title part="MarketValue" text="0" textColor={colours.gold} />
          <Icon part="btn_desc" source="FCommon_Help_png" size={44} touchEnabled />
        </Row>
        <SharePie part="m_pCircelRect" width={2 * PIE.radius} height={2 * PIE.radius} horizontalCenter={0} y={116} />
      </Group>
      <ListBox
        inRoom="light"
        part="m_pListView"
        rowClass={CompanyHolderListItem}
        rowSpacing={6}
        empty={text('company.holders.empty')}
        emptyPicture="FCat_Safe_png"
      />
      <Actions>
        <ComButton part="m_pCapitalBtn" currentState="Blue" text={text(402299)} />
        <ComButton part="m_pDividendBtn" currentState="Yellow" text={text(402259)} />
      </Actions>
    </Page>
  ),
);

/** The coloured edge faces the pie. */
const sliceLabel = (inset: { left: number; right: number }) =>
  skin<SliceLabel>(({ Group, Image, Column, Label }) => (
    <Group width={PIE.labelWidth} height={PIE.labelHeight}>
      <Image part="plate" source="FCompanyFinance_Label_png" {...fill} />
      <Image source="FCompanyFinance_Label_png" {...inset} top={2} bottom={2} />
      <Column gap={0} left={inset.left + 3} right={inset.right + 3} verticalCenter={0}>
        <Label part="caption" size={23} fit="shrink" textAlign="center" />
        <Label part="figure" size={28} bold fit="shrink" textAlign="center" />
      </Column>
    </Group>
  ));

export const CompanyStockPercentSkin = sliceLabel({ left: 10, right: 2 });
export const CompanyStockPercentLeftSkin = sliceLabel({ left: 2, right: 10 });

export const CompanyHoldersItemSkin = skin<CompanyHolderListItem>(
  ({ Group, Image, Row, Column, RoleHead, Heading, Small, Rich, Meter }, { text }) => (
    <Group>
      <Image part="bgImg" {...fill} />
      <Row gap={14} left={14} right={18} top={10} bottom={10}>
        <RoleHead part="RoleHead" scaleX={0.66} scaleY={0.66} />
        <Column grow gap={2}>
          <Row gap={10}>
            <Heading part="CompanyName" size={24} maxLines={3} />
            <Small part="CompanyLevel" />
          </Row>
          <Row gap={8}>
            <Small part="HasStock" text={text(400307)} />
            <Meter part="m_pProgressBar" bare slim grow />
            <Heading part="lblShare" size={26} width={100} textAlign="right" />
          </Row>
        </Column>
        <Column width={140} gap={2}>
          <Small part="StockWorth" textAlign="right" />
          <Rich part="StockWorthNumber" bold size={24} textColor={colours.gold} textAlign="right" />
        </Column>
        <Group part="grpStage" width={112} height={38}>
          <Image part="CompanyStageBg" {...fill} />
          <Heading part="CompanyStage" size={20} {...onPlate(8)} right={18} />
        </Group>
      </Row>
    </Group>
  ),
);

/** The lower part of both tabs. What it holds stands above the countdown. */
const Choice = piece<{ action: Bound<string>; children?: Children; waiting?: Children }, AmountTab>(
  (
    { action, children, waiting },
    { Column, Row, Group, Image, Icon, ListBox, SelectProgress, Countdown, ComButton },
    { text },
  ) => (
    <Column grow gap={10}>
      <ListBox
        inRoom="light"
        part="m_pListView"
        rowClass={CompanyHolderListItem}
        rowSpacing={6}
        empty={text('company.holders.empty')}
        emptyPicture="FCat_Safe_png"
      />
      <Group height={236}>
        <Image source="FCompanyFinance_Counter_png" {...fill} />
        <Column gap={12} left={24} right={24} verticalCenter={0}>
          {children}
          <Column part="group_time" gap={12}>
            {waiting}
            <Row horizontalAlign="center">
              <Icon source="FCommon_TimeSign_png" size={48} />
              <Countdown part="lbl_cdTime" size={44} textColor={colours.gold} />
            </Row>
          </Column>
          <Group part="grpSlider" height={120}>
            <SelectProgress part="m_pSelectProgress" horizontalCenter={0} bottom={0} />
          </Group>
          <ComButton part="m_pDoBtn" currentState="Yellow" text={action} width={320} />
        </Column>
      </Group>
    </Column>
  ),
);

/** What the tab is about, under its name. */
const Head = piece<{ source: string; title: Bound<string>; intro: Bound<string>; children?: Children }, AmountTab>(
  ({ source, title, intro, children }, { Column, Group, Image, Row, Title, Body }) => (
    <Column gap={4}>
      <Group height={256}>
        <Image source={source} left={-16} right={-16} top={-16} height={272} />
        <Row gap={10} horizontalAlign="center" left={0} right={0} top={-8}>
          <Title text={title} {...cast()} size={42} stroke={6} />
          {children}
        </Row>
      </Group>
      <Body text={intro} bold textAlign="center" />
    </Column>
  ),
);

export const CompanyDividendSkin = skin<CompanyDividendPanel>(({ Page, Icon, Body }, { text }) => (
  <Page gap={8} room="FRoom_OfficeWalls_png">
    <Head
      source="FCompanyFinance_Harvest_png"
      title={text('company.dividend.title')}
      intro={text('company.dividend.intro')}
    >
      <Icon part="imgTips" source="FCommon_Help_png" size={48} touchEnabled />
    </Head>
    <Choice
      action={text(400302)}
      waiting={<Body part="tip_Label" text={text('company.dividend.wait')} textAlign="center" />}
    />
  </Page>
));

export const CompanyCapitalSkin = skin<CompanyCapitalPanel>(({ Page, Body }, { text }) => (
  <Page gap={8} room="FRoom_OfficeWalls_png">
    <Head
      source="FCompanyFinance_LiftOff_png"
      title={text('company.capital.title')}
      intro={text('company.capital.intro')}
    />
    <Choice action={text(400501)}>
      <Body part="ShadeLabel" textAlign="center" />
    </Choice>
  </Page>
));
