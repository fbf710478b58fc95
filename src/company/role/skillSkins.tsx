import { skin } from '../../engine/skin/skin.ts';
import { colours, fill, inTheEvening, outlined } from '../../ui/skins/look.ts';
import type { RoleSkill } from './RoleSkill.ts';
import { RoleSkillCard } from './RoleSkillCard.ts';

const caption = { textAlign: 'center', size: 23, recolour: inTheEvening } as const;
const figure = { textAlign: 'center', size: 62 } as const;

export const RoleSkillSkin = skin<RoleSkill>(
  (
    {
      Page,
      CardStrip,
      Group,
      Image,
      Space,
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
      <Group height={466}>
        <Image source="FMainRole_SkillStage_png" {...fill} />
        <Icon part="imgSkill" size={232} x={38} y={34} />
        <Column left={300} right={22} top={16} height={266} gap={8} verticalAlign="middle">
          <Title part="lblName" {...outlined} stroke={6} size={38} fit="auto" />
          <Body part="lblDescription" {...outlined} strokeColor={0x17528f} />
        </Column>
        <Row
          left={18}
          right={18}
          top={314}
          height={92}
          states={{ NotLearn: { height: 142 }, NotOpen: { height: 142 } }}
        >
          <Column grow gap={0}>
            <Small part="lblNowCaption" {...caption} />
            <Title
              part="lblNow"
              {...figure}
              textColor={0xffd95c}
              states={{ NotLearn: { size: 92 }, NotOpen: { size: 92 } }}
            />
          </Column>
          <Icon part="imgArrow" source="FCommon_Go_png" size={52} />
          <Column part="grpNext" grow gap={0}>
            <Small text={text(118205)} {...caption} />
            <Title part="lblNext" {...figure} textColor={0xa4f291} />
          </Column>
        </Row>
        <Group left={18} right={18} bottom={16} states={{ NotLearn: { visible: false }, NotOpen: { visible: false } }}>
          <YProgressBar part="progressBar" width={622} height={32} />
        </Group>
      </Group>
      <Space />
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
