import { skin } from '../../../engine/skin/skin.ts';
import { colours, fill, outlined } from '../../../ui/skins/look.ts';
import type { RobIslandView } from './RobIslandView.ts';

const GILT = 0xffe9a0;

export const Island_RobIslandView = skin<RobIslandView>((tags, { text }) => {
  const { Page, Group, Image, Row, Column, Icon, Title, Heading, Body, Small, Space } = tags;
  const { RoleHead, Countdown, UpgradeCom, Actions, ComButton } = tags;
  const gain = (part: 'lblPopulation' | 'lblSocial' | 'lblExperience', icon: string, colour: number) => (
    <Group width={212} height={146}>
      <Image source="FIsland_Gain_png" tint={colour} {...fill} />
      <Icon source={icon} size={76} horizontalCenter={0} y={4} />
      <Body
        part={part}
        size={22}
        {...outlined}
        strokeColor={0x3a1a2e}
        lineSpacing={0}
        textAlign="center"
        verticalAlign="middle"
        left={10}
        right={10}
        y={78}
        height={54}
        maxLines={2}
      />
    </Group>
  );
  return (
    <Page height={940} gap={10}>
      <Group height={336}>
        <Image source="FHotelFront_Afar_png" width={658} height={330} />
        <Title part="lblArea" {...outlined} stroke={6} size={40} fit="shrink" left={22} top={14} width={340} />
        <Image source="FHotel_Plaque_png" left={0} right={0} bottom={0} height={104} />
        <Row gap={14} left={16} right={20} bottom={10} height={84}>
          <RoleHead part="head" scaleX={0.7} scaleY={0.7} />
          <Column grow gap={2}>
            <Heading part="lblOwner" textColor={colours.white} />
            <Small part="lblServer" textColor={GILT} />
          </Column>
          <Row part="grpShield" gap={6}>
            <Icon source="FIsland_Shield_png" />
            <Countdown part="protection" size={26} textColor={GILT} />
          </Row>
        </Row>
      </Group>
      <Row gap={11}>
        {gain('lblPopulation', 'FIsland_People_png', 0x3d9be8)}
        {gain('lblSocial', 'FIsland_Glasses_png', 0xe2559a)}
        {gain('lblExperience', 'FIsland_Bell_png', 0xf0a02a)}
      </Row>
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
