import { afterAll, beforeAll, beforeEach, expect, test } from 'vitest';
import { EnginePageHost } from '../support/enginePage.ts';

let host: EnginePageHost;

beforeAll(async () => {
  host = await EnginePageHost.open({ width: 375, height: 667, devicePixels: 2 });
});

afterAll(() => host?.close());

beforeEach(async () => {
  host.errors.length = 0;
  await host.page.evaluate(() => engine.stage.removeChildren());
});

/** The colour on the screen at a point of the stage, as "rrggbb". */
async function colours(points: Record<string, [x: number, y: number]>): Promise<Record<string, string>> {
  await host.frames();
  return host.page.evaluate(async (wanted) => {
    // What the player sees, without the browser's own smoothing in between.
    const picture = new Image();
    picture.src = await engine.painter.exportPicture(engine.stage.node, new engine.Rect(0, 0, 750, 1334));
    await picture.decode();
    const context = engine.canvas(750, 1334).getContext('2d', { willReadFrequently: true })!;
    context.drawImage(picture, 0, 0);
    return Object.fromEntries(
      Object.entries(wanted).map(([name, [x, y]]) => {
        const { data } = context.getImageData(x, y, 1, 1);
        return [name, data[3] ? [...data.slice(0, 3)].map((c) => c.toString(16).padStart(2, '0')).join('') : ''];
      }),
    );
  }, points);
}

/** For a moment, as phones do with pages in the background. */
async function takeCardAway(): Promise<void> {
  await host.page.evaluate(async () => {
    const { stage, painter } = engine;
    stage.render();
    const card = painter.canvas.getContext('webgl2')!.getExtension('WEBGL_lose_context')!;
    const back = new Promise((done) => painter.canvas.addEventListener('webglcontextrestored', done));
    card.loseContext();
    await new Promise((lost) => setTimeout(lost, 50));
    stage.render();
    card.restoreContext();
    await back;
  });
}

test('pictures stretch, tile, tint and turn grey; masks and clips hide the rest', async () => {
  await host.page.evaluate(() => {
    const { stage, paint, Image, Box, Group, Shape, Rect } = engine;
    const halves = paint(20, 20, (c) => {
      c.fillStyle = '#f00';
      c.fillRect(0, 0, 10, 20);
      c.fillStyle = '#00f';
      c.fillRect(10, 0, 10, 20);
    });
    const show = (x: number, y: number) => {
      const image = new Image(halves);
      Object.assign(image, { x, y, width: 100, height: 100 });
      return stage.addChild(image);
    };
    show(0, 0);
    show(100, 0).tile = true;
    show(200, 0).grid = [4, 4, 2, 2];
    show(300, 0).tint = 0x800000;
    show(400, 0).colourMatrix = [0, 0, 1, 0, 0, 0, 0, 0, 0, 1, 1, 0, 0, 0, 0, 0, 0, 0, 1, 0];
    show(500, 0).mask = new Rect(0, 0, 50, 50);
    const ring = new Image(
      paint(100, 100, (c) => {
        c.arc(50, 50, 50, 0, 7);
        c.fill();
      }),
    );
    const byPicture = new Group();
    byPicture.addChild(new Box(0x00ff00, 100, 100));
    byPicture.addChild(ring);
    byPicture.mask = ring;
    byPicture.y = 100;
    stage.addChild(byPicture);
    const byShape = new Group();
    byShape.addChild(new Box(0x00ff00, 100, 100));
    const pen = byShape.addChild(new Shape().moveTo(0, 0).lineTo(100, 100).stroke(20, 0));
    byShape.mask = pen;
    Object.assign(byShape, { x: 100, y: 100 });
    stage.addChild(byShape);
    // A matrix covers all that is inside, also what comes later.
    const reddened = stage.addChild(Object.assign(new Group(), { x: 200, y: 100 }));
    reddened.colourMatrix = [1, 0, 0, 0, 100 / 255, 0, 1, 0, 0, 0, 0, 0, 1, 0, 0, 0, 0, 0, 1, 0];
    reddened.addChild(new Box(0x00ff00, 100, 100));
  });
  expect(
    await colours({
      stretchedLeft: [20, 50],
      stretchedRight: [80, 50],
      tiled: [125, 50],
      tiledNext: [135, 50],
      middle: [250, 50],
      end: [297, 50],
      tinted: [320, 50],
      tintedAway: [380, 50],
      matrix: [480, 50],
      reddened: [250, 150],
      clippedIn: [520, 20],
      clippedOut: [520, 70],
      pictureIn: [50, 150],
      pictureOut: [4, 104],
      shapeIn: [150, 150],
      shapeOut: [190, 110],
    }),
  ).toEqual({
    stretchedLeft: 'ff0000',
    stretchedRight: '0000ff',
    tiled: 'ff0000',
    tiledNext: '0000ff',
    middle: 'ff0000',
    end: '0000ff',
    tinted: '800000',
    tintedAway: '000000',
    matrix: 'ffff00',
    reddened: '64ff00',
    clippedIn: 'ff0000',
    clippedOut: '',
    pictureIn: '00ff00',
    pictureOut: '',
    shapeIn: '00ff00',
    shapeOut: '',
  });
});

test('a grey picture looks as if it had been drawn in grey, however it is shown', async () => {
  await host.page.evaluate(() => {
    const { stage, paint, Image, Box, Group, Rect } = engine;
    const gradient = (c: CanvasRenderingContext2D): void => {
      const colours = c.createLinearGradient(0, 0, 40, 40);
      colours.addColorStop(0, 'rgba(255,40,0,1)');
      colours.addColorStop(0.5, 'rgba(40,200,60,.5)');
      colours.addColorStop(1, 'rgba(0,80,255,.9)');
      c.fillStyle = colours;
      c.roundRect(1, 1, 38, 38, 10);
      c.fill();
    };
    const coloured = paint(40, 40, gradient);
    const drawnGrey = paint(40, 40, (c) => {
      gradient(c);
      const image = c.getImageData(0, 0, 40, 40);
      const { data } = image;
      for (let i = 0; i < data.length; i += 4) {
        if (!data[i + 3]) continue;
        data.fill((data[i] * 0.3 + data[i + 1] * 0.59 + data[i + 2] * 0.11) * 0.88 + 22, i, i + 3);
      }
      c.putImageData(image, 0, 0);
    });
    type Picture = typeof coloured;
    const image = (picture: Picture, look: object = {}) =>
      Object.assign(new Image(picture), { width: 90, height: 90 }, look);
    const within = (look: object, ...children: InstanceType<typeof Group | typeof Image | typeof Box>[]) => {
      const group = new Group();
      for (const child of children) group.addChild(child);
      return Object.assign(group, look);
    };
    const masked = (group: InstanceType<typeof Group>) => {
      group.mask = group.getChildAt(1)!;
      return group;
    };
    /** What happens once all of it has been painted. */
    const later: (() => void)[] = [];
    const changing = (first: Picture, change: (one: ReturnType<typeof image>) => void) => {
      const one = image(first);
      later.push(() => change(one));
      return one;
    };
    const ways: Record<string, (picture: Picture) => InstanceType<typeof Image | typeof Group>> = {
      plain: (grey) => image(grey),
      faded: (grey) => image(grey, { alpha: 0.4 }),
      tinted: (grey) => image(grey, { tint: 0x80ff40 }),
      tiled: (grey) => image(grey, { tile: true }),
      stretched: (grey) => image(grey, { grid: [12, 12, 4, 4] }),
      recoloured: (grey) =>
        image(grey, { colourMatrix: [0, 0, 1, 0, 0, 0.5, 0, 0, 0, 0, 1, 0, 0, 0, 20, 0, 0, 0, 1, 0] }),
      clipped: (grey) => image(grey, { mask: new Rect(5, 5, 50, 50) }),
      small: (grey) => image(grey, { width: 6, height: 6 }),
      turned: (grey) => image(grey, { rotation: 20, x: 30 }),
      asMask: (grey) => masked(within({}, new Box(0x00ff00, 90, 90), image(grey))),
      behindMask: (grey) => masked(within({}, image(grey), image(coloured, { width: 60, height: 60 }))),
      kept: (grey) => within({ cacheAsBitmap: true }, image(grey)),
      amongOthers: (grey) =>
        within({ alpha: 0.5 }, image(coloured, { width: 60 }), image(grey, { x: 20 }), image(coloured, { x: 40 })),
      switched: (grey) => changing(coloured, (one) => (one.source = grey)),
      switchedTwice: (grey) =>
        changing(grey, (one) => {
          one.source = coloured;
          stage.render();
          one.source = grey;
        }),
      switchedUnseen: (grey) =>
        changing(coloured, (one) => {
          one.visible = false;
          stage.render();
          one.source = grey;
          stage.render();
          one.visible = true;
        }),
    };
    stage.addChild(new Box(0x224466, 750, 1334));
    Object.values(ways).forEach((show, row) => {
      [drawnGrey, coloured.inGrey()].forEach((picture, column) => {
        stage.addChild(within({ x: column * 350 + (row % 2) * 150, y: Math.floor(row / 2) * 150 }, show(picture)));
      });
    });
    stage.render();
    for (const change of later) change();
    Object.assign(globalThis, { waysOfGrey: Object.keys(ways) });
  });
  const different = () =>
    host.page.evaluate(async () => {
      const picture = new Image();
      picture.src = await engine.painter.exportPicture(engine.stage.node, new engine.Rect(0, 0, 750, 1334));
      await picture.decode();
      const context = engine.canvas(750, 1334).getContext('2d', { willReadFrequently: true })!;
      context.drawImage(picture, 0, 0);
      const { waysOfGrey } = globalThis as unknown as { waysOfGrey: string[] };
      return waysOfGrey.filter((_, row) => {
        const [drawn, painted] = [0, 350].map(
          (x) => context.getImageData(x + (row % 2) * 150, Math.floor(row / 2) * 150, 150, 150).data,
        );
        return drawn.some((shade, i) => Math.abs(shade - painted[i]) > 3);
      });
    });
  expect(await different()).toEqual([]);
  await takeCardAway();
  expect(await different()).toEqual([]);
});

test('a mask works as soon as what it masks is shown, at any alpha of its own; nothing else that is clear is painted', async () => {
  await host.page.evaluate(() => {
    const { stage, Box, Group } = engine;
    const card = stage.addChild(new Group());
    const light = card.addChild(new Box(0xff0000, 100, 100));
    const shape = card.addChild(new Box(0, 50, 100));
    light.mask = shape;
    light.visible = false;
    const clear = card.addChild(new Box(0x00ff00, 100, 100));
    clear.alpha = 0;
    const later = card.addChild(new Box(0x0000ff, 100, 100));
    later.y = 100;
    later.alpha = 0;
    stage.render();
    // Moved while nobody sees it, and drawn anew.
    card.x = 10;
    stage.render();
    shape.width = 60;
    stage.render();
    card.x = 0;
    stage.render();
    light.visible = true;
    shape.alpha = 0;
    later.alpha = 1;
  });
  expect(await colours({ inside: [55, 50], outside: [65, 50], later: [50, 150] })).toEqual({
    inside: 'ff0000',
    outside: '',
    later: '0000ff',
  });
});

test('a destroyed picture is never drawn again, and everything else goes on', async () => {
  await host.page.evaluate(() => {
    const { stage, paint, Image } = engine;
    const fill = (colour: string) =>
      paint(20, 20, (c) => {
        c.fillStyle = colour;
        c.fillRect(0, 0, 20, 20);
      });
    const [red, green] = [fill('#f00'), fill('#0f0')];
    // Three pictures in one batch; the last one changes over to what the batch has already.
    const images = [red, green, red].map((texture, i) => {
      const image = new Image(texture);
      image.x = i * 20;
      return stage.addChild(image);
    });
    stage.render();
    images[2].source = green;
    stage.render();
    red.source.destroy();
    stage.render();
    images[1].y = 20;
  });
  expect(await colours({ blank: [10, 10], moved: [30, 30], changed: [50, 10] })).toEqual({
    blank: '',
    moved: '00ff00',
    changed: '00ff00',
  });
  expect(host.errors).toEqual([]);
});

test('a loaded picture knows its transparent pixels, also after it was painted', async () => {
  const opaque = await host.page.evaluate(async () => {
    const { stage, resources } = engine;
    const canvas = engine.canvas(40, 40);
    canvas.getContext('2d')!.fillRect(20, 0, 20, 40);
    const address = canvas.toDataURL();
    const image = stage.addChild(new engine.Image(address));
    await new Promise((loaded) => resources.load(address, loaded));
    stage.render();
    return [image.width, image.hitTestPixel(10, 20), image.hitTestPixel(30, 20)];
  });
  expect(opaque).toEqual([40, false, true]);
});

test('a large picture comes to the card in pieces, and is whole when it is there', async () => {
  await host.page.evaluate(async () => {
    const canvas = engine.canvas(800, 1300);
    const context = canvas.getContext('2d')!;
    ['#ff0000', '#00ff00', '#0000ff'].forEach((colour, i) => {
      context.fillStyle = colour;
      context.fillRect(0, i * 500, 800, 500);
    });
    const url = canvas.toDataURL();
    const picture = await new Promise<import('../../src/engine/resource/Texture.ts').Texture | null>((done) =>
      engine.resources.load(url, done),
    );
    engine.stage.addChild(new engine.Image(picture));
  });
  const places = { top: [350, 2], middle: [350, 700], bottom: [350, 1290] } as const;
  const shown = { top: 'ff0000', middle: '00ff00', bottom: '0000ff' };
  expect(await colours(places as never)).toEqual(shown);
  expect(host.errors).toEqual([]);
});

test('what is shown at a quarter of its size has the colour of all its pixels', async () => {
  await host.page.evaluate(async () => {
    const canvas = engine.canvas(400, 400);
    const context = canvas.getContext('2d')!;
    context.fillStyle = '#fff';
    // Two columns in four stay black, and those between them are all that a pixel would see.
    for (let x = 1; x < 400; x += 4) context.fillRect(x, 0, 2, 400);
    const image = engine.stage.addChild(new engine.Image(canvas.toDataURL()));
    image.width = image.height = 100;
    await new Promise((loaded) => engine.resources.load(image.source as string, loaded));
  });
  const grey = { small: '808080' };
  expect(await colours({ small: [50, 50] })).toEqual(grey);
  await takeCardAway();
  expect(await colours({ small: [50, 50] })).toEqual(grey);
});

test('a quiet screen is not painted', async () => {
  await host.page.evaluate(() => {
    engine.stage.addChild(new engine.Label('安静'));
  });
  await host.frames(3);
  const painted = () => host.page.evaluate(() => engine.painter.painted);
  const before = await painted();
  await host.frames(5);
  expect(await painted()).toBe(before);
  await host.page.evaluate(() => (engine.stage.getChildAt(0)!.x = 5));
  await host.frames(3);
  expect(await painted()).toBe(before + 1);
});

test('layers that rest are painted once, until something in them changes', async () => {
  const painted = await host.page.evaluate(async () => {
    const { stage, Group, Box, painter } = engine;
    const [city, bars, panels] = [0, 0, 0].map(() => {
      const layer = stage.addChild(new Group());
      layer.node.isolate();
      return layer;
    });
    const cars = city.addChild(new Group());
    cars.node.isolate();
    const house = city.addChild(new Box(0xff0000, 100, 100));
    const car = cars.addChild(new Box(0x00ff00, 50, 50));
    car.y = 200;
    const bar = bars.addChild(new Box(0x0000ff, 100, 100));
    bar.x = 200;
    const moving = panels.addChild(new Box(0xffff00, 50, 50));
    const gl = document.querySelector('canvas')!.getContext('webgl2')!;
    const colourAt = (x: number, y: number): string => {
      stage.render();
      const pixel = new Uint8Array(4);
      gl.readPixels(x, gl.drawingBufferHeight - 1 - y, 1, 1, gl.RGBA, gl.UNSIGNED_BYTE, pixel);
      return [...pixel.slice(0, 3)].map((c) => c.toString(16).padStart(2, '0')).join('');
    };
    const frames = (count: number): void => {
      for (let n = 0; n < count; n++) {
        moving.x = 400 + (n % 9);
        stage.render();
      }
    };
    const kept = (): number => (painter as unknown as { backdrop: { kept: unknown[] } }).backdrop.kept.length;
    const seen: Record<string, unknown> = {};
    frames(20);
    moving.x = 400;
    Object.assign(seen, { kept: kept(), house: colourAt(50, 50), bar: colourAt(250, 50), moving: colourAt(410, 10) });
    house.y = 300;
    Object.assign(seen, { left: colourAt(50, 50), came: colourAt(50, 350), keptThen: kept() });
    city.node.rest(true);
    frames(20);
    car.x = 500;
    frames(1);
    Object.assign(seen, { carAtRest: colourAt(10, 210), keptAtRest: kept() });
    // It is kept at once; what lies above joins it later.
    bar.x = 300;
    frames(3);
    Object.assign(seen, { keptSoon: kept() });
    frames(20);
    Object.assign(seen, { keptLater: kept(), barLater: colourAt(350, 50), carAsItWas: colourAt(510, 210) });
    // The player drags it, or the guide leads somewhere.
    cars.y = 200;
    Object.assign(seen, { dragged: colourAt(510, 410), keptWhileDragged: kept() });
    cars.y = 0;
    frames(20);
    // A figure that counts does not bring the city back with each step.
    bars.node.rest(true);
    frames(20);
    const keptWhileCounting = [0, 0, 0].map(() => {
      bar.x++;
      frames(5);
      return kept();
    });
    Object.assign(seen, { keptWhileCounting });
    city.node.rest(false);
    Object.assign(seen, { carGone: colourAt(10, 210), carThere: colourAt(510, 210) });
    return seen;
  });
  const ground = '163a5c';
  expect(painted).toEqual({
    kept: 2,
    house: 'ff0000',
    bar: '0000ff',
    moving: 'ffff00',
    left: ground,
    came: 'ff0000',
    keptThen: 0,
    keptSoon: 1,
    keptLater: 2,
    barLater: '0000ff',
    carAsItWas: '00ff00',
    carAtRest: '00ff00',
    dragged: '00ff00',
    keptWhileDragged: 0,
    keptAtRest: 2,
    keptWhileCounting: [1, 1, 1],
    carGone: ground,
    carThere: '00ff00',
  });
});

test('a window that grows alone is painted', async () => {
  const seen = await host.page.evaluate(() => {
    const { stage, Box, Group, Rect } = engine;
    const panels = stage.addChild(new Group());
    panels.node.isolate();
    const glass = panels.addChild(new Group());
    glass.addChild(new Box(0xff0000, 100, 100));
    const gl = document.querySelector('canvas')!.getContext('webgl2')!;
    return [20, 80].map((height) => {
      glass.mask = new Rect(0, 0, 100, height);
      stage.render();
      const pixel = new Uint8Array(4);
      gl.readPixels(50, gl.drawingBufferHeight - 61, 1, 1, gl.RGBA, gl.UNSIGNED_BYTE, pixel);
      return pixel[0];
    });
  });
  expect(seen).toEqual([0x16, 0xff]);
});

test('beneath an opaque field nothing is painted, until the field moves, fades or goes', async () => {
  const painted = await host.page.evaluate(() => {
    const { stage, Group, Box, painter } = engine;
    const [city, panels] = [0, 0].map(() => {
      const layer = stage.addChild(new Group());
      layer.node.isolate();
      return layer;
    });
    const house = city.addChild(new Box(0xff0000, 100, 100));
    const panel = panels.addChild(new Group());
    const field = panel.addChild(new Box(0x102030, 750, stage.height));
    const moving = panel.addChild(new Box(0xffff00, 50, 50));
    moving.x = 400;
    const { backdrop } = painter as unknown as { backdrop: { ground: unknown } };
    const gl = document.querySelector('canvas')!.getContext('webgl2')!;
    const look = (): unknown[] => {
      moving.x = 401 - (moving.x % 2);
      stage.render();
      const pixel = new Uint8Array(4);
      gl.readPixels(20, gl.drawingBufferHeight - 21, 1, 1, gl.RGBA, gl.UNSIGNED_BYTE, pixel);
      return [[...pixel.slice(0, 3)].map((c) => c.toString(16).padStart(2, '0')).join(''), !!backdrop.ground];
    };
    const seen: Record<string, unknown> = { covered: look() };
    field.color = 0x203040;
    seen.recoloured = look();
    house.color = 0x00ff00;
    seen.changedBeneath = look();
    field.y = 200;
    seen.moved = look();
    field.y = 0;
    seen.back = look();
    panel.alpha = 0;
    seen.faded = look();
    panel.alpha = 1;
    for (let n = 0; n < 20; n++) look();
    panel.removeChild(field);
    seen.gone = look();
    return seen;
  });
  expect(painted).toEqual({
    covered: ['102030', true],
    recoloured: ['203040', true],
    changedBeneath: ['203040', true],
    moved: ['00ff00', false],
    back: ['203040', true],
    faded: ['00ff00', false],
    gone: ['00ff00', false],
  });
});

test('a scene that holds still around its ground is painted once, until it changes, moves or goes', async () => {
  const painted = await host.page.evaluate(() => {
    const { stage, Group, Box, painter } = engine;
    const [city, effects] = [0, 0].map(() => {
      const layer = stage.addChild(new Group());
      layer.node.isolate();
      return layer;
    });
    city.addChild(new Box(0xff0000, 750, stage.height));
    const celebration = effects.addChild(new Group());
    const scene = celebration.addChild(new Group());
    scene.node.isolate();
    const field = scene.addChild(new Box(0x102030, 2000, 4000));
    Object.assign(field, { x: -500, y: -500 });
    const house = scene.addChild(new Box(0x00ff00, 100, 100));
    const moving = celebration.addChild(new Box(0xffff00, 50, 50));
    const { backdrop } = painter as unknown as { backdrop: { scene: { calm: number } | null } };
    const gl = document.querySelector('canvas')!.getContext('webgl2')!;
    const colourAt = (x: number, y: number): string => {
      const pixel = new Uint8Array(4);
      gl.readPixels(x, gl.drawingBufferHeight - 1 - y, 1, 1, gl.RGBA, gl.UNSIGNED_BYTE, pixel);
      return [...pixel.slice(0, 3)].map((c) => c.toString(16).padStart(2, '0')).join('');
    };
    /** The places where the house, nothing and the moving thing are at first, and whether the scene is kept. */
    const look = (frames = 1): string => {
      for (let n = 0; n < frames; n++) {
        moving.x = 401 - (moving.x % 2);
        stage.render();
      }
      const isKept = backdrop.scene !== null && backdrop.scene.calm >= 8;
      return [colourAt(50, 50), colourAt(50, 350), colourAt(420, 20), isKept ? 'kept' : ''].join(' ').trim();
    };
    const seen: Record<string, string> = { first: look(), calm: look(20) };
    house.y = 300;
    Object.assign(seen, { changed: look(), calmAgain: look(20) });
    field.color = 0x203040;
    Object.assign(seen, { recoloured: look(), calmInColour: look(20) });
    celebration.y = -300;
    Object.assign(seen, { moved: look(), calmThere: look(20) });
    celebration.y = 0;
    look(20);
    painter.resize(stage.width, stage.height, 1);
    Object.assign(seen, { resized: look(), calmInSize: look(20) });
    celebration.alpha = 0;
    seen.faded = look();
    celebration.alpha = 1;
    look(20);
    celebration.removeChild(scene);
    seen.gone = look(20);
    effects.addChildAt(scene, 0);
    seen.back = look();
    return seen;
  });
  const [atTop, below] = ['00ff00 102030 ffff00', '102030 00ff00 ffff00'];
  const lighter = '203040 00ff00 ffff00';
  expect(painted).toEqual({
    first: atTop,
    calm: `${atTop} kept`,
    changed: below,
    calmAgain: `${below} kept`,
    recoloured: lighter,
    calmInColour: `${lighter} kept`,
    moved: '00ff00 203040 203040',
    calmThere: '00ff00 203040 203040 kept',
    resized: lighter,
    calmInSize: `${lighter} kept`,
    faded: 'ff0000 ff0000 ff0000',
    gone: 'ff0000 ff0000 ffff00',
    back: lighter,
  });
  expect(host.errors).toEqual([]);
});

test('a rectangle cuts off whatever lies outside, wherever it is painted on', async () => {
  await host.page.evaluate(() => {
    const { stage, Box, Group, Rect } = engine;
    const window = (x: number, y: number, scale = 1) => {
      const group = Object.assign(new Group(), { x, y, scaleX: scale, scaleY: scale });
      group.addChild(new Box(0xff0000, 200, 200));
      group.mask = new Rect(0, 0, 50, 50);
      return group;
    };
    stage.addChild(window(0, 0));
    stage.addChild(window(100, 0, 2));
    // One inside the other, the inner one partly outside.
    const outer = stage.addChild(window(300, 0));
    outer.addChild(window(30, 0)).addChild(new Box(0x0000ff, 200, 200));
    outer.addChild(new Box(0x00ff00, 200, 20));
    // What is painted aside first is whole, and then cut as well.
    const filtered = stage.addChild(window(0, 300));
    const grey = filtered.addChild(new Box(0x00ff00, 200, 200));
    grey.x = 20;
    grey.colourMatrix = [0, 1, 0, 0, 0, 0, 0, 0, 0, 0, 0, 1, 0, 0, 0, 0, 0, 0, 1, 0];
    const kept = window(20, 0);
    filtered.addChild(kept).node.cacheAsBitmap(true, false);
    const after = stage.addChild(new Box(0xffffff, 20, 20));
    Object.assign(after, { x: 700, y: 400 });
  });
  expect(
    await colours({
      inside: [49, 49],
      outside: [51, 51],
      scaledIn: [199, 99],
      scaledOut: [201, 99],
      innerIn: [340, 30],
      innerOut: [360, 30],
      outerGoesOn: [320, 10],
      outerOut: [360, 10],
      filteredIn: [10, 310],
      keptIn: [30, 310],
      keptOut: [55, 310],
      after: [710, 410],
    }),
  ).toEqual({
    inside: 'ff0000',
    outside: '',
    scaledIn: 'ff0000',
    scaledOut: '',
    innerIn: '0000ff',
    innerOut: '',
    outerGoesOn: '00ff00',
    outerOut: '',
    filteredIn: 'ff0000',
    keptIn: 'ff0000',
    keptOut: '',
    after: 'ffffff',
  });
  expect(host.errors).toEqual([]);
});

test('a subtree kept as one bitmap survives leaving and coming back, moves, and changes only when told', async () => {
  await host.page.evaluate(() => {
    const { stage, Box, Group } = engine;
    const group = new Group();
    const box = group.addChild(new Box(0xff0000, 50, 50));
    stage.addChild(group);
    group.node.cacheAsBitmap(true, false);
    stage.render();
    stage.removeChild(group);
    stage.render();
    stage.addChild(group);
    stage.render();
    box.color = 0x00ff00;
  });
  const at = { box: [25, 25] as [number, number] };
  expect(await colours(at)).toEqual({ box: 'ff0000' });
  await host.page.evaluate(() => engine.stage.getChildAt(0)!.node.cacheAsBitmap(true, true));
  expect(await colours(at)).toEqual({ box: '00ff00' });
  await host.page.evaluate(() => (engine.stage.getChildAt(0)!.x = 100));
  expect(await colours({ ...at, moved: [125, 25] })).toEqual({ box: '', moved: '00ff00' });
  expect(host.errors).toEqual([]);
});

test('the picture comes back when the graphics card had been taken away', async () => {
  await host.page.evaluate(async () => {
    const { stage, Box, Group, Image, Label, paint } = engine;
    const kept = new Group();
    kept.addChild(new Box(0xff0000, 50, 50));
    kept.node.cacheAsBitmap(true, false);
    stage.addChild(kept);
    const picture = paint(50, 50, (c) => {
      c.fillStyle = '#00f';
      c.fillRect(0, 0, 50, 50);
    });
    stage.addChild(new Image(picture)).x = 50;
    const label = stage.addChild(new Label('█'));
    Object.assign(label, { size: 50, textColor: 0x00ff00, x: 100 });
  });
  await takeCardAway();
  expect(await colours({ kept: [25, 25], picture: [75, 25], letter: [120, 30] })).toEqual({
    kept: 'ff0000',
    picture: '0000ff',
    letter: '00ff00',
  });
});

test('a part of the scene becomes a picture', async () => {
  await host.page.evaluate(() => {
    const { stage, painter, Box, Container, Image, Rect, Texture, TextureSource } = engine;
    const scene = new Container();
    const box = scene.addChild(new Box(0x0000ff, 100, 100));
    box.x = 300;
    scene.visible = false;
    stage.addChild(scene);
    stage.render();
    const source = new TextureSource(painter.snapshot(scene.node, new Rect(250, 0, 100, 100), 0.5), 50, 50);
    stage.addChild(new Image(new Texture(source, new Rect(0, 0, 50, 50), 100, 100)));
  });
  expect(await colours({ empty: [25, 50], box: [75, 50], hidden: [350, 50] })).toEqual({
    empty: '',
    box: '0000ff',
    hidden: '',
  });
});

test('pictures painted over one another become one, which fingers hit where it is opaque', async () => {
  const opaque = await host.page.evaluate(async () => {
    const { stage, Image, paint, joinPictures } = engine;
    const square = (colour: string, from: number) =>
      paint(100, 100, (c) => {
        c.fillStyle = colour;
        c.fillRect(0, from, 100, 100 - from);
      });
    const layers = [
      { texture: square('#00f', 0), x: 0, y: 100 },
      { texture: square('#f00', 50), x: 20, y: 30 },
    ];
    const joined = (await joinPictures(layers))!;
    const image = stage.addChild(new Image(joined.texture));
    image.x = joined.x;
    image.y = joined.y;
    return [
      [50, 90],
      [50, 60],
      [10, 90],
      [10, 150],
    ].map(([x, y]) => image.hitTestPixel(x, y));
  });
  expect(opaque).toEqual([true, false, false, true]);
  expect(await colours({ below: [50, 150], above: [50, 110], beside: [10, 110], free: [50, 60] })).toEqual({
    below: '0000ff',
    above: 'ff0000',
    beside: '0000ff',
    free: '',
  });
});

test('letters stand where the layout measured them, also after the window changed', async () => {
  /** How far the ink is from both ends of the label, in units. */
  const margins = () =>
    host.page.evaluate(async () => {
      const { stage, Label, painter, Rect } = engine;
      stage.removeChildren();
      const label = stage.addChild(new Label('财富 0123,456 GHI 财'));
      label.size = 40;
      stage.render();
      const picture = new Image();
      picture.src = await painter.exportPicture(label.node, new Rect(0, 0, label.width, label.height));
      await picture.decode();
      const context = engine.canvas(picture.width, picture.height).getContext('2d')!;
      context.drawImage(picture, 0, 0);
      const { data } = context.getImageData(0, 0, picture.width, picture.height);
      let [left, right] = [picture.width, 0];
      for (let i = 3; i < data.length; i += 4) {
        if (data[i] < 100) continue;
        const x = ((i - 3) / 4) % picture.width;
        left = Math.min(left, x);
        right = Math.max(right, x);
      }
      return [left, label.width - right];
    });
  const narrow = { width: 300, height: 667 };
  for (const size of [narrow, { width: 375, height: 667 }]) {
    await host.page.setViewportSize(size);
    await host.frames(3);
    // A full square leaves a little air on both sides.
    for (const margin of await margins()) expect(margin).toSatisfy((m: number) => m >= 0 && m < 5);
  }
  expect(host.errors).toEqual([]);
});

test('a veiled window can have its letters before it is seen', async () => {
  const drawn = await host.page.evaluate(() => {
    const { stage, Group, Label } = engine;
    const veiled = stage.addChild(new Group());
    veiled.veiled = true;
    veiled.addChild(new Label('幕')).size = 37;
    stage.render();
    const { prototype } = CanvasRenderingContext2D;
    const { fillText } = prototype;
    let letters = 0;
    prototype.fillText = function (...letter) {
      letters++;
      fillText.apply(this, letter);
    };
    veiled.node.drawAhead();
    const ahead = letters;
    veiled.veiled = false;
    stage.render();
    prototype.fillText = fillText;
    return { ahead, late: letters - ahead };
  });
  expect(drawn).toEqual({ ahead: 1, late: 0 });
});

test('a window that changes its size shows no empty frame', async () => {
  await host.page.evaluate(() => {
    engine.stage.addChild(new engine.Box(0xff0000, 750, 4000));
    const shown = document.querySelector('canvas')!;
    // Called after the engine's own, just before the browser shows the frame.
    new ResizeObserver(() => {
      const context = engine.canvas(1, 1).getContext('2d')!;
      context.drawImage(shown, 0, 0, 1, 1);
      document.title = `${shown.width} ${context.getImageData(0, 0, 1, 1).data}`;
    }).observe(shown.parentElement!);
  });
  await host.page.setViewportSize({ width: 300, height: 667 });
  await host.frames(3);
  expect(await host.page.title()).toBe('600 255,0,0,255');
});
