/*
 * Passes the personnel department and 4 to the handler that opens its upgrade scene.
 */
import type { Samples } from '../../../tests/tour/sample.ts';
import { lumo } from '../../lumo.ts';

export const samples: Samples = {
  EffectDepartmentUpgrade: {
    open: () => lumo.EffectsNotify.getInstance().EIDepartmentUpResp(lumo.DepartmentData.DT_PERSONNEL, 4),
    moment: 2300,
  },
};
