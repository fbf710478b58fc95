import { FrameImage } from './FrameImage.ts';

/** What a window's page is papered with, in the pattern of its land. It takes the room that the page has. */
export class Wallpaper extends FrameImage {
  constructor() {
    super(FrameImage.PAPER);
    this.tile = true;
    this.touchEnabled = false;
  }

  protected override measureWidth(): number {
    return 0;
  }

  protected override measureHeight(): number {
    return 0;
  }
}
