/*
 * Lays out the three privilege card scenes, all in the vault and all centred on the middle of its
 * door, so that cards, bursts and results meet in one point. The part names match the fields that
 * the effect classes declare, and must change together with them. Later siblings lie over earlier
 * ones, so their order decides what covers what.
 */
import { skin } from '../../engine/skin/skin.ts';
import { fill, outlined } from '../../ui/skins/look.ts';
import { around, MIDDLE, scenePicture, triumphant } from '../sceneLook.ts';
import { Scenery } from '../scenery.tsx';
import type { EffectRoleCardCompose } from './EffectRoleCardCompose.ts';
import type { EffectRoleCardCompound } from './EffectRoleCardCompound.ts';
import type { EffectRolePrivilegeCard } from './EffectRolePrivilegeCard.ts';

/** The middle of the vault's door. */
const IN_THE_DOOR = 460;
/**
 * Shared by the card, the shine's group and the mask. If one of them differed, the shine would
 * miss an edge or run past it.
 */
const CARD = { width: 658, height: 230 };
/**
 * Spread before a label's own settings, so those win: label_time has a stroke of 6, not 5.
 */
const caption = { ...outlined, stroke: 5, textAlign: 'center', verticalAlign: 'middle', fit: 'shrink' } as const;
/**
 * Centred near the card's upper right corner, it stands out above the edge, from -45 to 85. The
 * glow, 190 wide about the same point, begins at x 495, clear of the description, which ends at
 * 472.
 */
const stamp = { ...around(590, 20, 130, 130), visible: false } as const;

/**
 * The shine has a group of its own because SetData masks that group. A mask on the whole card
 * would also cut off the stamp where it stands out. The background is a separate part so that it
 * can fade in without the card.
 */
export const EffRolePrivilegeCardSkin = skin<EffectRolePrivilegeCard>(
  ({ Group, Image, Label, Title, Rich }, { text }) => (
    <Group width={750}>
      <Group part="effectBackground" {...fill}>
        <Scenery place="vault" />
      </Group>
      <Group part="m_pMainGroup" {...scenePicture}>
        <Group part="group_burst" {...around(MIDDLE, IN_THE_DOOR, 400, 400)} />
        <Group part="group_card" {...around(MIDDLE, IN_THE_DOOR, CARD.width, CARD.height)}>
          <Image part="image_card" {...CARD} />
          <Group part="group_shine" {...CARD}>
            <Image part="Img_SaoGuang" source="FPrivilege_Shine_png" width={240} height={CARD.height} />
          </Group>
          <Title part="label_name" x={32} y={22} width={420} fit="shrink" />
          <Rich part="label_info" x={32} y={100} width={440} size={26} />
          <Image part="image_shape" {...CARD} />
          <Image part="image_effect" {...around(590, 20, 190, 190)} visible={false} />
          <Image part="image_active" source="FPrivilege_Active_png" {...stamp} />
        </Group>
        <Group part="group_time" {...fill}>
          <Image source="FBadgeEffect_Plaque_png" {...around(MIDDLE, 676, 330, 160)} />
          <Label
            part="label_time_title"
            text={text(741703)}
            {...caption}
            size={30}
            stroke={5}
            {...around(MIDDLE, 634, 290, 44)}
          />
          <Label part="label_time" {...caption} size={56} stroke={6} {...around(MIDDLE, 694, 290, 76)} />
        </Group>
      </Group>
    </Group>
  ),
);

/**
 * The four groups form two rows of two: n = 2 is in the left column, at y 460 - 92 + 184 = 552.
 * Each must hold the card first and its light second, because the effect picks them by position.
 * The title's anchor is moved to its foot, so when the effect squashes it, it is pressed down onto
 * the ribbon and not towards its own middle.
 */
export const EffectCardCompoundSkin = skin<EffectRoleCardCompound>(({ Group, Image, Label }, { text }) => (
  <Group width={750}>
    <Group part="m_pBg" {...fill}>
      <Scenery place="vault" />
    </Group>
    <Group part="m_pMainGroup" {...scenePicture}>
      <Group part="downEffect" {...around(MIDDLE, IN_THE_DOOR, 400, 400)} />
      <Group part="EffectGroup" {...around(MIDDLE, 130, 400, 400)} />
      <Group part="iconEffectGroup" {...around(MIDDLE, IN_THE_DOOR, 400, 400)} />
      <Group part="cards" {...fill}>
        {[0, 1, 2, 3].map((n) => (
          <Group
            {...around(MIDDLE - 116 + (n % 2) * 232, IN_THE_DOOR - 92 + Math.floor(n / 2) * 184, 250, 250)}
            rotation={[-7, 6, 5, -6][n]}
          >
            <Image {...fill} />
            <Image {...fill} />
          </Group>
        ))}
      </Group>
      <Group part="effect2" {...around(MIDDLE, IN_THE_DOOR, 400, 400)} />
      <Group part="m_pIconBg" {...around(MIDDLE, IN_THE_DOOR, 340, 340)}>
        <Image part="itemImg" {...fill} />
        <Image part="m_pDrawingImg" source="FPrivilege_Drawing_png" width={92} height={92} right={0} bottom={0} />
      </Group>
      <Image part="ImageGrass" source="FUpgradeCard_Ribbon_png" {...around(MIDDLE, 200, 600, 130)} />
      <Label
        part="Title"
        text={text(741767)}
        {...triumphant}
        size={54}
        {...around(MIDDLE, 232, 440, 86)}
        anchorY={86}
      />
      <Label part="m_pName" {...caption} size={38} {...around(MIDDLE, 700, 580, 60)} />
    </Group>
  </Group>
));

/**
 * The finished picture comes after cardGroup and has the same centre, so it covers the animation's
 * last frame once it is shown. Both texts share one group because the effect fades them with a
 * single tween.
 */
export const EffectCardComposeSkin = skin<EffectRoleCardCompose>(({ Group, Image, Label }, { text }) => (
  <Group width={750}>
    <Scenery place="vault" />
    <Group part="m_pMainGroup" {...scenePicture}>
      <Group part="cardGroup" {...around(MIDDLE, IN_THE_DOOR, 400, 400)} />
      <Image part="finished" {...around(MIDDLE, IN_THE_DOOR, 394, 394)} visible={false} />
      <Group part="captions" {...fill}>
        <Label text={text('privilege.composed')} {...triumphant} {...around(MIDDLE, 190, 580, 90)} />
        <Label part="m_pName" {...caption} size={38} {...around(MIDDLE, 730, 580, 60)} />
      </Group>
    </Group>
  </Group>
));
