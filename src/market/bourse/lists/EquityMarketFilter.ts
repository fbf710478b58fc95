import { BasePanel } from '../../../ui/panel/BasePanel.ts';

/** An empty frame that nothing opens: the lists are sorted and filtered with `UIOrganizeHelper`. */
export class EquityMarketFilter extends BasePanel {
  constructor() {
    super();
    this.initApp('Bourse/FilterSkin');
  }
}
