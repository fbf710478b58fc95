/*
 * Lays out the two hotel panels: the scrolling hall with its entrances, and the page about the
 * hotel's level. The part names tie the elements to the fields that the view classes declare, so a
 * name changed here has to change there too. The hall's entrances come from one table, and the
 * three figures of the page from one helper. Texts and visibility that depend on the level are
 * left to DubaiHotelView.onrefresh.
 */
import { skin } from '../../../engine/skin/skin.ts';
import { behindNotch } from '../../../ui/skins/aboveFoot.ts';
import { colours, fill, outlined } from '../../../ui/skins/look.ts';
import { type DubaiHotelHallView, HALL } from './DubaiHotelHallView.ts';
import type { DubaiHotelView } from './DubaiHotelView.ts';

/**
 * These are the Group fields that DubaiHotelHallView wires for taps; the table needs a row for
 * each, or the view has no group to wire.
 */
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

/**
 * The picture is 1081 wide and centred in 750, so 165.5 hang over on either side, and sideways
 * scrolling is off. Entrances are placed in the picture's own coordinates: those at x 298 begin at
 * 298 - 118 - 165.5 = 14.5 on the screen, and those at 782 end at 734.5, so both columns stay in
 * view. The anchors are half the size, which makes x and y the middle. The exit ends at 1660 + 75
 * = 1735, above the picture's foot at 1760.
 */
export const Island_DubaiHotelHallView = skin<DubaiHotelHallView>(({ Group, Scroller, Image, Label }, { text }) => (
  <Group width={750} height={1334}>
    <Scroller part="scroller" {...fill} top={behindNotch} horizontalPolicy="off" bounces={false}>
      <Group height={HALL.height}>
        <Group {...HALL} horizontalCenter={0}>
          <Image source="FHotel_Hall_jpg" {...HALL} touchEnabled />
          {ENTRANCES.map(([part, picture, name, x, y, height]) => (
            // A tap is the door's, not its picture's: one that arrives while the finger is down would take the release.
            <Group part={part} x={x} y={y} width={236} height={height} anchorX={118} anchorY={height / 2}>
              <Image source={picture} />
              <Image source="FHotel_Sign_png" left={6} right={6} bottom={0} height={54} />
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

const GILT = 0xffe9a0;

export const Island_DubaiHotelView = skin<DubaiHotelView>((tags, { text }) => {
  const { Page, Group, Image, Row, Column, Icon, Title, Heading, Small, Meter, UpgradeCom, Actions, ComButton } = tags;
  // Three columns of 202 and two gaps of 8 make 622, which is the page's 658 less 18 on either
  // side.
  const figure = (part: 'lblTeam' | 'lblGuests' | 'lblLand', icon: string, caption: number) => (
    <Column width={202} gap={0}>
      <Row gap={8} horizontalAlign="center">
        <Icon source={icon} size={40} />
        <Heading part={part} size={34} textColor={GILT} />
      </Row>
      <Small text={text(caption)} textColor={colours.white} textAlign="center" fit="shrink" />
    </Column>
  );
  // The plaque starts at 314 and is 102 high, which fills the group's 416 exactly and covers the
  // lowest 16 of the front picture. The button and the label for the top level share one row, as
  // the view shows one of them at a time.
  return (
    <Page gap={10}>
      <Group height={416}>
        <Image part="front" source="FHotelFront_Day_png" width={658} height={330} />
        <Title part="lblName" {...outlined} stroke={6} size={40} fit="shrink" left={22} top={14} width={340} />
        <Image source="FHotel_Plaque_png" left={0} right={0} top={314} height={102} />
        <Row gap={8} left={18} right={18} top={324}>
          {figure('lblTeam', 'FHotel_Team_png', 726104)}
          {figure('lblGuests', 'FHotel_Guests_png', 726105)}
          {figure('lblLand', 'FHotel_Land_png', 726111)}
        </Row>
      </Group>
      <UpgradeCom part="bonuses" width={658} height={232} />
      <Meter part="experience" icon="FHotel_Experience_png" caption={text('islands.experience')} colour="yellow" />
      <Small part="lblHint" text={text('islands.whereExperience')} textAlign="center" />
      <Actions paddingTop={0} minHeight={80}>
        <ComButton part="btnUpgrade" currentState="Yellow" text={text(726151)} />
        <Heading part="lblTop" text={text('islands.hotelAtTop')} textColor={colours.gold} />
      </Actions>
    </Page>
  );
});
