import { PIECES } from '../../src/core/shared/itemTypes.ts';
import { bagShare } from '../items/share.ts';
import { corner, give, MoneyEvent, share } from '../kit/index.ts';

/** The rates of composing that gold has raised, per mille, by the building's type. */
export const raisedRates = corner('composing', () => ({ byType: {} as Record<number, number> }));

/** The tycoon has one drawing ready to compose, at a raised rate. */
export const researchShare = share('research', [bagShare], (player, { kind }) => {
  if (kind !== 'tycoon') return;
  give(player, { item: PIECES.map((n) => ({ id: 400 + n, num: 1 + (n % 3) })) }, MoneyEvent.BuildingChipResearch);
  raisedRates(player).byType[2004] = 780;
});
