import { skin } from '../../engine/skin/skin.ts';
import { colours, fill, sizes } from '../../ui/skins/look.ts';
import type { TaskInvestView } from './TaskInvestView.ts';
import { TaskItem } from './TaskItem.ts';
import type { TaskMainView } from './TaskMainView.ts';

export const TaskMainSkin = skin<TaskMainView>(({ Popup, Banner, Title, Body, ListBox }, { text }) => (
  <Popup width={700} height={900} room="FRoom_Office_png">
    <Banner scene="Town" presenter="Foreman" picture="FTask_Board_png" pictureSize={94}>
      <Title text={text('task.intro')} />
      <Body text={text('task.introMore')} />
    </Banner>
    <ListBox
      inRoom="light"
      part="m_pListView"
      parts={{ line: 'lbl_tips' }}
      rowClass={TaskItem}
      empty={text('task.none')}
      emptyPicture="FTaskCenter_Trophy_png"
    />
  </Popup>
));

const REWARD_SLOTS = [0, 1, 2];

export const TaskItemSkin = skin<TaskItem>(
  ({ ListRow, Row, Column, Group, Image, Icon, Heading, Body, Small, Rich, Line, ComButton }, { data, text }) => (
    <ListRow well marked={data((task) => task.state === 1)}>
      <Group width={112} height={112}>
        <Icon part="m_pIconImg" size={104} x={4} y={4} />
        <Group part="m_pSuggest">
          <Image source="FTask_Suggest_png" width={40} height={40} />
        </Group>
      </Group>
      <Column grow>
        <Row>
          <Column grow gap={6}>
            <Row gap={10}>
              <Heading part="TaskTitle" />
              <Heading part="ProgressLabel" size={22} textColor={colours.gold} />
            </Row>
            <Body part="DescLabel" size={22} />
          </Column>
          <ComButton part="m_pBtn" currentState="SBlue" width={136} />
        </Row>
        <Row gap={10}>
          <Small part="RewardLabel" text={text('task.reward')} />
          <Row part="m_pRewardGroup" gap={10}>
            {REWARD_SLOTS.map(() => (
              <Row gap={4}>
                <Icon size={30} />
                <Heading size={21} />
              </Row>
            ))}
          </Row>
        </Row>
        <Line />
        <Rich part="m_pGuideLbl" size={sizes.small} textColor={colours.soft} />
      </Column>
    </ListRow>
  ),
);

const INK = 0x6a4a22;

export const TaskInvestSkin = skin<TaskInvestView>(
  ({ Popup, Group, Image, Column, Row, Icon, Title, Heading, Body, Small, Actions, ComButton }, { text }) => (
    <Popup parts={{ bar: 'titleBar' }}>
      <Group width={572} height={560}>
        <Group part="ContentGroup" x={286} y={280} width={572} height={560} anchorX={286} anchorY={280}>
          <Image source="FTask_Contract_png" {...fill} />
          <Column left={52} right={52} top={50} gap={16}>
            <Title text={text('task.contract')} size={36} textColor={INK} textAlign="center" />
            <Body text={text('task.terms')} textColor={INK} textAlign="center" />
          </Column>
          <Column left={52} right={52} top={240} gap={4}>
            <Small text={text('task.sum')} textColor={INK} textAlign="center" />
            <Row horizontalAlign="center">
              <Icon source="FCommon_Cash_png" size={64} />
              <Title part="Investment" size={60} textColor={colours.met} />
            </Row>
          </Column>
          <Column x={52} y={430} width={180} gap={16}>
            <Heading part="InvestorName" text={text(743903)} textColor={INK} textAlign="center" fit="shrink" />
            <Small text={text('task.investor')} textColor={INK} textAlign="center" />
          </Column>
          <Column x={340} y={430} width={180} gap={16}>
            <Heading part="PlayerName" textColor={INK} textAlign="center" fit="shrink" />
            <Small text={text('task.founder')} textColor={INK} textAlign="center" />
          </Column>
        </Group>
      </Group>
      <Actions>
        <ComButton part="AcceptBtn" currentState="Yellow" text={text(743018)} />
      </Actions>
    </Popup>
  ),
);
