/*
 * Ties the names of the islands' commands to the pages that they open. A command with a handler
 * opens something when it is sent; one without only carries word, with a value where its type
 * names one, as when IslandsModel tells of new figures. The handlers look up lumo and the texts at
 * each opening, not while the class is being defined. `tabs` is called during that definition, so
 * it has to stand above the class.
 */
import { FeatureCommand } from '../../core/FeatureCommand.ts';
import { note, text } from '../../core/words.ts';
import { lumo } from '../../lumo.ts';
import type { GResDubaiStaffCapability } from '../../net/messages.ts';
import type { ViewName } from '../../ui/panel/viewNames.ts';
import type { SecretaryTag } from './IslandsModel.ts';
import type { SocialEventType } from './social/SocialEventData.ts';

const TEXT = { museum: 726830, socialEvents: 726600, seats: 726670 };

/** Opens pages under tabs, on the tab that the notification names. */
const tabs =
  (title: number, ...pages: [tab: number, view: ViewName][]) =>
  (index: number | undefined): void => {
    // Names and views are split into two lists that must stay in step, because one index picks
    // from both. It counts places, not text keys: 2 for SecretaryView_Open is the page for stars.
    // Without an index the first tab opens.
    const [names, views] = [pages.map(([tab]) => text(tab)), pages.map(([, view]) => view)];
    lumo.UpManager.tabView(text(title), names, views, index ?? 0);
  };

export class IslandsCommand extends FeatureCommand {
  static readonly MyIslandCenterView = this.answers('myIslandCenterView', () =>
    lumo.UpManager.popFullMainView('DubaiHotelHallView'),
  );
  static readonly MyIslandManagerView = this.answers(
    'MyIslandManagerView',
    tabs(726801, [726101, 'DubaiHotelView'], [726201, 'DubaiHotelTeamSubView']),
  );
  static readonly MyIslandRoomView = this.answers('MyIslandRoomView', tabs(726803, [726400, 'PresidentialSuiteView']));
  static readonly MyIslandPlazaView = this.answers('MyIslandPlazaView', tabs(726806, [726600, 'SocialEventMainView']));
  static readonly BuildingMuseumView = this.answers('BuildingMuseumView', () =>
    lumo.UpManager.popView(new lumo.BuildingMuseumView(), text(TEXT.museum)),
  );
  /**
   * IslandsModel sends this without an index after the player's island has moved, which opens the
   * only tab.
   */
  static readonly OtherIslandCenterView = this.answers(
    'otherIslandCenterView',
    tabs(726300, [726301, 'RobIslandView']),
  );
  /**
   * The order here is what the index refers to: 0 gifts, 1 level, 2 stars. The text keys run
   * differently, so sorting by them would send callers to the wrong page.
   */
  static readonly SecretaryView_Open = this.answers(
    'SecretaryMainView_Open',
    tabs(
      726100,
      [726401, 'SecretaryGiveGiftView'],
      [726403, 'SecretaryUpgradeLevelView'],
      [726402, 'SecretaryUpgradeStarView'],
    ),
  );
  /**
   * There is one tab, and the type decides both its name and its page. The type goes along as the
   * last argument.
   */
  static readonly SocialEventSubView_Open = this.answers('SocialEventSubView_Open', (type: SocialEventType) => {
    const { SocialEventData, UpManager } = lumo;
    const [tab, view] = [SocialEventData.getTabLanByType(type), SocialEventData.getViewByType(type)];
    UpManager.tabView(text(TEXT.socialEvents), [tab], [view], 0, type);
  });
  /**
   * `as const` keeps the two names as literals; as plain strings they would no longer pass for
   * names of views.
   */
  static readonly SocialEventSubRankView_Open = this.answers('SocialEventSubRankView_Open', (type: SocialEventType) => {
    const names = [lumo.SocialEventData.getTabLanByType(type), text('islands.rankRewards')];
    const views = ['SocialEventSubRankView', 'SocialEventSubRankRewardView'] as const;
    lumo.UpManager.tabView(text('islands.socialEvents'), names, views, 0, type);
  });
  static readonly SocialEventMeetingSelectSeat_Open = this.answers('SocialEventMeetingSelectSeat_Open', () =>
    lumo.UpManager.popSmallView(new lumo.SocialEventMeetingSelectSeatPanel(), text(TEXT.seats)),
  );

  /**
   * Sent by IslandsModel when the island's figures have been read anew and when the hotel has gone
   * up a level.
   */
  static readonly MyIslandCenterView_Refresh = this.answers('MyIslandCenterView_Refresh');
  static readonly BuildingMuseumView_Refresh = note('BuildingMuseumView_Refresh');
  static readonly DubaiHotelTeam_Refresh = this.answers<GResDubaiStaffCapability>('DubaiHotelTeam_Refresh');
  /** A seat's number opens the choice of staff for it, "se" goes back to the team, and nothing sorts the choice anew. */
  static readonly DubaiHotelTeamEditView_Refresh = this.answers<number | 'se' | undefined>(
    'DubaiHotelTeamEditView_Refresh',
  );
  /**
   * After a fight that is shown, this is sent from the battle's callback; if the player has moved
   * on, at once.
   */
  static readonly IslandGrabEnd_Refresh = this.answers('IslandGrabEnd_Refresh');
  static readonly IslandSecretaryInfo_Refresh = this.answers<SecretaryTag>('IslandSecretaryInfo_Refresh');
  /**
   * This and the next two are sent after the list of secretaries has been read again, so a
   * listener finds the new values there.
   */
  static readonly IslandSecretaryGiveGift_Update = this.answers('IslandSecretaryGiveGift_Update');
  static readonly IslandSecretaryLevel_Update = this.answers('IslandSecretaryLevel_Update');
  static readonly IslandSecretaryStar_Update = this.answers('IslandSecretaryStar_Update');
  static readonly SocialEventMeetingSeatsInfo_Refresh = this.answers('SocialEventMeetingSeatsInfo_Refresh');
  static readonly SocialEvenDinnerInfo_Refresh = this.answers('SocialEvenDinnerInfo_Refresh');
  static readonly SocialEvenMainView_Refresh = this.answers('SocialEvenMainView_Refresh');
}
