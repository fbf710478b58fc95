/*
 * Lays out the screens around company visits: the list of visitors and its rows, the greeting
 * popup, and the choice of map effects with its rows. The panels and row classes fill the named
 * parts, while fixed words and pictures are set here. The two row classes are imported as values
 * because the lists take them as rowClass; the panels are needed as types alone.
 */
import { skin } from '../../engine/skin/skin.ts';
import { colours, fill } from '../../ui/skins/look.ts';
import { HelpBubble, HelpButton } from '../helpBubble.tsx';
import { ChangeMapEffectItem } from './ChangeMapEffectItem.ts';
import type { ChangeMapEffectManagerView } from './ChangeMapEffectManagerView.ts';
import type { VipEditGreetingPanel } from './VipEditGreetingPanel.ts';
import { VipExchangeVisitItem } from './VipExchangeVisitItem.ts';
import type { VipExchangeVisitView } from './VipExchangeVisitView.ts';

/**
 * The group around the page is there for the help bubble, which is placed freely at 660, 190 and
 * comes after the page, so that it is drawn over it. HelpButton sits in the banner, apart from the
 * bubble it belongs to.
 */
export const VipExchangeVisitSkin = skin<VipExchangeVisitView>(
  ({ Group, Page, Banner, Meter, Row, Space, ListBox, ComButton }, { text }) => (
    <Group width={690} height={900}>
      <Page {...fill} height={NaN} room="FRoom_Office_png">
        <Banner scene="Town" presenter="Concierge" picture="FVisits_Welcome_png" pictureSize={104}>
          <Meter part="traffic" bare caption={text('visits.traffic')} />
          <Row>
            <ComButton part="btnGreeting" currentState="SYellow" text={text('visits.greeting')} />
            <Space />
            <HelpButton />
          </Row>
        </Banner>
        <ListBox
          inRoom="light"
          part="visitors"
          rowClass={VipExchangeVisitItem}
          empty={text('visits.empty')}
          emptyPicture="FCat_Mailbox_png"
        />
      </Page>
      <HelpBubble x={660} y={190} text={text('visits.tip')} />
    </Group>
  ),
);

/**
 * PlayerRow brings its own head and name, and parts gives them the names under which
 * VipExchangeVisitItem knows them; a field renamed there must be renamed here too. The words
 * 731409 take the place of the countdown once it has ended. The caption of btnVisit is left to the
 * row, as it depends on whether the visit was returned.
 */
export const VipVisitItemSkin = skin<VipExchangeVisitItem>(
  ({ PlayerRow, Row, Body, Small, Countdown, ComButton }, { text }) => (
    <PlayerRow
      parts={{ head: 'head', name: 'lblName' }}
      below={[
        <Body part="lblTraffic" size={21} bold textColor={colours.met} />,
        <Row gap={8}>
          <Small text={text(731403)} />
          <Countdown part="lblTime" size={20} ended={text(731409)} />
        </Row>,
      ]}
    >
      <ComButton part="btnVisit" currentState="SBlue" />
    </PlayerRow>
  ),
);

/**
 * The prompt is the same text, 731412, that the panel puts in when there is no greeting, so a
 * cleared field shows the words which an empty greeting brings back.
 */
export const VipEditGreetingSkin = skin<VipEditGreetingPanel>(
  ({ Popup, Banner, Body, Field, Actions, ComButton }, { text }) => (
    <Popup>
      <Banner board="popup" backdrop="FCounter_Door_png">
        <Body text={text('visits.greetingHint')} size={26} textAlign="center" />
      </Banner>
      <Field part="input" multiline height={120} prompt={text(731412)} />
      <Actions>
        <ComButton part="btnSure" currentState="Yellow" text={text(308405)} />
      </Actions>
    </Popup>
  ),
);

/**
 * The list gets no words for being empty, since plain clouds are among its items whenever the
 * panel fills it.
 */
export const EffectManagerViewSkin = skin<ChangeMapEffectManagerView>(
  ({ Page, Banner, Body, ListBox, Actions, ComButton }, { text }) => (
    <Page gap={10} room="FRoom_Office_png">
      <Banner scene="Town" presenter="Concierge" picture="FVisits_Welcome_png" pictureSize={104}>
        <Body text={text('visits.effectsIntro')} />
      </Banner>
      <ListBox inRoom="light" part="effects" rowClass={ChangeMapEffectItem} />
      <Actions>
        <ComButton part="btnSet" currentState="Yellow" text={text('visits.useEffect')} />
      </Actions>
    </Page>
  ),
);

/**
 * The highlight of the row is bound to isMarked in its data, while the check picture imgMark is
 * set by the row class from the same value, so the two agree. lblName is a Rich because its text
 * carries the colour of the note behind the name.
 */
export const VipVisitor_ChangeMapEffectItem = skin<ChangeMapEffectItem>(
  ({ ListRow, Image, Icon, Column, Rich, Small }, { data }) => (
    <ListRow well marked={data(({ isMarked }) => isMarked)}>
      <Image part="imgIcon" width={205} height={164} />
      <Column grow>
        <Rich part="lblName" size={26} bold />
        <Small part="lblSource" />
      </Column>
      <Icon part="imgMark" size={48} />
    </ListRow>
  ),
);
