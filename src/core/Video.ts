import { Container } from '../engine/display/Container.ts';
import { TouchEvent } from '../engine/events.ts';
import { SimpleCommand } from '../engine/notify.ts';
import { VideoSurface } from '../engine/platform/VideoSurface.ts';
import { clock } from '../engine/time/Clock.ts';
import { lumo } from '../lumo.ts';
import { debug } from './debug.ts';

/** Milliseconds between two looks at whether something has paused the video. */
const WATCH = 10;
const [WIDTH, HEIGHT] = [376, 668];

/** The opening video, over the popups until it ends, is skipped, or the game goes to the background. */
export class Video extends Container {
  static readonly VideoSkipNotifi = 'VideoSkipSkin';
  /** The one that a skip means: the newest. */
  static myVideoView: Video | null = null;

  /** Skipped by the player: the shell, which may have said so itself, is not told of the end. */
  isMySkip = false;
  private readonly surface = new VideoSurface();
  private isLoaded = false;
  private isEnded = false;

  constructor(
    private readonly address: string,
    private readonly onEnd: (() => unknown) | null = null,
    private autoPlay = true,
    start = 0,
    loop = false,
  ) {
    super();
    Video.myVideoView = this;
    const app = lumo.ApplicationMediator.app();
    const { surface } = this;
    surface.fullScreen = true;
    surface.touchEnabled = true;
    surface.width = WIDTH;
    surface.height = HEIGHT;
    surface.x = (app.stageWidth - WIDTH) / 2;
    surface.y = (app.stageHeight - HEIGHT) / 2;
    surface.on(TouchEvent.TAP, this.onFirstTap, this);
    surface.once(VideoSurface.LOADED, () => this.onLoaded(start, loop));
    surface.once(VideoSurface.ERROR, () => debug(`视频 ${this.address} 加载失败`));
    this.addChild(surface);
    app.popUpLevel.addChild(this);
    lumo.ApplicationFacade.getInstance().registerCommand(Video.VideoSkipNotifi, SkipCommand);
    lumo.NativeHelper.showVideo();
    surface.load(address);
  }

  private onLoaded(start: number, loop: boolean): void {
    this.isLoaded = true;
    if (!this.autoPlay) return;
    this.play(start, loop);
    lumo.Sound.play('BeginScene');
    lumo.Sound.play('BeginMusic', 0, 1, () => lumo.Sound.play('MusicLogin'), this);
    this.checkPause();
  }

  /** A tap that comes before the video does not use up the one that starts it. */
  private onFirstTap(): void {
    if (this.isLoaded) this.surface.off(TouchEvent.TAP, this.onFirstTap, this);
    this.play();
  }

  play(start = 0, loop = false): void {
    if (!this.isLoaded) {
      debug('the video is not loaded yet');
      return;
    }
    if (!loop) this.surface.on(VideoSurface.ENDED, this.onPlayed, this);
    this.surface.play(start, loop);
  }

  private onPlayed(): void {
    this.stop();
  }

  pause(): void {
    if (this.isLoaded) this.surface.pause();
    else this.autoPlay = false;
  }

  /** Nothing pauses the opening for longer than a moment. */
  checkPause(): void {
    if (this.isEnded) {
      debug('结束了');
      return;
    }
    if (this.surface.paused) {
      debug('重新启动播放');
      this.surface.resume();
    }
    clock.after(WATCH, () => this.checkPause());
  }

  /** The player has seen enough. */
  onExecute(): void {
    this.isMySkip = true;
    debug('手动停止视频播放1');
    this.stop();
  }

  stop(callEnd = true, remove = true): void {
    if (this.isEnded) return;
    this.isEnded = true;
    if (!this.isMySkip) lumo.NativeHelper.endVideo();
    if (Video.myVideoView === this) {
      lumo.ApplicationFacade.getInstance().removeCommand(Video.VideoSkipNotifi);
      Video.myVideoView = null;
    }
    if (callEnd) this.onEnd?.();
    this.surface.close();
    this.surface.removeFromParent();
    if (remove) this.removeFromParent();
  }
}

class SkipCommand extends SimpleCommand {
  override execute(): void {
    Video.myVideoView?.onExecute();
  }
}
