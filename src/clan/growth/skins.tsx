/*
 * Lays out the pages for raising the clan and for raising the player's title. Part names tie the
 * elements to the fields of the two views, which fill, hide and, on the title page, also place
 * them. The clan page holds both the panel for the next level and the one for the top level, and
 * its view shows one of them. The title page builds its towers from a few measures, from which the
 * view later works out where player and title belong.
 */
import type { Label } from '../../engine/kit/Label.ts';
import { type Part, piece, skin } from '../../engine/skin/skin.ts';
import { cast, colours, fill, outlined } from '../../ui/skins/look.ts';
import type { ClanUpgradeView } from './ClanUpgradeView.ts';
import type { HeadUpgradeView } from './HeadUpgradeView.ts';

/** How the clan stands now. */
const Standing = piece<{ part: Part<ClanUpgradeView, Label>; icon: string; caption?: number }, ClanUpgradeView>(
  ({ part, icon, caption }, { Card, Icon, Column, Small, Heading }, { text }) => (
    <Card grow gap={8} height={76}>
      <Icon source={icon} size={40} />
      <Column grow gap={0}>
        {caption !== undefined && <Small text={text(caption)} size={18} fit="shrink" />}
        <Heading part={part} size={26} fit="shrink" />
      </Column>
    </Card>
  ),
);

/** The emblem stands on the stage, and what the clan would gain is told below. */
export const UpgradeClanSkin = skin<ClanUpgradeView>(
  (
    { Page, Group, Image, Row, Column, Title, Heading, Tag, Small, Section, Card, Icon, Space, ComButton },
    { text },
  ) => (
    <Page gap={8}>
      <Group height={340}>
        <Image source="FClanRoom_Triumph_png" {...fill} />
        <Icon part="imgEmblem" size={148} horizontalCenter={0} y={24} />
        <Tag parts={{ label: 'lblLevel' }} x={418} y={78} />
        <Title
          part="lblName"
          {...cast(0x2d1a63)}
          stroke={6}
          size={40}
          left={70}
          right={70}
          y={174}
          textAlign="center"
          fit="shrink"
        />
        <Small part="lblFounded" {...cast(0x2d1a63)} size={21} left={70} right={70} y={219} textAlign="center" />
        <Row gap={8} left={10} right={10} bottom={6}>
          <Standing part="lblMembers" icon="FClan_Members_png" />
          <Standing part="lblCash" icon="FMainUI_ClanCash_png" />
          <Standing part="lblUpkeep" icon="FCommon_TimeSign_png" caption={300503} />
        </Row>
      </Group>
      <Section part="grpNext" title={text('clan.nextLevel')}>
        <Card column parts={{ content: 'grpEffects' }} gap={3} />
      </Section>
      <Column part="grpTopLevel" horizontalAlign="center" gap={6}>
        <Image source="FClanRoom_Champions_png" />
        <Heading text={text(300641)} size={32} textColor={colours.gold} textAlign="center" />
      </Column>
      <Space />
      <ComButton part="btnUpgrade" currentState="Yellow" text={text(300623)} />
    </Page>
  ),
);

/**
 * One tower for each title, in rising order. The view takes a tower's index plus one as its title,
 * so a gap or another order here would put the player on the wrong tower.
 */
const TITLES = [1, 2, 3, 4, 5, 6, 7, 8];
/** The towers climb from the lower left: the words have the corner above them. */
const castle = { width: 658, height: 404, inset: 7, first: 92, rise: 24 } as const;
/**
 * What remains between the insets is shared out evenly: (658 - 2 * 7) / 8 = 80.5 for each tower.
 */
const WIDE = (castle.width - 2 * castle.inset) / TITLES.length;

/**
 * The order of the elements decides what covers what: the player comes before the ladder and so
 * stands behind the towers, while the large title comes after it and lies on top. Within a tower
 * the stone has to be first and the rosette second, as the view picks them by position. The
 * heights climb from 92 by 24 a step, which makes the eighth tower 92 + 7 * 24 = 260 high.
 */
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
