import { piece } from '../engine/skin/skin.ts';
import { fill } from '../ui/skins/look.ts';

const HEIGHT = 1750;

/**
 * What a celebration stands above: the sleeping city, with more sky on a higher stage. The field behind it lets the
 * painter leave out all that lies below.
 */
export const NightCity = piece<{ touchEnabled?: boolean }, object>(
  ({ touchEnabled = false }, { Group, Box, Image }) => (
    <Group {...fill} touchEnabled={touchEnabled}>
      <Box color={0x12204f} {...fill} />
      <Image source="FNight_City_jpg" left={0} right={0} bottom={0} height={HEIGHT} />
    </Group>
  ),
);
