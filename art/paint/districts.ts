/*
 * Paints one district as a raised square of land in slanted projection, with houses, trees and
 * extras on it. The table holds what differs between districts, and the drawing function looks up
 * an entry by name and fills a grid of three by three places by rolls of the dice. Everything that
 * stands on the land is collected in one list of solids, which is stacked and drawn last, over the
 * ground and streets.
 */
import { tent } from './fair.ts';
import { prism } from './boats.ts';
import * as civic from './civic.ts';
import { grown, plan } from './civic.ts';
import { shade } from './colour.ts';
import { curtain, storeys } from './house.ts';
import { dice, onGround, project } from './iso.ts';
import { deck, green, hall } from './site.ts';
import { stacked, type Solid } from './stack.ts';
import { polygon, rect, type Svg } from './svg.ts';

/**
 * The places, streets and house width are fitted to this by hand: houses 17 wide start at 14, 44
 * and 74, and streets 8 wide at 35 and 65. Across the land that gives house 14 to 31, street 35 to
 * 43, house 44 to 61, street 65 to 73, house 74 to 91.
 */
const SIDE = 104;

interface District {
  ground: string;
  /** How high its houses are at most. */
  high: number;
  /**
   * Taken by turns according to the place's number; a tower wears the colour on its walls, a lower
   * house on its roof.
   */
  colours: readonly string[];
  /**
   * Having this at all also keeps the middle place free of houses and trees.
   */
  more?: () => Solid[];
  /**
   * Leaves out the streets, lays sand and lawn on water, and gives every second place to palms.
   */
  isIsland?: boolean;
}

const roof = (at: civic.Plan, z: number, colour: string): Solid =>
  civic.hipRoof(grown(at, 2), z, at.width * 0.36, colour);

/** The districts as a traveller chooses them, by the names of their pictures. */
export const districts: Record<string, District> = {
  DreamIsland: { ground: '#8fd062', high: 26, colours: ['#f0b04a', '#e8745a', '#5fb4e4'], isIsland: true },
  EmpolderArea: { ground: '#a5d46e', high: 16, colours: ['#e8745a', '#f0b04a', '#4fb38f'] },
  DevelopmentArea: { ground: '#8fd062', high: 30, colours: ['#4fb38f', '#7a8fe0', '#f0b04a'] },
  BusinessArea: { ground: '#98cf76', high: 52, colours: ['#4f8fd0', '#a97be0', '#e58a9a'] },
  CBDArea: { ground: '#b9c9d2', high: 84, colours: ['#5fb4e4', '#4f8fd0', '#7a8fe0'] },
  ClanArea: {
    ground: '#8fd062',
    high: 22,
    colours: ['#a97be0', '#e58a9a', '#7a8fe0'],
    // The tent fills the middle place, which runs from 44 to 61.
    more: () => [
      civic.flag(52, 20, 4, 40, '#a97be0'),
      civic.flag(20, 52, 4, 40, '#f0647a'),
      tent(52, 52, 17, ['#a97be0', '#ffffff']),
    ],
  },
  IslandArea: { ground: '#f4dfa4', high: 40, colours: ['#63c3cf', '#7fc4e8'], isIsland: true },
};

/** A piece of the district, cut out of the land; with a rim of light while it is touched. */
export function district(name: string, isLit: boolean): Svg {
  // The name must be a key of the table, or taking the entry apart throws.
  const { ground, high, colours, more, isIsland } = districts[name];
  // The name's length and the height make the seed, so changing either changes the layout as well.
  const roll = dice(name.length * 7 + high);
  const solids: Solid[] = more?.() ?? [];
  const places = [14, 44, 74].flatMap((c) => [74, 44, 14].map((r) => [c, r] as const));
  for (const [n, [c, r]] of places.entries()) {
    if (more && c === 44 && r === 44) continue;
    const share = roll();
    if (share < 0.2 || (isIsland && n % 2 === 1)) {
      solids.push(
        ...[
          [4, 4],
          [13, 10],
        ].map(([dc, dr]) =>
          green(c + dc, r + dr, isIsland ? 'palm' : share < 0.1 ? 'cherry' : 'linden', 18 + roll() * 5),
        ),
      );
      // Each tree has used a roll for its size, so a planted place shifts the rolls of all later
      // ones.
      continue;
    }
    const at = plan(c, r, 17);
    // The roll that chose a house also sets its height. Trees take what is below 0.2, so with high
    // at 84 the lowest house rises 9 + 84 × 0.48, about 49, and counts as a tower; with high at 16
    // none gets beyond 25, so none does.
    const rises = 9 + high * (0.35 + share * 0.65);
    const colour = colours[n % colours.length];
    const isTower = rises > 34;
    solids.push(
      hall(
        at,
        rises,
        isTower ? colour : '#fdf3e4',
        isTower
          ? curtain(Math.round(rises / 7), { pitch: 6, seed: n + 1, line: shade(colour, 1.15) })
          : storeys(Math.max(1, Math.round(rises / 11)), { pitch: 8, seed: n + 1 }),
      ),
      isTower ? deck(at, 4 + rises, '#ffffff', shade(colour, 1.5), 2) : roof(at, 4 + rises, colour),
    );
  }
  const corners = [
    [0, 0],
    [SIDE, 0],
    [SIDE, SIDE],
    [0, SIDE],
  ] as const;
  const edge = isIsland ? '#58b5e4' : '#c8a06c';
  const streets = [35, 65].flatMap((at) => [rect(at, 0, 8, SIDE, '#98a5ae'), rect(0, at, SIDE, 8, '#98a5ae')]).join('');
  const light = isLit
    ? polygon(
        corners.map(([c, r]) => project(c, r, 4)),
        'none',
        { stroke: '#ffe27a', 'stroke-width': 7, 'stroke-linejoin': 'round' },
      )
    : '';
  return (
    polygon([project(4, -10), project(SIDE + 10, -10), project(SIDE + 10, SIDE), project(4, SIDE)], '#163a5c', {
      'fill-opacity': 0.18,
    }) +
    prism(corners, -10, 4, edge, isIsland ? '#7fcdf1' : ground) +
    light +
    (isIsland
      ? onGround(
          0,
          SIDE,
          4,
          rect(5, 5, SIDE - 10, SIDE - 10, '#f7e8c3', 26) +
            rect(10, 10, SIDE - 20, SIDE - 20, name === 'IslandArea' ? '#a6d873' : ground, 21),
        )
      : onGround(0, SIDE, 4, streets)) +
    stacked(solids)
  );
}
