import type { Image } from '../../engine/kit/Image.ts';
import { Scroller } from '../../engine/kit/Scroller.ts';
import type { CComponent } from '../panel/CComponent.ts';

interface Strip {
  scroller: Scroller;
  left: Image;
  right: Image;
  /** Whether it holds more than stands side by side. */
  scrolls?(): boolean;
  /** The left arrow shows once the strip has been scrolled this far. */
  leftFrom?: number;
}

/** Each arrow shows while there is more on its side, and a tap on it turns a page. The answer looks anew. */
export function sideArrows(owner: Pick<CComponent, 'tap' | 'listen'>, strip: Strip): () => void {
  const { scroller, left, right, leftFrom = 1 } = strip;
  const show = (): void => {
    const scrolls = strip.scrolls?.() ?? true;
    left.visible = scrolls && scroller.scrollX >= leftFrom;
    right.visible = scrolls && scroller.scrollX < scroller.maxScrollX;
  };
  owner.tap(left, () => turnPage(scroller, -1));
  owner.tap(right, () => turnPage(scroller, 1));
  owner.listen(scroller, Scroller.CHANGE, show);
  return show;
}

export function turnPage(scroller: Scroller, pages: 1 | -1): void {
  const x = scroller.scrollX + pages * scroller.width;
  scroller.scrollX = Math.max(0, Math.min(x, scroller.maxScrollX));
}
