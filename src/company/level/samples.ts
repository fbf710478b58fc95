import type { Books, Samples, Visitor } from '../../../tests/tour/sample.ts';
import { lumo } from '../../lumo.ts';

const overview = (game: Visitor) => game.open(lumo.CompanyCommand.COMPANY);

export const samples: Samples = {
  CompanyInfoPanel: overview,
  'CompanyInfoPanel.ready': { arrange: (player) => void (player.role.company_level = 9), open: overview },
  'CompanyInfoPanel.top': { like: 'tycoon', open: overview },
  CommpanyLandInfo: (game) => game.open(lumo.CompanyCommand.COMPANY_LAND_INFO),
};

export const books: Books = {
  companyLevel: { client: () => lumo.RoleData.CompanyLevel, server: (player) => player.role.company_level },
};
