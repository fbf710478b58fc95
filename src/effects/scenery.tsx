import type { Image as Picture } from '../engine/kit/Image.ts';
import { type Children, piece } from '../engine/skin/skin.ts';
import { fill } from '../ui/skins/look.ts';

const HEIGHT = 1750;
const CROWD = 360;

/** Where celebrations are held: each picture, and the colour in which it ends at the top. */
const places = {
  /** The sleeping city, for what concerns the whole company. */
  city: ['FNight_City_jpg', 0x1c318c],
  /** For the player's own honours. */
  theatre: ['FNight_Theatre_jpg', 0x5f1537],
  /** For a member of staff who takes a post. */
  office: ['FNight_Office_jpg', 0x136fae],
  /** For what a member of staff has learned. */
  classroom: ['FNight_Classroom_jpg', 0xf4935a],
  /** For the stars of the staff. */
  gala: ['FNight_Gala_jpg', 0x281a80],
  /** For good news of the staff. */
  welcome: ['FNight_Welcome_jpg', 0x136fae],
  /** For all that is built. */
  site: ['FNight_Site_jpg', 0x3360ae],
  street: ['FNight_Street_jpg', 0x40399b],
  /** For what is invented. */
  laboratory: ['FNight_Laboratory_jpg', 0x336474],
  /** For contests. */
  arena: ['FNight_Arena_jpg', 0x16237c],
  /** For what a clan has achieved. */
  hall: ['FNight_Hall_jpg', 0x35187b],
  /** For money, shares and what is as good as money. */
  vault: ['FNight_Vault_jpg', 0x314e8b],
  /** For red packets. */
  fortune: ['FNight_Fortune_jpg', 0x6a0a22],
  /** For ships and islands. */
  bay: ['FNight_Bay_jpg', 0x1b53a9],
  /** For presents and guests. */
  garden: ['FNight_Garden_jpg', 0x282478],
} as const;

export type Place = keyof typeof places;

/** A place's picture, with more sky on a higher stage. */
export const sceneryOf = (place: Place): string => places[place][0];
export const backdrop = { left: 0, right: 0, bottom: 0, height: HEIGHT } as const;

/**
 * What a celebration stands before, with those who stand about there. The field behind it lets the painter leave out all
 * that lies below.
 */
export const Scenery = piece<{ place: Place; touchEnabled?: boolean; children?: Children }, object>(
  ({ place, touchEnabled = false, children }, { Backcloth, Box, Image }) => (
    <Backcloth {...fill} touchEnabled={touchEnabled}>
      <Box color={places[place][1]} {...fill} />
      <Image source={sceneryOf(place)} {...backdrop} />
      {children}
    </Backcloth>
  ),
);

/** Below the stage, until `raiseCrowd` lets them come up. */
const standby = { left: 0, right: 0, bottom: -CROWD, height: CROWD, visible: false } as const;

export type Onlookers = 'Staff' | 'Students' | 'Fans' | 'Inventors' | 'Clan';
/** The same people, glad and let down. */
export const facesOf = (who: Onlookers) => [`FNight_${who}_png`, `FNight_${who}Sad_png`] as const;

/** Those who wait for how it ends; the scene itself may say who. */
export const Crowd = piece<{ who?: Onlookers }, { crowd: Picture; letDown: Picture }>(({ who }, { Group, Image }) => {
  const [glad, sad] = who ? facesOf(who) : [];
  return (
    <Group {...fill}>
      <Image part="crowd" source={glad} {...standby} />
      <Image part="letDown" source={sad} {...standby} />
    </Group>
  );
});
