import { effects, type SheetEntry } from '../../src/anim/sprites/effectCatalogue.ts';
import { FrameAnimNumType } from '../../src/anim/sprites/FrameAnim.ts';
import { lookOf } from '../effects/looks.ts';
import { rays } from '../effects/motions.ts';
import { palette } from '../paint/colour.ts';
import { dice } from '../paint/iso.ts';
import { skyline } from '../paint/skyline.ts';
import { blurred, circle, gradient, group, rect } from '../paint/svg.ts';
import { mapMotions } from '../mapMotions.ts';
import { picture, pictures, type PictureGroup, type Recipe } from '../recipe.ts';
import { visitorMotions } from '../visitorMotions.ts';

/** Effects that say no number of frames take what their sheet holds. */
const USUAL_FRAMES = 20;
/** Nothing of the game shows these two; they stay in the catalogue only. */
const neverShown = new Set(['Eff_DragonDR', 'Eff_DragonUR']);

/**
 * Pictures are drawn at half their size, but these are shown several times as large as they are: what fills the screen,
 * and what stands on it alone. Soft light can be drawn smaller than it is shown.
 */
const LARGE: Record<string, number | undefined> = {
  Eff_Cloud: 1,
  Eff_CrossWarWin: 2.5,
  Eff_HireBao: 1,
  Eff_HireKuang: 1,
  Eff_OpenBriefcase: 2.2,
  Eff_RedBao: 2,
  Eff_Touzi: 1.5,
  Eff_Yanhua: 1,
  Eff_NewYearGift_Show: 2,
  Eff_NewYearGift_Open: 2,
  Eff_lightning1: 1.2,
  Eff_RedMoney: 1.6,
  Eff_RedPack_Show: 2,
  Eff_RedPack_Loop: 2,
  Eff_RedPack_Open: 2,
  Eff_RichRedPacket_Show: 1,
  Eff_RichRedPacket_Loop: 1,
  Eff_RichRedPacket_Open: 1,
};

const isSheet = (entry: object): entry is SheetEntry => 'actionName' in entry;

function framesOf({
  actionName,
  fType,
  isRepeat,
  numFrames = USUAL_FRAMES,
  fileload,
  filesNum,
}: SheetEntry): PictureGroup {
  const own = mapMotions.get(actionName) ?? visitorMotions.get(actionName);
  const frame = own?.frame ?? usualFrame(actionName);
  const table = Object.fromEntries(
    Array.from({ length: numFrames }, (_, i) => {
      const number = fType === FrameAnimNumType.string ? String(i).padStart(2, '0') : String(i);
      return [`${actionName}_${number}`, frame(i / (isRepeat ? numFrames : Math.max(1, numFrames - 1)))];
    }),
  );
  const scale = own?.scale ?? LARGE[actionName] ?? 0.5;
  return pictures(actionName, table, { scale, sheets: fileload(actionName, filesNum) });
}

function usualFrame(actionName: string): (time: number) => Recipe {
  const { motion, ...look } = lookOf(actionName);
  return (time) => picture(look.width, look.height, () => motion(time, look));
}

/** Every animation of the catalogue; two entries may share their sheets. */
export const animations = [
  ...new Map(
    Object.entries(effects)
      .filter(([key, entry]) => isSheet(entry) && !neverShown.has(key))
      .map(([, entry]) => [(entry as SheetEntry).actionName, framesOf(entry as SheetEntry)]),
  ).values(),
];

const halo = (width: number, height: number, colour: string) =>
  picture(width, height, () => {
    const r = Math.min(width, height) / 2;
    // The picture turns about its middle, so its longer side holds longer rays.
    const scale = `translate(${width / 2} ${height / 2}) scale(${width / 2 / r} ${height / 2 / r}) translate(${-r} ${-r})`;
    const warmth = gradient(
      [
        [0, '#fffbe8', 0.95],
        [0.45, '#fff0c2', 0.45],
        [1, '#ffe9a8', 0],
      ],
      'radial',
    );
    const beams = rays(0, { width: 2 * r, height: 2 * r, colour, second: colour, seed: 1 });
    return warmth.define + group(blurred(beams, r / 70) + circle(r, r, r * 0.62, warmth.fill), scale);
  });

/** Single pictures behind the animations. They must be there at once, so they come with the common ones. */
export const effectPictures = pictures(
  'EffectPictures',
  {
    Eff_ComHalo_Blue_png: halo(356, 486, '#a2daff'),
    Eff_ComHalo_Yellow_png: halo(486, 356, '#ffe08a'),
    Eff_SmallHalo_png: halo(209, 209, '#ffe9a0'),
    Eff_ChristmasCloudBg_png: picture(500, 1083, () => {
      const night = gradient([
        [0, '#1d3f66'],
        [1, '#7db4da'],
      ]);
      return night.define + rect(0, 0, 500, 1083, night.fill);
    }),
    Eff_ChristmasCloudSnow_png: picture(300, 730, () => {
      const roll = dice(24);
      return Array.from({ length: 90 }, () =>
        circle(roll() * 300, roll() * 730, 1.5 + roll() * 3, '#ffffff', { 'fill-opacity': 0.85 }),
      ).join('');
    }),
    Eff_PokerBg_jpg: picture(
      375,
      812,
      () => rect(0, 0, 375, 812, palette.edge) + group(skyline(375, 812), undefined, { opacity: 0.35 }),
    ),
  },
  { scale: 0.5, alsoIn: ['FCommon'] },
);
