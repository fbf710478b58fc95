/*
 * Lays out the pages, rows and popup of the koi event. A `part` names the field of the view or row
 * class that the piece fills, so both must change together. The classes ask for their skins by
 * name, mostly as a string, so renaming an export here means changing it there too. `Shore` and
 * `Fact` are shared by the gift and draw rows, and the lists name the row class they build.
 */
import type { Group } from '../../../../engine/display/Group.ts';
import type { Label } from '../../../../engine/kit/Label.ts';
import { type Children, piece, skin } from '../../../../engine/skin/skin.ts';
import { cast, colours, fill, sizes } from '../../../../ui/skins/look.ts';
import { Land } from '../../../hub/pieces.tsx';
import { EventHead, repeatableTaskSkin, tabBar } from '../shared/pieces.tsx';
import { CollectBlessingItem } from './CollectBlessingItem.ts';
import { CollectBlessingTab } from './CollectBlessingTab.ts';
import type { CollectBlessingView } from './CollectBlessingView.ts';
import { FancyCarpDrawItem } from './FancyCarpDrawItem.ts';
import type { FancyCarpDrawListView } from './FancyCarpDrawListView.ts';
import { FancyCarpDrawRankItem as RankItem } from './FancyCarpDrawRankItem.ts';
import type { FancyCarpDrawRoleItem } from './FancyCarpDrawRoleItem.ts';
import type { FancyCarpDrawView } from './FancyCarpDrawView.ts';
import { FancyCarpGiftItem } from './FancyCarpGiftItem.ts';
import type { FancyCarpGiftView } from './FancyCarpGiftView.ts';

/** The most rewards of one kind. */
const PLACES = 4;
/**
 * Handed to `cast` for the koi's name on the pond and in the popup, and for the two counts there.
 */
const WATER = 0x06405c;

/** To the minute, so they are long. */
const dates = { size: 20, textColor: colours.white, fit: 'shrink' } as const;

/**
 * The parts that `Shore` needs from its owner. They are the fields declared by `KoiItem`, so a row
 * that uses `Shore` should extend it.
 */
interface KoiParts {
  lblKoi: Label;
  lblWinners: Label;
  lblJoined: Label;
  koiRewards: Group;
}

/** What there is to know of a draw, line by line. */
const Fact = piece<{ icon: string; part: 'lblWinners' | 'lblJoined' | 'lblDrawnAt' }, Record<string, Label>>(
  ({ icon, part }, { Row, Icon, Small }) => (
    <Row gap={8}>
      <Icon source={icon} size={30} />
      <Small part={part} size={21} bold textColor={colours.white} fit="shrink" grow />
    </Row>
  ),
);

/** What may be won, in the light on the pond, and the koi that brings it. */
const Shore = piece<{ water: 'Shore' | 'Dusk'; children?: Children }, KoiParts>(
  ({ water, children }, { Group, Image, Column, Row, Heading, ActivityReItem }) => (
    <Group height={208}>
      <Image source={`FCollect_${water}_png`} {...fill} />
      <Column left={20} width={274} top={38} gap={4}>
        <Heading part="lblKoi" {...cast(WATER)} stroke={5} size={34} fit="shrink" />
        <Fact icon="FCollect_Crown_png" part="lblWinners" />
        <Fact icon="FCollect_People_png" part="lblJoined" />
        {children}
      </Column>
      <Row part="koiRewards" gap={8} left={322} verticalCenter={12}>
        {[0, 1, 2].map(() => (
          <ActivityReItem scaleX={1.1} scaleY={1.1} />
        ))}
      </Row>
    </Group>
  ),
);

/**
 * The four labels in the head are filled by `FancyCarpGiftView`, which hides the last two when
 * there are no prizes. The negative spacing lets neighbouring rows overlap by 8.
 */
export const FancyCarpGiftSkin = skin<FancyCarpGiftView>(({ Page, Rich, Small, ListBox }, { text }) => (
  <Page gap={0}>
    <EventHead
      source="FCollect_Koi_png"
      words={[
        <Rich part="lblTitle" size={26} bold textColor={colours.white} />,
        <Small part="lblPeriod" {...dates} />,
        <Small part="lblFirstDraw" {...dates} />,
        <Small part="lblKoiStart" {...dates} />,
      ]}
    />
    <ListBox part="gifts" rowClass={FancyCarpGiftItem} rowSpacing={-8} empty={text('collect.noGifts')} />
  </Page>
));

/** Above what may be won, in the pond; below it the gift that enters the draw, with its price in blessings. */
export const FancyCarpGiftItemSkin = skin<FancyCarpGiftItem>((tags, { text }) => {
  // The right column keeps a width of 216, the same as the button, and the left one takes what
  // remains. In the last row `lblEnter` and `entered` share one place: both grow, `entered` starts
  // hidden, and `dataChanged` shows just one of them.
  const { Card, Row, Column, Heading, Small, Body, Rich, Group, ComButton, ActivityReItem } = tags;
  return (
    <Column gap={6}>
      <Shore water="Shore">
        <Fact icon="FCollect_Clock_png" part="lblDrawnAt" />
      </Shore>
      <Card column gap={8}>
        <Row gap={14}>
          <Column grow gap={8}>
            <Heading part="lblGift" size={27} fit="shrink" />
            <Row part="giftRewards" gap={8}>
              {Array.from({ length: PLACES }, () => (
                <ActivityReItem scaleX={0.82} scaleY={0.82} />
              ))}
            </Row>
          </Column>
          <Column width={216} gap={10}>
            <Body part="lblBlessings" bold textAlign="center" fit="shrink" />
            <ComButton part="btnExchange" currentState="Yellow" text={text(734430)} width={216} />
          </Column>
        </Row>
        <Row gap={12} minHeight={28}>
          <Rich part="lblEnter" size={20} grow />
          <Group part="entered" height={28} visible={false} grow>
            <Body part="lblEntered" textColor={colours.met} />
          </Group>
          <Small part="lblTaken" size={20} />
        </Row>
      </Card>
    </Column>
  );
});

/**
 * The words keep to a column of 386, so that they end before the picture's tree. The list fills
 * the `Land` piece around it, which is why it is spread with `fill`.
 */
export const CollectBlessingSkin = skin<CollectBlessingView>(
  ({ Page, Row, Column, Heading, Small, Meter, List, ListBox }, { text }) => (
    <Page>
      <EventHead
        source="FCollect_Blessings_png"
        words={
          // The tree reaches in.
          <Row>
            <Column width={386} gap={8}>
              <Heading part="lblRebate" textColor={colours.white} />
              <Meter part="rebate" bare slim colour="yellow" />
              <Small part="lblRebateState" textColor={colours.white} />
              <Small part="lblPeriod" {...dates} />
            </Column>
          </Row>
        }
      />
      <List part="tabs" rowClass={CollectBlessingTab} {...tabBar} />
      <Land place="Pond">
        <ListBox part="tasks" rowClass={CollectBlessingItem} rowSpacing={0} empty={text('collect.noTasks')} {...fill} />
      </Land>
    </Page>
  ),
);

/**
 * The layout comes whole from the shared builder, so a change to the row itself belongs there and
 * would touch its other users.
 */
export const CollectBlessingItemSkin = repeatableTaskSkin('Pond');

/**
 * `lblKoiStart` may be empty, as the view leaves it so until a start time is known.
 */
export const FancyCarpDrawSkin = skin<FancyCarpDrawView>(({ Page, Heading, ListBox }, { text }) => (
  <Page gap={0}>
    <Heading part="lblKoiStart" size={28} textAlign="center" fit="wrap" />
    <ListBox part="draws" rowClass={FancyCarpDrawItem} rowSpacing={-8} empty={text('collect.noGifts')} />
  </Page>
));

/**
 * `Shore` gets no child here: the date of the draw stands in `lblState` instead. That label and
 * `lblCount` sit in the same row and are shown in turn. The count has a fixed box of 80 by 60 and
 * is open to touch, which gives a short number a larger place to tap. `winners` is empty here and
 * filled by the row class.
 */
export const FancyCarpDrawItemSkin = skin<FancyCarpDrawItem>(({ Card, Row, Tiles, Column, Icon, Heading, Body }) => (
  <Column gap={4}>
    <Shore water="Dusk" />
    <Card look="gold" column gap={6}>
      <Row gap={10}>
        <Icon source="FCollect_Crown_png" size={32} />
        <Heading part="lblCaption" size={sizes.body} textColor={colours.gold} />
        <Body part="lblState" fit="wrap" grow />
        <Body part="lblCount" bold underline touchEnabled width={80} height={60} verticalAlign="middle" />
      </Row>
      <Tiles part="winners" gap={10} horizontalAlign="left" />
    </Card>
  </Column>
));

/**
 * The fixed width keeps the tiles even whatever the length of a name: three of them with gaps of
 * 10 take 3 * 140 + 2 * 10 = 440.
 */
export const FancyCarpDrawRoleItemSkin = skin<FancyCarpDrawRoleItem>(({ Column, RoleHead, Small }) => (
  <Column width={140} gap={2}>
    <RoleHead part="head" scaleX={0.6} scaleY={0.6} />
    <Small part="lblServer" size={20} textAlign="center" fit="shrink" />
    <Small part="lblNick" size={20} textColor={colours.text} textAlign="center" fit="auto" />
  </Column>
));

/**
 * The upper 420 of the 1100 go to the prize, and the list comes below. The rewards are enlarged as
 * a row, so the gaps grow too: 8 becomes 12. There are `PLACES` slots here, while `Shore` has
 * three. For an empty list it uses the same words as a draw that nobody won.
 */
export const FancyCarpDrawRankSkin = skin<FancyCarpDrawListView>(
  ({ Popup, Group, Image, Row, Label, ListBox, ActivityReItem }, { text }) => (
    <Popup width={726} height={1100}>
      <Group height={420}>
        <Image source="FKoiPond_Prize_png" {...fill} />
        <Label part="lblKoi" {...cast(WATER)} stroke={7} size={46} left={20} right={20} top={14} textAlign="center" />
        <Row part="koiRewards" gap={8} scaleX={1.5} scaleY={1.5} horizontalCenter={0} verticalCenter={12}>
          {Array.from({ length: PLACES }, () => (
            <ActivityReItem />
          ))}
        </Row>
        <Row gap={40} horizontalCenter={0} bottom={16}>
          <Label part="lblWinners" {...cast(WATER)} size={26} />
          <Label part="lblJoined" {...cast(WATER)} size={26} />
        </Row>
      </Group>
      <ListBox part="list" rowClass={RankItem} empty={text(734482)} emptyPicture="FCat_Cup_png" />
    </Popup>
  ),
);

/**
 * The one export whose name has the folder in front; the row class asks for it as
 * `FancyCarpDrawRankItem` under `activity/DoubleEleven`. `lblNick` may take two lines because it
 * holds the company level besides the name, while the server's name shrinks to fit.
 */
export const DoubleEleven_FancyCarpDrawRankItem = skin<RankItem>(
  ({ ListRow, RankBadge, RoleHead, Column, Heading, Small, Body }) => (
    <ListRow height={152} gap={14}>
      <RankBadge part="rank" />
      <RoleHead part="head" scaleX={0.86} scaleY={0.86} />
      <Column grow gap={4}>
        <Heading part="lblNick" size={26} maxLines={2} />
        <Small part="lblServer" fit="shrink" />
      </Column>
      <Body part="lblSpent" width={160} bold textColor={colours.gold} textAlign="right" fit="wrap" />
    </ListRow>
  ),
);
