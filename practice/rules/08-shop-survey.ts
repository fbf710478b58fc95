/*
 * Lets a player pay gold to look into another company's shops and read the results while the
 * survey runs. Starting one charges the player and hands the target to `surveyShops`. Both the
 * list of targets and the list of a target's shops then depend on `runningShopSurveys`, so neither
 * shows anything without a running survey. They also share `allShopsOf`, which keeps the number in
 * the first in step with the length of the second.
 */
import { findClan } from '../clan/clans.ts';
import { membership } from '../clan/membership.ts';
import { company } from '../company.ts';
import { MoneyEvent, on, pay, type Player, refuse, settingIn } from '../kit/index.ts';
import { DISTRICT_SIDE, DISTRICTS } from '../land/district.ts';
import { groundOf, groundsOf } from '../land/ground.ts';
import { runningShopSurveys, surveyShops } from '../role/surveys.ts';
import { figuresOf } from '../shop/figures.ts';
import { type Run, shopOn } from '../shop/neighbourhood.ts';

/** Those on its books, and a rival's in the districts that follow from their place. */
function allShopsOf(owner: Player): Run[] {
  const holdings = company(owner);
  const runs: Run[] = holdings.shops.map((shop) => ({ owner, shop, holdings }));
  for (const ground of DISTRICTS.map((mapType) => groundOf(owner, mapType))) {
    for (let place = 0; place < DISTRICT_SIDE ** 2; place++) {
      // One counter walks the whole square: with a side of 5, place 7 gives 1 and 2.
      const block = ground.blockAt(Math.floor(place / DISTRICT_SIDE), place % DISTRICT_SIDE);
      const run = block?.owner === owner && !block.land && shopOn(block);
      if (run) runs.push(run);
    }
  }
  return runs;
}

on('GeqShopSurvey', ({ target_rid }, player, world) => {
  const target = world.playerOf(target_rid) ?? refuse('refused.noSuchCompany');
  if (target === player) refuse('refused.ownShops');
  const gold = settingIn('System', 'Shop_Survey_Need_Gold');
  // Both refusals stand before the payment, so a wrong target costs nothing.
  pay(player, { gold }, MoneyEvent.StaffCompanySurvey);
  surveyShops(player, target_rid);
});

on('GeqShopSurveyTarget', (_, player, world) => ({
  list: runningShopSurveys(player).flatMap((survey) => {
    const target = world.playerOf(survey.target_rid);
    // A survey whose target is no longer found drops out, as `flatMap` adds nothing for an empty
    // array.
    return target ? { ...survey, target_nick: target.role.nick, shop_number: allShopsOf(target).length } : [];
  }),
}));

on('GReqShopSurveyList', ({ target_rid }, player, world) => {
  const target = world.playerOf(target_rid);
  // The survey is looked up on each request, so a list that was open before gives no new figures
  // once it is over.
  if (!target || !runningShopSurveys(player).some((survey) => survey.target_rid === target_rid))
    return refuse('refused.surveyOver');
  const grounds = groundsOf(target);
  const list = allShopsOf(target).map(({ shop, holdings }) => {
    const { status } = figuresOf(target, shop, holdings, grounds(shop.map_type));
    const { building_id, building_type, scale_size, level, name, map_type, server_id, x, y } = shop;
    return {
      building_id,
      building_type,
      scale_size,
      level,
      name,
      map_type,
      server_id,
      x,
      y,
      expected_income: status.expected_income,
      have_population: status.total_population,
      competive: Math.floor(status.competiveness),
    };
  });
  const { clan_id } = membership(target);
  return { list, target_clan_id: clan_id, target_clan_level: findClan(target.world, clan_id)?.map_level ?? 0 };
});
