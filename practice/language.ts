import type { IncomingMessage } from 'node:http';
import type { Language } from './kit/texts.ts';

// No message of the game says which language its player reads, so the page leaves word in a cookie.

/**
 * For the page's settings: the language that was chosen in the game, or else the browser's. A choice made while the page
 * stands is told with the next touch.
 */
export const PAGE_LANGUAGE = `const tellLanguage = () => {
  try {
    const stored = localStorage.getItem('LanguageType');
    const language = (stored ? stored === '3' : !/^zh\\b/i.test(navigator.language)) ? 'En' : 'Cn';
    document.cookie = 'lumo_language=' + language + '; Path=/; SameSite=Lax; Max-Age=31536000';
  } catch {
    // Without storage the server goes by what the browser asks for.
  }
};
tellLanguage();
addEventListener('pointerdown', tellLanguage, true);
`;

export function languageOf({ headers }: IncomingMessage): Language {
  const told = /(?:^|; )lumo_language=(Cn|En)(?:;|$)/.exec(headers.cookie ?? '')?.[1];
  return (told as Language | undefined) ?? (/^(zh\b|\*|$)/i.test(headers['accept-language'] ?? '') ? 'Cn' : 'En');
}
