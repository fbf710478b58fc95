/** Where a way goes on. */
export type Jump = readonly [block: string, way: string, point: number];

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
export type BornRow = readonly [x: number, y: number, name: string, feeds: readonly [way: string, point: number][]];
/** Points that have green together, and for how many seconds. */
export type LightRow = readonly [seconds: number, points: readonly Jump[]];

type Ways<Row> = Record<string, Record<string, Row[]>>;

/** Block and way, the way's points, and after ">" the ways that lead off its points. */
const carWays = `
  01.00 1391,1990 1277,1925 1007,1770 504,2059 1030,2361 1439,2126 1533,2072 1428,2011 > 7:01.01
  01.01 1482,1984 1732,1840 1980,1698 > 2:02.00,04.01
  02.00 1863,1630 1640,1502 2152,1208 > 2:02.01,03.00
  02.01 2212,1243 2432,1369 2451,1380 2495,1405 > 2:02.02 3:05.00,04.03
  02.02 2401,1409 2166,1544 2046,1613 1939,1674 > 3:02.00
  03.00 2227,1165 2664,914 2944,1075 > 2:03.01,05.02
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
 * left, 04 and 05 behind it to the right, 06 and 07 before it to the right.
 */
const walks = `
  01 578,2066 798,2192 1017,2319 | 1024,2315 804,2189 584,2062 | 1006,1824 693,2006 634,2040 | 584,2055 687,1997 1001,1816 | 1459,2065 1239,1939 1020,1812 | 1013,1816 1233,1942 1453,2069 | 1042,2319 1145,2260 1459,2079 | 1453,2076 1351,2134 1036,2315
  02 1693,1509 1810,1576 1927,1643 | 1933,1640 1817,1573 1700,1506 | 2139,1239 2023,1306 1693,1495 | 1700,1499 1817,1432 2146,1243 | 2397,1373 2281,1306 2164,1239 | 2158,1243 2391,1377 | 1952,1643 2068,1576 2281,1454 2397,1387 | 2391,1383 2274,1450 1945,1640
  03 2249,1190 2482,1324 | 2489,1320 2372,1253 2256,1186 | 2651,944 2557,999 2249,1176 | 2256,1179 2351,1125 2658,948 | 2909,1078 2793,1011 2676,944 | 2670,948 2786,1015 2903,1082 | 2507,1324 2602,1269 2909,1093 | 2903,1089 2808,1143 2596,1266 2501,1320
  04 2037,1706 2249,1828 2460,1950 | 2467,1946 2255,1825 2043,1703 | 2482,1436 2366,1503 2037,1692 | 2043,1696 2160,1629 2489,1440 | 2931,1680 2719,1558 2507,1436 | 2501,1440 2713,1562 2925,1683 | 2485,1950 2602,1883 2931,1694 | 2925,1690 2808,1757 2479,1946
  05 2592,1387 2804,1509 3016,1631 | 3023,1627 2811,1505 2599,1383 | 2994,1142 2900,1196 2592,1373 | 2599,1377 2694,1322 3001,1145 | 3443,1385 3231,1263 3019,1142 | 3013,1145 3225,1267 3437,1389 | 3041,1631 3136,1576 3443,1400 | 3437,1396 3342,1450 3035,1627
  06 2761,896 3145,1116 3528,1336 | 3535,1333 3328,1214 3125,1097 | 3158,653 3053,714 2761,881 | 3105,1086 2762,888 2847,839 3165,657 | 3950,1094 3567,873 3183,653 | 3177,657 3560,877 3944,1098 | 3553,1336 3632,1291 3950,1108 | 3944,1104 3838,1165 3547,1333
  07 1520,2617 1732,2739 1944,2861 | 1950,2857 1738,2735 1526,2614 | 1926,2369 1819,2431 1520,2603 | 1526,2607 1613,2556 1933,2373 | 2376,2613 2163,2491 1951,2369 | 1945,2373 2157,2495 2369,2617 | 1969,2861 2056,2811 2376,2627 | 2369,2623 2262,2685 1962,2857
  08 2036,2320 2248,2442 2461,2564 | 2467,2560 2255,2438 2043,2316 | 2460,2062 2355,2123 2036,2306 | 2043,2310 2148,2249 2467,2066 | 2910,2306 2698,2184 2485,2062 | 2479,2066 2691,2188 2903,2310 | 2486,2564 2591,2503 2910,2320 | 2903,2317 2798,2377 2479,2560
  09 2570,2013 2783,2135 2995,2257 | 3001,2253 2789,2131 2577,2010 | 3016,1743 2899,1810 2570,1999 | 2577,2003 2694,1936 3023,1747 | 3465,1987 3253,1865 3041,1743 | 3035,1747 3176,1828 3317,1909 3459,1990 | 3020,2257 3136,2190 3465,2001 | 3459,1997 3342,2064 3013,2253
  10 3126,1694 3338,1816 3550,1938 | 3557,1934 3345,1812 3133,1690 | 3528,1448 3434,1503 3126,1680 | 3133,1683 3228,1629 3535,1452 | 3977,1692 3765,1570 3553,1448 | 3547,1452 3759,1574 3971,1696 | 3575,1938 3670,1883 3977,1707 | 3971,1703 3876,1757 3569,1934
  11 3638,1400 3850,1522 4062,1643 | 4069,1640 3857,1518 3645,1396 | 3823,1279 3718,1340 3638,1385 | 3645,1389 3724,1344 3830,1283 | 4272,1523 4060,1401 3848,1279 | 3842,1283 4054,1405 4266,1526 | 4087,1643 4166,1598 4272,1537 | 4266,1533 4160,1594 4081,1640
  12 2217,2830 2444,2961 2672,3092 | 2678,3088 2451,2957 2224,2827 | 2461,2676 2353,2738 2217,2816 | 2224,2820 2360,2742 2467,2680 | 2940,2937 2713,2807 2486,2676 | 2479,2680 2706,2810 2933,2941 | 2697,3092 2833,3013 2940,2952 | 2933,2948 2826,3010 2690,3088
  13 2571,2627 2783,2749 2994,2871 | 3001,2867 2860,2786 2718,2705 2577,2623 | 2995,2369 2889,2430 2676,2552 2571,2613 | 2577,2617 2683,2556 2896,2434 3001,2373 | 3444,2613 3302,2532 3161,2450 3020,2369 | 3013,2373 3154,2454 3296,2535 3437,2616 | 3019,2871 3125,2810 3338,2688 3444,2627 | 3437,2623 3331,2684 3118,2806 3013,2867
  14 3105,2320 3317,2442 3529,2564 | 3535,2560 3323,2438 3111,2317 | 3550,2050 3433,2117 3105,2306 | 3111,2310 3228,2243 3557,2054 | 3999,2293 3787,2172 3575,2050 | 3569,2054 3781,2175 3993,2297 | 3554,2564 3670,2497 3999,2308 | 3993,2304 3876,2371 3547,2560
  15 3660,2001 3872,2123 4084,2245 | 4091,2241 3879,2119 3667,1997 | 4062,1755 3768,1925 3660,1987 | 3667,1990 3774,1929 4069,1759 | 4511,1999 4299,1877 4087,1755 | 4081,1759 4293,1881 4505,2003 | 4109,2245 4216,2183 4511,2013 | 4505,2010 4210,2179 4103,2241
`;

/** One way's end leads to the next one's start, in both directions around a block. */
const ROUNDS = ['00 06 04 02', '01 03 05 07'];
const ISLET_ROUNDS = ['00 07 04 02', '01 03 05 06'];
/** Each has a house out of which walkers come, behind its first block. */
const BORN = ['02', '03', '06', '07'];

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

const lines = (text: string): string[] => text.trim().split(/\n\s*/);
const words = (text: string): string[] => text.trim().split(/\s+/);
const streetBlock = (number: string): string => `StreetBlock${number}`;

/** "04.03" and "04.03.2", the latter with a point. */
function jumpTo(place: string, kind: 'CarWay' | 'PDWay'): Jump {
  const [block, way, point = 0] = place.split('.');
  return [streetBlock(block), `${kind}${way}`, Number(point)];
}

function pointRows<Born>(
  points: string,
  born: (index: number) => Born,
  jumps: (index: number, last: number) => Jump[],
): PointRow<Born>[] {
  return words(points).map((point, n, { length }) => {
    const [x, y] = point.split(',').map(Number);
    return [x, y, n, n - 1, n + 1 < length ? n + 1 : -1, born(n), jumps(n, length - 1)];
  });
}

function readBorns(): Record<string, BornRow[]> {
  const blocks: Record<string, BornRow[]> = {};
  for (const [block, ...places] of lines(carBorns).map(words)) {
    blocks[streetBlock(block)] = places.map((place, n) => {
      const [x, y, way, point] = place.split(/[,>.]/);
      return [Number(x), Number(y), `CarBorn0${n}`, [[`CarWay${way}`, Number(point)]]];
    });
  }
  return blocks;
}

function readCarWays(): Ways<CarPointRow> {
  const borns = readBorns();
  const blocks: Ways<CarPointRow> = {};
  for (const line of lines(carWays)) {
    const [, number, way, points, ends] = /^(..)\.(..) (.*) > (.*)$/.exec(line)!;
    const block = streetBlock(number);
    const name = `CarWay${way}`;
    const turns = new Map(words(ends).map((end) => end.split(':') as [string, string]));
    const born = (n: number): string =>
      borns[block]?.find(([, , , feeds]) => feeds.some(([fed, point]) => fed === name && point === n))?.[2] ?? '-1';
    const jumps = (n: number): Jump[] => (turns.get(`${n}`)?.split(',') ?? []).map((place) => jumpTo(place, 'CarWay'));
    (blocks[block] ??= {})[name] = pointRows(points, born, jumps);
  }
  return blocks;
}

function readWalks(): Ways<WalkPointRow> {
  const blocks: Ways<WalkPointRow> = {};
  const crossed = new Map(words(crossings).map((crossing) => crossing.split('>') as [string, string]));
  const next = (rounds: string[], way: string): string => {
    const round = words(rounds.find((one) => one.includes(way))!);
    return round[(round.indexOf(way) + 1) % round.length];
  };
  for (const line of lines(walks)) {
    const [block, ...rest] = words(line);
    const ways = rest.join(' ').split(' | ');
    const rounds = block === '01' ? ISLET_ROUNDS : ROUNDS;
    blocks[streetBlock(block)] = Object.fromEntries(
      ways.map((points, n) => {
        const way = `0${n}`;
        const across = crossed.get(`${block}.${way}`);
        const ends = [`${block}.${next(rounds, way)}`, ...(across ? [across] : [])];
        const born = (point: number): boolean => point === (block + way === '0603' ? 2 : 1) && BORN.includes(way);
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
    all[`Semaphore${n + 1}`] = line.split(' | ').map((group) => {
      const [seconds, ...places] = words(group);
      const points = places.map((place) => jumpTo(place.slice(1), place.startsWith('c') ? 'CarWay' : 'PDWay'));
      return [Number(seconds), points];
    });
  });
  return all;
}

/** The streets and pavements of the town, in unscaled map pixels. Cars keep to the right. */
export class SceneTrafficConfig {
  static readonly DreamIsland_SceneCar_StreetBlocks = readCarWays();
  static readonly DreamIsland_SceneCar_CarBorns = readBorns();
  static readonly DreamIsland_SceneCar_Semaphores = readLights();
  static readonly DreamIsland_SceneCar_ScenePedestrians = readWalks();
}
