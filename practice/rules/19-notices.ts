// What the town hears of: notices of what has happened, and after the login a bulletin if something is wrong.
import { company } from '../company.ts';
import { corner, due, MINUTE, MsgRule, named, type Player, rivalsAct, when } from '../kit/index.ts';
import { sealsOn } from '../official/seals.ts';
import { announce, ChatServerTypeConfig, fellowsOf, Notice, who } from '../social/chat.ts';

/** A broadcast lies over whatever is open for a while: only every so many levels are worth that. */
const FAMOUS_EVERY = 10;
const BULLETIN = 1;

/** Notices are part of the town's bustle, and rest with the rivals. */
const audienceOf = ({ world }: Player): Player[] => (world.isLively ? world.present : []);

function tellOfLevel(company: Player, level: number): void {
  const audience = audienceOf(company);
  const values = [...who(company), level];
  announce(fellowsOf(company, ChatServerTypeConfig.Clan, audience), Notice.LevelForClan, values);
  announce(fellowsOf(company, ChatServerTypeConfig.Group, audience), Notice.LevelForConsortium, values);
  if (level % FAMOUS_EVERY) return;
  announce(audience, Notice.LevelForAll, values);
  announce(audience, Notice.LevelForServers, [named('server.1'), company.role.nick, level]);
}

when('companyLevel', (company, { level }) => tellOfLevel(company, level));
when('openBriefcase', (company, { count }) =>
  announce(audienceOf(company), Notice.Briefcases, [...who(company), count ?? 1]),
);
when('stockIncome', (company, { count }) =>
  announce(audienceOf(company), Notice.StockProfit, [...who(company), [MsgRule.ScienceNumber, count ?? 0]]),
);
when('bankCredit', (company, { cash }) => {
  if (company.world.isLively) announce([company], Notice.Loan, [[MsgRule.ScienceNumber, cash]]);
});

rivalsAct('in-the-news', 10 * MINUTE, (rival) => tellOfLevel(rival, rival.role.company_level));

/** Whoever is back after so long a time is welcomed anew; before, it is only a new line. */
const VISIT = 30 * MINUTE;
const welcome = corner('welcome', () => ({ told: 0 }));

const bulletinCloses = due('bulletin-closes', (player) => player.push('GResCloseBulletinRoll', { id: BULLETIN }));

/** It rolls over whatever is open, so only what a player has to know is worth it. */
const bulletinOpens = due('bulletin-opens', (player) => {
  const news =
    (sealsOn(player).length && named('chat.sealed')) ||
    (company(player).shops.some(({ inventory }) => !inventory) && named('chat.soldOut'));
  if (!news) return;
  welcome(player).told = player.seconds;
  // It rolls by once, and holds up no notice that follows.
  player.push('GResBulletinRoll', { id: BULLETIN, type: 1, end_date: player.seconds + 5, content: [news] });
  if (player.world.dice.chance(0.5)) bulletinCloses.after(player, 3, {});
});

when('login', (player) => {
  // While the city is still all that the player has open.
  if (player.world.isLively && player.seconds - welcome(player).told >= VISIT) bulletinOpens.after(player, 3, {});
});
