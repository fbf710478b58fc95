/*
 * Lays out the forest festival: the activity view with its tabs, helpers and tasks, and the
 * watering view with its search and its list of orchards. Each skin is typed with the component
 * that it dresses, and the elements with a part name are those that the component can reach. The
 * two views name the row classes of their lists, while the look of a row stands in a skin of its
 * own. The positions around the tree are reckoned from TREE and ROOT, so the tree, the leaf and
 * the plant button move together when ROOT changes.
 */
import { skin } from '../../../engine/skin/skin.ts';
import { colours, fill, onPlate, outlined } from '../../../ui/skins/look.ts';
import { GoalCard, onPoster, onFoot, poster } from '../../hub/pieces.tsx';
import type { RichForestActivityView } from './RichForestActivityView.ts';
import { RichForestHelpListItem } from './RichForestHelpListItem.ts';
import { RichForestTabItem } from './RichForestTabItem.ts';
import { RichForestTaskItem } from './RichForestTaskItem.ts';
import { RichForestWaterItem } from './RichForestWaterItem.ts';
import type { RichForestWaterView } from './RichForestWaterView.ts';

/**
 * The group and the picture within it share this size. Both have their anchor at the middle of the
 * lower edge, 165 across and 360 down, so that growing or shrinking either keeps the foot of the
 * trunk in place.
 */
const TREE = { width: 330, height: 360 } as const;
/** Where the trunk meets the ground. */
const ROOT = { x: 352, y: 474 } as const;

/**
 * The layers are painted in the order written, so the ground has to come first and the progress
 * plate covers the foot of the trunk. With ROOT at 352 and 474 the tree at full size spans 187 to
 * 517 across and 114 to 474 down; the plant button spans 247 to 457 and ends at 478. The plate is
 * placed by hand, not from ROOT: 160 plus half of 384 gives 352 again, so it must be moved too if
 * ROOT.x changes. The task list fills what is left below the buttons, from 606 to 886 of the 900.
 */
export const RichForestActivityViewSkin = skin<RichForestActivityView>((tags, { text }) => {
  const { Group, Image, Label, Heading, Row, Column, Icon, List, ListBox, Meter, ComButton } = tags;
  return (
    <Group width={690} height={900}>
      <Image source="FForest_Ground_png" {...fill} />
      <Image part="img_leaf" x={ROOT.x - 170} y={ROOT.y - 46} width={340} height={80} touchEnabled={false} />
      <Group part="grown" {...TREE} x={ROOT.x} y={ROOT.y} anchorX={TREE.width / 2} anchorY={TREE.height} touchThrough>
        <Image
          part="img_tree"
          {...TREE}
          x={TREE.width / 2}
          y={TREE.height}
          anchorX={TREE.width / 2}
          anchorY={TREE.height}
        />
      </Group>
      <Group part="plantBtn" width={210} height={210} x={ROOT.x - 105} y={ROOT.y - 206}>
        <Image part="img_plantBtn" {...fill} />
        <Column left={10} right={10} bottom={22} gap={0}>
          <Label
            part="lbl_plantText"
            text={text('forest.plant')}
            {...outlined}
            stroke={4}
            size={32}
            textAlign="center"
            fit="shrink"
          />
          <Row gap={6} horizontalAlign="center">
            <Icon source="FCommon_Gold_png" size={32} />
            <Label part="lbl_plantCost" {...outlined} size={26} />
          </Row>
        </Column>
      </Group>
      <Column left={24} right={24} top={14} gap={2}>
        <Label text={text(717800)} {...onPoster} size={38} />
        <Label part="lbl_time" {...outlined} size={21} />
      </Column>
      <List part="m_pListView" rowClass={RichForestTabItem} layout="column" gap={10} virtual={false} x={14} y={112} />
      <Group x={478} y={100} width={200}>
        <Image source="FForest_Plate_png" {...fill} />
        <Column left={12} right={12} top={8} bottom={10} gap={4}>
          <Heading part="lbl_helpers" size={22} textColor={colours.white} textAlign="center" fit="shrink" />
          <List part="m_helpList" rowClass={RichForestHelpListItem} layout="column" gap={14} virtual={false} />
        </Column>
      </Group>
      <Group x={160} y={466} width={384} height={64}>
        <Image source="FForest_Plate_png" {...fill} />
        <Heading part="lbl_progress" size={22} textColor={colours.white} {...onPlate(16)} verticalCenter={-14} />
        <Meter part="growProgress" colour="green" slim bare left={16} right={16} bottom={9} height={20} />
      </Group>
      <Row left={60} right={60} y={534} gap={30} horizontalAlign="center">
        <ComButton part="fertilizeBtn" currentState="MYellow" text={text('forest.fertilize')} width={220} />
        <ComButton part="waterBtn" currentState="MBlue" text={text('forest.water')} width={220} />
      </Row>
      <ListBox part="m_taskListView" rowClass={RichForestTaskItem} left={16} right={16} top={606} bottom={14} />
    </Group>
  );
});

/**
 * The chosen and the usual look lie on top of each other, with a background and a label for each.
 * The red dot comes last, so that nothing covers it, and juts out 4 beyond the corner.
 */
export const RichForestTabItemSkin = skin<RichForestTabItem>(({ Group, Image, Label }) => {
  // Both labels take the same place and size from here, so the name does not jump when a tab is
  // chosen. A long name shrinks instead of leaving the 122 of the tab's width.
  const name = { size: 20, left: 2, right: 2, bottom: 8, textAlign: 'center', fit: 'shrink' } as const;
  return (
    <Group width={122} height={112}>
      <Image part="img_normal" source="FForest_Tab_png" {...fill} />
      <Image part="img_selected" source="FForest_TabChosen_png" {...fill} />
      <Image part="img_kind" width={68} height={74} horizontalCenter={0} y={8} />
      <Label part="lbl_normalName" {...name} bold textColor={0x3c5a33} />
      <Label part="lbl_selectName" {...name} bold textColor={colours.onYellow} />
      <Image part="redSpot" source="FCommon_RedDot_png" right={-4} top={-4} width={28} height={28} />
    </Group>
  );
});

/**
 * A long goal wraps onto further lines at its full size instead of shrinking as the names on the
 * tabs do.
 */
export const RichForestTaskItemSkin = skin<RichForestTaskItem>(({ Heading }) => (
  <GoalCard>
    <Heading part="lbl_text" size={24} textAlign="center" fit="wrap" />
  </GoalCard>
));

/**
 * The height leaves room for the two lines that a long name may take: twice 20 is 40 of the 46. A
 * shorter name stands in the middle, because the label is centred vertically.
 */
export const RichForestHelpItemSkin = skin<RichForestHelpListItem>(({ Group, Label }) => (
  <Group height={46}>
    <Label
      part="lbl_name"
      size={20}
      textColor={colours.white}
      left={0}
      right={0}
      verticalCenter={0}
      fit="auto"
      maxLines={2}
    />
  </Group>
));

/**
 * The two texts keep to the left part of the poster, from 24 to 404, and leave the rest of the
 * picture open. In the search row the field takes the width that the button's 150 and the gap of
 * 14 leave. The orchards stand two to a row; a tile is 322 wide, so a pair needs 644 besides the
 * space between them. When the list has no items, its own text and picture stand in their place.
 */
export const RichForestWaterViewSkin = skin<RichForestWaterView>((tags, { text }) => {
  const { Page, Group, Image, Column, Row, Rich, Field, ComButton, ListBox } = tags;
  return (
    <Page>
      <Group {...poster}>
        <Image source="FForest_Water_png" {...onFoot} />
        <Column left={24} width={380} verticalCenter={0} gap={10}>
          <Rich part="lbl_waterTimes" size={25} bold textColor={colours.white} />
          <Rich part="lbl_waterText" size={21} textColor={colours.white} />
        </Column>
      </Group>
      <Row gap={14}>
        <Field part="itemNameInput" maxChars={14} prompt={text('forest.search')} grow />
        <ComButton part="searchBtn" currentState="SBlue" text={text('forest.find')} width={150} />
      </Row>
      <ListBox
        part="m_itemList"
        rowClass={RichForestWaterItem}
        tiles={2}
        rowSpacing={8}
        empty={text('forest.nobody')}
        emptyPicture="FCat_Sprout_png"
      />
    </Page>
  );
});

/** An orchard's plot: a large tree, whoever owns it beside the trunk, and below them how it grows. */
export const RichForestWaterItemSkin = skin<RichForestWaterItem>(
  ({ Group, RoleHead, Column, Heading, Small, Image, ComButton }, { text }) => (
    <Group width={322} height={294}>
      <Image part="itemBg" {...fill} />
      <Image source="FForest_Plot_png" left={8} right={8} top={8} height={150} />
      <Image part="img_kind" width={134} height={147} right={22} top={8} />
      <RoleHead part="roleHead" scaleX={0.82} scaleY={0.82} left={20} top={44} />
      <Small
        part="lbl_treeType"
        bold
        stroke={5}
        strokeColor={colours.white}
        size={20}
        left={16}
        width={180}
        top={12}
        fit="shrink"
      />
      <Column left={14} right={14} top={160} gap={0}>
        <Heading part="lbl_name" size={23} textAlign="center" fit="shrink" />
        <Small part="lbl_treeGrow" size={21} textAlign="center" />
      </Column>
      <ComButton part="m_btn" currentState="SBlue" text={text(717818)} width={190} horizontalCenter={0} bottom={12} />
    </Group>
  ),
);
