/*
 * Lays out the page with the list of shops, and the single row that the list repeats. The page
 * names `BuildingListItem` as its row class, which is why that class is imported as a value and
 * the panel only as a type. Within a row most things stand at fixed coordinates and overlap, so
 * their order matters: the plate comes first, and the bubble last, to cover the figures. The
 * bubble starts hidden until the row's `show` decides on it. The tags across the foot of the house
 * take no touches, so a tap there is still meant for the row.
 */
import type { Group as GroupWidget } from '../../engine/display/Group.ts';
import { type Children, type Part, piece, skin } from '../../engine/skin/skin.ts';
import { colours, fill, onPlate } from '../../ui/skins/look.ts';
import { BuildingListItem } from './BuildingListItem.ts';
import type { BuildingListPanel } from './BuildingListPanel.ts';

/**
 * Puts an icon in the middle of its mark: one of 46 in a mark of 58 by 60 has 6 free on either
 * side and 7 above and below.
 */
const centred = { horizontalCenter: 0, verticalCenter: 0 } as const;

/**
 * The count takes all the width that the sort button leaves, which keeps the button at the right
 * edge however short the words are. The two buttons below belong to the page and stay in place
 * while the list scrolls.
 */
export const BuildingListSkin = skin<BuildingListPanel>(
  ({ Page, Row, Heading, ListBox, Actions, ComButton }, { text }) => (
    <Page gap={10}>
      <Row>
        <Heading part="lblCount" fit="shrink" grow />
        <ComButton part="m_pSortBtn" currentState="SBlue" text={text('shopWork.organize')} />
      </Row>
      <ListBox part="list" rowClass={BuildingListItem} rowSpacing={2} />
      <Actions paddingTop={0}>
        <ComButton part="m_pPublicBtn" currentState="Blue" text={text(599619)} />
        <ComButton part="m_pPurchaseBtn" currentState="Yellow" text={text(599620)} />
      </Actions>
    </Page>
  ),
);

/** On the lawn beside the house. */
const Mark = piece<{ part: Part<BuildingListItem, GroupWidget>; children?: Children }, BuildingListItem>(
  ({ part, children }, { Group }) => (
    <Group part={part} width={58} height={60}>
      {children}
    </Group>
  ),
);

/**
 * A caption above whatever value is put inside. The caption is the number of a text, not the
 * words, and shrinks to the given width when a language needs more room.
 */
const Figure = piece<{ caption: number; width: number; children?: Children }, BuildingListItem>(
  ({ caption, width, children }, { Column, Small }, { text }) => (
    <Column width={width} gap={0}>
      <Small text={text(caption)} size={22} textAlign="center" fit="shrink" />
      {children}
    </Column>
  ),
);

/**
 * Shared by the plain figures for customers and addition. The staff figure is a `Rich`, because
 * its count has a colour of its own, and repeats size and alignment by itself, so a change here
 * must be made there too. The three columns fill their line exactly: 140, 114 and 114 with two
 * gaps of 4 make 376, which is the row's 658 less 270 on the left and 12 on the right. To widen
 * one, take the width from another.
 */
const figure = { size: 29, textAlign: 'center', fit: 'shrink' } as const;

/** The house rises from its lawn over the edge of the row; beside it stands what it earns, in large figures. */
export const BuildingListItemSkin = skin<BuildingListItem>(
  ({ Group, Image, Row, Column, Icon, Label, Heading, Small, Rich, Tag }, { text }) => (
    <Group width={658} height={234}>
      <Group part="ContentGroup" {...fill}>
        <Image part="plate" source="FCommon_ListItemBg_png" {...fill} top={14} />
        <Image source="FShop_Lawn_png" x={8} y={22} />
        <Image part="imgIcon" width={188} height={215} x={39} y={2} />
        <Image part="imgSealed" source="FShop_Closure_png" width={170} height={116} x={48} y={82} />
        <Column x={10} y={20} width={58} gap={4}>
          <Mark part="markRobbing">
            <Icon source="FShop_Robbing_png" size={46} {...centred} />
          </Mark>
          <Mark part="markRobbed">
            <Icon source="FShop_Robbed_png" size={46} {...centred} />
          </Mark>
        </Column>
        <Column x={198} y={20} width={58} gap={4}>
          <Mark part="markKeeper">
            <Icon source="FShop_Keeper_png" size={46} {...centred} />
          </Mark>
          <Mark part="markCrowd">
            <Icon part="imgCrowd" size={46} {...centred} />
            <Icon part="imgCrowdDot" source="FCommon_RedDot_png" size={18} right={0} top={4} />
          </Mark>
        </Column>
        <Heading part="lblName" size={28} left={274} right={16} y={24} fit="shrink" />
        <Small part="lblPlace" size={22} x={274} y={56} height={34} verticalAlign="middle" />
        <Row gap={8} left={274} right={18} y={92} height={56}>
          <Small text={text(599603)} size={22} />
          <Label part="lblIncome" size={46} bold textColor={colours.gold} textAlign="right" fit="shrink" grow />
        </Row>
        <Row gap={4} left={270} right={12} y={152} verticalAlign="top">
          <Figure caption={599604} width={140}>
            <Heading part="lblCustomers" {...figure} />
          </Figure>
          <Figure caption={599605} width={114}>
            <Rich part="lblStaff" size={29} bold textAlign="center" />
          </Figure>
          <Figure caption={599606} width={114}>
            <Heading part="lblAddition" {...figure} />
          </Figure>
        </Row>
        <Row gap={6} x={12} y={174} width={242} height={44} horizontalAlign="center" touchThrough>
          <Tag part="markCompetition" colour="red" text={text(508900)} touchEnabled={false} />
          <Tag part="markIdle" parts={{ label: 'lblIdle' }} colour="red" touchEnabled={false} />
        </Row>
        <Icon part="img_isConfig" source="FActivity_BcForbid_png" size={44} x={16} y={30} visible={false} />
        <Group part="grpTip" left={266} right={10} top={88} bottom={14} visible={false}>
          <Image source="FShop_TipPlate_png" {...fill} />
          <Small part="lblTip" {...onPlate(16)} textColor={colours.white} />
        </Group>
      </Group>
    </Group>
  ),
);
