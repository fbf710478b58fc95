import { notify, text } from '../../core/words.ts';
import { lumo } from '../../lumo.ts';
import { HeadhuntingModule } from './HeadhuntingModule.ts';
import { HeadhuntingPage } from './HeadhuntingPage.ts';
import { PoachType } from './poachTypes.ts';

/** Those who were poached from the player, and can be won back. */
export class HoppingStaffPanelView extends HeadhuntingPage {
  constructor() {
    super('HoppingStaffPanelSkin');
  }

  protected get type(): PoachType {
    return PoachType.Lost;
  }

  protected get whyEmpty(): string {
    return text('poach.empty.lost');
  }

  protected load(): void {
    notify(lumo.ToolBarCommand.HideRedPoint, lumo.RedPointType.StaffPoach);
    lumo.UpManager.currentTagPanal?.hideTagTips(this.type - 1);
    HeadhuntingModule.loadLost().for(this, { shows: () => this.show() });
  }
}
