import { extensions, RenderGroupPipe, type RenderGroup } from 'pixi.js';

/**
 * For every kept bitmap the library sends four corners to the graphics card, in every frame and between two steps of its
 * painting, so that the card has to finish the first before it goes on. Only bitmaps that have moved need it.
 */
class KeptBitmapPipe extends RenderGroupPipe {
  override execute(group: RenderGroup): void {
    const bitmap = group._batchableRenderGroup;
    if (!group.isCachedAsTexture || group.textureNeedsUpdate || !group.isRenderable || !hasStayed(bitmap))
      super.execute(group);
  }
}

function hasStayed(bitmap: RenderGroup['_batchableRenderGroup']): boolean {
  const { _batcher: batcher, _attributeStart: start, attributeSize } = bitmap;
  const size = attributeSize * batcher['vertexSize'];
  const corners = batcher.attributeBuffer.uint32View.subarray(start, start + size);
  const sent = corners.slice();
  const { dirty } = batcher;
  batcher.updateElement(bitmap);
  if (corners.some((value, n) => value !== sent[n])) return false;
  batcher.dirty = dirty;
  return true;
}

extensions.remove(RenderGroupPipe).add(KeptBitmapPipe);
