import { skin } from '../../../engine/skin/skin.ts';
import { fill } from '../../../ui/skins/look.ts';
import { factOf, LIST_PARTS } from '../pieces.tsx';
import type { ApplyFriendsItem } from './ApplyFriendsItem.ts';
import type { ApplyFriendsListView } from './ApplyFriendsListView.ts';
import type { SearchFriendsListView } from './SearchFriendsListView.ts';

const Fact = factOf<ApplyFriendsItem>();

export const FriendsSearchList = skin<SearchFriendsListView>(
  ({ Page, Group, Image, Row, Field, ComButton, ListBox }, { text }) => (
    <Page room="FRoom_Portrait_png">
      <Group height={366}>
        <Image source="FFriends_Lookout_png" {...fill} />
        <Row gap={12} left={18} right={18} bottom={4} height={80}>
          <Field part="searchLabel" prompt={text(740690)} grow />
          <ComButton part="m_pSearchBtn" currentState="SYellow" text={text('friends.search')} />
        </Row>
      </Group>
      <ListBox
        inRoom="light"
        part="box"
        parts={LIST_PARTS}
        tiles={2}
        empty={text('friends.nobodyFound')}
        emptyPicture="FCat_Glass_png"
      />
    </Page>
  ),
);

export const FriendsApplyList = skin<ApplyFriendsListView>(
  ({ Page, Banner, Title, ListBox, Actions, ComButton }, { text }) => (
    <Page room="FRoom_Portrait_png">
      <Banner board backdrop="FCounter_Friends_png">
        <Title text={text('friends.atTheDoor')} textAlign="center" />
      </Banner>
      <ListBox
        inRoom="light"
        part="box"
        parts={LIST_PARTS}
        tiles={2}
        empty={text('friends.noApplication')}
        emptyPicture="FCat_Mailbox_png"
      />
      <Actions paddingTop={0}>
        <ComButton part="DeleteAllApply" currentState="MBlue" text={text('friends.refuseAll')} />
      </Actions>
    </Page>
  ),
);

/** A visiting card. */
export const FriendApplyItemSkin = skin<ApplyFriendsItem>(
  ({ Group, Image, RoleHead, Row, Column, Heading, ComButton, Tag }, { text }) => (
    <Group width={324} height={248}>
      <Group part="ContentGroup" {...fill}>
        <Image source="FCommon_ListItemBg_png" {...fill} />
        <Row left={14} right={12} top={14} gap={10}>
          <RoleHead part="roleHead" scaleX={0.86} scaleY={0.86} />
          <Column grow gap={0}>
            <Heading part="Name" size={24} lineSpacing={-4} maxLines={3} fit="wrap" />
            <Fact icon="FFriends_Shop_png" caption={740692} part="StoreNums" />
          </Column>
        </Row>
        <Column left={16} right={12} top={132}>
          <Fact icon="FCommon_Cash_png" caption={740694} part="IncomeLabel" />
        </Column>
        <Row horizontalCenter={0} bottom={16} height={64} gap={10}>
          <ComButton part="DisAgreeBtn" currentState="SBlue" width={140} text={text(740703)} />
          <ComButton part="AgreeBtn" currentState="SYellow" width={140} text={text(740700)} />
          <ComButton part="ApplyBtn" currentState="SBlue" width={180} text={text(740695)} visible={false} />
          <Tag part="group_finished" colour="green" width={180} text={text(740612)} visible={false} />
        </Row>
      </Group>
    </Group>
  ),
);
