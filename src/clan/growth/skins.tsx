import type { Label } from '../../engine/kit/Label.ts';
import { type Part, piece, skin } from '../../engine/skin/skin.ts';
import { colours, fill, outlined } from '../../ui/skins/look.ts';
import type { ClanUpgradeView } from './ClanUpgradeView.ts';
import type { HeadUpgradeView } from './HeadUpgradeView.ts';

/** How the clan stands now. */
const Standing = piece<{ part: Part<ClanUpgradeView, Label>; icon: string }, ClanUpgradeView>(
  ({ part, icon }, { Row, Icon, Body }) => (
    <Row gap={4} grow>
      <Icon source={icon} size={30} />
      <Body part={part} size={22} bold textColor={colours.white} fit="shrink" grow />
    </Row>
  ),
);

export const UpgradeClanSkin = skin<ClanUpgradeView>(
  (
    { Page, Group, Image, Banner, Row, Column, Title, Heading, Tag, Small, Section, Card, Icon, Space, ComButton },
    { text },
  ) => (
    <Page gap={5}>
      <Banner board backdrop="FCounter_Flag_png" gap={2}>
        <Row gap={10}>
          <Icon part="imgEmblem" size={88} />
          <Column grow gap={6}>
            <Tag parts={{ label: 'lblLevel' }} />
            <Standing part="lblMembers" icon="FClan_Members_png" />
          </Column>
        </Row>
        <Heading part="lblName" fit="shrink" />
        <Standing part="lblCash" icon="FMainUI_ClanCash_png" />
      </Banner>
      <Row gap={8} horizontalAlign="center">
        <Small part="lblFounded" />
        <Space />
        <Small text={text(300503)} />
        <Small part="lblUpkeep" bold />
      </Row>
      <Section part="grpNext" title={text('clan.nextLevel')}>
        <Card column parts={{ content: 'grpEffects' }} gap={8} />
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
/** The towers climb from the lower left: the words have the corner above them. */
const castle = { width: 658, height: 404, inset: 7, first: 92, rise: 24 } as const;
const WIDE = (castle.width - 2 * castle.inset) / TITLES.length;

export const UpgradeHeadSkin = skin<HeadUpgradeView>(
  ({ Page, Group, Column, Image, Title, Label, Stat, Section, Card, Icon, Space, ComButton }, { text }) => (
    <Page gap={10}>
      <Group width={castle.width} height={castle.height}>
        <Image source="FClanTitles_Evening_png" {...fill} />
        <Column x={22} y={18} width={420} gap={4}>
          <Label text={text(320603)} {...outlined} size={24} />
          <Title part="lblTitle" {...outlined} stroke={6} size={46} fit="shrink" />
        </Column>
        <Image part="imgPlayer" width={124} height={152} />
        <Group part="grpLadder" {...fill}>
          {TITLES.map((title, n) => (
            <Group x={castle.inset + n * WIDE} bottom={0} width={WIDE} height={castle.first + n * castle.rise}>
              <Image name="tower" source="FClanTitles_Tower_png" left={-3} right={-3} top={0} bottom={0} />
              <Icon source={`FClanHead_ClanTitle${title}_png`} size={64} horizontalCenter={0} y={26} />
            </Group>
          ))}
        </Group>
        <Icon part="imgTitle" size={108} />
      </Group>
      <Section title={text('clan.conditions')}>
        <Card column parts={{ content: 'grpConditions' }} />
      </Section>
      <Section title={text('clan.nextTitle')} parts={{ title: 'lblEffects' }}>
        <Card column parts={{ content: 'grpEffects' }} />
      </Section>
      <Space />
      <Stat bare part="lblPersonalCash" caption={text('clan.personalCash')} />
      <ComButton part="btnUpgrade" currentState="Yellow" text={text(300712)} />
    </Page>
  ),
);
