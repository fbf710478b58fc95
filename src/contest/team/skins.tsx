/*
 * Describes the look of the team editor, the picker and the card that both of them list. The part
 * names tie each element to a field of the class in the type argument, and those classes fill in
 * texts, pictures and visibility later. The card is nested: SelectStaffItemSkin holds a TeamFace,
 * which has its own skin, and both build on the measures below, so a changed measure moves things
 * in both.
 */
import { Rect } from '../../engine/geometry.ts';
import { skin } from '../../engine/skin/skin.ts';
import { colours, fill, outlined } from '../../ui/skins/look.ts';
import type { TeamEditor } from './TeamEditor.ts';
import type { TeamFace } from './TeamFace.ts';
import type { TeamPicker } from './TeamPicker.ts';
import type { TeamSeatRow } from './TeamSeatRow.ts';

const PALE = 0xd5ecfa;
/**
 * The size of a whole card, rise included: the ground starts 12 down and is 180 high.
 */
const SEAT = { width: 327, height: 192 };
/** So far he rises above the card that he stands on. */
const RISE = 12;
/**
 * The portrait is larger than its place on the card: it starts 12 left of the edge and would reach
 * down to 211 of 192. WINDOW cuts it, and is reckoned from the portrait's own corner: x 3 + 12 =
 * 15 and height 155 - 1 = 154, which on the card is 3 to 146 across and 1 to 155 down.
 */
const BUST = { x: -12, y: 1, width: 172, height: 210 };
/** Where what his stars stand on begins. */
const STARS = 155;
/** What is seen of him: wide gestures end where his ground does. */
const WINDOW = new Rect(3 - BUST.x, 0, 143, STARS - BUST.y);
/** Beside him. */
const BESIDE = { left: 152, right: 8 };

/**
 * The content part is m_pGroup, which the editor hides while the picker is up; the picker is added
 * to the panel itself and so stays visible. AppointBtn and TrainBtn both stand here, and the
 * contest editor shows one of them at a time.
 */
export const EditTeamSubSkin = skin<TeamEditor>((tags, { text }) => {
  const { Page, Group, Image, Row, Column, Space, Icon, Title, Heading, Small, Rich, Tag } = tags;
  const { RoleHead, ListBox, Actions, ComButton } = tags;
  // The part's name also makes the picture's: 'Lead' gives FTeam_Lead_png. showBoss writes the
  // text, caption included.
  const virtue = (part: 'Lead' | 'Prestige' | 'Charm') => (
    <Row gap={6}>
      <Icon source={`FTeam_${part}_png`} size={28} />
      <Small part={part} textColor={PALE} fit="shrink" grow />
    </Row>
  );
  return (
    <Page parts={{ content: 'm_pGroup' }} gap={10}>
      <Group height={136}>
        <Image source="FTeam_Banner_png" {...fill} states={{ BlackMarket: { source: 'FBlackMarket_Deck_png' } }} />
        <Row gap={20} left={16} right={8} top={0} bottom={0}>
          <RoleHead part="RoleHead" scaleX={0.9} scaleY={0.9} />
          <Column grow gap={12}>
            <Title part="Name" size={30} textColor={colours.white} fit="shrink" />
            <Row>
              <Group height={42}>
                <Image source="FCommon_Pill_png" {...fill} />
                <Rich part="Score" bold left={16} right={16} verticalCenter={0} />
              </Group>
            </Row>
          </Column>
          <Column width={206} gap={5}>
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
      <ListBox part="m_pListView" tiles={2} rowSpacing={4} />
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
/**
 * These are further names for one and the same skin, not copies: a change to EditTeamSubSkin shows
 * on each of these pages.
 */
export const DubaiHotelTeamSkin = EditTeamSubSkin;
export const DevelopmentTeamSkin = EditTeamSubSkin;

// So is the crew of the black-market boat.
export const BmBoatSailorSkin = EditTeamSubSkin;

/**
 * NoStaffLab is the list's own line. TeamPicker writes it at each sort, and its words tell whether
 * nobody is idle or nobody passes the filter. SeatLab changes with the slot, FilterLab with the
 * filters.
 */
export const SelectStaffSubSkin = skin<TeamPicker>(
  ({ Page, Group, Image, Row, Column, Heading, Small, ListBox, Actions, ComButton }, { text }) => (
    <Page {...fill} height={NaN} gap={10}>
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
      <ListBox
        part="m_pListView"
        parts={{ line: 'NoStaffLab' }}
        tiles={2}
        rowSpacing={4}
        emptyPicture="FCat_Chair_png"
      />
      <Actions paddingTop={0}>
        <ComButton part="m_pBackBtn" currentState="Blue" text={text(307954)} />
      </Actions>
    </Page>
  ),
);

/**
 * Later elements lie over earlier ones. The frame comes before the body so that it stays behind
 * his head, and the foot comes after it to cover the cut edge. m_pLook is last, over the face, to
 * take the tap; it ends at 146, short of the button at 152.
 */
export const TeamFaceSkin = skin<TeamFace>(({ Group, Image, Label, Star }) => (
  <Group {...SEAT}>
    <Image source="FMember_Card_png" {...fill} top={RISE} />
    <Image part="m_pHeadBg" x={3} y={RISE + 3} />
    <Image part="m_pChosen" source="FCommon_Chosen_png" {...fill} top={RISE} visible={false} />
    <Image part="m_pBody" {...BUST} mask={WINDOW} />
    <Image source="FMember_Foot_png" x={3} y={STARS} />
    <Star part="m_pStar" scaleX={0.42} scaleY={0.42} x={25} y={STARS + 4} />
    <Label part="m_pLevel" size={21} {...outlined} stroke={4} x={10} y={RISE + 8} />
    <Label part="m_pName" size={25} bold textColor={colours.text} fit="shrink" {...BESIDE} y={RISE + 6} />
    <Group part="m_pLook" width={146} height={SEAT.height} />
  </Group>
));

/**
 * The seat number stands outside both groups because a member and an empty seat each show it.
 * Beside the face there are 327 - 152 - 8 = 167 across, the same figure as ROOM in TeamSkills, so
 * the two must change together. Downwards the skills take 76 to 116 and the button 127 to 181. The
 * face's m_pName serves as the row's Name.
 */
export const SelectStaffItemSkin = skin<TeamSeatRow>(
  ({ Group, Image, Label, Icon, Heading, Rich, TeamFace, TeamSkills, ComButton }) => (
    <Group {...SEAT}>
      <Group part="m_pStaffGroup" {...fill}>
        <TeamFace part="m_pHeadCom" parts={{ m_pName: 'Name' }} />
        <Rich part="Score" size={19} bold {...BESIDE} y={RISE + 34} />
        <TeamSkills part="m_pGroupSkillGroup" {...BESIDE} height={40} y={RISE + 64} />
        <ComButton part="Button" currentState="SBlue" {...BESIDE} height={54} y={RISE + 115} />
      </Group>
      <Group part="ContentGroup" {...fill} touchThrough>
        <Group part="m_pNoStaffGroup" {...fill}>
          <Image source="FMember_Card_png" {...fill} top={RISE} touchEnabled />
          <Image part="imgAwaited" x={3} y={3} />
          <Icon source="FCommon_Add_png" size={64} x={205} y={RISE + 20} />
          <Heading
            part="AddLabel"
            size={25}
            textAlign="center"
            verticalAlign="middle"
            fit="auto"
            {...BESIDE}
            y={RISE + 90}
            height={68}
          />
        </Group>
      </Group>
      <Group part="m_pSeatGroup" width={40} height={40} x={-1} y={SEAT.height - 45} touchThrough>
        <Image source="FTeam_SeatNumber_png" {...fill} />
        <Label part="SeatLab" {...outlined} stroke={0} size={22} horizontalCenter={0} verticalCenter={0} />
      </Group>
    </Group>
  ),
);
