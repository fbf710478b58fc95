/*
 * Lays out the sign-up page, the arena page, a row of the standings and the list of battles. Each
 * skin is typed by the class that it serves, and a `part` gives an element the name of a field
 * there: img_rank here is img_rank in PCWRankItem. Fixed words and pictures stand in the skin, and
 * the classes fill in what changes. A part must therefore be renamed on both sides at once, and so
 * must a skin that a class asks for by its name in a string.
 */
import { skin } from '../../../engine/skin/skin.ts';
import { colours, fill, fillTab, inTheEvening, outlined } from '../../../ui/skins/look.ts';
import { centred, link, oneLine, onNight, pageHeight, scaled } from '../look.ts';
import type { PCWApplyView } from './PCWApplyView.ts';
import type { PCWArenaView } from './PCWArenaView.ts';
import type { PCWAthleticRecordView } from './PCWAthleticRecordView.ts';
import type { PCWRankItem } from './PCWRankItem.ts';

/** The way to the title, by the pictures of its rules. */
const ROAD = [
  [2, 717201],
  [3, 717231],
  [4, 'soloWar.knockout'],
  [6, 717502],
] as const;

/**
 * ROAD makes the row of four steps, each pair giving the number of the picture and the key of its
 * words: [2, 717201] shows FPersonalCW_Rule2_png above text 717201. The columns are 4 × 160 = 640
 * wide without a gap, and the page leaves 690 − 24 − 24 = 642, so there is no room for a fifth
 * step or for gaps. The title and motto hang from the top and the lower column stands on the
 * bottom, so a change of pageHeight only alters the space between them.
 */
export const ApplyViewSkin = skin<PCWApplyView>(
  ({ Group, Image, Label, Column, Row, Icon, Heading, Body, Rich, ComButton }, { text }) => (
    <Group width={690} height={pageHeight}>
      <Image source="FPersonalCW_Poster_jpg" {...fillTab} />
      <Label text={text(717100)} size={66} bold {...onNight.title} {...oneLine} left={24} right={24} top={24} />
      <Heading text={text('soloWar.motto')} {...onNight.plain} {...oneLine} left={24} right={24} top={112} />
      <Column left={24} right={24} bottom={14} height={288} gap={12}>
        <Row gap={0}>
          {ROAD.map(([rule, name]) => (
            <Column width={160} gap={2}>
              <Icon source={`FPersonalCW_Rule${rule}_png`} size={72} />
              <Body text={text(name)} size={21} bold {...onNight.plain} {...oneLine} />
            </Column>
          ))}
        </Row>
        <Row horizontalAlign="center" gap={10}>
          <Icon source="FPersonalCW_Clock_png" size={40} />
          <Body text={text('soloWar.deadline')} {...onNight.soft} />
          <Heading part="lbl_time" size={30} {...onNight.title} />
        </Row>
        <Column grow verticalAlign="middle" gap={6}>
          <Row part="grp_fee" horizontalAlign="center">
            <Heading text={text('soloWar.fee')} {...onNight.soft} />
            <Rich part="rich_fee" size={28} bold recolour={inTheEvening} />
          </Row>
          <ComButton part="btn_apply" currentState="Yellow" width={320} text={text('soloWar.signUp')} />
          <Heading part="lbl_price" size={30} textColor={colours.met} recolour={inTheEvening} {...centred} />
        </Column>
      </Column>
    </Group>
  ),
);

/**
 * The four group cards come from one template: group 1 takes picture Group1 and text 717203, group
 * 4 takes Group4 and text 717206. They fill 4 × 157 + 3 × 10 = 658 in width. A card and the Rich
 * and Tag in it have no part name, so code finds them by position, as samples.ts does with
 * grp_group.children[0]; a child added or moved here shifts those positions. group_pk and
 * grp_verdict lie over the same ground with the same side margins, so they would overlap if both
 * were visible.
 */
export const ArenaViewSkin = skin<PCWArenaView>(
  (
    { Page, Group, Image, FrameImage, Label, Card, Column, Row, Icon, Heading, Small, Rich, Tag, Line, ComButton },
    { text },
  ) => (
    <Page height={pageHeight}>
      <Group height={220}>
        <Image source="FPersonalCW_ArenaBanner_png" {...fill} />
        <Column left={32} right={236} verticalCenter={0} gap={12}>
          <Label part="lbl_title" size={50} bold {...onNight.title} fit="shrink" />
          <Heading part="label_desc" size={24} {...onNight.plain} />
        </Column>
      </Group>
      <Row part="grp_group" gap={10} height={220}>
        {[1, 2, 3, 4].map((group) => (
          <Group width={157} height={220}>
            <Image source={`FPersonalCW_Group${group}_png`} {...fill} />
            <Label text={text(717202 + group)} size={26} {...outlined} {...oneLine} left={6} right={6} top={128} />
            <Rich size={21} bold {...centred} left={4} right={4} top={176} />
            <Tag text={text('soloWar.mine')} horizontalCenter={0} top={-8} />
          </Group>
        ))}
      </Row>
      <Group part="grp_area" height={220}>
        <Image source="FPersonalCW_Podium_png" {...fill} />
        <Heading
          text={text('soloWar.standings')}
          size={32}
          {...outlined}
          {...centred}
          left={330}
          right={24}
          verticalCenter={0}
        />
      </Group>
      <Card well gap={20}>
        <Icon source="FPersonalCW_Rule3_png" size={118} />
        <Column grow gap={6}>
          <Rich part="label_group" size={25} bold />
          <Rich part="label_rank" size={25} bold />
          <Rich part="label_score" size={25} bold />
          <Line />
          <Row gap={6}>
            <Icon source="FPersonalCW_Gold_png" size={34} />
            <Small part="label_exchange" grow />
          </Row>
        </Column>
      </Card>
      <Group grow>
        <Image source="FPersonalCW_Ground_png" {...fill} />
        <Column part="group_pk" left={124} right={124} verticalCenter={-12} gap={24}>
          <Row horizontalAlign="center">
            <Rich part="label_count" size={26} bold recolour={inTheEvening} {...centred} />
            <Icon part="btn_addPkTimes" source="FPersonalCW_More_png" size={60} />
          </Row>
          <ComButton part="btn_left" currentState="Yellow" width={320} text={text('soloWar.match')} />
        </Column>
        <Column part="grp_verdict" left={124} right={124} verticalCenter={0}>
          <Icon source="FPersonalCW_Rule4_png" size={96} />
          <Heading part="label_tip" size={24} fit="wrap" recolour={inTheEvening} {...centred} />
        </Column>
      </Group>
      <Row horizontalAlign="center">
        <Label part="label_record" text={text(717151)} {...link} bold />
      </Row>
    </Page>
  ),
);

/**
 * `parts` gives the plate inside ListRow the name itemBg, through which PCWRankItem changes its
 * picture. The number lies over the cup in the same square, and the item hides it for the first
 * three places. The name may take two lines, as it carries the server's name too. The score grows,
 * which keeps the promotion tag at the end of the row.
 */
export const PCWRankItemSkin = skin<PCWRankItem>(
  ({ ListRow, Group, Image, Label, RoleHead, Column, Row, Heading, Rich, Tag }, { text }) => (
    <ListRow well height={154} parts={{ plate: 'itemBg' }}>
      <Group width={84} height={84}>
        <Image part="img_rank" {...fill} />
        <Label part="label_rank" size={24} {...outlined} {...oneLine} left={8} right={8} verticalCenter={0} />
      </Group>
      <RoleHead part="roleHead" {...scaled(0.8)} />
      <Column grow>
        <Heading part="label_name" size={25} maxLines={2} />
        <Row>
          <Rich part="label_score" bold grow />
          <Tag part="img_promotion" text={text('soloWar.promoted')} colour="green" />
        </Row>
      </Column>
    </ListRow>
  ),
);

/**
 * The list and the line inside ListBox are handed out as list_record and lbl_emptyTip, beside the
 * box itself. What an empty list shows is settled here by `empty` and `emptyPicture`, so the view
 * only has to set the items, even when there are none.
 */
export const PCWAthleticRecordViewSkin = skin<PCWAthleticRecordView>(({ Page, Image, ListBox }, { text }) => (
  <Page>
    <Image source="FSearch_Clash_png" />
    <ListBox
      part="box"
      parts={{ list: 'list_record', line: 'lbl_emptyTip' }}
      empty={text('soloWar.noBattles')}
      emptyPicture="FCat_Shield_png"
    />
  </Page>
));
