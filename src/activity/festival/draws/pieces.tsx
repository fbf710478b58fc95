import type { Label } from '../../../engine/kit/Label.ts';
import { type Children, piece } from '../../../engine/skin/skin.ts';
import type { ItemIcon } from '../../../ui/icons/ItemIcon.ts';
import { outlined } from '../../../ui/skins/look.ts';

/** The picture of one of several goods, with how many it holds; more pictures lie under or over it. */
export const GoodsPicture = piece<{ under?: Children; over?: Children }, { item_icon: ItemIcon; label_num: Label }>(
  ({ under, over }, { Group, ItemIcon, Label }) => (
    <Group width={120} height={116}>
      {under}
      <ItemIcon part="item_icon" scaleX={0.88} scaleY={0.88} horizontalCenter={0} verticalCenter={0} />
      <Label part="label_num" {...outlined} size={24} left={2} right={6} bottom={6} textAlign="right" fit="shrink" />
      {over}
    </Group>
  ),
);
