import type { Label } from '../../../engine/kit/Label.ts';
import { type Children, piece } from '../../../engine/skin/skin.ts';
import type { ItemIcon } from '../../../ui/icons/ItemIcon.ts';
import { outlined } from '../../../ui/skins/look.ts';

/** One of several goods side by side: the root of a row's skin. It holds the price; more pictures lie under or over it. */
export const GoodsTile = piece<
  { under?: Children; over?: Children; children?: Children },
  { item_icon: ItemIcon; label_num: Label }
>(({ under, over, children }, { ListRow, Group, Column, ItemIcon, Label }) => (
  <ListRow width={184}>
    <Column grow gap={0}>
      <Group height={116}>
        {under}
        <ItemIcon part="item_icon" scaleX={0.88} scaleY={0.88} horizontalCenter={0} verticalCenter={0} />
        <Label
          part="label_num"
          {...outlined}
          size={24}
          left={28}
          right={28}
          bottom={6}
          textAlign="right"
          fit="shrink"
        />
        {over}
      </Group>
      {children}
    </Column>
  </ListRow>
));
