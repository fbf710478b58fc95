/*
 * Opens the privilege card effects for the tour. One sample goes the player's way, by using a card
 * from the bag, and the others start their effect directly with its data.
 */
import type { Samples } from '../../../tests/tour/sample.ts';
import { IEffectType } from '../../anim/celebration/IEffectType.ts';
import { lumo } from '../../lumo.ts';

/**
 * The row is looked up when the sample opens, not when the module loads.
 */
const make = (type: IEffectType.CardCompound | IEffectType.CardCompose, card: number) => () =>
  lumo.EffectManager.startupEffect(type, lumo.Config.PreciousCard[card]);

export const samples: Samples = {
  EffectRolePrivilegeCard: {
    like: 'tycoon',
    // Needs a usable 9045 in the bag; the exclamation mark checks nothing at run time.
    open: () => void lumo.RoleModule.usePrivilegeCard(lumo.BagData.usable(9045)!),
    moment: 2100,
  },
  'EffectRolePrivilegeCard.shown': {
    open: () => lumo.EffectManager.startupEffect(IEffectType.MainRolePrivilegeCard, { item_id: 9043, show: true }),
    moment: 1100,
  },
  EffectRoleCardCompound: { open: make(IEffectType.CardCompound, 9044), moment: 1400 },
  'EffectRoleCardCompound.cards': { open: make(IEffectType.CardCompound, 9042), moment: 400 },
  EffectRoleCardCompose: { open: make(IEffectType.CardCompose, 9043), moment: 3500 },
};
