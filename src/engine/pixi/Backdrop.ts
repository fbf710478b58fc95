import { Color, Container, RenderTexture, type Matrix, type WebGLRenderer } from 'pixi.js';
import { changedLayers, isPaintedApart, isSeen, layersOf, looksDifferent } from './bookkeeping.ts';
import { QuadPart, QuadView } from './QuadView.ts';
import { groundOf, placeOf, type ShapeView } from './ShapeView.ts';

/** Frames without a change after which a layer counts as resting. */
const CALM = 8;

/** What is painted apart and holds the ground, such as the place where a celebration is held. */
interface Scene {
  view: Container;
  place: Matrix;
  colour: number;
  /** Frames for which all of this has been as it is. From `CALM` on the picture shows it. */
  calm: number;
}

/**
 * The lowest layers, while nothing moves in them, as one picture. A popup or a celebration then costs what it paints
 * itself, and not the city, the bars and the panels beneath it as well.
 */
export class Backdrop {
  private readonly picture = new QuadView();
  private texture: RenderTexture | null = null;
  /** The layers that the picture stands for, the lowest first. */
  private kept: Container[] = [];
  private readonly calm = new WeakMap<Container, number>();
  /** An opaque field above the lowest layers: the screen is cleared with its colour, and nothing beneath is painted. */
  private ground: ShapeView | null = null;
  private scene: Scene | null = null;
  /** Layers whose own life may stand still. */
  private readonly resting = new Set<Container>();
  private isStale = true;

  constructor(private readonly renderer: WebGLRenderer) {
    // Nothing lies beneath it that could shine through.
    this.picture.blendMode = 'none';
  }

  /** Paints the frame, unless it would look like the last one. */
  render(root: Container): void {
    const layers = layersOf(root);
    const changed = changedLayers(root, layers, this.resting);
    for (const layer of layers) this.calm.set(layer, changed(layer) ? 0 : (this.calm.get(layer) ?? 0) + 1);
    if (layers.length && !layers.some(changed) && !this.isStale) return;
    this.isStale = false;
    // Whatever joins the lowest layer brings it back with its next change: it has to wait.
    const isKeptAtOnce = (layer: Container, n: number): boolean => !n && this.resting.has(layer);
    const moving = layers.findIndex((layer, n) => this.calm.get(layer)! < (isKeptAtOnce(layer, n) ? 1 : CALM));
    if (this.clearWithGround(root, layers, moving)) return;
    if (this.kept.some((layer, n) => layer !== layers[n] || changed(layer))) this.keep([]);
    const resting = layers.slice(0, Math.max(0, moving));
    if (resting.slice(this.kept.length).some(isSeen)) this.paint(root, layers, resting);
    if (this.kept.length) this.renderer.render({ container: this.picture });
    this.renderer.render({ container: root, clear: !this.kept.length });
  }

  /** Paints only what lies on an opaque field, if there is one. A field at rest is better off in the picture. */
  private clearWithGround(root: Container, layers: Container[], moving: number): boolean {
    const { screen } = this.renderer;
    const depth = layers.findLastIndex((layer, n) => n >= moving && groundOf(layer, screen));
    const ground = depth < 0 ? null : groundOf(layers[depth], screen);
    if (ground !== this.ground) this.lay(ground);
    if (!ground) return false;
    if (this.kept.length !== depth || this.kept.some((layer, n) => layer !== layers[n])) {
      this.keep(layers.slice(0, depth));
    }
    const { colour } = ground.field!;
    this.watchScene(sceneAround(ground, layers[depth]), colour);
    if (this.scene && this.scene.calm >= CALM) {
      this.renderer.render({ container: this.picture });
      this.renderer.render({ container: root, clear: false });
    } else {
      this.renderer.render({ container: root, clearColor: new Color(colour).toArray() });
    }
    return true;
  }

  /** What lies still on the ground joins it in the picture. */
  private watchScene(view: Container | null, colour: number): void {
    const place = view && placeOf(view);
    const { scene } = this;
    const isAsItWas = scene?.view === view && scene?.colour === colour && scene.place.equals(place!);
    if (!view || !isAsItWas || looksDifferent(view)) {
      this.wakeScene();
      if (view) this.scene = { view, place: place!, colour, calm: 0 };
      return;
    }
    if (++scene!.calm !== CALM) return;
    const clearColor = new Color(colour).toArray();
    this.renderer.render({ container: view, target: this.canvas(), transform: place!, clearColor });
    view.renderable = false;
  }

  private wakeScene(): void {
    if (this.scene) this.scene.view.renderable = true;
    this.scene = null;
  }

  rest(layer: Container, on: boolean): void {
    if (on) {
      this.resting.add(layer);
    } else if (this.resting.delete(layer)) {
      // It has moved on, unseen.
      this.keep([]);
      this.isStale = true;
    }
  }

  /** The next frame is painted, though it may look like the last one. */
  repaint(): void {
    this.isStale = true;
  }

  /** For another size of the screen, or a graphics card that has lost everything. */
  forget(): void {
    this.lay(null);
    this.texture?.destroy(true);
    this.texture = null;
    this.isStale = true;
  }

  /** What the picture is painted on. */
  private canvas(): RenderTexture {
    if (this.texture) return this.texture;
    const { resolution, screen } = this.renderer;
    const { width, height } = screen;
    // It lies pixel on pixel. To mix neighbours would take a software renderer half as long again.
    this.texture = RenderTexture.create({ width, height, resolution, scaleMode: 'nearest' });
    const positions = new Float32Array([0, 0, width, 0, width, height, 0, height]);
    const uvs = new Float32Array([0, 0, 1, 0, 1, 1, 0, 1]);
    this.picture.setParts([new QuadPart(this.picture, this.texture, { positions, uvs })]);
    return this.texture;
  }

  private paint(root: Container, layers: Container[], resting: Container[]): void {
    const { renderer } = this;
    // What the picture shows already stays, and the others come on top.
    const { kept } = this;
    show(layers, (layer) => resting.includes(layer) && !kept.includes(layer));
    renderer.render({
      container: root,
      target: this.canvas(),
      clear: !kept.length,
      clearColor: renderer.background.colorRgba,
    });
    show(layers, () => true);
    this.keep(resting);
  }

  private lay(ground: ShapeView | null): void {
    if (this.ground) this.ground.renderable = true;
    if (ground) ground.renderable = false;
    this.ground = ground;
    this.wakeScene();
    this.keep([]);
  }

  private keep(layers: Container[]): void {
    show(this.kept, () => true);
    show((this.kept = layers), () => false);
  }
}

function show(layers: Container[], isShown: (layer: Container) => boolean): void {
  for (const layer of layers) layer.renderable = isShown(layer);
}

/** The innermost thing within a layer that is painted apart and holds the ground. */
function sceneAround(ground: Container, layer: Container): Container | null {
  let view = ground.parent;
  while (view && view !== layer && !isPaintedApart(view)) view = view.parent;
  return view === layer ? null : view;
}
