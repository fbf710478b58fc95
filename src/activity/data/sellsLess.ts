import { lumo } from '../../lumo.ts';

/** On one channel there are no cards, only two of the value packs, and no largest recharge. */
export const sellsLess = (): boolean =>
  lumo.AppConfig.PLATFORM === 'jorvex' && Number(lumo.AppConfig.channel) === 10723;
