import { IEffectType } from '../../anim/celebration/IEffectType.ts';
import type { Row } from '../../core/tables/Config.ts';
import { lumo } from '../../lumo.ts';
import { BasePanel } from '../../ui/panel/BasePanel.ts';
import type { ListBox } from '../../ui/pieces/ListBox.tsx';
import { FamousBanquetCommand } from '../FamousBanquetCommand.ts';

/** Fireworks that light up the whole hall. */
export class FamousBanquetFireworksView extends BasePanel {
  declare list_fireworks: ListBox<Row<'PartyFirework'>>;

  constructor() {
    super();
    this.initApp('FamousBanquet/FamousBanquetFireworksViewSkin');
  }

  override onCreate(): void {
    super.onCreate();
    this.list_fireworks.items = Object.values(lumo.Config.PartyFirework);
    this.hear(FamousBanquetCommand.FamousBanquetFireworksEffect, (type) =>
      lumo.EffectManager.startupEffect(IEffectType.FamousBanquetFireworks, type),
    );
  }
}
