import { type Children, piece } from '../../engine/skin/skin.ts';
import { fill } from './look.ts';

/** What an item's icon needs to stand on its stand. */
export const onStand = { scaleX: 1.75, scaleY: 1.75, horizontalCenter: 0, bottom: 38 } as const;

/** An item in the light, and below it on a card its name and what it is for. */
export const Showcase = piece<{ title: Children; item: Children; children: Children }, object>(
  ({ title, item, children }, { Group, Image, Column }) => (
    <Group minHeight={420}>
      <Image source="FBag_Showcase_png" {...fill} />
      <Column left={20} right={20} top={0} paddingBottom={20} gap={2}>
        <Group height={312}>{item}</Group>
        {title}
        {children}
      </Column>
    </Group>
  ),
);
