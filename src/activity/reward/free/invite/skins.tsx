import { piece, skin } from '../../../../engine/skin/skin.ts';
import { colours } from '../../../../ui/skins/look.ts';
import { onFoot, poster, RewardPlaces, rowEnd } from '../../../hub/pieces.tsx';
import { FriendRechargeItem } from './FriendRechargeItem.ts';
import type { FriendRechargeRewardView } from './FriendRechargeRewardView.ts';
import type { InvitePage } from './InvitePage.ts';
import type { InviteRow } from './InviteRow.ts';
import type { MyInviteItem } from './MyInviteItem.ts';

export const MyInviteViewSkin = skin<InvitePage<unknown>>(({ Page, Group, Image, Column, Rich, ListBox }, { text }) => (
  <Page>
    <Group {...poster}>
      <Image source="FFreeRewards_Invite_png" {...onFoot} />
      <Column left={24} width={390} verticalCenter={0}>
        <Rich part="lblTip" size={24} bold textColor={colours.white} />
      </Column>
    </Group>
    <ListBox part="list" empty={text('free.noSteps')} />
  </Page>
));

const Head = piece<object, InviteRow<unknown>>((_, { Row, Heading }) => (
  <Row>
    <Heading part="lblTitle" grow />
    <Heading part="lblProgress" textColor={colours.gold} />
  </Row>
));

const Foot = piece<object, InviteRow<unknown>>((_, { Row, ComButton }) => (
  <Row>
    <RewardPlaces count={4} />
    <ComButton part="btnAct" currentState="SBlue" width={rowEnd} />
  </Row>
));

export const MyInviteItemSkin = skin<MyInviteItem>(({ Card, Small, Countdown }) => (
  <Card column gap={6}>
    <Head />
    <Small part="lblNote" />
    <Foot />
    <Countdown part="cooldown" size={20} textColor={colours.soft} />
  </Card>
));

export const FriendRewardItemSkin = skin<InviteRow<unknown>>(({ Card, Row, Heading, Small }) => (
  <Card column gap={6}>
    <Row gap={8}>
      <Heading part="lblTitle" grow />
      <Small part="lblNote" />
      <Heading part="lblProgress" textColor={colours.gold} />
    </Row>
    <Foot />
  </Card>
));

export const FriendRechargeRewardViewSkin = skin<FriendRechargeRewardView>(
  ({ Page, Group, Image, Column, Heading, Title, Row, Stat, ListBox, Actions, ComButton }, { text }) => (
    <Page>
      <Group {...poster}>
        <Image source="FFreeRewards_Profit_png" {...onFoot} />
        <Column left={24} width={390} verticalCenter={0} gap={4}>
          <Heading part="lblHeading" textColor={colours.white} />
          <Title part="lblAmount" size={48} textColor={0xffe38a} />
        </Column>
      </Group>
      <Row>
        <Stat part="lbl_weekRecharge" caption={text('free.weekRecharge')} />
        <Stat part="lbl_allProfit" caption={text('free.allProfit')} />
      </Row>
      <ListBox
        part="list"
        rowClass={FriendRechargeItem}
        empty={text('free.noFriends')}
        emptyPicture="FFriends_Wave_png"
      />
      <Actions>
        <ComButton part="btnInvite" currentState="Blue" text={text(731023)} />
        <ComButton part="btnClaim" currentState="Yellow" text={text(731024)} />
      </Actions>
    </Page>
  ),
);

export const FriendsRechargeItemSkin = skin<FriendRechargeItem>(({ PlayerRow, Column, Small, Heading }, { text }) => (
  <PlayerRow parts={{ head: 'roleHead', name: 'lblName', detail: 'lblClan' }}>
    <Column width={170} gap={2}>
      <Small text={text(731025)} textAlign="right" />
      <Heading part="lblIncome" textAlign="right" textColor={colours.gold} />
    </Column>
  </PlayerRow>
));
