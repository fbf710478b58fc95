import { skin } from '../../engine/skin/skin.ts';
import { cast, colours, fill, inTheEvening, outlined } from '../../ui/skins/look.ts';
import { ClanListItem } from './ClanListItem.ts';
import { onClanWall } from '../../ui/skins/clanWall.ts';
import type { ClanListPanel } from './ClanListPanel.ts';
import type { CreateClanPanel } from './CreateClanPanel.ts';
import type { RoleClanInfoPanel } from './RoleClanInfoPanel.ts';

export const ClanListPanelSkin = skin<ClanListPanel>(
  ({ Page, Group, Image, Banner, Row, Title, Body, Field, ComButton, ListBox }, { text }) => (
    <Page>
      <Banner backdrop="FClanRoom_Door_png" presenter="Herald" picture="FClanList_Hall_png" pictureSize={110}>
        <Title text={text('clan.listTitle')} />
        <Body text={text('clan.listIntro')} size={22} />
      </Banner>
      <Row>
        <Field part="input" kind="search" prompt={text(300202)} height={64} left={null} right={null} grow />
        <ComButton part="btnSearch" currentState="SBlue" text={text(202002)} />
      </Row>
      <Group grow>
        <Image source="FClanList_Stones_png" {...fill} />
        <ListBox
          part="clans"
          {...onClanWall}
          rowSpacing={12}
          rowClass={ClanListItem}
          empty={text('clan.noneFound')}
          emptyPicture="FCat_Glass_png"
        />
      </Group>
      <ComButton part="btnCreate" currentState="Yellow" text={text(300206)} />
    </Page>
  ),
);

export const ClanListItemSkin = skin<ClanListItem>(({ Group, Image, Column, Row, Icon, Label }) => (
  <Group width={638} height={132}>
    <Group part="ContentGroup" {...fill}>
      <Image source="FClanList_Colours_png" />
      <Icon part="imgEmblem" size={114} x={34} y={7} />
      <Column left={166} right={56} verticalCenter={-2} gap={0}>
        <Label part="lblName" size={32} {...outlined} stroke={4} fit="shrink" />
        <Row gap={8}>
          <Icon source="FClan_Members_png" size={30} />
          <Label part="lblMembers" size={27} bold textColor={colours.white} width={100} />
          <Label part="lblAddition" size={25} bold textColor={0xffe27a} fit="shrink" grow />
        </Row>
        <Label part="lblAdmission" size={24} bold recolour={inTheEvening} />
      </Column>
    </Group>
  </Group>
));

export const CreateClanPanelSkin = skin<CreateClanPanel>(
  ({ Popup, Group, Image, Title, Label, Small, Card, Column, Row, Field, Icon, Actions, ComButton }, { text }) => {
    const words = { ...cast(0x3a1d5c), textAlign: 'center', fit: 'shrink', left: 16, right: 16 } as const;
    return (
      <Popup gap={10}>
        <Group height={330}>
          <Image source="FClanList_Founding_png" {...fill} />
          <Title text={text('clan.foundTitle')} {...words} size={40} stroke={6} y={222} />
          <Label text={text('clan.foundIntro')} {...words} size={24} y={276} />
        </Group>
        <Row>
          <Field part="inputName" prompt={text('clan.namePrompt')} maxChars={25} left={null} right={null} grow />
          <Icon part="btnRandom" source="FClanList_Dice_png" size={64} />
        </Row>
        <Field part="inputQQ" kind="number" prompt={text('clan.groupPrompt')} maxChars={12} />
        <Card column>
          <Column part="gains" gap={4} />
        </Card>
        <Small part="lblWhyDear" text={text('clan.whyDear')} textAlign="center" visible={false} />
        <Actions>
          <ComButton part="btnCreate" currentState="Yellow" text={text(300206)} />
          <Icon part="btnWhyDear" source="FCommon_Help_png" size={60} />
        </Actions>
      </Popup>
    );
  },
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
