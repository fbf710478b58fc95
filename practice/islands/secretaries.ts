/*
 * Keeps the secretaries that a company employs on its island and works out what each of them adds.
 * She holds her level and star as plain numbers; the table rows for them are looked up anew at
 * each call and go to additionOf. The whole list is also added to the role's details.
 */
import type { IslandSecretary } from '../../data/schema/messages.d.ts';
import { additionOf } from '../../src/secretary/islands/formulas.ts';
import { addsToRole, corner, type Player, table } from '../kit/index.ts';

export { DubaiSecretaryType } from '../../src/secretary/islands/formulas.ts';

/** Those who are employed. `exp` is her impression: a running total that no level spends. */
export const suite = corner('island-suite', () => ({ secretaries: [] as IslandSecretary[] }));

export const levelRow = (type: number, level: number) =>
  table('MapDubaiSecretaryLevel').find((row) => row.SecretaryType === type && row.SecretaryLevel === level);

export const starRow = (type: number, star: number) =>
  table('MapDubaiSecretaryStar').find((row) => row.SecretaryType === type && row.SecretaryStar === star);

export const secretaryOf = (player: Player, type: number): IslandSecretary | undefined =>
  suite(player).secretaries.find((one) => one.type === type);

export function secretaryAddition(player: Player, type: number): number {
  const her = secretaryOf(player, type);
  // Whoever is not employed adds 0, so a caller need not ask first.
  return her ? additionOf(type, levelRow(type, her.level), starRow(type, her.star)) : 0;
}

addsToRole((player) => ({ role_detail: { dubai_secretarys: suite(player).secretaries } }));
