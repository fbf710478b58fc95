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

/** A head with a scene of the event's own: words stand on the band along its upper edge. */
export const SceneHead = piece<{ picture: Children; children: Children }, object>(
  ({ picture, children }, { Group, Column }) => (
    <Group width={poster.width} height={310}>
      {picture}
      <Column left={22} right={22} top={0} height={70} gap={0} verticalAlign="middle">
        {children}
      </Column>
    </Group>
  ),
);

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
export const PrizeTray = piece<object, { tray: Image; rewardGroup: Group }>(
  (_, { Group, Image, Row, ActivityReItem }) => (
    <Group width={394} height={144}>
      <Image part="tray" source="FActivityHub_Tray_png" {...fill} />
      <Row part="rewardGroup" gap={8} horizontalCenter={0} verticalCenter={0}>
        {[0, 1, 2, 3].map(() => (
          <ActivityReItem />
        ))}
      </Row>
    </Group>
  ),
);

interface RoadParts {
  road: Image;
  tray: Image;
  rewardGroup: Group;
}

/** Festivals whose road leads through a land of their own; all others have a garden. */
export type RoadPlace = 'Pond' | 'Street' | 'Roses' | 'Farm' | 'Map';

const onRoad = <Part extends string>(place: RoadPlace | undefined, part: Part) =>
  place ? (`FRoad${place}_${part}_png` as const) : (`FEventRoad_${part}_png` as const);

/** Where a road of stops winds down; the list on it has no `rowSpacing`, and fills it. */
export const Land = piece<{ place?: RoadPlace; children: Children }, object>(
  ({ place, children }, { Group, Image }) => (
    <Group grow>
      <Image source={onRoad(place, 'Land')} {...fill} />
      {children}
    </Group>
  ),
);

const BEND = 232;

/** A row that is a stop on a road: the prizes, and on the board behind them what is to be done, with its button. */
export const RoadStop = piece<
  { way?: 'Bend' | 'Trail'; place?: RoadPlace; words: Children; children: Children },
  RoadParts
>(({ way = 'Bend', place, words, children }, { Group, Image, Row, Column, ActivityReItem }) => (
  <Group height={BEND}>
    <Image part="road" source={onRoad(place, way)} width={poster.width} height={BEND} />
    <Image source="FEventRoad_Sign_png" left={6} right={6} height={186} bottom={6} />
    <Group width={340} height={172} left={13} bottom={12}>
      <Image part="tray" source={onRoad(place, 'Stand')} {...fill} />
      <Row part="rewardGroup" gap={8} horizontalCenter={0} verticalCenter={-6}>
        {[0, 1, 2].map(() => (
          <ActivityReItem scaleX={1.1} scaleY={1.1} />
        ))}
      </Row>
    </Group>
    <Column left={364} right={24} height={160} bottom={22} gap={8} verticalAlign="middle">
      <Column gap={2}>{words}</Column>
      {children}
    </Column>
  </Group>
));

/** The groups that rows keep their prizes in. */
type Prizes = 'rewardGroup' | 'group_item';

/**
 * A shelf of a treasury: prizes stand on it, usually beside a hoard that grows from shelf to shelf, and its edge says what
 * they take. The shelves have no gap between them.
 */
export const Shelf = piece<
  {
    words: Children;
    growing?: 'Hoard' | 'Plant';
    beside?: Children;
    rail?: Children;
    rewards?: Prizes;
    children: Children;
  },
  { tray: Image; hoard: Image } & Record<Prizes, Group>
>(({ words, growing = 'Hoard', beside, rail, rewards = 'rewardGroup', children }, tags) => {
  const { Group, Image, Row, Column, ActivityReItem } = tags;
  return (
    <Group height={222}>
      <Image part="tray" source="FEventShelf_Wall_png" left={0} right={0} top={0} height={146} />
      {beside !== undefined ? (
        beside
      ) : (
        <Image part="hoard" source={`FEventShelf_${growing}1_png`} left={9} right={9} top={7} height={140} />
      )}
      <Image source="FEventShelf_Shelf_png" left={0} right={0} top={146} height={68} />
      <Row part={rewards} gap={10} left={26} top={0} height={152} verticalAlign="middle">
        {[0, 1, 2, 3].map(() => (
          <ActivityReItem />
        ))}
      </Row>
      <Column left={22} right={212} top={124}>
        {rail}
      </Column>
      <Row left={30} right={218} top={161} height={44} verticalAlign="middle">
        {words}
      </Row>
      <Column right={14} width={besideTray} bottom={11}>
        {children}
      </Column>
    </Group>
  );
});

interface GoalParts {
  tray: Image;
  rewardGroup: Group;
  getBtn: ComButton;
  hasGet: Group;
  getTip: Label;
}

/** The root of a `GoalRow`'s skin. What it holds stands beside the rewards: what is to be done, and how far it is. */
export const GoalCard = piece<{ children: Children }, GoalParts>(({ children }, { Card, Column, ComButton }) => (
  <Card gap={14}>
    <PrizeTray />
    <Column grow gap={10}>
      {children}
      <ComButton part="getBtn" currentState="SBlue" width={besideTray} />
      <TakenStamp />
    </Column>
  </Card>
));

/** The same as a stop on a road. */
export const GoalStop = piece<{ place?: RoadPlace; children: Children }, GoalParts>(
  ({ place, children }, { ComButton }) => (
    <RoadStop place={place} words={children}>
      <ComButton part="getBtn" currentState="SBlue" width={besideTray} />
      <TakenStamp />
    </RoadStop>
  ),
);

/** The same on a shelf. */
export const GoalShelf = piece<{ rail?: Children; children: Children }, GoalParts>(
  ({ rail, children }, { ComButton }) => (
    <Shelf rail={rail} words={children}>
      <ComButton part="getBtn" currentState="SBlue" width={besideTray} />
      <TakenStamp />
    </Shelf>
  ),
);
