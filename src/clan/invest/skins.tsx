/*
 * Lays out the investment pages and their rows. Each skin is typed by the view or row it serves,
 * and its part names are the fields that class writes to, so neither can be renamed alone. The
 * pages share the tree picture or the counter backdrop. Texts set here are fixed captions, while
 * the parts without text wait for the view.
 */
import { type Children, piece, skin } from '../../engine/skin/skin.ts';
import { colours, fill } from '../../ui/skins/look.ts';
import { LedgerLine, LedgerPage } from '../ledger.tsx';
import type { ClanInvestedItem, ClanInvestedList } from './ClanInvestedList.ts';
import type { ClanInvestedLog, ClanInvestedLogItem } from './ClanInvestedLog.ts';
import type { ClanInvestIntroView } from './ClanInvestIntroView.ts';
import type { ClanInvestSelect, ClanInvestSelectItem } from './ClanInvestSelect.ts';

/**
 * Behind the banner of both lists, the investments and the members to choose from.
 */
const COUNTER = 'FCounter_Bourse_png';

/** The tree on which investments grow, with what is to be said of them beside it. */
const MoneyTree = piece<{ children?: Children }, object>(({ children }, { Group, Image, Card }) => (
  <Group height={250}>
    <Image source="FClanTreasury_Tree_png" {...fill} />
    {children ? (
      <Card column gap={10} left={318} right={16} verticalCenter={0}>
        {children}
      </Card>
    ) : (
      <Image source="FCat_Sprout_png" width={300} height={229} x={320} y={6} />
    )}
  </Group>
));

/**
 * The list has no row class here, because the view picks one by the number of entries at each
 * refresh. The texts around lblCash stay put; the view writes the sums as one string, invested and
 * limit parted by a slash.
 */
export const ClanInvestedListSkin = skin<ClanInvestedList>(
  ({ Page, Banner, Stat, Body, Heading, ListBox, Actions, ComButton }, { text }) => (
    <Page>
      <Banner board backdrop={COUNTER} gap={6}>
        <Stat bare part="lblCount" caption={text(360101)} />
        <Body text={text(360102)} size={24} textColor={colours.heading} />
        <Heading part="lblCash" textAlign="right" fit="shrink" />
        <Stat bare part="lblDividend" caption={text(360103)} textColor={colours.met} />
      </Banner>
      <ListBox part="investments" empty={text('clanInvest.none')} emptyPicture="FCat_Sprout_png" />
      <Actions>
        <ComButton part="btnInvest" currentState="Yellow" text={text(360200)} />
      </Actions>
    </Page>
  ),
);

/**
 * tagPending and grpDividend stand side by side in the layout, but the row shows one at a time.
 * The dividend's caption sits inside the group, so it disappears along with the figure.
 */
export const ClanInvestedItemSkin = skin<ClanInvestedItem>(
  ({ PlayerRow, Row, Column, Body, Small, Heading, Icon, Tag }, { text }) => (
    <PlayerRow
      parts={{ head: 'head', name: 'lblName', detail: 'lblPost' }}
      below={
        <Row gap={6}>
          <Body text={text(360106)} />
          <Icon source="FCommon_Cash_png" size={30} />
          <Heading part="lblCash" size={24} />
        </Row>
      }
    >
      <Tag part="tagPending" text={text(360108)} />
      <Column part="grpDividend" gap={2}>
        <Small text={text(360107)} textAlign="right" />
        <Heading part="lblDividend" textColor={colours.met} textAlign="right" />
      </Column>
    </PlayerRow>
  ),
);

/**
 * Spread into both sums of the large layout to keep them alike. Without "as const" the type of fit
 * would widen from 'shrink' to any string.
 */
const money = { size: 46, fit: 'shrink' } as const;

/** Whom the clan has invested in, under the tree that grows of it. */
export const LoneInvestedSkin = skin<ClanInvestedItem>(
  ({ ListRow, Group, Image, Icon, RoleHead, Row, Column, Body, Title, Tag }, { text }) => (
    <ListRow column well height={490} gap={12}>
      <Group width={632} height={240}>
        <Image source="FClanTreasury_Tree_png" {...fill} />
        <RoleHead part="head" scaleX={1.4} scaleY={1.4} x={372} y={28} />
      </Group>
      <Title part="lblName" size={38} textAlign="center" fit="shrink" />
      <Body part="lblPost" size={26} textAlign="center" />
      <Row gap={10}>
        <Column grow gap={0}>
          <Body text={text(360106)} size={26} textAlign="center" />
          <Row gap={8} horizontalAlign="center">
            <Icon source="FCommon_Cash_png" size={50} />
            <Title part="lblCash" {...money} />
          </Row>
        </Column>
        <Column part="grpDividend" grow gap={0}>
          <Body text={text(360107)} size={26} textAlign="center" />
          <Title part="lblDividend" {...money} textColor={colours.met} textAlign="center" />
        </Column>
        <Tag part="tagPending" text={text(360108)} />
      </Row>
    </ListRow>
  ),
);

/**
 * MoneyTree is given no children here and so draws the sprout picture where the offer page has its
 * card.
 */
export const ClanInvestLogSkin = skin<ClanInvestedLog>(({ Page, ListBox }, { text }) => (
  <Page>
    <MoneyTree />
    <LedgerPage>
      <ListBox
        part="log"
        inRoom="light"
        rowSpacing={0}
        empty={text('clanInvest.noLog')}
        emptyPicture="FCat_Paper_png"
      />
    </LedgerPage>
  </Page>
));

/**
 * lblLine has to be a Rich, since the row fills it with the result of rich; the time above it is
 * plain text.
 */
export const ClanInvestedLogItemSkin = skin<ClanInvestedLogItem>(({ Column, Small, Rich }) => (
  <LedgerLine>
    <Column grow>
      <Small part="lblTime" size={20} />
      <Rich part="lblLine" />
    </Column>
  </LedgerLine>
));

/**
 * Both figures are what is left, not what is used: lblPlaces gets the limit less the number
 * invested, and lblCash the cash that can still be invested.
 */
export const ClanInvestSelectSkin = skin<ClanInvestSelect>(({ Page, Banner, Stat, ListBox }, { text }) => (
  <Page>
    <Banner board backdrop={COUNTER}>
      <Stat bare part="lblPlaces" caption={text('clanInvest.places')} />
      <Stat bare part="lblCash" caption={text('clanInvest.cashLeft')} />
    </Banner>
    <ListBox part="members" empty={text('clanInvest.nobody')} emptyPicture="FCat_Chair_png" />
  </Page>
));

/**
 * Picture and name of the post share grpPost, so that hiding the group for a plain member removes
 * both. lblIncome is a Rich because the row writes a colour tag around the figure.
 */
export const ClanInvestSelectItemSkin = skin<ClanInvestSelectItem>(
  ({ ListRow, RoleHead, Column, Row, Rich, Icon, Heading, Small, ComButton }, { text }) => (
    <ListRow well height={146}>
      <RoleHead part="head" scaleX={0.92} scaleY={0.92} />
      <Column grow gap={6}>
        <Heading part="lblName" size={28} fit="shrink" />
        <Row part="grpPost" gap={6}>
          <Icon part="imgPost" size={32} />
          <Small part="lblPost" size={23} />
        </Row>
        <Rich part="lblIncome" size={22} />
      </Column>
      <ComButton part="btnInvest" currentState="SYellow" text={text(360206)} />
    </ListRow>
  ),
);

/**
 * The rate is passed to MoneyTree as a child, which puts it on a card beside the tree in place of
 * the sprout. It changes as the slider below is moved. The level is the label inside a Tag, handed
 * out under the name lblLevel. The slider has no bounds here, as they depend on the member and
 * come from the view.
 */
export const ClanInvestIntroSkin = skin<ClanInvestIntroView>(
  (
    { Page, Group, Card, Column, Row, RoleHead, Title, Body, Small, Tag, Stat, SelectProgress, ComButton },
    { text },
  ) => (
    <Page height={900}>
      <MoneyTree>
        <Title part="lblRate" textAlign="center" textColor={colours.gold} size={46} fit="shrink" />
      </MoneyTree>
      <Card well>
        <RoleHead part="head" />
        <Column grow>
          <Row>
            <Title part="lblName" />
            <Tag parts={{ label: 'lblLevel' }} />
          </Row>
          <Stat bare part="lblIncome" icon="FCommon_PreIncome_png" caption={text(360205)} />
        </Column>
      </Card>
      <Card column look="gold">
        <Body text={text(360251)} textAlign="center" />
        <Group height={124}>
          <SelectProgress part="slider" horizontalCenter={0} bottom={0} />
        </Group>
        <ComButton part="btnSubmit" currentState="Yellow" text={text(360265)} />
      </Card>
      <Small part="lblNote" textAlign="center" />
    </Page>
  ),
);
