// The hours at which team matches are played. The practice server reads the same rows.
const DAY = 86400;

interface Round {
  start: number;
  end: number;
}

/** The rounds of the day on which `at` lies, in seconds: "12:00:00*12:30:00|20:00:00*20:30:00". */
function roundsOf(written: string, at: number): Round[] {
  const timeOf = (time: string): number => {
    const [hours, minutes = 0, seconds = 0] = time.split(':').map(Number);
    return new Date(at * 1000).setHours(hours, minutes, seconds, 0) / 1000;
  };
  return written
    .split('|')
    .filter(Boolean)
    .map((round) => {
      const [start, end] = round.split('*').map(timeOf);
      return { start, end };
    });
}

/** When the round ends that is being played; -1 between rounds. Its last second belongs to it. */
export const currentRoundEnd = (written: string, now: number): number =>
  roundsOf(written, now).find(({ start, end }) => start <= now && now <= end)?.end ?? -1;

/** When the next round begins, tomorrow's first if need be. */
export function nextRoundStart(written: string, now: number): number {
  const rounds = roundsOf(written, now);
  return rounds.find(({ start }) => start >= now)?.start ?? (rounds[0] ? rounds[0].start + DAY : -1);
}
