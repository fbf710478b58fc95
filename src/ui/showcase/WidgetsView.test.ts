/*
 * Opens the page of widgets on a simulated stage, drags the slider, taps and scrolls the list,
 * then closes the page and checks that it has left the stage.
 */
import { expect, test } from 'vitest';
import { UiStage } from '../../../tests/support/uiStage.ts';
import { lumo } from '../../lumo.ts';
import { UpManager } from '../windows/UpManager.ts';
import { WidgetsView } from './WidgetsView.ts';

test('the page of all widgets lives in plain Node as it does on the screen', () => {
  const ui = new UiStage();
  const view = new WidgetsView();
  UpManager.popView(view, '部件');
  // Lets ten frames pass before any position is read from the page.
  ui.time.frames(10);

  // Both are points: one on the thumb, one at the slider's right end. The drag ends 50 beyond that
  // end, so the expected 100 also shows that the value stops at its maximum.
  const [x, y] = [view.uSlider.thumb!.localToGlobal(20, 20), view.uSlider.localToGlobal(view.uSlider.width, 20)];
  ui.touch.begin(1, x.x, x.y);
  ui.touch.move(1, y.x + 50, y.y);
  ui.touch.end(1, y.x + 50, y.y);
  expect(view.uSliderText.text).toBe('100');

  // The list has 1000 entries, so a small number of rows shows that it builds only those near the
  // view.
  expect(view.uList.visibleRows.length).toBeLessThan(12);
  ui.tap(view.uList.rowAt(2)!);
  expect(view.uList.selectedItem).toMatchObject({ name: '云端科技' });
  // 92 is the row height in `CompanyRowSkin`, and the list has no gap, so this brings row 900 to
  // the top. The rows are read two frames later.
  view.uScroller.scrollY = 92 * 900;
  ui.time.frames(2);
  expect(view.uList.rowAt(900)).not.toBeNull();

  lumo.UpManager.closeAll(false);
  expect(view.stage).toBeNull();
});
