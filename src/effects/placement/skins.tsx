/*
 * Lays out the one skin that both placement scenes share, with the parts of a hunt hidden until
 * they are needed.
 */
import { skin } from '../../engine/skin/skin.ts';
import { fill } from '../../ui/skins/look.ts';
import { around, crestfallen, MIDDLE, scenePicture, triumphant } from '../sceneLook.ts';
import { backdrop, Crowd } from '../scenery.tsx';
import type { EffectSetPosition1 } from './EffectSetPosition1.ts';

const hidden = { visible: false } as const;
/**
 * Shown in the state 'public', which EffectSetPosition1 sets in its constructor. An appointment
 * never sets it, so its bar stays hidden.
 */
const forHunts = { visible: false, states: { public: { visible: true } } } as const;

/**
 * Typed by EffectSetPosition1 because that class adds the cards and the magnifier to the parts of
 * Placement. The scenery and the crowd sit inside rect_bg, so fading that one group fades them
 * all. The portrait's factor of 1.3 is on a group around it, since the animation overwrites the
 * scale of the image itself; 500 high thus becomes 650. The ribbon comes after the portrait and
 * covers its lower end.
 */
export const EffectShopSetPositionSkin = skin<EffectSetPosition1>(
  ({ Group, Backcloth, Box, Image, Label, YProgressBar }) => (
    <Group width={750}>
      <Group part="rect_bg" {...fill}>
        <Backcloth {...fill} touchEnabled={false}>
          <Box color={0x120c30} {...fill} />
          <Image part="scenery" {...backdrop} />
          <Crowd />
        </Backcloth>
      </Group>
      <Group part="m_pMainGroup" {...scenePicture}>
        <Group part="haloGroup" {...around(MIDDLE, 500, 400, 400)} />
        <Group part="EffGroup" {...around(MIDDLE, 620, 400, 400)} />
        <Image part="candidates" source="FPraise_Candidates_png" {...around(MIDDLE, 520, 700, 460)} {...hidden} />
        <Image part="magnifier" source="FUpgradeCard_Search_png" {...around(MIDDLE, 640, 320, 320)} {...hidden} />
        {/* Somebody who is celebrated is larger than the pictures of staff are elsewhere. */}
        <Group x={MIDDLE} y={485} scaleX={1.3} scaleY={1.3}>
          <Image part="Img_Icon" {...hidden} />
        </Group>
        <Image part="ribbon" source="FBadgeEffect_Ribbon_png" {...around(MIDDLE, 842, 640, 160)} {...hidden} />
        <YProgressBar part="m_pProgressBar" x={175} y={850} {...forHunts} />
        <Label part="lbl_title_fnt" {...triumphant} {...around(MIDDLE, 828, 480, 100)} {...hidden} />
        <Image part="ResultTitle" source="FUpgradeCard_RibbonGray_png" {...around(MIDDLE, 706, 600, 130)} {...hidden} />
        <Label part="ResultName" {...crestfallen} size={56} {...around(MIDDLE, 694, 440, 90)} {...hidden} />
      </Group>
    </Group>
  ),
);
