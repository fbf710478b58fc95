import { skin } from '../../engine/skin/skin.ts';
import { colours, fill } from '../../ui/skins/look.ts';
import type { RoleMedal } from './RoleMedal.ts';
import { RoleMedalItem } from './RoleMedalItem.ts';

export const RoleMedalSkin = skin<RoleMedal>(({ Page, Banner, Body, ListBox }, { text }) => (
  <Page room="FRoom_Office_png">
    <Banner board backdrop="FCounter_Title_png">
      <Body text={text('roleMedal.intro')} size={26} textAlign="center" />
    </Banner>
    <ListBox inRoom="light" part="medals" rowClass={RoleMedalItem} />
  </Page>
));

export const RoleMedalItemSkin = skin<RoleMedalItem>(
  ({ ListRow, Group, Column, Row, Image, Box, Heading, Body, Small, Countdown, Tag, ComButton }, { text, data }) => (
    <ListRow well selectable marked={data(({ isHeld }) => isHeld)} gap={14}>
      <Group width={120} height={120}>
        <Image part="imgMedal" {...fill} />
        <Box part="silhouette" color={0x1b4a73} alpha={0.45} {...fill} />
        <Image part="imgShape" {...fill} />
      </Group>
      <Column grow gap={4}>
        <Heading part="lblName" />
        <Body part="lblCondition" size={21} lineSpacing={2} />
        <Row gap={8}>
          <Small part="lblAdditionCaption" text={text(119401)} />
          <Small part="lblAddition" bold />
        </Row>
        <Row gap={8}>
          <Small text={text(119402)} />
          <Small part="lblLasts" bold />
          <Countdown part="timeLeft" size={20} textColor={colours.met} />
        </Row>
      </Column>
      <Tag part="markHeld" colour="green" text={text(290534)} width={140} />
      <Tag part="markLacking" colour="grey" text={text(290533)} width={140} />
      <ComButton part="btnGo" currentState="SBlue" />
    </ListRow>
  ),
);
