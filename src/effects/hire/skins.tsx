import { skin } from '../../engine/skin/skin.ts';
import { fill, inTheEvening } from '../../ui/skins/look.ts';
import type { EffectStaffUpgradeItem } from '../growth/EffectStaffUpgradeItem.ts';
import { around } from '../sceneLook.ts';
import { Scenery } from '../scenery.tsx';
import { cardWords, nightBlue, staffCard as StaffCard } from './cardPieces.tsx';
import type { EffectStaffHire } from './EffectStaffHire.ts';

export const Staff_EffectStaffHire = skin<EffectStaffHire>(({ Group, Image, Label, Star, ComButton }, { text }) => (
  <Group>
    <Scenery place="welcome" />
    <Group part="m_pMainGroup" width={750} height={1334} horizontalCenter={0} verticalCenter={0}>
      <Group part="Group_Items" x={375} y={640} touchThrough />
      <Group part="Group_Halo" />
      <Label
        part="Lbl_Title"
        text={text('staff.hire.welcome')}
        {...cardWords}
        {...around(375, 130, 620, 80)}
        size={54}
        textColor={0xffe08a}
        stroke={6}
        strokeColor={0x8a3d0a}
        visible={false}
      />
      <Image part="Img_Icon" {...around(375, 500, 234, 286)} />
      <Image part="Img_NameBg" source="FStaffEffect_NameBg_png" {...around(375, 815, 720, 130)} visible={false} />
      <Label part="Lbl_Name" {...cardWords} {...around(375, 807, 440, 70)} size={44} strokeColor={0x9c2740} />
      <Star part="m_pStar" {...around(375, 912, 235, 44)} />
      <Label
        part="Lbl_Savvy"
        {...cardWords}
        {...around(375, 990, 500, 90)}
        size={64}
        stroke={8}
        strokeColor={nightBlue}
        recolour={inTheEvening}
      />
      <Label part="Lbl_Others" {...cardWords} {...around(375, 1056, 620, 40)} size={28} />
      <ComButton part="Btn_Back" currentState="Yellow" text={text(290262)} horizontalCenter={0} verticalCenter={470} />
      <ComButton part="Btn_Confirm" currentState="Blue" text={text(290046)} visible={false} />
    </Group>
  </Group>
));

export const Staff_EffectStaffItem = skin<EffectStaffUpgradeItem>(({ Group, Image, Label }) => (
  <Group width={210} height={281}>
    <StaffCard markAt={[176, 38]} markSize={56}>
      {/* In the corner, clear of the face; its name stands above his own, where others have their stars. */}
      <Group part="group_skill" {...around(184, 26, 68, 68)} visible={false}>
        <Group part="group_SkillEffect" {...fill} />
        <Image part="img_skillIcon" {...fill} />
        <Label
          part="lbl_skill_name"
          {...cardWords}
          {...around(-45, 236, 180, 30)}
          size={22}
          stroke={0}
          textColor={0xffe08a}
        />
      </Group>
    </StaffCard>
  </Group>
));
