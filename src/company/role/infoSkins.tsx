import type { Group } from '../../engine/display/Group.ts';
import type { Image } from '../../engine/kit/Image.ts';
import type { Label } from '../../engine/kit/Label.ts';
import { piece, skin, type Bound, type Part } from '../../engine/skin/skin.ts';
import type { YProgressBar } from '../../ui/bars/YProgressBar.ts';
import { cast, colours, fill, inTheEvening, outlined } from '../../ui/skins/look.ts';
import type { RoleHeadView } from './RoleHeadView.ts';
import type { RoleInfo } from './RoleInfo.ts';
import { RoleInfoMedalItem } from './RoleInfoMedalItem.ts';

type Of<Widget> = Part<RoleInfo, Widget>;

const Door = piece<{ part: Of<Group>; icon: string; caption: Bound<string> }, RoleInfo>(
  ({ part, icon, caption }, { Column, Icon, Small }) => (
    <Column part={part} width={88} gap={2}>
      <Icon source={icon} size={62} />
      <Small text={caption} bold textColor={colours.white} textAlign="center" fit="shrink" />
    </Column>
  ),
);

/** A title's shield on its plinth. */
const Honor = piece<
  { part?: Of<Group>; picture: Of<Image>; name: Of<Label>; addition: Of<Label>; isNext?: boolean },
  RoleInfo
>(({ part, picture, name, addition, isNext }, { Group, Image, Column, Heading, Small }) => (
  <Group part={part} width={274} height={206}>
    <Image source={isNext ? 'FMainRole_PlinthGold_png' : 'FMainRole_Plinth_png'} {...fill} top={116} />
    <Image part={picture} width={150} height={150} horizontalCenter={0} top={-12} />
    <Column left={12} right={12} top={141} gap={0}>
      <Heading part={name} {...cast(isNext ? 0x7a4306 : colours.edge)} textAlign="center" fit="shrink" />
      <Small part={addition} {...cast(isNext ? 0x7a4306 : colours.edge)} size={22} textAlign="center" fit="shrink" />
    </Column>
  </Group>
));

const Experience = piece<{ part: Of<Group>; bar: Of<YProgressBar>; icon: string; caption: Bound<string> }, RoleInfo>(
  ({ part, bar, icon, caption }, { Column, Row, Icon, Body, YProgressBar }) => (
    <Column part={part} width={210} gap={4} touchEnabled>
      <Row gap={8} horizontalAlign="center">
        <Icon source={icon} size={36} />
        <Body text={caption} size={24} textColor={colours.white} bold fit="shrink" />
      </Row>
      <YProgressBar part={bar} width={210} height={30} />
    </Column>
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

const Purse = piece<object, RoleInfo>((_, { Group, Image, Row, Icon, Small, Heading }, { text }) => (
  <Group height={62}>
    <Image source="FMainRole_Wallet_png" {...fill} />
    <Row gap={6} left={12} right={2} verticalCenter={-2}>
      <Icon source="FCommon_BindingGold_png" size={40} />
      <Small text={text(710014)} size={20} textColor={colours.title} width={106} fit="shrink" />
      <Heading part="lblBindingGold" textColor={colours.white} width={90} size={26} fit="shrink" />
      <Icon source="FCommon_PersonalCash_png" size={40} />
      <Small text={text(710015)} size={20} textColor={colours.title} width={126} fit="shrink" />
      <Heading part="lblPersonalCash" textColor={colours.white} size={26} fit="shrink" grow />
      <Group part="btnCashHelp" width={60} height={60}>
        <Icon source="FCommon_Help_png" size={44} x={8} y={8} />
      </Group>
    </Row>
  </Group>
));

/** Where the player's title is raised. */
const Ascent = piece<object, RoleInfo>(
  (_, { Group, Image, Row, Column, Icon, Small, Heading, Body, ComButton }, { text }) => (
    <Group height={396}>
      <Image source="FMainRole_Ascent_png" {...fill} />
      <Row gap={14} left={0} right={0} top={13} horizontalAlign="center">
        <Honor picture="imgHonor" name="lblHonor" addition="lblHonorAddition" />
        <Icon part="imgArrow" source="FCommon_ArrowRight_png" size={48} />
        <Honor part="grpNextHonor" picture="imgNextHonor" name="lblNextHonor" addition="lblNextAddition" isNext />
      </Row>
      <Row left={8} right={8} top={240} gap={6}>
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
      </Row>
      <Row left={18} right={14} bottom={8} height={64}>
        <Row part="grpCost" gap={8} grow>
          <Icon source="FCommon_PersonalCash_png" size={44} />
          <Column gap={0} grow>
            <Small text={text('roleInfo.honorCost')} size={20} textColor={colours.title} />
            <Heading part="lblCost" recolour={inTheEvening} />
          </Column>
        </Row>
        <Body part="lblTopHonor" text={text(119314)} bold textColor={0xffe27a} grow />
        <ComButton part="btnUpgrade" currentState="SYellow" text={text(320351)} />
      </Row>
    </Group>
  ),
);

export const RoleInfoSkin = skin<RoleInfo>(({ Group, Page, Image, CardStrip, Body }, { text }) => (
  <Group width={690} height={900}>
    <Page gap={8} room="FRoom_OfficeWalls_png">
      <Study />
      <Group height={108}>
        <Image source="FMainRole_MedalCaseWalls_png" {...fill} />
        <CardStrip
          part="medals"
          rowClass={RoleInfoMedalItem}
          left={13}
          right={13}
          top={13}
          bottom={15}
          cardSpacing={4}
        />
      </Group>
      <Purse />
      <Ascent />
    </Page>
    <Group part="grpCashTip" width={440} right={30} y={470} visible={false}>
      <Image source="FCommon_Tip_png" {...fill} />
      <Body text={text(119108)} textColor={colours.onTip} left={24} right={24} top={18} bottom={18} />
    </Group>
  </Group>
));

export const RoleInfoMedalItemSkin = skin<RoleInfoMedalItem>(({ Group, Image, Icon, Label }, { data }) => (
  <Group width={102} height={82}>
    <Image
      source={data(({ isGray }) => (isGray ? 'FMainRole_MedalPlateGray_png' : 'FMainRole_MedalPlate_png'))}
      {...fill}
    />
    <Icon
      source={data(({ icon, isGray }) => (isGray ? `gray_${icon}` : icon))}
      size={62}
      horizontalCenter={0}
      top={0}
    />
    <Label
      text={data(({ name }) => name)}
      textColor={data(({ isGray }) => (isGray ? 0xacacb9 : 0xfff266))}
      strokeColor={data(({ isGray }) => (isGray ? 0x212127 : 0x0d223c))}
      stroke={2}
      size={18}
      bold
      textAlign="center"
      fit="shrink"
      left={4}
      right={4}
      bottom={3}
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
