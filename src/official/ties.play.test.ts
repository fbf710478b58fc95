// The officials as chat, mail, the clan and the land editor meet them.
import { expect, test } from 'vitest';
import { company } from '../../practice/company.ts';
import { asMessage, inbox, type Player } from '../../practice/kit/index.ts';
import { textIn } from '../../practice/kit/texts.ts';
import { addLand } from '../../practice/land/holdings.ts';
import { holdersOf, seat, tellOfficials } from '../../practice/official/government.ts';
import { mansions } from '../../practice/official/mansions.ts';
import { startMotion } from '../../practice/official/motions.ts';
import { newCandidate, pollFor } from '../../practice/official/polls.ts';
import { sealCompany } from '../../practice/official/seals.ts';
import { play, type Playing } from '../../tests/support/play.ts';
import { SecretaryType } from '../core/shared/SecretaryType.ts';
import { notify, text } from '../core/words.ts';
import { TextInput } from '../engine/kit/TextInput.ts';
import { lumo } from '../lumo.ts';
import type { SecretaryMessage } from '../net/messages.ts';
import { followLink as followLetter } from '../secretary/messages/links.ts';
import { followLink } from '../social/chat/links.ts';
import { Side } from './holding/rules.ts';

/**
 * `given` receives the player, so that a test can hand him a seat or land; without it he is the
 * plain tycoon.
 */
const tycoon = (given?: (player: Player) => unknown) => play({ like: 'tycoon', language: 'En', given });
/**
 * Returns what the last link of a text carries: with `clk=1` and later `clk=63,2` in one text it
 * gives `63,2`. Without a link the index on undefined throws, which fails the test.
 */
const lastLink = (marked: string): string => [...marked.matchAll(/<clk=([^>]*)>/g)].at(-1)![1];

/**
 * Changes the practice world and passes the news on to the client, then gives the game time to
 * take it in.
 */
async function happen(game: Playing, deed: () => unknown): Promise<void> {
  // The comma runs the deed first, so tellOfficials already finds the world changed.
  game.world.act(() => (deed(), tellOfficials(game.world)));
  await game.wait(300);
}

/**
 * Looks at the newest chat entry alone, so it must come right after the event whose message is
 * meant.
 */
async function followChat(game: Playing): Promise<void> {
  followLink(lastLink(lumo.ChatModel.chat_data.at(-1)!.chat_msg.chat_data!));
  await game.wait(800);
}

/**
 * Finds the last mail of that type in the player's inbox and lets the client's own SecretaryData
 * word it, so the link that is followed is one the client wrote.
 */
function letter(game: Playing, type: SecretaryType): string {
  const message = asMessage(inbox(game.player).mails.findLast((one) => one.type === Number(type))!) as SecretaryMessage;
  return lumo.SecretaryData.GetBriefString(message, type, false, true);
}

test('the chat tells of a candidacy and of a vote, and leads to each', async () => {
  const game = await tycoon((player) => seat(player, 2103));
  lumo.OfficialModule.ReqJoinElection(1201);
  await game.wait(300);
  await followChat(game);
  expect(game.view(lumo.OfficialElectionOperRank).official_id).toBe(1201);

  lumo.UpManager.closeAll(false);
  // The player himself holds 2103, so the motion is against him and the vote view must carry his
  // name.
  await happen(game, () => startMotion(game.world.rivals[0], holdersOf(game.world, 2103)[0]));
  await followChat(game);
  expect(game.view(lumo.OfficialDelateVoteView).Lbl_Name.text).toContain(lumo.RoleData.Nick);
  expect(lumo.ChatModel.getSelfRoleInfo().officialIds).toEqual([0, 2103]);
});

test('the secretary reports a referendum and a seal, and leads to the vote', async () => {
  const game = await tycoon((player) => seat(player, 2103));
  // With Side.Oppose the link is expected to open OfficialPublicVoteView; the chat test starts the
  // same motion without a side and ends in OfficialDelateVoteView.
  await happen(game, () => startMotion(game.world.rivals[0], holdersOf(game.world, 2103)[0], Side.Oppose));
  followLetter(lastLink(letter(game, SecretaryType.MOfficialPublicVote)));
  await game.until(() => game.shows(lumo.OfficialPublicVoteView));
  expect(game.view(lumo.OfficialPublicVoteView).Img_OpposeArrow.visible).toBe(true);

  await happen(game, () => sealCompany(holdersOf(game.world, 1000)[0], game.player));
  // Checks only the form of the link: 63, a comma and thirteen digits.
  expect(lastLink(letter(game, SecretaryType.ROfficialCloseDown))).toMatch(/^63,\d{13}$/);
  game.world.isLively = true;
  await game.reload();
  const sealed = textIn('En', 'practice.chat.sealed');
  await game.until(() => lumo.ChatNewsTickerView.Instance.lblNew.text === sealed);
});

test.each([
  { what: 'letter', follow: (id: number) => followLetter(`85,${id}`) },
  { what: 'call', follow: (id: number) => notify(lumo.OfficialCommand.OFFICIAL_DELATE_AND_VOTE, { id, tabs: 1 }) },
])('a $what leads to a referendum of which no news has come yet', async ({ follow }) => {
  const game = await tycoon();
  const [holder] = holdersOf(game.world, 1303);
  // Unlike `happen`, this doesn't call tellOfficials, so the link is followed before the client
  // has been told of the referendum.
  game.world.act(() => startMotion(game.world.rivals.at(-1)!, holder, Side.Oppose));
  follow(holder.unique_id);
  await game.until(() => game.shows(lumo.OfficialPublicVoteView));
});

test('the clan draws more when the player takes office, and its list leads to his election', async () => {
  const game = await tycoon();
  await game.open(lumo.ClanCommand.ClanOfficialWelfare);
  const before = lumo.ClanOfficialData.canGetAward;
  await happen(game, () => {
    seat(game.player, 1402);
    // One deed does both: the seat raises the clan's award, and the candidacy gives his row in the
    // list an election to lead to.
    pollFor(game.world, 1403)!.candidates.push(newCandidate(game.player));
  });
  // Compared as a difference, so what the clan could draw before doesn't matter. At company level
  // 30 the new seat would have to add 60.
  expect(lumo.ClanOfficialData.canGetAward - before).toBe(2 * lumo.RoleData.CompanyLevel);
  const { members } = game.view(lumo.ClanOfficialWelfare);
  // Finds his row by rid, so the test doesn't hang on the order of the list.
  const own = members.items.findIndex(({ rid }) => rid === game.player.role.rid);
  await game.tap(game.row<InstanceType<typeof lumo.ClanOfficialWelfareItem>>(members.list, own).head);
  expect(game.view(lumo.OfficialElectionOperRank).official_id).toBe(1403);
});

test('a governor builds his mansion in the editor, and declares himself', async () => {
  const site = { map_type: 5, x: 20, y: 21 };
  const game = await tycoon((player) => [seat(player, 2403), addLand(player, company(player), site)]);
  // This call and TileGID.create below take y before x: the site at x 20, y 21 is passed as 21,
  // 20.
  lumo.Utils.jumpArea(site.map_type, site.y, site.x, 1);
  await game.wait(3000);
  await game.open(lumo.SceneOperCommand.BLOCK_BUILD, lumo.TileGID.create(site.y, site.x));
  const editor = game.view(lumo.BlockLayout);
  await game.tap(text(741621));
  await game.tap(editor.shelf.reveal(5004)!);
  await game.tap(editor.imgConfirm);
  // The question may or may not come up, so it is confirmed only when it is there.
  if (game.shows(lumo.UIDialog)) await game.confirm();
  await game.celebrate();
  expect(mansions(game.world).find(({ type }) => type === 5004)).toMatchObject(site);

  followLetter('84,5004');
  await game.wait(600);
  const { Input_Enounce: input } = game.view(lumo.OfficialMansionView);
  await game.type(input, 'Onward');
  // The field is left by hand after typing; then the text must stand both in the input and in the
  // holder's record of the practice world.
  input.emit(TextInput.FOCUS_OUT);
  await game.wait(200);
  expect([input.text, holdersOf(game.world, 2403)[0].enounce]).toEqual(['Onward', 'Onward']);
  await game.tap(lumo.UpManager.getTabViewWithIndex(1)!);
  expect(game.read()).toContain(lumo.RoleData.Nick);
});
