/** Where a way goes on. */
export type Jump = readonly [block: string, way: string, point: number];

/**
 * The order is that of the constructor parameters of the way points, into which the rows are
 * spread, so both have to change together. For walkers the way itself goes in front.
 */
type PointRow<Born> = readonly [
  x: number,
  y: number,
  index: number,
  previous: number,
  next: number,
  born: Born,
  jumps: readonly Jump[],
];

/** `born` names what sends new cars there; "-1" for nothing. */
export type CarPointRow = PointRow<string>;
/** `born` marks the houses out of which walkers come. */
export type WalkPointRow = PointRow<boolean>;
/**
 * Spread into the constructor of SceneCarBornPoint. A feed names no block, as its way is looked up
 * in the block that owns the born point.
 */
export type BornRow = readonly [x: number, y: number, name: string, feeds: readonly [way: string, point: number][]];
/** Points that have green together, and for how many seconds. */
export type LightRow = readonly [seconds: number, points: readonly Jump[]];

/**
 * The outer key is the block, the inner one the way, and the rows stand in the order of travel.
 */
type Ways<Row> = Record<string, Record<string, Row[]>>;

/** Block and way, the way's points, and after ">" the ways that lead off its points. */
const carWays = `
  01.00 1391,1990 1277,1925 1007,1770 504,2059 1030,2361 1439,2126 1533,2072 1428,2011 > 7:01.01
  01.01 1482,1984 1732,1840 1980,1698 > 2:02.00,04.01
  02.00 1863,1630 1640,1502 2152,1208 > 2:02.01,03.00
  02.01 2212,1243 2432,1369 2451,1380 2495,1405 > 2:02.02 3:05.00,04.03
  02.02 2401,1409 2166,1544 2046,1613 1939,1674 > 3:02.00
  03.00 2227,1165 2664,914 2963,1086 > 2:03.01,05.02
  03.01 2916,1113 2691,1242 2514,1344 2451,1380 > 3:02.02,04.03
  04.00 2403,1941 2238,1846 2113,1774 1983,1699 1939,1674 > 3:04.01 4:02.00
  04.01 2035,1670 2476,1416 2495,1405 > 2:04.03,05.00
  04.02 2935,1716 2730,1833 2473,1981 > 2:04.00
  04.03 2550,1437 2750,1552 2855,1612 2985,1687 > 3:04.02
  05.00 2570,1362 2988,1122 3051,1086 > 2:06.00
  05.01 3450,1420 3260,1529 3055,1647 > 2:04.02
  05.02 3062,1143 3272,1263 3478,1382 3497,1393 > 3:05.01
  06.00 2971,1040 2708,889 2947,751 3171,622 3584,860 4004,1101 3780,1230 3560,1356 3519,1380 > 8:05.01
  07.00 2391,2642 1956,2892 1712,2752 1466,2610 1704,2474 1901,2360 > 5:08.00
  08.00 2021,2291 2454,2043 2473,2032 > 2:09.01,08.02
  08.01 2904,2347 2501,2579 > 1:07.00
  08.02 2529,2064 2779,2207 2869,2259 2963,2313 > 3:08.01
  09.00 2943,2251 2733,2130 2536,2017 2517,2006 2473,1981 > 3:09.01 4:04.00
  09.01 2569,1976 2804,1841 3029,1712 > 2:09.03,10.00
  09.02 3469,2022 3264,2140 3007,2288 > 2:09.00
  09.03 3085,1744 3325,1882 3500,1983 3519,1994 > 3:09.02,12.03
  10.00 3104,1669 3522,1429 3541,1418 > 2:11.00,10.02
  10.01 3984,1726 3582,1957 3519,1994 > 2:09.02
  10.02 3597,1450 3837,1588 3937,1645 4031,1699 > 3:10.01
  11.00 3644,1359 3836,1248 4326,1530 4114,1652 > 3:10.01
  12.00 3503,2573 3363,2493 3193,2395 3051,2313 3007,2288 > 3:12.01 4:09.00
  12.01 3103,2283 3544,2030 3563,2019 > 2:13.00
  12.02 4003,2329 3798,2447 3541,2595 > 2:12.00
  12.03 3620,2052 3905,2216 3975,2256 4053,2301 > 3:12.02
  13.00 3638,1976 4075,1725 4565,2006 4138,2252 > 3:12.02
`;

/**
 * By block: eight ways, two on each side of a plot. 00 and 01 lie before it to the left, 02 and 03 behind it to the
 * left, 04 and 05 behind it to the right, 06 and 07 before it to the right. Walkers come out of the houses at "*", where
 * they are least seen.
 */
const walks = `
  01 577,2066 797,2193 1017,2319 | 1022,2316 802,2190 582,2064 | 1006,1824 693,2006* 634,2040 | 582,2054 685,1995* 999,1815 | 1460,2065 1240,1938 1020,1812 | 1015,1815 1235,1941 1455,2067 | 1455,2077 1353,2135* 1038,2316 | 1043,2319 1145,2260* 1460,2080
  02 1693,1510 1810,1577 1926,1644 | 1931,1641 1815,1574 1698,1507 | 2139,1239 2022,1305* 1693,1495 | 1698,1497 1815,1430* 2144,1241 | 2398,1373 2281,1306 2165,1239 | 2160,1241 2393,1375 | 1952,1644 2069,1577* 2281,1454 2398,1387 | 2393,1385 2276,1451* 1947,1641
  03 2249,1190 2482,1324 | 2487,1321 2370,1254 2254,1187 | 2651,944 2556,998* 2249,1175 | 2254,1178 2349,1124* 2656,947 | 2910,1078 2793,1011 2677,944 | 2672,947 2788,1014 2905,1081 | 2508,1324 2603,1270* 2910,1093 | 2905,1090 2810,1145* 2598,1267 2503,1321
  04 2036,1707 2248,1829 2460,1950 | 2465,1947 2253,1826 2041,1704 | 2482,1436 2365,1503* 2036,1692 | 2041,1695 2158,1628* 2487,1439 | 2932,1679 2720,1558 2508,1436 | 2503,1439 2715,1560 2927,1682 | 2486,1950 2603,1883* 2932,1694 | 2927,1691 2810,1758* 2481,1947
  05 2592,1387 2804,1509 3016,1631 | 3021,1628 2809,1506 2597,1385 | 2994,1141 2899,1196* 2592,1373 | 2597,1375 2692,1321* 2999,1144 | 3444,1385 3232,1263 3020,1141 | 3015,1144 3227,1266 3439,1388 | 3042,1631 3137,1576* 3444,1400 | 3439,1397 3344,1451* 3037,1628
  06 2761,896 3144,1116 3528,1337 | 3533,1334 3325,1215 3121,1097 | 3158,653 3052,713* 2761,881 | 3101,1086 2758,888 2845,838* 3163,656 | 3951,1093 3567,873 3184,653 | 3179,656 3562,876 3946,1096 | 3554,1337 3633,1291* 3951,1108 | 3946,1106 3840,1166* 3549,1334
  07 1519,2618 1731,2739 1943,2861 | 1948,2858 1736,2737 1524,2615 | 1926,2369 1819,2430* 1519,2603 | 1524,2605 1611,2555* 1931,2372 | 2376,2613 2164,2491 1952,2369 | 1947,2372 2159,2494 2371,2615 | 1969,2861 2057,2811* 2376,2627 | 2371,2625 2264,2686* 1964,2858
  08 2036,2321 2248,2442 2460,2564 | 2465,2561 2253,2440 2041,2318 | 2460,2062 2354,2122* 2036,2306 | 2041,2308 2146,2248* 2465,2065 | 2910,2306 2698,2184 2486,2062 | 2481,2065 2693,2187 2905,2308 | 2486,2564 2592,2504* 2910,2321 | 2905,2318 2800,2378* 2481,2561
  09 2570,2014 2782,2135 2994,2257 | 2999,2254 2787,2133 2575,2011 | 3016,1743 2899,1810* 2570,1999 | 2575,2001 2692,1934* 3021,1745 | 3466,1986 3254,1864 3042,1743 | 3037,1745 3178,1827 3319,1908 3461,1989 | 3020,2257 3137,2190* 3466,2001 | 3461,1998 3344,2065* 3015,2254
  10 3126,1694 3338,1816 3550,1938 | 3555,1935 3343,1813 3131,1691 | 3528,1448 3433,1503* 3126,1679 | 3131,1682 3226,1627* 3533,1451 | 3978,1692 3766,1570 3554,1448 | 3549,1451 3761,1573 3973,1695 | 3576,1938 3671,1883* 3978,1707 | 3973,1704 3878,1758* 3571,1935
  11 3638,1400 3850,1522 4062,1644 | 4067,1641 3855,1519 3643,1397 | 3823,1279 3717,1339* 3638,1385 | 3643,1388 3722,1342* 3828,1282 | 4273,1522 4061,1401 3849,1279 | 3844,1282 4056,1403 4268,1525 | 4088,1644 4167,1598* 4273,1537 | 4268,1534 4162,1595* 4083,1641
  12 2217,2831 2444,2961 2671,3092 | 2676,3089 2449,2958 2222,2828 | 2460,2676 2353,2737* 2217,2816 | 2222,2819 2358,2740* 2465,2679 | 2940,2937 2713,2806 2486,2676 | 2481,2679 2708,2809 2935,2940 | 2697,3092 2833,3014* 2940,2952 | 2935,2949 2828,3011* 2692,3089
  13 2570,2627 2782,2749 2994,2871 | 2999,2868 2858,2787 2716,2706 2575,2625 | 2994,2369 2889,2430* 2676,2552 2570,2613 | 2575,2615 2681,2555* 2894,2432 2999,2372 | 3444,2612 3303,2531 3161,2450 3020,2369 | 3015,2372 3156,2453 3298,2534 3439,2615 | 3020,2871 3125,2810* 3338,2688 3444,2627 | 3439,2625 3333,2685* 3120,2808 3015,2868
  14 3104,2321 3316,2442 3528,2564 | 3533,2561 3321,2439 3109,2318 | 3550,2050 3433,2117* 3104,2306 | 3109,2308 3226,2241* 3555,2052 | 4000,2293 3788,2171 3576,2050 | 3571,2052 3783,2174 3995,2296 | 3554,2564 3671,2497* 4000,2308 | 3995,2305 3878,2372* 3549,2561
  15 3660,2001 3872,2123 4084,2245 | 4089,2242 3877,2120 3665,1998 | 4062,1755 3767,1925* 3660,1986 | 3665,1989 3772,1928* 4067,1758 | 4512,1999 4300,1877 4088,1755 | 4083,1758 4295,1880 4507,2002 | 4110,2245 4217,2183* 4512,2014 | 4507,2011 4212,2180* 4105,2242
`;

/** One way's end leads to the next one's start, in both directions around a block. */
const ROUNDS = ['00 06 04 02', '01 03 05 07'];
/**
 * In block 01 the last two ways run the other way round than elsewhere: 00 ends at 1017,2319, and
 * it is 07 that starts beside it, at 1043,2319.
 */
const ISLET_ROUNDS = ['00 07 04 02', '01 03 05 06'];

/** From the end of a pavement over the street to the start of another. */
const crossings = `
  02.05>04.05 02.06>03.06 03.00>05.00 03.07>02.07 04.03>05.03 04.04>02.04 05.01>03.01 05.02>04.02
  05.03>06.03 06.07>05.07 07.03>08.03 08.02>07.02 08.03>09.03 09.03>10.03 09.05>14.05 09.06>10.06
  10.00>15.00 10.03>11.03 10.07>09.07 11.07>10.07 14.03>15.03 14.04>09.04 15.01>10.01 15.02>14.02
`;

/** Each line a traffic light. Its groups have green in turn: so many seconds, and who: cars ("c") or walkers ("p"). */
const lights = `
  2 c01.00.5
  2 c02.01.1 | 2 c04.01.1 | 2 c03.01.2 | 5 p02.06.3 p03.07.3 | 5 p03.00.1 p05.01.2 | 5 p05.02.2 p04.03.2 | 5 p04.04.2 p02.05.1
  2 c03.00.2 | 2 c05.00.1 | 2 p05.03.2
  2 c08.00.1 | 2 c09.00.2 | 2 p08.03.2
  2 c10.00.1 | 2 c05.02.2 | 2 c06.00.7 | 5 p06.07.2 p10.03.2
  2 c09.03.2 | 2 c12.01.1 | 2 c10.01.1 | 5 p09.06.2 p10.07.2 | 5 p10.00.2 p15.01.2 | 5 p15.02.2 p14.03.2 | 5 p14.04.2 p09.05.3
`;

/** Where cars set out in a block, and the way point to which each drives first. */
const carBorns = `
  01 1336,1958>00.1
  02 2235,1508>02.1
  03 2752,1206>01.1
  04 2302,1882>00.1 2691,1514>03.1
  05 3209,1225>02.1
  08 2718,2172>02.1
  09 3264,1845>03.1
  10 3777,1552>02.1
  12 3423,2530>00.1 3839,2179>03.1
`;

/**
 * The line break is taken together with the indentation after it, so the table lines start with
 * their first character.
 */
const lines = (text: string): string[] => text.trim().split(/\n\s*/);
const words = (text: string): string[] => text.trim().split(/\s+/);
/**
 * Streets and pavements share these keys. A walker compares them with the name of its block to
 * tell a corner from a crossing.
 */
const streetBlock = (number: string): string => `StreetBlock${number}`;

/** "04.03" and "04.03.2", the latter with a point. */
function jumpTo(place: string, kind: 'CarWay' | 'PDWay'): Jump {
  // Without a third part the point is 0, the start of the way. "04.03.2" as a car way gives
  // StreetBlock04, CarWay03 and 2.
  const [block, way, point = 0] = place.split('.');
  return [streetBlock(block), `${kind}${way}`, Number(point)];
}

/**
 * Turns the points of one way into rows. What differs between cars and walkers comes from the two
 * callbacks: what is born at a point, and which jumps lead off it.
 */
function pointRows<Born>(
  points: string,
  born: (index: number, point: string) => Born,
  jumps: (index: number, last: number) => Jump[],
): PointRow<Born>[] {
  return words(points).map((point, n, { length }) => {
    // parseFloat stops at the "*" that marks a house, so "2006*" gives 2006, where Number would
    // give NaN. It also ignores the index that map passes as a second argument.
    const [x, y] = point.split(',').map(parseFloat);
    // The index equals the place in the list. Cars and walkers rely on that when they look up
    // WayIndex + 1. A way of three points has -1, 0, 1 as previous and 1, 2, -1 as next.
    return [x, y, n, n - 1, n + 1 < length ? n + 1 : -1, born(n, point), jumps(n, length - 1)];
  });
}

function readBorns(): Record<string, BornRow[]> {
  const blocks: Record<string, BornRow[]> = {};
  for (const [block, ...places] of lines(carBorns).map(words)) {
    blocks[streetBlock(block)] = places.map((place, n) => {
      // "1336,1958>00.1" falls into 1336, 1958, 00 and 1. As the dot separates too, the
      // coordinates here have to be whole numbers.
      const [x, y, way, point] = place.split(/[,>.]/);
      // The names count from 0 within a block, so block 04 has CarBorn00 and CarBorn01, and other
      // blocks use CarBorn00 as well. The list of feeds holds a single one.
      return [Number(x), Number(y), `CarBorn0${n}`, [[`CarWay${way}`, Number(point)]]];
    });
  }
  return blocks;
}

function readCarWays(): Ways<CarPointRow> {
  const borns = readBorns();
  const blocks: Ways<CarPointRow> = {};
  for (const line of lines(carWays)) {
    // Two characters for the block, two for the way, then the points and, after " > ", the turns.
    // A line of another shape gives null and stops the loading with an error.
    const [, number, way, points, ends] = /^(..)\.(..) (.*) > (.*)$/.exec(line)!;
    const block = streetBlock(number);
    const name = `CarWay${way}`;
    // For way 02.01 this holds "2" with "02.02" and "3" with "05.00,04.03". The keys are strings,
    // so the point number is made one before the lookup.
    const turns = new Map(words(ends).map((end) => end.split(':') as [string, string]));
    // The name of the born point that feeds this very point: in block 01, point 1 of CarWay00 gets
    // CarBorn00 and the others "-1". Blocks without born points have "-1" throughout.
    const born = (n: number): string =>
      borns[block]?.find(([, , , feeds]) => feeds.some(([fed, point]) => fed === name && point === n))?.[2] ?? '-1';
    // In way 02.01 points 0 and 1 get an empty list, point 2 one jump and point 3 two. The last
    // point needs a turn, or a car that gets there has nowhere to go.
    const jumps = (n: number): Jump[] => (turns.get(`${n}`)?.split(',') ?? []).map((place) => jumpTo(place, 'CarWay'));
    // The block is made with its first line; the later ones add their ways to it.
    (blocks[block] ??= {})[name] = pointRows(points, born, jumps);
  }
  return blocks;
}

function readWalks(): Ways<WalkPointRow> {
  const blocks: Ways<WalkPointRow> = {};
  // There is room for one crossing per pavement: a second one with the same left side would
  // replace the first.
  const crossed = new Map(words(crossings).map((crossing) => crossing.split('>') as [string, string]));
  // The way that follows in its round, with the first after the last: 05 is followed by 07, and 02
  // by 00. A way has to stand in one of the two rounds, or the lookup fails.
  const next = (rounds: string[], way: string): string => {
    const round = words(rounds.find((one) => one.includes(way))!);
    return round[(round.indexOf(way) + 1) % round.length];
  };
  for (const line of lines(walks)) {
    const [block, ...rest] = words(line);
    // The bars are words of their own, so after the join they have one space on both sides,
    // whatever the spacing in the table.
    const ways = rest.join(' ').split(' | ');
    const rounds = block === '01' ? ISLET_ROUNDS : ROUNDS;
    blocks[streetBlock(block)] = Object.fromEntries(
      ways.map((points, n) => {
        const way = `0${n}`;
        const across = crossed.get(`${block}.${way}`);
        // The corner comes first, then the crossing if there is one: 02.05 leads to 02.07 and
        // 04.05. Neither has a point number, so walkers join both at the start.
        const ends = [`${block}.${next(rounds, way)}`, ...(across ? [across] : [])];
        const born = (_: number, point: string): boolean => point.endsWith('*');
        // Walkers can turn off at the end of a pavement alone; its other points get an empty list.
        const jumps = (point: number, last: number): Jump[] =>
          point === last ? ends.map((place) => jumpTo(place, 'PDWay')) : [];
        return [`PDWay${way}`, pointRows(points, born, jumps)];
      }),
    );
  }
  return blocks;
}

function readLights(): Record<string, LightRow[]> {
  const all: Record<string, LightRow[]> = {};
  lines(lights).forEach((line, n) => {
    // The names come from the place of the line, counted from 1, so a line put in between renames
    // the lights after it.
    all[`Semaphore${n + 1}`] = line.split(' | ').map((group) => {
      const [seconds, ...places] = words(group);
      // "p02.06.3" becomes StreetBlock02, PDWay06 and 3. Walkers check the light at the point
      // where they stand, so a row for them has to name the last point of the pavement before the
      // crossing.
      const points = places.map((place) => jumpTo(place.slice(1), place.startsWith('c') ? 'CarWay' : 'PDWay'));
      return [Number(seconds), points];
    });
  });
  return all;
}

/** The streets and pavements of the town, in unscaled map pixels. Cars keep to the right. */
export class SceneTrafficConfig {
  /**
   * These fields are filled once, when the module loads. The tables and the small arrow functions
   * are constants, so they have to stand above the class; a mistake in a table shows up on import.
   */
  static readonly DreamIsland_SceneCar_StreetBlocks = readCarWays();
  /**
   * Read from the same table that marks the points in readCarWays, so the names agree on both
   * sides. Blocks without born points have no entry here.
   */
  static readonly DreamIsland_SceneCar_CarBorns = readBorns();
  static readonly DreamIsland_SceneCar_Semaphores = readLights();
  static readonly DreamIsland_SceneCar_ScenePedestrians = readWalks();
}
