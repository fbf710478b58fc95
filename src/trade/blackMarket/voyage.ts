// The words and sums of a smuggling voyage. The practice server reckons with the same ones.

export const CREW_SLOTS: readonly number[] = [1, 2, 3, 4, 5, 6];

/** The `trade_status` of a voyage. */
export const VoyageLeg = { Home: 0, Out: 1, Back: 2 } as const;

/** The entries of the ship's log. The server tells of those up to `loot`; the client makes up the others. */
export enum EventType {
  error = 0,
  lucky = 1,
  nolucky = 2,
  pirate = 3,
  assist = 4,
  loot = 5,
  start = 14,
  normal = 15,
  fill = 16,
  end = 17,
  ret = 18,
}

/** The `result` of a meeting with pirates. */
export const PirateResult = { Won: 1, Dumped: 2, Lost: 3, Escaped: 4 } as const;
export const PirateOrders = { Run: 0, Fight: 1 } as const;
/** What a fight in the log was, for asking its replay. */
export const FightKind = { Pirates: 1, Robbery: 2 } as const;

/** In the order of the tables' columns, and of the parts that raise them. */
export const BOAT_ATTRIBUTES = ['Speed', 'Capacity', 'Voyage', 'StaffAddition', 'Lucky'] as const;
export type Attribute = (typeof BOAT_ATTRIBUTES)[number];
/** Speed is per hour, the staff addition per mille. */
export type BoatAttributes = Record<Attribute, number>;

export const attributesBy = (valueOf: (name: Attribute) => number): BoatAttributes =>
  Object.fromEntries(BOAT_ATTRIBUTES.map((name) => [name, valueOf(name)])) as BoatAttributes;

export const sumAttributes = (rows: readonly (BoatAttributes | undefined)[]): BoatAttributes =>
  attributesBy((name) => rows.reduce((sum, row) => sum + (row?.[name] ?? 0), 0));

/** The item that raises a part. */
export const chipOf = (partId: number): number => 9410 + partId;

interface Course {
  Distance: number;
  CoinAddition: number;
}

/** What a full hold should fetch; the secretary's bonus is per mille. */
export const coinsFor = (capacity: number, unitCoin: number, course: Course, bonus = 0): number =>
  Math.ceil((capacity / 10000) * unitCoin * course.Distance * (1 + course.CoinAddition / 1000) * (1 + bonus / 1000));

export const secondsFor = (distance: number, speed: number): number => distance / (speed / 3600);

/** The gold that ends so many seconds of rest. */
export const goldToSkip = (seconds: number, secondsPerGold: number): number => Math.ceil(seconds / secondsPerGold);
