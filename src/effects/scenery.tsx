import { piece } from '../engine/skin/skin.ts';
import { fill } from '../ui/skins/look.ts';

const HEIGHT = 1750;

/** Where celebrations are held: each picture, and the colour in which it ends at the top. */
const places = {
  /** The sleeping city, for what concerns the whole company. */
  city: ['FNight_City_jpg', 0x12204f],
  /** For people: the player's honours and the staff's. */
  theatre: ['FNight_Theatre_jpg', 0x170926],
  /** For all that is built or invented. */
  site: ['FNight_Site_jpg', 0x181c4c],
  /** For clans and contests. */
  arena: ['FNight_Arena_jpg', 0x0a0d30],
  /** For money, shares and what is as good as money. */
  vault: ['FNight_Vault_jpg', 0x101a35],
  /** For ships and islands. */
  bay: ['FNight_Bay_jpg', 0x0a123b],
  /** For presents and guests. */
  garden: ['FNight_Garden_jpg', 0x100d38],
} as const;

export type Place = keyof typeof places;

/** A place's picture, with more sky on a higher stage. */
export const sceneryOf = (place: Place): string => places[place][0];
export const backdrop = { left: 0, right: 0, bottom: 0, height: HEIGHT } as const;

/** What a celebration stands before. The field behind it lets the painter leave out all that lies below. */
export const Scenery = piece<{ place: Place; touchEnabled?: boolean }, object>(
  ({ place, touchEnabled = false }, { Group, Box, Image }) => (
    <Group {...fill} touchEnabled={touchEnabled}>
      <Box color={places[place][1]} {...fill} />
      <Image source={sceneryOf(place)} {...backdrop} />
    </Group>
  ),
);
