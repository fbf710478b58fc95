import { skin } from '../../engine/skin/skin.ts';
import { colours, fill, outlined } from '../../ui/skins/look.ts';
import { around, MIDDLE, scenePicture, triumphant } from '../sceneLook.ts';
import type { EffectExpIncome } from './EffectExpIncome.ts';

/** The income is cheered below what has raised it. */
export const EffectExpIncomSkin = skin<EffectExpIncome>(({ Group, Row, Column, Image, Label }, { text }) => (
  <Group>
    <Group part="m_pMainGroup" {...scenePicture}>
      <Group part="groupExpIncome" {...around(MIDDLE, 800, 750, 740)}>
        <Image source="FIncomeEffect_Rise_png" {...fill} />
        <Image source="FBadgeEffect_Ribbon_png" x={25} y={520} width={700} height={190} />
        <Column x={110} y={534} width={530} height={136} gap={0} horizontalAlign="center" verticalAlign="middle">
          <Label part="lblExpIncomeTitle" text={text(509061)} size={30} bold textColor={colours.title} fit="shrink" />
          <Row gap={12}>
            <Label part="lblExpIncomeOld" size={42} {...outlined} strokeColor={triumphant.strokeColor} fit="shrink" />
            <Label part="lblAdd" text="+" {...triumphant} size={62} />
            <Label part="lblExpIncomeUp" text="0" {...triumphant} size={76} />
          </Row>
        </Column>
      </Group>
      <Image part="shade" source="FIncomeEffect_Shade_png" width={750} />
    </Group>
  </Group>
));
