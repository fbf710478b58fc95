import { type Part, piece, skin } from '../../../engine/skin/skin.ts';
import type { Rich } from '../../../ui/pieces/Rich.ts';
import { colours, fill, onPlate, outlined } from '../../../ui/skins/look.ts';
import { WinnersStep } from '../../awards/skins.tsx';
import { GoalShelf, onPoster, onFoot, poster } from '../../hub/pieces.tsx';
import type { ExtraReward } from './ExtraReward.ts';
import { ExtraRewardItem } from './ExtraRewardItem.ts';
import type { IntegralReward } from './IntegralReward.ts';
import { IntegralRewardItem } from './IntegralRewardItem.ts';
import type { WorldBoss } from './WorldBoss.ts';

const onCity = { ...outlined, stroke: 4, strokeColor: colours.edge } as const;

/** Small while he fights. Without a fight the rules have the room of its button. */
const Rule = piece<{ part: Part<WorldBoss, Rich>; icon: string }, WorldBoss>(({ part, icon }, { Row, Image, Rich }) => (
  <Row gap={10}>
    <Image source={icon} width={26} height={26} states={{ quiet: { width: 40, height: 40 } }} />
    <Rich
      part={part}
      size={22}
      textColor={colours.soft}
      grow
      states={{ quiet: { size: 23, textColor: colours.text } }}
    />
  </Row>
));

export const WorldBossSkin = skin<WorldBoss>(
  ({ Page, Group, Image, Column, Row, Icon, Label, Rich, Meter, Heading, Actions, ComButton }, { text }) => (
    <Page gap={10}>
      <Group width={658} height={500}>
        <Image source="FBoss_City_png" {...fill} />
        <Group width={658} height={500}>
          <Image part="imgBoss" source="FBoss_Figure_png" width={620} height={490} x={19} y={500} anchorY={490} />
          <Image part="imgBeaten" source="FBoss_Beaten_png" width={620} height={490} x={19} y={10} visible={false} />
        </Group>
        <Image source="FBoss_Front_png" left={0} right={0} bottom={0} height={120} />
        <Image part="imgClaws" source="FBoss_Claws_png" x={19} bottom={-8} width={620} height={150} />
        <Group
          part="effectGroup"
          left={90}
          right={40}
          top={250}
          height={190}
          touchEnabled={false}
          touchChildren={false}
        />
        <Label part="lblName" {...onCity} size={28} left={16} top={12} width={200} />
        <Label part="lblTime" {...onCity} size={22} right={16} top={14} width={200} textAlign="right" />
        <Group part="tip" left={40} right={40} bottom={20} height={92} visible={false}>
          <Image source="FBoss_Veil_png" {...fill} />
          <Rich part="lblTip" size={25} bold textColor={colours.white} {...onPlate(20)} />
        </Group>
      </Group>
      <Meter part="hp" colour="red" caption={text('boss.health')} />
      <Row height={52} gap={12}>
        <Icon source="FBoss_Score_png" size={46} />
        <Heading part="lblScore" grow fit="shrink" />
        <Heading part="lblFights" fit="shrink" />
        <Image part="btnAdd" source="FBoss_Add_png" width={52} height={52} />
      </Row>
      <Column gap={2} states={{ quiet: { gap: 8 } }}>
        <Rule part="lblRule1" icon="FBoss_All_png" />
        <Rule part="lblRule2" icon="FBoss_Duel_png" />
        <Rule part="lblRule3" icon="FBoss_Score_png" />
        <Rule part="lblRule4" icon="FBoss_Return_png" />
      </Column>
      <Actions>
        <ComButton part="btnFight" currentState="Yellow" text={text('boss.fight')} />
      </Actions>
    </Page>
  ),
);

export const IntegralRewardSkin = skin<IntegralReward>(
  ({ Page, Group, Image, Column, Label, Body, ListBox }, { text }) => (
    <Page>
      <Group {...poster}>
        <Image source="FBoss_Hoard_png" {...onFoot} />
        <Column left={24} width={380} verticalCenter={0} gap={8}>
          <Label text={text('boss.hoard')} {...onPoster} size={32} />
          <Body text={text('boss.hoardRule')} textColor={colours.white} />
        </Column>
      </Group>
      <ListBox part="rewards" rowSpacing={0} rowClass={IntegralRewardItem} />
    </Page>
  ),
);

export const IntegralRewardItemSkin = skin<IntegralRewardItem>(({ Label, Meter }) => (
  <GoalShelf rail={<Meter part="progress" bare slim colour="yellow" />}>
    <Label part="lblTitle" size={24} bold textColor={colours.text} fit="shrink" grow />
    <Label part="lblProgress" size={20} textColor={colours.soft} />
  </GoalShelf>
));

export const ExtraRewardSkin = skin<ExtraReward>(({ Page, Group, Image, Column, Label, Body, ListBox }, { text }) => (
  <Page>
    <Group {...poster}>
      <Image source="FBoss_Glory_png" {...onFoot} />
      <Column left={24} width={380} verticalCenter={0} gap={8}>
        <Label text={text('boss.glory')} {...onPoster} size={32} />
        <Body text={text('boss.gloryRule')} textColor={colours.white} />
      </Column>
    </Group>
    <ListBox part="rewards" rowClass={ExtraRewardItem} />
  </Page>
));

export const ExtraRewardItemSkin = skin<ExtraRewardItem>(() => <WinnersStep />);
