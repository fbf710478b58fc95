import { skin } from '../../engine/skin/skin.ts';
import { colours, fill, popupFrame } from '../../ui/skins/look.ts';
import type { FamousBanquetDanceResultView } from '../FamousBanquetDanceResultView.ts';

/** What was gained, line by line, under a picture of the dance. */
export const FamousBanquetDanceResultSkin = skin<FamousBanquetDanceResultView>(
  ({ Group, Image, Label, ComButton, PopUpComponent }, { text }) => {
    const gain = (part: 'lbl_atmosphere' | 'lbl_combo' | 'lbl_social_point', icon: string, title: number | string) => (
      <Group height={72} left={0} right={0}>
        <Image source="FCommon_ListItemBg_png" {...fill} />
        <Image source={icon} x={16} width={48} height={48} verticalCenter={0} />
        <Label text={text(title)} size={24} left={78} width={220} verticalCenter={0} fit="shrink" />
        <Label
          part={part}
          size={28}
          bold
          textColor={colours.met}
          left={310}
          right={20}
          verticalCenter={0}
          textAlign="right"
          fit="shrink"
        />
      </Group>
    );
    return (
      <Group width={600} height={690}>
        <Image {...popupFrame} />
        <Image part="img_dance_type" width={180} height={180} horizontalCenter={0} top={108} />
        <Group layout="column" gap={8} left={36} right={36} top={304}>
          {gain('lbl_atmosphere', 'FB_Atmosphere_png', 725303)}
          {gain('lbl_combo', 'FCommon_ThumbIcon_png', 'danceCombo')}
          {gain('lbl_social_point', 'FB_SocialPoint_png', 725304)}
        </Group>
        <ComButton part="m_pBtn" currentState="Yellow" horizontalCenter={0} bottom={40} />
        <PopUpComponent left={0} right={0} top={0} />
      </Group>
    );
  },
);
