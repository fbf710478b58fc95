/*
 * Lays out the card that `UpgradeCard` fills and sets in motion. A full-size backing carries the
 * scenery, and the main group over it holds the icon, the ribbon, the title and the lines. The
 * class reaches them by part name, so a part and its field have to be renamed together.
 */
import { skin } from '../../engine/skin/skin.ts';
import { colours, fill } from '../../ui/skins/look.ts';
import { around, MIDDLE, scenePicture, triumphant } from '../sceneLook.ts';
import { backdrop } from '../scenery.tsx';
import type { UpgradeCard } from './UpgradeCard.ts';

/**
 * The number makes both the part names and the heights: 760 + 84 × line puts the lines at 844, 928
 * and 1012.
 */
const LINES = [1, 2, 3] as const;

/**
 * `showCard` takes up as many lines as there are gains, and the rest stay hidden as they start.
 * The added figure has a group to itself because `showCard` puts the burst into the figure's
 * parent.
 */
export const EffectShopUpgradeSkin = skin<UpgradeCard<unknown>>(
  ({ Backcloth, Group, Box, Image, Label, Row, Heading }) => (
    <Group width={750}>
      <Backcloth part="m_pBg" {...fill}>
        <Box color={0x1a2f8a} {...fill} />
        <Image part="scenery" {...backdrop} />
      </Backcloth>
      <Group part="m_pMainGroup" {...scenePicture}>
        <Group part="m_pIconBg" {...around(MIDDLE, 430, 434, 434)}>
          <Group part="iconEffectGroup" {...fill} />
          <Image part="plate" source="FUpgradeCard_Plate_png" {...fill} />
          <Image part="m_pIcon" left={45} right={45} top={36} bottom={53} />
          <Group part="groupPanelShop" {...fill} />
        </Group>
        <Image part="m_pTitle" source="FUpgradeCard_Ribbon_png" {...around(MIDDLE, 714, 700, 152)} />
        <Group part="m_pTitleName" {...around(MIDDLE, 700, 520, 100)} visible={false}>
          <Label part="successText" {...triumphant} size={66} {...fill} />
        </Group>
        {LINES.map((line) => (
          <Group part={`FeatureText${line}Group`} {...around(MIDDLE, 760 + 84 * line, 560, 70)} visible={false}>
            <Image source="FUpgradeCard_Line_png" {...fill} />
            <Row left={28} right={20} top={0} bottom={0}>
              <Heading part={`FeatureText${line}`} textColor={colours.title} fit="shrink" grow />
              <Heading part={`FeatureBaseText${line}`} size={30} textColor={colours.white} />
              <Group width={130} height={60}>
                <Heading
                  part={`FeatureAddText${line}`}
                  size={32}
                  textColor={0x7ff0a6}
                  verticalAlign="middle"
                  fit="shrink"
                  {...fill}
                />
              </Group>
            </Row>
          </Group>
        ))}
      </Group>
    </Group>
  ),
);
