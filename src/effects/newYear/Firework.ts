/*
 * Provides the New Year bursts as classes that fix the kind (0, 1 or 2) handed to
 * FamousBanquetFirework, along with the name 'Eff_Firework'.
 */
import { FamousBanquetFirework } from '../banquet/FamousBanquetFirework.ts';

/** One burst of the New Year. */
export class Firework extends FamousBanquetFirework {
  constructor(kind = 0) {
    super(kind, 'Eff_Firework');
  }
}

export class Firework_0 extends Firework {}

export class Firework_1 extends Firework {
  constructor() {
    super(1);
  }
}

export class Firework_2 extends Firework {
  constructor() {
    super(2);
  }
}
