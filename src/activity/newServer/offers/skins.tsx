/*
 * Lays out the rush buy and super-value pack pages of the new server's hub, along with the rush
 * buy's tab. A `part` name ties an element to the field of the same name on the page class, so the
 * two must be renamed together. The page classes come in as types alone, while the tab and item
 * classes are real imports, because the lists are given them as `rowClass` to build their rows.
 */
import { skin } from '../../../engine/skin/skin.ts';
import { colours } from '../../../ui/skins/look.ts';
import { ColouredTab, tabBar } from '../../festival/tasks/shared/pieces.tsx';
import { onPoster, onFoot, poster } from '../../hub/pieces.tsx';
import { PackBody } from '../../reward/offers/packs/skins.tsx';
import { overPack } from '../../reward/offers/pieces.tsx';
import { RushOffer } from '../../reward/offers/rushBuy/skins.tsx';
import type { NSActivityRushBuy } from './NSActivityRushBuy.ts';
import { NSActivityRushBuyTab } from './NSActivityRushBuyTab.ts';
import type { NSActivitySuperGift } from './NSActivitySuperGift.ts';
import { NSActivitySuperGiftItem } from './NSActivitySuperGiftItem.ts';
import { NSActivitySuperGiftTab } from './NSActivitySuperGiftTab.ts';

/** Five side by side. */
const RUSH_TAB = 128;

/**
 * lbl_price and lbl_text are Rich because the page writes colour tags into both; a plain label is
 * no place for those.
 */
export const NSActivityRushBuySkin = skin<NSActivityRushBuy>(({ Page, CardStrip, Rich, Body }, { text }) => (
  <Page>
    <Body part="lblOver" text={text('offers.rushOver')} textAlign="center" height={200} verticalAlign="middle" />
    <RushOffer
      height={730}
      strip={<CardStrip part="m_pListView" rowClass={NSActivityRushBuyTab} cardSpacing={4} height={70} />}
      price={<Rich part="lbl_price" {...overPack} size={40} />}
      rest={<Rich part="lbl_text" size={22} textAlign="center" />}
    />
  </Page>
));

/**
 * With the strip's spacing of 4, five tabs take 5 × 128 + 4 × 4 = 656 across.
 */
export const NSActivityRushBuyTabSkin = skin<NSActivityRushBuyTab>(() => (
  <ColouredTab chosen="FCollect_TabBlue_png" plain="FCollect_TabBlueOff_png" width={RUSH_TAB} />
));

/**
 * The countdown gets its wording here, but its format and end time from
 * NSActivitySuperGift.onCreate. The price is Rich for its colour tag, while m_bitNum1 takes bare
 * text such as a plus sign and an amount.
 */
export const NSActivitySuperGiftSkin = skin<NSActivitySuperGift>(
  ({ Page, List, Group, Image, Column, Row, Label, Rich, Heading, Icon, Countdown }, { text }) => (
    <Page>
      <List part="m_pListView" rowClass={NSActivitySuperGiftTab} {...tabBar} />
      <Group {...poster}>
        <Image part="m_imgBg" {...onFoot} />
        <Column left={24} width={380} verticalCenter={0} gap={0}>
          <Label part="lblName" {...onPoster} size={28} fit="shrink" />
          <Row gap={12}>
            <Rich part="lbl_price" size={60} bold />
            <Heading part="lblValue" size={24} textColor={colours.white} />
          </Row>
          <Row gap={6}>
            <Icon source="FCommon_Gold_png" size={30} />
            <Label part="m_bitNum1" {...onPoster} size={26} />
          </Row>
          <Countdown
            part="lbl_activityTime"
            wording={text('offers.rushEnds')}
            ended={text(732057)}
            size={20}
            textColor={colours.white}
          />
        </Column>
      </Group>
      <PackBody rowClass={NSActivitySuperGiftItem} />
    </Page>
  ),
);
