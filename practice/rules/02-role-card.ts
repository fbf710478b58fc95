import { carport, heldCars } from '../cars/carport.ts';
import { membership } from '../clan/membership.ts';
import { company, TOWN } from '../company.ts';
import { marketValue } from '../company/holders.ts';
import {
  addsToRole,
  corner,
  incomeOf,
  MoneyEvent,
  on,
  pay,
  rankOf,
  refuse,
  roleInfo,
  settingIn,
} from '../kit/index.ts';
import { shownCard } from '../role/privilege.ts';
import { guestBook, hasVisited } from '../role/guests.ts';

const HEADS = 6;
const SAME_HEAD = 119118;

on('GReqScanRole', ({ rid }, player, world) => {
  const other = world.playerOf(Number(rid)) ?? refuse('refused.noSuchCompany');
  const { nick, head, company_level, honor, hanger_id } = roleInfo(other);
  const income = incomeOf(other);
  const { staff, lands, shops } = company(other);
  const { clan_id, clan_name, position } = membership(other);
  const inTown = shops.filter(({ map_type }) => map_type === TOWN);
  return {
    role_card: {
      rid,
      nick,
      head,
      company_level,
      honor,
      hanger_id,
      precious_card: shownCard(other),
      income,
      clan_id,
      clan_name,
      clan_position: position,
      staffNum: staff.length,
      land_count: lands.length,
      company_value: Math.floor(marketValue(other)),
      run_rank: rankOf(other, ({ role }) => role.company_level),
      dream_yes_income: inTown.reduce((sum, shop) => sum + shop.expected_income, 0),
      visit_count: guestBook(other).count,
      is_visit: hasVisited(player, other),
      carport_level: carport(other).level,
      role_cars: heldCars(other),
    },
  };
});

const headChanges = corner('head-changes', () => ({ head_count: 0 }));

addsToRole((player) => ({ role_detail: headChanges(player) }));

const setting = (key: string): number => settingIn('RoleSystem', key);

on('GReqChangeRoleHead', ({ head_id }, player) => {
  if (!(head_id >= 1 && head_id <= HEADS)) refuse('refused.noSuchHead');
  if (head_id === player.role.head) refuse(SAME_HEAD);
  if (headChanges(player).head_count++ >= setting('Icon_Change_Free_Times'))
    pay(player, { gold: setting('Icon_Change_Need_Gold') }, MoneyEvent.ChangeHead);
  player.role.head = head_id;
});
