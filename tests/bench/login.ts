import { median, type Measure } from '../support/bench.ts';
import { comeBack, onMainScreen } from '../support/company.ts';
import { Game } from '../support/game.ts';

/** From the login button to a main screen with a city on it, for a company that has been played for a while. */
export default async function login(): Promise<Measure[]> {
  const seconds: number[] = [];
  for (let round = 0; round < 3; round++) seconds.push(await loginOnce());
  return [{ name: 'login pressed to main screen', value: median(seconds), unit: 's', budget: 3 }];
}

async function loginOnce(): Promise<number> {
  const game = await Game.open();
  try {
    const visit = await comeBack(game);
    // What loads behind the login screen has had its time when a player presses the button.
    await visit.page.waitForLoadState('networkidle');
    const start = performance.now();
    await visit.player.tap('LoadingUI.m_pLoginBtn');
    await onMainScreen(visit);
    return (performance.now() - start) / 1000;
  } finally {
    await game.close();
  }
}
