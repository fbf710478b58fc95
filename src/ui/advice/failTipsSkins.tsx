/*
 * Lays out the window shown after a lost negotiation, the rows of its advice list and the cards of
 * its staff. Each part name has to match a field declared in the class named in the type argument,
 * because that class fills and shows the parts through those fields.
 */
import { skin } from '../../engine/skin/skin.ts';
import type { TalkFailStaffItem } from './TalkFailStaffItem.ts';
import type { TalkFailTipItem } from './TalkFailTipItem.ts';
import type { TalkFailTipView } from './TalkFailTipView.ts';
import { colours } from '../skins/look.ts';

/**
 * Cards and vacancies are separate rows so that the view can hide either one. Six cards of 102
 * with gaps of 2 need 6 * 102 + 5 * 2 = 622 in width.
 */
export const TalkFailTipSkin = skin<TalkFailTipView>(({ Page, Card, Row, Heading, ComButton, ListBox }, { text }) => (
  <Page height={1036}>
    <Card column>
      <Row part="m_pStaffGrp" gap={2} horizontalAlign="center" />
      <Row part="grpVacant">
        <Heading part="lblVacant" size={24} grow />
        <ComButton part="btnFill" currentState="SYellow" text={text(307451)} />
      </Row>
    </Card>
    <ListBox parts={{ list: 'm_pListView' }} />
  </Page>
));

/**
 * The button has no text here; TalkFailTipItem sets it when its children are created, and hides
 * the button for tips that lead nowhere.
 */
export const TalkFailTipItemSkin = skin<TalkFailTipItem>(({ Card, Icon, Column, Heading, Small, ComButton }) => (
  <Card well>
    <Icon part="img_icon" size={98} />
    <Column gap={4} grow>
      <Heading part="TitleLbl" />
      <Small part="TipLbl" />
    </Column>
    <ComButton part="m_pComBtn" currentState="SYellow" />
  </Card>
));

/** His head rises above the ground of his talent. */
export const TalkFailStaffItemSkin = skin<TalkFailStaffItem>(({ Group, Image, Label, StaffHeadIcon }) => (
  <Group width={102} height={181}>
    <Image part="m_pHeadBg" left={0} right={0} top={8} height={106} />
    <StaffHeadIcon part="m_pIcon" x={1} y={-6} width={100} height={115} />
    <Label
      part="m_pNameLbl"
      size={20}
      lineSpacing={-4}
      bold
      left={0}
      right={0}
      top={114}
      height={42}
      textAlign="center"
      verticalAlign="middle"
      fit="auto"
    />
    <Label
      part="m_pScoreLbl"
      size={24}
      bold
      textColor={colours.gold}
      left={0}
      right={0}
      bottom={0}
      textAlign="center"
      fit="shrink"
    />
  </Group>
));
