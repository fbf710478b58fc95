import { skin } from '../../engine/skin/skin.ts';
import { colours, fill } from '../../ui/skins/look.ts';
import { around, MIDDLE, scenePicture, triumphant } from '../sceneLook.ts';
import type { EffectStockBuy } from './EffectStockBuy.ts';

const word = { ...triumphant, textAlign: 'left', stroke: 0, textColor: 0x5a3a12 } as const;

export const EffectStockBuySkin = skin<EffectStockBuy>(({ Group, Image, Label }, { text }) => (
  <Group width={750}>
    <Group part="m_pMainGroup" {...scenePicture}>
      <Group part="ContentGroup" {...around(MIDDLE + 20, 520, 600, 300)}>
        <Image part="plate" source="FStockEffect_Plate_png" {...fill} />
        <Image part="Icon" {...around(124, 132, 112, 112)} />
        <Label part="StockName" {...around(406, 96, 320, 70)} {...word} size={46} textColor={colours.heading} />
        <Label part="StockLabel" text={text('stock.bought')} {...around(313, 200, 150, 70)} {...word} size={40} />
        <Label part="StockNum" {...around(480, 196, 170, 90)} {...word} size={72} textColor={0xc8283c} />
      </Group>
    </Group>
  </Group>
));
