import { AppConfig } from '../../core/platform/AppConfig.ts';
import { RoleDot } from '../../core/RoleDot.ts';
import type { Group } from '../../engine/display/Group.ts';
import { TouchEvent } from '../../engine/events.ts';
import { Image } from '../../engine/kit/Image.ts';
import type { Label } from '../../engine/kit/Label.ts';
import { AT_ONCE } from '../../engine/resource/Resources.ts';
import { Tween } from '../../engine/time/Tween.ts';
import { lumo } from '../../lumo.ts';
import { request } from '../../net/request.ts';
import type { ComButton } from '../../ui/controls/ComButton.ts';
import { CreationScreen } from './CreationScreen.ts';

/** A finger that moves no farther has tapped. */
const TAP = 20;
/** First of the texts about the secretaries; each has ten keys. */
const TEXTS = 112100;
const MAN = 1;
const FADE = 250;

/** Every company has a secretary: the player of a new one chooses among them. */
export class SecretaryCreateView extends CreationScreen {
  declare Group_content: Group;
  declare Group_RoleBody: Group;
  declare img_Show2: Image;
  declare Group_selecteState: Group;
  declare img_LeftBtn: Image;
  declare img_RightBtn: Image;
  declare btn_Sure: ComButton;
  declare Lbl_name0: Label;
  declare Lbl_name1: Label;
  declare Lbl_name2: Label;
  declare Lbl_Experience: Label;
  declare SecretaryCreateBg: Image;
  declare PersonalResume: Group;

  MAX_SECRETARY_NUM = 0;
  /** Counted from 0; the secretaries from 1. */
  selectIndex = 0;
  selectStateList: Image[] = [];
  /** The pictures shown so far. */
  showImgs = new Set<string>();
  downPointX = 0;
  /** This touch has led to another secretary already. */
  _hasChangeAction = false;
  /** The choice is on its way to the server, or made. */
  hasEnterCreate = false;

  /** While the player chooses who to be. The login still has the line to itself, but now it waits as well. */
  static prepare(): Promise<void> {
    const groups = ['FRoleCreate', 'FSecretaryCreate', 'PlayerHalf_Secretary'];
    return CreationScreen.fetch('FSecretaryCreate_bg_jpg', groups, AT_ONCE);
  }

  constructor() {
    super();
    this.initApp('secretary/SecretaryCreateViewSkin');
  }

  protected get body(): Group {
    return this.Group_content;
  }

  protected get background(): Image {
    return this.SecretaryCreateBg;
  }

  protected get voice(): string {
    return `SoundSecretary${this.selectIndex + 1}`;
  }

  override onCreate(): void {
    super.onCreate();
    const { EventManager, GameConfig, Language, RoleData } = lumo;
    this.MAX_SECRETARY_NUM = GameConfig.select('SecretarySetting', { PlatformId: 1 })?.length ?? 0;
    this.btn_Sure.text = Language.getLanguageNum(111935);
    this.selectStateList = Array.from({ length: this.MAX_SECRETARY_NUM }, () => {
      const mark = this.Group_selecteState.addChild(new Image('FSecretaryCreate_normalState_png'));
      return Object.assign(mark, { y: 40, touchEnabled: false });
    });
    EventManager.addScaleListener(this.img_LeftBtn, 0.9, this, () => this.onArrow(-1));
    EventManager.addScaleListener(this.img_RightBtn, 0.9, this, () => this.onArrow(1));
    EventManager.addTouchScaleStopBubbleListener(this.btn_Sure, this, this.onSure);
    EventManager.addEventListener(this, TouchEvent.BEGIN, this, this.onTouchBegin);
    EventManager.addEventListener(this, TouchEvent.MOVE, this, this.onTouchMove);
    EventManager.addEventListener(this, TouchEvent.END, this, this.onTouchEnd);
    if (AppConfig.IsChecking) {
      this.SecretaryCreateBg.source = 'FSecretaryCreate_bg1_jpg';
      this.PersonalResume.y = 190;
    }
    // The first one shown is not of the player's own sex, as far as it is known.
    this.roleSelect(Math.min(RoleData.Head % 2 === 0 ? 1 : 2, Math.max(0, this.MAX_SECRETARY_NUM - 1)));
    this.showWhenLoaded(this.Group_RoleBody, 'PlayerHalf_Secretary');
  }

  protected fetchNext(): void {
    CreationScreen.fetchBeginning();
  }

  // ── Looking around ─────────────────────────────────────────────────────────────────────────────────────────────

  roleSelect(index: number): void {
    const { GameConfig, IconHelper, ImageManager, Language, Sound, Utils } = lumo;
    this.selectIndex = index;
    const secretary = index + 1;
    Sound.stopAllEffect();
    this.speak();

    const picture = IconHelper.getSecretaryBodyImg(secretary);
    this.img_Show2.source = picture;
    this.img_Show2.scaleX = this.img_Show2.scaleY = 1;
    if (!this.showImgs.has(picture)) ImageManager.putUI(picture, false);
    this.showImgs.add(picture);

    const text = (key: number): string => Language.getLanguageNum(key);
    const first = TEXTS + 10 * secretary;
    const sex = Number(GameConfig.selectOne('SecretarySetting', { PlatformId: 1, Index: secretary })?.Sex);
    const lines: [Label, number][] = [
      [this.Lbl_name0, 111931],
      [this.Lbl_name1, 111932],
      [this.Lbl_name2, sex === MAN ? 111933 : 111934],
    ];
    lines.forEach(([label, title], i) => {
      Utils.setRichLabel(label, `${text(title)}<font color='#635b5c'>${text(first + i)}</font>`);
    });
    this.Lbl_Experience.text = text(first + 3);
    this.selectStateList.forEach((mark, i) => {
      mark.source = `FSecretaryCreate_${i === index ? 'selected' : 'normal'}State_png`;
    });
  }

  /** The next one for 1, the one before for -1; after the last comes the first. */
  updateSelectIndex(step: number): void {
    const count = this.MAX_SECRETARY_NUM;
    if (count > 0) this.roleSelect((this.selectIndex + step + count) % count);
  }

  private onArrow(step: number): void {
    lumo.Sound.play('BtnClick');
    if (this.hasEnterCreate || this._hasChangeAction) return;
    this._hasChangeAction = true;
    this.updateSelectIndex(step);
  }

  private onTouchBegin({ stageX }: TouchEvent): void {
    this.downPointX = stageX;
    this._hasChangeAction = false;
  }

  private onTouchMove({ stageX }: TouchEvent): void {
    const moved = stageX - this.downPointX;
    if (this.hasEnterCreate || this._hasChangeAction || Math.abs(moved) <= TAP) return;
    this._hasChangeAction = true;
    this.updateSelectIndex(moved > 0 ? -1 : 1);
  }

  private onTouchEnd({ stageX }: TouchEvent): void {
    if (this.hasEnterCreate || this._hasChangeAction) return;
    this.updateSelectIndex(stageX > this.width / 2 ? 1 : -1);
  }

  // ── The choice ─────────────────────────────────────────────────────────────────────────────────────────────────

  private onSure(): void {
    if (this.hasEnterCreate || !this.hasComeIn(this.Group_RoleBody)) return;
    this.hasEnterCreate = lumo.RedWarsData.createRole = true;
    request(lumo.ConfigProto.PRO_REQ_SECRETART_INIT, { secretary_id: this.selectIndex + 1 }).for(this, {
      answered: () => this.onCreateInit(),
      failed: (why) => {
        this.hasEnterCreate = false;
        if (why === 'silence') this.findOut('secretary_id', () => this.onCreateInit());
      },
    });
  }

  private onCreateInit(): void {
    this.hasEnterCreate = true;
    lumo.DotUtils.sendDot(RoleDot.D_SECRETARY);
    this.touchChildren = false;
    // Behind this screen and the one before stands the loading screen, which tells how far the company is.
    Tween.get(this)
      .to({ alpha: 0 }, FADE)
      .call(() => {
        lumo.UpManager.closeAll(false);
        lumo.GameMain.enterGame();
      });
  }

  override onDestroy(): void {
    super.onDestroy();
    const { ImageManager } = lumo;
    ImageManager.putUI('FSecretaryCreate');
    for (const picture of this.showImgs) ImageManager.putUI(picture);
    ImageManager.cleanUI();
    ImageManager.putUI('PlayerHalf_Secretary');
  }
}
