import { closedCurtain, vacantChair } from '../paint/boardSeats.ts';
import { palette, shade } from '../paint/colour.ts';
import { icon } from '../paint/icon.ts';
import { circle, rect, stroke, type Svg } from '../paint/svg.ts';
import { iconPicture, ribbon, roundButton } from '../paint/widgets.ts';
import { picture, pictures } from '../recipe.ts';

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
  FPublicView_Chair_png: iconPicture('chair', 120),
  FPublicView_Handshake_png: iconPicture('handshake', 96),
  FPublicView_Invitation_png: iconPicture('love-letter', 96),
  FPublicView_Ribbon_png: ribbon(640, 130, palette.red),
  FPublic_defaultMan_png: picture(288, 326, vacantChair),
  FPublicView_Curtain_png: picture(288, 326, () => closedCurtain('#d8435c')),
  FPublicView_Left_png: pageArrow(-1),
  FPublicView_Right_png: pageArrow(1),
});

export const takeover = pictures('FTakeover', {
  FTakeover_Handshake_png: iconPicture('handshake', 96),
  FTakeover_Shield_png: iconPicture('shield', 96),
  FTakeover_Warning_png: iconPicture('warning', 56),
  FTakeover_Clock_png: iconPicture('hourglass-not-done', 40),
  FTakeover_Help_png: roundButton(52, '#f4f9fc', (m) => icon('red-question-mark', m - 16, m - 18, 32)),
});

/** A sheet in a coloured cover, under the sign of the house that sends it. */
function letter(cover: string, emblem: string, trinket: string): Svg {
  return (
    rect(0, 110, 680, 680, shade(cover, 0.8), 34) +
    rect(0, 102, 680, 678, cover, 34) +
    rect(26, 128, 628, 626, '#fffaf0', 20) +
    rect(40, 142, 600, 598, 'none', 12, { stroke: '#ecd9ae', 'stroke-width': 3 }) +
    circle(340, 126, 122, cover) +
    circle(340, 126, 108, '#fff1c9') +
    icon(emblem, 260, 44, 160) +
    icon(trinket, 110, 150, 84) +
    icon(trinket, 486, 150, 84) +
    icon('wrapped-gift', 62, 640, 84)
  );
}

const sheet = (...look: Parameters<typeof letter>) => picture(680, 790, () => letter(...look), { alone: true });

export const giftLetters = pictures('FBuildingGift', {
  FBuildingGift_Letter_png: sheet(palette.blue, 'love-letter', 'balloon'),
  FBuildingGift_Casino_png: sheet('#7a4fc4', 'slot-machine', 'game-die'),
  FBuildingGift_Pig_png: sheet('#dd4450', 'pig-face', 'red-paper-lantern'),
});
