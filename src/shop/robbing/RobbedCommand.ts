import { FeatureCommand } from '../../core/FeatureCommand.ts';
import { note, text } from '../../core/words.ts';
import { lumo } from '../../lumo.ts';
import type { GResBattle } from '../../net/messages.ts';
import type { OtherShop } from '../model/records.ts';
import type { DuelTarget } from './duel/RobbedShopBaseView.ts';
import { RobbedData } from './RobbedData.ts';

/** A duel's screen is to play this battle. */
export interface FightStart {
  t: 'fs';
  /** The one that was fought over. */
  building_id: number;
  data: GResBattle | null;
  win?: boolean;
}

/** A shop of another company, with all that a strike's price needs. */
export interface StrikeTarget extends DuelTarget {
  shop_detail: DuelTarget['shop_detail'] & Pick<OtherShop, 'rid' | 'server_id' | 'scale_size' | 'satisfaction'>;
}

const TITLE = { relations: 508551, marketing: 508552, duel: 508500, strike: 598500 };
const TAB = {
  relationsTeam: 508553,
  held: 508581,
  robbed: 508582,
  duels: 715000,
  marketingTeam: 508554,
  strikes: 715050,
  duel: 508515,
  strike: 598501,
};

export class RobbedCommand extends FeatureCommand {
  static readonly RobbedRelationsView = this.answers('RobbedRelationsView', () => {
    const tabs = lumo.UpManager.tabTitles([TAB.relationsTeam, TAB.held, TAB.robbed, TAB.duels]);
    const pages = ['RobbedStaffList', 'HaveBeenRobbedView', 'RobbedShopView', 'RobbedNegotiationRecord'] as const;
    lumo.UpManager.tabView(text(TITLE.relations), tabs, pages, 0, true);
  });
  static readonly RobbedMarketingView = this.answers('RobbedMarketingView', () => {
    const tabs = lumo.UpManager.tabTitles([TAB.marketingTeam, TAB.strikes]);
    lumo.UpManager.tabView(text(TITLE.marketing), tabs, ['RobbedStaffList', 'RobbedHitRecord'], 0, false);
  });
  static readonly RobbedShopBaseView = this.answers('RobbedShopBaseView', showDuel);
  static readonly StrikeShopPanel = this.answers('StrikeShopPanel', (target: StrikeTarget) => {
    lumo.UpManager.tabOneView(text(TITLE.strike), text(TAB.strike), 'StrikeShopPanel', target);
  });

  static readonly refresh_RobbedShopRelationsView = note<FightStart | undefined>('refresh_RobbedShopRelationsView');
  static readonly refresh_RobbedShopGiveupView = note<FightStart | undefined>('refresh_RobbedShopGiveupView');
  static readonly refresh_RobbedShopMarketingView = note<FightStart | undefined>('refresh_RobbedShopMarketingView');
  static readonly refresh_StrikeShopPanel = note<FightStart | undefined>('refresh_StrikeShopPanel');
  static readonly refresh_HaveBeenRobbedView = note('refresh_HaveBeenRobbedView');
  static readonly refresh_RobbedShopListView = note('refresh_RobbedShopListView');
  static readonly refresh_DepartmentNegoInfo = note('refresh_DepartmentNegoInfo');
  /** With the seat that is to be filled. */
  static readonly show_DepartmentStaffView = note<number | undefined>('show_DepartmentStaffView');
  /** With the seat that has been filled, in whichever department's team. */
  static readonly DepartmentNegoSet = note<number>('DepartmentNegoSet');
}

/** A shop that the player holds can be given up, an own one that is held won back, and any other attacked. */
function showDuel(target: DuelTarget): void {
  const { shop_detail } = target;
  if (!shop_detail.building_id) return;
  const held = RobbedData.GetOtherRobbedData(shop_detail.building_id);
  const robbed = RobbedData.GetSelfRobbedData(shop_detail.building_id);
  const page = held ? 'RobbedShopGiveupView' : robbed ? 'RobbedShopMarketingView' : 'RobbedShopRelationsView';
  const record = held ?? robbed;
  lumo.UpManager.tabOneView(text(TITLE.duel), text(TAB.duel), page, record ? { ...record, shop_detail } : target);
}
