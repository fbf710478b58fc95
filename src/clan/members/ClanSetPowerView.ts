/*
 * Lets the president switch single rights of two posts on and off and send both masks at once.
 * takeMasks loads the stored masks and draws the switches; a tap changes only the copy in masks,
 * and btnSave sends that copy and closes the window on the answer. A refresh command loads the
 * stored masks again and so drops unsaved taps.
 */
import { text } from '../../core/words.ts';
import type { Group } from '../../engine/display/Group.ts';
import { lumo } from '../../lumo.ts';
import type { ComButton } from '../../ui/controls/ComButton.ts';
import { BasePanel } from '../../ui/panel/BasePanel.ts';
import { closeWindow } from '../../ui/panel/closeWindow.ts';

const TEXT = { allowed: 301251, denied: 301252 };

/** The president shares out his rights: a switch for each bit of the two masks. */
export class ClanSetPowerView extends BasePanel {
  declare ofVicePresidents: Group;
  declare ofDirectors: Group;
  declare btnSave: ComButton;

  /** The vice presidents' and the directors', as they stand on the screen. */
  private masks = [0, 0];

  constructor() {
    super();
    this.initApp('ClanFunction/ClanSetPowerSkin');
  }

  override onCreate(): void {
    super.onCreate();
    this.forEachSwitch((button, post, bit) =>
      this.tap(button, () => {
        // Flips this one bit and leaves the others: mask 5 (101) with bit 1 becomes 7 (111), and a
        // second tap gives 5 again.
        this.masks[post] ^= 1 << bit;
        this.showSwitch(button, post, bit);
      }),
    );
    this.tap(this.btnSave, () =>
      lumo.ClanMudule.GReqSetClanPermission(this.masks[0], this.masks[1]).for(this, () => closeWindow(this)),
    );
    this.hear(lumo.ClanCommand.refresh_ClanSetPowerView, this.takeMasks);
    this.takeMasks();
  }

  /**
   * True while a mask on the screen differs from the stored one; flipping a switch twice makes it
   * false again.
   */
  override get losesWhenRemade(): boolean {
    return storedMasks().some((mask, post) => mask !== this.masks[post]);
  }

  private takeMasks(): void {
    this.masks = storedMasks();
    this.forEachSwitch((button, post, bit) => this.showSwitch(button, post, bit));
  }

  private forEachSwitch(visit: (button: ComButton, post: number, bit: number) => void): void {
    // A switch has no name: its place in the group is its bit, so the groups may hold nothing else
    // and must keep the order of the bits.
    [this.ofVicePresidents, this.ofDirectors].forEach(({ children }, post) =>
      children.forEach((button, bit) => visit(button as ComButton, post, bit)),
    );
  }

  private showSwitch(button: ComButton, post: number, bit: number): void {
    const isAllowed = (this.masks[post] >> bit) & 1;
    button.currentState = isAllowed ? 'SBlue' : 'SRed';
    button.text = text(isAllowed ? TEXT.allowed : TEXT.denied);
  }
}

/**
 * Builds a new array at each call, so flipping bits in it leaves ClanInfo untouched. The order
 * must match the groups in forEachSwitch and the arguments of GReqSetClanPermission.
 */
const storedMasks = (): number[] => [lumo.ClanInfo.routinePower, lumo.ClanInfo.vicePower];
