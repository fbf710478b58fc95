/** Chance that comes out the same whenever the same things are done in the same order. */
export class Dice {
  private loaded: number[] = [];

  /** `next` gives another whole number each time. */
  constructor(private readonly next: () => number) {}

  /** From 0 up to, but without, 1. */
  roll(): number {
    return this.loaded.shift() ?? scramble(this.next()) / 2 ** 32;
  }

  /** True that often: 0.25 is one time in four. */
  chance(share: number): boolean {
    return this.roll() < share;
  }

  /** A whole number, both ends included. */
  between(least: number, most: number): number {
    return least + Math.floor(this.roll() * (most - least + 1));
  }

  /** One of them, the heavier the likelier. */
  pick<T>(list: readonly T[], weightOf: (one: T) => number = () => 1): T {
    let left = this.roll() * list.reduce((sum, one) => sum + weightOf(one), 0);
    for (const one of list) if ((left -= weightOf(one)) < 0) return one;
    throw new Error('There is nothing to pick from');
  }

  shuffled<T>(list: readonly T[]): T[] {
    const left = [...list];
    return list.map(() => left.splice(this.between(0, left.length - 1), 1)[0]);
  }

  /** For tests: the next rolls are these. 0 wins every chance, 0.999 loses it. */
  load(...rolls: number[]): void {
    this.loaded = rolls;
  }
}

/** Dice that roll the same for the same seeds, for what is worked out anew instead of kept: `diceFor('price', id, day)`. */
export function diceFor(...seeds: (string | number)[]): Dice {
  let state = 0;
  for (const letter of seeds.join('/')) state = scramble(state + letter.codePointAt(0)!);
  return new Dice(() => state++);
}

function scramble(value: number): number {
  let h = Math.imul(value + 1, 0x9e3779b9);
  h = Math.imul(h ^ (h >>> 16), 0x21f0aaad);
  h = Math.imul(h ^ (h >>> 15), 0x735a2d97);
  return (h ^ (h >>> 15)) >>> 0;
}
