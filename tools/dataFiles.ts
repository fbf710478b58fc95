import { joinSchema } from '../data/schema/join.ts';
import { builtInTexts } from '../data/texts/builtInTexts.ts';

/** What ships with the client beside its pictures: the message schema, and the first texts in both languages. */
export function dataFiles(): { group: string; key: string; url: string; text: string }[] {
  return [
    { group: 'proto', key: 'game_proto', url: 'data/game.proto', text: joinSchema() },
    ...(['Cn', 'En'] as const).map((language) => ({
      group: 'LanguageCn',
      key: `Language${language}_txt`,
      url: `data/Language${language}.txt`,
      text: JSON.stringify(builtInTexts(language)),
    })),
  ];
}
