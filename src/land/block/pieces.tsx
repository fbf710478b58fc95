import type { Label } from '../../engine/kit/Label.ts';
import { type Children, type Part, piece } from '../../engine/skin/skin.ts';
import { colours, fill } from '../../ui/skins/look.ts';
import type { LandPanel } from './LandPanel.ts';

/** Sky and skyline behind a block. It takes the height that the page has left. */
export const LandScene = piece<{ children?: Children }>(({ children }, { Group, Image }) => (
  <Group grow minHeight={380}>
    <Image source="FLand_Scene_png" {...fill} />
    {children}
  </Group>
));

/** Sunny ground for what a row is about. */
export const PlotView = piece<{ height?: number; children?: Children }>(
  ({ height = 152, children }, { Group, Image }) => (
    <Group width={200} height={height}>
      <Image source="FLand_Lawn_png" {...fill} />
      {children}
    </Group>
  ),
);

const Count = piece<{ part: Part<LandPanel, Label> }, LandPanel>(({ part }, { Heading }) => (
  <Heading part={part} textAlign="right" stroke={2} strokeColor={colours.edge} />
));

/** How many blocks the company holds, in all and on this map, and the ways to more. */
export const LandQuotas = piece<object, LandPanel>((_, { Group, Image, Row, Icon, Body }, { text }) => (
  <Row gap={10}>
    <Group part="grpCompanyCount" grow height={76}>
      <Image source="FLand_Plate_png" {...fill} />
      <Row gap={8} {...fill} left={16} right={8}>
        <Body part="lblComByName" text={text('land.companyBlocks')} textColor={colours.white} fit="shrink" grow />
        <Count part="CompanyNumCount" />
        <Icon part="BtnCompanyUp" source="FLand_More_png" size={60} />
      </Row>
    </Group>
    <Group part="grpAreaCount" grow height={76}>
      <Image source="FLand_Plate_png" {...fill} />
      <Row gap={8} {...fill} left={16} right={8}>
        <Body text={text('land.areaBlocks')} textColor={colours.white} fit="shrink" grow />
        <Count part="AreaNumCount" />
        <Icon part="BtnBlockNumUp" source="FLand_More_png" size={60} />
      </Row>
    </Group>
  </Row>
));
