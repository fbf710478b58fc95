/*
 * Lays out the fruit machine's page, its cells and its money plates. The view takes cells and
 * plates as the children of their groups, so their order here decides what each one shows: CELLS
 * has to agree with the view's POOL_CELLS, and the three plates with its POOL_ROW. Both plate
 * skins name the same parts, which lets FruitRollerMoneyItem fill the jackpot like the others.
 */
import { skin } from '../../../../engine/skin/skin.ts';
import { colours, fill, outlined } from '../../../../ui/skins/look.ts';
import { onPoster } from '../../../hub/pieces.tsx';
import { DrawBar } from '../../wheels/pieces.tsx';
import type { FruitRollerItem } from './FruitRollerItem.ts';
import type { FruitRollerMoneyItem } from './FruitRollerMoneyItem.ts';
import type { FruitRollerView } from './FruitRollerView.ts';

/** Four above, four below and one at each side: clockwise from the upper left. */
const CELLS = [
  [0, 0],
  [1, 0],
  [2, 0],
  [3, 0],
  [3, 1],
  [3, 2],
  [2, 2],
  [1, 2],
  [0, 2],
  [0, 1],
].map(([column, row]) => ({ x: 49 + column * 150, y: 206 + row * 119 }));

/**
 * Both groups cover the whole page, so touchThrough is needed to leave their empty space to what
 * lies beneath, such as LogButton. FruitJackpotSkin is declared further down, so this function
 * must not run before the whole module has been evaluated.
 */
export const FruitRollerViewSkin = skin<FruitRollerView>(
  (
    { Group, Image, Column, Label, Small, Rich, ComButton, FruitRollerItem: Cell, FruitRollerMoneyItem: Share },
    { text },
  ) => (
    <Group width={690} height={900}>
      <Image source="FFruit_Ground_png" {...fill} />
      <Column left={24} top={5} width={430} gap={2}>
        <Label text={text('fruit.title')} {...onPoster} size={34} />
        <Small part="TimeInfo" {...outlined} size={20} />
      </Column>
      <ComButton part="LogButton" currentState="SBlue" text={text(744108)} right={18} top={14} width={150} />
      <Group part="moneyRewardGroup" {...fill} touchThrough>
        <Share x={20} y={84} />
        <Share skin={FruitJackpotSkin} x={228} y={74} />
        <Share x={464} y={84} />
      </Group>
      <Group part="rewardGroup" {...fill} touchThrough>
        {CELLS.map((place) => (
          <Cell {...place} />
        ))}
      </Group>
      <Rich
        part="lbl_des"
        size={22}
        bold
        textColor={colours.white}
        textAlign="center"
        horizontalCenter={0}
        verticalCenter={-69}
        width={266}
        touchEnabled={false}
      />
      <Small
        part="label_tip"
        {...outlined}
        size={20}
        lineSpacing={0}
        left={40}
        right={40}
        top={571}
        textAlign="center"
        touchEnabled={false}
      />
      <DrawBar />
    </Group>
  ),
);

/**
 * The size fits the grid of 150 by 119, leaving 8 between columns and 5 between rows. The last
 * column starts at 49 + 3 * 150 = 499 and ends at 641, which leaves the same 49 at the right as at
 * the left. itemSelect comes last, so the light lies over the rest of the cell, and it reaches 8
 * beyond each edge.
 */
export const FruitRollerItemSkin = skin<FruitRollerItem>(({ Group, Image, CCImage, ItemIcon, Label }) => (
  <Group width={142} height={114}>
    <Image part="itemBg" {...fill} />
    <ItemIcon part="Img_Item" scaleX={0.78} scaleY={0.78} horizontalCenter={0} y={1} />
    <CCImage part="Img_Coin" horizontalCenter={0} verticalCenter={-8} />
    <Label part="lbl_time" visible={false} />
    <Label part="lbl_name" visible={false} />
    <Label
      part="Lbl_Num"
      {...outlined}
      stroke={4}
      size={25}
      left={4}
      right={4}
      bottom={6}
      textAlign="center"
      fit="shrink"
    />
    <Image part="itemSelect" source="FFruit_Light_png" left={-8} right={-8} top={-8} bottom={-8} visible={false} />
  </Group>
));

/**
 * Leaves 234 - 98 - 8 = 128 for the text beside the picture; longer amounts shrink to fit.
 */
const onJackpot = { left: 98, right: 8, textAlign: 'center', fit: 'shrink' } as const;

/** The first prize: what the machine is played for. */
export const FruitJackpotSkin = skin<FruitRollerMoneyItem>(({ Group, Image, Label }) => (
  <Group width={234} height={106}>
    <Image source="FFruit_Jackpot_png" {...fill} />
    <Image part="img_prize" width={92} height={92} x={8} y={2} />
    <Label part="lbl_name" {...outlined} {...onJackpot} size={22} top={10} />
    <Label part="lbl_gold" {...onPoster} {...onJackpot} textColor={0xffe27a} size={44} top={36} />
  </Group>
));

/**
 * The picture ends at 78, and the text has 206 - 82 - 8 = 116 from there on.
 */
const onPlate = { bold: true, textColor: colours.white, left: 82, right: 8, fit: 'shrink' } as const;

/**
 * Used where no skin is named, so for the two outer plates. At 206 wide the left one ends at 226,
 * just before the jackpot at 228, which ends at 462, just before the right one at 464.
 */
export const FruitRollerMoneyItemSkin = skin<FruitRollerMoneyItem>(({ Group, Image, Label }) => (
  <Group width={206} height={92}>
    <Image source="FFruit_Plate_png" {...fill} />
    <Image part="img_prize" width={72} height={72} x={6} y={10} />
    <Label part="lbl_name" {...onPlate} size={21} top={14} />
    <Label part="lbl_gold" {...onPlate} size={28} top={42} />
  </Group>
));
