import { beforeEach, expect, test, vi } from 'vitest';
import { loadTexts, UiStage } from '../../../tests/support/uiStage.ts';
import { lumo } from '../../lumo.ts';
import { BasePanel } from '../panel/BasePanel.ts';
import { UIDialog } from './UIDialog.ts';

let ui: UiStage;
let below: BasePanel;
const log: string[] = [];

class Below extends BasePanel {
  override onrefresh(): void {
    log.push('refreshed');
  }
}

beforeEach(() => {
  ui = new UiStage();
  loadTexts();
  below = new Below();
  below.width = below.height = 600;
  lumo.UpManager.popView(below);
  log.length = 0;
});

const open = (): UIDialog => lumo.UpManager.CurrentPanel as UIDialog;

test('without any wishes it has the usual title and buttons', () => {
  lumo.UpManager.dialog('Sure?');
  const { lblTitle, btnOk, btnNo, btnClose } = open();
  expect([lblTitle.text, btnOk.text, btnNo.text, btnClose.visible]).toEqual(['提示', '确定', '取消', false]);
  expect([btnOk.currentState, btnNo.currentState]).toEqual(['SBlue', 'SBlue']);
  expect(below.visible).toBe(true);
});

test('an answer comes when the panel below stands again, and can ask anew', () => {
  lumo.UpManager.dialog('First?', (ok) => {
    log.push(`first ${ok}`);
    lumo.UpManager.dialog('Second?', (again) => log.push(`second ${again}`), '', true);
  });
  ui.tap(open().btnOk);
  expect(log).toEqual(['refreshed', 'first true']);
  expect(lumo.UpManager.panels).toEqual([below]);
  const { btnOk, btnNo } = open();
  expect(btnNo.visible).toBe(false);
  expect(btnOk.localToGlobal(btnOk.width / 2).x).toBeCloseTo(375);
  ui.tap(btnOk);
  expect(log.at(-1)).toBe('second true');
  expect(lumo.UpManager.CurrentPanel).toBe(below);
});

test('a tap beside it changes nothing, also not for a dialog below another', () => {
  const answered = vi.fn();
  lumo.UpManager.dialog('Lower?', answered);
  const lower = open();
  lumo.UpManager.dialog('Upper?', answered);
  ui.tapAt(20, 20);
  ui.tap(open().btnNo);
  expect(answered.mock.calls).toEqual([[false]]);
  ui.tapAt(20, 20);
  expect(open()).toBe(lower);
});

test('the close button only closes', () => {
  const answered = vi.fn();
  lumo.UpManager.dialog('Sure?', answered, 'Title', false, 'Go', true, 'Yellow', 'Stay');
  const { btnClose, btnOk, btnNo } = open();
  expect([btnOk.text, btnOk.currentState, btnNo.text]).toEqual(['Go', 'Yellow', 'Stay']);
  ui.tap(btnClose);
  expect(lumo.UpManager.CurrentPanel).toBe(below);
  expect(answered).not.toHaveBeenCalled();
});

test('a dialog grows with its text as far as the screen allows', () => {
  const dialog = new UIDialog();
  dialog.setText('short', 'second');
  const { height } = dialog;
  dialog.setText('长'.repeat(200));
  expect(dialog.height).toBeGreaterThan(height);
  dialog.setText('长'.repeat(5000));
  lumo.UpManager.dialogShow(dialog);
  expect(dialog.height).toBeLessThan(1334);
  expect(dialog.btnOk.localToGlobal(0, dialog.btnOk.height).y).toBeLessThan(1334);
});
