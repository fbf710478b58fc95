/*
 * Lets players gather matches, light lanterns with them in a fixed order and take the goods of
 * each lit one. Matches come with each new day and from work in the shops, and lighting spends
 * them. `lit` is a plain count, so a lantern is lit when its number is no higher than that;
 * `taken` holds the numbers already rewarded.
 */
import { ActivityTyps } from '../../src/core/shared/activityTypes.ts';
import { runs } from '../activity/timetable.ts';
import { asRewards, daily, give, type Goods, kindOf, MoneyEvent, on, type Player, refuse, when } from '../kit/index.ts';

/** The matches that each takes, and what it gives. */
const LANTERNS: readonly { needs: number; goods: Goods }[] = [
  { needs: 3, goods: { silver: 80, item: [{ id: 9055, num: 1 }] } },
  { needs: 5, goods: { silver: 150, item: [{ id: 9064, num: 1 }] } },
  { needs: 8, goods: { bindingGold: 20, item: [{ id: 9053, num: 2 }] } },
  {
    needs: 12,
    goods: {
      bindingGold: 60,
      item: [
        { id: 9057, num: 2 },
        { id: 9087, num: 1 },
      ],
    },
  },
];
/**
 * Matches given with each day, and the most that work can bring in one.
 */
const [EACH_DAY, AT_WORK] = [4, 6];

/**
 * The status is 0 for an unlit lantern, 1 for a lit one with its goods waiting and 2 once they are
 * taken. With two lit and the first taken, the list reads 2, 1, 0, 0.
 */
const festival = runs(ActivityTyps.LanternFestival, {
  details(player, tell) {
    const { matches, lit, taken } = lanterns(player);
    tell('GResLanternInfo', {
      matches_num: matches,
      lantern_num: lit,
      list: LANTERNS.map(({ needs, goods }, place) => ({
        id: place + 1,
        matches_num: needs,
        rewards: asRewards(goods),
        status: place >= lit ? 0 : taken.includes(place + 1) ? 2 : 1,
      })),
    });
  },
});
export const lanterns = festival.progress(() => ({ matches: EACH_DAY, lit: 0, taken: [] as number[] }));

// ── Where matches come from: every day, and from work in the shops ──

const found = daily('matches', () => ({ count: 0 }));

when('newDay', (player) => {
  if (festival.isOn(player) && kindOf(player) !== 'rival') lanterns(player).matches += EACH_DAY;
});

/**
 * Collecting and restocking share one count, so the limit of six holds for both together.
 */
function findMatch(player: Player): void {
  if (!festival.isOn(player) || kindOf(player) === 'rival' || found(player).count >= AT_WORK) return;
  found(player).count++;
  lanterns(player).matches++;
}

when('takingsCollected', findMatch);
when('shopRestocked', findMatch);

on('GReqLightLantern', ({ id }, player) => {
  festival.require(player);
  const own = lanterns(player);
  // The count of lit lanterns is also the place of the next one. With all four lit there is none,
  // and the answer is status 0. Lighting them all takes 3 + 5 + 8 + 12 = 28 matches.
  const next = LANTERNS.at(own.lit);
  if (!next || id !== own.lit + 1 || own.matches < next.needs) return { status: 0 };
  own.matches -= next.needs;
  own.lit++;
  return { status: 1 };
});

on('GReqRewardLantern', ({ id }, player) => {
  festival.require(player);
  const { lit, taken } = lanterns(player);
  // The bounds also keep `id - 1` within the lanterns, as `lit` never passes their number.
  if (id < 1 || id > lit || taken.includes(id)) refuse('refused.lantern');
  taken.push(id);
  give(player, LANTERNS[id - 1].goods, MoneyEvent.EventReward);
  return {};
});
