/*
 * Turns silver into pieces of a building's drawing, and a full set of pieces into the drawing
 * itself. Both steps are rolled against a rate in thousandths, after the same check of building
 * and department level. Gold can raise the rate of the second step; the raised rate is kept for
 * each building, survives failures and is dropped once the drawing is made. What is won goes into
 * the bag, where the next roll looks to see which pieces are still lacking.
 */
import { countOperation, departmentOf, DepartmentType } from '../company/departments.ts';
import { raisedRates } from '../company/research.ts';
import {
  FOREVER,
  give,
  happened,
  itemCount,
  MoneyEvent,
  on,
  pay,
  type Player,
  refuse,
  type Row,
  settingIn,
  table,
  tally,
} from '../kit/index.ts';

declare module '../kit/happenings.ts' {
  interface Happenings {
    researchCount: { type: number };
    /** A drawing was composed. */
    chipCount: { type: number };
  }
}

type Building = Row<'BuildingPublic'>;

/**
 * Rates are in thousandths: 250 becomes a chance of 0.25, and 1000 cannot fail.
 */
const CERTAIN = 1000;
const FIRST_BUILDING = 2001;
/** How much likelier a piece is that the bag lacks. */
const WANTED = 6;

/**
 * The common gate of the three paid requests. A null or unknown type finds no row and is refused.
 * So is a building without pieces, which means that later picks have something to choose from.
 */
function researchable(player: Player, type: number | null) {
  const row = table('BuildingPublic').find(({ PublicType }) => PublicType === type);
  if (!row || !piecesOf(row).length) return refuse('refused.noResearch');
  const { NeedResearchLevel } = row;
  if (departmentOf(player, DepartmentType.Development).level < NeedResearchLevel) refuse(721259, NeedResearchLevel);
  return row;
}

/**
 * Pieces belong to a drawing, not directly to a building: chips whose PublicDrawingType equals the
 * row's NeedDrawing make up the set.
 */
const piecesOf = ({ NeedDrawing }: Building): number[] =>
  table('BuildingPublicChip').flatMap((chip) => (chip.PublicDrawingType === NeedDrawing ? [chip.PublicChipType] : []));

const one = (...ids: number[]) => ({ item: ids.map((id) => ({ id, num: 1 })) });

/** The tutorial leads through a first research and a first drawing of the first building: those never fail. */
const succeeds = (player: Player, row: Building, deed: 'researchCount' | 'chipCount', rate: number): boolean =>
  (row.PublicType === FIRST_BUILDING && !tally(player, deed).ever) || player.world.dice.chance(rate / CERTAIN);

function win(player: Player, item_id: number, why: MoneyEvent) {
  give(player, one(item_id), why);
  return { list: [{ item_id, expire_time: FOREVER, number: 1 }] };
}

on('GReqChipResearch', ({ building_type }, player, world) => {
  const row = researchable(player, building_type);
  // Counts as an operation of the department whether or not the roll succeeds.
  countOperation(player, DepartmentType.Development);
  pay(player, { silver: row.ResearchNeedSilver }, MoneyEvent.BuildingChipResearch);
  // The silver is gone by now: a failure answers with an empty list and reports no happening.
  if (!succeeds(player, row, 'researchCount', row.ResearchServerRate)) return { list: [] };
  happened(player, 'researchCount', { type: row.PublicType });
  // With four pieces of which two are in the bag, the weights are 1, 1, 6 and 6, so a given
  // missing piece comes up 6 times in 14. Pieces already owned can still come.
  const piece = world.dice.pick(piecesOf(row), (id) => (itemCount(player, id) ? 1 : WANTED));
  return win(player, piece, MoneyEvent.BuildingChipResearch);
});

/**
 * A bought rate replaces the table's rate; it is not added to it.
 */
const rateOf = (player: Player, row: Building): number =>
  raisedRates(player).byType[row.PublicType] ?? row.ComposeServerRate;

on('GReqSynthesisRateList', (_, player) => ({
  list: Object.entries(raisedRates(player).byType).map(([type, synthesis_rate]) => ({
    building_type: Number(type),
    synthesis_rate,
  })),
}));

on('GReqSynthesisRateAdd', ({ building_type }, player) => {
  const row = researchable(player, building_type);
  const before = rateOf(player, row);
  // Checked before the payment, so no gold is taken for a rate that cannot rise further.
  if (before >= CERTAIN) refuse(721285);
  pay(player, { gold: row.ComposeRateNeedGold }, MoneyEvent.DrawingSynthesisRateAdd);
  const step = settingIn('BuildingSystem', 'Public_Compose_Add_Rate');
  // Stores the whole new rate, capped at CERTAIN. With a step of 100, a rate of 950 becomes 1000,
  // not 1050.
  const synthesis_rate = (raisedRates(player).byType[row.PublicType] = Math.min(CERTAIN, before + step));
  return { building_type, synthesis_rate };
});

on('GReqDrawingSynthesis', ({ building_type }, player, world) => {
  const row = researchable(player, building_type);
  const pieces = piecesOf(row);
  if (!pieces.every((id) => itemCount(player, id))) refuse('development.piecesMissing');
  // The roll has to come before the payment, because its result decides which pieces are used up.
  // The silver is charged either way.
  const isMade = succeeds(player, row, 'chipCount', rateOf(player, row));
  // A failure spoils only one of the pieces, and leaves the rate as it was bought.
  const used = isMade ? pieces : [world.dice.pick(pieces)];
  pay(player, { silver: row.ComposeNeedSilver, ...one(...used) }, MoneyEvent.SynthesisDrawing);
  if (!isMade) return { list: [] };
  // Only success clears the bought rate; the next drawing of this building starts from the table's
  // rate again.
  delete raisedRates(player).byType[row.PublicType];
  happened(player, 'chipCount', { type: row.PublicType });
  return win(player, row.NeedDrawing, MoneyEvent.SynthesisDrawing);
});
