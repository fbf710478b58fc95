import type { Samples, Visitor } from '../../../tests/tour/sample.ts';
import type { ListItemRenderer } from '../../core/ListItemRenderer.ts';
import { lumo } from '../../lumo.ts';

const hire = (way: number) => async (game: Visitor) => {
  await game.open(lumo.StaffCommand.STAFF_HIRE);
  await game.tap(game.view('StaffHireList').m_pList.list.rowAt(way) as ListItemRenderer);
  if (lumo.UpManager.CurrentPanel?.name !== 'StaffHireList') await game.confirm();
};

export const samples: Samples = {
  EffectStaffHire: { open: hire(0), moment: 4400 },
  'EffectStaffHire.two': { open: hire(0), moment: 2200 },
  'EffectStaffHire.six': { open: hire(2), moment: 2500 },
};
