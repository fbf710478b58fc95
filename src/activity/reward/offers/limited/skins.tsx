import { skin } from '../../../../engine/skin/skin.ts';
import { colours, fill } from '../../../../ui/skins/look.ts';
import { rowEnd } from '../../../hub/pieces.tsx';
import { OfferHead, offerWidth } from '../pieces.tsx';
import type { LimitTimeGift } from './LimitTimeGift.ts';
import { LimitTimeGiftItem } from './LimitTimeGiftItem.ts';

const onHead = { textColor: colours.white } as const;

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

export const LimitTimeGiftItemSkin = skin<LimitTimeGiftItem>(
  ({ ListRow, Column, Row, Group, Image, Heading, Body, Small, Space, ComButton }) => (
    <ListRow column gap={6}>
      <Row gap={10}>
        <Heading part="lbl_task_title" grow />
        <Small part="lbl_task_tip" bold textColor={colours.text} />
      </Row>
      <Group height={120}>
        <Image source="FOffers_Shelf_png" {...fill} />
        <Row part="group_item" gap={14} horizontalCenter={0} y={5} scaleX={1.25} scaleY={1.25} />
      </Group>
      <Row gap={8}>
        <Small part="lbl_priceText" />
        <Heading part="lbl_priceNow" size={42} textColor={colours.gold} />
        <Group>
          <Body part="lbl_priceOri" left={5} right={5} textColor={colours.quiet} />
          <Image source="FMall_Strike_png" left={0} right={0} height={3} verticalCenter={0} />
        </Group>
        <Space />
        <ComButton part="reward_btn" currentState="SBlue" width={rowEnd + 20} />
        <Group part="group_over" width={rowEnd + 20} height={56} visible={false} touchEnabled>
          <Image source="FActivityHub_Stamp_png" {...fill} />
          <Column left={8} right={8} verticalCenter={0}>
            <Heading part="lbl_over" size={22} textColor={colours.quiet} textAlign="center" fit="shrink" />
          </Column>
        </Group>
      </Row>
    </ListRow>
  ),
);
