import type { Group } from '../../engine/display/Group.ts';
import type { Image } from '../../engine/kit/Image.ts';
import type { Label } from '../../engine/kit/Label.ts';
import { type Children, piece } from '../../engine/skin/skin.ts';
import type { ComButton } from '../../ui/controls/ComButton.ts';
import { colours, fill, onPlate, outlined } from '../../ui/skins/look.ts';

/** The end of a row keeps its width, whether a button or the stamp stands there. */
export const rowEnd = 136;
/** A button below the words beside a tray. */
export const besideTray = 176;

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

/** The same on a tray, which `lightTray` lights: the largest thing in its row. */
export const PrizeTray = piece<
  { places: number; rewards?: 'rewardGroup' | 'group_item' },
  { tray: Image; rewardGroup: Group; group_item: Group }
>(({ places, rewards = 'rewardGroup' }, { Group, Image, Row, ActivityReItem }) => (
  <Group width={places * 96 + 10} height={144}>
    <Image part="tray" source="FActivityHub_Tray_png" {...fill} />
    <Row part={rewards} gap={8} horizontalCenter={0} verticalCenter={0}>
      {Array.from({ length: places }, () => (
        <ActivityReItem />
      ))}
    </Row>
  </Group>
));

/** The root of a `GoalRow`'s skin. What it holds stands beside the rewards: what is to be done, and how far it is. */
export const GoalCard = piece<
  { places?: number; children: Children },
  { tray: Image; rewardGroup: Group; getBtn: ComButton; hasGet: Group; getTip: Label }
>(({ places = 4, children }, { Card, Column, ComButton }) => (
  <Card gap={14}>
    <PrizeTray places={places} />
    <Column grow gap={10}>
      {children}
      <ComButton part="getBtn" currentState="SBlue" width={besideTray} />
      <TakenStamp />
    </Column>
  </Card>
));
