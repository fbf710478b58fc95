/*
 * Lists three openings of the poaching duel for the tour: one that is won, the same one looked at
 * earlier, and one that is lost. All of them allow the bar to be as wide as the stage.
 */
import type { Samples, Visitor } from '../../../tests/tour/sample.ts';
import { IEffectType } from '../../anim/celebration/IEffectType.ts';
import { lumo } from '../../lumo.ts';

/**
 * The outcome is fixed when the table is built, but the staff record is read only when a sample
 * opens. The eighth entry must exist by then, since its fields are read unchecked.
 */
const duel = (is_success: boolean) => (game: Visitor) => {
  const staff = lumo.StaffData.everybody[7];
  lumo.EffectManager.startupEffect(IEffectType.HeadhuntingPoach, {
    is_success,
    staff_id: staff.staff_id,
    staff_head: staff.head,
    staff_level: staff.level,
    staff_name: lumo.StaffUtil.nameOf(staff),
    new_role_head: lumo.RoleData.Head,
    new_role_name: lumo.RoleData.Nick,
    new_role_rid: 0,
    new_role_head_url: 0,
    cur_role_head: 4,
    cur_role_name: game.rival,
    cur_role_rid: 0,
    cur_role_head_url: 0,
  });
};

const allow = { cut: { Group_Bar: 'It is as wide as the stage on which the duel began.' } };

export const samples: Samples = {
  EffectHeadhuntingPoach: { open: duel(true), moment: 9900, allow },
  'EffectHeadhuntingPoach.tug': { open: duel(true), moment: 3900, allow },
  'EffectHeadhuntingPoach.failed': { open: duel(false), moment: 9900, allow },
};
