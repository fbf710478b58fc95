import { skin } from '../../../engine/skin/skin.ts';
import { colours, fill, outlined } from '../../../ui/skins/look.ts';
import type { RobIslandView } from './RobIslandView.ts';

export const Island_RobIslandView = skin<RobIslandView>((tags, { text }) => {
  const { Page, Group, Image, Row, Column, Card, Icon, Title, Heading, Body, Small, Space } = tags;
  const { RoleHead, Countdown, UpgradeCom, Actions, ComButton } = tags;
  const gain = (part: 'lblPopulation' | 'lblSocial' | 'lblExperience', icon: string) => (
    <Row>
      <Icon source={icon} size={34} />
      <Body part={part} grow />
    </Row>
  );
  return (
    <Page height={940} gap={10}>
      <Group height={220}>
        <Image source="FIsland_Afar_png" {...fill} />
        <Title part="lblArea" {...outlined} stroke={5} size={36} fit="shrink" left={24} top={20} width={340} />
      </Group>
      <Card well>
        <RoleHead part="head" scaleX={0.76} scaleY={0.76} />
        <Column grow gap={4}>
          <Heading part="lblOwner" />
          <Small part="lblServer" />
        </Column>
        <Row part="grpShield" gap={6}>
          <Icon source="FIsland_Shield_png" />
          <Countdown part="protection" size={26} textColor={colours.met} />
        </Row>
      </Card>
      <Card column>
        {gain('lblPopulation', 'FHotel_Guests_png')}
        {gain('lblSocial', 'FIsland_Glasses_png')}
        {gain('lblExperience', 'FHotel_Experience_png')}
      </Card>
      <UpgradeCom part="conditions" width={658} height={126} />
      <UpgradeCom part="effects" width={658} height={126} />
      <Space />
      <Row part="grpFights" horizontalAlign="center" gap={8}>
        <Small text={text('islands.fightsLeft')} />
        <Heading part="lblFights" size={22} />
      </Row>
      <Actions gap={20} paddingTop={0}>
        <ComButton part="btnVisit" currentState="Blue" />
        <ComButton part="btnSeize" currentState="Yellow" />
      </Actions>
    </Page>
  );
});
