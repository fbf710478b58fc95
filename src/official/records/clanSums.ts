import type { OfficialVote } from '../../net/messages.ts';

export enum RecordKind {
  /** In an impeachment or a referendum. */
  Votes = 1,
  /** Of the player's own candidacy. */
  Backers = 2,
}

/** A vote as it is recorded. A backer's record has neither. */
export const [AGAINST, IN_FAVOUR] = [0, 1];

export type VoteRow = Pick<OfficialVote, 'nick' | 'num' | 'time' | 'clan_id'> &
  Partial<{ type: number; rid: number; vote_yes: number; vote_no: number }>;

/** `nick` is the clan's name, and `type` the kind of the records. */
export type ClanSum = VoteRow & { vote_yes: number; vote_no: number };

/** The largest first. A clan's time is that of its first record. */
export function clanSums(records: readonly OfficialVote[], kind: RecordKind): ClanSum[] {
  const sums = new Map<number, ClanSum>();
  for (const { clan_id, clan_name, type, num, time } of records) {
    if (!clan_id) continue;
    const sum = sums.get(clan_id) ?? { clan_id, nick: clan_name, type: kind, time, vote_yes: 0, vote_no: 0, num: 0 };
    sum[kind === RecordKind.Backers || type === IN_FAVOUR ? 'vote_yes' : 'vote_no'] += num;
    sum.num += num;
    sums.set(clan_id, sum);
  }
  return [...sums.values()].sort((a, b) => b.num - a.num || a.clan_id - b.clan_id);
}
