import {
  AlphaMask,
  ColorMatrixFilter,
  Container,
  Graphics,
  RenderTexture,
  Texture,
  TextureSource,
  type WebGLRenderer,
} from 'pixi.js';
import { QuadPart, QuadView } from './QuadView.ts';

/** Long enough that a picture earns a batch of its own. */
const SIDE = 300;

/**
 * When something is painted in a new way for the first time, as behind a mask, the graphics card (or the
 * software in its place) makes a program for it, and the frame waits. This does it beforehand, one way at a time.
 */
export class Rehearsal {
  /** A plain one, and one with a smaller copy. */
  private readonly pictures = [1, 2].map(
    (mipLevelCount) =>
      new Texture({ source: new TextureSource({ resource: new Uint8Array(4), width: 1, height: 1, mipLevelCount }) }),
  );
  private readonly ways: ((scene: Container) => void)[] = [
    () => {},
    (scene) => (scene.mask = scene.addChild(new Graphics().rect(0, 0, SIDE, SIDE).fill(0xffffff))),
    (scene) => (scene.filters = [new ColorMatrixFilter()]),
    (scene) => {
      scene.setMask({ channel: 'alpha' });
      scene.addEffect(new AlphaMask({ mask: scene.addChild(this.quads([this.pictures[0]])) }));
    },
  ];

  constructor(private readonly renderer: WebGLRenderer) {}

  /** Leaves a few pixels in a corner of the screen, which has to be painted afterwards. False when nothing is left. */
  next(): boolean {
    const way = this.ways.shift();
    if (!way) return false;
    const scene = new Container();
    const shape = new Graphics().rect(0, 0, SIDE, SIDE).fill(0);
    const each = this.pictures.map((picture) => this.quads([picture]));
    scene.addChild(...each, this.quads(this.pictures), this.quads(this.pictures, true), shape);
    way(scene);
    const root = new Container();
    root.addChild(scene);
    // Within it everything keeps its size, and so its batch.
    root.scale.set(4 / SIDE);
    // Pictures that are painted have another make than the screen.
    const target = RenderTexture.create({ width: 8, height: 8 });
    this.renderer.render({ container: root });
    this.renderer.render({ container: root, target });
    target.destroy(true);
    shape.context.unload();
    return true;
  }

  private quads(pictures: Texture[], isGrey = false): QuadView {
    const view = new QuadView();
    const positions = new Float32Array([0, 0, SIDE, 0, SIDE, SIDE, 0, SIDE]);
    const uvs = new Float32Array([0, 0, 1, 0, 1, 1, 0, 1]);
    view.setParts(pictures.map((picture) => new QuadPart(view, picture, { positions, uvs }, { isGrey })));
    return view;
  }
}
