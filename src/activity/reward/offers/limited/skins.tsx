/*
 * Lays out the panel of limited gifts and one row of its list. The panel is a head with dates and
 * rules above the list, and the row puts name and prizes on the left, prices and button on the
 * right. Texts come from the two classes through the `part` names, save for the one shown when the
 * list is empty.
 */
import { skin } from '../../../../engine/skin/skin.ts';
import { cast, colours, fill, onPlate } from '../../../../ui/skins/look.ts';
import { OfferHead, offerWidth } from '../pieces.tsx';
import type { LimitTimeGift } from './LimitTimeGift.ts';
import { LimitTimeGiftItem } from './LimitTimeGiftItem.ts';

const [GOLDEN, DEEP] = [0xffe27a, 0x7a1024];
/**
 * The texts of the head lie on a picture, so all four share this colour.
 */
const onHead = { textColor: colours.white } as const;

/**
 * The popup has a fixed height, and the list is given none of its own here. With no gifts it shows
 * a text and a picture instead.
 */
export const LimitTimeGiftSkin = skin<LimitTimeGift>(({ Popup, Heading, Small, ListBox }, { text }) => (
  <Popup width={offerWidth} height={1100}>
    <OfferHead picture="FOffers_Limited_png">
      <Heading part="ActivityTimeText" {...onHead} />
      <Small part="ActivityTime" {...onHead} />
      <Heading part="ActivityContentText" {...onHead} />
      <Small part="ActivityContent" {...onHead} />
    </OfferHead>
    <ListBox part="m_listView" rowClass={LimitTimeGiftItem} empty={text('mall.empty')} emptyPicture="FCat_Shop_png" />
  </Popup>
));

/**
 * The row is 242 high, with the picture drawn first and so behind the rest. `group_item` starts
 * empty; its cells and its scale come from `showRewards`. The strike reaches 6 beyond the old
 * price on either side, as the label is inset by that much. Button and sold out sign are both 180
 * wide in the same corner, and the class shows one of them at a time. The sign has `touchEnabled`
 * because it answers taps itself.
 */
export const LimitTimeGiftItemSkin = skin<LimitTimeGiftItem>(
  ({ Group, Image, Row, Column, Label, Heading, ComButton }) => (
    <Group height={242}>
      <Image source="FOffers_Deal_png" {...fill} />
      <Label
        part="lbl_task_title"
        size={30}
        bold
        textColor={colours.onYellow}
        left={22}
        top={14}
        width={420}
        fit="shrink"
      />
      <Row part="group_item" gap={14} x={14} y={54} />
      <Label part="lbl_task_tip" size={23} bold textColor={colours.onYellow} left={22} bottom={18} />
      <Column right={22} width={164} top={14} gap={0}>
        <Group horizontalCenter={0}>
          <Label part="lbl_priceOri" size={25} bold textColor={colours.white} left={6} right={6} />
          <Image source="FMall_Strike_png" left={0} right={0} height={4} verticalCenter={1} tint={0x8a2030} />
        </Group>
        <Label part="lbl_priceText" size={21} bold textColor={colours.white} textAlign="center" />
        <Label
          part="lbl_priceNow"
          {...cast(DEEP)}
          stroke={6}
          size={40}
          textColor={GOLDEN}
          textAlign="center"
          fit="shrink"
        />
      </Column>
      <ComButton part="reward_btn" currentState="SBlue" width={180} right={14} bottom={20} />
      <Group part="group_over" width={180} height={56} right={14} bottom={22} visible={false} touchEnabled>
        <Image source="FActivityHub_Stamp_png" {...fill} />
        <Heading part="lbl_over" size={22} textColor={colours.quiet} {...onPlate(8)} fit="shrink" />
      </Group>
    </Group>
  ),
);
