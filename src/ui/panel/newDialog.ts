import { lumo } from '../../lumo.ts';
import type { UIDialog } from './UIDialog.ts';

export type DialogAnswer = ((ok: boolean) => unknown) | null;

interface DialogContent {
  text: string;
  callback: DialogAnswer;
  title: string;
  okText: string;
  cancelText: string;
  showClose: boolean;
  okState: string;
}

export function newDialog(content: DialogContent): UIDialog {
  const dialog = new lumo.UIDialog();
  dialog.titleStr = content.title;
  dialog.funcCallBack = content.callback;
  dialog.setText(content.text);
  dialog.btnOkStr = content.okText;
  dialog.btnNoStr = content.cancelText;
  if (content.okState) dialog.btnOk.currentState = content.okState;
  dialog.showClose = content.showClose;
  return dialog;
}
