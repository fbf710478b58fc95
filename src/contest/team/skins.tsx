import { skin } from '../../engine/skin/skin.ts';
import { colours, fill, outlined } from '../../ui/skins/look.ts';
import type { TeamEditor } from './TeamEditor.ts';
import type { TeamFace } from './TeamFace.ts';
import type { TeamPicker } from './TeamPicker.ts';
import type { TeamSeatRow } from './TeamSeatRow.ts';

const PALE = 0xd5ecfa;
const SEAT = { width: 322, height: 180 };
/** Beside the face. */
const BESIDE = { left: 142, right: 12 };

export const EditTeamSubSkin = skin<TeamEditor>((tags, { text }) => {
  const { Page, Group, Image, Row, Column, Space, Icon, Title, Heading, Small, Rich, Tag } = tags;
  const { RoleHead, ListBox, Actions, ComButton } = tags;
  const virtue = (part: 'Lead' | 'Prestige' | 'Charm') => (
    <Row gap={6}>
      <Icon source={`FTeam_${part}_png`} size={28} />
      <Small part={part} textColor={PALE} fit="shrink" grow />
    </Row>
  );
  return (
    <Page parts={{ content: 'm_pGroup' }} gap={10}>
      <Group height={160}>
        <Image source="FTeam_Banner_png" {...fill} states={{ BlackMarket: { source: 'FBlackMarket_Deck_png' } }} />
        <Row gap={20} left={16} right={8} top={0} bottom={0}>
          <RoleHead part="RoleHead" />
          <Column grow gap={12}>
            <Title part="Name" size={30} textColor={colours.white} fit="shrink" />
            <Row>
              <Group height={42}>
                <Image source="FCommon_Pill_png" {...fill} />
                <Rich part="Score" bold left={16} right={16} verticalCenter={0} />
              </Group>
            </Row>
          </Column>
          <Column width={206} gap={10}>
            {[virtue('Lead'), virtue('Prestige'), virtue('Charm')]}
          </Column>
        </Row>
      </Group>
      <Row gap={8} paddingLeft={4} paddingRight={8}>
        <Heading part="m_pStaffTitle" fit="shrink" visible={false} />
        <Tag parts={{ label: 'NumsLab' }} colour="blue" />
        <Space />
        <Icon source="FTeam_Total_png" size={36} />
        <Heading text={text('team.total')} size={23} textColor={colours.heading} />
        <Title part="GradeLab" textColor={colours.gold} />
      </Row>
      <ListBox part="m_pListView" tiles={2} />
      <Actions gap={20} paddingTop={0}>
        <ComButton part="m_pUpBtn" currentState="Blue" text={text(307400)} />
        <ComButton part="AppointBtn" currentState="Yellow" text={text(308205)} />
        <ComButton part="TrainBtn" currentState="Yellow" text={text(307952)} />
      </Actions>
    </Page>
  );
});

// The departments' teams are edited on the same page.
export const RobbedStaffSkin = EditTeamSubSkin;
export const DubaiHotelTeamSkin = EditTeamSubSkin;
export const DevelopmentTeamSkin = EditTeamSubSkin;

// So is the crew of the black-market boat.
export const BmBoatSailorSkin = EditTeamSubSkin;

export const SelectStaffSubSkin = skin<TeamPicker>(
  ({ Page, Group, Image, Row, Column, Heading, Small, ListBox, Actions, ComButton }, { text }) => (
    <Page gap={10}>
      <Group height={150}>
        <Image source="FTeam_Seat_png" {...fill} />
        <Row gap={8} left={222} right={20} top={10} bottom={12}>
          <Column grow gap={6}>
            <Heading part="SeatLab" size={28} />
            <Small part="FilterLab" />
          </Column>
          <ComButton part="m_pRightView" currentState="SBlue" text={text('team.filter')} />
        </Row>
      </Group>
      <ListBox part="m_pListView" parts={{ line: 'NoStaffLab' }} tiles={2} emptyPicture="FCat_Chair_png" />
      <Actions paddingTop={0}>
        <ComButton part="m_pBackBtn" currentState="Blue" text={text(307954)} />
      </Actions>
    </Page>
  ),
);

export const TeamFaceSkin = skin<TeamFace>(({ Group, Image, Label, Star }) => (
  <Group {...SEAT}>
    <Image part="m_pHeadBg" x={4} y={4} width={132} height={150} />
    <Image part="m_pBody" x={4} y={11} width={130} height={158} />
    <Image source="FTeam_Card_png" />
    <Star part="m_pStar" scaleX={0.44} scaleY={0.44} x={18} y={107} />
    <Label part="m_pLevel" size={22} {...outlined} stroke={4} x={12} y={8} />
    <Label part="m_pName" size={24} {...outlined} stroke={0} fit="shrink" {...BESIDE} y={11} />
  </Group>
));

export const SelectStaffItemSkin = skin<TeamSeatRow>(
  ({ Group, Row, Image, Label, Icon, Heading, Rich, TeamFace, StaffSkillStrip, ComButton }) => (
    <Group {...SEAT}>
      <Group part="m_pStaffGroup" {...fill}>
        <TeamFace part="m_pHeadCom" parts={{ m_pName: 'Name' }} />
        <Row left={140} right={4} y={43}>
          <Group height={28}>
            <Image source="FCommon_Pill_png" {...fill} />
            <Rich part="Score" size={20} bold left={9} right={9} verticalCenter={0} />
          </Group>
        </Row>
        <ComButton part="Button" currentState="SBlue" {...BESIDE} height={54} y={77} />
        <StaffSkillStrip part="m_pGroupSkillGroup" scaleX={0.78} scaleY={0.78} horizontalCenter={0} y={135} />
      </Group>
      <Group part="ContentGroup" {...fill} touchThrough>
        <Group part="m_pNoStaffGroup" {...fill}>
          <Image source="FTeam_Vacancy_png" {...fill} touchEnabled />
          <Icon part="imgAwaited" size={156} x={8} y={12} />
          <Icon source="FCommon_Add_png" size={64} x={202} y={26} />
          <Heading
            part="AddLabel"
            size={25}
            textAlign="center"
            verticalAlign="middle"
            fit="auto"
            left={160}
            right={12}
            y={96}
            height={68}
          />
        </Group>
      </Group>
      <Group part="m_pSeatGroup" width={36} height={36} x={98} y={8} touchThrough>
        <Image source="FTeam_SeatNumber_png" {...fill} />
        <Label part="SeatLab" {...outlined} stroke={0} size={20} horizontalCenter={0} verticalCenter={0} />
      </Group>
    </Group>
  ),
);
