import type { Group } from '../../engine/display/Group.ts';
import type { Image } from '../../engine/kit/Image.ts';
import { AT_ONCE, resources } from '../../engine/resource/Resources.ts';
import { MOMENT } from '../../engine/resource/showWhenWhole.ts';
import { whenWhole } from '../../engine/resource/whenWhole.ts';
import { Tween } from '../../engine/time/Tween.ts';
import { lumo } from '../../lumo.ts';
import { BasePanel } from '../../ui/panel/BasePanel.ts';

/** The screen that the bodies are laid out for. */
const BODY_HEIGHT = 1334;
/** Milliseconds: a picture that hangs keeps nobody from choosing for longer. */
const LONGEST = 10_000;
/** The rooms are drawn as high as the longest phones. */
const ROOM_HEIGHT = 1624;
/** The widest line of the titles, with a margin. */
const WORDS = 610;
/** The sign that holds it, with a margin. */
const SIGN = 690;
const TITLE_TOP = 112;
/** What the title keeps free below a notch. */
const TITLE_GAP = 18;

const FIRST_SCENES = ['ChapterAnimation_BG_1_jpg', 'FUpgradeCard_Ribbon_png', 'FTask_Contract_png'];
/** Of a new company: its building, with a name, what the bar above the city shows besides its own pictures, and a ship. */
const FIRST_SIGHT = ['Npc_3050_json', 'FMap_json', 'FNewcomer_json', 'MapWaterside_json'];

/** Above what loads for later, below what somebody waits for. */
const SOON = 3;

/** The screens on which a new player chooses: they fill the stage, and nothing but their own button leads on. */
export abstract class CreationScreen extends BasePanel {
  declare Group_Title: Group;
  private isSeen = false;
  /** Until it can be seen, the loading screen tells that something is coming. */
  override readonly leavesDaylight = true;

  /** Begins to load what a screen will show: its room, and groups of pictures. */
  protected static async fetch(room: string, groups: readonly string[], priority = SOON): Promise<void> {
    resources.loadItem(room, undefined, { priority });
    await Promise.all(groups.map((group) => resources.loadGroup(group, priority)));
  }

  /** The same for what a new company meets: the first chapter of its story, an investor, and its town. */
  protected static fetchBeginning(): void {
    // After what is small. Large scenes take longest, and the town can be seen from afar.
    for (const picture of [...FIRST_SIGHT, ...FIRST_SCENES]) resources.loadItem(picture);
    lumo.TownMap.prepare();
  }

  /** Whoever chooses wants to see among whom. */
  protected override get patience(): number {
    return 5000;
  }

  protected abstract get body(): Group;
  protected abstract get background(): Image;
  protected abstract get voice(): string;

  override onCreate(): void {
    super.onCreate();
    lumo.UpManager.IsClickBackClose = false;
  }

  /** Begins to load what comes after this screen. */
  protected abstract fetchNext(): void;

  /** Nobody speaks before he is seen, and this screen's own pictures come first. */
  override childrenCompleted(): void {
    super.childrenCompleted();
    const begin = (): void => {
      this.isSeen = true;
      this.speak();
      this.after(MOMENT, () => this.fetchNext());
    };
    this.atEnd(whenWhole(() => !this.veiled, this.patience, begin));
  }

  protected speak(): void {
    lumo.Sound.loadSound(this.voice, this.isSeen);
  }

  /**
   * The body keeps its proportions to the height, as long as the title has room; on a notched phone what is too much lies
   * behind the notch. Where the body ends below the top, the title stands above it.
   */
  override resize(): void {
    const { notch } = lumo.AppConfig;
    const { stageWidth, stageHeight } = lumo.ApplicationMediator.app();
    this.width = stageWidth;
    this.height = stageHeight + notch;
    const scale = Math.min(this.height / BODY_HEIGHT, stageWidth / WORDS);
    this.body.scaleX = this.body.scaleY = scale;
    this.body.bottom = notch;
    const top = stageHeight - scale * BODY_HEIGHT;
    this.Group_Title.scaleX = this.Group_Title.scaleY = Math.min(1, stageWidth / (scale * SIGN));
    this.Group_Title.y = Math.max(TITLE_TOP - Math.max(0, top) / scale, (notch - top) / scale + TITLE_GAP);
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

  /** Whether there is anybody to choose. Until then, who presses the button hears what it waits for. */
  protected hasComeIn({ alpha }: Group): boolean {
    if (!alpha) lumo.MessageTip.AddMessageInfo2Tag('listLoading');
    return alpha > 0;
  }

  /** People come in when their pictures are there, all at once. Until then they cannot be chosen. */
  protected showWhenLoaded(people: Group, group: string): void {
    const missing = resources.groupItems(group).filter(({ key }) => !resources.item(key));
    if (!missing.length) return;
    people.alpha = 0;
    // The screen stays veiled for what it asks for itself.
    for (const { key } of missing) resources.loadItem(key);
    const comeIn = (): void => {
      if (this.m_bIsClose) return;
      if (this.veiled) people.alpha = 1;
      else Tween.get(people).to({ alpha: 1 }, 250);
    };
    void resources.loadGroup(group, AT_ONCE).then(comeIn);
    this.after(LONGEST, comeIn);
  }
}
