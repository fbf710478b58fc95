import type { EImageSprite } from '../anim/images/EImageSprite.ts';
import type { Group } from '../engine/display/Group.ts';
import type { Celebration } from './Celebration.ts';

/** A sprite of the scene in the middle of a group, whatever the size of its pictures; `rise` lifts it. */
export function spriteOn(
  scene: Pick<Celebration, 'addSprite'>,
  effect: string,
  group: Group,
  scale = 1,
  rise = 0,
): EImageSprite {
  const sprite = scene.addSprite(effect, group, { scale });
  const turnsAboutItsMiddle = !!sprite.eff_config && 'anim' in sprite.eff_config;
  if (turnsAboutItsMiddle) return Object.assign(sprite, { x: group.width / 2, y: group.height / 2 - rise });
  return Object.assign(sprite, { horizontalCenter: 0, verticalCenter: -rise });
}
