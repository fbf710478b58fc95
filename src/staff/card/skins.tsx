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

export const StaffInfoAttributeSkin = skin<StaffInfoAttribute>(
  ({ Group, Row, Column, Image, Icon, Label, Heading, Body, Star, ComButton }, { text }) => (
    <Group width={658} height={510} states={{ Bc: { height: 430 } }}>
      <Image part="Img_Savvy" source="FStaffInfo_Rays_png" {...fill} />
      <Icon source="FCommon_Halo_png" size={320} x={-12} y={36} />
      <Image part="Img_Icon" x={8} y={44} width={280} height={342} />
      <Image source="FStaffEffect_NameBg_png" x={-22} y={336} width={344} height={62} />
      <Label part="Lbl_Name" size={28} {...outlined} x={36} y={342} width={226} textAlign="center" fit="shrink" />
      <Star part="m_pStar" x={32} y={391} />
      <Row gap={6} x={16} y={14}>
        <Icon source="FStaff_Hobby_png" size={34} />
        <Label part="Lbl_Hobby" size={24} {...outlined} />
      </Row>
      <Row gap={8} x={304} y={12} width={342} height={66}>
        <Icon source="FStaff_Score_png" size={60} />
        <Label part="Lbl_Score" size={48} {...outlined} stroke={6} textColor={0xffe27a} fit="shrink" grow />
        <Icon part="Btn_Help" source="FCommon_Help_png" size={56} touchEnabled />
      </Row>
      <Column part="Group_List" x={304} y={86} width={342} gap={4}>
        {staffAttributes.map(({ name, item }) => (
          <Group height={53}>
            <Image source="FCommon_ListItemBg_png" {...fill} alpha={0.93} />
            <Row name="line" gap={8} left={12} right={item === undefined ? 14 : 60} top={0} bottom={0}>
              <Icon source={`FStaff_${name}_png`} size={34} />
              <Body text={text(`staff.attribute.${name}`)} size={21} textColor={colours.heading} />
              <Heading name="value" size={23} textAlign="right" fit="shrink" grow />
            </Row>
            <Group name="plus" width={62} right={0} top={-3} bottom={-3}>
              {item !== undefined && <Icon source="FCommon_Add_png" size={42} right={8} verticalCenter={0} />}
            </Group>
          </Group>
        ))}
      </Column>
      <Row horizontalAlign="center" gap={16} left={0} right={0} bottom={8}>
        <ComButton part="Btn_UpStar" currentState="MBlue" text={text('staff.upStar')} />
        <ComButton part="Btn_UpLevel" currentState="MYellow" text={text('staff.upLevel')} />
      </Row>
    </Group>
  ),
);

export const StaffInfoSubSkin = skin<StaffInfoSub>(
  ({ Group, Card, Row, Column, Icon, Heading, Body, Small, ListBox, Actions, ComButton }, { text }) => (
    <Group width={658} height={354} states={{ Bc: { height: 442 } }}>
      <Column gap={10} {...fill}>
        <Card part="Group_Skills" height={150} states={{ Bc: { height: 442 } }}>
          <ListBox
            part="m_pSkills"
            rowClass={StaffSmallSkillItem}
            tiles={7}
            height={122}
            states={{ Bc: { height: 414 } }}
            rowSpacing={6}
          />
          <Body part="Lbl_NoSkills" text={text('staff.noSkills')} textColor={colours.soft} textAlign="center" grow />
        </Card>
        <Card part="Group_Duty" minHeight={100} gap={10}>
          <Icon source="FStaff_Duty_png" />
          <Column grow gap={2}>
            <Heading part="Lbl_Post" fit="shrink" />
            <Small part="Lbl_Workplace" fit="shrink" />
          </Column>
          <Row part="Group_Cards" gap={2} />
          <ComButton part="Btn_Change" currentState="SBlue" text={text('staff.changePost')} />
          <ComButton part="Btn_Leave" currentState="SBlue" text={text('staff.leavePost')} />
        </Card>
        <Actions part="Group_Actions" paddingTop={4}>
          <ComButton part="Btn_Fire" currentState="MRed" text={text(290401)} />
          <ComButton part="Btn_Train" currentState="MBlue" text={text('staff.train')} />
          <ComButton part="Btn_Skill" currentState="MBlue" text={text('staff.order.skill')} />
        </Actions>
      </Column>
    </Group>
  ),
);
