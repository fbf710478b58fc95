/*
 * Builds the skins of the match screens as pieces, each a tree in which some nodes are named with
 * part. The second type argument of piece lists those names, and they are the fields that the
 * classes declare, such as lblContent in MatchRewardView or own_mark in MatchRoleItem. The skin
 * gives the first look, and the classes then change texts, pictures and visibility through the
 * parts. A part, its entry in the type and the field of the class therefore have to be renamed
 * together.
 */
import { type Children, piece } from '../../../engine/skin/skin.ts';
import type { ComButton } from '../../../ui/controls/ComButton.ts';
import type { Rich } from '../../../ui/pieces/Rich.ts';
import type { Group } from '../../../engine/display/Group.ts';
import type { Image } from '../../../engine/kit/Image.ts';
import type { ItemRenderer } from '../../../engine/kit/ItemRenderer.ts';
import type { Label } from '../../../engine/kit/Label.ts';
import type { TextInput } from '../../../engine/kit/TextInput.ts';
import type { ListBox } from '../../../ui/pieces/ListBox.tsx';
import { colours, fill, outlined } from '../../../ui/skins/look.ts';
import { besideTray, Shelf, TakenStamp } from '../../hub/pieces.tsx';
import type { GoalData } from './MatchModel.ts';

/** The root of a `MatchRewardItem`'s skin. */
export const WinsShelf = piece<
  object,
  { btn: ComButton; label_condition: Rich; tray: Image; hoard: Image; rewardGroup: Group; hasGet: Group }
>((_, { Rich, ComButton }) => (
  <Shelf words={<Rich part="label_condition" bold grow />}>
    <ComButton part="btn" currentState="SBlue" width={besideTray} />
    <TakenStamp />
  </Shelf>
));

/** The popup of a `MatchRewardView`. */
export const WinsPopup = piece<
  { picture: string; rows: new () => ItemRenderer<GoalData> },
  { lblContent: Rich; itemList: ListBox<GoalData> }
>(({ picture, rows }, { Popup, Banner, Rich, ListBox }, { text }) => (
  <Popup height={1046}>
    <Banner scene="Stage" presenter="Champion" picture={picture} pictureSize={96}>
      <Rich part="lblContent" size={22} lineSpacing={2} />
    </Banner>
    <ListBox
      part="itemList"
      rowSpacing={0}
      rowClass={rows}
      empty={text('match.noReward')}
      emptyPicture="FCat_Cup_png"
    />
  </Popup>
));

/**
 * MatchView declares the same five names. Its showRivals hides group_activity_info and group_lobby
 * together; the big picture in Lobby is no part, so that method does not touch it.
 */
interface BeforeMatch {
  group_activity_info: Group;
  group_lobby: Group;
  lbl_tips_one: Rich;
  lbl_tips_two: Rich;
  lbl_rules: Label;
}

/**
 * Before rivals are found: the game in one picture, how long the round lasts (the label that it is given), two rules,
 * and the way to the prizes.
 */
export const Lobby = piece<
  { picture: string; rules: Record<'one' | 'two', { icon: string; words: string }>; children: Children },
  BeforeMatch
>(({ picture, rules, children }, { Group, Column, Card, Row, Line, Icon, Image, Rich, Heading }, { text }) => {
  // The part's name is put together from the key: "one" gives lbl_tips_one and "two" gives
  // lbl_tips_two. The keys of rules have to stay in step with BeforeMatch.
  const rule = (which: 'one' | 'two') => (
    <Row height={76} gap={16}>
      <Icon source={rules[which].icon} size={68} />
      <Rich part={`lbl_tips_${which}`} text={text(rules[which].words)} size={24} grow />
    </Row>
  );
  // The places are fixed numbers that depend on each other. The clock is centred, as 166 + 320 +
  // 166 = 652, and ends at 418 + 48 = 466, still inside the picture of 480. The column starts at
  // 496, 16 below the picture, which leaves it 300 of the 796.
  return (
    <Group width={652} height={796} touchThrough>
      <Image source={picture} width={652} height={480} />
      <Group part="group_activity_info" x={166} y={418} width={320} height={48} touchEnabled={false}>
        <Image source="FTeamMatch_Clock_png" {...fill} />
        {children}
      </Group>
      <Column part="group_lobby" y={496} width={652} gap={12}>
        <Card column gap={6}>
          {rule('one')}
          <Line />
          {rule('two')}
          <Line />
          <Row height={76} gap={16}>
            <Icon source="FTeamMatch_Crown_png" size={68} />
            <Heading part="lbl_rules" underline height={64} verticalAlign="middle" grow />
          </Row>
        </Card>
      </Column>
    </Group>
  );
});
/** Of the label in its clock. */
export const clockTime = {
  ...fill,
  size: 23,
  bold: true,
  textColor: colours.white,
  textAlign: 'center',
  verticalAlign: 'middle',
} as const;

interface Seat {
  /**
   * It starts with the full height of 82. With a number, setDecodeNumberText cuts it to 46, so
   * from y 7 it ends at 53, just where lbl_number begins.
   */
  lbl_name: Label;
  img_head: Image;
  /**
   * The picture in the skin holds only until setSelected picks one of three plates, the free one
   * while rid is 0.
   */
  img_BG: Image;
  lbl_number: Label;
  /**
   * Hidden until showChatContent finds recent words. It moves from y 86 to y -64 in the state
   * "down", so that name must match the one which MatchView passes for the lower row.
   */
  group_chat: Group;
  lbl_content: Label;
  /**
   * Hidden until highlightName is called with true. Its centre, 24 + 23 = 47, is also that of the
   * head, 9 + 38, and it covers the lowest 20 of the head.
   */
  own_mark: Group;
}

/** Fills the plate that marks the player's own seat or team. */
export const You = piece<object, object>((_, { Group, Image, Label }, { text }) => (
  <Group {...fill}>
    <Image source="FTeamMatch_Own_png" {...fill} />
    <Label
      text={text('match.you')}
      size={20}
      bold
      textColor={colours.onYellow}
      {...fill}
      textAlign="center"
      verticalAlign="middle"
    />
  </Group>
));

/**
 * The places inside PlayerSeat are reckoned from this size but do not follow it. The name, for
 * one, runs from 93 to 199, which leaves 7 at the right edge of 206.
 */
const SEAT = { width: 206, height: 96 };

/**
 * The root of a `MatchRoleItem`'s skin. What is said hangs below the upper row and stands above the lower one.
 */
export const PlayerSeat = piece<object, Seat>((_, { Group, Image, Label }) => (
  <Group {...SEAT} touchEnabled={false} touchChildren={false}>
    <Image part="img_BG" source="DecodeGame_RoleHeadBG_png" {...fill} />
    <Image part="img_head" x={9} y={10} width={76} height={76} />
    <Label
      part="lbl_name"
      {...outlined}
      size={20}
      x={93}
      y={7}
      width={106}
      height={82}
      verticalAlign="middle"
      fit="auto"
      maxLines={2}
    />
    <Label
      part="lbl_number"
      size={30}
      bold
      textColor={colours.white}
      x={93}
      y={53}
      width={104}
      height={36}
      fit="shrink"
    />
    <Group part="own_mark" x={24} y={66} width={46} height={24} visible={false}>
      <You />
    </Group>
    <Group part="group_chat" x={8} width={190} y={86} visible={false} states={{ down: { y: -64 } }}>
      <Image source="FTeamMatch_Bubble_png" {...fill} />
      <Label
        part="lbl_content"
        size={20}
        textColor={colours.text}
        left={14}
        right={14}
        top={16}
        bottom={16}
        textAlign="center"
      />
    </Group>
  </Group>
));

/** A line to say something to all six, with the button that sends it. */
export const SayRow = piece<object, { InputContent: TextInput; BtnSend: Group }>((_, { Row, Field, Group, Image }) => (
  <Row gap={10} height={60}>
    <Field part="InputContent" grow height={60} />
    <Group part="BtnSend" width={84} height={60}>
      <Image source="FCommon_ButtonBlue_png" {...fill} />
      <Image source="FTeamMatch_Send_png" width={38} height={38} horizontalCenter={0} verticalCenter={-2} />
    </Group>
  </Row>
));
