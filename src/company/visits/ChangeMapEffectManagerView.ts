/*
 * Lets the player mark one map effect and put it to use. The panel asks for the owned effects when
 * it is created, and the refresh that answers fills the list; a tap on a row moves the mark and
 * draws the list again. The button alone sends the choice.
 */
import { Config } from '../../core/tables/Config.ts';
import { text } from '../../core/words.ts';
import { lumo } from '../../lumo.ts';
import type { ComButton } from '../../ui/controls/ComButton.ts';
import { BasePanel } from '../../ui/panel/BasePanel.ts';
import type { ListBox } from '../../ui/pieces/ListBox.tsx';
import type { MapEffect } from './ChangeMapEffectItem.ts';

const PLAIN_CLOUDS = 0;
/** A building that grants none. */
const NO_EFFECT = -1;

/** The choice of what plays while the map changes. */
export class ChangeMapEffectManagerView extends BasePanel {
  declare effects: ListBox<MapEffect>;
  declare btnSet: ComButton;

  /**
   * Plain clouds are owned from the start and put back in front of each answer, so there is a
   * choice that needs no building.
   */
  private owned = [PLAIN_CLOUDS];
  private marked = lumo.RoleData.special_effects;

  constructor(data?: unknown) {
    super(data);
    this.initApp('role/VipVisitor/EffectManagerViewSkin');
  }

  override onCreate(): void {
    super.onCreate();
    this.hear(lumo.RoleCommand.EffectManagerRefresh, (types) => {
      // A refresh without types keeps the owned list and just redraws, which updates the note on
      // the effect in use.
      if (types) this.owned = [PLAIN_CLOUDS, ...types];
      this.showEffects();
    });
    this.effects.onItemTap(({ id }) => {
      this.marked = id;
      this.showEffects();
    });
    this.tap(this.btnSet, () => {
      // Marking the effect already in use sends nothing.
      if (this.marked !== lumo.RoleData.special_effects) lumo.RoleModule.GReqChangeSpecialEffects(this.marked);
    });
    lumo.RoleModule.GReqOwnSpecialEffects();
  }

  private showEffects(): void {
    const granted = Object.values(Config.BuildingSpecial).map(({ CartoonId }) => CartoonId);
    // The set drops repeats and keeps the order of first sight: buildings with 2, -1, 2 and 3 give
    // the list 0, 2, 3.
    const ids = new Set([PLAIN_CLOUDS, ...granted.filter((id) => id !== NO_EFFECT)]);
    this.effects.items = [...ids].map((id) => ({ id, isOwned: this.owned.includes(id), isMarked: id === this.marked }));
    this.btnSet.whyNot = this.owned.includes(this.marked) ? null : text('refused.effectNotOwned');
  }
}
