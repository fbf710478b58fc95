import { skin } from '../../engine/skin/skin.ts';
import { colours, fill } from '../../ui/skins/look.ts';
import type { IslandBoardItem } from './IslandBoardItem.ts';
import type { NameBoardItem } from './NameBoardItem.ts';
import type { OfficalHead } from './OfficalHead.ts';
import type { VipDialogBordItem } from './VipDialogBordItem.ts';

/**
 * A shop's plate has air above it: it then hangs at the foot of a small shop, and does not hide it. The city's own
 * buildings show their name alone, on a plate that fits it.
 */
export const BuildingNBTextSkin = skin<NameBoardItem>(({ Group, Image, Label }) => (
  <Group width={130} height={56} states={{ npc: { width: NaN, height: 36 } }}>
    <Group left={0} right={0} bottom={0} height={36}>
      <Image source="FMap_NameBoard_png" {...fill} states={{ npc: { source: 'FMap_NpcBoard_png' } }} />
      <Label
        part="lblLevel"
        size={17}
        bold
        textColor={colours.onYellow}
        x={4}
        width={28}
        textAlign="center"
        verticalCenter={0}
        fit="shrink"
        states={{ npc: { visible: false } }}
      />
      <Label
        part="lblName"
        size={19}
        bold
        textColor={colours.white}
        verticalCenter={0}
        states={{ shop: { horizontalCenter: 15 }, npc: { left: 14, right: 14 } }}
      />
    </Group>
  </Group>
));

/** A bubble whose tail points at the building below it. It is low, for it hangs the higher the taller it is. */
export const VipDialogSkin = skin<VipDialogBordItem>(({ Group, Image, Label, RoleHead }) => (
  <Group width={400} height={96}>
    <Image source="FCommon_Bubble_png" left={0} right={0} top={0} bottom={16} />
    <Image source="FCommon_BubbleTail_png" horizontalCenter={0} bottom={0} />
    <RoleHead part="roleHead" x={10} y={6} scaleX={0.45} scaleY={0.45} />
    <Label part="nick" size={20} bold textColor={colours.heading} left={84} right={14} top={8} fit="shrink" />
    <Label part="greetings" size={18} left={84} right={14} top={32} height={46} maxLines={2} />
  </Group>
));

export const Common_IslandBoardItem = skin<IslandBoardItem>(({ Group, Image, Label, Box, CCImage }) => (
  <Group width={300} height={66}>
    <Image source="FCommon_Toast_png" left={30} right={0} top={2} bottom={2} />
    <Image source="FCommon_CircleHeadBg_png" width={66} height={66} />
    <CCImage part="head" x={6} y={5} width={54} height={54} />
    <Box part="headMask" x={6} y={5} width={54} height={54} radius={27} />
    <Label part="nick" size={28} bold textColor={colours.white} x={76} top={4} height={32} verticalAlign="middle" />
    <Label part="server" size={18} textColor={0x8ce0ff} left={76} right={12} bottom={6} fit="shrink" />
  </Group>
));

/** Empty below the name: it lifts the head clear of a mansion's roof. */
export const Common_OfficalHead = skin<OfficalHead>(({ Group, Image, Label, Box, CCImage }) => (
  <Group width={130} height={242}>
    <Image part="Img_HangerBack" horizontalCenter={0} y={0} />
    <CCImage part="Img_Head" x={8} y={8} width={114} height={114} />
    <Box part="Img_Head_Mask" x={8} y={8} width={114} height={114} radius={20} />
    <Image part="Img_HangerFont" horizontalCenter={0} y={0} />
    <Image source="FCommon_Toast_png" left={0} right={0} y={130} height={32} />
    <Label
      part="Lbl_Name"
      size={20}
      bold
      textColor={0xffffff}
      left={6}
      right={6}
      y={130}
      height={32}
      verticalAlign="middle"
      textAlign="center"
      fit="shrink"
    />
  </Group>
));
