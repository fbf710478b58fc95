/** What a sender says: a name, and whatever goes with it. */
export interface Notification {
  readonly name: string;
  // oxlint-disable-next-line no-explicit-any -- every notification has a body of its own kind.
  readonly body: any;
  readonly type?: string;
}

export interface Command {
  execute(notification: Notification): void;
}

export type CommandClass = new () => Command;

/** Answers one kind of notification, made anew each time. */
export class SimpleCommand implements Command {
  execute(_notification: Notification): void {}
}

/** Runs its parts in the order they were added. */
export class MacroCommand implements Command {
  private readonly parts: CommandClass[] = [];

  addSubCommand(part: CommandClass): void {
    this.parts.push(part);
  }

  execute(notification: Notification): void {
    for (const Part of this.parts) new Part().execute(notification);
  }
}

/** Stands between notifications and a view; known by its name. */
export class Mediator<View = unknown> {
  constructor(
    readonly mediatorName: string,
    protected readonly viewComponent: View,
  ) {}

  listNotificationInterests(): string[] {
    return [];
  }

  handleNotification(_notification: Notification): void {}

  onRegister(): void {}

  onRemove(): void {}
}

interface Registered {
  mediator: Mediator;
  interests: ReadonlySet<string>;
}

/** The hub: whoever sends need not know who listens. Everything is delivered before the sender goes on. */
export class Facade {
  private readonly commands = new Map<string, CommandClass>();
  private readonly mediators = new Map<string, Registered>();

  registerCommand(name: string, command: CommandClass): void {
    this.commands.set(name, command);
  }

  removeCommand(name: string): void {
    this.commands.delete(name);
  }

  hasCommand(name: string): boolean {
    return this.commands.has(name);
  }

  /** A name that is taken stays with the mediator that has it. */
  registerMediator(mediator: Mediator): void {
    if (this.mediators.has(mediator.mediatorName)) return;
    const interests = new Set(mediator.listNotificationInterests());
    this.mediators.set(mediator.mediatorName, { mediator, interests });
    mediator.onRegister();
  }

  retrieveMediator(name: string): Mediator | null {
    return this.mediators.get(name)?.mediator ?? null;
  }

  removeMediator(name: string): Mediator | null {
    const registered = this.mediators.get(name);
    if (!registered) return null;
    this.mediators.delete(name);
    registered.mediator.onRemove();
    return registered.mediator;
  }

  /** The command first, then the mediators in the order they came. One removed meanwhile hears nothing more. */
  sendNotification(name: string, body?: unknown, type?: string): void {
    const notification: Notification = { name, body, type };
    const Listener = this.commands.get(name);
    if (Listener) new Listener().execute(notification);
    for (const registered of [...this.mediators.values()]) {
      if (!registered.interests.has(name)) continue;
      if (this.mediators.get(registered.mediator.mediatorName) !== registered) continue;
      registered.mediator.handleNotification(notification);
    }
  }
}
