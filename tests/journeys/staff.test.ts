import { expect } from 'vitest';
import type { lumo as Lumo } from '../../src/lumo.ts';
import { enterCompany } from '../support/company.ts';
import { journey } from '../support/journey.ts';

declare const lumo: typeof Lumo;

journey('staff are hired from the main screen, moved into a shop and promoted', async ({ game }) => {
  const { page, player, faults } = await enterCompany(game);
  const count = () => page.evaluate(() => lumo.StaffData.staff_list_count);
  const before = await count();

  await player.tap('ToolBarPanel.StaffBtn');
  await player.tap('StaffCenter.Btn_Recruit');
  await player.tap('StaffHireList.m_pList.list.0');
  await player.see('EffectStaffHire.Btn_Back');
  await player.frames(30);
  await player.photograph('the best newcomer');
  await player.tap('EffectStaffHire.Btn_Back');
  await player.gone('EffectStaffHire');

  expect(await count()).toBe(before + 2);

  const idle = () => page.evaluate(() => lumo.StaffData.GetIdleStaffNum());
  const idleBefore = await idle();
  await page.evaluate(() => lumo.UpManager.history());
  await player.tap('StaffCenterContent.Group_Buttons.7');
  await player.tap('StaffAdjustIn.Btn_Com');
  await expect.poll(idle).toBeLessThan(idleBefore);

  const bill = () => page.evaluate(() => lumo.StaffData.getTotalSalary());
  const billBefore = await bill();
  await page.evaluate(() => lumo.UpManager.history());
  await player.tap('StaffCenterContent.Group_Buttons.0');
  await player.tap('StaffList.Btn_Train');
  await player.tap('StaffTrainUp.Btn_Cash');
  await player.see('EffectStaffUpgrade.m_pSureBtn');
  await player.photograph('the promoted');
  await player.tap('EffectStaffUpgrade.m_pSureBtn');
  await player.gone('EffectStaffUpgrade');
  expect(await bill()).toBeGreaterThan(billBefore);
  expect(faults).toEqual([]);
});
