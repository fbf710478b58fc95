import { expect, test } from 'vitest';
import { slowest } from './profile.ts';

test('what the browser and the libraries did counts for the function of ours that had called them', () => {
  const frame = (functionName: string) => ({ functionName, scriptId: '', url: '', lineNumber: 0, columnNumber: 0 });
  const tree = { '(root)': ['open', '(program)'], open: ['fill'], fill: ['libraryCall'], libraryCall: ['measureText'] };
  const names = ['(root)', '(program)', 'open', 'fill', 'libraryCall', 'measureText'];
  const nodes = names.map((name, id) => ({
    id,
    callFrame: frame(name),
    children: ((tree as Record<string, string[]>)[name] ?? []).map((child) => names.indexOf(child)),
  }));
  const looks = ['measureText', 'measureText', 'fill', 'open', '(program)', 'measureText'];
  const profile = {
    nodes,
    samples: looks.map((name) => names.indexOf(name)),
    timeDeltas: looks.map(() => 10_000),
    startTime: 0,
    endTime: 70_000,
  };
  const ours = new Set(['open', 'fill']);
  // The last look is after the slow frame.
  const told = slowest(profile, { from: 10, to: 60 }, ({ functionName: name }) => (ours.has(name) ? name : undefined));
  expect(told.map((line) => line.trim())).toEqual([
    '40.0 ms  open',
    '30.0 ms  fill',
    '10.0 ms  in none of our functions',
  ]);
});
