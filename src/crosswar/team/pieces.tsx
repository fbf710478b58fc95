import { type Bound, type Children, piece } from '../../engine/skin/skin.ts';
import type { CCImage } from '../../ui/controls/CCImage.ts';
import { fill } from '../../ui/skins/look.ts';

/** The night sky over a page, with a picture and its words. */
export const WarStrip = piece<{ picture: Bound<string>; children?: Children }, object>(
  ({ picture, children }, { Group, Image, Row, Icon, Column }) => (
    <Group height={120}>
      <Image source="FCrossWar_Strip_png" {...fill} />
      <Row left={20} right={20} verticalCenter={0} gap={18}>
        <Icon source={picture} size={84} />
        <Column grow gap={4} children={children} />
      </Row>
    </Group>
  ),
);

/** A team over the words of its page. */
export const TeamHead = piece<{ children?: Children }, object>(({ children }, { Group, Image, Row }) => (
  <Group height={262}>
    <Image source="FCrossWar_Team_png" />
    <Image source="FCrossWar_Night_png" left={0} right={0} bottom={0} height={76} />
    <Row left={24} right={24} bottom={10} height={60} children={children} />
  </Group>
));

/** A head in its frame, for a row that loads the picture itself. */
export const WarPortrait = piece<{ part: string; size?: number }, Record<string, CCImage>>(
  ({ part, size = 96 }, { Group, Image, CCImage }) => (
    <Group width={size} height={size}>
      <Image source="FCommon_HeadBg_png" {...fill} />
      <CCImage part={part} left={6} right={6} top={5} bottom={7} />
    </Group>
  ),
);
