// Public buildings and their directors. Those of the rivals follow from their place until something happens to them.
import type { LandBuilding, PublicBuilding, Staff } from '../../data/schema/messages.d.ts';
import { company, type Land } from '../company.ts';
import { type Dice, diceFor, type Player, refuse, type Row, table, when } from '../kit/index.ts';
import { chance } from '../land/district.ts';
import { type Block, houseOn, isPublic, type Place } from '../land/ground.ts';
import { drawsPeople } from '../land/surroundings.ts';
import { employAt, makeStaff, postOf, someSkills, staffIn, StaffPostKind, type Traits } from '../staff/roster.ts';

type Post = Row<'BuildingPublicDirector'>;
type House = Readonly<LandBuilding>;

export const publicRow = (type: number): Row<'BuildingPublic'> =>
  table('BuildingPublic').find(({ PublicType }) => PublicType === type) ?? refuse('refused.noBuilding');

export const postsOf = (type: number): Post[] =>
  table('BuildingPublicDirector').filter(({ PublicType }) => PublicType === type);

export const positionOf = ({ Director }: Post): number => postOf(StaffPostKind.Director, Director);

export const publicOf = (owner: Player, id: number): PublicBuilding | undefined =>
  company(owner).publics.find(({ public_id }) => public_id === id);

export const ownPublic = (player: Player, id: number): PublicBuilding =>
  publicOf(player, id) ?? refuse('refused.noBuilding');

export const workplaceOf = ({ public_id, building_type }: PublicBuilding) => ({
  building_id: public_id,
  building_type,
});

/** The public building on a block, if that is what stands there. */
export function publicOn(block: Block | null): House | undefined {
  const house = block && houseOn(block);
  return house && isPublic(house.building_type) ? house : undefined;
}

/** Somebody who just fits the post. */
export const traitsFor = (post: Post): Traits => ({
  level: post.DirectorLevel,
  stars: post.DirectorStar,
  skills: post.DirectorSkill,
  skillLevel: post.DirectorSkillLevel,
  exp: post.NeedExp,
  ability: post.NeedAbility,
  loyalty: post.NeedLoyalty,
});

/** The same with a few skills of his own. */
function veteranFor(post: Post, dice: Dice): Traits {
  const skills = [...String(post.DirectorSkill).split('|').map(Number), ...someSkills(dice, dice.between(1, 3))];
  return { ...traitsFor(post), skills, savvy: dice.between(2, 4) };
}

/** The record of a building that has just come to a block. */
export function blankPublic(
  { map_type, server_id, x, y }: Place & { server_id: number },
  house: House,
  now: number,
): PublicBuilding {
  const { building_id: public_id, building_type, level, scale_size } = house;
  const max_director_num = postsOf(building_type).filter((post) => post.AddDirectorNeedSilver <= 0).length;
  return {
    public_id,
    building_type,
    level,
    scale_size,
    map_type,
    server_id,
    x,
    y,
    create_time: now,
    max_director_num,
    director_num: 0,
    is_associated: false,
  };
}

/** Opens and fills the first so many posts. */
export function staffPublic(owner: Player, building: PublicBuilding, directors: number, dice: Dice): void {
  building.max_director_num = Math.max(building.max_director_num, directors);
  for (const post of postsOf(building.building_type).slice(0, directors)) {
    employAt(owner, positionOf(post), veteranFor(post, dice), { at: workplaceOf(building), dice });
  }
}

// ── The rivals' ────────────────────────────────────────────────────────────────────────────────────────────────────

const usualDirectors = ({ building_id }: House): number => (chance(building_id, 0, 1) < 0.6 ? 1 : 2);
const directorDice = ({ building_id }: House): Dice => diceFor('rival-directors', building_id);

/** The record of a building, to be looked at. */
export function recordOf(owner: Player, block: Block, house: House): PublicBuilding {
  const stored = block.land && publicOf(owner, house.building_id);
  if (stored) return stored;
  const directors = block.land ? 0 : usualDirectors(house);
  return { ...blankPublic(block, house, owner.role.create_time), max_director_num: directors, director_num: directors };
}

export function directorsOf(owner: Player, block: Block, house: House): Staff[] {
  if (block.land) return staffIn(owner, house.building_id);
  const dice = directorDice(house);
  return postsOf(house.building_type)
    .slice(0, usualDirectors(house))
    .map((post) => ({ ...makeStaff(owner, veteranFor(post, dice), dice), position: positionOf(post) }));
}

/** Gives the house on this land its record. */
export function register(owner: Player, land: Land, house: House): PublicBuilding {
  const { publics } = company(owner);
  publics.push(blankPublic(land, house, owner.seconds));
  return publics.at(-1)!;
}

when('landKept', (owner, { land }) => {
  const house = houseOn(land);
  if (!house || !isPublic(house.building_type)) return;
  staffPublic(owner, register(owner, land, house), usualDirectors(house), directorDice(house));
});

// ── What directors and partners add ────────────────────────────────────────────────────────────────────────────────

/** The people whom these add to a building's own on each block in its reach, where only whole ones come. */
function addedPeople({ building_type, director_num, is_associated }: PublicBuilding, rounded = Math.floor): number {
  const { PopulationPerLand, Group } = publicRow(building_type);
  const group = is_associated ? table('BuildingPublicGroup').find(({ GroupId }) => GroupId === Group) : undefined;
  const share = (people: number, perMille = 0): number => rounded((people * perMille) / 1000);
  return postsOf(building_type)
    .slice(0, director_num)
    .reduce(
      (sum, { DirectorAddPopulationPerLand: people }) => sum + people + share(people, group?.DirectorAddition),
      share(PopulationPerLand, group?.PublicAddition),
    );
}

drawsPeople(({ owner, block, building }) => addedPeople(recordOf(owner, block, building)));

/** The people whom a company's public buildings draw to all blocks together, as its own list of them counts. */
export const trafficOf = (owner: Player): number =>
  Math.round(
    company(owner).publics.reduce((sum, building) => {
      const { PopulationPerLand, RadiationSize } = publicRow(building.building_type);
      return sum + (PopulationPerLand + addedPeople(building, Number)) * RadiationSize ** 2;
    }, 0),
  );
