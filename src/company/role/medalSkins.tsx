import { skin } from '../../engine/skin/skin.ts';
import { cast, colours, fill, inTheEvening } from '../../ui/skins/look.ts';
import type { RoleMedal } from './RoleMedal.ts';
import { RoleMedalItem } from './RoleMedalItem.ts';

/** On the velvet. */
const VELVET = { pale: 0xffd3e2, seam: 0x4a0c2c, engraved: 0x6b3a08 };

/** All medals lie in one case, each in its own compartment. */
export const RoleMedalSkin = skin<RoleMedal>(({ Page, Heading, ListBox }, { text }) => (
  <Page room="FMainRole_MedalCaseWalls_png" gap={10}>
    <Heading text={text('roleMedal.intro')} {...cast(VELVET.seam)} textAlign="center" />
    <ListBox goesBelow={false} inRoom="light" part="medals" rowClass={RoleMedalItem} tiles={2} rowSpacing={8} />
  </Page>
));

export const RoleMedalItemSkin = skin<RoleMedalItem>(
  ({ Group, Column, Row, Image, Label, Box, Heading, Small, Countdown, Tag, ComButton }, { text, data }) => (
    <Group width={318} height={268}>
      <Group part="ContentGroup" {...fill}>
        <Image source="FMainRole_Compartment_png" {...fill} />
        <Image source="FMainRole_CompartmentLit_png" {...fill} visible={data(({ isHeld }) => isHeld)} />
        <Group x={13} y={8} width={150} height={150}>
          <Image part="imgMedal" {...fill} />
          <Box part="silhouette" color={VELVET.seam} alpha={0.5} {...fill} />
          <Image part="imgShape" {...fill} />
        </Group>
        <Column left={170} right={12} top={12} gap={0}>
          <Small part="lblAdditionCaption" text={text(119401)} size={20} recolour={inTheEvening} textAlign="center" />
          <Label part="lblAddition" {...cast(VELVET.seam)} recolour={inTheEvening} size={42} textAlign="center" />
        </Column>
        <Column left={170} right={12} top={94}>
          <Tag part="markHeld" colour="green" text={text(290534)} />
          <Tag part="markLacking" colour="grey" text={text(290533)} />
          <ComButton part="btnGo" currentState="SBlue" />
        </Column>
        <Image source="FMainRole_Nameplate_png" left={12} right={12} top={162} height={44} />
        <Heading
          part="lblName"
          textColor={VELVET.engraved}
          size={25}
          left={34}
          right={34}
          top={167}
          textAlign="center"
          fit="shrink"
        />
        <Small
          part="lblCondition"
          size={20}
          textColor={colours.white}
          left={6}
          right={6}
          top={209}
          textAlign="center"
          fit="shrink"
        />
        <Row left={12} right={12} top={234} gap={6} horizontalAlign="center">
          <Small text={text(119402)} size={20} textColor={VELVET.pale} />
          <Small part="lblLasts" size={20} bold textColor={VELVET.pale} />
          <Countdown part="timeLeft" size={20} bold textColor={0xffe27a} />
        </Row>
      </Group>
      <Image
        source="FMainRole_CompartmentChosen_png"
        {...fill}
        visible={false}
        states={{ selected: { visible: true } }}
      />
    </Group>
  ),
);
