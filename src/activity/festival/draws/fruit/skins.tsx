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

export const FruitRollerViewSkin = skin<FruitRollerView>(
  (
    { Group, Image, Column, Row, Label, Small, Rich, ComButton, FruitRollerItem: Cell, FruitRollerMoneyItem: Share },
    { text },
  ) => (
    <Group width={690} height={900}>
      <Image source="FFruit_Ground_png" {...fill} />
      <Column left={24} top={12} width={430} gap={2}>
        <Label text={text('fruit.title')} {...onPoster} size={34} />
        <Small part="TimeInfo" {...outlined} size={20} />
      </Column>
      <ComButton part="LogButton" currentState="SBlue" text={text(744108)} right={18} top={14} width={150} />
      <Row part="moneyRewardGroup" gap={10} horizontalAlign="center" left={20} right={20} top={88}>
        <Share />
        <Share />
        <Share />
      </Row>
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

export const FruitRollerItemSkin = skin<FruitRollerItem>(({ Group, Image, CCImage, ItemIcon, Label }) => (
  <Group width={142} height={114}>
    <Image part="itemBg" source="FruitRoller_ItemBg1_png" {...fill} />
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

const onPlate = { bold: true, textColor: colours.white, left: 82, right: 8, fit: 'shrink' } as const;

export const FruitRollerMoneyItemSkin = skin<FruitRollerMoneyItem>(({ Group, Image, Label }) => (
  <Group width={206} height={92}>
    <Image source="FFruit_Plate_png" {...fill} />
    <Image part="img_prize" width={72} height={72} x={6} y={10} />
    <Label part="lbl_name" {...onPlate} size={21} top={14} />
    <Label part="lbl_gold" {...onPlate} size={28} top={42} />
  </Group>
));
