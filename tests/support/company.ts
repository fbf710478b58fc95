import type { Beginning } from '../../practice/accounts.ts';
import type { Game, Visit } from './game.ts';

/** Comes back as somebody who has played and agreed before, and waits for the main screen. */
export async function enterCompany(game: Game, like: Beginning = 'complete'): Promise<Visit & { account: string }> {
  const { account } = game.practice.control.open({ like });
  // A new company with a secretary: as far as the first login leads.
  if (like === 'unattended') game.practice.control.set({ account, role: { secretary_id: 1 } });
  await game.context.addInitScript((openId) => {
    if (localStorage.getItem('lumo.openid')) return;
    localStorage.setItem('lumo.openid', openId);
    localStorage.setItem(`IsAgreeCb_${openId}`, '1');
  }, account);
  const visit = await game.visit();
  await visit.player.tap('LoadingUI.m_pLoginBtn');
  await onMainScreen(visit);
  return { ...visit, account };
}

export async function onMainScreen({ page, player }: Visit): Promise<void> {
  await player.see('ToolBarPanel.CompanyBtn');
  await page.waitForFunction(() => globalThis.lumoTest?.rect('LoadingUI') === null);
}
