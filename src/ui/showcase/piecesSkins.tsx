/*
 * Builds the example pages from ready-made pieces such as banners, meters, sections and lists.
 * Static content is written straight into the skins; moving or computed content comes through
 * bindings, for the countdowns and the list rows. Only the ranking, full-screen and popup skins
 * name parts, as their view classes supply the data. The two row skins read the same `ShownRank`
 * objects, which lets one view class serve two layouts.
 */
import type { ListItemRenderer } from '../../core/ListItemRenderer.ts';
import { MoneyTypeConfig } from '../../core/MoneyTypeConfig.ts';
import { text as words } from '../../core/words.ts';
import { Binding, skin } from '../../engine/skin/skin.ts';
import { lumo } from '../../lumo.ts';
import { colours } from '../skins/look.ts';
import type { PiecesPopupView, PiecesRanksView, PiecesView, ShownRank } from './PiecesView.ts';

const { MTC_CASH, MTC_GOLD } = MoneyTypeConfig;
/**
 * Below the largest integer that a number holds exactly, 9,007,199,254,740,991, so no digit is
 * lost. `HUGE_TEXT` is the same number written out, so the two must change together.
 */
const HUGE = 987_654_321_098_765;
const HUGE_TEXT = '987,654,321,098,765';
/**
 * The clock is read inside the binding's function and not when `fromNow` is called, so the end
 * counts from the moment the binding is evaluated. 7425 seconds are 2 hours, 3 minutes and 45
 * seconds.
 */
const fromNow = (seconds: number) => new Binding<number>(() => lumo.Utils.getServerTime() + seconds, false);
/**
 * Multiplying by the id makes the amounts differ: `prizes(2)` gives 2, 6, 18,108 and 4. With
 * 98,765,432 the third grows to 894,222,221,328.
 */
const prizes = (amount: number) => [1, 3, 9054, 2].map((item_id) => ({ item_id, amount: amount * item_id }));

/**
 * No part is named, so the view class has nothing to fill in. A meter takes its present value and
 * then its maximum, as in 12,580 of 18,000. The last button is given a reason in `whyNot`, which
 * the other two lack.
 */
export const PiecesSkin = skin<PiecesView>((t, { text }) => (
  <t.Page>
    <t.Banner picture="FCommon_Shopfront_png">
      <t.Title text={text('showShopName')} />
      <t.Stat bare icon="FShop_Salary_png" caption={text('showStaff')} text="3/5" textColor={colours.met} />
      <t.Stat bare icon="FShop_Stock_png" caption={text('showStock')} text="82%" />
      <t.Stat bare icon="FCommon_ThumbIcon_png" caption={text('showFame')} text="2/8" textColor={colours.unmet} />
    </t.Banner>
    <t.Meter icon="FCommon_PreIncome_png" caption={text('showIncome')} colour="yellow" progress={[12580, 18000]} />
    <t.Meter icon="FCommon_ThumbIcon_png" caption={text('showGuests')} colour="violet" progress={[1024, 1400]} />
    <t.Section title={text('showRewards')}>
      <t.Rewards items={prizes(2)} />
      <t.Rich text={text('showRich')} textAlign="center" />
      <t.Countdown until={fromNow(7425)} wording={text('showEnds')} textAlign="center" />
    </t.Section>
    <t.Space />
    <t.Actions>
      <t.ComButton currentState="Yellow" text={text('showUpgrade')} price={{ money: MTC_GOLD, amount: 20 }} />
      <t.ComButton currentState="MBlue" height={80} text={text('showPromote')} />
      <t.ComButton currentState="MGreen" height={80} text={text('showExpand')} whyNot={text('showWhyNot')} />
    </t.Actions>
  </t.Page>
));

/**
 * Tests the edges of the layout: a meter at 1 of `HUGE` is all but empty, one at a third gets a
 * value that is not whole, and the number field starts at its maximum. The actions stand outside
 * the scroll, so they do not move with the long content.
 */
export const PiecesExtremesSkin = skin<PiecesView>((t, { text }) => (
  <t.Page>
    <t.Scroll>
      <t.Banner picture="FCommon_Shopfront_png" pictureSize={110}>
        <t.Title text={text('showLongName')} />
        <t.Meter bare caption={text('showStock')} colour="blue" progress={[1, HUGE]} />
      </t.Banner>
      <t.Stat icon="FCommon_PreIncome_png" caption={text('showLongCaption')} text={HUGE_TEXT} />
      <t.Meter icon="FShop_Stock_png" caption={text('showLongCaption')} colour="red" progress={[HUGE / 3, HUGE]} />
      <t.Section title={text('showLongCaption')}>
        <t.Rewards items={prizes(98_765_432)} />
        <t.Card look="gold">
          <t.Tag text={text('showNew')} colour="red" />
          <t.Small text={text('showLongName')} grow />
          <t.Cost price={{ icon: 'FShop_Stock_png', amount: 12_000, have: 3 }} />
        </t.Card>
        <t.NumberField maximum={HUGE} value={HUGE} />
      </t.Section>
    </t.Scroll>
    <t.Actions>
      <t.ComButton currentState="Blue" text={text('showLongButton')} />
      <t.ComButton currentState="Yellow" text={text('showBuy')} price={{ money: MTC_CASH, amount: HUGE }} />
    </t.Actions>
  </t.Page>
));

/**
 * Each property reads its own value from the row's data. The import is called `words` because
 * `text` is the name of a helper that skins receive. Rank 1 shows 100 in its detail and rank 100
 * shows 1. The score uses the same formatting as the podium, so both write a company's wealth
 * alike. Only rank 5 is marked.
 */
const rankRow = skin<ListItemRenderer<ShownRank>>(({ RankRow }, { data }) => (
  <RankRow
    rank={data((row) => row.rank)}
    role={data((row) => row)}
    name={data((row) => row.name)}
    detail={data((row) => words(201, 101 - row.rank))}
    score={data((row) => lumo.Utils.ConvertNumberCommon(row.wealth))}
    marked={data((row) => row.rank === 5)}
  />
));

/**
 * Takes the same data as `rankRow` but leaves out rank and score, and places a button in the row
 * as its child.
 */
const playerRow = skin<ListItemRenderer<ShownRank>>(({ PlayerRow, ComButton }, { data, text }) => (
  <PlayerRow
    selectable
    role={data((row) => row)}
    name={data((row) => row.name)}
    detail={data((row) => words(201, 101 - row.rank))}
  >
    <ComButton currentState="SBlue" text={text('showBuy')} />
  </PlayerRow>
));

/**
 * `PiecesRanksView` fills both parts: the list asks for pages, and the podium is given that list.
 * No items are set here.
 */
export const PiecesRanksSkin = skin<PiecesRanksView>(({ Page, Podium, ListBox }) => (
  <Page>
    <Podium part="podium" />
    <ListBox part="ranks" rowSkin={rankRow} />
  </Page>
));

/**
 * The list gets an empty array of items, so the wording for an empty list is what remains to be
 * seen.
 */
export const PiecesEmptySkin = skin<PiecesView>(({ Page, Field, ListBox }, { text }) => (
  <Page>
    <Field prompt={text('showRival')} />
    <ListBox items={[]} empty={text('showNoFriends')} />
  </Page>
));

/**
 * The view multiplies the value of `amount` and writes the price into `total`, which therefore has
 * none here. The starting value of 12 is read once as the popup opens. 200,000 seconds give a
 * countdown of more than two days: 2 days, 7 hours, 33 minutes and 20 seconds.
 */
export const PiecesPopupSkin = skin<PiecesPopupView>((t, { text }) => (
  <t.Popup>
    <t.Banner picture="FCommon_Shopfront_png" pictureSize={120}>
      <t.Heading text={text('showShopName')} />
      <t.Row gap={8}>
        <t.Tag text={text('showNew')} />
        <t.Tag text={text('showFame')} colour="green" />
      </t.Row>
      <t.Countdown until={fromNow(200_000)} wording={text('showEnds')} />
    </t.Banner>
    <t.Card column gap={14}>
      <t.NumberField part="amount" maximum={999} value={12} />
      <t.Line />
      <t.Row>
        <t.Body text={text('showTotal')} grow />
        <t.Cost part="total" />
      </t.Row>
    </t.Card>
    <t.Actions>
      <t.ComButton currentState="Yellow" text={text('showBuy')} />
    </t.Actions>
  </t.Popup>
));

/**
 * Has `ranks` but no podium, which the view allows for. The section grows, so the list gets the
 * height that is left over.
 */
export const PiecesFullScreenSkin = skin<PiecesRanksView>(({ FullScreen, Section, ListBox }, { text }) => (
  <FullScreen>
    <Section title={text('showGuests')} grow>
      <ListBox part="ranks" rowSkin={playerRow} />
    </Section>
  </FullScreen>
));
