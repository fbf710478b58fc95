import { skin } from '../../engine/skin/skin.ts';
import { colours, fill } from '../../ui/skins/look.ts';
import { StaffListItemSkin } from '../widgets/skins.tsx';
import { tickBar as TickBar } from '../widgets/tickPieces.tsx';
import type { StaffAdjustManager } from './StaffAdjustManager.ts';
import type { StaffMoveView } from './StaffMoveView.ts';
import { shopsInStrip, type StaffShopStrip } from './StaffShopStrip.ts';

const movePage = (caption: number) =>
  skin<StaffMoveView>(({ Page, StaffShopStrip, ListBox, Actions, ComButton }, { text }) => (
    <Page>
      <StaffShopStrip part="m_pShops" />
      <TickBar />
      <ListBox part="m_pList" parts={{ line: 'Lbl_ErrorStaffTips' }} emptyPicture="FCat_Chair_png" />
      <Actions>
        <ComButton part="Btn_Com" currentState="Yellow" text={text(caption)} />
      </Actions>
    </Page>
  ));

export const StaffAdjustInSkin = movePage(290303);
export const StaffAdjustOutSkin = movePage(290302);
export const StaffAdjustItemSkin = StaffListItemSkin;

export const StaffAdjustManagerSkin = skin<StaffAdjustManager>(
  ({ Page, StaffShopStrip, ListBox, Actions, ComButton }, { text }) => (
    <Page>
      <StaffShopStrip part="m_pShops" />
      <ListBox part="m_pList" empty={text('staff.move.allKept')} emptyPicture="FCat_Chair_png" />
      <Actions>
        <ComButton part="Btn_Com" currentState="Yellow" text={text('staff.move.nameKeeper')} />
      </Actions>
    </Page>
  ),
);

export const StaffShopStripSkin = skin<StaffShopStrip>(({ Group, Row, Image, FrameImage, Icon, Small }) => {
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
            <Image source="FCommon_ListItemBg_png" {...fill} touchEnabled />
            <Icon name="picture" size={80} horizontalCenter={0} top={4} />
            <Small
              name="name"
              size={20}
              bold
              fit="auto"
              textAlign="center"
              verticalAlign="middle"
              left={6}
              right={6}
              top={84}
              height={52}
            />
            <Small name="count" textColor={colours.gold} bold horizontalCenter={0} bottom={8} />
            <Image name="chosen" source="FCommon_Chosen_png" {...fill} />
          </Group>
        ))}
      </Row>
      {arrow('Btn_Left', 0, -1)}
      {arrow('Btn_Right', 606, 1)}
    </Group>
  );
});
