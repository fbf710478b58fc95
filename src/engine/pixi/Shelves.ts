/** A place that was given out, in pixels. */
export interface Slot {
  x: number;
  y: number;
  width: number;
  height: number;
}

interface Shelf {
  y: number;
  height: number;
  /** Free stretches from left to right, none touching another. */
  free: { x: number; width: number }[];
}

/** Gives out places on a square sheet in rows of like height, and takes them back. */
export class Shelves {
  used = 0;
  private shelves: Shelf[] = [];
  private filled = 0;

  constructor(private readonly size: number) {}

  take(width: number, height: number): Slot | null {
    const slotWidth = roundUp(width, 8);
    const slotHeight = roundUp(height, height > 64 ? 16 : 4);
    if (slotWidth > this.size) return null;
    let best: Shelf | null = null;
    for (const shelf of this.shelves) {
      // A row that is empty serves any height it can hold; one in use only those it was made for.
      const empty = shelf.free.length === 1 && shelf.free[0].width === this.size;
      if (shelf.height < slotHeight || (!empty && shelf.height > slotHeight * 1.25)) continue;
      if (best && best.height <= shelf.height) continue;
      if (shelf.free.some((span) => span.width >= slotWidth)) best = shelf;
    }
    best ??= this.addShelf(slotHeight);
    if (!best) return null;
    const index = best.free.findIndex((span) => span.width >= slotWidth);
    const span = best.free[index];
    const slot = { x: span.x, y: best.y, width: slotWidth, height: best.height };
    span.x += slotWidth;
    span.width -= slotWidth;
    if (!span.width) best.free.splice(index, 1);
    this.used++;
    return slot;
  }

  release(slot: Slot): void {
    const shelf = this.shelves.find((s) => s.y === slot.y);
    if (!shelf) return;
    let index = shelf.free.findIndex((span) => span.x > slot.x);
    if (index < 0) index = shelf.free.length;
    const [before, after] = [shelf.free[index - 1], shelf.free[index]];
    const joinsBefore = before && before.x + before.width === slot.x;
    const joinsAfter = after && slot.x + slot.width === after.x;
    if (joinsBefore && joinsAfter) {
      before.width += slot.width + after.width;
      shelf.free.splice(index, 1);
    } else if (joinsBefore) {
      before.width += slot.width;
    } else if (joinsAfter) {
      after.x = slot.x;
      after.width += slot.width;
    } else {
      shelf.free.splice(index, 0, { x: slot.x, width: slot.width });
    }
    this.used--;
    if (!this.used) {
      this.shelves = [];
      this.filled = 0;
    }
  }

  private addShelf(height: number): Shelf | null {
    if (this.filled + height > this.size) return null;
    const shelf = { y: this.filled, height, free: [{ x: 0, width: this.size }] };
    this.filled += height;
    this.shelves.push(shelf);
    return shelf;
  }
}

const roundUp = (value: number, step: number): number => Math.ceil(value / step) * step;
