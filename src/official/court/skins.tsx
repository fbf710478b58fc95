import type { TextInput } from '../../engine/kit/TextInput.ts';
import { skin } from '../../engine/skin/skin.ts';
import { cast, colours, fill, inTheEvening } from '../../ui/skins/look.ts';
import type { HighPostsPage } from './HighPostsPage.ts';
import type { OfficialCourtItem } from './OfficialCourtItem.ts';
import type { OfficialHolderCard } from './OfficialHolderCard.ts';
import type { OfficialMansionItem } from './OfficialMansionItem.ts';
import type { OfficialMansionView } from './OfficialMansionView.ts';

const FOUR = [1, 2, 3, 4];
const DECLARATION_LENGTH = 60;
const DECLARATION_HEIGHT = 172;

export const OfficialCourtViewSkin = skin<HighPostsPage>(({ Page, Banner, Title, Body, Scroll }) => (
  <Page room="FRoom_MarbleWalls_png">
    <Banner part="Group_Banner" scene="Hall" presenter="Officer" picture="FOfficial_Union_png" pictureSize={88} gap={4}>
      <Title part="Lbl_Heading" />
      <Body part="Lbl_Intro" size={21} lineSpacing={3} />
    </Banner>
    <Body part="Lbl_About" size={24} bold textAlign="center" visible={false} />
    <Scroll parts={{ content: 'Group_Items' }} />
  </Page>
));

export const OfficialHolderCardSkin = skin<OfficialHolderCard>(
  ({ Group, Row, Column, Image, Tag, Heading, Small, RoleHead }, { text }) => (
    <Group>
      <Row {...fill} gap={14}>
        <RoleHead part="Head" scaleX={0.8} scaleY={0.8} />
        <Column grow gap={4}>
          <Row gap={8}>
            <Tag parts={{ label: 'Lbl_Post' }} />
            <Image part="Img_Mine" source="FOfficial_Mine_png" width={30} height={34} visible={false} />
          </Row>
          <Column part="Group_Holder" gap={2} visible={false}>
            <Heading part="Lbl_Name" />
            <Row gap={8}>
              <Small part="Lbl_Level" bold />
              <Row grow gap={0}>
                <Small text={text(731026)} />
                <Small part="Lbl_Clan" fit="auto" grow />
              </Row>
            </Row>
          </Column>
          <Heading
            part="Lbl_Election"
            text={text(741605)}
            size={24}
            height={60}
            verticalAlign="middle"
            textColor={colours.met}
            visible={false}
          />
        </Column>
      </Row>
    </Group>
  ),
);

/** Who holds the post, and his residence in its park. Of what that brings, the sum counts. */
export const CourtItemSkin = skin<OfficialCourtItem>(
  ({ Card, Group, Column, Image, Title, Heading, Small, Rich, OfficialHolderCard }) => (
    <Card column gap={10}>
      <OfficialHolderCard part="Holder" />
      <Group part="Group_Mansion" height={248}>
        <Image source="FHead_Park_png" {...fill} />
        <Image part="Img_Building" width={262} height={248} x={16} bottom={0} />
        <Column left={300} right={14} verticalCenter={0} gap={2}>
          <Title part="Lbl_Title" {...cast()} size={36} fit="shrink" />
          <Rich part="Lbl_Place" recolour={inTheEvening} />
          <Column part="Group_Additions" gap={0} paddingTop={6}>
            {[1, 2, 3].map(() => (
              <Small size={21} recolour={inTheEvening} fit="shrink" />
            ))}
            <Heading {...cast()} size={32} textColor={0xffe27a} fit="shrink" />
          </Column>
        </Column>
      </Group>
    </Card>
  ),
);

const INK = 0x6b4218;

/** The holder writes on the decree itself. */
const OnDecree = skin<TextInput>(({ Group, Label }) => (
  <Group>
    <Label part="promptDisplay" size={25} textColor={0xa98a5c} left={46} right={96} top={36} />
    <Label
      part="textDisplay"
      size={25}
      bold
      lineSpacing={4}
      textColor={INK}
      left={46}
      right={96}
      top={36}
      bottom={30}
    />
  </Group>
));

export const OfficialMansionViewSkin = skin<OfficialMansionView>((tags, { text }) => {
  const { Group, Page, Card, Row, Column, Section, Space, Actions, Image, Icon, Tag, Heading, Body, Small } = tags;
  const { RoleHead, Field, Scroll, Scroller, List, ComButton } = tags;
  return (
    <Group width={690} height={900}>
      <Page {...fill} height={NaN} room="FRoom_MarbleWalls_png">
        <Group height={350}>
          <Image source="FOfficial_Office_png" {...fill} />
          <Image part="Img_Portrait" horizontalCenter={0} bottom={46} width={237} height={290} />
          <Image source="FOfficial_Desk_png" horizontalCenter={0} bottom={0} />
          <Tag parts={{ label: 'Lbl_Post' }} horizontalCenter={0} bottom={10} />
          <Icon part="Img_Card" size={72} right={16} top={16} />
        </Group>
        <Card well>
          <RoleHead part="Head" scaleX={0.88} scaleY={0.88} />
          <Column grow gap={4}>
            <Heading part="Lbl_Name" />
            <Row gap={8}>
              <Small part="Lbl_Level" bold />
              <Small text={text(741612)} />
              <Small part="Lbl_Clan" fit="auto" grow />
            </Row>
            <Small part="Lbl_Term" textColor={colours.gold} bold />
          </Column>
        </Card>
        <Section title={text('official.declaration')} gap={4}>
          <Group height={DECLARATION_HEIGHT}>
            <Image source="FOfficial_Decree_png" {...fill} />
            <Scroll left={44} right={96} verticalCenter={0} maxHeight={DECLARATION_HEIGHT - 64}>
              <Body part="Lbl_Enounce" size={27} bold textColor={INK} textAlign="center" />
            </Scroll>
            <Field
              part="Input_Enounce"
              skin={OnDecree}
              multiline
              maxChars={DECLARATION_LENGTH}
              height={DECLARATION_HEIGHT}
            />
          </Group>
          <Small part="Lbl_EditHint" text={text('official.editHint')} textAlign="right" />
        </Section>
        <Space />
        <Heading part="Lbl_Gift" size={22} textColor={colours.met} textAlign="center" />
        <Actions>
          <ComButton part="Btn_History" currentState="Blue" width={200} text={text('official.pastHolders')} />
          <ComButton part="Btn_Visit" currentState="Yellow" width={200} />
          <ComButton part="Btn_Additions" currentState="Blue" width={200} text={text('official.additions')} />
        </Actions>
      </Page>
      <Group part="Group_History" left={8} right={8} bottom={104} height={492} visible={false}>
        <Image source="FOfficial_Gallery_png" {...fill} touchEnabled />
        <Scroller part="Scroller_History" left={16} right={16} top={16} bottom={16} horizontalPolicy="off">
          <List part="List_History" gap={10} />
        </Scroller>
        <Body
          part="Lbl_NoHistory"
          text={text('official.noHistory')}
          textColor={colours.white}
          horizontalCenter={0}
          verticalCenter={0}
        />
      </Group>
      <Card part="Group_Bubble" look="gold" column right={40} bottom={104} width={400} visible={false}>
        <Column part="Group_Additions">
          {FOUR.map(() => (
            <Body textColor={colours.onTip} />
          ))}
        </Column>
      </Card>
    </Group>
  );
});

export const MansionItemSkin = skin<OfficialMansionItem>(({ Card, Row, Column, Tag, Small, Rich, RoleHead }) => (
  <Card well>
    <RoleHead part="Head" scaleX={0.73} scaleY={0.73} />
    <Column grow gap={6}>
      <Row>
        <Rich part="Lbl_Name" size={24} bold grow />
        <Tag colour="blue" parts={{ label: 'Lbl_Round' }} />
      </Row>
      <Small part="Lbl_Enounce" />
    </Column>
  </Card>
));
