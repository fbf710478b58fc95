import { joinSchema } from '../data/schema/join.ts';
import { builtInTexts, ownWords } from '../data/texts/builtInTexts.ts';

/** What ships with the client beside its pictures: the message schema, and its own texts in both languages. */
export function dataFiles(): { group: string; key: string; url: string; text: string }[] {
  return [
    { group: 'proto', key: 'game_proto', url: 'data/game.proto', text: joinSchema() },
    ...(['Cn', 'En'] as const).flatMap((language) => [
      {
        group: 'LanguageCn',
        key: `Language${language}_txt`,
        url: `data/Language${language}.txt`,
        text: JSON.stringify(builtInTexts(language)),
      },
      {
        group: `Words${language}`,
        key: `Words${language}_txt`,
        url: `data/Words${language}.txt`,
        text: JSON.stringify(ownWords(language)),
      },
    ]),
  ];
}
