import { skin } from '../../engine/skin/skin.ts';
import { colours, fill, outlined } from '../../ui/skins/look.ts';
import type { EffectExpIncome } from './EffectExpIncome.ts';

/** What the income is stands below what has raised it, in one frame. */
export const EffectExpIncomSkin = skin<EffectExpIncome>(({ Group, Row, Column, Image, Label }, { text }) => (
  <Group>
    <Group part="m_pMainGroup" width={750} height={1334} horizontalCenter={0} verticalCenter={0}>
      <Image part="board" source="FIncomeEffect_Frame_png" x={30} width={690} visible={false} />
      <Group part="groupExpIncome" width={690} height={300} x={375} y={720} anchorX={345} anchorY={150} visible={false}>
        <Image source="FIncomeEffect_Plate_png" {...fill} />
        <Column left={262} right={26} verticalCenter={8} gap={12}>
          <Label part="lblExpIncomeTitle" text={text(509061)} size={34} bold textColor={colours.title} fit="shrink" />
          <Row gap={10}>
            <Label part="lblExpIncomeOld" size={40} {...outlined} fit="shrink" />
            <Label part="lblAdd" text="+" size={38} bold textColor={0x7ff0a6} />
            <Label part="lblExpIncomeUp" text="0" size={60} bold textColor={0x7ff0a6} fit="shrink" />
          </Row>
        </Column>
      </Group>
    </Group>
  </Group>
));
