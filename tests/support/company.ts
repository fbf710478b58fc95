import type { Beginning } from '../../practice/accounts.ts';
import { skipOpening } from '../../practice/task/opening.ts';
import type { Game, Visit, Visiting } from './game.ts';

type Return = Visit & { account: string };

/** Comes back as somebody who has played and agreed before, up to the login screen. */
export async function comeBack(
  game: Game,
  like: Beginning = 'complete',
  role: object = {},
  visiting: Visiting = {},
): Promise<Return> {
  const { account } = game.practice.control.open({ like });
  game.practice.control.set({ account, role });
  await game.context.addInitScript((openId) => {
    // Firefox runs this in the blank page as well, which has no storage.
    if (origin === 'null' || localStorage.getItem('lumo.openid')) return;
    localStorage.setItem('lumo.openid', openId);
    localStorage.setItem(`IsAgreeCb_${openId}`, '1');
  }, account);
  return { ...(await game.visit(visiting)), account };
}

/**
 * Comes back and waits for the main screen; a young company has the opening dialogue behind it. `hour` is for what is
 * open by the clock: "12:00:00".
 */
export async function enterCompany(game: Game, like: Beginning = 'complete', hour?: string): Promise<Return> {
  // A new company with a secretary: as far as the first login leads.
  const visit = await comeBack(game, like, like === 'unattended' ? { secretary_id: 1 } : {});
  const { world } = game.practice;
  skipOpening(world.player(world.find(visit.account)!));
  if (hour) game.practice.control.clock({ account: visit.account, at: hour });
  await visit.player.tap('LoadingUI.m_pLoginBtn');
  await onMainScreen(visit);
  return visit;
}

/** Waits for the main screen, and for whatever it leads to. */
export async function onMainScreen(visit: Visit): Promise<void> {
  await seeMainScreen(visit);
  await visit.page.waitForFunction(() => globalThis.lumoTest?.hasAllScreens);
}

export async function seeMainScreen({ page, player }: Visit): Promise<void> {
  await player.see('ToolBarPanel.CompanyBtn');
  await page.waitForFunction(() => globalThis.lumoTest?.rect('LoadingUI') === null);
}
