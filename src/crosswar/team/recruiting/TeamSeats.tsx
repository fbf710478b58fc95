import type { Group } from '../../../engine/display/Group.ts';
import { Component } from '../../../engine/kit/Component.ts';
import type { Image } from '../../../engine/kit/Image.ts';
import { skin, type AnySkin } from '../../../engine/skin/skin.ts';

const SEATS = 5;

/** A team's seats: who joins can see how many are free. */
export class TeamSeats extends Component {
  declare row: Group;

  constructor() {
    super();
    this.takeUsualSkin();
  }

  protected override usualSkin(): AnySkin {
    return look;
  }

  set taken(count: number) {
    for (const [seat, image] of this.row.children.entries()) {
      (image as Image).source = `FCrossWar_${seat < count ? 'Taken' : 'Free'}_png`;
    }
  }
}

const look = skin<TeamSeats>(({ Group, Row, Icon }) => (
  <Group>
    <Row part="row" gap={6}>
      {Array.from({ length: SEATS }, () => (
        <Icon size={46} />
      ))}
    </Row>
  </Group>
));
