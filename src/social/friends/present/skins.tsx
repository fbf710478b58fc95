/*
 * Lays out the present window and its rows. The `part` names tie the pieces to the fields which
 * `FriendPresent` and `FriendPresentItem` declare, so a name has to be changed in both places.
 */
import { skin } from '../../../engine/skin/skin.ts';
import { fill } from '../../../ui/skins/look.ts';
import { factOf } from '../pieces.tsx';
import type { FriendPresent } from './FriendPresent.ts';
import type { FriendPresentItem } from './FriendPresentItem.ts';

/**
 * Bound to the host class once, so that `part` is checked against the fields of `FriendPresent`.
 */
const Fact = factOf<FriendPresent>();

/**
 * The hint keeps 270 free on its right for the filter, which is 260 wide and placed on its own at
 * the end; moving or widening one calls for a look at the other. `height` stands after the spread
 * of `fill` and so overrides it.
 */
export const FriendPresentListSkin = skin<FriendPresent>(
  ({ Group, Page, Banner, Row, Icon, Heading, Small, ListBox, Actions, ComButton, SelectTag }, { text }) => (
    <Group width={690} height={900}>
      <Page {...fill} height={NaN}>
        <Banner board backdrop="FCounter_Presents_png" gap={6}>
          <Row gap={10}>
            <Icon part="Icon" size={84} />
            <Heading part="Name" size={25} maxLines={2} grow />
          </Row>
          <Fact icon="FCommon_PreIncome_png" caption={740713} part="PreIncome" />
          <Small part="Offline" fit="shrink" />
        </Banner>
        <Row height={62} paddingRight={270} paddingLeft={4}>
          <Small text={text('friends.presentHint')} grow />
        </Row>
        <ListBox
          part="box"
          parts={{ list: 'm_pListview', line: 'Message' }}
          empty={text('friends.nothingToGive')}
          emptyPicture="FCat_Box_png"
        />
        <Actions paddingTop={0}>
          <ComButton part="AllowBtn" currentState="MYellow" text={text(305155)} />
        </Actions>
      </Page>
      {/* Its list opens over the items. */}
      <SelectTag part="SelectTag" right={16} top={292} width={260} />
    </Group>
  ),
);

/**
 * `TimeSign` and `Time` are separate parts because the row hides both for items that don't expire.
 */
export const FriendPresentItemSkin = skin<FriendPresentItem>(
  ({ ListRow, ItemIcon, Column, Row, Heading, Small, Icon }) => (
    <ListRow well selectable>
      <ItemIcon part="ItemIcon" scaleX={0.95} scaleY={0.95} />
      <Column grow gap={4}>
        <Row>
          <Heading part="NameLabel" grow />
          <Heading part="LevelLabel" />
        </Row>
        <Small part="GoodsMsg" />
        <Row gap={6}>
          <Icon part="TimeSign" source="FCommon_TimeSign_png" size={28} />
          <Small part="Time" />
        </Row>
      </Column>
    </ListRow>
  ),
);
