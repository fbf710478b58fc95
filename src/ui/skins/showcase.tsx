import { type Children, piece } from '../../engine/skin/skin.ts';
import { fill } from './look.ts';

/** What an item's icon needs to stand on its stand. */
export const onStand = { scaleX: 1.5, scaleY: 1.5, horizontalCenter: 0, bottom: 28 } as const;

/** An item in the light under its name, and below it, on a dark ground, what it is for. */
export const Showcase = piece<{ title: Children; item: Children; children: Children }, object>(
  ({ title, item, children }, { Group, Image, Column }) => (
    <Group minHeight={372}>
      <Image source="FBag_Showcase_png" {...fill} />
      <Column left={20} right={20} top={12} paddingBottom={16} gap={0}>
        {title}
        <Group height={236}>{item}</Group>
        {children}
      </Column>
    </Group>
  ),
);
