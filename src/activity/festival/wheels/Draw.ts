import { atLogout } from '../../../core/atLogout.ts';
import type { MoneyEvent } from '../../../core/MoneyEvent.ts';
import { MoneyTypeConfig } from '../../../core/MoneyTypeConfig.ts';
import { notify } from '../../../core/words.ts';
import { attempt } from '../../../engine/faults.ts';
import { clock } from '../../../engine/time/Clock.ts';
import type { RandomPrize } from '../../../items/prizes/RandomItemRender.ts';
import { lumo } from '../../../lumo.ts';
import { hold, letGo } from '../../../net/holds.ts';
import type { Asked } from '../../../net/request.ts';
import type { BasePanel } from '../../../ui/panel/BasePanel.ts';

interface DrawPlan<Answer> {
  /** What it costs, if it costs gold. */
  gold?: number;
  reason?: MoneyEvent;
  /** Plays before the request goes out. What is won then comes after the animation, so it is not held back. */
  lead?: (ask: () => void) => void;
  /** Sends the model's request; the panel locks its buttons here, if they show it. */
  ask: () => Asked<Answer>;
  /** Plays the animation. It ends in `end` or `endIn`, also when nothing was won. */
  show: (answer: Answer) => unknown;
  /** The next draw may begin: after the last, or because this one was refused or never answered. */
  free?: () => unknown;
}

const toCome = new Set<() => void>();
atLogout(() => {
  for (const cancel of toCome) cancel();
  toCome.clear();
});

/** Happens even if the panel has closed, but not after a logout. */
export function afterwards(milliseconds: number, call: () => unknown): void {
  const cancel = clock.after(milliseconds, () => {
    toCome.delete(cancel);
    call();
  });
  toCome.add(cancel);
}

/**
 * A lottery's draws, one at a time. It checks the gold, keeps what is won out of the bag until the animation has told of
 * it, and lists the prizes. Lock and gains are let go however a draw ends: refused, unanswered, or with its panel.
 *
 *     private readonly draw = new Draw(this);
 *
 *     this.draw.start({
 *       gold: 80,
 *       reason: MoneyEvent.CoinLuckyRoller,
 *       ask: () => lumo.TreasuryData.GetTreasureReward(1),
 *       show: ({ items }) => this.openChest(() => this.draw.end(items)),
 *     });
 *
 * On the way the animation may let one gain go with `giveFirst` or `giveLast`, or all with `release`.
 */
export class Draw {
  private current: DrawPlan<never> | null = null;
  private isHolding = false;

  constructor(private readonly view: BasePanel) {
    view.atEnd(() => this.release());
  }

  /** From the sending of the request to the end of its animation. */
  get isBusy(): boolean {
    return this.current !== null;
  }

  /** Does nothing while another draw is busy. A large price is asked about first. */
  start<Answer>(plan: DrawPlan<Answer>): void {
    if (this.isBusy) return;
    const { gold = 0, reason } = plan;
    lumo.MoneyManager.MoneyCheck(MoneyTypeConfig.MTC_GOLD, gold, reason, () => this.send(plan));
  }

  private send<Answer>(plan: DrawPlan<Answer>): void {
    if (this.isBusy || this.view.m_bIsClose) return;
    this.current = plan;
    if (plan.lead) return plan.lead(() => this.ask(plan));
    this.hold();
    this.ask(plan);
  }

  private ask<Answer>(plan: DrawPlan<Answer>): void {
    plan.ask().for(this.view, {
      answered: (answer) => {
        // One that was given up for lost may come during the next.
        if (this.current && this.current !== plan) return;
        this.current = plan;
        attempt(this.view, () => plan.show(answer));
      },
      failed: () => this.end(),
    });
  }

  /** Lets the first gain fly into the bag, and calls when it has arrived; at once if none is held. */
  giveFirst(then: () => unknown): void {
    this.give('playOneItem', then);
  }

  /** The same for the last gain. */
  giveLast(then: () => unknown): void {
    this.give('playLastOneItem', then);
  }

  private give(which: 'playOneItem' | 'playLastOneItem', then: () => unknown): void {
    const { PushNotify } = lumo;
    if (PushNotify.receiverItemList.length === 0) then();
    else PushNotify[which](() => this.view.m_bIsClose || attempt(this.view, then));
  }

  private hold(): void {
    this.isHolding = true;
    hold('items');
  }

  /** Whatever is still held flies into the bag. */
  release(): void {
    if (!this.isHolding) return;
    this.isHolding = false;
    letGo('items');
  }

  end(prizes: readonly RandomPrize[] = []): void {
    const { current } = this;
    this.current = null;
    this.release();
    if (!this.view.m_bIsClose) current?.free?.();
    if (prizes.length > 0) notify(lumo.BagCommand.ShowRandomItemList_SmallView, prizes);
  }

  /** The same after so many milliseconds, even if the panel has closed: the prizes are the player's all the same. */
  endIn(milliseconds: number, prizes: readonly RandomPrize[]): void {
    afterwards(milliseconds, () => this.end(prizes));
  }
}
