/*
 * Lays out the skins of the small widgets that play in effects. A part name ties an element to the
 * widget's member of that name, so names must agree with the widget class, which is given as the
 * type argument. Shared style objects keep the texts alike, and later attributes override what a
 * spread brought in. Fixed places matter: the widgets' animations start from or return to them.
 */
import { skin } from '../../engine/skin/skin.ts';
import { colours, fill } from '../../ui/skins/look.ts';
import type { EffAwardIcon } from './EffAwardIcon.ts';
import type { EffBubbleInfo } from './EffBubbleInfo.ts';
import type { EffectBattleReportItem } from './EffectBattleReportItem.ts';
import type { EffectConditionItem } from './EffectConditionItem.ts';
import type { EffGridNode } from './EffGridNode.ts';
import type { EffPreIncome } from './EffPreIncome.ts';
import type { EffPropertyLabel } from './EffPropertyLabel.ts';
import type { EffRoleHead } from './EffRoleHead.ts';
import type { EffShopItem } from './EffShopItem.ts';
import type { EffThreeLabel } from './EffThreeLabel.ts';

/** Most of these lie on the darkened screen: white, and readable on bright fields too. */
const light = { size: 26, bold: true, textColor: colours.white, stroke: 4, strokeColor: colours.edge } as const;
/**
 * textColor stands after the spread, so it replaces the white and the rest stays as in light.
 */
const gain = { ...light, textColor: 0x8df0b4 } as const;

/** Parts that fly in are placed by hand; texts grow about their middle. */
const line = { y: 30, height: 40, anchorY: 20, verticalAlign: 'middle' } as const;

/**
 * Neither textPreLast nor textPreAdd has a width, so both grow with their numbers. The 400 is the
 * least left edge for the rise: a wide old value pushes it further right. Each line of text spans
 * y 10 to 50, as line puts its middle at 30.
 */
export const EffPreIncomeSkin = skin<EffPreIncome>(({ Group, Image, Label }) => (
  <Group width={690} height={60}>
    <Image part="arrowImage" source="FCommon_ArrowRight_png" x={36} y={30} anchorX={16} anchorY={16} />
    <Image part="imagePreIcon" source="FCommonEffect_IncomeAdd_png" x={82} y={30} anchorX={20} anchorY={20} />
    <Label part="labelPre" {...light} {...line} x={110} width={140} fit="shrink" />
    <Label part="textPreLast" {...light} {...line} x={264} />
    <Label part="textPreAdd" {...gain} {...line} x={400} />
  </Group>
));

/**
 * The name takes 80 to 340 and the value 350 to 590. The value's anchor is its middle, so it can
 * be scaled without drifting sideways.
 */
export const EffPropertyLabelSkin = skin<EffPropertyLabel>(({ Group, Image, Label }) => (
  <Group width={600} height={60}>
    <Image part="info_icon" x={40} y={30} width={48} height={48} anchorX={24} anchorY={24} />
    <Label part="info_name" {...light} {...line} x={80} width={260} fit="shrink" />
    <Label part="info_label" {...gain} {...line} x={470} width={240} anchorX={120} fit="shrink" />
  </Group>
));

/**
 * Here the first text takes 20 to 300, the second 310 to 470 and the third 470 to 630. The last
 * two have their anchor in the middle, because play scales them on the spot; the first only slides
 * and keeps its anchor at the left.
 */
export const EffThreeLabelSkin = skin<EffThreeLabel>(({ Group, Label }) => (
  <Group width={640} height={60}>
    <Label part="m_pFirstText" {...light} {...line} x={20} width={280} fit="shrink" />
    <Label part="m_pSecondText" {...light} {...line} x={390} width={160} anchorX={80} fit="shrink" />
    <Label part="m_pThirdText" {...gain} {...line} x={550} width={160} anchorX={80} fit="shrink" />
  </Group>
));

/**
 * Fills a row of 32 exactly, with the anchor at half its height. The rows below start at 66, 108
 * and 150: two end at 140 and fit a height of 152, a third ends at 182 and needs the 198 of s_2.
 */
const addition = { size: 22, bold: true, y: 16, height: 32, anchorY: 16, verticalAlign: 'middle' } as const;

/** A row with several additions is higher. */
export const EffShopItemSkin = skin<EffShopItem>(({ Group, Image, Label }) => (
  <Group width={660} height={152} states={{ s_2: { height: 198 } }}>
    <Image part="m_pIcon" x={76} y={76} width={116} height={116} anchorX={58} anchorY={58} />
    <Label part="m_pShopName" size={24} bold textColor={colours.heading} x={150} y={20} width={500} fit="shrink" />
    <Group x={150} y={66}>
      {(['m_pAddGroup0', 'm_pAddGroup1', 'm_pAddGroup2'] as const).map((part, i) => (
        <Group part={part} y={i * 42} width={500} height={32}>
          <Label {...addition} />
          <Label {...addition} />
          <Label {...addition} textColor={colours.met} />
        </Group>
      ))}
    </Group>
  </Group>
));

/**
 * The export's name is the last part of the path that EffectConditionItem gives to getAppSkin, so
 * the two must change together. SetData writes to the first and third label by position; the empty
 * one between them has to stay, or the rise would land in the wrong place.
 */
export const EffConditionItem = skin<EffectConditionItem>(({ Group, Image, Label }) => (
  <Group width={620} height={64}>
    <Image part="m_pIcon" source="FCommon_PointSC_png" x={22} y={32} anchorX={12} anchorY={12} />
    <Label part="m_pShopName" {...light} x={48} y={14} width={270} fit="shrink" />
    <Group part="m_pAddGroup0" x={330} y={12} width={290} height={40}>
      <Label {...light} y={20} height={40} anchorY={20} verticalAlign="middle" width={150} fit="shrink" />
      <Label x={150} />
      <Label {...gain} x={220} y={20} width={130} height={40} anchorX={65} anchorY={20} verticalAlign="middle" />
    </Group>
  </Group>
));

/** State → height of the list; a state without a name shows three rows. */
const nodes = { s_1: 220, s_2: 398, s_3: 460, s_4: 620 };
/**
 * Makes one set of attributes for each named state. With height => ({ height }) it gives s_1 a
 * height of 220, s_2 one of 398, and so on.
 */
const byRows = <T,>(values: (height: number) => T) =>
  Object.fromEntries(Object.entries(nodes).map(([state, height]) => [state, values(height)]));

/**
 * Everything follows from the list's height. In s_1 the list is 220 high, the field 252, the bar
 * starts at 260, the income at 266 and the whole is 334. The plain attributes are the same sums
 * for 460, so they must be changed along with the formulas. The field's anchor is kept at half its
 * height, so it can unfold from the middle. The bar and the income come after the list and so lie
 * above it.
 */
export const EffGridNodeSkin = skin<EffGridNode>(({ Group, Image, Scroller, List, EffPreIncome }) => (
  <Group width={700} height={574} states={byRows((height) => ({ height: height + 114 }))}>
    <Image
      part="bgImage"
      source="FCommon_Field_png"
      y={246}
      width={700}
      height={492}
      anchorY={246}
      states={byRows((height) => ({ y: height / 2 + 16, height: height + 32, anchorY: height / 2 + 16 }))}
    />
    <Scroller
      part="scroller"
      x={20}
      y={16}
      width={660}
      height={460}
      horizontalPolicy="off"
      states={byRows((height) => ({ height }))}
    >
      <List part="m_pListView" gap={0} />
    </Scroller>
    <Image
      part="bottomImage"
      source="FCommon_TitleBar_png"
      y={500}
      width={700}
      height={72}
      states={byRows((height) => ({ y: height + 40 }))}
    />
    <EffPreIncome part="effprelncome" y={506} states={byRows((height) => ({ y: height + 46 }))} />
  </Group>
));

/**
 * Texts and picture are read from the row's data, not set by the widget. The NaN stands in only
 * where icon_size is undefined. group_icon is anchored at its middle, 84 of 168 and 86 of 172, so
 * it scales in place.
 */
export const EffAwardIconSkin = skin<EffAwardIcon>(({ Group, Image, Label }, { data }) => (
  <Group width={200} height={260}>
    <Group part="group_icon" x={100} y={122} width={168} height={172} anchorX={84} anchorY={86}>
      <Image
        source={data((award) => award.icon_img_name)}
        width={data(({ icon_size = NaN }) => icon_size)}
        height={data(({ icon_size = NaN }) => icon_size)}
        horizontalCenter={0}
        verticalCenter={0}
      />
    </Group>
    <Label
      text={data((award) => award.title_name)}
      {...light}
      size={24}
      left={6}
      right={6}
      top={4}
      textAlign="center"
      fit="shrink"
    />
    <Label
      text={data((award) => award.add_value_str)}
      {...gain}
      left={6}
      right={6}
      bottom={10}
      textAlign="center"
      fit="shrink"
    />
  </Group>
));

/**
 * Three circles in one square: each radius is half of its box, 112 of 224, 108 of 216 and 98 of
 * 196. Img_Mask must keep the place and size of Img_Icon, or the cut would sit off the portrait.
 */
export const EffRoleHeadSkin = skin<EffRoleHead>(({ Group, Box, CCImage }) => (
  <Group width={224} height={224}>
    <Box color={0x7a3c10} {...fill} radius={112} />
    <Box color={0xffcf4d} left={4} right={4} top={4} bottom={4} radius={108} />
    <CCImage part="Img_Icon" x={14} y={14} width={196} height={196} />
    <Box part="Img_Mask" x={14} y={14} width={196} height={196} radius={98} />
  </Group>
));

/**
 * The body ends 16 above the bottom and leaves that strip to the tail. The text's bottom of 28 is
 * those 16 plus the same 12 that it has at the top.
 */
export const EffBubbleInfoSkin = skin<EffBubbleInfo>(({ Group, Image, Label }) => (
  <Group minWidth={90}>
    <Image source="FCommon_Bubble_png" left={0} right={0} top={0} bottom={16} />
    <Image source="FCommon_BubbleTail_png" left={36} bottom={0} />
    <Label part="m_pText" size={24} left={20} right={20} top={12} bottom={28} maxWidth={320} />
  </Group>
));

/**
 * Exported under the name that ends the path in EffectBattleReportItem's constructor.
 */
export const BattleReportItemSkin = skin<EffectBattleReportItem>(({ Group, Image }) => (
  <Group width={640} height={80}>
    <Image source="FCommon_ListItemBg_png" {...fill} />
  </Group>
));
