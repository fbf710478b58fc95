import { SimpleCommand } from '../engine/notify.ts';
import { early, lumo } from '../lumo.ts';
import type { Note } from './words.ts';

/** Tells the player that what was tapped is not available yet. */
export function sayMissing(): void {
  lumo.MessageTip.AddMessageInfo2Tag('viewMissing');
  // A forced step that leads there would never let the player go.
  if (early.TaskGuide?.isForeGuide()) lumo.TaskGuide.stopGuide(true, true);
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

/** Each name can be sent with `notify`; what goes with it is checked once the command stands. */
type Notes<Members> = { readonly [Key in keyof Members]: Members[Key] extends string ? Note<any> : Members[Key] };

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

  /** For a list, which the caller may keep and fill. Its rows get their type from the class. */
  none: ((): unknown[] => []) as Operation<any[]>,

  /** A command. The names that `open` a screen say "not available yet"; `others` are quiet names and operations. */
  command<const Open extends Record<string, string>, const Others extends object = object>(
    open: Open,
    others?: Others,
  ): (new () => { register(): void }) & Notes<Open & Others> {
    class Command {
      register(): void {
        registerMissing(Object.values(open));
      }
    }
    return Object.assign(Command, { ...open, ...others } as Notes<Open & Others>);
  },
};
