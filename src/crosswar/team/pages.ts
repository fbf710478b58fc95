import type { DisplayObject } from '../../engine/display/DisplayObject.ts';
import type { UIPage } from '../../ui/controls/UIPage.ts';

interface Paged {
  pageview: UIPage;
  btn_left: DisplayObject;
  btn_right: DisplayObject;
  pageNum: number;
}

/** An arrow shows where there is a page to turn to. */
export function showArrows({ pageview, btn_left, btn_right, pageNum }: Paged): void {
  btn_left.visible = pageNum > 0 && pageview.nowPage > 0;
  btn_right.visible = pageNum > 0 && pageview.nowPage < pageNum - 1;
}
