/*
 * Checks what a parking place shows with a car and without one.
 */
import { expect, test } from 'vitest';
import { loadTexts, UiStage } from '../../../tests/support/uiStage.ts';
import { lumo } from '../../lumo.ts';
import '../../register.ts';
import { RoleCardCarItem } from './RoleCardCarItem.ts';
import { RoleCardCarItemSkin } from './carSkin.tsx';

// Ids 7 and 57 share a name, as 57 % 50 is 7 and 119500 + 7 is 119507. Id 0 is a real car and must
// not pass for an empty place.
test.each([
  [{ car_id: 7 }, 'Car7_png', 119507],
  [{ car_id: 57 }, 'Car7_png', 119507],
  [{ car_id: 0 }, 'Car0_png', 119500],
  [{}, null, null],
])('a parking place with %o', (place, picture, name) => {
  Object.assign(lumo, { RoleCardCarItemSkin });
  const ui = new UiStage();
  loadTexts();
  const row = ui.stage.addChild(new RoleCardCarItem());
  row.data = place;
  expect([row.carImg.visible, row.parkBg.visible]).toEqual([picture !== null, picture === null]);
  if (name) expect([row.carImg.source, row.label.text]).toEqual([picture, lumo.Language.getLanguage(name)]);
});
