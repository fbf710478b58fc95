import type { Language } from '../../practice/kit/texts.ts';
import { type Practice, startPractice } from '../../practice/server.ts';
import { skipOpening } from '../../practice/task/opening.ts';
import { type FiledSample, findSamples } from './onDisk.ts';

/**
 * The server's half of samples in a browser. Each sample gets a practice world of its own, as it does in the tour: what
 * it arranges must reach neither the next sample nor the developer's own company.
 */
export class SampleWorlds {
  private samples: Promise<FiledSample[]> | undefined;
  private practice: Practice | undefined;

  /** Answers the address of its platform server. The world of the sample before ends. */
  async open(name: string, language: Language): Promise<string> {
    const sample = (await (this.samples ??= findSamples())).find((one) => one.name === name);
    if (!sample) throw new Error(`There is no sample ${name}`);
    await this.close();
    const { world, url } = (this.practice = await startPractice({ language, log: () => {} }));
    const account = world.find(sample.like ?? 'complete')!;
    if (!sample.opening) skipOpening(world.player(account));
    sample.arrange?.(world.player(account), world);
    return url;
  }

  async close(): Promise<void> {
    await this.practice?.close();
    this.practice = undefined;
  }
}
