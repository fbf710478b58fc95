import { notify } from '../../core/words.ts';
import type { Group } from '../../engine/display/Group.ts';
import type { AnySkin } from '../../engine/skin/skin.ts';
import { lumo } from '../../lumo.ts';
import { CComponent } from '../../ui/panel/CComponent.ts';
import { TradeCommand } from '../TradeCommand.ts';
import { TradeData } from '../TradeData.ts';

const RADIUS = 114.5;

/** Fans the boats of one harbour out on a half circle, to choose from. */
export class TradeMapBoatSelectView extends CComponent {
  /** A child for each boat, named by its id. */
  declare Group_Boats: Group;

  protected override usualSkin(): AnySkin {
    return lumo.TradeMapBoatSelectSkin;
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    for (const boat of this.Group_Boats.children)
      this.tap(boat, () => this.choose(Number(boat.name)), { spring: true });
  }

  /** For two boats or more. */
  onrefreshView(ids: readonly number[]): void {
    const out = (share: number): number => RADIUS - Number((share * RADIUS).toFixed(1));
    for (const boat of this.Group_Boats.children) {
      const place = ids.indexOf(Number(boat.name));
      const angle = (Math.PI * place) / (ids.length - 1);
      Object.assign(boat, { visible: place >= 0, x: out(Math.cos(angle)), y: out(Math.sin(angle)) });
    }
  }

  private choose(boat_id: number): void {
    notify(TradeCommand.TRADE_MAP_SHOW_PORTVIEW, { boat_id, port_id: TradeData.boat_list[boat_id].end_harbour });
  }
}
