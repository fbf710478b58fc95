import { skin } from '../../engine/skin/skin.ts';
import { fill, outlined } from '../../ui/skins/look.ts';
import { WON } from '../badge/badgeMoves.ts';
import { RibbonStage, Winner } from '../badge/skins.tsx';
import { Scenery } from '../scenery.tsx';
import { around, MIDDLE, point, scenePicture, triumphant } from '../sceneLook.ts';
import type { EffectRoleMedal } from './EffectRoleMedal.ts';
import type { EffectRoleSkillPreIncome } from './EffectRoleSkillPreIncome.ts';

const centred = { textAlign: 'center', verticalAlign: 'middle' } as const;

export const EffRoleMedalSkin = skin<EffectRoleMedal>(({ Group, Image, Label }) => (
  <Group>
    <RibbonStage place="theatre">
      <Group part="condition" {...around(MIDDLE, 540, 700, 760)} visible={false}>
        <Image part="medalToWin" {...around(350, 250, 440, 440)} />
        <Image source="FBadgeEffect_Plaque_png" x={20} y={480} width={660} height={250} />
        <Label
          part="infoText"
          {...around(350, 604, 580, 200)}
          {...centred}
          size={52}
          {...outlined}
          stroke={5}
          lineSpacing={8}
        />
      </Group>
      <Winner />
      <Group part="medalIcon" {...WON.Wears} visible={false}>
        <Group part="medalEffect" width={0} height={0} />
        <Image part="medalIconImg" {...around(0, 0, 400, 400)} />
      </Group>
    </RibbonStage>
  </Group>
));

const shade = { color: 0x2a1250 };
const wideShade = { ...shade, left: 0, right: 0 };
const redShade = { ...wideShade, color: 0x8a1034, height: 0 };
const level = { ...around(173, 123, 66, 64), ...centred, size: 38, ...outlined, stroke: 0, fit: 'shrink' } as const;

export const EffectRoleSkillPreIncomeSkin = skin<EffectRoleSkillPreIncome>(({ Group, Box, Image, Label }) => (
  <Group>
    <Group part="effectBackground" {...fill} visible={false}>
      <Group part="city" {...fill}>
        <Scenery place="theatre" />
      </Group>
      <Box part="shadeAbove" {...redShade} top={0} />
      <Box part="ledge" {...redShade} />
      <Image part="balcony" source="FPraise_Balcony_png" visible={false} />
      <Box part="shadeLeft" {...shade} left={0} width={0} height={0} />
      <Box part="shadeRight" {...shade} right={0} height={0} />
      <Box part="shadeBelow" {...wideShade} bottom={0} visible={false} />
      <Image part="audience" source="FNight_Staff_png" left={0} right={0} bottom={-16} height={360} visible={false} />
      <Image part="barFrame" source="FBadgeEffect_Window_png" visible={false} />
    </Group>
    <Group part="m_pMainGroup" {...scenePicture}>
      <Group part="stand" width={750} height={1334}>
        <Group part="iconEffectGroup" {...WON.Holds} />
        <Winner />
        <Group part="skillIcon" {...WON.Holds} visible={false}>
          <Image part="skillImg" {...around(0, 0, 390, 390)} />
          <Group part="levelPlate" {...around(150, 126, 150, 88)}>
            <Image source="FBadgeEffect_Level_png" {...fill} />
            <Label text="Lv" x={26} width={40} height={82} {...centred} size={32} {...outlined} stroke={0} />
          </Group>
          <Label part="lastSkillLevel" {...level} />
          <Label part="curSkillLevel" {...level} textColor={0xffe08a} visible={false} />
        </Group>
        <Image source="FBadgeEffect_Ribbon_png" {...around(MIDDLE, 822, 600, 150)} />
        <Label part="skillName" {...around(MIDDLE, 808, 440, 90)} {...triumphant} size={52} />
        <Group part="successTips" {...point(MIDDLE, 808)} visible={false}>
          <Label part="successText" {...around(0, 0, 440, 90)} {...triumphant} size={56} />
        </Group>
      </Group>
    </Group>
    <Image
      part="upArrow"
      source="FBadgeEffect_Rise_png"
      width={84}
      height={84}
      anchorX={42}
      anchorY={42}
      visible={false}
    />
  </Group>
));
