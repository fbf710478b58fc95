import bold from './lumoFont-bold.woff2';
import plain from './lumoFont.woff2';

/** Milliseconds that the game waits for its letters once all else is there. */
const PATIENCE = 1000;

/**
 * Brings the game's own letters, which the page has asked for beside the program. Nothing is measured before they are
 * there or given up; those that come later stay away, since texts already stand in the device's.
 */
export async function loadLumoFont(): Promise<void> {
  const faces = [
    new FontFace('lumoFont', `url(${plain})`),
    new FontFace('lumoFont', `url(${bold})`, { weight: 'bold' }),
  ];
  const late = new Promise<never>((_, reject) => setTimeout(reject, PATIENCE, new Error('the letters are late')));
  try {
    for (const face of await Promise.race([Promise.all(faces.map((face) => face.load())), late]))
      document.fonts.add(face);
  } catch (error) {
    console.warn('The game is set in the letters of this device.', error);
  }
}
