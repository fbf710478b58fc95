import type { Group } from '../../engine/display/Group.ts';
import { Component } from '../../engine/kit/Component.ts';
import type { Image } from '../../engine/kit/Image.ts';
import type { Label } from '../../engine/kit/Label.ts';
import { piece, skin, type AnySkin } from '../../engine/skin/skin.ts';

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

/** What a list says of a team, beside the head of its leader. */
export const TeamWords = piece<object, { Name: Label; seats: TeamSeats; MemberNum: Label; auditType: Label }>(
  (_, { Column, Row, Heading, Body, TeamSeats }) => (
    <Column grow gap={4}>
      <Heading part="Name" size={30} fit="shrink" />
      <TeamSeats part="seats" />
      <Row gap={14}>
        <Heading part="MemberNum" size={26} />
        <Body part="auditType" size={25} bold fit="shrink" grow />
      </Row>
    </Column>
  ),
);
