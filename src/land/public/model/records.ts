import type { PublicBuildingRecord } from '../../../core/initialRequests.ts';
import type { PartnerBuilding } from '../../../net/messages.ts';
import type { StaffModel } from '../../../staff/model/StaffModel.ts';
import type { DirectorRow } from './ConfigBuildingPublic.ts';

/** `is_config` marks what a file of the business competition began with. */
export type OwnPublic = PublicBuildingRecord & { is_config?: boolean };

export interface OtherPublic extends Omit<PublicBuildingRecord, 'create_time' | 'director_num' | 'is_associated'> {
  rid: number;
  nick: string | null;
  museum_level: number;
  is_associated?: boolean;
  /** On an island, in place of `is_associated`. */
  associated_building_id?: number;
  associated_x?: number;
  associated_y?: number;
  /** Its directors. */
  staff?: Director[];
}

/** What is known of a director, whoever employs him. */
export type Director = Pick<
  StaffModel,
  'staff_id' | 'head' | 'family_name' | 'position' | 'stars' | 'level' | 'savvy' | 'skill'
>;

/** A director's post that is to be filled or opened, with its building. */
export interface Vacancy {
  row: DirectorRow;
  building_id: number;
}

/** The building that another one is associated with. */
export interface Partner {
  public: PartnerBuilding | null;
  nick: string | null;
  is_associated: true;
}

/** How a building nearby stands to the player's. */
export enum AssociateState {
  Free,
  /** The player has applied to it. */
  Asked,
  /** It has applied to the player. */
  Asking,
  Unavailable,
}

/** The `is_success` of a gift that was asked for. */
export enum GiftResult {
  None,
  Plain,
  Special,
}
