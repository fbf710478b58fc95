import { skin } from '../../engine/skin/skin.ts';
import { colours, fill } from '../../ui/skins/look.ts';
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
  ({ Group, Card, Row, Column, Image, Icon, Title, Heading, Body, Star, ComButton }, { text }) => (
    <Group width={658} height={510} states={{ Bc: { height: 422 } }}>
      <Card column look="inset" gap={6} {...fill}>
        <Row gap={8}>
          <Title part="Lbl_Name" fit="shrink" grow />
          <Icon source="FStaff_Hobby_png" size={30} />
          <Body part="Lbl_Hobby" />
          <Icon source="FStaff_Score_png" size={36} />
          <Heading part="Lbl_Score" textColor={colours.gold} />
          <Icon part="Btn_Help" source="FCommon_Help_png" size={52} touchEnabled />
        </Row>
        <Row gap={16}>
          <Group width={236} height={336}>
            <Image part="Img_SavvyBg" {...fill} />
            <Image part="Img_Icon" x={10} y={22} width={216} height={264} />
            <Image source="FStaffEffect_CardFoot_png" left={6} right={6} bottom={6} />
            <Star part="m_pStar" x={26} y={280} scaleX={0.8} scaleY={0.8} />
          </Group>
          <Column part="Group_List" grow gap={0}>
            {staffAttributes.map(({ name, item }) => (
              <Row height={58} gap={0}>
                <Row name="line" gap={8} height={58} grow>
                  <Icon source={`FStaff_${name}_png`} size={32} />
                  <Body text={text(`staff.attribute.${name}`)} size={22} textColor={colours.heading} />
                  <Heading name="value" size={22} textAlign="right" fit="shrink" grow />
                </Row>
                <Group name="plus" width={54} height={58}>
                  {item !== undefined && <Icon source="FCommon_Add_png" size={40} right={2} verticalCenter={0} />}
                </Group>
              </Row>
            ))}
          </Column>
        </Row>
        <Row horizontalAlign="center" gap={16} paddingTop={4}>
          <ComButton part="Btn_UpStar" currentState="MBlue" text={text('staff.upStar')} />
          <ComButton part="Btn_UpLevel" currentState="MYellow" text={text('staff.upLevel')} />
        </Row>
      </Card>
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
