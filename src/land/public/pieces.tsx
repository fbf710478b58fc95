import { type Children, piece } from '../../engine/skin/skin.ts';
import { fill } from '../../ui/skins/look.ts';
import type { UnlockBanner } from './UnlockBanner.tsx';

/** A tab over which the banner of an opened post can play. */
export const PostsPage = piece<{ children?: Children }, { banner: UnlockBanner }>(
  ({ children }, { Group, Page, UnlockBanner }) => (
    <Group width={690} height={900}>
      <Page {...fill} height={NaN}>
        {children}
      </Page>
      <UnlockBanner part="banner" horizontalCenter={0} verticalCenter={-40} />
    </Group>
  ),
);
