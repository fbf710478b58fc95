import { lateOnStage } from '../tests/support/lateOnStage.ts';
import { Pupil } from '../tests/support/Pupil.ts';
import { lineage } from '../tests/support/play/looking.ts';
import { SamplesInPage } from '../tests/tour/inPage.ts';
import type { Client } from './boot/Client.ts';
import { lateScreens } from './core/lateScreens.ts';
import { Container } from './engine/display/Container.ts';
import { DisplayObject } from './engine/display/DisplayObject.ts';
import { layoutQueue } from './engine/display/layoutQueue.ts';
import { Stage } from './engine/display/Stage.ts';
import { Label } from './engine/kit/Label.ts';
import { resources } from './engine/resource/Resources.ts';
import { clock } from './engine/time/Clock.ts';
import { classNameOf, lumo } from './lumo.ts';
import { request } from './net/request.ts';

interface Rectangle {
  x: number;
  y: number;
  width: number;
  height: number;
}

/**
 * For developing and for journeys: tells where parts of views are, and shows a sample by the page's address
 * (`?view=SettingView`). Builds for players leave this file out.
 */
export function inspect(stage: Stage, client: Client): void {
  const pause = globalThis.lumoPaintsEvery ?? 0;
  const painted = paintSeldom(stage, pause);
  // All that a journey does not look at would be downloaded beside it.
  if (pause) resources.fetchAhead = () => {};
  (globalThis as Record<string, unknown>).lumoTest = {
    pupil: new Pupil(),
    painted,
    get stage() {
      return { width: stage.width, height: stage.height };
    },
    get hasAllScreens() {
      return client.hasScreens && !lateScreens.isAwaited;
    },
    get pictureBytes() {
      return resources.pictureBytes;
    },
    get late() {
      return lateOnStage(lumo.AppMediator.app());
    },
    async caughtUp(): Promise<void> {
      // The server answers in order.
      await new Promise((free) =>
        request(lumo.ConfigProto.PRO_REQ_HEARTBEAT, {}, { again: true, free: () => free(null), answered() {} }),
      );
      do await new Promise(requestAnimationFrame);
      while (resources.awaitsPictures(0));
    },
    rect(view: string, part?: string): Rectangle | null {
      const target = partOf(stage, view, part);
      if (!target) return null;
      const { x, y, width, height } = target.globalBounds;
      return { x, y, width, height };
    },
    coverOf(view: string, part?: string): string | null {
      const target = partOf(stage, view, part);
      return target && coverOf(stage, target, find(stage, view)!);
    },
    text(view: string): string {
      const panel = partOf(stage, view);
      return panel ? textsIn(panel).join('\n') : '';
    },
  };
  const address = new URLSearchParams(location.search);
  const view = address.get('view');
  if (!view && !address.has('stepped') && !address.has('samples')) return;
  globalThis.lumoSamples = new SamplesInPage(stage, client, address);
  if (view) void globalThis.lumoSamples.show(view);
}

/**
 * Without a graphics card, painting takes most of a machine, and journeys run side by side. They judge what is on the
 * stage: it moves and is laid out in each frame, but is painted only once in so many milliseconds. Whoever wants the
 * picture calls the returned function first.
 */
function paintSeldom(stage: Stage, pause: number): () => Promise<void> {
  let due = 0;
  if (pause) {
    stage.render = () => {
      if (clock.now() < due) return layoutQueue.flush();
      due = clock.now() + pause;
      Stage.prototype.render.call(stage);
    };
  }
  return async () => {
    due = 0;
    for (let frame = 0; frame < 2; frame++) await new Promise(requestAnimationFrame);
  };
}

/** A part of a view, or the view itself, while it is seen. */
function partOf(stage: Stage, view: string, part?: string): DisplayObject | null {
  const panel = find(stage, view);
  const target = panel && part ? memberAt(panel, part) : panel;
  return target?.stage && isSeen(target) ? target : null;
}

/** What takes the touches meant for the middle of a view's part: a popup that is still closing, say, or not seen yet. */
function coverOf(stage: Stage, part: DisplayObject, view: DisplayObject): string | null {
  const { x, y, width, height } = part.globalBounds;
  const touched = stage.touchAt(x + width / 2, y + height / 2);
  if (!(touched instanceof DisplayObject)) return null;
  if (touched === stage) return comingOver(view);
  const isKin = lineage(view).includes(touched) || lineage(touched).includes(view);
  return isKin ? null : classNameOf(touched) || touched.name || 'something';
}

/** A window or celebration above the view that cannot be seen yet: it hands its touches to the stage. */
function comingOver(view: DisplayObject): string | null {
  const { popUpLevel, effectLevel } = lumo.AppMediator.app();
  const all = [...popUpLevel.children, ...effectLevel.children];
  const above = all.slice(all.findIndex((one) => lineage(view).includes(one)) + 1);
  const coming = above.find(({ visible, veiled }) => visible && veiled);
  return coming ? classNameOf(coming) || coming.name : null;
}

/** The uppermost object of that class, or of a class with that name. */
function find(root: Container, name: string): DisplayObject | null {
  for (let i = root.numChildren - 1; i >= 0; i--) {
    const child = root.getChildAt(i)!;
    if (!child.visible) continue;
    if (classNameOf(child) === name) return child;
    const inner = child instanceof Container ? find(child, name) : null;
    if (inner) return inner;
    // Only now: a popup of one tab bears the name of its page.
    if (child.name === name) return child;
  }
  return null;
}

/** "m_pList.3.btnBuy" goes through members, arrays, rows of lists and children. */
function memberAt(start: DisplayObject, path: string): DisplayObject | null {
  let at: unknown = start;
  for (const step of path.split('.')) {
    if (!at) return null;
    const index = Number(step);
    if (!Number.isInteger(index) || Array.isArray(at)) at = (at as Record<string, unknown>)[step];
    else if ('rowAt' in (at as object)) at = (at as { rowAt(i: number): unknown }).rowAt(index);
    else at = (at as Container).getChildAt(index);
  }
  return (at as DisplayObject | null) ?? null;
}

function textsIn(object: DisplayObject): string[] {
  if (!object.visible) return [];
  if (object instanceof Label) return object.text ? [object.text] : [];
  return object instanceof Container ? object.children.flatMap(textsIn) : [];
}

function isSeen(object: DisplayObject): boolean {
  for (let at: DisplayObject | null = object; at; at = at.parent)
    if (!at.visible || at.veiled || at.alpha < 0.02) return false;
  return true;
}
