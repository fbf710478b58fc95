import { notify } from '../../core/words.ts';
import { lumo } from '../../lumo.ts';
import type { OwnLand } from '../../net/messages.ts';
import type { ComButton } from '../../ui/controls/ComButton.ts';
import { BasePanel } from '../../ui/panel/BasePanel.ts';
import type { ListBox } from '../../ui/pieces/ListBox.tsx';

interface Sites {
  block_list: OwnLand[];
}

/** The idle blocks to which a building can move. */
export class BlockMoveView extends BasePanel<Sites> {
  declare sites: ListBox<OwnLand>;
  declare BtnBuild: ComButton;

  constructor(sites: Sites) {
    super(sites);
    this.initApp('sceneOper/BlockMoveSkin');
  }

  override onCreate(): void {
    super.onCreate();
    const { sites } = this;
    sites.rowClass = lumo.BlockMoveItem;
    sites.items = this.viewData.block_list;
    sites.list.selectedIndex = 0;
    this.tap(this.BtnBuild, () => {
      const site = sites.items[sites.list.selectedIndex];
      if (site) notify(lumo.SceneOperCommand.BLOCK_REMOVAL, site);
    });
  }
}
