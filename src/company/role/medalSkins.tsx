import { skin } from '../../engine/skin/skin.ts';
import { colours, fill } from '../../ui/skins/look.ts';
import type { RoleMedal } from './RoleMedal.ts';
import { RoleMedalItem } from './RoleMedalItem.ts';

/** All six hang in view, each in its own lit case. */
export const RoleMedalSkin = skin<RoleMedal>(({ Page, Heading, ListBox }, { text }) => (
  <Page gap={8} room="FRoom_Office_png">
    <Heading text={text('roleMedal.intro')} textAlign="center" fit="shrink" />
    <ListBox inRoom="light" part="medals" tiles={2} rowSpacing={6} rowClass={RoleMedalItem} />
  </Page>
));

const condition = { size: 22, lineSpacing: -3, textAlign: 'center', verticalAlign: 'middle', fit: 'auto' } as const;

export const RoleMedalItemSkin = skin<RoleMedalItem>(
  ({ Group, Image, Box, Column, Row, Label, Heading, Body, Small, Countdown, Tag, ComButton }, { text, data }) => (
    <Group width={326} height={272}>
      <Group part="ContentGroup" {...fill}>
        <Image source={data(({ isHeld }) => `FCommon_ListItemBg${isHeld ? '2' : ''}_png`)} {...fill} />
        <Image source={data(({ isHeld }) => `FMainRole_Case${isHeld ? 'Held' : 'Empty'}_png`)} x={8} y={8} />
        <Group x={8} y={7} width={152} height={152}>
          <Image part="imgMedal" {...fill} />
          <Box part="silhouette" color={0x123c8a} alpha={0.5} {...fill} />
          <Image part="imgShape" {...fill} />
        </Group>
        <Column left={168} right={8} y={8} height={148} gap={0} verticalAlign="middle">
          <Heading part="lblName" size={26} fit="wrap" lineSpacing={-3} textAlign="center" />
          <Label part="lblAddition" size={46} bold textAlign="center" />
          <Small part="lblAdditionCaption" text={text(119401)} size={23} bold fit="shrink" textAlign="center" />
        </Column>
        <Body part="lblCondition" {...condition} left={12} right={12} y={157} height={46} />
        <Row gap={8} left={18} right={10} bottom={8} height={58}>
          <Column grow gap={0}>
            <Small text={text(119402)} size={21} />
            <Small part="lblLasts" size={22} bold />
            <Countdown part="timeLeft" size={22} textColor={colours.met} />
          </Column>
          <Tag part="markHeld" colour="green" text={text(290534)} width={150} />
          <Tag part="markLacking" colour="grey" text={text(290533)} width={150} />
          <ComButton part="btnGo" currentState="SBlue" />
        </Row>
        <Image source="FCommon_Chosen_png" {...fill} visible={false} states={{ selected: { visible: true } }} />
      </Group>
    </Group>
  ),
);
