/*
 * Lays out the staff card as two halves, the attributes above and the skills, duty and actions
 * below. A `part` is the name under which the panel's class declares the element, so renaming one
 * here means renaming the field there too. The upper half is as high as its scene, the file below
 * it and 6 between them: 358 + 208 + 6 = 572, or 314 + 208 + 6 = 528 in the state Bc. The portrait
 * stands 18 above the scene's floor and is 381 high, so his head rises 41 above the scene; in Bc
 * it is 320 high and rises 24.
 */
import { skin } from '../../engine/skin/skin.ts';
import { colours, fill, outlined } from '../../ui/skins/look.ts';
import { StaffSmallSkillItem } from '../widgets/StaffSmallSkillItem.ts';
import type { StaffInfo } from './StaffInfo.ts';
import type { StaffInfoAttribute } from './StaffInfoAttribute.ts';
import type { StaffInfoSub } from './StaffInfoSub.ts';

/**
 * Puts the two panels one under the other; the page itself sets no heights, so they come from the
 * two skins below. These are 572 and 274, or 528 and 336 in the state Bc, where the upper half
 * gives up 44 and the lower one gains 62 for the longer list of skills. The panel classes are
 * imported as types, which vanish at run time; the tags come from the kit handed to the function.
 */
export const StaffInfoSkin = skin<StaffInfo>(({ Page, StaffInfoAttribute, StaffInfoSub }) => (
  <Page>
    <StaffInfoAttribute part="m_pStaffInfoAttribute" />
    <StaffInfoSub part="m_pStaffInfoSub" />
  </Page>
));

/** How high the picture is in which he stands, and the same in the competition, where he has more skills. */
const [SCENE, BC_SCENE] = [358, 314];
/** And what stands below it. */
const FILE = 208;

/** He stands as large as his card allows, with his score and the ways up beside him; below, what he is made of. */
export const StaffInfoAttributeSkin = skin<StaffInfoAttribute>(
  ({ Group, Row, Column, Image, FrameImage, Icon, Label, Heading, Small, Meter, Star, ComButton }, { text }) => (
    <Group width={658} height={SCENE + FILE + 6} states={{ Bc: { height: BC_SCENE + FILE + 6 } }}>
      <Group left={0} right={0} height={SCENE} states={{ Bc: { height: BC_SCENE } }}>
        <Image part="Img_Savvy" source="FStaffInfo_Rays_png" {...fill} />
        <Icon source="FCommon_Halo_png" size={360} x={-8} y={2} />
        <Image
          part="Img_Icon"
          x={16}
          bottom={18}
          width={312}
          height={381}
          states={{ Bc: { width: 262, height: 320 } }}
        />
        <Image source="FStaffEffect_NameBg_png" x={-14} bottom={-4} width={372} height={66} />
        <Label part="Lbl_Name" size={30} {...outlined} x={46} bottom={15} width={252} textAlign="center" fit="shrink" />
        <Label part="Level" size={36} {...outlined} stroke={6} x={18} y={14} />
        <Row gap={8} left={350} right={12} top={12} height={70}>
          <Icon source="FStaff_Score_png" size={68} />
          <Label part="Lbl_Score" size={56} {...outlined} stroke={6} textColor={0xffe27a} fit="shrink" grow />
          <Icon part="Btn_Help" source="FCommon_Help_png" size={56} touchEnabled />
        </Row>
        <Star part="m_pStar" x={356} y={86} />
        <Row gap={6} left={358} right={12} y={136}>
          <Icon source="FStaff_Hobby_png" size={36} />
          <Label part="Lbl_Hobby" size={25} {...outlined} fit="shrink" />
          <Icon source="FStaff_Savvy_png" size={36} />
          <Label part="Savvy" size={25} {...outlined} fit="shrink" />
        </Row>
        <Icon
          source="FCompetition_Cup_png"
          size={150}
          x={420}
          bottom={0}
          visible={false}
          states={{ Bc: { visible: true } }}
        />
        <Column left={366} right={24} bottom={14} gap={8}>
          <ComButton part="Btn_UpStar" currentState="Blue" width={262} text={text('staff.upStar')} />
          <ComButton part="Btn_UpLevel" currentState="Yellow" width={262} text={text('staff.upLevel')} />
        </Column>
      </Group>
      <FrameImage source="FCommon_ListItemBg_png" left={0} right={0} bottom={0} height={FILE} />
      <Column left={16} right={190} bottom={15} height={183} gap={0}>
        {(['Exp', 'Ability', 'Loyalty'] as const).map((name) => (
          <Row gap={2} height={61}>
            <Meter bare part={name} icon={`FStaff_${name}_png`} caption={text(`staff.attribute.${name}`)} grow />
            <Group part={`Add_${name}`} width={60} height={61}>
              <Icon source="FCommon_Add_png" size={48} horizontalCenter={0} verticalCenter={4} />
            </Group>
          </Row>
        ))}
      </Column>
      {/* What he costs. */}
      <FrameImage source="FCommon_Inset_png" right={12} bottom={18} width={172} height={184} />
      <Group part="Salary" right={12} bottom={18} width={172} height={184}>
        <Icon source="FStaff_Salary_png" size={76} horizontalCenter={0} y={12} />
        <Small text={text('staff.attribute.Salary')} left={8} right={8} y={90} textAlign="center" />
        <Heading part="Lbl_Salary" size={34} left={8} right={8} y={120} textAlign="center" fit="shrink" />
      </Group>
      <Group part="Add_Salary" width={62} height={62} right={10} bottom={142}>
        <Icon source="FCommon_Add_png" size={48} horizontalCenter={0} verticalCenter={0} />
      </Group>
    </Group>
  ),
);

/**
 * In the usual state the skills take 112 and the duty card at least 84, which with two gaps of 8
 * leaves 62 of the 274 for the actions. In Bc the skills card alone is 336, the whole height, and
 * no state here hides the other two: `showBcType` in StaffInfoSub does that. `tiles` must agree
 * with the seven sockets there, or the padded row would break or fall short; twenty skills make
 * rows of 7, 7 and 6. List and Lbl_NoSkills share one card, and the panel shows one of them at a
 * time. Group_Cards starts empty and is filled by `showCards`.
 */
export const StaffInfoSubSkin = skin<StaffInfoSub>(
  ({ Group, Card, Row, Column, Icon, Heading, Body, Small, ListBox, Actions, ComButton }, { text }) => (
    <Group width={658} height={274} states={{ Bc: { height: 336 } }}>
      <Column gap={8} {...fill}>
        <Card part="Group_Skills" height={112} states={{ Bc: { height: 336 } }}>
          <ListBox
            part="m_pSkills"
            rowClass={StaffSmallSkillItem}
            tiles={7}
            height={102}
            states={{ Bc: { height: 312 } }}
            rowSpacing={6}
          />
          <Body part="Lbl_NoSkills" text={text('staff.noSkills')} textColor={colours.soft} textAlign="center" grow />
        </Card>
        <Card part="Group_Duty" minHeight={84} gap={10}>
          <Icon source="FStaff_Duty_png" />
          <Column grow gap={2}>
            <Heading part="Lbl_Post" fit="shrink" />
            <Small part="Lbl_Workplace" fit="shrink" />
          </Column>
          <Row part="Group_Cards" gap={2} />
          <ComButton part="Btn_Change" currentState="SBlue" text={text('staff.changePost')} />
          <ComButton part="Btn_Leave" currentState="SBlue" text={text('staff.leavePost')} />
        </Card>
        <Actions part="Group_Actions">
          <ComButton part="Btn_Fire" currentState="MRed" text={text(290401)} />
          <ComButton part="Btn_Train" currentState="MBlue" text={text('staff.train')} />
          <ComButton part="Btn_Skill" currentState="MBlue" text={text('staff.order.skill')} />
        </Actions>
      </Column>
    </Group>
  ),
);
