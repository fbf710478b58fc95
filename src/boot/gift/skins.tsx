/*
 * Lays out the two gift windows and the cell of the goods list. Each part name matches a field
 * that the view class declares, and through it the view fills in what depends on the data, so a
 * part must be renamed in both places.
 */
import { skin } from '../../engine/skin/skin.ts';
import { fill } from '../../ui/skins/look.ts';
import type { ExchangeCodeView } from './ExchangeCodeView.ts';
import type { GoodsGetView } from './GoodsGetView.ts';
import { GOODS_SIZE, GoodsItem } from './GoodsItem.ts';

export const Setting_ExchangeCodeView = skin<ExchangeCodeView>(
  ({ Popup, Image, Heading, Field, Actions, ComButton }, { text }) => (
    <Popup>
      <Image source="FGiftCode_Present_png" />
      <Heading text={text('giftCode.intro')} size={30} textAlign="center" />
      <Field part="label_code" prompt={text(353)} maxChars={40} />
      <Actions>
        <ComButton part="cb_exchange_btn" currentState="Yellow" text={text('redeemBtn')} />
      </Actions>
    </Popup>
  ),
);

/**
 * The tip and the button have no text here, because onCreate picks both by the room in the bag. It
 * also sets the list's columns and height.
 */
export const Setting_GoodsGetView = skin<GoodsGetView>(
  ({ Popup, Group, Image, Icon, Body, ListBox, Actions, ComButton }, { text }) => (
    <Popup>
      {/* The gains come up in the middle of the screen, in front of the picture and above the goods. */}
      <Group height={320}>
        <Image source="FHead_Gala_png" {...fill} />
        <Icon source="FHead_Shine_png" size={400} horizontalCenter={0} verticalCenter={0} />
        <Icon source="FGiftCode_Opened_png" size={280} horizontalCenter={0} verticalCenter={0} />
      </Group>
      <ListBox part="list_goods" rowClass={GoodsItem} empty={text('giftCode.nothing')} />
      <Body part="lbl_get_tip" textAlign="center" />
      <Actions>
        <ComButton part="cb_goto_btn" currentState="Yellow" />
      </Actions>
    </Popup>
  ),
);

/**
 * The icon is scaled by 160 / 130, about 1.23, and so grows along when GOODS_SIZE is changed.
 */
export const Setting_GoodsItem = skin<GoodsItem>(({ Group, ItemIcon }) => (
  <Group width={GOODS_SIZE} height={GOODS_SIZE}>
    <ItemIcon part="icon" scaleX={GOODS_SIZE / 130} scaleY={GOODS_SIZE / 130} />
  </Group>
));
