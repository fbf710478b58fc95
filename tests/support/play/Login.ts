import { isDeepStrictEqual } from 'node:util';
import type { GReqLogin } from '../../../data/schema/messages.d.ts';
import type { Game } from '../../../practice/game.ts';
import { passTime } from '../../../practice/kit/due.ts';
import type { Player } from '../../../practice/Player.ts';
import type { Copy } from '../../../practice/world.ts';
import { ConfigProto } from '../../../src/net/ConfigProto.ts';
import { decodeFrame } from '../../../src/net/frame.ts';

type Line = ReturnType<Game['open']>;
type Say = (frame: Uint8Array) => void;

interface Step {
  /** The game's time. */
  at: number;
  /** What the client asked; nothing where the server spoke by itself. */
  request?: Uint8Array;
  said: Uint8Array[];
}

/** How a login went, and what it left behind. */
interface Course {
  steps: readonly Step[];
  world: Copy;
  habits: ReadonlyMap<string, number>;
  requests: readonly string[];
}

const courses = new Map<string, Course>();
/** One with which only a single sample begins is soon of no more use. */
const MOST_KEPT = 12;

/**
 * The server's side of a login. Whoever comes into the same world with the same questions gets the same answers, so the
 * rules work them out only once. Should the client ask anything else, or at another moment, the rules make up for what
 * they have missed, and answer from then on.
 */
export class Login {
  private course: Course | undefined;
  private steps: Step[] = [];
  private line: Line | undefined;
  private isSilent = false;

  constructor(
    private readonly name: string,
    private readonly game: Game,
  ) {
    this.course = courses.get(name);
    if (!this.course) return;
    // The one used last goes last.
    courses.delete(name);
    courses.set(name, this.course);
  }

  hear(line: Line, request: Uint8Array, say: Say): void {
    this.line = line;
    if (this.recall(request, say)) return;
    this.steps.push({ at: this.game.world.now(), request, said: [] });
    line.receive(request);
  }

  tick(say: Say): void {
    if (this.course) return void this.recall(undefined, say);
    this.steps.push({ at: this.game.world.now(), said: [] });
    passTime(this.game.world);
    if (!this.steps.at(-1)!.said.length) this.steps.pop();
  }

  /** Takes note of what the rules say, and answers whether the client shall hear it. */
  note(frame: Uint8Array): boolean {
    if (!this.isSilent) this.steps.at(-1)?.said.push(frame.slice());
    return !this.isSilent;
  }

  end(player: Player, isFaultless: boolean): void {
    const { course, game, steps, line } = this;
    const { world } = game;
    if (!line) return;
    if (course && course.steps.length === steps.length) {
      world.become(course.world);
      line['player'] = player;
      line['isJson'] = false;
      player.line = line;
      for (const [name, time] of course.habits) player.habits.set(name, time);
      player.requests.push(...course.requests);
    } else if (course) {
      this.makeUp();
    } else if (isFaultless) {
      if (courses.size >= MOST_KEPT) courses.delete(courses.keys().next().value!);
      const [habits, requests] = [new Map(player.habits), [...player.requests]];
      courses.set(this.name, { steps, world: world.copy(), habits, requests });
    }
  }

  private recall(request: Uint8Array | undefined, say: Say): boolean {
    const step = this.course?.steps[this.steps.length];
    const at = this.game.world.now();
    if (step?.at === at && this.isSame(request, step.request)) {
      this.steps.push({ ...step, request });
      step.said.forEach(say);
      return true;
    }
    if (this.course && request) this.makeUp();
    return false;
  }

  private makeUp(): void {
    const { world } = this.game;
    this.course = undefined;
    this.isSilent = true;
    for (const { at, request } of this.steps) {
      world.at(at, () => (request ? this.line!.receive(request) : passTime(world)));
    }
    this.isSilent = false;
  }

  /** Each server signs its logins with a key of its own. */
  private isSame(request: Uint8Array | undefined, before: Uint8Array | undefined): boolean {
    if (!request || !before) return request === before;
    if (Buffer.compare(request, before) === 0) return true;
    const [ours, theirs] = [request, before].map((bytes) => {
      const frame = decodeFrame(bytes);
      if (typeof frame === 'string' || frame.id !== ConfigProto.PRO_REQ_LOGIN) return undefined;
      return this.game.schema.decode('GReqLogin', frame.body);
    });
    if (!ours || !theirs || !this.game.identify(ours as unknown as GReqLogin)) return false;
    return isDeepStrictEqual({ ...ours, sign: '' }, { ...theirs, sign: '' });
  }
}
