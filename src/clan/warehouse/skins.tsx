/*
 * Lays out the warehouse's windows and the rows of their lists. A `part` carries the name of a
 * field in the panel or row class, which is how that class reaches the element, so the two must be
 * renamed together. Fixed words and pictures are set here, while names, counts and times are left
 * for the classes to fill. The shelves, the free bays and the recipient's head are pieces shared
 * by several windows. Within a group, later elements are drawn over earlier ones, and the layouts
 * rely on this for their backgrounds.
 */
import type { Group } from '../../engine/display/Group.ts';
import type { Image } from '../../engine/kit/Image.ts';
import { piece, skin } from '../../engine/skin/skin.ts';
import type { BagItem } from '../../net/messages.ts';
import type { ListBox } from '../../ui/pieces/ListBox.tsx';
import { cast, colours, fill, inTheEvening, outlined } from '../../ui/skins/look.ts';
import { LedgerPage } from '../ledger.tsx';
import type { ClanWarehouseAllotCarView, ClanWarehouseAllotView } from './allotment.ts';
import type { ClanWarehousePutInLogView } from './logs.ts';
import type { ClanWarehouseCarItem, ClanWareHouseItem } from './rows.ts';
import type { ClanWarehouseCarList, ClanWarehouseItemListView } from './stock.ts';

/** The list before its panel, whose frame it leaves to be seen. */
const inside = { left: 12, right: 12, top: 12, bottom: 16, rowSpacing: 0 } as const;

/**
 * Typed by its own two parts rather than by a panel, because both the stock of items and the
 * allotment window use it. The wall comes first so that the goods are drawn in front of it.
 */
const Shelves = piece<object, { goods: ListBox<BagItem>; wall: Image }>((_, { Group, Image, ListBox }, { text }) => (
  <Group grow>
    <Image part="wall" source="FClanEconomy_Cabinet_png" {...fill} />
    <ListBox part="goods" {...inside} inRoom="dark" empty={text('clanWarehouse.noItems')} emptyPicture="FCat_Box_png" />
  </Group>
));

/**
 * The page sits in a group of fixed size so that the filter can be placed over it by coordinates,
 * without taking up a place among the page's contents. The filter has to stay last, or the shelves
 * would cover its open list. Its `top` does not follow the banner, so a change in the banner's
 * height means moving it by hand.
 */
export const ClanWarehouseItemListSkin = skin<ClanWarehouseItemListView>(
  ({ Group, Page, Banner, Body, ListBox, Actions, ComButton, SelectTag }, { text }) => (
    <Group width={690} height={900}>
      <Page {...fill} height={NaN}>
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

/** Where the next cars would stand. The second row runs down to the garage's edge. */
const FreeBays = piece<object, { freeBays: Group }>((_, { Group, Image }) => (
  <Group part="freeBays" left={21} right={21} top={12} bottom={16}>
    {[0, 1, 2, 3].map((place) => (
      <Image
        source="FClanEconomy_FreeBay_png"
        width={308}
        {...(place > 1 ? { bottom: 0 } : { height: 320 })}
        x={(place % 2) * 308}
        top={Math.floor(place / 2) * 320}
        visible={false}
      />
    ))}
  </Group>
));

/**
 * The garage, the free bays and the list lie over one another in that order, so cars cover the
 * bays. A bay measures 308 by 320 like a car's row, and the list has two tiles and no spacing, so
 * both need changing together. Places run left to right and then down: place 3 gets x 308 and top
 * 320. That is the order in which `showFreeBays` counts. The bays start hidden and wait for that
 * call, and as there are four, a fourth car leaves none to show.
 */
export const ClanWarehouseCarListSkin = skin<ClanWarehouseCarList>(
  ({ Page, Banner, Body, Group, Image, ListBox, Actions, ComButton }, { text }) => (
    <Page>
      <Banner backdrop="FClanRoom_Garage_png" presenter="Foreman" picture="FClanEconomy_Keys_png" pictureSize={96}>
        <Body text={text('clanWarehouse.aboutCars')} />
      </Banner>
      <Group grow>
        <Image source="FClanEconomy_Garage_png" {...fill} />
        <FreeBays />
        <ListBox part="cars" {...inside} tiles={2} inRoom="dark" empty={text(305203)} emptyPicture="FCat_Car_png" />
      </Group>
      <Actions>
        <ComButton part="btnDonate" currentState="Yellow" text={text(305102)} />
        <ComButton part="btnAllot" currentState="Blue" text={text(305103)} />
      </Actions>
    </Page>
  ),
);

/**
 * Typed by one log but used by both, since their common base asks for this skin; the part `log` is
 * all they need from it. The list has no words for emptiness here because each panel brings its
 * own.
 */
export const ClanWarehouseLogSkin = skin<ClanWarehousePutInLogView>(({ Page, Image, ListBox }) => (
  <Page>
    <Image source="FCounter_Goods_png" />
    <LedgerPage>
      <ListBox part="log" inRoom="light" rowSpacing={0} emptyPicture="FCat_Box_png" />
    </LedgerPage>
  </Page>
));

/** Who is to get something, in the room where it lies, and what he can afford. */
const Recipient = piece<{ room: string }, ClanWarehouseAllotView | ClanWarehouseAllotCarView>(
  ({ room }, { Group, Image, Row, Column, RoleHead, Icon, Tag, Title, Small }, { text }) => (
    <Group height={196}>
      <Image source={`FClanRoom_${room}_png`} {...fill} />
      <Row part="recipient" left={34} right={22} top={10} bottom={14} gap={22}>
        <RoleHead part="head" scaleX={1.25} scaleY={1.25} />
        <Column grow>
          <Title part="lblNick" {...cast()} size={36} />
          <Row gap={10}>
            <Tag colour="blue" parts={{ label: 'lblPost' }} />
            <Small part="lblOnline" bold textColor={colours.met} recolour={inTheEvening} />
          </Row>
        </Column>
        <Column gap={0}>
          <Row gap={4} horizontalAlign="center">
            <Icon source="FClanEconomy_Points_png" size={56} />
            <Title part="lblPoints" {...cast()} textColor={0xffd95c} size={42} />
          </Row>
          <Small text={text('clanWarehouse.points')} textAlign="center" recolour={inTheEvening} />
        </Column>
      </Row>
    </Group>
  ),
);

/**
 * The parts come from two pieces, the recipient's head and the shelves, so the panel has to
 * declare the fields of both. The piece builds its picture's name from `room`: "Store" gives
 * `FClanRoom_Store_png`, the same backdrop as in the stock window. The filter lies over the page
 * as it does there, and its `top` of 226 must be moved by hand if the head's height of 196 or the
 * tip's row of 60 changes.
 */
export const ClanWarehouseAllotSkin = skin<ClanWarehouseAllotView>(
  ({ Group, Page, Row, Body, Actions, ComButton, SelectTag }, { text }) => (
    <Group width={690} height={900}>
      <Page {...fill} height={NaN}>
        <Recipient room="Store" />
        <Row height={60} paddingLeft={8}>
          <Body part="lblTip" text={text('clanWarehouse.choose')} />
        </Row>
        <Shelves />
        <Actions>
          <ComButton part="btnAllot" currentState="Yellow" text={text(305155)} />
        </Actions>
      </Page>
      <SelectTag part="tags" right={16} top={226} width={260} />
    </Group>
  ),
);

/**
 * The list of cars is the part `goods` here but `cars` in the stock window, so the two skins
 * cannot be exchanged between their panels. The tip and the empty list have no words in this
 * layout; what they are to say has to come from the panel.
 */
export const ClanWarehouseAllotCarSkin = skin<ClanWarehouseAllotCarView>(
  ({ Page, Group, Image, Heading, ListBox, Actions, ComButton }, { text }) => (
    <Page>
      <Recipient room="Garage" />
      <Heading part="lblTip" textAlign="center" />
      <Group grow>
        <Image source="FClanEconomy_Garage_png" {...fill} />
        <FreeBays />
        <ListBox part="goods" {...inside} tiles={2} inRoom="dark" emptyPicture="FCat_Car_png" />
      </Group>
      <Actions>
        <ComButton part="btnAllot" currentState="Yellow" text={text(305155)} />
      </Actions>
    </Page>
  ),
);

/**
 * Builds both rows for stacks from one layout, so that they cannot drift apart. Only a selectable
 * row gets the frame, which starts hidden and appears in the state `selected`. At 210 wide, three
 * rows side by side take 630 of the window's 690, which leaves room for the list's insets; a much
 * wider row would no longer fit three times.
 */
const stackSkin = (selectable: boolean) =>
  skin<ClanWareHouseItem>(({ Group, Image, Column, ItemIcon, Heading, Title, Small }) => (
    <Group width={210} height={302}>
      <Group part="ContentGroup" {...fill}>
        <Image source="FClanEconomy_Shelf_png" left={-4} right={-4} top={0} bottom={0} />
        <ItemIcon part="icon" horizontalCenter={0} y={10} />
        <Title part="lblCount" {...outlined} stroke={5} right={14} y={118} />
        <Column left={14} right={14} top={190} height={98} gap={0} verticalAlign="middle">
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

/**
 * For looking only, so without the frame. `ClanWareHouseItem` asks for this skin by its name as a
 * string, which a rename has to follow.
 */
export const ClanWareHouseItemSkin = stackSkin(false);
/**
 * The frame shows which stack is about to be given.
 */
export const ClanWarehouseAllotItemSkin = stackSkin(true);

/**
 * The car's picture takes its own taps, and centred at 208 wide it covers x 50 to 258 and y 16 to
 * 136. Enlarging it would take room from the part of the row that chooses. The plate has no
 * picture here because the row sets one of two by whether the car is chosen, and it comes first in
 * its group so that the points, the addition and the time are drawn over it. The tick has its
 * picture from the start, and the row only shows or hides it.
 */
export const ClanWarehouseCarItemSkin = skin<ClanWarehouseCarItem>(
  ({ Group, Image, Column, Row, Icon, Label, Body, Small }) => (
    <Group width={308} height={320}>
      <Group part="ContentGroup" {...fill}>
        <Image source="FClanEconomy_Bay_png" {...fill} />
        {/* A tap on the car tells of it, and one on the middle chooses it. */}
        <Image part="imgCar" width={208} height={120} horizontalCenter={0} y={16} />
        <Label
          part="lblName"
          size={26}
          bold
          textColor={colours.text}
          left={22}
          right={22}
          y={158}
          textAlign="center"
          fit="shrink"
        />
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
