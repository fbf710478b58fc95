import { SimpleCommand } from '../engine/notify.ts';
import { lumo } from '../lumo.ts';

/** Tells the player that what was tapped is not available yet. */
export function sayMissing(): void {
  lumo.MessageTip.AddMessageInfo2Tag('viewMissing');
}

class MissingFeatureCommand extends SimpleCommand {
  override execute(): void {
    sayMissing();
  }
}

/** Answers these notifications with "not available yet", unless a command that stands has taken them. */
function registerMissing(names: readonly string[]): void {
  const facade = lumo.ApplicationFacade.getInstance();
  for (const name of names) {
    if (!facade.hasCommand(name)) facade.registerCommand(name, MissingFeatureCommand);
  }
}

type Operation<Result> = (...given: unknown[]) => Result;

/** What the entries of an `ahead.ts` are made of. */
export const unbuilt = {
  /** For what happens behind the player's back: an answer to store, a request to send. */
  ignore: (() => {}) as Operation<void>,

  /** For what the player asks for with a tap. */
  sayMissing: sayMissing as Operation<void>,

  /** For a question, whatever it is about. */
  gives:
    <Result>(result: Result): Operation<Result> =>
    () =>
      result,

  /** For a list, which the caller may keep and fill. */
  // oxlint-disable-next-line no-explicit-any -- the rows get their type from the class that is still to come.
  none: ((): unknown[] => []) as Operation<any[]>,

  /** A command. The names that `open` a screen say "not available yet"; `others` are quiet names and operations. */
  command<const Open extends Record<string, string>, const Others extends object = object>(
    open: Open,
    others?: Others,
  ): (new () => { register(): void }) & Open & Others {
    class Command {
      register(): void {
        registerMissing(Object.values(open));
      }
    }
    return Object.assign(Command, open, others);
  },
};
