/*
 * Shows the point race one group at a time: title, crest, podium, a paged chart and the own team's
 * rank. Opening, refreshing, page changes and jumps all go through onPageChange, which notes the
 * group and asks the module for its chart. When the answer comes, updateData redraws from
 * CrossWarData.allRank and currentPage rather than from the answer, so it draws the group on view
 * at that moment. myRank belongs to the own group, not to the group on view.
 */
import { text } from '../../../core/words.ts';
import type { Group } from '../../../engine/display/Group.ts';
import type { Image } from '../../../engine/kit/Image.ts';
import type { Label } from '../../../engine/kit/Label.ts';
import type { Mediator } from '../../../engine/notify.ts';
import { lumo } from '../../../lumo.ts';
import type { WarChartRow } from '../../../net/messages.ts';
import type { UIPage } from '../../../ui/controls/UIPage.ts';
import { BaseMediator } from '../../../ui/panel/BaseMediator.ts';
import { BasePanel } from '../../../ui/panel/BasePanel.ts';
import type { Podium } from '../../../ui/pieces/Podium.tsx';
import type { Rich } from '../../../ui/pieces/Rich.ts';
import { showArrows } from '../pages.ts';
import { WAR_GROUPS } from '../stages.ts';
import { CrossWarRankContent } from './CrossWarRankContent.ts';

const TEXT = { myRank: 340205, unranked: 340206, firstGroup: 714621, beFirst: 714705, noScores: 714706 };

/** The point race: a page for each of the four groups. */
export class CrossWarScoreRank extends BasePanel {
  declare podium: Podium;
  declare pageview: UIPage;
  declare btn_left: Image;
  declare btn_right: Image;
  declare rank_label: Rich;
  declare rankBand: Group;
  declare label_tip: Label;
  declare notice: Group;
  declare label_title: Label;
  declare crest: Image;

  /** 0 while the own team is not found. */
  myRank = 0;
  /** 0 until the first chart has come. */
  pageNum = 0;
  currentPage = 0;
  /**
   * Set by jumpToMyRank and used up by the next updateData, so later refreshes do not scroll the
   * chart again.
   */
  isJumpMyRank = false;
  /** The group whose chart stands: newer rows leave it scrolled to where it is. */
  private drawnPage?: number;

  constructor(viewData?: unknown) {
    super(viewData);
    this.initApp('CrossWar/CrossWarScoreRankSkin');
  }

  override onCreate(): void {
    super.onCreate();
    this.pageview.pageRender = CrossWarRankContent;
    this.pageview.verticalPolicy = 'off';
    this.pageview.scrollEnable = false;
    this.pageview.addChangeListener(this.onPageChange, this);
    this.tap(this.btn_left, this.clickLeft, { spring: true });
    this.tap(this.btn_right, this.clickRight, { spring: true });
    this.tap(this.rankBand, this.jumpToMyRank);
    // Looks the team up at the time of the tap; a place with no team behind it does nothing.
    this.podium.onPlaceTap((place) => {
      const team = lumo.CrossWarData.allRank.get(this.currentPage)?.[place];
      if (team) lumo.CrossWarModule.GReqApplyTeamInfo(team.tid);
    });
    this.updatePageState();
    this.onPageChange(lumo.CrossWarData.groupId);
  }

  override mediator(): Mediator<unknown> {
    return new BaseMediator(this, 'CrossWarScoreRankMediator');
  }

  override regNotification(): string[] {
    return [lumo.CrossWarCommand.SCORE_RANK_REFRESH];
  }

  override onrefresh(): void {
    this.onPageChange(this.currentPage);
  }

  jumpToMyRank(): void {
    // 0 means that there is no own row to scroll to. The flag below must stand before
    // onPageChange, whose answer uses it.
    if (!this.myRank) return;
    this.isJumpMyRank = true;
    this.onPageChange(lumo.CrossWarData.groupId);
  }

  onPageChange(group = 0): void {
    this.currentPage = group;
    this.label_title.text = text(TEXT.firstGroup + group);
    this.crest.source = `FCrossWar_Group${group}_png`;
    lumo.CrossWarModule.getScoreRank(group).for(this, { shows: () => this.updateData() });
  }

  updateData(): void {
    const war = lumo.CrossWarData;
    // Every group gets an entry, empty if its chart has not come, so the pages and showPodium can
    // index it. Ranks are counted from the order of the rows, on copies: the first row has rank 1.
    const groups = Array.from({ length: WAR_GROUPS }, (_, group) =>
      (war.allRank.get(group) ?? []).map((row, place) => ({ ...row, rank: place + 1 })),
    );
    this.label_tip.text = text(war.isApply() ? TEXT.beFirst : TEXT.noScores);
    this.label_tip.visible = this.notice.visible = !groups[this.currentPage]?.length;
    this.setMyRankInfo(groups[war.groupId] ?? []);
    // The last argument is true on the first draw and whenever the group differs from the last one
    // drawn, so drawnPage may be set only afterwards.
    this.pageview.setDataPrivider(groups, this.currentPage, WAR_GROUPS, this.currentPage !== this.drawnPage);
    this.drawnPage = this.currentPage;
    this.showPodium(groups[this.currentPage]);
    this.pageNum = WAR_GROUPS;
    this.updatePageState();
    // Deferred, and reads currentPageView only when it runs, after the rows have gone to the
    // pageview.
    if (this.isJumpMyRank)
      this.later(() => (this.pageview.currentPageView as CrossWarRankContent | null)?.jumpToMyRank(this.myRank));
    this.isJumpMyRank = false;
  }

  private showPodium(rows: readonly WarChartRow[]): void {
    this.podium.medallists = rows.map((row) => ({ role: row, name: row.team_name, score: String(row.score) }));
  }

  /** `rows` are the own group's, whichever page is on show. */
  setMyRankInfo(rows: readonly WarChartRow[]): void {
    // findIndex gives -1 for no match, so adding 1 yields 0 for unranked and 3 for the third row.
    this.myRank = rows.findIndex(({ tid }) => lumo.CrossWarData.isOwnTeam(tid)) + 1;
    const place = `<font u=${this.myRank > 0}>${this.myRank || text(TEXT.unranked)}</font>`;
    this.rank_label.text = `<color=#3ed5e3>${text(TEXT.myRank)}</color>${place}`;
  }

  updatePageState(): void {
    showArrows(this);
  }

  clickLeft(): void {
    this.turnBy(-1);
  }

  clickRight(): void {
    this.turnBy(1);
  }

  private turnBy(step: number): void {
    // The page is read back from the pageview, not added up here, so currentPage follows whatever
    // page the control settled on.
    this.pageview.switchPage(this.pageview.nowPage + step);
    this.currentPage = this.pageview.nowPage;
    this.updatePageState();
  }
}
