import { expect, test } from 'vitest';
import { todaysRun } from '../../../../practice/activity/quiz.ts';
import { fellowsOf } from '../../../../practice/social/chat.ts';
import { midnight, table } from '../../../../practice/kit/index.ts';
import { play, type Playing } from '../../../../tests/support/play.ts';
import { text } from '../../../core/words.ts';
import { lumo } from '../../../lumo.ts';
import type { KnowAnswerPanel } from './KnowAnswerPanel.ts';

const rightPlace = (view: KnowAnswerPanel): number => {
  const { type, index } = view.cur_data!;
  const row = table('AnswerBank').find(({ Type, Index }) => Type === type && Index === index)!;
  return view.answer_option.indexOf(row.RightOption - 1);
};
const option = (view: KnowAnswerPanel, place: number) =>
  [view.keyItem0, view.keyItem1, view.keyItem2, view.keyItem3][place];

async function begin(given?: Parameters<typeof play>[0]): Promise<[Playing, KnowAnswerPanel]> {
  const game = await play({ like: 'tycoon', ...given });
  await game.open(lumo.KnowCommand.OpenView);
  await game.tap(game.view(lumo.KnowExplainPanel).btn_begin);
  return [game, game.view(lumo.KnowAnswerPanel)];
}

test('a run pays for right answers, a streak raises the score, and the player finds a place in the ranking', async () => {
  const [game, view] = await begin();
  const cash = game.player.role.cash;
  for (let n = 1; n <= 10; n++) {
    expect([view.label_num.text, view.cur_key_select]).toEqual([`${n}.`, -1]);
    const place = rightPlace(view);
    await game.tap(option(view, n === 10 ? (place + 1) % 4 : place));
    await game.tap(view.btn_commit);
    await game.wait(2100);
  }
  const run = todaysRun(game.player)!;
  expect([run.right, view.is_end, view.btn_commit.visible, view.label_total.text]).toEqual([
    9,
    true,
    false,
    lumo.Utils.ConvertNumberCommon(run.score),
  ]);
  // With the factors of the table, nine times 100 at the least would be 900.
  expect(run.score).toBeGreaterThan(1200);
  expect(game.player.role.cash).toBeGreaterThanOrEqual(cash + 9 * 3000);

  await game.tap(text(723400));
  const ranking = game.view(lumo.KnowRankCurPanel);
  expect([ranking.myRank > 0, ranking.rank_list.length]).toEqual([true, 20]);
  // The first three stand on the podium, also when it is looked at again.
  const { scrollY } = ranking.scroller;
  await game.tap(text(723201));
  await game.tap(text(723400));
  expect([scrollY > 0, ranking.scroller.scrollY]).toEqual([true, scrollY]);
  ranking.scroller.scrollY = ranking.scroller.maxScrollY;
  await game.wait(300);
  expect(ranking.rank_list.length).toBeGreaterThan(20);

  const page = ranking.rank_list.slice(0, 20);
  lumo.KnowledgeData.cur_rank_list = { 1: page, 2: [{ ...page[0], rank: 21 }] };
  ranking.initView();
  expect(ranking.rank_list.map(({ rank }) => rank)).toEqual([...page.slice(1).map(({ rank }) => rank), 21]);
});

test.each(['lookAway', 'breakLine'] as const)(
  'who begins as his line breaks finds the first question (%s)',
  async (way) => {
    const game = await play({ like: 'tycoon' });
    await game.open(lumo.KnowCommand.OpenView);
    const { btn_begin } = game.view(lumo.KnowExplainPanel);
    await game[way](() => game.tap(btn_begin));
    await game.until(() => game.shows(lumo.KnowAnswerPanel));
  },
);

test('a refused answer can be given again, and one that is on its way is not changed or sent twice', async () => {
  const [game, view] = await begin();
  await game.tap(view.keyItem0);
  game.refuse('GReqAnswerSubmit');
  await game.tap(view.btn_commit);
  game.hold('GReqAnswerSubmit');
  await game.tap(view.btn_commit);
  await game.tap(view.keyItem1);
  await game.tap(view.btn_commit);
  expect([view.cur_key_select, game.requests.filter((name) => name === 'GReqAnswerSubmit').length]).toEqual([0, 2]);
  await game.release('GReqAnswerSubmit');
  await game.wait(2200);
  expect(view.label_num.text).toBe('2.');
});

test('the run goes on after an answer whose verdict was lost, with the line or without it', async () => {
  const [game, view] = await begin();
  await game.tap(view.keyItem0);
  game.loseAnswer('GReqAnswerSubmit');
  await game.tap(view.btn_commit);
  await game.until(() => view.label_num.text === '2.', 15_000);
  await game.tap(view.keyItem0);
  await game.breakLine(() => game.tap(view.btn_commit));
  await game.until(() => view.label_num.text === '3.');
});

test('the run goes on from a question that was answered elsewhere', async () => {
  const [game, view] = await begin();
  todaysRun(game.player)!.at++;
  await game.tap(view.keyItem0);
  await game.tap(view.btn_commit);
  await game.until(() => view.label_num.text === '2.');
});

test('a run also ends when the server no longer says what was chosen', async () => {
  const [game, view] = await begin();
  await game.tap(view.keyItem0);
  game.hold('GReqAnswerStart');
  await game.tap(view.btn_commit);
  await game.push('GResAnswerStart', { ...view.cur_data, remain_count: -1, choose_option: 0 });
  expect([view.is_end, view.btn_commit.visible]).toEqual([true, false]);
});

test('a name with a comma reaches the clan whole, and a mate opens the same question', async () => {
  const [game, view] = await begin({ given: (player) => void (player.role.nick = 'Ann, Bob <b>') });
  await game.tap(view.btn_help);
  const { rid, nick } = game.player.role;
  const line = lumo.ChatModel.GetChatData().at(-1)!.chat_msg.chat_data;
  const { type, index } = view.cur_data!;
  expect(line).toContain(`<clk=97,${1e8 * type + 1e4 * index},${rid},Ann  Bob ＜b＞,1>`);
  await game.tap(view.btn_help);
  expect(game.toasts.at(-1)).toMatch(/^(5\d|60)秒/);

  // The player's own link opens nothing, a mate's the question.
  const [mate] = fellowsOf(game.player, 2, game.world.rivals);
  lumo.ChatUtil.HandleItemClick(`97,300010000,${rid},${nick},3`);
  await game.wait(300);
  expect(game.shows(lumo.KnowHelpPanel)).toBe(false);
  lumo.ChatUtil.HandleItemClick(`97,300010000,${mate.role.rid},<clk=15>x</clk>,3`);
  await game.wait(500);
  const help = game.view(lumo.KnowHelpPanel);
  await game.tap(help.keyItem2);
  await game.tap(help.btn_commit);
  const reply = lumo.ChatModel.GetChatData().at(-1)!.chat_msg.chat_data;
  expect([reply.includes(`<clk=15,${mate.role.rid}>`), reply.includes('<clk=15>')]).toEqual([true, false]);
  expect(reply).toContain(`C.${text(80030014)}`);
  expect(game.shows(lumo.KnowHelpPanel)).toBe(false);
});

test('when the hours are over the quiz closes, says when it opens, and still pages through the ranking', async () => {
  const late = (player: { seconds: number; clockOffset: number }) =>
    void (player.clockOffset += (midnight(player.seconds, 1) - 303 - player.seconds) * 1000);
  // Three seconds are left, too few for a late server.
  const [game] = await begin({ given: late, manners: '' });
  await game.wait(4500);
  const start = game.view(lumo.KnowExplainPanel);
  expect([start.group_open.visible, start.label_unOpen.text, game.toasts.at(-1)]).toEqual([
    false,
    expect.stringContaining('23:55:00'),
    text(723091),
  ]);
  lumo.KnowledgeData.isNull = true;
  await game.tap(text(723101));
  expect(game.view(lumo.KnowRankYesPanel).rank_list.length).toBe(20);
});

test('who waits for the quiz finds its own ranking beside the start', async () => {
  const game = await play({ at: +new Date(2026, 4, 20, 0, 4) });
  await game.open(lumo.KnowCommand.OpenView);
  await game.skip({ minutes: 2 });
  await game.until(() => Boolean(game.read().includes(text(723400))));
  expect(game.view(lumo.KnowExplainPanel).btn_begin.visible).toBe(true);
});

test('after the quiz its own ranking is the last one, whatever was looked at in the morning', async () => {
  const game = await play({ like: 'tycoon', at: +new Date(2026, 4, 20, 0, 1) });
  const best = async () => {
    await game.open(lumo.KnowCommand.OpenView);
    await game.tap(text(723101));
    const { nick, score } = game.view(lumo.KnowRankYesPanel).rank_list[0];
    await game.close();
    return [nick, score];
  };
  const yesterday = await best();
  await game.skip({ hours: 23, minutes: 56 });
  expect(await best()).not.toEqual(yesterday);
});

test('a run that begins late waits for the player who has gone elsewhere', async () => {
  const game = await play({ like: 'tycoon' });
  await game.open(lumo.KnowCommand.OpenView);
  game.hold('GReqAnswerStart');
  await game.tap(game.view(lumo.KnowExplainPanel).btn_begin);
  await game.close();
  await game.open(lumo.SettingCommand.SETTING);
  await game.release('GReqAnswerStart');
  expect(game.view()).toBeInstanceOf(lumo.SettingView);
  await game.open(lumo.KnowCommand.OpenView);
  expect(game.shows(lumo.KnowAnswerPanel)).toBe(true);
});
