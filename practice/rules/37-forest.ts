/*
 * Lets players plant trees, feed them for gold, water their own or another's, and take rewards as
 * the trees grow. Each request works on the trees in `garden`, keyed by type, and changes them
 * only after its checks. Growth is never spent: a reward only notes its limit in `taken`.
 */
import { garden, grow, growing, kinds, requireForest, setting, takeCharge, waterFor } from '../activity/forest.ts';
import { give, isPartOf, MoneyEvent, on, pay, type Player, refuse } from '../kit/index.ts';
import { wornFrame } from '../role/frames.ts';

on('GReqPlantTreeBuy', ({ type }, player) => {
  requireForest(player);
  const tree = garden(player).trees[type];
  if (!tree || tree.isPlanted) return refuse('refused.forestTree');
  pay(player, { gold: kinds[type].cost }, MoneyEvent.PlantTreeBuy);
  tree.isPlanted = true;
  return {};
});

on('GReqPlantTreeFertilizer', ({ type }, player) => {
  requireForest(player);
  const tree = growing(player, type);
  // Price and growth both rise with the feedings so far. With a base of 10 and a step of 5, the
  // third feeding comes to 10 + 5 × 2 = 20. Both have to be worked out before `fed` goes up.
  const rising = (what: string): number =>
    setting(`Fertilize_Base_${what}`) + setting(`Fertilize_Add_${what}`) * tree.fed;
  pay(player, { gold: rising('Gold') }, MoneyEvent.PlantTreeFertilize);
  grow(tree, type, rising('Growth'));
  tree.fed++;
  return {};
});

/** The watered tree grows, and the chosen one of whoever waters it a little too. */
on('GReqPlantTreeWatering', ({ type, target_rid, target_type }, player, world) => {
  requireForest(player);
  // The owner is looked up first, so that an unknown rid does not use up a charge.
  const owner = world.playerOf(target_rid) ?? refuse('refused.forestTree');
  const charges = takeCharge(player);
  waterFor(player, owner, target_type);
  const own = garden(player).trees[type];
  // Whoever waters a tree of their own gets no extra growth. Without a planted tree of the chosen
  // type the watering still counts, and only the extra is left out.
  if (owner !== player && own?.isPlanted) grow(own, type, setting('Water_Self_Growth'));
  return charges;
});

const treesOf = (owner: Player) => {
  const { rid, nick, head, company_level: level } = owner.role;
  const hanger_id = wornFrame(owner);
  // Object keys are strings, so the type is turned back into a number for the message.
  return Object.entries(garden(owner).trees)
    .filter(([, { isPlanted }]) => isPlanted)
    .map(([type, { growth }]) => ({ rid, nick, head, head_url: 0, hanger_id, level, growth, type: Number(type) }));
};

on('GReqPlantTreeHelpList', ({ name }, player, world) => {
  requireForest(player);
  // The asking player comes first and is left out of the companies, so as not to be listed twice.
  const owners = [player, ...world.companies.filter((one) => one.role.rid !== player.role.rid)];
  return { infos: owners.filter(({ role }) => isPartOf(role.nick, name ?? '')).flatMap(treesOf) };
});

on('GReqPlantTreeReward', ({ type, limit }, player) => {
  requireForest(player);
  const tree = garden(player).trees[type];
  // The limit must be exactly that of a tier: with tiers at 40 and 60, a claim for 50 is refused
  // even at a growth of 55.
  const tier = kinds[type]?.tiers.find(([growth]) => growth === limit);
  if (!tier || tree.growth < limit || tree.taken.includes(limit)) return refuse('refused.forestReward');
  tree.taken.push(limit);
  give(player, tier[1], MoneyEvent.EventReward);
  return {};
});
