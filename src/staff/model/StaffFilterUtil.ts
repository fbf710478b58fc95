/*
 * Builds the order and filter rows for lists of staff and later tests and sorts records by what
 * was chosen in them. `ORDERS` and `FILTERS` drive both halves: a table key is also the row's key,
 * the key looked up in the choice, and part of the row's text. `preset` turns the tables into
 * rows, `startingOn` sets which entry is chosen at first, and `arrange` takes the resulting choice
 * and runs `onCanFilter` and then `getSortsData` on it. Throughout, the value 0 stands for no
 * choice, so a real value must not be 0.
 */
import { Config } from '../../core/tables/Config.ts';
import { text } from '../../core/words.ts';
import { lumo } from '../../lumo.ts';
import type { TagEntry } from '../../ui/filter/SelectTag.ts';
import type { OrganizeRow } from '../../ui/filter/UIOrganizeHelper.ts';
import { ArraySort } from '../../ui/sharedEnums.ts';
import { ConfigStaffLevel } from './ConfigStaffLevel.ts';
import { staffSkillIds } from './formulas.ts';
import { departmentOfPost, isInTeam, isSupervisor, kindOfPost, StaffPost, StaffPostKind } from './posts.ts';
import type { StaffModel } from './StaffModel.ts';
import { StaffUtil } from './StaffUtil.ts';

/** The values of the filter `position`. */
export enum StaffPositionFilter {
  All = 0,
  Idle = 1,
  Keeper = 2,
  Supervisor = 3,
  Clerk = 4,
  Department = 5,
  Director = 6,
  Team = 7,
  Shop = 9,
}

export interface StaffPreset {
  order: OrganizeRow[];
  filter: OrganizeRow[];
}

/** What `UIOrganizeHelper.getCurrentFilterData` gives. */
export interface StaffFilterChoice {
  order?: Record<string, Pick<TagEntry, 'value' | 'sort'> | null | undefined>;
  filter?: Record<string, Pick<TagEntry, 'value'> | null | undefined>;
}

/** Entry values by key, as a notification brings them. */
export interface StaffFilterWish {
  /**
   * For an order the value is the sort direction, because `orderRow` gives each entry the same
   * number as `value` and `sort`.
   */
  order?: Partial<Record<OrderKey, number>>;
  filter?: Partial<Record<FilterKey, number>>;
}

/** Each order's key and the field by which it sorts; the earlier one decides first. */
const ORDERS = {
  level: 'level',
  star: 'stars',
  skill: 'skill_score',
  comp: 'savvy',
  salary: 'salary',
  loyal: 'loyalty_ratio',
} as const;

type OrderKey = keyof typeof ORDERS;
type FilterKey = keyof typeof FILTERS;

/**
 * The keys serve twice: as the values the filter offers and as the tests behind them. Number-like
 * keys are listed in ascending order, so the entries run from `Idle` 1 to `Shop` 9 however the
 * lines are arranged.
 */
const POSITIONS: Record<number, (position: number) => boolean> = {
  [StaffPositionFilter.Idle]: (position) => position === StaffPost.IDLE,
  [StaffPositionFilter.Keeper]: (position) => position === StaffPost.KEEPER,
  [StaffPositionFilter.Supervisor]: isSupervisor,
  [StaffPositionFilter.Clerk]: (position) => position === StaffPost.CLERK,
  [StaffPositionFilter.Department]: (position) => kindOfPost(position) === StaffPostKind.Department,
  [StaffPositionFilter.Director]: (position) => kindOfPost(position) === StaffPostKind.Director,
  [StaffPositionFilter.Team]: isInTeam,
  [StaffPositionFilter.Shop]: (position) => kindOfPost(position) === StaffPostKind.Shop,
};

interface Filter {
  /** Besides 0, which lets everybody pass. */
  values(): readonly number[];
  /** Without it, the text `staff.filter.<key>.<value>`. */
  title?(value: number): string;
  /**
   * Called with a value other than 0, since `onCanFilter` deals with 0 itself.
   */
  passes(staff: StaffModel, value: number): boolean;
}

/**
 * Added to a shop's `map_type` to get the number of its text: `map_type` 2 gives 500102.
 */
const MAP_NAMES = 500100;
/**
 * "No" is 1 and not 0, because 0 already means that nothing is chosen.
 */
const [NO, YES] = [1, 2];
/**
 * Counts from 1, leaving 0 free for the entry without a choice: `upTo(5)` gives 1, 2, 3, 4, 5.
 */
const upTo = (last: number): number[] => Array.from({ length: last }, (_, n) => n + 1);
/**
 * Passes when the test's outcome agrees with the answer chosen. With a `loyalty_ratio` of 0.4 the
 * loyalty test gives false; for `NO` the comparison is false === false, so he passes, and for
 * `YES` he does not.
 */
const yesOrNo = (test: (staff: StaffModel) => boolean): Filter => ({
  values: () => [NO, YES],
  passes: (staff, value) => test(staff) === (value === YES),
});

/**
 * The order of the keys is the order of the rows, and `departmentFilterData` relies on `position`
 * being first. `satisfies` checks each entry but keeps the exact keys, from which `FilterKey` is
 * made.
 */
const FILTERS = {
  position: {
    values: () => Object.keys(POSITIONS).map(Number),
    // A value without a test in `POSITIONS` lets everybody pass.
    passes: ({ position }, value) => POSITIONS[value]?.(position) ?? true,
  },
  hobby: {
    values: () => Object.values(Config.StaffInterest).map(({ TypeId }) => TypeId),
    title: (value) => StaffUtil.hobbyName(value),
    passes: ({ interest }, value) => interest === value,
  },
  skill: {
    values: () => staffSkillIds,
    title: (value) => StaffUtil.skillName(value),
    passes: ({ skill }, value) => skill.some(({ skill_id }) => skill_id === value),
  },
  savvy: {
    values: () => upTo(5),
    title: (value) => StaffUtil.savvyName(value),
    passes: ({ savvy }, value) => savvy === value,
  },
  stars: {
    values: () => upTo(10),
    title: (value) => text('staff.starCount', value),
    passes: ({ stars }, value) => stars === value,
  },
  loyalty: yesOrNo(({ loyalty_ratio }) => loyalty_ratio >= 0.5),
  area: {
    // Many shops can share a `map_type`, so the set offers each one once. The comparison is needed
    // because a plain `sort` would order numbers as text, 10 before 2.
    values: () =>
      [...new Set(Object.values(lumo.GameData.ShopList).map((shop) => shop.map_type))].sort((a, b) => a - b),
    title: (value) => text(MAP_NAMES + value),
    // The building is looked up as a shop only for posts of the shop kind. If no shop is found,
    // the comparison is with undefined and he passes for no area.
    passes: ({ position, building_id }, value) =>
      kindOfPost(position) === StaffPostKind.Shop && lumo.ShopData.GetShopData(building_id)?.map_type === value,
  },
  upgrade: yesOrNo((staff) => ConfigStaffLevel.canRise(staff)),
  train: yesOrNo((staff) => ConfigStaffLevel.canTrain(staff)),
} satisfies Record<string, Filter>;

const ALL_FILTERS = Object.keys(FILTERS) as FilterKey[];

/** Orders and filters for lists of staff. Each preset is made anew, in the player's language, for `setDatas`. */
export class StaffFilterUtil {
  /** Every order and every filter, none chosen. */
  static get allFilterData(): StaffPreset {
    return preset(ALL_FILTERS);
  }

  /** For filling a post: only those who can be called to one, the idle first. */
  static get departmentFilterData(): StaffPreset {
    const { All, Idle, Keeper, Clerk } = StaffPositionFilter;
    const rows = this.allFilterData;
    // Takes the first row, which is `position` by the order of `FILTERS`. Its data may be replaced
    // because the rows were made for this call alone.
    const [position] = rows.filter;
    position.data = position.data.filter(({ value }) => [All, Idle, Keeper, Clerk].includes(Number(value)));
    // Comes after the narrowing, since an index counts within the row's final data: with the
    // values 0, 1, 2, 4 left, `Idle` is at index 1.
    return this.startingOn(rows, { filter: { position: Idle } });
  }

  static get negoFilterData(): StaffPreset {
    return preset(['savvy', 'hobby', 'skill']);
  }

  /** Moving in. */
  static get filterData1(): StaffPreset {
    return this.negoFilterData;
  }

  /** Moving out. */
  static get filterData3(): StaffPreset {
    return this.negoFilterData;
  }

  /** Makes the entries with these values the ones chosen at first. */
  static startingOn(rows: StaffPreset, wish: StaffFilterWish | null | undefined): StaffPreset {
    // Changes the given rows in place and returns the same object. A key without a wish, or a
    // wished value the row does not offer, leaves that row's index as it was.
    for (const block of ['order', 'filter'] as const) {
      const wished: Record<string, number | undefined> = wish?.[block] ?? {};
      for (const row of rows[block]) {
        const index = row.data.findIndex(({ value }) => value === wished[row.key]);
        if (index >= 0) row.index = index;
      }
    }
    return rows;
  }

  /**
   * All filters must agree. A missing choice, row or value counts as 0, and so does one that is
   * not a number, so such a filter lets him pass.
   */
  static onCanFilter(choice: StaffFilterChoice | null | undefined, staff: StaffModel): boolean {
    return ALL_FILTERS.every((key) => {
      const value = Number(choice?.filter?.[key]?.value ?? 0);
      return !value || FILTERS[key].passes(staff, value);
    });
  }

  static onCanOtherFilter(other: { department?: number } | null | undefined, { position }: StaffModel): boolean {
    // Without a department, or with 0, there is nothing to compare and everybody passes.
    if (!other?.department) return true;
    return kindOfPost(position) === StaffPostKind.Department && departmentOfPost(position) === other.department;
  }

  /** For `SortTools.MoreKeysSorter`; both empty when no order is chosen. */
  static getSortsData(choice: StaffFilterChoice | null | undefined): [keys: (typeof ORDERS)[OrderKey][], ArraySort[]] {
    // Goes through `ORDERS` and not through the choice, so precedence is fixed: with `salary` and
    // `level` both chosen, `level` comes first whichever the player touched last. An entry with
    // `sort` 0 drops out here.
    const chosen = (Object.keys(ORDERS) as OrderKey[]).filter((key) => choice?.order?.[key]?.sort);
    // The two arrays run in parallel: the direction at an index belongs to the field at the same
    // index.
    return [chosen.map((key) => ORDERS[key]), chosen.map((key) => Number(choice?.order?.[key]?.sort))];
  }

  /** Those who pass, in the chosen order; where that leaves a tie, in the order they came in. */
  static arrange<Record extends StaffModel>(records: readonly Record[], choice: StaffFilterChoice | null): Record[] {
    // `filter` makes a new array, so sorting it leaves the caller's list in its own order.
    const passed = records.filter((record) => this.onCanFilter(choice, record));
    lumo.SortTools.MoreKeysSorter(passed, ...this.getSortsData(choice));
    return passed;
  }
}

function preset(filters: readonly FilterKey[]): StaffPreset {
  return { order: Object.keys(ORDERS).map(orderRow), filter: filters.map(filterRow) };
}

function orderRow(key: string): OrganizeRow {
  const title = text(`staff.order.${key}`);
  // The three entries share a title and differ in direction. `value` repeats `sort` so that
  // `startingOn` can find an entry by value, as it does for filters.
  return { key, index: 0, data: [0, ArraySort.UPPER, ArraySort.LOWER].map((sort) => ({ title, value: sort, sort })) };
}

function filterRow(key: FilterKey): OrganizeRow {
  const filter: Filter = FILTERS[key];
  // The value 0 never reaches the filter's own `title`; it takes the fixed text instead, for
  // example `staff.filter.hobby.0`.
  const entry = (value: number): TagEntry => ({
    value,
    title: value && filter.title ? filter.title(value) : text(`staff.filter.${key}.${value}`),
  });
  return { key, index: 0, data: [0, ...filter.values()].map(entry) };
}
