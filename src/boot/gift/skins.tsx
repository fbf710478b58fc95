import { skin } from '../../engine/skin/skin.ts';
import type { ExchangeCodeView } from './ExchangeCodeView.ts';
import type { GoodsGetView } from './GoodsGetView.ts';
import { GoodsItem } from './GoodsItem.ts';

export const Setting_ExchangeCodeView = skin<ExchangeCodeView>(
  ({ Popup, Banner, Body, Field, Actions, ComButton }, { text }) => (
    <Popup>
      <Banner picture="FGiftCode_Present_png">
        <Body text={text('giftCode.intro')} />
      </Banner>
      <Field part="label_code" prompt={text(353)} maxChars={40} />
      <Actions>
        <ComButton part="cb_exchange_btn" currentState="Yellow" text={text('redeemBtn')} />
      </Actions>
    </Popup>
  ),
);

export const Setting_GoodsGetView = skin<GoodsGetView>(
  ({ Popup, Banner, Body, ListBox, Actions, ComButton }, { text }) => (
    <Popup>
      <Banner picture="FGiftCode_Opened_png">
        <Body part="lbl_get_tip" />
      </Banner>
      <ListBox part="list_goods" rowClass={GoodsItem} tiles={4} height={270} empty={text('giftCode.nothing')} />
      <Actions>
        <ComButton part="cb_goto_btn" currentState="Yellow" />
      </Actions>
    </Popup>
  ),
);

export const Setting_GoodsItem = skin<GoodsItem>(({ Group, ItemIcon }) => (
  <Group width={130} height={130}>
    <ItemIcon part="icon" />
  </Group>
));
