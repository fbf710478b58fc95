import { type Bound, piece, skin } from '../../../../engine/skin/skin.ts';
import type { ListBox } from '../../../../ui/pieces/ListBox.tsx';
import { colours, fill, onPlate, outlined } from '../../../../ui/skins/look.ts';
import { onStage, PrizeStage } from '../../../awards/PrizeStage.tsx';
import { onFoot, onPoster } from '../../../hub/pieces.tsx';
import type { LuckyChangePanel } from './LuckyChangePanel.ts';
import { luckyCoin, type LuckyEntry, PLACES } from './luckyGoods.ts';
import { LuckyShopItem } from './LuckyShopItem.ts';
import type { LuckyShopView } from './LuckyShopView.ts';
import type { ScoreShopView } from './ScoreShopView.ts';

/** How high the cupboard is whose goods are always as many. */
const CUPBOARD = 564;
const INSIDE = { left: 13, right: 13, top: 11, bottom: 13 } as const;

/** A cupboard that the goods fill place by place. */
const Shelves = piece<{ empty?: Bound<string>; isShort?: boolean }, { list: ListBox<LuckyEntry> }>(
  ({ empty, isShort = false }, { Group, Image, ListBox }) => (
    <Group {...(isShort ? { height: CUPBOARD } : { grow: true })}>
      <Image source="FLucky_Cabinet_png" {...fill} />
      {/* Below the last goods the shelves go on, on a high screen. */}
      {!isShort && <Image source="FLucky_FreeBay_png" tile {...INSIDE} />}
      <ListBox
        part="list"
        isShort={isShort}
        rowClass={LuckyShopItem}
        tiles={PLACES}
        rowSpacing={0}
        inRoom="dark"
        {...INSIDE}
        {...(empty ? { empty } : {})}
        emptyPicture="FCat_Shop_png"
      />
    </Group>
  ),
);

export const LuckyShopSkin = skin<LuckyShopView>(
  ({ Page, Group, Image, Column, Title, Rich, Countdown, ListBox, Actions, ComButton }, { text }) => (
    <Page>
      <Group width={658} height={200}>
        <Image source="FLucky_Shop_png" {...onFoot} />
        <Column left={24} width={370} verticalCenter={0} gap={10}>
          <Title text={text('lucky.shopTitle')} {...onPoster} />
          <Countdown part="lbl_time" {...onPoster} size={22} />
        </Column>
        <Image part="btn_help" source="FLucky_Help_png" width={64} height={64} right={194} top={8} touchEnabled />
        <Group part="grp_help" left={20} right={84} top={12} height={120} visible={false} touchEnabled={false}>
          <Image source="FLucky_Tip_png" {...fill} />
          <Rich text={text(724404)} size={20} textColor={colours.white} left={16} right={16} verticalCenter={0} />
        </Group>
      </Group>
      <Shelves isShort empty={text('lucky.empty')} />
      <Actions>
        <ComButton part="btn_refresh" currentState="Yellow" text={text('lucky.redraw')} width={320} />
      </Actions>
    </Page>
  ),
);

export const StoreShopSkin = skin<ScoreShopView>(
  ({ Page, Group, Image, Column, Row, Title, Icon, Label, ListBox }, { text }) => (
    <Page>
      <Group width={658} height={200}>
        <Image source="FLucky_Exchange_png" {...onFoot} />
        <Column left={24} width={370} verticalCenter={0} gap={10}>
          <Title text={text('lucky.swapTitle')} {...onPoster} />
          <Row gap={10}>
            <Icon source={luckyCoin} size={46} />
            <Label part="lbl_coins" {...onPoster} size={34} />
          </Row>
        </Column>
      </Group>
      <Shelves />
    </Page>
  ),
);

export const LuckyShopItemSkin = skin<LuckyShopItem>(({ Group, Image, ItemIcon, Label, Body, Cost }, { text }) => (
  <Group width={158} height={268}>
    <Image part="img_bay" source="FLucky_Bay_png" />
    <Group part="ContentGroup" {...fill}>
      <Image part="img_frame" horizontalCenter={0} y={16} />
      <ItemIcon part="item_icon" scaleX={1.14} scaleY={1.14} horizontalCenter={0} y={0} />
      <Label part="label_num" {...outlined} size={28} left={20} right={20} y={94} textAlign="right" fit="shrink" />
      <Body
        part="lbl_name"
        size={20}
        bold
        left={17}
        right={17}
        y={176}
        height={46}
        lineSpacing={0}
        textAlign="center"
        verticalAlign="middle"
        maxLines={2}
        fit="auto"
      />
      <Cost part="cost" left={16} right={16} y={220} height={34} />
      <Group part="grp_bought" left={8} right={8} y={8} height={120} visible={false}>
        <Image source="FLucky_Bought_png" {...fill} />
        <Label text={text('lucky.bought')} {...outlined} size={24} {...onPlate(4)} fit="shrink" />
      </Group>
    </Group>
  </Group>
));

export const LuckyChangePanelSkin = skin<LuckyChangePanel>(
  ({ Popup, ItemIcon, Row, Title, Rich, Actions, ComButton }, { text }) => (
    <Popup>
      <PrizeStage place="claw">
        <ItemIcon part="item_icon" {...onStage} />
      </PrizeStage>
      <Row gap={10} horizontalAlign="center">
        <Title part="lbl_name" />
        <Title part="lbl_num" textColor={colours.gold} />
      </Row>
      <Rich part="lbl_desc" textAlign="center" />
      <Actions>
        <ComButton part="btn_buy" currentState="Yellow" text={text('lucky.buy')} width={300} />
      </Actions>
    </Popup>
  ),
);
