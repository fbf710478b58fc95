import { lumo } from '../../lumo.ts';
import { BaseMediator } from './BaseMediator.ts';
import type { ComButton } from '../controls/ComButton.ts';
import { GPanel } from './GPanel.ts';

/** Lies over the opening video and ends it. */
export class VideoSkipSkin extends GPanel {
  static readonly VideoSkipViewClose = 'VideoSkipViewClose';

  declare mSkipBtn: ComButton;

  constructor() {
    super();
    this.initApp('role/VideoSkipSkin');
  }

  override onCreate(): void {
    super.onCreate();
    lumo.EventManager.addTouchTapListener(this.mSkipBtn, this, () => {
      lumo.ApplicationFacade.sendNotification(lumo.Video.VideoSkipNotifi);
    });
    lumo.ApplicationFacade.getInstance().registerMediator(this.mediator());
  }

  override resize(): void {
    this.height = lumo.ApplicationMediator.app().stageHeight;
  }

  override mediator(): BaseMediator {
    return new BaseMediator(this, `VideoSkipSkin${this.hashCode}`);
  }

  override regNotification(): string[] {
    return [VideoSkipSkin.VideoSkipViewClose];
  }

  override handleNotification(): void {
    lumo.UpManager.close();
  }

  override onDestroy(): void {
    lumo.EventManager.removeEventListeners(this);
    lumo.ApplicationFacade.getInstance().removeMediator(`VideoSkipSkin${this.hashCode}`);
  }
}
