import { clearBars } from '../windows/bars.ts';
import { FrameImage } from './FrameImage.ts';

/** The frame of a popup that is as high as its content: when that changes, the popup stays in the middle. */
export class PopupFrame extends FrameImage {
  protected override applyBox(width: number, height: number): void {
    super.applyBox(width, height);
    const popup = this.parent;
    // Until the popup stack has placed it, a panel hangs by its corner.
    if (!popup?.anchorY || popup.anchorY === height / 2) return;
    popup.anchorY = height / 2;
    clearBars();
  }
}
