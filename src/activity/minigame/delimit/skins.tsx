/*
 * Lays out the match screen and the smaller pieces and popup that go with it. Each skin is typed
 * with its view class, and a `part` is the name under which that class reaches the element, so
 * renaming one means changing both. The match screen keeps its lobby, board, step scores and
 * settlement in one popup; groups marked `visible={false}` start hidden until the view shows them.
 * Pieces needed for both teams or for several cuts are drawn by small functions inside the skin,
 * while seats, lobby and wins come from the shared match skins.
 */
import { skin } from '../../../engine/skin/skin.ts';
import { colours, fill, inTheEvening, onPlate, outlined } from '../../../ui/skins/look.ts';
import { clockTime, Lobby, PlayerSeat, SayRow, WinsShelf, WinsPopup, You } from '../match/skins.tsx';
import type { DelimitLandItem } from './DelimitLandItem.ts';
import { DelimitLandRewardItem } from './DelimitLandRewardItem.ts';
import type { DelimitLandRewardView } from './DelimitLandRewardView.ts';
import type { DelimitLandRoleItem } from './DelimitLandRoleItem.ts';
import type { DelimitLandView } from './DelimitLandView.ts';

const WIDTH = 652;
/**
 * The stage ends at 104 + 700 = 804, which keeps it clear of the lower row of seats at 820.
 */
const STAGE = { y: 104, height: 700 };
/** Above the row in which the players talk. */
const PLAY = { width: WIDTH, height: 916 };
/**
 * Two units narrower than the popup's content, so it stands at x = 1. The whole board takes the
 * touch in place of its children, so a stroke may begin or end in the surroundings, outside the
 * land.
 */
const BOARD = { width: 650, height: 454 };
/**
 * For a grid of 24 by 16 this gives square cells of 20 units. Change width and height together, in
 * the ratio 3 to 2, or the cells stop being square. The land sits in the middle of the board: 85 +
 * 480 + 85 = 650 and 67 + 320 + 67 = 454.
 */
const LAND = { x: 85, y: 67, width: 480, height: 320 };
/** Team A makes the cuts of the left column, team B those of the right. */
const LINES = [
  [1, 2],
  [4, 3],
  [5, 6],
] as const;
/**
 * Blue goes with team A and red with team B throughout, in the running scores, the totals of a
 * step and the lines of the settlement. The player may be in either team, so the colour does not
 * tell whose side it is; the `You` mark does.
 */
const [BLUE, RED] = [0x3a86c8, 0xd9566c];

export const DelimitLandSkin = skin<DelimitLandView>(
  ({ Popup, Group, Row, Column, Image, FrameImage, Label, ComButton, Small, Heading, Title }, { text }) => {
    // The mark at the left end of a team's strip. It is placed on both teams and starts hidden on
    // both, because only the view can know which of them is the player's.
    const own = (part: 'own_a' | 'own_b' | 'own_total_a' | 'own_total_b', y: number) => (
      <Group part={part} x={6} y={y} width={48} height={26} visible={false}>
        <You />
      </Group>
    );
    // A team's strip at the top, with its total above and its latest score below. Two strips of
    // 236 and the clock of 160 fill the width with gaps of 10: 236 + 10 + 160 + 10 + 236 = 652.
    // Widening one means narrowing another.
    const score = (
      total: 'other_totle_score' | 'totle_score',
      latest: 'other_round_score' | 'round_score',
      mark: 'own_a' | 'own_b',
      x: number,
      tint: number,
    ) => (
      <Group x={x} width={236} height={72}>
        <Image source="FDelimit_Strip_png" tint={tint} {...fill} />
        {own(mark, 37)}
        <Label part={total} {...outlined} size={25} left={12} right={12} y={6} textAlign="center" fit="shrink" />
        <Label
          part={latest}
          size={21}
          bold
          textColor={colours.white}
          left={12}
          right={12}
          y={38}
          textAlign="center"
          fit="shrink"
        />
      </Group>
    );
    // One plate of what a cut has brought: picture, gain and, for prizes, how many. Without a
    // count the picture moves to the middle, (122 - 66) / 2 = 28; with one it stands at 8 and the
    // number starts at 74, right beside it. Plates without a count carry a caption in its stead.
    // Four of these and the round's total make five plates of 122 with four gaps of 10, which is
    // exactly the 650 of their row.
    const brought = (
      source: string,
      count: 'small_num' | 'large_num' | null,
      gain: 'small_score' | 'large_score' | 'event_effect' | 'area_addition',
      caption?: string,
    ) => (
      <Group width={122} height={142}>
        <FrameImage source="FCommon_Inset_png" {...fill} />
        <Image source={source} width={66} height={66} x={count ? 8 : 28} y={6} />
        {count && <Label part={count} size={26} bold x={74} y={26} width={44} fit="shrink" />}
        {caption ? (
          <Small text={text(caption)} left={4} right={4} y={74} height={26} textAlign="center" fit="shrink" />
        ) : null}
        <Heading
          part={gain}
          size={24}
          textColor={colours.gold}
          left={4}
          right={4}
          y={100}
          height={36}
          textAlign="center"
          fit="shrink"
        />
      </Group>
    );
    // One line of the settlement: the number of the cut, then what each side got from it. The
    // names of the parts are put together from the number, so 3 gives `my_cut_3` and
    // `other_cut_3`; the narrow type of `number` keeps them to the six cuts that LINES lays out.
    // The player's own side is larger and outlined, so that it can be told apart in both colours.
    const cut = (number: 1 | 2 | 3 | 4 | 5 | 6, x: number, tint: number) => (
      <Group x={x} width={310} height={74}>
        <Image source="FDelimit_Strip_png" tint={tint} {...fill} />
        <Label text={String(number)} {...outlined} size={28} x={14} width={34} verticalCenter={0} textAlign="center" />
        <Label
          part={`my_cut_${number}`}
          {...outlined}
          size={34}
          x={62}
          width={116}
          verticalCenter={0}
          textAlign="center"
        />
        <Label
          part={`other_cut_${number}`}
          size={30}
          bold
          textColor={0xe4eef5}
          x={184}
          width={112}
          verticalCenter={0}
          textAlign="center"
        />
      </Group>
    );
    // A team's total while the result of a step is on show. Strips of 320 at x = 1 and x = 331
    // leave 10 between them and 1 at either border, in line with the board below.
    const total = (part: 'total_a' | 'total_b', mark: 'own_total_a' | 'own_total_b', x: number, tint: number) => (
      <Group x={x} y={6} width={320} height={64}>
        <Image source="FDelimit_Strip_png" tint={tint} {...fill} />
        {own(mark, 17)}
        <Label part={part} {...outlined} size={28} {...onPlate(60)} fit="shrink" />
      </Group>
    );
    // A team's row in the settlement, with its seats at the left and its final score at the right.
    // The row of seats is empty here and is for the view to fill. Whatever Up and Down say in the
    // names of the parts, the player's team stands above, at y = 224, and the other below it, at
    // 346.
    const team = (
      row: 'group_roles_MyDown' | 'group_roles_OtherUp',
      score: 'MyteamNum' | 'OtherteamNum',
      y: number,
      look: { ground: string; caption: string; colour: number },
    ) => (
      <Group x={11} y={y} width={630} height={112}>
        <Image source={look.ground} {...fill} />
        <Row part={row} gap={6} x={12} y={17} />
        <Small text={text(look.caption)} x={526} y={12} width={96} textAlign="center" fit="shrink" />
        <Label
          part={score}
          size={56}
          bold
          textColor={look.colour}
          x={522}
          y={34}
          width={104}
          textAlign="center"
          fit="shrink"
        />
      </Group>
    );
    // Headings over the two scores in each line of the settlement. Their x and width, 62 with 116
    // and 184 with 112, repeat those of the labels in `cut`, and the calls with 11 and 331 match
    // the two columns of strips. Move one and the other has to follow.
    const columns = (x: number) => (
      <Group x={x} y={474} width={310} height={28}>
        <Small text={text('match.ours')} recolour={inTheEvening} x={62} width={116} textAlign="center" fit="shrink" />
        <Small
          text={text('match.theirs')}
          recolour={inTheEvening}
          x={184}
          width={112}
          textAlign="center"
          fit="shrink"
        />
      </Group>
    );
    // What comes later is drawn on top: the seats lie over the stage, and the settlement over
    // both. The seats cover the whole play area, so they and the stage have `touchThrough`;
    // otherwise strokes and taps would not reach the board and the lobby. The settlement takes
    // touches itself, which keeps the buttons beneath it from being pressed. It ends at 916, so
    // the row for talking at 930 stays in use. Its three lines begin at 506, 590 and 674, and the
    // last ends at 748, above the button at 796.
    return (
      <Popup width={720} maxHeight={1240} parts={{ bar: 'bar' }}>
        <Group width={WIDTH} height={990}>
          <Group part="group_stage" y={STAGE.y} width={WIDTH} height={STAGE.height} touchThrough>
            <Group part="group_game_info" width={WIDTH} height={162} touchEnabled={false}>
              <Group part="group_scores" width={WIDTH} height={72}>
                {score('totle_score', 'round_score', 'own_a', 0, BLUE)}
                <Group x={246} width={160} height={72}>
                  <Image source="FTeamMatch_Clock_png" {...fill} />
                  <Label
                    part="delimitLand_time"
                    size={30}
                    bold
                    textColor={0x9dffb0}
                    {...fill}
                    textAlign="center"
                    verticalAlign="middle"
                  />
                </Group>
                {score('other_totle_score', 'other_round_score', 'own_b', 416, RED)}
              </Group>
              <Heading
                part="lbl_delimitLand_time"
                left={0}
                right={0}
                y={82}
                height={70}
                textAlign="center"
                verticalAlign="middle"
                fit="shrink"
              />
            </Group>

            <Group part="group_cutting" y={170} width={WIDTH} height={530} touchThrough visible={false}>
              <Group part="group_cake" x={1} {...BOARD} touchChildren={false}>
                <Image source="FDelimit_Surroundings_png" {...fill} />
                <Group part="group_draw" {...LAND}>
                  <Image part="img_cake" source="FDelimit_Land_png" {...fill} />
                </Group>
                <Group part="group_cake_items" {...LAND} />
              </Group>
              <ComButton part="reDelimit_btn" currentState="Blue" x={96} y={460} width={210} />
              <ComButton part="sure_btn" currentState="Yellow" x={346} y={460} width={210} />
            </Group>

            <Group part="group_score" width={WIDTH} height={694} visible={false} touchEnabled={false}>
              {total('total_a', 'own_total_a', 1, BLUE)}
              {total('total_b', 'own_total_b', 331, RED)}
              <Row gap={10} left={1} right={1} top={548}>
                {brought('FDelimit_House1_png', 'small_num', 'small_score')}
                {brought('FDelimit_House2_png', 'large_num', 'large_score')}
                {brought('FDelimit_Surprise_png', null, 'event_effect', 'delimit.event')}
                {brought('FDelimit_Area_png', null, 'area_addition', '718592')}
                <Group width={122} height={142}>
                  <Image source="FCommon_ListItemBg2_png" {...fill} />
                  <Small text={text('delimit.roundTotal')} left={4} right={4} y={16} textAlign="center" />
                  <Label
                    part="cut_score"
                    size={50}
                    bold
                    textColor={colours.gold}
                    left={4}
                    right={4}
                    y={52}
                    textAlign="center"
                    fit="shrink"
                  />
                </Group>
              </Row>
            </Group>

            <Group part="group_match" y={158} width={WIDTH} height={900} touchThrough>
              <Lobby
                picture="FDelimit_Poster_png"
                rules={{
                  one: { icon: 'FDelimit_House2_png', words: '718574' },
                  two: { icon: 'FDelimit_Surprise_png', words: '718575' },
                }}
              >
                <Label part="lbl_residue_time" {...clockTime} />
              </Lobby>
              <Label
                part="lbl_FirstStep_time"
                {...outlined}
                stroke={5}
                size={42}
                left={0}
                right={0}
                y={400}
                textAlign="center"
                visible={false}
              />
              <Group part="group_match_btn" x={96} y={810} width={460} height={84}>
                <Image source="FCommon_ButtonYellow_png" {...fill} />
                <Label
                  part="btn_match"
                  size={32}
                  bold
                  textColor={colours.onYellow}
                  left={20}
                  right={20}
                  verticalCenter={-3}
                  textAlign="center"
                  fit="shrink"
                />
              </Group>
            </Group>
          </Group>
          <Group part="group_seats" {...PLAY} touchThrough>
            <Row part="group_roles_up" gap={7} x={10} y={0} touchEnabled={false} />
            <Row part="group_roles_down" gap={7} x={10} y={820} touchEnabled={false} />
          </Group>
          <Group part="group_totle_score" {...PLAY} visible={false} touchEnabled>
            <Image source="FDelimit_Evening_png" {...fill} />
            {columns(11)}
            {columns(331)}
            {LINES.map(([left, right], line) => (
              <Group x={11} y={506 + 84 * line} width={630} height={74}>
                {cut(left, 0, BLUE)}
                {cut(right, 320, RED)}
              </Group>
            ))}
            {team('group_roles_OtherUp', 'OtherteamNum', 346, {
              ground: 'FCommon_ListItemBg_png',
              caption: 'match.theirs',
              colour: colours.unmet,
            })}
            {team('group_roles_MyDown', 'MyteamNum', 224, {
              ground: 'FCommon_ListItemBg2_png',
              caption: 'match.ours',
              colour: colours.met,
            })}
            <Group x={126} y={8} width={400} height={200}>
              <Image part="img_result" {...fill} />
              <Title
                part="lbl_outcome"
                size={44}
                textColor={colours.white}
                x={50}
                y={119}
                width={300}
                height={64}
                textAlign="center"
                verticalAlign="middle"
              />
            </Group>
            <ComButton part="totle_sure_btn" currentState="Yellow" x={221} y={796} width={210} />
          </Group>
          <Column part="group_say" y={930} width={WIDTH}>
            <SayRow />
          </Column>
        </Group>
      </Popup>
    );
  },
);

/**
 * The picture is placed by its middle, so pictures of different sizes stay centred on the same
 * spot. The item itself takes no touches.
 */
export const DelimitLandItemSkin = skin<DelimitLandItem>(({ Group, Image }) => (
  <Group width={116} height={114} touchEnabled={false}>
    <Image part="img_item" horizontalCenter={0} verticalCenter={0} />
  </Group>
));

/**
 * Seat and shelf are taken whole from the shared match skins; their parts are named there, and the
 * item classes here have to fit them.
 */
export const DelimitLandRoleItemSkin = skin<DelimitLandRoleItem>(() => <PlayerSeat />);
export const DelimitLandRewardItemSkin = skin<DelimitLandRewardItem>(() => <WinsShelf />);
/**
 * The popup is given the class of its rows as a value, which is why DelimitLandRewardItem, unlike
 * the other classes, is imported without `type`.
 */
export const DelimitLandRewardSkin = skin<DelimitLandRewardView>(() => (
  <WinsPopup picture="FTeamMatch_Crown_png" rows={DelimitLandRewardItem} />
));
