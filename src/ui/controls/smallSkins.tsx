/*
 * Lays out small controls, tips and bubbles as skins for components defined elsewhere. Each
 * constant passes skin() a function that returns a tree of elements, with fixed sizes where the
 * art needs them. A `part` name ties an element to the component's field, as `label` does for
 * FilterCom, so renaming one means renaming the other. Entries under `states` replace the plain
 * attributes while that state is current.
 */
import type { RadioButton } from '../../engine/kit/RadioButton.ts';
import { skin } from '../../engine/skin/skin.ts';
import type { CheckBox } from './CheckBox.ts';
import type { CoinRadio } from './CoinRadio.ts';
import type { FoldLine } from './FoldLine.ts';
import type { ExpenseProgressBar } from '../bars/ExpenseProgressBar.ts';
import type { FilterCom } from '../filter/FilterCom.ts';
import type { Star } from './Star.ts';
import type { TalkBubble } from '../tips/TalkBubble.ts';
import type { TipsView } from '../tips/TipsView.ts';
import type { VideoSkipSkin } from '../panel/VideoSkipSkin.ts';
import { colours, fill, onPlate } from '../skins/look.ts';

/** The box is smaller than what a finger needs around it. */
export const TickBoxSkin = skin<CheckBox>(({ Group, Image }) => (
  <Group width={60} height={60}>
    <Group part="Group_Main" width={60} height={60}>
      <Image source="FCommon_CheckOff_png" x={8} y={8} />
      <Image part="m_pCheckSelImg" source="FCommon_CheckOn_png" x={8} y={8} visible={false} />
    </Group>
  </Group>
));

/**
 * The label keeps 20 free on both sides, which leaves 260 for text at the full width of 300. A
 * bubble that fits its text must add the same 40: three characters of 22 make 66 + 40 = 106. The
 * negative bottom hangs the arrow below the plate.
 */
export const TipsViewSkin = skin<TipsView>(({ Group, Image, Label }) => (
  <Group width={300} minHeight={60}>
    <Image source="FCommon_Tip_png" {...fill} />
    <Image part="m_pArrow" source="FCommon_TipArrow_png" horizontalCenter={0} bottom={-17} />
    <Label
      part="m_pRichLbl"
      size={22}
      textColor={colours.onTip}
      left={20}
      right={20}
      horizontalCenter={0}
      textAlign="center"
    />
  </Group>
));

/** Stands on the bar like a slider's knob. */
const StopSkin = skin<RadioButton>(({ Group, Image }) => (
  <Group width={70} height={60}>
    <Image
      source="FCommon_RadioOff_png"
      horizontalCenter={0}
      y={2}
      states={{ selected: { source: 'FCommon_RadioOn_png' } }}
    />
  </Group>
));

/**
 * The value label is wider than the radio so that long figures fit. Its x of -42 keeps it centred:
 * -42 + 154 / 2 = 35, the middle of the 70 wide group.
 */
export const CoinRadioSkin = skin<CoinRadio>(({ Group, Label, RadioButton }) => (
  <Group width={70} height={100}>
    <RadioButton part="m_pRadio" skin={StopSkin} horizontalCenter={0} />
    <Label part="m_pLblValue" width={154} size={20} bold x={-42} y={56} height={30} textAlign="center" />
  </Group>
));

/**
 * The thumb starts with no width and has no right edge, so the component sets its length. Half of
 * the 300 wide track is 150.
 */
export const ExpenseProgressBarSkin = skin<ExpenseProgressBar>(({ Group, Image, Label }) => (
  <Group width={300} height={28}>
    <Image source="FCommon_ProgressTrack_png" {...fill} />
    <Image part="thumb" source="FCommon_Progress1Yellow_png" width={0} top={0} bottom={0} />
    <Label part="labelDisplay" size={20} bold textColor={colours.onYellow} verticalCenter={0} />
  </Group>
));

/**
 * The caption shrinks rather than spilling over the plate when a language needs a longer word.
 */
export const FilterComSkin = skin<FilterCom>(({ Group, Image, Label }) => (
  <Group width={163} height={62}>
    <Image source="FCommon_TagOff_png" {...fill} />
    <Label part="label" size={24} {...onPlate(12)} fit="shrink" />
  </Group>
));

/**
 * Five slots of 47 fill the width of 235 exactly. They start hidden and have no part names, so
 * Star reaches them as children; anything else added to this group would be taken for a slot.
 */
export const StarSkin = skin<Star>(({ Group, Image }) => (
  <Group width={235} height={44} touchThrough>
    {Array.from({ length: 5 }, (_, i) => (
      <Image source="FStaff_Star0_png" x={47 * i} visible={false} />
    ))}
  </Group>
));

/**
 * The outer group has no size of its own; the plate, arrow and text sit in `group_bubble`, which
 * can be resized as one. The arrow keeps its distance of 36 from the left edge whatever the width.
 */
export const TalkBubbleSkin = skin<TalkBubble>(({ Group, Image, Label }) => (
  <Group>
    <Group part="group_bubble" width={90} height={60}>
      <Image source="FCommon_Tip_png" {...fill} />
      <Image source="FCommon_TipArrow_png" left={36} bottom={-17} />
      <Label part="lbl_talk_text" size={24} textColor={colours.onTip} horizontalCenter={0} verticalCenter={0} />
    </Group>
  </Group>
));

/** "VideoSkipSkin" itself is the panel. */
export const Role_VideoSkipSkin = skin<VideoSkipSkin>(({ Group, ComButton }, { text }) => (
  <Group width={750} height={1334} touchThrough>
    <ComButton part="mSkipBtn" text={text('skip')} currentState="SBlue" right={30} top={40} />
  </Group>
));

/**
 * The touch area is the whole line, not just the word and the arrow. No width is given here, so it
 * comes from wherever the line is placed.
 */
export const FoldLineSkin = skin<FoldLine>(({ Group, Row, Small, Image }) => (
  <Group height={60} touchEnabled>
    <Row horizontalCenter={0} verticalCenter={0} gap={10} touchThrough>
      <Small part="label" textColor={colours.soft} />
      <Image part="arrow" source="FCommon_DropArrow_png" tint={colours.soft} anchorY={12} />
    </Row>
  </Group>
));
