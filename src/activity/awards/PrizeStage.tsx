import { type Children, piece } from '../../engine/skin/skin.ts';
import { fill } from '../../ui/skins/look.ts';

/** What a small window is about, in the light of a stage. */
export const PrizeStage = piece<{ children: Children }, object>(({ children }, { Group, Image }) => (
  <Group height={280}>
    <Image source="FPrizes_Stage_png" {...fill} />
    {children}
  </Group>
));

/** Where a prize stands on it. */
export const onStage = { scaleX: 1.42, scaleY: 1.42, horizontalCenter: 0, top: 44 } as const;
