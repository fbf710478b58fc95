import { skin } from '../../engine/skin/skin.ts';
import { colours } from '../../ui/skins/look.ts';
import type { FamousBanquetDanceResultView } from '../FamousBanquetDanceResultView.ts';

/** What was gained, line by line, under a picture of the dance. */
export const FamousBanquetDanceResultSkin = skin<FamousBanquetDanceResultView>(
  ({ Popup, Icon, Stat, Actions, ComButton }, { text }) => (
    <Popup>
      <Icon part="img_dance_type" size={180} />
      <Stat part="lbl_atmosphere" icon="FB_Atmosphere_png" caption={text(725303)} textColor={colours.met} />
      <Stat part="lbl_combo" icon="FCommon_ThumbIcon_png" caption={text('danceCombo')} textColor={colours.met} />
      <Stat part="lbl_social_point" icon="FB_SocialPoint_png" caption={text(725304)} textColor={colours.met} />
      <Actions>
        <ComButton part="m_pBtn" currentState="Yellow" />
      </Actions>
    </Popup>
  ),
);
