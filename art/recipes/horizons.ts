import { tones, type Tone } from '../../src/ui/skins/tones.ts';
import { css } from '../paint/colour.ts';
import { horizonScene, lands } from '../windows/horizon.ts';
import { group } from '../paint/svg.ts';
import { REPEAT, wallpaperOf } from '../windows/wallpaper.ts';
import { picture, pictures, type Recipe } from '../recipe.ts';

const paperOf = (name: string): Recipe =>
  picture(REPEAT, REPEAT, () => group(wallpaperOf[name as keyof typeof lands](), undefined, { opacity: 0.22 }), {
    alone: true,
  });

/** What lies at the foot of pages that are nearly empty, half empty, and less. Each loads when the first page shows it. */
export const horizons = Object.entries(lands).map(([name, land]) => {
  const ofLand = ({ features }: Tone): boolean => Object.values(features).flat().includes(name);
  const { field, well } = Object.values(tones).find(ofLand) ?? tones.Common;
  const scene = (height: number): Recipe =>
    picture(658, height, () => horizonScene(land, height, css(field), css(well)), { alone: true });
  const table = {
    [`F${name}_HorizonHigh_png`]: scene(360),
    [`F${name}_Horizon_png`]: scene(190),
    [`F${name}_HorizonLow_png`]: scene(124),
    [`F${name}_Paper_png`]: paperOf(name),
  };
  return pictures(`F${name}Horizon`, table, { scale: 1.5 });
});
