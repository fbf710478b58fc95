import { Box } from '../../../engine/kit/Box.ts';
import { Image } from '../../../engine/kit/Image.ts';
import { lumo } from '../../../lumo.ts';
import type { WarPairing } from '../../../net/messages.ts';
import { CComponent } from '../../../ui/panel/CComponent.ts';
import { onNight, pageWidth } from '../look.ts';
import { type Contender, contendersOf, isOwn } from './ties.ts';

interface Place {
  x: number;
  y: number;
  size: number;
}

const HEIGHT = 340;
const MIDDLE = pageWidth / 2;
/** From the edge inwards: the last eight, the last four, the finalists. */
const COLUMNS = [
  { x: 52, size: 66 },
  { x: 150, size: 72 },
  { x: 244, size: 78 },
];
const CHAMPION: Place = { x: MIDDLE, y: 70, size: 92 };
const LINE = { width: 4, unlit: 0x7391c8 };
const HEAD_SIZE = 130;
const BEATEN = 0.45;

/** The first half of a round's teams stands on the left, the second on the right. */
function placeOf(round: number, seat: number): Place {
  const column = COLUMNS[round];
  if (!column) return CHAMPION;
  const perSide = 4 >> round;
  const y = (((seat % perSide) + 0.5) * HEIGHT) / perSide;
  return { x: seat < perSide ? column.x : pageWidth - column.x, y, size: column.size };
}

/** The eight's ways to the cup. A winner's line lights up, and he takes the next place at once. */
export class BracketTree extends CComponent {
  private drawn = '';

  constructor() {
    super();
    this.width = pageWidth;
    this.height = HEIGHT;
    this.touchEnabled = this.touchChildren = false;
  }

  /** `rounds` begin with the quarter-finals; the teams of the round on view are framed. */
  show(rounds: readonly WarPairing[][], onView: number): void {
    const seats = seatsOf(rounds);
    const picture = JSON.stringify([seats, onView]);
    if (picture === this.drawn) return;
    this.drawn = picture;
    this.removeChildren();
    const ways = seats.slice(0, -1).flatMap((teams, round) => teams.map((team, seat) => ({ team, round, seat })));
    // Two ways end in one line, where the lit one must lie on top.
    for (const isLit of [false, true]) {
      for (const { team, round, seat } of ways) if (Boolean(team?.hasWon) === isLit) this.addWay(round, seat, isLit);
    }
    seats.forEach((teams, round) =>
      teams.forEach((team, seat) => this.addSeat(placeOf(round, seat), team, round === onView)),
    );
    if (seats.at(-1)![0]) this.addPicture('FCrossWar_Crown_png', { x: MIDDLE, y: 16, size: 52 });
  }

  private addWay(round: number, seat: number, isLit: boolean): void {
    const [from, to] = [placeOf(round, seat), placeOf(round + 1, seat >> 1)];
    const bend = to === CHAMPION ? MIDDLE : (from.x + to.x) / 2;
    const colour = isLit ? onNight.gold : LINE.unlit;
    this.addLine(from.x, from.y, bend, from.y, colour);
    this.addLine(bend, from.y, bend, to.y, colour);
    this.addLine(bend, to.y, to.x, to.y, colour);
  }

  private addLine(x1: number, y1: number, x2: number, y2: number, colour: number): void {
    const { width } = LINE;
    Object.assign(this.addChild(new Box(colour)), {
      x: Math.min(x1, x2) - width / 2,
      y: Math.min(y1, y2) - width / 2,
      width: Math.abs(x2 - x1) + width,
      height: Math.abs(y2 - y1) + width,
    });
  }

  private addSeat(place: Place, team: Contender | null, isOnView: boolean): void {
    const frame = team && isOwn(team) ? 'Own' : isOnView ? 'Lit' : '';
    this.addPicture(`FCrossWar_Seat${frame}_png`, { ...place, size: place.size + 10 });
    if (!team) return;
    const head = this.addChild(new lumo.RoleHead());
    const scale = place.size / HEAD_SIZE;
    Object.assign(head, { x: place.x - place.size / 2, y: place.y - place.size / 2, scaleX: scale, scaleY: scale });
    head.validateNow();
    head.setHeadId(team.head, team.rid, team.headUrl);
    head.alpha = team.hasLost ? BEATEN : 1;
  }

  private addPicture(source: string, { x, y, size }: Place): void {
    Object.assign(this.addChild(new Image()), { source, x: x - size / 2, y: y - size / 2, width: size, height: size });
  }
}

/** Who sits where: 8, 4, 2 and 1. A team sits beyond the tie that it has won, however the server orders its ties. */
function seatsOf(rounds: readonly WarPairing[][]): (Contender | null)[][] {
  const teamsOf = (round: number): Contender[] => (rounds[round] ?? []).flatMap(contendersOf);
  const seats = [Array.from({ length: 8 }, (_, seat): Contender | null => teamsOf(0)[seat] ?? null)];
  for (let round = 1; round <= COLUMNS.length; round++) {
    const before = seats[round - 1];
    seats[round] = Array.from({ length: before.length / 2 }, (_, seat) => {
      const winner = before.slice(seat * 2, seat * 2 + 2).find((team) => team?.hasWon);
      if (!winner) return null;
      return teamsOf(round).find(({ rid }) => rid === winner.rid) ?? { ...winner, hasWon: false };
    });
  }
  return seats;
}
