/*
 * Lays out the rename popup: a banner with the introduction, then the `input` field and the
 * `btnConfirm` button, which are the parts that `ShopRemamePanel` declares and works with.
 */
import { skin } from '../../engine/skin/skin.ts';
import type { ShopRemamePanel } from './ShopRemamePanel.ts';

export const ShopRenameSkin = skin<ShopRemamePanel>(({ Popup, Banner, Body, Field, Actions, ComButton }, { text }) => (
  <Popup>
    <Banner scene="Stalls" presenter="Shopkeeper" picture="FShop_Signboard_png" pictureSize={94}>
      <Body text={text('shopWork.renameIntro')} />
    </Banner>
    <Field part="input" maxChars={24} />
    <Actions>
      <ComButton part="btnConfirm" currentState="Yellow" text={text(508723)} />
    </Actions>
  </Popup>
));
