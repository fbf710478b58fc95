import type { Shell } from '../../src/core/platform/shell.ts';

/** An app around the client, where the player enters by the login button. As text it also goes into pages. */
export function appShell(account: () => string): Shell {
  const listeners: Record<string, ((text: string) => void) | undefined> = {};
  const answers: Record<string, (() => [report: string, says: object]) | undefined> = {
    getConfig: () => ['onGetConfig', { isShowLogin: true }],
    showlogin: () => ['onLoginSuccess', { os: 'android', uid: account() }],
    logout: () => ['onLogoutSuccess', {}],
  };
  return {
    os: 'Android',
    on: (report, listener) => void (listeners[report] = listener),
    call(operation) {
      const [report, says] = answers[operation]?.() ?? [];
      if (report) listeners[report]?.(JSON.stringify(says));
    },
  };
}
