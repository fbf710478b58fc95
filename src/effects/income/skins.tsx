import { skin } from '../../engine/skin/skin.ts';
import { colours, fill, outlined } from '../../ui/skins/look.ts';
import type { EffectExpIncome } from './EffectExpIncome.ts';

/** The panel stands clear of the middle, where gains come up. */
export const EffectExpIncomSkin = skin<EffectExpIncome>(({ Group, Row, Column, Box, Image, Label }, { text }) => (
  <Group>
    <Group part="m_pMainGroup" width={750} height={1334} horizontalCenter={0} verticalCenter={0}>
      <Box part="board" color={colours.frame} x={45} width={660} radius={30} visible={false} />
      <Group part="groupExpIncome" width={690} height={300} x={375} y={790} anchorX={345} anchorY={150} visible={false}>
        <Image source="FIncomeEffect_Plate_png" {...fill} />
        <Column left={276} right={30} verticalCenter={32} gap={10}>
          <Label part="lblExpIncomeTitle" text={text(509061)} size={28} bold textColor={colours.title} fit="shrink" />
          <Row gap={10}>
            <Label part="lblExpIncomeOld" size={40} {...outlined} fit="shrink" />
            <Label part="lblAdd" text="+" size={38} bold textColor={0x7ff0a6} />
            <Label part="lblExpIncomeUp" text="0" size={52} bold textColor={0x7ff0a6} fit="shrink" />
          </Row>
        </Column>
      </Group>
    </Group>
  </Group>
));
