/*
 * Lays out the museum popup from top to bottom: the stand with the building's name, the cards for
 * the present and next level, the tabs, the shelf and the upgrade button. Each part name is a
 * field of BuildingMuseumView, which fills it, so a rename has to be made in both places.
 */
import { skin } from '../../../engine/skin/skin.ts';
import { colours, fill, outlined } from '../../../ui/skins/look.ts';
import type { BuildingMuseumView } from './BuildingMuseumView.ts';

/** How many a building draws. */
const people = { size: 30, bold: true, textColor: colours.soft } as const;

/**
 * The stand has no size of its own and serves as the origin at which the view adds its sprite. Its
 * scale of 1.25 multiplies the one that the view sets: a building 6 cells wide, scaled by 2 there,
 * appears at 2.5.
 */
export const Island_BuildingMuseumView = skin<BuildingMuseumView>((tags) => {
  const { Popup, Group, Image, FrameImage, Row, Card, Title, Heading, Rich, YTabBar, ListBox, Actions, ComButton } =
    tags;
  return (
    <Popup width={710} height={1180} gap={10}>
      <Group height={372}>
        <Image source="FIsland_Gallery_png" {...fill} />
        <Group part="stand" x={321} y={268} scaleX={1.25} scaleY={1.25} width={0} height={0} />
        <Title part="lblName" {...outlined} stroke={4} fit="shrink" left={20} right={20} top={14} />
      </Group>
      <Row>
        <Card column grow gap={4} width={315}>
          <Heading part="lblNow" size={24} textColor={colours.heading} />
          <Rich part="lblNowBase" {...people} />
          <Rich part="lblNowDirectors" {...people} />
        </Card>
        <Card part="grpNext" look="gold" column gap={4} width={315}>
          <Heading part="lblNext" size={24} textColor={colours.onYellow} />
          <Rich part="lblNextBase" {...people} />
          <Rich part="lblNextDirectors" {...people} />
        </Card>
      </Row>
      <Group height={72}>
        {/* From edge to edge, like the tabs of a window. */}
        <FrameImage source="FCommon_FullBg_png" left={-20} right={-20} top={0} bottom={0} />
        <YTabBar part="tabBar" width={350} height={64} left={8} bottom={0} />
      </Group>
      <Group grow>
        <ListBox part="shelf" tiles={5} rowSpacing={2} left={-17} right={-17} top={0} bottom={0} />
      </Group>
      <Actions paddingTop={0}>
        <ComButton part="btnUpgrade" currentState="Yellow" />
      </Actions>
    </Popup>
  );
});
