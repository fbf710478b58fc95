/*
 * Lays out the two impeachment windows, the one that starts a vote and the one that shows it. Both
 * begin with the same banner about the accused and differ in what they put inside it. The part
 * names tie each piece to a field of the view class given as type argument, so a part and its
 * field have to be renamed together.
 */
import { piece, skin } from '../../engine/skin/skin.ts';
import type { Children } from '../../engine/skin/skin.ts';
import { colours, fill, inTheEvening, outlined } from '../../ui/skins/look.ts';
import type { AccusedView } from './AccusedView.ts';
import type { CheckImpeachmentView } from './CheckImpeachmentView.ts';
import type { ImpeachmentView } from './ImpeachmentView.ts';

/**
 * The head, name and company button belong to AccusedView, which is why both windows can share
 * them. Children land between the name and the button: lblAway in one window, lblStarter in the
 * other.
 */
const Accused = piece<{ children: Children }, AccusedView>(
  ({ children }, { Group, Image, Row, RoleHead, Column, Heading, ComButton }, { text }) => (
    <Group height={200}>
      <Image source="FClanRoom_Hall_png" {...fill} />
      <RoleHead part="head" scaleX={1.12} scaleY={1.12} left={24} verticalCenter={-8} />
      <Column left={196} right={18} verticalCenter={0} gap={6}>
        <Heading part="lblName" recolour={inTheEvening} />
        {children}
        <Row>
          <ComButton part="btnCompany" currentState="SBlue" text={text('clan.company')} width={160} />
        </Row>
      </Column>
    </Group>
  ),
);

/**
 * The card for the conditions is empty here; its content is handed out as grpConditions for the
 * view to fill.
 */
export const CheckImpeachmentSkin = skin<CheckImpeachmentView>(
  ({ Popup, Body, Row, Icon, Section, Card, Actions, ComButton }, { text }) => (
    <Popup>
      <Accused>
        <Body part="lblAway" textColor={colours.unmet} recolour={inTheEvening} />
      </Accused>
      <Row>
        <Icon source="FClan_Ballot_png" size={96} />
        <Body text={text('clan.impeachIntro')} grow />
      </Row>
      <Section title={text('clan.conditions')}>
        <Card column parts={{ content: 'grpConditions' }} gap={12} />
      </Section>
      <Actions>
        <ComButton part="btnImpeach" currentState="Yellow" text={text(306500)} />
      </Actions>
    </Popup>
  ),
);

/**
 * Shared by the bar's frame and by imgFor, so that a scale of 1 spans the frame exactly. At two
 * thirds, imgFor covers about 381 of the 572.
 */
const BAR = { width: 572, height: 44 };

/**
 * The marks start as the view does, with isFor true: imgForChosen is shown and imgAgainstChosen
 * hidden. Changing one start without the other would show a choice that is not the one sent. The
 * lower pill fills the whole bar, so what imgFor leaves uncovered stands for the votes against.
 */
export const ImpeachmentSkin = skin<ImpeachmentView>(
  ({ Popup, Small, Title, Heading, Group, Image, Row, Column, Card, Icon, Actions, ComButton }, { text }) => (
    <Popup>
      <Accused>
        <Small part="lblStarter" recolour={inTheEvening} />
      </Accused>
      <Title part="lblCountdown" size={40} textAlign="center" />
      <Group {...BAR}>
        <Image source="FCommon_Pill_png" tint={0x3bb37a} {...fill} />
        <Image part="imgFor" source="FCommon_Pill_png" tint={0xf0647a} {...BAR} scaleX={0.5} />
        <Heading part="lblFor" {...outlined} left={20} verticalCenter={0} />
        <Heading part="lblAgainst" {...outlined} right={20} verticalCenter={0} />
      </Group>
      <Row>
        <Card well part="grpFor" width={280} gap={10}>
          <Icon source="FClan_For_png" size={74} />
          <Heading text={text(306003)} grow />
          <Icon part="imgForChosen" source="FCommon_CheckOn_png" />
        </Card>
        <Card well part="grpAgainst" width={280} gap={10}>
          <Icon source="FClan_Against_png" size={74} />
          <Heading text={text(306004)} grow />
          <Icon part="imgAgainstChosen" source="FCommon_CheckOn_png" visible={false} />
        </Card>
      </Row>
      <Column part="grpRules" gap={4} />
      <Actions>
        <ComButton part="btnVote" currentState="Yellow" text={text(306008)} />
      </Actions>
    </Popup>
  ),
);
