/*
 * Starts scenes that can end well or badly and checks which onlookers come up, the glad crowd or
 * the let-down one. Each row names a case, opens its scene and says whether the glad ones are due.
 */
import { expect, test } from 'vitest';
import { play } from '../../tests/support/play.ts';
import { IEffectType } from '../anim/celebration/IEffectType.ts';
import type { Image } from '../engine/kit/Image.ts';
import { lumo } from '../lumo.ts';

/**
 * Carries no is_success on purpose: the row that passes it unchanged expects the glad crowd, and
 * the other adds is_success: false.
 */
const swap = { old_skill_id: 101, new_skill_id: 205 };
const research = { item_id: 204, building_type: 2002 };

test.each([
  ['a star', () => lumo.EffectManager.startupEffect(IEffectType.StaffUpStar, { success: 1, stars: 2 }), true],
  ['no star', () => lumo.EffectManager.startupEffect(IEffectType.StaffUpStar, { success: 0, stars: 2 }), false],
  ['a skill', () => lumo.EffectManager.startupEffect(IEffectType.StaffSkillLearn, { skill_id: 201 }), true],
  ['no skill', () => lumo.EffectManager.startupEffect(IEffectType.StaffSkillLearnFail, { skill_id: 201 }), false],
  ['a new skill', () => lumo.EffectManager.startupEffect(IEffectType.StaffSkillTransform, swap), true],
  [
    'the wrong skill',
    () => lumo.EffectManager.startupEffect(IEffectType.StaffSkillTransform, { ...swap, is_success: false }),
    false,
  ],
  [
    'a find',
    () => lumo.EffectManager.startupEffect(IEffectType.DevelopmentResearch, { ...research, is_success: true }),
    true,
  ],
  [
    'no find',
    () => lumo.EffectManager.startupEffect(IEffectType.DevelopmentResearch, { ...research, is_success: false }),
    false,
  ],
  ['a post', () => lumo.EffectManager.startupEffect(IEffectType.ClanAreanResult, { state: 1, position: 3 }), true],
  ['no post', () => lumo.EffectManager.startupEffect(IEffectType.ClanAreanResult, { state: 0, position: 3 }), false],
  ['nobody', () => lumo.EffectManager.startupEffect(IEffectType.ShopChiefHuntingPostion, { staff: false }), false],
])('after %s the right people come up', async (_, open, isGlad) => {
  const game = await play();
  await game.wait(2000);
  open();
  // The scene was started last, so it is taken to be the last child of the effect level.
  const scene = lumo.ApplicationMediator.app().effectLevel.children.at(-1) as unknown as {
    crowd: Image;
    letDown: Image;
  };
  // Waits for either picture, so that a wrong outcome fails at the comparison below instead of
  // running out of time here.
  await game.until(() => scene.crowd.visible || scene.letDown.visible);
  // Comparing both flags also catches a scene that shows both pictures at once.
  expect([scene.crowd.visible, scene.letDown.visible]).toEqual([isGlad, !isGlad]);
});
