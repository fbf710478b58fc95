/*
 * Lays out the two development scenes on one shared laboratory, which holds the halo, bar,
 * fireworks and title that Experiment drives. Each scene passes in its own middle part and the
 * height of its bar. Parts to be faded in start at alpha 0, and the animations raise it.
 */
import { sized } from '../../anim/actions/enter.ts';
import { type Children, piece, skin } from '../../engine/skin/skin.ts';
import { fill, outlined } from '../../ui/skins/look.ts';
import { around, MIDDLE, scenePicture, triumphant } from '../sceneLook.ts';
import { Crowd, Scenery } from '../scenery.tsx';
import type { EffectDevelopComposite } from './EffectDevelopComposite.ts';
import type { EffectResearch } from './EffectResearch.ts';
import type { Experiment } from './Experiment.ts';

/**
 * Halo, drawing and meeting place share this height, so the pieces fly into the middle of the
 * building and the aura sits behind it.
 */
const CENTRE = 587;
const unseen = { alpha: 0 } as const;
const itemName = {
  ...outlined,
  ...around(MIDDLE, 920, 640, 70),
  ...unseen,
  size: 50,
  stroke: 7,
  textAlign: 'center',
  fit: 'shrink',
} as const;

/**
 * The children stand between the halo and the bar, so the thing covers its aura and the title
 * covers the thing. The title word's anchorY must follow the around spread to replace its value:
 * it puts the pivot at the foot of the box, so the word is squashed against the ribbon when it
 * lands.
 */
const Laboratory = piece<{ barAt: number; children?: Children }, Experiment>(
  ({ barAt, children }, { Group, Image, Label, YProgressBar }) => (
    <Group width={750}>
      <Scenery place="laboratory">
        <Crowd who="Inventors" />
      </Scenery>
      <Group part="m_pMainGroup" {...scenePicture}>
        <Group part="haloGroup" {...around(MIDDLE, CENTRE, 400, 400)} />
        {children}
        <YProgressBar part="m_pProgressBar" x={175} y={barAt} />
        <Group part="EffGroup" {...around(MIDDLE, 470, 400, 400)} />
        <Image part="m_pTitle" source="FUpgradeCard_Ribbon_png" {...around(MIDDLE, 250, 700, 152)} {...unseen} />
        <Label
          part="m_pTitleName"
          {...triumphant}
          size={72}
          {...around(MIDDLE, 288, 520, 100)}
          anchorY={100}
          {...unseen}
        />
      </Group>
    </Group>
  ),
);

/**
 * The group is placed by its centre, so the piece swells and shrinks on the spot.
 */
export const EffectResearchSkin = skin<EffectResearch>(({ Group, ItemIcon, Label }) => (
  <Laboratory barAt={880}>
    <Group part="iconGroup" {...around(MIDDLE, CENTRE, 455, 455)} {...unseen}>
      <ItemIcon part="m_pIconImg1" {...sized(3.5)} />
    </Group>
    <Label part="m_pItemName" {...itemName} />
  </Laboratory>
));

/** Four and three, on the floor before the drawing. */
const pieceAt = (index: number) => {
  const row = Math.floor(index / 4);
  // Index 5 is in row 1, column 1: x = 126 + 166 + 83 = 375 and y = 990 + 164 = 1154. The shift of
  // 83, half a step, centres the row of three under the row of four.
  return around(126 + 166 * (index % 4) + 83 * row, 990 + 164 * row, 150, 150);
};

/**
 * PartNode has no place of its own, which keeps the pieces and the meeting group in the same
 * coordinates. Each piece's icon must stay the first child of its group, where SetData looks for
 * it.
 */
export const EffectDevelopCompositeSkin = skin<EffectDevelopComposite>(({ Group, Image, ItemIcon, Label }) => (
  <Laboratory barAt={850}>
    <Group part="IconGroup" {...around(MIDDLE, CENTRE, 390, 390)} {...unseen}>
      <Image part="IconBack" source="FCommonEffect_ItemBack1_png" {...fill} />
      <Image part="BuildIcon" {...around(195, 176, 350, 400)} />
    </Group>
    <Group part="PartNode" {...unseen}>
      {Array.from({ length: 7 }, (_, index) => (
        <Group {...pieceAt(index)}>
          <ItemIcon {...sized(1.15)} />
        </Group>
      ))}
    </Group>
    <Group part="meeting" {...around(MIDDLE, CENTRE, 86, 86)} />
    <Label part="ItemNameLabel" {...itemName} />
  </Laboratory>
));
