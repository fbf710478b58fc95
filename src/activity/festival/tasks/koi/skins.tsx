import type { Group } from '../../../../engine/display/Group.ts';
import { piece, skin } from '../../../../engine/skin/skin.ts';
import { colours } from '../../../../ui/skins/look.ts';
import { rowEnd } from '../../../hub/pieces.tsx';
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

/** So many icons fit beside each other in half a row. */
const PLACES = 4;

/** To the minute, so they are long. */
const dates = { size: 18, textColor: colours.white, fit: 'shrink' } as const;

/** The places of one of two kinds of rewards in a row. */
const Prizes = piece<{ count?: number }, { koiRewards: Group }>(({ count = PLACES }, { Row, ActivityReItem }) => (
  <Row part="koiRewards" gap={8} grow>
    {Array.from({ length: count }, () => (
      <ActivityReItem />
    ))}
  </Row>
));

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

export const FancyCarpGiftItemSkin = skin<FancyCarpGiftItem>(
  ({ Card, Row, Column, Heading, Small, Body, Rich, Group, ComButton, Icon, Line, ActivityReItem }, { text }) => (
    <Card column gap={8}>
      <Row>
        <Heading part="lblGift" grow />
        <Small part="lblJoined" textAlign="right" />
      </Row>
      <Row>
        <Row part="giftRewards" gap={8} grow>
          {Array.from({ length: PLACES }, () => (
            <ActivityReItem />
          ))}
        </Row>
        <Column width={170} gap={4}>
          <Body part="lblBlessings" textAlign="center" fit="shrink" />
          <ComButton part="btnExchange" currentState="SYellow" text={text(734430)} width={rowEnd} />
          <Small part="lblTaken" textAlign="center" fit="shrink" />
        </Column>
      </Row>
      <Rich part="lblEnter" size={20} textColor={colours.soft} />
      <Group part="entered" height={30} visible={false}>
        <Body part="lblEntered" bold textColor={colours.met} />
      </Group>
      <Line />
      <Row>
        <Icon source="FCollect_Fish_png" size={48} />
        <Heading part="lblKoi" textColor={colours.gold} grow />
        <Column width={250} gap={2}>
          <Small part="lblWinners" textAlign="right" />
          <Small part="lblDrawnAt" textAlign="right" />
        </Column>
      </Row>
      <Prizes />
    </Card>
  ),
);

export const CollectBlessingSkin = skin<CollectBlessingView>(
  ({ Page, Heading, Small, Meter, List, ListBox }, { text }) => (
    <Page>
      <EventHead
        source="FCollect_Blessings_png"
        words={[
          <Heading part="lblRebate" textColor={colours.white} />,
          <Meter part="rebate" bare slim colour="yellow" />,
          <Small part="lblRebateState" textColor={colours.white} />,
          <Small part="lblPeriod" {...dates} />,
        ]}
      />
      <List part="tabs" rowClass={CollectBlessingTab} {...tabBar} />
      <ListBox part="tasks" rowClass={CollectBlessingItem} empty={text('collect.noTasks')} />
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

export const FancyCarpDrawItemSkin = skin<FancyCarpDrawItem>(({ Card, Row, Column, Heading, Small, Body, Line }) => (
  <Card column gap={8}>
    <Row>
      <Heading part="lblKoi" textColor={colours.gold} grow />
      <Column width={250} gap={2}>
        <Small part="lblJoined" textAlign="right" />
        <Small part="lblWinners" textAlign="right" />
      </Column>
    </Row>
    <Prizes />
    <Line />
    <Row>
      <Small part="lblCaption" grow />
      <Body
        part="lblCount"
        bold
        underline
        touchEnabled
        width={80}
        height={60}
        textAlign="center"
        verticalAlign="middle"
      />
    </Row>
    <Row part="winners" gap={10} />
    <Body part="lblState" fit="wrap" />
  </Card>
));

export const FancyCarpDrawRoleItemSkin = skin<FancyCarpDrawRoleItem>(({ Column, RoleHead, Small }) => (
  <Column width={140} gap={2}>
    <RoleHead part="head" scaleX={0.6} scaleY={0.6} />
    <Small part="lblServer" size={17} textAlign="center" fit="shrink" />
    <Small part="lblNick" size={18} textColor={colours.text} textAlign="center" fit="auto" />
  </Column>
));

export const FancyCarpDrawRankSkin = skin<FancyCarpDrawListView>(
  ({ Popup, Row, Column, Title, Small, ListBox }, { text }) => (
    <Popup width={726} height={1000}>
      <Row>
        <Title part="lblKoi" textColor={colours.gold} grow />
        <Column width={250} gap={2}>
          <Small part="lblWinners" textAlign="right" />
          <Small part="lblJoined" textAlign="right" />
        </Column>
      </Row>
      <Row>
        <Prizes />
      </Row>
      <ListBox part="list" rowClass={RankItem} empty={text(734482)} />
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
