import type { BrowserContext } from 'playwright-core';
import type { Shell } from '../../src/core/platform/shell.ts';

type Report = Record<string, unknown>;

/** What a shell answers to an operation: the name of a report and what it says, or nothing. */
type Answer = (text: string) => readonly [report: string, said: Report | string] | void | Promise<unknown>;

declare global {
  var tellShell: (operation: string, text: string) => void;
  var shellReports: Record<string, (text: string) => void>;
}

/** An app shell around the page: keeps what the client asks of it, and answers as a real one would. */
export class StandInShell {
  readonly calls: [operation: string, text: string][] = [];

  private constructor(
    private readonly context: BrowserContext,
    private readonly answers: Record<string, Answer>,
  ) {}

  /** Must stand before the page is opened. */
  static async around(
    context: BrowserContext,
    os: 'iOS' | 'Android',
    answers: Record<string, Answer>,
  ): Promise<StandInShell> {
    const shell = new StandInShell(context, answers);
    await context.exposeFunction('tellShell', (operation: string, text: string) => shell.call(operation, text));
    await context.addInitScript((system) => {
      const reports: Record<string, (text: string) => void> = {};
      const lumoShell: Shell = {
        os: system,
        call: (operation, text) => globalThis.tellShell(operation, text),
        on: (report, listener) => void (reports[report] = listener),
      };
      Object.assign(globalThis, { lumoShell, shellReports: reports });
    }, os);
    return shell;
  }

  /** What the client has asked for under this name, the last time. */
  last(operation: string): string | undefined {
    return this.calls.findLast(([name]) => name === operation)?.[1];
  }

  async report(name: string, said: Report | string = ''): Promise<void> {
    const text = typeof said === 'string' ? said : JSON.stringify(said);
    await this.context
      .pages()[0]
      .evaluate(([report, words]) => globalThis.shellReports[report](words), [name, text] as const);
  }

  private async call(operation: string, text: string): Promise<void> {
    this.calls.push([operation, text]);
    const answer = await this.answers[operation]?.(text);
    if (Array.isArray(answer)) await this.report(answer[0], answer[1]);
  }
}
