// What goes on among those in office when a world begins.
import { Side } from '../../src/official/holding/rules.ts';
import { DAY, named, share, table, type World } from '../kit/index.ts';
import { holdersOf } from './government.ts';
import { pastHolders, raiseMansion } from './mansions.ts';
import { rivalsVote, startMotion } from './motions.ts';
import { governmentShare } from './share.ts';

export const [IMPEACHED, IN_REFERENDUM, SHIELDED] = [1202, 2102, 1402];
/** With the map that each stands on. */
const BUILT: Record<number, number | undefined> = { 5010: 2, 5001: 2, 5002: 3 };
const PAST_HOLDERS = 11;
const DECLARATIONS = 4;

/**
 * Declarations are numbered from 1 and go round after the fourth: n = 3 gives declaration.4, and n
 * = 4 starts again at declaration.1.
 */
const declaration = (n: number): string => named(`declaration.${(n % DECLARATIONS) + 1}`);

function beginVotes(world: World): void {
  const [impeached, challenged, shielded] = [IMPEACHED, IN_REFERENDUM, SHIELDED].map(
    (post) => holdersOf(world, post)[0],
  );
  // These are the last two in the rivals' list, the accuser being the one before the last.
  const [accuser, challenger] = world.rivals.slice(-2);
  startMotion(accuser, impeached);
  startMotion(challenger, challenged, Side.Agree);
  for (const holding of [impeached, challenged]) rivalsVote(world, holding);
  shielded.impeach_shield = world.seconds + DAY;
}

function furnishCourt(world: World): void {
  table('OfficialPrivilegeBuilding').forEach(({ BuildingId, NeedOfficial }, n) => {
    // Each building takes a window of eleven rivals that starts one place later than the one
    // before: places 16 to 26 for the first, 17 to 27 for the second. The courts so share most
    // names, but their lists differ.
    const before = world.rivals.slice(16 + n, 16 + n + PAST_HOLDERS);
    pastHolders(world).of[NeedOfficial] = before.map(({ role }, round) => ({
      rid: role.rid,
      enounce: declaration(round),
    }));
    const holding = holdersOf(world, NeedOfficial).at(0);
    // Past holders are written before this check, so a vacant post still has its history.
    if (!holding) return;
    holding.enounce = declaration(n);
    if (BUILT[BuildingId]) raiseMansion(world.playerOf(holding.rid)!, BuildingId, BUILT[BuildingId]);
  });
}

export const officesShare = share('offices', [governmentShare], (company) => {
  // This runs for each company but acts on the last rival only. Both steps look up holders, hence
  // the dependency on the government's share.
  if (company !== company.world.rivals.at(-1)) return;
  beginVotes(company.world);
  furnishCourt(company.world);
});
