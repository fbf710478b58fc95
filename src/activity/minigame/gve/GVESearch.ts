/*
 * Turns the team war's company search into the leader's way to invite. A search goes through
 * GVEModule, which puts the result into GVEData and then sends refresh_GVESearch; getList hands
 * that result to the window. Full teams are refused before searching, and companies of too low a
 * level before inviting.
 */
import { CrossWarSearch } from '../../../crosswar/team/recruiting/CrossWarSearch.ts';
import type { FoundCompany } from '../../../crosswar/team/recruiting/CrossWarSearchItem.ts';
import type { Mediator } from '../../../engine/notify.ts';
import { lumo } from '../../../lumo.ts';
import { BaseMediator } from '../../../ui/panel/BaseMediator.ts';
import { GVEData } from './GVEData.ts';
import { GVESearchItem } from './GVESearchItem.ts';

const REFUSAL = { tooSmall: 723785, full: 723797 };

/** The leader looks for a company and invites it. */
export class GVESearch extends CrossWarSearch {
  override setCostText(): void {
    // Sets the row class and no cost: the inherited step serves here to choose how results are
    // drawn.
    this.contentList.rowClass = GVESearchItem;
  }

  override getList(): readonly FoundCompany[] {
    return GVEData.searchList;
  }

  override search(searchType: number, name: string): void {
    if (GVEData.isFull()) lumo.MessageTip.AddMessageInfo2Tag(REFUSAL.full);
    else lumo.GVEModule.searchCompany(searchType, name);
  }

  /** A company of unknown level is invited unseen. */
  override invite(rid: number, companyLevel: number | null): void {
    // A chapter without a row needs level 0, so nobody is refused. With 40 needed, level 35 is
    // refused, while null or 0 goes on to the server.
    const needed = lumo.Config.DailyGve[GVEData.CurTypeId]?.NeedLevel ?? 0;
    if (companyLevel && companyLevel < needed) lumo.MessageTip.AddMessageInfo2Tag(REFUSAL.tooSmall);
    else lumo.GVEModule.GReqGveInviteTeamMember(rid);
  }

  override mediator(): Mediator<unknown> {
    return new BaseMediator(this, 'GVESearch');
  }

  override regNotification(): string[] {
    return [lumo.GVECommand.refresh_GVESearch];
  }
}
