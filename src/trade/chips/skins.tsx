/*
 * Lays out the chip market, its record list, a row for each of them, and the popup in which a chip
 * is put on sale. Wording and pictures that stay the same are written here, while names, times,
 * prices and records are left blank and marked with a part name. Those names are the link to the
 * class given as type argument, so a part renamed here has to be renamed there too. The pages hand
 * their lists the words and picture for the empty case as well.
 */
import { skin } from '../../engine/skin/skin.ts';
import { colours, fill, outlined } from '../../ui/skins/look.ts';
import { onStand, Showcase } from '../../ui/skins/showcase.tsx';
import type { ChipTradeItem } from './ChipTradeItem.ts';
import type { ChipTradeView } from './ChipTradeView.ts';
import type { PendingOrderView } from './PendingOrderView.ts';
import type { TradeRecordItem } from './TradeRecordItem.ts';
import type { TradeRecordView } from './TradeRecordView.ts';

/**
 * Shared by both pages, so the market and its records keep one height. The popup sets none.
 */
const HEIGHT = 1000;

/**
 * The banner takes 160 of the page's height, and the filter row and the list follow it. The list
 * sets out three tiles side by side: at the piece skin's width of 212 they need 636 before gaps,
 * so a wider piece means looking at the tile count too. The parts object names things inside the
 * list itself, its scroller and the line for its message, beside the name of the list as a whole.
 */
export const ChipTradeViewSkin = skin<ChipTradeView>(
  ({ Page, Group, Image, Column, Row, Title, Heading, Body, ListBox, ComButton }, { text }) => (
    <Page height={HEIGHT} room="FRoom_Quay_png">
      <Group height={160}>
        <Image source="FChips_Stall_png" />
        <Column left={26} width={350} gap={2} verticalCenter={18}>
          <Title text={text('chips.headline')} {...outlined} />
          <Body text={text('chips.hint')} size={21} textColor={colours.white} />
        </Column>
      </Group>
      <Row paddingLeft={8}>
        <Heading part="lblFilter" {...outlined} strokeColor={0x4a2712} grow />
        <ComButton part="btn_select" currentState="SBlue" text={text('chips.filter')} />
      </Row>
      <ListBox
        inRoom="light"
        part="list_chip"
        tiles={3}
        parts={{ scroller: 'chip_scroller', line: 'lbl_chip_tip' }}
        empty={text('chips.noListings')}
        emptyPicture="FCat_Box_png"
      />
    </Page>
  ),
);

/** A piece laid out on the stall: how long it is still on offer, what it is, and its price. */
export const ChipTradeItemSkin = skin<ChipTradeItem>(
  ({ Group, Image, Card, Row, ItemIcon, Icon, Heading, Small, Rich, ComButton }, { text }) => (
    <Group width={212} height={370}>
      <Card column well {...fill} gap={2}>
        <Group height={154}>
          <ItemIcon part="itemicon" scaleX={1.1} scaleY={1.1} horizontalCenter={0} y={12} />
          <Group horizontalCenter={0} y={-6} height={32}>
            <Image source="FCommon_Toast_png" {...fill} />
            <Row gap={4} left={8} right={12} verticalCenter={0}>
              <Icon source="FChips_Hourglass_png" size={24} />
              <Small part="remain_time" size={20} textColor={colours.white} />
            </Row>
          </Group>
        </Group>
        <Heading
          part="lblName"
          size={22}
          left={-10}
          right={-10}
          textAlign="center"
          verticalAlign="middle"
          height={56}
          maxLines={2}
          fit="wrap"
        />
        <Small part="lblTime" size={20} textAlign="center" fit="shrink" />
        <Rich part="cur_price_label" size={32} bold textAlign="center" />
        <ComButton part="cb_buy_btn" currentState="SYellow" text={text(721550)} />
      </Card>
    </Group>
  ),
);

/**
 * Built like the market page but with a single column and no filter. Only the list's message line
 * gets a name here, not its scroller.
 */
export const TradeRecordViewSkin = skin<TradeRecordView>(({ Page, Image, ListBox }, { text }) => (
  <Page height={HEIGHT} room="FRoom_Quay_png">
    <Image source="FChips_Records_png" height={150} />
    <ListBox
      inRoom="light"
      part="list_record"
      parts={{ line: 'lbl_record_tip' }}
      empty={text('chips.noRecords')}
      emptyPicture="FCat_Paper_png"
    />
  </Page>
));

/**
 * The column grows into the width that the icon leaves, with the record's text above its time.
 * Both scales of the icon are 0.79, which keeps its proportions; change them together.
 */
export const TradeRecordItemSkin = skin<TradeRecordItem>(({ Card, Column, ItemIcon, Rich, Small }) => (
  <Card well>
    <ItemIcon part="itemicon" scaleX={0.79} scaleY={0.79} />
    <Column grow gap={6}>
      <Rich part="lbl_trade_record" />
      <Small part="lbl_trade_time" />
    </Column>
  </Card>
));

/**
 * Title and icon go to the showcase as properties, the description and end time as its children,
 * and the price picker stands below them. Two times appear and must not be mixed up: item_endTime
 * belongs to the item on show, while lbl_time_label stands under the caption about how long the
 * offer lasts.
 */
export const PendingOrderViewSkin = skin<PendingOrderView>(
  ({ Popup, Column, ItemIcon, Title, Body, Small, Stat, SelectProgress, Actions, ComButton }, { text }) => (
    <Popup>
      <Showcase
        title={<Title part="lbl_name_label" size={38} textAlign="center" fit="shrink" />}
        item={<ItemIcon part="img_chip_icon" {...onStand} />}
      >
        <Body part="m_desc" textAlign="center" />
        <Small part="item_endTime" textAlign="center" textColor={colours.unmet} />
      </Showcase>
      <Column paddingTop={56} paddingBottom={6}>
        <SelectProgress part="cp_select_price" width={560} />
      </Column>
      <Stat part="lbl_time_label" icon="FChips_Hourglass_png" caption={text('chips.onSaleFor')} />
      <Small text={text('chips.sellHint')} textAlign="center" />
      <Actions>
        <ComButton part="cb_sell_btn" currentState="Yellow" text={text(730108)} />
      </Actions>
    </Popup>
  ),
);
