/*
 * Types a line, adds a face and sends it, then expects both in the chat window and the words in
 * the tool bar too.
 */
import { expect } from 'vitest';
import { enterCompany } from '../support/company.ts';
import { journey } from '../support/journey.ts';

journey('a line with a face goes from the keyboard to the window and the tool bar', async ({ game }) => {
  const { player, faults } = await enterCompany(game);
  await player.tap('ToolBarPanel.grpChat');
  await player.tap('ChatMain.InputContent');
  await player.type('Open for business');
  await player.tap('ChatMain.BtnFace');
  await player.tap('ChatMain.grpFaces.23');
  await player.tap('ChatMain.BtnSend');
  // The face shows up in the window's text as a digit in brackets.
  await player.read('ChatMain', /\(\d\)/);
  await player.read('ChatMain', /Open for business/);
  await player.read('ToolBarPanel', /Open for business/);
  await player.frames(20);
  await player.photograph('the world channel');
  expect(faults).toEqual([]);
});
