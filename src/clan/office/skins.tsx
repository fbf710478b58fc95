/*
 * Lays out the views and rows of this folder. Each skin is typed by the class it serves, and the
 * part names match the fields which that class declares, so a renamed part needs the same change
 * there. Parts that start invisible are shown later by the class. Note and Seal are pieces shared
 * within this file, and ink gives the letters on paper one colour.
 */
import type { Label } from '../../engine/kit/Label.ts';
import { type Bound, type Children, piece, skin } from '../../engine/skin/skin.ts';
import { colours, fill, onPlate } from '../../ui/skins/look.ts';
import { SheetSkin } from '../../ui/skins/widgets.tsx';
import { LedgerLine, LedgerPage } from '../ledger.tsx';
import type { ClanAutoMailItem } from './ClanAutoMailItem.ts';
import type { ClanAutoMailView } from './ClanAutoMailView.ts';
import { ClanCashLogItem, type ClanCashLogView } from './ClanCashLogView.ts';
import type { ClanMailView } from './ClanMailView.ts';
import type { ClanNoticePanel } from './ClanNoticePanel.ts';
import type { ClanRulesEditItem, ClanRulesItem } from './ClanRulesItem.ts';
import type { ClanRulesPanel } from './ClanRulesPanel.ts';
import type { CountedInput } from './CountedInput.ts';

/**
 * The bottom of 30 comes after the spread of fill and so replaces its value, which leaves a strip
 * below the field for the count. CountedInput adds its listeners right after naming this skin, so
 * the input has to be part of it from the start.
 */
export const CountedInputSkin = skin<CountedInput>(({ Group, TextInput, Small }) => (
  <Group>
    <TextInput part="input" skin={SheetSkin} multiline {...fill} bottom={30} />
    <Small part="lblCount" right={8} bottom={0} />
  </Group>
));

/** Letters on the clan's charter and its notes. */
const ink = 0x6b3f14;

/** A sheet on the clan's board, with what it says and for whom. */
const Note = piece<{ colour: string; title: Bound<string>; children?: Children }, ClanNoticePanel>(
  ({ colour, title, children }, { Group, Image, Column, Heading }) => (
    <Group>
      <Image source={`FClan_Note${colour}_png`} {...fill} />
      <Column left={20} right={24} top={24} bottom={18} gap={8}>
        <Heading text={title} size={30} textColor={ink} textAlign="center" />
        {children}
      </Column>
      <Image source="FClan_Pin_png" horizontalCenter={0} y={-40} />
    </Group>
  ),
);

/**
 * The colour completes the name of the note's picture: Yellow gives FClan_NoteYellow_png. A pin
 * sits 40 above the top of its note, and the column's top of 44 leaves room for the first one.
 * Both fields have the same height, as they share one length limit.
 */
export const ClanNoticeSkin = skin<ClanNoticePanel>(
  ({ Popup, Group, Image, Column, CountedInput, Actions, ComButton }, { text }) => (
    <Popup>
      <Group>
        <Image source="FClan_Cork_png" {...fill} />
        <Column left={28} right={28} top={44} bottom={34} gap={36}>
          <Note colour="Yellow" title={text('clan.insideNotice')}>
            <CountedInput part="inside" height={200} left={0} right={0} />
          </Note>
          <Note colour="Blue" title={text('clan.outsideNotice')}>
            <CountedInput part="outside" height={200} left={0} right={0} />
          </Note>
        </Column>
      </Group>
      <Actions>
        <ComButton part="btnSure" currentState="Yellow" text={text(300903)} />
      </Actions>
    </Popup>
  ),
);

/**
 * The banner lies in a group of its own so that the panel can hide it as a whole during editing.
 * The list names no row class, because showRules chooses between two. The button stays hidden
 * until showRules has checked the player's post.
 */
export const ClanRulesSkin = skin<ClanRulesPanel>(
  ({ Page, Group, Banner, Image, Column, Title, ListBox, ComButton }, { text }) => (
    <Page>
      <Group part="banner">
        <Banner board backdrop="FCounter_Council_png" left={0} right={0}>
          <Title text={text('clan.rulesTitle')} size={42} textAlign="center" />
        </Banner>
      </Group>
      <Group grow>
        <Image source="FClan_Charter_png" {...fill} />
        <Column left={52} right={52} top={62} bottom={56}>
          <ListBox part="rules" inRoom="light" empty={text(301103)} emptyPicture="FCat_Paper_png" />
        </Column>
      </Group>
      <ComButton part="btnEdit" currentState="Yellow" visible={false} />
    </Page>
  ),
);

/** What a rule begins with. */
const Seal = piece<object, { lblNumber: Label }>((_, { Group, Image, Heading }) => (
  <Group width={64} height={64}>
    <Image source="FClan_Seal_png" />
    <Heading part="lblNumber" size={30} textColor={colours.white} {...onPlate(0)} verticalCenter={-2} />
  </Group>
));

/**
 * The lblNumber that the row fills comes from Seal. The rule grows into the width that the seal
 * leaves.
 */
export const ClanRulesItemSkin = skin<ClanRulesItem>(({ Group, Row, Body }) => (
  <Group>
    <Row left={0} right={0} top={8} bottom={8} gap={18}>
      <Seal />
      <Body part="lblRule" size={28} bold textColor={ink} grow />
    </Row>
  </Group>
));

/**
 * The rule's group and the add button share one column, and the row shows one of them at a time.
 * The delete button is as wide as the column under the seal, 112, and the field takes what is left
 * of the row.
 */
export const ClanRulesEditItemSkin = skin<ClanRulesEditItem>(({ Group, Column, Row, Field, ComButton }, { text }) => (
  <Group>
    <Column {...fill}>
      <Row part="grpRule" gap={14}>
        <Column width={112} gap={10} horizontalAlign="center">
          <Seal />
          <ComButton part="btnDelete" currentState="SRed" text={text(301153)} width={112} />
        </Column>
        <Field part="input" multiline height={144} left={null} right={null} grow />
      </Row>
      <ComButton part="btnAdd" currentState="SBlue" text={text(301155)} />
    </Column>
  </Group>
));

/** Written on the paper on which the members read it. */
export const ClanMailSkin = skin<ClanMailView>(
  ({ Page, Banner, Group, Image, Column, Title, Body, Field, CountedInput, Actions, ComButton }, { text }) => (
    <Page room="FRoom_DeskWalls_png">
      <Banner board backdrop="FCounter_Mail_png">
        <Title text={text('clan.mailTitle')} textAlign="center" />
        <Body text={text('clan.mailIntro')} textAlign="center" />
      </Banner>
      <Group grow>
        <Image source="FSecretary_Paper_png" {...fill} />
        <Image source="FSecretary_Airmail_png" left={14} right={14} top={12} height={12} />
        <Image source="FSecretary_Postage_png" right={24} top={36} />
        <Column left={26} right={26} top={52} bottom={20} gap={28}>
          <Field part="inputTitle" prompt={text('clan.mailSubject')} left={0} right={126} />
          <CountedInput part="words" left={0} right={0} grow />
        </Column>
      </Group>
      <Actions>
        <ComButton part="btnSend" currentState="Yellow" text={text(303204)} />
      </Actions>
    </Page>
  ),
);

/**
 * The content of the scroller carries the name grpMails, and there the view adds its letters. The
 * button appears when they have been built, since before that there is nothing to edit.
 */
export const ClanAutoMailSkin = skin<ClanAutoMailView>(({ Page, Scroll, ComButton }) => (
  <Page room="FRoom_DeskWalls_png">
    <Scroll parts={{ content: 'grpMails' }} gap={14} />
    <ComButton part="btnEdit" currentState="Yellow" visible={false} />
  </Page>
));

/** A letter that lies ready, with the sign of its occasion. */
export const ClanAutoMailItemSkin = skin<ClanAutoMailItem>(
  ({ Group, Image, Column, Row, Icon, Heading, Small, CheckBox, CountedInput }) => (
    <Group left={0} right={0}>
      <Image part="imgPaper" {...fill} />
      <Column left={22} right={26} top={16} bottom={20} gap={8}>
        <Row gap={14}>
          <Icon part="imgSign" size={78} />
          <Column grow gap={0}>
            <Heading part="lblTitle" size={32} textColor={ink} />
            <Small part="lblCaption" textColor={ink} />
          </Column>
          <Icon part="imgEditing" source="FClan_Edit_png" size={44} visible={false} />
          <CheckBox part="box" />
        </Row>
        <CountedInput part="words" height={118} left={0} right={0} />
      </Column>
    </Group>
  ),
);

/**
 * The help icon is made touchable so that it can be the target of a tap, which the view compares
 * with btnTips. The tips start hidden and take turns with each tap on it. Here the list can name
 * its row class at once, as the log has a single kind of row.
 */
export const ClanCashLogSkin = skin<ClanCashLogView>(
  ({ Page, Banner, Row, Body, Title, Small, Icon, Card, ListBox, ComButton }, { text }) => (
    <Page>
      <Banner board backdrop="FCounter_Dividends_png" gap={0}>
        <Body text={text(320700)} textAlign="center" />
        <Title part="lblCash" size={56} textAlign="center" fit="shrink" />
        <Row horizontalAlign="center">
          <Icon part="btnTips" source="FCommon_Help_png" size={60} touchEnabled />
        </Row>
      </Banner>
      <Card part="grpTips" look="gold" column visible={false}>
        <Small part="lblTips" textColor={colours.onYellow} />
      </Card>
      <LedgerPage>
        <ListBox
          part="log"
          inRoom="light"
          rowSpacing={0}
          rowClass={ClanCashLogItem}
          empty={text('clan.noCashLog')}
          emptyPicture="FCat_Safe_png"
        />
      </LedgerPage>
      <ComButton part="btnDonate" currentState="Yellow" text={text(320117)} />
    </Page>
  ),
);

/**
 * The line is a Rich because its text comes from rich with the values filled in. It grows, which
 * leaves the date its own width at the end.
 */
export const ClanCashLogItemSkin = skin<ClanCashLogItem>(({ Rich, Small }) => (
  <LedgerLine>
    <Rich part="lblLine" size={23} grow />
    <Small part="lblDate" size={20} />
  </LedgerLine>
));
