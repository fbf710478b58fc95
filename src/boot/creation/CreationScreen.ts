import type { Group } from '../../engine/display/Group.ts';
import type { Image } from '../../engine/kit/Image.ts';
import { AT_ONCE, resources } from '../../engine/resource/Resources.ts';
import { Tween } from '../../engine/time/Tween.ts';
import { lumo } from '../../lumo.ts';
import { BasePanel } from '../../ui/panel/BasePanel.ts';

/** The screen that the bodies are laid out for. */
const BODY_HEIGHT = 1334;
/** The rooms are drawn as high as the longest phones. */
const ROOM_HEIGHT = 1624;
const TITLE_TOP = 112;
/** What the title keeps free below a notch. */
const TITLE_GAP = 18;

/** Above what loads for later, below what somebody waits for. */
const SOON = 3;

/** The screens on which a new player chooses: they fill the stage, and nothing but their own button leads on. */
export abstract class CreationScreen extends BasePanel {
  declare Group_Title: Group;

  /** Begins to load what a screen will show: its room, and groups of pictures. */
  protected static fetch(room: string, groups: readonly string[], priority = SOON): void {
    resources.loadItem(room, undefined, { priority });
    for (const group of groups) void resources.loadGroup(group, priority);
  }

  protected abstract get body(): Group;
  protected abstract get background(): Image;

  override onCreate(): void {
    super.onCreate();
    lumo.UpManager.IsClickBackClose = false;
  }

  /** The body keeps its proportions to the height; on a notched phone what is too much lies behind the notch. */
  override resize(): void {
    const { isPHX, BangHeight } = lumo.AppConfig;
    const { stageWidth, stageHeight } = lumo.ApplicationMediator.app();
    const notch = isPHX ? BangHeight : 0;
    this.width = stageWidth;
    this.height = stageHeight + notch;
    this.body.scaleX = this.body.scaleY = this.height / BODY_HEIGHT;
    this.body.bottom = notch;
    // The body begins above the screen, by the notch's height.
    this.Group_Title.y = Math.max(TITLE_TOP, (2 * notch) / this.body.scaleY + TITLE_GAP);
    this.background.scaleX = this.background.scaleY = Math.max(1, this.height / ROOM_HEIGHT);
  }

  /**
   * A choice that got no answer may have been carried out, and would then be refused for ever: a new login tells what the
   * server has. The screen stays for another try when it has nothing.
   */
  protected findOut(choice: 'rid' | 'secretary_id', goOn: (value: number) => void): void {
    const told = (): number => Number(lumo.CSocket.getInstance().getRspLogin()?.[choice]);
    // Where the answer fell with a line, that login has been.
    if (told()) return goOn(told());
    const onLogin = (): void => {
      if (told()) goOn(told());
      else lumo.MessageTip.AddMessageError2Tag('loginStalled');
    };
    lumo.CSocket.getInstance().replace(onLogin, this);
  }

  /** People come in when their pictures are there, all at once. */
  protected showWhenLoaded(people: Group, group: string): void {
    people.alpha = 0;
    void resources.loadGroup(group, AT_ONCE).then(() => {
      if (!this.m_bIsClose) Tween.get(people).to({ alpha: 1 }, 250);
    });
  }
}
