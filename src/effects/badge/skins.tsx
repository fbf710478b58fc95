import type { Group } from '../../engine/display/Group.ts';
import type { Image } from '../../engine/kit/Image.ts';
import type { Label } from '../../engine/kit/Label.ts';
import { piece, skin, type Children } from '../../engine/skin/skin.ts';
import { fill, outlined } from '../../ui/skins/look.ts';
import { around, MIDDLE, point, scenePicture, triumphant } from '../sceneLook.ts';
import { backdrop, type Place, sceneryOf } from '../scenery.tsx';
import type { BadgeCelebration } from './BadgeCelebration.ts';

/** The parts that every scene with a ribbon has. */
interface RibbonScene {
  m_pMainGroup?: Group;
  effectBackground: Group;
  city: Group;
  scenery: Image;
  ribbonImg: Image;
  successTips: Group;
  successText: Label;
}

/** Where the badge's middle lies. Its groups have no size, so that they swell about their origin. */
export const badgePlace = point(MIDDLE, 520);

/** The ribbon with its title before a place, which the scene itself may choose; what it holds lies below the ribbon. */
export const RibbonStage = piece<{ place?: Place; children?: Children }, RibbonScene>(
  ({ place, children }, { Backcloth, Group, Box, Image, Label }) => (
    <Group {...fill}>
      <Group part="effectBackground" {...fill} visible={false}>
        <Backcloth part="city" {...fill}>
          <Box color={0x120c30} {...fill} />
          <Image part="scenery" source={place && sceneryOf(place)} {...backdrop} />
        </Backcloth>
      </Group>
      <Group part="m_pMainGroup" {...scenePicture}>
        <Group width={750} height={1334} children={children} />
        <Image part="ribbonImg" source="FBadgeEffect_Ribbon_png" {...around(MIDDLE, 822, 600, 150)} />
        <Group part="successTips" {...point(MIDDLE, 808)} visible={false}>
          <Label part="successText" {...around(0, 0, 440, 90)} {...triumphant} size={56} />
        </Group>
      </Group>
    </Group>
  ),
);

export const EffectMainRoleHonorSkin = skin<BadgeCelebration>(({ Group, Image, Label }) => (
  <Group>
    <RibbonStage>
      <Group part="iconEffect" {...badgePlace} y={455} />
      <Group part="titleIcon" {...badgePlace} y={455}>
        <Image part="iconImage" {...around(0, -14, 390, 390)} />
        <Label
          part="clanNameLabel"
          x={-220}
          y={182}
          width={440}
          size={36}
          {...outlined}
          stroke={5}
          textAlign="center"
          fit="shrink"
        />
      </Group>
    </RibbonStage>
  </Group>
));
