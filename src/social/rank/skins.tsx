/*
 * Lays out the ranking page and its two kinds of row. Both rows are built on Standing, which holds
 * the rank, the name line, the first pair of words and the arrow; a row skin adds only its face
 * and what stands below the words. The part names are the fields through which the view classes
 * reach the pieces, so a name has to change on both sides at once.
 */
import { piece, skin, type Children } from '../../engine/skin/skin.ts';
import { colours, fill, onPlate } from '../../ui/skins/look.ts';
import type { RankBase } from './RankBase.ts';
import type { RankRowItem } from './RankRowItem.ts';
import type { RankShopItem } from './RankShop.ts';

/**
 * The plate with the own place lies in the same group as the podium, at its upper right, and is
 * itself the part that is tapped to reach the own row. The box hands its list, scroller and line
 * of words to the view under the names given in parts.
 */
export const RankBaseSkin = skin<RankBase>(({ Page, ListBox, Podium, Group, Image, Rich, Small }) => (
  <Page gap={8}>
    <Group part="headGroup">
      <Podium part="podium" />
      <Group part="rank_label" right={8} y={6} width={184} height={82}>
        <Image source="FRank_Board_png" {...fill} />
        <Rich
          part="rank_richLab"
          size={22}
          bold
          textColor={colours.white}
          lineSpacing={0}
          textAlign="center"
          left={12}
          right={12}
          verticalCenter={-2}
        />
      </Group>
    </Group>
    <ListBox
      part="box"
      parts={{ list: 'contentGroup', scroller: 'scroller', line: 'NoticeLabel' }}
      emptyPicture="FCat_Cup_png"
    />
    <Small part="refreshTime_label" textAlign="center" minHeight={34} verticalAlign="middle" />
  </Page>
));

/** Plate, place and words of a row; `face` stands before the words, and what it holds below them. */
const Standing = piece<{ face: Children; children?: Children }, RankRowItem>(
  ({ face, children }, { ListRow, Group, Image, Label, Column, Row, Heading, Body }) => (
    <ListRow well height={154} gap={14} parts={{ plate: 'itemBg' }}>
      <Group width={96} height={96}>
        <Image part="rankIcon" {...fill} />
        <Label part="rankNum" size={30} bold {...onPlate(18)} fit="shrink" />
      </Group>
      {face}
      <Column grow gap={6}>
        <Heading part="itemLv" size={27} fit="shrink" />
        <Row gap={8}>
          <Body part="itemPrefix" textColor={colours.soft} fit="shrink" />
          <Heading part="itemPostFix" size={24} textColor={colours.gold} fit="shrink" grow />
        </Row>
        {children}
      </Column>
      <Image part="changeArrow" width={32} height={32} />
    </ListRow>
  ),
);

/**
 * The detail line starts hidden, so a row that wants it has to fill it and make it visible.
 */
export const RankItemSkin = skin<RankRowItem>(({ RoleHead, Body }) => (
  <Standing face={<RoleHead part="roleHead" scaleX={0.85} scaleY={0.85} />}>
    <Body part="itemDetail" textColor={colours.soft} fit="shrink" visible={false} />
  </Standing>
));

/**
 * The building's picture is inset by 6 on each side of the 112 frame, which leaves it 100 by 100.
 * The second pair of words is filled by RankShopItem with the owner.
 */
export const RankShopItemSkin = skin<RankShopItem>(({ Group, Image, Row, Body }) => (
  <Standing
    face={
      <Group width={112} height={112}>
        <Image source="FCommon_IconBg186_png" {...fill} />
        <Image part="buildingIcon" left={6} right={6} top={6} bottom={6} />
      </Group>
    }
  >
    <Row gap={8}>
      <Body part="itemPrefix2" textColor={colours.soft} fit="shrink" />
      <Body part="itemPostFix2" fit="shrink" grow />
    </Row>
  </Standing>
));
