import { skin } from '../../engine/skin/skin.ts';
import { colours, fill, onPlate } from '../../ui/skins/look.ts';
import type { ClanSkillEffectItem } from './ClanSkillEffectItem.ts';
import type { ClanSkillSubView } from './ClanSkillSubView.ts';
import type { RoleSkillIcon } from './RoleSkillIcon.ts';

export const ClanSkillSkin = skin<ClanSkillSubView>(
  (
    {
      Page,
      Group,
      Banner,
      Card,
      Column,
      Row,
      Title,
      Heading,
      Body,
      Icon,
      Meter,
      ListBox,
      Space,
      Actions,
      ComButton,
      SelectProgress,
      ClanSkillEffectItem,
    },
    { text },
  ) => (
    <Page>
      <ListBox part="skills" tiles={5} rowSpacing={6} height={176} grow={false} />
      <Column part="details" grow gap={10}>
        <Banner
          backdrop="FClanRoom_Academy_png"
          presenter="Teacher"
          parts={{ picture: 'imgSkill' }}
          pictureSize={92}
          height={190}
        >
          <Title part="lblName" />
          <Body part="lblDescription" />
        </Banner>
        <Row gap={10} verticalAlign="justify">
          <Card grow>
            <ClanSkillEffectItem part="current" grow />
            <ClanSkillEffectItem part="next" grow />
          </Card>
          <Card part="grpSecond" grow>
            <ClanSkillEffectItem part="currentSecond" grow />
            <ClanSkillEffectItem part="nextSecond" grow />
          </Card>
        </Row>
        <Card column look="gold">
          <Row>
            <Meter part="bar" bare grow colour="yellow" caption={text('clanSkill.progress')} />
            <Icon part="imgUp" source="FCommon_ArrowUp_png" size={40} />
          </Row>
          <Group height={124}>
            <SelectProgress part="slider" horizontalCenter={0} bottom={0} />
            <Heading part="lblOption" {...onPlate(20)} textColor={colours.gold} />
          </Group>
          <Row horizontalAlign="center" gap={8}>
            <Icon source="FMainUI_ClanCash_png" size={40} />
            <Heading part="lblCash" />
          </Row>
        </Card>
        <Space />
        <Actions>
          <ComButton part="btnLog" currentState="Blue" text={text(300627)} />
          <ComButton part="btnInvest" currentState="Yellow" text={text(320351)} />
        </Actions>
      </Column>
    </Page>
  ),
);

export const ClanSkillIconSkin = skin<RoleSkillIcon>(({ Group, Image, FrameImage, Icon, Heading, Tag }) => (
  <Group width={126} height={172}>
    <FrameImage source="FCommon_ListItemBg_png" {...fill} />
    <Image source="FCommon_Chosen_png" {...fill} visible={false} states={{ selected: { visible: true } }} />
    <Icon part="imgIcon" size={84} horizontalCenter={0} top={10} />
    <Tag parts={{ label: 'lblLevel' }} horizontalCenter={0} top={88} />
    <Heading part="lblName" size={20} left={9} right={9} top={131} textAlign="center" fit="shrink" />
  </Group>
));

export const ClanSkillEffectItemSkin = skin<ClanSkillEffectItem>(({ Column, Small, Title }) => (
  <Column gap={0}>
    <Small part="lblCaption" size={21} textAlign="center" fit="shrink" />
    <Title part="lblValue" size={34} textColor={colours.met} textAlign="center" fit="shrink" />
  </Column>
));
