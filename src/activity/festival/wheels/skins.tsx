/*
 * Lays out the wheel pages, the gold wheel with its slots, the score bar with its gifts, and the
 * window for extra prizes. A part names an element for the view class given as type argument, so a
 * part can only be renamed together with its use in that class. The pages are put together from
 * shared pieces and differ in name, title and ticket line. View classes come in as types only,
 * except ShowExtraRewardItem, which the list needs as a real class to make its rows.
 */
import { skin } from '../../../engine/skin/skin.ts';
import { colours, fill, onPlate, outlined } from '../../../ui/skins/look.ts';
import { onPoster } from '../../hub/pieces.tsx';
import type { CoinLuckyRoller } from './CoinLuckyRoller.ts';
import type { FestivalRoller } from './FestivalRoller.ts';
import type { GoldWheelItem } from './GoldWheelItem.ts';
import type { GoldWheelView } from './GoldWheelView.ts';
import type { ItemWheelView } from './ItemWheelView.ts';
import type { LuckyRoller_Pay } from './LuckyRoller_Pay.ts';
import { PRIZE } from './prizeTiles.ts';
import { DrawBar, wheelMiddle, wheelPage, PrizeName, TicketLine, Wheel, WheelHead } from './pieces.tsx';
import type { ScoreBar } from './ScoreBar.ts';
import type { ScoreGift } from './ScoreGift.ts';
import { ShowExtraRewardItem } from './ShowExtraRewardItem.ts';
import type { ShowExtraRewardPanel } from './ShowExtraRewardPanel.ts';

export const CoinLuckyRollerSkin = skin<CoinLuckyRoller>(({ Group }) => (
  <Group {...wheelPage}>
    <WheelHead name="Coin" title={744151} />
    <Wheel name="Coin" />
    <DrawBar />
    <PrizeName />
  </Group>
));

/**
 * Differs from the coin page by the ticket line between wheel and draw bar, which is higher here
 * than on the item wheel: 60 against 36.
 */
export const FestivalRollerSkin = skin<FestivalRoller>(({ Group }) => (
  <Group {...wheelPage}>
    <WheelHead name="Festival" title={744550} />
    <Wheel name="Festival" />
    <TicketLine height={60} />
    <DrawBar />
    <PrizeName />
  </Group>
));

export const ItemWheelSkin = skin<ItemWheelView>(({ Group }) => (
  <Group {...wheelPage}>
    <WheelHead name="Item" title={744552} />
    <Wheel name="Item" />
    <TicketLine height={36} />
    <DrawBar />
    <PrizeName />
  </Group>
));

/** The start button lies in the middle of the wheel. */
const lucky = (name: string, title: number) =>
  skin<LuckyRoller_Pay>(({ Group, Image, Label, Body, Small }, { text }) => (
    <Group {...wheelPage} touchEnabled>
      <WheelHead name={name} title={title} />
      <Wheel name={name} />
      <Group x={wheelMiddle.x - 75} y={wheelMiddle.y - 75} width={150} height={150} touchThrough>
        <Image part="Pointer" {...fill} />
        <Label part="PointerText" {...outlined} size={27} {...onPlate(27)} fit="shrink" touchEnabled={false} />
      </Group>
      <Group left={15} right={15} top={690} height={166}>
        <Image source="FWheels_Plate_png" {...fill} />
        <Small text={text('wheels.left')} {...outlined} left={20} right={20} top={16} textAlign="center" />
        <Label part="RestTime" {...outlined} size={52} left={20} right={20} top={42} textAlign="center" />
        <Body
          part="ConditionInfo"
          {...outlined}
          size={21}
          left={20}
          right={20}
          top={112}
          textAlign="center"
          maxLines={2}
        />
      </Group>
      <PrizeName />
    </Group>
  ));

/**
 * Both wheels share one layout, typed by the same view class. The start button is 150 wide and set
 * 75 left of and above the wheel's middle, so these numbers must change together. Its text takes
 * no touches, so a tap on the words still reaches Pointer, which gets its picture from code.
 */
export const LuckyRoller_PaySkin = lucky('Pay', 744103);
export const LuckyRoller_RechargeSkin = lucky('Recharge', 744101);

// ── The gold wheel ──

const CELL = 116;
/** The usual number of prizes. The view sets them up as a ring. */
const SLOTS = Array.from({ length: 12 });

/**
 * The coin starts hidden and in line with the button: 315 plus half of 60 and 195 plus half of 300
 * both give 345. Its picture and rect_mask have the same size, so moving or resizing one alone
 * would part them.
 */
export const GoldWheelSkin = skin<GoldWheelView>(
  ({ Group, Image, Column, Label, Countdown, Box, GoldWheelItem: Slot, ComButton }, { text }) => (
    <Group {...wheelPage}>
      <Image source="FWheelGold_Ground_png" {...fill} />
      <Column left={24} top={18} width={420} gap={4}>
        <Label text={text(745600)} {...onPoster} size={38} />
        <Countdown part="lbl_time" {...outlined} size={20} />
      </Column>
      <Group part="group_items" {...fill} touchThrough>
        {SLOTS.map(() => (
          <Slot />
        ))}
      </Group>
      <Group part="group_coin" width={60} height={60} x={315} y={560} visible={false}>
        <Image part="img_coin" source="FWheelGold_Coin_png" width={60} height={60} />
        <Box part="rect_mask" width={60} height={60} />
      </Group>
      <ComButton part="btn_start" currentState="Yellow" text={text('wheels.insertCoin')} width={300} x={195} y={752} />
      <Label part="lbl_coin" {...outlined} size={24} left={20} right={20} top={860} textAlign="center" />
    </Group>
  ),
);

/**
 * The children are drawn in this order: the light over the icon, the veil over both, and the strip
 * for a won prize on top, so it stays readable on a veiled slot. All three are visible as laid
 * out, so code has to hide them where they do not apply. The light reaches 8 beyond each side,
 * which makes it 132 wide on a cell of 116.
 */
export const GoldWheelItemSkin = skin<GoldWheelItem>(({ Group, Image, Label, ItemIcon }, { text }) => (
  <Group width={CELL} height={CELL}>
    <Image part="img_BG" {...fill} />
    <ItemIcon part="Img_Item" scaleX={0.66} scaleY={0.66} x={15} y={8} />
    <Image part="Img_Coin" horizontalCenter={0} verticalCenter={-4} />
    <Label part="lbl_time" visible={false} />
    <Label part="lbl_name" visible={false} />
    <Label part="Lbl_Num" {...outlined} size={24} left={6} right={10} bottom={8} textAlign="right" fit="shrink" />
    <Image part="img_light" source="FWheelGold_Light_png" left={-8} right={-8} top={-8} bottom={-8} />
    <Image part="img_mask" source="FWheelGold_Veil_png" {...fill} />
    <Group part="img_text" left={3} right={3} bottom={3} height={36}>
      <Image source="FWheelGold_Won_png" {...fill} />
      <Label text={text('wheels.won')} {...outlined} size={20} {...fill} textAlign="center" verticalAlign="middle" />
    </Group>
  </Group>
));

// ── The score bar and its gifts ──

const TRACK = { x: 34, width: 560 };
/** Where the fill stands when a gift is reached. */
const REACHED = [0.2, 0.475, 0.75, 1];

/**
 * A gift is 80 wide, so 40 is taken off to centre it on its share of the track: the first stands
 * at 34 + 560 * 0.2 - 40 = 106, the last at 554, ending at 634 of the bar's 660. The fill has no
 * width here, since that depends on the draws. The light is 40 high, and y -11 puts its middle at
 * 9, the middle of the track.
 */
export const ScoreBarSkin = skin<ScoreBar>(({ Group, Image, Label, Small, ScoreGift: Gift }) => (
  <Group width={660} height={146}>
    <Image source="FWheels_Plate_png" {...fill} />
    <Label part="label_total_score" {...outlined} size={24} left={16} top={8} />
    <Small part="label_tip" {...outlined} size={20} right={16} top={12} />
    <Group part="track" {...TRACK} y={98} height={18}>
      <Image source="FWheels_Track_png" {...fill} />
      <Image part="img_Thumb" source="FWheels_Fill_png" height={18} />
      <Image part="img_light" source="FWheels_Light_png" width={40} height={40} y={-11} />
    </Group>
    <Group part="gifts" {...fill} touchThrough>
      {REACHED.map((share) => (
        <Gift x={TRACK.x + TRACK.width * share - 40} y={38} />
      ))}
    </Group>
  </Group>
));

/**
 * The picture is centred: 9 + 62 + 9 = 80. The dot ends at 82 and the score may spread over 100,
 * so both reach past the gift's own width and would be cut if it were clipped.
 */
export const ScoreGiftSkin = skin<ScoreGift>(({ Group, Image, Label }) => (
  <Group width={80} height={104}>
    <Image part="img_gift" width={62} height={62} x={9} y={2} />
    <Image part="img_red" source="FCommon_RedDot_png" x={58} y={0} width={24} height={24} />
    <Label part="label_score" {...outlined} size={20} left={-10} right={-10} bottom={4} textAlign="center" />
  </Group>
));

/**
 * The list is as high as one line of tiles. Its rows take their height from the same PRIZE.height,
 * so both change together. The button is laid out hidden and appears only when code shows it.
 */
export const ShowExtraRewardPanelSkin = skin<ShowExtraRewardPanel>(
  ({ Popup, Group, Image, Heading, ListBox, Actions, ComButton }, { text }) => (
    <Popup>
      <Group height={280}>
        <Image part="imgPlace" {...fill} />
        <Image source="FPrizes_Gift_png" width={260} height={236} horizontalCenter={0} top={-14} />
      </Group>
      <Heading part="lbl_tip" text={text(716906)} textAlign="center" />
      <ListBox part="m_ListView" rowClass={ShowExtraRewardItem} tiles={3} height={PRIZE.height} />
      <Actions>
        <ComButton part="btn_get" currentState="Yellow" visible={false} />
      </Actions>
    </Popup>
  ),
);

/** A prize to be looked at: three fit side by side. */
export const ShowExtraRewardItemSkin = skin<ShowExtraRewardItem>(
  ({ ListRow, Group, ItemIcon, Body, Small, Heading }) => (
    <ListRow column gap={4} width={184} height={PRIZE.height}>
      <Group height={124}>
        <ItemIcon part="m_itemIcon" scaleX={0.95} scaleY={0.95} horizontalCenter={0} top={0} />
        <Small part="m_lblTime" {...outlined} size={21} left={0} right={0} top={8} textAlign="center" visible={false} />
      </Group>
      <Body
        part="m_lblName"
        bold
        size={22}
        lineSpacing={0}
        height={52}
        maxLines={2}
        textAlign="center"
        verticalAlign="middle"
        fit="auto"
      />
      <Heading part="m_lblNum" textColor={colours.gold} textAlign="center" />
    </ListRow>
  ),
);
