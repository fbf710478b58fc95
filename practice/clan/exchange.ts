import { speedUpPrice } from '../../src/clan/economy/formulas.ts';
import { addsToRole, corner, type Player } from '../kit/index.ts';
import { clanSetting } from './clans.ts';

/** What a company's last exchange of contribution for silver yielded. */
export const lastExchange = corner('last-exchange', () => ({ silver: 0 }));

addsToRole((player) => ({ role_detail: { last_silver_num: lastExchange(player).silver } }));

export const exchangeSpeedUpPrice = (player: Player, secondsLeft: number): number =>
  secondsLeft && speedUpPrice(lastExchange(player).silver, secondsLeft, clanSetting('Silver_Exchange_CD_Coefficient'));
