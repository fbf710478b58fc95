/** Where a block's centre lies, in pixels of its map's ground. */
export type Point = [x: number, y: number];

/** Grid place of a block, the land plot it belongs to, and its corner of that plot. */
export type Vertex = [column: number, row: number, group: number, corner: number];

type Decoration = [x: number, y: number, picture: string];

/** One plot of an island; points are in unscaled island pixels. Every other member names a picture and its places. */
export interface IslandPlot {
  block?: Point;
  lock?: Point;
  /** Cells along each side; names the picture and the lock's animation. */
  block_type?: string;
  /** Plots whose locks appear once this one is open. */
  show_lock?: number[];
  hotel?: Point;
  [picture: string]: Point | Point[] | number[] | string | undefined;
}

/** Blocks as "x,y:column,row,group,corner". */
function blocks(text: string): { points: Point[]; vertices: Vertex[] } {
  const rows = text.trim().split(/\s+/);
  const numbers = rows.map((row) => row.split(/[,:]/).map(Number));
  return {
    points: numbers.map(([x, y]) => [x, y]),
    vertices: numbers.map(([, , column, row, group, corner]) => [column, row, group, corner]),
  };
}

/** Rows of numbers that end in a name. */
function table<Row extends (number | string)[]>(text: string): Row[] {
  const rows = text.trim().split(/\s+/);
  return rows.map((row) => {
    const cells = row.split(',');
    return [...cells.slice(0, -1).map(Number), cells.at(-1)!] as Row;
  });
}

export const town = blocks(`
  818,2072:0,0,1,0  1029,1949:0,1,1,1  1939,1502:0,4,2,0  2152,1380:0,5,2,1  2473,1195:0,6,3,0
  2686,1073:0,7,3,1  1030,2194:1,0,1,2  1243,2072:1,1,1,3  2272,1693:1,4,4,0  2484,1571:1,5,4,1
  2806,1386:1,6,5,0  3018,1264:1,7,5,1  3302,1101:1,8,6,0  2484,1815:2,4,4,2  2696,1693:2,5,4,3
  3018,1508:2,6,5,2  3230,1386:2,7,5,3  3515,1223:2,8,6,2  3727,1101:2,9,6,3  1938,2499:3,1,7,1
  2260,2313:3,2,8,0  2473,2191:3,3,8,1  2806,2000:3,4,9,0  3018,1878:3,5,9,1  3340,1693:3,6,10,0
  3552,1571:3,7,10,1  3836,1408:3,8,11,0  1938,2743:4,0,7,2  2150,2621:4,1,7,3  2473,2435:4,2,8,2
  2686,2313:4,3,8,3  3018,2122:4,4,9,2  3230,2000:4,5,9,3  3552,1815:4,6,10,2  3764,1693:4,7,10,3
  4049,1530:4,8,11,2  2472,2806:5,1,12,0  2794,2620:5,2,13,0  3007,2498:5,3,13,1  3340,2307:5,4,14,0
  3552,2185:5,5,14,1  3886,1993:5,6,15,0  2684,2928:6,1,12,2  3007,2742:6,2,13,2  3220,2620:6,3,13,3
  3552,2429:6,4,14,2  3764,2307:6,5,14,3  4098,2115:6,6,15,2  4680,2831:10,5,16,0  2970,910:0,8,6,0
`);

/** One pattern of the city's ground, which repeats without end. */
export const city = blocks(`
  146,168:-5,1,1,1  146,414:-4,0,1,2  361,290:-4,1,1,3  -88,750:-4,-1,3,1  799,37:-4,2,2,2  -88,996:-3,-2,3,2
  126,873:-3,-1,3,3  569,657:-3,0,4,0  783,534:-3,1,4,1  1223,281:-3,2,5,0  1437,158:-3,3,5,1  1860,-85:-3,4,6,0
  378,1263:-2,-2,7,0  591,1140:-2,-1,7,1  1001,905:-2,0,8,0  1214,782:-2,1,8,1  1655,529:-2,2,9,0  1869,406:-2,3,9,1
  2291,163:-2,4,10,0  402,1682:-1,-3,13,0  591,1386:-1,-2,7,2  805,1263:-1,-1,7,3  1214,1028:-1,0,8,2  1428,905:-1,1,8,3
  1869,651:-1,2,9,2  2082,529:-1,3,9,3  2505,285:-1,4,10,2  3018,46:-1,5,11,0  250,2015:0,-4,12,3  615,1805:0,-3,13,2
  1077,1665:0,-2,16,0  1291,1542:0,-1,16,1  1700,1307:0,0,17,0  1913,1184:0,1,17,1  2354,930:0,2,18,0  2567,807:0,3,18,1
  2990,564:0,4,19,0  3376,342:0,5,20,0  3747,128:0,6,21,0  449,2374:1,-5,14,0  662,2251:1,-4,14,1  1027,2041:1,-3,15,0
  1291,1788:1,-2,16,2  1504,1665:1,-1,16,3  1913,1429:1,0,17,2  2127,1307:1,1,17,3  2567,1053:1,2,18,2  2781,930:1,3,18,3
  3203,687:1,4,19,2  3589,464:1,5,20,2  3960,251:1,6,21,2  4364,18:1,7,22,2  323,2791:2,-6,23,3  802,2577:2,-5,24,0
  1016,2455:2,-4,24,1  1381,2244:2,-3,25,0  1733,2041:2,-2,26,0  1946,1919:2,-1,26,1  2355,1683:2,0,27,0  2568,1560:2,1,27,1
  3009,1307:2,2,28,0  3223,1184:2,3,28,1  3645,940:2,4,29,0  4031,718:2,5,30,0  4402,505:2,6,31,0  4838,294:2,7,1,0
  586,3187:3,-7,2,0  799,3064:3,-6,2,1  1224,2819:3,-5,34,0  1437,2697:3,-4,34,1  1802,2487:3,-3,35,0  2217,2248:3,-2,36,0
  2430,2125:3,-1,36,1  2878,1867:3,0,37,0  3327,1609:3,1,38,0  3541,1486:3,2,38,1  3999,1223:3,3,39,0  4212,1100:3,4,39,1
  4607,873:3,5,3,0  1013,3187:4,-6,2,3  1437,2942:4,-5,34,2  1651,2819:4,-4,34,3  2016,2609:4,-3,35,2  2430,2370:4,-2,36,2
  2644,2248:4,-1,36,3  3091,1990:4,0,37,2  3541,1732:4,1,38,2  3754,1609:4,2,38,3  4212,1346:4,3,39,2  4426,1223:4,4,39,3
  2292,2901:5,-4,41,0  2506,2778:5,-3,41,1  3070,2547:5,-2,43,0  3284,2424:5,-1,43,1  3724,2170:5,0,44,0  3938,2048:5,1,44,1
  4258,1791:5,2,45,0  4623,1581:5,3,46,0  4836,1458:5,4,46,1  2643,3102:6,-4,42,0  2856,2979:6,-3,42,1  3284,2669:6,-2,43,2
  3497,2546:6,-1,43,3  3938,2293:6,0,44,2  4151,2170:6,1,44,3  4731,2015:6,2,12,0  4945,1892:6,3,12,1  3232,3195:7,-3,11,1
  3715,2917:7,-2,47,0  3929,2794:7,-1,47,1  4370,2541:7,0,48,0  4583,2418:7,1,48,1  4945,2137:7,2,12,2  4151,3167:8,-2,22,0
  4364,3044:8,-1,22,1  4804,2791:8,0,23,0  5018,2668:8,1,23,1  4578,3167:9,-1,22,3  5018,2913:9,0,23,2
`);

/** The middle line of a street, or of a canal between two rows of plots, from one end to the other. */
export type Street = [x1: number, y1: number, x2: number, y2: number, kind: string];

/**
 * The town's streets, and around and from the first plot lanes with one driving direction. On the ground plan a street
 * is 76 wide and a lane 40, and both have pavements of 15: cars and walkers keep to that.
 */
export const townStreets = table<Street>(`
  1596,1502,3541,2620,street  2152,1183,5037,2841,street  2664,889,4609,2006,street  1939,2313,3007,2927,street
  1596,1502,3171,597,street  1939,1699,3007,1086,street  1422,2610,4048,1101,street  1956,2917,4370,1530,street
  3007,2927,4609,2006,street  3171,597,4048,1101,street  3836,1223,4370,1530,street  1422,2610,1956,2917,street
  1412,2002,1939,1699,bridge  1007,1770,1533,2072,lane  504,2059,1030,2361,lane  504,2059,1007,1770,lane
  1030,2361,1533,2072,lane
`);

/**
 * The streets between the city's plots. They run on through the repeats of the pattern, and each ends where it meets
 * another.
 */
export const cityStreets = table<Street>(`
  1866,-313,4039,936,street  3313,92,4410,723,street  2454,1848,3126,2234,street  2843,1623,3516,2010,street
  3566,1208,4599,1802,street  4187,851,7314,2648,street  2608,2532,7236,5192,street  3259,2157,7887,4817,street
  3917,1780,8545,4439,street  4898,1631,6991,2834,street  154,670,7165,-3360,avenue  636,1631,5937,-1416,avenue
  401,2580,9694,-2760,avenue  2191,3146,2933,2720,avenue  4277,1988,5221,1445,avenue  2566,3362,4617,2183,canal
`);

export const island = blocks(`
  147,686:0,0,13,0  266,617:0,1,14,0  350,569:0,2,14,1  469,499:0,3,15,0  588,428:0,4,16,0
  672,380:0,5,16,1  791,310:0,6,17,0  909,240:0,7,18,0  993,192:0,8,18,1  1089,108:0,9,19,0
  264,752:1,0,38,0  426,682:1,1,1,0  510,633:1,2,1,1  646,554:1,3,2,0  730,506:1,4,2,1
  816,455:1,5,3,0  900,407:1,6,3,1  1034,326:1,7,4,0  1118,277:1,8,4,1  1207,175:1,9,20,0
  382,819:2,0,37,0  510,730:2,1,1,2  594,682:2,2,1,3  730,603:2,3,2,2  814,554:2,4,2,3
  900,503:2,5,3,2  984,455:2,6,3,3  1118,374:2,7,4,2  1202,326:2,8,4,3  1325,242:2,9,21,0
  465,867:3,0,37,1  637,803:3,1,12,0  722,755:3,2,12,1  870,679:3,3,39,0  954,631:3,4,40,0
  1038,582:3,5,40,0  1122,533:3,6,41,0  1244,449:3,7,5,0  1329,401:3,8,5,1  1408,290:3,9,21,1
  584,937:4,0,36,0  721,851:4,1,12,2  806,803:4,2,12,3  954,728:4,3,49,0  1038,679:4,4,0,0
  1122,631:4,5,0,1  1206,582:4,6,42,0  1328,497:4,7,5,2  1413,449:4,8,5,3  1528,359:4,9,22,0
  701,1004:5,0,35,0  809,902:5,1,11,0  893,854:5,2,11,1  1038,777:5,3,48,0  1122,728:5,4,0,2
  1206,679:5,5,0,3  1290,631:5,6,43,0  1416,548:5,7,6,0  1500,500:5,8,6,1  1646,425:5,9,23,0
  784,1052:6,0,35,1  893,951:6,1,11,2  977,902:6,2,11,3  1122,825:6,3,47,0  1206,777:6,4,46,0
  1289,728:6,5,45,0  1374,679:6,6,44,0  1500,597:6,7,6,2  1584,548:6,8,6,3  1764,493:6,9,24,0
  905,1122:7,0,34,0  1036,1036:7,1,10,0  1120,987:7,2,10,1  1256,907:7,3,9,0  1340,859:7,4,9,1
  1426,808:7,5,8,0  1510,760:7,6,8,1  1644,680:7,7,7,0  1728,631:7,8,7,1  1847,541:7,9,24,1
  1023,1189:8,0,33,0  1120,1084:8,1,10,2  1204,1036:8,2,10,3  1340,956:8,3,9,2  1424,907:8,4,9,3
  1510,856:8,5,8,2  1594,808:8,6,8,3  1728,728:8,7,7,2  1812,680:8,8,7,3  1968,610:8,9,25,0
  1138,1262:9,0,32,0  1222,1214:9,1,32,1  1321,1130:9,2,31,0  1440,1058:9,3,30,0  1558,989:9,4,29,0
  1642,941:9,5,29,1  1762,871:9,6,28,0  1880,800:9,7,27,0  1999,730:9,8,26,0  2083,682:9,9,26,1
`);

/**
 * Lamps and traffic lights stand on the pavement. A street light's number tells where its street lies: 6 to the lower
 * left, 7 to the upper left, 8 to the lower right, 9 to the upper right. Traffic lights 1 stop those who drive up to the
 * left or down to the right, 2 the others.
 */
export const townDecorations = table<Decoration>(`
  1727,1829,Bridge1  2897,3746,Lighthouse  1570,3021,Wharf  518,2372,Wharf  4752,3764,Ship  5190,2103,Plane
  1491,1922,Semaphore2  551,1979,StreetLight8  2473,2051,Semaphore1  3007,2358,Semaphore1  2495,1425,Semaphore1  3029,1732,Semaphore1
  3563,2039,Semaphore2  4097,2345,Semaphore2  3541,1437,Semaphore2  4075,1744,Semaphore2  2473,2665,Semaphore2  2077,1718,StreetLight6
  2627,2034,StreetLight6  3177,2350,StreetLight6  3183,1715,StreetLight6  3733,2031,StreetLight6  4283,2347,StreetLight6  3145,1104,StreetLight6
  3695,1420,StreetLight6  2330,2477,StreetLight6  2880,2793,StreetLight6  3562,761,StreetLight6  4227,1387,StreetLight6  1813,2774,StreetLight6
  1665,1587,StreetLight7  2221,1268,StreetLight7  4421,2532,StreetLight7  4383,1922,StreetLight7  3700,946,StreetLight7  1665,1402,StreetLight8
  2558,1283,StreetLight8  3051,1613,StreetLight8  3035,2236,StreetLight8  3626,2510,StreetLight8  1987,1322,StreetLight9  2330,1519,StreetLight9
  2823,1850,StreetLight9  2897,2421,StreetLight9  3948,2431,StreetLight9
`);

/** Lotus and boats mark the ponds, bridges the river crossings. */
export const cityDecorations = table<Decoration>(`
  2708,-25,Boat1  3027,3100,Boat2  3440,2842,Boat3  4211,2413,Boat3  4460,2250,Boat4  2853,3189,Bridge2
  3181,3000,Bridge3  3592,2765,Bridge4  3797,2647,Bridge5  4371,2317,Bridge6  2654,-9,Lotus1  2812,3232,Lotus2
  2864,3140,Lotus3  3022,3109,Lotus4  3075,3017,Lotus5  3236,2987,Lotus6  3336,2865,Lotus7  3454,2869,Lotus8
  3503,2775,Lotus9  3662,2744,Lotus1  3714,2652,Lotus2  3875,2622,Lotus3  3991,2491,Lotus4  4090,2502,Lotus5
  4139,2408,Lotus6  4297,2377,Lotus7  4350,2285,Lotus8  4508,2254,Lotus9  4701,339,Lotus5  4262,2951,Lotus6
  2915,2451,Lotus7  1560,965,Lotus8  3940,1523,Lotus9  2479,3189,Lotus1  4087,319,Lotus2  3175,2747,Lotus3
  1061,342,Lotus4  2334,2036,Lotus5  68,1405,Lotus6  1756,1473,Lotus7  2944,2605,Lotus8  35,61,Lotus9
  2697,1466,Lotus1  3144,2321,Lotus2  736,1893,Lotus3  2679,2683,Lotus4  4744,361,Lotus5  4229,2944,Lotus6
  2938,2455,Lotus7  1574,958,Lotus8  3921,1528,Lotus9  2493,3166,Lotus1  4111,303,Lotus2  3179,2749,Lotus3
  1131,358,Lotus4  2307,2029,Lotus5  59,1377,Lotus6  1785,1499,Lotus7  2931,2589,Lotus8  8,110,Lotus9
  2733,1492,Lotus1  3152,2329,Lotus2  772,1874,Lotus3  2611,2675,Lotus4  4708,362,Lotus5  4221,2958,Lotus6
  2895,2471,Lotus7  1573,947,Lotus8  3909,1508,Lotus9  2513,3186,Lotus1  4115,297,Lotus2  3186,2738,Lotus3
  1114,367,Lotus4  2323,2040,Lotus5  61,1379,Lotus6  2950,355,Semaphore1  2465,1899,Semaphore1  3578,1260,Semaphore1
  4199,903,Semaphore1  3692,3200,Semaphore1  1931,1631,Semaphore1  4328,2711,Semaphore2  2583,1256,Semaphore2  78,2333,Semaphore2
  3240,879,Semaphore2  1970,3064,StreetLight7  2660,188,StreetLight7  3350,585,StreetLight7  3417,197,StreetLight7  4107,593,StreetLight7
  2950,2072,StreetLight6  3339,1847,StreetLight6  4062,1432,StreetLight6  4291,956,StreetLight7  4891,1300,StreetLight7  673,1697,StreetLight7
  1453,2145,StreetLight7  2143,2542,StreetLight7  3104,2756,StreetLight6  3884,3205,StreetLight6  4574,329,StreetLight6  356,726,StreetLight6
  1344,1399,StreetLight7  2034,1796,StreetLight7  3755,2381,StreetLight6  4535,2830,StreetLight6  317,3226,StreetLight6  1007,351,StreetLight6
  1697,747,StreetLight6  2387,1144,StreetLight6  4021,1884,StreetLight7  4711,2281,StreetLight7  493,2678,StreetLight7  1183,3074,StreetLight7
  1963,250,StreetLight7  2653,647,StreetLight7  3343,1043,StreetLight7  486,1855,StreetLight6  1176,2252,StreetLight6  250,545,StreetLight8
  850,200,StreetLight8  1540,3075,StreetLight8  2230,2679,StreetLight8  2920,2282,StreetLight8  3610,1886,StreetLight8  4300,1489,StreetLight8
  4900,1144,StreetLight8  592,799,StreetLight8  1282,403,StreetLight8  1882,58,StreetLight8  1140,1395,StreetLight9  1740,1050,StreetLight9
  2340,706,StreetLight9  3120,257,StreetLight9  3810,3133,StreetLight9  4500,2736,StreetLight9  474,2105,StreetLight8  497,2455,StreetLight8
  1097,2110,StreetLight8  1697,1765,StreetLight8  2297,1420,StreetLight8  2987,1024,StreetLight8  3677,627,StreetLight8  4457,179,StreetLight8
  149,3106,StreetLight8  839,2710,StreetLight8  1439,2365,StreetLight8  2129,1968,StreetLight8  2859,1548,StreetLight8  3632,1105,StreetLight8
  4199,779,StreetLight8  2287,3021,StreetLight8  4373,1863,StreetLight8  2001,3081,Tree1  3173,377,Tree2  3448,215,Tree3
  2589,1970,Tree4  3388,1862,Tree5  4331,1693,Tree6  496,1490,Tree7  1484,2163,Tree8  2743,2655,Tree1
  4365,209,Tree2  265,779,Tree3  1795,1658,Tree4  3804,2396,Tree5  286,42,Tree6  1368,558,Tree7
  2446,1283,Tree8  4772,2316,Tree1  1216,2987,Tree2  2294,441,Tree3  3673,1056,Tree4  1115,2322,Tree5
  911,165,Tree6  2279,2775,Tree7  3372,1997,Tree8  4439,1533,Tree1  323,954,Tree2  1421,447,Tree3
  1189,1381,Tree4  2203,660,Tree5  3481,50,Tree6  4850,2386,Tree7  913,1977,Tree8  1536,1982,Tree1
  2328,1403,Tree2  3426,896,Tree3  4488,161,Tree4  588,2978,Tree5  2208,2047,Tree6  2976,1457,Tree7
  3828,1116,Tree8  4530,588,Tree1  2790,2707,Tree2
`);

// oxfmt-ignore
export const islandPlots: Record<string, IslandPlot> = {
  '0': {block: [718, 436], block_type: '4_4', show_lock: [1, 2, 3, 4, 5, 6, 7, 8, 9, 10, 11, 12]},
  '1': {block: [311, 564], lock: [378, 598], block_type: '2_2', show_lock: [14, 15, 37, 38], tree_1: [[651, 683], [364, 689]], tree_2: [[568, 576], [629, 693]]},
  '2': {block: [531, 436], lock: [598, 471], block_type: '2_2', show_lock: [15, 16], bridge_1: [811, 595], tree_1: [[632, 471], [651, 602]], tree_2: [[650, 457]], tree_3: [[881, 544], [854, 560]]},
  '3': {block: [702, 337], lock: [768, 372], block_type: '2_2', show_lock: [16, 17], bridge_1: [981, 497], tree_1: [[1043, 457]], tree_3: [[924, 337]]},
  '4': {block: [919, 206], lock: [988, 243], block_type: '2_2', show_lock: [18, 20, 21], tree_1: [[1267, 322], [1147, 213], [971, 333]]},
  '5': {block: [1130, 331], lock: [1200, 368], block_type: '2_2', show_lock: [21, 22], bridge_2: [1192, 489], tree_3: [[1364, 337], [1234, 360]]},
  '6': {block: [1302, 431], lock: [1370, 467], block_type: '2_2', show_lock: [23, 24], bridge_2: [1364, 589], tree_1: [[1353, 557]], tree_2: [[1631, 555]], tree_3: [[1568, 456]]},
  '7': {block: [1529, 562], lock: [1598, 598], block_type: '2_2', show_lock: [24, 25, 26, 27], tree_1: [[1869, 681]], tree_2: [[1851, 690]], tree_3: [[1668, 734], [1628, 594]]},
  '8': {block: [1312, 690], lock: [1379, 725], block_type: '2_2', show_lock: [28, 29], bridge_3: [1374, 718], tree_1: [[1513, 681]], tree_2: [[1643, 814]], tree_3: [[1428, 710]]},
  '9': {block: [1141, 789], lock: [1209, 825], block_type: '2_2', show_lock: [29, 30], bridge_3: [1202, 818], tree_1: [[1490, 901]], tree_2: [[1460, 917]], tree_3: [[1257, 951]]},
  '10': {block: [921, 917], lock: [989, 955], block_type: '2_2', show_lock: [31, 32, 33, 34], tree_1: [[1043, 1088]], tree_2: [[1050, 935], [1260, 1035]]},
  '11': {block: [695, 784], lock: [763, 821], block_type: '2_2', show_lock: [35], bridge_4: [975, 812], tree_1: [[1043, 898]], tree_2: [[940, 791]], tree_3: [[811, 946], [1007, 913]]},
  '12': {block: [524, 685], lock: [593, 721], block_type: '2_2', show_lock: [36, 37], bridge_4: [805, 714], tree_1: [[764, 699]], tree_2: [[650, 846]], tree_3: [[831, 734], [624, 715]]},
  '13': {block: [7, 604], lock: [54, 614], block_type: '1', show_lock: [14, 38], tree_1: [[83, 633]], tree_3: [[80, 690]]},
  '14': {block: [155, 485], lock: [177, 511], block_type: '1_2', show_lock: [1, 13, 15], tree_2: [[388, 579], [330, 484], [202, 614]], tree_3: [[180, 605]]},
  '15': {block: [329, 417], lock: [378, 428], block_type: '1', show_lock: [1, 2, 14, 16], tree_2: [[410, 499]]},
  '16': {block: [477, 296], lock: [497, 322], block_type: '1_2', show_lock: [2, 3, 15, 17], tree_1: [[647, 302]], tree_2: [[710, 389], [521, 423]]},
  '17': {block: [651, 228], lock: [699, 238], block_type: '1', show_lock: [3, 16, 18], tree_2: [[734, 310]]},
  '18': {block: [798, 108], lock: [819, 134], block_type: '1_2', show_lock: [4, 17, 19], tree_1: [[837, 242]], tree_2: [[1064, 185], [834, 230]], tree_3: [[963, 110]]},
  '19': {block: [949, 26], lock: [996, 38], block_type: '1', show_lock: [18, 20], tree_2: [[1034, 110]]},
  '20': {block: [1067, 93], lock: [1116, 105], block_type: '1', show_lock: [4, 19, 21], tree_2: [[1227, 95]]},
  '21': {block: [1199, 165], lock: [1237, 185], block_type: '2_1', show_lock: [4, 5, 20, 22], tree_1: [[1337, 168]], tree_2: [[1417, 204], [1357, 167], [1237, 226]], tree_3: [[1394, 197]]},
  '22': {block: [1388, 277], lock: [1436, 287], block_type: '1', show_lock: [5, 21, 23], tree_2: [[1557, 284]], tree_3: [[1467, 364]]},
  '23': {block: [1506, 343], lock: [1552, 353], block_type: '1', show_lock: [6, 22, 24], tree_1: [[1667, 356]]},
  '24': {block: [1638, 416], lock: [1676, 436], block_type: '2_1', show_lock: [6, 7, 23, 25], tree_1: [[1779, 419]], tree_2: [[1872, 464], [1671, 474]], tree_3: [[1787, 550], [1827, 444]]},
  '25': {block: [1828, 528], lock: [1876, 539], block_type: '1', show_lock: [7, 24, 26], tree_2: [[1912, 611]]},
  '26': {block: [1888, 598], lock: [1910, 624], block_type: '1_2', show_lock: [7, 25, 27], tree_1: [[2139, 685], [2059, 605]], tree_2: [[2161, 670]], tree_3: [[1927, 729]]},
  '27': {block: [1740, 718], lock: [1787, 729], block_type: '1', show_lock: [7, 26, 28], tree_2: [[1827, 804]]},
  '28': {block: [1622, 789], lock: [1670, 801], block_type: '1', show_lock: [8, 27, 29]},
  '29': {block: [1447, 858], lock: [1467, 884], block_type: '1_2', show_lock: [8, 9, 28, 30], tree_1: [[1700, 941]], tree_2: [[1490, 984], [1620, 857]]},
  '30': {block: [1300, 976], lock: [1347, 988], block_type: '1', show_lock: [9, 29, 31]},
  '31': {block: [1181, 1048], lock: [1229, 1061], block_type: '1', show_lock: [10, 30, 32], tree_3: [[1257, 1134]]},
  '32': {block: [1027, 1130], lock: [1048, 1156], block_type: '1_2', show_lock: [10, 31, 33], wharf_2: [1139, 1142], tree_1: [[1265, 1226]], tree_2: [[1060, 1252], [1280, 1212]]},
  '33': {block: [883, 1107], lock: [930, 1120], block_type: '1', show_lock: [10, 32, 34], tree_1: [[964, 1199]]},
  '34': {block: [765, 1040], lock: [813, 1052], block_type: '1', show_lock: [10, 33, 35], tree_2: [[856, 1129]]},
  '35': {block: [575, 927], lock: [611, 948], block_type: '2_1', show_lock: [11, 34, 36], tree_1: [[764, 959]], tree_2: [[612, 988], [820, 981]]},
  '36': {block: [444, 855], lock: [492, 867], block_type: '1', show_lock: [12, 35, 37], tree_3: [[524, 944]]},
  '37': {block: [256, 742], lock: [292, 763], block_type: '2_1', show_lock: [1, 12, 36, 38], wharf_1: [265, 831], tree_1: [[461, 783], [391, 742], [309, 822]], tree_3: [[316, 824]]},
  '38': {block: [124, 670], lock: [171, 683], block_type: '1', show_lock: [1, 13, 37], tree_1: [[276, 679]]},
  '0_0': {hotel: [964, 428]},
  '2_3': {block: [532, 327], block_type: '2_4'},
  '5_6': {block: [1112, 329], block_type: '4_2'},
  '8_9': {block: [1142, 680], block_type: '2_4'},
  '11_12': {block: [505, 683], block_type: '4_2'},
};
