/*
 * Lays out the two gift box screens: the list with its four places and the window for one box.
 * Parts whose names end in a number are made by one shared piece, and the view reaches them by the
 * same names. Pictures of the boxes, counts and button looks are left for the panels to set,
 * because they depend on the box.
 */
import { piece, skin } from '../../../../engine/skin/skin.ts';
import { cast, colours, fill } from '../../../../ui/skins/look.ts';
import { PrizeStage } from '../../../awards/PrizeStage.tsx';
import { SceneHead } from '../../../hub/pieces.tsx';
import { offerWidth } from '../pieces.tsx';
import type { PreferentialGiftInfoView } from './PreferentialGiftInfoView.ts';
import type { BoxSlot, PreferentialGiftView } from './PreferentialGiftView.ts';

/**
 * One tint for each place, read with n - 1, so place 2 takes 0xffb680.
 */
const SPOTS = [0xff9fb4, 0xffb680, 0x9fd0ff, 0xffe07a];
const DEEP = 0x4a1c3c;

/**
 * The box picture spans 42 to 232, where the count line begins. Button and tick share the bottom
 * group because the view shows one or the other; the tick starts hidden so that it does not lie
 * under the button before the first drawing.
 */
const Place = piece<{ n: BoxSlot }, PreferentialGiftView>(({ n }, { Group, Image, Label, ComButton }) => (
  <Group part={`group${n}`} width={323} height={336}>
    <Image source="FOffers_Spot_png" tint={SPOTS[n - 1]} {...fill} />
    <Image part={`img_boxInfo${n}`} width={190} height={190} horizontalCenter={0} top={42} />
    <Label
      part={`lbl_title${n}`}
      {...cast(DEEP)}
      stroke={6}
      size={32}
      left={10}
      right={10}
      top={8}
      textAlign="center"
      fit="shrink"
    />
    <Label part={`lbl_limit${n}`} {...cast(DEEP)} size={22} left={8} right={8} top={232} textAlign="center" />
    <Group height={60} left={0} right={0} bottom={12}>
      <ComButton part={`cb_buy${n}`} currentState="SBlue" width={230} horizontalCenter={0} />
      <Image part={`img_hasGet${n}`} source="FActivityHub_Tick_png" horizontalCenter={0} visible={false} />
    </Group>
  </Group>
));

export const PreferentialGiftViewSkin = skin<PreferentialGiftView>(({ Popup, Image, Tiles, Title, Small }) => (
  <Popup width={offerWidth}>
    <SceneHead picture={<Image source="FOffers_Boxes_png" {...fill} />}>
      <Title part="lbl_tip1" size={30} textColor={colours.white} fit="shrink" />
      <Small part="lbl_tip2" textColor={colours.white} fit="shrink" />
    </SceneHead>
    <Tiles>
      <Place n={1} />
      <Place n={2} />
      <Place n={3} />
      <Place n={4} />
    </Tiles>
  </Popup>
));

/**
 * The row is at least as wide as the scroller, 504, so a few rewards sit centred, while a longer
 * row grows past it and can be scrolled. Vertical scrolling is off, which leaves paging to the
 * sides. The arrows stand outside the scroller and keep their place as it moves.
 */
export const PreferentialGift_PreferentialGiftInfoView = skin<PreferentialGiftInfoView>(
  ({ Popup, Heading, Row, Image, Scroller, Actions, ComButton }, { text }) => (
    <Popup>
      <PrizeStage place="parachute">
        <Image part="imgBox" width={230} height={230} horizontalCenter={0} top={8} />
      </PrizeStage>
      <Heading part="m_Tip" textAlign="center" />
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
