/*
 * Lays out the panel's tabs, its two kinds of page, the popups and the strip of gift bags. Each
 * skin is typed by the class that wears it, and the `part` names are the fields through which that
 * class reaches its pieces, as lbl_round and grp_light in TabRoundsItem. A part that is renamed
 * here must be renamed there too. Texts and item icons stay empty here, since the classes fill
 * them.
 */
import { skin } from '../../../../engine/skin/skin.ts';
import { colours, fill, onPlate, outlined } from '../../../../ui/skins/look.ts';
import { onStage, PrizeStage } from '../../../awards/PrizeStage.tsx';
import { onPoster } from '../../../hub/pieces.tsx';
import type { ExtraRewardList } from './ExtraRewardList.ts';
import type { IndianaDesc } from './IndianaDesc.ts';
import type { IndianaDescItem } from './IndianaDescItem.ts';
import type { IndianaExtraRewardItem } from './IndianaExtraRewardItem.ts';
import type { IndianaInfoPanel } from './IndianaInfoPanel.ts';
import { IndianaItem } from './IndianaItem.ts';
import type { IndianaPanel } from './IndianaPanel.ts';
import type { IndianaResult } from './IndianaResult.ts';
import type { TabRoundsItem } from './TabRoundsItem.ts';
import type { TimelimitIndianaItem } from './TimelimitIndianaItem.ts';

/**
 * Shared by both kinds of page, which also place the gift bags alike: from y 636 and 248 high they
 * end at 884, 16 above the bottom, and from x 16 and 658 wide they leave 16 on the right.
 */
const page = { width: 690, height: 900 } as const;
/**
 * With the row's gap of 6, six tabs that start at x 18 end at 672, inside the page's 690; a
 * seventh would run past the edge.
 */
const ROUND = { width: 104, height: 56 };

/**
 * The two pictures share one place, as the image of 82 centred in 128 starts at x 23 and the icon
 * at 22; the row shows one of them at a time. Group_Select comes first so that it lies behind
 * both, and stays hidden until the row's data says otherwise.
 */
export const TimelimitIndiana_TimelimitIndianaItem = skin<TimelimitIndianaItem>(({ Group, Image, ItemIcon, Label }) => (
  <Group width={128} height={142}>
    <Group part="Group_Select" {...fill} visible={false}>
      <Image source="FCommon_ListItemSelBg2_png" {...fill} />
    </Group>
    <Image part="img_activityIcon" width={82} height={82} horizontalCenter={0} top={6} />
    <ItemIcon part="icon" scaleX={0.64} scaleY={0.64} x={22} y={6} />
    <Label
      part="Lbl_Title"
      bold
      lineSpacing={0}
      textColor={colours.text}
      size={20}
      left={2}
      right={2}
      top={87}
      height={46}
      maxLines={2}
      textAlign="center"
      verticalAlign="middle"
      fit="auto"
    />
  </Group>
));

/**
 * From top to bottom the parts leave each other room: tabs from 232 to 288, the map from 302 to
 * 620, the bags from 636. Inside the map the list is 658 - 36 = 622 wide, so four tiles of 148
 * take 592 and leave 30 for the gaps; its height of 240 holds one row of 212. IndianaItem is
 * handed over as the row class, hence its import as a value, not as a type.
 */
export const TimelimitIndiana_IndianaInfoPanel = skin<IndianaInfoPanel>(
  ({ Group, Image, Column, Label, Small, Rich, List, ListBox, ExtraRewardList: Bags }, { text }) => (
    <Group {...page}>
      <Image source="FTreasure_Ground_png" {...fill} />
      <Column left={28} top={34} width={330} gap={10}>
        <Rich part="lbl_activity_info" size={27} bold textColor={0x0d3f5c} />
        <Small part="lbl_activity_time" bold textColor={0x0d3f5c} />
      </Column>
      <Group part="btn_desc" width={72} height={72} right={14} top={14} touchEnabled>
        <Image source="FTreasure_Help_png" {...fill} />
      </Group>
      <List part="tb_rounds" layout="row" gap={6} virtual={false} x={18} y={232} />
      <Group left={16} right={16} top={302} height={318}>
        <Image source="FTreasure_Map_png" {...fill} />
        <Label
          part="lbl_round_time"
          size={23}
          bold
          textColor={colours.onYellow}
          left={20}
          right={20}
          top={18}
          textAlign="center"
        />
        <ListBox part="list_Indiana" rowClass={IndianaItem} tiles={4} left={18} right={18} top={62} bottom={16} />
      </Group>
      <Bags part="cp_extraReward" x={16} y={636} />
    </Group>
  ),
);

/**
 * A change of this size has to be checked against list_Indiana, whose width is meant for four
 * tiles. The name may wrap to two lines in the 88 that remain below y 124.
 */
export const TimelimitIndiana_IndianaItem = skin<IndianaItem>(({ Group, ItemIcon, Label }) => (
  <Group width={148} height={212} touchEnabled>
    <ItemIcon part="item" scaleX={0.88} scaleY={0.88} horizontalCenter={0} top={10} />
    <Label part="lbl_count" {...outlined} size={24} left={4} right={26} top={82} textAlign="right" fit="shrink" />
    <Label
      part="lbl_name"
      size={20}
      bold
      textColor={colours.onYellow}
      left={0}
      right={0}
      top={124}
      maxLines={2}
      textAlign="center"
      fit="wrap"
    />
  </Group>
));

/**
 * 'down' is what TabRoundsItem.skinState returns for a selected tab; 'up' has no entry here and
 * keeps the first picture. The light is added to grp_light by code, and that group takes no
 * touches, so a tap on the light still reaches the tab.
 */
export const TabRounds = skin<TabRoundsItem>(({ Group, Image, Label }) => (
  <Group {...ROUND} touchEnabled>
    <Image source="FTreasure_Round_png" {...fill} states={{ down: { source: 'FTreasure_RoundChosen_png' } }} />
    <Label part="lbl_round" size={21} bold textColor={colours.white} {...onPlate(8)} fit="shrink" />
    <Group part="grp_light" touchEnabled={false} touchChildren={false} />
  </Group>
));

// ── One treasure ──

export const TimelimitIndiana_IndianaPanel = skin<IndianaPanel>(
  ({ Group, Image, Column, Row, Label, Small, ItemIcon, Meter, Countdown, ComButton, ExtraRewardList: Bags }) => (
    <Group {...page}>
      <Image source="FTreasure_Chamber_png" {...fill} />
      <Label part="lbl_itemName" {...onPoster} size={36} left={20} right={20} top={14} textAlign="center" />
      <Small part="lbl_roundTime" {...outlined} size={21} left={20} right={20} top={62} textAlign="center" />
      <Group x={243} y={98} width={204} height={204}>
        <ItemIcon part="item" scaleX={1.57} scaleY={1.57} />
        <Label part="lbl_count" {...outlined} size={34} left={10} right={18} bottom={12} textAlign="right" />
      </Group>
      <Column left={40} right={40} top={468} gap={6}>
        <Row>
          <Label part="lbl_countTip" {...outlined} size={23} grow />
          <Label part="lbl_myTimes" {...outlined} size={23} />
        </Row>
        <Meter part="progress" slim bare colour="yellow" />
      </Column>
      <Group left={40} right={40} top={548} height={84}>
        <Countdown part="lbl_endTip" {...outlined} size={30} {...onPlate(0)} />
        <Row part="group_indiana" gap={24} left={0} right={0} verticalCenter={0}>
          <ComButton part="cb_buy1" currentState="Blue" grow />
          <ComButton part="cb_buy2" currentState="Yellow" grow />
        </Row>
      </Group>
      <Bags part="cp_extraReward" x={16} y={636} />
    </Group>
  ),
);

/**
 * It also opens for a treasure that is still to be drawn; lbl_gainer then holds a notice instead
 * of a name, so it must have room for either.
 */
export const TimelimitIndiana_IndianaResult = skin<IndianaResult>(
  ({ Popup, Body, Icon, ItemIcon, Row, Heading, Meter, Small, Rich, Card }) => (
    <Popup>
      <Body part="lbl_describe" textAlign="center" />
      <PrizeStage place="cave">
        <ItemIcon part="item_icon" {...onStage} />
      </PrizeStage>
      <Row gap={10} horizontalAlign="center">
        <Heading part="lbl_name" />
        <Heading part="lbl_count" textColor={colours.gold} />
      </Row>
      <Meter part="progress" colour="yellow" />
      <Small part="lbl_countTip" textAlign="center" />
      <Card look="gold">
        <Icon source="FTreasure_Winner_png" size={64} />
        <Rich part="lbl_gainer" size={25} bold grow />
      </Card>
    </Popup>
  ),
);

/**
 * The height is fixed, so the picture's 236 leaves the list less than 680 of the 916.
 */
export const TimelimitIndiana_IndianaDesc = skin<IndianaDesc>(({ Popup, Image, ListBox }) => (
  <Popup height={916}>
    <Image source="FTreasure_Bay_png" width={572} height={236} />
    <ListBox part="list" />
  </Popup>
));

/**
 * The text's least height of 56 exceeds the icon's 52, so a rule of one line stands centred beside
 * its icon.
 */
export const TimelimitIndiana_IndianaDescItem = skin<IndianaDescItem>(({ Card, Icon, Body }) => (
  <Card well>
    <Icon part="img_rule" size={52} />
    <Body part="label_tip" size={23} minHeight={56} verticalAlign="middle" grow />
  </Card>
));

// ── The gift bags ──

const arrow = {
  source: 'FActivityHub_Arrow_png',
  y: 120,
  anchorX: 30,
  anchorY: 45,
  visible: false,
} as const;

/**
 * Four bags of 150 with three gaps of 6 fill the scroller's 618 exactly; a fifth is reached by
 * scrolling sideways. Both arrows are one picture, mirrored by scaleX -1 for the left, and their
 * anchors sit 10 from either edge. They start hidden, so code has to show them.
 */
export const ExtraRewardListSkin = skin<ExtraRewardList>(({ Group, Image, Rich, Scroller, List }) => (
  <Group width={658} height={248}>
    <Image source="FTreasure_Plate_png" {...fill} />
    <Rich part="lbl_curInput" size={23} bold textColor={colours.white} left={20} right={20} top={10} />
    <Scroller part="scroller" x={20} y={46} width={618} height={196} verticalPolicy="off">
      <List part="list_extra_reward" layout="row" gap={6} virtual={false} />
    </Scroller>
    <Image part="Img_Left" {...arrow} x={10} scaleX={-1} />
    <Image part="Img_Right" {...arrow} x={648} />
  </Group>
));

/**
 * The two captions stand just 30 apart, so they shrink when too long instead of wrapping into each
 * other.
 */
export const TimelimitIndiana_IndianaExtraRewardItem = skin<IndianaExtraRewardItem>(({ Group, ItemIcon, Label }) => (
  <Group width={150} height={192} touchEnabled>
    <ItemIcon part="item" scaleX={0.9} scaleY={0.9} x={16} y={0} />
    <Label
      part="bagType"
      size={21}
      bold
      textColor={colours.white}
      left={0}
      right={0}
      top={120}
      textAlign="center"
      fit="shrink"
    />
    <Label
      part="needCost"
      size={21}
      textColor={0xffe27a}
      left={0}
      right={0}
      top={150}
      textAlign="center"
      fit="shrink"
    />
  </Group>
));
