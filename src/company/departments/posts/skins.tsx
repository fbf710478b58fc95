/*
 * Lays out the panel for filling a post, in a plain form and one with three extra measures, and
 * the row that stands for one candidate in its list. Both panel forms come from postPanel, so a
 * change there reaches departments and directors alike. The part names are the link to the panel's
 * fields: code there sets texts, marks and visibility on them. The candidate's row makes its skill
 * cells in advance, as many as SKILLS_LISTED, the same limit that judgeSkills applies to unneeded
 * skills.
 */
import { skin } from '../../../engine/skin/skin.ts';
import { lumo } from '../../../lumo.ts';
import { colours, fill } from '../../../ui/skins/look.ts';
import { SKILLS_LISTED } from './candidates.ts';
import type { CompanyBuildingStallPanel } from './CompanyBuildingStallPanel.ts';
import { DepartmentStaffItem } from './DepartmentStaffItem.ts';

/**
 * Hidden at first; the panel shows a mark once a chosen candidate falls below that demand.
 */
const fallsShort = { source: 'FDepartment_FallsShort_png', size: 30, visible: false } as const;

/**
 * The first word of each pair is built into part names, so 'Exp' yields imgExpMark and lblExp.
 * Changing its spelling or capital breaks the link to the fields of those names; the second is
 * merely the key of the caption.
 */
const MEASURES = [
  ['Exp', 'department.exp'],
  ['Ability', 'department.ability'],
  ['Loyalty', 'department.loyalty'],
] as const;

/**
 * One flag decides the picture, the height and whether the row of measures exists. The taller form
 * has 276 against 206, which leaves 70 more for that row. Without the flag the measure parts are
 * not created at all, so code shared by both panels must not touch them.
 */
const postPanel = (withMeasures: boolean) =>
  skin<CompanyBuildingStallPanel>((tags, { text }) => {
    const { Page, Group, Image, Row, Column, Line, Actions, Scroller, List, ListBox } = tags;
    const { Icon, Heading, Small, Tag, Rich, Star, ComButton } = tags;
    // The price and the hunt button stand in both forms because the shared showHunt sets their
    // visibility on each refresh, also for department posts, where it hides them. The appointing
    // button has no caption here, since onrefresh picks between hiring and appointing.
    return (
      <Page gap={10} room="FRoom_Office_png">
        <Group height={withMeasures ? 276 : 206}>
          <Image source={withMeasures ? 'FDepartment_DirectorPost_png' : 'FDepartment_Post_png'} {...fill} />
          <Column left={216} right={20} top={16} bottom={18} gap={8} verticalAlign="middle">
            <Row gap={6}>
              <Heading text={text('department.asks')} size={24} textColor={colours.heading} fit="shrink" grow />
              <Icon part="imgStarMark" {...fallsShort} />
              <Star part="needStars" scaleX={0.58} scaleY={0.58} />
              <Icon part="imgLevelMark" {...fallsShort} />
              <Tag colour="blue" parts={{ label: 'lblNeedLevel' }} />
            </Row>
            {withMeasures && (
              <Row>
                {MEASURES.map(([measure, caption]) => (
                  <Column width={132} gap={2}>
                    <Small text={text(caption)} textAlign="center" fit="shrink" />
                    <Row gap={6} height={30} horizontalAlign="center">
                      <Icon part={`img${measure}Mark`} {...fallsShort} />
                      <Heading part={`lbl${measure}`} size={22} fit="shrink" />
                    </Row>
                  </Column>
                ))}
              </Row>
            )}
            <Column part="grpNeedSkills" gap={8}>
              <Line />
              <Group height={100}>
                <Scroller {...fill} verticalPolicy="off">
                  <List part="needSkills" rowClass={lumo.StaffSmallSkillItem} layout="row" gap={4} />
                </Scroller>
              </Group>
            </Column>
          </Column>
        </Group>
        <Row paddingLeft={6}>
          <Heading text={text('department.candidates')} textColor={colours.heading} grow />
          <ComButton part="btnFilter" currentState="SBlue" text={text('department.filter')} />
        </Row>
        <ListBox
          inRoom="light"
          part="candidates"
          rowClass={DepartmentStaffItem}
          rowSpacing={4}
          empty={text('department.noCandidates')}
          emptyPicture="FCat_Chair_png"
        />
        <Rich part="huntPrice" textAlign="center" />
        <Actions paddingTop={0}>
          <ComButton part="btnHunt" currentState="Blue" text={text('department.hunt')} />
          <ComButton part="m_pJobBtn" currentState="Yellow" />
        </Actions>
      </Page>
    );
  });

/**
 * Also serves a director's post when DepartmentStallPanel is opened for one; the measures are then
 * not displayed, though IsCompetentForStaff still tests them.
 */
export const DepartmentStallSkin = postPanel(false);
/**
 * Adds experience, ability and loyalty, which postToFill sets to 0 for department posts and reads
 * from the table for directors.
 */
export const CompanyBuildingStaffSkin = postPanel(true);

/** A tap on his face opens his profile. */
export const DepartmentStaffItemSkin = skin<DepartmentStaffItem>(
  ({ Group, Row, Icon, Heading, Small, TeamFace, StaffSkillItem }) => (
    <Group width={658} height={192}>
      <Group part="ContentGroup" {...fill}>
        <TeamFace part="head" parts={{ m_pChosen: 'imgChosen' }} nameless {...fill} />
        <Row gap={10} left={162} right={12} y={17} height={44}>
          <Heading part="lblName" fit="shrink" />
          <Small part="lblPost" grow />
          <Icon part="imgCheck" source="FCommon_CheckOn_png" size={44} />
        </Row>
        <Group part="grpSkills" left={156} right={8} y={62} height={126} touchThrough>
          {Array.from({ length: SKILLS_LISTED }, () => (
            <Group width={82}>
              <StaffSkillItem horizontalCenter={0} />
              <Small size={18} left={0} right={0} bottom={0} textAlign="center" fit="shrink" />
            </Group>
          ))}
        </Group>
      </Group>
    </Group>
  ),
);
