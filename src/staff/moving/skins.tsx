import { skin } from '../../engine/skin/skin.ts';
import { cast, colours, fill } from '../../ui/skins/look.ts';
import { beside, cardFace as CardFace, cardSize, inPairs, onCard } from '../widgets/cardPieces.tsx';
import { tickBar as TickBar } from '../widgets/tickPieces.tsx';
import type { StaffAdjustItem } from './StaffAdjustItem.ts';
import type { StaffAdjustManager } from './StaffAdjustManager.ts';
import type { StaffMoveView } from './StaffMoveView.ts';
import { shopsInStrip, type StaffShopStrip } from './StaffShopStrip.ts';

/** The second row of people shows its portraits whole. */
const HEIGHT = 1000;

const movePage = (caption: number) =>
  skin<StaffMoveView>(({ Page, StaffShopStrip, ListBox, Actions, ComButton }, { text }) => (
    <Page height={HEIGHT}>
      <StaffShopStrip part="m_pShops" />
      <TickBar />
      <ListBox part="m_pList" parts={{ line: 'Lbl_ErrorStaffTips' }} {...inPairs} emptyPicture="FCat_Chair_png" />
      <Actions paddingTop={0}>
        <ComButton part="Btn_Com" currentState="Yellow" text={text(caption)} />
      </Actions>
    </Page>
  ));

export const StaffAdjustInSkin = movePage(290303);
export const StaffAdjustOutSkin = movePage(290302);

/** Below his face and what he can do, a line has room for shop and post. */
const POST = { left: 13, right: 13, y: 186, height: 26 } as const;

export const StaffAdjustItemSkin = skin<StaffAdjustItem>(({ Group, Image, Icon, Label, TeamSkills }) => (
  <Group width={cardSize.width} height={cardSize.height + 28}>
    <CardFace behind={<Image part="Img_Chosen" {...onCard.chosen} />}>
      <Icon source="FStaff_Hobby_png" size={26} x={153} y={46} />
      <Label part="Lbl_Hobby" {...beside} size={22} left={184} y={46} />
      <TeamSkills part="Group_Skills" wraps x={152} y={80} />
      <Label part="Lbl_Post" {...POST} size={22} bold fit="shrink" />
      <Group part="Btn_Place" width={60} height={60} x={-2} y={100} visible={false}>
        <Icon source="FStaff_Place_png" size={42} horizontalCenter={0} verticalCenter={0} />
      </Group>
      <Icon part="Img_Tick" size={46} right={8} y={136} />
    </CardFace>
  </Group>
));

export const StaffAdjustManagerSkin = skin<StaffAdjustManager>(
  ({ Page, StaffShopStrip, ListBox, Actions, ComButton }, { text }) => (
    <Page height={HEIGHT}>
      <StaffShopStrip part="m_pShops" />
      <ListBox part="m_pList" {...inPairs} empty={text('staff.move.allKept')} emptyPicture="FCat_Chair_png" />
      <Actions paddingTop={0}>
        <ComButton part="Btn_Com" currentState="Yellow" text={text('staff.move.nameKeeper')} />
      </Actions>
    </Page>
  ),
);

export const StaffShopStripSkin = skin<StaffShopStrip>((tags) => {
  const { Group, Row, Column, Image, FrameImage, Icon, Title, Small, Meter } = tags;
  const arrow = (part: 'Btn_Left' | 'Btn_Right', x: number, scaleX: number) => (
    <Group part={part} x={x} y={10} width={52} height={170}>
      <Icon source="FCommon_ArrowRight_png" size={36} x={26} y={67} anchorX={18} scaleX={scaleX} />
    </Group>
  );
  return (
    <Group width={658} height={190}>
      <FrameImage source="FCommon_Inset_png" {...fill} />
      <Row part="Group_Shops" gap={6} horizontalAlign="center" left={50} right={50} top={10}>
        {Array.from({ length: shopsInStrip }, () => (
          <Group width={134} height={170}>
            <FrameImage source="FCommon_ListItemBg_png" {...fill} touchEnabled />
            <Icon name="picture" size={100} horizontalCenter={0} top={-6} />
            <Small
              name="name"
              size={20}
              bold
              fit="auto"
              textAlign="center"
              verticalAlign="middle"
              left={6}
              right={6}
              top={90}
              height={48}
            />
            <Small name="count" textColor={colours.gold} bold horizontalCenter={0} bottom={8} />
            <Image name="chosen" source="FCommon_Chosen_png" {...fill} />
          </Group>
        ))}
      </Row>
      {arrow('Btn_Left', 0, -1)}
      {arrow('Btn_Right', 606, 1)}
      <Group part="Group_Only" {...fill} visible={false}>
        <Image source="FStaff_Forecourt_png" {...fill} />
        <Icon part="Img_Only" size={168} x={56} y={-14} />
        <Column gap={10} left={282} right={26} verticalCenter={0}>
          <Title part="Lbl_Only" size={36} {...cast()} fit="shrink" />
          <Meter part="only" icon="FStaff_People_png" colour="yellow" />
        </Column>
      </Group>
    </Group>
  );
});
