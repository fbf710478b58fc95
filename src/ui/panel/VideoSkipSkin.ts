import { note } from '../../core/words.ts';
import { lumo } from '../../lumo.ts';
import type { ComButton } from '../controls/ComButton.ts';
import { GPanel } from './GPanel.ts';

/** Lies over the opening video and ends it. */
export class VideoSkipSkin extends GPanel {
  static readonly VideoSkipViewClose = note('VideoSkipViewClose');

  declare mSkipBtn: ComButton;

  constructor() {
    super();
    this.initApp('role/VideoSkipSkin');
  }

  override onCreate(): void {
    super.onCreate();
    this.tap(this.mSkipBtn, () => {
      lumo.ApplicationFacade.sendNotification(lumo.Video.VideoSkipNotifi);
    });
    this.hear(VideoSkipSkin.VideoSkipViewClose, () => lumo.UpManager.close());
  }

  override resize(): void {
    this.height = lumo.ApplicationMediator.app().stageHeight;
  }
}
