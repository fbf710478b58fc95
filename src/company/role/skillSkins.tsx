import { skin } from '../../engine/skin/skin.ts';
import { colours, fill } from '../../ui/skins/look.ts';
import type { RoleSkill } from './RoleSkill.ts';
import { RoleSkillCard } from './RoleSkillCard.ts';

const caption = { textAlign: 'center', size: 22 } as const;
const figure = { textAlign: 'center', size: 68 } as const;

export const RoleSkillSkin = skin<RoleSkill>(
  (
    {
      Page,
      CardStrip,
      Banner,
      Card,
      Row,
      Column,
      Icon,
      Title,
      Body,
      Small,
      Heading,
      YProgressBar,
      CheckBox,
      Cost,
      Actions,
      ComButton,
    },
    { text },
  ) => (
    <Page room="FRoom_OfficeWalls_png">
      <CardStrip part="cards" rowClass={RoleSkillCard} height={214} />
      <Banner scene="School" presenter="Teacher" parts={{ picture: 'imgSkill' }} pictureSize={120}>
        <Title part="lblName" />
        <Body part="lblDescription" />
      </Banner>
      <Card column grow gap={16}>
        <Row grow>
          <Column grow gap={4}>
            <Small part="lblNowCaption" {...caption} />
            <Title part="lblNow" {...figure} />
          </Column>
          <Icon part="imgArrow" source="FCommon_ArrowRight_png" size={44} />
          <Column part="grpNext" grow gap={4}>
            <Small text={text(118205)} {...caption} />
            <Title part="lblNext" {...figure} textColor={colours.met} />
          </Column>
        </Row>
        <Column paddingBottom={8} states={{ NotLearn: { visible: false }, NotOpen: { visible: false } }}>
          <YProgressBar part="progressBar" width={622} height={32} />
        </Column>
      </Card>
      <Heading part="lblNotice" height={60} verticalAlign="middle" textAlign="center" textColor={colours.gold} />
      <Row part="grpCost" height={60} horizontalAlign="center" gap={48}>
        <Row part="grpTenLevels" gap={2}>
          <CheckBox part="boxTenLevels" />
          <Body text={text('roleSkill.tenLevels')} />
        </Row>
        <Row gap={14}>
          <Cost part="cost" />
          <Small part="lblSilver" />
        </Row>
      </Row>
      <Actions paddingBottom={14}>
        <ComButton part="btnMain" currentState="Yellow" />
      </Actions>
    </Page>
  ),
);

export const RoleSkillIconSkin = skin<RoleSkillCard>(({ Group, Image, Icon, Label }) => (
  <Group width={155} height={214}>
    <Image source="FCommon_ListItemBg_png" {...fill} states={{ selected: { source: 'FCommon_ListItemBg2_png' } }} />
    <Image source="FCommon_Chosen_png" {...fill} visible={false} states={{ selected: { visible: true } }} />
    <Icon part="imgPlate" size={112} horizontalCenter={0} top={12} />
    <Icon part="imgSkill" size={92} horizontalCenter={0} top={21} />
    <Label part="lblName" size={21} bold textAlign="center" fit="shrink" left={8} right={8} top={133} />
    <Image part="imgLevelBg" left={20} right={20} height={34} bottom={12} />
    <Label
      part="lblLevel"
      size={20}
      bold
      textAlign="center"
      verticalAlign="middle"
      fit="shrink"
      left={8}
      right={8}
      height={32}
      bottom={14}
    />
  </Group>
));
