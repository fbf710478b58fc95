import type { Label } from '../../../engine/kit/Label.ts';
import { piece } from '../../../engine/skin/skin.ts';
import { colours, fill, onPlate, outlined } from '../../../ui/skins/look.ts';
import { onPoster } from '../../hub/pieces.tsx';
import type { BaseRoller } from './BaseRoller.ts';
import type { WheelPanel } from './WheelPanel.ts';

export const wheelPage = { width: 690, height: 900 };
const WHEEL = 536;
export const wheelMiddle = { x: wheelPage.width / 2, y: 358 };
/** From the middle of the wheel to that of a slot. */
const REACH = 186;
const SLOT = 130;
const SLOTS = Array.from({ length: 10 }, (_, place) => {
  const angle = (place * Math.PI) / 5;
  return {
    x: WHEEL / 2 + REACH * Math.sin(angle),
    y: WHEEL / 2 - REACH * Math.cos(angle),
  };
});

interface Face {
  /** Of its pictures: the ground, the disc, and what stands in its middle. */
  name: string;
  /** The text's key. */
  title: number;
}

/** The disc with its ten slots, the pointer above it, and the name of a prize that was tapped. */
export const Wheel = piece<{ name: string }, WheelPanel>(({ name }, { Group, Image }) => (
  <Group {...fill} touchThrough>
    <Group
      part="RollingGroup"
      width={WHEEL}
      height={WHEEL}
      anchorX={WHEEL / 2}
      anchorY={WHEEL / 2}
      x={wheelMiddle.x}
      y={wheelMiddle.y}
    >
      <Image source={`FWheel${name}_Disc_png`} {...fill} />
      <Group part="RewardsGroup" {...fill} touchThrough>
        {SLOTS.map((place) => (
          <Group
            width={SLOT}
            height={SLOT}
            anchorX={SLOT / 2}
            anchorY={SLOT / 2}
            scaleX={0.94}
            scaleY={0.94}
            {...place}
          />
        ))}
      </Group>
    </Group>
    <Image
      source={`FWheel${name}_Pointer_png`}
      width={56}
      height={68}
      anchorX={28}
      x={wheelMiddle.x}
      y={wheelMiddle.y - WHEEL / 2 - 34}
      touchEnabled={false}
    />
  </Group>
));

export const PrizeName = piece<object, WheelPanel>((_, { Group, Image, Body }) => (
  <Group part="RewardInfo" minWidth={120} height={54} visible={false} touchEnabled={false}>
    <Image source="FActivityHub_Tip_png" {...fill} />
    <Body part="ContentLabel" textColor={colours.white} textAlign="center" left={20} right={20} top={12} />
  </Group>
));

/** The event's own ground, with its name, its dates and the way to the winners. */
export const WheelHead = piece<Face, WheelPanel>(
  ({ name, title }, { Group, Image, Column, Label, Small, ComButton }, { text }) => (
    <Group {...fill} touchThrough>
      <Image source={`FWheel${name}_Ground_png`} {...fill} />
      <Column left={22} top={14} width={306} gap={2}>
        <Label text={text(title)} {...onPoster} size={34} fit="shrink" />
        <Small part="TimeInfo" {...outlined} size={20} fit="shrink" />
      </Column>
      <ComButton part="LogButton" currentState="SBlue" text={text(744108)} right={18} top={18} width={150} />
    </Group>
  ),
);

/** Which ticket the wheel takes, or how many there are: a name may need two lines, a number never does. */
export const TicketLine = piece<{ height: number }, { label_ItemType: Label }>(
  ({ height }, { Group, Image, Small }) => (
    <Group right={12} top={82} width={168} height={height} touchEnabled={false}>
      <Image source="FWheels_Plate_png" {...fill} />
      <Small part="label_ItemType" {...outlined} size={20} {...onPlate(3)} maxLines={2} />
    </Group>
  ),
);

/** The score bar, and the two buttons with what they give. */
export const DrawBar = piece<object, BaseRoller>((_, { Group, ScoreBar, Row, Column, ComButton, Small }) => (
  <Group {...fill} touchThrough>
    <ScoreBar part="scoreBar" x={15} y={624} />
    <Row left={15} right={15} top={778} gap={16}>
      <Column grow gap={4}>
        <ComButton part="OneRadioBtn" currentState="Blue" />
        <Small part="OneRadioLabelTip" {...outlined} size={20} textAlign="center" fit="shrink" />
      </Column>
      <Column grow gap={4}>
        <ComButton part="MulRadioBtn" currentState="Yellow" />
        <Small part="MulRadioLabelTip" {...outlined} size={20} textAlign="center" fit="shrink" />
      </Column>
    </Row>
  </Group>
));
