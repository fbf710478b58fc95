/*
 * Lays out the panels and rows of the competition's entry window. Each skin is typed by the class
 * it serves, and its `part` names are the fields through which that class fills it, so a renamed
 * part must be renamed there too. Fixed words are set here, while words that depend on data are
 * left for the class to write. Some parts start hidden until their class has something to show in
 * them.
 */
import { skin } from '../../../../engine/skin/skin.ts';
import { colours, fill, onPlate, sizes } from '../../../../ui/skins/look.ts';
import { onPoster, onFoot, poster, Shelf } from '../../../hub/pieces.tsx';
import type { BcExplain } from './BcExplain.ts';
import type { BcExplainItem } from './BcExplainItem.ts';
import type { BcMain } from './BcMain.ts';
import type { BcMainItem } from './BcMainItem.ts';
import type { BcMainReward } from './BcMainReward.ts';
import type { BcMainRewardItem } from './BcMainRewardItem.ts';
import type { BcRankItem } from './BcRankItem.ts';

/**
 * The list has its own words for having no games, the same that `BcMain` gives as the reason on
 * the two buttons. The words on the poster end at 24 + 376 = 400, and the title shrinks to stay
 * within that.
 */
export const BcMainSkin = skin<BcMain>(
  ({ Page, Group, Image, Column, Label, Small, Card, Icon, Rich, ListBox, Actions, ComButton }, { text }) => (
    <Page>
      <Group {...poster}>
        <Image source="FCompetition_Poster_png" {...onFoot} />
        <Column left={24} width={376} verticalCenter={0} gap={10}>
          <Label part="label_title" {...onPoster} size={32} fit="shrink" />
          <Small text={text('competition.rule')} textColor={colours.white} />
        </Column>
      </Group>
      <Card look="gold">
        <Icon source="FCompetition_Target_png" size={56} />
        <Column grow gap={4}>
          <Rich part="label_target" bold />
          <Small part="label_time" />
        </Column>
      </Card>
      <ListBox part="list_item" tiles={2} empty={text('competition.noGames')} emptyPicture="FCat_Shovel_png" />
      <Small part="lblHowTo" text={text('competition.howTo')} textAlign="center" />
      <Actions>
        <ComButton part="btn_clear" currentState="Blue" text={text('competition.clear')} />
        <ComButton part="btn_enter" currentState="Yellow" text={text('competition.enter')} />
      </Actions>
    </Page>
  ),
);

/**
 * The plan picture lies exactly over the ground picture of the same size. The frame comes last and
 * covers the whole tile, so it must not take touches, or it would catch the taps meant for the
 * tile once it is shown.
 */
export const BcMainItemSkin = skin<BcMainItem>(({ Group, ListRow, Image, Heading, Rich, Meter }) => (
  <Group width={323}>
    <ListRow {...fill} column gap={8}>
      <Group height={168}>
        <Image source="FActivity_BcIcon_png" width={299} height={168} horizontalCenter={0} />
        <Image part="img_plan" width={299} height={168} horizontalCenter={0} />
      </Group>
      <Heading part="label_title" textAlign="center" />
      <Rich part="label_points" size={22} textAlign="center" />
      <Rich part="label_income" size={22} textAlign="center" />
      <Meter part="bar" bare slim />
    </ListRow>
    <Image part="grp_select" source="FCommon_Chosen_png" {...fill} touchEnabled={false} visible={false} />
  </Group>
));

/**
 * The two cards differ just in part and caption, so they are made from pairs; `as const` keeps the
 * part names literal instead of widening them to plain strings. The row of cards stays hidden
 * until `show` has the places to write into them.
 */
export const BcRewardSkin = skin<BcMainReward>(
  ({ Page, Row, Card, Icon, Column, Small, Heading, ListBox }, { text }) => (
    <Page>
      <Row part="places" gap={8} visible={false}>
        {(
          [
            ['lblServer', 370201],
            ['lblAllServers', 370202],
          ] as const
        ).map(([part, chart]) => (
          <Card look="gold" grow gap={10}>
            <Icon source="FCompetition_Place_png" size={56} />
            <Column grow gap={2}>
              <Small text={text(chart)} />
              <Heading part={part} fit="shrink" />
            </Column>
          </Card>
        ))}
      </Row>
      <ListBox part="list_reward" rowSpacing={0} empty={text('competition.noRewards')} emptyPicture="FCat_Glass_png" />
    </Page>
  ),
);

/**
 * `BcMainRewardItem` hides the meter, the target and the state for a tier that pays for places,
 * which leaves the title with the rewards.
 */
export const BcRewardItemSkin = skin<BcMainRewardItem>(({ Rich, Heading, Meter }) => (
  <Shelf
    rail={<Meter part="progress" bare slim colour="yellow" />}
    words={[<Rich part="label_title" size={22} bold grow />, <Rich part="label_target" size={22} bold />]}
  >
    <Heading
      part="label_state"
      stroke={5}
      strokeColor={colours.white}
      height={56}
      textAlign="center"
      verticalAlign="middle"
      fit="shrink"
    />
  </Shelf>
));

/**
 * Apart from `label_server`, the parts named here are not declared in `BcRankItem` but belong to
 * what it inherits, so they must keep their names. `label_server` starts hidden and is shown by
 * `describe` when a row names its server.
 */
export const BcRankItemSkin = skin<BcRankItem>(
  ({ ListRow, Group, Image, Label, RoleHead, Column, Row, Heading, Body, Small }) => (
    <ListRow well height={154} gap={14} parts={{ plate: 'itemBg' }}>
      <Group width={96} height={96}>
        <Image part="rankIcon" {...fill} />
        <Label part="rankNum" size={26} bold {...onPlate(14)} fit="shrink" />
      </Group>
      <RoleHead part="roleHead" scaleX={0.85} scaleY={0.85} />
      <Column grow gap={6}>
        <Heading part="itemLv" size={27} fit="shrink" />
        <Row gap={8}>
          <Body part="itemPrefix" textColor={colours.soft} fit="shrink" />
          <Heading part="itemPostFix" size={24} textColor={colours.gold} fit="shrink" grow />
        </Row>
        <Small part="label_server" visible={false} />
      </Column>
      <Image part="changeArrow" width={32} height={32} visible={false} />
    </ListRow>
  ),
);

/**
 * `BcExplain` gives the list its row class and its rows; there are always four, so no words for an
 * empty list are needed.
 */
export const BcExplainSkin = skin<BcExplain>(({ Page, Banner, Body, ListBox }, { text }) => (
  <Page>
    <Banner scene="Site" presenter="Architect" picture="FCompetition_Plan_png" pictureSize={90}>
      <Body text={text('competition.aboutScore')} />
    </Banner>
    <ListBox part="list" />
  </Page>
));

/**
 * Name and amount share the one `label_type`, coloured by the tags that `BcExplainItem` writes.
 */
export const BcExplainItemSkin = skin<BcExplainItem>(({ Card, Icon, Column, Rich, Small }) => (
  <Card well gap={18}>
    <Icon part="img_icon" size={118} />
    <Column grow gap={6}>
      <Rich part="label_type" size={sizes.heading} bold />
      <Small part="label_des" />
    </Column>
  </Card>
));
