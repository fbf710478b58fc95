/*
 * Draws the pictures of a knockout contest: poster, backdrops, bracket lines, medals, cards and
 * buttons. The sizes of scene, rings, heads and lines come from the game's own board module, so
 * the art fits what the game lays out. Helpers such as crowd, beams and floor are layers that the
 * scenes stack from back to front; night adds the sky and the rounded clip, and scene and backdrop
 * turn that into a recipe. Strewn patterns are computed from an index and come out the same on
 * each run.
 */
import { BOARD, HEAD, lines, RING, rings, SCENE } from '../../src/crosswar/personal/knockout/board.ts';
import { tones } from '../../src/ui/skins/tones.ts';
import { founders, rivals } from '../people/cast.ts';
import { across, body } from '../scenery/clanRooms.ts';
import { css, palette, shade } from '../paint/colour.ts';
import { company } from '../people/sideBySide.ts';
import { icon } from '../paint/icon.ts';
import { lettering } from '../paint/letters.ts';
import { person, type Person } from '../people/person.ts';
import { shine } from '../paint/sceneParts.ts';
import { sunburst } from '../paint/sunburst.ts';
import {
  at,
  blurred,
  circle,
  clipped,
  ellipse,
  gradient,
  group,
  polygon,
  rect,
  starPoints,
  stroke,
} from '../paint/svg.ts';
import type { Svg } from '../paint/svg.ts';
import { throne } from '../scenery/throne.ts';
import { button, buttonFace, iconPicture, star, token } from '../paint/widgets.ts';
import { picture, pictures } from '../recipe.ts';

const { blue, green, red, violet, yellow } = palette;
const [WHITE, NIGHT, DUSK, GOLD, UNLIT] = ['#ffffff', '#1b1746', '#4b3aa6', '#ffe28a', '#6660b4'];
/**
 * White has to stay last: confetti picks with % 5 and may use it, while crowd picks with % 4 and
 * so passes it over.
 */
const CONFETTI = [yellow, red, blue, green, WHITE];
/**
 * Several drawings write the middle as 329 instead of WIDTH / 2; these do not follow if the
 * scene's width changes.
 */
const WIDTH = SCENE.width;

/**
 * The callback gets the gradient's fill and returns the drawing, and the definition is put in
 * front of it. Callers thus need not place the definition themselves.
 */
function shaded(shape: (fill: string) => Svg, from: string, to: string): Svg {
  const { define, fill } = gradient([
    [0, from],
    [1, to],
  ]);
  return define + shape(fill);
}

/**
 * The same colour at both stops, fading from strength to 0, so the ellipse ends without a visible
 * rim.
 */
function light(x: number, y: number, rx: number, ry: number, colour: string, strength: number): Svg {
  const { define, fill } = gradient(
    [
      [0, colour, strength],
      [1, colour, 0],
    ],
    'radial',
  );
  return define + ellipse(x, y, rx, ry, fill);
}

/** Evenly strewn, and the same every time. */
const strewn = (count: number, height: number, draw: (x: number, y: number, n: number) => Svg): Svg =>
  Array.from({ length: count }, (_, n) => draw(((n * 0.7549) % 1) * WIDTH, ((n * 0.5698) % 1) * height, n)).join('');

/**
 * Each piece is drawn about 0, 0 and then turned and moved, so it turns about its own middle.
 * Piece 1 lands at 0.7549 of the width and 0.5698 of the height, turned by 47 degrees; for piece 2
 * the % 1 brings 1.5098 back to 0.5098.
 */
const confetti = (count: number, height: number): Svg =>
  strewn(count, height, (x, y, n) =>
    group(rect(-6, -3, 12, 6, CONFETTI[n % 5], 2), `translate(${x.toFixed()} ${y.toFixed()}) rotate(${n * 47})`),
  );

/**
 * A star with an outer radius of 900 and an inner one of 60, so its tips lie far outside the
 * scenes and just the spokes show. It needs a clip around it, as night and the podium provide.
 */
const rays = (x: number, y: number, opacity: number): Svg => polygon(starPoints(x, y, 900, 60, 14), WHITE, { opacity });

/** A stadium's night sky, with round corners. */
const night = (height: number, inside: Svg): Svg =>
  clipped(
    rect(0, 0, WIDTH, height, WHITE, 22),
    shaded((fill) => rect(0, 0, WIDTH, height, fill), NIGHT, DUSK) +
      strewn(height / 12, height, (x, y, n) => circle(x, y, 1 + (n % 3) * 0.6, WHITE, { opacity: 0.3 })) +
      inside,
  );

/** Rows of spectators, curved round the floor. */
const crowd = (top: number): Svg =>
  [0, 1, 2]
    .flatMap((row) =>
      Array.from({ length: 23 }, (_, n) => {
        // The odd row moves by 15, half a step, so its heads show between those of the other rows.
        const x = n * 30 + (row % 2) * 15;
        // The rows bend upwards to the sides: 144 from the middle gives 3 squared, 9 units, and
        // 240 gives 25. Each row lies 30 lower than the one before it.
        const y = top + row * 30 - ((x - WIDTH / 2) / 48) ** 2;
        // Later rows are nearer and brighter: 0.36, 0.45 and 0.54.
        const colour = shade(CONFETTI[(n * 3 + row) % 4], 0.36 + row * 0.09);
        // A body is 40 high and starts 9 below the head's middle, while the next row begins 30
        // lower, so it covers the lower ends and no gap opens between the rows.
        return circle(x, y, 9, colour) + rect(x - 13, y + 9, 26, 40, shade(colour, 0.8), 11);
      }),
    )
    .join('');

/**
 * One beam from beyond each upper corner, both ending on the same stretch, 340 wide about x. Where
 * they cross, their light adds up.
 */
const beams = (x: number, y: number): Svg =>
  [-20, WIDTH + 20]
    .map((from) =>
      blurred(
        polygon(
          [
            [from, -10],
            [x - 170, y],
            [x + 170, y],
          ],
          GOLD,
          { opacity: 0.2 },
        ),
        8,
      ),
    )
    .join('');

/**
 * The middle of the top face is at y. The lower layers come first: the ground, the blurred shadow,
 * then the side at y + 22 and y + 14. The violet face is 10 narrower and 4 flatter in radius than
 * the gold under it, which leaves the golden rim.
 */
const floor = (y: number): Svg =>
  ellipse(WIDTH / 2, y + 20, 520, 100, '#2a2270') +
  blurred(ellipse(WIDTH / 2 + 14, y + 38, 270, 46, '#000000', { opacity: 0.5 }), 10) +
  ellipse(WIDTH / 2, y + 22, 250, 52, shade(violet, 0.42)) +
  across(shade(violet, 0.8), (fill) => ellipse(WIDTH / 2, y + 14, 250, 52, fill)) +
  ellipse(WIDTH / 2, y + 3, 252, 53, '#b97a1c') +
  ellipse(WIDTH / 2, y, 252, 53, GOLD) +
  across(violet, (fill) => ellipse(WIDTH / 2, y, 242, 49, fill), 1.6, 0.8);

/**
 * Passes one height to both the picture and the sky, so they cannot differ. The sky asks for
 * height / 12 stars, and Array.from drops the fraction: a height of 220 gives 18.
 */
const scene = (height: number, draw: () => Svg) => picture(WIDTH, height, () => night(height, draw()));

/** A file of its own has no transparency: its corners take the colour of the page. */
const backdrop = (height: number, draw: () => Svg) =>
  picture(WIDTH, height, () => rect(0, 0, WIDTH, height, css(tones.Violet.field)) + night(height, draw()), {
    alone: true,
  });

/** A boss in boxing gloves, about the middle of the feet. */
const boxer = (who: Person, x: number, foot: number, size: number): Svg => {
  // The icon is 132 wide and drawn from -66, so it turns about its own middle before it is moved.
  // Inside this helper at is a position and hides the imported function.
  const glove = (at: number, turn: number): Svg =>
    group(icon('boxing-glove', -66, -66, 132), `translate(${at} 344) rotate(${turn})`);
  // The second glove is the first one mirrored: x becomes 360 - x, so 104 turns into 256, equally
  // far from the figure's middle at 180.
  const guard = group(glove(104, 20), '') + group(glove(104, 20), 'translate(360 0) scale(-1 1)');
  // Turns the point between the feet into the upper left corner: x 160, foot 716 and size 1.04
  // give -27.2, 258.4. The undefined values must follow the spread; before it, what the person
  // holds and the gesture would come back and be drawn along with the gloves.
  return at(x - 180 * size, foot - 440 * size, person({ ...who, holds: undefined, gesture: undefined }) + guard, size);
};

/** Two of them before the cup that only one can take, as large as their page. */
function challenge(): Svg {
  // This page is 690 wide and not WIDTH, so its middle is 345.
  const [width, height, x] = [690, 1011, 345];
  // The layers crowd, beams and floor are built about the scene's middle, so they are moved by 16,
  // from 329 to 345. The boxers reach down to 716, but the dark ground from 640 on is drawn over
  // them and the ropes over that. Drawn earlier, these would lie behind the fighters.
  return (
    shaded((fill) => rect(0, 0, width, height, fill), NIGHT, '#6a48d8') +
    sunburst(x, 358, 620, '#b9a2ff', 0.4, 22) +
    group(crowd(358), 'translate(16 0)') +
    group(beams(WIDTH / 2, 490), 'translate(16 0)') +
    group(floor(508), 'translate(16 0)') +
    light(x, 358, 230, 210, GOLD, 0.8) +
    icon('trophy', x - 132, 230, 264) +
    boxer({ ...founders[3], mood: 'proud', turn: 1 }, 160, 716, 1.04) +
    boxer({ ...rivals[0], turn: -1 }, 530, 716, 1.04) +
    shaded((fill) => rect(0, 640, width, height - 640, fill), '#2a1d6a', '#171040') +
    // The ropes of the ring.
    [644, 672]
      .map(
        (y, n) =>
          rect(-4, y, width + 8, 13, n ? WHITE : red, 6) + rect(-4, y + 9, width + 8, 4, n ? '#b9c6e0' : '#9c2a48'),
      )
      .join('')
  );
}

/**
 * Leaves the places of the players as unlit sockets, so it holds for a bracket at any stage.
 */
function bracketGround(): Svg {
  // Ring positions count from the board's top edge and the picture from the scene's, so BOARD.top
  // is added here and for each socket.
  const centre = BOARD.top + BOARD.height / 2;
  // Object.values drops the names of the rings, as their places are enough. A ring added to the
  // board gets its socket without a change here.
  const sockets = Object.values(rings).map(
    ([x, y]) =>
      circle(x, BOARD.top + y, 15, UNLIT) + circle(x, BOARD.top + y, 26, 'none', { stroke: UNLIT, 'stroke-width': 2 }),
  );
  // The two yellow lights stand 220 to the left and right of 329. The dark strips, 84 above and 66
  // below, come last and dim whatever reaches into them.
  return (
    rays(WIDTH / 2, centre, 0.04) +
    light(WIDTH / 2, centre, 330, 240, violet, 0.5) +
    light(WIDTH / 2, centre, 150, 120, GOLD, 0.6) +
    light(109, centre, 110, 100, yellow, 0.4) +
    light(549, centre, 110, 100, yellow, 0.4) +
    sockets.join('') +
    rect(0, 0, WIDTH, 84, NIGHT, 0, { opacity: 0.6 }) +
    rect(0, SCENE.height - 66, WIDTH, 66, NIGHT, 0, { opacity: 0.6 })
  );
}

/**
 * Three layers, each smaller than the one beneath: a jagged edge of radius 35, a dark disc of 27
 * and a bright one of 25.5. The disc sits half a unit low, so more of the dark shows above it.
 */
const medal = (figure: string, colour: string) =>
  picture(
    72,
    72,
    () =>
      across(shade(colour, 0.8), (fill) => polygon(starPoints(36, 36, 35, 29, 12), fill)) +
      circle(36, 36, 27, shade(colour, 0.6)) +
      across(colour, (fill) => circle(36, 36.5, 25.5, fill), 1.4, 0.8) +
      lettering(figure, 36, 36, 36, WHITE, shade(colour, 0.45)),
  );

/**
 * An SVG stroke lies half inside and half outside its shape. A rim of 4 thus reaches up to y 1,
 * and one wider than 6 would be cut off at the top.
 */
const headFrame = (from: string, to: string, rim: string, rimWidth: number) =>
  picture(HEAD.width, HEAD.height, () =>
    shaded((fill) => rect(4, 3, 152, 154, fill, 18, { stroke: rim, 'stroke-width': rimWidth }), from, to),
  );

/**
 * The face ends at 213 of 220, which leaves 7 of the darker slab as a lower edge. Icon and light
 * share their middle at 78 across, and the white field below stays empty.
 */
const groupCard = (beast: string, colour: string) =>
  picture(
    157,
    220,
    () =>
      rect(0, 0, 157, 220, shade(colour, 0.72), 20) +
      shaded((fill) => rect(0, 0, 157, 213, fill, 20), shade(colour, 1.3), colour) +
      light(78, 76, 74, 74, WHITE, 0.7) +
      blurred(ellipse(80, 122, 40, 7, '#000000', { opacity: 0.35 }), 3) +
      icon(beast, 22, 16, 112) +
      rect(8, 170, 141, 36, WHITE, 14),
  );

/**
 * Steps stand on 213, where the podium's clip ends; the body goes 10 deeper, so its rounded lower
 * corners are cut away. A height of 96 puts the top at 117 and the middle of the figure at 145.
 */
const step = (x: number, height: number, colour: string, place: string): Svg =>
  body(x, 213 - height, 88, height + 10, colour, 8) +
  rect(x + 3, 214 - height, 82, 7, '#ffffff', 4, { opacity: 0.55 }) +
  lettering(place, x + 44, 241 - height, 40, WHITE, shade(colour, 0.5));

/** It stays behind the winners' gold. To a final that is still to come it runs straight, behind the cup. */
const unlit = (points: (typeof lines)[number]['points']): Svg => {
  // There must be at least one point, as the ! takes for granted.
  const [[from, top], end] = [points[0], points.at(-1)!];
  // A line of more than three points is replaced by an upright one at its first x, down to the
  // height of its last point: 10, 0 then 10, 40 then 60, 40 then 60, 80 becomes 10, 0 to 10, 80.
  // Shorter lines keep their course.
  const course =
    points.length > 3
      ? ([
          [from, top],
          [from, end[1]],
        ] as const)
      : points;
  // The wide dark stroke comes first and remains as an outline of the narrow light one.
  return stroke(course, '#241a66', 10) + stroke(course, '#7a72cc', 5);
};

/**
 * Two pictures for each line, as pairs that Object.fromEntries takes further down. The as const
 * keeps a pair a tuple of name and recipe; a plain array would mix both types in either place. The
 * winner's line is laid three times: a faint glow 18 wide, the yellow at 8 and a pale core of 3.
 */
const linePictures = lines.flatMap(({ id, width, height, points }) => [
  [`FPersonalCW_Line${id}Lose_png`, picture(width, height, () => unlit(points))] as const,
  [
    `FPersonalCW_Line${id}Win_png`,
    picture(
      width,
      height,
      () => stroke(points, yellow, 18, { opacity: 0.25 }) + stroke(points, yellow, 8) + stroke(points, '#fff6d0', 3),
    ),
  ] as const,
]);

/**
 * The place in this list is the number in the file name, 0 to 6, so a new entry belongs at the
 * end, or the others change their pictures.
 */
const RULES = ['stadium', 'memo', 'triangular-flag', 'military-medal', 'crossed-swords', 'fire', 'crown'];

/** On its own, so that the main screen does not load the war's sheet. */
export const personalWarButton = pictures('FPersonalCWMenu', { FPersonalCW_Icon_png: token('boxing-glove', 'rose') });

/**
 * The poster's grid has its middle from 700 to 990. The lower rope ends at 672 + 13 = 685, so only
 * the plain ground lies within; moving the ropes or the fighters' ground means checking it again.
 * Opponents face each other through the sign of turn, positive on the left and negative on the
 * right, apart from the banner, where the order in the code decides who overlaps whom.
 */
export const personalWar = pictures('FPersonalCW', {
  FPersonalCW_Poster_jpg: picture(690, 1011, challenge, { alone: true, grid: [1, 700, 688, 290] }),
  FPersonalCW_Bracket_jpg: backdrop(SCENE.height, bracketGround),
  FPersonalCW_Stage_jpg: backdrop(
    740,
    () =>
      rays(329, 380, 0.07) +
      crowd(560) +
      ellipse(WIDTH / 2, 710, 520, 100, '#2a2270') +
      beams(329, 640) +
      light(329, 370, 300, 300, GOLD, 0.75) +
      group(confetti(46, 440), 'translate(0 110)') +
      icon('party-popper', 20, 420, 110) +
      icon('trophy', 516, 410, 124),
  ),
  FPersonalCW_Rostrum_png: picture(
    540,
    190,
    () =>
      shaded((fill) => rect(24, 20, 492, 190, fill, 16), '#ffe9a0', '#f5b42c') +
      rect(0, 6, 540, 28, shade(yellow, 0.75), 14) +
      rect(0, 0, 540, 26, '#fff3c4', 13),
  ),
  FPersonalCW_ArenaBanner_png: scene(
    220,
    () =>
      rays(520, 110, 0.06) +
      light(520, 110, 170, 140, GOLD, 0.6) +
      boxer({ ...rivals[3], mood: 'smirks', turn: -1 }, 596, 266, 0.5) +
      boxer({ ...founders[2], mood: 'laughs', turn: 0.8 }, 462, 270, 0.54),
  ),
  FPersonalCW_Ground_png: scene(
    270,
    () =>
      crowd(50) +
      rect(0, 0, WIDTH, 130, NIGHT, 0, { opacity: 0.5 }) +
      rect(0, 120, WIDTH, 150, '#2a2270') +
      blurred(ellipse(WIDTH / 2, 232, 330, 60, '#000000', { opacity: 0.4 }), 8) +
      ellipse(WIDTH / 2, 214, 320, 92, shade(violet, 0.42)) +
      ellipse(WIDTH / 2, 203, 322, 92, GOLD) +
      across(shade(violet, 0.5), (fill) => ellipse(WIDTH / 2, 200, 312, 87, fill), 1.25, 0.8) +
      beams(WIDTH / 2, 230) +
      // At either side of what is written and pressed between them.
      boxer({ ...founders[5], mood: 'proud', turn: 1 }, 66, 276, 0.5) +
      boxer({ ...rivals[0], mood: 'smirks', turn: -1 }, WIDTH - 66, 276, 0.5),
  ),
  /** Who fights for the cup, on a bill at the stadium. */
  FPersonalCW_Bill_png: picture(
    324,
    206,
    () =>
      rect(0, 0, 324, 206, '#7a4a08', 20) +
      shaded((fill) => rect(0, 0, 324, 200, fill, 20), '#ffe9a0', '#f0a52a') +
      clipped(
        rect(6, 6, 312, 188, WHITE, 15),
        shaded((fill) => rect(0, 0, 324, 206, fill), '#e0476a', '#6a2a9a') +
          polygon(starPoints(80, 78, 420, 60, 15), WHITE, { opacity: 0.13 }) +
          light(80, 78, 120, 110, GOLD, 0.7) +
          shaded((fill) => rect(0, 140, 324, 66, fill), '#33246e', '#1b1746') +
          rect(0, 138, 324, 4, GOLD),
      ),
  ),
  FPersonalCW_Strip_png: scene(150, () => rays(76, 75, 0.06)),
  FPersonalCW_Podium_png: picture(
    WIDTH,
    220,
    () =>
      rect(0, 0, WIDTH, 220, '#24155e', 20) +
      clipped(
        rect(0, 0, WIDTH, 213, WHITE, 20),
        shaded((fill) => rect(0, 0, WIDTH, 213, fill), '#8a5ce0', '#3f2a9c') +
          rays(176, 90, 0.16) +
          shine(176, 80, 190, '#fff0b8', 0.75) +
          company(176, [[{ ...founders[4], holds: undefined, turn: 0.9 }, 76, 0.38]]) +
          company(190, [[{ ...rivals[3], turn: -0.9 }, 282, 0.38]]) +
          company(154, [[{ ...founders[3], gesture: 'cheers' }, 178, 0.4]]) +
          body(10, 182, 342, 40, '#e0a03c', 8) +
          rect(14, 184, 334, 5, '#fff0b8', 3) +
          step(36, 74, '#c9d6df', '2') +
          step(238, 56, '#e0a26a', '3') +
          step(136, 96, yellow, '1'),
      ),
  ),
  FPersonalCW_Group1_png: groupCard('dragon-face', green),
  FPersonalCW_Group2_png: groupCard('tiger-face', blue),
  FPersonalCW_Group3_png: groupCard('peacock', red),
  FPersonalCW_Group4_png: groupCard('turtle', violet),

  ...Object.fromEntries(linePictures),
  FPersonalCW_HeadFrameLose_png: headFrame('#3b3390', '#262061', UNLIT, 2),
  FPersonalCW_HeadFrameWin_png: headFrame('#c98a2a', '#5a3560', GOLD, 4),
  FPersonalCW_Mine_png: star(28, yellow, WHITE),
  FPersonalCW_Ring_png: picture(RING.width, RING.height, () =>
    rect(2, 2, RING.width - 4, RING.height - 4, NIGHT, 28, { stroke: '#9d95ee', 'stroke-width': 3 }),
  ),
  // As large as its ring, all of which can so be tapped.
  FPersonalCW_Replay_png: picture(RING.width, RING.height, () => {
    // The blue disc and its triangle are both centred on y - 1, above the dark disc that forms the
    // edge. A star of three points whose inner radius is half the outer, 6 to 12, is a plain
    // triangle, since the inner corners then fall on its sides. The triangle is drawn about 0, 0,
    // so the quarter turn leaves it in place.
    const [x, y] = [RING.width / 2, RING.height / 2];
    return (
      circle(x, y + 2, 20, shade(blue, 0.7)) +
      circle(x, y - 1, 20, blue) +
      group(polygon(starPoints(0, 0, 12, 6, 3), WHITE), `translate(${x} ${y - 1}) rotate(90)`)
    );
  }),
  FPersonalCW_Dim_png: picture(64, 64, () => rect(0, 0, 64, 64, NIGHT, 22, { opacity: 0.55 }), {
    grid: [24, 24, 16, 16],
  }),
  FPersonalCW_ChampionBand_png: picture(
    WIDTH,
    170,
    () => light(329, 85, 329, 85, yellow, 0.45) + light(109, 70, 90, 70, GOLD, 0.6) + icon('trophy', 49, 8, 120),
  ),
  FPersonalCW_Cup_png: picture(128, 128, () => icon('trophy', 2, 2, 124)),
  FPersonalCW_Seat_png: picture(132, 152, () => at(0, 0, throne(), 0.55)),
  FPersonalCW_Hot_png: picture(136, 60, () => buttonFace(136, 60, yellow) + icon('fire', 12, 8, 40)),
  FPersonalCW_Winer_png: medal('1', yellow),
  FPersonalCW_Second_png: medal('2', '#b4c6d4'),
  FPersonalCW_Four_png: medal('4', '#e0a26a'),
  FPersonalCW_Eight_png: medal('8', blue),

  ...Object.fromEntries(RULES.map((thing, n) => [`FPersonalCW_Rule${n}_png`, iconPicture(thing, 96)])),
  FPersonalCW_Clock_png: iconPicture('alarm-clock', 48),
  FPersonalCW_Strength_png: iconPicture('flexed-biceps', 48),
  FPersonalCW_More_png: picture(
    60,
    60,
    () =>
      circle(30, 32, 24, shade(green, 0.7)) +
      circle(30, 29, 24, green) +
      rect(17, 26, 26, 6, WHITE, 3) +
      rect(27, 16, 6, 26, WHITE, 3),
  ),
  FPersonalCW_Price_png: button(174, 64, DUSK),
});
