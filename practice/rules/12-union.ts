// The union of the trade tree's heads: whom they have sealed, and whom they might.
import { isPresident } from '../../src/official/model/posts.ts';
import { membership } from '../clan/membership.ts';
import { incomeToTell, isPartOf, on, type Player, refuse } from '../kit/index.ts';
import { looksOf, officialSetting, POST_HAS_CHANGED } from '../official/government.ts';
import { lastSealOf, sealCompany, sealers, sealsOn } from '../official/seals.ts';

/**
 * Any other search_type searches the companies' own names.
 */
const BY_CLAN = 2;
const MOST_FOUND = 30;

/**
 * Renames what looksOf gives to the keys that the union's messages use, such as nick to name and
 * head to head_id.
 */
function asListed(company: Player) {
  const { rid, nick, head, company_level, clan_name } = looksOf(company);
  return { rid, name: nick, level: company_level, head_id: head, clan_name };
}

const withFrame = (company: Player) => ({ ...asListed(company), hanger_id: looksOf(company).hanger_id });

on('GReqIndustryDepartment', (_, _player, world) => ({
  department_info: sealers(world).map((holding) => {
    // A holder who has sealed nobody gets zeros throughout, and expire_time 0 then reads as no
    // seal in force.
    const { rid = 0, close_type = 0, expire_time = 0, cd_time = 0 } = lastSealOf(world, holding) ?? {};
    // Yields the sealed company, or something falsy once the seal has run out or the company is
    // gone. The cd_time is sent regardless, since the wait is judged apart from the seal.
    const sealed = expire_time > world.seconds && world.playerOf(rid);
    return {
      ...withFrame(world.playerOf(holding.rid)!),
      official_id: holding.official_id,
      cd_time,
      close_role_info: sealed ? [{ ...asListed(sealed), close_type, expire_time }] : [],
    };
  }),
}));

on('GReqOfficialSearch', ({ name, search_type }, _, world) => ({
  role_info: world.companies
    .filter((one) => name && isPartOf(search_type === BY_CLAN ? membership(one).clan_name : one.role.nick, name))
    .slice(0, MOST_FOUND)
    .map((one) => ({ ...withFrame(one), position: membership(one).position })),
}));

on('GReqOfficialClose', ({ rid, unique_id }, player, world) => {
  // Both the holding and its owner must match, so a player cannot seal with another's post by
  // sending its unique_id.
  const own = sealers(world).find((one) => one.unique_id === unique_id && one.rid === player.role.rid);
  const [holding, target] = [own ?? refuse(POST_HAS_CHANGED), world.playerOf(rid) ?? refuse(741582)];
  const level = officialSetting('Stop_Business_Level');
  if (target === player) refuse(741585);
  // The wait belongs to the holding, not to the target: choosing another company does not get
  // round it. A holding without a seal counts as 0 and passes.
  if ((lastSealOf(world, holding)?.cd_time ?? 0) > world.seconds) refuse(741589);
  if (target.role.company_level < level) refuse(741596, level);
  // A seal set by a president bars the other heads from sealing the same company. A president
  // himself is not held back by it.
  if (!isPresident(holding.official_id) && sealsOn(target).some(({ official_id }) => isPresident(official_id))) {
    refuse(741586);
  }
  sealCompany(holding, target);
  return {};
});

/** Asked when a seal on the company has run out. */
on('GReqExpectedIncome', (_, player) => ({ expected_income_info: { expected_income: incomeToTell(player) } }));
