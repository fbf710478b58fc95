import type { Player } from '../../../practice/Player.ts';
import { headhunting, isProtected, poachesToday } from '../../../practice/staff/poaching.ts';
import type { Samples, Visitor } from '../../../tests/tour/sample.ts';
import { lumo } from '../../lumo.ts';

const onTab = (tab: number) => (game: Visitor) => game.open(lumo.HeadhuntingCenterCommand.MAIN, tab);

const choosingOn = (tab: number, view: 'RecommendPanelView' | 'TargetCompanyPanelView') => async (game: Visitor) => {
  await onTab(tab)(game);
  await game.tap(game.view(view).m_pList.list.rowAt(0)!);
};

function surveyTwo(player: Player): void {
  const targets = player.world.rivals.filter((rival) => !isProtected(rival)).slice(0, 2);
  headhunting(player).surveys = targets.map(({ role }) => ({ rid: role.rid, end_time: player.seconds + 3000 }));
}

async function openSearch(game: Visitor): Promise<void> {
  await onTab(1)(game);
  await game.tap(game.view('TargetCompanyPanelView').Btn_Survey);
}

export const samples: Samples = {
  RecommendPanelView: {
    open: choosingOn(0, 'RecommendPanelView'),
    allow: { aged: { Btn_Poach: 'Nobody is chosen any more once he has been poached.' } },
  },
  'RecommendPanelView.empty': {
    arrange(player) {
      poachesToday(player).recommended = [];
      headhunting(player).restsUntil = player.seconds + 600;
    },
    open: onTab(0),
  },
  TargetCompanyPanelView: { arrange: surveyTwo, open: choosingOn(1, 'TargetCompanyPanelView') },
  'TargetCompanyPanelView.empty': onTab(1),
  HoppingStaffPanelView: { like: 'tycoon', open: onTab(2) },
  'HoppingStaffPanelView.empty': onTab(2),
  async CompanySurveyView(game) {
    await openSearch(game);
    const view = game.view('CompanySurveyView');
    await game.type(view.m_pInput, 'or');
    await game.tap(view.Btn_Search);
    await game.tap(view.m_pList.list.rowAt(1)!);
  },
  'CompanySurveyView.empty': openSearch,
};
