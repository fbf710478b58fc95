/*
 * Lays out the stock purchase effect as one 700 by 700 block of pictures and texts. Seal, ribbon
 * and line lie in `plate`, and icon and texts come after it, so they are drawn on top. Most pieces
 * share x 350, half the block's width. Only the "bought" words are filled in here; number, name
 * and icon are parts for the effect to set, and the name shrinks when it is too long.
 */
import { skin } from '../../engine/skin/skin.ts';
import { fill, outlined } from '../../ui/skins/look.ts';
import { around, MIDDLE, scenePicture, triumphant } from '../sceneLook.ts';
import type { EffectStockBuy } from './EffectStockBuy.ts';

export const EffectStockBuySkin = skin<EffectStockBuy>(({ Group, Image, Label }, { text }) => (
  <Group width={750}>
    <Group part="m_pMainGroup" {...scenePicture}>
      <Group part="ContentGroup" {...around(MIDDLE, 500, 700, 700)}>
        <Group part="plate" {...fill}>
          <Image source="FStockEffect_Seal_png" {...fill} />
          <Image source="FBadgeEffect_Ribbon_png" {...around(350, 540, 560, 146)} />
          <Image source="FUpgradeCard_Line_png" {...around(350, 646, 460, 62)} />
        </Group>
        <Image part="Icon" {...around(350, 344, 196, 196)} />
        <Label
          part="StockLabel"
          text={text('stock.bought')}
          {...around(228, 530, 176, 70)}
          {...triumphant}
          size={42}
          textAlign="right"
        />
        <Label part="StockNum" {...around(436, 526, 232, 100)} {...triumphant} size={84} textAlign="left" />
        <Label
          part="StockName"
          {...around(350, 646, 420, 56)}
          {...outlined}
          size={34}
          textAlign="center"
          verticalAlign="middle"
          fit="shrink"
        />
      </Group>
    </Group>
  </Group>
));
