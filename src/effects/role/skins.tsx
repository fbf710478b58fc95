/*
 * Lays out the medal scene and the scene of a rising skill. The part names tie the elements to the
 * fields of the effect classes, so a part and its field have to be renamed together. What is
 * written later is painted over what comes before, and a property after a spread replaces the one
 * from the spread.
 */
import { skin } from '../../engine/skin/skin.ts';
import { fill, outlined } from '../../ui/skins/look.ts';
import { badgePlace, RibbonStage } from '../badge/skins.tsx';
import { backdrop, sceneryOf } from '../scenery.tsx';
import { around, MIDDLE, point, scenePicture, triumphant } from '../sceneLook.ts';
import type { EffectRoleMedal } from './EffectRoleMedal.ts';
import type { EffectRoleSkillPreIncome } from './EffectRoleSkillPreIncome.ts';

const centred = { textAlign: 'center', verticalAlign: 'middle' } as const;

/**
 * The condition and the medal share one stage; the medal's group starts hidden, so that the
 * condition is seen first.
 */
export const EffRoleMedalSkin = skin<EffectRoleMedal>(({ Group, Image, Label }) => (
  <Group>
    <RibbonStage place="theatre">
      <Group part="condition" {...around(MIDDLE, 610, 700, 760)}>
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
      <Group part="medalIcon" {...badgePlace} y={530} visible={false}>
        <Group part="medalEffect" width={0} height={0} />
        <Image part="medalIconImg" {...around(0, -20, 460, 460)} />
      </Group>
    </RibbonStage>
  </Group>
));

/**
 * Shared by the old and the new level, so that one number lies exactly on the other. The stroke of
 * 0 comes after the outline's own and replaces it.
 */
const level = { ...around(0, 122, 120, 70), ...centred, size: 44, ...outlined, stroke: 0 };

/**
 * The bar and the arrow stand outside m_pMainGroup because buildAround places them in the
 * coordinates of the whole scene; inside the centred picture they would be off by its margin on a
 * stage of another size. The bar follows the Backcloth and so lies over its frame, and the arrow
 * comes last, over everything. The arrow's anchors of 42 are half its 84, so it grows about its
 * middle.
 */
export const EffectRoleSkillPreIncomeSkin = skin<EffectRoleSkillPreIncome>(
  ({ Backcloth, Group, Box, Image, Label, YProgressBar }) => (
    <Group>
      <Group part="effectBackground" {...fill} visible={false}>
        <Backcloth {...fill}>
          <Box color={0x2a1250} {...fill} />
          <Image part="theatre" source={sceneryOf('theatre')} {...backdrop} />
          <Image part="balcony" source="FPraise_Balcony_png" visible={false} />
          <Image
            part="audience"
            source="FNight_Staff_png"
            left={0}
            right={0}
            bottom={-16}
            height={360}
            visible={false}
          />
          <Image part="barFrame" source="FBadgeEffect_Window_png" visible={false} />
        </Backcloth>
        <YProgressBar part="bar" visible={false} />
      </Group>
      <Group part="m_pMainGroup" {...scenePicture}>
        <Group part="skillIcon" {...badgePlace} y={420}>
          <Group part="iconEffectGroup" width={0} height={0} />
          <Image part="skillImg" {...around(0, -20, 230, 230)} />
          <Image source="FBadgeEffect_Ribbon_png" {...around(0, -212, 520, 130)} />
          <Label part="skillName" {...around(0, -225, 370, 70)} {...triumphant} size={46} />
          <Image part="levelPlate" source="FBadgeEffect_Level_png" {...around(0, 125, 140, 88)} />
          <Label part="lastSkillLevel" {...level} />
          <Label part="curSkillLevel" {...level} textColor={0xffe08a} visible={false} />
        </Group>
        <Group part="successTips" {...point(MIDDLE, 710)} visible={false}>
          {/* Below the faces of those who applaud on both sides. */}
          <Image source="FBadgeEffect_Ribbon_png" {...around(0, 118, 500, 125)} />
          <Label part="successText" {...around(0, 106, 360, 80)} {...triumphant} size={50} />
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
  ),
);
