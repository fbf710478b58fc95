import { skin } from '../../engine/skin/skin.ts';
import { colours, fill, outlined, sizes } from '../../ui/skins/look.ts';
import { scenePicture } from '../sceneLook.ts';
import type { EffectBuildingGift } from './EffectBuildingGift.ts';

const letter = (paper: string) =>
  skin<EffectBuildingGift>(({ Group, Box, Image, Column, Row, Space, Rich, Heading, Body }, { text }) => (
    <Group>
      <Box {...fill} color={0x071a2e} alpha={0.72} />
      <Group part="m_pMainGroup" {...scenePicture}>
        <Image source={paper} x={30} y={170} />
        <Column x={80} y={556} width={590} height={462}>
          <Rich part="lbl_text" size={sizes.heading} textColor={colours.onTip} />
          <Space />
          <Group height={138}>
            <Image source="FCommon_ListItemBg_png" {...fill} />
            <Row part="group_item" gap={4} left={8} right={8} verticalCenter={0} horizontalAlign="center" />
          </Group>
          <Space />
          <Heading part="lbl_name" textColor={colours.onTip} textAlign="right" />
          <Body part="lbl_time" textColor={colours.onTip} textAlign="right" />
        </Column>
        <Heading text={text('public.tapToTake')} {...outlined} left={0} right={0} y={1092} textAlign="center" />
      </Group>
    </Group>
  ));

export const Activity_EffectBuildingGift = letter('FBuildingGift_Letter_png');
export const EffectFHCasino = letter('FBuildingGift_Casino_png');
export const EffectGoldenPig = letter('FBuildingGift_Pig_png');
