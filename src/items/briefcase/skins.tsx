import { skin } from '../../engine/skin/skin.ts';
import { outlined } from '../../ui/skins/look.ts';
import type { OpenBriefcaseIntroPanel } from './OpenBriefcaseIntroPanel.ts';
import { caseSize, type OpenBriefcasePanel } from './OpenBriefcasePanel.ts';

const link = {
  ...outlined,
  underline: true,
  touchEnabled: true,
  verticalAlign: 'middle',
  height: 60,
  top: 0,
} as const;

export const Bag_OpenBriefcasePanel = skin<OpenBriefcasePanel>(
  ({ Popup, Group, Image, Rich, Body, Row, Column, Stat, SelectProgress, Actions, ComButton }, { text }) => (
    <Popup>
      <Rich part="lbl_tip" text={text(731801)} textAlign="center" />
      <Row>
        <Column width={280}>
          <Stat part="Briefcase" icon="Item_9053_png" caption={text('briefcase.cases')} />
        </Column>
        <Column width={280}>
          <Stat part="key" icon="Item_9052_png" caption={text('briefcase.keys')} />
        </Column>
      </Row>
      <Group width={572} height={420}>
        <Image source="FBag_Vault_png" />
        <Group part="grpCase" width={caseSize} height={caseSize} horizontalCenter={0} y={-14} touchThrough>
          <Image part="img_Briefcase" source="FBag_Briefcase_png" />
        </Group>
        <Body part="lblIntro" text={text(509062)} left={18} {...link} />
        <Body part="lbl_record" text={text(731802)} right={18} {...link} />
      </Group>
      <Column paddingTop={56}>
        <SelectProgress part="progress" />
      </Column>
      <Actions>
        <ComButton part="open_btn" currentState="Yellow" text={text('briefcase.open')} />
      </Actions>
    </Popup>
  ),
);

export const OpenBriefcaseIntroSkin = skin<OpenBriefcaseIntroPanel>(
  ({ Popup, Group, Image, Title, Body }, { text }) => (
    <Popup>
      <Group width={572} height={420}>
        <Image source="FBag_Vault_png" />
        <Image
          source="FBag_Briefcase_png"
          width={caseSize}
          height={caseSize}
          horizontalCenter={0}
          y={-14}
          touchEnabled={false}
        />
        <Title text={text('briefcase.motto')} {...outlined} stroke={5} textAlign="center" left={16} right={16} y={14} />
      </Group>
      <Body part="lblDesc" text={text(509063)} />
    </Popup>
  ),
);
