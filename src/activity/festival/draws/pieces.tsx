import type { Label } from '../../../engine/kit/Label.ts';
import { type Children, piece } from '../../../engine/skin/skin.ts';
import type { ItemIcon } from '../../../ui/icons/ItemIcon.ts';
import { outlined } from '../../../ui/skins/look.ts';

/** One of several goods side by side: the root of a row's skin. What it holds is the price, below the picture. */
export const GoodsTile = piece<{ children?: Children }, { item_icon: ItemIcon; label_num: Label }>(
  ({ children }, { ListRow, Group, Column, ItemIcon, Label }) => (
    <ListRow width={184}>
      <Column grow gap={8}>
        <Group height={124}>
          <ItemIcon part="item_icon" scaleX={0.95} scaleY={0.95} horizontalCenter={0} verticalCenter={0} />
          <Label
            part="label_num"
            {...outlined}
            size={24}
            left={20}
            right={20}
            bottom={4}
            textAlign="right"
            fit="shrink"
          />
        </Group>
        {children}
      </Column>
    </ListRow>
  ),
);
