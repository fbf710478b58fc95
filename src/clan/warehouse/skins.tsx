import type { Image } from '../../engine/kit/Image.ts';
import { piece, skin } from '../../engine/skin/skin.ts';
import type { BagItem } from '../../net/messages.ts';
import type { ListBox } from '../../ui/pieces/ListBox.tsx';
import { colours, fill, outlined } from '../../ui/skins/look.ts';
import { LedgerPage } from '../ledger.tsx';
import type { ClanWarehouseAllotView } from './allotment.ts';
import type { ClanWarehousePutInLogView } from './logs.ts';
import type { ClanWarehouseCarItem, ClanWareHouseItem } from './rows.ts';
import type { ClanWarehouseCarList, ClanWarehouseItemListView } from './stock.ts';

/** The list before its panel, whose frame it leaves to be seen. */
const inside = { left: 12, right: 12, top: 12, bottom: 16, rowSpacing: 0 } as const;

const Shelves = piece<object, { goods: ListBox<BagItem>; wall: Image }>((_, { Group, Image, ListBox }, { text }) => (
  <Group grow>
    <Image part="wall" source="FClanEconomy_Cabinet_png" {...fill} />
    <ListBox part="goods" {...inside} inRoom="dark" empty={text('clanWarehouse.noItems')} emptyPicture="FCat_Box_png" />
  </Group>
));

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
        <Shelves />
        <Actions>
          <ComButton part="btnDonate" currentState="Yellow" text={text(305102)} />
          <ComButton part="btnAllot" currentState="Blue" text={text(305103)} />
        </Actions>
      </Page>
      {/* Its list opens over the items. */}
      <SelectTag part="tags" right={38} top={158} width={260} />
    </Group>
  ),
);

export const ClanWarehouseCarListSkin = skin<ClanWarehouseCarList>(
  ({ Page, Group, Image, ListBox, Actions, ComButton }, { text }) => (
    <Page>
      <Group grow>
        <Image source="FClanEconomy_Garage_png" {...fill} />
        <Group part="freeBays" left={21} top={12}>
          {[0, 1, 2, 3].map((place) => (
            <Image
              source="FClanEconomy_FreeBay_png"
              width={308}
              height={320}
              x={(place % 2) * 308}
              y={Math.floor(place / 2) * 320}
              visible={false}
            />
          ))}
        </Group>
        <ListBox part="cars" {...inside} tiles={2} inRoom="dark" empty={text(305203)} emptyPicture="FCat_Car_png" />
      </Group>
      <Actions>
        <ComButton part="btnDonate" currentState="Yellow" text={text(305102)} />
        <ComButton part="btnAllot" currentState="Blue" text={text(305103)} />
      </Actions>
    </Page>
  ),
);

export const ClanWarehouseLogSkin = skin<ClanWarehousePutInLogView>(({ Page, ListBox }) => (
  <Page>
    <LedgerPage high>
      <ListBox part="log" inRoom="light" rowSpacing={0} emptyPicture="FCat_Box_png" />
    </LedgerPage>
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
        <Shelves />
        <Actions>
          <ComButton part="btnAllot" currentState="Yellow" text={text(305155)} />
        </Actions>
      </Page>
      <SelectTag part="tags" right={16} top={180} width={260} />
    </Group>
  ),
);

const stackSkin = (selectable: boolean) =>
  skin<ClanWareHouseItem>(({ Group, Image, Column, ItemIcon, Heading, Title, Small }) => (
    <Group width={210} height={292}>
      <Group part="ContentGroup" {...fill}>
        <Image source="FClanEconomy_Shelf_png" left={-4} right={-4} top={0} bottom={0} />
        <ItemIcon part="icon" horizontalCenter={0} y={10} />
        <Title part="lblCount" {...outlined} stroke={5} right={14} y={118} />
        <Column left={14} right={14} top={188} height={92} gap={0} verticalAlign="middle">
          <Heading part="lblName" size={21} lineSpacing={0} textAlign="center" maxLines={2} />
          <Small part="lblPoints" size={19} bold textColor={colours.gold} textAlign="center" fit="shrink" />
          <Small part="lblTime" size={18} textAlign="center" fit="shrink" />
        </Column>
        {selectable && (
          <Image source="FCommon_Chosen_png" {...fill} visible={false} states={{ selected: { visible: true } }} />
        )}
      </Group>
    </Group>
  ));

export const ClanWareHouseItemSkin = stackSkin(false);
export const ClanWarehouseAllotItemSkin = stackSkin(true);

export const ClanWarehouseCarItemSkin = skin<ClanWarehouseCarItem>(
  ({ Group, Image, Column, Row, Icon, Label, Body, Small }) => (
    <Group width={308} height={320}>
      <Group part="ContentGroup" {...fill}>
        <Image source="FClanEconomy_Bay_png" {...fill} />
        {/* A tap on the car tells of it, and one on the middle chooses it. */}
        <Image part="imgCar" width={208} height={120} horizontalCenter={0} y={16} />
        <Label part="lblName" size={25} {...outlined} left={22} right={22} y={158} textAlign="center" fit="shrink" />
        <Icon part="imgCheck" source="FCommon_CheckOn_png" right={18} top={22} />
        <Group left={20} right={20} bottom={10} height={104}>
          <Image part="imgPlate" {...fill} />
          <Column left={10} right={10} verticalCenter={-3} gap={2}>
            <Row gap={8}>
              <Body part="lblPoints" size={21} bold textColor={colours.gold} fit="shrink" grow />
              <Small part="lblAddition" size={21} textColor={colours.met} fit="shrink" />
            </Row>
            <Small part="lblTime" size={20} textAlign="center" fit="shrink" />
          </Column>
        </Group>
      </Group>
    </Group>
  ),
);
