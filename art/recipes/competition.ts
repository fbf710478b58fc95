import { palette } from '../paint/colour.ts';
import { hosted, eventHosts } from '../paint/eventHosts.ts';
import { icon } from '../paint/icon.ts';
import { raised } from '../paint/moulded.ts';
import { clipped, gradient, rect, stroke, type Svg } from '../paint/svg.ts';
import { coinFace, iconPicture } from '../paint/widgets.ts';
import { picture, pictures } from '../recipe.ts';

/** A sheet of plans: white lines on blue. */
function plan(size: number, house: string): Svg {
  const paper = gradient([
    [0, '#3f86c9'],
    [1, '#28609c'],
  ]);
  const lines = [1, 2, 3, 4, 5].map((n) => (n * size) / 6);
  const across = (y: number): Svg =>
    stroke(
      [
        [0, y],
        [size, y],
      ],
      '#9fd0f5',
      1.5,
    );
  const down = (x: number): Svg =>
    stroke(
      [
        [x, 0],
        [x, size],
      ],
      '#9fd0f5',
      1.5,
    );
  const sheet = rect(4, 4, size - 8, size - 8, paper.fill, 14);
  const edge = rect(5, 5, size - 10, size - 10, 'none', 13, { stroke: '#ffffff', 'stroke-width': 3 });
  const grid = clipped(sheet, sheet + lines.map((at) => across(at) + down(at)).join(''));
  return paper.define + grid + edge + raised(icon(house, 0.1 * size, 0.08 * size, 0.8 * size), 0.05 * size, '#0c2c5a');
}

const badge = (thing: string, colour: string) =>
  picture(96, 96, () => coinFace(4, 4, 88, colour, icon(thing, 24, 23, 48)));

export const competition = pictures('FCompetition', {
  FCompetition_Poster_png: hosted(
    '#2f78c8',
    eventHosts.lawyer,
    ['trophy', 'chequered-flag'],
    ['department-store', 'building-construction', 'department-store', 'building-construction'],
  ),
  FCompetition_Target_png: iconPicture('bullseye', 140),
  FCompetition_Place_png: iconPicture('trophy', 64),
  FCompetition_Plan_png: picture(140, 140, () => plan(140, 'building-construction')),
  FActivity_BcIcon_png: picture(112, 112, () => plan(112, 'department-store')),

  /** What the money bar counts on the competition's map. */
  FActivity_BcDesc1_png: badge('chart-increasing', palette.green),
  FActivity_BcDesc2_png: badge('star', palette.orange),
  FActivity_BcDesc3_png: badge('office-worker', palette.blue),
  FActivity_BcDesc4_png: badge('gem-stone', palette.violet),
});
