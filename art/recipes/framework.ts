/*
 * Builds the small pictures that many screens share: widget parts, icons of ways and functions,
 * pieces of the map's overview and the cells of the minimap. Each exported set maps picture names
 * to recipes, and the sets are put together as soon as the module loads, while the shapes written
 * here are drawn by functions handed to `picture`. Plain entries go straight to shared painters
 * such as `item` and `pill`; tiles, roofs, plots and puzzle pieces have painters of their own that
 * derive light and shade from one or two colours. The minimap takes its names and colours from the
 * map's own tables.
 */
import { minimapColours, minimapPaints } from '../../src/map/nav/minimapPaints.ts';
import { css, palette, shade, talents } from '../paint/colour.ts';
import { icon, tinted, solid } from '../paint/icon.ts';
import { socialCoin } from '../scenery/party.ts';
import { blind, vacantSeat } from '../scenery/postHouse.ts';
import { sunburst } from '../paint/sunburst.ts';
import { at, circle, clipped, gradient, path, polygon, rect, stroke, type Svg } from '../paint/svg.ts';
import { field, glow, inner, item, itemWith, pill, star } from '../paint/widgets.ts';
import { picture, pictures, type Recipe } from '../recipe.ts';

/**
 * Taken out ahead of the sets, because those read the names at once while the module loads.
 */
const { yellow, red, orange, green, blue } = palette;

/** What turns behind a button that glows, also above the city: that one need not wait for all the others. */
export const buttonLight = pictures(
  'ButtonLight',
  { FCommonEffect_LightBg_png: { ...glow(180, '#ffe9a0'), alone: true } },
  { scale: 1 },
);

/** Pictures that the common widgets ask for under the names of the features they first served. */
export const widgetParts = pictures('FCommon', {
  FOtherView_TipBg_png: field('#fffaf0', 16, { border: '#e9d7b0', borderWidth: 2, size: 41 }),
  FOtherView_LockIcon_png: item('locked'),
  FPublic_PosOn_png: picture(116, 116, vacantSeat),
  FPublic_PosOff_png: picture(116, 116, blind),
  FStaff_Star0_png: star(44, '#c3d3dd', '#9db2bf'),
  FStaff_Star11_png: star(44, yellow, '#d98a12'),
  FStaff_Star12_png: star(44, red, shade(red, 0.7)),
  ...Object.fromEntries(
    [...talents, orange].map((colour, grade) => [
      `FStaff_SavvyBg${grade}_png`,
      picture(
        130,
        130,
        () =>
          rect(0, 3, 130, 127, shade(colour, 0.7), 26) +
          rect(0, 0, 130, 126, colour, 26) +
          rect(7, 7, 116, 112, shade(colour, 1.6), 20),
        { grid: inner(130, 130, 34) },
      ),
    ]),
  ),
  FCommonEffect_PartBack_png: puzzle('#3f9fe6', yellow),
  FCommonEffect_PartBackGray_png: puzzle('#b9c4cc', '#a9b6bf'),
  FCommonEffect_IncomeAdd_png: picture(40, 40, () =>
    polygon(
      [
        [20, 4],
        [37, 32],
        [3, 32],
      ],
      green,
      { stroke: '#ffffff', 'stroke-width': 3, 'stroke-linejoin': 'round' },
    ),
  ),
  FCommonEffect_IncomeSub_png: picture(40, 40, () =>
    polygon(
      [
        [20, 36],
        [3, 8],
        [37, 8],
      ],
      red,
      { stroke: '#ffffff', 'stroke-width': 3, 'stroke-linejoin': 'round' },
    ),
  ),
  FCommon_Position1_png: pill(120, 36, red),
  FCommon_Position3_png: pill(120, 36, blue),
  FCommon_SmuggleSign2_png: picture(
    72,
    72,
    () =>
      polygon(
        [
          [0, 0],
          [72, 0],
          [0, 72],
        ],
        red,
      ) + icon('fire', 6, 5, 30),
  ),
  // It stands between the steps of a way through the menus, and so points on, whatever its name.
  FCommon_StockArrowLeft_png: picture(44, 44, () =>
    stroke(
      [
        [19, 10],
        [31, 22],
        [19, 34],
      ],
      palette.head,
      7,
    ),
  ),
  FCommon_CircleHeadBg_png: picture(
    120,
    120,
    () =>
      circle(60, 62, 57, palette.edge, { 'fill-opacity': 0.25 }) +
      circle(60, 59, 57, '#ffffff') +
      circle(60, 59, 51, '#8dcbee'),
  ),
});

/** What is offered where something is lacking, and the other money of the game. */
export const ways = pictures('FCommonWays', {
  Convert_png: item('currency-exchange'),
  Trade_png: item('ship'),
  StockIncome_png: item('chart-increasing'),
  GoldDonate_png: item('coin', 'handshake'),
  Card_png: item('credit-card'),
  FBank_Loan2_png: itemWith('bank', 'dollar-banknote'),
  FBank_CaskIcon_png: picture(110, 77, () => solid('dollar-banknote', 0, -5, 64) + solid('dollar-banknote', 38, 6, 71)),
  FBank_SilverIcon_png: picture(110, 77, () => solid('silver-coin', -1, -1, 70) + solid('silver-coin', 38, 5, 73)),
  FPersonalCW_Gold_png: item('coin', 'trophy'),
  Com_Gold_png: picture(64, 64, () => solid('coin', 0, 0, 64)),
  FB_Atmosphere_png: item('mirror-ball'),
  FB_SocialPoint_png: picture(110, 110, () => socialCoin(9, 7, 92)),
  FMap_WealthyIndex_png: item('bar-chart'),
  FBriefcase_Key_Icon_png: item('key'),
  FDepartment_Function12_png: item('handshake'),
  FDepartment_Function21_png: item('open-book'),
  FDepartment_Function22_png: item('graduation-cap'),
  FStaffCenter_IconBuilding_png: item('office-building'),
  FStaffCenter_IconStaff_png: item('busts-in-silhouette'),
  ShopAddition_104_png: item('glowing-star'),
  ShopAddition_106_png: item('crossed-swords'),
  ShopAddition_107_png: item('seedling'),
  Item_9054_png: item('graduation-cap', 'ticket'),
  Item_9055_png: item('megaphone', 'ticket'),
  Item_9091_png: item('scroll', 'handshake'),
});

/** A large button with what it leads to in the light, above room for its name. */
const wayTile = (thing: string, colour: string): Recipe =>
  picture(209, 168, () => {
    // Light in the middle and darker outwards, so that the thing on the tile seems to stand in a
    // glow.
    const ground = gradient(
      [
        [0, shade(colour, 1.45)],
        [0.6, colour],
        [1, shade(colour, 0.82)],
      ],
      'radial',
    );
    // Stacked from the back: a faint shadow, the dark body, a light rim that ends 7 above the
    // body's lower edge and so gives it thickness, and the clipped face. The ground is far larger
    // than the face because its middle has to meet the sunburst: -40 + 289 / 2 = 104.5 and -90 +
    // 300 / 2 = 60. The thing ends at 100, and the dark band for the name begins at 104.
    return (
      ground.define +
      rect(0, 4, 209, 164, '#10233a', 24, { 'fill-opacity': 0.3 }) +
      rect(0, 0, 209, 164, shade(colour, 0.55), 24) +
      rect(0, 0, 209, 157, shade(colour, 1.6), 24) +
      clipped(
        rect(4, 4, 201, 150, '#000000', 20),
        rect(-40, -90, 289, 300, ground.fill) +
          sunburst(104, 60, 190, '#ffffff', 0.35, 16) +
          rect(0, 104, 209, 50, shade(colour, 0.62), 0, { 'fill-opacity': 0.75 }),
      ) +
      icon(thing, 56, 3, 97)
    );
  });

/** The secretary hub's further functions. */
export const functions = pictures('FSecretary', {
  FSecretary_Faq_png: item('red-question-mark'),
  FSecretary_Advice_png: picture(
    130,
    130,
    () => tinted(icon('speech-balloon', 4, 0, 122), palette.blue) + icon('light-bulb', 38, 18, 58),
  ),
  FSecretary_206_png: item('gear'),
  FSecretary_216_png: item('envelope'),
  FSecretary_Exange_png: item('ticket'),
  FSecretary_Switch_png: item('counterclockwise-arrows-button'),
  FSecretary_Binding_png: item('link'),
  FSecretary_Authentication_png: item('identification-card'),
  FSecretary_Kefu_png: item('headphone'),
  FSecretary_ToRank_png: wayTile('trophy', '#8a5be8'),
  FSecretary_ToAchievement_png: wayTile('sports-medal', '#2f9be8'),
  FSecretary_ToFriend_png: wayTile('handshake', '#f0647a'),
  FSecretary_ToLand_png: wayTile('world-map', '#37b56e'),
  FSecretary_ToMall_png: wayTile('shopping-bags', '#f59a2e'),
  FSecretary_ToDaily_png: wayTile('clipboard', '#1fa9b8'),
  FSecretary_mark_blue_png: pill(64, 32, blue),
});

/** A pin whose point is the middle of the picture's lower edge. */
const pin = (): Svg =>
  path('M16 39C7 27 3 22 3 15a13 13 0 0 1 26 0c0 7-4 12-13 24z', palette.red, {
    stroke: '#ffffff',
    'stroke-width': 2.5,
  }) + circle(16, 15, 5, '#ffffff');

/** Parts of the map's overview. */
export const mapOverview = pictures('FMap', {
  FMap_VisualArea_png: picture(
    48,
    48,
    () =>
      rect(3, 3, 42, 42, '#ffffff', 8, { 'fill-opacity': 0.1, stroke: '#ffffff', 'stroke-width': 6 }) +
      rect(3, 3, 42, 42, 'none', 8, { stroke: palette.head, 'stroke-width': 3 }),
    { grid: [12, 12, 24, 24] },
  ),
  FMap_Ground_png: field('#b4df7c', 18),
  FMap_Shore_png: field('#f7d98f', 26, { border: '#ffebb8', borderWidth: 5 }),
});

/** A hipped roof from above. The map stands on a corner, so that its left side is turned to the light. */
const roof = (colour: string): Svg => {
  // The path is the upper of four triangles that meet at the centre (12, 12). Turning goes
  // clockwise, so 90 gives the right side, 180 the lower and 270 the left.
  const side = (turn: number, light: number): Svg =>
    path('M2 2L12 12L22 2Z', shade(colour, light), { transform: `rotate(${turn} 12 12)` });
  // The triangles fill the square from 2 to 22, and the darker base stays visible as eaves 2 wide.
  // The left side is the brightest at 1.4, and the right one, turned away, the darkest at 0.78.
  return rect(0, 0, 24, 24, shade(colour, 0.72), 5) + side(270, 1.4) + side(0, 1.12) + side(180, 0.98) + side(90, 0.78);
};

/** A plot without a house. */
const plot = (colour: string): Svg => rect(0, 0, 24, 24, colour, 5) + rect(2, 2, 20, 20, shade(colour, 1.12), 4);

/**
 * Turns a table of colours into named recipes: with the prefix `Minimap_` the entry `green`
 * becomes `Minimap_green_png`. A colour added to a table that is passed whole gets its cell
 * without a change here. The tables hold numbers, which `css` makes into colours for the painters.
 */
const cells = (prefix: string, colours: Record<string, number>, draw: (colour: string) => Svg) =>
  Object.fromEntries(
    Object.entries(colours).map(([name, colour]) => [`${prefix}${name}_png`, picture(24, 24, () => draw(css(colour)))]),
  );

/** So much land is other people's that it has to be quiet; where nothing is known, trees stand. */
const quietCells = {
  ...cells('Minimap_', { green: minimapPaints.green, otherPublic: minimapPaints.otherPublic }, plot),
  Minimap_gray_png: picture(24, 24, () => {
    // The darker circle lies 1 lower and is 0.4 wider, which leaves a thin shadow under the crown.
    const crown = (x: number, y: number): Svg =>
      circle(x, y + 1, 5.4, shade(css(minimapPaints.gray), 0.8)) + circle(x, y, 5, css(minimapPaints.gray));
    // Placed so that the shadows just stay inside the 24 × 24 cell: the right one reaches 17 + 5.4
    // = 22.4, and so does the lowest. No ground is drawn, so the gaps between the crowns stay
    // clear.
    return crown(6, 8) + crown(17, 7) + crown(11, 16);
  }),
};

/**
 * Order matters here. The quiet cells follow the roofs and replace those of the same name, so
 * green and gray land does not show a roof; the other way round the roofs would win. The vivid
 * cells have a prefix of their own and stand beside both. The pin is drawn for 32 × 40 and
 * enlarged by 1.25 to fill 40 × 50, which puts its point at 16 × 1.25 = 20, the middle.
 */
export const minimap = pictures('MinimapColor', {
  ...cells('Minimap_', minimapPaints, roof),
  ...quietCells,
  ...cells('Minimap_vivid_', minimapColours, plot),
  Minimap_pin_png: picture(40, 50, () => at(0, 0, pin(), 1.25)),
});

/**
 * Has to stay a function declaration: `widgetParts` calls it further up while the module loads,
 * and a `const` would not be ready by then.
 */
function puzzle(fill: string, rim: string): Recipe {
  // The outline runs clockwise from the upper left, with notches in the top and left sides and
  // knobs on the right and lower ones. `down` lowers the top and bottom edges, while the right
  // knob and the left notch keep their height.
  const [ink, dark] = [shade(rim, 0.42), shade(rim, 0.72)];
  // Two knobs stand out, and two notches answer them.
  const outline = (down: number): string =>
    `M24 ${11 + down}H57.500a7.500 8 0 0 0 15 0H107a11 11 0 0 1 11 11V58a7.500 7.500 0 1 1 0 14V${106 + down}` +
    `a11 11 0 0 1 -11 11H72a7.500 7 0 1 1 -14 0H24a11 11 0 0 1 -11 -11V72.500a8 7.500 0 0 0 0 -15V${22 + down}a11 11 0 0 1 11 -11Z`;
  // The size leaves hardly any room: the right knob reaches about 128.2 and the lower one, let
  // down by 2, about 128.5. Half of the 3 wide line comes on top of that, so a thicker line would
  // be cut off.
  return picture(130, 130, () => {
    // The rim is lit from above, and so it darkens towards the bottom.
    const face = gradient([
      [0, shade(rim, 1.35)],
      [0.5, rim],
      [1, dark],
    ]);
    // Runs the other way from the rim and grows lighter downwards, which makes the plate look
    // sunken.
    const sky = gradient([
      [0, fill],
      [1, shade(fill, 1.5)],
    ]);
    const grid = [37, 51, 65, 79, 93].map((n) => `M${n} 23V106M24 ${n - 0.5}H106`).join('');
    // The same outline is drawn twice, in ink 2 lower and then in the rim's colours, so that a
    // dark edge shows beneath the piece. The slightly larger dark square does the same for the
    // plate.
    return (
      face.define +
      sky.define +
      path(outline(2), ink, { stroke: ink, 'stroke-width': 3, 'stroke-linejoin': 'round' }) +
      path(outline(0), face.fill, { stroke: ink, 'stroke-width': 2, 'stroke-linejoin': 'round' }) +
      rect(21.5, 20.5, 87, 87, shade(rim, 0.6), 10) +
      rect(23, 22.5, 84, 84, sky.fill, 8) +
      path(grid, 'none', { stroke: '#ffffff', 'stroke-opacity': 0.28, 'stroke-width': 1.5 })
    );
  });
}
