/*
 * Runs the daily quiz and the help that clan-mates give each other over it. A started run stands
 * at one question; an answer to it is scored and moves the run on, until the last one sets
 * end_time and closes it. A request for help starts a timer after which a rival of the clan
 * replies in the chat, and now and then a rival calls for help instead.
 */
import { MsgRule } from '../../src/net/MsgRule.ts';
import {
  enterRun,
  medalHolders,
  questionOf,
  quiz,
  quizIsOpen,
  rankingPage,
  requireQuiz,
  stateOf,
  todaysRun,
} from '../activity/quiz.ts';
import { membership } from '../clan/membership.ts';
import { due, give, MINUTE, MoneyEvent, on, type Player, refuse, rivalsAct, table } from '../kit/index.ts';
import { textIn } from '../kit/texts.ts';
import { ChatServerTypeConfig, fellowsOf, postLine } from '../social/chat.ts';

const [CALL, REPLY] = [741836, 741837];
const HELP_AGAIN_AFTER = MINUTE;
const OPTIONS = [1, 2, 3, 4];

on('GReqAnswerInfo', (_, player) => ({
  prior_title_list: medalHolders(player),
  start_mark: todaysRun(player) !== undefined,
}));

on('GReqAnswerStart', (_, player) => stateOf(enterRun(player)));

on('GReqAnswerSubmit', ({ type, index, option }, player) => {
  requireQuiz(player);
  const run = todaysRun(player);
  if (!run || run.end_time) return refuse('refused.quizOver');
  const { Type, Index, RightOption, BaseScore, BaseCash } = questionOf(run);
  // An answer names its question, so one sent twice or late is refused instead of being scored
  // against the question that follows.
  if (Type !== type || Index !== index || !OPTIONS.includes(option)) refuse('refused.quizOtherQuestion');

  const isRight = option === RightOption;
  run.streak = isRight ? run.streak + 1 : 0;
  const factors = table('AnswerContinuous');
  // A streak longer than the table keeps the last row: with 5 rows, a streak of 7 reads index 4. A
  // Factor of 1200 on a BaseScore of 10 then scores 12. A wrong answer has streak 0, looks up
  // index -1 and gets 0.
  const factor = factors[Math.min(run.streak, factors.length) - 1]?.Factor ?? 0;
  const add_score = isRight ? Math.floor((BaseScore * factor) / 1000) : 0;
  run.score += add_score;
  run.right += Number(isRight);
  if (isRight) give(player, { cash: BaseCash }, MoneyEvent.QuizAnswer);
  // After the last question the position stays where it is, and end_time makes further answers
  // refused.
  if (run.at < run.questions.length - 1) run.at++;
  else Object.assign(run, { end_time: player.seconds, chosen: option });
  return { add_score };
});

on('GReqAnswerScoreRanking', ({ current_page_num }, player) => rankingPage(player, current_page_num));

// ── Help among clan-mates ──────────────────────────────────────────────────────────────────────────────────────────

/** In the language of the player whom the line is meant for. */
function say(speaker: Player, listener: Player, key: number, ...values: (string | number)[]): void {
  postLine(speaker, ChatServerTypeConfig.Clan, textIn(listener.line?.language ?? 'Cn', key, ...values));
}

const mateOf = (player: Player): Player | undefined => {
  const mates = fellowsOf(player, ChatServerTypeConfig.Clan, player.world.rivals);
  return mates.length ? player.world.dice.pick(mates) : undefined;
};

const mateReplies = due('quiz-reply', (player, { question, num }: { question: number; num: number }) => {
  const mate = mateOf(player);
  if (!mate) return;
  const { dice } = player.world;
  const { Type, Index, RightOption } = table('AnswerBank')[question];
  // A guess can hit the right option as well, so with even picks about 0.8 + 0.2 / 4 = 85 replies
  // in 100 are right.
  const option = dice.chance(0.8) ? RightOption : dice.pick(OPTIONS);
  // The number of the option's text follows from the question: Type 2, Index 15 and option 3 give
  // 80000001 + 20000 + 150 + 3 = 80020154.
  const words = textIn(player.line?.language ?? 'Cn', 80_000_001 + 10_000 * Type + 10 * Index + option);
  const { rid, nick } = player.role;
  // Each player sees the options in another order, so their letters say nothing.
  say(mate, player, REPLY, `${MsgRule.RoleId},${rid}`, nick, num, words, MsgRule.KnowAnswerClk);
});

on('GReqAnswerSeekAssist', (_, player, world) => {
  const run = todaysRun(player);
  if (!run || run.end_time || !membership(player).clan_id) return refuse('refused.quizOver');
  const remain_cd_time = quiz(player).askedAt + HELP_AGAIN_AFTER - player.seconds;
  if (remain_cd_time > 0) return { remain_cd_time };
  // Set once the wait is over, so asking too early does not prolong it.
  quiz(player).askedAt = player.seconds;
  // The question is fixed now, so the reply fits it even if the player has moved on by then.
  if (world.isLively)
    mateReplies.after(player, world.dice.between(4, 9), { question: run.questions[run.at], num: run.at + 1 });
  return { remain_cd_time: 0 };
});

on('GReqAnswerReplyAssist', ({ opposite_rid, option }, player, world) => {
  const asker = world.playerOf(Number(opposite_rid));
  const clan = membership(player).clan_id;
  // The test for a clan of one's own is needed because two players without one could have equal
  // clan_ids.
  if (!asker || !clan || membership(asker).clan_id !== clan || !OPTIONS.includes(option))
    refuse('refused.quizNotClanmate');
});

/** Now and then a clan-mate is stuck, too. */
export function callForHelp(mate: Player, player: Player): void {
  const { Type, Index } = player.world.dice.pick(table('AnswerBank'));
  // Type and Index travel as one number: 2 and 15 become 200150000.
  const link = [
    MsgRule.KnowHelpClk,
    1e8 * Type + 1e4 * Index,
    mate.role.rid,
    mate.role.nick,
    player.world.dice.between(2, 9),
  ];
  say(mate, player, CALL, link.join());
}

rivalsAct('quiz-call', 4 * MINUTE, (_, player) => {
  const mate = quizIsOpen(player) && mateOf(player);
  if (mate) callForHelp(mate, player);
});
