import { type Children, piece } from '../../engine/skin/skin.ts';
import { fill } from './look.ts';

interface Props {
  /** What he is to the player. */
  who: 'Rival' | 'Guest' | 'Partner' | 'Friend';
  height: number;
  children?: Children;
}

/** A tile with somebody's head in the light, three in a row; the lines below it begin at 152. */
export const PortraitCard = piece<Props, object>(({ who, height, children }, { Group, Image }) => (
  <Group width={212} height={height}>
    <Image source={`FPortrait_${who}_png`} {...fill} />
    {children}
  </Group>
));

/** Where the head stands. */
export const inPortrait = { x: 41, y: 9 } as const;

/** A line below it, from edge to edge. */
export const underPortrait = { left: 12, right: 12, textAlign: 'center', fit: 'shrink' } as const;

/** The name has room for two lines. */
export const portraitName = {
  size: 23,
  left: 12,
  right: 12,
  y: 152,
  height: 52,
  textAlign: 'center',
  verticalAlign: 'middle',
  lineSpacing: 0,
  maxLines: 2,
  fit: 'wrap',
} as const;
