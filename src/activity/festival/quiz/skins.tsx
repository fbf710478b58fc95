import { piece, skin } from '../../../engine/skin/skin.ts';
import { colours, fill, inTheEvening, outlined } from '../../../ui/skins/look.ts';
import { WinnersStep } from '../../awards/skins.tsx';
import type { KnowAnswerPanel } from './KnowAnswerPanel.ts';
import { KnowAwardItem } from './KnowAwardItem.ts';
import type { KnowAwardPanel } from './KnowAwardPanel.ts';
import type { KnowExplainPanel } from './KnowExplainPanel.ts';
import type { KnowHelpPanel } from './KnowHelpPanel.ts';
import type { KnowKeyItem } from './KnowKeyItem.ts';
import type { KnowQuestionPanel } from './KnowQuestionPanel.ts';

const onStage = { ...outlined, stroke: 4, strokeColor: colours.edge, textAlign: 'center' } as const;

export const KnowExplainSkin = skin<KnowExplainPanel>(
  ({ Page, Card, Line, Group, Image, Column, Row, Icon, Label, Body, Rich, Actions, ComButton }, { text }) => {
    const Rule = ({ icon, line, part }: { icon: string; line?: string; part?: 'label_num' }) => (
      <Row gap={18} minHeight={88} grow>
        <Icon source={icon} size={76} />
        <Body part={part} {...(line ? { text: text(line) } : {})} size={24} bold grow />
      </Row>
    );
    return (
      <Page>
        <Group width={658} height={350}>
          <Image source="FQuiz_Studio_png" left={0} bottom={0} />
          <Column left={40} right={40} bottom={6} gap={2}>
            <Group part="group_open" height={74}>
              <Label text={text('quiz.closesIn')} {...onStage} size={22} left={0} right={0} />
              <Label part="label_time" {...onStage} size={38} left={0} right={0} top={28} />
            </Group>
            <Rich part="label_unOpen" size={25} bold textColor={colours.white} textAlign="center" />
          </Column>
        </Group>
        <Card column gap={4} grow>
          <Rule icon="FQuiz_Question_png" part="label_num" />
          <Line />
          <Rule icon="FQuiz_Streak_png" line="quiz.ruleStreak" />
          <Line />
          <Rule icon="FQuiz_Help_png" line="quiz.ruleHelp" />
          <Line />
          <Rule icon="FQuiz_Medal_png" line="quiz.ruleMedal" />
        </Card>
        <Actions>
          <ComButton part="btn_begin" currentState="Yellow" text={text('quiz.begin')} />
        </Actions>
      </Page>
    );
  },
);

/** The four options, as on the desk of a game show. */
const Options = piece<object, KnowQuestionPanel<unknown>>((_, { Column, Row, KnowKeyItem: Key }) => (
  <Column part="group_key" gap={10}>
    <Row gap={10}>
      <Key part="keyItem0" grow />
      <Key part="keyItem1" grow />
    </Row>
    <Row gap={10}>
      <Key part="keyItem2" grow />
      <Key part="keyItem3" grow />
    </Row>
  </Column>
));

export const KnowKeyItemSkin = skin<KnowKeyItem>(({ Group, Image, Heading, Rich }) => (
  <Group height={164}>
    <Image part="plate" source="FQuiz_Option0_png" {...fill} />
    <Image part="imgSelect" source="FQuiz_Chosen_png" {...fill} visible={false} />
    <Image part="imgLetter" source="FQuiz_Letter0_png" horizontalCenter={0} top={3} width={58} height={58} />
    <Heading part="lblLetter" size={29} horizontalCenter={2} top={14} />
    <Rich part="lblKey" size={26} bold textAlign="center" lineSpacing={0} left={18} right={18} verticalCenter={20} />
  </Group>
));

export const KnowAnswerSkin = skin<KnowAnswerPanel>(
  ({ Page, Group, Image, Card, Column, Row, Icon, Label, Heading, Body, Small, Actions, ComButton }, { text }) => {
    const plain = { textColor: colours.white, bold: true, size: 20 } as const;
    return (
      <Page gap={10}>
        <Row gap={10}>
          <Icon source="FQuiz_Clock_png" size={38} />
          <Small text={text('quiz.used')} />
          <Heading part="label_useTime" size={24} grow />
          <Small text={text('quiz.left')} />
          <Heading part="label_endTime" size={24} />
        </Row>
        <Group width={658} height={276}>
          <Image source="FQuiz_Host_png" {...fill} />
          <Group left={206} right={16} top={16} height={176}>
            <Image source="FQuiz_Bubble_png" {...fill} />
            <Row left={42} right={18} verticalCenter={0} gap={8}>
              <Heading part="label_num" size={30} textColor={colours.gold} />
              <Heading part="label_question" size={26} grow />
            </Row>
          </Group>
          <Row left={216} right={16} bottom={18} gap={18}>
            <Label part="label_score" {...plain} fit="shrink" grow />
            <Label part="label_cash" {...plain} fit="shrink" grow />
          </Row>
        </Group>
        <Options />
        <Row gap={12} minHeight={64}>
          <Column grow gap={2}>
            <Body part="label_remain" />
            <Body part="label_continuous" />
          </Column>
          <Heading part="label_scoreTitle" text={text('quiz.total')} />
          <Heading part="label_total" size={38} textColor={colours.gold} />
        </Row>
        <Card part="cardDone" look="gold" visible={false}>
          <Icon source="FQuiz_Medal_png" size={84} />
          <Heading part="label_done" grow />
        </Card>
        <Actions>
          <ComButton part="btn_help" currentState="Blue" text={text('quiz.askClan')} />
          <ComButton part="btn_commit" currentState="Yellow" text={text('quiz.answer')} />
        </Actions>
      </Page>
    );
  },
);

export const KnowHelpSkin = skin<KnowHelpPanel>(({ Popup, Banner, Heading, Actions, ComButton }, { text }) => (
  <Popup>
    <Banner scene="Stage" presenter="Champion" picture="FQuiz_Help_png" pictureSize={84}>
      <Heading part="label_question" />
    </Banner>
    <Options />
    <Actions>
      <ComButton part="btn_commit" currentState="Yellow" text={text('quiz.tellThem')} />
    </Actions>
  </Popup>
));

/** Below the words the three medals stand whole. */
export const KnowAwardSkin = skin<KnowAwardPanel>(({ Page, Banner, Body, ListBox }) => (
  <Page gap={8}>
    <Banner scene="School" presenter="Teacher" picture="FQuiz_Medal_png" pictureSize={146} height={240}>
      <Body part="refreshTime_label" />
    </Banner>
    <ListBox part="rewards" rowClass={KnowAwardItem} />
  </Page>
));

export const KnowAwardItemSkin = skin<KnowAwardItem>(({ Group, Column, Heading, Rich, Small }) => (
  <Group>
    <WinnersStep />
    <Group part="labelGroup" left={158} right={16} top={2} height={134}>
      <Column left={0} right={0} verticalCenter={0} gap={4}>
        <Heading part="lblTitle" {...onStage} textAlign="left" size={29} textColor={0xffe28a} fit="shrink" />
        <Rich part="lblAbout" size={22} bold recolour={inTheEvening} stroke={4} strokeColor={colours.edge} />
        <Small part="lblHolder" {...onStage} textAlign="left" size={22} fit="shrink" />
      </Column>
    </Group>
  </Group>
));
