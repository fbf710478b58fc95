/*
 * Opens the pieces in real windows and checks what they do there: how they share room, how lists
 * are paged, and how numbers, prices, times and colours are shown. A test hands a template to
 * `open`, which pops a `View` up and lets time pass, then changes the parts by code or by taps and
 * reads them again. Time moves only through `ui.time`, so after a change a test often lets frames
 * pass before it measures. Answers to a list's requests are held back by `paged`, so that a test
 * picks their order.
 */
import { beforeEach, describe, expect, test, vi } from 'vitest';
import { loadTexts, UiStage } from '../../../tests/support/uiStage.ts';
import type { ListItemRenderer } from '../../core/ListItemRenderer.ts';
import { MoneyTypeConfig } from '../../core/MoneyTypeConfig.ts';
import type { DisplayObject } from '../../engine/display/DisplayObject.ts';
import type { Image } from '../../engine/kit/Image.ts';
import type { Label } from '../../engine/kit/Label.ts';
import type { List } from '../../engine/kit/List.ts';
import { StillTextField, useTextField } from '../../engine/platform/TextField.ts';
import { skin } from '../../engine/skin/skin.ts';
import { lumo } from '../../lumo.ts';
import type { ComButton } from '../controls/ComButton.ts';
import { BasePanel } from '../panel/BasePanel.ts';
import { colours } from '../skins/look.ts';
import { RichTextEvent } from '../text/RichTextEvent.ts';
import type { Cost } from './Cost.tsx';
import { Countdown } from './Countdown.ts';
import type { ListBox } from './ListBox.tsx';
import type { Meter } from './Meter.tsx';
import { NumberField } from './NumberField.tsx';
import type { Podium } from './Podium.tsx';
import type { Rich } from './Rich.ts';

/**
 * One view with parts of many kinds serves all the templates. `declare` makes no field, so a part
 * that the template of a test does not name is simply not there.
 */
class View extends BasePanel {
  declare plate: Image;
  declare picture: Image;
  declare first: Label;
  declare second: Label;
  declare button: ComButton;
  declare box: ListBox<number>;
  declare list: List;
  declare meter: Meter;
  declare cost: Cost;
  declare time: Countdown;
  declare amount: NumberField;
  declare words: Rich;
  declare podium: Podium;
}

/**
 * Renewed before each test, so helpers must read the variable when they run and not keep an old
 * stage.
 */
let ui: UiStage;

beforeEach(() => {
  ui = new UiStage();
  loadTexts();
});

/**
 * The skin is set before the window is popped up, and a second of the stage's clock passes before
 * it is returned, so a test gets its parts already laid out. What it changes afterwards needs
 * frames of its own.
 */
function open(template: Parameters<typeof skin<View>>[0]): View {
  const view = new View();
  view.skin = skin<View>(template);
  lumo.UpManager.popView(view, 'Pieces');
  ui.time.advance(1000);
  return view;
}

const LONG = 'The Northern Lights Overseas Trading and Fine Dining Company Limited';
/**
 * The edge is in the coordinates of the object's parent, so it compares only with siblings or with
 * the parent's width.
 */
const right = (object: DisplayObject): number => object.x + object.width;
/**
 * The fixed height lets tests reckon how much a list fills: two rows take 200, a hundred take
 * 10,000.
 */
const row = skin<ListItemRenderer<number>>(({ ListRow, Body }, { data }) => (
  <ListRow height={100}>
    <Body text={data(String)} />
  </ListRow>
));

describe('room', () => {
  // A `Stat` gives its own attributes to the figure, so `part` names the figure, while the caption
  // is reached through `parts`.
  test('a long caption gives way to its figure, and neither is cut', () => {
    const { first: caption, second: figure } = open(({ Popup, Stat }) => (
      <Popup>
        <Stat part="second" parts={{ caption: 'first' }} caption={LONG} text="987,654,321" />
      </Popup>
    ));
    // The figure must stay on one line, and the caption must have wrapped to make room for it.
    expect([figure.numLines, caption.numLines > 1]).toEqual([1, true]);
    expect(right(caption)).toBeLessThan(figure.x);
    expect(right(figure)).toBeCloseTo(figure.parent!.width);
  });

  // The icon takes 100 of the 400 and there is no gap, which leaves 300 for three shares: a bare
  // `grow` counts as one and gets 100, `grow={2}` gets 200.
  test('growing children share what is left by their numbers', () => {
    const view = open(({ Popup, Row, Body, Icon }) => (
      <Popup>
        <Row width={400} gap={0}>
          <Icon size={100} />
          <Body part="first" grow />
          <Body part="second" grow={2} />
        </Row>
      </Popup>
    ));
    expect([view.first.width, view.second.width]).toEqual([100, 200]);
  });

  test('what is hidden leaves no gap, and the popup stays in the middle', () => {
    const view = open(({ Popup, Body }) => (
      <Popup>
        <Body part="first" text={LONG} />
        <Body part="second" text="below" />
      </Popup>
    ));
    // Both are taken before the first line is hidden, as the height is about to change. The middle
    // is compared on the stage, because a shrinking popup has to move to keep it.
    const [height, middle] = [view.height, view.localToGlobal(0, view.height / 2).y];
    view.first.visible = false;
    ui.time.frames(1);
    expect(view.second.y).toBe(0);
    expect(view.height).toBeLessThan(height);
    expect(view.localToGlobal(0, view.height / 2).y).toBeCloseTo(middle);
  });

  // All 500 rows would be 50,000 high. Fewer than 15 visible ones show that the list is held to
  // the page and scrolls inside it, instead of pushing the button out.
  test('a list takes the height that is left, and its rows its width', () => {
    const view = open(({ Page, ListBox, ComButton }) => (
      <Page>
        <ListBox part="box" rowSkin={row} items={Array.from({ length: 500 }, (_, i) => i)} />
        <ComButton part="button" />
      </Page>
    ));
    expect(view.button.y + view.button.height).toBe(view.button.parent!.height);
    expect(view.box.list.visibleRows.length).toBeLessThan(15);
    expect(view.box.list.rowAt(0)!.width).toBe(view.box.width);
  });

  test('a part of another type does not compile', () => {
    // @ts-expect-error a list is no label
    skin<View>(({ ListBox }) => <ListBox parts={{ list: 'first' }} />);
    // @ts-expect-error a figure is no button
    skin<View>(({ Stat }) => <Stat part="button" />);
  });
});

describe('ListBox', () => {
  // The numbers tell answers apart: `page(0)` holds 0 to 9, `page(100)` holds 100 to 109.
  const page = (first: number, length = 10): number[] => Array.from({ length }, (_, i) => first + i);

  // Keeps each request with its callbacks instead of answering it. The first `start` has already
  // run on return, so `asked[0]` is there at once.
  function paged() {
    const { box } = open(({ Popup, ListBox }) => (
      <Popup>
        <ListBox part="box" rowSkin={row} />
      </Popup>
    ));
    const asked: { page: number; done: (items: number[], isLast?: boolean) => void; failed: () => void }[] = [];
    const start = (): void => box.pages((page, done, failed) => void asked.push({ page, done, failed }));
    // The frames come first, so that `maxScrollY` is read after new rows have been laid out. A
    // negative `by` stops short of the end.
    const scrollPastEnd = (by: number): void => {
      ui.time.frames(3);
      box.scroller.scrollY = box.scroller.maxScrollY + by;
    };
    start();
    return { box, asked, start, scrollPastEnd, pages: () => asked.map((one) => one.page) };
  }

  // `null` means that nothing has come yet, so the notice stays away; an empty array is an answer
  // and brings it. The rows go straight to the inner list, past `box.items`.
  test('is empty only once it was given nothing, also when filled by hand', () => {
    const { box, list } = open(({ Popup, ListBox }) => (
      <Popup>
        <ListBox part="box" parts={{ list: 'list' }} rowSkin={row} />
      </Popup>
    ));
    const shown = [null, [], [1]].map((items) => {
      list.dataSource = items;
      ui.time.frames(1);
      return box.notice.visible;
    });
    expect(shown).toEqual([false, true, false]);
  });

  test('fetches the picture of an empty list only when it is empty', () => {
    const { box } = open(({ Popup, ListBox }) => (
      <Popup>
        <ListBox part="box" rowSkin={row} emptyPicture="FCat_Shop_png" items={[1]} />
      </Popup>
    ));
    // The row given in the template keeps the list from being empty while it opens, so the first
    // source read is still `null`.
    const shown = [[1], []].map((items) => {
      box.items = items;
      ui.time.frames(1);
      return box.picture.source;
    });
    expect(shown).toEqual([null, 'FCat_Shop_png']);
  });

  test('stands over the far town while it is short or empty', () => {
    const { box } = open(({ Popup, ListBox }) => (
      <Popup height={900}>
        <ListBox part="box" rowSkin={row} />
      </Popup>
    ));
    // A hundred rows overfill the 900 of the popup and hide the horizon; the two at the end show
    // that it comes back.
    const shown = [0, 1, 100, 2].map((length) => {
      box.items = page(0, length);
      ui.time.frames(2);
      return box.horizon.alpha;
    });
    expect(shown).toEqual([1, 1, 0, 1]);
  });

  test.each([
    [true, 'FCommon_HorizonHigh_png'],
    [false, 'FCommon_Horizon_png'],
  ])('a very short one with a sky: %s', (hasSky, picture) => {
    const { box } = open(({ Popup, ListBox }) => (
      <Popup height={900}>
        <ListBox part="box" rowSkin={row} hasSky={hasSky} items={[1]} />
      </Popup>
    ));
    expect(box.horizon.source).toBe(picture);
  });

  // The height must follow the width in the ratio 658 to 360, so a horizon 329 wide would be 180
  // high.
  test('a narrow one over a small town, not a squeezed one', () => {
    const { box } = open(({ Popup, ListBox }) => (
      <Popup width={500} height={900}>
        <ListBox part="box" rowSkin={row} items={[1]} />
      </Popup>
    ));
    expect(box.horizon.width).toBeLessThan(500);
    expect(box.horizon.width / box.horizon.height).toBeCloseTo(658 / 360);
  });

  test('in a room, what stands there is seen below a short list, and only walls behind a long one', () => {
    const view = open(({ Popup, ListBox }) => (
      <Popup height={900} room="FRoom_Vault_png">
        <ListBox part="box" inRoom="light" rowSkin={row} />
      </Popup>
    ));
    // Two rows after a hundred show that the picture is changed back as well. The room is no part
    // of the template, so it is found by its name among the view's children.
    const shown = [1, 100, 2].map((length) => {
      view.box.items = page(0, length);
      ui.time.frames(2);
      return (view.getChildByName('room') as Image).source;
    });
    expect(shown).toEqual(['FRoom_Vault_png', 'FRoom_VaultWalls_png', 'FRoom_Vault_png']);
    // The list is short again here, which would show the horizon elsewhere; with `inRoom` the room
    // stands in its place.
    expect(view.box.horizon.alpha).toBe(0);
  });

  // 50 short of the end asks for nothing, and 30 past it asks for page 1. At 40 that page is still
  // on its way, so no second request goes out.
  test('asks at or past its end, one page at a time, until one is empty', () => {
    const { box, asked, scrollPastEnd, pages } = paged();
    asked[0].done(page(0));
    scrollPastEnd(-50);
    expect(pages()).toEqual([0]);
    scrollPastEnd(30);
    scrollPastEnd(40);
    expect(pages()).toEqual([0, 1]);
    // An empty page ends the paging: the rows stay as they were, and scrolling past the end asks
    // no more.
    asked[1].done([]);
    scrollPastEnd(50);
    expect([pages(), box.items]).toEqual([[0, 1], page(0)]);
  });

  // Nobody scrolls here: two rows leave room in the list, and that alone makes it ask for page 1.
  test('goes on by itself while the pages do not fill it', () => {
    const { asked, pages } = paged();
    asked[0].done(page(0, 2));
    ui.time.frames(4);
    expect(pages()).toEqual([0, 1]);
  });

  // Five frames without a new request show that a failure is not retried by itself. The notice
  // stays hidden, since a failed list is not known to be empty.
  test('a failed page is asked for again by a tap, and taken once', () => {
    const { box, asked, pages } = paged();
    asked[0].failed();
    ui.time.frames(5);
    expect([pages(), box.notice.visible]).toEqual([[0], false]);
    ui.tap(box.offer!);
    asked[1].done(page(0));
    // The first request answers after all, when its page has already come by the second. It must
    // not add the ten rows again.
    asked[0].done(page(0));
    expect([pages(), box.items]).toEqual([[0, 0], page(0)]);
  });

  // Without `pages` the list has no request of its own to repeat, so a tap on the offer goes to
  // `askAgain`.
  test('offers to ask again for what its page lacks, until it has rows', () => {
    const { box } = open(({ Popup, ListBox }) => (
      <Popup height={900}>
        <ListBox part="box" rowSkin={row} />
      </Popup>
    ));
    let taps = 0;
    box.askAgain = () => taps++;
    ui.time.frames(2);
    ui.tap(box.offer!);
    box.items = page(0);
    ui.time.frames(2);
    expect([taps, box.offer]).toEqual([1, undefined]);
  });

  // Unlike a page that was asked for again and has come, this one is still lacking, so its late
  // answer is taken.
  test('an answer that comes after it was given up still counts', () => {
    const { box, asked } = paged();
    asked[0].failed();
    asked[0].done(page(0));
    expect(box.items).toEqual(page(0));
  });

  // Two more starts while page 0 is on its way send nothing. The old answer, 100 to 109, is
  // dropped and sets off one new request for page 0, not two.
  test('a new filter waits for the old answer, and drops it', () => {
    const { box, asked, start, pages } = paged();
    start();
    start();
    expect(pages()).toEqual([0]);
    asked[0].done(page(100));
    asked[1].done(page(0), true);
    expect([pages(), box.items]).toEqual([[0, 0], page(0)]);
  });

  // A restart is waiting when the window closes. Neither that nor the single row of the late
  // answer, which would leave the list unfilled, may lead to another request.
  test('asks for nothing after it was closed', () => {
    const { asked, start, pages } = paged();
    start();
    lumo.UpManager.closeAll(false);
    asked[0].done(page(0, 1));
    ui.time.frames(4);
    expect(pages()).toEqual([0]);
  });
});

describe('NumberField', () => {
  // Values are whole and kept in range: 5000 against 99.9 gives 99, and a minimum of 2.5 gives 3.
  // They go down to a step, 38,000 to 30,000. A maximum below the minimum, or one that is no
  // number, gives 0.
  test.each([
    { minimum: 1, maximum: 99, step: 1, typed: '42', value: 42 },
    { minimum: 1, maximum: 99.9, step: 1, typed: '5000', value: 99 },
    { minimum: 2.5, maximum: 99, step: 1, typed: '', value: 3 },
    { minimum: 1, maximum: 95_000, step: 10_000, typed: '38000', value: 30_000 },
    { minimum: 10, maximum: 4, step: 1, typed: '7', value: 0 },
    { minimum: 1, maximum: NaN, step: 1, typed: '7', value: 0 },
  ])('"$typed" from $minimum to $maximum by $step gives $value', ({ typed, value, ...range }) => {
    const keyboard = new StillTextField();
    useTextField(keyboard);
    const { amount } = open(({ Popup, NumberField }) => (
      <Popup>
        <NumberField part="amount" {...range} />
      </Popup>
    ));
    amount.input.focus();
    keyboard.type(typed);
    expect(amount.value).toBe(value);
    // Leaving the field writes the value back with its separators, so 30000 reads "30,000".
    amount.input.blur();
    expect(amount.input.text).toBe(value.toLocaleString('en'));
  });

  test('its buttons stop at the ends, and tell only of a change', () => {
    const { amount } = open(({ Popup, NumberField }) => (
      <Popup>
        <NumberField part="amount" maximum={5} />
      </Popup>
    ));
    const told: number[] = [];
    amount.on(NumberField.CHANGE, () => told.push(amount.value));
    // It starts at 1, so minus does nothing. Plus gives 2, most gives 5, another plus is stopped
    // at the maximum, and minus gives 4: five taps, three events.
    for (const button of [amount.minus, amount.plus, amount.most, amount.plus, amount.minus]) ui.tap(button);
    expect(told).toEqual([2, 5, 4]);
  });
});

test.each(['addTouchTapListener', 'addTouchScaleListener'] as const)(
  'a button that cannot act says why, and %s hears nothing',
  (listen) => {
    // The message is caught here, so that the test can count what would be said and read its
    // words.
    const say = vi.spyOn(lumo.MessageTip, 'AddMessageError').mockImplementation(() => {});
    const view = open(({ Popup, ComButton }) => (
      <Popup>
        <ComButton part="button" whyNot="Too early" />
      </Popup>
    ));
    const act = vi.fn();
    lumo.EventManager[listen](view.button, view, act);
    ui.tap(view.button);
    expect([view.button.gray, act.mock.calls.length, say.mock.lastCall]).toEqual([true, 0, ['Too early']]);
    // This is still a string and not `null`, so the button stays gray and its listener unheard,
    // but no second message is added.
    view.button.whyNot = '';
    ui.tap(view.button);
    expect([view.button.gray, act.mock.calls.length, say.mock.calls.length]).toEqual([true, 0, 1]);
    view.button.whyNot = null;
    ui.tap(view.button);
    expect([view.button.gray, act.mock.calls.length]).toEqual([false, 1]);
    // The spy sits on an object that both cases share; the real method is put back so that the
    // second case counts from nothing.
    say.mockRestore();
  },
);

test('the ground of a picture goes with the plate of its card, also when that changes', () => {
  const view = open(({ Popup, Card, Icon, Body }) => (
    <Popup>
      <Card well parts={{ plate: 'plate' }}>
        <Icon part="picture" size={60} />
        <Body text="beside it" />
      </Card>
    </Popup>
  ));
  // The ground is no part, so it is reached by position: two parents up from the picture, then the
  // first child. A change to that nesting breaks this line.
  const ground = view.picture.parent!.parent!.children[0] as Image;
  const shown = ['FCommon_RowWon_png', 'FCommon_ListItemBg_png', 'FRank_Place2_png'].map((plate) => {
    view.plate.source = plate;
    return ground.source;
  });
  expect(shown).toEqual(['FWell_WellWon_png', 'FCommon_Well_png', 'FWell_WellSilver_png']);
});

test('a price is red until the money is there', () => {
  lumo.RoleData.Cash = 99;
  const { cost } = open(({ Popup, Cost }) => (
    <Popup>
      <Cost part="cost" price={{ money: MoneyTypeConfig.MTC_CASH, amount: 100 }} />
    </Popup>
  ));
  expect(cost.figure.textColor).toBe(colours.unmet);
  // Exactly the price is enough. The test sends no event about the money, and lets a second pass
  // before it reads the colour.
  lumo.RoleData.Cash = 100;
  ui.time.advance(1000);
  expect(cost.figure.textColor).toBe(colours.text);
});

test('a countdown tells its end once, and not of a moment that is past or after it has left', () => {
  const { time } = open(({ Popup, Countdown }) => (
    <Popup>
      <Countdown part="time" wording="in %s" ended="over" />
    </Popup>
  ));
  // The listener sets a moment that is already over, from within the event itself. If that told of
  // an end too, the count would go beyond one.
  const end = vi.fn(() => (time.until = lumo.Utils.getServerTime()));
  time.on(Countdown.END, end);
  // After one of the 62 seconds 61 are left, which reads 01:01.
  time.until = lumo.Utils.getServerTime() + 62;
  ui.time.advance(1000);
  expect(time.text).toBe('in 01:01');
  ui.time.advance(70_000);
  expect([time.text, end.mock.calls.length]).toEqual(['over', 1]);
  // This end would come two seconds later, but the window closes first, and the count must stay at
  // one.
  time.until = lumo.Utils.getServerTime() + 2;
  lumo.UpManager.closeAll(false);
  ui.time.advance(5000);
  expect(end).toHaveBeenCalledOnce();
});

test('a meter fills its track, and leaves a figure alone that code has written', () => {
  const { meter } = open(({ Popup, Meter }) => (
    <Popup>
      <Meter part="meter" icon="FCommon_Cash_png" progress={[300, 1200]} />
    </Popup>
  ));
  expect([meter.figure.text, meter.thumb.width]).toEqual(['300 / 1,200', meter.track.width / 4]);
  // Once code has written the figure, a new value moves only the thumb: 300 of 1,200 filled a
  // quarter of the track, 600 fills half.
  meter.figure.text = 'half';
  meter.value = 600;
  ui.time.advance(1000);
  expect([meter.figure.text, meter.thumb.width]).toEqual(['half', meter.track.width / 2]);
});

test('a banner letters all that it holds in light, whoever colours it, but for a tag', () => {
  const parts = open(({ Popup, Banner, Row, Title, Rich, Tag }) => (
    <Popup>
      <Banner>
        <Row>
          <Title part="first" />
          <Tag parts={{ label: 'second' }} />
        </Row>
        <Rich part="words" />
      </Banner>
    </Popup>
  ));
  // Reads the colours that reach the label's node, one for each run of text, because `textColor`
  // does not show what a banner makes of it. The spy must be set before the change, and a frame
  // must pass for the drawing.
  const painted = (label: Label, change: () => void): number[] => {
    const show = vi.spyOn(label.node, 'show');
    change();
    ui.time.frames(1);
    return show.mock.lastCall![0]!.lines.flatMap(({ pieces }) => pieces.map(({ style }) => style.colour));
  };
  // Takes the weakest of red, green and blue, so a strong single channel does not pass for light:
  // 0x7d0022 gives 0 and 0x209d0f gives 15, both far below the 140 asked for.
  const lightness = (colour: number): number => Math.min(colour >> 16, (colour >> 8) & 255, colour & 255);

  const title = painted(parts.first, () => Object.assign(parts.first, { text: 'Lost', textColor: 0x7d0022 }));
  const marked = painted(parts.words.label, () => (parts.words.text = 'Up <font color="#209d0f">5%</font>'));
  // Guards the loop below, which would pass on empty lists. The marked text has two runs, the
  // plain word and the coloured figure.
  expect([title, marked].map(({ length }) => length)).toEqual([1, 2]);
  for (const colour of [...title, ...marked]) expect(lightness(colour)).toBeGreaterThan(140);
  // The label keeps the colour it was given; only what is drawn is lightened.
  expect(parts.first.textColor).toBe(0x7d0022);
  expect(painted(parts.second, () => (parts.second.text = 'New'))).toEqual([colours.onYellow]);
});

test('rich text wraps with its pictures, tells of links, and fetches no address', () => {
  const { words } = open(({ Popup, Rich }) => (
    <Popup>
      <Rich
        part="words"
        text={`<a href="event:shop">${LONG}</a> [img]FCommon_Gold_png[/img][img]//x.test/a.png[/img]`}
      />
    </Popup>
  ));
  // The first child is skipped, the second is the picture, and no third may exist: the image given
  // by an address makes no child at all.
  const [, picture, ...others] = words.children;
  expect([picture.y > 20, right(picture) <= words.width, others]).toEqual([true, true, []]);
  const followed = vi.fn();
  words.on(RichTextEvent.Link, followed);
  // A point within the first line, where the link begins, turned into stage coordinates for the
  // tap.
  const { x, y } = words.localToGlobal(30, 10);
  ui.tapAt(x, y);
  expect(followed).toHaveBeenCalledOnce();
});

test('a long name and its score stand on each step of a podium', () => {
  const { podium } = open(({ Page, Podium }) => (
    <Page>
      <Podium part="podium" />
    </Page>
  ));
  podium.medallists = [0, 1, 2].map(() => ({ name: 'Northern Lights Overseas Trading', score: '1,760' }));
  ui.time.advance(100);
  // The name must wrap to two lines on each step, and the score below it must still end within the
  // height of its group.
  for (const { words, lblName, lblScore } of [podium.first, podium.second, podium.third]) {
    expect(lblName.numLines).toBe(2);
    expect(lblScore.y + lblScore.height).toBeLessThanOrEqual(words.height);
  }
});
