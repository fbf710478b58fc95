import { type Children, piece, skin } from '../../../../engine/skin/skin.ts';
import { cast, colours, fill } from '../../../../ui/skins/look.ts';
import { RoadStop, Land, besideTray, SceneHead } from '../../../hub/pieces.tsx';
import { FriendRechargeItem } from './FriendRechargeItem.ts';
import type { FriendRechargeRewardView } from './FriendRechargeRewardView.ts';
import type { InvitePage } from './InvitePage.ts';
import type { InviteRow } from './InviteRow.ts';
import type { MyInviteItem } from './MyInviteItem.ts';

const LEAF = 0x0c4a2a;

export const MyInviteViewSkin = skin<InvitePage<unknown>>(({ Page, Image, Rich, ListBox }, { text }) => (
  <Page>
    <SceneHead picture={<Image source="FFreeRewards_Invite_png" {...fill} />}>
      <Rich part="lblTip" size={26} bold textColor={colours.white} lineSpacing={-2} />
    </SceneHead>
    <Land>
      <ListBox part="list" rowSpacing={0} empty={text('free.noSteps')} {...fill} />
    </Land>
  </Page>
));

/** A step: its prizes, and beside them how it is reached. */
const Step = piece<{ children?: Children }, InviteRow<unknown>>(
  ({ children }, { Row, Body, Heading, Small, ComButton }) => (
    <RoadStop
      words={[
        <Body part="lblTitle" size={22} bold textAlign="center" />,
        <Row gap={8} horizontalAlign="center">
          <Small part="lblNote" textAlign="center" />
          <Heading part="lblProgress" size={24} textColor={colours.gold} />
        </Row>,
      ]}
    >
      <ComButton part="btnAct" currentState="SBlue" width={besideTray} />
      {children}
    </RoadStop>
  ),
);

export const MyInviteItemSkin = skin<MyInviteItem>(({ Countdown }) => (
  <Step>
    <Countdown part="cooldown" size={20} textColor={colours.soft} textAlign="center" />
  </Step>
));

export const FriendRewardItemSkin = skin<InviteRow<unknown>>(() => <Step />);

export const FriendRechargeRewardViewSkin = skin<FriendRechargeRewardView>(
  ({ Page, Group, Image, Label, Row, Stat, ListBox, Actions, ComButton }, { text }) => (
    <Page>
      <Group height={330}>
        <Image source="FFreeRewards_Profit_png" {...fill} />
        <Label
          part="lblHeading"
          {...cast(LEAF)}
          stroke={5}
          size={30}
          left={16}
          right={16}
          top={10}
          textAlign="center"
        />
        <Label
          part="lblAmount"
          {...cast(LEAF)}
          stroke={9}
          size={92}
          textColor={0xffe27a}
          left={16}
          right={16}
          bottom={8}
          textAlign="center"
        />
      </Group>
      <Row horizontalAlign="center">
        <Stat part="lbl_weekRecharge" caption={text('free.weekRecharge')} />
        <Stat part="lbl_allProfit" caption={text('free.allProfit')} />
      </Row>
      <ListBox
        part="list"
        rowClass={FriendRechargeItem}
        empty={text('free.noFriends')}
        emptyPicture="FCat_Balloon_png"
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
