import { median, type Measure } from '../support/bench.ts';
import { slowProcessor } from '../support/browser.ts';
import { comeBack, onMainScreen } from '../support/company.ts';
import { Game } from '../support/game.ts';

export const weighs = true;

/** From the login button to a main screen with a city on it, for a company that has been played for a while. */
export default async function login(): Promise<Measure[]> {
  const [usual, slow]: number[][] = [[], []];
  for (let round = 0; round < 3; round++) {
    usual.push(await loginOnce());
    slow.push(await loginOnce(true));
  }
  return [
    { name: 'login pressed to main screen', value: median(usual), unit: 's', budget: 3 },
    { name: 'login pressed to main screen, on a slow phone', value: median(slow), unit: 's', budget: 5.5 },
  ];
}

async function loginOnce(onSlowPhone = false): Promise<number> {
  const game = await Game.open();
  try {
    const visit = await comeBack(game);
    // What loads behind the login screen has had its time when a player presses the button.
    await visit.page.waitForLoadState('networkidle');
    if (onSlowPhone && !(await slowProcessor(visit.page))) return NaN;
    const start = performance.now();
    await visit.player.tap('LoadingUI.m_pLoginBtn');
    await onMainScreen(visit);
    return (performance.now() - start) / 1000;
  } finally {
    await game.close();
  }
}
