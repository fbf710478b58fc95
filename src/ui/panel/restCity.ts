import type { EffectBase } from '../../anim/celebration/EffectBase.ts';
import { lumo } from '../../lumo.ts';

/**
 * In the dark beneath a popup or a celebration the city holds still. It would cost more than what the player looks at,
 * and draw the eye away from it.
 */
export function restCity(): void {
  const { m_pMask } = lumo.UpManager;
  const isMasked = Boolean(m_pMask?.visible && m_pMask.parent);
  const { effectLevel, mapLevel } = lumo.ApplicationMediator.app();
  const isDarkened = effectLevel.children.some((scene) => scene.visible && (scene as EffectBase).darkens);
  mapLevel.node.rest(isMasked || isDarkened);
}
