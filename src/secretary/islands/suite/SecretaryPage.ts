import { rich, text } from '../../../core/words.ts';
import type { Group } from '../../../engine/display/Group.ts';
import type { Image } from '../../../engine/kit/Image.ts';
import type { Label } from '../../../engine/kit/Label.ts';
import { lumo } from '../../../lumo.ts';
import type { YProgressBar } from '../../../ui/bars/YProgressBar.ts';
import type { CardStrip } from '../../../ui/controls/CardStrip.tsx';
import type { Star } from '../../../ui/controls/Star.ts';
import { BasePanel } from '../../../ui/panel/BasePanel.ts';
import type { Rich } from '../../../ui/pieces/Rich.ts';
import type { SecretaryTag } from '../IslandsModel.ts';
import { PresidentialSuiteItem } from './PresidentialSuiteItem.ts';
import {
  additionName,
  bodyOf,
  type Employed,
  levelRow,
  listSecretaries,
  nameOf,
  type SecretaryEntry,
} from './secretaries.ts';

const WOULD_ADD = 726411;
const IN_VIEW = 4;
const TALK_TIME = 7000;

/** What the suite and its three pages share: the strip of secretaries, and the chosen one standing in her room. */
export abstract class SecretaryPage extends BasePanel {
  declare strip: CardStrip<SecretaryEntry>;
  declare imgBody: Image;
  declare bubble: Group;
  declare lblTalk: Label;
  declare lblName: Label;
  declare lblAddition: Rich;
  declare grpEmployed: Group;
  declare stars: Star;
  declare impression: YProgressBar;

  protected abstract readonly tag: SecretaryTag;
  protected chosen: SecretaryEntry | null = null;
  private endTalk: (() => void) | null = null;

  override onCreate(): void {
    super.onCreate();
    this.strip.rowClass = PresidentialSuiteItem;
    this.strip.leftArrowFrom = 1;
    this.strip.onItemTap(({ type }) => this.choose(type));
    this.hear(lumo.IslandsCommand.IslandSecretaryInfo_Refresh, (tag) => tag === this.tag && this.rebuild());
    this.onrefresh();
  }

  /** Another page may have chosen somebody else, who is shown before the server has answered. */
  override onrefresh(): void {
    this.rebuild();
    lumo.IslandsModel.GReqIslandSecretary(null, this.tag);
  }

  private rebuild(): void {
    this.choose(lumo.IslandsModel.currentSecretaryType);
  }

  protected choose(type: number): void {
    const entries = listSecretaries();
    const her = entries.find((entry) => entry.type === type) ?? entries[0];
    if (!her) return;
    her.isSelect = true;
    this.chosen = her;
    lumo.IslandsModel.currentSecretaryType = her.type;
    this.strip.items = entries;
    this.strip.scrollToItem(Math.max(0, her.type - IN_VIEW));
    this.hush();

    this.grpEmployed.visible = her.isActive;
    this.lblName.text = her.isActive ? `${nameOf(her.type)}  Lv ${her.level}` : nameOf(her.type);
    this.lblAddition.visible = !her.isActive;
    if (her.isActive) {
      this.stars.setStaffStar(her.star, true);
      this.showImpression(
        her.exp,
        (levelRow(her.type, her.level + 1) ?? levelRow(her.type, her.level))?.NeedImpression ?? 0,
      );
      this.showEmployed(her);
    } else {
      this.lblAddition.text = rich(WOULD_ADD, additionName(her.type));
      this.showStranger(her.type);
    }
  }

  protected abstract showEmployed(her: Employed): void;

  protected abstract showStranger(type: number): void;

  protected showImpression(impression: number, needed: number): void {
    this.impression.isShowAction = false;
    this.impression.initView(impression, needed);
  }

  /** She says one of the lines, and is not interrupted. */
  protected say(lines: readonly number[], pose: number): void {
    if (this.endTalk || !this.chosen?.isActive) return;
    this.lblTalk.text = text(lines[lumo.Utils.random(0, lines.length - 1)]);
    this.imgBody.source = bodyOf(this.chosen.type, pose);
    Object.assign(this.bubble, { visible: true, alpha: 0 });
    const scale = (to: number) => ({ scaleX: to, scaleY: to });
    this.tween(this.bubble)
      .wait(50)
      .to({ alpha: 1, ...scale(1.1) }, 100)
      .to(scale(0.9), 100)
      .to(scale(1), 80);
    this.endTalk = this.after(TALK_TIME, this.hush);
  }

  private hush(): void {
    this.endTalk?.();
    this.endTalk = null;
    this.bubble.visible = false;
    if (this.chosen) this.imgBody.source = bodyOf(this.chosen.type, this.chosen.isActive ? 0 : 'Black');
  }
}
