import { piece, skin } from '../../engine/skin/skin.ts';
import { colours, fill, outlined } from '../../ui/skins/look.ts';
import type { ConsortiumCodeView } from './ConsortiumCodeView.ts';
import type { ConsortiumCreateView } from './ConsortiumCreateView.ts';
import type { ConsortiumDonatePanel } from './ConsortiumDonatePanel.ts';
import type { ConsortiumInit } from './ConsortiumInit.ts';
import type { ConsortiumJoinView } from './ConsortiumJoinView.ts';
import type { ConsortiumManagerPanel } from './ConsortiumManagerPanel.ts';
import type { ConsortiumMemberItem } from './ConsortiumMemberItem.ts';
import type { ConsortiumMemberView } from './ConsortiumMemberView.ts';
import type { ConsortiumPresentedView } from './ConsortiumPresentedView.ts';
import type { ConsortiumSettingView } from './ConsortiumSettingView.ts';
import type { ConsortiumVerifyItem } from './ConsortiumVerifyItem.ts';
import type { ConsortiumVerifyView } from './ConsortiumVerifyView.ts';
import type { ConsortiumLedger } from './ConsortiumLedger.ts';
import type { DonateLogItem } from './DonateLogItem.ts';
import { ConsortiumVerify } from './terms.ts';

const SILVER = 'FCommon_Silver_png';
const ICON = {
  members: 'FConsortium_Members_png',
  sales: 'FConsortium_Sales_png',
  gift: 'FConsortium_Gift_png',
};

export const ConsortiumInitSkin = skin<ConsortiumInit>(
  ({ Popup, Image, Title, Card, Row, Icon, Body, Small, Actions, ComButton }, { text }) => {
    const perk = (icon: string, key: string) => (
      <Row>
        <Icon source={icon} size={44} />
        <Body text={text(key)} grow />
      </Row>
    );
    return (
      <Popup>
        <Image source="FConsortium_Scene_png" />
        <Title text={text('consortium.pitch')} textAlign="center" />
        <Card column gap={12}>
          {perk(ICON.sales, 'consortium.perkSales')}
          {perk(ICON.gift, 'consortium.perkGifts')}
          {perk('FConsortium_Chat_png', 'consortium.perkChat')}
        </Card>
        <Small text={text('consortium.orInvited')} textAlign="center" />
        <Actions>
          <ComButton part="btnScan" currentState="Blue" text={text('consortium.scan')} />
          <ComButton part="btnCreate" currentState="Yellow" text={text(330001)} />
        </Actions>
      </Popup>
    );
  },
);

export const ConsortiumCreateSkin = skin<ConsortiumCreateView>(
  ({ Popup, Image, UpgradeCom, Row, Group, Field, Icon, Small, Stat, Actions, ComButton }, { text }) => (
    <Popup>
      <Image source="FConsortium_Scene_png" />
      <UpgradeCom part="conditions" width={572} height={118} />
      <Row>
        <Group grow height={72}>
          <Field part="inputName" />
        </Group>
        <Icon part="btnRandom" source="FConsortium_Dice_png" size={68} />
      </Row>
      <Small text={text('consortium.nameRule')} textAlign="center" />
      <Stat part="lblCost" icon={SILVER} caption={text('consortium.cost')} textColor={colours.gold} />
      <Actions>
        <ComButton part="btnCreate" currentState="Yellow" text={text('consortium.found')} />
      </Actions>
    </Popup>
  ),
);

export const ConsortiumJionSkin = skin<ConsortiumJoinView>(
  ({ Popup, Image, Row, Title, Heading, Card, Stat, Actions, ComButton }, { text }) => (
    <Popup>
      <Image source="FConsortium_Scene_png" />
      <Row horizontalAlign="center" gap={14}>
        <Title part="lblTitle" />
        <Heading part="lblLevel" textColor={colours.gold} />
      </Row>
      <Card column gap={12}>
        <Stat bare part="lblPresident" icon="FConsortium_Crown_png" caption={text(331201)} />
        <Stat bare part="lblMembers" icon={ICON.members} caption={text('consortium.members')} />
        <Stat bare part="lblAddition" icon={ICON.sales} caption={text('consortium.addition')} textColor={colours.met} />
        <Stat bare part="lblStorage" icon={SILVER} caption={text('consortium.storage')} />
      </Card>
      <Actions>
        <ComButton part="btnJoin" currentState="Yellow" text={text('consortium.join')} />
      </Actions>
    </Popup>
  ),
);

export const ConsortiumManagerSkin = skin<ConsortiumManagerPanel>(
  (
    {
      Page,
      Group,
      Image,
      Row,
      Column,
      RoleHead,
      Title,
      Heading,
      Small,
      Tag,
      Card,
      Icon,
      Section,
      UpgradeCom,
      Space,
      Actions,
      ComButton,
    },
    { text },
  ) => {
    const figure = (part: 'lblMembers' | 'lblAddition' | 'lblStorage' | 'lblAllowance', icon: string, key: string) => (
      <Card width={324} gap={12}>
        <Icon source={icon} size={40} />
        <Small text={text(key)} fit="auto" grow />
        <Heading part={part} size={24} textAlign="right" />
      </Card>
    );
    return (
      <Page gap={10}>
        <Group width={658} height={180}>
          <Image source="FConsortium_Banner_png" />
          <Row left={22} right={200} verticalCenter={0} gap={18}>
            <RoleHead part="head" />
            <Column grow gap={6}>
              <Title part="lblTitle" {...outlined} />
              <Row>
                <Tag parts={{ label: 'lblLevel' }} />
              </Row>
              <Small part="lblFounded" textColor={colours.white} />
            </Column>
          </Row>
        </Group>
        <Row gap={10}>
          {figure('lblMembers', ICON.members, 'consortium.members')}
          {figure('lblAddition', ICON.sales, 'consortium.addition')}
        </Row>
        <Row gap={10}>
          {figure('lblStorage', SILVER, 'consortium.storage')}
          {figure('lblAllowance', ICON.gift, 'consortium.allowance')}
        </Row>
        <Section part="nextLevel" title={text('consortium.next')} gap={8}>
          <UpgradeCom part="conditions" width={658} height={118} />
          <UpgradeCom part="effects" width={658} height={170} />
          <Row horizontalAlign="center">
            <Group height={46}>
              <Image source="FCommon_Pill_png" tint={colours.frame} {...fill} />
              <Row left={22} right={22} verticalCenter={0} gap={8}>
                <Small text={text('consortium.fromVault')} textColor={colours.white} />
                <Icon source={SILVER} size={32} />
                <Heading part="lblCost" {...outlined} />
              </Row>
            </Group>
          </Row>
        </Section>
        <Column part="topLevel" gap={14} visible={false}>
          <Image source="FConsortium_Friends_png" />
          <Heading text={text('consortium.top')} textColor={colours.gold} textAlign="center" />
        </Column>
        <Space />
        <Actions paddingTop={0}>
          <ComButton part="btnExit" currentState="Red" text={text('consortium.exit')} />
          <ComButton part="btnUpgrade" currentState="Yellow" text={text('consortium.upgrade')} />
        </Actions>
      </Page>
    );
  },
);

/** The pass that a president shows to whoever is to join. */
export const ConsortiumCodeSkin = skin<ConsortiumCodeView>(
  ({ Page, Card, Row, Icon, Column, Title, Heading, Body, Group, Image, Space }, { text }) => (
    <Page>
      <Card look="gold" column gap={14} grow>
        <Image source="FConsortium_Scene_png" width={458} height={240} />
        <Row gap={18} paddingLeft={24} paddingRight={24}>
          <Icon part="imgHead" size={92} />
          <Column grow gap={2}>
            <Title part="lblName" size={38} textColor={colours.onYellow} />
            <Row gap={24}>
              <Body part="lblMembers" bold textColor={colours.gold} />
              <Body part="lblAddition" bold textColor={colours.gold} />
            </Row>
          </Column>
        </Row>
        <Row horizontalAlign="center">
          <Group width={412} height={412}>
            <Image source="FCommon_ListItemBg_png" {...fill} />
            <Group part="code" x={16} y={14} width={380} height={380} />
          </Group>
        </Row>
        <Heading text={text('consortium.codeHint')} size={26} textColor={colours.onYellow} textAlign="center" />
        <Space />
      </Card>
    </Page>
  ),
);

export const ConsortiumMemberSkin = skin<ConsortiumMemberView>(
  ({ Page, Image, ListBox, Actions, ComButton }, { text }) => (
    <Page>
      <Image source="FConsortium_Friends_png" />
      <ListBox part="box" empty={text('refused.noConsortium')} emptyPicture="FCat_Shovel_png" />
      <Actions part="actions">
        <ComButton part="btnVerify" currentState="Yellow" text={text(331254)} />
      </Actions>
    </Page>
  ),
);

export const ConsortiumMemItemSkin = skin<ConsortiumMemberItem>(
  ({ ListRow, RoleHead, Column, Row, Heading, Tag, Stat }, { text, data }) => (
    <ListRow well marked={data((member) => member.is_head)}>
      <RoleHead part="head" scaleX={0.95} scaleY={0.95} />
      <Column grow gap={4}>
        <Row>
          <Heading part="lblName" grow />
          <Tag part="presidentMark" text={text(331201)} />
        </Row>
        <Stat bare part="lblWealth" icon="FCommon_Cash_png" caption={text(331203)} size={24} />
        <Stat bare part="lblDonated" icon={SILVER} caption={text(331202)} size={24} textColor={colours.gold} />
      </Column>
    </ListRow>
  ),
);

export const ConsortiumVerifySkin = skin<ConsortiumVerifyView>(
  ({ Page, Banner, Title, Heading, ListBox, Actions, ComButton }, { text }) => (
    <Page>
      <Banner board backdrop="FCounter_Door_png" gap={0}>
        <Title part="lblSeats" size={64} textAlign="center" />
        <Heading text={text('consortium.freeSeats')} textAlign="center" />
      </Banner>
      <ListBox part="box" empty={text('consortium.noApplicants')} emptyPicture="FCat_Mailbox_png" />
      <Actions gap={8}>
        <ComButton part="btnSetting" currentState="SBlue" width={156} text={text('consortium.setting')} />
        <ComButton part="btnAll" currentState="SBlue" width={156} text={text('consortium.all')} />
        <ComButton part="btnRefuse" currentState="SRed" width={156} text={text('consortium.refuse')} />
        <ComButton part="btnAccept" currentState="SYellow" width={156} text={text('consortium.accept')} />
      </Actions>
    </Page>
  ),
);

export const ConsortiumVerifyItemSkin = skin<ConsortiumVerifyItem>(
  ({ Group, Card, Image, RoleHead, Column, Row, Heading, Tag, Stat }, { text }) => (
    <Group>
      <Card well {...fill}>
        <RoleHead part="head" scaleX={0.95} scaleY={0.95} />
        <Column grow gap={4}>
          <Row>
            <Heading part="lblName" grow />
            <Tag part="vip" parts={{ label: 'lblVip' }} colour="violet" />
          </Row>
          <Stat bare part="lblRank" caption={text('consortium.companyRank')} size={24} />
          <Stat bare part="lblIncome" caption={text(321002)} size={24} textColor={colours.gold} />
        </Column>
        <Group width={52} height={52}>
          <Image source="FCommon_CheckOff_png" {...fill} />
          <Image part="imgTick" source="FConsortium_Tick_png" {...fill} />
        </Group>
      </Card>
      <Image part="highlight" source="FCommon_Chosen_png" {...fill} />
    </Group>
  ),
);

export const ConsortiumSettingSkin = skin<ConsortiumSettingView>(({ Group, Image, Column, ComButton }, { text }) => {
  const choice = (part: 'btnRejectAll' | 'btnAcceptAll' | 'btnAsk', type: ConsortiumVerify, key: string) => (
    <ComButton part={part} name={String(type)} currentState="SBlue" width={198} text={text(key)} />
  );
  return (
    <Group width={230} height={230}>
      <Image source="FConsortium_Plate_png" {...fill} touchEnabled />
      <Column left={16} right={16} verticalCenter={0} gap={10}>
        {choice('btnRejectAll', ConsortiumVerify.RejectAll, 'consortium.rejectAll')}
        {choice('btnAcceptAll', ConsortiumVerify.AcceptAll, 'consortium.acceptAll')}
        {choice('btnAsk', ConsortiumVerify.Ask, 'consortium.verifyEach')}
      </Column>
    </Group>
  );
});

/** The slider's tip stands above it. */
const Amount = piece<object, ConsortiumLedger>((_, { Group, SelectProgress }) => (
  <Group height={122}>
    <SelectProgress part="slider" horizontalCenter={0} bottom={0} />
  </Group>
));

export const GoldDonationSkin = skin<ConsortiumDonatePanel>(
  ({ Page, Banner, Body, Row, Icon, Title, Rich, Card, ComButton, Section, ListBox }, { text }) => (
    <Page>
      <Banner board backdrop="FCounter_Savings_png" gap={6}>
        <Body text={text('consortium.storage')} textAlign="center" />
        <Row horizontalAlign="center" gap={6}>
          <Icon source={SILVER} size={48} />
          <Title part="lblStorage" />
        </Row>
      </Banner>
      <Card column look="gold">
        <Rich part="lblHint" textAlign="center" />
        <Amount />
        <ComButton part="btnDonate" currentState="Yellow" text={text('consortium.donate')} />
      </Card>
      <Section title={text('consortium.donations')} grow>
        <ListBox part="box" rowSpacing={6} empty={text('consortium.noDonations')} emptyPicture="FCat_Safe_png" />
      </Section>
    </Page>
  ),
);

export const ConsiortiumPresentedSkin = skin<ConsortiumPresentedView>(
  ({ Page, Banner, Small, Title, Stat, Card, ComButton, Section, ListBox }, { text }) => (
    <Page>
      <Banner board backdrop="FCounter_Gifts_png" gap={6}>
        <Small part="lblTo" />
        <Title part="lblName" />
      </Banner>
      <Card column look="gold">
        <Stat bare part="lblAllowance" caption={text('consortium.leftToday')} textColor={colours.met} />
        <Amount />
        <ComButton part="btnGive" currentState="Yellow" text={text('consortium.give')} />
      </Card>
      <Section title={text('consortium.gifts')} grow>
        <ListBox part="box" rowSpacing={6} empty={text('consortium.noGifts')} emptyPicture="FCat_Box_png" />
      </Section>
    </Page>
  ),
);

export const DonateLogItemSkin = skin<DonateLogItem>(({ Card, Rich, Small }) => (
  <Card>
    <Rich part="lblContent" grow />
    <Small part="lblDate" />
  </Card>
));
