/*
 * Tests the engine in a real browser page: touches, scrolling, typing, sound and video, judged by
 * what reaches the stage or the document. One page serves all the tests, so the error list and the
 * stage are emptied before each; anything else that a test changes on the page it has to put back
 * itself. Mouse and element positions are in page pixels and stage positions are twice as large,
 * hence the doubled numbers in the expectations.
 */
import { afterAll, beforeAll, beforeEach, expect, test } from 'vitest';
import { EnginePageHost } from '../support/enginePage.ts';

let host: EnginePageHost;

beforeAll(async () => {
  // Half the design size: one of the page's pixels is two units of the stage.
  host = await EnginePageHost.open({ width: 375, height: 667 });
});

// If opening the page failed, host was never set, and the optional call keeps a second error from
// hiding the first.
afterAll(() => host?.close());

beforeEach(async () => {
  host.errors.length = 0;
  await host.page.evaluate(() => engine.stage.removeChildren());
});

test('pointers become touches of the stage, one for each finger', async () => {
  await host.page.evaluate(() => {
    const told: string[] = [];
    Object.assign(globalThis, { told });
    for (const type of ['touchBegin', 'touchMove', 'touchEnd', 'touchTap'] as const) {
      // Cutting five letters removes "touch", so a press at page position 10,20 is noted as "Begin
      // 0 20,40".
      engine.stage.on(type, (event) => told.push(`${type.slice(5)} ${event.touchId} ${event.stageX},${event.stageY}`));
    }
  });
  // Splicing hands over the notes and empties the list in one go, so the mouse part leaves nothing
  // behind for the finger part.
  const told = () => host.page.evaluate(() => (globalThis as unknown as { told: string[] }).told.splice(0));
  const { page } = host;
  await page.mouse.move(10, 20);
  await page.mouse.down();
  await page.mouse.move(50, 60);
  await page.mouse.up();
  expect(await told()).toEqual(['Begin 0 20,40', 'Move 0 100,120', 'End 0 100,120', 'Tap 0 100,120']);

  const client = await page.context().newCDPSession(page);
  // Each message lists the fingers that are on the glass at that moment. The second touchStart
  // therefore repeats finger 1, and touchEnd without points lifts both.
  const touch = (type: 'touchStart' | 'touchMove' | 'touchEnd', ...points: [id: number, x: number, y: number][]) =>
    client.send('Input.dispatchTouchEvent', { type, touchPoints: points.map(([id, x, y]) => ({ id, x, y })) });
  await touch('touchStart', [1, 10, 10]);
  await touch('touchStart', [1, 10, 10], [2, 100, 100]);
  await touch('touchMove', [1, 20, 20], [2, 90, 90]);
  await touch('touchEnd');
  await host.frames();
  const fingers = await told();
  // The browser's fingers 1 and 2 arrive as touches 0 and 1. The beginnings are checked in order,
  // but the moves just for being there, so their order does not matter.
  expect(fingers.slice(0, 2)).toEqual(['Begin 0 20,20', 'Begin 1 200,200']);
  expect(fingers).toContain('Move 0 40,40');
  expect(fingers).toContain('Move 1 180,180');
  expect(fingers.filter((line) => line.startsWith('End'))).toHaveLength(2);
});

test('the wheel scrolls what is under it', async () => {
  await host.page.evaluate(() => {
    const { stage, Box, Scroller } = engine;
    const scroller = new Scroller();
    // Content of 2000 in a window of 400 leaves 1600 to scroll, so the 200 expected below is not
    // cut off by the end.
    scroller.viewport = new Box(0xff0000, 300, 2000);
    Object.assign(scroller, { width: 300, height: 400 });
    stage.addChild(scroller);
  });
  await host.frames();
  await host.page.mouse.move(50, 50);
  await host.page.mouse.wheel(0, 100);
  await host.frames(3);
  const scrolled = () =>
    host.page.evaluate(() => (engine.stage.getChildAt(0) as InstanceType<typeof engine.Scroller>).scrollY);
  // A wheel step of 100 page pixels is 200 stage units. The page's own scrollY must stay 0, or the
  // wheel would have moved both.
  expect(await scrolled()).toBe(200);
  expect(await host.page.evaluate(() => scrollY)).toBe(0);
});

test('a text is typed over its label, held to its length, and left by a touch elsewhere', async () => {
  await host.page.evaluate(() => {
    const told: string[] = [];
    Object.assign(globalThis, { told });
    const look = { box: new engine.Rect(100, 200, 300, 60), size: 30, colour: 0x286892, font: 'sans-serif' };
    engine.textField().edit(
      { ...look, bold: false, align: 'left', lines: 'one' },
      { text: '公司', kind: 'text', maxLength: 5 },
      {
        changed: (text) => told.push(text),
        entered: () => told.push('enter'),
        closed: () => told.push('closed'),
      },
    );
  });
  const { page } = host;
  const field = page.locator('#stage input');
  // The stage box 100, 200, 300, 60 is halved to page pixels.
  expect(await field.boundingBox()).toEqual({ x: 50, y: 100, width: 150, height: 30 });
  await page.keyboard.insertText('你好');
  await page.keyboard.type('abc');
  // An input method's unfinished letters are its own business.
  const client = await page.context().newCDPSession(page);
  // Deleting "a" frees one place, without which the composed character below would not fit.
  await page.keyboard.press('Backspace');
  // The unfinished "ni" must not reach changed: the expected list goes straight from 公司你好 to
  // 公司你好您.
  await client.send('Input.imeSetComposition', { text: 'ni', selectionStart: 2, selectionEnd: 2 });
  await client.send('Input.insertText', { text: '您' });
  // In Safari the word is complete before its own key is told.
  await field.dispatchEvent('keydown', { key: 'Enter', keyCode: 229 });
  await page.keyboard.press('Enter');
  // This is 600,1200 on the stage, well outside the field's box, so the touch closes it.
  await page.mouse.click(300, 600);
  expect(await field.count()).toBe(0);
  expect(await page.evaluate(() => (globalThis as unknown as { told: string[] }).told)).toEqual([
    '公司你好',
    '公司你好a',
    '公司你好',
    '公司你好您',
    'enter',
    'closed',
  ]);
  expect(host.errors).toEqual([]);
});

test('a page that a keyboard pushed up stays until the finger is lifted', async () => {
  const { page } = host;
  await page.evaluate(() => {
    // The body has to be taller than the window, or scrollTo could not move the page as a keyboard
    // would.
    document.body.style.height = '150%';
    engine.textField().edit(
      {
        box: new engine.Rect(0, 1200, 300, 60),
        size: 30,
        colour: 0,
        font: '',
        bold: false,
        align: 'left',
        lines: 'one',
      },
      { text: '', kind: 'text', maxLength: 0 },
      { changed() {}, entered() {}, closed() {} },
    );
    scrollTo(0, 200);
  });
  const pushed = () => page.evaluate(() => scrollY);
  await page.mouse.move(300, 300);
  await page.mouse.down();
  // Scrolling back during the press would put another spot of the stage under the finger, so the
  // page may return and the field may go only on release.
  expect(await pushed()).toBe(200);
  await page.mouse.up();
  expect([await pushed(), await page.locator('#stage input').count()]).toEqual([0, 0]);
  // The page is shared, so the height must be reset for the tests that follow.
  await page.evaluate(() => (document.body.style.height = ''));
});

test('music that the browser refuses begins with the next touch', async () => {
  const { page } = host;
  // A first click gives the page the right to play sound, so the only refusal is the one made
  // below.
  await page.mouse.click(300, 300);
  const isPlaying = await page.evaluateHandle(async () => {
    const { resources, silence, sounds } = engine;
    const { play } = HTMLMediaElement.prototype;
    let music: HTMLMediaElement | undefined;
    // Stands in for a single call: it remembers the element, puts the real play back and refuses
    // as a browser does without a touch. The next call, made by the click, is then the real one.
    HTMLMediaElement.prototype.play = async function () {
      music = this;
      HTMLMediaElement.prototype.play = play;
      throw new DOMException('only in a touch', 'NotAllowedError');
    };
    resources.addList({ groups: {}, resources: { Long_mp3: { type: 'sound', url: silence(40) } } });
    await new Promise((done) => sounds.load('Long_mp3', done));
    sounds.play('Long_mp3');
    // A media element cannot leave the page, so a function that asks it is kept there by handle.
    // Before play is ever called, music is undefined and the answer is false.
    return () => music?.paused === false;
  });
  const playing = () => isPlaying.evaluate((ask) => ask());
  expect(await playing()).toBe(false);
  await page.mouse.click(300, 300);
  expect(await playing()).toBe(true);
  // Forty seconds of music would otherwise play on into the next tests.
  await page.evaluate(() => engine.sounds.release('Long_mp3'));
  expect(host.errors).toEqual([]);
});

test('a sound made of real bytes is decoded and ends once', async () => {
  const state = await host.page.evaluate(async () => {
    const { resources, silence, sounds, SoundChannel } = engine;
    resources.addList({ groups: {}, resources: { Click_mp3: { type: 'sound', url: silence(0.1) } } });
    const ready = await new Promise((done) => sounds.load('Click_mp3', done));
    const begin = performance.now();
    const channel = sounds.play('Click_mp3', 0, 2)!;
    let ends = 0;
    await new Promise((done) => channel.on(SoundChannel.COMPLETE, () => done(ends++)));
    // The listener stays on after the first end, so a second one within this wait would raise ends
    // to 2.
    await new Promise((later) => setTimeout(later, 200));
    // Two rounds of 0.1 seconds and the wait of 200 ms make about 400 ms. Less than 380 would mean
    // that the sound ended before its second round.
    return { ready, ends, playing: channel.playing, early: performance.now() - begin < 380 };
  });
  expect(state).toEqual({ ready: true, ends: 1, playing: false, early: false });
  expect(host.errors).toEqual([]);
});

test('a video plays over the stage and tells its end once', async () => {
  const result = await host.page.evaluate(async () => {
    const { silence, stage, VideoSurface } = engine;
    const video = stage.addChild(new VideoSurface());
    Object.assign(video, { x: 100, y: 200, width: 376, height: 668 });
    const told: string[] = [];
    // Notes the event and fulfils the promise. The listener is not taken off, so a repeated event
    // would appear twice in told.
    const next = (type: string) => new Promise<void>((done) => video.on(type, () => done(void told.push(type))));
    // Both listeners are set before load, so that an event that comes early is not missed.
    const [loaded, ended] = [next(VideoSurface.LOADED), next(VideoSurface.ENDED)];
    // To the page a sound is a video without pictures.
    video.load(silence(0.2));
    await loaded;
    await new Promise(requestAnimationFrame);
    const box = document.querySelector('video')!.getBoundingClientRect();
    const before = video.paused;
    video.play();
    await ended;
    video.play();
    // The second round of 0.2 seconds is long over by now, yet told may hold only one videoEnded.
    await new Promise((later) => setTimeout(later, 800));
    const broken = next(VideoSurface.ERROR);
    video.load('nothing.webm');
    await broken;
    stage.removeChild(video);
    const left = document.querySelectorAll('video').length;
    return { told, before, box: [box.x, box.y, box.width, box.height], left };
  });
  // The surface at 100, 200 of 376 by 668 gives the halved box, and taking it off the stage must
  // also take its element out of the document.
  expect(result).toEqual({
    told: ['videoLoaded', 'videoEnded', 'videoError'],
    before: true,
    box: [50, 100, 188, 334],
    left: 0,
  });
});
