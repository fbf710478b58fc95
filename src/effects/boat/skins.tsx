/*
 * Sets the upgrade card over the bay scenery, with the icon's plate, the ribbon and the panel of
 * gains in the picture area. The title's name and the panel start out hidden, and
 * `BlackMarketUpgrade` fades the panel in. No height is given to the panel; its rows are held 20
 * from the top and 24 from the bottom.
 */
import { skin } from '../../engine/skin/skin.ts';
import { fill } from '../../ui/skins/look.ts';
import { around, MIDDLE, scenePicture, triumphant } from '../sceneLook.ts';
import { Scenery } from '../scenery.tsx';
import type { BlackMarketUpgrade } from './BlackMarketUpgrade.ts';

export const BlackMarketUpgradeSkin = skin<BlackMarketUpgrade>(({ Group, Image, Label }) => (
  <Group width={750}>
    <Group part="m_pBg" {...fill}>
      <Scenery place="bay" />
    </Group>
    <Group part="m_pMainGroup" {...scenePicture}>
      <Group part="m_pIconBg" {...around(MIDDLE, 440, 520, 300)}>
        <Group part="iconEffectGroup" {...fill} />
        <Image part="m_pIcon" horizontalCenter={0} verticalCenter={0} />
      </Group>
      <Image part="m_pTitle" source="FUpgradeCard_Ribbon_png" {...around(MIDDLE, 706, 600, 130)} />
      <Group part="m_pTitleName" {...around(MIDDLE, 694, 440, 90)} visible={false}>
        <Label part="successText" {...triumphant} size={56} {...fill} />
      </Group>
      <Group part="FeatureTextGroup" width={690} horizontalCenter={0} y={796} visible={false}>
        <Image source="FBlackMarket_Gains_png" {...fill} />
        <Group part="FeatureTextLayout" horizontalCenter={0} top={20} bottom={24} />
      </Group>
    </Group>
  </Group>
));
