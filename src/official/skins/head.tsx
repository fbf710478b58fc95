import { skin } from '../../engine/skin/skin.ts';
import type { OfficalHead } from '../OfficalHead.ts';

export const Common_OfficalHead = skin<OfficalHead>(({ Group, Image, Label, Box, CCImage }) => (
  <Group width={120} height={150}>
    <Image part="Img_HangerBack" horizontalCenter={0} y={0} />
    <CCImage part="Img_Head" x={14} y={14} width={92} height={92} />
    <Box part="Img_Head_Mask" x={14} y={14} width={92} height={92} radius={46} />
    <Image part="Img_HangerFont" horizontalCenter={0} y={0} />
    <Image source="FCommon_Toast_png" left={0} right={0} bottom={0} height={32} />
    <Label
      part="Lbl_Name"
      size={20}
      bold
      textColor={0xffffff}
      left={6}
      right={6}
      bottom={4}
      textAlign="center"
      fit="shrink"
    />
  </Group>
));
