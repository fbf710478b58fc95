import { text } from '../core/words.ts';
import '../engine/kit/index.ts';
import { useSkinSources, type AnySkin } from '../engine/skin/skin.ts';
import type { LumoTags } from '../lumo.generated.ts';
import { classByName } from '../lumo.ts';
import './pieces/index.ts';

declare module '../engine/skin/skin.ts' {
  interface Widgets extends LumoTags {}
}

/** Only what begins with a capital is registered; some paths end in a small one ("common/messageTipSkin"). */
const capital = (name = ''): string => name.charAt(0).toUpperCase() + name.slice(1);

/**
 * Ties skins to the game. Code names a skin by a path ("app/common/UIDialogSkin"); it is registered under the path's
 * last name, or, where two folders have one of that name, under folder and name ("Common_UIDialogSkin").
 */
export function useTheme(): void {
  useSkinSources({
    texts: text,
    widgets: classByName,
    skins: (path) => {
      const [name, folder] = path
        .replace(/\.\w+$/, '')
        .split('/')
        .reverse();
      return (classByName(`${capital(folder)}_${capital(name)}`) ?? classByName(capital(name))) as AnySkin | undefined;
    },
  });
}
