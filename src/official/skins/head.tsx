/*
 * Lays out a portrait between a back and a front hanger image, with the holder's name on a strip
 * beneath it.
 */
import { skin } from '../../engine/skin/skin.ts';
import type { OfficalHead } from '../OfficalHead.ts';

/**
 * The name strip starts at y 130 and is 32 high, so the drawn part ends at 130 + 32 = 162; if the
 * strip moves, this must follow.
 */
export const headHeight = 162;
/** Empty below the name: it lifts the head clear of a mansion's roof. */
const LIFT = 80;

export const Common_OfficalHead = skin<OfficalHead>(({ Group, Image, Label, Box, CCImage }) => (
  <Group width={130} height={headHeight + LIFT}>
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
