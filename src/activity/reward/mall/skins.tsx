import type { VipStanding } from '../../../company/vip/VipStanding.ts';
import { type Bound, type Children, piece, skin } from '../../../engine/skin/skin.ts';
import { lumo } from '../../../lumo.ts';
import { colours, fill, inTheEvening, onPlate, outlined } from '../../../ui/skins/look.ts';
import type { ItemList } from './ItemList.ts';
import type { MallBuyTool } from './MallBuyTool.ts';
import type { MallCounter } from './MallCounter.ts';
import type { MallLimitBuyTool } from './MallLimitBuyTool.ts';
import { MallLimitTimeItem } from './MallLimitTimeItem.ts';
import type { MallLimitTimePanel } from './MallLimitTimePanel.ts';
import { MallTools } from './MallTools.ts';
import type { Recharge } from './Recharge.ts';
import { RechargeItem } from './RechargeItem.ts';
import type { SelectCardBox } from './SelectCardBox.ts';

const PAGE_HEIGHT = 960;
const GOLDEN = 0xffe08a;

const ShopFront = piece<{ picture: string; title: Bound<string>; children?: Children }, object>(
  ({ picture, title, children }, { Group, Image, Column, Title }) => (
    <Group height={112}>
      <Image source={picture} {...fill} />
      <Column left={26} right={190} verticalCenter={16} gap={0}>
        <Title text={title} textColor={GOLDEN} />
        {children}
      </Column>
    </Group>
  ),
);

// ── The shelves ──

const SHELF = { tiles: 2, rowSpacing: 10 } as const;

export const ItemListSkin = skin<ItemList>(({ Page, Body, ListBox }, { text }) => (
  <Page height={PAGE_HEIGHT}>
    <ShopFront picture="FMall_Front_png" title={text('mall.welcome')}>
      <Body text={text('mall.slogan')} size={21} textColor={colours.white} />
    </ShopFront>
    <ListBox part="goods" rowClass={MallTools} {...SHELF} empty={text('mall.empty')} emptyPicture="FCat_Shop_png" />
  </Page>
));

/** One place of a shelf: the thing itself, its price on a tag, and below that what it is. */
const Niche = piece<{ ground: string; icon: Children; price: Children; corner: Children; children: Children }, object>(
  ({ ground, icon, price, corner, children }, { Group, Image, Column, Row }) => (
    <Group width={322} height={400}>
      <Image source={ground} {...fill} />
      {icon}
      {corner}
      <Group horizontalCenter={0} top={165} height={52}>
        <Image source="FMall_Tag_png" {...fill} />
        <Row left={14} right={16} verticalCenter={-3} gap={6}>
          {price}
        </Row>
      </Group>
      <Column left={16} right={16} top={216} bottom={13} gap={0}>
        {children}
      </Column>
    </Group>
  ),
);

const onShelf = { scaleX: 1.32, scaleY: 1.32, horizontalCenter: 0, top: 10 } as const;
const onTag = { ...outlined, stroke: 4, strokeColor: 0x8a2030, size: 34 } as const;
const inCorner = { size: 20, bold: true, textColor: colours.text } as const;

export const MallToolsSkin = skin<MallTools>(
  ({ Column, Row, Icon, ItemIcon, Heading, Label, Small, Rich, Tag, Space, ComButton }, { text, data }) => (
    <Niche
      ground="FMall_Niche_png"
      icon={<ItemIcon part="item_icon" {...onShelf} />}
      corner={
        <Row left={14} right={14} top={12}>
          <Icon source={data((goods) => goods.tab_left)} size={56} />
          <Space />
          <Tag
            colour="red"
            text={data((goods) => goods.tab_label ?? '')}
            visible={data((goods) => !!goods.tab_label)}
          />
        </Row>
      }
      price={[<Icon source={data((goods) => goods.gold_icon)} size={34} />, <Label part="lblPrice" {...onTag} />]}
    >
      <Heading text={data((goods) => goods.tool_name)} size={26} textAlign="center" fit="shrink" />
      <Rich
        text={data((goods) => goods.tool_describe)}
        size={20}
        lineSpacing={0}
        textColor={colours.soft}
        textAlign="center"
      />
      <Space />
      <Small part="lblLimit" {...inCorner} textAlign="center" />
      <Column horizontalAlign="center" paddingTop={6}>
        <ComButton part="btnBuy" currentState="SYellow" text={text(740011)} width={200} />
      </Column>
    </Niche>
  ),
);

// ── The counter ──

const Counter = piece<{ children?: Children }, MallCounter<unknown>>(({ children }, tags, { text }) => {
  const { Group, Image, Column, Row, Icon, Title, Heading, Rich, ItemIcon, SelectProgress } = tags;
  const { Actions, ComButton } = tags;
  return (
    <Column gap={14}>
      <Group minHeight={196}>
        <Image source="FMall_Counter_png" {...fill} />
        <ItemIcon part="item_icon" scaleX={1.16} scaleY={1.16} x={36} y={16} />
        <Column left={206} right={20} top={16} bottom={60}>
          <Title part="lbl_tool_name" recolour={inTheEvening} />
          <Rich part="lbl_tool_describe" recolour={inTheEvening} size={22} />
        </Column>
      </Group>
      <Group height={128}>
        <SelectProgress part="sp_select_num" horizontalCenter={0} bottom={0} />
      </Group>
      {children}
      <Group height={72}>
        <Image source="FMall_Total_png" {...fill} />
        <Row left={28} right={28} verticalCenter={0} gap={8}>
          <Heading text={text('mall.total')} textColor={colours.white} grow />
          <Icon part="img_gold_buy" size={46} />
          <Heading part="lbl_gold_price" size={30} />
        </Row>
      </Group>
      <Actions>
        <ComButton part="cb_gold_buy" currentState="Yellow" text={text(740008)} />
      </Actions>
    </Column>
  );
});

/** The personal war's shop sells over this counter too. */
export const MallBuyToolSkin = skin<MallBuyTool>(({ Popup }) => (
  <Popup>
    <Counter />
  </Popup>
));

export const MallLimitBuyToolSkin = skin<MallLimitBuyTool>(({ Popup, Column }) => (
  <Popup>
    <Counter>
      <Column part="cards" gap={8} />
    </Counter>
  </Popup>
));

export const SelectCardBoxSkin = skin<SelectCardBox>(({ Group, Row, CheckBox, Icon, Body }) => (
  <Group height={50}>
    <Row left={12} right={12} verticalCenter={0} gap={10}>
      <CheckBox part="checkBox" />
      <Icon part="imgCard" size={50} />
      <Body part="lblCard" fit="shrink" grow />
    </Row>
  </Group>
));

// ── The limited shop ──

const Sale = piece<object, MallLimitTimePanel>((_, { Column, Rich, ListBox }, { text }) => (
  <Column grow gap={12}>
    <ShopFront picture="FMall_Sale_png" title={text('mall.sale')}>
      <Rich part="lblTime" size={21} textColor={colours.white} />
    </ShopFront>
    <ListBox
      part="goods"
      rowClass={MallLimitTimeItem}
      {...SHELF}
      empty={text('mall.empty')}
      emptyPicture="FCat_Shop_png"
    />
  </Column>
));

export const MallLimitTimePanelSkin = skin<MallLimitTimePanel>(({ Page }) => (
  <Page height={PAGE_HEIGHT}>
    <Sale />
  </Page>
));

export const MallLimitTimePopupSkin = skin<MallLimitTimePanel>(({ Popup }) => (
  <Popup width={726} height={PAGE_HEIGHT + 140}>
    <Sale />
  </Popup>
));

export const MallLimitTimeItemSkin = skin<MallLimitTimeItem>(
  ({ Column, Group, Image, Icon, ItemIcon, Label, Heading, Small, Rich, Space, ComButton }) => (
    <Niche
      ground="FMall_NicheSale_png"
      icon={<ItemIcon part="item_icon" {...onShelf} />}
      corner={null}
      price={[
        <Icon part="imgMoney" size={34} />,
        <Label part="lblPrice" {...onTag} />,
        <Group>
          <Label part="lblFormer" size={24} bold textColor={0xffd9de} left={4} right={4} />
          <Image source="FMall_Strike_png" left={0} right={0} height={4} verticalCenter={0} tint={0x8a2030} />
        </Group>,
      ]}
    >
      <Heading part="lblName" size={26} textAlign="center" fit="shrink" />
      <Rich part="lblDescription" size={20} lineSpacing={0} textColor={colours.soft} textAlign="center" />
      <Space />
      <Small part="lblLimit" {...inCorner} textAlign="center" />
      <Column horizontalAlign="center" paddingTop={6}>
        <ComButton part="btnBuy" currentState="SYellow" width={200} />
      </Column>
    </Niche>
  ),
);

// ── Gold ──

/** Lower than on the VIP page, to which it leads, to leave the room to the list. */
const VipStrip = skin<VipStanding>(({ Group, Image, Row, Column, Icon, Title, Body, Card, Meter }, { text }) => (
  <Group height={176}>
    <Image source="FMall_Vip_png" {...fill} />
    <Row left={10} right={18} verticalCenter={0} gap={10}>
      <Group width={178} height={170}>
        <Image source="FMainRole_VIP_Crest_png" {...fill} />
        <Row part="group_VipLv" gap={-8} horizontalCenter={0} verticalCenter={15}>
          <Image part="imgTens" width={50} height={70} />
          <Image part="imgOnes" width={50} height={70} />
        </Row>
      </Group>
      <Column grow gap={8}>
        <Row gap={16}>
          <Title part="lblLevel" size={40} textColor={GOLDEN} />
          <Column grow gap={2}>
            <Body part="lbl_CurAdd" size={22} bold textColor={colours.white} />
            <Row part="group_NextAdd" gap={6}>
              <Body text={text(119608)} size={22} textColor={0xd9d0f7} />
              <Body part="lbl_NextAdd" size={22} bold textColor={GOLDEN} />
            </Row>
          </Column>
          <Icon source="FCommon_Go_png" size={40} />
        </Row>
        <Card>
          <Meter part="m_pProgress" bare grow colour="yellow" caption={text('vip.points')} />
        </Card>
      </Column>
    </Row>
  </Group>
));

export const RechargeSkin = skin<Recharge>(({ Page, VipStanding, Group, Image, Rich, ListBox }, { text }) => (
  <Page height={PAGE_HEIGHT}>
    <VipStanding part="group_vip" skin={VipStrip} />
    <Group grow>
      <ListBox
        part="list_RechargeItem"
        rowClass={RechargeItem}
        {...SHELF}
        empty={text('mall.empty')}
        emptyPicture="FCat_Shop_png"
        {...fill}
      />
      <Group part="DescInfo" visible={false}>
        <Image part="Desc_img0" source="FMall_Bubble_png" />
        <Rich part="ContentLabel" {...onPlate(8)} size={20} />
      </Group>
    </Group>
  </Page>
));

/** The ground under each heap of gold, from the smallest to the largest. */
const GROUNDS = [0x6cc4f5, 0x63d6a0, 0x6f9cf7, 0xb48cf7, 0xff8aa6, 0xffb92e];
const cast = { ...outlined, stroke: 5, strokeColor: 0x6b3206 } as const;

/** All six stand on the counter at once: heap and sum first, the price below. */
export const RechargeItemSkin = skin<RechargeItem>(
  ({ Group, Column, Image, FrameImage, Icon, Label, Heading, Small, ComButton }, { data }) => (
    <Group width={324} height={242}>
      <FrameImage source="FCommon_ListItemBg_png" {...fill} />
      <Image
        source="FMall_Offer_png"
        left={6}
        right={6}
        top={6}
        height={156}
        tint={data(({ item_order }) => GROUNDS[(item_order - 1) % GROUNDS.length])}
      />
      <Icon source={data((offer) => offer.icon)} size={140} left={6} top={24} />
      <Column left={148} right={12} top={50} gap={0}>
        <Label
          text={data((offer) => lumo.Utils.currencyForamt(offer.item_gold))}
          size={48}
          {...cast}
          textAlign="center"
          fit="shrink"
        />
        <Label
          text={data((offer) => offer.lbl_gift_gold)}
          size={32}
          {...cast}
          textColor={0xfff08a}
          textAlign="center"
          fit="shrink"
        />
      </Column>
      <Group part="banner" right={6} top={6} height={40}>
        <Image source={data((offer) => offer.img_tab_right)} {...fill} />
        <Label
          part="lblBanner"
          text={data((offer) => offer.lbl_tab_right)}
          {...outlined}
          stroke={0}
          size={20}
          fit="shrink"
          textAlign="center"
          left={12}
          verticalCenter={0}
        />
        <Image part="imgTip" source="FMall_Tip_png" right={-4} verticalCenter={0} />
      </Group>
      <Column left={16} width={138} bottom={16} gap={0}>
        <Heading text={data((offer) => offer.name)} size={24} fit="shrink" />
        <Small text={data((offer) => offer.describe)} size={22} fit="shrink" />
      </Column>
      <ComButton
        part="btnPrice"
        currentState="SYellow"
        text={data((offer) => offer.item_price)}
        width={152}
        right={12}
        bottom={14}
      />
    </Group>
  ),
);
