/*
 * Shows name, note, cost and up to four titled values of the chosen building, and for a new shop
 * how its demands compare with the wealth of the area. show keeps cpi and fills the labels, then
 * refreshedHelpTip colours the first title. The wealth may arrive later, so the editor calls
 * refreshedHelpTip again once it has the answer. The help tip compares the same two figures and
 * opens when both are known.
 */
import { markup, rich } from '../../core/words.ts';
import type { Group } from '../../engine/display/Group.ts';
import type { Image } from '../../engine/kit/Image.ts';
import type { Label } from '../../engine/kit/Label.ts';
import type { AnySkin } from '../../engine/skin/skin.ts';
import { lumo } from '../../lumo.ts';
import { CComponent } from '../../ui/panel/CComponent.ts';
import type { Rich } from '../../ui/pieces/Rich.ts';
import { type Facts, NOTE_COLOUR } from './facts.ts';

const TEXT = { tooPoor: 599811, richEnough: 599812 } as const;
const LINE_COLOUR = { plain: 0x3fd4e3, met: 0xffffff, unmet: NOTE_COLOUR.red };

/** The card over the block that tells of the chosen building. */
export class BuildingFactsCard extends CComponent {
  declare InfoName: Label;
  declare InfoType: Label;
  declare lblRich: Rich;
  declare lblTitle: Rich;
  declare lblTitle2: Rich;
  declare lblTitle3: Rich;
  declare lblTitle4: Rich;
  declare lblInfo: Rich;
  declare lblInf2: Rich;
  declare lblInfo3: Rich;
  declare lblInfo4: Rich;
  declare imgHelp: Image;
  declare GroupConsumeHint: Group;
  declare InfoConsumeHint: Rich;

  /** How well off the customers of the chosen shop have to be; null for anything but a new shop. */
  private cpi: number | null = null;

  protected override usualSkin(): AnySkin {
    return lumo.BuildingFactsCardSkin;
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.tap(this.imgHelp, this.showHelp);
  }

  show({ name, note, cost, lines, values }: Facts, cpi: number | null = null): void {
    this.visible = true;
    this.cpi = cpi;
    this.InfoName.text = name;
    // Without a note the label is hidden and emptied, so nothing of the previous building stays
    // behind.
    Object.assign(this.InfoType, { visible: Boolean(note), text: note?.text ?? '', textColor: note?.colour ?? 0 });
    this.lblRich.text = cost;
    // Pairs labels and texts by position. With two texts the third and fourth label are hidden; a
    // fifth text would not be shown.
    const write = (labels: Rich[], texts: readonly string[] = []): void =>
      labels.forEach((label, n) => Object.assign(label, { text: texts[n] ?? '', visible: Boolean(texts[n]) }));
    write([this.lblTitle, this.lblTitle2, this.lblTitle3, this.lblTitle4], lines);
    write([this.lblInfo, this.lblInf2, this.lblInfo3, this.lblInfo4], values);
    this.imgHelp.visible = cpi !== null;
    this.refreshedHelpTip();
  }

  /** Of the area around the block; null until the server has told it. */
  private get wealth(): number | null {
    // The two maps keep the figure in different places, and both sources may still be empty.
    const source = lumo.SceneData.inBcMap ? lumo.ActivityBcData : lumo.CompeteModel.CompeteData;
    return source?.wealth_index ?? null;
  }

  /** The first line is red where the neighbours are too poor for the shop. */
  refreshedHelpTip(): void {
    const { cpi, wealth } = this;
    // An equal figure is enough: for a cpi of 50 a wealth of 49 gives red and 50 gives white. As
    // long as either is unknown the plain colour stays.
    if (cpi === null || wealth === null) this.lblTitle.textColor = LINE_COLOUR.plain;
    else this.lblTitle.textColor = wealth < cpi ? LINE_COLOUR.unmet : LINE_COLOUR.met;
  }

  hideHelp(): void {
    this.GroupConsumeHint.visible = false;
  }

  private showHelp(): void {
    const { cpi, wealth, GroupConsumeHint: tip } = this;
    // A second tap on the icon closes the tip, and with a figure missing it does not open.
    if (tip.visible || cpi === null || wealth === null) {
      this.hideHelp();
      return;
    }
    const { serverId, MapType } = lumo.SceneData;
    lumo.WorldWealthCache.setWealth(`${serverId}_${MapType}`, wealth);
    const figures = [cpi, wealth].map((figure) => markup`<color=#278A05>${figure}</color>`);
    this.InfoConsumeHint.text = rich(wealth < cpi ? TEXT.tooPoor : TEXT.richEnough, ...figures);
    Object.assign(tip, { visible: true, alpha: 0.01 });
    // Swells slightly past its size for 150 ms while it fades in, then settles within 100 ms.
    this.tween(tip).to({ alpha: 1, scaleX: 1.05, scaleY: 1.05 }, 150).to({ scaleX: 1, scaleY: 1 }, 100);
  }
}
