import { type Children, piece, skin } from '../../engine/skin/skin.ts';
import { colours, fill } from '../../ui/skins/look.ts';
import { inPortrait, PortraitCard, portraitName, underPortrait } from '../../ui/skins/portraitCard.tsx';
import { LedgerLine, LedgerPage } from '../ledger.tsx';
import type { ClanInvestedItem, ClanInvestedList } from './ClanInvestedList.ts';
import type { ClanInvestedLog, ClanInvestedLogItem } from './ClanInvestedLog.ts';
import type { ClanInvestIntroView } from './ClanInvestIntroView.ts';
import type { ClanInvestSelect, ClanInvestSelectItem } from './ClanInvestSelect.ts';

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

export const ClanInvestedListSkin = skin<ClanInvestedList>(({ Page, Stat, ListBox, Actions, ComButton }, { text }) => (
  <Page>
    <MoneyTree>
      <Stat bare part="lblCount" caption={text(360101)} />
      <Stat bare part="lblCash" caption={text(360102)} fit="shrink" />
      <Stat bare part="lblDividend" caption={text(360103)} textColor={colours.met} />
    </MoneyTree>
    <ListBox part="investments" tiles={3} empty={text('clanInvest.none')} emptyPicture="FCat_Sprout_png" />
    <Actions>
      <ComButton part="btnInvest" currentState="Yellow" text={text(360200)} />
    </Actions>
  </Page>
));

export const ClanInvestedItemSkin = skin<ClanInvestedItem>(
  ({ RoleHead, Group, Row, Column, Small, Heading, Tag }, { text }) => (
    <PortraitCard who="Partner" height={336}>
      <RoleHead part="head" {...inPortrait} />
      <Heading part="lblName" {...portraitName} />
      <Small part="lblPost" size={21} {...underPortrait} y={203} />
      <Row gap={4} horizontalCenter={0} y={228}>
        <Small text={text(360106)} size={19} />
        <Heading part="lblCash" size={23} />
      </Row>
      <Group left={12} right={12} y={262} height={56}>
        <Tag part="tagPending" text={text(360108)} horizontalCenter={0} verticalCenter={0} />
        <Column part="grpDividend" gap={0} left={0} right={0}>
          <Small text={text(360107)} size={20} textAlign="center" />
          <Heading part="lblDividend" textColor={colours.met} textAlign="center" />
        </Column>
      </Group>
    </PortraitCard>
  ),
);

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

export const ClanInvestedLogItemSkin = skin<ClanInvestedLogItem>(({ Column, Small, Rich }) => (
  <LedgerLine>
    <Column grow>
      <Small part="lblTime" size={20} />
      <Rich part="lblLine" />
    </Column>
  </LedgerLine>
));

export const ClanInvestSelectSkin = skin<ClanInvestSelect>(
  ({ Page, Row, Card, Icon, Column, Small, Heading, ListBox }, { text }) => (
    <Page>
      <Row>
        <Card well grow>
          <Icon source="FClan_Members_png" size={64} />
          <Column grow gap={0}>
            <Small text={text('clanInvest.places')} />
            <Heading part="lblPlaces" size={34} textColor={colours.gold} />
          </Column>
        </Card>
        <Card well grow>
          <Icon source="FCommon_Cash_png" size={64} />
          <Column grow gap={0}>
            <Small text={text('clanInvest.cashLeft')} />
            <Heading part="lblCash" size={34} textColor={colours.gold} />
          </Column>
        </Card>
      </Row>
      <ListBox part="members" tiles={3} empty={text('clanInvest.nobody')} emptyPicture="FCat_Chair_png" />
    </Page>
  ),
);

export const ClanInvestSelectItemSkin = skin<ClanInvestSelectItem>(
  ({ RoleHead, Row, Heading, Rich, Icon, Small, ComButton }, { text }) => (
    <PortraitCard who="Partner" height={372}>
      <RoleHead part="head" {...inPortrait} />
      <Heading part="lblName" {...portraitName} />
      <Row part="grpPost" gap={4} horizontalCenter={0} y={203}>
        <Icon part="imgPost" size={26} />
        <Small part="lblPost" size={21} />
      </Row>
      <Rich part="lblIncome" size={20} bold textAlign="center" left={12} right={12} y={232} />
      <ComButton part="btnInvest" currentState="SYellow" text={text(360206)} horizontalCenter={0} y={294} />
    </PortraitCard>
  ),
);

export const ClanInvestIntroSkin = skin<ClanInvestIntroView>(
  (
    { Page, Group, Card, Column, Row, RoleHead, Title, Body, Small, Tag, Stat, SelectProgress, ComButton },
    { text },
  ) => (
    <Page height={900}>
      <MoneyTree>
        <Title part="lblRate" textAlign="center" textColor={colours.gold} size={40} />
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
