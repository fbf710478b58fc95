import type { Page } from '../../core/pageOf.ts';
import { whereabouts } from '../../core/whereabouts.ts';
import { Container } from '../../engine/display/Container.ts';
import type { DisplayObject } from '../../engine/display/DisplayObject.ts';
import { attempt } from '../../engine/faults.ts';
import { Scroller } from '../../engine/kit/Scroller.ts';
import { TextInput } from '../../engine/kit/TextInput.ts';
import { windows } from './windows.ts';

/**
 * Draws a page anew although nobody has asked for it: nothing that the player has written or ticked is touched, and his
 * lists stay where he has scrolled them.
 */
export function undisturbed(page: Page, draw: () => unknown): void {
  const parts = partsOf(page);
  const written = parts.filter((part) => part instanceof TextInput).filter(({ holdsWriting }) => holdsWriting);
  // The page's own fields outlive that, and those in its rows do not.
  const fields = written.filter((field) => Object.values(page).includes(field));
  const keepsFields = fields.length > 0 && fields.length === written.length;
  if (page.losesWhenRedrawn && !keepsFields) return;
  const before = [
    ...fields.map((field) => [field, { text: field.text }] as const),
    ...parts.flatMap((part) =>
      part instanceof Scroller ? [[part, { scrollX: part.scrollX, scrollY: part.scrollY }] as const] : [],
    ),
  ];
  draw();
  for (const [part, settings] of before) {
    if (Object.entries(settings).some(([name, value]) => Reflect.get(part, name) !== value))
      Object.assign(part, settings);
  }
}

/** What the server has told anew is the client's, and the window on view looks again. */
export function renewCurrentPanel(): void {
  const panel = windows.CurrentPanel;
  if (panel) undisturbed(panel.pageOnView, () => whereabouts.renew(() => attempt(panel, () => panel.onrefresh())));
}

function partsOf(part: DisplayObject): DisplayObject[] {
  return [part, ...(part instanceof Container ? part.children.flatMap(partsOf) : [])];
}
