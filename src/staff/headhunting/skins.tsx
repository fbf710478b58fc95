import { piece, skin } from '../../engine/skin/skin.ts';
import type { Presenter, Scene } from '../../ui/pieces/groups.tsx';
import { colours, fill, inTheEvening } from '../../ui/skins/look.ts';
import type { CompanySurveyItem } from './CompanySurveyItem.ts';
import type { CompanySurveyView } from './CompanySurveyView.ts';
import type { HeadhuntingPage } from './HeadhuntingPage.ts';
import { TargetCompanyItemView } from './TargetCompanyItemView.ts';
import type { TargetCompanyPanelView } from './TargetCompanyPanelView.ts';

const page = { width: 690, height: 960 };
const candidates = { rowClass: TargetCompanyItemView, inRoom: 'light', emptyPicture: 'FCat_Glass_png' } as const;
/** A combo lies over its page, so that its open list covers the rows. */
const combo = { x: 16, y: 16 };

const Poaching = piece<object, HeadhuntingPage>((_, { Row, Column, Heading, Countdown, ComButton }, { text }) => (
  <Row paddingLeft={28} paddingRight={12} paddingBottom={18}>
    <Column grow gap={4}>
      <Heading part="Lbl_Times" size={23} recolour={inTheEvening} />
      <Countdown
        part="Lbl_Cooldown"
        size={21}
        textColor={colours.gold}
        recolour={inTheEvening}
        wording={text('poach.cooldown')}
        ended={text('poach.ready')}
      />
    </Column>
    <ComButton part="Btn_Poach" currentState="Yellow" width={300} text={text('poach.button')} />
  </Row>
));

const pageUnder = (scene: Scene, presenter: Presenter, intro: string) =>
  skin<HeadhuntingPage>(({ Page, Banner, Body, ListBox }, { text }) => (
    <Page height={page.height} room="FRoom_Files_png">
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
  ({ Group, Page, Row, Countdown, ListBox, SelectTag, ComButton }, { text }) => (
    <Group {...page}>
      <Page height={page.height} room="FRoom_Files_png">
        <Row height={62} paddingLeft={330}>
          <Countdown
            part="Lbl_SurveyLeft"
            size={21}
            textColor={colours.soft}
            recolour={inTheEvening}
            wording={text('poach.surveyLeft')}
            grow
          />
          <ComButton part="Btn_Survey" currentState="SBlue" text={text('poach.survey.button')} />
        </Row>
        <ListBox part="m_pList" {...candidates} />
        <Poaching />
      </Page>
      <SelectTag part="m_pCompanies" {...combo} width={316} />
    </Group>
  ),
);

export const CompanySurveyViewSkin = skin<CompanySurveyView>(
  ({ Group, Page, Image, Banner, Body, Row, Field, Rich, ListBox, SelectTag, ComButton }, { text }) => (
    <Group {...page}>
      <Page height={page.height} room="FRoom_CorkWalls_png">
        <Banner board backdrop="FCounter_Survey_png">
          <Body part="Lbl_Right" textAlign="center" visible={false} />
          <Body part="Lbl_Tip" textAlign="center" />
        </Banner>
        <Row height={62} paddingLeft={182} gap={10}>
          <Field part="m_pInput" prompt={text('poach.survey.prompt')} maxChars={32} grow />
          <ComButton part="Btn_Search" currentState="SBlue" text={text('poach.survey.search')} />
        </Row>
        <ListBox
          part="m_pList"
          tiles={3}
          rowSpacing={4}
          empty={text('poach.survey.first')}
          emptyPicture="FCat_Glass_png"
        />
        <Row paddingLeft={4} paddingRight={4}>
          <Group grow height={72}>
            <Image source="FCommon_Tip_png" {...fill} />
            <Rich part="Lbl_Cost" size={25} left={18} right={14} verticalCenter={0} />
          </Group>
          <ComButton part="Btn_Probe" currentState="Yellow" text={text('poach.survey.button')} />
        </Row>
      </Page>
      <SelectTag part="m_pKind" x={combo.x} y={combo.y + 276} width={172} />
    </Group>
  ),
);

/** A photo on the detective's board. */
export const CompanySurveyItemSkin = skin<CompanySurveyItem>(
  ({ Group, Image, RoleHead, Row, Column, Heading, Small, Tag }) => (
    <Group width={214} height={296}>
      <Group part="ContentGroup" {...fill}>
        <Image source="FTask_Note0_png" {...fill} />
        <RoleHead part="m_pHead" scaleX={0.94} scaleY={0.94} x={48} y={32} />
        <Column left={20} right={20} top={156} gap={3}>
          <Heading part="Lbl_Name" size={23} textAlign="center" fit="shrink" />
          <Row gap={6} horizontalAlign="center">
            <Tag colour="blue" parts={{ label: 'Lbl_Level' }} />
            <Small part="Lbl_ClanText" size={21} />
          </Row>
          <Small part="Lbl_Clan" size={21} bold textAlign="center" fit="shrink" />
          <Row part="Group_Poach" gap={6} horizontalAlign="center" visible={false}>
            <Small part="Lbl_PoachText" size={21} />
            <Heading part="Lbl_Poach" size={24} textColor={colours.gold} />
          </Row>
        </Column>
      </Group>
      <Image part="Img_Chosen" source="FCommon_Chosen_png" left={6} right={6} top={8} bottom={8} />
    </Group>
  ),
);
