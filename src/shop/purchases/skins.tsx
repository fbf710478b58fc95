import { skin } from '../../engine/skin/skin.ts';
import { colours } from '../../ui/skins/look.ts';
import { TickCard, TickFoot } from '../choose/pieces.tsx';
import { ShopPurchaseItem } from './ShopPurchaseItem.ts';
import type { ShopPurchasesPanel } from './ShopPurchasesPanel.ts';

export const ShopPurchasesSkin = skin<ShopPurchasesPanel>(({ Page, Banner, Body, ListBox }, { text }) => (
  <Page gap={10}>
    <Banner scene="Store" presenter="Grocer" picture="FShop_Purchases_png" pictureSize={84}>
      <Body text={text('shopWork.purchasesIntro')} size={28} />
    </Banner>
    <ListBox part="list" rowClass={ShopPurchaseItem} empty={text(599382)} emptyPicture="FCat_Shop_png" />
    <TickFoot all={599359} next={599360} />
  </Page>
));

export const ShopPurchaseItemSkin = skin<ShopPurchaseItem>(({ Row, Meter, Icon, Small }, { text }) => (
  <TickCard gain="shop.stock">
    <Meter bare part="stock" parts={{ captionLabel: 'lblState', figure: 'lblStock' }} colour="yellow" />
    <Row gap={6} paddingTop={4}>
      <Small text={text(599343)} />
      <Icon source="FCommon_Cash_png" size={24} />
      <Small part="base_price" bold textColor={colours.text} />
      <Small part="price_change" bold />
      <Small part="lblBarred" textColor={colours.unmet} textAlign="right" fit="shrink" grow />
    </Row>
  </TickCard>
));
