/*
 * Lays out the card that RobIslandView fills: the banner with area, owner and shield, then the
 * three gains, the two lists, the fights left and the buttons. Each part name matches a field
 * declared in the view, which sets texts, visibility and prices through it, so a part renamed here
 * has to be renamed there as well. The caption beside the fights is the one text fixed here.
 */
import { skin } from '../../../engine/skin/skin.ts';
import { colours, outlined } from '../../../ui/skins/look.ts';
import type { RobIslandView } from './RobIslandView.ts';

const GILT = 0xffe9a0;

export const Island_RobIslandView = skin<RobIslandView>((tags, { text }) => {
  const { Page, Group, Image, Row, Column, Card, Icon, Title, Heading, Body, Small, Space } = tags;
  const { RoleHead, Countdown, UpgradeCom, Actions, ComButton } = tags;
  // Builds one gain, an icon above its label. The union type admits just the three labels of the
  // view. A fixed height of 60 for up to two lines keeps the columns level when one text wraps,
  // and three columns of 204 take 612, less than the 658 of the lists below.
  const gain = (part: 'lblPopulation' | 'lblSocial' | 'lblExperience', icon: string) => (
    <Column width={204} gap={2} horizontalAlign="center">
      <Icon source={icon} size={76} />
      <Body
        part={part}
        size={25}
        bold
        lineSpacing={0}
        textAlign="center"
        verticalAlign="middle"
        left={14}
        right={14}
        height={60}
        maxLines={2}
      />
    </Column>
  );
  return (
    <Page height={984} gap={10}>
      <Group height={386}>
        <Image source="FHotelFront_Afar_png" width={658} height={330} />
        <Title part="lblArea" {...outlined} stroke={6} size={44} fit="shrink" left={22} top={14} width={340} />
        <Image source="FHotel_Plaque_png" left={0} right={0} bottom={0} height={96} />
        <Row gap={16} left={16} right={20} bottom={12} height={116}>
          <RoleHead part="head" scaleX={0.94} scaleY={0.94} />
          <Column grow gap={2} paddingTop={40}>
            <Heading part="lblOwner" size={31} textColor={colours.white} fit="shrink" />
            <Small part="lblServer" textColor={GILT} fit="shrink" />
          </Column>
          <Row part="grpShield" gap={6} paddingTop={40}>
            <Icon source="FIsland_Shield_png" />
            <Countdown part="protection" size={28} textColor={GILT} />
          </Row>
        </Row>
      </Group>
      <Card gap={8}>
        {gain('lblPopulation', 'FIsland_People_png')}
        {gain('lblSocial', 'FIsland_Glasses_png')}
        {gain('lblExperience', 'FIsland_Bell_png')}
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
