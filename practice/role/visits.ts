import { companySetting } from '../company/holders.ts';
import { addsToRole, corner, daily, type Player } from '../kit/index.ts';

declare module '../kit/happenings.ts' {
  interface Happenings {
    /** The player has gone to see the company of this id. */
    dreamVisit: { host: number };
  }
}

export const visiting = corner('visiting', () => ({
  /** What this company's guests read; empty for the usual words. */
  greetings: '',
  waitUntil: 0,
  /** The company that was visited last. */
  host: 0,
  /** The clouds in which its owner travels and its guests arrive. */
  effect: 0,
}));

/** The hosts whose prestige was taken today. */
export const rewardedVisits = daily('rewarded-visits', () => ({ hosts: [] as number[] }));

export const prestigeOfVisit = ({ role }: Player): number => Math.max(1, role.vip_level) * role.company_level;

export function hasPrestigeFor(player: Player, host: number): boolean {
  const { hosts } = rewardedVisits(player);
  return !hosts.includes(host) && hosts.length < companySetting('Visit_Add_Prestige_Times');
}

addsToRole((player) => ({
  special_effects: visiting(player).effect,
  role_detail: {
    dream_visit_cd: visiting(player).waitUntil,
    dream_prestige_count: rewardedVisits(player).hosts.length,
  },
}));
