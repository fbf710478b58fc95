import {
  extensions,
  ExtensionType,
  type Container,
  type Effect,
  type Instruction,
  type InstructionPipe,
  type InstructionSet,
  type RenderTarget,
  type ScissorMask,
  type WebGLRenderer,
} from 'pixi.js';

interface Cut extends Instruction {
  /** Where what follows may be seen, or null after the last of it. */
  mask: Container | null;
}

/** In pixels of what is painted on, as the graphics card counts them. */
interface Box {
  left: number;
  bottom: number;
  right: number;
  top: number;
}

/**
 * Lets the graphics card skip all pixels outside a rectangle. A stencil would have it paint the rectangle twice, and ask
 * there for every pixel. Inside something that is turned, the rectangle is the upright one around it.
 */
class ScissorPipe implements InstructionPipe<Cut> {
  static readonly extension = { type: [ExtensionType.WebGLPipes], name: 'scissorMask' } as const;
  /** One inside the other, for each thing that is painted on. */
  private boxes = new Map<RenderTarget, Box[]>();

  constructor(private readonly renderer: WebGLRenderer) {
    renderer.runners.prerender.add(this);
    const { adaptor } = renderer.renderTarget;
    const begin = adaptor.startRenderPass.bind(adaptor);
    // Whatever is painted on in between, for a filter or a kept bitmap, is cleared and filled whole.
    adaptor.startRenderPass = (...pass) => {
      renderer.gl.disable(renderer.gl.SCISSOR_TEST);
      begin(...pass);
      this.apply(pass[0]);
    };
  }

  /** A frame that broke off may have left some. */
  prerender(): void {
    this.boxes.clear();
  }

  push(effect: Effect, _owner: Container, set: InstructionSet): void {
    this.add((effect as ScissorMask).mask, set);
  }

  pop(_effect: Effect, _owner: Container, set: InstructionSet): void {
    this.add(null, set);
  }

  private add(mask: Container | null, set: InstructionSet): void {
    this.renderer.renderPipes.batch.break(set);
    set.add({ renderPipeId: 'scissorMask', canBundle: false, mask } as Cut);
  }

  execute({ mask }: Cut): void {
    const target = this.renderer.renderTarget.renderTarget;
    let boxes = this.boxes.get(target);
    if (!boxes) this.boxes.set(target, (boxes = []));
    if (mask) boxes.push(within(this.boxOf(mask, target), boxes.at(-1)));
    else boxes.pop();
    this.apply(target);
  }

  private apply(target: RenderTarget): void {
    const { gl } = this.renderer;
    const box = this.boxes.get(target)?.at(-1);
    if (!box) return gl.disable(gl.SCISSOR_TEST);
    gl.enable(gl.SCISSOR_TEST);
    gl.scissor(box.left, box.bottom, Math.max(0, box.right - box.left), Math.max(0, box.top - box.bottom));
  }

  private boxOf(mask: Container, { isRoot, pixelHeight, resolution }: RenderTarget): Box {
    const { renderTarget, globalUniforms } = this.renderer;
    const { viewport } = renderTarget;
    const { worldTransformMatrix, offset } = globalUniforms.globalUniformData;
    const place = mask.groupTransform.clone().prepend(worldTransformMatrix);
    const { minX, minY, maxX, maxY } = mask.getLocalBounds();
    const corners = [
      { x: minX, y: minY },
      { x: maxX, y: minY },
      { x: maxX, y: maxY },
      { x: minX, y: maxY },
    ].map((corner) => place.apply(corner));
    // A pixel counts where its middle lies inside.
    const across = corners.map(({ x }) => Math.round(viewport.x + (x - offset.x) * resolution));
    const down = corners.map(({ y }) => Math.round(viewport.y + (y - offset.y) * resolution));
    const [high, low] = [Math.min(...down), Math.max(...down)];
    return {
      left: Math.min(...across),
      right: Math.max(...across),
      // The screen is counted from its foot, and pictures from their head.
      bottom: isRoot ? pixelHeight - low : high,
      top: isRoot ? pixelHeight - high : low,
    };
  }

  destroy(): void {}
}

const within = (box: Box, outer: Box = box): Box => ({
  left: Math.max(box.left, outer.left),
  bottom: Math.max(box.bottom, outer.bottom),
  right: Math.min(box.right, outer.right),
  top: Math.min(box.top, outer.top),
});

extensions.add(ScissorPipe);
