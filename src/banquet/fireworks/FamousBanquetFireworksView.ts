/*
 * Lists the fireworks from the config table and evens out the lettering across their tiles. It
 * also listens for the command that a firework has been lit, and starts the effect of that type.
 */
import { IEffectType } from '../../anim/celebration/IEffectType.ts';
import type { Row } from '../../core/tables/Config.ts';
import { fitAlike } from '../../engine/kit/Label.ts';
import { lumo } from '../../lumo.ts';
import { BasePanel } from '../../ui/panel/BasePanel.ts';
import type { ListBox } from '../../ui/pieces/ListBox.tsx';
import { FamousBanquetCommand } from '../FamousBanquetCommand.ts';
import type { FamousBanquetFireworksItem } from './FamousBanquetFireworksItem.ts';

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
    // The rows come from the items set just above, so this order has to stay; without rows there
    // would be no labels to fit.
    const rockets = this.list_fireworks.list.visibleRows as FamousBanquetFireworksItem[];
    fitAlike(rockets.map(({ lbl_name }) => lbl_name));
    // Both gains of all tiles go in as one set, apart from the names, so a long name does not
    // affect the size of these lines.
    fitAlike(rockets.flatMap(({ lbl_atmosphere, lbl_social }) => [lbl_atmosphere, lbl_social]));
    this.hear(FamousBanquetCommand.FamousBanquetFireworksEffect, (type) =>
      lumo.EffectManager.startupEffect(IEffectType.FamousBanquetFireworks, type),
    );
  }
}
