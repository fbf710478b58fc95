import type { Shop, Staff } from '../../data/schema/messages.d.ts';
import { company } from '../company.ts';
import { ISLAND } from '../islands/islands.ts';
import { share, table, type World } from '../kit/index.ts';
import { shopShare } from '../shop/share.ts';

/** Post codes: the keeper of a shop, a clerk, and a post of a department. */
const KEEPER = 200001;
const CLERK = 200999;
const departmentPost = (department: number, slot: number): number => 100000 + 1000 * department + slot;

/** A keeper and two clerks in each shop on the mainland, a head for each department, and a few without a post. */
export const staffShare = share('staff', [shopShare], (player) => {
  const { shops, departments, staff } = company(player);
  const { world } = player;
  for (const shop of shops.filter(({ map_type }) => map_type !== ISLAND)) {
    for (const post of [KEEPER, CLERK, CLERK]) staff.push(hire(world, post, shop));
    shop.staff_num = 3;
  }
  for (const { department_id } of departments) staff.push(hire(world, departmentPost(department_id, 1)));
  for (let idle = 0; idle < 4; idle++) staff.push(hire(world, 0));
});

function hire(world: World, position: number, shop?: Shop): Staff {
  const faces = table('Staff');
  const id = world.newId();
  const level = 5 + (id % 12);
  return {
    staff_id: id,
    head: Number(faces[id % faces.length].IconId),
    family_name: 1 + (id % 20),
    building_id: shop?.building_id ?? 0,
    building_type: shop?.building_type ?? 0,
    is_manager: position === KEEPER,
    position,
    stars: 1 + (id % 5),
    level,
    savvy: 1 + (id % 4),
    interest: 1 + (id % 6),
    salary: 800 + 150 * level,
    loyalty: 8000,
    ability: 60 * level,
    exp: 100 * level,
    status: 1,
    point: 0,
    skill_score: 0,
    score: 120 * level,
    skills: [],
    upgraded: 0,
    loyalty_ratio: 0,
    card_list: [],
  };
}
