/*
 * Lays out the consortium's screens, popups and list rows as skins, each typed by the view or item
 * class it dresses. A skin's callback receives the components to build with and helpers such as
 * text, which looks up a wording by key or number. Elements with a part are the ones the class
 * reaches by that name, so figures, names and lists are left without content here, while fixed
 * captions are set in place. Pennant and Amount are pieces that serve as components inside these
 * skins, and bring parts of their own that the class must also have.
 */
import { type Bound, piece, skin } from '../../engine/skin/skin.ts';
import { cast, colours, fill, outlined } from '../../ui/skins/look.ts';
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
/**
 * Shared so that a subject keeps its picture from screen to screen: sales, for one, stands beside
 * a perk in the first popup, beside the addition in the join popup and on a pennant in the
 * manager's page.
 */
const ICON = {
  members: 'FConsortium_Members_png',
  sales: 'FConsortium_Sales_png',
  gift: 'FConsortium_Gift_png',
};

export const ConsortiumInitSkin = skin<ConsortiumInit>(
  ({ Popup, Image, Title, Card, Row, Icon, Body, Small, Actions, ComButton }, { text }) => {
    // A plain function called in braces, not a component. It uses Row, Icon, Body and text from
    // the callback's arguments, so it has to stay inside the callback.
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

/**
 * The conditions and the cost have no values here, only their place, icon and caption, so the view
 * has to supply them. The name field takes its size from the group around it, which is 72 high and
 * grows to the width the dice leaves. The dice is an Icon with a part, not a ComButton, so it has
 * no state or text to set.
 */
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

/**
 * Members, addition and storage use the same icons and text keys as the pennants in
 * ConsortiumManagerSkin, so a change to one of those shows in both places. The title and level
 * have no text of their own and are centred as a pair, whatever their lengths.
 */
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

/** A figure on one of the banners beside the towers. */
const Pennant = piece<
  {
    /**
     * Only these four parts of ConsortiumManagerPanel can be a pennant's figure. A further banner
     * needs its name added here as well as on the panel.
     */
    part: 'lblMembers' | 'lblAddition' | 'lblStorage' | 'lblAllowance';
    icon: string;
    caption: Bound<string>;
    /**
     * Counted from the corner of the group that holds the pennants. They stand at y 52 and 200,
     * and with a height of 146 the upper one ends at 198, which leaves a gap of 2; a taller
     * pennant would overlap the one below.
     */
    x: number;
    y: number;
  },
  ConsortiumManagerPanel
>(({ part, icon, caption, x, y }, { Group, Image, Icon, Label }) => {
  // Used for both the figure and its caption, so that they keep the same margins: 152 less 19 on
  // either side leaves 114 for the letters, and whatever is longer shrinks. Without as const,
  // 'center' and 'shrink' would widen to string and no longer match the literal values the label
  // expects.
  const letters = { bold: true, textColor: 0x4a2a86, textAlign: 'center', fit: 'shrink', left: 19, right: 19 } as const;
  return (
    <Group x={x} y={y} width={152} height={146}>
      <Image source="FConsortium_Pennant_png" {...fill} />
      <Icon source={icon} size={42} horizontalCenter={0} y={12} />
      <Label part={part} {...letters} size={29} y={51} />
      <Label text={caption} {...letters} size={20} y={85} />
    </Group>
  );
});

/**
 * The section nextLevel and the column topLevel are two faces of the same space. The skin starts
 * with the first showing and the second hidden, and nothing in it swaps them, so the panel has to
 * switch both together, or they would appear one above the other.
 */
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
      Icon,
      Section,
      UpgradeCom,
      Space,
      Actions,
      ComButton,
    },
    { text },
  ) => {
    // The court picture reaches 16 beyond its group at the left, right and top. Its height of 366
    // is the group's 350 plus that 16, so its lower edge still meets the group's; change the two
    // heights together. It comes first among the children so that the pennants, the title row and
    // the founding line are drawn over it.
    return (
      <Page gap={6}>
        <Group height={350}>
          <Image source="FConsortium_Court_png" left={-16} right={-16} top={-16} height={366} />
          <Pennant part="lblMembers" icon={ICON.members} caption={text('consortium.members')} x={-10} y={52} />
          <Pennant part="lblStorage" icon={SILVER} caption={text('consortium.storage')} x={-10} y={200} />
          <Pennant part="lblAddition" icon={ICON.sales} caption={text('consortium.addition')} x={516} y={52} />
          <Pennant part="lblAllowance" icon={ICON.gift} caption={text('consortium.allowance')} x={516} y={200} />
          <Row gap={10} horizontalAlign="center" left={0} right={0} top={-10}>
            <RoleHead part="head" scaleX={0.5} scaleY={0.5} />
            <Title part="lblTitle" {...cast(0x3a1d5c)} size={38} stroke={6} />
            <Tag parts={{ label: 'lblLevel' }} />
          </Row>
          <Small part="lblFounded" {...cast(0x3a1d5c)} size={21} textAlign="center" left={150} right={150} bottom={2} />
        </Group>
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
        <Column part="topLevel" gap={8} visible={false}>
          <Image source="FConsortium_Summit_png" />
          <Heading text={text('consortium.top')} size={32} textColor={colours.gold} textAlign="center" />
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

/** What a president shows to whoever is to join: a member's card, with the code where others have their chip. */
export const ConsortiumCodeSkin = skin<ConsortiumCodeView>(
  ({ Page, Column, Icon, Title, Heading, Body, Group, Image, Space }, { text }) => (
    <Page gap={18}>
      <Image source="FConsortium_Scene_png" width={622} height={326} />
      <Group width={622} height={366}>
        <Image source="FConsortium_Membership_png" {...fill} />
        <Column left={26} width={236} top={24} gap={6}>
          <Icon part="imgHead" size={112} />
          <Title part="lblName" {...cast(0x2a1860)} size={34} fit="wrap" maxLines={3} />
          <Body part="lblMembers" bold textColor={0xffe28a} />
          <Body part="lblAddition" bold textColor={0xffe28a} />
        </Column>
        <Group part="code" x={293} y={29} width={380} height={380} scaleX={0.78} scaleY={0.78} />
      </Group>
      <Heading text={text('consortium.codeHint')} size={26} textAlign="center" />
      <Space />
    </Page>
  ),
);

/**
 * The bar of actions has a part of its own besides the button's, so the view can reach the whole
 * bar and not just btnVerify. The list shows its wording and picture when it has no rows.
 */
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

/**
 * The row's marking follows is_head by itself, since data binds it to the member shown. The tag
 * presidentMark is an ordinary part without such a binding, so the item must set whether it shows,
 * and keep it in step with the marking. The name grows, which pushes the tag to the end of the
 * row.
 */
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

/**
 * Four buttons share one bar, hence the short states and the fixed width: 4 times 156 plus 3 gaps
 * of 8 makes 648. A fifth button or a wider one has to be reckoned against that. The tour's
 * settings sample taps btnSetting by name, so renaming the part means changing the sample too.
 */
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

/**
 * The tick lies over the picture of an unticked box, so hiding imgTick alone is enough to show the
 * applicant as not chosen. The highlight is the last child and fills the group, which puts it over
 * the whole card. The tag has two names: vip is the tag itself, and lblVip is the label inside it.
 */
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
  // The button's name carries the setting it stands for, so one handler can tell the three apart.
  // It is the enum's number as a string: AcceptAll gives '2', which has to be turned back into a
  // number before it is compared with ConsortiumVerify. Reordering the enum changes these names as
  // well.
  const choice = (part: 'btnRejectAll' | 'btnAcceptAll' | 'btnAsk', type: ConsortiumVerify, key: string) => (
    <ComButton part={part} name={String(type)} currentState="SBlue" width={198} text={text(key)} />
  );
  // The width is made up of the buttons' 198 and a margin of 16 on either side, 230 in all. With
  // touchEnabled the plate itself takes touches, so a tap between the buttons lands on it and not
  // on what lies beneath.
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

/**
 * The safe is laid out like the manager's court: it starts 16 above its group, and 316 less 16
 * ends level with the group's 300. Amount brings in the part slider, which is typed by
 * ConsortiumLedger, so the panel needs that part although it isn't named here. The section grows,
 * which leaves the list of donations the height that the safe and the card don't use.
 */
export const GoldDonationSkin = skin<ConsortiumDonatePanel>(
  ({ Page, Group, Image, Label, Row, Icon, Rich, Card, ComButton, Section, ListBox }, { text }) => (
    <Page gap={10}>
      <Group height={300}>
        <Image source="FConsortium_Safe_png" left={-16} right={-16} top={-16} height={316} />
        <Row horizontalAlign="center" gap={10} left={10} right={10} bottom={-2}>
          <Label text={text('consortium.storage')} {...cast(0x2d1a66)} size={30} stroke={5} />
          <Icon source={SILVER} size={52} />
          <Label part="lblStorage" {...cast(0x2d1a66)} size={56} stroke={7} textColor={0xffe27a} />
        </Row>
      </Group>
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

/**
 * Follows the plan of GoldDonationSkin, with the receiver in the banner and the allowance where
 * the hint stands there. The slider again comes from Amount, so a change to that piece alters
 * giving and donating alike.
 */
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

/**
 * The content grows and the date doesn't, so the date keeps to the end of the card and the content
 * has the remaining width. Both are empty until the item fills them.
 */
export const DonateLogItemSkin = skin<DonateLogItem>(({ Card, Rich, Small }) => (
  <Card>
    <Rich part="lblContent" grow />
    <Small part="lblDate" />
  </Card>
));
