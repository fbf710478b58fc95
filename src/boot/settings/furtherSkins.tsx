/*
 * Describes the looks of the secretary's further pages: an icon button, a page of service and
 * shortcut tiles, and the questions with their rows. Parts are named after the fields of the views
 * that use them. The shortcuts come from one table, out of which each tile gets its own skin.
 */
import { skin } from '../../engine/skin/skin.ts';
import type { CCButton } from '../../ui/controls/CCButton.ts';
import { cast, colours, fill } from '../../ui/skins/look.ts';
import type { FAQItem, FAQView } from './FAQView.ts';
import type { ExpandButton } from '../main/ExpandButton.ts';
import type { ExpandPanel1 } from '../main/ExpandPanel1.ts';

/**
 * The dot comes after the icon, so it lies on top, and it starts hidden. The caption has 100 of
 * the 120 units to itself and shrinks to fit.
 */
export const ExpandSmallIconSkin = skin<ExpandButton>(({ Group, Image, Label }) => (
  <Group width={120} height={150}>
    <Image source="FCommon_ListItemBg_png" {...fill} />
    <Image part="imgIcon" width={88} height={88} horizontalCenter={0} top={10} />
    <Image part="RedDot" source="FCommon_RedDot_png" right={2} top={2} visible={false} />
    <Label
      part="labelDisplay"
      size={22}
      bold
      textColor={colours.text}
      left={10}
      right={10}
      bottom={12}
      textAlign="center"
      fit="shrink"
    />
  </Group>
));

/** Where else the secretary leads: the names are those of `ExpandMediator`, the titles those of the screens. */
const WAYS = [
  { name: 'Rank', title: 212 },
  { name: 'Achievement', title: 214 },
  { name: 'Friend', title: 210 },
  { name: 'Land', title: 599100 },
  { name: 'Mall', title: 216 },
  { name: 'Daily', title: 218 },
] as const;

/**
 * Makes the skin of one shortcut: for Rank and 212 it takes the picture FSecretary_ToRank_png, the
 * title text(212) and the line under it from the key secretary.toRank. A new entry in WAYS
 * therefore needs a picture and a text under such names.
 */
const way = (name: string, title: number) =>
  skin<CCButton>(({ Group, Image, Label }, { text }) => {
    // Both labels spread these first and set size and stroke afterwards, so their own values win
    // over any from cast().
    const letters = { ...cast(), textAlign: 'center', fit: 'shrink', left: 8, right: 8 } as const;
    return (
      <Group width={209} height={168}>
        <Image source={`FSecretary_To${name}_png`} {...fill} />
        <Label text={text(title)} {...letters} size={28} stroke={5} y={91} />
        <Label text={text(`secretary.to${name}`)} {...letters} stroke={0} size={21} y={130} />
      </Group>
    );
  });

/**
 * The upper tiles start out empty, while the lower ones are built here from WAYS, each button
 * carrying the name of its entry.
 */
export const SecretaryMoreSkin = skin<ExpandPanel1>(({ Page, Banner, Title, Section, Tiles, CCButton }, { text }) => (
  <Page>
    <Banner scene="Office" presenter="Operator" picture="FSecretary_Bell_png" pictureSize={130}>
      <Title text={text('secretary.more')} />
    </Banner>
    <Section title={text('secretary.service')}>
      <Tiles part="topGroup" gap={14} />
    </Section>
    <Section title={text('secretary.ways')}>
      <Tiles part="bottomGroup" gap={8}>
        {WAYS.map(({ name, title }) => (
          <CCButton name={name} skin={way(name, title)} />
        ))}
      </Tiles>
    </Section>
  </Page>
));

/**
 * In parts, the key is the name inside the ListBox and the value the field of FAQView that
 * receives it.
 */
export const SecretaryFAQSkin = skin<FAQView>(({ Page, Banner, Title, Body, ListBox }, { text }) => (
  <Page>
    <Banner scene="Town" presenter="Operator" picture="FSecretary_Advice_png" pictureSize={96}>
      <Title text={text('faq.title')} />
      <Body text={text('faq.intro')} />
    </Banner>
    <ListBox parts={{ list: 'list' }} />
  </Page>
));

/**
 * The height of 150 is only a minimum, so a row can grow with a wrapped question or a long answer.
 */
export const SecretaryFaqTitleItemSkin = skin<FAQItem>(({ Card, Column, Icon, Heading, Body }) => (
  <Card well gap={16} minHeight={150}>
    <Icon part="topic" size={104} />
    <Column grow gap={6}>
      <Heading part="Title" fit="wrap" />
      <Body part="Message" textColor={colours.soft} />
    </Column>
  </Card>
));
