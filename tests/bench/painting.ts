import { EnginePageHost } from '../support/enginePage.ts';
import { median, type Measure } from '../support/bench.ts';

/** Two refreshes of a usual screen. */
const FRAME = 34;

/** What the painter alone can do, on the software renderer. */
export default async function painting(): Promise<Measure[]> {
  const host = await EnginePageHost.open();
  try {
    const tiles = await host.page.evaluate(dragTiles);
    const labels = await host.page.evaluate(changeLabels);
    return [
      { name: '3,000 map tiles dragged, median frame', value: median(tiles), unit: 'ms', budget: FRAME },
      { name: '500 labels first shown', value: labels.first, unit: 'ms' },
      { name: '500 labels changed, median frame', value: median(labels.changes), unit: 'ms', budget: FRAME },
    ];
  } finally {
    await host.close();
  }
}

/** A map of 60 × 50 tiles with things on them, one screen of it visible, moved a little every frame. */
async function dragTiles(): Promise<number[]> {
  const { stage, Container, Image, paint } = engine;
  const ground = paint(128, 64, (context) => {
    context.fillStyle = '#8fd14f';
    context.beginPath();
    context.moveTo(64, 0);
    context.lineTo(128, 32);
    context.lineTo(64, 64);
    context.lineTo(0, 32);
    context.fill();
  });
  const map = new Container();
  map.node.isolate();
  for (let row = 0; row < 60; row++) {
    for (let column = 0; column < 50; column++) {
      const tile = new Image(ground);
      tile.x = column * 128 + (row % 2) * 64;
      tile.y = row * 32;
      map.addChild(tile);
    }
  }
  stage.addChild(map);
  const times: number[] = [];
  let last = 0;
  for (let frame = 0; frame < 100; frame++) {
    map.x = -frame * 20;
    map.y = -(frame % 20) * 10;
    const now = await new Promise<number>(requestAnimationFrame);
    if (frame > 5) times.push(now - last);
    last = now;
  }
  stage.removeChild(map);
  return times;
}

async function changeLabels(): Promise<{ first: number; changes: number[] }> {
  const { stage, Label } = engine;
  const labels = Array.from({ length: 500 }, (_, i) => {
    const label = new Label(`公司 ${i}`);
    label.size = 20;
    label.textColor = 0xffffff;
    label.x = (i % 5) * 150;
    label.y = Math.floor(i / 5) * 13;
    return label;
  });
  await new Promise(requestAnimationFrame);
  const begin = performance.now();
  for (const label of labels) stage.addChild(label);
  stage.render();
  const first = performance.now() - begin;
  const changes: number[] = [];
  let last = await new Promise<number>(requestAnimationFrame);
  for (let frame = 0; frame < 60; frame++) {
    labels.forEach((label, i) => (label.text = `${(frame * 7919 + i * 104729) % 1000000}`));
    const now = await new Promise<number>(requestAnimationFrame);
    changes.push(now - last);
    last = now;
  }
  for (const label of labels) stage.removeChild(label);
  return { first, changes };
}
