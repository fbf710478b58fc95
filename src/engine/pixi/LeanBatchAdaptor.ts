import {
  colorBitGl,
  compileHighShaderGlProgram,
  extensions,
  getBatchSamplersUniformGroup,
  GlBatchAdaptor,
  roundPixelsBitGl,
  Shader,
  Texture,
  type Batch,
  type BatcherPipe,
  type BLEND_MODES,
  type Geometry,
} from 'pixi.js';
import { GREY } from '../resource/grey.ts';

/**
 * Software renderers and many phones look into every texture that a batch may use, for each pixel. Few scenes show more
 * than these at a time.
 */
export const TEXTURES_IN_BATCH = 4;

/**
 * What is shown in grey: without its colours, and a little paler. As a way of blending it gets batches of its own, so that
 * no other pixel pays for it.
 */
export const IN_GREY = 'grey' as BLEND_MODES;

/** Takes the corners of a batch as they are, and has its own way to a pixel's colour. */
function batchShader(name: string, fragment: { header?: string; main: string }): Shader {
  const vertex = {
    header: 'in vec2 aTextureIdAndRound; out float vTexture;',
    main: 'vTexture = aTextureIdAndRound.y;',
    end: 'if (aTextureIdAndRound.x == 1.) gl_Position.xy = roundPixels(gl_Position.xy, uResolution);',
  };
  const bits = [colorBitGl, { name, vertex, fragment }, roundPixelsBitGl];
  return new Shader({
    glProgram: compileHighShaderGlProgram({ name, bits }),
    resources: { batchSamplers: getBatchSamplersUniformGroup(TEXTURES_IN_BATCH) },
  });
}

/** A picture's smaller copy serves where it is shown at less than half its size, not already at two thirds. */
const colourFrom = (texture: string): string => `outColor = texture(${texture}, vUV, -.6);`;

const fromSeveral = {
  header: `in float vTexture; uniform sampler2D uTextures[${TEXTURES_IN_BATCH}];`,
  main: Array.from(
    { length: TEXTURES_IN_BATCH },
    (_, n) => `if (vTexture < ${n}.5) { ${colourFrom(`uTextures[${n}]`)} }`,
  ).join(' else '),
};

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
  private readonly halved = batchShader('halved', {
    header: 'uniform sampler2D uPicture;',
    main: colourFrom('uPicture'),
  });
  private readonly several = batchShader('several', fromSeveral);
  private readonly grey = batchShader('grey', {
    header: fromSeveral.header,
    main: `${fromSeveral.main} outColor.rgb = vec3(dot(outColor.rgb, vec3(${GREY.red}, ${GREY.green}, ${GREY.blue})) + ${GREY.paler} * outColor.a);`,
  });
  declare private geometry: Geometry;
  private bound: Shader | null = null;

  override start(_pipe: BatcherPipe, geometry: Geometry): void {
    this.geometry = geometry;
    this.bound = null;
  }

  override execute(pipe: BatcherPipe, batch: Batch): void {
    const shader = this.shaderFor(batch);
    if (shader !== this.bound) super.start(pipe, this.geometry, (this.bound = shader));
    super.execute(pipe, batch.blendMode === IN_GREY ? ({ ...batch, blendMode: 'normal' } as Batch) : batch);
  }

  private shaderFor({ blendMode, textures: { count, textures } }: Batch): Shader {
    if (blendMode === IN_GREY) return this.grey;
    if (count > 1) return this.several;
    const [source] = textures;
    if (source === Texture.WHITE.source) return this.flat;
    return source.mipLevelCount > 1 ? this.halved : this.single;
  }
}

/** For every renderer that is made from now on. */
export function useLeanShaders(): void {
  extensions.remove(GlBatchAdaptor).add(LeanBatchAdaptor);
}
