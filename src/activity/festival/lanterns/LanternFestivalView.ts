import { ActivityTyps } from '../../../core/shared/activityTypes.ts';
import { UILabelStyleLua } from '../../../core/shared/uiStyles.ts';
import { text } from '../../../core/words.ts';
import type { Group } from '../../../engine/display/Group.ts';
import type { Image } from '../../../engine/kit/Image.ts';
import type { Label } from '../../../engine/kit/Label.ts';
import { lumo } from '../../../lumo.ts';
import type { ComButton } from '../../../ui/controls/ComButton.ts';
import { BasePanel } from '../../../ui/panel/BasePanel.ts';
import { Lantern } from './Lantern.ts';
import { Matchstick } from './Matchstick.ts';

const TEXT = { time: 745311, light: 745315, next: 745313, allLit: 745314, tooFew: 745341, names: 745331 };
const MOST = 4;

/** The lanterns are lit one after the other, each with more matches than the last. */
export class LanternFestivalView extends BasePanel {
  declare lbl_time: Label;
  declare lanterns: Group;
  declare matches: Group;
  declare lbl_owned: Label;
  declare lbl_needed: Label;
  declare lbl_desc: Label;
  declare btn_light: ComButton;
  declare lbl_howTo: Label;
  /** In place of the matches, once nothing is left to light. */
  declare img_feast: Image;

  /** From the tap until the flame has settled. */
  private isLighting = false;

  constructor(viewData?: unknown) {
    super(viewData);
    this.initApp('activity/LanternFestival/LanternFestivalView');
  }

  /** Missing until the details have come. */
  private get festival() {
    return lumo.LanternData.LanternFestivalData;
  }

  private get next() {
    return this.festival?.list.at(this.festival.lantern_num);
  }

  override onCreate(): void {
    super.onCreate();
    const record = lumo.LanternAndLoverData.getFestivalDataByType(ActivityTyps.LanternFestival);
    const dates = lumo.Utils.dateSpan('yyyy/MM/dd hh:mm', record?.start_time, record?.end_time);
    this.lbl_time.text = `${text(TEXT.time)} ${dates.join('~')}`;
    this.btn_light.text = text(TEXT.light);
    this.tap(this.btn_light, this.light, { spring: true });
    this.hear(lumo.ActivityCommand.LanternFestival_Refresh, () => {
      this.isLighting = false;
      this.show();
    });
    this.hear(lumo.ActivityCommand.Ignite_Lantern, ({ lanter_id }) => this.carryMatch(lanter_id));
    // The flame asks for the details as it settles. Who leaves before would find an old dot.
    this.atEnd(() => this.isLighting && lumo.LanternData.getLanternInfo());
    this.show();
    lumo.LanternData.getLanternInfo();
  }

  override onrefresh(): void {
    // What comes now would light the lantern ahead of the match.
    if (!this.isLighting) lumo.LanternData.getLanternInfo();
  }

  private get row(): Lantern[] {
    return [...this.lanterns.children] as Lantern[];
  }

  private show(): void {
    const { festival, next } = this;
    this.matches.visible = this.btn_light.visible = this.lbl_howTo.visible = next !== undefined;
    if (!festival) return;
    this.img_feast.visible = !next;
    const { list, lantern_num: lit, matches_num: owned } = festival;
    if (this.row.length !== list.length) {
      this.lanterns.removeChildren();
      for (const [place, { id }] of list.entries()) this.lanterns.addChild(new Lantern(id, text(TEXT.names + place)));
    }
    for (const [place, lantern] of this.row.entries()) lantern.isLit = place < lit;
    this.btn_light.enabled = true;
    if (!next) return void (this.lbl_desc.text = text(TEXT.allLit));
    const { WContentRed, WContentGreen } = UILabelStyleLua;
    this.lbl_owned.text = owned;
    this.lbl_owned.textColor = owned < next.matches_num ? WContentRed : WContentGreen;
    this.lbl_needed.text = `/${next.matches_num}`;
    this.lbl_desc.text = text(TEXT.next, next.matches_num, text(TEXT.names + lit));
  }

  private light(): void {
    const { festival, next } = this;
    if (!festival || !next || this.isLighting) return;
    if (festival.matches_num < next.matches_num) return lumo.MessageTip.AddMessageInfo2Tag(TEXT.tooFew);
    if (festival.lantern_num >= MOST) return;
    this.isLighting = true;
    this.btn_light.enabled = false;
    const failed = (): void => {
      this.isLighting = false;
      this.btn_light.enabled = true;
    };
    lumo.LanternData.GReqLightLantern(next.id).for(this, { failed });
  }

  private carryMatch(lanternId: number): void {
    const lantern = this.row.find((one) => one.lanternId === lanternId);
    if (!lantern || this.next?.id !== lanternId) return;
    const match = this.addChild(new Matchstick());
    Object.assign(match, { x: this.width / 2 - 33, y: this.height / 2 - 100 });
    const { x, y } = lantern.localToGlobal(lantern.width / 2 - 40, lantern.height * 0.66);
    const wick = this.globalToLocal(x, y);
    const goBehind = (): void => this.setChildIndex(match, this.getChildIndex(this.lanterns));
    match.carryTo(wick, goBehind, () => lantern.ignite());
  }
}
