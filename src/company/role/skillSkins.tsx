import { Rect } from '../../engine/geometry.ts';
import { skin } from '../../engine/skin/skin.ts';
import { colours, fill, outlined } from '../../ui/skins/look.ts';
import type { RoleSkill } from './RoleSkill.ts';
import { RoleSkillCard } from './RoleSkillCard.ts';

/** The player himself, whose head rises above the picture. */
const LEARNER = { x: -6, y: -24, width: 275, height: 336 };
const caption = { textAlign: 'center', size: 24 } as const;
const figure = { textAlign: 'center', size: 66 } as const;

export const RoleSkillSkin = skin<RoleSkill>(
  (
    {
      Page,
      CardStrip,
      Group,
      Image,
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
      ComButton,
    },
    { text },
  ) => (
    <Page gap={8} room="FRoom_OfficeWalls_png">
      <CardStrip part="cards" rowClass={RoleSkillCard} height={214} />
      <Group height={458}>
        <Image source="FCommon_ListItemBg_png" {...fill} />
        <Image source="FMainRole_SkillStage_png" x={6} y={6} />
        <Image part="imgRole" {...LEARNER} mask={new Rect(6 - LEARNER.x, 0, LEARNER.width, 298 - LEARNER.y)} />
        <Icon part="imgSkill" size={168} x={176} y={122} />
        <Column left={356} right={18} top={14} height={276} gap={8} verticalAlign="middle">
          <Title part="lblName" {...outlined} stroke={6} size={40} fit="shrink" />
          <Body part="lblDescription" {...outlined} strokeColor={0x17528f} size={26} maxHeight={220} />
        </Column>
        <Row
          left={18}
          right={18}
          top={307}
          height={98}
          states={{ NotLearn: { height: 146 }, NotOpen: { height: 146 } }}
        >
          <Column grow gap={0}>
            <Small part="lblNowCaption" {...caption} fit="auto" />
            <Title
              part="lblNow"
              {...figure}
              textColor={colours.gold}
              states={{ NotLearn: { size: 92 }, NotOpen: { size: 92 } }}
            />
          </Column>
          <Icon part="imgArrow" source="FCommon_Go_png" size={56} />
          <Column part="grpNext" grow gap={0}>
            <Small text={text(118205)} {...caption} fit="auto" />
            <Title part="lblNext" {...figure} textColor={colours.met} />
          </Column>
        </Row>
        <Group left={18} right={18} bottom={13} states={{ NotLearn: { visible: false }, NotOpen: { visible: false } }}>
          <YProgressBar part="progressBar" width={622} height={36} />
        </Group>
      </Group>
      <Group height={186}>
        <Image source="FMainRole_SilverCounter_png" {...fill} />
        <Heading
          part="lblNotice"
          size={28}
          top={16}
          height={60}
          left={20}
          right={20}
          verticalAlign="middle"
          textAlign="center"
          textColor={colours.gold}
        />
        <Row part="grpCost" top={14} height={60} left={20} right={20} horizontalAlign="center" gap={40}>
          <Row part="grpTenLevels" gap={2}>
            <CheckBox part="boxTenLevels" />
            <Body text={text('roleSkill.tenLevels')} />
          </Row>
          <Row gap={14}>
            <Cost part="cost" />
            <Small part="lblSilver" />
          </Row>
        </Row>
        <ComButton part="btnMain" currentState="Yellow" width={320} horizontalCenter={0} bottom={18} />
      </Group>
    </Page>
  ),
);

export const RoleSkillIconSkin = skin<RoleSkillCard>(({ Group, Image, Icon, Label }) => (
  <Group width={155} height={214}>
    <Image source="FCommon_ListItemBg_png" {...fill} states={{ selected: { source: 'FCommon_ListItemBg2_png' } }} />
    <Image source="FCommon_Chosen_png" {...fill} visible={false} states={{ selected: { visible: true } }} />
    <Icon part="imgPlate" size={126} horizontalCenter={0} top={6} />
    <Icon part="imgSkill" size={114} horizontalCenter={0} top={12} />
    <Label part="lblName" size={22} bold textAlign="center" fit="shrink" left={8} right={8} top={135} />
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
