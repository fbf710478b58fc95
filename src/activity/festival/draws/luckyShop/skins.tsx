import { skin } from '../../../../engine/skin/skin.ts';
import { colours, fill, onPlate, outlined } from '../../../../ui/skins/look.ts';
import { onStage, PrizeStage } from '../../../awards/PrizeStage.tsx';
import { onFoot, onPoster } from '../../../hub/pieces.tsx';
import { GoodsPicture } from '../pieces.tsx';
import type { LuckyChangePanel } from './LuckyChangePanel.ts';
import { luckyCoin } from './luckyGoods.ts';
import { LuckyShopItem } from './LuckyShopItem.ts';
import type { LuckyShopView } from './LuckyShopView.ts';
import type { ScoreShopView } from './ScoreShopView.ts';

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
      <ListBox
        part="list"
        rowClass={LuckyShopItem}
        tiles={2}
        empty={text('lucky.empty')}
        emptyPicture="FCat_Shop_png"
      />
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
      <ListBox part="list" rowClass={LuckyShopItem} tiles={2} />
    </Page>
  ),
);

const picture = { width: 116, height: 116, horizontalCenter: 0 } as const;

export const LuckyShopItemSkin = skin<LuckyShopItem>(
  ({ ListRow, Row, Column, Group, Image, Label, Body, Cost }, { text }) => (
    <ListRow width={320} height={134} gap={6}>
      <GoodsPicture
        under={<Image part="img_frame" {...picture} />}
        over={
          <Group part="grp_bought" {...picture} visible={false}>
            <Image source="FLucky_Bought_png" {...fill} />
            <Label text={text('lucky.bought')} {...outlined} size={24} {...onPlate(4)} fit="shrink" />
          </Group>
        }
      />
      <Column grow gap={8}>
        <Body part="lbl_name" size={21} bold maxLines={2} fit="auto" />
        <Row>
          <Cost part="cost" />
        </Row>
      </Column>
    </ListRow>
  ),
);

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
