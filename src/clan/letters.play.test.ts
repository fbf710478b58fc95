import { expect, test } from 'vitest';
import { ownClan, presidentOf } from '../../practice/clan/clans.ts';
import { seatAs } from '../../practice/clan/posts.ts';
import { marketValue } from '../../practice/company/holders.ts';
import { consortiumOf, consortiums, invite } from '../../practice/consortium/consortiums.ts';
import { inbox } from '../../practice/kit/index.ts';
import { makeOffer } from '../../practice/rules/07-clan-investment.ts';
import { play, type Playing } from '../../tests/support/play.ts';
import { ClanPosition } from '../core/shared/clanTypes.ts';
import { lumo } from '../lumo.ts';

async function readNewest(game: Playing) {
  await game.open(lumo.SSecretaryCommand.SSECRETARY_OPEN_EMAIL);
  const box = game.view(lumo.EmailView);
  await game.tap(game.row(box.contentList.list, 0));
  await game.wait(400);
  return box.ReceiveView as InstanceType<typeof lumo.SecretaryReceiveView>;
}

test.each([
  ['AgreeBtn', 1],
  ['RefuseBtn', 0],
] as const)("the clan's offer is answered in the mailbox: %s", async (button, taken) => {
  let [offer, clanCash] = [0, 0];
  const game = await play({
    language: 'En',
    given(player, world) {
      inbox(player).mails = [];
      const clan = seatAs(player, ClanPosition.Member);
      [offer, clanCash] = [Math.ceil(marketValue(player) / 100), clan.cash];
      makeOffer(presidentOf(world, clan)!, player, offer);
    },
  });
  const { cash, personal_cash } = game.player.role;
  const mail = await readNewest(game);
  expect(String(game.read(mail.Message))).toContain('1% of your company');
  await game.tap(mail[button]);
  await game.wait(400);
  expect([lumo.RoleData.Cash, lumo.RoleData.PersonalCash, ownClan(game.player).cash]).toEqual([
    cash + taken * offer,
    personal_cash + taken * Math.floor(offer / 100),
    clanCash - taken * offer,
  ]);
  expect(inbox(game.player).mails).toEqual([]);
});

test('who declines an invitation can be asked again, and a yes opens the consortium', async () => {
  const game = await play({ given: (player) => void (inbox(player).mails = []) });
  const ask = () => game.world.act(() => invite(consortiums(game.world)[0], game.player));
  ask();
  ask();
  expect(inbox(game.player).mails).toHaveLength(1);
  await game.tap((await readNewest(game)).RefuseBtn);
  await game.wait(400);
  expect([consortiumOf(game.player), inbox(game.player).mails]).toEqual([undefined, []]);
  await game.close();

  ask();
  expect(inbox(game.player).mails).toHaveLength(1);
  await game.tap((await readNewest(game)).AgreeBtn);
  await game.until(() => game.shows(lumo.ConsortiumManagerPanel));
  expect(lumo.RoleData.ConsortiumId).toBe(consortiumOf(game.player)?.id);
});
