import { skin } from '../../engine/skin/skin.ts';
import { colours, fill, outlined } from '../../ui/skins/look.ts';
import type { DetailTip, ShopDetailsGroup, ShopDetailsPanel, ShopDetailsRow } from './ShopDetailsPanel.ts';
import type { ShopProfitRatePanel } from './ShopProfitRatePanel.ts';

export const ShopDetailsSkin = skin<ShopDetailsPanel>(({ Page, Scroll }) => (
  <Page>
    <Scroll part="scroller" parts={{ content: 'm_pGroup' }} gap={8} />
  </Page>
));

export const ShopDetailsItemViewSkin = skin<ShopDetailsGroup>(({ Card, Row, Tiles, Heading, Title, Icon, Space }) => (
  <Card well column gap={10}>
    <Row gap={20} paddingLeft={10} grow>
      <Heading part="TitleLabel" size={30} {...outlined} touchEnabled />
      <Space />
      <Title part="TotalValueLabel" size={44} {...outlined} textColor={0xffe27a} />
      <Icon part="tipIcon" size={68} touchEnabled />
    </Row>
    <Tiles part="contentGroup" gap={10} horizontalAlign="left" />
  </Card>
));

/** Two stand side by side. */
export const ShopDetailsItemSkin = skin<ShopDetailsRow>(
  ({ Group, FrameImage, Row, Body, Small, Heading, Icon, Line }) => (
    <Group width={306} height={88}>
      <FrameImage source="FCommon_Inset_png" {...fill} />
      <Body part="ItemTitleLabel" size={22} left={14} right={44} top={8} fit="shrink" />
      <Icon part="tipIcon" source="FCommon_Help_png" size={26} right={12} top={10} alpha={0.55} />
      <Line part="splitImg" left={14} right={14} top={38} alpha={0.35} />
      <Row left={14} right={14} top={42} height={42}>
        <Heading part="ItemValueLabel" size={32} grow />
        <Small part="ItemAddLabel" bold />
      </Row>
    </Group>
  ),
);

export const DetailTipSkin = skin<DetailTip>(({ Group, Image, Body }) => (
  <Group>
    <Image source="FShop_TipPlate_png" {...fill} />
    <Body part="label" textColor={colours.white} left={18} right={18} top={12} bottom={12} />
  </Group>
));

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
