/*
 * Describes, as element trees, how two activity windows and the cells of their lists look. Each
 * skin is typed by the class it dresses, and `part` gives an element the name under which that
 * class works with it, so parts and classes must be renamed together. A window holds a `ListBox`
 * whose `rowClass` builds the cells, and the cells have skins of their own here. Texts, counts and
 * images that are not set in the tree are left to the classes.
 */
import { skin } from '../../engine/skin/skin.ts';
import { colours, fill, onPlate, outlined } from '../../ui/skins/look.ts';
import { onPoster, poster, TakenStamp } from '../hub/pieces.tsx';
import type { SevenDays } from './SevenDays.ts';
import { SevenDaysItem } from './SevenDaysItem.ts';
import type { SignatureView } from './SignatureView.ts';
import { SignatureViewItem } from './SignatureViewItem.ts';

/**
 * Shared by the door's skin and by the garage picture, whose top is reckoned from it. The first
 * two rows of doors take 2 * (252 + 9) = 522, so the picture starts level with the third row,
 * where the seventh door stands alone with three tiles to a row.
 */
const DOOR = { width: 212, height: 252 } as const;
/**
 * Also the list's `rowSpacing`. If the two differed, the garage would no longer line up with the
 * last door.
 */
const BETWEEN = 9;

/** Seven doors with a gift behind each, and beside the last one the garage with its car. */
export const SevenDaysSkin = skin<SevenDays>(({ Page, Group, Image, Column, Row, Rich, Small, ListBox }, { text }) => (
  <Page gap={9}>
    <Group height={86}>
      <Image source="FSevenDays_Head_png" {...fill} />
      <Column left={22} right={22} top={0} height={80} gap={0} verticalAlign="middle">
        <Rich part="lblTitle" size={30} bold textColor={colours.white} />
        <Row gap={16}>
          <Small text={text('activity.sevenRule')} textColor={colours.white} fit="shrink" grow />
          <Rich part="lblDay" size={24} bold textColor={colours.white} />
        </Row>
      </Column>
    </Group>
    <Group grow>
      <Image source="FSevenDays_Garage_png" right={0} top={2 * (DOOR.height + BETWEEN)} />
      <ListBox isShort part="days" rowClass={SevenDaysItem} tiles={3} rowSpacing={BETWEEN} {...fill} />
    </Group>
  </Page>
));

/**
 * Spread into the three labels on the leaf, which add their own size and height. `as const` keeps
 * 'center' and 'shrink' as literal types; widened to string they would not fit the label's props.
 */
const onLeaf = { left: 2, right: 2, textAlign: 'center', bold: true, fit: 'shrink' } as const;

/**
 * The day comes from the item's own data through `data`, so it follows the row. Only the first
 * reward has a place here, at x 109, just right of the leaf that ends at 15 + 88 = 103. Stamp and
 * button are both centred in the bottom strip and would cover each other, and this tree does not
 * choose between them.
 */
export const SevenDaysItemSkin = skin<SevenDaysItem>(
  ({ Group, Image, Label, ActivityReItem, ComButton }, { text, data }) => (
    <Group {...DOOR}>
      <Image part="tray" source="FSevenDays_Door_png" {...fill} />
      <Group x={15} y={9} width={88} height={88}>
        <Image source="FActivityHub_Leaf_png" {...fill} />
        <Label text={text(7900003)} {...onLeaf} size={21} top={4} textColor={colours.white} />
        <Label
          text={data(({ day }) => String(day))}
          {...onLeaf}
          size={36}
          verticalCenter={4}
          textColor={colours.gold}
        />
        <Label text={text(7900004)} {...onLeaf} size={18} bottom={3} textColor={colours.soft} />
      </Group>
      <Group part="rewardGroup">
        <ActivityReItem x={109} y={9} />
        <ActivityReItem />
        <ActivityReItem />
      </Group>
      <Group left={16} right={16} bottom={4} height={60}>
        <Group horizontalCenter={0}>
          <TakenStamp />
        </Group>
        <ComButton part="getBtn" currentState="SYellow" width={170} horizontalCenter={0} verticalCenter={0} />
      </Group>
    </Group>
  ),
);

/**
 * The cell component is renamed to `Cell` because the class `SignatureViewItem` is needed under
 * its own name as `rowClass`. Today's cell is the calendar's cell enlarged: 152 * 1.52 is about
 * 231, which from 24 ends near 255 and leaves the column at 280 free. The tip comes after the
 * column, so it lies over the calendar, and it starts hidden.
 */
export const SignatureViewSkin = skin<SignatureView>(
  ({ Group, Image, Column, Label, Small, Body, Meter, ListBox, SignatureViewItem: Cell }, { text }) => (
    <Group width={690} height={900}>
      <Column gap={12} left={16} right={16} top={16} bottom={8}>
        <Group width={poster.width} height={290}>
          <Image source="FActivityHub_SignIn_png" {...fill} />
          <Cell part="today" scaleX={1.52} scaleY={1.52} left={24} top={30} />
          <Column left={280} right={22} top={38} gap={4}>
            <Label text={text('activity.signTitle')} {...onPoster} size={32} fit="shrink" />
            <Small part="lblHint" textColor={colours.white} />
          </Column>
          <Column left={280} width={196} bottom={30} gap={8}>
            <Label part="lblSum" {...onPoster} size={28} fit="shrink" />
            <Meter part="sum" bare slim colour="yellow" />
          </Column>
          <Cell part="totalReward" scaleX={0.96} scaleY={0.96} right={20} bottom={16} />
        </Group>
        <ListBox part="calendar" rowClass={SignatureViewItem} tiles={4} />
      </Column>
      <Group part="tip" minWidth={160} height={66} visible={false}>
        <Image source="FActivityHub_Tip_png" left={0} right={0} top={0} height={54} />
        <Image part="tipPointer" source="FActivityHub_TipPointer_png" width={24} height={13} y={53} />
        <Body part="lblTip" textColor={colours.white} textAlign="center" left={20} right={20} top={12} />
      </Group>
    </Group>
  ),
);

/**
 * The order of the children is the order of the layers: the veil of `takenMark` covers plate, icon
 * and count, while the day and VIP marks come later and stay bright above it. These two overlap in
 * the top left corner. `glow` fills the cell but lets touches through.
 */
export const SignarureItemSkin = skin<SignatureViewItem>(({ Group, Image, Label, ItemIcon, Icon }) => (
  <Group width={152} height={150}>
    <Image part="plate" {...fill} />
    <Group part="glow" {...fill} touchThrough touchChildren={false} />
    <ItemIcon part="icon" scaleX={0.92} scaleY={0.92} horizontalCenter={0} y={16} />
    <Label
      part="lblCount"
      size={29}
      {...outlined}
      stroke={5}
      left={8}
      right={12}
      bottom={7}
      textAlign="right"
      fit="shrink"
    />
    <Group part="takenMark" {...fill}>
      <Image source="FActivityHub_Veil_png" {...fill} />
      <Icon source="FActivityHub_Tick_png" size={70} horizontalCenter={0} verticalCenter={6} />
    </Group>
    <Group part="dayMark" x={3} y={3} width={42} height={34}>
      <Image source="FActivityHub_DayMark_png" {...fill} />
      <Label part="lblDate" size={23} bold textColor={colours.white} {...onPlate(2)} />
    </Group>
    <Group part="vipMark" left={2} right={2} top={2} height={28}>
      <Image source="FActivityHub_Vip_png" {...fill} />
      <Label part="lblVip" size={21} bold textColor={colours.white} {...onPlate(4)} fit="shrink" />
    </Group>
  </Group>
));
