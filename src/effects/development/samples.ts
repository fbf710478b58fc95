/*
 * Opens both development scenes with a success and a failure, the research through the effect
 * manager and the composite through the notifier.
 */
import type { Samples } from '../../../tests/tour/sample.ts';
import { IEffectType } from '../../anim/celebration/IEffectType.ts';
import { lumo } from '../../lumo.ts';

/**
 * Returns a function, so nothing starts while the samples table is being built.
 */
const research = (is_success: boolean) => () =>
  lumo.EffectManager.startupEffect(IEffectType.DevelopmentResearch, { item_id: 204, is_success, building_type: 2002 });
const compose = (success: boolean) => () => lumo.EffectsNotify.getInstance().StartEffectComposite(200, success, 2002);

export const samples: Samples = {
  EffectResearch: { open: research(true), moment: 2700 },
  'EffectResearch.failed': { open: research(false), moment: 2700 },
  EffectDevelopComposite: { open: compose(true), moment: 2500 },
  'EffectDevelopComposite.pieces': { open: compose(true), moment: 1000 },
  'EffectDevelopComposite.failed': { open: compose(false), moment: 2500 },
};
