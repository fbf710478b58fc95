import { randomBytes } from 'node:crypto';
import { readFile } from 'node:fs/promises';
import type { IncomingMessage, ServerResponse } from 'node:http';
import { text } from 'node:stream/consumers';
import { openPracticeAccount } from '../accounts.ts';
import { chooseSeason, SEASONS, seasonChoice, seasonOf } from '../kit/calendar.ts';
import { corner } from '../kit/corner.ts';
import { passTime } from '../kit/due.ts';
import { DAY, HOUR, midnight, MINUTE } from '../kit/time.ts';
import { languageOf } from '../language.ts';
import type { World } from '../world.ts';
import { deskPage, type Seat, SEATS, type Step } from './page.ts';

const FILES: Record<string, string | undefined> = { '/desk/desk.css': 'text/css', '/desk/desk.js': 'text/javascript' };
/** Nothing from elsewhere runs in it, and no other page may frame it to borrow the player's clicks. */
const POLICY =
  "default-src 'none'; style-src 'self'; script-src 'self'; img-src data:; form-action 'self'; base-uri 'none'; frame-ancestors 'none'";

/** By how many seconds each button moves the clock. */
const STEPS: Record<Step, (now: number) => number> = {
  minutes: () => 10 * MINUTE,
  hour: () => HOUR,
  midnight: (now) => midnight(now + MINUTE, 1) - MINUTE - now,
  day: () => DAY,
  week: () => 7 * DAY,
};

/** The account behind each seat, once it was begun afresh. */
const seats = corner('desk', (): Partial<Record<Seat, string>> => ({}));

/** The practice server's own page: whom to play, what time it is, and which season. */
export class Desk {
  constructor(private readonly world: World) {}

  /** Only for requests that are known to come from this machine's own pages. */
  async serve(request: IncomingMessage, response: ServerResponse, url: URL): Promise<void> {
    response.setHeader('Content-Security-Policy', POLICY);
    response.setHeader('X-Content-Type-Options', 'nosniff');
    const type = FILES[url.pathname];
    if (type) {
      const file = await readFile(new URL(`..${url.pathname}`, import.meta.url));
      return void response.writeHead(200, { 'Content-Type': `${type}; charset=utf-8` }).end(file);
    }
    if (url.pathname !== '/desk') return void response.writeHead(404).end();
    const asked = url.searchParams.get('language');
    const language = asked === 'Cn' || asked === 'En' ? asked : languageOf(request);
    // Only a POST changes anything: a browser says where that comes from, a mere link does not.
    if (request.method === 'POST') {
      const isDone = this.carryOut(new URLSearchParams(await text(request)));
      return void (
        isDone ? response.writeHead(303, { Location: `/desk?language=${language}` }) : response.writeHead(400)
      ).end();
    }
    const { world } = this;
    const page = await deskPage(language, {
      accountOf: (seat) => world.find(seats(world)[seat] ?? seat)!,
      now: world.now(),
      choice: seasonChoice(world),
      season: seasonOf(world).name,
    });
    response.writeHead(200, { 'Content-Type': 'text/html; charset=utf-8' }).end(page);
  }

  private carryOut(form: URLSearchParams): boolean {
    const { world } = this;
    const seat = SEATS.find((one) => one === form.get('afresh'));
    const step = (Object.keys(STEPS) as Step[]).find((one) => one === form.get('clock'));
    const season = [...SEASONS, 'turning' as const].find((one) => one === form.get('season'));
    if (seat) seats(world)[seat] = openPracticeAccount(world, seat, `${seat}-${randomBytes(4).toString('hex')}`).name;
    else if (step) world.moveClock(STEPS[step](world.seconds));
    else if (season) chooseSeason(world, season);
    else return false;
    passTime(world);
    world.changed();
    return true;
  }
}
