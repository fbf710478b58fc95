import type { Department, LandBuilding, LandOwner, PublicBuilding, Shop, Staff } from '../data/schema/messages.d.ts';
import { clanOf } from './clan/membership.ts';
import { corner, type Player, rankOf } from './kit/index.ts';
import type { Account } from './world.ts';

export interface Land {
  map_type: number;
  server_id: number;
  x: number;
  y: number;
  /** One that takes a whole plot is listed on each of its blocks. */
  buildings: LandBuilding[];
  /** 2 when it was taken by a forced buy. */
  state?: number;
  /** Cash that the owner has put into it. */
  capital?: number;
  /** When it is taken back, should nothing stand on it then. */
  empty_time?: number;
  /** Until then nobody can force its sale. */
  protect_time?: number;
}

export const TOWN = 1;
/** The town's blocks that lie open to a new company, as column and row. */
const FIRST_BLOCKS = [
  [3, 4],
  [4, 4],
  [3, 5],
  [4, 5],
  [5, 4],
  [6, 4],
  [5, 5],
  [6, 5],
  // The tutorial leads to the blocks around (2, 6).
  [1, 5],
  [1, 6],
  [1, 7],
  [2, 5],
  [2, 6],
  [2, 7],
  [3, 6],
  [3, 7],
];
const DEPARTMENTS = 8;

const department = (id: number, level: number): Department => ({
  department_id: id,
  level,
  operation_num: 0,
  ymd: 0,
  operation_time: 0,
  last_operation_time: 0,
  cd_event: 0,
});

/** What a company owns: several modules read and change it. */
export const company = corner('company', () => ({
  /** The departments in the order of their ids, on which the client relies. */
  departments: Array.from({ length: DEPARTMENTS }, (_, n) => department(n + 1, 1)),
  lands: [] as Land[],
  /** Blocks of the own town that are unlocked, bought or not. */
  openBlocks: FIRST_BLOCKS,
  shops: [] as Shop[],
  publics: [] as PublicBuilding[],
  staff: [] as Staff[],
}));

/** A company's place among all, by its level. */
export const companyRank = (player: Player): number => rankOf(player, ({ role }) => role.company_level);

/** A company as it is named on its land. */
export function ownerOf(owner: Pick<Account, 'role' | 'corners'>): LandOwner {
  const { rid, nick, head, company_level } = owner.role;
  return { rid, nick, head, company_level, ...clanOf(owner) };
}
