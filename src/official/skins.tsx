/*
 * Lays out a popup with a picture, one centred text and two buttons, blue to refuse and yellow to
 * agree, joined to the dialog's members by their part names.
 */
import { skin } from '../engine/skin/skin.ts';
import type { OfficialDialog } from './OfficialDialog.ts';

export const OfficialDelateDialogSkin = skin<OfficialDialog>(({ Popup, Image, Body, Actions, ComButton }) => (
  <Popup>
    <Image source="FOfficial_Race_png" />
    <Body part="ContentLabel" size={25} lineSpacing={8} textAlign="center" />
    <Actions>
      <ComButton part="RefuseBtn" currentState="Blue" />
      <ComButton part="AgreeBtn" currentState="Yellow" />
    </Actions>
  </Popup>
));
