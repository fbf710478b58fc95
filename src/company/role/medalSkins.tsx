import { skin } from '../../engine/skin/skin.ts';
import { colours, fill } from '../../ui/skins/look.ts';
import type { RoleMedal } from './RoleMedal.ts';
import { RoleMedalItem } from './RoleMedalItem.ts';

/** Almost as high as its row. */
const MEDAL = 148;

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
    <ListRow selectable marked={data(({ isHeld }) => isHeld)} gap={14}>
      <Group width={150} top={-7} bottom={-9}>
        <Image source={data(({ isHeld }) => `FMainRole_Case${isHeld ? 'Held' : 'Empty'}_png`)} {...fill} left={-10} />
        <Group width={MEDAL} height={MEDAL} left={-4} top={0}>
          <Image part="imgMedal" {...fill} />
          <Box part="silhouette" color={0x1d5fb0} alpha={0.8} {...fill} />
          <Image part="imgShape" {...fill} />
        </Group>
      </Group>
      <Column grow gap={4}>
        <Heading part="lblName" size={28} />
        <Body part="lblCondition" size={21} lineSpacing={2} fit="auto" />
        <Row gap={10}>
          <Heading part="lblAddition" size={42} />
          <Column grow gap={0}>
            <Small part="lblAdditionCaption" text={text(119401)} bold />
            <Row gap={6}>
              <Small text={text(119402)} size={20} />
              <Small part="lblLasts" size={20} bold />
              <Countdown part="timeLeft" size={20} textColor={colours.met} />
            </Row>
          </Column>
        </Row>
      </Column>
      <Tag part="markHeld" colour="green" text={text(290534)} width={140} />
      <Tag part="markLacking" colour="grey" text={text(290533)} width={140} />
      <ComButton part="btnGo" currentState="SBlue" />
    </ListRow>
  ),
);
