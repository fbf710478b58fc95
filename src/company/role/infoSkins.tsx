import type { Group } from '../../engine/display/Group.ts';
import type { Image } from '../../engine/kit/Image.ts';
import type { Label } from '../../engine/kit/Label.ts';
import { piece, skin, type Bound, type Part } from '../../engine/skin/skin.ts';
import type { YProgressBar } from '../../ui/bars/YProgressBar.ts';
import { cast, colours, fill, outlined } from '../../ui/skins/look.ts';
import type { RoleHeadView } from './RoleHeadView.ts';
import type { RoleInfo } from './RoleInfo.ts';
import { RoleInfoMedalItem } from './RoleInfoMedalItem.ts';

type Of<Widget> = Part<RoleInfo, Widget>;

const Door = piece<{ part: Of<Group>; icon: string; caption: Bound<string> }, RoleInfo>(
  ({ part, icon, caption }, { Column, Icon, Small }) => (
    <Column part={part} width={88} gap={2}>
      <Icon source={icon} size={66} />
      <Small text={caption} {...outlined} textAlign="center" fit="shrink" />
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
      <Small part={addition} {...cast(isNext ? 0x7a4306 : colours.edge)} size={25} textAlign="center" fit="shrink" />
    </Column>
  </Group>
));

const Experience = piece<
  { part: Of<Group>; bar: Of<YProgressBar>; width: number; icon: string; caption: Bound<string> },
  RoleInfo
>(({ part, bar, width, icon, caption }, { Column, Row, Icon, Body, YProgressBar }) => (
  <Column part={part} width={width} gap={2} touchEnabled>
    <Row gap={8} horizontalAlign="center">
      <Icon source={icon} size={44} />
      <Body text={caption} size={24} bold fit="shrink" />
    </Row>
    <YProgressBar part={bar} width={width} height={34} />
  </Column>
));

/** The player's portrait in the light, and beside it the name and the standing. */
const Study = piece<object, RoleInfo>(
  (_, { Group, Image, Column, Row, RoleHeadView, Label, Small, YProgressBar, ComButton }, { text }) => (
    <Group height={290}>
      <Image source="FMainRole_Study_png" left={-16} right={-16} top={-16} height={306} />
      <RoleHeadView part="headView" x={6} y={4} scaleX={1.82} scaleY={1.82} />
      <Small part="lblRoleId" {...outlined} x={6} y={252} width={237} textAlign="center" />
      <Column left={264} right={0} y={4} gap={6}>
        <Label part="lblNick" size={42} {...outlined} stroke={5} fit="shrink" />
        <Row part="grpBadges" gap={6} height={46} />
        <Small part="lblVipAddition" {...outlined} textColor={0xffe27a} size={25} fit="shrink" />
        <Row gap={10}>
          <Row gap={0} width={104}>
            <Image source="FMainUI_VIP_png" />
            <Image part="imgVipTens" />
            <Image part="imgVipOnes" />
          </Row>
          <YProgressBar part="barVip" width={280} height={34} />
        </Row>
      </Column>
      <Row left={264} right={0} bottom={8} gap={8}>
        <Door part="btnPrivilege" icon="FMainRole_Privilege_png" caption={text('roleInfo.cards')} />
        <Door part="btnTitles" icon="FMainRole_Titles_png" caption={text(118500)} />
        <Group grow />
        <ComButton part="btnVip" currentState="SBlue" text={text(118151)} />
      </Row>
    </Group>
  ),
);

const Purse = piece<object, RoleInfo>((_, { Group, Row, Column, Icon, Small, Heading }, { text }) => (
  <Row height={64} gap={10} paddingLeft={6}>
    <Icon source="FCommon_BindingGold_png" size={56} />
    <Column width={176} gap={0}>
      <Small text={text(710014)} size={24} fit="shrink" />
      <Heading part="lblBindingGold" size={32} fit="shrink" />
    </Column>
    <Icon source="FCommon_PersonalCash_png" size={56} />
    <Column grow gap={0}>
      <Small text={text(710015)} size={24} fit="shrink" />
      <Heading part="lblPersonalCash" size={32} fit="shrink" />
    </Column>
    <Group part="btnCashHelp" width={60} height={60}>
      <Icon source="FCommon_Help_png" size={48} x={6} y={6} />
    </Group>
  </Row>
));

/** Where the player's title is raised. */
const Ascent = piece<object, RoleInfo>(
  (_, { Group, Image, Row, Column, Icon, Small, Heading, Body, ComButton }, { text }) => (
    <Group height={396}>
      <Image source="FCommon_ListItemBg_png" {...fill} />
      <Image source="FMainRole_Ascent_png" x={6} y={6} />
      <Row gap={14} left={0} right={0} top={5} horizontalAlign="center">
        <Honor picture="imgHonor" name="lblHonor" addition="lblHonorAddition" />
        <Icon part="imgArrow" source="FCommon_ArrowRight_png" size={48} />
        <Honor part="grpNextHonor" picture="imgNextHonor" name="lblNextHonor" addition="lblNextAddition" isNext />
      </Row>
      {/* Prestige counts in millions. */}
      <Row left={12} right={12} top={220} gap={8}>
        <Experience
          part="grpLeader"
          bar="barLeader"
          width={196}
          icon="FMainRole_Leadership_png"
          caption={text('roleInfo.leadership')}
        />
        <Experience
          part="grpCharm"
          bar="barCharm"
          width={184}
          icon="FMainRole_Charm_png"
          caption={text('roleInfo.charm')}
        />
        <Experience
          part="grpPrestige"
          bar="barPrestige"
          width={238}
          icon="FMainRole_Prestige_png"
          caption={text('roleInfo.prestige')}
        />
      </Row>
      <Row left={18} right={14} bottom={14} height={66}>
        <Row part="grpCost" gap={10} grow>
          <Icon source="FCommon_PersonalCash_png" size={52} />
          <Column gap={0} grow>
            <Small text={text('roleInfo.honorCost')} size={24} />
            <Heading part="lblCost" size={32} />
          </Column>
        </Row>
        <Body part="lblTopHonor" text={text(119314)} bold textColor={colours.gold} grow />
        <ComButton part="btnUpgrade" currentState="SYellow" text={text(320351)} />
      </Row>
    </Group>
  ),
);

export const RoleInfoSkin = skin<RoleInfo>(({ Group, Page, Image, CardStrip, Body }, { text }) => (
  <Group width={690} height={900}>
    <Page {...fill} height={NaN} gap={8} room="FRoom_OfficeWalls_png">
      <Study />
      <CardStrip part="medals" rowClass={RoleInfoMedalItem} height={112} cardSpacing={5} />
      <Purse />
      <Ascent />
    </Page>
    <Group part="grpCashTip" width={440} right={30} y={500} visible={false}>
      <Image source="FCommon_Tip_png" {...fill} />
      <Body text={text(119108)} textColor={colours.onTip} left={24} right={24} top={18} bottom={18} />
    </Group>
  </Group>
));

export const RoleInfoMedalItemSkin = skin<RoleInfoMedalItem>(({ Group, Image, Icon, Label }, { data }) => (
  <Group width={105} height={112}>
    <Image
      source={data(({ isGray }) => (isGray ? 'FMainRole_MedalPlateGray_png' : 'FMainRole_MedalPlate_png'))}
      {...fill}
    />
    <Icon
      source={data(({ icon, isGray }) => (isGray ? `gray_${icon}` : icon))}
      size={86}
      horizontalCenter={0}
      top={1}
    />
    <Label
      text={data(({ name }) => name)}
      textColor={data(({ isGray }) => (isGray ? 0xacacb9 : 0xfff266))}
      strokeColor={data(({ isGray }) => (isGray ? 0x212127 : 0x0d223c))}
      stroke={3}
      size={22}
      bold
      textAlign="center"
      fit="shrink"
      left={3}
      right={3}
      bottom={4}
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
