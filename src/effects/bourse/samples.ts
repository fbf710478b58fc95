/*
 * Opens the sample through the effects notifier, with a title level of 4.
 */
import type { Samples } from '../../../tests/tour/sample.ts';
import { lumo } from '../../lumo.ts';

export const samples: Samples = {
  EffectUpgradeBourseTitle: {
    open: () => lumo.EffectsNotify.getInstance().EIBourseTitleUpgradeResp({ titleLv: 4 }),
    moment: 1600,
  },
};
