/*
 * Lays out the research bench, the cards of its building strip and its piece slots. The part names
 * tie elements to the fields of the panel and item classes, which fill them with text, pictures
 * and visibility. Elements in a Group lie over one another in the order written, so backgrounds
 * come first. The constants at the top keep the research and composing consoles alike.
 */
import { skin } from '../../engine/skin/skin.ts';
import { colours, fill, outlined } from '../../ui/skins/look.ts';
import { CompositeItem } from './CompositeItem.ts';
import type { CompositePartItem } from './CompositePartItem.ts';
import type { DevelopmentCompositePanel } from './DevelopmentCompositePanel.ts';

const chalk = { size: 22, textColor: 0xd5ecff } as const;
const onDark = { size: 22, textColor: colours.white } as const;
const dial = { size: 22, textColor: 0xf7e08e, fit: 'shrink' } as const;
/**
 * Reaches 5 beyond its console on each side. The console is drawn over it, so only a glowing rim
 * shows, and the halo has to come first in its group.
 */
const halo = { source: 'FDevelopment_Light_png', left: -5, right: -5, top: -5, bottom: -5 } as const;
/**
 * The side margins leave 322 - 18 - 18 = 286 within a console, which is the width of the buttons
 * there. Change them together.
 */
const dials = { left: 18, right: 18, top: 12, bottom: 14, gap: 2 } as const;
/**
 * Rows of fixed height keep both consoles level. With a top of 12 and a gap of 2 they begin at 12,
 * 52 and 92.
 */
const line = { height: 38, gap: 6 } as const;

/**
 * The page has three bands: the strip, the bench and the two consoles. The piece row and grpLocked
 * overlap on the bench, at 332 and 340, so the panel must show just one of them. The seven piece
 * items have no part names, because the panel finds them by class among the children of
 * m_pPartGroup. The raise button lies over its console: it begins at 322 - 12 - 72 = 238, and the
 * hint beside it ends at 18 + 216 = 234, so a wider hint would run under it.
 */
export const DevelopmentCompositeSkin = skin<DevelopmentCompositePanel>(
  (
    { Page, CardStrip, Group, Image, Icon, Row, Column, Space, Title, Body, Label, Rich, CompositePartItem, ComButton },
    { text },
  ) => (
    <Page gap={10} room="FRoom_OfficeWalls_png">
      <Group height={178}>
        <CardStrip part="cards" rowClass={CompositeItem} width={626} height={178} arrowLift={22} horizontalCenter={0} />
      </Group>

      <Group height={456}>
        <Image source="FDevelopment_Bench_png" {...fill} />
        <Group part="pictureBox" x={178} y={214} scaleX={0.8} scaleY={0.8} />
        <Column left={350} right={26} top={24} gap={11}>
          <Title part="lblName" textColor={colours.white} maxLines={1} height={46} />
          <Rich part="richOwned" {...chalk} />
          <Rich part="richSize" {...chalk} />
          <Rich part="richReach" {...chalk} />
          <Rich part="richVisitors" {...chalk} />
        </Column>
        <Row part="m_gpBuy" left={346} top={238} gap={4} visible={false}>
          <Icon part="m_imgIcon" size={56} />
          <ComButton part="GoldResearchBtn" currentState="SYellow" text={text(721208)} />
        </Row>
        <Row part="m_pPartGroup" horizontalCenter={0} top={332} gap={3}>
          {Array.from({ length: 7 }, () => (
            <CompositePartItem />
          ))}
        </Row>
        <Group part="grpLocked" left={18} right={18} top={340} height={96}>
          <Image source="FDevelopment_Console_png" {...fill} />
          <Row left={20} right={20} verticalCenter={0}>
            <Icon source="FDevelopment_Lock_png" size={52} />
            <Body part="lblLocked" textColor={colours.white} grow />
            <Label
              part="linkUpgrade"
              text={text('development.upgrade')}
              size={24}
              bold
              underline
              textColor={0x57ee43}
              height={72}
              verticalAlign="middle"
              touchEnabled
            />
          </Row>
        </Group>
      </Group>

      <Row grow gap={14} verticalAlign="justify" paddingBottom={10}>
        <Group width={322}>
          <Image part="researchLight" {...halo} />
          <Image source="FDevelopment_Console_png" {...fill} />
          <Column {...dials}>
            <Row {...line}>
              <Label text={text('development.chance')} {...dial} />
              <Label part="lblResearchRate" {...onDark} />
            </Row>
            <Row {...line}>
              <Label text={text('development.uses')} {...dial} />
              <Label part="lblUses" {...onDark} />
            </Row>
            <Row {...line}>
              <Rich part="richResearchCost" {...onDark} grow />
            </Row>
            <Space />
            <ComButton part="SilverResearchBtn" currentState="SYellow" width={286} height={62} text={text(721206)} />
          </Column>
        </Group>
        <Group width={322}>
          <Image part="composeLight" {...halo} />
          <Image source="FDevelopment_Console_png" {...fill} />
          <Column {...dials}>
            <Row {...line}>
              <Rich part="richRate" {...onDark} grow />
            </Row>
            <Row {...line}>
              <Label
                text={text('development.raiseHint')}
                {...onDark}
                size={20}
                textColor={0xa9cde6}
                fit="shrink"
                width={216}
              />
            </Row>
            <Row {...line}>
              <Rich part="richComposeCost" {...onDark} grow />
            </Row>
            <Space />
            <ComButton part="ComposBtn" currentState="SBlue" width={286} height={62} text={text(721279)} />
          </Column>
          <Group part="PackageBtn" width={72} height={72} right={12} top={16}>
            <Image source="FDevelopment_Raise_png" {...fill} />
          </Group>
        </Group>
      </Row>
    </Page>
  ),
);

/**
 * The card is 178 high, like the strip that holds it, so change both together. The name begins at
 * 92 while the picture reaches down to 102, and it stays readable because it is drawn later. The
 * progress bar and lblLock both sit at the lower edge and would cover each other if shown
 * together.
 */
export const CompositeItemSkin = skin<CompositeItem>(({ Group, Image, Icon, Label, YProgressBar }) => (
  <Group width={149} height={178}>
    <Image part="imgBg" {...fill} />
    <Image part="imgIcon" width={91} height={104} horizontalCenter={0} top={-2} />
    <Icon part="imgLock" source="FDevelopment_Lock_png" size={34} right={10} top={10} />
    <Label
      part="lblName"
      size={20}
      bold
      top={92}
      height={48}
      lineSpacing={0}
      verticalAlign="middle"
      textAlign="center"
      left={8}
      right={8}
    />
    <YProgressBar part="progress" width={121} x={14} bottom={11} />
    <Label
      part="lblLock"
      size={20}
      textColor={colours.soft}
      textAlign="center"
      fit="shrink"
      left={8}
      right={8}
      bottom={13}
    />
  </Group>
));

/**
 * Seven of these with gaps of 3 take 7 * 86 + 6 * 3 = 620, which limits how wide a slot can become
 * on the bench. The count plate begins at 82 and covers the last 4 of the socket, so it has to
 * come after it. In the state missing, the icon fades to 0.55 and the plate changes its picture,
 * while the socket stays the same. PartName lies on the plate and shrinks to fit.
 */
export const CompositePartItemSkin = skin<CompositePartItem>(({ Group, Image, ItemIcon, Label }) => (
  <Group width={86} height={112}>
    <Image source="FDevelopment_Socket_png" width={86} height={86} />
    <ItemIcon part="m_pItemIcon" x={2} y={2} scaleX={0.63} scaleY={0.63} states={{ missing: { alpha: 0.55 } }} />
    <Image
      source="FDevelopment_Count_png"
      left={16}
      right={16}
      top={82}
      height={28}
      states={{ missing: { source: 'FDevelopment_None_png' } }}
    />
    <Label
      part="PartName"
      {...outlined}
      stroke={0}
      size={20}
      textAlign="center"
      verticalAlign="middle"
      fit="shrink"
      left={18}
      right={18}
      top={82}
      height={27}
    />
  </Group>
));
