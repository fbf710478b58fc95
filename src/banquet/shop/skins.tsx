/*
 * Lays out the social point shop, the tile for one of its offers and the ranking popup. Each part
 * name equals a field that the matching class declares or a group inside the layout; the classes
 * write the changing texts, pictures and figures, while fixed words are set here. The lists create
 * their rows from the item classes named in rowClass, so those classes are imported as values and
 * the views as types only.
 */
import { skin } from '../../engine/skin/skin.ts';
import { colours, fill, outlined } from '../../ui/skins/look.ts';
import { FamousBanquetExchangeItem } from './FamousBanquetExchangeItem.ts';
import type { FamousBanquetExchangeView } from './FamousBanquetExchangeView.ts';
import { FamousBanquetRankItem } from './FamousBanquetRankItem.ts';
import { FamousBanquetRankRewardItem } from './FamousBanquetRankRewardItem.ts';
import type { FamousBanquetRankView } from './FamousBanquetRankView.ts';

/**
 * For labels that lie on a picture. It is spread before a label's own attributes, so these win:
 * lbl_score ends up with a stroke of 6 and not 4.
 */
const onPoster = { ...outlined, strokeColor: 0x3d1630, stroke: 4 } as const;

/**
 * The poster reaches 16 beyond its group at the left, right and top. With a height of 256 from -16
 * it ends at 240, level with the group's lower edge, so the list below is not covered. The score
 * and the time are filled by the view, and the list shows its own words and picture while there
 * are no offers.
 */
export const FamousBanquetExchangeViewSkin = skin<FamousBanquetExchangeView>(
  ({ Page, Group, Image, Column, Row, Icon, Label, ListBox, Actions, ComButton }, { text }) => (
    <Page>
      <Group width={658} height={240}>
        <Image source="FB_ShopPoster_png" left={-16} right={-16} top={-16} height={256} />
        <Column left={14} width={260} verticalCenter={-8} gap={8}>
          <Label text={text(725194)} {...onPoster} size={26} />
          <Row gap={8}>
            <Icon source="FB_SocialPoint_png" size={52} />
            <Label part="lbl_score" {...onPoster} size={58} stroke={6} textColor={0xffe27a} />
          </Row>
          <Row gap={8}>
            <Icon source="FB_Clock_png" size={30} />
            <Label part="lbl_time" {...onPoster} size={23} />
          </Row>
        </Column>
      </Group>
      <ListBox
        isShort
        part="list_exchange"
        rowClass={FamousBanquetExchangeItem}
        tiles={4}
        rowSpacing={10}
        empty={text('banquet.shopEmpty')}
        emptyPicture="FCat_Box_png"
      />
      <Label text={text('banquet.shopHint')} size={20} textColor={colours.soft} textAlign="center" />
      <Actions paddingTop={0}>
        <ComButton part="btn_refresh" currentState="Blue" text={text('banquet.shopMore')} />
      </Actions>
    </Page>
  ),
);

/**
 * The heights fit together and should be changed together. In a tile of 232 the name runs from 118
 * to 172, which leaves 54 for it; the price plate runs from 178 to 224, and the row with icon and
 * price sits in its middle, from 183 to 219. The item class hides img_point and rewrites lbl_cost
 * once the offer is taken.
 */
export const FamousBanquetExchangeItemSkin = skin<FamousBanquetExchangeItem>(({ Group, Image, Icon, Label, Row }) => (
  <Group width={154} height={232}>
    <Group part="ContentGroup" {...fill}>
      <Image source="FB_Goods_png" {...fill} />
      <Icon part="img_item" size={106} horizontalCenter={0} y={8} />
      <Label part="lbl_num" {...outlined} size={28} right={16} y={82} />
      <Label
        part="lbl_name"
        size={20}
        bold
        textColor={colours.text}
        left={6}
        right={6}
        top={118}
        bottom={60}
        textAlign="center"
        verticalAlign="middle"
        fit="auto"
      />
      <Image source="FB_Price_png" left={8} right={8} bottom={8} height={46} />
      <Row horizontalCenter={0} bottom={13} height={36} gap={6}>
        <Icon part="img_point" source="FB_SocialPoint_Icon_png" size={34} />
        <Label part="lbl_cost" size={23} bold textColor={colours.onYellow} />
      </Row>
    </Group>
  </Group>
));

/**
 * The small board with the player's own rank shares a group with the podium and comes after it, so
 * that it lies on top. Below, the meter and its two headings share one group: the headings stand
 * at the left and right edges and the meter starts at 38, beneath both. The reward list has a
 * fixed height of 196, while the ranking is given none.
 */
export const FamousBanquetRankViewSkin = skin<FamousBanquetRankView>(
  ({ Popup, Row, Group, Image, Icon, Label, Meter, Heading, Podium, ListBox }, { text }) => (
    <Popup width={726} height={1190} gap={10}>
      <Group>
        <Podium part="podium" scene="Gala" />
        <Group x={12} y={12} width={176} height={82}>
          <Image source="FRank_Board_png" {...fill} />
          <Label
            text={text('banquet.ownRank')}
            {...onPoster}
            size={22}
            left={8}
            right={8}
            top={8}
            textAlign="center"
            fit="shrink"
          />
          <Label
            part="lbl_rank"
            {...onPoster}
            size={36}
            textColor={0xffe27a}
            left={8}
            right={8}
            top={34}
            textAlign="center"
          />
        </Group>
      </Group>
      <Row gap={14}>
        <Icon source="FB_Atmosphere_png" size={70} />
        <Group grow height={66}>
          <Heading text={text(725303)} size={24} left={2} y={0} />
          <Heading part="lbl_atmosphere" size={24} textColor={colours.gold} right={2} y={0} />
          <Meter part="m_progress" bare slim colour="yellow" left={0} right={0} y={38} />
        </Group>
      </Row>
      <Heading text={text('banquet.gifts')} size={23} textAlign="center" />
      <ListBox part="list_reward" rowClass={FamousBanquetRankRewardItem} tiles={3} height={196} />
      <ListBox part="list_rank" rowClass={FamousBanquetRankItem} empty={text('banquet.guests')} />
    </Popup>
  ),
);
