/*
 * Lays out the shop purchases page and the row that its list repeats. The page hands
 * `ShopPurchaseItem` to the list as the row class, and the second skin is typed to that same
 * class. Elements with a `part` have no text of their own here, while the fixed captions are
 * written in place.
 */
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
    <ListBox part="list" rowClass={ShopPurchaseItem} rowSpacing={2} empty={text(599382)} emptyPicture="FCat_Shop_png" />
    <TickFoot all={599359} next={599360} />
  </Page>
));

/**
 * A long state line shrinks to fit beside the stock figure. `price_change` is given no colour
 * here, unlike the price and the barred label next to it.
 */
export const ShopPurchaseItemSkin = skin<ShopPurchaseItem>(
  ({ Row, Column, Meter, Icon, Small, Heading, Space }, { text }) => (
    <TickCard gain="shop.stock">
      <Column left={230} right={18} y={90} gap={4}>
        <Row gap={6}>
          <Heading part="lblState" size={25} fit="shrink" grow />
          <Heading part="lblStock" size={27} />
        </Row>
        <Meter bare slim part="stock" colour="yellow" height={22} />
        <Row gap={5}>
          <Small text={text(599343)} size={22} />
          <Icon source="FCommon_Cash_png" size={26} />
          <Small part="base_price" size={23} bold textColor={colours.text} />
          <Small part="price_change" size={23} bold />
          <Space />
          <Small part="lblBarred" size={21} bold textColor={colours.unmet} />
        </Row>
      </Column>
    </TickCard>
  ),
);
