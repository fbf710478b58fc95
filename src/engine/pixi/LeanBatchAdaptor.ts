import {
  colorBitGl,
  compileHighShaderGlProgram,
  extensions,
  GlBatchAdaptor,
  roundPixelsBitGl,
  Shader,
  Texture,
  type Batch,
  type BatcherPipe,
  type Geometry,
} from 'pixi.js';

/** Takes the corners of a batch as they are, and has its own way to a pixel's colour. */
function batchShader(name: string, fragment: { header?: string; main: string }): Shader {
  const vertex = {
    header: 'in vec2 aTextureIdAndRound;',
    end: 'if (aTextureIdAndRound.x == 1.) gl_Position.xy = roundPixels(gl_Position.xy, uResolution);',
  };
  const bits = [colorBitGl, { name, vertex, fragment }, roundPixelsBitGl];
  return new Shader({ glProgram: compileHighShaderGlProgram({ name, bits }) });
}

/**
 * Paints each batch with the cheapest shader that will do. Most pixels of a frame belong to a few large things: masks
 * and clipping rectangles, which need no texture, and grounds, which need one. A pixel of these costs a quarter and
 * three quarters of one that might come from any texture of its batch.
 */
class LeanBatchAdaptor extends GlBatchAdaptor {
  private readonly flat = batchShader('flat', { main: 'outColor = vec4(1.);' });
  // A sampler that nobody sets reads the first texture.
  private readonly single = batchShader('single', {
    header: 'uniform sampler2D uPicture;',
    main: 'outColor = texture(uPicture, vUV);',
  });
  declare private geometry: Geometry;
  declare private general: Shader;
  private bound: Shader | null = null;

  override start(_pipe: BatcherPipe, geometry: Geometry, shader: Shader): void {
    this.geometry = geometry;
    this.general = shader;
    this.bound = null;
  }

  override execute(pipe: BatcherPipe, batch: Batch): void {
    const shader = this.shaderFor(batch);
    if (shader !== this.bound) super.start(pipe, this.geometry, (this.bound = shader));
    super.execute(pipe, batch);
  }

  private shaderFor({ textures: { count, textures } }: Batch): Shader {
    if (count > 1) return this.general;
    return textures[0] === Texture.WHITE.source ? this.flat : this.single;
  }
}

/** For every renderer that is made from now on. */
export function useLeanShaders(): void {
  extensions.remove(GlBatchAdaptor).add(LeanBatchAdaptor);
}
