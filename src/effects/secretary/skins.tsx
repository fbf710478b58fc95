/*
 * Lays out a secretary's papers before the garden, with the seal above them and a line about
 * tapping below. The papers end at y 1000, and that line begins at 1034.
 */
import { skin } from '../../engine/skin/skin.ts';
import { colours, fill, outlined } from '../../ui/skins/look.ts';
import { around, MIDDLE, scenePicture } from '../sceneLook.ts';
import { Scenery } from '../scenery.tsx';
import type { EffectEmploySec } from './EffectEmploySec.ts';

/**
 * The common look of the three lines about the person; the name sets its own size of 34 after the
 * spread and so stands out.
 */
const line = { size: 26, textColor: colours.gold };

/**
 * The seal comes after the papers and so lies on them. Both are placed by their middles, about
 * which they also grow and shrink, so the seal can come down from 300 percent to 100 without
 * leaving its spot.
 */
export const EffectEmploySecSkin = skin<EffectEmploySec>(({ Group, Image, Label, Column, Rich, Line }, { text }) => (
  <Group width={750}>
    <Scenery place="garden" />
    <Group part="m_pMainGroup" {...scenePicture}>
      <Image source="FCommonEffect_LightBg_png" {...around(MIDDLE, 560, 1000, 1000)} alpha={0.6} />
      <Group part="contentGroup" {...around(MIDDLE, 620, 580, 760)}>
        <Image source="FSecretary_Paper_png" {...fill} />
        <Image source="FSecretary_Portrait_png" x={24} y={24} />
        <Image part="img_Show" x={110} y={44} width={360} height={440} />
        <Column gap={14} left={36} right={36} top={510}>
          <Rich part="Lbl_name" {...line} size={34} bold />
          <Rich part="Lbl_charactor" {...line} />
          <Rich part="Lbl_feature" {...line} />
          <Line />
          <Rich part="Lbl_skill" size={28} bold textColor={colours.met} textAlign="center" />
        </Column>
      </Group>
      <Group part="img_mark" {...around(560, 690, 190, 190)} rotation={-14}>
        <Image source="FSecretary_Seal_png" {...fill} />
        <Label
          text={text('secretary.hired')}
          size={40}
          bold
          textColor={0xd63a4f}
          {...around(95, 95, 136, 56)}
          textAlign="center"
          verticalAlign="middle"
          fit="shrink"
        />
      </Group>
      <Label text={text('secretary.tapOn')} {...outlined} size={26} horizontalCenter={0} y={1034} />
    </Group>
  </Group>
));
