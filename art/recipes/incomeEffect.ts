import { palette } from '../paint/colour.ts';
import { icon } from '../paint/icon.ts';
import { at } from '../paint/svg.ts';
import { arrow, field } from '../paint/widgets.ts';
import { picture, pictures } from '../recipe.ts';

export const incomeEffect = pictures(
  'FIncomeEffect',
  {
    FIncomeEffect_Plate_png: field(palette.edge, 36, { border: palette.yellow, borderWidth: 5, opacity: 0.94 }),
    FIncomeEffect_Rise_png: picture(
      120,
      120,
      () => icon('money-bag', 0, 6, 108) + at(68, 62, arrow(52, palette.green, 'up').draw()),
    ),
  },
  { gray: false },
);
