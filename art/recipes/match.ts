/*
 * Supplies the small pictures of the team matches and one large picture of light behind a lock.
 * Most are simple shapes or pairs of icons, and those with a `grid` name an inner area that keeps
 * clear of their rounded corners. The light is a group of its own because it has a scale of 1.
 */
import { palette } from '../paint/colour.ts';
import { icon } from '../paint/icon.ts';
import { path, rect, type Svg } from '../paint/svg.ts';
import { halo, sunburst } from '../paint/sunburst.ts';
import { iconPicture, inner, pill } from '../paint/widgets.ts';
import { picture, pictures } from '../recipe.ts';

/**
 * The outline is 3 wide and centred on the edge, so the inset of 2 keeps it inside the picture: it
 * reaches from 0.5 to 79.5 of 80. The faint copy, 3 lower, is the shadow.
 */
const bubble = (): Svg =>
  rect(2, 5, 76, 56, palette.edge, 18, { 'fill-opacity': 0.25 }) +
  rect(2, 2, 76, 56, '#ffffff', 18, { stroke: palette.blue, 'stroke-width': 3 });

/** What both team matches show. */
export const teamMatch = pictures('FTeamMatch', {
  FTeamMatch_Bubble_png: picture(80, 64, bubble, { grid: inner(80, 64, 24, 24) }),
  FTeamMatch_Clock_png: picture(80, 60, () => rect(0, 0, 80, 60, '#b9c6cf', 16) + rect(4, 4, 72, 52, '#123848', 13), {
    grid: inner(80, 60, 22, 22),
  }),
  FTeamMatch_Own_png: pill(60, 28, palette.yellow),
  FTeamMatch_Send_png: picture(48, 48, () => path('M4 6 L45 24 L4 42 L9 27 L28 24 L9 21 Z', '#ffffff')),
  FTeamMatch_Cup_png: picture(170, 170, () => icon('trophy', 14, 6, 128) + icon('locked-with-key', 92, 92, 70)),
  FTeamMatch_Crown_png: picture(170, 170, () => icon('trophy', 14, 6, 128) + icon('triangular-flag', 92, 88, 74)),
  FTeamMatch_Gifts_png: iconPicture('wrapped-gift', 150),
});

/** Warm light behind the lock, which fades into the window's own ground. */
export const teamMatchLight = pictures(
  'FTeamMatchLight',
  {
    FTeamMatch_Light_png: picture(
      688,
      820,
      () => sunburst(344, 410, 400, '#ffb52e', 0.75, 18) + halo(344, 410, 340, '#ffd05a', 0.8),
    ),
  },
  { scale: 1 },
);
