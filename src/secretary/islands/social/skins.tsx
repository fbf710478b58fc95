/*
 * Lays out the pages, cards and rows of the social events. Each skin is typed by the view it
 * serves, and a `part` carries the name of a field of that view, so the two have to be renamed
 * together. Sizes, pictures and fixed words stand here, while the views fill in whatever changes.
 * Later children lie over earlier ones, which is why backgrounds come first. Where two layouts
 * differ only in a few values, a small function builds both.
 */
import { Rect } from '../../../engine/geometry.ts';
import { skin } from '../../../engine/skin/skin.ts';
import { cast, colours, fill, fillTab, outlined } from '../../../ui/skins/look.ts';
import type { SocialEventDinnerItem } from './SocialEventDinnerItem.ts';
import type { SocialEventDinnerView } from './SocialEventDinnerView.ts';
import type { SocialEventItem } from './SocialEventItem.ts';
import type { SocialEventMainView } from './SocialEventMainView.ts';
import type { SocialEventMeetingSelectSeatItem } from './SocialEventMeetingSelectSeatItem.ts';
import type { SocialEventMeetingSelectSeatPanel } from './SocialEventMeetingSelectSeatPanel.ts';
import type { SocialEventMeetingView } from './SocialEventMeetingView.ts';
import type { SocialEventSubBaseView } from './SocialEventSubBaseView.ts';
import type { SocialEventSubRankView } from './SocialEventSubRankView.ts';

/**
 * Shared by the event's row and the head of its page, so that the scene keeps its height from one
 * to the other.
 */
const SCENE_HEIGHT = 208;
/**
 * For secondary lines that lie on pictures.
 */
const PALE = 0xd5ecfa;
/** What costs nothing, on linen. */
const FREE = 0x0b7a2a;

/**
 * Holds nothing but the list; the view names the class that draws its rows.
 */
export const SocialEventMainViewSkin = skin<SocialEventMainView>(({ Page, ListBox }) => (
  <Page>
    <ListBox isShort part="events" />
  </Page>
));

/**
 * The shade and lock lie above the scene but below the column, so the name of a closed event stays
 * bright. The lock's group lets touches through, as a closed row must still take the tap that
 * tells the player it is not open.
 */
export const SocialEventItemSkin = skin<SocialEventItem>(({ Group, Image, Column, Icon, Title, Small, Rich }) => (
  <Group height={SCENE_HEIGHT}>
    <Group part="ContentGroup" {...fill}>
      <Image part="imgScene" {...fill} touchEnabled />
      <Group part="grpLock" {...fill} touchThrough>
        <Image source="FPlaza_Shade_png" {...fill} />
        <Icon source="img_lock_png" size={84} right={180} verticalCenter={0} />
      </Group>
      <Column gap={10} left={26} width={330} verticalCenter={0}>
        <Title part="lblName" textColor={colours.white} fit="shrink" />
        <Small part="lblBrings" textColor={PALE} />
        <Rich part="lblTime" size={22} bold textColor={colours.white} />
      </Column>
    </Group>
  </Group>
));

/**
 * The head is fixed, since this page serves the meeting alone; the view fills only the count of
 * meetings left and the two tickets.
 */
export const SocialEventMeetingViewSkin = skin<SocialEventMeetingView>((tags, { text }) => {
  const { Page, Group, Image, Row, Column, Card, Title, Heading, Body, Small, Rich, ComButton } = tags;
  // Builds the names of the parts from the kind: 'Vip' gives lblVipSeats, lblVipExp and btnVip.
  // They must match the fields of SocialEventMeetingView, and a changed kind would leave those
  // fields without a part.
  const ticket = (kind: 'Normal' | 'Vip', name: number) => (
    <Card look={kind === 'Vip' ? 'gold' : 'white'} column gap={14} width={323}>
      <Image source={`FPlaza_Ticket${kind}_png`} />
      <Heading part={`lbl${kind}Seats`} textAlign="center" />
      <Body part={`lbl${kind}Exp`} textColor={colours.met} textAlign="center" />
      <ComButton part={`btn${kind}`} currentState={kind === 'Vip' ? 'Yellow' : 'Blue'} text={text(name)} />
    </Card>
  );
  return (
    <Page height={630}>
      <Group height={SCENE_HEIGHT}>
        <Image source="SocialEventItem_1_jpg" {...fill} />
        <Column gap={10} left={26} width={330} verticalCenter={0}>
          <Title text={text(726601)} textColor={colours.white} fit="shrink" />
          <Small text={text(726671)} textColor={PALE} />
          <Rich part="lblLeft" size={22} bold textColor={colours.white} />
        </Column>
      </Group>
      <Row>{[ticket('Normal', 726660), ticket('Vip', 726663)]}</Row>
    </Page>
  );
});

/**
 * The minimum heights keep the hall in its place when a text changes length or the count goes
 * empty. The seats start at 216, below the upper part of the hall's picture, and end at 682 of its
 * 690. Their 466 has room for four rows of 116. btnConfirm and btnOk bear the same words but are
 * never shown together: the view swaps them when the meeting is over.
 */
export const SocialEventMeetingSelectSeatPanelSkin = skin<SocialEventMeetingSelectSeatPanel>(
  ({ Popup, Group, Image, Rich, ListBox, Actions, ComButton }, { text }) => (
    <Popup gap={10}>
      <Rich part="lblDescription" textAlign="center" minHeight={62} />
      <Group height={690}>
        <Image source="FPlaza_Hall_png" {...fill} />
        <ListBox part="seats" tiles={4} rowSpacing={0} left={10} right={10} top={216} height={466} />
      </Group>
      <Rich part="lblCount" bold textAlign="center" minHeight={32} />
      <Actions gap={16} paddingTop={0}>
        <ComButton part="btnRandom" currentState="Blue" text={text(726673)} />
        <ComButton part="btnConfirm" currentState="Yellow" text={text(726674)} />
        <ComButton part="btnOk" currentState="Yellow" text={text(726674)} />
      </Actions>
    </Popup>
  ),
);

/**
 * The effects play over the frame, and the prize lies over both. Only the frame takes touches; the
 * two groups above it let them through, or they would cover the seat. The halo of 110 and the icon
 * of 94 share a centre, so the halo stands out by 8 on each side.
 */
export const SocialEventMeetingSelectSeatItemSkin = skin<SocialEventMeetingSelectSeatItem>(
  ({ Group, Image, Label }) => (
    <Group width={136} height={116}>
      <Image part="imgFrame" horizontalCenter={0} verticalCenter={0} touchEnabled />
      <Group part="grpEffects" {...fill} touchThrough />
      <Group part="grpPrize" {...fill} touchThrough>
        <Image source="FCommon_Halo_png" width={110} height={110} horizontalCenter={0} verticalCenter={-4} />
        <Image part="imgPrize" width={94} height={94} horizontalCenter={0} verticalCenter={-4} />
        <Label part="lblCount" {...outlined} size={24} right={18} bottom={8} />
      </Group>
    </Group>
  ),
);

/**
 * The strip is as high as a card, 586, and its width of 643 has room for two cards of 281 with 81
 * to spare for a glimpse of others. The free space below it takes up what height is left, which
 * keeps the state and the buttons at the foot. btnOperate has no fixed words, unlike its two
 * neighbours.
 */
export const SocialEventDinnerViewSkin = skin<SocialEventDinnerView>((tags, { text }) => {
  const { Group, Image, Row, Column, Heading, Label, Small, Space, CardStrip, Actions, ComButton } = tags;
  return (
    <Group width={690} height={900}>
      <Image source="FPlaza_Ballroom_jpg" {...fillTab} />
      <Column gap={8} left={16} right={16} top={12} bottom={8}>
        <Label text={text('islands.chooseBanquet')} {...cast(0x5a0c28)} stroke={7} size={42} textAlign="center" />
        <Row horizontalAlign="center">
          <CardStrip part="cards" width={643} height={586} cardSpacing={0} arrowLift={50} />
        </Row>
        <Space />
        <Heading part="lblState" size={24} textColor={colours.onYellow} textAlign="center" />
        <Small part="lblFree" text={text('islands.freeChange')} bold textColor={FREE} textAlign="center" />
        <Actions gap={20} paddingTop={0}>
          <ComButton part="btnChange" currentState="Blue" text={text(726711)} />
          <ComButton part="btnJoin" currentState="Yellow" text={text(726710)} />
          <ComButton part="btnOperate" currentState="Yellow" />
        </Actions>
      </Column>
    </Group>
  );
});

/** Guests are seen through the window of their card. */
const WINDOW = new Rect(0, 0, 250, 340);

/**
 * The guest's picture is larger than the window and is cut by the mask: at 328 wide and x -39 it
 * overhangs the 250 by 39 on either side, so it stays in the middle. The table is drawn after the
 * guest and from y 310, so it covers the lower end of the window, which reaches down to 410.
 * grpFinished has its anchor in its middle, 65 of 130, so its x and y give the centre and any
 * scaling or turning goes about that point.
 */
export const SocialEventDinnerItemSkin = skin<SocialEventDinnerItem>(
  ({ Group, Image, Row, Column, Icon, Heading, Small, Rich }, { text }) => (
    <Group width={281} height={586}>
      <Image part="imgFrame" {...fill} touchEnabled />
      <Heading part="lblName" fit="shrink" textAlign="center" left={24} right={24} y={24} />
      <Group mask={WINDOW} x={15} y={70} width={251} height={340} touchThrough>
        <Image part="imgGuest" width={328} height={401} x={-39} y={-6} />
        <Image part="imgStranger" y={4} />
      </Group>
      <Image part="imgTable" x={15} y={310} />
      <Image source="FPlaza_Plate_png" left={15} right={15} y={409} height={154} />
      <Icon part="imgLock" source="img_lock_png" size={68} x={188} y={82} />
      <Image part="imgRunning" source="FPlaza_Running_png" x={166} y={84} />
      <Group part="grpFinished" x={206} y={344} width={130} height={130} anchorX={65} anchorY={65} touchThrough>
        <Image source="FPlaza_Finished_png" />
      </Group>
      <Column gap={3} left={28} right={26} y={420}>
        <Row>
          <Small part="lblTimeCaption" textColor={PALE} grow />
          <Heading part="lblTime" size={30} textColor={0x00ff00} />
        </Row>
        <Small text={text(726707)} textColor={PALE} />
        <Rich part="lblReward" size={25} bold lineSpacing={0} textColor={colours.white} />
      </Column>
    </Group>
  ),
);

/**
 * The whole ranking card takes the touch, not just its arrow, because the view listens on rowRank.
 * The scene and the name are the only other parts; the rest of the page is the same for every
 * event.
 */
export const SocialEventSubBaseViewSkin = skin<SocialEventSubBaseView>((tags, { text }) => {
  const { Page, Group, Image, Column, Card, Icon, Title, Heading, Body } = tags;
  return (
    <Page height={624}>
      <Group height={SCENE_HEIGHT}>
        <Image part="imgScene" {...fill} />
        <Column gap={10} left={26} width={330} verticalCenter={0}>
          <Title part="lblName" textColor={colours.white} />
          <Body text={text('islands.eventsBring')} textColor={PALE} />
        </Column>
      </Group>
      <Image source="FPlaza_Route_png" height={260} />
      <Card well part="rowRank" touchEnabled>
        <Icon source="FPlaza_Rank_png" size={92} />
        <Heading text={text('islands.ranking')} grow />
        <Icon source="FCommon_Go_png" size={44} />
      </Card>
    </Page>
  );
});

/**
 * Builds a page of one picture with a sentence in a bubble at its foot. There are no parts, so the
 * view has nothing to fill in. `line` is a key, looked up when the skin is built, and the heading
 * shrinks so that a long sentence keeps to its bubble.
 */
const withoutRanking = (scene: string, line: string) =>
  skin<SocialEventSubRankView>(({ Page, Group, Image, Heading }, { text }) => (
    <Page height={560}>
      <Group height={528}>
        <Image source={scene} {...fill} />
        <Group left={60} right={60} bottom={14} height={62}>
          <Image source="FCommon_Bubble_png" {...fill} />
          <Heading
            text={text(line)}
            size={28}
            textAlign="center"
            left={14}
            right={14}
            verticalCenter={0}
            fit="shrink"
          />
        </Group>
      </Group>
    </Page>
  ));

export const SocialEventSubRankViewSkin = withoutRanking('FPlaza_Winners_png', 'islands.noRanking');
export const SocialEventSubRankRewardViewSkin = withoutRanking('FPlaza_Wrapping_png', 'islands.noRankRewards');
