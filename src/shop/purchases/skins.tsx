import { skin } from '../../engine/skin/skin.ts';
import { colours, fill } from '../../ui/skins/look.ts';
import { TickCard, TickFoot } from '../choose/pieces.tsx';
import { ShopPurchaseItem } from './ShopPurchaseItem.ts';
import type { ShopPurchasesPanel } from './ShopPurchasesPanel.ts';

export const ShopPurchasesSkin = skin<ShopPurchasesPanel>(({ Page, Banner, Body, ListBox }, { text }) => (
  <Page gap={10}>
    <Banner scene="Store" presenter="Grocer" picture="FShop_Purchases_png" pictureSize={84}>
      <Body text={text('shopWork.purchasesIntro')} size={28} />
    </Banner>
    <ListBox part="list" rowClass={ShopPurchaseItem} tiles={2} empty={text(599382)} emptyPicture="FCat_Shop_png" />
    <TickFoot all={599359} next={599360} />
  </Page>
));

export const ShopPurchaseItemSkin = skin<ShopPurchaseItem>(
  ({ Group, Image, Row, Column, Meter, Icon, Small, Heading }, { text }) => (
    <TickCard
      gain="shop.stock"
      onLawn={
        <Column x={14} y={120} gap={2} horizontalAlign="left">
          <Small part="lblBarred" size={20} bold textColor={colours.unmet} stroke={4} strokeColor={colours.white} />
          <Group height={34}>
            <Image source="FCommon_Pill_png" {...fill} />
            <Row gap={5} left={12} right={12} top={0} bottom={2}>
              <Small text={text(599343)} size={20} />
              <Icon source="FCommon_Cash_png" size={24} />
              <Small part="base_price" size={21} bold textColor={colours.text} />
              <Small part="price_change" size={21} bold />
            </Row>
          </Group>
        </Column>
      }
    >
      <Row gap={6}>
        <Heading part="lblState" size={22} fit="shrink" grow />
        <Heading part="lblStock" size={22} />
      </Row>
      <Meter bare slim part="stock" colour="yellow" height={20} />
    </TickCard>
  ),
);
