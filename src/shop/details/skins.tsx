/*
 * Lays out the popups that take a shop's figures apart, with the bills, rows and tip bubble that
 * go into them. Each skin is typed by the class it dresses, and `part` names the member of that
 * class which an element becomes. Captions that stay the same are written here through `text`;
 * parts without words or a source are left for the class to fill.
 */
import { skin } from '../../engine/skin/skin.ts';
import { colours, fill, outlined } from '../../ui/skins/look.ts';
import type { DetailTip, ShopDetailsGroup, ShopDetailsPanel, ShopDetailsRow } from './ShopDetailsPanel.ts';
import type { ShopProfitRatePanel } from './ShopProfitRatePanel.ts';

/**
 * The scroller's content is a part of its own, `m_pGroup`, so the panel can fill it without
 * reaching through the scroller.
 */
export const ShopDetailsSkin = skin<ShopDetailsPanel>(({ Page, Scroll }) => (
  <Page>
    <Scroll part="scroller" parts={{ content: 'm_pGroup' }} gap={8} />
  </Page>
));

/** A bill that adds up to the figure on its head, beside a large picture of what it is about. */
export const ShopDetailsItemViewSkin = skin<ShopDetailsGroup>(({ Card, Row, Column, Heading, Title, Icon, Space }) => (
  <Card well column gap={8}>
    <Row gap={20} paddingLeft={10} paddingRight={10} grow>
      <Heading part="TitleLabel" size={30} {...outlined} touchEnabled />
      <Space />
      <Title part="TotalValueLabel" size={46} {...outlined} textColor={0xffe27a} />
    </Row>
    <Row gap={16} paddingRight={6}>
      <Column part="contentGroup" gap={0} grow />
      <Icon part="tipIcon" size={172} touchEnabled />
    </Row>
  </Card>
));

/**
 * The row ends 2 above the bottom to leave room for the dividing line. Only the title grows and
 * shrinks, so a long one gives way to the numbers beside it.
 */
export const ShopDetailsItemSkin = skin<ShopDetailsRow>(({ Group, Row, Body, Small, Heading, Icon, Line }) => (
  <Group height={52}>
    <Row gap={8} left={8} right={4} top={0} bottom={2}>
      <Body part="ItemTitleLabel" size={23} fit="shrink" grow />
      <Small part="ItemAddLabel" bold />
      <Heading part="ItemValueLabel" size={30} />
      <Icon part="tipIcon" source="FCommon_Help_png" size={24} alpha={0.45} />
    </Row>
    <Line part="splitImg" left={8} right={4} bottom={0} alpha={0.35} />
  </Group>
));

/**
 * The plate comes first so that the words are drawn over it.
 */
export const DetailTipSkin = skin<DetailTip>(({ Group, Image, Body }) => (
  <Group>
    <Image source="FShop_TipPlate_png" {...fill} />
    <Body part="label" textColor={colours.white} left={18} right={18} top={12} bottom={12} />
  </Group>
));

/**
 * Income stands large on the banner, and the three costs that are set against it follow as lines
 * of their own.
 */
export const ShopProfitRateSkin = skin<ShopProfitRatePanel>(({ Popup, Banner, Title, Body, Stat, Small }, { text }) => (
  <Popup gap={10}>
    <Banner scene="Market" presenter="Shopkeeper" picture="FCommon_PreIncome_png" pictureSize={100}>
      <Body text={text('shopIncome')} size={26} />
      <Title part="shop_income" textColor={colours.met} size={52} />
    </Banner>
    <Stat part="shop_cost" icon="FShop_Stock_png" caption={text('shopCost')} />
    <Stat part="staff_salary" icon="FShop_Salary_png" caption={text('shopSalaries')} />
    <Stat part="shop_maintain" icon="FShop_Upkeep_png" caption={text('shopUpkeep')} />
    <Small text={text('shop.marginNote')} textAlign="center" />
  </Popup>
));
