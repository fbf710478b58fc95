import type { Label } from '../../engine/kit/Label.ts';
import { piece } from '../../engine/skin/skin.ts';
import { colours, fill } from './look.ts';

/** Where a building stands, in the upper corner of its card. */
export const PlacePill = piece<object, { lblPlace: Label }>((_, { Group, Image, Small }) => (
  <Group x={10} y={10} height={40}>
    <Image source="FCommon_Pill_png" tint={colours.frame} alpha={0.86} {...fill} />
    <Small part="lblPlace" size={20} textColor={colours.white} verticalAlign="middle" {...fill} left={12} right={12} />
  </Group>
));
