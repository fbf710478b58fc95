import type { Group } from '../engine/display/Group.ts';
import type { Label } from '../engine/kit/Label.ts';
import { type AnySkin, skin } from '../engine/skin/skin.ts';
import { Ease, Tween } from '../engine/time/Tween.ts';
import { lumo } from '../lumo.ts';
import { CComponent } from '../ui/panel/CComponent.ts';
import { colours } from '../ui/skins/look.ts';

const SEATS = [0, 1, 2, 3, 4, 5] as const;
const OWN_SEAT = 3;
const SEAT_WIDTH = 108;
/** How far a paddle sinks as it goes. */
const DOWN = 24;

interface Paddle {
  rid: number;
  caption: string;
}

type SeatParts = Record<`paddle${(typeof SEATS)[number]}`, Group>;

/** The front row of a saleroom, seen from behind. Whoever bids holds up a paddle; the player's is golden. */
export class Bidders extends CComponent {
  /** Who holds a paddle up in each seat, and what it says. */
  private raised: (Paddle | undefined)[] = [];

  protected override usualSkin(): AnySkin {
    return look;
  }

  /** These are up, all others down. Those who come first keep their seats. */
  show(paddles: readonly Paddle[]): void {
    const seated: (Paddle | undefined)[] = [];
    for (const paddle of paddles) {
      const free = SEATS.map((n) => (paddle.rid + n) % SEATS.length).find((n) => n !== OWN_SEAT && !seated[n]);
      const seat = paddle.rid === lumo.RoleData.RoleID ? OWN_SEAT : free;
      if (seat !== undefined) seated[seat] = paddle;
    }
    for (const seat of SEATS) {
      const [was, is] = [this.raised[seat], seated[seat]];
      if (was?.rid !== is?.rid || was?.caption !== is?.caption) this.move(seat, is);
    }
    this.raised = seated;
  }

  private move(seat: (typeof SEATS)[number], to: Paddle | undefined): void {
    const paddle = (this as unknown as SeatParts)[`paddle${seat}`];
    Tween.removeTweens(paddle);
    (paddle.getChildAt(1) as Label).text = to?.caption ?? '';
    if (to) this.tween(Object.assign(paddle, { y: DOWN, alpha: 1 })).to({ y: 0 }, 320, Ease.backOut);
    else this.tween(paddle).to({ y: DOWN, alpha: 0 }, 200);
  }
}

const look = skin<Bidders & SeatParts>(({ Group, Image, Heading }) => (
  <Group width={658} height={132} touchEnabled={false} touchChildren={false}>
    {SEATS.map((seat) => (
      <Group part={`paddle${seat}`} x={6 + seat * SEAT_WIDTH} y={DOWN} width={104} height={76} alpha={0}>
        <Image source={seat === OWN_SEAT ? 'FAuction_PaddleOwn_png' : 'FAuction_Paddle_png'} />
        <Heading
          size={22}
          textColor={colours.edge}
          fit="shrink"
          textAlign="center"
          left={6}
          right={6}
          verticalCenter={-17}
        />
      </Group>
    ))}
    <Image source="FAuction_Audience_png" bottom={0} />
  </Group>
));
