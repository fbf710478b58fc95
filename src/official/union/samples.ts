import { holdersOf, seat } from '../../../practice/official/government.ts';
import { sealCompany } from '../../../practice/official/seals.ts';
import type { Samples } from '../../../tests/tour/sample.ts';
import { lumo } from '../../lumo.ts';

const [PRESIDENT, OWN_POST] = [1000, 1103];

const ownSeal = () => ({ unique_id: lumo.DataUserOfficialInfo.GetOfficialData(OWN_POST)!.unique_id, cd_time: 0 });

export const samples: Samples = {
  OfficialUnionView: {
    like: 'tycoon',
    arrange(player, world) {
      seat(player, OWN_POST);
      sealCompany(holdersOf(world, PRESIDENT)[0], world.rivals[8]);
    },
    async open(game) {
      await game.open(lumo.OfficialCommand.OFFICIAL_HALL);
      await game.tap(game.view('PopTabView').getTabWithIndex(1)!);
    },
  },
  OfficialSearchView: {
    like: 'tycoon',
    arrange: (player) => void seat(player, OWN_POST),
    async open(game) {
      await game.open(lumo.OfficialCommand.OFFICIAL_SEARCH, ownSeal());
      const view = game.view('OfficialSearchView');
      view.m_pKind.selectIndex = 1;
      await game.type(view.m_pInput, lumo.DataUserOfficialInfo.GetOfficialData(PRESIDENT)!.clan_name!);
      await game.tap(view.Btn_Search);
    },
  },
  'OfficialSearchView.empty': {
    like: 'tycoon',
    arrange: (player) => void seat(player, OWN_POST),
    open: (game) => game.open(lumo.OfficialCommand.OFFICIAL_SEARCH, ownSeal()),
  },
};
