import { skin } from '../../engine/skin/skin.ts';
import { colours, fill, outlined } from '../../ui/skins/look.ts';
import type { EffectStaffHire } from './EffectStaffHire.ts';
import type { EffectStaffItem } from './EffectStaffItem.ts';

/** What swells and shrinks does so about its middle. */
const about = (x: number, y: number, width: number, height: number) =>
  ({ x, y, width, height, anchorX: width / 2, anchorY: height / 2 }) as const;

const NIGHT = 0x0b2238;
const words = { ...outlined, textAlign: 'center', verticalAlign: 'middle', fit: 'shrink' } as const;

export const Staff_EffectStaffHire = skin<EffectStaffHire>(
  ({ Group, Box, Image, Label, Star, ComButton }, { text }) => (
    <Group>
      <Box color={NIGHT} alpha={0.97} {...fill} />
      <Group part="m_pMainGroup" width={750} height={1334} horizontalCenter={0} verticalCenter={0}>
        <Group part="Group_Items" x={375} y={640} touchThrough />
        <Group part="Group_Halo" />
        <Label
          part="Lbl_Title"
          text={text('staff.hire.welcome')}
          {...words}
          {...about(375, 130, 620, 80)}
          size={54}
          textColor={0xffe08a}
          stroke={6}
          strokeColor={0x8a3d0a}
          visible={false}
        />
        <Image part="Img_Icon" {...about(375, 500, 234, 286)} />
        <Image part="Img_NameBg" source="FStaffEffect_NameBg_png" {...about(375, 815, 720, 130)} visible={false} />
        <Label part="Lbl_Name" {...words} {...about(375, 807, 440, 70)} size={44} strokeColor={0x9c2740} />
        <Star part="m_pStar" {...about(375, 912, 235, 44)} />
        <Label part="Lbl_Savvy" {...words} {...about(375, 990, 500, 90)} size={64} stroke={6} />
        <ComButton
          part="Btn_Back"
          currentState="Yellow"
          text={text(290262)}
          horizontalCenter={0}
          verticalCenter={470}
        />
        <ComButton part="Btn_Confirm" currentState="Blue" text={text(290046)} visible={false} />
      </Group>
    </Group>
  ),
);

export const Staff_EffectStaffItem = skin<EffectStaffItem>(({ Group, Box, Image, Label, Star }) => (
  <Group width={210} height={281}>
    <Group part="Group_Main" width={210} height={281}>
      <Image part="Img_SavvyBg" {...fill} />
      <Group part="Group_Halo" x={55} y={50} />
      <Image part="Img_Icon" x={8.5} y={14} />
      <Image source="FStaffEffect_CardFoot_png" x={5} y={212} />
      <Label part="Lbl_Name" {...words} {...about(105, 254, 190, 34)} size={24} stroke={0} />
      <Star part="m_pStar" {...about(105, 218, 235, 44)} scaleX={0.6} scaleY={0.6} />
      <Label
        part="Lbl_Savvy"
        {...words}
        {...about(105, 184, 340, 70)}
        size={52}
        stroke={8}
        strokeColor={NIGHT}
        scaleX={0.52}
        scaleY={0.52}
      />
      <Group part="Group_Lv" x={10} y={10} width={46} height={34}>
        <Image source="FCommon_Pill_png" tint={colours.frame} {...fill} />
        <Label part="Lbl_LvNum" {...words} {...fill} size={22} stroke={0} />
      </Group>
      <Image part="Img_SaoGuang" source="FStaffEffect_SaoGuang_png" visible={false} />
      <Box part="Img_Shape" {...fill} radius={24} />
    </Group>
  </Group>
));
