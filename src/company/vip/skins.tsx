/*
 * Lays out the VIP screens: the standing with its level and meter, the page of three ways to raise
 * it, the popups that spend silver or a code, and the list of codes with its rows. Each skin is
 * typed by the view it dresses, and a part name ties an element to the member of that view which
 * works with it. Words, pictures and sizes that stay the same are set here. The view classes come
 * in as types, except the row class, which the list needs as a value.
 */
import type { Label } from '../../engine/kit/Label.ts';
import { type Bound, type Children, type Part, piece, skin } from '../../engine/skin/skin.ts';
import { colours, fill, outlined } from '../../ui/skins/look.ts';
import type { ProcessCode } from './ProcessCode.ts';
import { ProcessCodeItem } from './ProcessCodeItem.ts';
import type { RoleVip } from './RoleVip.ts';
import type { RoleVipCodeUp } from './RoleVipCodeUp.ts';
import type { RoleVipSliverUp } from './RoleVipSliverUp.ts';
import type { VipStanding } from './VipStanding.ts';

const GOLDEN = 0xffe9a0;

/**
 * The level is drawn as two pictures of 60 each, and the gap of -10 lets them overlap, so the pair
 * takes 60 + 60 - 10 = 110 of the crest's 210. The caption and figure of group_NextAdd share one
 * part, so the view can show or hide them together.
 */
export const VipStandingSkin = skin<VipStanding>(
  ({ Group, Image, Row, Column, Title, Body, Meter, Card }, { text }) => (
    <Group>
      <Image source="FMainRole_VIP_Stage_png" {...fill} />
      <Column left={16} right={16} top={10} bottom={16} gap={4}>
        <Row gap={12}>
          <Group width={210} height={200}>
            <Image source="FMainRole_VIP_Crest_png" {...fill} />
            <Row part="group_VipLv" gap={-10} horizontalCenter={0} verticalCenter={18}>
              <Image part="imgTens" width={60} height={84} />
              <Image part="imgOnes" width={60} height={84} />
            </Row>
          </Group>
          <Column grow gap={6}>
            <Title part="lblLevel" {...outlined} size={48} textColor={GOLDEN} strokeColor={0x2c1d63} />
            <Body part="lbl_CurAdd" bold textColor={colours.white} />
            <Row part="group_NextAdd" gap={6}>
              <Body text={text(119608)} textColor={0xd9d0f7} />
              <Body part="lbl_NextAdd" bold textColor={GOLDEN} />
            </Row>
          </Column>
        </Row>
        <Card>
          <Meter part="m_pProgress" bare grow colour="yellow" caption={text('vip.points')} />
        </Card>
      </Column>
    </Group>
  ),
);

/**
 * The icon name picks two pictures: "Gold" needs both FMainRole_VIP_WayGold_png and
 * FMainRole_VIP_Gold_png. The small line takes either a part, which RoleVip fills at run time, or
 * a fixed hint; the cards below give one or the other. The children stand at the bottom in a
 * column 176 wide.
 */
const Way = piece<
  { icon: string; name: Bound<string>; line?: Part<RoleVip, Label>; hint?: Bound<string>; children?: Children },
  RoleVip
>(({ icon, name, line, hint, children }, { Group, Image, Icon, Column, Heading, Small }) => (
  <Group width={212} height={372}>
    <Image source={`FMainRole_VIP_Way${icon}_png`} {...fill} />
    <Icon source={`FMainRole_VIP_${icon}_png`} size={128} horizontalCenter={0} top={22} />
    <Column left={14} right={14} top={174} gap={2}>
      <Heading text={name} size={26} textColor={colours.white} textAlign="center" fit="shrink" />
      <Small part={line} text={hint} size={20} textColor={0xfff1d0} textAlign="center" />
    </Column>
    <Column width={176} horizontalCenter={0} bottom={20} children={children} />
  </Group>
));

/**
 * Three cards of 212 with two gaps of 11 take 636 + 22 = 658 across, so another card or a wider
 * gap needs this sum done again.
 */
export const RoleVipSkin = skin<RoleVip>(({ Page, VipStanding, Section, Row, ComButton }, { text }) => (
  <Page height={790} room="FRoom_OfficeWalls_png">
    <VipStanding part="standing" left={0} right={0} />
    <Section title={text('vip.ways')}>
      <Row gap={11}>
        <Way icon="Gold" name={text('vip.byGold')} line="lblGoldRate">
          <ComButton part="btnRecharge" currentState="SYellow" text={text(119612)} />
        </Way>
        <Way icon="Silver" name={text('vip.bySilver')} line="lblSilverRate">
          <ComButton part="btnSilver" currentState="SBlue" text={text(119615)} />
        </Way>
        <Way icon="Ticket" name={text('vip.byCode')} hint={text('vip.codeHint')}>
          <ComButton part="btnCode" currentState="SBlue" text={text(119618)} />
        </Way>
      </Row>
    </Section>
  </Page>
));

/**
 * The slider stands on the bottom edge of a box 130 high, so the heading below keeps its place if
 * the slider's own height changes.
 */
export const RoleVipSliverUpSkin = skin<RoleVipSliverUp>(
  ({ Popup, VipStanding, Group, SelectProgress, Heading, Actions, ComButton }, { text }) => (
    <Popup>
      <VipStanding part="standing" left={0} right={0} />
      <Group height={130}>
        <SelectProgress part="slider" horizontalCenter={0} bottom={0} />
      </Group>
      <Heading part="lblPoints" textColor={colours.met} textAlign="center" />
      <Actions>
        <ComButton part="btnSure" currentState="Yellow" text={text(119209)} />
      </Actions>
    </Popup>
  ),
);

/**
 * The hint is the same entry, vip.codeHint, that the code card on the VIP page shows, so new words
 * for it change both places.
 */
export const RoleVipCodeUpSkin = skin<RoleVipCodeUp>(
  ({ Popup, VipStanding, Card, Icon, Column, Small, Field, Actions, ComButton }, { text }) => (
    <Popup>
      <VipStanding part="standing" left={0} right={0} />
      <Card well>
        <Icon source="FMainRole_VIP_Ticket_png" size={120} />
        <Column grow>
          <Small text={text('vip.codeHint')} />
          <Field part="input" prompt={text(119620)} maxChars={40} />
        </Column>
      </Card>
      <Actions>
        <ComButton part="btnSure" currentState="Yellow" text={text(308405)} />
      </Actions>
    </Popup>
  ),
);

export const ProcessCodeSkin = skin<ProcessCode>(({ Page, Banner, Body, ListBox }, { text }) => (
  <Page height={790} room="FRoom_Office_png">
    <Banner scene="Feast" presenter="Hostess" picture="FMainRole_VIP_Gift_png" pictureSize={92}>
      <Body text={text('vip.codesIntro')} size={28} />
    </Banner>
    <ListBox inRoom="light" part="codes" rowClass={ProcessCodeItem} empty={text(741811)} emptyPicture="FCat_Safe_png" />
  </Page>
));

/**
 * The middle column keeps 178 free on the right, where the buttons take 34 + 132 = 166, which
 * leaves 12 between them. In the first label, stroke and strokeColor follow the spread of outlined
 * because the later property wins; placed before it, they could be overridden. The two buttons get
 * no caption here, so the row has to supply one.
 */
export const RoleProcessCodeItemSkin = skin<ProcessCodeItem>(
  ({ Group, Image, Label, Column, Heading, Small, Tag, ComButton }, { text }) => (
    <Group height={180}>
      <Image part="imgTicket" source="FMainRole_VIP_Voucher_png" />
      <Label
        part="lblPoints"
        size={25}
        {...outlined}
        stroke={4}
        strokeColor={colours.edge}
        left={14}
        width={168}
        y={98}
        height={64}
        lineSpacing={0}
        textAlign="center"
        verticalAlign="middle"
        maxLines={2}
        fit="auto"
      />
      <Column left={230} right={178} verticalCenter={-4} gap={8}>
        <Heading part="lblCode" size={30} underline fit="shrink" />
        <Small part="lblStatus" bold />
        <Small part="lblTime" size={20} maxLines={2} fit="auto" />
      </Column>
      <Group left={12} top={10} width={80} height={36}>
        <Tag part="markNew" colour="red" text={text(741812)} left={0} />
      </Group>
      <Column right={34} width={132} verticalCenter={-4} gap={8}>
        <ComButton part="btnLeft" currentState="SBlue" />
        <ComButton part="btnShare" currentState="SYellow" />
      </Column>
    </Group>
  ),
);
