import { Box } from '../../../engine/kit/Box.ts';
import { Image } from '../../../engine/kit/Image.ts';
import { Label } from '../../../engine/kit/Label.ts';
import { lumo } from '../../../lumo.ts';
import type { WarPairing } from '../../../net/messages.ts';
import { CComponent } from '../../../ui/panel/CComponent.ts';
import { onNight, pageWidth } from '../look.ts';
import { isOwn, type Seated, seatsOf } from './ties.ts';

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
const LINE = { width: 8, unlit: 0x7f9fe0 };
const HEAD_SIZE = 130;
const BADGE = 32;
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
    for (const [round, teams] of seats.entries()) {
      for (const [seat, team] of teams.entries()) {
        this.addSeat(placeOf(round, seat), team, round === onView);
        if (team) this.addBadge(placeOf(round, seat), team);
      }
    }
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

  private addSeat(place: Place, team: Seated | null, isOnView: boolean): void {
    const frame = team && isOwn(team) ? 'Own' : isOnView ? 'Lit' : '';
    this.addPicture(`FCrossWar_Seat${frame}_png`, { ...place, size: place.size + 10 });
    if (!team) return this.addPicture('FCrossWar_Undecided_png', place);
    const head = this.addChild(new lumo.RoleHead());
    const scale = place.size / HEAD_SIZE;
    Object.assign(head, { x: place.x - place.size / 2, y: place.y - place.size / 2, scaleX: scale, scaleY: scale });
    head.validateNow();
    head.setHeadId(team.head, team.rid, team.headUrl);
    head.alpha = team.hasLost ? BEATEN : 1;
  }

  /** Leaders often have one face, so a team takes its initial and a colour along its way. */
  private addBadge({ x, y, size }: Place, { name, start }: Seated): void {
    const corner = { x: x + (x > MIDDLE ? 1 : -1) * (size / 2 - 6), y: y + size / 2 - 10, size: BADGE };
    this.addPicture(`FCrossWar_Badge${start}_png`, corner);
    this.addLetter([...name][0] ?? '', corner, 18, onNight.plain);
  }

  private addLetter(text: string, { x, y, size: side }: Place, size: number, textColor: number): void {
    const box = { x: x - side / 2, y: y - side / 2, width: side, height: side };
    const look = { size, textColor, bold: true, textAlign: 'center', verticalAlign: 'middle' };
    Object.assign(this.addChild(new Label()), box, look, { text });
  }

  private addPicture(source: string, { x, y, size }: Place): void {
    Object.assign(this.addChild(new Image()), { source, x: x - size / 2, y: y - size / 2, width: size, height: size });
  }
}
