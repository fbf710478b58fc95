import { IBuildEffectType } from '../../src/core/shared/mapTypes.ts';
import { type Site, siteGround, siteTop, siteWalls } from '../city/scaffold.ts';
import { at, type Svg } from '../paint/svg.ts';
import { picture, pictures, type PictureGroup, type Recipe } from '../recipe.ts';

/** How much larger the map shows a site than its pictures are. */
const SHOWN = 2;
const FRAMES = 20;
const FOLDER = 'resource/assets/effects/buildings/';
/** While the building grows, its upper part moves up from that much below its place to that much above the others. */
const RISE = 10;

interface Scaffold {
  name: string;
  site: Site;
  /** How far it reaches above the middle of its ground. */
  high: number;
  scale: number;
  sheets: string[];
}

const sites: Record<IBuildEffectType, Scaffold> = {
  [IBuildEffectType.One]: {
    name: 'buildingEffect_12_12',
    site: { side: 174, walls: 66, top: 130, upper: 70 },
    high: 220,
    scale: 1.6,
    sheets: ['12_12'],
  },
  [IBuildEffectType.Four]: {
    name: 'buildingEffect_24_24',
    site: { side: 348, walls: 126, top: 205, upper: 85 },
    high: 390,
    scale: 1.2,
    sheets: ['24_24_1', '24_24_2', '24_24_3', '24_24_4'],
  },
};

function scaffold({ name, site, high, scale, sheets }: Scaffold): PictureGroup {
  const [width, height] = [(2 * site.side) / SHOWN, (2 * high) / SHOWN];
  const onSite = (draw: () => Svg, lower = 0): Recipe =>
    picture(width, height, () => at(0, height / 2 + lower, draw(), 1 / SHOWN));
  const frames = Array.from({ length: FRAMES }, (_, n) => [
    `${name}_${n}`,
    onSite(() => siteTop(site, n / FRAMES), RISE),
  ]);
  return pictures(
    name,
    {
      [`${name}_bottom`]: onSite(() => siteGround(site)),
      [`${name}_center`]: onSite(() => siteWalls(site)),
      ...Object.fromEntries(frames),
    },
    { scale, sheets: sheets.map((sheet) => `${FOLDER}buildingEffect_${sheet}.json`) },
  );
}

export const scaffolds = Object.values(sites).map(scaffold);
