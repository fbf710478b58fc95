import type { Group } from '../../../../engine/display/Group.ts';
import type { Label } from '../../../../engine/kit/Label.ts';
import { type Part, piece, skin } from '../../../../engine/skin/skin.ts';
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
const HALF = 290;
const [WATER, LAWN, JETTY] = [0x06405c, 0x1f5a1c, 0x4a2413];

/** To the minute, so they are long. */
const dates = { size: 20, textColor: colours.white, fit: 'shrink' } as const;

const Prizes = piece<object, { koiRewards: Group }>((_, { Tiles, ActivityReItem }) => (
  <Tiles part="koiRewards" gap={8} horizontalAlign="left">
    {Array.from({ length: PLACES }, () => (
      <ActivityReItem />
    ))}
  </Tiles>
));

/** What there is to know of a draw, line by line. */
const Figure = piece<{ icon: string; part: Part<FancyCarpGiftItem, Label> }, FancyCarpGiftItem>(
  ({ icon, part }, { Row, Icon, Body }) => (
    <Row gap={10}>
      <Icon source={icon} size={34} />
      <Body part={part} {...cast(WATER)} fit="shrink" grow />
    </Row>
  ),
);

export const FancyCarpGiftSkin = skin<FancyCarpGiftView>(({ Page, Rich, Small, ListBox }, { text }) => (
  <Page>
    <EventHead
      source="FCollect_Koi_png"
      words={[
        <Rich part="lblTitle" size={26} bold textColor={colours.white} />,
        <Small part="lblPeriod" {...dates} />,
        <Small part="lblFirstDraw" {...dates} />,
        <Small part="lblKoiStart" {...dates} />,
      ]}
    />
    <ListBox part="gifts" rowClass={FancyCarpGiftItem} empty={text('collect.noGifts')} />
  </Page>
));

/** What is known of a draw, on the jetty before its prizes. */
const Fact = piece<{ icon: string; part: Part<FancyCarpGiftItem, Label>; width: number }, FancyCarpGiftItem>(
  ({ icon, part, width }, { Row, Icon, Small }) => (
    <Row gap={6} width={width}>
      <Icon source={icon} size={36} />
      <Small part={part} size={20} {...cast(JETTY)} fit="shrink" grow />
    </Row>
  ),
);

/** What blessings buy stands on the bank, and what that may win in the pond. */
export const FancyCarpGiftItemSkin = skin<FancyCarpGiftItem>((tags, { text }) => {
  const { Card, Row, Column, Tiles, Heading, Small, Body, Rich, Group, Image, ComButton, ActivityReItem } = tags;
  return (
    <Column gap={0}>
      <Group minHeight={256}>
        <Image source="FCollect_Garden_png" {...fill} />
        <Column left={16} right={12} top={8} bottom={8} gap={0}>
          <Row verticalAlign="top" minHeight={188}>
            <Column width={HALF} gap={6}>
              <Heading part="lblGift" {...cast(LAWN)} stroke={5} size={30} fit="shrink" />
              <Tiles part="giftRewards" gap={8} horizontalAlign="left">
                {Array.from({ length: PLACES }, () => (
                  <ActivityReItem />
                ))}
              </Tiles>
            </Column>
            <Column grow gap={6} paddingLeft={20}>
              <Heading part="lblKoi" {...cast(WATER)} stroke={5} size={30} fit="shrink" />
              <Prizes />
            </Column>
          </Row>
          <Row gap={8} minHeight={52}>
            <Fact icon="FCollect_Crown_png" part="lblWinners" width={204} />
            <Fact icon="FCollect_People_png" part="lblJoined" width={172} />
            <Fact icon="FCollect_Clock_png" part="lblDrawnAt" width={238} />
          </Row>
        </Column>
      </Group>
      <Card>
        <Column grow gap={2}>
          <Row gap={12}>
            <Body part="lblBlessings" bold fit="shrink" width={196} />
            <Small part="lblTaken" fit="shrink" grow />
          </Row>
          <Rich part="lblEnter" size={20} />
          <Group part="entered" height={28} visible={false}>
            <Body part="lblEntered" textColor={colours.met} />
          </Group>
        </Column>
        <ComButton part="btnExchange" currentState="Yellow" text={text(734430)} width={210} />
      </Card>
    </Column>
  );
});

export const CollectBlessingSkin = skin<CollectBlessingView>(
  ({ Page, Row, Column, Heading, Small, Meter, List, ListBox }, { text }) => (
    <Page>
      <EventHead
        source="FCollect_Blessings_png"
        words={
          // Her arm with the lantern reaches in.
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
      <Land>
        <ListBox part="tasks" rowClass={CollectBlessingItem} rowSpacing={0} empty={text('collect.noTasks')} {...fill} />
      </Land>
    </Page>
  ),
);

export const CollectBlessingItemSkin = repeatableTaskSkin();

export const FancyCarpDrawSkin = skin<FancyCarpDrawView>(({ Page, Heading, ListBox }, { text }) => (
  <Page>
    <EventHead
      source="FCollect_Draw_png"
      words={<Heading part="lblKoiStart" size={28} textColor={colours.white} fit="wrap" />}
    />
    <ListBox part="draws" rowClass={FancyCarpDrawItem} empty={text('collect.noGifts')} />
  </Page>
));

export const FancyCarpDrawItemSkin = skin<FancyCarpDrawItem>(
  ({ Card, Group, Image, Row, Column, Icon, Heading, Body }) => (
    <Column gap={4}>
      <Group height={206}>
        <Image source="FCollect_Pool_png" {...fill} />
        <Column left={20} width={300} top={10} gap={8}>
          <Heading part="lblKoi" {...cast(WATER)} stroke={6} size={32} fit="shrink" />
          <Prizes />
        </Column>
        <Column left={340} right={14} bottom={26} gap={12}>
          <Figure icon="FCollect_People_png" part="lblJoined" />
          <Figure icon="FCollect_Fish_png" part="lblWinners" />
        </Column>
      </Group>
      <Card look="gold" column gap={6}>
        <Row gap={10}>
          <Icon source="FCollect_Crown_png" size={32} />
          <Heading part="lblCaption" size={sizes.body} textColor={colours.gold} />
          <Body part="lblState" fit="wrap" grow />
          <Body part="lblCount" bold underline touchEnabled width={80} height={60} verticalAlign="middle" />
        </Row>
        <Row part="winners" gap={10} />
      </Card>
    </Column>
  ),
);

export const FancyCarpDrawRoleItemSkin = skin<FancyCarpDrawRoleItem>(({ Column, RoleHead, Small }) => (
  <Column width={140} gap={2}>
    <RoleHead part="head" scaleX={0.6} scaleY={0.6} />
    <Small part="lblServer" size={20} textAlign="center" fit="shrink" />
    <Small part="lblNick" size={20} textColor={colours.text} textAlign="center" fit="auto" />
  </Column>
));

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

export const DoubleEleven_FancyCarpDrawRankItem = skin<RankItem>(
  ({ ListRow, RankBadge, RoleHead, Column, Heading, Small, Body }) => (
    <ListRow height={132} gap={12}>
      <RankBadge part="rank" />
      <RoleHead part="head" scaleX={0.7} scaleY={0.7} />
      <Column grow gap={4}>
        <Heading part="lblNick" size={23} maxLines={2} />
        <Small part="lblServer" fit="shrink" />
      </Column>
      <Body part="lblSpent" width={170} textColor={colours.gold} textAlign="right" fit="wrap" />
    </ListRow>
  ),
);
