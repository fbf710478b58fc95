import { skin } from '../../../engine/skin/skin.ts';
import { colours, fill, outlined } from '../../../ui/skins/look.ts';
import type { BuildingMuseumView } from './BuildingMuseumView.ts';

export const Island_BuildingMuseumView = skin<BuildingMuseumView>((tags) => {
  const { Popup, Group, Image, FrameImage, Row, Card, Title, Heading, Rich, YTabBar, ListBox, Actions, ComButton } =
    tags;
  return (
    <Popup width={710} height={1160} gap={10}>
      <Group height={340}>
        <Image source="FIsland_Gallery_png" {...fill} />
        <Group part="stand" x={321} y={244} width={0} height={0} />
        <Title part="lblName" {...outlined} stroke={4} fit="shrink" left={20} right={20} top={14} />
      </Group>
      <Row>
        <Card column grow gap={4} width={315}>
          <Heading part="lblNow" />
          <Rich part="lblNowBase" textColor={colours.soft} />
          <Rich part="lblNowDirectors" textColor={colours.soft} />
        </Card>
        <Card part="grpNext" look="gold" column gap={4} width={315}>
          <Heading part="lblNext" />
          <Rich part="lblNextBase" textColor={colours.soft} />
          <Rich part="lblNextDirectors" textColor={colours.soft} />
        </Card>
      </Row>
      <Group height={72}>
        <FrameImage source="FCommon_FullBg_png" {...fill} />
        <YTabBar part="tabBar" width={350} height={64} left={8} bottom={0} />
      </Group>
      <ListBox part="shelf" tiles={4} rowSpacing={4} />
      <Actions paddingTop={0}>
        <ComButton part="btnUpgrade" currentState="Yellow" />
      </Actions>
    </Popup>
  );
});
