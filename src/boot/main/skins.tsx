/*
 * Lays out the main screen, from its buttons and money bars to the top panel, the task line and
 * the tool bar. A layout is typed by the component it dresses and tied to it by the `part` names,
 * so renaming a part concerns both sides. Layouts nest: the top panel places several money bars,
 * and the task line hands a skin of its own to its progress bar. The `states` entries override
 * plain attributes while a state such as `row` or `covered` holds, and small shared constants keep
 * those overrides alike.
 */
import { skin } from '../../engine/skin/skin.ts';
import { colours, fill, outlined } from '../../ui/skins/look.ts';
import type { LProgressBar } from '../../ui/bars/LProgressBar.ts';
import type { MainButton } from './MainButton.ts';
import type { MenuPanel } from './MenuPanel.ts';
import type { MoneyBar } from './MoneyBar.ts';
import type { TaskInfoToolBarView } from './TaskInfoToolBarView.ts';
import type { ToolBarPanel } from './ToolBarPanel.ts';

/** Stands on the dock, with its name across its foot. Everything is in one group: a glow goes behind it. */
export const MainIconSkin = skin<MainButton>(({ Group, Image, Label }) => (
  <Group width={102} height={104}>
    <Group part="group" width={102} height={104} touchThrough>
      <Image part="imgIcon" width={102} height={102} horizontalCenter={0} top={-10} />
      <Label
        part="labelDisplay"
        {...outlined}
        stroke={4}
        strokeColor={colours.edge}
        size={26}
        scaleX={0.86}
        scaleY={0.86}
        left={-6}
        right={-6}
        bottom={0}
        textAlign="center"
        fit="shrink"
      />
      <Image part="redSpot" source="FCommon_RedDot_png" right={6} top={0} width={24} height={24} visible={false} />
    </Group>
  </Group>
));

/** Lies over the city: its name has a plate of its own, which `MainButton` makes as wide as the name. */
const roundButton = (width: number, height: number) =>
  skin<MainButton>(({ Group, Image, Label }) => (
    <Group width={width} height={height}>
      <Group part="group" width={width} height={height} touchThrough>
        <Image part="imgIcon" width={76} height={76} horizontalCenter={0} top={0} />
        <Image part="plate" source="FMainUI_NamePlate_png" horizontalCenter={0} />
        <Label
          part="labelDisplay"
          size={26}
          bold
          textColor={colours.white}
          scaleX={0.77}
          scaleY={0.77}
          left={-1}
          right={-1}
          bottom={0}
          textAlign="center"
          fit="shrink"
        />
        <Image
          part="redSpot"
          source="FCommon_RedDot_png"
          horizontalCenter={27}
          top={0}
          width={24}
          height={24}
          visible={false}
        />
      </Group>
    </Group>
  ));

/**
 * The icon of 76 has 7 free at either side of the 90. The red dot's centre lies 27 right of the
 * middle, at 72, so with its width of 24 it spans 60 to 84 and sits on the icon's right edge at
 * 83. Below the icon 16 remain for the name, which stands at the foot.
 */
export const MainSmallIconSkin = roundButton(90, 92);
/**
 * Wider but lower than the one above: 11 are free beside the icon and 12 below it. The dot is
 * placed from the middle and so keeps its spot on the icon, here from 64 to 88.
 */
export const ActIconSkin = roundButton(98, 88);
/**
 * The measures equal those of `ActIconSkin`, but the skin comes from a call of its own, so either
 * can be resized without the other.
 */
export const OLAwardIconSkin = roundButton(98, 88);

/**
 * Spread on both the bar and its background, so the two stay equally large. The places inside are
 * fixed numbers that rest on this width: the amount runs from 44 to 162, the plus from 166 to 194,
 * and the tap area `btn_Add2` from 153 to exactly 199. That area also reaches 4 over the top and
 * the bottom, which makes it 46 high. Whoever changes the width has to move them too.
 */
const BAR = { width: 199, height: 38 };

/** The order of the first three counts: what stands behind, the icon, and where gains fly to. */
export const MoneyBarSkin = skin<MoneyBar>(({ Group, Image, Label }) => (
  <Group {...BAR} touchEnabled>
    <Image source="FMainUI_MoneyBar_png" {...BAR} />
    <Image part="img_Icon" source="FCommon_Cash_png" x={5} y={3} width={32} height={32} />
    <Group x={5} y={3} width={32} height={32} touchThrough />
    <Label
      part="lb_Num"
      size={22}
      bold
      textColor={colours.white}
      x={44}
      anchorX={0}
      width={118}
      verticalCenter={0}
      verticalAlign="middle"
      fit="shrink"
    />
    <Image part="btn_Add" source="FCommon_Add_png" x={166} verticalCenter={0} width={28} height={28} />
    <Image part="imgArrow" source="FCommon_Add_png" visible={false} />
    <Group part="btn_Add2" x={153} top={-4} bottom={-4} width={46} />
  </Group>
));

/**
 * White letters with a dark blue edge, for text on the header. `as const` keeps the literal types,
 * so the object can be spread into a label's attributes.
 */
const topShadow = { size: 24, bold: true, textColor: colours.white, stroke: 3, strokeColor: 0x1d3f5c } as const;

/** Behind windows that reach into it, the bar is plain: there is room for one row of money at most. */
const away = { visible: false } as const;
/** Whether it is `visible` depends on the map. */
const hidden = { alpha: 0 } as const;
/**
 * For parts that have no place in the single row of money: they go in `row` as well as in
 * `covered`. There is no entry for `overHeader`, so in that state they stay.
 */
const inHeader = { states: { row: away, covered: away } } as const;
/**
 * Moves a money bar into the single row; `place` counts from 0 to 3. The bars start at 7, 192, 377
 * and 562. Scaled by 0.9 a bar is about 179 wide, which leaves a gap of 6, and the last ends at
 * 741 of the 750. A fifth would start at 747 and not fit. In height they end at about 39, within
 * the 58 that the header keeps in this state.
 */
const inRow = (place: number) =>
  ({ states: { row: { x: 7 + 185 * place, y: 5, scaleX: 0.9, scaleY: 0.9 }, covered: away } }) as const;

/**
 * Normally the bars stand in columns at 136, 340 and 544: a step of 204 for a width of 199, so the
 * last ends at 743. In `row` cash, silver, gold and bound gold line up by their `inRow` numbers,
 * which must stay distinct, and the rest of the header goes. In `covered` the bars go too, and the
 * header's background remains at its full height. The haze behind the buttons starts at 154 - 12 =
 * 142, just where the header ends, so a change of the header's height must move it as well.
 */
export const MainTopSkin = skin<MenuPanel>(({ Group, Image, CCImage, Box, Label, MoneyBar }) => (
  <Group width={750} height={270} touchEnabled={false}>
    {/* No city is tapped through the bars. */}
    <Image
      source="FMainUI_Header_png"
      left={0}
      right={0}
      top={0}
      height={142}
      touchEnabled
      states={{ row: { height: 58 } }}
    />

    <Group x={14} y={12} width={110} height={130} touchThrough {...inHeader}>
      <Image source="FMainUI_HeadFrame_png" x={0} y={0} width={110} height={110} />
      <Image part="Img_HangerBack" x={-6} y={-6} width={122} height={122} />
      <CCImage part="img_logo" x={6} y={5} width={98} height={98} />
      <Box part="img_LogoMask" x={6} y={5} width={98} height={98} radius={19} />
      <Image part="Img_HangerFont" x={-6} y={-6} width={122} height={122} />
      <Image source="FMainUI_LevelPlate_png" x={8} y={94} width={94} height={30} />
      <Group layout="row" gap={5} horizontalCenter={0} y={97} touchThrough>
        <Label text="Lv" size={21} bold textColor={colours.onYellow} />
        <Label part="lb_Level" size={21} bold textColor={colours.onYellow} />
      </Group>
    </Group>

    <Label part="lblCompany" {...topShadow} x={140} y={10} width={380} fit="shrink" {...inHeader} />
    <Group part="grpVip" x={592} y={4} width={104} height={40} {...inHeader}>
      <Label part="labelVip" size={24} bold textColor={colours.white} x={-20} y={2} width={144} height={32} />
      <Image part="redSpot" source="FCommon_RedDot_png" right={0} top={0} width={20} height={20} visible={false} />
    </Group>

    <MoneyBar part="cptCash" x={136} y={46} {...inRow(0)} />
    {/* Without its plus, at which the guide's arrow points from the middle. */}
    <MoneyBar part="cptPreIncome" icon="FCommon_PreIncome_png" x={340} y={46} width={153} {...inHeader} />
    <MoneyBar part="cptSiliver" x={136} y={90} {...inRow(1)} />
    <MoneyBar part="cptGold" x={340} y={90} {...inRow(2)} />
    <MoneyBar part="cptBindingGold" icon="FCommon_BindingGold_png" x={544} y={90} {...inRow(3)} />
    <Group x={544} y={46} width={199} height={38} touchThrough {...inHeader}>
      <Image source="FMainUI_MoneyBar_png" {...fill} />
      <Image source="FMainUI_Land_png" x={6} y={4} width={30} height={30} />
      <Label part="lblStaffNum" size={22} bold textColor={colours.white} x={44} verticalCenter={0} />
      <Image source="FMainUI_ShopBtn_png" x={102} y={4} width={30} height={30} />
      <Label part="lblShopNum" size={22} bold textColor={colours.white} x={140} verticalCenter={0} />
    </Group>

    <Group
      part="m_gpBtn"
      x={0}
      y={154}
      width={750}
      height={100}
      touchEnabled={false}
      states={{ overHeader: hidden, row: hidden, covered: hidden }}
    >
      <Image source="FMainUI_Haze_png" left={0} right={0} y={-12} height={300} />
      <Group part="m_gpActBtn" x={576} y={0} width={100} height={96} touchThrough />
      <Group part="m_gpArrow" x={684} y={16} width={62} height={64}>
        <Image part="m_imgArrow" source="FMainUI_RightArrow_png" horizontalCenter={0} verticalCenter={0} />
        <Group part="m_gpNewAct" right={-2} top={-4} width={20} height={20} touchThrough visible={false}>
          <Image source="FCommon_RedDot_png" {...fill} />
        </Group>
        <Image part="m_lbBtnRedSpot" source="FCommon_RedDot_png" x={34} y={-6} width={30} height={30} />
        <Label
          part="m_lblBtnNum"
          size={20}
          bold
          textColor={colours.white}
          x={34}
          y={-2}
          width={30}
          textAlign="center"
        />
      </Group>
    </Group>
  </Group>
));

/**
 * Used by the task line below alone, whose `groupProgress` has the same height of 22. The thumb is
 * held at top and bottom but gets no width here. The label comes last so that it is drawn over the
 * thumb.
 */
const TaskProgressSkin = skin<LProgressBar>(({ Group, Image, Label }) => (
  <Group height={22}>
    <Image source="FCommon_ProgressTrack_png" {...fill} />
    <Image part="thumb" source="FCommon_Progress1Green_png" top={0} bottom={0} />
    <Label part="label" size={20} bold textColor={colours.edge} horizontalCenter={0} verticalCenter={0} />
  </Group>
));

/** As wide as its instruction needs. */
export const TaskInfoSkin = skin<TaskInfoToolBarView>(({ Group, Image, Label, LProgressBar }) => (
  <Group height={66} minWidth={300}>
    <Group part="groupInfo" {...fill}>
      <Image source="FMainUI_TaskBg_png" {...fill} />
      <Group {...fill} touchThrough>
        <Image part="imgEffect" source="FMainUI_TaskLight_png" x={-24} y={-26} visible={false} />
        <Image
          part="imgState"
          source="FMainUI_TaskInfo_Run_png"
          x={36}
          y={33}
          width={56}
          height={56}
          anchorX={28}
          anchorY={28}
        />
      </Group>
      <Label part="lblTaskNum" size={16} bold textColor={colours.white} x={42} y={41} width={20} textAlign="center" />
      {/* A long task ends before the buttons at the right. */}
      <Label part="lblTaskGuide" size={22} bold textColor={colours.text} x={72} y={5} maxWidth={536} fit="shrink" />
      <Group part="groupProgress" left={72} right={18} top={36} height={22} touchThrough>
        <LProgressBar part="progressBar" skin={TaskProgressSkin} {...fill} />
      </Group>
      <Group part="groupAward" visible={false} />
    </Group>
  </Group>
));

/**
 * Nearly everything is placed from the foot, so the heights add up from there. The chat line ends
 * at 46 and the menu starts at 54. The dock hangs 40 below the foot and shows 152 above it, so the
 * menu, which ends at 208, stands out over its edge. The task line reaches from 272 to 338, and
 * the left icons begin at 348. The right icons begin lower, beside the task line: its text ends at
 * 14 + 72 + 536 = 622 at most, before their column at 650.
 */
export const Main_ToolBarPanel = skin<ToolBarPanel>(({ Group, Image, Label, TaskInfoToolBarView }) => (
  <Group width={750} height={700} touchEnabled={false}>
    <Image part="dock" source="FMainUI_DockRaised_png" left={0} right={0} bottom={-40} height={192} touchEnabled />
    <Group part="LefIconMenu" left={10} bottom={348} width={90} height={430} touchThrough />
    <Group part="RightIconMenu" right={10} bottom={200} width={90} height={430} touchThrough />
    <TaskInfoToolBarView part="taskInfo" left={14} bottom={272} />
    <Group part="ToolBarMenu" horizontalCenter={0} bottom={54} height={154} touchThrough />
    <Group part="grp_chat" left={14} right={14} bottom={8} height={38} touchThrough>
      <Group part="grpChat" {...fill}>
        <Label part="lblChat" size={20} textColor={colours.white} x={18} y={7} width={680} height={24} />
      </Group>
    </Group>
  </Group>
));
