import { skin } from '../../../engine/skin/skin.ts';
import { TeamWords } from '../../../ui/controls/TeamSeats.tsx';
import { colours, fill, onPlate } from '../../../ui/skins/look.ts';
import { onNight, pageHeight } from '../look.ts';
import { TeamHead, WarPortrait } from '../pieces.tsx';
import { TEAM_NAME_LENGTH } from '../stages.ts';
import type { CrossWarCreateTeam } from './CrossWarCreateTeam.ts';
import type { CrossWarSearch } from './CrossWarSearch.ts';
import type { CrossWarSearchItem } from './CrossWarSearchItem.ts';
import type { CrossWarTeamInfo } from './CrossWarTeamInfo.ts';
import type { CrossWarTeamInfoItem } from './CrossWarTeamInfoItem.ts';
import type { CrossWarTeamList } from './CrossWarTeamList.ts';
import type { CrossWarTeamListItem } from './CrossWarTeamListItem.ts';
import type { CrossWarTeamVerify } from './CrossWarTeamVerify.ts';
import type { CrossWarTeamVerifyItem } from './CrossWarTeamVerifyItem.ts';

export const CrossWarTeamListSkin = skin<CrossWarTeamList>(({ Page, Body, ListBox, Actions, ComButton }, { text }) => (
  <Page height={pageHeight}>
    <TeamHead>
      <Body text={text('teamWar.teamsHint')} size={22} lineSpacing={0} textColor={onNight.plain} grow />
    </TeamHead>
    <ListBox
      parts={{ list: 'ListView', line: 'lblEmpty' }}
      empty={text('teamWar.noTeams')}
      emptyPicture="FCat_Flag_png"
    />
    <Actions>
      <ComButton part="CreateTeam" currentState="Yellow" width={280} />
    </Actions>
  </Page>
));

export const CrossWarTeamListItemSkin = skin<CrossWarTeamListItem>(({ ListRow, Row, RoleHead, ComButton }) => (
  <ListRow>
    <Row part="grp_item" grow gap={16}>
      <RoleHead part="Head" />
      <TeamWords />
    </Row>
    <ComButton part="JoinButton" currentState="SYellow" />
  </ListRow>
));

export const CrossWarCreateTeamSkin = skin<CrossWarCreateTeam>(
  ({ Popup, Image, Section, Field, Card, UpgradeItem, Small, Actions, ComButton }, { text }) => (
    <Popup>
      <Image source="FCrossWar_Pact_png" />
      <Section title={text('teamWar.teamName')}>
        <Field part="m_edtName" maxChars={TEAM_NAME_LENGTH} />
      </Section>
      <Card look="inset" column parts={{ content: 'm_gpDesc' }}>
        <UpgradeItem />
        <UpgradeItem />
        <UpgradeItem />
      </Card>
      <Small part="m_lblCost" />
      <Actions>
        <ComButton part="m_btnCreate" currentState="Yellow" width={280} text={text('teamWar.founding')} />
      </Actions>
    </Popup>
  ),
);

export const CrossWar_CrossWarTeamInfo = skin<CrossWarTeamInfo>(({ Page, Heading, ListBox }) => (
  <Page height={pageHeight}>
    <TeamHead>
      <Heading part="label_team" textColor={onNight.plain} fit="shrink" grow />
      <Heading part="label_score" textColor={onNight.gold} />
    </TeamHead>
    <ListBox parts={{ list: 'list' }} />
  </Page>
));

export const CrossWar_CrossWarTeamInfoItem = skin<CrossWarTeamInfoItem>(({ Card, Group, Image, Column, Heading }) => (
  <Card well>
    <WarPortrait part="head_img" size={88} />
    <Column grow>
      <Heading part="label_name" />
      <Heading part="label_score" size={23} textColor={colours.gold} />
    </Column>
    <Group width={116} height={40}>
      <Image part="img_leader" source="FCommon_Pill_png" tint={0xd8405a} {...fill} />
      <Heading part="label_pos" size={22} {...onPlate(8)} />
    </Group>
  </Card>
));

export const CrossWarTeamVerifySkin = skin<CrossWarTeamVerify>(
  ({ Page, Image, ListBox, Card, Row, Space, ComButton }, { text }) => (
    <Page height={pageHeight}>
      <Image source="FCrossWar_Team_png" />
      <ListBox
        parts={{ list: 'm_pListView', line: 'NoticeLbl' }}
        empty={text('teamWar.noApplicants')}
        emptyPicture="FCat_Mailbox_png"
      />
      <Card part="m_pSettingGroup" look="inset" gap={10}>
        <ComButton part="Setting1" currentState="SBlue" width={200} />
        <ComButton part="Setting2" currentState="SBlue" width={200} />
        <ComButton part="Setting3" currentState="SBlue" width={200} />
      </Card>
      <Row height={88}>
        <ComButton part="SettingBtn" currentState="MBlue" width={220} text={text('teamWar.rule')} />
        <Space />
        <ComButton part="RejectBtn" currentState="MRed" />
        <ComButton part="AcceptBtn" currentState="MYellow" />
      </Row>
    </Page>
  ),
);

export const CrossWarTeamVerifyItemSkin = skin<CrossWarTeamVerifyItem>(
  ({ Group, Card, Image, Icon, Column, Row, Heading, Body }) => (
    <Group>
      <Card well {...fill}>
        <WarPortrait part="headImg" />
        <Column grow>
          <Heading part="NameLabel" />
          <Row gap={10}>
            <Body part="Score" textColor={colours.soft} />
            <Heading part="ScoreVal" size={24} textColor={colours.gold} />
          </Row>
        </Column>
        <Icon source="FCommon_RadioOff_png" size={44} />
      </Card>
      <Group part="m_pCheckGroup" {...fill}>
        <Image source="FCommon_Chosen_png" {...fill} />
        <Icon source="FCommon_RadioOn_png" size={44} right={18} verticalCenter={0} />
      </Group>
    </Group>
  ),
);

/** The line of the search lies over the list, which its drop-down opens into. */
export const CrossWarSearchList = skin<CrossWarSearch>(
  ({ Group, Image, Column, Row, SelectTag, Field, ListBox, Actions, ComButton }, { text }) => (
    <Group width={690} height={pageHeight}>
      <Image source="FCrossWar_Team_png" x={16} y={16} />
      <Column left={16} right={16} top={342} bottom={8} gap={12}>
        <ListBox
          parts={{ list: 'contentList', line: 'TipLabel' }}
          empty={text('teamWar.searchHint')}
          emptyPicture="FCat_Glass_png"
        />
        <Actions>
          <ComButton part="ProboBtn" currentState="Yellow" text={text('teamWar.invite')} />
        </Actions>
      </Column>
      <Row left={16} right={16} top={258} gap={10}>
        <SelectTag part="OrderCombo" />
        <Field part="AccountInput" grow maxChars={30} prompt={text('teamWar.searchPrompt')} />
        <ComButton part="SearchBtn" currentState="SBlue" text={text('teamWar.search')} />
      </Row>
    </Group>
  ),
);

export const CrossWarSearchItemSkin = skin<CrossWarSearchItem>(({ Group, Card, Image, Column, Heading, Row, Body }) => (
  <Group>
    <Card well {...fill}>
      <WarPortrait part="HeadIcon" />
      <Column grow>
        <Heading part="Name" maxLines={2} />
        <Row gap={2}>
          <Body part="ClanName" textColor={colours.soft} />
          <Body part="ClanLable" />
        </Row>
      </Column>
    </Card>
    <Image part="ItemBg" source="FCommon_Chosen_png" {...fill} visible={false} />
  </Group>
));
