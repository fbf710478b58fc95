/*
 * Lays out the treasury page and its preview popup. The panel classes reach the parts by the names
 * given here, so a part and its field have to be renamed together. Option and Side are pieces of
 * the page's skin: three Options make up the row of draws at the bottom, and two Sides the buttons
 * at the right.
 */
import { piece, skin } from '../../../../engine/skin/skin.ts';
import { colours, fill, outlined } from '../../../../ui/skins/look.ts';
import { onPoster } from '../../../hub/pieces.tsx';
import type { TreasuryPanel } from './TreasuryPanel.ts';
import { TreasuryPreviewItem } from './TreasuryPreviewItem.ts';
import type { TreasuryPreviewPanel } from './TreasuryPreviewPanel.ts';

/**
 * Half this width, 160, is the box's anchor, so x 345 puts its middle on the middle of the 690
 * wide page.
 */
const CHEST = { width: 320, height: 294 };
/**
 * Goes into the names of parts and pictures alike: 'Five' makes m_gpFiveTimes, m_lblFive,
 * m_lblFiveInfo1 and FChest_Five_png.
 */
type Count = 'One' | 'Five' | 'Ten';

/**
 * Three of these at 208 with two gaps of 15 take 654, exactly what the row has: 690 less 18 at
 * each side. Only the coin of 'One' is a named part, so it is the one the panel can reach.
 */
const Option = piece<{ count: Count; look: string }, TreasuryPanel>(
  ({ count, look }, { Group, Image, Column, Row, Rich, Label, Icon }) => {
    const line = { bold: true, textColor: colours.white, textAlign: 'center' } as const;
    return (
      <Group part={`m_gp${count}Times`} width={208} height={240} touchEnabled>
        <Image source="FChest_Plate_png" {...fill} />
        <Column left={10} right={10} top={16} gap={8}>
          <Icon source={`FChest_${count}_png`} size={76} />
          <Rich part={`m_lbl${count}Info2`} {...line} size={24} />
          <Rich part={`m_lbl${count}Info1`} {...line} size={20} />
        </Column>
        <Group left={14} right={14} bottom={14} height={58}>
          <Image source={look} {...fill} />
          <Row gap={6} horizontalAlign="center" left={6} right={6} verticalCenter={-2}>
            {count === 'One' ? (
              <Image part="m_imgOneGold" source="FCommon_Gold_png" width={32} height={32} />
            ) : (
              <Image source="FCommon_Gold_png" width={32} height={32} />
            )}
            <Label part={`m_lbl${count}`} bold size={23} textColor={colours.onYellow} />
          </Row>
        </Group>
      </Group>
    );
  },
);

/**
 * The caller gives the height on the page: with y 16 and 136, the two buttons of 110 stand 10
 * apart.
 */
const Side = piece<{ part: 'm_gpPreview' | 'm_gpRecord'; icon: string; title: number; y: number }, TreasuryPanel>(
  ({ part, icon, title, y }, { Group, Image, Label }, { text }) => (
    <Group part={part} width={104} height={110} right={14} y={y} touchEnabled>
      <Image source={icon} width={80} height={80} x={12} />
      <Label text={text(title)} {...outlined} size={20} left={0} right={0} bottom={0} textAlign="center" fit="shrink" />
    </Group>
  ),
);

/**
 * The key begins with alpha 0, so it is there but unseen until its alpha is raised. Its anchor
 * lies 10 from its right end, so a turn swings the long left part around that point.
 */
export const TreasuryPanelSkin = skin<TreasuryPanel>(({ Group, Image, Column, Label, Small, Row }, { text }) => (
  <Group width={690} height={900}>
    <Image source="FChest_Ground_png" {...fill} />
    <Column left={24} top={16} width={440} gap={4}>
      <Label text={text(716501)} {...onPoster} size={38} />
      <Small part="m_lblOpenTime" {...outlined} size={21} />
    </Column>
    <Side part="m_gpPreview" icon="FChest_Preview_png" title={716551} y={16} />
    <Side part="m_gpRecord" icon="FChest_Record_png" title={716541} y={136} />
    <Group part="m_gpBoxEff" {...CHEST} anchorX={CHEST.width / 2} anchorY={147} x={345} y={405} touchEnabled={false}>
      <Image part="m_imgBox" source="Treasury_CloseBox_png" {...fill} />
    </Group>
    <Image
      part="m_imgKey"
      source="Treasury_keyAll_png"
      width={130}
      height={60}
      anchorX={120}
      anchorY={30}
      x={235}
      y={440}
      alpha={0}
      touchEnabled={false}
    />
    <Row left={18} right={18} top={640} gap={15}>
      <Option count="One" look="FChest_PriceGreen_png" />
      <Option count="Five" look="FChest_Price_png" />
      <Option count="Ten" look="FChest_Price_png" />
    </Row>
  </Group>
));

/**
 * rowClass needs the class itself, which is why TreasuryPreviewItem is a real import while the
 * panels are imported as types.
 */
export const TreasuryPreviewPanelSkin = skin<TreasuryPreviewPanel>(({ Popup, Image, ListBox }) => (
  <Popup height={1080}>
    <Image source="FChest_Hoard_png" width={572} height={236} />
    <ListBox part="m_ListView" rowClass={TreasuryPreviewItem} tiles={3} />
  </Popup>
));
