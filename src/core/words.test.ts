import { describe, expect, it, vi } from 'vitest';
import { lumo } from '../lumo.ts';
import { Language } from './Language.ts';
import { known, markup, note, notify, rich, text } from './words.ts';

Object.assign(Language.getInstance().getObject(), { Paid: '%s paid <u>%d</u>%%' });

describe('text and rich', () => {
  it.each([
    [text('Paid', 'Ann', 5), 'Ann paid <u>5</u>%'],
    [text('Paid', '%s $&', 5), '%s $& paid <u>5</u>%'],
    [text('Paid', 'Ann'), 'Ann paid <u>%d</u>%'],
    [rich('Paid', '<u>[img]x[/img]', 5), '＜u＞［img］x［/img］ paid <u>5</u>%'],
    [rich('Paid', markup('[img]x[/img]'), 5), '[img]x[/img] paid <u>5</u>%'],
    [rich('Paid', markup`<b>${'</b>'}\n${markup('<br>')}</b>`, 5), '<b>＜/b＞\n<br></b> paid <u>5</u>%'],
    [known`${'Ann'}  Lv ${3}`, 'Ann  Lv 3'],
    [known`${null} Lv ${0}`, 'Lv 0'],
    [known`Lv ${3} ${undefined}`, 'Lv 3'],
    [known`${'\nAnn\r\n\nLee'} Lv ${3}`, 'Ann Lee Lv 3'],
  ])('%j', (made, wanted) => expect(made).toBe(wanted));
});

it('notifies with the body that the note names, and compiles with no other', () => {
  const sendNotification = vi.fn();
  Object.assign(lumo, { ApplicationFacade: { sendNotification } });
  const [bare, tab] = [note('bare'), note<{ tab: number }>('tab')];
  notify(tab, { tab: 2 });
  expect(sendNotification).toHaveBeenCalledWith('tab', { tab: 2 });
  notify(bare);
  notify(note<number | undefined>('optional'));
  notify(note<boolean>('flag'), Math.random() < 1);
  // @ts-expect-error The body is missing.
  notify(tab);
  // @ts-expect-error The body is another.
  notify(tab, { page: 2 });
  // @ts-expect-error There is no body.
  notify(bare, 2);
  // @ts-expect-error A bare name says nothing of its body.
  notify('tab');
});
