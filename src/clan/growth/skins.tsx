import { skin } from '../../engine/skin/skin.ts';
import { colours, fill } from '../../ui/skins/look.ts';
import type { ClanUpgradeView } from './ClanUpgradeView.ts';
import type { HeadUpgradeView } from './HeadUpgradeView.ts';

export const UpgradeClanSkin = skin<ClanUpgradeView>(
  (
    { Page, Group, Image, Banner, Row, Column, Title, Tag, Small, Stat, Section, Card, Icon, Space, ComButton },
    { text },
  ) => (
    <Page>
      <Banner backdrop="FClanRoom_Hall_png" parts={{ picture: 'imgEmblem' }} pictureSize={160} gap={6}>
        <Row>
          <Title part="lblName" />
          <Tag parts={{ label: 'lblLevel' }} />
        </Row>
        <Stat bare part="lblCash" icon="FMainUI_ClanCash_png" caption={text(320700)} />
        <Stat bare part="lblMembers" icon="FClan_Members_png" caption={text(300307)} />
        <Stat bare part="lblUpkeep" icon="FClan_Vault_png" caption={text(300503)} />
        <Small part="lblFounded" />
      </Banner>
      <Section part="grpNext" title={text('clan.nextLevel')}>
        <Card column parts={{ content: 'grpEffects' }} gap={6} />
      </Section>
      <Space />
      <Column part="grpTopLevel">
        <Group height={340}>
          <Image source="FClanRoom_Triumph_png" {...fill} />
          <Icon source="UpgradeHead_png" size={220} horizontalCenter={0} top={56} />
        </Group>
        <Title text={text(300641)} textAlign="center" textColor={colours.gold} />
      </Column>
      <Space />
      <ComButton part="btnUpgrade" currentState="Yellow" text={text(300623)} />
    </Page>
  ),
);

const TITLES = [1, 2, 3, 4, 5, 6, 7, 8];

export const UpgradeHeadSkin = skin<HeadUpgradeView>(
  ({ Page, Banner, Tiles, Title, Body, Stat, Section, Card, Icon, Space, ComButton }, { text }) => (
    <Page>
      <Banner
        backdrop="FClanRoom_Stage_png"
        presenter="Champion"
        parts={{ picture: 'imgTitle' }}
        pictureSize={124}
        height={220}
      >
        <Body text={text(320603)} />
        <Title part="lblTitle" size={40} textColor={colours.gold} />
        <Stat bare part="lblPersonalCash" caption={text('clan.personalCash')} />
      </Banner>
      <Tiles part="grpLadder" gap={10} paddingLeft={80} paddingRight={80}>
        {TITLES.map((title) => (
          <Icon source={`FClanHead_ClanTitle${title}_png`} size={96} />
        ))}
      </Tiles>
      <Section title={text('clan.conditions')}>
        <Card column parts={{ content: 'grpConditions' }} />
      </Section>
      <Section title={text('clan.nextTitle')} parts={{ title: 'lblEffects' }}>
        <Card column parts={{ content: 'grpEffects' }} />
      </Section>
      <Space />
      <ComButton part="btnUpgrade" currentState="Yellow" text={text(300712)} />
    </Page>
  ),
);
