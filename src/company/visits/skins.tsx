import { skin } from '../../engine/skin/skin.ts';
import { colours, fill } from '../../ui/skins/look.ts';
import { HelpBubble, HelpButton } from '../helpBubble.tsx';
import { ChangeMapEffectItem } from './ChangeMapEffectItem.ts';
import type { ChangeMapEffectManagerView } from './ChangeMapEffectManagerView.ts';
import type { VipEditGreetingPanel } from './VipEditGreetingPanel.ts';
import { VipExchangeVisitItem } from './VipExchangeVisitItem.ts';
import type { VipExchangeVisitView } from './VipExchangeVisitView.ts';

export const VipExchangeVisitSkin = skin<VipExchangeVisitView>(
  ({ Group, Page, Banner, Meter, Row, Space, ListBox, ComButton }, { text }) => (
    <Group width={690} height={900}>
      <Page room="FRoom_Office_png">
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
          tiles={3}
          rowSpacing={8}
          empty={text('visits.empty')}
          emptyPicture="FCat_Mailbox_png"
        />
      </Page>
      <HelpBubble x={660} y={190} text={text('visits.tip')} />
    </Group>
  ),
);

/** A visitor stands in the door. */
export const VipVisitItemSkin = skin<VipExchangeVisitItem>(
  ({ Group, Image, RoleHead, Row, Column, Heading, Body, Small, Countdown, ComButton }, { text }) => (
    <Group width={214} height={340}>
      <Group part="ContentGroup" {...fill}>
        <Image source="FVisits_Door_png" {...fill} />
        <RoleHead part="head" x={47} y={28} scaleX={0.92} scaleY={0.92} />
        <Column left={10} right={10} top={160} gap={0}>
          <Heading part="lblName" size={22} height={50} textAlign="center" verticalAlign="middle" maxLines={2} />
          <Body part="lblTraffic" size={21} bold textColor={colours.met} textAlign="center" fit="shrink" />
          <Row gap={6} horizontalAlign="center">
            <Small text={text(731403)} size={18} />
            <Countdown part="lblTime" size={18} ended={text(731409)} />
          </Row>
        </Column>
        <ComButton part="btnVisit" currentState="SBlue" width={178} horizontalCenter={0} bottom={14} />
      </Group>
    </Group>
  ),
);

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

export const VipVisitor_ChangeMapEffectItem = skin<ChangeMapEffectItem>(
  ({ ListRow, Image, Icon, Column, Rich, Small }, { data }) => (
    <ListRow well marked={data(({ isMarked }) => isMarked)}>
      <Image part="imgIcon" width={190} height={152} />
      <Column grow>
        <Rich part="lblName" size={26} bold />
        <Small part="lblSource" />
      </Column>
      <Icon part="imgMark" size={48} />
    </ListRow>
  ),
);
