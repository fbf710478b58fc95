import { skin } from '../../engine/skin/skin.ts';
import { colours, fill, inTheEvening } from '../../ui/skins/look.ts';
import type { BagItemPanel } from './BagItemPanel.ts';
import { BagListItemRender } from './BagListItemRender.ts';
import type { ItemCell } from './ItemCell.ts';
import type { ItemUsePanel } from './ItemUsePanel.ts';

export const ItemPanelSkin = skin<BagItemPanel>(({ Page, Row, Icon, Field, ComButton, ListBox, Rich }, { text }) => (
  <Page>
    <Row>
      <Field part="itemNameInput" prompt={text('bag.searchPrompt')} maxChars={24} grow />
      <ComButton part="searchBtn" currentState="SBlue" text={text('bag.search')} />
    </Row>
    <ListBox
      part="m_itemList"
      parts={{ scroller: 'm_Scroller', line: 'lblEmpty' }}
      rowClass={BagListItemRender}
      emptyPicture="FBag_Bag_png"
    />
    <Row gap={8} horizontalAlign="center">
      <Icon source="FBag_Bag_png" size={38} />
      <Rich part="lblRate" />
    </Row>
  </Page>
));

export const ItemListView = skin<BagListItemRender>(
  ({ ListRow, ItemIcon, Column, Row, Icon, Heading, Small, ComButton }) => (
    <ListRow well minHeight={132} parts={{ plate: 'plate' }}>
      <ItemIcon part="item_icon" parts={{ lbl_num: 'num' }} scaleX={0.93} scaleY={0.93} />
      <Column grow gap={6}>
        <Heading part="m_name" />
        <Small part="m_desc" />
        <Row part="grpTime" gap={4}>
          <Icon source="FBag_Clock_png" size={24} />
          <Small part="lblTime" textColor={colours.unmet} />
        </Row>
      </Column>
      <ComButton part="m_btn" currentState="SYellow" width={132} />
    </ListRow>
  ),
);

export const ItemCellSkin = skin<ItemCell>(({ Group, Icon }) => (
  <Group>
    <Icon source="FCommon_IconBg168_png" size={130} />
  </Group>
));

export const ItemUsePanelSkin = skin<ItemUsePanel>(
  (
    { Popup, Group, Image, Row, Column, ItemIcon, Title, Body, Small, Field, SelectProgress, Tiles, ComButton },
    { text },
  ) => (
    <Popup>
      <Group>
        <Image source="FHead_Store_png" {...fill} />
        <Row gap={20} left={20} right={20} top={20} bottom={20}>
          <Group width={180} height={180}>
            <Image source="FHead_Shine_png" width={260} height={260} horizontalCenter={0} verticalCenter={0} />
            <ItemIcon
              part="item_icon"
              parts={{ lbl_num: 'item_count' }}
              scaleX={1.35}
              scaleY={1.35}
              horizontalCenter={0}
              verticalCenter={0}
            />
          </Group>
          <Column grow>
            <Title part="m_name" recolour={inTheEvening} />
            <Body part="m_desc" recolour={inTheEvening} />
            <Small part="item_endTime" textColor={colours.unmet} recolour={inTheEvening} />
          </Column>
        </Row>
      </Group>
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
