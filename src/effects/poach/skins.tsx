/*
 * Lays out the poaching duel: an arena behind, and before it a picture group with the desk, the
 * title, the staff's lines, the two-coloured bar, both heads and two buttons. The named parts
 * inside that group start hidden, themselves or through their parent, so the stage is nearly bare
 * at first. What moves or depends on the outcome gets only a starting place here and is left to
 * the effect.
 */
import { skin } from '../../engine/skin/skin.ts';
import { fill, outlined } from '../../ui/skins/look.ts';
import { around, MIDDLE, scenePicture, triumphant } from '../sceneLook.ts';
import { Scenery } from '../scenery.tsx';
import type { EffectHeadhuntingPoach } from './EffectHeadhuntingPoach.ts';

const hidden = { visible: false } as const;
/**
 * Names differ in length, so the text shrinks to its box. Each label that takes this needs a width
 * and a height for that.
 */
const words = { ...outlined, verticalAlign: 'middle', fit: 'shrink' } as const;
/**
 * The knot is measured from this too: it starts at -10 and is 92 + 20 = 112 high, so it ends at
 * 102 and stands out by 10 above and below the bar.
 */
const BAR_HEIGHT = 92;
/**
 * The versus mark and both heads are centred on this height and so stay level. A head of 224
 * reaches down to 854 + 112 = 966, just above the bar at 976.
 */
const HEADS = 854;
/** A high phone shows no more of either side. */
const side = { ...words, size: 40, textAlign: 'center', width: 232, height: BAR_HEIGHT } as const;

/**
 * The blue and the red half get a height but no width, and both heads are centred on x 0, because
 * the duel decides where these belong.
 */
export const EffectHeadhuntingPoachSkin = skin<EffectHeadhuntingPoach>(
  ({ Group, Box, Image, Label, EffRoleHead, ComButton }, { text }) => (
    <Group width={750}>
      <Scenery place="arena" />
      <Group part="Group_Main" {...scenePicture}>
        <Image source="FCommonEffect_LightBg_png" {...around(MIDDLE, 380, 720, 720)} alpha={0.5} />
        <Image part="Img_Icon" x={MIDDLE} y={340} {...hidden} />
        <Image part="desk" source="FHeadhunting_Desk_png" {...around(MIDDLE, 664, 1200, 156)} {...hidden} />
        <Group part="Group_Title" {...around(MIDDLE, 590, 600, 130)} {...hidden}>
          <Image part="Img_Title" source="FUpgradeCard_Ribbon_png" {...fill} />
          <Label part="Lbl_Title" {...triumphant} size={52} {...around(300, 53, 440, 90)} />
        </Group>
        <Label
          part="Lbl_StaffLevel"
          {...words}
          size={40}
          textColor={0xffe08a}
          textAlign="right"
          y={668}
          width={200}
          height={60}
          {...hidden}
        />
        <Label part="Lbl_StaffName" {...words} size={40} y={668} width={280} height={60} {...hidden} />
        <Image part="Img_Vs" source="FHeadhunting_Vs_png" {...around(MIDDLE, HEADS, 180, 180)} {...hidden} />
        <Group part="Group_Bar" y={976} height={BAR_HEIGHT} {...hidden}>
          <Group part="Group_My" height={BAR_HEIGHT}>
            <Image source="FHeadhunting_Blue_png" {...fill} />
            <Label part="Lbl_MyName" {...side} />
          </Group>
          <Group part="Group_Oppone" height={BAR_HEIGHT}>
            <Image source="FHeadhunting_Red_png" {...fill} />
            <Box part="knot" color={0xffd867} x={-6} y={-10} width={12} height={BAR_HEIGHT + 20} radius={6} />
            <Label part="Lbl_OpponeName" {...side} strokeColor={0x8a2a1c} />
          </Group>
        </Group>
        <EffRoleHead part="m_pMyHead" {...around(0, HEADS, 224, 224)} {...hidden} />
        <EffRoleHead part="m_pOpponeHead" {...around(0, HEADS, 224, 224)} {...hidden} />
        <ComButton
          part="Btn_Sure"
          currentState="Blue"
          text={text(292182)}
          {...around(235, 1146, 240, 84)}
          {...hidden}
        />
        <ComButton
          part="Btn_Look"
          currentState="Yellow"
          text={text(292183)}
          {...around(515, 1146, 240, 84)}
          {...hidden}
        />
      </Group>
    </Group>
  ),
);
