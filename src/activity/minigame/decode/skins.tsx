/*
 * Lays out the screens of the match: the lock with its three wheels, the figures on them, the
 * players' seats and the prizes. The part names tie each element to the field of the same name on
 * its view, so a name changed here must be changed there too. The lobby and the lock lie over each
 * other in one popup, and the view shows one or the other. Seats, prize rows and the prize popup
 * take their whole look from the skins shared by the matches.
 */
import { skin } from '../../../engine/skin/skin.ts';
import { colours, fill, outlined } from '../../../ui/skins/look.ts';
import { clockTime, Lobby, SayRow, PlayerSeat, WinsShelf, WinsPopup } from '../match/skins.tsx';
import { CELL } from './CodeWheel.ts';
import { DecodeNumberItem } from './DecodeNumberItem.ts';
import { DecodeRewardItem } from './DecodeRewardItem.ts';
import type { DecodeRewardView } from './DecodeRewardView.ts';
import type { DecodeRoleItem } from './DecodeRoleItem.ts';
import type { DecodeView } from './DecodeView.ts';

/** Of the picture of the lock; the wheels lie in its window. */
const LOCK = { width: 632, height: 568 };
/**
 * Three cells high, so that a figure is seen with its neighbours above and below. Three widths and
 * two gaps make 3 * 128 + 2 * 18 = 420, the width written out at the group of the wheels; a change
 * here must be carried over to it.
 */
const WHEEL = { width: 128, height: 3 * CELL, gap: 18, x: 106, y: 242 };
/** Letters that are cut into the brass. */
const engraved = { bold: true, textColor: 0x5c3606 } as const;
/**
 * For labels in a box of fixed size: text that is too long for it is made smaller, as translated
 * words differ in length.
 */
const middle = { textAlign: 'center', verticalAlign: 'middle', fit: 'shrink' } as const;
/** Above the wheels. */
const tips = {
  ...engraved,
  size: 22,
  x: 66,
  y: 184,
  width: 500,
  height: 48,
  ...middle,
} as const;

/**
 * Later elements are drawn over earlier ones, so the order counts: the shade comes after the
 * wheels and the outcome after both. What lies over the wheels has touch switched off, or it would
 * catch the drags meant for them. The groups that cover wide areas let touches through where they
 * hold nothing, for the same reason.
 */
export const DecodeSkin = skin<DecodeView>(
  ({ Popup, Group, Row, Column, Image, Label, Small, Scroller, List, Heading, Title }, { text }) => {
    // One wheel, placed by its number: 1 stands at 0, 2 at 128 + 18 = 146, and 3 at 292. It moves
    // up and down only. The list has no gap, so each figure takes exactly one cell and the scroll
    // position divided by CELL tells which one is shown. The narrow type of the number keeps the
    // part names to those the view has.
    const wheel = (place: 1 | 2 | 3) => (
      <Scroller
        part={`scroller_${place}`}
        x={(place - 1) * (WHEEL.width + WHEEL.gap)}
        width={WHEEL.width}
        height={WHEEL.height}
        horizontalPolicy="off"
        verticalPolicy="on"
      >
        <List part={`list_${place}`} gap={0} rowClass={DecodeNumberItem} />
      </Scroller>
    );
    // A title with its value beneath, used for both ranges: the other side's on the plate in the
    // corner, the player's own under the wheels. Neither label has a width. Left and right hold
    // them 8 from the edges of whatever group they are put in, here 146 and 200 wide.
    const range = (title: 'range_up_title' | 'range_down_title', value: 'range_up' | 'range_down') => [
      <Label part={title} {...engraved} size={20} left={8} right={8} top={5} textAlign="center" fit="shrink" />,
      <Label part={value} {...engraved} size={27} left={8} right={8} top={28} textAlign="center" fit="shrink" />,
    ];
    // The lobby and the seats take up the same space, whereas the button and the chat stand
    // outside both and so remain usable whichever is shown. The picture of the outcome starts
    // hidden, since it must not lie over the wheels during play.
    return (
      <Popup width={720} parts={{ bar: 'bar' }}>
        <Group width={652} height={990}>
          <Group part="group_before" width={652} height={900} touchThrough>
            <Heading text={text('decode.aim')} left={0} right={0} y={10} height={70} {...middle} />
            <Group y={92} width={652} height={796} touchThrough>
              <Lobby
                picture="DecodeGame_Poster_png"
                rules={{
                  one: { icon: 'DecodeGame_Text_ConfirmPW_Blue_png', words: 'decode.range' },
                  two: { icon: 'DecodeGame_Text_Matching_png', words: 'decode.turns' },
                }}
              >
                <Label part="lbl_time" {...clockTime} />
              </Lobby>
            </Group>
          </Group>
          <Group part="group_seats" x={10} width={632} height={796} touchThrough>
            <Image source="FTeamMatch_Light_png" x={-28} y={-4} width={688} height={820} touchEnabled={false} />
            <Group y={106} {...LOCK}>
              <Image source="DecodeGame_Lock_png" {...fill} />
              <Group x={0} y={10} width={146} height={70} touchEnabled={false}>
                <Image source="DecodeGame_Plate_png" {...fill} />
                {range('range_up_title', 'range_up')}
              </Group>
              <Small text={text('match.theirs')} x={0} y={82} width={146} textAlign="center" touchEnabled={false} />
              <Label
                part="lbl_prizes"
                size={23}
                bold
                underline
                textColor={colours.text}
                right={0}
                y={22}
                width={142}
                height={44}
                {...middle}
              />
              <Group part="group_game_info" touchEnabled={false} {...fill} touchThrough>
                <Row x={190} y={64} width={252} height={96} gap={8} horizontalAlign="center">
                  <Small part="decode_time_L" size={22} textColor={0xbfe0f2} />
                  <Title part="decode_time" size={44} textColor={0x9dffb0} />
                  <Small part="decode_time_R" size={22} textColor={0xbfe0f2} />
                </Row>
                <Label part="lbl_decode_tips" {...tips} />
              </Group>
              <Group part="group_scroller" x={WHEEL.x} y={WHEEL.y} width={420} height={WHEEL.height}>
                {wheel(1)}
                {wheel(2)}
                {wheel(3)}
              </Group>
              <Image source="DecodeGame_Shade_png" x={WHEEL.x - 6} y={WHEEL.y} touchEnabled={false} />
              <Label
                text={text('match.ours')}
                {...engraved}
                size={20}
                x={100}
                y={512}
                width={104}
                textAlign="right"
                touchEnabled={false}
              />
              <Group x={216} y={494} width={200} height={68} touchEnabled={false}>
                {range('range_down_title', 'range_down')}
              </Group>
              <Image
                part="img_result"
                source="DecodeGame_WIN_png"
                x={100}
                y={236}
                touchEnabled={false}
                visible={false}
              />
              <Label
                part="lbl_outcome"
                {...outlined}
                stroke={5}
                size={50}
                x={116}
                y={414}
                width={400}
                height={70}
                textAlign="center"
                verticalAlign="middle"
                touchEnabled={false}
              />
            </Group>
            <Row part="group_roles_up" gap={7} x={0} y={0} touchEnabled={false} />
            <Row part="group_roles_down" gap={7} x={0} y={700} touchEnabled={false} />
          </Group>
          <Group part="group_match" x={10} width={632} height={84}>
            <Image part="img_match" source="DecodeGame_DecodeBtn_Gray_png" {...fill} />
            <Row horizontalCenter={0} verticalCenter={-4} gap={14}>
              <Image part="img_match_text" source="DecodeGame_Text_Match_png" width={50} height={50} />
              <Label part="lbl_match" {...outlined} size={32} />
            </Row>
          </Group>
          <Column part="group_say" y={930} width={652}>
            <SayRow />
          </Column>
        </Group>
      </Popup>
    );
  },
);

/**
 * The height must be exactly CELL, because the wheels are read and turned in whole cells. The
 * picture has no source here: each row gets that of its own figure.
 */
export const DecodeNumberItemSkin = skin<DecodeNumberItem>(({ Group, Image }) => (
  <Group height={CELL}>
    <Image part="img_number" horizontalCenter={0} verticalCenter={0} />
  </Group>
));

export const DecodeRoleItemSkin = skin<DecodeRoleItem>(() => <PlayerSeat />);
/**
 * The look of one row; the popup of the prizes names the class of the row, not this skin.
 */
export const DecodeRewardItemSkin = skin<DecodeRewardItem>(() => <WinsShelf />);
export const DecodeRewardSkin = skin<DecodeRewardView>(() => (
  <WinsPopup picture="FTeamMatch_Cup_png" rows={DecodeRewardItem} />
));
