import { expect, test } from 'vitest';
import { bent } from './people/bent.ts';
import { otherSide } from './paint/halves.ts';
import { circle, group, path } from './paint/svg.ts';

const aside = (drawing: string): string => bent(drawing, (x, y) => [x + 100, y]);

test.each([
  ['steps of all kinds', path('M10 10h5v5l-5 -2q1 1 2 2z', 'red'), 'M110 10L115 10L115 15L110 13Q111 14 112 15Z'],
  ['several steps after one letter', path('M0 0 L10 0 20 5', 'red'), 'M100 0L110 0L120 5'],
  ['what stands in groups', group(group(path('M1 2L3 4', 'red'), 'scale(2)'), 'translate(10 0)'), 'M112 4L116 8'],
  ['a mirror image', otherSide(path('M10 0L20 0', 'red')), 'M450 0L440 0'],
  ['what follows an empty group', group('', 'translate(50 0)') + path('M1 1L2 2', 'red'), 'M101 1L102 2'],
])('bends %s', (_, drawing, expected) => {
  expect(aside(drawing)).toContain(`d="${expected}"`);
});

test('a round thing may lose its form, and keeps its colour and the width of its edge', () => {
  const drawing = group(circle(10, 10, 5, 'red', { 'stroke-width': 2 }), 'scale(3)');
  expect(bent(drawing, (x, y) => [2 * x, y])).toMatch(/<path d="M30 30C.*Z" fill="red" stroke-width="6"\/>/);
});
