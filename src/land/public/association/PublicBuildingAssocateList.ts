import { Config } from '../../../core/tables/Config.ts';
import { GameConfig } from '../../../core/tables/GameConfig.ts';
import { whereabouts } from '../../../core/whereabouts.ts';
import { rich, text } from '../../../core/words.ts';
import { lumo } from '../../../lumo.ts';
import type { ComButton } from '../../../ui/controls/ComButton.ts';
import { BasePanel } from '../../../ui/panel/BasePanel.ts';
import type { ListBox } from '../../../ui/pieces/ListBox.tsx';
import { AssociateState, type OwnPublic } from '../model/records.ts';
import { type Candidate, inOrderOfPromise } from './candidates.ts';

const TEXT = { noneNearby: 610120, askToAccept: 610150, ok: 711003, notAvailable: 610142 };
const ACTIONS: Partial<Record<AssociateState, number>> = {
  [AssociateState.Free]: 610108,
  [AssociateState.Asked]: 610107,
  [AssociateState.Asking]: 610100,
};

/** The buildings nearby that could become the partner of one of the player's. */
export class PublicBuildingAssocateList extends BasePanel<OwnPublic> {
  declare candidates: ListBox<Candidate>;
  declare btnAct: ComButton;

  constructor(building: OwnPublic) {
    super(building);
    this.initApp('public/PublicBuildingAssocateListSkin');
  }

  override onCreate(): void {
    super.onCreate();
    this.candidates.rowClass = lumo.PublicBuildingAssocateListItem;
    this.candidates.empty = text(TEXT.noneNearby, this.kindredNames().join(text('common.comma')));
    this.candidates.choice = {
      by: ({ public_id }) => public_id,
      first: true,
      shows: (candidate) => this.offerAction(candidate),
    };
    this.hear(lumo.PublicCommand.PublicBuildingAssocateList_Refresh, (answer) => {
      // What he has done puts them in another order: he begins with the most promising again.
      if (!whereabouts.isRenewing) this.candidates.chosen = null;
      this.candidates.items = inOrderOfPromise(answer.public);
    });
    this.tap(this.btnAct, this.act);
    lumo.PublicData.GReqNearbyAssociatedPublic(this.viewData.building_id);
  }

  private kindredNames(): string[] {
    const type = this.viewData.building_type;
    const group = GameConfig.select('BuildingPublic', { Group: Config.BuildingPublic[type]?.Group }) ?? [];
    return group
      .filter(({ PublicType }) => PublicType !== type)
      .map(({ PublicType }) => text(lumo.ConfigBuildingShop.GetPublicTypeLanguageID(PublicType)));
  }

  private offerAction(candidate: Candidate | null): void {
    const action = candidate && ACTIONS[candidate.associated_state as AssociateState];
    this.btnAct.visible = !!action;
    if (action) this.btnAct.text = text(action);
  }

  private act(): void {
    const { PublicData } = lumo;
    const { chosen } = this.candidates;
    const own = this.viewData.building_id;
    switch (chosen?.associated_state) {
      case AssociateState.Free:
        return PublicData.GReqSendAssociatedApply(own, chosen.public_id, chosen.rid, AssociateState.Free);
      case AssociateState.Asked:
        return PublicData.GReqCancelAssociateApply(own, chosen.public_id);
      case AssociateState.Asking:
        return lumo.UpManager.ask(rich(TEXT.askToAccept), text(TEXT.ok), () => this.accept(chosen));
      default:
        lumo.MessageTip.AddMessageInfo2Tag(TEXT.notAvailable);
    }
  }

  private accept({ public_id }: Candidate): void {
    lumo.PublicData.GReqAssociatedPublicAccept(public_id, this.viewData.building_id).for(this, ({ result }) => {
      if (!result && lumo.UpManager.CurrentPanel?.contains(this)) lumo.UpManager.history();
    });
  }
}
