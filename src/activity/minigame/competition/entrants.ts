// What the competition's staff are made of. The practice server makes them the same way.

/** All are alike, and as good as staff can be. */
export const entrantTraits = {
  stars: 10,
  level: 20,
  savvy: 4,
  loyalty: 10000,
  ability: 10000,
  exp: 10000,
  status: 1,
  skill_score: 20000,
  score: 10200,
};

const SKILL_LEVEL = 10;

/** Ten skills of each of both trades. */
export const entrantSkills = [200, 100].flatMap((base) =>
  Array.from({ length: 10 }, (_, n) => ({ skill_id: base + n + 1, level: SKILL_LEVEL })),
);

/** The kinds of building that a competition knows its staff's workplaces by. */
export const workplaceKind = { none: 0, shop: 1, public: 2 } as const;
