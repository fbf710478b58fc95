/*
 * Draws hair and beards as SVG text on a ground 360 wide, in coordinates fixed to one head. A cut
 * is a pair of functions that receive the hair colour when they are drawn, so an outline is
 * written once and serves for any colour. Smooth fronts come from cap, which lays strands made by
 * lock on an outline, while curly hair is heaped up from circles. Beards may also use the skin
 * colour and the outline of the face, because they must stop at the jaw and leave room for the
 * mouth. Nothing is kept between calls, so the order within one string alone decides what covers
 * what.
 */
import { mix, shade } from './colour.ts';
import { circle, clipped, ellipse, path, rect, type Svg } from './svg.ts';
import { both, line } from './halves.ts';

/** What hangs behind the head, and what lies on it. The latter also throws the shadow, then in one flat colour. */
interface Cut {
  back: (hair: string) => Svg;
  /**
   * When isShadow is set, a front must leave out whatever has a colour of its own, such as strands
   * and lit edges, or the shadow would no longer be one flat shape.
   */
  front: (hair: string, isShadow: boolean) => Svg;
}

/**
 * Fits both slots of a Cut, because TypeScript accepts a function with fewer parameters than its
 * type offers. Cuts without a back use it, and so does the shaven head for its front.
 */
const nothing = (): Svg => '';
/**
 * Takes the outline first and returns the front, to be called later with the colour. The same
 * outline is used twice, as the filled shape and as the clip for the strands, so a strand may
 * start on or beyond the edge without spilling onto the face.
 */
const cap =
  (d: string, strands: string[] = []) =>
  (hair: string, isShadow: boolean): Svg =>
    path(d, hair) + (isShadow ? '' : clipped(path(d, '#000000'), strands.map((strand) => lock(strand, hair)).join('')));

/** Where one lock lies upon the next: a furrow that runs out at both ends, and the light on its edge. */
function lock(d: string, hair: string): Svg {
  // Picks the bare numbers out of the path and ignores its letters and any minus sign. Strands
  // must therefore be written in absolute, positive coordinates, and six numbers are taken to be a
  // start, one bend and an end.
  const [x, y, bendX, bendY, endX, endY] = (d.match(/[\d.]+/g) ?? []).map(Number);
  // A straight strand has too few numbers for a crescent: 'M180 79 V60' yields three and 'M150 72
  // L158 52' four, so endY is undefined. It is then drawn as a plain stroke.
  if (endY === undefined) return line(d, shade(hair, 0.7), 4);
  // Goes out along one curve and comes back along another between the same two ends, so the shape
  // narrows to a point at both. For 'M213 96 Q206 74 184 64' with near -2 and far 10, the way out
  // bends at 204 73 and the way back at 216 79.
  const crescent = (near: number, far: number, colour: string, opacity: number): Svg =>
    path(
      `M${x} ${y} Q${bendX + near} ${bendY + near / 2} ${endX} ${endY} Q${bendX + far} ${bendY + far / 2} ${x} ${y} Z`,
      colour,
      { 'fill-opacity': opacity },
    );
  // Both crescents share the curve at -2, so the light begins exactly where the furrow stops. The
  // furrow swells to the side of larger x, the light to the other, and the light is the narrower
  // of the two.
  return crescent(-2, 10, shade(hair, 0.5), 0.75) + crescent(-2, -10, mix(hair, '#ffe9cc', 0.4), 0.5);
}

/**
 * Gives the back a shade of its own, 0.82 unless the cut names another, so that it can be told
 * from the front, which is filled with the plain hair colour.
 */
const behind =
  (d: string, dark = 0.82) =>
  (hair: string): Svg =>
    path(d, shade(hair, dark));

/**
 * One round curl, a circle. It has nothing to do with the function lock, which draws a strand from
 * a path.
 */
type Lock = readonly [x: number, y: number, radius: number];
/**
 * One flat colour for the whole heap lets overlapping circles melt into a single mass without
 * inner edges.
 */
const locks = (all: readonly Lock[], colour: string): Svg => all.map(([x, y, r]) => circle(x, y, r, colour)).join('');

/**
 * The curls mirror each other about x 180, the middle of the ground: 112 pairs with 248, 128 with
 * 232 and 152 with 208.
 */
const CURLS: readonly Lock[] = [
  [112, 128, 17],
  [128, 94, 25],
  [152, 74, 27],
  [180, 66, 28],
  [208, 74, 27],
  [232, 94, 25],
  [248, 128, 17],
];
/** A cloud of curls about the whole head, down to the shoulders where it is long. */
const cloud = (reach: number, last: number): Lock[] =>
  Array.from({ length: 13 }, (_, n) => {
    // Spreads the 13 curls evenly from -last to last, in radians, with n = 6 at 0, straight above
    // the middle. A last beyond about 1.57, a quarter turn, brings the ends down below the centre
    // at y 142.
    const turn = ((n / 12) * 2 - 1) * last;
    // With reach 72 and last 1.9 the end curls sit near x 112 and 248 at y 165, and their radius
    // of 33 carries the hair down to about 198.
    return [180 + Math.sin(turn) * reach, 142 - Math.cos(turn) * reach, 33] as const;
  });

/**
 * This front and the three after it stand apart from the table because several cuts share them. A
 * change to the outline here shows in long, ringlets, bun, updo and ponytail alike.
 */
const fringe = cap(
  'M107 180 C94 108 118 51 182 49 C246 49 268 108 253 180 C249 146 236 118 213 96 C190 126 150 140 124 142 C114 152 110 164 107 180 Z',
  ['M213 96 Q206 74 184 64', 'M176 122 Q196 110 204 92', 'M222 100 Q242 116 247 140'],
);
const middleParting = cap(
  'M106 184 C95 110 118 49 180 49 C242 49 265 110 254 184 C250 148 228 106 184 82 L180 79 L176 82 C132 106 110 148 106 184 Z',
  ['M180 79 V60', 'M152 88 Q124 106 114 140', 'M208 88 Q236 106 246 140'],
);
const straightFringe = cap(
  'M102 190 C90 104 118 47 180 47 C242 47 270 104 258 190 C254 170 250 152 247 136 Q180 148 113 136 C110 152 106 170 102 190 Z',
  ['M150 140 Q146 112 156 84', 'M180 142 V96', 'M210 140 Q214 112 204 84'],
);
const combedBack = cap(
  'M107 164 C98 112 110 48 180 46 C250 48 262 112 253 164 C250 140 244 120 232 104 C204 86 156 86 128 104 C116 120 110 140 107 164 Z',
  ['M140 98 Q146 72 166 58', 'M180 91 V60', 'M220 98 Q214 72 194 58'],
);
/**
 * Hair above the ears, drawn for one side and mirrored. It takes no isShadow, since its single
 * colour already makes a fit shadow.
 */
const sides = (hair: string): Svg =>
  both(path('M110 180 C96 156 98 118 116 100 C124 112 120 140 117 180 Z', hair) + circle(109, 132, 10, hair));

/**
 * With satisfies, each entry is checked against Cut while the keys keep their exact names, and
 * CutName is built from those. Renaming a key therefore changes that type for whoever uses it.
 */
export const cuts = {
  // ── Short ──
  sideParting: {
    back: nothing,
    front: cap(
      'M109 164 C97 118 100 84 124 70 C118 58 124 44 140 50 C164 28 214 30 238 56 C262 78 262 118 251 164 C249 142 243 122 231 108 C214 116 198 110 188 98 C176 110 152 106 140 92 C126 104 116 128 109 164 Z',
      ['M140 92 Q138 70 160 56', 'M188 98 Q186 74 210 60', 'M220 106 Q236 96 236 78'],
    ),
  },
  quiff: {
    back: nothing,
    front: cap(
      'M109 162 C96 118 102 88 122 76 C120 48 152 30 194 38 C242 44 264 80 251 162 C249 138 243 122 231 112 C218 84 176 98 146 86 C128 96 116 124 109 162 Z',
      ['M146 86 Q140 66 156 52', 'M178 92 Q186 70 214 62', 'M214 96 Q230 88 238 94'],
    ),
  },
  cropped: {
    back: nothing,
    front: cap(
      'M109 160 C100 92 130 53 180 53 C230 53 260 92 251 160 C249 134 245 118 235 108 C214 97 146 97 125 108 C115 118 111 134 109 160 Z',
      ['M150 98 Q152 80 168 72', 'M206 99 Q210 82 200 72'],
    ),
  },
  curls: {
    back: nothing,
    // The band drawn after the circles joins them into one mass across the brow. The two curl
    // lines come last and stay out of the shadow, as they have a shade of their own.
    front: (hair, isShadow) =>
      locks(CURLS, hair) +
      path('M108 156 C106 110 130 82 180 82 C230 82 254 110 252 156 L240 124 Q180 92 120 124 Z', hair) +
      (isShadow
        ? ''
        : line('M140 96 Q150 78 166 88', shade(hair, 0.75), 3.5) +
          line('M196 86 Q212 78 222 96', shade(hair, 0.75), 3.5)),
  },
  spikes: {
    back: nothing,
    front: cap(
      'M108 162 C98 126 100 104 108 92 L94 74 L120 72 L114 46 L142 56 L150 26 L174 48 L198 20 L208 50 L236 34 L236 64 L264 62 L250 90 C258 108 258 130 252 162 C249 138 243 122 233 110 L216 98 L204 112 L186 96 L166 112 L150 97 L128 110 C118 122 112 138 108 162 Z',
      ['M150 72 L158 52', 'M196 70 L200 46', 'M224 80 L234 62'],
    ),
  },
  receding: {
    back: nothing,
    front: cap(
      'M108 172 C94 108 126 58 180 58 C234 58 266 108 252 172 C250 146 247 124 238 104 C230 76 206 84 180 76 C154 84 130 76 122 104 C113 124 110 146 108 172 Z',
      ['M166 74 Q170 66 180 62'],
    ),
  },
  bald: { back: nothing, front: sides },
  shaven: { back: nothing, front: nothing },
  combedBack: { back: nothing, front: combedBack },
  crest: {
    back: nothing,
    // The short hair at the sides has a second shade, so the shadow leaves it out and is thrown by
    // the crest alone. Otherwise the sides come first and the crest covers their upper edge.
    front: (hair, isShadow) =>
      (isShadow
        ? ''
        : path(
            'M109 160 C100 92 130 62 180 62 C230 62 260 92 251 160 C249 134 245 118 235 108 Q180 92 125 108 C115 118 111 134 109 160 Z',
            shade(hair, 1.14),
          )) +
      path('M138 104 C130 74 142 44 186 36 C230 40 238 74 224 102 C206 90 160 92 138 104 Z', hair) +
      (isShadow ? '' : line('M166 92 Q162 70 182 54', shade(hair, 0.78), 4)),
  },
  pixie: {
    back: behind('M100 160 C92 82 130 45 180 45 C230 45 268 82 260 160 L246 214 H114 Z', 0.8),
    front: cap(
      'M106 186 C91 102 122 46 184 47 C242 49 268 104 254 182 C250 148 243 126 228 110 C220 130 172 134 142 116 C122 134 111 158 106 186 Z',
      ['M142 116 Q136 94 150 72', 'M184 126 Q212 118 222 92'],
    ),
  },
  shortCurls: {
    // The ring stays open in the middle, since curls 33 in radius at a distance of 72 leave a hole
    // of about 39 around the centre.
    back: (hair) => locks(cloud(72, 1.9), shade(hair, 0.84)),
    front: (hair, isShadow) =>
      locks(
        [
          [110, 146, 17],
          [114, 116, 22],
          [132, 90, 25],
          [160, 76, 26],
          [192, 74, 27],
          [222, 86, 25],
          [244, 112, 22],
          [250, 144, 17],
        ],
        hair,
      ) +
      (isShadow
        ? ''
        : ['M122 104 Q134 92 142 106', 'M156 86 Q170 74 178 90', 'M200 86 Q216 78 224 98']
            .map((d) => line(d, shade(hair, 0.8), 3.5))
            .join('')),
  },
  // ── As long as the chin ──
  mop: {
    back: behind('M96 150 C90 80 128 44 180 44 C232 44 270 80 264 150 L252 196 H108 Z'),
    front: cap(
      'M100 186 C86 100 122 42 186 42 C248 44 276 104 260 186 L248 150 L236 160 L222 130 L204 146 L182 124 L158 146 L140 128 L124 160 L112 150 Z',
      ['M182 124 Q176 90 190 66', 'M140 128 Q140 100 154 80', 'M222 130 Q228 102 218 82'],
    ),
  },
  swept: {
    back: behind('M102 190 C90 96 124 46 180 46 C236 46 270 96 258 190 L240 214 H120 Z', 0.8),
    front: cap(
      'M106 190 C92 104 122 48 180 48 C238 48 268 104 254 190 C250 152 232 112 190 88 L182 84 C136 108 112 150 106 190 Z',
      ['M182 84 Q168 66 150 66', 'M150 92 Q124 112 114 146', 'M214 92 Q238 112 246 146'],
    ),
  },
  bob: {
    back: behind(
      'M98 150 C93 78 130 43 180 43 C230 43 267 78 262 150 C269 202 264 236 246 256 C224 264 214 250 206 240 H154 C146 250 136 264 114 256 C96 236 91 202 98 150 Z',
    ),
    front: middleParting,
  },
  pageboy: {
    back: behind(
      'M92 150 C88 76 128 41 180 41 C232 41 272 76 268 150 L274 248 Q244 262 216 244 H144 Q116 262 86 248 Z',
    ),
    front: straightFringe,
  },
  afro: {
    // The ring of curls leaves a hole of radius 53 around y 142. The disc of radius 92 at y 120
    // fills it: the furthest point of the hole lies 22 + 53 = 75 from the centre of the disc.
    back: (hair) => locks(cloud(86, 2.2), shade(hair, 0.86)) + circle(180, 120, 92, shade(hair, 0.86)),
    front: cap(
      'M102 168 C84 96 122 36 180 36 C238 36 276 96 258 168 C254 138 244 118 226 108 Q206 96 192 104 Q180 94 166 104 Q150 96 134 108 C116 118 106 138 102 168 Z',
      ['M136 76 Q146 64 156 76', 'M176 62 Q188 52 198 64', 'M214 84 Q226 76 234 90'],
    ),
  },
  // ── Long ──
  long: {
    back: behind(
      'M100 150 C95 80 130 43 180 43 C230 43 265 80 260 150 C263 212 274 272 268 332 C240 352 214 342 206 330 H154 C146 342 120 352 92 332 C86 272 97 212 100 150 Z',
    ),
    front: fringe,
  },
  waves: {
    // The outline is drawn whole, but the wave line is given for the left side and mirrored. It
    // has to follow the fill, or it would vanish beneath it.
    back: (hair) =>
      path(
        'M100 150 C91 78 130 41 180 41 C230 41 269 78 260 150 C280 176 264 204 276 232 C290 264 270 286 280 318 C258 346 224 338 210 322 H150 C136 338 102 346 80 318 C90 286 70 264 84 232 C96 204 80 176 100 150 Z',
        shade(hair, 0.84),
      ) + both(line('M96 208 C106 232 92 256 102 286', shade(hair, 0.7), 3.5)),
    front: middleParting,
  },
  ringlets: {
    // The cloud ends at about y 153 and its last curls reach down to 186, while the first ringlet
    // starts at 166, so the two run together. The ringlets then go on down to y 328.
    back: (hair) =>
      locks(cloud(84, 1.7), shade(hair, 0.84)) +
      both(
        locks(
          [
            [92, 196, 30],
            [84, 232, 30],
            [92, 268, 30],
            [104, 300, 28],
          ],
          shade(hair, 0.84),
        ) + line('M78 206 Q92 198 100 212 M74 244 Q90 236 98 250', shade(hair, 0.7), 3.5),
      ),
    front: fringe,
  },
  // ── Put up ──
  bun: {
    // The knot reaches up to y 18 and the fringe in front begins at 49, so its upper part shows
    // above the head and the rest is hidden.
    back: (hair) =>
      circle(180, 47, 29, shade(hair, 0.9)) +
      line('M163 42 Q180 30 197 43', shade(hair, 0.72), 3.5) +
      line('M161 54 Q182 45 201 56', shade(hair, 0.72), 3.5),
    front: fringe,
  },
  twoBuns: {
    // Both strokes are in one path with two moves, so one call draws them and both mirrors them
    // with the bun, from x 112 to 248.
    back: (hair) =>
      both(
        circle(112, 58, 31, shade(hair, 0.9)) +
          line('M94 54 Q110 40 126 54 M96 68 Q110 56 128 70', shade(hair, 0.72), 3.5),
      ),
    front: middleParting,
  },
  topknot: {
    back: (hair) => ellipse(182, 40, 25, 22, shade(hair, 0.88)) + rect(166, 50, 32, 8, '#d1495b', 4),
    front: combedBack,
  },
  updo: {
    back: (hair) =>
      path('M104 130 C84 74 116 20 180 18 C244 20 276 74 256 130 Z', shade(hair, 0.9)) +
      line('M116 84 Q146 34 214 32', shade(hair, 0.74), 4),
    front: fringe,
  },
  ponytail: {
    // Not passed through both, because the tail falls on one side.
    back: (hair) =>
      path('M134 72 C60 62 26 140 46 216 C54 256 72 288 100 308 C84 262 88 210 110 160 Z', shade(hair, 0.88)) +
      line('M98 92 C62 120 56 180 72 246', shade(hair, 0.72), 3.5),
    front: fringe,
  },
  plaits: {
    // Four knots 34 high follow each other every 28, so each laps 6 over the one before, and the
    // two alternating shades keep them apart. They drift 3 to the side at each step. The band at y
    // 308 covers the end of the last knot at 311 and the start of the tuft at 316.
    back: (hair) =>
      behind('M100 150 C95 80 130 45 180 45 C230 45 265 80 260 150 L252 214 H108 Z')(hair) +
      both(
        [210, 238, 266, 294].map((y, n) => ellipse(96 - n * 3, y, 19, 17, shade(hair, n % 2 ? 0.92 : 0.82))).join('') +
          rect(74, 308, 26, 9, '#e0526c', 4) +
          path('M76 316 H98 L104 346 Q88 354 72 346 Z', shade(hair, 0.86)),
      ),
    front: straightFringe,
  },
} satisfies Record<string, Cut>;

/**
 * The union of the keys above, so a misspelt cut fails when types are checked.
 */
export type CutName = keyof typeof cuts;

// ── Beards ───────────────────────────────────────────────────────────────────────────────────────────────────────

/** It covers the jaw, whatever that is like. */
const allRound = (face: string, colour: string): Svg =>
  clipped(
    path(face, '#000000'),
    path(
      'M92 172 V270 H268 V172 L247 172 C240 196 226 200 208 198 Q180 190 152 198 C134 200 120 196 113 172 Z',
      colour,
    ),
  );
/**
 * Lays skin over the beard where the mouth goes. It has to come after the hair and before the
 * mouth is drawn.
 */
const lips = (skin: string): Svg => path('M154 211 Q180 201 206 211 Q200 228 180 229 Q160 228 154 211 Z', skin);
/**
 * The half reaches to x 181, one past the middle, and its mirror image to 179. The overlap of 2
 * keeps a fine seam from showing between them.
 */
const moustache = (colour: string): Svg =>
  both(path('M181 196 C166 190 150 196 138 208 C150 214 172 214 181 205 Z', colour));

/** Each in the beard's colour and the skin's, on a face of the given outline, about the mouth that is drawn next. */
export const beards = {
  full: (hair, skin, face) => allRound(face, hair) + lips(skin),
  // Covers the same area as the full beard, but in a colour mixed from skin and hair, so it needs
  // the skin for the tint as well as for the mouth.
  stubble: (hair, skin, face) => allRound(face, mix(skin, shade(hair, 0.6), 0.16)) + lips(skin),
  // Its outline is fixed and is not clipped to the jaw, so it leaves out the face parameter, which
  // the type allows.
  goatee: (hair, skin) =>
    path('M148 204 Q180 186 212 204 C216 232 202 256 180 258 C158 256 144 232 148 204 Z', hair) + lips(skin),
  moustache: (hair) => moustache(hair),
  // The part that hangs below the chin must not be clipped to the face, so it is added after the
  // clipped beard. Its furrows follow, and the skin for the mouth comes last because this part
  // overlaps it.
  long: (hair, skin, face) =>
    allRound(face, hair) +
    path('M122 216 C128 262 146 296 184 312 C218 294 234 262 238 216 Q180 244 122 216 Z', hair) +
    line('M158 250 Q164 274 176 290 M202 250 Q198 272 188 286', shade(hair, 0.86), 3.5) +
    lips(skin),
  // One side from ear to jaw, mirrored, with the moustache between. The chin stays bare, so
  // neither clip nor skin patch is drawn.
  whiskers: (hair) =>
    both(path('M111 156 C108 200 120 226 142 232 C146 216 134 206 128 186 C122 176 118 166 111 156 Z', hair)) +
    moustache(hair),
} satisfies Record<string, (hair: string, skin: string, face: string) => Svg>;

/**
 * Follows the keys of beards, as CutName follows those of cuts.
 */
export type BeardName = keyof typeof beards;

/** What of the hair shows under a hat. */
export const underHat = (hair: Svg): Svg => clipped(rect(0, 108, 360, 332, '#000000'), hair);
