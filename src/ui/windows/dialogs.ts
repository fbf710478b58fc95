import { lateScreens } from '../../core/lateScreens.ts';
import { lumo } from '../../lumo.ts';
import type { GPanel } from '../panel/GPanel.ts';
import { popView } from './stack.ts';
import type { UIDialog } from './UIDialog.ts';
import { windows } from './windows.ts';

type Answer = UIDialog['funcCallBack'];

/** An empty text means the usual one. */
export function dialog(
  text: string,
  callback: Answer = null,
  title = '',
  hideCancel = false,
  okText = '',
  showClose = false,
  okState = '',
  cancelText = '',
): void {
  const fields = { funcCallBack: callback, titleStr: title, btnOkStr: okText, btnNoStr: cancelText, showClose };
  const view = prepare(text, okState, fields);
  if (hideCancel) view.hideCancel();
  dialogShow(view);
}

export function dialog2(
  text: string,
  callback: Answer = null,
  title = '',
  okText = '',
  cancelText = '',
  widenButtons = false,
  showClose = false,
  okState = '',
): void {
  const fields = { funcCallBack: callback, titleStr: title, btnOkStr: okText, btnNoStr: cancelText, showClose };
  const view = prepare(text, okState, fields);
  if (widenButtons) for (const button of [view.btnOk, view.btnNo]) button.width *= 1.1;
  dialogShow(view);
}

function prepare(text: string, okState: string, fields: Partial<UIDialog>): UIDialog {
  const view = Object.assign(new lumo.UIDialog(), fields);
  view.setText(text);
  if (okState) view.btnOk.currentState = okState;
  return view;
}

/** Says something, with one button as the only way on. */
export function tell(words: string, goOn = (): unknown => null, button = '', title = ''): void {
  dialog(words, () => goOn(), title, true, button);
}

/** Says what is lacking, or what may be had, with one button that leads there, and a cross. */
export function offer(words: string, button: string, go = (): unknown => null, title = '', look = ''): void {
  dialog(words, () => go(), title, true, button, true, look);
}

/** A question with a yes of its own, and perhaps a no; the cross declines, too. */
export function ask(question: string, yes: string, agreed: () => unknown, title = '', no = ''): void {
  dialog(question, (ok) => ok && agreed(), title, false, yes, true, '', no);
}

/** Shows a prepared dialog; what it covers stays visible. */
export function dialogShow(view: GPanel, closeOthers = false): void {
  popView(view, '', windows.STYLE_UP, closeOthers, true);
}

/**
 * Says why the game cannot go on: there is no way past its one button. The tweens have ended, so whatever floated over
 * the windows, like a broadcast, a gain or a fade to black, would stay there.
 */
export function lastWord(words: string, goOn: () => unknown, button = ''): void {
  lateScreens.forget();
  const { tickerLevel, topLevel, coinLevel } = lumo.ApplicationMediator.app();
  for (const layer of [tickerLevel, topLevel, coinLevel]) layer.removeChildren();
  tell(words, goOn, button);
  windows.m_pLastWord = windows.CurrentPanel;
}
