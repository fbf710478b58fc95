import type { Milestone } from '../../data/schema/messages.d.ts';
import { company } from '../company.ts';
import { departmentShare } from '../company/share.ts';
import { corner, HOUR, on, type Player, share, table, when } from '../kit/index.ts';
import { standing } from '../role/standing.ts';

enum Kind {
  Founded = 101,
  Level,
  Department,
  NewDistrict,
  ManyBlocks,
  Honour,
  FirstDividend,
}

/** The newest first. */
export const history = corner('history', () => ({ list: [] as Milestone[] }));

function record(player: Player, type: Kind, values: (string | number)[], then = {}): void {
  const [value_one = '', value_two = ''] = values.map(String);
  const now = { level: player.role.company_level, happen_time: player.seconds };
  history(player).list.unshift({ type, value_one, value_two, ...now, ...then });
}

on('GReqPhylogeny', (_, player) => history(player));

when('founded', (player) => record(player, Kind.Founded, [player.role.nick]));
when('companyLevel', (player, { level }) => record(player, Kind.Level, [level]));
when('departmentLevel', (player, { type, level }) => record(player, Kind.Department, [type, level]));
when('roleHonor', (player) => record(player, Kind.Honour, [standing(player).honor]));

when('dividend', (player, { cash }) => {
  if (!history(player).list.some(({ type }) => type === Kind.FirstDividend)) record(player, Kind.FirstDividend, [cash]);
});

when('land', (player, { place: { map_type } }) => {
  const held = company(player).lands.filter((land) => land.map_type === map_type).length;
  const step = table('CompanyPhylogeny').find(({ Type }) => Type === Kind.ManyBlocks)!.ConditionValue;
  if (held === 1) record(player, Kind.NewDistrict, [map_type]);
  else if (held && held % step === 0) record(player, Kind.ManyBlocks, [held, map_type]);
});

/** The levels are spread over the company's life, and the departments reached theirs with the last of them. */
export const historyShare = share('history', [departmentShare], (player, { kind, level: top }) => {
  if (kind === 'rival') return;
  const { create_time, nick } = player.role;
  const reached = (level: number, hoursLater = 0) => ({
    level,
    happen_time:
      create_time + Math.floor((player.seconds - create_time) * ((level - 1) / top) ** 2) + hoursLater * HOUR,
  });
  record(player, Kind.Founded, [nick], reached(1));
  record(player, Kind.NewDistrict, [1], reached(1, 1));
  for (let level = 2; level <= top; level++) record(player, Kind.Level, [level], reached(level));
  record(player, Kind.FirstDividend, [20_000], reached(5, 1));
  for (const { department_id: type, level } of company(player).departments) {
    record(player, Kind.Department, [type, level], reached(top - (type % 4), type / 4));
  }
});
