// The code of a post: kind × 100000 + department × 1000 + slot. The practice server reads it the same way.

export enum StaffPostKind {
  Idle,
  Department,
  Shop,
  Director,
  Contest,
  Crew,
  Hotel,
}

/** The posts that have a name of their own. Between keeper and clerk lie the supervisors. */
export const StaffPost = { IDLE: 0, KEEPER: 200001, CLERK: 200999 } as const;

export const postOf = (kind: StaffPostKind, slot: number, department = 0): number =>
  100000 * kind + 1000 * department + slot;

export const kindOfPost = (position: number): StaffPostKind => Math.floor(position / 100000) % 100;
export const departmentOfPost = (position: number): number => Math.floor(position / 1000) % 100;
export const slotOfPost = (position: number): number => position % 1000;

/** Keeper and clerks: those whom a shop's `staff_num` and its limit count. */
export const isOnShopFloor = (position: number): boolean =>
  position === StaffPost.KEEPER || position === StaffPost.CLERK;

export const isSupervisor = (position: number): boolean =>
  kindOfPost(position) === StaffPostKind.Shop && !isOnShopFloor(position);

export const isInTeam = (position: number): boolean => kindOfPost(position) >= StaffPostKind.Contest;

export const isInBuilding = (position: number): boolean =>
  kindOfPost(position) === StaffPostKind.Shop || kindOfPost(position) === StaffPostKind.Director;
