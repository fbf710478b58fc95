import { basename } from 'node:path';
import { DisplayObject } from '../../src/engine/display/DisplayObject.ts';
import { EngineObject, EventDispatcher } from '../../src/engine/events.ts';
import { clock } from '../../src/engine/time/Clock.ts';
import { Timer } from '../../src/engine/time/Timer.ts';
import { Tween } from '../../src/engine/time/Tween.ts';
import { classByName, classNameOf, lumo } from '../../src/lumo.ts';
import { nameOf, within } from './sight.ts';

/** Something that goes on by itself once it was started. */
interface Started {
  what: string;
  /** The objects that it works on or for, as far as they are known. */
  owners: unknown[];
  /** The files of the calls that led to it, the nearest first. */
  files: string[];
  isRunning(): boolean;
}

/** These run for many at once, whoever was first to need them; what they run is watched by itself. */
const SHARED = /\/(Tween|Timer|AnimateTimer)\.ts$/;
/** These start things for whoever calls them. */
const HELPERS =
  /\/src\/(engine\/|core\/(utils\/|Utils)|anim\/(actions|sprites)\/|ui\/(panel|windows)\/(?!Up))|node_modules|^node:|^$/;

/**
 * Notes what is started from now on, and tells later what of it still runs for a screen that has gone. What a model or
 * the city starts meanwhile is theirs, and may go on.
 */
export class Leftovers {
  private readonly started: Started[] = [];
  /** Everything that was part of a screen, with its window. */
  private readonly seen = new Map<unknown, DisplayObject>();
  private readonly undo: (() => void)[] = [];
  private readonly firstNew = new EngineObject().hashCode;

  constructor() {
    const { started } = this;
    const note = (what: string, owners: unknown[], isRunning: () => boolean): void => {
      const files = callers().filter((file) => !file.endsWith('/Leftovers.ts'));
      if (!SHARED.test(files[0])) started.push({ what, owners, isRunning, files });
    };

    const after = clock.after.bind(clock);
    clock.after = (ms, call) => {
      let waits = true;
      note('a timer', [], () => waits);
      const cancel = after(ms, () => {
        waits = false;
        call();
      });
      return () => {
        waits = false;
        cancel();
      };
    };
    this.undo.push(() => Reflect.deleteProperty(clock, 'after'));

    this.watch(Timer.prototype, 'start', (timer) => note('a timer', receiversOf(timer), () => timer.running));
    this.watch(clock, 'addFrame', (_, call, receiver) =>
      note('a frame listener', [receiver], () =>
        clock['frameListeners'].some((one) => one.call === call && one.receiver === receiver),
      ),
    );
    this.watch(lumo.AnimateTimer.prototype, 'push', (timer, action: { isLife: boolean }) =>
      note('an animation', Object.values(action), () => action.isLife && timer['m_pList'].includes(action as never)),
    );
    this.watch(lumo.ApplicationFacade.getInstance(), 'registerMediator', (facade, mediator) =>
      note(
        'a mediator',
        [mediator['viewComponent']],
        () => facade.retrieveMediator(mediator.mediatorName) === mediator,
      ),
    );
    this.watch(EventDispatcher.prototype, 'on', (target, type: string, listener: unknown, receiver: unknown) => {
      // A listener on a part of the screen goes with that part.
      if (target.hashCode > this.firstNew) return;
      note(`a listener to "${type}"`, [receiver], () =>
        Boolean(
          target['registrations']?.get(type)?.some((one) => one.listener === listener && one.receiver === receiver),
        ),
      );
    });
  }

  /** Takes note of what is open now. */
  look(): void {
    const { popUpLevel, effectLevel, topLevel } = lumo.AppMediator.app();
    for (const window of [popUpLevel, effectLevel, topLevel].flatMap((layer) => layer.children)) {
      for (const object of within(window)) {
        if (object.hashCode > this.firstNew) this.seen.set(object, window);
      }
    }
  }

  find(): string[] {
    const isGone = (object: unknown): object is DisplayObject =>
      this.seen.has(object) && !(object as DisplayObject).stage;
    const tell = (object: DisplayObject): string => `${nameOf(object)} of ${classNameOf(this.seen.get(object)!)}`;
    const found: string[] = [];
    for (const { what, owners, files, isRunning } of this.started) {
      if (!isRunning()) continue;
      const owner = owners.find(isGone);
      const starter = basename(files.find((file) => !HELPERS.test(file)) ?? '').replace(/\..*/, '');
      if (owner) found.push(`${what} is left for ${tell(owner)}`);
      else if (!owners.some(isOnStage) && this.hasGone(starter)) found.push(`${what} is left that ${starter} started`);
    }
    const { m_pEventLists } = lumo.EventManager.getInstance();
    for (const object of [...this.seen.keys()].filter(isGone)) {
      if (Tween.has(object)) found.push(`a tween is left on ${tell(object)}`);
      if (m_pEventLists.has(object.hashCode)) found.push(`a listener is left in the EventManager for ${tell(object)}`);
    }
    return found;
  }

  stop(): void {
    for (const step of this.undo.splice(0)) step();
  }

  /** Whether that is a class of things that were on a screen, and are no more. */
  private hasGone(className: string): boolean {
    const Class = classByName(className);
    if (typeof Class !== 'function' || !(Class.prototype instanceof DisplayObject)) return false;
    const theirs = [...this.seen.keys()].filter((object) => object instanceof Class);
    if (!theirs.length || theirs.some(isOnStage)) return false;
    // A landmark that a screen showed may stand in the city too.
    return ![...within(lumo.AppMediator.app().popUpLevel.stage!)].some((object) => object instanceof Class);
  }

  // oxlint-disable-next-line no-explicit-any -- each method has arguments of its own.
  private watch<T extends object>(holder: T, method: keyof T, heard: (self: T, ...given: any[]) => void): void {
    const own = Object.getOwnPropertyDescriptor(holder, method);
    const real = holder[method] as (...given: unknown[]) => unknown;
    holder[method] = function (this: T, ...given: unknown[]) {
      heard(this, ...given);
      return real.apply(this, given);
    } as T[keyof T];
    this.undo.push(() => (own ? Object.defineProperty(holder, method, own) : delete holder[method]));
  }
}

const isOnStage = (object: unknown): boolean => object instanceof DisplayObject && object.stage !== null;

const receiversOf = (timer: Timer): unknown[] =>
  [...(timer['registrations']?.values() ?? [])].flat().map(({ receiver }) => receiver);

/** The bare call sites: writing them out with source maps would cost more than the rest of the tour. */
function callers(): string[] {
  const { prepareStackTrace } = Error;
  Error.prepareStackTrace = (_, sites) => sites.map((site) => site.getFileName()?.replaceAll('\\', '/') ?? '');
  const files = new Error().stack as unknown as string[];
  Error.prepareStackTrace = prepareStackTrace;
  return files;
}
