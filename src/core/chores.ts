import type { EImageSprite } from '../anim/images/EImageSprite.ts';
import type { Container } from '../engine/display/Container.ts';
import { DisplayObject } from '../engine/display/DisplayObject.ts';
import type { EventDispatcher, EventOf, TouchEvent } from '../engine/events.ts';
import { attempt, setFaultNotice } from '../engine/faults.ts';
import type { Component } from '../engine/kit/Component.ts';
import { Mediator, type Notification } from '../engine/notify.ts';
import { clock } from '../engine/time/Clock.ts';
import { Timer } from '../engine/time/Timer.ts';
import { Tween, type TweenOptions } from '../engine/time/Tween.ts';
import { lumo } from '../lumo.ts';
import { AppFacade } from './AppFacade.ts';
import { EventManager } from './EventManager.ts';
import { whereabouts } from './whereabouts.ts';
import type { Note } from './words.ts';

/** Ends one chore before its time. A second call does nothing. */
export type Stop = () => void;

export interface SpritePlace {
  x?: number;
  y?: number;
  scale?: number;
  /** Beneath what the parent holds already. */
  below?: boolean;
}

/** Twenty broken rows are one piece of news. */
const NOTICE_PAUSE = 2000;
let lastNotice = -Infinity;

setFaultNotice(() => {
  if (Math.abs(clock.now() - lastNotice) < NOTICE_PAUSE) return;
  lastNotice = clock.now();
  lumo.MessageTip.AddMessageError2Tag('viewFailed');
});

let ears = 0;

/** Listens for one notification, under a name that no other mediator has. */
class Ear extends Mediator<null> {
  constructor(
    readonly interest: string,
    override readonly handleNotification: (notification: Notification) => void,
  ) {
    super(`Ear${++ears}`, null);
  }

  override listNotificationInterests(): string[] {
    return [this.interest];
  }
}

// oxlint-disable-next-line no-explicit-any -- the compiler asks this very form of a class that is mixed into.
type ComponentClass = new (...args: any[]) => Component;

/**
 * Gives a widget the everyday words for listening, waiting and moving. Whatever they start ends when the widget leaves
 * the stage, and nothing starts after that. Callbacks run with the widget as `this`; one that throws takes it away.
 */
export function withChores<Base extends ComponentClass>(base: Base) {
  return class Chores extends base {
    #running = new Set<Stop>();
    #ears = new Set<Ear>();
    #controls = new WeakSet<EventDispatcher>();
    #tweens = new Map<{ alive: boolean }, Stop>();
    #hasLeft = false;

    // oxlint-disable-next-line no-explicit-any -- as above.
    constructor(...args: any[]) {
      super(...args);
      this.on(DisplayObject.REMOVED_FROM_STAGE, () => {
        this.#hasLeft = true;
        this.endChores();
      });
    }

    /** Calls with the body of each such notification. */
    hear<Body>(name: Note<Body>, listener: (this: this, body: NoInfer<Body>) => unknown): Stop {
      const ear = new Ear(name, ({ body }) => {
        if (!this.leavesToAnother(name)) attempt(this, () => listener.call(this, body));
      });
      AppFacade.getInstance().registerMediator(ear);
      this.#ears.add(ear);
      return this.atEnd(() => {
        this.#ears.delete(ear);
        AppFacade.getInstance().removeMediator(ear.mediatorName);
      });
    }

    hears(name: string): boolean {
      return [...this.#ears].some((ear) => ear.interest === name);
    }

    /** A control has one tap handler: a later one replaces it. With `spring` the control gives way under the finger. */
    tap(control: DisplayObject, handler: (this: this, event: TouchEvent) => unknown, { spring = false } = {}): void {
      // Tests check no types, so a part that the skin does not have gets as far as this.
      if (!control && !this.skin) throw new Error('There is no skin to tap: the constructor sets `skinName`');
      if (!control) throw new Error('The skin lacks a part that is to be tapped: `npx tsc` names it');
      const onTap = (event: TouchEvent): unknown => attempt(this, () => handler.call(this, event));
      if (spring) EventManager.addTouchScaleListener(control, this, onTap);
      else EventManager.addTouchTapListener(control, this, onTap);
      if (this.#controls.has(control)) return;
      this.#controls.add(control);
      this.#keep(() => {
        this.#controls.delete(control);
        EventManager.removeEventListener(control);
      });
    }

    /** Any other event of any object: a list's, a slider's, the stage's. */
    listen<Type extends string>(
      source: EventDispatcher,
      type: Type,
      listener: (this: this, event: EventOf<Type>) => unknown,
    ): Stop {
      const onEvent = (event: EventOf<Type>): unknown => attempt(this, () => listener.call(this, event));
      source.on(type, onEvent);
      return this.atEnd(() => source.off(type, onEvent));
    }

    /** Calls again and again, for the first time when the milliseconds have passed once. */
    every(milliseconds: number, call: (this: this) => unknown): Stop {
      const timer = new Timer(milliseconds);
      timer.on(Timer.TIMER, () => attempt(this, () => call.call(this)) || stop());
      timer.start();
      const stop = this.atEnd(() => timer.stop());
      return stop;
    }

    /** Calls every second with how many have passed: a hidden page sleeps for longer. */
    countSeconds(call: (this: this, passed: number) => unknown): Stop {
      let counted = clock.now();
      return this.every(1000, () => {
        const passed = Math.round((clock.now() - counted) / 1000);
        counted += passed * 1000;
        call.call(this, passed);
      });
    }

    after(milliseconds: number, call: (this: this) => unknown): Stop {
      const stop = this.atEnd(
        clock.after(milliseconds, () => {
          stop();
          attempt(this, () => call.call(this));
        }),
      );
      return stop;
    }

    /** Calls two frames from now, when what has just changed is laid out and painted. */
    later(call: (this: this) => unknown): Stop {
      let isWanted = true;
      const { isRenewing } = whereabouts;
      const stop = this.atEnd(() => (isWanted = false));
      lumo.Utils.callLater(() => {
        if (!isWanted) return;
        stop();
        const run = (): unknown => attempt(this, () => call.call(this));
        if (isRenewing) whereabouts.renew(run);
        else run();
      });
      return stop;
    }

    /** A tween of any object, also of one that lies elsewhere or is not shown at all. */
    tween<Target extends object>(target: Target, options?: TweenOptions): Tween<Target> {
      const tween = Tween.get(target, options);
      for (const [earlier, stop] of this.#tweens) if (!earlier.alive) stop();
      const stop = this.atEnd(() => {
        this.#tweens.delete(tween);
        tween.remove();
      });
      if (tween.alive) this.#tweens.set(tween, stop);
      return tween;
    }

    /** A sprite effect, hidden until `ImageEffect.runAction` plays it. */
    addSprite(effect: string, parent: Container, { x = 0, y = 0, scale = 1, below }: SpritePlace = {}): EImageSprite {
      const sprite = lumo.ImageEffect.loadSpriteAnimation(effect);
      Object.assign(sprite, { x, y, scaleX: scale, scaleY: scale });
      parent.addChildAt(sprite, below ? 0 : parent.numChildren);
      this.atEnd(() => lumo.ImageEffect.removeAction(sprite));
      return sprite;
    }

    /** Music of its own, and then the city's again. */
    playMusic(name: string): Stop {
      lumo.Sound.loadSound(name, true);
      return this.atEnd(() => lumo.Sound.loadSound('Music1', true));
    }

    /** Whatever else must be let go of. It runs once. */
    atEnd(release: () => unknown): Stop {
      return this.#keep(release);
    }

    /** Whether a notification that it hears is meant for another widget just now. */
    leavesToAnother(_name: string): boolean {
      return false;
    }

    /** The latest first; one that fails keeps none of the others back. */
    endChores(): void {
      for (const stop of [...this.#running].reverse()) attempt(null, stop);
    }

    #keep(release: () => unknown): Stop {
      const stop = (): void => {
        if (this.#running.delete(stop)) release();
      };
      this.#running.add(stop);
      // An answer may come when the widget has gone; what it starts would run for ever.
      if (this.#hasLeft && !this.stage) stop();
      return stop;
    }
  };
}
