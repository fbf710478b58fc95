import type { Group as GroupWidget } from '../../engine/display/Group.ts';
import { type Children, type Part, piece, skin } from '../../engine/skin/skin.ts';
import { colours, fill, onPlate } from '../../ui/skins/look.ts';
import { PlacePill } from '../../ui/skins/placePill.tsx';
import { BuildingListItem } from './BuildingListItem.ts';
import type { BuildingListPanel } from './BuildingListPanel.ts';

const centred = { horizontalCenter: 0, verticalCenter: 0 } as const;

export const BuildingListSkin = skin<BuildingListPanel>(
  ({ Page, Row, Heading, ListBox, Actions, ComButton }, { text }) => (
    <Page gap={10}>
      <Row>
        <Heading part="lblCount" fit="shrink" grow />
        <ComButton part="m_pSortBtn" currentState="SBlue" text={text('shopWork.organize')} />
      </Row>
      <ListBox part="list" rowClass={BuildingListItem} tiles={2} emptyPicture="FCat_Shop_png" />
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

const Figure = piece<{ caption: number; width: number; children?: Children }, BuildingListItem>(
  ({ caption, width, children }, { Column, Small }, { text }) => (
    <Column width={width} gap={0}>
      <Small text={text(caption)} size={21} textAlign="center" fit="shrink" />
      {children}
    </Column>
  ),
);

const figure = { size: 23, textAlign: 'center', fit: 'shrink' } as const;

/** The house on its lawn, with what it earns below it in large figures. */
export const BuildingListItemSkin = skin<BuildingListItem>(
  ({ Group, Image, Row, Column, Icon, Label, Heading, Small, Rich, Tag }, { text }) => (
    <Group width={324} height={348}>
      <Group part="ContentGroup" {...fill}>
        <Image part="plate" source="FCommon_ListItemBg_png" {...fill} />
        <Image source="FShop_Lawn_png" x={8} y={8} />
        <Image part="imgIcon" width={152} height={174} horizontalCenter={0} y={32} />
        <Image part="imgSealed" source="FShop_Closure_png" width={150} height={102} horizontalCenter={0} y={80} />
        <Column x={10} y={50} width={58} gap={4}>
          <Mark part="markRobbing">
            <Icon source="FShop_Robbing_png" size={46} {...centred} />
          </Mark>
          <Mark part="markRobbed">
            <Icon source="FShop_Robbed_png" size={46} {...centred} />
          </Mark>
        </Column>
        <Column right={10} y={50} width={58} gap={4}>
          <Mark part="markKeeper">
            <Icon source="FShop_Keeper_png" size={46} {...centred} />
          </Mark>
          <Mark part="markCrowd">
            <Icon part="imgCrowd" size={46} {...centred} />
            <Icon part="imgCrowdDot" source="FCommon_RedDot_png" size={18} right={0} top={4} />
          </Mark>
        </Column>
        <PlacePill />
        <Heading part="lblName" size={24} left={12} right={12} y={206} textAlign="center" fit="shrink" />
        <Row gap={8} left={14} right={14} y={238} horizontalAlign="center">
          <Small text={text(599603)} size={20} />
          <Label part="lblIncome" size={31} bold textColor={colours.gold} fit="shrink" />
        </Row>
        <Row gap={4} left={10} right={10} y={284} verticalAlign="top">
          <Figure caption={599604} width={106}>
            <Heading part="lblCustomers" {...figure} />
          </Figure>
          <Figure caption={599605} width={96}>
            <Rich part="lblStaff" size={23} bold textAlign="center" />
          </Figure>
          <Figure caption={599606} width={94}>
            <Heading part="lblAddition" {...figure} />
          </Figure>
        </Row>
        <Tag part="markCompetition" colour="red" text={text(508900)} x={12} y={162} touchEnabled={false} />
        <Tag
          part="markIdle"
          parts={{ label: 'lblIdle' }}
          colour="red"
          horizontalCenter={0}
          y={130}
          touchEnabled={false}
        />
        <Icon part="img_isConfig" source="FActivity_BcForbid_png" size={44} right={12} y={154} visible={false} />
        <Group part="grpTip" left={10} right={10} top={200} bottom={12} visible={false}>
          <Image source="FShop_TipPlate_png" {...fill} />
          <Small part="lblTip" {...onPlate(16)} textColor={colours.white} />
        </Group>
      </Group>
    </Group>
  ),
);
