/*
 * Fills one row in the list of buildings that could become a partner. The constructor names the
 * skin, and show then writes one candidate's picture, owner, directors and standing into the parts
 * of that skin. The words and colour of the standing come from a table keyed by state, so a new
 * state needs an entry there and no new branch.
 */
import { known, text } from '../../../core/words.ts';
import type { Image } from '../../../engine/kit/Image.ts';
import type { Label } from '../../../engine/kit/Label.ts';
import { lumo } from '../../../lumo.ts';
import { colours } from '../../../ui/skins/look.ts';
import { PlaceRow } from '../../block/PlaceRow.ts';
import { AssociateState } from '../model/records.ts';
import type { Candidate } from './candidates.ts';

const TEXT = { owner: 610135, directors: 610136, level: 610137 };
/**
 * Partial, because a state without an entry is allowed: show then leaves the status label empty.
 */
const STATUS: Partial<Record<AssociateState, { key: number; colour: number }>> = {
  [AssociateState.Asked]: { key: 610131, colour: colours.gold },
  [AssociateState.Asking]: { key: 610130, colour: colours.met },
  [AssociateState.Unavailable]: { key: 610132, colour: colours.quiet },
};

/** A building nearby, its owner, and who has asked whom. */
export class PublicBuildingAssocateListItem extends PlaceRow<Candidate> {
  declare imgBuilding: Image;
  declare lblName: Label;
  declare lblOwner: Label;
  declare lblDirectors: Label;
  declare lblStatus: Label;

  constructor() {
    super();
    this.skinName = lumo.Utils.getAppSkin('public', 'PublicBuildingAssocateListItemSkin');
  }

  protected show(candidate: Candidate): void {
    const { building_type, nick, company_level, director_num, associated_state } = candidate;
    const status = STATUS[associated_state as AssociateState];
    this.imgBuilding.source = `Building_${building_type}_png`;
    this.lblName.text = text(lumo.ConfigBuildingShop.GetPublicTypeLanguageID(building_type));
    this.showPlace(candidate);
    this.lblOwner.text = known`${text(TEXT.owner)}${nick}${text(TEXT.level)}${company_level}`;
    this.lblDirectors.text = text(TEXT.directors) + director_num;
    this.lblStatus.text = status ? text(status.key) : '';
    // Without a status the old colour stays, which does not show because the text has just been
    // emptied.
    if (status) this.lblStatus.textColor = status.colour;
  }
}
