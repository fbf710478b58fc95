/*
 * Resizes the stage around an open mailbox and checks that its lower button stays uncovered and
 * that an open mail stays inside the window.
 */
import { expect, test } from 'vitest';
import { play, type Playing } from '../../../tests/support/play.ts';
import { lumo } from '../../lumo.ts';

async function mailbox(game: Playing) {
  await game.open(lumo.SSecretaryCommand.SSECRETARY_OPEN_EMAIL);
  return game.view(lumo.EmailView);
}

test('when the screen grows, the buttons below the mails can be seen and tapped', async () => {
  const game = await play();
  const box = await mailbox(game);
  await game.resize(1624);
  expect(game.obstacle(box.AllGetBtn)).toBeUndefined();
});

test('when the screen shrinks, an open mail still ends inside its window', async () => {
  const game = await play();
  // The screen is made tall before the mailbox opens, so the mail is first laid out for 1624 and
  // has to give up height at 1334.
  await game.resize(1624);
  const box = await mailbox(game);
  await game.tap(game.row(box.contentList.list, 0));
  await game.resize(1334);
  expect(box.ReceiveView!.globalBounds.bottom).toBeLessThan(lumo.UpManager.currentTagPanal!.globalBounds.bottom);
});
