import { skin } from '../../../engine/skin/skin.ts';
import { colours, fill, outlined } from '../../../ui/skins/look.ts';
import { type DubaiHotelHallView, HALL } from './DubaiHotelHallView.ts';
import type { DubaiHotelView } from './DubaiHotelView.ts';

type Entrance = 'managerDesk' | 'plazaGate' | 'roomDoor' | 'buildingMuseumDoor' | 'carMuseumDoor' | 'exitDoor';

/** By their middles, as the hall's picture leaves room for them. */
const ENTRANCES: [part: Entrance, picture: string, name: number | string, x: number, y: number, height: number][] = [
  ['buildingMuseumDoor', 'FHotel_BuildingMuseum_png', 726830, 298, 880, 300],
  ['roomDoor', 'FHotel_Suite_png', 726400, 540, 860, 340],
  ['carMuseumDoor', 'FHotel_CarMuseum_png', 'islands.carMuseum', 782, 880, 300],
  ['managerDesk', 'FHotel_Desk_png', 726801, 298, 1262, 340],
  ['plazaGate', 'FHotel_Plaza_png', 726806, 782, 1242, 380],
  ['exitDoor', 'FHotel_Exit_png', 'islands.exit', 540, 1660, 150],
];

export const Island_DubaiHotelHallView = skin<DubaiHotelHallView>(({ Group, Scroller, Image, Label }, { text }) => (
  <Group width={750} height={1334}>
    <Scroller part="scroller" {...fill} horizontalPolicy="off" bounces={false}>
      <Group height={HALL.height}>
        <Group {...HALL} horizontalCenter={0}>
          <Image source="FHotel_Hall_jpg" {...HALL} touchEnabled />
          {ENTRANCES.map(([part, picture, name, x, y, height]) => (
            <Group part={part} x={x} y={y} width={236} height={height} anchorX={118} anchorY={height / 2}>
              <Image source={picture} touchEnabled />
              <Image source="FHotel_Sign_png" left={6} right={6} bottom={0} height={54} touchEnabled />
              <Label
                text={text(name)}
                size={25}
                bold
                textColor={0xffe9a0}
                fit="shrink"
                textAlign="center"
                verticalAlign="middle"
                left={20}
                right={20}
                bottom={4}
                height={48}
              />
            </Group>
          ))}
        </Group>
      </Group>
    </Scroller>
  </Group>
));

export const Island_DubaiHotelView = skin<DubaiHotelView>((tags, { text }) => {
  const { Page, Group, Image, Card, Title, Heading, Small, Stat, Meter, UpgradeCom, Space, Actions, ComButton } = tags;
  return (
    <Page gap={10}>
      <Group height={220}>
        <Image source="FHotel_Front_png" {...fill} />
        <Title part="lblName" {...outlined} stroke={5} size={36} fit="shrink" left={24} top={20} width={340} />
      </Group>
      <Card column>
        <Stat bare part="lblTeam" icon="FHotel_Team_png" caption={text(726104)} />
        <Stat bare part="lblGuests" icon="FHotel_Guests_png" caption={text(726105)} />
        <Stat bare part="lblLand" icon="FHotel_Land_png" caption={text(726111)} />
      </Card>
      <UpgradeCom part="bonuses" width={658} height={236} />
      <Meter part="experience" icon="FHotel_Experience_png" caption={text('islands.experience')} colour="yellow" />
      <Small part="lblHint" text={text('islands.whereExperience')} textAlign="center" />
      <Space />
      <Actions paddingTop={0} minHeight={80}>
        <ComButton part="btnUpgrade" currentState="Yellow" text={text(726151)} />
        <Heading part="lblTop" text={text('islands.hotelAtTop')} textColor={colours.gold} />
      </Actions>
    </Page>
  );
});
