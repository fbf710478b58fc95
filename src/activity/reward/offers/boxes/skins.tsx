import { piece, skin } from '../../../../engine/skin/skin.ts';
import { colours } from '../../../../ui/skins/look.ts';
import { OfferHead, offerWidth } from '../pieces.tsx';
import type { PreferentialGiftInfoView } from './PreferentialGiftInfoView.ts';
import type { BoxSlot, PreferentialGiftView } from './PreferentialGiftView.ts';

const Place = piece<{ n: BoxSlot }, PreferentialGiftView>(
  ({ n }, { Card, Group, Image, Heading, Small, ComButton }) => (
    <Card part={`group${n}`} column gap={6} width={323}>
      <Heading part={`lbl_title${n}`} textAlign="center" />
      <Image part={`img_boxInfo${n}`} width={150} height={150} />
      <Small part={`lbl_limit${n}`} textAlign="center" />
      <Group height={60}>
        <ComButton part={`cb_buy${n}`} currentState="SBlue" width={190} horizontalCenter={0} />
        <Image part={`img_hasGet${n}`} source="FActivityHub_Tick_png" horizontalCenter={0} visible={false} />
      </Group>
    </Card>
  ),
);

export const PreferentialGiftViewSkin = skin<PreferentialGiftView>(({ Popup, Tiles, Title, Small }) => (
  <Popup width={offerWidth}>
    <OfferHead picture="FOffers_Boxes_png">
      <Title part="lbl_tip1" textColor={colours.white} />
      <Small part="lbl_tip2" textColor={colours.white} />
    </OfferHead>
    <Tiles>
      <Place n={1} />
      <Place n={2} />
      <Place n={3} />
      <Place n={4} />
    </Tiles>
  </Popup>
));

export const PreferentialGift_PreferentialGiftInfoView = skin<PreferentialGiftInfoView>(
  ({ Popup, Banner, Heading, Row, Image, Scroller, Actions, ComButton }, { text }) => (
    <Popup>
      <Banner scene="Fair" presenter="Hostess" parts={{ picture: 'imgBox' }} pictureSize={104}>
        <Heading part="m_Tip" />
      </Banner>
      <Row gap={4} horizontalAlign="center">
        <Image part="left_arrow" source="FBag_Left_png" />
        <Scroller part="scroller" width={504} height={216} verticalPolicy="off">
          <Row part="itemList" gap={6} minWidth={504} horizontalAlign="center" />
        </Scroller>
        <Image part="right_arrow" source="FBag_Right_png" />
      </Row>
      <Actions>
        <ComButton part="m_Get" currentState="Yellow" text={text(720251)} />
      </Actions>
    </Popup>
  ),
);
