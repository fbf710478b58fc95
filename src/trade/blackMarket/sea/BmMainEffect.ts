/*
 * Animates the boat's scene: the ship stands still while a strip of sea tiles slides left beneath
 * it, with cloud and gulls moving more slowly. Movement is a chain of steps: roll lays a step's
 * tiles, slides group_sea to stepEnd and hands over to endStep, which rolls nextState or comes to
 * rest when that is null. From outside, setCurState starts the chain or queues a state for the end
 * of the running step. A check each second collects tiles that have gone by for reuse and stops
 * sprites out of sight. The ship has no picture until setShipType is called.
 */
import type { EImageSprite } from '../../../anim/images/EImageSprite.ts';
import { ImageEffect } from '../../../anim/sprites/ImageEffect.ts';
import type { DisplayObject } from '../../../engine/display/DisplayObject.ts';
import type { Group } from '../../../engine/display/Group.ts';
import { Rect } from '../../../engine/geometry.ts';
import { Image } from '../../../engine/kit/Image.ts';
import { Ease, Tween } from '../../../engine/time/Tween.ts';
import { lumo } from '../../../lumo.ts';
import { CComponent } from '../../../ui/panel/CComponent.ts';
import { shipPicture } from '../pictures.ts';

export enum ShipState {
  SetSail,
  /**
   * Follows itself, one tile of open sea at a time, until another state is queued.
   */
  Sailing,
  /** Arriving at the destination, and setting out again. */
  Reach,
  /** Coming home, and stopping. */
  BackEnd,
}

/**
 * The numbers are also part of the pictures' names: OPEN_SEA is FBlackMarket_SeaBg_2_jpg.
 */
const [HARBOUR, OPEN_SEA, APPROACH] = [1, 2, 3] as const;
type Tile = typeof HARBOUR | typeof OPEN_SEA | typeof APPROACH;
/**
 * In pixels, and so the lengths of the steps: 761 for SetSail, 939 for Sailing, 906 + 761 = 1667
 * for Reach and 906 for BackEnd. A width that differs from its picture would stretch it.
 */
const TILE_WIDTHS = { [HARBOUR]: 761, [OPEN_SEA]: 939, [APPROACH]: 906 };

/** A step begins with its first tile at the left edge, and ends when those that `pass` have gone by. */
const STEPS: Record<ShipState, { pass: readonly Tile[]; next: ShipState | null }> = {
  [ShipState.SetSail]: { pass: [HARBOUR], next: ShipState.Sailing },
  [ShipState.Sailing]: { pass: [OPEN_SEA], next: ShipState.Sailing },
  [ShipState.Reach]: { pass: [APPROACH, HARBOUR], next: ShipState.Sailing },
  [ShipState.BackEnd]: { pass: [APPROACH], next: null },
};

/**
 * Indexed by the boat's level less one. The x and bottom place the picture; spray and wake are
 * placed in group_shipEff, which does not move with the sea.
 */
const SHIPS = [
  { x: 263, bottom: 0, spray: { x: 245, y: 295, scale: 1 }, wake: { x: 100, y: 330, scale: 1 } },
  { x: 223, bottom: -5, spray: { x: 250, y: 290, scale: 1.2 }, wake: { x: 120, y: 345, scale: 1.1 } },
  { x: 167, bottom: -15, spray: { x: 210, y: 285, scale: 1.5 }, wake: { x: 120, y: 350, scale: 1.1 } },
  { x: 150, bottom: -20, spray: { x: 220, y: 280, scale: 1.6 }, wake: { x: 110, y: 345, scale: 1.2 } },
  { x: 116, bottom: -25, spray: { x: 215, y: 280, scale: 1.7 }, wake: { x: 30, y: 340, scale: 1.5 } },
];

/**
 * One for each bubble sprite: the place in the list plus one is the number in the sprite's name.
 */
const BUBBLE_DEPTHS = [375, 321, 326, 326, 358];
const GULLS = 7;
/**
 * The pace of the open sea: a Sailing step of 939 pixels takes 3756 ms, and a BackEnd of 906 takes
 * 3624.
 */
const MS_PER_PIXEL = 4;
/**
 * The time for leaving or for arriving, in ms. Reach uses it twice with a wait of 2000 between, so
 * a call at a port lasts 10 seconds.
 */
const MANOEUVRE = 4000;

const SOUNDS = {
  harbour: ['BmStatic'],
  leaving: ['BmSetSail1', 'BmSetSail2'],
  sailing: ['BmSailing1', 'BmSailing2'],
  stopping: ['BmStop1', 'BmStop2'],
};

/**
 * Both ends are included: between(3, 7) can give 3 as well as 7.
 */
const between = (least: number, most: number): number => least + Math.floor(Math.random() * (most - least + 1));
const anyOf = <T>(all: readonly T[]): T => all[between(0, all.length - 1)];

/** The boat at the quay, or under way on a sea that rolls past without end. */
export class BmMainEffect extends CComponent {
  declare group_sea: Group;
  declare group_bg: Group;
  declare group_effcet: Group;
  declare group_cloud: Group;
  declare img_cloud: Image;
  declare group_seagulls: Group;
  declare group_shipEff: Group;
  declare img_ship: Image;

  /** Null at rest. */
  rollState: ShipState | null = null;
  /**
   * What endStep will roll; null means that the boat stops there.
   */
  private nextState: ShipState | null = null;
  private shipType = 0;
  /** Where on the sea the rolling step ends. */
  private stepEnd = 0;
  /**
   * Tiles taken off the sea, kept to be laid again, so that a long voyage does not make a new
   * image for each step.
   */
  private spareTiles: Image[] = [];
  private rays: EImageSprite[] = [];
  private bubbles: EImageSprite[] = [];
  private gulls: EImageSprite[] = [];
  private shipEffects: EImageSprite[] = [];
  private stopChecking: (() => void) | null = null;

  constructor() {
    super();
    this.skinName = lumo.Utils.getAppSkin('BlackMarket', 'BmMainEffectSkin');
    this.touchChildren = false;
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    // The tiles are wider than the scene and reach beyond it on both sides while they slide.
    this.mask = new Rect(0, 0, this.width, this.height);
    this.lay(HARBOUR, 0);
    const wave = this.addSprite('Eff_BM_Wave', this.group_shipEff.parent!, { y: 330 });
    wave.scaleX = 750 / 714;
    // Adding a child again moves it to the end of its parent, so spray and wake lie over the wave
    // just added.
    wave.parent!.addChild(this.group_shipEff);
    const below = this.group_effcet;
    this.rays = [1, 2, 3].map((n) => this.addSprite(`Eff_BM_GodRay${n}`, below, { x: 500 * n, y: 335 }));
    this.bubbles = BUBBLE_DEPTHS.map((y, n) => this.addSprite(`Eff_BM_Bubble${n + 1}`, below, { x: 300 * (n + 1), y }));
    this.gulls = Array.from({ length: GULLS }, () =>
      this.addSprite('Eff_BM_Seagulls', this.group_seagulls, { scale: 0.5 }),
    );
    for (const sprite of [wave, ...this.rays, ...this.bubbles]) ImageEffect.runAction(sprite);
    this.atEnd(() => lumo.Sound.stopAllEffect());
  }

  /** The boat's level less one. */
  setShipType(type: number): void {
    // Anything out of range takes the nearest boat: 7 becomes 4, the fifth and last.
    this.shipType = Math.min(Math.max(type, 0), SHIPS.length - 1);
    const { x, bottom } = SHIPS[this.shipType];
    Object.assign(this.img_ship, { source: shipPicture(this.shipType + 1), x, bottom });
    this.placeShipEffects();
  }

  /** While the sea rolls, the state follows when the step is over. */
  setCurState(state: ShipState): void {
    if (state === this.rollState) return;
    if (this.rollState === null) return this.getUnderWay(state);
    // SetSail, Sailing and Reach lead to Sailing by themselves, so it needs no queueing, and
    // asking for it does not take back a Reach or BackEnd already queued.
    if (state === ShipState.Sailing) return;
    this.nextState = state;
    // The tile laid for the old next step may be the wrong one now; the right one fades in over
    // it.
    this.layAhead();
  }

  /** The harbour's sound, for as long as the boat lies there. */
  playHarbourSound(): void {
    this.loop(SOUNDS.harbour, 1, () => this.rollState === null);
  }

  // ── Rolling ────────────────────────────────────────────────────────────────────────────────────────────────────

  private getUnderWay(state: ShipState): void {
    this.stopChecking = this.every(1000, this.check);
    stop(SOUNDS.harbour);
    // Goes over a copy, since putAway takes tiles out of the very list being read.
    for (const tile of [...this.tiles]) this.putAway(tile);
    // Places on the sea start again from 0, which is possible only once the old tiles are gone.
    this.group_sea.x = this.stepEnd = 0;
    // From the quay the spray fades in; a scene that opens on Sailing or BackEnd shows a boat
    // already moving, with its spray in full.
    this.startShipEffects(state === ShipState.SetSail || state === ShipState.Reach);
    this.roll(state);
  }

  private roll(state: ShipState): void {
    const start = this.stepEnd;
    this.rollState = state;
    this.nextState = STEPS[state].next;
    // The first tile was often laid already by the step before, and lay then leaves it alone.
    for (const tile of STEPS[state].pass) {
      this.lay(tile, this.stepEnd);
      this.stepEnd += TILE_WIDTHS[tile];
    }
    this.layAhead();
    this.stirTheSea();

    // The sea moves left, so the step is over when group_sea.x is minus stepEnd.
    const [length, end] = [this.stepEnd - start, { x: -this.stepEnd }];
    const move = this.tween(this.group_sea, { onChange: () => this.moveSky() });
    if (state === ShipState.Sailing) {
      this.loop(SOUNDS.sailing, 0.2, () => this.rollState === ShipState.Sailing);
      move.to(end, MS_PER_PIXEL * length);
    } else if (state === ShipState.SetSail) {
      play(SOUNDS.leaving);
      move.to(end, MANOEUVRE, Ease.sineIn);
    } else {
      stop(SOUNDS.sailing);
      play(SOUNDS.stopping);
      // Reach halts half way. Begun at 1700 with 1667 to go, it stops with the sea at -2533.5,
      // mostly over the harbour tile, waits, and goes on to -3367.
      if (state === ShipState.BackEnd) move.to(end, MS_PER_PIXEL * length, Ease.sineOut);
      else
        this.callAtPort(move.to({ x: -start - length / 2 }, MANOEUVRE, Ease.sineOut)).to(end, MANOEUVRE, Ease.sineIn);
    }
    move.call(this.endStep, this);
  }

  /**
   * Takes the move that ends at the quay and returns it lengthened by the stay, so that the caller
   * can add the departure.
   */
  private callAtPort(move: Tween<Group>): Tween<Group> {
    return move
      .call(this.stopShipEffects, this)
      .wait(2000)
      .call(() => {
        this.startShipEffects(true);
        play(SOUNDS.leaving);
      });
  }

  private endStep(): void {
    const next = this.nextState;
    if (next === null) return this.comeToRest();
    // The cloud fades as a coast comes near; gulls rise when the boat has just left the harbour
    // for open sea.
    if (next !== ShipState.Sailing) this.tween(this.img_cloud).to({ alpha: 0 }, 500).set({ visible: false });
    else if (this.rollState === ShipState.SetSail) this.launchSeagulls();
    this.roll(next);
  }

  private comeToRest(): void {
    this.stopChecking?.();
    // One more time by hand, as the timer has just been stopped and tiles of the last step may
    // still lie to the left.
    this.check();
    // Must come before playHarbourSound, which plays only while this is null. That call in turn
    // follows stopAllEffect, or it would be silenced with the rest.
    this.rollState = null;
    this.stopShipEffects();
    lumo.Sound.stopAllEffect();
    this.playHarbourSound();
  }

  private moveSky(): void {
    // The smaller the share, the farther off a layer seems: with the sea at -1200 the cloud layer
    // is at -300 and the gulls at -800.
    this.group_cloud.x = this.group_sea.x / 4;
    this.group_seagulls.x = this.group_sea.x / 1.5;
  }

  // ── Tiles ──────────────────────────────────────────────────────────────────────────────────────────────────────

  private get tiles(): readonly Image[] {
    return this.group_bg.children as readonly Image[];
  }

  /** What fills the view when the step ends. */
  private layAhead(): void {
    // With nothing to follow, the harbour is what the boat comes to lie in.
    this.lay(this.nextState === null ? HARBOUR : STEPS[this.nextState].pass[0], this.stepEnd);
  }

  /** Where another tile lies already it may be in view, so the new coast comes out of the haze. */
  private lay(tile: Tile, x: number): void {
    const source = `FBlackMarket_SeaBg_${tile}_jpg`;
    // The last one found is the topmost at that place. If it already shows this tile nothing is
    // added, so laying twice does no harm.
    const before = this.tiles.findLast((one) => one.x === x);
    if (before?.source === source) return;
    // One more in width, so that no hairline shows between two.
    const look = { source, x, width: TILE_WIDTHS[tile] + 1, alpha: before ? 0 : 1 };
    // Each property that differs between tiles is set anew, the alpha too, because a spare one may
    // have been put away half faded.
    const image = this.group_bg.addChild(Object.assign(this.spareTiles.pop() ?? new Image(), look));
    if (before) this.tween(image).to({ alpha: 1 }, 600);
  }

  private putAway(tile: Image): void {
    // A fade still running would go on changing the alpha after the tile is laid somewhere else.
    Tween.removeTweens(tile);
    tile.removeFromParent();
    this.spareTiles.push(tile);
  }

  private check(): void {
    for (const tile of this.tiles.filter((one) => hasPassed(one, this.group_sea))) this.putAway(tile);
    for (const sprite of [...this.rays, ...this.bubbles]) {
      // Stopped but not removed: stirTheSea moves these same sprites ahead of the boat again.
      if (hasPassed(sprite, this.group_sea)) ImageEffect.stopAction(sprite);
    }
    if (this.gullsHavePassed) for (const gull of this.gulls) ImageEffect.stopAction(gull);
  }

  // ── What passes by ─────────────────────────────────────────────────────────────────────────────────────────────

  private stirTheSea(): void {
    const bringBack = (sprite: EImageSprite, x: number): void => {
      // One still in view or yet to come stays where it is, so nothing jumps before the player's
      // eyes.
      if (!hasPassed(sprite, this.group_sea)) return;
      // From a place in the view to a place on the sea: with the sea at -1700, 750 becomes 2450,
      // just beyond the right edge.
      sprite.x = x - this.group_sea.x;
      ImageEffect.runAction(sprite);
    };
    bringBack(anyOf(this.rays), this.width);
    bringBack(anyOf(this.bubbles), 1.5 * this.width);
    if (this.rollState !== ShipState.Sailing) return;
    if (!this.img_cloud.visible || hasPassed(this.img_cloud, this.group_cloud)) {
      // The sea may have been set back to 0 since the sky last moved, and the cloud's place is
      // reckoned from its layer.
      this.moveSky();
      Object.assign(this.img_cloud, { visible: true, alpha: 1, x: this.width - this.group_cloud.x });
    }
    // About one chance in ten at each Sailing step, and not before the last flock is gone.
    if (this.gullsHavePassed && Math.random() > 0.9) this.launchSeagulls();
  }

  private get gullsHavePassed(): boolean {
    // A hidden gull counts as gone, so a flock of three does not wait for the four that stayed
    // behind.
    return this.gulls.every((gull) => !gull.visible || hasPassed(gull, this.group_seagulls));
  }

  private launchSeagulls(): void {
    const layer = this.group_seagulls;
    const count = between(3, GULLS);
    layer.visible = true;
    // The cry grows with the flock: 3 of 7 gulls give a volume of about 0.43.
    lumo.Sound.loadSound('BmSeagulls', true, 0, 1, () => lumo.Sound.setVolume('BmSeagulls', count / GULLS));
    this.gulls.forEach((gull, index) => {
      // Scattered 10 to 300 pixels beyond the right edge, so they come into view one after
      // another.
      gull.x = this.width - layer.x + between(10, 300);
      gull.y = Math.random() * layer.height;
      if (index < count) ImageEffect.runAction(gull);
      gull.visible = index < count;
    });
  }

  // ── Spray and wake ─────────────────────────────────────────────────────────────────────────────────────────────

  private startShipEffects(fadesIn: boolean): void {
    if (!this.shipEffects.length) {
      const names = ['Eff_BM_Strike_Spray', 'Eff_BM_Stern'];
      this.shipEffects = names.map((name) => this.addSprite(name, this.group_shipEff, { below: true }));
      // The boat may have been chosen before these existed, when placeShipEffects had nothing to
      // place.
      this.placeShipEffects();
    }
    for (const sprite of this.shipEffects) ImageEffect.runAction(sprite);
    // A fade-out from stopShipEffects may still be running and would pull against the new alpha.
    Tween.removeTweens(this.group_shipEff);
    this.group_shipEff.alpha = fadesIn ? 0 : 1;
    if (fadesIn) this.tween(this.group_shipEff).to({ alpha: 1 }, 1000);
  }

  private placeShipEffects(): void {
    const { spray, wake } = SHIPS[this.shipType];
    // The order is that of the names in startShipEffects: spray first, then wake.
    this.shipEffects.forEach((sprite, index) => {
      const { x, y, scale } = index ? wake : spray;
      Object.assign(sprite, { x, y, scaleX: scale, scaleY: scale });
    });
  }

  private stopShipEffects(): void {
    for (const sprite of this.shipEffects) ImageEffect.stopAction(sprite);
    this.tween(this.group_shipEff).to({ alpha: 0 }, 500);
  }

  /** A sound may arrive after the scene has moved on, or gone. */
  private loop(names: readonly string[], volume: number, isWanted: () => boolean): void {
    const { Sound } = lumo;
    for (const name of names) {
      Sound.loadSound(name, false, 0, 0, () => {
        // The isPlay test matters at sea, where each Sailing step asks for the same sounds again.
        if (!this.stage || !isWanted() || Sound.isPlay(name)) return;
        Sound.play(name, 0, 0);
        Sound.setVolume(name, volume);
      });
    }
  }
}

/**
 * True once the right edge reaches the left side of the view. A harbour tile at 0 is 762 wide, so
 * with the sea at -761 it has one pixel to go.
 */
const hasPassed = (thing: DisplayObject, layer: DisplayObject): boolean => layer.x + thing.x + thing.width <= 0;

function play(names: readonly string[]): void {
  for (const name of names) lumo.Sound.loadSound(name, true);
}

function stop(names: readonly string[]): void {
  for (const name of names) lumo.Sound.stop(name);
}
