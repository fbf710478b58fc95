import { piece, skin } from '../../engine/skin/skin.ts';
import type { Presenter, Scene } from '../../ui/pieces/groups.tsx';
import { colours, fill } from '../../ui/skins/look.ts';
import type { CompanySurveyItem } from './CompanySurveyItem.ts';
import type { CompanySurveyView } from './CompanySurveyView.ts';
import type { HeadhuntingPage } from './HeadhuntingPage.ts';
import { TargetCompanyItemView } from './TargetCompanyItemView.ts';
import type { TargetCompanyPanelView } from './TargetCompanyPanelView.ts';

const page = { width: 690, height: 960 };
const candidates = { rowClass: TargetCompanyItemView, emptyPicture: 'FCat_Glass_png' };

const Poaching = piece<object, HeadhuntingPage>((_, { Row, Column, Heading, Countdown, ComButton }, { text }) => (
  <Row paddingLeft={10}>
    <Column grow gap={4}>
      <Heading part="Lbl_Times" size={23} />
      <Countdown
        part="Lbl_Cooldown"
        size={21}
        textColor={colours.gold}
        wording={text('poach.cooldown')}
        ended={text('poach.ready')}
      />
    </Column>
    <ComButton part="Btn_Poach" currentState="Yellow" width={300} text={text('poach.button')} />
  </Row>
));

const pageUnder = (scene: Scene, presenter: Presenter, intro: string) =>
  skin<HeadhuntingPage>(({ Page, Banner, Body, ListBox }, { text }) => (
    <Page height={page.height}>
      <Banner scene={scene} presenter={presenter} pictureSize={104}>
        <Body text={text(intro)} size={24} />
      </Banner>
      <ListBox part="m_pList" {...candidates} />
      <Poaching />
    </Page>
  ));

export const RecommendPanelSkin = pageUnder('Sunset', 'Scout', 'poach.intro.recommended');
export const HoppingStaffPanelSkin = pageUnder('Town', 'Courier', 'poach.intro.lost');

export const TargetCompanyPanelSkin = skin<TargetCompanyPanelView>(
  ({ Group, Page, Banner, Row, Countdown, ListBox, SelectTag, ComButton }, { text }) => (
    <Group {...page}>
      <Page {...fill} height={NaN}>
        <Banner scene="Town" presenter="Scout" pictureSize={124} gap={6}>
          {/* The combo's place. */}
          <Group height={60} />
          <Row height={62}>
            <Countdown part="Lbl_SurveyLeft" size={24} bold wording={text('poach.surveyLeft')} grow />
            <ComButton part="Btn_Survey" currentState="SBlue" text={text('poach.survey.button')} />
          </Row>
        </Banner>
        <ListBox part="m_pList" {...candidates} />
        <Poaching />
      </Page>
      {/* Over its page, so that its open list covers the rows. */}
      <SelectTag part="m_pCompanies" x={236} y={44} width={418} />
    </Group>
  ),
);

export const CompanySurveyViewSkin = skin<CompanySurveyView>(
  ({ Group, Page, Banner, Body, Row, Field, Rich, ListBox, SelectTag, ComButton }, { text }) => (
    <Group {...page}>
      <Page {...fill} height={NaN}>
        <Banner board backdrop="FCounter_Survey_png">
          <Body part="Lbl_Right" textAlign="center" visible={false} />
          <Body part="Lbl_Tip" textAlign="center" />
        </Banner>
        <Row height={62} paddingLeft={182} gap={10}>
          <Field part="m_pInput" prompt={text('poach.survey.prompt')} maxChars={32} grow />
          <ComButton part="Btn_Search" currentState="SBlue" text={text('poach.survey.search')} />
        </Row>
        <ListBox part="m_pList" empty={text('poach.survey.first')} emptyPicture="FCat_Glass_png" />
        <Row paddingLeft={10}>
          <Rich part="Lbl_Cost" size={26} grow />
          <ComButton part="Btn_Probe" currentState="Yellow" text={text('poach.survey.button')} />
        </Row>
      </Page>
      <SelectTag part="m_pKind" x={16} y={292} width={172} />
    </Group>
  ),
);

export const CompanySurveyItemSkin = skin<CompanySurveyItem>(({ PlayerRow, Row, Column, Title, Small, Tag }) => (
  <PlayerRow
    selectable
    parts={{ head: 'm_pHead', name: 'Lbl_Name' }}
    below={
      <Row gap={8}>
        <Tag colour="blue" parts={{ label: 'Lbl_Level' }} />
        <Small part="Lbl_ClanText" />
        <Small part="Lbl_Clan" bold fit="auto" grow />
      </Row>
    }
  >
    <Column part="Group_Poach" width={120} gap={0} visible={false}>
      <Title part="Lbl_Poach" textColor={colours.gold} textAlign="center" />
      <Small part="Lbl_PoachText" size={22} textAlign="center" />
    </Column>
  </PlayerRow>
));
