import { skin } from '../../engine/skin/skin.ts';
import { colours, fill, outlined } from '../../ui/skins/look.ts';
import type { TeamEditor } from './TeamEditor.ts';
import type { TeamPicker } from './TeamPicker.ts';
import type { TeamSeatRow } from './TeamSeatRow.ts';

const PALE = 0xd5ecfa;
const SEAT = { width: 212, height: 372 };
const SEAT_FOOT = 146;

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
      <ListBox part="m_pListView" tiles={3} />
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
      <ListBox part="m_pListView" parts={{ line: 'NoStaffLab' }} tiles={3} emptyPicture="FCat_Chair_png" />
      <Actions paddingTop={0}>
        <ComButton part="m_pBackBtn" currentState="Blue" text={text(307954)} />
      </Actions>
    </Page>
  ),
);

export const SelectStaffItemSkin = skin<TeamSeatRow>(
  ({ Group, Row, Image, Label, Icon, Heading, Rich, StaffPortrait, StaffSkillBand, ComButton }) => (
    <Group {...SEAT}>
      <Group part="m_pStaffGroup" {...fill}>
        <StaffPortrait part="m_pHeadCom" parts={{ m_pName: 'Name' }} {...fill} partedFoot={SEAT_FOOT} />
        <StaffSkillBand part="m_pGroupSkillGroup" x={5} y={SEAT.height - SEAT_FOOT - 5} />
        <Row left={4} right={4} bottom={95} horizontalAlign="center">
          <Group height={28}>
            <Image source="FCommon_Pill_png" {...fill} />
            <Rich part="Score" size={20} bold left={12} right={12} verticalCenter={0} />
          </Group>
        </Row>
        <ComButton part="Button" currentState="SBlue" width={168} height={60} horizontalCenter={0} bottom={7} />
      </Group>
      <Group part="ContentGroup" {...fill} touchThrough>
        <Group part="m_pNoStaffGroup" {...fill}>
          <Image source="FTeam_Vacancy_png" {...fill} touchEnabled />
          <Icon part="imgAwaited" size={180} horizontalCenter={0} y={50} />
          <Icon source="FCommon_Add_png" size={64} horizontalCenter={0} y={200} />
          <Heading
            part="AddLabel"
            size={27}
            textAlign="center"
            verticalAlign="middle"
            fit="auto"
            left={14}
            right={14}
            y={272}
            height={78}
          />
        </Group>
      </Group>
      <Group part="m_pSeatGroup" width={36} height={36} right={8} y={8} touchThrough>
        <Image source="FTeam_SeatNumber_png" {...fill} />
        <Label part="SeatLab" {...outlined} stroke={0} size={20} horizontalCenter={0} verticalCenter={0} />
      </Group>
    </Group>
  ),
);
