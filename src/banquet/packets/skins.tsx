/*
 * Lays out the popup for sending red packets and the tile for one kind of packet. The part names
 * equal the fields declared in the two classes, which write texts and prices into them, so a name
 * has to change in both places. The popup's list builds its rows from the item class, and that
 * class asks for the tile skin by name.
 */
import { skin } from '../../engine/skin/skin.ts';
import { colours, fill, outlined } from '../../ui/skins/look.ts';
import { FamousBanquetRedPacketItem } from './FamousBanquetRedPacketItem.ts';
import type { FamousBanquetRedPacketView } from './FamousBanquetRedPacketView.ts';

export const FamousBanquetRedPacketViewSkin = skin<FamousBanquetRedPacketView>(
  ({ Popup, Banner, Body, ListBox, Field, Row, Icon, Heading, ComButton }, { text }) => (
    <Popup>
      <Banner scene="Feast" presenter="Friend" picture="FB_Main_Btn_RedPacket_png" pictureSize={94}>
        <Body text={text('banquet.packetHint')} size={25} />
      </Banner>
      <ListBox part="list_packets" rowClass={FamousBanquetRedPacketItem} tiles={3} height={290} />
      <Field part="input_wish" maxChars={24} />
      <Row gap={20} horizontalAlign="center" paddingTop={8}>
        <Icon source="FCommon_Gold_png" size={44} />
        <Heading part="lbl_cost" size={32} textColor={colours.gold} />
        <ComButton part="btn_send" currentState="Yellow" />
      </Row>
    </Popup>
  ),
);

/**
 * Shared by the four lines of the tile. Attributes after the spread win, which is how lbl_left
 * gets its own colour.
 */
const line = { size: 20, textColor: 0xffe9d2, textAlign: 'center', fit: 'shrink' } as const;

/**
 * The column keeps 9 free on either side, so its lines have 180 - 18 = 162 to shrink into. The
 * frame for the chosen tile lies outside ContentGroup, after it, and is visible in the selected
 * state only.
 */
export const FamousBanquetRedPacketItemSkin = skin<FamousBanquetRedPacketItem>(
  ({ Group, Image, Row, Column, Icon, Label }) => (
    <Group width={180} height={282}>
      <Group part="ContentGroup" {...fill}>
        <Image source="FB_PacketCard_png" {...fill} />
        <Row horizontalCenter={0} y={86} gap={4}>
          <Icon source="FCommon_Gold_png" size={34} />
          <Label part="lbl_value" {...outlined} strokeColor={0x7d1a24} size={34} textColor={0xffe27a} />
        </Row>
        <Column gap={4} left={9} right={9} y={146}>
          <Label part="lbl_shares" {...line} />
          <Label part="lbl_atmosphere" {...line} />
          <Label part="lbl_social" {...line} />
          <Label part="lbl_left" {...line} bold textColor={0xffe27a} />
        </Column>
      </Group>
      <Image source="FB_Chosen_png" {...fill} visible={false} states={{ selected: { visible: true } }} />
    </Group>
  ),
);
