import { expect } from 'vitest';
import { enterCompany } from '../support/company.ts';
import { journey } from '../support/journey.ts';
import { launch } from '../support/launcher.ts';

journey('from the main screen through the court to the president, whose welcome pays', async ({ game }) => {
  const { player, faults, account } = await enterCompany(game, 'tycoon');
  const { world } = game.practice;
  const silver = (): number => world.player(world.find(account)!).role.silver;
  const before = silver();
  await launch(player, 'Official');
  await player.tap('PopTabView.y_TabBar.2');
  await player.tap('OfficialCourtView.Group_Items.0.Img_Building');
  await player.tap('OfficialMansionView.Btn_Visit');
  await expect.poll(silver).toBeGreaterThan(before);
  expect(faults).toEqual([]);
});
