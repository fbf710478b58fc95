/*
 * Lists ready-made openings of the staff growth celebrations, successes and failures, for the tour
 * in the tests. An entry pairs a function that starts an effect through lumo.EffectManager with a
 * moment for the tour; batchOf and headOf draw the people from lumo.StaffData.
 */
import type { Samples } from '../../../tests/tour/sample.ts';
import type { Given } from '../../anim/celebration/effectViews.ts';
import { IEffectType } from '../../anim/celebration/IEffectType.ts';
import { lumo } from '../../lumo.ts';

/**
 * given is a function, so the staff are read when the sample is opened and not when the module
 * loads; Kind ties the arguments to the effect.
 */
const playing = <Kind extends IEffectType>(kind: Kind, given: () => Given<Kind>, moment: number) => ({
  open: () => lumo.EffectManager.startupEffect(kind, ...given()),
  moment,
});

/** Every third try fails; the second promotion brings a skill. */
const batchOf = (count: number, first = 0) =>
  lumo.StaffData.everybody.slice(first, first + count).map((staff, n) => ({
    ...staff,
    status: Number(n % 3 < 2),
    skill_id: n === 1 ? 203 : 0,
  }));

/**
 * Throws if everybody has no entry n, whereas batchOf just returns fewer members.
 */
const headOf = (n: number) => lumo.StaffData.everybody[n].head;

const swap = { old_skill_id: 101, new_skill_id: 205 };

/**
 * batchOf(5) gives the statuses 1, 1, 0, 1, 1 and skill 203 to the second; batchOf(12) goes beyond
 * the nine cards that StaffResultList deals.
 */
export const samples: Samples = {
  EffectStaffStarUp: playing(IEffectType.StaffUpStar, () => [{ success: 1, stars: 6, head: headOf(4) }], 2900),
  'EffectStaffStarUp.failed': playing(IEffectType.StaffUpStar, () => [{ success: 0, stars: 2, head: headOf(1) }], 2750),
  EffectStaffUpgrade: playing(IEffectType.StaffLevelUp, () => [{ list: batchOf(5), percent: 20 }], 3800),
  'EffectStaffUpgrade.one': playing(IEffectType.StaffLevelUp, () => [{ list: batchOf(1, 8), percent: 20 }], 3800),
  'EffectStaffUpgrade.three': playing(IEffectType.StaffLevelUp, () => [{ list: batchOf(3, 2), percent: 20 }], 3800),
  'EffectStaffUpgrade.twelve': playing(IEffectType.StaffLevelUp, () => [{ list: batchOf(12), percent: 17 }], 2450),
  EffectStaffStarUpBatch: playing(IEffectType.StaffStarUpBatch, () => [batchOf(11)], 4200),
  EffectStaffSkillLearn: playing(IEffectType.StaffSkillLearn, () => [{ skill_id: 201 }], 2900),
  'EffectStaffSkillLearn.failed': playing(IEffectType.StaffSkillLearnFail, () => [{ skill_id: 201 }], 2700),
  EffectStaffSkillUp: playing(IEffectType.StaffSkillUpgrade, () => [{ skill_id: 105, skill_level: 3 }], 2500),
  EffectStaffSkillTrans: playing(IEffectType.StaffSkillTransform, () => [{ ...swap }], 1400),
  'EffectStaffSkillTrans.failed': playing(
    IEffectType.StaffSkillTransform,
    () => [{ ...swap, is_success: false }],
    1400,
  ),
};
