/*
 * Lays out the page of the bag with its search and list, a single item on its shelf, a bare cell,
 * and the popup in which an item is used. Each skin is typed by the class it serves, and a `part`
 * names the field of that class which receives the element, so the two have to be renamed
 * together. `SHELF` is shared with the row renderer: it sets the tiles of the page as well as the
 * size of an item and its board, which keeps the columns and the drawn shelf in step.
 */
import { skin } from '../../engine/skin/skin.ts';
import { colours, fill, inTheEvening, onPlate } from '../../ui/skins/look.ts';
import { onStand, Showcase } from '../../ui/skins/showcase.tsx';
import type { BagItemPanel } from './BagItemPanel.ts';
import { BagListItemRender, SHELF } from './BagListItemRender.ts';
import type { ItemCell } from './ItemCell.ts';
import type { ItemUsePanel } from './ItemUsePanel.ts';

/**
 * The list makes its rows from `BagListItemRender`, `SHELF.places` side by side. The board drawn
 * in `ItemListView` is as wide as such a whole row although it belongs to one item, so a gap
 * between the columns would leave it too short. `parts` hands inner pieces of the list to fields
 * with other names: its scroller becomes `m_Scroller`, its line `lblEmpty`.
 */
export const ItemPanelSkin = skin<BagItemPanel>(({ Page, Row, Icon, Field, ComButton, ListBox, Rich }, { text }) => (
  <Page room="FRoom_Closet_png">
    <Row>
      <Field part="itemNameInput" prompt={text('bag.searchPrompt')} maxChars={24} grow />
      <ComButton part="searchBtn" currentState="SBlue" text={text('bag.search')} />
    </Row>
    <ListBox
      inRoom="light"
      part="m_itemList"
      parts={{ scroller: 'm_Scroller', line: 'lblEmpty' }}
      rowClass={BagListItemRender}
      tiles={SHELF.places}
      rowSpacing={0}
      emptyPicture="FCat_Box_png"
    />
    <Row gap={8} horizontalAlign="center">
      <Icon source="FBag_Bag_png" size={40} />
      <Rich part="lblRate" recolour={inTheEvening} />
    </Row>
  </Page>
));

/** A thing on its shelf. What it is for stands on the back of a card that turns up under the finger. */
export const ItemListView = skin<BagListItemRender>(
  ({ Group, Image, ItemIcon, Row, Icon, Label, Small, ComButton }) => (
    <Group width={SHELF.width} height={370}>
      <Image
        part="shelf"
        source="FBag_Shelf_png"
        width={SHELF.places * SHELF.width}
        height={44}
        y={194}
        touchEnabled={false}
      />
      <Group part="ContentGroup" {...fill}>
        <ItemIcon part="item_icon" parts={{ lbl_num: 'num' }} scaleX={1.44} scaleY={1.44} horizontalCenter={0} y={8} />
        <Group part="grpTime" horizontalCenter={0} y={4} height={34}>
          <Image source="FCommon_Toast_png" {...fill} />
          <Row gap={4} left={10} right={12} verticalCenter={0}>
            <Icon source="FBag_Clock_png" size={24} />
            <Small part="lblTime" size={20} textColor={colours.white} />
          </Row>
        </Group>
        <Group part="card" left={3} right={3} y={2} height={196} visible={false}>
          <Image source="FCommon_Bubble_png" {...fill} />
          <Small part="m_desc" size={22} {...onPlate(8)} />
        </Group>
        <Image source="FBag_Label_png" left={7} right={7} y={213} height={76} touchEnabled={false} />
        <Label
          part="m_name"
          bold
          textColor={0x5a3014}
          size={24}
          textAlign="center"
          verticalAlign="middle"
          fit="wrap"
          left={14}
          right={14}
          y={217}
          height={62}
        />
        <ComButton part="m_btn" currentState="SYellow" width={170} horizontalCenter={0} y={295} />
      </Group>
    </Group>
  ),
);

/**
 * Gives the cell only its background. It names no `part`, so nothing from here reaches a field of
 * `ItemCell`.
 */
export const ItemCellSkin = skin<ItemCell>(({ Group, Icon }) => (
  <Group>
    <Icon source="FCommon_IconBg168_png" size={130} />
  </Group>
));

/**
 * Holds the pieces for every use of an item at once: the name field, the number slider and all the
 * buttons. Only `m_btnBuy` starts hidden, and it gets no caption here. The `maxChars` of
 * `input_Name` counts characters, while a rename is judged by weight up to 12: five ideographs fit
 * into the field but weigh 15, so the field does not replace the check in `objection`.
 */
export const ItemUsePanelSkin = skin<ItemUsePanel>(
  ({ Popup, Column, ItemIcon, Title, Body, Small, Field, SelectProgress, Tiles, ComButton }, { text }) => (
    <Popup>
      <Showcase
        title={<Title part="m_name" size={38} textAlign="center" fit="shrink" />}
        item={<ItemIcon part="item_icon" parts={{ lbl_num: 'item_count' }} {...onStand} />}
      >
        <Body part="m_desc" textAlign="center" />
        <Small part="item_endTime" textAlign="center" textColor={colours.unmet} />
      </Showcase>
      <Column part="group_changeName">
        <Field part="input_Name" maxChars={24} />
        <Small text={text('bag.nameRule')} textAlign="center" />
      </Column>
      <Column part="grpCount" paddingTop={56}>
        <SelectProgress part="m_slider" />
      </Column>
      <Tiles part="btnGroup" paddingTop={8}>
        <ComButton part="m_btnDrop" currentState="Red" text={text(730111)} />
        <ComButton part="m_btnDelay" currentState="Blue" text={text(730135)} />
        <ComButton part="m_btnSell" currentState="Blue" text={text(730106)} />
        <ComButton part="m_btnBuy" currentState="Blue" visible={false} />
        <ComButton part="m_btnCompose" currentState="Yellow" text={text(730105)} />
        <ComButton part="m_btnGo" currentState="Blue" text={text(730120)} />
        <ComButton part="m_btnUse" currentState="Yellow" text={text(730104)} />
        <ComButton part="m_btnClose" currentState="Blue" text={text(730109)} />
      </Tiles>
    </Popup>
  ),
);
