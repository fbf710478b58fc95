import { colours } from '../../ui/skins/look.ts';

/** All tabs of the war's popups are as high as the page of rewards, which it shares with the team war. */
export { pageHeight } from '../team/look.ts';

/** Letters on the war's night-blue scenes. */
export const onNight = {
  title: { textColor: 0xffe28a, stroke: 4, strokeColor: 0x1b1746 },
  plain: { textColor: colours.white },
  soft: { textColor: 0xc9d2ff },
} as const;

export const centred = { textAlign: 'center' } as const;
/** One line, which gets smaller where a name is long. */
export const oneLine = { ...centred, fit: 'shrink' } as const;

export const scaled = (scale: number) => ({ scaleX: scale, scaleY: scale });

/** A label that leads somewhere, high enough for a finger. */
export const link = { underline: true, touchEnabled: true, height: 60, verticalAlign: 'middle', size: 24 } as const;
