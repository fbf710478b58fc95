/*
 * Lays out the staff centre, its house of rooms, the roster list and the roster's cards. The rooms
 * are built from `centerButtonNumbers`, so the table of buttons and the picture of the house keep
 * the same order and number. Sizes that depend on each other are worked out from a few constants,
 * so a change to a room or a row carries through. What is shown in the parts is set by the panel
 * classes.
 */
import { Rect } from '../../engine/geometry.ts';
import { skin } from '../../engine/skin/skin.ts';
import { colours, fill, outlined } from '../../ui/skins/look.ts';
import type { StaffCenter } from './StaffCenter.ts';
import { centerButtonNumbers, type StaffCenterContent } from './StaffCenterContent.ts';
import type { StaffList } from './StaffList.ts';
import { StaffRosterCard } from './StaffRosterCard.ts';

/**
 * The house comes first, the figures under it, and the space pushes the recruiting button to the
 * bottom.
 */
export const StaffCenterSkin = skin<StaffCenter>(
  ({ Page, Card, Meter, Stat, Small, Space, Actions, ComButton, StaffCenterContent }, { text }) => (
    <Page gap={10}>
      <StaffCenterContent part="m_pContent" />
      <Card column look="inset" gap={8}>
        <Meter bare part="m_pCount" icon="FStaff_People_png" caption={text('staff.count')} colour="blue" />
        <Stat bare part="Lbl_Salary" icon="FStaff_Salary_png" caption={text('staff.salaryBill')}>
          <Small part="Lbl_SalaryState" bold />
        </Stat>
      </Card>
      <Space />
      <Actions paddingTop={0}>
        <ComButton part="Btn_Recruit" currentState="Yellow" text={text('staff.recruit')} />
      </Actions>
    </Page>
  ),
);

/** The company's house cut open: each room leads to those who are in it. */
const house = { width: 658, roof: 92, room: { width: 219, height: 166 } };

/**
 * Three rooms of 219 make 657 of the 658 across, so a gap of even 1 would not fit. The height is
 * the roof and three rows, 92 + 3 × 166 = 590. The order of the rooms matters, as
 * StaffCenterContent finds a button by its place, and its `count` and `title` by those names.
 * Rooms that count nobody keep an empty `count`.
 */
export const StaffCenterContentSkin = skin<StaffCenterContent>(({ Group, Image, Heading }, { text }) => (
  <Group width={house.width} height={house.roof + 3 * house.room.height}>
    <Image source="FStaffHouse_Roof_png" />
    <Group part="Group_Buttons" layout="tile" columns={3} gap={0} left={0} right={0} top={house.roof} bottom={0}>
      {centerButtonNumbers.map((number) => (
        <Group {...house.room}>
          <Image source={`FStaffHouse_Room${number}_png`} {...fill} touchEnabled />
          <Heading name="count" size={34} {...outlined} stroke={5} textColor={0xffe27a} right={14} top={8} />
          <Heading
            name="title"
            text={text(`staff.center.${number}`)}
            size={22}
            textColor={colours.white}
            textAlign="center"
            fit="shrink"
            left={12}
            right={12}
            bottom={7}
          />
        </Group>
      ))}
    </Group>
  </Group>
));

/**
 * `emptyPicture` goes with the reason that StaffList gives when nobody is shown. The heading
 * wraps, since it lists the filters that are on and can grow long.
 */
export const StaffListSkin = skin<StaffList>(({ Page, Row, Heading, ListBox, Actions, ComButton }, { text }) => (
  <Page>
    <Row gap={12}>
      <Heading part="Lbl_Shown" fit="wrap" grow />
      <ComButton part="m_pRightView" currentState="SBlue" text={text('staff.organize')} />
    </Row>
    <ListBox part="m_pList" rowClass={StaffRosterCard} rowSpacing={2} emptyPicture="FCat_Chair_png" />
    <Actions>
      <ComButton part="Btn_Fire" currentState="Blue" text={text(290401)} />
      <ComButton part="Btn_Train" currentState="Yellow" text={text('staff.train')} />
    </Actions>
  </Page>
));

/** So far his head rises above the card that he stands on. */
const RISE = 14;
/**
 * 168 in all: 14 for the head, and 154 for the card, whose ground starts at `top={RISE}`.
 */
const ROW = { width: 658, height: RISE + 154 };
/**
 * Taller than the row on purpose: the mask keeps the upper 168 - 10 = 158 of its 244, so he is cut
 * off 10 above the card's lower edge. He ends at 220 across, and the text starts at 238.
 */
const BUST = { x: 20, y: 0, width: 200, height: 244 };

/** He stands at the left; one number counts, and what he can do is told in pictures. */
export const StaffRosterCardSkin = skin<StaffRosterCard>(
  ({ Group, Row, Column, Space, Image, Icon, Heading, Label, Star, StaffSkillStrip }) => (
    <Group {...ROW}>
      <Group part="ContentGroup" {...fill}>
        <Image part="Img_Savvy" {...fill} top={RISE} />
        <Image part="Img_Body" {...BUST} mask={new Rect(0, 0, BUST.width, ROW.height - 10)} />
        <Label part="Lbl_Level" size={25} {...outlined} stroke={4} x={14} y={RISE + 10} />
        <Icon part="Img_Ready" source="FCommon_ArrowUp_png" size={44} x={10} y={ROW.height - 60} />
        <Icon part="Img_Unhappy" source="FStaff_Unhappy_png" size={44} x={10} y={ROW.height - 60} />
        <Column left={238} right={20} top={RISE + 8} gap={3}>
          <Row gap={6} height={42}>
            <Heading part="Lbl_Name" size={31} fit="shrink" grow />
            <Icon source="FStaff_Score_png" size={42} />
            <Label part="Lbl_Score" size={42} bold textColor={colours.gold} />
          </Row>
          <Row gap={10} height={28}>
            <Label part="Lbl_Post" size={23} bold fit="shrink" />
            <Space />
            <Star part="m_pStar" scaleX={0.62} scaleY={0.62} />
          </Row>
          <StaffSkillStrip part="Group_Skills" scaleX={1.06} scaleY={1.06} />
        </Column>
      </Group>
    </Group>
  ),
);
