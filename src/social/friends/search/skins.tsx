import { skin } from '../../../engine/skin/skin.ts';
import { fill } from '../../../ui/skins/look.ts';
import { factOf, LIST_PARTS, ROLE_PARTS } from '../pieces.tsx';
import type { ApplyFriendsItem } from './ApplyFriendsItem.ts';
import type { ApplyFriendsListView } from './ApplyFriendsListView.ts';
import type { SearchFriendsListView } from './SearchFriendsListView.ts';

const Fact = factOf<ApplyFriendsItem>();

export const FriendsSearchList = skin<SearchFriendsListView>(
  ({ Page, Group, Image, Row, Field, ComButton, ListBox }, { text }) => (
    <Page>
      <Group height={240}>
        <Image source="FFriends_Lookout_png" {...fill} />
        <Row gap={12} left={18} right={18} bottom={4} height={80}>
          <Field part="searchLabel" prompt={text(740690)} grow />
          <ComButton part="m_pSearchBtn" currentState="SYellow" text={text('friends.search')} />
        </Row>
      </Group>
      <ListBox part="box" parts={LIST_PARTS} empty={text('friends.nobodyFound')} emptyPicture="FFriends_Search_png" />
    </Page>
  ),
);

export const FriendsApplyList = skin<ApplyFriendsListView>(
  ({ Page, Banner, Title, ListBox, Actions, ComButton }, { text }) => (
    <Page>
      <Banner scene="Park" presenter="Friend" picture="FFriends_Invitation_png" pictureSize={92}>
        <Title text={text('friends.atTheDoor')} />
      </Banner>
      <ListBox
        part="box"
        parts={LIST_PARTS}
        empty={text('friends.noApplication')}
        emptyPicture="FFriends_Invitation_png"
      />
      <Actions paddingTop={0}>
        <ComButton part="DeleteAllApply" currentState="MBlue" text={text('friends.refuseAll')} />
      </Actions>
    </Page>
  ),
);

export const FriendApplyItemSkin = skin<ApplyFriendsItem>(({ PlayerRow, ComButton, Tag }, { text }) => (
  <PlayerRow
    gap={12}
    parts={ROLE_PARTS}
    below={[
      <Fact icon="FFriends_Shop_png" caption={740692} part="StoreNums" />,
      <Fact icon="FCommon_Cash_png" caption={740694} part="IncomeLabel" />,
    ]}
  >
    <ComButton part="DisAgreeBtn" currentState="SBlue" width={116} text={text(740703)} />
    <ComButton part="AgreeBtn" currentState="SYellow" width={116} text={text(740700)} />
    <ComButton part="ApplyBtn" currentState="SBlue" text={text(740695)} visible={false} />
    <Tag part="group_finished" colour="green" width={130} text={text(740612)} visible={false} />
  </PlayerRow>
));
