import type { Label } from '../../engine/kit/Label.ts';
import { type Part, piece } from '../../engine/skin/skin.ts';
import type { ComButton } from '../../ui/controls/ComButton.ts';
import { colours, inTheEvening } from '../../ui/skins/look.ts';

interface OfferParts {
  button: ComButton;
  chance: Label;
}

/**
 * A priced button under its chance, for the skins of one view. It keeps its room while either is hidden. On a dark page the
 * chance is in light letters.
 */
export const offerIn = <View,>({ isDark = false } = {}) =>
  piece<{ [Name in keyof OfferParts]: Part<View, OfferParts[Name]> } & { caption: string; main?: boolean }, View>(
    ({ button, chance, caption, main }, { Column, Small, ComButton }, { text }) => (
      <Column width={310} height={122} gap={4}>
        <Small
          part={chance}
          height={28}
          bold
          textColor={colours.met}
          recolour={isDark ? inTheEvening : null}
          textAlign="center"
        />
        <ComButton part={button} currentState={main ? 'Yellow' : 'Blue'} width={300} text={text(caption)} />
      </Column>
    ),
  );
