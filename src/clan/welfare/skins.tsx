import { skin } from '../../engine/skin/skin.ts';
import { colours } from '../../ui/skins/look.ts';
import type { ClanOfficialWelfare, ClanOfficialWelfareItem } from './ClanOfficialWelfare.ts';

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

export const ClanOfficialWelfareItemSkin = skin<ClanOfficialWelfareItem>(
  ({ PlayerRow, Column, Row, Icon, Heading, Small }) => (
    <PlayerRow
      parts={{ head: 'head', name: 'lblCompany', detail: 'lblPost' }}
      below={<Heading part="lblOffice" size={23} />}
    >
      <Icon part="imgState" size={56} />
      <Column gap={4}>
        <Row gap={4} horizontalAlign="right">
          <Icon source="FCommon_Silver_png" size={34} />
          <Heading part="lblContribution" />
        </Row>
        <Small part="lblTerm" textAlign="right" />
      </Column>
    </PlayerRow>
  ),
);
