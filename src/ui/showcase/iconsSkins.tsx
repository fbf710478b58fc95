/*
 * Lays out the page of icons, heads, posts and conditions. Heads and posts are placed here and
 * only filled by the view, while the group for icons stays empty until the view adds them.
 */
import { skin } from '../../engine/skin/skin.ts';
import type { IconsView } from './IconsView.ts';
import { popupFrame } from '../skins/look.ts';

/**
 * `IconsView` takes the three heads and three posts by index, so their number and order matter.
 * The icons flow into five columns from the top, but what follows has a fixed y and does not give
 * way to more rows.
 */
export const IconsViewSkin = skin<IconsView>(
  ({ Group, Image, RoleHead, LocationTip, UpgradeCom, UpgradeLeftPosition, PopUpComponent }) => (
    <Group width={710} height={1250}>
      <Image {...popupFrame} />
      <Group part="uIcons" layout="tile" columns={5} gap={4} horizontalCenter={0} top={104} />
      <Group part="uHeads" layout="row" gap={6} x={24} y={514}>
        <RoleHead />
        <RoleHead />
        <RoleHead />
      </Group>
      <LocationTip part="uPlace" x={436} y={548} />
      <Group part="uPosts" layout="row" gap={14} horizontalCenter={0} y={660}>
        <UpgradeLeftPosition />
        <UpgradeLeftPosition />
        <UpgradeLeftPosition />
      </Group>
      <UpgradeCom part="uConditions" horizontalCenter={0} y={940} height={282} />
      <PopUpComponent left={0} right={0} top={0} />
    </Group>
  ),
);
