import { skin } from '../../engine/skin/skin.ts';
import { cast, fill } from '../../ui/skins/look.ts';
import { inPortrait, PortraitCard, portraitName, underPortrait } from '../../ui/skins/portraitCard.tsx';
import type { ClanOfficialWelfare, ClanOfficialWelfareItem } from './ClanOfficialWelfare.ts';

export const ClanOfficialWelfareSkin = skin<ClanOfficialWelfare>(
  ({ Page, Group, Image, Body, Rich, ListBox, Actions, ComButton }, { text }) => (
    <Page>
      <Group height={166}>
        <Image source="FBank_Plate_png" {...fill} />
        <Body text={text('clanWelfare.intro')} {...cast()} size={22} left={120} right={140} y={20} textAlign="center" />
        <Rich part="lblAward" size={42} bold textColor={0xffe27a} left={150} right={160} y={84} textAlign="center" />
      </Group>
      <ListBox part="members" tiles={3} />
      <Actions>
        <ComButton part="btnClaim" currentState="Yellow" text={text('clanWelfare.claim')} />
      </Actions>
    </Page>
  ),
);

export const ClanOfficialWelfareItemSkin = skin<ClanOfficialWelfareItem>(({ RoleHead, Row, Icon, Heading, Small }) => (
  <PortraitCard who="Guest" height={330}>
    <RoleHead part="head" {...inPortrait} />
    <Icon part="imgState" size={56} right={2} y={2} />
    <Heading part="lblCompany" {...portraitName} />
    <Small part="lblPost" size={21} {...underPortrait} y={203} />
    <Heading part="lblOffice" size={22} {...underPortrait} y={227} />
    <Row gap={4} horizontalCenter={0} y={253}>
      <Icon source="FCommon_Silver_png" size={32} />
      <Heading part="lblContribution" size={26} />
    </Row>
    <Small part="lblTerm" size={20} {...underPortrait} y={288} />
  </PortraitCard>
));
