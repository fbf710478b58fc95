import type { Note } from '../../src/core/words.ts';
import { DisplayObject } from '../../src/engine/display/DisplayObject.ts';
import type { Stage } from '../../src/engine/display/Stage.ts';
import { TouchInput } from '../../src/engine/display/TouchInput.ts';
import type { Point } from '../support/play/aim.ts';
import { Scroller } from '../../src/engine/kit/Scroller.ts';
import { TextInput } from '../../src/engine/kit/TextInput.ts';
import type { LumoWidgets } from '../../src/lumo.generated.ts';
import { classByName, lumo } from '../../src/lumo.ts';
import { type NamedSample, Stuck, type ViewName } from './sample.ts';
import { lineage, scrollTo, shown } from '../support/play/looking.ts';
import { isShown, nameOf } from './sight.ts';

type View<Name extends ViewName> = LumoWidgets[Name]['prototype'];
type BodyOf<Name> =
  Name extends Note<infer Body> ? (undefined extends Body ? [body?: Body] : [body: Body]) : [body?: unknown];

/** Milliseconds in which an answer comes and a window opens or fades. */
const STEP = 350;
/** When a celebration is looked at, unless its sample says. */
const MID_PLAY = 900;
const PATIENCE = 5000;
/** So long a control that is there may take no tap yet. */
const LOADING = 1000;
/** Where a finger tries a control, as shares of its sides. */
const SPOTS = [0.5, 0.25, 0.75, 0.05, 0.95];

/** The player's hand in a sample: the same in plain Node and in the browser. */
export class Visitor {
  private readonly touch: TouchInput;
  /** Why a screen may be missing. */
  private unanswered = '';
  /** Where the finger was last. */
  tapped: Point = { x: 0, y: 0 };

  constructor(
    private readonly stage: Stage,
    /** Lets the game's time pass; what was asked for meanwhile arrives. */
    readonly wait: (milliseconds: number) => Promise<void>,
    /** Another company's name, for a record that the sample writes itself. The tour also tries a sly one. */
    readonly rival = 'Northwind Trading',
  ) {
    this.touch = new TouchInput(stage);
  }

  /** Sends the notification that a button elsewhere in the game would send. */
  async open<Name extends string>(name: Name, ...[body]: BodyOf<Name>): Promise<void> {
    lumo.ApplicationFacade.sendNotification(name, body);
    const isAnswered = lumo.AppFacade.getInstance().hasCommand(name);
    this.unanswered = isAnswered ? '' : `, and no command of src/core/StartupCommand.ts answers "${name}"`;
    await this.wait(STEP);
  }

  /** The uppermost shown object of that class. */
  view<Name extends ViewName>(name: Name): View<Name> {
    const view = this.find(name);
    if (!view) throw new Stuck(`no ${name} is shown${this.unanswered}`);
    return view;
  }

  find<Name extends ViewName>(name: Name): View<Name> | undefined {
    const Class = classByName(name) as typeof DisplayObject;
    const { root, mapLevel } = lumo.AppMediator.app();
    const search = (layer: DisplayObject) => shown(layer).findLast((object) => object instanceof Class);
    // The city is large, and seldom meant.
    for (const layer of root.children.toReversed()) {
      const found = layer !== mapLevel && search(layer);
      if (found) return found as View<Name>;
    }
    return search(mapLevel) as View<Name> | undefined;
  }

  async tap(target: DisplayObject | null | undefined): Promise<void> {
    if (!target) throw new Stuck('what it wants to tap is not there');
    let point = this.reach(target);
    // What it shows may still be on its way.
    for (let waited = 0; !point && waited < LOADING; waited += 50) {
      await this.wait(50);
      point = this.reach(target);
    }
    if (!point) throw new Stuck(`${nameOf(target)} is hidden, switched off or covered, and cannot be tapped`);
    await this.tapAt(point);
  }

  async tapAt({ x, y }: Point): Promise<void> {
    this.tapped = { x, y };
    this.touch.begin(1, x, y);
    await this.wait(50);
    this.touch.end(1, x, y);
    await this.wait(STEP);
  }

  /** Moves a finger over the target, from place to place; each is told in shares of its sides. */
  async drag(target: DisplayObject, places: readonly (readonly [across: number, down: number])[]): Promise<void> {
    const { x, y, width, height } = target.globalBounds;
    const [first, ...others] = places.map(([across, down]) => [x + width * across, y + height * down] as const);
    this.touch.begin(1, ...first);
    for (const place of others) {
      await this.wait(20);
      this.touch.move(1, ...place);
    }
    this.touch.end(1, ...(others.at(-1) ?? first));
    await this.wait(STEP);
  }

  async type(field: TextInput, text: string): Promise<void> {
    field.text = text;
    field.emit(TextInput.CHANGE);
    await this.wait(50);
  }

  /** Says yes to the dialog that is open. */
  async confirm(): Promise<void> {
    await this.tap(this.view('UIDialog').btnOk);
  }

  /** Follows a sample to its view, and waits for the moment at which that is looked at. */
  async show(sample: NamedSample): Promise<DisplayObject> {
    await sample.open(this);
    // A celebration may have to wait for its turn, a window for its answer.
    for (let waited = 0; waited < PATIENCE && !this.find(sample.view); waited += 50) await this.wait(50);
    const isCelebration = (this.view(sample.view) as DisplayObject) instanceof lumo.EffectBase;
    await this.wait(sample.moment ?? (isCelebration ? MID_PLAY : STEP));
    const view = this.find(sample.view);
    if (!view) throw new Stuck(`${sample.view} is over before it is looked at: give the sample an earlier "moment"`);
    return view;
  }

  /** Scrolls to the target, and finds a place where a finger meets it: by default, it or anything in it. */
  reach(target: DisplayObject, isMet = (hit: DisplayObject) => lineage(hit).includes(target)): Point | undefined {
    if (!isShown(target)) return undefined;
    for (const scroller of lineage(target).slice(1)) if (scroller instanceof Scroller) scrollTo(target, scroller);
    const { x, y, width, height } = target.globalBounds;
    for (const down of SPOTS) {
      for (const across of SPOTS) {
        const point = { x: x + width * across, y: y + height * down };
        const hit = this.stage.touchAt(point.x, point.y);
        const isOnScreen = point.x >= 0 && point.y >= 0 && point.x < this.stage.width && point.y < this.stage.height;
        if (isOnScreen && hit instanceof DisplayObject && isMet(hit)) return point;
      }
    }
    return undefined;
  }
}
