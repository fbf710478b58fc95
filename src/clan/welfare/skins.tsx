/*
 * Lays out the officials' welfare window and the row for one member. The parts bear the names of
 * fields in the two classes, which fill them; the introduction and the button's words are set
 * here.
 */
import { skin } from '../../engine/skin/skin.ts';
import { colours } from '../../ui/skins/look.ts';
import type { ClanOfficialWelfare, ClanOfficialWelfareItem } from './ClanOfficialWelfare.ts';

/**
 * The award is a `Rich` because the panel gives it marked-up text: either the time to wait or the
 * silver to be claimed.
 */
export const ClanOfficialWelfareSkin = skin<ClanOfficialWelfare>(
  ({ Page, Banner, Body, Rich, ListBox, Actions, ComButton }, { text }) => (
    <Page>
      <Banner board backdrop="FCounter_Gifts_png">
        <Body text={text('clanWelfare.intro')} textAlign="center" />
        <Rich part="lblAward" size={36} bold textColor={colours.gold} textAlign="center" />
      </Banner>
      <ListBox part="members" />
      <Actions>
        <ComButton part="btnClaim" currentState="Yellow" text={text('clanWelfare.claim')} />
      </Actions>
    </Page>
  ),
);

/**
 * `imgState` has no picture here, as the row sets one by the member's state. The office's colour
 * is also left to the row, which changes it with every member.
 */
export const ClanOfficialWelfareItemSkin = skin<ClanOfficialWelfareItem>(
  ({ ListRow, RoleHead, Column, Row, Icon, Heading, Body, Small }) => (
    <ListRow well height={157}>
      <RoleHead part="head" scaleX={1} scaleY={1} />
      <Column grow gap={3}>
        <Heading part="lblCompany" size={26} lineSpacing={0} maxLines={2} />
        <Body part="lblPost" />
        <Heading part="lblOffice" size={24} fit="shrink" />
      </Column>
      <Icon part="imgState" size={56} />
      <Column gap={6}>
        <Row gap={4} horizontalAlign="right">
          <Icon source="FCommon_Silver_png" size={38} />
          <Heading part="lblContribution" size={28} />
        </Row>
        <Small part="lblTerm" textAlign="right" />
      </Column>
    </ListRow>
  ),
);
