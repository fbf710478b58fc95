import { skin } from '../../engine/skin/skin.ts';
import { colours, fill, outlined } from '../../ui/skins/look.ts';
import { StaffSmallSkillItem } from '../widgets/StaffSmallSkillItem.ts';
import type { StaffInfo } from './StaffInfo.ts';
import { staffAttributes, type StaffInfoAttribute } from './StaffInfoAttribute.ts';
import type { StaffInfoSub } from './StaffInfoSub.ts';

export const StaffInfoSkin = skin<StaffInfo>(({ Page, StaffInfoAttribute, StaffInfoSub }) => (
  <Page>
    <StaffInfoAttribute part="m_pStaffInfoAttribute" />
    <StaffInfoSub part="m_pStaffInfoSub" />
  </Page>
));

/** How high the picture is in which he stands, and the same in the competition, where he has more skills. */
const [SCENE, BC_SCENE] = [366, 322];

/** He stands as large as his card allows, with his score and the ways up beside him; below, what he is made of. */
export const StaffInfoAttributeSkin = skin<StaffInfoAttribute>(
  ({ Group, Row, Column, Tiles, Image, FrameImage, Icon, Label, Heading, Small, Star, ComButton }, { text }) => (
    <Group width={658} height={SCENE + 206} states={{ Bc: { height: BC_SCENE + 206 } }}>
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
        <Row gap={8} left={350} right={12} top={12} height={70}>
          <Icon source="FStaff_Score_png" size={68} />
          <Label part="Lbl_Score" size={56} {...outlined} stroke={6} textColor={0xffe27a} fit="shrink" grow />
          <Icon part="Btn_Help" source="FCommon_Help_png" size={56} touchEnabled />
        </Row>
        <Star part="m_pStar" x={356} y={86} />
        <Row gap={8} x={362} y={136}>
          <Icon source="FStaff_Hobby_png" size={38} />
          <Label part="Lbl_Hobby" size={26} {...outlined} />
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
      {/* His file: one sheet with a line for each two things. */}
      <FrameImage source="FCommon_ListItemBg_png" left={0} right={0} bottom={0} height={200} />
      {[68, 132].map((bottom) => (
        <Image source="FCommon_Split1_png" left={16} right={16} bottom={bottom} height={2} />
      ))}
      <Tiles part="Group_List" columns={2} left={2} right={2} bottom={5} gap={2}>
        {staffAttributes.map(({ name, item }) => (
          <Group width={326} height={62}>
            <Group name="line" left={12} right={item === undefined ? 14 : 58} top={0} bottom={4}>
              <Icon source={`FStaff_${name}_png`} size={50} verticalCenter={0} />
              <Small text={text(`staff.attribute.${name}`)} size={19} left={62} right={0} top={4} />
              <Heading name="value" size={27} left={62} right={0} top={24} fit="shrink" />
            </Group>
            <Group name="plus" width={62} right={0} top={0} bottom={0}>
              {item !== undefined && <Icon source="FCommon_Add_png" size={44} right={8} verticalCenter={-2} />}
            </Group>
          </Group>
        ))}
      </Tiles>
    </Group>
  ),
);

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
