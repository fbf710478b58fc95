import { colours } from '../../src/ui/skins/look.ts';

/** A colour of the client's as SVG has it. */
export const css = (colour: number): string => `#${colour.toString(16).padStart(6, '0')}`;

/** The house colours. Every recipe mixes from these, so that one change here repaints the game. */
export const palette = {
  frame: css(colours.frame),
  head: '#3279ab',
  edge: css(colours.edge),
  field: '#f1f8fb',
  inset: '#d9eef8',
  card: '#ffffff',
  line: '#b9d8e8',
  text: css(colours.text),
  plate: '#1f4b73',
  tabOff: '#1b466a',
  yellow: '#ffc53d',
  yellowText: css(colours.onYellow),
  blue: '#3aa0e8',
  green: '#4cc38a',
  red: '#f0647a',
  violet: '#9a7be0',
  orange: '#f59a45',
  grey: '#a9b6bf',
  dot: '#f0425c',
  track: '#d6dfea',
  grass: '#8fd062',
} as const;

/** What staff of each talent are shown on, from none to the highest; their names are written in the same. */
export const talents = ['#a9b6bf', '#35b8d6', palette.green, '#cf6be0', palette.yellow, palette.red] as const;

/** Lighter for a factor above 1, darker below 1. */
export function shade(colour: string, factor: number): string {
  const channels = [1, 3, 5].map((at) => parseInt(colour.slice(at, at + 2), 16));
  const moved = channels.map((c) => (factor > 1 ? c + (255 - c) * (factor - 1) : c * factor));
  return (
    '#' +
    moved
      .map((c) =>
        Math.max(0, Math.min(255, Math.round(c)))
          .toString(16)
          .padStart(2, '0'),
      )
      .join('')
  );
}

/** The colour a part of the way from one to another. */
export function mix(from: string, to: string, part: number): string {
  const at = (colour: string, i: number) => parseInt(colour.slice(1 + i * 2, 3 + i * 2), 16);
  return (
    '#' +
    [0, 1, 2]
      .map((i) =>
        Math.round(at(from, i) + (at(to, i) - at(from, i)) * part)
          .toString(16)
          .padStart(2, '0'),
      )
      .join('')
  );
}
