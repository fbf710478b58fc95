import { BasePanel } from '../../ui/panel/BasePanel.ts';
import { PCWModel } from './PCWModel.ts';
import { Watching } from './stages.ts';

/** The first tab of a stage's popup. The server pushes the stages until it hears that this has closed. */
export class PCWStageView<Data = unknown> extends BasePanel<Data> {
  override onCreate(): void {
    super.onCreate();
    this.atEnd(() => PCWModel.GReqIndividualCombatMain(Watching.Ends));
  }
}
