import { skin } from '../../engine/skin/skin.ts';
import { colours, fill } from '../../ui/skins/look.ts';
import type { FAQItem, FAQView } from './FAQView.ts';
import type { ExpandButton } from '../main/ExpandButton.ts';
import type { ExpandPanel1 } from '../main/ExpandPanel1.ts';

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
      left={6}
      right={6}
      bottom={12}
      textAlign="center"
      fit="shrink"
    />
  </Group>
));

const buttons = { gap: 14 } as const;

export const SecretaryMoreSkin = skin<ExpandPanel1>(({ Page, Banner, Heading, Tiles }, { text }) => (
  <Page height={390}>
    <Banner picture="FSecretary_Bell_png" pictureSize={110}>
      <Heading text={text('secretary.more')} />
    </Banner>
    <Tiles part="topGroup" {...buttons} />
    <Tiles part="bottomGroup" {...buttons} />
  </Page>
));

export const SecretaryFAQSkin = skin<FAQView>(({ Page, Banner, Title, Body, ListBox }, { text }) => (
  <Page>
    <Banner picture="FSecretary_Advice_png" pictureSize={130}>
      <Title text={text('faq.title')} />
      <Body text={text('faq.intro')} />
    </Banner>
    <ListBox parts={{ list: 'list' }} />
  </Page>
));

export const SecretaryFaqTitleItemSkin = skin<FAQItem>(({ Card, Column, Icon, Heading, Body }) => (
  <Card gap={16}>
    <Icon source="FCommon_Help_png" size={48} />
    <Column grow gap={6}>
      <Heading part="Title" fit="wrap" />
      <Body part="Message" textColor={colours.soft} />
    </Column>
  </Card>
));
