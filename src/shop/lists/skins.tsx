import type { Group as GroupWidget } from '../../engine/display/Group.ts';
import { type Children, type Part, piece, skin } from '../../engine/skin/skin.ts';
import { colours, fill, onPlate, outlined } from '../../ui/skins/look.ts';
import { BuildingListItem } from './BuildingListItem.ts';
import type { BuildingListPanel } from './BuildingListPanel.ts';
import { RowHouse, RowName } from './pieces.tsx';

const centred = { horizontalCenter: 0, verticalCenter: 0 } as const;
const figure = { size: 24, fit: 'shrink' } as const;

export const BuildingListSkin = skin<BuildingListPanel>(
  ({ Page, Group, Image, Row, Title, ListBox, Actions, ComButton }, { text }) => (
    <Page gap={10}>
      <Group height={160}>
        <Image source="FShop_HighStreet_png" {...fill} />
        <Row left={18} right={12} bottom={4} height={60}>
          <Title part="lblCount" {...outlined} fit="shrink" grow />
          <ComButton part="m_pSortBtn" currentState="SBlue" text={text('shopWork.organize')} />
        </Row>
      </Group>
      <ListBox part="list" rowClass={BuildingListItem} emptyPicture="FShop_Signboard_png" />
      <Actions paddingTop={0}>
        <ComButton part="m_pPublicBtn" currentState="Blue" text={text(599619)} />
        <ComButton part="m_pPurchaseBtn" currentState="Yellow" text={text(599620)} />
      </Actions>
    </Page>
  ),
);

const Mark = piece<{ part: Part<BuildingListItem, GroupWidget>; children?: Children }, BuildingListItem>(
  ({ part, children }, { Group }) => (
    <Group part={part} width={48} height={60}>
      {children}
    </Group>
  ),
);

const Figure = piece<{ caption: number; width: number; children?: Children }, BuildingListItem>(
  ({ caption, width, children }, { Column, Small }, { text }) => (
    <Column width={width} gap={2}>
      <Small text={text(caption)} size={20} fit="shrink" />
      {children}
    </Column>
  ),
);

export const BuildingListItemSkin = skin<BuildingListItem>(
  ({ Group, Image, ListRow, Row, Column, Icon, Heading, Small, Rich, Tag }, { text }) => (
    <Group>
      <ListRow well {...fill} parts={{ plate: 'plate' }}>
        <RowHouse />
        <Column grow gap={4}>
          <Row gap={0} verticalAlign="top">
            <RowName />
            <Mark part="markRobbing">
              <Icon source="FShop_Robbing_png" size={38} {...centred} />
            </Mark>
            <Mark part="markRobbed">
              <Icon source="FShop_Robbed_png" size={38} {...centred} />
            </Mark>
            <Mark part="markKeeper">
              <Icon source="FShop_Keeper_png" size={38} {...centred} />
            </Mark>
            <Mark part="markCrowd">
              <Icon part="imgCrowd" size={38} {...centred} />
              <Icon part="imgCrowdDot" source="FCommon_RedDot_png" size={16} right={0} top={6} />
            </Mark>
          </Row>
          <Row gap={10} verticalAlign="top">
            <Figure caption={599603} width={166}>
              <Heading part="lblIncome" {...figure} textColor={colours.gold} />
            </Figure>
            <Figure caption={599604} width={112}>
              <Heading part="lblCustomers" {...figure} />
            </Figure>
            <Figure caption={599605} width={86}>
              <Rich part="lblStaff" size={24} bold />
            </Figure>
            <Figure caption={599606} width={78}>
              <Heading part="lblAddition" {...figure} />
            </Figure>
          </Row>
        </Column>
      </ListRow>
      <Tag part="markCompetition" colour="red" text={text(508900)} x={8} y={118} touchEnabled={false} />
      <Tag part="markIdle" parts={{ label: 'lblIdle' }} colour="red" x={8} y={80} touchEnabled={false} />
      <Icon part="img_isConfig" source="FActivity_BcForbid_png" size={44} x={104} y={104} visible={false} />
      <Group part="grpTip" left={160} right={12} top={82} bottom={8} visible={false}>
        <Image source="FShop_TipPlate_png" {...fill} />
        <Small part="lblTip" {...onPlate(16)} textColor={colours.white} />
      </Group>
    </Group>
  ),
);
