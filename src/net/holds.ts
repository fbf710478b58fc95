import { lumo } from '../lumo.ts';

/** What can be kept from the player's eyes until an animation has told him of it. */
export type Hold = keyof typeof HOLDS;

const HOLDS = {
  coins: {
    take: () => lumo.PushNotify.stopPlayCoin(),
    letGo: () => lumo.PushNotify.startPlayCoin(),
  },
  items: {
    take: () => lumo.PushNotify.stopPlayItem(),
    letGo: () => lumo.PushNotify.startPlayItem(),
  },
  labels: {
    take: () => void (lumo.EffAddLabel.IsLock = true),
    letGo() {
      // A celebration keeps them back itself, and shows them when it ends.
      if (lumo.EffectManager.m_bIsPlaying || lumo.EffectManager.m_bIsLock) return;
      lumo.EffAddLabel.IsLock = false;
      if (lumo.CSocket.hasSession) lumo.EffAddLabel.startEffect();
    },
  },
  celebrations: {
    take: () => lumo.EffectManager.lockEffect(),
    letGo() {
      // The one that plays starts the next.
      if (lumo.EffectManager.m_bIsPlaying) lumo.EffectManager.m_bIsLock = false;
      else lumo.EffectManager.unlockEffect();
    },
  },
};

export function hold(...holds: readonly Hold[]): void {
  for (const name of holds) HOLDS[name].take();
}

export function letGo(...holds: readonly Hold[]): void {
  for (const name of holds) HOLDS[name].letGo();
}
