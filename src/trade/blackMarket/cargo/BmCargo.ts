/*
 * Lists the waiting cargoes one class at a time, with five tabs to choose the class. The model is
 * asked once on creation, and its answer arrives as news that carries all missions. They are kept
 * in a field, so changing tabs filters them again without another request. showLevel is the one
 * place that paints, for taps and news alike.
 */
import { text } from '../../../core/words.ts';
import type { Group } from '../../../engine/display/Group.ts';
import type { Label } from '../../../engine/kit/Label.ts';
import type { BlackMarketMission } from '../../../net/messages.ts';
import { BasePanel } from '../../../ui/panel/BasePanel.ts';
import type { ListBox } from '../../../ui/pieces/ListBox.tsx';
import { BlackMarketCommand } from '../BlackMarketCommand.ts';
import { BlackMarketModel } from '../BlackMarketModel.ts';

const LEVEL_NAME = 690501;
const CHOSEN = { strokeColor: 0xab0000, textColor: 0xfff7c6, stroke: 1 };
const OTHER = { strokeColor: 0x3b72bd, textColor: 0xcefeff, stroke: 1 };

/** The cargoes that wait for a boat, in five classes. */
export class BmCargo extends BasePanel {
  declare btn_mission0: Group;
  declare btn_mission1: Group;
  declare btn_mission2: Group;
  declare btn_mission3: Group;
  declare btn_mission4: Group;
  declare list_cargo: ListBox<BlackMarketMission>;

  private level = 1;
  /**
   * Null until the first answer, which the list receives as null too; a class without cargo gives
   * an empty array instead.
   */
  private missions: BlackMarketMission[] | null = null;

  constructor() {
    super();
    this.initApp('BlackMarket/BmCargoSkin');
  }

  private get tabs(): Group[] {
    return [this.btn_mission0, this.btn_mission1, this.btn_mission2, this.btn_mission3, this.btn_mission4];
  }

  override onCreate(): void {
    super.onCreate();
    this.tabs.forEach((tab, index) => this.tap(tab, () => this.showLevel(index + 1)));
    this.hear(BlackMarketCommand.REFRESH_CARGOVIEW, ({ missions }) => {
      this.missions = missions;
      // The chosen class is kept, so an answer that comes late does not throw the player back to
      // the first tab.
      this.showLevel(this.level);
    });
    this.showLevel(1);
    BlackMarketModel.GReqBtTradeMission();
  }

  private showLevel(level: number): void {
    this.level = level;
    // Tabs count from 0 and classes from 1. The children are taken by position, so the skin has to
    // put the highlight first and the label second.
    this.tabs.forEach(({ children: [highlight, label] }, index) => {
      highlight.visible = index + 1 === level;
      Object.assign(label as Label, highlight.visible ? CHOSEN : OTHER, { text: text(LEVEL_NAME, index + 1) });
    });
    this.list_cargo.items = this.missions?.filter(({ level_id }) => level_id === level) ?? null;
  }
}
