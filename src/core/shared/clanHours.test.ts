import { expect, test } from 'vitest';
import { arenaHours } from './clanHours.ts';

const at = (hours: number, minutes = 0, seconds = 0): Date => new Date(2026, 0, 5, hours, minutes, seconds);

test.for([
  [at(11, 59, 59), undefined],
  [at(12), at(13)],
  [at(12, 59, 59), at(13)],
  [at(13), undefined],
  [at(20, 30), at(21)],
  [at(22, 30), undefined],
] as const)('at %s the arena is open until %s', ([now, end]) => {
  const [isOpen, windows, until] = arenaHours('12:00:30*13:00:30|20:00*21:00|22:00*23:00', Number(now) / 1000);
  expect([isOpen, until]).toEqual([Boolean(end), end]);
  expect(windows.flat()).toEqual(['12:00', '13:00', '20:00', '21:00', '22:00', '23:00']);
});
