/*
 * Builds the four screens around finding, giving and joining a banquet, and the rows for three of
 * their lists; the rewards in the party tips have a skin from elsewhere. Classes ask for these
 * skins by name, so renaming an export means changing the string in the class as well. Row classes
 * are imported as values because the lists take them as `rowClass`, the views as types only. Parts
 * without a text here get theirs from the class.
 */
import { skin } from '../../engine/skin/skin.ts';
import { colours, fill, outlined } from '../../ui/skins/look.ts';
import { FamousBanquetCreateItem } from './FamousBanquetCreateItem.ts';
import type { FamousBanquetCreateView } from './FamousBanquetCreateView.ts';
import { FamousBanquetInviteItem } from './FamousBanquetInviteItem.ts';
import type { FamousBanquetInviteView } from './FamousBanquetInviteView.ts';
import { FamousBanquetJoinItem } from './FamousBanquetJoinItem.ts';
import type { FamousBanquetJoinView } from './FamousBanquetJoinView.ts';
import { FamousBanquetPartyTipsItem } from './FamousBanquetPartyTipsItem.ts';
import type { FamousBanquetPartyTipsView as PartyTips } from './FamousBanquetPartyTipsView.ts';

/**
 * Size of a card in the create list. Its inner parts are placed for these measures: the price
 * plate, 50 high and 14 from the bottom, begins at 122.
 */
const BANNER = { width: 658, height: 186 } as const;
/**
 * Lettering for text on a picture. The size of 22 is only a default: it holds for guests, time and
 * goal, while a `size` written after the spread replaces it, as with the 32 of the banquet's name.
 * Written before the spread, it would be lost.
 */
const onBanner = { ...outlined, strokeColor: 0x3d1630, size: 22 } as const;

/**
 * The bubble ends at 160 and the create button begins at 180, as it is 104 high and sits 16 above
 * the bottom of the 300-pixel poster. `img_create` names the whole group and not the picture in
 * it, so the view hides picture and wording with one switch and takes taps on both.
 */
export const FamousBanquetInviteViewSkin = skin<FamousBanquetInviteView>(
  ({ Page, Group, Image, Row, Label, Heading, Field, ListBox, ComButton }, { text }) => (
    <Page>
      <Group width={658} height={300}>
        <Image source="FB_Poster_png" {...fill} />
        <Group left={16} top={18} width={322} height={142}>
          <Image source="FCommon_Bubble_png" {...fill} />
          <Image source="FCommon_BubbleTail_png" x={320} y={84} rotation={-90} />
          <Heading text={text('banquet.intro')} size={25} lineSpacing={4} left={20} right={14} verticalCenter={0} />
        </Group>
        <Group part="img_create" left={16} bottom={16} width={322} height={104}>
          <Image source="FB_CreateBtn_png" {...fill} />
          <Label
            text={text('banquet.hold')}
            {...onBanner}
            size={29}
            stroke={5}
            left={98}
            right={14}
            verticalCenter={-2}
            textAlign="center"
            fit="shrink"
          />
        </Group>
      </Group>
      <Row>
        <Field part="searchLabel" grow />
        <ComButton part="m_pSearchBtn" currentState="MBlue" />
      </Row>
      <ListBox
        part="m_itemList"
        parts={{ line: 'lblEmpty' }}
        rowClass={FamousBanquetInviteItem}
        rowSpacing={6}
        empty={text('banquet.listEmpty')}
        emptyPicture="FCat_Plate_png"
      />
    </Page>
  ),
);

/**
 * The plate behind the row is given the name `img_BG`, through which the item marks the player's
 * own banquet. The type label has its stroke width here but gets its colour from the item, and the
 * button has no state here because the item picks it for each row.
 */
export const FamousBanquetInviteItemSkin = skin<FamousBanquetInviteItem>(
  ({ ListRow, RoleHead, Column, Heading, Body, Label, ComButton }) => (
    <ListRow well height={162} parts={{ plate: 'img_BG' }}>
      <RoleHead part="roleHead" scaleX={1} scaleY={1} />
      <Column grow gap={6}>
        <Heading part="lbl_name" size={23} fit="wrap" maxLines={2} lineSpacing={0} />
        <Body part="lbl_num" size={21} textColor={colours.soft} fit="shrink" />
        <Body part="lbl_time" size={21} textColor={colours.soft} fit="shrink" />
      </Column>
      <Column width={196} gap={6} horizontalAlign="center">
        <Label part="lbl_type" {...outlined} size={23} stroke={4} width={196} textAlign="center" fit="shrink" />
        <ComButton part="btn_join" />
      </Column>
    </ListRow>
  ),
);

/**
 * The list carries the choice and the button acts on it, so nothing else is needed here. The
 * button's look is fixed, its wording comes from the view.
 */
export const FamousBanquetCreateViewSkin = skin<FamousBanquetCreateView>(({ Page, ListBox, Actions, ComButton }) => (
  <Page>
    <ListBox isShort part="m_list" rowClass={FamousBanquetCreateItem} />
    <Actions>
      <ComButton part="btn_create" currentState="Yellow" />
    </Actions>
  </Page>
));

/**
 * `Group_PartyInfo` and `Group_Mask` fill the same space, and the item shows one of them at a
 * time. The help icon comes after both, so it lies above the veil and can be tapped on a locked
 * card too; moved before the mask, it would be covered. The frame for the chosen card stands last
 * and outside `ContentGroup`. It is hidden by default and turned on by the `selected` state alone,
 * without any code in the item.
 */
export const FamousBanquetCreateItemSkin = skin<FamousBanquetCreateItem>(
  ({ Group, Image, Label, Column, Row, Icon }) => (
    <Group {...BANNER}>
      <Group part="ContentGroup" {...fill}>
        <Image part="img_BG" {...fill} />
        <Label part="lbl_name" {...onBanner} size={32} stroke={5} left={24} top={18} width={400} fit="shrink" />
        <Group part="Group_PartyInfo" {...fill} touchThrough>
          <Column gap={4} left={24} top={70} width={330}>
            <Label part="lbl_people_num" {...onBanner} />
            <Label part="lbl_time" {...onBanner} />
            <Label part="lbl_target" {...onBanner} />
          </Column>
          <Group left={214} bottom={14} height={50} touchThrough>
            <Image source="FB_Price_png" {...fill} />
            <Row left={16} right={16} verticalCenter={0} gap={8}>
              <Label part="lbl_cost_title" size={20} textColor={colours.onYellow} />
              <Icon part="img_money" size={34} />
              <Label part="lbl_cost" size={26} bold textColor={colours.onYellow} />
            </Row>
          </Group>
        </Group>
        <Group part="Group_Mask" {...fill} touchThrough>
          <Image source="FB_Veil_png" {...fill} />
          <Icon source="img_lock_png" size={60} right={96} y={14} />
          <Label
            part="lbl_tips_1"
            {...onBanner}
            size={25}
            left={78}
            right={78}
            y={94}
            textAlign="center"
            fit="shrink"
          />
          <Label part="lbl_tips_2" {...onBanner} left={20} right={20} y={134} textAlign="center" />
        </Group>
        <Icon part="btn_tips" source="FCommon_Help_png" size={58} right={12} bottom={12} touchEnabled />
      </Group>
      <Image source="FB_Chosen_png" {...fill} visible={false} states={{ selected: { visible: true } }} />
    </Group>
  ),
);

/**
 * The list has a fixed height of 470, which holds three offers of 146, 438 together, with 32 left
 * over for the gaps. A taller row in the item's skin would need a new height here.
 */
export const FamousBanquetJoinViewSkin = skin<FamousBanquetJoinView>(
  ({ Popup, Group, Image, Row, Body, Icon, ListBox, Actions, ComButton }, { text }) => (
    <Popup>
      <Group height={216}>
        <Image source="FB_Welcome_png" {...fill} />
      </Group>
      <Row>
        <Body text={text('banquet.joinHint')} size={25} bold grow />
        <Icon part="btn_tips" source="FCommon_Help_png" size={60} touchEnabled />
      </Row>
      <ListBox part="m_list" rowClass={FamousBanquetJoinItem} height={470} />
      <Actions>
        <ComButton part="btn_join" currentState="Yellow" />
      </Actions>
    </Popup>
  ),
);

/**
 * The row is `selectable`, unlike that of the invite list, because the join view reads the
 * selected offer when its own button is tapped. The right column has a fixed width of 140, so the
 * price stays in line from row to row while the texts beside it take what is left.
 */
export const FamousBanquetJoinItemSkin = skin<FamousBanquetJoinItem>(
  ({ ListRow, Icon, Column, Row, Heading, Small, Body }) => (
    <ListRow well height={146} selectable gap={14}>
      <Icon part="img_joinType" size={126} />
      <Column grow gap={4}>
        <Heading part="lbl_name" fit="shrink" />
        <Body part="lbl_socialScore" size={21} textColor={colours.met} fit="shrink" />
        <Body part="lbl_atmosphere" size={21} textColor={colours.gold} fit="shrink" />
      </Column>
      <Column width={140} gap={6} horizontalAlign="center">
        <Small part="lbl_cost_title" />
        <Row gap={6}>
          <Icon part="img_money" size={34} />
          <Heading part="lbl_cost" />
        </Row>
      </Column>
    </ListRow>
  ),
);

/**
 * The view's own class already bears the name it asks its skin by, so the export carries the group
 * as a prefix and the type is imported as PartyTips. The button's text is set here, since the view
 * only attaches the tap.
 */
export const FamousBanquet_FamousBanquetPartyTipsView = skin<PartyTips>(
  ({ Popup, Banner, Body, ListBox, Actions, ComButton }, { text }) => (
    <Popup>
      <Banner scene="Feast" presenter="Hostess" picture="FB_Gifts_png" pictureSize={100}>
        <Body part="lbl_tips_1" size={25} />
      </Banner>
      <ListBox part="itemList" rowClass={FamousBanquetPartyTipsItem} tiles={3} height={230} />
      <Actions>
        <ComButton part="btn_OK" currentState="Yellow" text={text(711003)} />
      </Actions>
    </Popup>
  ),
);
