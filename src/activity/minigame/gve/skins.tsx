/*
 * Lays out the pages and rows of the team fight: the chapters, the teams of a chapter, the team
 * itself, its applicants and their rows. A `part` ties an element to the field of that name in the
 * view's class, so renaming one side means renaming the other; the classes then fill in words,
 * pictures and visibility. `ChapterSign` and `Figure` are shared pieces, and their parts count
 * among those of the skin that uses them. Where elements overlap, the later one lies on top, so
 * the order of siblings matters.
 */
import type { Image } from '../../../engine/kit/Image.ts';
import type { Label } from '../../../engine/kit/Label.ts';
import { type Bound, type Children, piece, skin } from '../../../engine/skin/skin.ts';
import { TeamWords } from '../../../ui/controls/TeamSeats.tsx';
import { colours, fill } from '../../../ui/skins/look.ts';
import { onPoster, poster, SceneHead } from '../../hub/pieces.tsx';
import type { GVEList } from './GVEList.ts';
import type { GVEListItem } from './GVEListItem.ts';
import type { GVEMain } from './GVEMain.ts';
import type { GVETeamList } from './GVETeamList.ts';
import type { GVETeamListItem } from './GVETeamListItem.ts';
import type { GVETeamVerify } from './GVETeamVerify.ts';
import type { GVETeamVerifyItem } from './GVETeamVerifyItem.ts';

/** That of the team war's pages, which stand under the same tabs. */
const pageHeight = 1000;
/**
 * For figures on dark pictures; on paper `Figure` takes `colours.gold` instead.
 */
const gold = 0xffd86b;
/**
 * The captions that go with it on a dark ground.
 */
const pale = 0xe2ecff;

/** A chapter's street, with its emblem and its name on a ribbon. */
const ChapterSign = piece<{ foot?: Children }, { imgGround: Image; imgIcon: Image; imgName: Image; lblName: Label }>(
  ({ foot }, { Group, Image, Label }) => (
    <Group {...fill}>
      <Image part="imgGround" {...fill} />
      {foot}
      <Image part="imgIcon" x={486} y={38} width={128} height={128} />
      <Image part="imgName" x={-6} y={16} />
      <Label
        part="lblName"
        {...onPoster}
        size={30}
        x={76}
        y={16}
        width={250}
        height={62}
        verticalAlign="middle"
        fit="shrink"
      />
    </Group>
  ),
);

/** A figure under its caption, on a dark ground or on paper. */
const Figure = piece<
  { part: string; caption?: Bound<string>; captionPart?: string; icon: string; onPaper?: boolean },
  Record<string, Label>
>(({ part, caption = '', captionPart, icon, onPaper = false }, { Row, Icon, Column, Label }) => (
  <Row gap={8} grow>
    <Icon source={icon} size={onPaper ? 46 : 40} />
    <Column grow gap={0}>
      <Label
        part={captionPart}
        text={caption}
        size={20}
        bold={onPaper}
        textColor={onPaper ? colours.soft : pale}
        fit="shrink"
      />
      {onPaper ? (
        <Label part={part} size={30} bold textColor={colours.gold} fit="shrink" />
      ) : (
        <Label part={part} {...onPoster} size={26} textColor={gold} fit="shrink" />
      )}
    </Column>
  </Row>
));

/**
 * The first time label takes the room of its words and the second grows into the rest, set to the
 * right. Both shrink their type when it gets tight, so a long countdown stays within the page.
 * `ListBox` hands its inner list to the view under the name `ListView`.
 */
export const GVEListSkin = skin<GVEList>(({ Page, Image, Row, Label, ListBox }) => (
  <Page height={pageHeight}>
    <SceneHead picture={<Image source="FGVE_Call_png" {...fill} />}>
      <Row gap={16} verticalAlign="middle">
        <Label part="TimeLabel0" {...onPoster} size={28} fit="shrink" />
        <Label part="TimeLabel1" {...onPoster} size={46} textColor={gold} textAlign="right" fit="shrink" grow />
      </Row>
    </SceneHead>
    <ListBox parts={{ list: 'ListView' }} />
  </Page>
));

/**
 * The figures end at 22 + 460 = 482, just before the chapter's emblem at 486, so a wider row would
 * run into it. Their captions are parts as well and come from the class. `grayMask` stands last
 * because its veil and lock have to cover the sign, the figures and the tag of the player's own
 * team. `holding` and `grayMask` are groups, so one switch shows or hides all that belongs to
 * them.
 */
export const GVEListItemSkin = skin<GVEListItem>(({ Group, Image, Icon, Row, Tag }, { text }) => (
  <Group {...poster}>
    <ChapterSign foot={<Image source="FGVE_Paper_png" left={0} right={0} bottom={0} height={88} />} />
    <Row x={22} y={118} width={460} height={78} gap={6} verticalAlign="middle">
      <Figure onPaper part="lblLevel" captionPart="lblLevelTitle" icon="FGVE_Level_png" />
      <Figure onPaper part="lblScore" captionPart="lblScoreTitle" icon="FGVE_Strength_png" />
      <Figure onPaper part="lblReward" captionPart="lblRewardTitle" icon="FCommon_Silver_png" />
    </Row>
    <Group part="holding" right={12} top={10} width={150} height={40}>
      <Tag text={text('teamFight.mine')} colour="yellow" right={0} />
    </Group>
    <Group part="grayMask" {...fill}>
      <Image source="FGVE_Veil_png" {...fill} />
      <Icon source="FGVE_Lock_png" size={84} x={508} verticalCenter={0} />
    </Group>
  </Group>
));

/**
 * The picture on top carries the number of paid fights left, in the part `RestAward`. The `line`
 * of the list is the text shown when there are no rows, and the view reaches it as `lblEmpty`.
 * `CreateTeam` has a colour here but no words.
 */
export const GVETeamListSkin = skin<GVETeamList>(
  ({ Page, Group, Image, Column, Body, Label, ListBox, Actions, ComButton }, { text }) => (
    <Page height={pageHeight}>
      <Group height={200}>
        <Image source="FGVE_Team_png" {...fill} />
        <Column left={26} width={230} verticalCenter={0} gap={0}>
          <Body text={text('teamFight.paidLeft')} {...onPoster} size={25} />
          <Label part="RestAward" {...onPoster} size={64} textColor={gold} />
        </Column>
      </Group>
      <ListBox
        parts={{ list: 'ListView', line: 'lblEmpty' }}
        rowSpacing={2}
        empty={text('teamFight.noTeams')}
        emptyPicture="FCat_Flag_png"
      />
      <Actions>
        <ComButton part="CreateTeam" currentState="Yellow" width={280} />
      </Actions>
    </Page>
  ),
);

/**
 * The words between head and button come from `TeamWords`, so the parts for them have to be looked
 * up in that piece. The button has no caption here, since its words depend on the state of the
 * application.
 */
export const GVETeamListItemSkin = skin<GVETeamListItem>(({ ListRow, RoleHead, ComButton }) => (
  <ListRow>
    <RoleHead part="Head" />
    <TeamWords />
    <ComButton part="JoinButton" currentState="SYellow" />
  </ListRow>
));

/**
 * Only the length counts: one seat is drawn for each entry, and the numbers themselves are not
 * used.
 */
const FIVE = [1, 2, 3, 4, 5];

/**
 * The swords are 92 high and start 52 above their group, so they reach 40 into it and span the
 * border between rivals and own team. The row of seats starts at exactly 40, which keeps the two
 * apart; moving one means moving the other. Seats have no part of their own and are found by their
 * position in `grp_role`, so nothing else may be put among them. Two of the buttons sit in groups
 * with names of their own, by which the view can treat button and place together.
 */
export const GVEMainSkin = skin<GVEMain>(
  ({ Page, Group, Image, Row, Body, Icon, GVEMemberIcon, ComButton }, { text }) => (
    <Page height={pageHeight} gap={10}>
      <Group {...poster}>
        <ChapterSign />
        <Row x={20} y={104} width={440} gap={6}>
          <Figure part="lblLevel" caption={text(723616)} icon="FGVE_Level_png" />
          <Figure part="lblTeamScore" caption={text(723617)} icon="FGVE_Strength_png" />
        </Row>
      </Group>
      <Group height={246}>
        <Image source="FGVE_Rivals_png" {...fill} />
      </Group>
      <Group height={286}>
        <Image source="FGVE_Own_png" {...fill} />
        <Icon source="FCrossWar_Swords_png" size={92} horizontalCenter={0} top={-52} />
        <Row part="grp_role" gap={4} horizontalCenter={0} top={40}>
          {FIVE.map(() => (
            <GVEMemberIcon />
          ))}
        </Row>
        <Body
          part="label_edit"
          height={48}
          bottom={2}
          left={0}
          right={0}
          textAlign="center"
          verticalAlign="middle"
          textColor={0x1f6fb8}
          bold
        />
      </Group>
      <Group height={92}>
        <Image source="FGVE_Strip_png" {...fill} />
        <Row left={28} right={28} verticalCenter={0}>
          <Figure part="lblReward" caption={text('teamFight.victory')} icon="FCommon_Silver_png" />
          <Figure part="lblTimes" caption={text('teamFight.paidLeft')} icon="FGVE_Chest_png" />
        </Row>
      </Group>
      <Body text={text('teamFight.rule')} textAlign="center" textColor={colours.soft} />
      <Row height={88} gap={16} horizontalAlign="center">
        <ComButton part="btn_leave" currentState="MRed" text={text('teamFight.leave')} />
        <Group part="grp_recruit">
          <ComButton part="btn_recruit" currentState="MBlue" text={text('teamFight.recruit')} />
        </Group>
        <Group part="grp_fight">
          <ComButton part="btn_fight" currentState="MYellow" text={text('teamFight.fight')} />
        </Group>
      </Row>
    </Page>
  ),
);

/**
 * The card with the three rules stands between list and buttons as one part, so it can be shown or
 * hidden as a whole. `Space` takes the free width of the last row and pushes the two answers to
 * the right, away from the button for the rules. The rules start in blue without words; the view
 * gives them both and marks the chosen one by another colour.
 */
export const GVETeamVerifySkin = skin<GVETeamVerify>(({ Page, ListBox, Card, Row, Space, ComButton }, { text }) => (
  <Page height={pageHeight}>
    <ListBox
      parts={{ list: 'm_pListView', line: 'NoticeLbl' }}
      empty={text('teamFight.noApplicants')}
      emptyPicture="FCat_Mailbox_png"
    />
    <Card part="m_pSettingGroup" look="inset" gap={10}>
      <ComButton part="Setting1" currentState="SBlue" width={200} />
      <ComButton part="Setting2" currentState="SBlue" width={200} />
      <ComButton part="Setting3" currentState="SBlue" width={200} />
    </Card>
    <Row height={88}>
      <ComButton part="SettingBtn" currentState="MBlue" width={220} text={text('teamFight.joining')} />
      <Space />
      <ComButton part="RejectBtn" currentState="MRed" />
      <ComButton part="AcceptBtn" currentState="MYellow" />
    </Row>
  </Page>
));

/**
 * The empty radio button belongs to the card and stays there. `m_pCheckGroup` comes after the card
 * and lies over the whole row, with a filled radio button of the same size, 44, above the empty
 * one. Showing the group is therefore enough to mark the row. Its distance of 18 from the right
 * edge has to match where the card puts its own icon, or both would be seen side by side.
 */
export const GVETeamVerifyItemSkin = skin<GVETeamVerifyItem>(
  ({ Group, Card, RoleHead, Image, Icon, Column, Row, Heading, Body }) => (
    <Group>
      <Card well {...fill}>
        <RoleHead part="Head" scaleX={0.85} scaleY={0.85} />
        <Column grow>
          <Heading part="NameLabel" />
          <Row gap={10}>
            <Body part="Score" textColor={colours.soft} />
            <Heading part="ScoreVal" size={24} textColor={colours.gold} />
          </Row>
        </Column>
        <Icon source="FCommon_RadioOff_png" size={44} />
      </Card>
      <Group part="m_pCheckGroup" {...fill}>
        <Image source="FCommon_Chosen_png" {...fill} />
        <Icon source="FCommon_RadioOn_png" size={44} right={18} verticalCenter={0} />
      </Group>
    </Group>
  ),
);
