/*
 * Opens the placement scenes as samples: an appointment, and a hunt that is still searching, finds
 * somebody or finds nobody.
 */
import type { Samples } from '../../../tests/tour/sample.ts';
import { IEffectType } from '../../anim/celebration/IEffectType.ts';
import { lumo } from '../../lumo.ts';
import type { StaffModel } from '../../staff/model/StaffModel.ts';

const somebody = (n: number) => lumo.StaffData.everybody[n].copyData();
/**
 * Spreading undefined adds nothing, so hunt() sends just staff: false. The flag comes last, to win
 * over a field of that name in the record.
 */
const hunt = (found?: StaffModel) =>
  lumo.EffectManager.startupEffect(IEffectType.ShopChiefHuntingPostion, { ...found, staff: !!found });

export const samples: Samples = {
  EffectSetPosition: {
    open: () => lumo.EffectManager.startupEffect(IEffectType.DepartmentStaffPosition, somebody(3)),
    moment: 1500,
  },
  'EffectSetPosition1.searching': () => hunt(),
  EffectSetPosition1: { open: () => hunt(somebody(6)), moment: 2700 },
  'EffectSetPosition1.nobody': { open: () => hunt(), moment: 2200 },
};
