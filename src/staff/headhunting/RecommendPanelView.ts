import { text } from '../../core/words.ts';
import { HeadhuntingModule } from './HeadhuntingModule.ts';
import { HeadhuntingPage } from './HeadhuntingPage.ts';
import { PoachType } from './poachTypes.ts';

/** Those whom the headhunter has an eye on today. */
export class RecommendPanelView extends HeadhuntingPage {
  constructor() {
    super('RecommendPanelSkin');
  }

  protected get type(): PoachType {
    return PoachType.Recommended;
  }

  protected get whyEmpty(): string {
    return text('poach.empty.recommended');
  }

  protected load(): void {
    HeadhuntingModule.loadRecommended().for(this, { shows: () => this.show() });
  }
}
