import type { Group } from '../../engine/display/Group.ts';
import type { Image } from '../../engine/kit/Image.ts';
import type { AnySkin } from '../../engine/skin/skin.ts';
import { lumo } from '../../lumo.ts';
import { CComponent } from '../panel/CComponent.ts';

type ClickListener = (selected: boolean) => unknown;

/** A mark that a tap sets and clears. */
export class CheckBox extends CComponent {
  /** What takes the taps. */
  declare Group_Main: Group;
  declare m_pCheckSelImg: Image;

  m_bEnable = false;
  m_pListenerObj: unknown = null;
  m_pListenerFunc: ClickListener | null = null;

  protected override usualSkin(): AnySkin {
    return lumo.TickBoxSkin;
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    lumo.EventManager.removeEventListener(this.Group_Main);
    lumo.EventManager.addTouchTapListener(this.Group_Main, this, this.toggle);
    this.m_bEnable = true;
  }

  /** Told after each tap that changed the box; not when code sets it. */
  addOnClickListener(receiver: unknown, callback: ClickListener): void {
    this.m_pListenerObj = receiver;
    this.m_pListenerFunc = callback;
  }

  setEnable(enabled: boolean): void {
    this.m_bEnable = enabled;
  }

  isSelect(): boolean {
    return this.m_pCheckSelImg.visible;
  }

  setSelect(selected: boolean): void {
    this.m_pCheckSelImg.visible = selected;
  }

  /** Lets taps beside the box count, by so many pixels. */
  setBigClick(extra: number): void {
    this.Group_Main.width += extra;
  }

  private toggle(): void {
    if (!this.m_bEnable) return;
    const selected = !this.isSelect();
    this.setSelect(selected);
    this.m_pListenerFunc?.call(this.m_pListenerObj, selected);
  }

  protected override cleanUp(): void {
    lumo.EventManager.removeEventListeners(this);
    this.m_pListenerObj = null;
    this.m_pListenerFunc = null;
    super.cleanUp();
  }
}
