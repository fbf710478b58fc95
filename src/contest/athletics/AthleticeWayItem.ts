import { rich, text } from '../../core/words.ts';
import type { Group } from '../../engine/display/Group.ts';
import type { Image } from '../../engine/kit/Image.ts';
import type { Label } from '../../engine/kit/Label.ts';
import { lumo } from '../../lumo.ts';
import { UIPageDelegate } from '../../ui/controls/UIPage.ts';
import { AthleticeWayItemSub } from './AthleticeWayItemSub.ts';
import { missionName } from './missions.ts';
import { PLOTS } from './road.ts';

const TEXT = { title: 307101, typeNames: 308900, locked: 308316 };
const BOB = { rise: 30 / 1.44, time: 500, glow: 0.4 };
/** The selection lies behind the name and the mark of its building. */
const SELECTION_LAYER = 2;

/** The page of one type: five buildings along a road. */
export class AthleticeWayItem extends UIPageDelegate {
  declare TitleLab: Label;
  declare HeadLab: Label;
  declare lblPage: Label;
  declare m_pGroup: Group;
  declare m_pSelectImg: Group;
  declare arrowImg: Image;
  declare blueImg: Image;
  declare m_pWinGroup: Group;
  declare CashNum: Label;

  readonly missions: AthleticeWayItemSub[];
  private type = 1;

  constructor() {
    super();
    this.skinName = lumo.Utils.getAppSkin('clan', 'Athletice/AthleticeWayItemSkin');
    this.missions = PLOTS.map(([x, y], index) => {
      const item = this.m_pGroup.addChild(new AthleticeWayItemSub(index + 1));
      return Object.assign(item, { x: x - item.width / 2, y: y - item.height });
    });
  }

  protected override onEnterStage(): void {
    super.onEnterStage();
    for (const item of this.missions) this.tap(item.imgIcon, () => this.select(item), { spring: true });
    this.tap(this.arrowImg, () => this.select(this.chosen));
    this.bob();
  }

  override dataChanged(_entry: unknown, page: number): void {
    const { PassedType, PassedStage } = lumo.ClanInfo;
    const type = (this.type = page + 1);
    this.TitleLab.text = `${text(TEXT.title)}:`;
    this.HeadLab.text = text(TEXT.typeNames + type);
    this.lblPage.text = `${type > 1 ? '‹ ' : ''}${type}/${PassedType}${type < PassedType ? ' ›' : ''}`;
    for (const item of this.missions) {
      const row = lumo.ConfigClanPve.GetConfigByKey(type, item.mission);
      item.visible = Boolean(row);
      if (!row) continue;
      item.NameLbl.text = missionName(type, item.mission);
      item.setBuilding(
        row.BuildingId,
        row.BuldingSize,
        row.BuildingLevel,
        type === PassedType && item.mission > PassedStage,
      );
      item.setMark(type < PassedType || item.mission < PassedStage);
    }
    this.showSelection();
  }

  private get chosen(): AthleticeWayItemSub {
    return this.missions[(lumo.ClanInfo.Althletice[this.type] ?? 1) - 1];
  }

  private bob(): void {
    this.tween(this.blueImg).to({ alpha: BOB.glow }, BOB.time).to({ alpha: 1 }, BOB.time);
    this.tween(this.arrowImg)
      .to({ y: -BOB.rise }, BOB.time)
      .to({ y: 0 }, BOB.time)
      .call(() => this.bob());
  }

  private select({ mission, isLocked }: AthleticeWayItemSub): void {
    const { ClanInfo } = lumo;
    if (isLocked)
      return lumo.MessageTip.AddMessageError(rich(TEXT.locked, missionName(ClanInfo.PassedType, ClanInfo.PassedStage)));
    ClanInfo.Type = this.type;
    ClanInfo.Stage = ClanInfo.Althletice[this.type] = mission;
    this.showSelection();
  }

  private showSelection(): void {
    const item = this.chosen;
    const row = lumo.ConfigClanPve.GetConfigByKey(this.type, item.mission);
    if (this.m_pSelectImg.parent !== item.grpPlot) item.grpPlot.addChildAt(this.m_pSelectImg, SELECTION_LAYER);
    this.m_pWinGroup.visible = Boolean(row);
    if (row) this.CashNum.text = lumo.ClanArenaData.getRewardMsg(row.Reward);
  }
}
