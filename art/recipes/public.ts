/*
 * Gathers three sets of pictures, each entry pairing a file name with a recipe: a round button, a
 * single icon, or a sized picture with the function that draws it. The larger scenes come from the
 * scenery and people modules, while the letters are composed here. For those, sheet hands its
 * arguments on to letter, which paints cover, paper and picture head in that order and takes the
 * sender's figure from hosts. The sheet size and HEAD are the measures that hold a letter
 * together.
 */
import { closedCurtain, vacantChair } from '../scenery/boardSeats.ts';
import { banner } from '../paint/banners.ts';
import { mix, palette, shade } from '../paint/colour.ts';
import { gathering } from '../people/gathering.ts';
import { hosts } from '../people/presenters.ts';
import { icon, tilted } from '../paint/icon.ts';
import { moulded, raised } from '../paint/moulded.ts';
import { person } from '../people/person.ts';
import { confetti } from '../paint/sceneParts.ts';
import { halo, sunburst } from '../paint/sunburst.ts';
import { at, clipped, gradient, path, rect, stroke, type Svg } from '../paint/svg.ts';
import { iconPicture, roundButton } from '../paint/widgets.ts';
import { picture, pictures } from '../recipe.ts';

/**
 * The way is 1 for right and -1 for left, and it multiplies the horizontal offsets alone. With 1
 * the tip lies at m + 7 and the open ends at m - 4; with -1 they lie at m - 7 and m + 4, so the
 * arrows mirror each other.
 */
const pageArrow = (way: number) =>
  roundButton(56, palette.blue, (m) =>
    stroke(
      [
        [m - 4 * way, m - 13],
        [m + 7 * way, m - 2],
        [m - 4 * way, m + 9],
      ],
      '#ffffff',
      6,
    ),
  );

export const publicViews = pictures('FPublicView', {
  FPublicView_Owner_png: roundButton(84, palette.yellow, (m) => icon('identification-card', m - 27, m - 30, 54)),
  FPublicView_Link_png: roundButton(84, palette.blue, (m) => icon('handshake', m - 29, m - 32, 58)),
  FPublicView_Ground_png: iconPicture('triangular-ruler', 48),
  FPublicView_Reach_png: iconPicture('satellite-antenna', 48),
  FPublicView_Handshake_png: iconPicture('handshake', 96),
  FPublicView_Invitation_png: iconPicture('love-letter', 96),
  FPublicView_Ribbon_png: picture(640, 130, () =>
    banner({ width: 640, x: 60, y: 2, height: 104, colour: '#e2485f', trim: '#ffd867' }),
  ),
  FPublic_defaultMan_png: picture(288, 326, vacantChair),
  FPublicView_Curtain_png: picture(288, 326, () => closedCurtain('#d8435c')),
  FPublicView_Left_png: pageArrow(-1),
  FPublicView_Right_png: pageArrow(1),
});

/**
 * The size 658 by 144 is given twice, to the picture and to the gathering inside it, so a change
 * has to touch both.
 */
export const takeover = pictures('FTakeover', {
  FTakeover_Handshake_png: iconPicture('handshake', 96),
  FTakeover_Agreed_png: picture(658, 144, () => gathering([658, 144], 'company', 'handshake', ['#3fae7c', '#c8f0a8'])),
  FTakeover_Shield_png: iconPicture('shield', 96),
  FTakeover_Warning_png: iconPicture('warning', 56),
  FTakeover_Clock_png: iconPicture('hourglass-not-done', 40),
  FTakeover_Help_png: roundButton(52, '#f4f9fc', (m) => icon('red-question-mark', m - 16, m - 18, 32)),
});

const [SHEET, SHEET_HEIGHT] = [690, 900];
/** The picture at the head of a letter. */
const HEAD = { x: 22, y: 22, width: SHEET - 44, height: 330 };

/** A sheet in a coloured cover: who sends it stands above the lines, with the sign of the house. */
function letter(cover: string, sender: keyof typeof hosts, emblem: string, trinket: string): Svg {
  const { x, y, width, height } = HEAD;
  const sky = gradient([
    [0, shade(cover, 0.62)],
    [0.6, cover],
    [1, mix(cover, '#ffe9a0', 0.75)],
  ]);
  // Rays and glow share this centre and the emblem is placed from it too, so all three move
  // together.
  const [middle, level] = [436, 158];
  const thing = (name: string, left: number, top: number, size: number, turn = 0): Svg =>
    raised(tilted(name, left, top, size, turn), 8, shade(cover, 0.25));
  const paper = gradient([
    [0, '#fffdf4'],
    [1, '#fdecc8'],
  ]);
  // The head is painted after the paper and hides its rounded top corners: those end at 322, while
  // the sides of the head reach 22 + 304 = 326. The control point of the head's lower curve lies
  // 26 below its height, so the middle sags to exactly 330. In the figure, holds and gesture must
  // follow the spread, or the host's own values would win.
  return (
    rect(0, 12, SHEET, SHEET_HEIGHT - 12, shade(cover, 0.45), 40) +
    moulded(rect(0, 0, SHEET, SHEET_HEIGHT - 12, '#ffc53d', 40), 8, '#8a4a00') +
    rect(11, 11, SHEET - 22, SHEET_HEIGHT - 36, shade(cover, 0.7), 31) +
    paper.define +
    rect(22, 300, SHEET - 44, SHEET_HEIGHT - 336, paper.fill, 22) +
    at(
      x,
      y,
      clipped(
        path(
          `M0 ${height - 26}V24a24 24 0 0 1 24 -24H${width - 24}a24 24 0 0 1 24 24V${height - 26}Q${width / 2} ${height + 26} 0 ${height - 26}Z`,
          '#ffffff',
        ),
        sky.define +
          rect(0, 0, width, height, sky.fill) +
          sunburst(middle, level, 470, '#fff6cf', 0.6, 20) +
          halo(middle, level, 210, '#fffbe0', 0.95) +
          confetti(width, height, 46, 9, ['#ffd24a', '#ff7ab0', '#8ff3ff', '#ffffff']) +
          thing(trinket, 590, 66, 92, 12) +
          thing(trinket, 288, 62, 76, -14) +
          raised(
            at(-14, 22 - hosts[sender].top, person({ ...hosts[sender].who, holds: undefined, gesture: 'waves' }), 0.88),
            8,
            shade(cover, 0.25),
          ) +
          thing(emblem, middle, level + 4, 244, 4) +
          thing('wrapped-gift', 574, 236, 124, 6),
      ),
    )
  );
}

/**
 * The parameter list is derived from letter, so a new argument there is demanded of the callers
 * below without a change here.
 */
const sheet = (...look: Parameters<typeof letter>) =>
  picture(SHEET, SHEET_HEIGHT, () => letter(...look), { alone: true });

export const giftLetters = pictures('FBuildingGift', {
  FBuildingGift_Letter_png: sheet(palette.blue, 'Friend', 'love-letter', 'balloon'),
  FBuildingGift_Casino_png: sheet('#7a4fc4', 'Showman', 'slot-machine', 'game-die'),
  FBuildingGift_Pig_png: sheet('#dd4450', 'Investor', 'pig-face', 'red-paper-lantern'),
});
