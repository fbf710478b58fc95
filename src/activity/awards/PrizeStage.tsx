import { type Children, piece } from '../../engine/skin/skin.ts';
import { fill } from '../../ui/skins/look.ts';

export const prizePlaces = {
  /** For what is only looked at. */
  belt: 'FPrizes_Belt_png',
  /** For what a machine has thrown out. */
  capsule: 'FPrizes_Capsule_png',
  /** For what many search for. */
  cave: 'FPrizes_Cave_png',
  /** For what is picked out of many. */
  claw: 'FPrizes_Claw_png',
  /** For what lights up. */
  lanterns: 'FPrizes_Lanterns_png',
  /** For what comes as a surprise. */
  parachute: 'FPrizes_Parachute_png',
} as const;

export type PrizePlace = keyof typeof prizePlaces;

/** What a small window is about, where it comes from. */
export const PrizeStage = piece<{ place: PrizePlace; children: Children }, object>(
  ({ place, children }, { Group, Image }) => (
    <Group height={280}>
      <Image source={prizePlaces[place]} {...fill} />
      {children}
    </Group>
  ),
);

/** Where a prize stands on it. */
export const onStage = { scaleX: 1.42, scaleY: 1.42, horizontalCenter: 0, top: 20 } as const;
