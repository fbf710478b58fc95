import type { Group } from '../../engine/display/Group.ts';
import type { Label } from '../../engine/kit/Label.ts';
import { type Children, piece } from '../../engine/skin/skin.ts';
import type { ComButton } from '../../ui/controls/ComButton.ts';
import { colours, fill, onPlate, outlined } from '../../ui/skins/look.ts';

/** The end of a row keeps its width, whether a button or the stamp stands there. */
export const rowEnd = 136;

/** The head of an activity's page: the size of its picture, and the look of words that lie on it. */
export const poster = { width: 658, height: 200 } as const;
/** The picture of a head stands on the lower edge: who invites there is taller than it. */
export const onFoot = { left: 0, bottom: 0 } as const;
export const onPoster = { ...outlined, stroke: 4, strokeColor: colours.edge } as const;

/** On a reward that is taken. */
export const TakenStamp = piece<object, { hasGet: Group; getTip: Label }>((_, { Group, Image, Heading }) => (
  <Group part="hasGet" width={rowEnd} height={56} visible={false}>
    <Image source="FActivityHub_Stamp_png" {...fill} />
    <Heading part="getTip" size={22} textColor={colours.met} {...onPlate(12)} fit="shrink" />
  </Group>
));

/** So many places for rewards; `ActivityReItem.fill` hides those that stay empty. */
export const RewardPlaces = piece<{ count: number }, { rewardGroup: Group }>(({ count }, { Row, ActivityReItem }) => (
  <Row part="rewardGroup" gap={8} grow>
    {Array.from({ length: count }, () => (
      <ActivityReItem />
    ))}
  </Row>
));

/** The root of a `GoalRow`'s skin. What it holds stands above the rewards: what is to be done, and how far it is. */
export const GoalCard = piece<
  { places?: number; children: Children },
  { rewardGroup: Group; getBtn: ComButton; hasGet: Group; getTip: Label }
>(({ places = 5, children }, { Card, Row, ComButton }) => (
  <Card column gap={6}>
    {children}
    <Row>
      <RewardPlaces count={places} />
      <ComButton part="getBtn" currentState="SBlue" width={rowEnd} />
      <TakenStamp />
    </Row>
  </Card>
));
