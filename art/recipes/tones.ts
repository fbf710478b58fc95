import { framePictures, tones, type Tone } from '../../src/ui/skins/tones.ts';
import { css, shade } from '../paint/colour.ts';
import { counter, rowPlate, rowWell, type Form } from '../windows/plates.ts';
import { gradient, rect } from '../paint/svg.ts';
import { darkPlate, field, inset, openPage, popupFrame, tab, titleRibbon, wellEdge } from '../paint/widgets.ts';
import { picture, pictures, type Recipe } from '../recipe.ts';
import { pointer } from './bars.ts';

/** The form of a family's rows. */
const formOf: Readonly<Record<keyof typeof tones, Form>> = {
  Common: 'round',
  Green: 'round',
  Sea: 'riveted',
  Violet: 'cut',
  Wine: 'ticket',
  Amber: 'ticket',
};

const frameIn = (tone: Tone, form: Form): Record<(typeof framePictures)[number], Recipe> => ({
  PopupTab: popupFrame(tone, { field: 158 }),
  PopupSmall: popupFrame(tone, { field: 92 }),
  /** Of a small window that drops down from a button, and of a menu beside whom it is about. */
  Drawer: popupFrame(tone, { field: 62 }),
  Menu: popupFrame(tone, { field: 15 }),
  MenuTailLeft: pointer('left', shade(css(tone.head), 1.36), css(tone.edge)),
  MenuTailDown: pointer('down', shade(css(tone.frame), 1.24), css(tone.edge)),
  /** Full-screen main views: the ground, and the bar above. */
  FullBg: field(css(tone.frame), 0, { size: 16 }),
  Field: openPage(tone),
  Inset: inset(css(tone.field), css(tone.head)),
  Counter: counter(tone),
  Card: rowPlate(form, tone),
  ListItemBg: rowPlate(form, tone),
  Well: rowWell(form, tone),
  WellEdge: wellEdge(css(tone.well)),
  WellTop: rowWell(form, tone, true),
  Ribbon: titleRibbon(css(tone.head), css(tone.well)),
  FullHead: picture(
    32,
    96,
    () => {
      const face = gradient([
        [0, shade(css(tone.head), 1.28)],
        [1, shade(css(tone.head), 0.88)],
      ]);
      return (
        face.define +
        rect(0, 0, 32, 96, css(tone.edge)) +
        rect(0, 0, 32, 90, face.fill) +
        rect(0, 0, 32, 3, '#ffffff', 0, { 'fill-opacity': 0.25 }) +
        rect(0, 88, 32, 2, '#ffffff', 0, { 'fill-opacity': 0.14 })
      );
    },
    { grid: [8, 8, 16, 76] },
  ),
  TitleBar: darkPlate(css(tone.head), css(tone.edge), 26),
  TabNormal: tab(css(tone.tab)),
  TabSelect: tab(css(tone.field)),
  TabDown: tab(shade(css(tone.tab), 0.8)),
});

/** The frames of windows, in a group for each tone: a player loads those of the features that he visits. */
export const frameTones = Object.values(tones).map((tone) => {
  const frame = frameIn(tone, formOf[tone.name]);
  const group = `F${tone.name}`;
  const table = Object.fromEntries(framePictures.map((name) => [`${group}_${name}_png`, frame[name]]));
  return pictures(group, table);
});
