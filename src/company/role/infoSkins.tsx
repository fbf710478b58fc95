import type { Group } from '../../engine/display/Group.ts';
import type { Image } from '../../engine/kit/Image.ts';
import type { Label } from '../../engine/kit/Label.ts';
import { piece, skin, type Bound, type Part } from '../../engine/skin/skin.ts';
import type { YProgressBar } from '../../ui/bars/YProgressBar.ts';
import { colours, fill, outlined } from '../../ui/skins/look.ts';
import type { RoleHeadView } from './RoleHeadView.ts';
import type { RoleInfo } from './RoleInfo.ts';
import { RoleInfoMedalItem } from './RoleInfoMedalItem.ts';

type Of<Widget> = Part<RoleInfo, Widget>;

const Door = piece<{ part: Of<Group>; icon: string; caption: Bound<string> }, RoleInfo>(
  ({ part, icon, caption }, { Column, Icon, Small }) => (
    <Column part={part} width={88} gap={2}>
      <Icon source={icon} size={64} />
      <Small text={caption} bold textColor={colours.white} textAlign="center" fit="shrink" />
    </Column>
  ),
);

const Honor = piece<
  { part?: Of<Group>; picture: Of<Image>; name: Of<Label>; addition: Of<Label>; colour: number },
  RoleInfo
>(({ part, picture, name, addition, colour }, { Row, Column, Icon, Heading, Small }) => (
  <Row part={part} gap={4} width={278}>
    <Icon part={picture} size={112} />
    <Column gap={4} grow>
      <Heading part={name} />
      <Small part={addition} bold textColor={colour} fit="shrink" />
    </Column>
  </Row>
));

const Experience = piece<{ part: Of<Group>; bar: Of<YProgressBar>; icon: string; caption: Bound<string> }, RoleInfo>(
  ({ part, bar, icon, caption }, { Row, Icon, Body, YProgressBar }) => (
    <Row part={part} gap={10} touchEnabled>
      <Icon source={icon} size={34} />
      <Body text={caption} width={130} textColor={colours.heading} bold fit="shrink" />
      <YProgressBar part={bar} width={436} height={28} />
    </Row>
  ),
);

/** The player's study: his portrait on the wall, and beside it his name and his standing. */
const Study = piece<object, RoleInfo>(
  (_, { Group, Image, Column, Row, RoleHeadView, Label, Small, YProgressBar, ComButton }, { text }) => (
    <Group height={290}>
      <Image source="FMainRole_Study_png" {...fill} />
      <RoleHeadView part="headView" x={26} y={34} scaleX={1.55} scaleY={1.55} />
      <Small part="lblRoleId" textColor={colours.white} x={14} y={252} width={226} textAlign="center" />
      <Column left={258} right={12} y={14} gap={6}>
        <Label part="lblNick" size={38} {...outlined} stroke={5} fit="shrink" />
        <Row part="grpBadges" gap={6} height={44} />
        <Row gap={10}>
          <Row gap={0} width={104}>
            <Image source="FMainUI_VIP_png" />
            <Image part="imgVipTens" />
            <Image part="imgVipOnes" />
          </Row>
          <Column grow gap={4}>
            <Small part="lblVipAddition" bold textColor={0xffe27a} fit="shrink" />
            <YProgressBar part="barVip" width={260} height={26} />
          </Column>
        </Row>
      </Column>
      <Row left={258} right={16} bottom={12} gap={8}>
        <Door part="btnPrivilege" icon="FMainRole_Privilege_png" caption={text('roleInfo.cards')} />
        <Door part="btnTitles" icon="FMainRole_Titles_png" caption={text(118500)} />
        <Group grow />
        <ComButton part="btnVip" currentState="SBlue" text={text(118151)} />
      </Row>
    </Group>
  ),
);

const Purse = piece<object, RoleInfo>((_, { Card, Column, Icon, Group, Small, Heading }, { text }) => (
  <Card gap={10} height={84}>
    <Icon source="FCommon_BindingGold_png" size={48} />
    <Column gap={0} width={200}>
      <Small text={text(710014)} size={20} />
      <Heading part="lblBindingGold" />
    </Column>
    <Icon source="FCommon_PersonalCash_png" size={48} />
    <Column gap={0} grow>
      <Small text={text(710015)} size={20} />
      <Heading part="lblPersonalCash" />
    </Column>
    <Group part="btnCashHelp" width={60} height={60}>
      <Icon source="FCommon_Help_png" size={44} x={8} y={8} />
    </Group>
  </Card>
));

export const RoleInfoSkin = skin<RoleInfo>(
  ({ Group, Page, Card, Row, Column, Icon, Image, CardStrip, Body, Small, Heading, ComButton }, { text }) => (
    <Group width={690} height={900}>
      <Page gap={10} room="FRoom_OfficeWalls_png">
        <Study />
        <CardStrip part="medals" rowClass={RoleInfoMedalItem} height={124} cardSpacing={8} />
        <Purse />
        <Card look="gold" column grow gap={8}>
          <Row horizontalAlign="center" grow>
            <Honor picture="imgHonor" name="lblHonor" addition="lblHonorAddition" colour={colours.soft} />
            <Icon part="imgArrow" source="FCommon_ArrowRight_png" size={40} />
            <Honor
              part="grpNextHonor"
              picture="imgNextHonor"
              name="lblNextHonor"
              addition="lblNextAddition"
              colour={colours.met}
            />
          </Row>
          <Experience
            part="grpLeader"
            bar="barLeader"
            icon="FMainRole_Leadership_png"
            caption={text('roleInfo.leadership')}
          />
          <Experience part="grpCharm" bar="barCharm" icon="FMainRole_Charm_png" caption={text('roleInfo.charm')} />
          <Experience
            part="grpPrestige"
            bar="barPrestige"
            icon="FMainRole_Prestige_png"
            caption={text('roleInfo.prestige')}
          />
          <Row paddingTop={4}>
            <Row part="grpCost" gap={8} grow>
              <Icon source="FCommon_PersonalCash_png" size={44} />
              <Column gap={0} grow>
                <Small text={text('roleInfo.honorCost')} />
                <Heading part="lblCost" />
              </Column>
            </Row>
            <Body part="lblTopHonor" text={text(119314)} bold textColor={colours.gold} grow />
            <ComButton part="btnUpgrade" currentState="Yellow" text={text(320351)} />
          </Row>
        </Card>
      </Page>
      <Group part="grpCashTip" width={440} right={30} y={520} visible={false}>
        <Image source="FCommon_Tip_png" {...fill} />
        <Body text={text(119108)} textColor={colours.onTip} left={24} right={24} top={18} bottom={18} />
      </Group>
    </Group>
  ),
);

export const RoleInfoMedalItemSkin = skin<RoleInfoMedalItem>(({ Group, Image, Icon, Label }, { data }) => (
  <Group width={157} height={124}>
    <Image
      source={data(({ isGray }) => (isGray ? 'FMainRole_MedalPlateGray_png' : 'FMainRole_MedalPlate_png'))}
      {...fill}
    />
    <Icon
      source={data(({ icon, isGray }) => (isGray ? `gray_${icon}` : icon))}
      size={84}
      horizontalCenter={0}
      top={5}
    />
    <Label
      text={data(({ name }) => name)}
      textColor={data(({ isGray }) => (isGray ? 0xacacb9 : 0xfff266))}
      strokeColor={data(({ isGray }) => (isGray ? 0x212127 : 0x0d223c))}
      stroke={2}
      size={20}
      bold
      textAlign="center"
      fit="shrink"
      left={6}
      right={6}
      bottom={8}
    />
  </Group>
));

export const RoleHeadViewSkin = skin<RoleHeadView>(({ Group, Image, CCImage }) => (
  <Group width={130} height={130}>
    <Image part="imgBack" source="FRoleHead_Frame_png" {...fill} />
    <CCImage part="imgHead" x={7} y={7} width={116} height={116} />
    <Image part="imgFront" {...fill} />
  </Group>
));
