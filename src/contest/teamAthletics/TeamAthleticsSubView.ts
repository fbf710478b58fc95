import type { Group } from '../../engine/display/Group.ts';
import { lumo } from '../../lumo.ts';
import { BasePanel } from '../../ui/panel/BasePanel.ts';
import { TeamAthleticeNpcPanel } from './TeamAthleticeNpcPanel.ts';
import { TeamAthleticeWay } from './TeamAthleticeWay.ts';

/** The stages that a clan passes together, and over them the opponents of one. */
export class TeamAthleticsSubView extends BasePanel<{ stage: number } | undefined> {
  declare m_pContain: Group;
  declare grpStage: Group;

  readonly way = new TeamAthleticeWay();
  opponents: TeamAthleticeNpcPanel | null = null;
  private followed?: { stage: number };

  constructor(wish?: { stage: number }) {
    super(wish);
    this.initApp('clan/Athletice/TeamAthleticsSubSkin');
  }

  override onCreate(): void {
    super.onCreate();
    const { ClanCommand } = lumo;
    this.m_pContain.addChild(this.way).showStages([]);
    this.hear(ClanCommand.TeamAthleticsChallengeView, this.showStage);
    this.hear(ClanCommand.refresh_TeamAthleticsSubView, (news) => {
      if (news === 'tab') return this.showList();
      if (Array.isArray(news)) this.way.showStages(news);
      this.opponents?.refresh();
    });
    this.followLink();
    // Its title, which comes last, brings the window's own way back.
    this.later(this.showBack);
    lumo.ClanMudule.GReqClanGveList();
  }

  override onrefresh(): void {
    this.followLink();
    this.showBack();
  }

  /** Each link once, also one that finds the window open. */
  private followLink(): void {
    if (this.viewData === this.followed) return;
    this.followed = this.viewData;
    const stage = Number(this.viewData?.stage);
    if (lumo.Config.ClanGveMission[stage]) this.showStage(stage);
  }

  private showStage(stage: number): void {
    this.opponents ??= this.grpStage.addChild(new TeamAthleticeNpcPanel(this, () => this.showList()));
    this.opponents.setStage(stage);
    this.turnTo(this.grpStage);
  }

  private showList(): void {
    if (!this.grpStage.visible) return;
    this.turnTo(this.m_pContain);
    lumo.ClanMudule.GReqClanGveList();
  }

  private turnTo(shown: Group): void {
    for (const side of [this.m_pContain, this.grpStage]) side.visible = side === shown;
    this.showBack();
  }

  /** The opponents have a way back of their own, which leads to the stages. */
  private showBack(): void {
    const { UpManager } = lumo;
    if (UpManager.CurrentPanel?.contains(this) && UpManager.getBackBtn())
      UpManager.setBackVisible(!this.grpStage.visible);
  }
}
