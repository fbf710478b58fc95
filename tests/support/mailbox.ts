import type { SecretaryType } from '../../src/core/shared/SecretaryType.ts';
import type { DisplayObject } from '../../src/engine/display/DisplayObject.ts';
import { Label, LinkEvent } from '../../src/engine/kit/Label.ts';
import { lumo } from '../../src/lumo.ts';
import type { SecretaryRemindItem } from '../../src/secretary/mail/SecretaryRemindItem.ts';
import type { Playing } from './play.ts';
import { shown } from './play/looking.ts';

/** Opens the mailbox, and in it the newest mail of that type. */
export async function openMail(game: Playing, type: SecretaryType) {
  await game.open(lumo.SSecretaryCommand.SSECRETARY_OPEN_EMAIL);
  const box = game.view(lumo.EmailView);
  const place = box.data_list.findIndex((mail) => mail.type === type);
  await game.tap(game.row(box.contentList.list, place));
  await game.wait(400);
  return box.ReceiveView as InstanceType<typeof lumo.SecretaryReceiveView>;
}

/** Opens the newest reminder or mail of that type as a player does, and answers its text and the links in that. */
export async function openLetter(game: Playing, type: SecretaryType) {
  lumo.UpManager.closeAll(false);
  await game.wait(400);
  let text: DisplayObject;
  if (type >= 20000) text = (await openMail(game, type)).Message;
  else {
    await game.open(lumo.SSecretaryCommand.SSECRETARY_MAIN, { tabs: 1 });
    const { contentList, data_list } = game.view(lumo.RemindView);
    text = game.row<SecretaryRemindItem>(
      contentList.list,
      data_list.findIndex((one) => one.type === type),
    ).Message;
  }
  const links = shown(text).flatMap((one) => (one instanceof Label ? one.runs.flatMap(({ link }) => link ?? []) : []));
  return { text, links };
}

/** Follows a link such as "96,0", which a text in there must hold. */
export async function followLink(game: Playing, within: DisplayObject, link: string): Promise<void> {
  const holder = shown(within).find((one) => one instanceof Label && one.runs?.some((run) => run.link === link));
  if (!holder) throw new Error(`No text holds the link ${link}`);
  holder.dispatch(new LinkEvent(link));
  await game.wait(400);
}
