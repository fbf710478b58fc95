import { skin } from '../../engine/skin/skin.ts';
import { colours, fill, outlined } from '../../ui/skins/look.ts';
import type { ClanWarehouseAllotView } from './allotment.ts';
import type { ClanWarehousePutInLogView } from './logs.ts';
import type { ClanWarehouseCarItem, ClanWareHouseItem } from './rows.ts';
import type { ClanWarehouseCarList, ClanWarehouseItemListView } from './stock.ts';

export const ClanWarehouseItemListSkin = skin<ClanWarehouseItemListView>(
  ({ Group, Page, Banner, Body, ListBox, Actions, ComButton, SelectTag }, { text }) => (
    <Group>
      <Page {...fill}>
        <Banner
          backdrop="FClanRoom_Store_png"
          presenter="Grocer"
          picture="FClanEconomy_Warehouse_png"
          pictureSize={104}
        >
          <Body text={text('clanWarehouse.intro')} size={22} />
          <Group height={60} />
        </Banner>
        <ListBox part="goods" empty={text('clanWarehouse.noItems')} emptyPicture="FClanEconomy_Drawings_png" />
        <Actions>
          <ComButton part="btnDonate" currentState="Yellow" text={text(305102)} />
          <ComButton part="btnAllot" currentState="Blue" text={text(305103)} />
        </Actions>
      </Page>
      {/* Its list opens over the items. */}
      <SelectTag part="tags" right={38} top={134} width={260} />
    </Group>
  ),
);

export const ClanWarehouseCarListSkin = skin<ClanWarehouseCarList>(
  ({ Page, ListBox, Actions, ComButton }, { text }) => (
    <Page>
      <ListBox part="cars" tiles={2} empty={text(305203)} emptyPicture="FClanEconomy_Cars_png" />
      <Actions>
        <ComButton part="btnDonate" currentState="Yellow" text={text(305102)} />
        <ComButton part="btnAllot" currentState="Blue" text={text(305103)} />
      </Actions>
    </Page>
  ),
);

export const ClanWarehouseLogSkin = skin<ClanWarehousePutInLogView>(({ Page, ListBox }) => (
  <Page>
    <ListBox part="log" emptyPicture="FClanEconomy_Warehouse_png" />
  </Page>
));

export const ClanWarehouseAllotSkin = skin<ClanWarehouseAllotView>(
  (
    {
      Group,
      Page,
      Card,
      Column,
      Row,
      RoleHead,
      Heading,
      Title,
      Small,
      Body,
      Tag,
      Icon,
      ListBox,
      Actions,
      ComButton,
      SelectTag,
    },
    { text },
  ) => (
    <Group>
      <Page {...fill}>
        <Card part="recipient" look="inset" height={150}>
          <RoleHead part="head" scaleX={0.85} scaleY={0.85} />
          <Column grow>
            <Heading part="lblNick" />
            <Row gap={10}>
              <Tag colour="blue" parts={{ label: 'lblPost' }} />
              <Small part="lblOnline" textColor={colours.met} />
            </Row>
          </Column>
          <Column gap={2}>
            <Small text={text('clanWarehouse.points')} textAlign="right" />
            <Row gap={6} horizontalAlign="right">
              <Icon source="FClanEconomy_Points_png" size={40} />
              <Title part="lblPoints" textColor={colours.gold} />
            </Row>
          </Column>
        </Card>
        <Row height={60} paddingLeft={8}>
          <Body part="lblTip" text={text('clanWarehouse.choose')} />
        </Row>
        <ListBox part="goods" empty={text('clanWarehouse.noItems')} emptyPicture="FClanEconomy_Drawings_png" />
        <Actions>
          <ComButton part="btnAllot" currentState="Yellow" text={text(305155)} />
        </Actions>
      </Page>
      <SelectTag part="tags" right={16} top={180} width={260} />
    </Group>
  ),
);

const stackSkin = (selectable: boolean) =>
  skin<ClanWareHouseItem>(({ ListRow, Group, ItemIcon, Heading, Title, Body, Small }) => (
    <ListRow well column selectable={selectable} width={212} height={290} gap={4}>
      <Group width={170} height={130}>
        <ItemIcon part="icon" horizontalCenter={0} />
        <Title part="lblCount" {...outlined} stroke={5} right={0} bottom={0} />
      </Group>
      <Heading part="lblName" size={23} height={60} textAlign="center" verticalAlign="middle" maxLines={2} />
      <Body part="lblPoints" textColor={colours.gold} textAlign="center" fit="shrink" />
      <Small part="lblTime" textAlign="center" fit="shrink" />
    </ListRow>
  ));

export const ClanWareHouseItemSkin = stackSkin(false);
export const ClanWarehouseAllotItemSkin = stackSkin(true);

export const ClanWarehouseCarItemSkin = skin<ClanWarehouseCarItem>(
  ({ ListRow, Group, Image, Icon, Heading, Body, Small }) => (
    <ListRow well column width={322} height={340} gap={2} parts={{ plate: 'imgPlate' }}>
      <Group width={262} height={160}>
        <Image source="FMainRole_CarStand_png" {...fill} />
        <Image part="imgCar" width={225} height={130} horizontalCenter={0} y={10} />
        <Icon part="imgCheck" source="FCommon_CheckOn_png" right={-14} top={4} />
      </Group>
      <Heading part="lblName" textAlign="center" />
      <Body part="lblPoints" textColor={colours.gold} textAlign="center" />
      <Small part="lblAddition" textAlign="center" />
      <Small part="lblTime" textAlign="center" />
    </ListRow>
  ),
);
