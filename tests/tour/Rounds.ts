import { Round, type Setting } from './Round.ts';
import { Stuck } from './sample.ts';

interface Plan {
  /** What is done, for whoever reads of a fault. */
  when?: string;
  /** Rivals bear a name that tries to be mark-up. */
  isSly?: boolean;
  /** It begins on the main screen, and not on the sample's. */
  opensItself?: boolean;
}

/**
 * Plays the rounds of one sample and gathers their faults. The login costs more than all the rest, so a game in which
 * the server did nothing, as all requests have failed, serves for the next round too. A fault counts only when a fresh
 * game shows it, and what could not be tried is tried in a fresh one.
 */
export class Rounds {
  private readonly faults = new Map<string, string>();
  private spare: Round | undefined;

  constructor(private readonly setting: Setting) {}

  /** Opens the screen, acts, leaves and audits. Answers nothing when the sample could not be followed. */
  async play<T>(plan: Plan, act: (round: Round) => Promise<T>): Promise<T | undefined> {
    const { when = '', isSly = false, opensItself = false } = plan;
    const { spare } = this;
    this.spare = undefined;
    if (spare) {
      if (!opensItself && spare.isSly === isSly && (await spare.reopen())) {
        const result = await this.run(spare, when, act);
        if (spare.faults.length === 0 && !spare.isMoot) return await this.finish(spare, result);
      }
      // What it has shown since its last clean round is shown again below.
      spare.faults.length = 0;
      await this.close(spare);
    }
    const round = await Round.begin(this.setting, isSly);
    const result = await this.run(round, when, async () => {
      if (!opensItself) await round.open();
      return await act(round);
    });
    return await this.finish(round, result);
  }

  async end(): Promise<string[]> {
    if (this.spare) await this.close(this.spare);
    return [...this.faults.values()];
  }

  private async run<T>(round: Round, when: string, act: (round: Round) => Promise<T>): Promise<T | undefined> {
    try {
      round.when = when;
      const result = await act(round);
      await round.audit();
      return result;
    } catch (error) {
      const why = error instanceof Stuck ? error.message : (error as Error).stack?.split('\n', 3).join('');
      round.tell(`the sample does not get to its screen: ${why}`);
      return undefined;
    }
  }

  private async finish<T>(round: Round, result: T): Promise<T> {
    if (round.isUnspoilt) this.spare = round;
    else await this.close(round);
    return result;
  }

  private async close(round: Round): Promise<void> {
    await round.end();
    for (const { fault, when } of round.faults) {
      // One label with ever new words is one fault.
      const kind = fault.replace(/^(\S+) ".*?"/, '$1');
      if (!this.faults.has(kind)) this.faults.set(kind, when ? `${when}: ${fault}` : fault);
    }
  }
}
