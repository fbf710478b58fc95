import type { Samples } from '../../../tests/tour/sample.ts';
import { IEffectType } from '../../anim/celebration/IEffectType.ts';
import { lumo } from '../../lumo.ts';

const somebody = () => ({ ...Object.values(lumo.StaffData.staff_list)[0] });
const hunt = (record: object) => lumo.EffectManager.startupEffect(IEffectType.ShopChiefHuntingPostion, record);

export const samples: Samples = {
  EffectSetPosition: {
    open: () => lumo.EffectManager.startupEffect(IEffectType.DepartmentStaffPosition, somebody()),
    moment: 1500,
  },
  'EffectSetPosition1.searching': () => hunt({ staff: false }),
  EffectSetPosition1: { open: () => hunt({ ...somebody(), staff: true }), moment: 2700 },
  'EffectSetPosition1.nobody': { open: () => hunt({ staff: false }), moment: 2200 },
};
