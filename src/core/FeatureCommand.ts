import { attempt } from '../engine/faults.ts';
import { SimpleCommand, type CommandClass, type Notification } from '../engine/notify.ts';
import { AppFacade } from './AppFacade.ts';
import { lateScreens } from './lateScreens.ts';
import { note, type Note } from './words.ts';

type Action = (body: never) => void;

/** For each command, what its notifications do, in the order in which they are written. */
const lists = new Map<object, Map<string, Action>>();

function actionsOf(command: object | null): Map<string, Action> {
  if (!command) return new Map();
  return new Map([...actionsOf(Object.getPrototypeOf(command) as object | null), ...(lists.get(command) ?? [])]);
}

/**
 * A feature's command is the list of its notifications; registration and dispatch follow from it.
 *
 *     static readonly CAR_OPEN = this.answers('car_open', (tab: number) => …);
 *     static readonly CAR_REFRESH = note('car_refresh');
 */
export class FeatureCommand extends SimpleCommand {
  /**
   * A notification for which the command is registered. Its body has the type of the action's argument. The action waits
   * until the screens are there that it may open.
   */
  protected static answers<Body = void>(name: string, action?: (body: Body) => void): Note<Body> {
    if (!action) return this.answersAtOnce(name, () => {});
    return this.answersAtOnce(name, (body) => lateScreens.whenThere(() => attempt(null, () => action(body))));
  }

  /** The same for what the login and the city need: it opens nothing that comes behind the main screen. */
  protected static answersAtOnce<Body = void>(name: string, action: (body: Body) => void): Note<Body> {
    const list = lists.get(this) ?? new Map<string, Action>();
    if (list.has(name)) throw new Error(`"${name}" is answered twice`);
    lists.set(this, list.set(name, action));
    return note<Body>(name);
  }

  register(): void {
    for (const name of actionsOf(this.constructor).keys()) {
      AppFacade.getInstance().registerCommand(name, this.constructor as CommandClass);
    }
  }

  /** A view that cannot even be made leaves a notice; the sender and the other listeners go on. */
  override execute({ name, body }: Notification): void {
    attempt(null, () => actionsOf(this.constructor).get(name)?.(body as never));
  }
}

type Names<Parts extends unknown[]> = Parts extends [infer First, ...infer Others]
  ? Omit<First, 'prototype'> & Names<Others>
  : unknown;

/** A large command is written in several: `class ClanCommand extends gathered(ClanArenaCommand, …)` has the names of all. */
export function gathered<Parts extends (typeof FeatureCommand)[]>(...parts: Parts) {
  class Gathered extends FeatureCommand {}
  lists.set(Gathered, new Map(parts.flatMap((part) => [...(lists.get(part) ?? [])])));
  return Object.assign(Gathered, ...parts) as typeof FeatureCommand & Names<Parts>;
}
