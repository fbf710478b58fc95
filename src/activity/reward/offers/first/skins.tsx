import { type Children, piece, skin } from '../../../../engine/skin/skin.ts';
import { colours, fill } from '../../../../ui/skins/look.ts';
import { OfferHead, offerWidth } from '../pieces.tsx';
import type { ActivityFrist } from './ActivityFrist.ts';

const GOLDEN = 0xffe08a;

const Slot = piece<{ icon: Children; children: Children }, ActivityFrist>(
  ({ icon, children }, { Card, Group, Column }) => (
    <Card well gap={18}>
      <Group width={200} height={132}>
        {icon}
      </Group>
      <Column grow gap={4}>
        {children}
      </Column>
    </Card>
  ),
);

export const Act_First = skin<ActivityFrist>(
  ({ Popup, Group, Column, Title, Countdown, Image, ItemIcon, Heading, Rich, Body, Actions, ComButton }, { text }) => (
    <Popup width={offerWidth}>
      <OfferHead picture="FOffers_First_png">
        <Title text={text('offers.firstTitle')} textColor={colours.white} />
        <Countdown part="lbl_limitTime2" wording={text(711027)} size={22} textColor={colours.white} />
        <Countdown part="lbl_limitTime3" wording={text(711028)} size={20} textColor={colours.white} />
      </OfferHead>
      <Group height={250}>
        <Image source="FOffers_Showroom_png" {...fill} />
        <Image part="slot1_icon_img" width={320} height={211} x={30} y={14} />
        <Column left={380} right={24} verticalCenter={0} gap={8}>
          <Title part="slot1_title_txt" textColor={GOLDEN} />
          <Rich part="slot1_desc_txt" size={24} bold textColor={colours.white} />
        </Column>
      </Group>
      <Slot icon={<ItemIcon part="slot2_icon" horizontalCenter={0} verticalCenter={0} />}>
        <Heading part="slot2_title_txt" />
        <Rich part="slot2_desc_txt" size={21} />
      </Slot>
      <Slot icon={<Image part="slot3_icon_img" width={120} height={120} horizontalCenter={0} verticalCenter={0} />}>
        <Heading part="slot3_title_txt" />
        <Body part="slot3_desc_txt" size={21} />
      </Slot>
      <Actions>
        <ComButton part="Btn_Com" currentState="Blue" />
      </Actions>
    </Popup>
  ),
);
