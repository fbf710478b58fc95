import { skin } from '../../engine/skin/skin.ts';
import { colours } from '../../ui/skins/look.ts';
import { around, MIDDLE, scenePicture, triumphant } from '../sceneLook.ts';
import type { EffectStockBuy } from './EffectStockBuy.ts';

const word = { ...triumphant, textAlign: 'left' } as const;

export const EffectStockBuySkin = skin<EffectStockBuy>(({ Group, Image, Label }, { text }) => (
  <Group width={750}>
    <Group part="m_pMainGroup" {...scenePicture}>
      <Group part="ContentGroup" {...around(MIDDLE + 20, 520, 560, 180)}>
        <Image part="plate" source="FStockEffect_Plate_png" x={-20} y={-14} width={630} height={208} />
        <Image part="Icon" {...around(85, 90, 150, 150)} />
        <Label
          part="StockName"
          {...around(390, 48, 380, 70)}
          {...word}
          size={48}
          textColor={colours.white}
          strokeColor={colours.edge}
        />
        <Label part="StockLabel" text={text('stock.bought')} {...around(275, 128, 190, 70)} {...word} size={44} />
        <Label part="StockNum" {...around(470, 124, 220, 84)} {...word} />
      </Group>
    </Group>
  </Group>
));
