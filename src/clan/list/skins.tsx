import { skin } from '../../engine/skin/skin.ts';
import { colours } from '../../ui/skins/look.ts';
import { ClanListItem } from './ClanListItem.ts';
import type { ClanListPanel } from './ClanListPanel.ts';
import type { CreateClanPanel } from './CreateClanPanel.ts';
import type { RoleClanInfoPanel } from './RoleClanInfoPanel.ts';

export const ClanListPanelSkin = skin<ClanListPanel>(
  ({ Page, Banner, Row, Title, Body, Field, ComButton, ListBox }, { text }) => (
    <Page>
      <Banner backdrop="FClanRoom_Door_png" presenter="Herald" picture="FClanList_Hall_png" pictureSize={110}>
        <Title text={text('clan.listTitle')} />
        <Body text={text('clan.listIntro')} size={22} />
      </Banner>
      <Row>
        <Field part="input" kind="search" prompt={text(300202)} height={64} left={null} right={null} grow />
        <ComButton part="btnSearch" currentState="SBlue" text={text(202002)} />
      </Row>
      <ListBox part="clans" rowClass={ClanListItem} empty={text('clan.noneFound')} emptyPicture="OrderClan_png" />
      <ComButton part="btnCreate" currentState="Yellow" text={text(300206)} />
    </Page>
  ),
);

export const ClanListItemSkin = skin<ClanListItem>(({ ListRow, Icon, Column, Row, Heading, Small }) => (
  <ListRow well gap={10}>
    <Icon part="imgEmblem" size={98} />
    <Column grow gap={6}>
      <Heading part="lblName" />
      <Row gap={6}>
        <Icon source="FClan_Members_png" size={28} />
        <Small part="lblMembers" width={70} />
        <Small part="lblAddition" textColor={colours.gold} fit="shrink" grow />
      </Row>
    </Column>
    <Heading part="lblAdmission" size={23} textAlign="right" />
  </ListRow>
));

export const CreateClanPanelSkin = skin<CreateClanPanel>(
  ({ Popup, Banner, Title, Body, Small, Column, Section, Row, Field, Icon, Actions, ComButton }, { text }) => (
    <Popup>
      <Banner backdrop="FClanRoom_Hall_png" presenter="Hostess" picture="FClanList_Hall_png" pictureSize={104}>
        <Title text={text('clan.foundTitle')} />
        <Body text={text('clan.foundIntro')} />
      </Banner>
      <Column part="gains" gap={4} />
      <Section title={text('clan.name')}>
        <Row>
          <Field part="inputName" prompt={text('clan.namePrompt')} maxChars={25} left={null} right={null} grow />
          <Icon part="btnRandom" source="FClanList_Dice_png" size={64} />
        </Row>
        <Field part="inputQQ" kind="number" prompt={text('clan.groupPrompt')} maxChars={12} />
      </Section>
      <Small part="lblWhyDear" text={text('clan.whyDear')} textAlign="center" visible={false} />
      <Actions>
        <ComButton part="btnCreate" currentState="Yellow" text={text(300206)} />
        <Icon part="btnWhyDear" source="FCommon_Help_png" size={60} />
      </Actions>
    </Popup>
  ),
);

const SHARES = [
  ['lblOfPresident', 300309],
  ['lblOfVice', 300311],
  ['lblOfDirector', 300308],
  ['lblOfMember', 300310],
] as const;

export const RoleClanInfoPanelSkin = skin<RoleClanInfoPanel>(
  ({ Popup, Banner, Title, Heading, Body, Stat, Card, Section, Scroll, Actions, ComButton }, { text }) => (
    <Popup>
      <Banner backdrop="FClanRoom_Hall_png" parts={{ picture: 'imgEmblem' }} pictureSize={130}>
        <Title part="lblName" size={28} />
        <Stat bare part="lblPresident" icon="FClan_Position1_png" caption={text(300005)} size={23} />
        <Stat bare part="lblMembers" icon="FClan_Members_png" caption={text(300307)} size={23} />
      </Banner>
      <Card column minHeight={90}>
        <Scroll maxHeight={250}>
          <Body part="lblNotice" />
        </Scroll>
      </Card>
      <Section title={text('clan.shares')}>
        <Card column>
          {SHARES.map(([part, caption], n) => (
            <Stat
              bare
              part={part}
              icon={`FClan_Position${n + 1}_png`}
              caption={text(caption)}
              textColor={colours.met}
            />
          ))}
        </Card>
      </Section>
      <Actions>
        <ComButton part="btnApply" />
        <Heading part="lblFull" text={text(300231)} textColor={colours.unmet} visible={false} />
      </Actions>
    </Popup>
  ),
);
