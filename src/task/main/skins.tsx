/*
 * Lays out the task list, a single note of it and the investor's contract. Part names equal the
 * fields that TaskMainView, TaskItem and TaskInvestView declare, so a part and its field have to
 * be renamed together. Wording that stays the same is set here, and the classes fill in the rest.
 * In a note, the text column ends 98 above the bottom edge, which leaves room for the button
 * standing 24 above it.
 */
import { skin, type Binding } from '../../engine/skin/skin.ts';
import { colours, fill } from '../../ui/skins/look.ts';
import type { TaskInvestView } from './TaskInvestView.ts';
import { TaskItem } from './TaskItem.ts';
import type { TaskMainView } from './TaskMainView.ts';

/**
 * TaskItem is handed over as the row class, which is why it is imported as a value and the two
 * views only as types. Two notes of width 316 take 632 of the popup's 700.
 */
export const TaskMainSkin = skin<TaskMainView>(({ Popup, ListBox }, { text }) => (
  <Popup width={700} height={972} room="FRoom_CorkWalls_png">
    <ListBox
      goesBelow={false}
      inRoom="light"
      part="m_pListView"
      parts={{ line: 'lbl_tips' }}
      rowClass={TaskItem}
      tiles={2}
      rowSpacing={2}
      empty={text('task.none')}
      emptyPicture="FCat_Cup_png"
    />
  </Popup>
));

/**
 * Only the number of entries counts: each makes one slot for TaskItem.showRewards to fill. That
 * method reads a slot's children by position, so the icon must stay first and the label second. A
 * fourth reward would need a fourth entry here.
 */
const REWARD_SLOTS = [0, 1, 2];

/** A note on the board, as long as what it says. */
export const TaskItemSkin = skin<TaskItem>(
  ({ Group, Image, Column, Row, Icon, Heading, Body, Small, Rich, ComButton }, { text }) => (
    <Group width={316} minHeight={396}>
      <Group part="ContentGroup" {...fill}>
        <Image part="sheet" {...fill} />
        <Column left={24} right={24} top={28} bottom={98} gap={4} horizontalAlign="center">
          <Group width={104} height={88}>
            <Icon part="m_pIconImg" size={88} x={8} />
            <Group part="m_pSuggest" x={-8} y={-4}>
              <Image source="FTask_Suggest_png" width={40} height={40} />
            </Group>
          </Group>
          <Row gap={8}>
            <Heading part="TaskTitle" size={26} fit="shrink" />
            <Heading part="ProgressLabel" size={26} textColor={colours.gold} />
          </Row>
          <Body part="DescLabel" size={22} textAlign="center" />
          <Small part="RewardLabel" text={text('task.reward')} visible={false} />
          <Row part="m_pRewardGroup" gap={8}>
            {REWARD_SLOTS.map(() => (
              <Row gap={2}>
                <Icon size={32} />
                <Heading size={23} />
              </Row>
            ))}
          </Row>
          <Rich part="m_pGuideLbl" size={20} textColor={colours.soft} textAlign="center" />
        </Column>
        <ComButton part="m_pBtn" currentState="SBlue" width={180} horizontalCenter={0} bottom={24} />
      </Group>
    </Group>
  ),
);

const INK = 0x6a4a22;

export const TaskInvestSkin = skin<TaskInvestView>(
  ({ Popup, Group, Image, Column, Row, Icon, Title, Heading, Small, Actions, ComButton }, { text }) => {
    // Builds one signature, a name above the role it signs for. The player's name is left out
    // because the view sets it on creation. The columns stand evenly on the sheet: the left one
    // begins at 56, and the right one ends at 340 + 176 = 516, which is 56 short of 572.
    const signs = (part: 'InvestorName' | 'PlayerName', x: number, as: Binding<string>, name?: Binding<string>) => (
      <Column x={x} y={500} width={176} gap={8}>
        <Heading part={part} text={name} textColor={INK} textAlign="center" fit="shrink" />
        <Small text={as} size={20} textColor={INK} textAlign="center" />
      </Column>
    );
    // The anchor is the middle of 572 by 600 and is placed at that same point, so the view's
    // opening tween scales the sheet about its centre. The outer group has a fixed size and keeps
    // the room for it meanwhile.
    return (
      <Popup parts={{ bar: 'titleBar' }}>
        <Group width={572} height={600}>
          <Group part="ContentGroup" x={286} y={300} width={572} height={600} anchorX={286} anchorY={300}>
            <Image source="FTask_Contract_png" {...fill} />
            <Group x={308} y={24} width={238} height={116}>
              <Heading text={text('task.terms')} size={23} textAlign="center" verticalAlign="middle" {...fill} />
            </Group>
            <Row left={60} right={60} top={408} height={76} horizontalAlign="center">
              <Icon source="FCommon_Cash_png" size={68} />
              <Title part="Investment" size={68} textColor={colours.met} />
            </Row>
            {signs('InvestorName', 56, text('task.investor'), text(743903))}
            {signs('PlayerName', 340, text('task.founder'))}
          </Group>
        </Group>
        <Actions>
          <ComButton part="AcceptBtn" currentState="Yellow" text={text(743018)} />
        </Actions>
      </Popup>
    );
  },
);
