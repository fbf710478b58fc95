/*
 * Times how long the schema takes to decode one large staff message, which is built and encoded
 * once and then decoded again and again.
 */
import { joinSchema } from '../../data/schema/join.ts';
import { loadSchema } from '../../src/net/Schema.ts';
import { type Measure, median } from '../support/bench.ts';

const ROWS = 2000;
const ROUNDS = 50;

/** The longest list that a login brings: a full staff list in one message. */
export default async function decode(): Promise<Measure[]> {
  const schema = loadSchema(joinSchema());
  // The staff and building ids are larger than 32 bits can hold, so the decoder has to deal with
  // long integers in every row.
  const staff_list = Array.from({ length: ROWS }, (_, id) => ({
    staff_id: 7_000_000_000 + id,
    head: 100 + (id % 60),
    family_name: id % 100,
    building_id: 9_000_000_000 + id,
    building_type: 1001,
    is_manager: id % 9 === 0,
    position: 200001,
    stars: 5,
    level: 20,
    savvy: 3,
    interest: 2,
    salary: 12000,
    loyalty: 9000,
    ability: 8000,
    exp: 70000,
    status: 1,
    skill_score: 20000,
    score: 10200,
  }));
  const body = schema.encode('GResScanStaff', { staff_list, is_end: true });
  // The median keeps a few slow rounds, such as the first ones before the engine has warmed up,
  // from deciding the figure.
  const times = Array.from({ length: ROUNDS }, () => {
    const start = performance.now();
    schema.decode('GResScanStaff', body);
    return performance.now() - start;
  });
  return [{ name: `decode ${ROWS} staff records`, value: median(times), unit: 'ms', budget: 5 }];
}
