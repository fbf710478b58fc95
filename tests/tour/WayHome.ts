import { isDeepStrictEqual } from 'node:util';
import { DisplayObject } from '../../src/engine/display/DisplayObject.ts';
import { classNameOf, lumo } from '../../src/lumo.ts';
import type { Playing } from '../support/play.ts';
import { shown } from '../support/play/looking.ts';
import { isControl, isFor } from './controls.ts';
import type { Books } from './sample.ts';
import { partNames, windowOf } from './sight.ts';
import type { Visitor } from './Visitor.ts';

const LONGEST_SCENE = 20_000;
const LONGEST_ANSWER = 6000;
const WAY_OUT = /close|back|return|exit|leave|cancel|skip|btnNo/i;

/** Whoever finds the way back to the city. */
interface Walker {
  readonly game: Playing;
  readonly visitor: Visitor;
  /** Lets time pass. */
  wait(milliseconds: number): Promise<void>;
  tell(fault: string): void;
  /** Whether that control is not to be touched on the way. */
  spares(control: DisplayObject): boolean;
  /** Whether the way has led to the login screen, where it ends. */
  readonly hasLoggedOut: boolean;
}

/** Leaves windows as a player would, and knows what must be in order once all are closed. */
export class WayHome {
  constructor(private readonly walker: Walker) {}

  /** The window that takes the player's touches now. */
  uppermost(): DisplayObject | undefined {
    const { popUpLevel, topLevel, effectLevel } = lumo.AppMediator.app();
    const isWindow = (one: DisplayObject): boolean =>
      one instanceof lumo.EffectBase ||
      one instanceof lumo.UIMenu ||
      (one instanceof lumo.GPanel && !(one instanceof lumo.TransparentMask));
    const all = [popUpLevel, topLevel, effectLevel].flatMap((layer) => layer.children);
    return all.findLast((one) => one.visible && isWindow(one));
  }

  /** Leaves window after window, down to `kept` or to the city. False if one does not let him. */
  async leave(kept?: DisplayObject): Promise<boolean> {
    const { walker } = this;
    for (let windows = 0; windows < 20; windows++) {
      const window = this.uppermost();
      if (!window || window === kept || walker.hasLoggedOut) return true;
      if (await this.getOutOf(window)) continue;
      // A scene may take its time before it lets anybody go.
      await this.outwait(window);
      if ((await this.getOutOf(window)) || (await this.outwait(window))) continue;
      walker.tell(`${classNameOf(window)} cannot be left by any tap (if that is meant, say why in "stays")`);
      return false;
    }
    walker.tell('windows come up again as fast as they are closed');
    return false;
  }

  /** What the client is about to forget must be right as soon as all answers have come. */
  async compareInside(books: Books): Promise<void> {
    const { walker } = this;
    const faults = () => (walker.hasLoggedOut ? [] : differences(walker.game, books, true));
    for (let waited = 0; waited < LONGEST_ANSWER && faults().length; waited += 500) await walker.wait(500);
    for (const fault of faults()) walker.tell(fault);
  }

  /** Tries every way out of one window, the likely ones first, and says whether that was left. */
  async getOutOf(window: DisplayObject): Promise<boolean> {
    const { visitor, game } = this.walker;
    const isOut = (): boolean => this.uppermost() !== window;
    const controls = shown(window).filter((one) => isControl(one) && !this.walker.spares(one));
    const exits = controls.filter((one) => WAY_OUT.test(partNames(one, 1)[0] ?? '')).reverse();
    const beside = () => this.attempt(() => visitor.tapAt({ x: 4, y: game.stage.height / 2 }));
    const tap = (one: DisplayObject) => () => this.tapIfReached(one);
    // The first tap on a celebration only hurries it.
    for (const way of [...exits.map(tap), beside, beside, ...controls.map(tap)]) {
      if (isOut()) break;
      await way();
      // "Do you really want to leave?"
      const question = this.uppermost();
      if (question instanceof lumo.UIDialog && question.hashCode > window.hashCode) {
        await this.tapIfReached(question.btnOk);
      }
    }
    return isOut();
  }

  async tapIfReached(control: DisplayObject): Promise<void> {
    const point = this.walker.visitor.reach(control, isFor(control));
    if (point) await this.attempt(() => this.walker.visitor.tapAt(point));
  }

  async attempt(tap: () => Promise<void>): Promise<void> {
    await tap().catch((error: Error) => this.walker.tell(`the tap throws ${briefly(error.stack ?? String(error))}`));
  }

  /** What is still held back, locked or covered, though no window is open. */
  locks(): string[] {
    const { mapLevel, menuLevel } = lumo.AppMediator.app();
    const { stage } = this.walker.game;
    const hit = stage.touchAt(stage.width / 2, stage.height / 2);
    const cover = hit instanceof DisplayObject && hit !== stage && windowOf(hit);
    const isCovered = cover && cover.parent !== mapLevel && cover.parent !== menuLevel;
    const map = lumo.Utils.getMapObject() as { m_pObjectLayer?: DisplayObject } | null;
    const undo = 'let the request undo it (docs/words.md)';
    const gains = lumo.GainEffectManager.getInstance();
    const areStuck = gains.m_bStopEffect || (gains.m_pMsgList.length > 0 && !gains.m_pTimer.running);
    const locks: [unknown, string][] = [
      [lumo.PushNotify.IsStopPlayCoin, `the money display stays held back (PushNotify.stopPlayCoin): ${undo}`],
      [lumo.PushNotify.IsStopPlayItem, `new items stay held back (PushNotify.stopPlayItem): ${undo}`],
      [areStuck, 'gains no longer fly in (GainEffectManager)'],
      [lumo.EffAddLabel.IsLock, `income labels stay held back (EffAddLabel.IsLock): ${undo}`],
      [lumo.EffectManager.m_bIsLock, `celebrations stay locked (EffectManager.lockEffect): ${undo}`],
      [lumo.SceneData.IsChanging, `travelling stays locked (SceneData.IsChanging): ${undo}`],
      [isCovered, `after closing, a ${cover && classNameOf(cover)} still takes the touches meant for the city`],
      [!map || !mapLevel.visible || map.m_pObjectLayer?.visible === false, 'after closing, the city does not show'],
    ];
    return locks.flatMap(([isSo, fault]) => (isSo ? fault : []));
  }

  /** Says whether the window has gone by itself in that time. */
  private async outwait(window: DisplayObject): Promise<boolean> {
    for (let waited = 0; waited < LONGEST_SCENE && this.uppermost() === window; waited += 500)
      await this.walker.wait(500);
    return this.uppermost() !== window;
  }
}

/** In which books client and server do not tell the same. */
export function differences({ player, world }: Playing, books: Books, isOfWindow = false): string[] {
  return Object.entries(books).flatMap(([name, book]) => {
    if (!!book.isOfWindow !== isOfWindow) return [];
    const [ours, theirs] = [book.client(), book.server(player, world)];
    if (ours === undefined || isDeepStrictEqual(ours, theirs)) return [];
    return `${name}: the client has ${JSON.stringify(ours)}, the server ${JSON.stringify(theirs)}`;
  });
}

/** An error with the first place of ours that it came through. */
export function briefly(report: string): string {
  const [message, ...calls] = report.split('\n');
  const place = calls.map((call) => /(?:src|practice)\/[^\s():]+/.exec(call)?.[0]).find(Boolean);
  return place ? `${message} (${place})` : message;
}
