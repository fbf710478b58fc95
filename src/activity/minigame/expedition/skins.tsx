/*
 * Lays out the expedition's board, its cells, its two chest places, the chooser and the chest
 * window. Each skin is typed by the view it serves, and a part name is how that view reaches a
 * piece, so renaming a part means renaming the view's field too. Pieces without a part are fixed
 * decoration or wording. Parts marked visible={false} start hidden and wait for code to show them.
 */
import { skin } from '../../../engine/skin/skin.ts';
import { colours, fill, onPlate, outlined } from '../../../ui/skins/look.ts';
import { onPoster } from '../../hub/pieces.tsx';
import type { ChooseBoxView } from './ChooseBoxView.ts';
import type { ExpeditionBoxView } from './ExpeditionBoxView.ts';
import type { ExpeditionItem } from './ExpeditionItem.ts';
import type { ExpeditionRewardItem } from './ExpeditionRewardItem.ts';
import type { ExpeditionView } from './ExpeditionView.ts';

const page = { width: 690, height: 900 };
/**
 * The distance from one cell's corner to the next. Cells are 88 wide, which leaves a gap of 4
 * between neighbours.
 */
const PITCH = 92;
/**
 * The ring around a 7 by 8 grid has 7 + 7 + 6 + 6 = 26 cells. LOOP counts each corner once, and
 * its order has to match the order of the board's events, because a cell is known by its place in
 * the row of children.
 */
const [COLUMNS, ROWS] = [7, 8];
const CELL = 88;
/**
 * The last column ends at 25 + 6 * 92 + 88 = 665, which leaves the same 25 on the right of the 690
 * wide page.
 */
const board = { x: 25, y: 76 };

/**
 * Counts from 0 and leaves out the end: upTo(3) gives 0, 1, 2.
 */
const upTo = (count: number): number[] => Array.from({ length: count }, (_, n) => n);

/** Clockwise from the upper left corner. */
const LOOP = [
  ...upTo(COLUMNS).map((column) => [column, 0]),
  ...upTo(ROWS - 1).map((row) => [COLUMNS - 1, row + 1]),
  ...upTo(COLUMNS - 1).map((n) => [COLUMNS - 2 - n, ROWS - 1]),
  ...upTo(ROWS - 2).map((n) => [0, ROWS - 2 - n]),
].map(([column, row]) => ({ x: column * PITCH, y: row * PITCH }));

/**
 * Later pieces are drawn over earlier ones, so the help panel comes last and covers the board. The
 * group of cells also spans the empty middle of the ring, and touchThrough lets taps there pass.
 * The loose img_box is anchored at its centre, 45 of 90, so its position means its middle, and it
 * takes no touches while it lies above the other pieces.
 */
export const ExpeditionSkin = skin<ExpeditionView>(
  ({ Group, Image, Label, Rich, ExpeditionItem, ExpeditionRewardItem }, { text }) => (
    <Group {...page}>
      <Image source="FExpedition_Island_png" {...fill} />
      <Label
        part="label_actTime"
        {...outlined}
        size={21}
        x={28}
        y={16}
        width={560}
        height={48}
        verticalAlign="middle"
      />
      <Group part="grp_cells" {...board} width={COLUMNS * PITCH} height={ROWS * PITCH} touchThrough>
        {LOOP.map((place) => (
          <ExpeditionItem {...place} />
        ))}
      </Group>
      <ExpeditionRewardItem part="box1" x={128} y={180} />
      <ExpeditionRewardItem part="box2" x={352} y={180} />
      <Image source="FExpedition_Mat_png" x={202} y={424} width={286} height={214} />
      <Image part="img_dice" source="Expedition_Dice1_png" x={255} y={422} width={180} height={180} />
      <Image part="btn_throw" source="FExpedition_Throw_png" x={221} y={600} />
      <Label text={text('expedition.throw')} {...onPoster} size={36} x={221} y={612} width={248} textAlign="center" />
      <Label
        part="label_dice"
        {...onPoster}
        textColor={0xffe38a}
        size={30}
        x={215}
        y={678}
        width={260}
        textAlign="center"
      />
      <Label
        part="label_tip"
        {...outlined}
        size={21}
        x={92}
        y={826}
        width={506}
        height={60}
        textAlign="center"
        verticalAlign="middle"
        maxLines={2}
      />
      <Image part="img_help" source="FExpedition_Help_png" x={614} y={10} width={58} height={58} />
      <Image part="img_box" width={90} height={90} anchorX={45} anchorY={45} visible={false} touchEnabled={false} />
      <Group part="grp_help" x={35} y={150} width={620} height={300} visible={false}>
        <Image source="FExpedition_Chooser_png" {...fill} />
        <Image source="FExpedition_Captain_png" x={18} y={17} />
        <Rich
          part="label_help"
          size={24}
          bold
          textColor={colours.text}
          lineSpacing={8}
          left={224}
          right={24}
          verticalCenter={-3}
        />
      </Group>
    </Group>
  ),
);

/**
 * The icon sits centred in a frame of 120 that is scaled by 0.68 to about 82, so it fits the cell
 * of 88 whatever the picture's own size up to 120. The frame is anchored at its middle and raised
 * by 3. Tip, time band and number all start hidden, which leaves a plain cell.
 */
export const ExpeditionItemSkin = skin<ExpeditionItem>(({ Group, Image, Label }) => (
  <Group width={CELL} height={CELL}>
    <Image part="img_bg" source="Expedition_GridBg6_png" {...fill} />
    <Group width={120} height={120} x={CELL / 2} y={CELL / 2 - 3} anchorX={60} anchorY={60} scaleX={0.68} scaleY={0.68}>
      <Image part="img_icon" horizontalCenter={0} verticalCenter={0} />
    </Group>
    <Label
      part="lbl_tip"
      size={20}
      bold
      textColor={0x80643a}
      {...fill}
      textAlign="center"
      verticalAlign="middle"
      visible={false}
    />
    <Group part="band" left={6} right={6} top={3} height={22} visible={false}>
      <Label part="lbl_time" size={18} bold textColor={0x80643a} {...onPlate(0)} fit="shrink" />
    </Group>
    <Label
      part="lbl_num"
      {...outlined}
      size={20}
      left={4}
      right={8}
      bottom={9}
      textAlign="right"
      fit="shrink"
      visible={false}
    />
  </Group>
));

/**
 * An empty place shows the hint. The chest's pieces share one group over the same area, so a
 * single switch of grp_box brings or removes name, picture, time and discard mark together.
 */
export const ExpeditionRewardItemSkin = skin<ExpeditionRewardItem>(({ Group, Image, Label }, { text }) => (
  <Group width={210} height={240}>
    <Image source="FExpedition_Place_png" {...fill} />
    <Label
      part="lbl_hint"
      text={text('expedition.free')}
      {...outlined}
      size={26}
      {...fill}
      textAlign="center"
      verticalAlign="middle"
    />
    <Group part="grp_box" {...fill} visible={false}>
      <Label part="lbl_name" {...onPoster} size={21} left={10} right={10} top={44} textAlign="center" fit="shrink" />
      <Image part="img_box" width={130} height={130} horizontalCenter={0} y={60} />
      <Label
        part="lbl_time"
        {...onPoster}
        size={25}
        textColor={0xffe38a}
        left={8}
        right={8}
        bottom={16}
        textAlign="center"
      />
      <Image part="img_discard" source="FExpedition_Discard_png" right={-4} top={-4} width={52} height={52} />
    </Group>
  </Group>
));

/**
 * Two chests in their places and the one that has found none. The literal types let part names
 * built from n stay exact, such as img_box0.
 */
const THREE = [0, 1, 2] as const;

/**
 * The choices start at 24, 212 and 400. Each is 176 wide, so the last ends at 576 and the margin
 * of 24 is the same on both sides.
 */
export const ChooseBoxViewSkin = skin<ChooseBoxView>(({ Group, Image, Label }, { text }) => (
  <Group width={600} height={360} touchEnabled>
    <Image source="FExpedition_Chooser_png" {...fill} />
    <Label
      text={text('expedition.choose')}
      size={27}
      bold
      textColor={colours.text}
      left={24}
      right={24}
      top={24}
      textAlign="center"
      maxLines={2}
    />
    {THREE.map((n) => (
      <Group x={24 + 188 * n} y={104} width={176} height={226}>
        <Image source="FExpedition_Choice_png" {...fill} />
        <Image part={`img_box${n}`} width={130} height={130} horizontalCenter={0} y={24} />
        <Label
          part={`lbl_box${n}_time`}
          size={22}
          bold
          textColor={colours.text}
          left={10}
          right={10}
          bottom={20}
          textAlign="center"
          fit="shrink"
        />
      </Group>
    ))}
  </Group>
));

/**
 * The row of possible contents is empty here and is filled by the view. Its fixed height of 150
 * keeps the space, so the buttons below do not move when the items arrive.
 */
export const ExpeditionBoxSkin = skin<ExpeditionBoxView>(
  ({ Popup, Group, Image, Label, Heading, Row, Body, Actions, ComButton }, { text }) => (
    <Popup>
      <Group height={290}>
        <Image source="FExpedition_Beach_png" {...fill} />
        <Image part="img_box" width={216} height={216} horizontalCenter={0} y={20} />
        <Label
          part="lbl_time"
          {...onPoster}
          size={34}
          textColor={0xffe38a}
          left={0}
          right={0}
          bottom={14}
          textAlign="center"
        />
      </Group>
      <Body part="lbl_tip" textAlign="center" />
      <Heading text={text('expedition.mayHold')} textAlign="center" />
      <Row part="grp_items" gap={0} horizontalAlign="center" height={150} />
      <Actions>
        <ComButton part="btn_discard" currentState="Red" text={text('expedition.discard')} />
        <ComButton part="btn_open" currentState="Yellow" text={text('expedition.open')} />
      </Actions>
    </Popup>
  ),
);
