/*
 * Draws the election as skins: two tab pages (the details of a post and the ranking of its
 * candidates), one row of that ranking, and a popup that shows seats, candidates and conditions at
 * once. Each skin only lays elements out; the views it is typed with reach them by their part
 * names, so renaming a part here breaks the view. The conditions and the slider are drawn by
 * BareConditions and Amount, which the screens share. What is shown, hidden or greyed is decided
 * outside the skins.
 */
import { piece, skin } from '../../engine/skin/skin.ts';
import type { UpgradeCom } from '../../ui/upgrade/UpgradeCom.ts';
import { cast, colours, fill, inTheEvening } from '../../ui/skins/look.ts';
import type { OfficalHead as Head } from '../../map/boards/OfficalHead.ts';
import { AmongVoters, onSeatPlate, SeatHall, seatPlate } from '../seatHall.tsx';
import type { OfficialElectionOperDetail } from './OfficialElectionOperDetail.ts';
import type { OfficialElectionOperRank } from './OfficialElectionOperRank.ts';
import { CANDIDATE_ROW, type OfficialElectionOperRankItem } from './OfficialElectionOperRankItem.ts';
import type { OfficialElectionView } from './OfficialElectionView.ts';

/**
 * Both tab pages take this height, so the room stays the same size when the player turns from one
 * to the other. The popup sets its own.
 */
const PAGE = 940;
/**
 * Used twice, and the two uses must agree: the lists put this gap between rows, and the row skin
 * is shorter than CANDIDATE_ROW by the same 10. Row and gap together thus make exactly one
 * CANDIDATE_ROW, the distance from one row to the next.
 */
const ROW_SPACING = 10;
/**
 * With the gap of 4 a slot begins every 52: at 0, 52, 104, 156 and 208. BareConditions also leaves
 * 4 between its rows, so a change to one gap needs the other.
 */
const CONDITION_ROW = 48;

/** Only the rows: their slots lie behind it. */
const BareConditions = skin<UpgradeCom>(({ Group, Image, Label, Scroller }) => (
  <Group>
    <Image part="m_pTitleBg" height={0} />
    <Label part="m_pTitleLbl" />
    <Scroller part="m_pScrollView" left={16} right={16} top={0} bottom={0} horizontalPolicy="off" verticalPolicy="off">
      <Group part="m_pGroup" layout="column" gap={4} horizontalAlign="center" />
    </Scroller>
  </Group>
));

/** The chair that waits for whoever is elected: it needs no frame. */
const freeSeat = skin<Head>(({ Group, Image, Label, Box, CCImage }) => (
  <Group width={248} height={296}>
    <Image part="Img_HangerBack" visible={false} />
    <CCImage part="Img_Head" x={4} y={0} width={240} height={276} />
    <Box part="Img_Head_Mask" x={4} y={0} width={240} height={276} />
    <Image part="Img_HangerFont" visible={false} />
    <Group {...seatPlate}>
      <Image source="FOfficialSeat_Plate_png" {...fill} />
      <Label part="Lbl_Name" {...onSeatPlate} />
    </Group>
  </Group>
));

/**
 * The five slots come before UpgradeCom in their group, which puts the wording on top of them.
 * Handed these slots, listConditions shows one for each condition: with three conditions, slots 0
 * to 2 are visible and 3 and 4 hidden. A sixth condition would have no slot behind it.
 */
export const OfficialElectionDetailSkin = skin<OfficialElectionOperDetail>((tags, { text }) => {
  const { Page, Group, Column, Row, Card, Section, Image, Icon, Title, Heading, Body } = tags;
  const { OfficalHead, UpgradeCom, ComButton } = tags;
  return (
    <Page height={PAGE} gap={10} room="FRoom_MarbleWalls_png">
      <SeatHall seat={<OfficalHead part="m_pHeadView" skin={freeSeat} x={10} y={8} />}>
        <Body part="ElectStateText" recolour={inTheEvening} />
        <Title part="SectorText" {...cast()} size={40} />
        <Body part="privilegeLabel" lineSpacing={4} recolour={inTheEvening} />
        <Row gap={6}>
          <Icon source="FOfficial_Term_png" size={36} />
          <Body text={text('official.term')} recolour={inTheEvening} />
          <Heading part="WorkTime" size={25} textColor={colours.gold} recolour={inTheEvening} grow />
        </Row>
      </SeatHall>
      <Section parts={{ title: 'innerFrame' }}>
        <Group>
          <Column part="conditionSlots" gap={4} left={0} right={0}>
            {[0, 1, 2, 3, 4].map((n) => (
              <Image
                name={`JoinCondition${n}`}
                source="FCommon_ListItemBg_png"
                left={0}
                right={0}
                height={CONDITION_ROW}
              />
            ))}
          </Column>
          <UpgradeCom part="m_pUpgradeCondition" skin={BareConditions} {...fill} />
        </Group>
      </Section>
      <Card look="gold">
        <Icon source="FOfficial_Medal_png" size={64} />
        <Column part="WinConditionGroup" grow gap={2}>
          <Heading part="innerFrame1" textColor={colours.onYellow} />
          <Body part="Win1" textColor={colours.onYellow} />
        </Column>
      </Card>
      <AmongVoters>
        <ComButton part="DelateBtn" currentState="Yellow" />
        <ComButton part="VoteBtn" currentState="Blue" />
      </AmongVoters>
    </Page>
  );
});

/** The slider's tip stands above it. */
const Amount = piece<object, OfficialElectionOperRank | OfficialElectionView>((_, { Group, SelectProgress }) => (
  <Group height={130}>
    <SelectProgress part="progress" horizontalCenter={0} bottom={0} />
  </Group>
));

/**
 * Spread into the lists of both screens, so that their spacing always fits the row skin. The words
 * for an empty list are added at each list, because text is handed only to a skin's own function
 * and is not at hand up here.
 */
const Candidates = { rowSpacing: ROW_SPACING, emptyPicture: 'FCat_Flag_png' };

/**
 * One page serves both kinds of vote, so the gold card holds a row for cash and one for ballots;
 * both are 48 high, and either alone takes the same room. The card has no padding at the top
 * because Amount already keeps free space above its slider. Unlike the popup, this list also names
 * its scroller, through which its position can be read and set.
 */
export const OfficialElectionOperRankSkin = skin<OfficialElectionOperRank>(
  ({ Page, Card, Icon, Countdown, Space, Body, Heading, Small, ListBox, Row, Image, Actions, ComButton }, { text }) => (
    <Page height={PAGE} gap={10} room="FRoom_MarbleWalls_png">
      <Card look="inset" gap={8}>
        <Icon source="FOfficial_Term_png" size={66} />
        <Countdown part="lbl_time" size={28} />
        <Space />
        <Icon source="FOfficial_Place_png" size={66} />
        <Body text={text('official.myPlace')} />
        <Heading part="MyRankText" size={40} textColor={colours.gold} />
      </Card>
      <ListBox
        inRoom="light"
        parts={{ list: 'Content', scroller: 'scroller', line: 'NoRankText' }}
        {...Candidates}
        empty={text('official.noCandidates')}
      />
      <Card column look="gold" gap={4} paddingTop={0}>
        <Amount />
        <Row part="CashGroup" horizontalAlign="center" height={48} gap={8}>
          <Icon source="FCommon_Cash_png" size={36} />
          <Body part="MyCash" />
          <Image part="AddCashBtn" source="FCommon_Plus_png" width={48} height={48} />
        </Row>
        <Row part="GainTip" horizontalAlign="center" height={48} gap={8}>
          <Icon source="FOfficial_BallotBox_png" size={36} />
          <Heading part="MyVote" textColor={colours.gold} />
          <Small text={text('official.ballotSource')} />
        </Row>
      </Card>
      <Actions paddingTop={0}>
        <ComButton part="BuyBtn" currentState="Blue" text={text('official.buyBallots')} />
        <ComButton part="VoteBtn" currentState="Yellow" />
      </Actions>
    </Page>
  ),
);

/**
 * The order of the children is the order of drawing. Despite its name ItemBg is no background: it
 * comes after the row's content and frames the chosen candidate, with the medal above it. Names
 * and amounts shrink to fit, so a long one does not push ResearchBtn out of the row.
 */
export const OfficialElectionOperRankItemSkin = skin<OfficialElectionOperRankItem>(
  ({ Group, Image, Row, Column, RoleHead, Heading, Small, Body, Icon, ComButton }) => (
    <Group height={CANDIDATE_ROW - ROW_SPACING}>
      <Group part="ContentGroup" {...fill}>
        <Image part="Bg" {...fill} />
        <Row gap={14} left={14} right={16} top={6} bottom={10}>
          <RoleHead part="roleHead" scaleX={1.02} scaleY={1.02} />
          <Column grow gap={2}>
            <Heading part="NameText" size={28} fit="shrink" />
            <Row gap={6}>
              <Small part="Clan" size={21} />
              <Small part="ClanText" size={21} fit="shrink" grow />
            </Row>
            <Row gap={8}>
              <Small part="MoneyTitle" />
              <Heading part="MoneyText" size={38} textColor={colours.gold} fit="shrink" grow />
            </Row>
          </Column>
          <ComButton part="ResearchBtn" currentState="SBlue" />
        </Row>
        <Image part="ItemBg" source="FCommon_Chosen_png" {...fill} />
        <Icon part="Medal" source="FOfficial_Medal_png" size={52} x={2} y={2} />
      </Group>
    </Group>
  ),
);

/**
 * There is less room here than on the details page, so just three small slots stand at the right
 * of the plaque. They take 3 × 36 + 2 × 2 = 112 and, from 18 down, end at 130 of the group's 148.
 * The conditions are laid over the whole plaque and not only over the slots, since each line has
 * its wording to the left of its value.
 */
export const OfficialElectionViewSkin = skin<OfficialElectionView>(
  (
    {
      Popup,
      Title,
      Row,
      OfficialElectionCardN: Seat,
      ListBox,
      Group,
      Card,
      Column,
      Image,
      UpgradeCom,
      Body,
      Actions,
      ComButton,
    },
    { text },
  ) => (
    <Popup width={720} height={1174} gap={6} room="FRoom_MarbleWalls_png">
      <Title part="PositionLabel" textAlign="center" />
      <Row gap={3}>
        <Seat part="card_3_1" />
        <Seat part="card_3_2" />
        <Seat part="card_3_3" />
        <Seat part="card_3_4" />
        <Seat part="card_3_5" />
      </Row>
      <ListBox parts={{ list: 'Content', line: 'NoRankText' }} {...Candidates} empty={text('official.noCandidates')} />
      <Group part="ElectionGroup" height={148}>
        <Image source="FOfficial_Plaque_png" {...fill} />
        <Column part="conditionSlots" gap={2} right={16} top={18}>
          {[0, 1, 2].map((n) => (
            <Image name={`JoinCondition${n}`} source="FCommon_ListItemBg_png" width={124} height={36} />
          ))}
        </Column>
        <UpgradeCom part="m_pUpgradeCondition" skin={BareConditions} left={12} right={12} top={12} bottom={8} />
      </Group>
      <Card part="AddGroup" column look="gold" gap={4} paddingTop={0}>
        <Amount />
        <Body part="MyCash" textAlign="center" />
      </Card>
      <Actions>
        <ComButton part="VoteBtn" currentState="Yellow" />
      </Actions>
    </Popup>
  ),
);
