// What a post's id says: 1000 × tree + 100 × group + level. The practice server reads it the same way.

const ENTRY_LEVEL = 1;
export const TOP_LEVEL = 3;
export const GROUPS: readonly number[] = [1, 2, 3, 4];

export const treeOf = (post: number): number => Math.floor(post / 1000);
/** 0 for a president. */
export const groupOf = (post: number): number => Math.floor((post % 1000) / 100);
/** 0 for a president. */
export const levelOf = (post: number): number => post % 100;

export const presidentOf = (tree: number): number => tree * 1000;
export const isPresident = (post: number): boolean => post > 0 && levelOf(post) === 0;
export const isEntryPost = (post: number): boolean => levelOf(post) === ENTRY_LEVEL;
export const entryPostsOf = (tree: number): number[] => GROUPS.map((group) => tree * 1000 + group * 100 + ENTRY_LEVEL);

/** The next step of a career; 0 above a president. */
export function postAbove(post: number): number {
  if (isPresident(post)) return 0;
  return levelOf(post) === TOP_LEVEL ? presidentOf(treeOf(post)) : post + 1;
}

/** From 0 for no post to 4 for a president. */
export const rankOfPost = (post: number): number => (isPresident(post) ? TOP_LEVEL + 1 : post % 10);

/** A table's cell: "#", one post, or several between bars. */
export type Requirement = number | string;

export const needsNoPost = (requirement: Requirement): boolean => String(requirement).startsWith('#');
export const listsPost = (requirement: Requirement, post: number): boolean =>
  String(requirement).split('|').map(Number).includes(post);
