import { Image, type ImageSource } from '../../engine/kit/Image.ts';
import { lumo } from '../../lumo.ts';

/** An image whose texture is counted, so that pictures nobody shows any more can be let go. */
export class CCImage extends Image {
  /** The texture lives through its owner: this image never gives it back when it leaves. */
  isCached = false;
  /** The source for which this image holds a reference. */
  m_pOld: ImageSource = '';
  /** It was taken off the stage, and holds nothing until it comes back. */
  private released = false;

  override get source(): ImageSource {
    return super.source;
  }

  override set source(source: ImageSource) {
    super.source = source;
    this.count(source);
  }

  private count(source: ImageSource): void {
    if (lumo.LoadControl.IS_LOADING && source) {
      // What the loading screen shows may go as soon as the screen does.
      lumo.ImageManager.putUI(source);
      return;
    }
    if (this.released) {
      this.m_pOld = source ?? '';
      return;
    }
    if (this.m_pOld && this.m_pOld !== source) {
      lumo.ImageManager.putUI(this.m_pOld, !this.isCached);
      this.m_pOld = '';
    }
    if (source && source !== this.m_pOld) {
      lumo.ImageManager.putUI(source, false);
      this.m_pOld = source;
    }
  }

  protected override onEnterStage(): void {
    super.onEnterStage();
    if (!this.released) return;
    this.released = false;
    if (this.source) lumo.ImageManager.putUI(this.source, false);
  }

  protected override onLeaveStage(): void {
    super.onLeaveStage();
    if (this.isCached) return;
    this.released = true;
    if (this.source) lumo.ImageManager.putUI(this.source);
  }
}
