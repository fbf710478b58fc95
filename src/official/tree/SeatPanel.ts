import type { Stop } from '../../core/chores.ts';
import { text } from '../../core/words.ts';
import { lumo } from '../../lumo.ts';
import { BasePanel } from '../../ui/panel/BasePanel.ts';
import { OfficialElectionState as State } from '../model/enums.ts';
import type { SeatCountdown, SeatOwner } from './seats.ts';

/** A panel with seat cards: one timer counts down for all of them. */
export abstract class SeatPanel<Data> extends BasePanel<Data> implements SeatOwner {
  readonly timeArray = new Map<SeatCountdown['label'], SeatCountdown>();
  timer: Stop | null = null;

  /** The key of what a label reads when its time is up. */
  protected abstract readonly timeUpText: number;

  /** Once, however many countdowns have ended in that second. */
  protected abstract onTimeUp(): void;

  pushInTimeArray(entry: SeatCountdown): void {
    this.timeArray.set(entry.label, entry);
    this.timer ??= this.every(1000, this.tick);
    if (secondsLeft(entry) > 0) showTimeLeft(entry);
  }

  /** Before the cards are filled anew: a seat that has changed hands must not go on counting. */
  protected forgetCountdowns(): void {
    this.timeArray.clear();
  }

  private tick(): void {
    const ended = [...this.timeArray.values()].filter((entry) => secondsLeft(entry) <= 0);
    for (const { label } of ended) {
      label.text = text(this.timeUpText);
      this.timeArray.delete(label);
    }
    this.timeArray.forEach(showTimeLeft);
    if (ended.length) this.onTimeUp();
    if (this.timeArray.size) return;
    this.timer?.();
    this.timer = null;
  }
}

const secondsLeft = ({ time }: SeatCountdown): number => time - lumo.Utils.getServerTime();

function showTimeLeft(entry: SeatCountdown): void {
  if (entry.status === State.Impeaching || entry.status === State.Counting) return;
  entry.label.text = lumo.TimeUtil.FormatTime(secondsLeft(entry), 3);
}
