/*
 * Lays out the team page, its track, plate and member slots, and the line-up editor with its rows.
 * Each part name must equal a field declared in the class the skin belongs to, as the code reaches
 * its elements through those fields. States switch visibility, sizes and button names, while texts
 * that depend on the war are written by the classes.
 */
import { skin } from '../../../engine/skin/skin.ts';
import { colours, fill, inTheEvening, outlined } from '../../../ui/skins/look.ts';
import { onNight, pageHeight, pageWidth } from '../look.ts';
import { WarPortrait } from '../pieces.tsx';
import type { CrossWarIconItem } from './CrossWarIconItem.ts';
import type { CrossWarTeam } from './CrossWarTeam.ts';
import type { CrossWarTeamEdit } from './CrossWarTeamEdit.ts';
import type { CrossWarTeamEditItem } from './CrossWarTeamEditItem.ts';
import type { SeasonTrack } from './SeasonTrack.ts';
import type { TeamPlate } from './TeamPlate.ts';

/**
 * Drives both the member slots and the stops of the track. Five slots of 124 with gaps of 4 take
 * 636 of the page's 658.
 */
const FIVE = [1, 2, 3, 4, 5];
const shown = { visible: true };
/**
 * Hidden at first; the panel shows each of the two links when its own condition holds.
 */
const link = { height: 60, verticalAlign: 'middle', textColor: 0x1f6fc0, bold: true, visible: false } as const;

/**
 * The base layout hides both buttons and their row, and the states bring back what they need.
 * CreateTeam and PointRace show the right button alone, LeaveTeam the left alone, and Apply both.
 * Waitting and Out show neither. The plus for buying matches appears only in PointRace, so members
 * waiting for their leader do not get it.
 */
export const CrossWarTeamSkin = skin<CrossWarTeam>((tags) => {
  const { Page, Group, Image, Column, Row, Space, Title, Heading, Body, Rich, Icon, ComButton } = tags;
  const { SeasonTrack, TeamPlate, CrossWarIconItem } = tags;
  // The name set here is what clickBtn receives and what picks the caption, so a new name needs a
  // branch there and a text under teamWar.action.
  const action = (name: string) => ({ visible: true, name });
  const leave = action('leave');
  return (
    <Page height={pageHeight} gap={10}>
      <Group height={250}>
        <Image source="FCrossWar_Banner_png" {...fill} />
        <Image part="img_staff" x={20} y={250} width={110} height={134} anchorY={134} />
        <Column left={232} right={22} verticalCenter={-4} gap={10}>
          <Title part="label_title" size={38} {...outlined} textColor={onNight.gold} strokeColor={0x15264d} />
          <Rich part="label_content" size={22} textColor={onNight.plain} />
        </Column>
      </Group>
      <SeasonTrack part="track" />
      <Group minHeight={284}>
        <Image source="FCrossWar_Squad_png" left={0} right={0} top={28} bottom={0} />
        <TeamPlate part="inner" horizontalCenter={0} top={0} />
        <Row part="grp_role" gap={4} horizontalCenter={0} top={78}>
          {FIVE.map(() => (
            <CrossWarIconItem />
          ))}
        </Row>
        <Row left={22} right={22} top={272} touchThrough>
          <Body part="label_edit" {...link} />
          <Space />
          <Body part="label_record" {...link} />
        </Row>
      </Group>
      <Group minHeight={156} grow>
        <Image source="FCrossWar_Banner_png" {...fill} />
        <Image
          source="FCrossWar_Stake_png"
          x={4}
          bottom={7}
          width={220}
          height={200}
          states={{
            PointRace: { width: 167, height: 152 },
            Waitting: { width: 253, height: 230 },
            Out: { visible: false },
          }}
        />
        <Column
          left={216}
          right={16}
          verticalCenter={-4}
          gap={4}
          states={{ PointRace: { left: 166 }, Waitting: { left: 250 }, Out: { left: 20 } }}
        >
          <Image source="FCrossWar_Beaten_png" visible={false} states={{ Out: shown }} />
          <Row horizontalAlign="center" gap={18}>
            <Heading part="label_area" textColor={onNight.soft} />
            <Heading part="label_time" size={30} textColor={onNight.gold} />
          </Row>
          <Body part="label_time1" textColor={onNight.soft} textAlign="center" />
          <Row horizontalAlign="center" gap={10}>
            <Rich
              part="label_tips"
              size={25}
              bold
              textColor={onNight.plain}
              recolour={inTheEvening}
              textAlign="center"
              states={{ Out: { size: 30 } }}
            />
            <Icon
              part="img_addTimes"
              source="FCommon_Add_png"
              size={52}
              visible={false}
              states={{ PointRace: { visible: true } }}
            />
          </Row>
        </Column>
      </Group>
      <Row
        height={88}
        gap={24}
        horizontalAlign="center"
        visible={false}
        states={{ CreateTeam: shown, Apply: shown, LeaveTeam: shown, PointRace: shown }}
      >
        <ComButton part="btn_left" currentState="Blue" visible={false} states={{ Apply: leave, LeaveTeam: leave }} />
        <ComButton
          part="btn_right"
          currentState="Yellow"
          width={280}
          visible={false}
          states={{
            CreateTeam: action('create'),
            Apply: action('apply'),
            PointRace: action('matching'),
          }}
        />
      </Row>
    </Page>
  );
});

/**
 * The caption keeps 50 free at each side of the 440 wide ribbon, leaving 340 for the name; a
 * longer one is shrunk to fit.
 */
export const TeamPlateSkin = skin<TeamPlate>(({ Group, Image, Heading }) => (
  <Group width={440} height={64}>
    <Image source="FCrossWar_Ribbon_png" {...fill} />
    <Heading
      part="caption"
      size={28}
      textColor={colours.white}
      left={50}
      right={50}
      verticalCenter={-5}
      textAlign="center"
      fit="shrink"
    />
  </Group>
));

const STOP = 130;
/**
 * Centres the five stops on the page: (658 - 650) / 2 leaves 4 at each side.
 */
const MARGIN = (pageWidth - STOP * FIVE.length) / 2;

/**
 * The bar and the halo get no width or x of their own here, because SeasonTrack.show sets them
 * from the stops' positions. The number of stops must match the STOPS list there, in the same
 * order. Road, halo and icons share one centre line at y 35: 28 + 7, -13 + 48 and 5 + 30. The
 * stops come last and so lie over the road and halo.
 */
export const SeasonTrackSkin = skin<SeasonTrack>(({ Group, Image, Icon, Small }, { text }) => {
  // Starts in the middle of the first stop, at 4 + 65 = 69. Four stops' width, 520, then takes the
  // track to the middle of the fifth.
  const road = { x: MARGIN + STOP / 2, y: 28, height: 14 };
  return (
    <Group width={pageWidth} height={96}>
      <Image source="FCommon_ProgressTrack_png" {...road} width={STOP * 4} />
      <Image part="travelled" source="FCommon_Progress1Yellow_png" {...road} />
      <Image part="halo" source="FCrossWar_Halo_png" y={-13} width={96} height={96} />
      <Group part="stops" {...fill}>
        {FIVE.map((n) => (
          <Group x={MARGIN + STOP * (n - 1)} width={STOP} height={96}>
            <Icon source={`FCrossWar_Step${n}_png`} size={60} horizontalCenter={0} y={5} />
            <Small
              text={text(`teamWar.step.${n}`)}
              bold
              textColor={colours.text}
              left={0}
              right={0}
              bottom={0}
              textAlign="center"
            />
          </Group>
        ))}
      </Group>
    </Group>
  );
});

/**
 * One slot of the team in two forms laid over each other: a member with portrait, name and score,
 * or a free place with a plus and a caption. The state decides which of them is seen, and both
 * take up the same 124 by 190, so the row keeps its shape when members come or go.
 */
export const CrossWarTeamIconSkin = skin<CrossWarIconItem>(({ Group, Image, Icon, Label }, { text }) => {
  // Each is named for when its elements are seen but lists the state in which they hide: filled
  // disappears in empty, free disappears in normal.
  const [filled, free] = [{ empty: { visible: false } }, { normal: { visible: false } }];
  const line = { left: 0, right: 0, textAlign: 'center', verticalAlign: 'middle' } as const;
  return (
    <Group width={124} height={190}>
      <Group part="Icon" x={8} width={108} height={108}>
        <Group {...fill} states={free}>
          <Image part="img_vacancy" source="FCrossWar_Vacancy0_png" {...fill} />
          <Icon part="img_add" source="FCommon_Add_png" size={44} right={-2} bottom={-2} />
        </Group>
        <Group {...fill} states={filled}>
          <WarPortrait part="img_role" size={108} />
          <Icon part="img_head" source="FCrossWar_Crown_png" size={48} x={-14} y={-14} rotation={-22} />
        </Group>
      </Group>
      <Label part="label_name" {...line} y={112} height={48} size={20} bold fit="auto" maxLines={2} states={filled} />
      <Label
        part="label_score"
        {...line}
        y={162}
        size={22}
        bold
        textColor={colours.gold}
        fit="shrink"
        states={filled}
      />
      <Label
        text={text('teamWar.freePlace')}
        {...line}
        y={112}
        height={48}
        size={20}
        textColor={colours.soft}
        states={free}
      />
    </Group>
  );
});

/**
 * Only the frame of the editor: the list gets its rows from CrossWarTeamEdit, which sets the row
 * class and data source under the name list_team.
 */
export const CrossWarTeamEditSkin = skin<CrossWarTeamEdit>(
  ({ Page, Heading, ListBox, Actions, ComButton }, { text }) => (
    <Page height={pageHeight}>
      <Heading text={text('teamWar.lineUpHint')} textAlign="center" />
      <ListBox parts={{ list: 'list_team' }} />
      <Actions>
        <ComButton part="btn_save" currentState="Yellow" text={text('teamWar.save')} />
      </Actions>
    </Page>
  ),
);

/**
 * LineUpRow asks for this skin by name, so renaming it means changing the string there too. The
 * number and the picture at the right come straight from the row's data: index 0 shows as 1, and
 * index % 5 keeps the picture number between 0 and 4. Both therefore follow the index that
 * initData renews after a move. Head, name, score and button captions are filled in by the row's
 * classes.
 */
export const CrossWarTeamEditItemSkin = skin<CrossWarTeamEditItem>(
  ({ Group, Image, Label, RoleHead, Column, Row, ComButton }, { data }) => (
    <Group height={156}>
      <Image source="FCrossWar_Duel_png" {...fill} />
      <Label
        text={data(({ index }) => String(index + 1))}
        size={54}
        {...outlined}
        stroke={6}
        x={6}
        width={56}
        textAlign="center"
        verticalCenter={-2}
      />
      <RoleHead part="roleHead" x={62} verticalCenter={-3} />
      <Column x={206} y={11} width={278} gap={2}>
        <Label part="label_name" size={26} {...outlined} fit="shrink" />
        <Label part="label_score" size={24} {...outlined} textColor={onNight.gold} fit="shrink" />
      </Column>
      <Image
        source={data(({ index }) => `FCrossWar_Rival${index % 5}_png`)}
        right={4}
        top={0}
        width={160}
        height={149}
      />
      <Row x={201} y={82} gap={8} touchThrough>
        <ComButton part="btn_up" currentState="SBlue" width={120} />
        <ComButton part="btn_down" currentState="SBlue" width={120} />
      </Row>
    </Group>
  ),
);
