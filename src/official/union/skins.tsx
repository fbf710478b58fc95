import { skin } from '../../engine/skin/skin.ts';
import { colours, fill } from '../../ui/skins/look.ts';
import type { OfficialUnionItem } from './OfficialUnionItem.ts';

const INK = 0x6b4218;

/** Who may close companies, and his order as it hangs in the hall. */
export const UnionItemSkin = skin<OfficialUnionItem>(
  ({ Group, Card, Row, Column, Image, Heading, Body, Small, RoleHead, ComButton, OfficialHolderCard }, { text }) => (
    <Card column>
      <OfficialHolderCard part="Holder" />
      <Group minHeight={168}>
        <Image source="FOfficial_Order_png" {...fill} />
        <Row gap={14} left={40} right={34} top={0} bottom={0} paddingTop={34} paddingBottom={38}>
          <Group width={84} height={84}>
            <RoleHead part="SealedHead" scaleX={0.66} scaleY={0.66} />
            <Image part="Img_Seal" source="FOfficial_Seal_png" touchEnabled={false} visible={false} />
          </Group>
          <Column grow gap={2}>
            <Heading part="Lbl_Title" size={23} textColor={INK} />
            <Small part="Lbl_Privilege" textColor={INK} />
            <Body part="Lbl_Sealed" size={21} lineSpacing={2} textColor={colours.gold} />
          </Column>
          <Heading part="Lbl_Time" textColor={colours.unmet} visible={false} />
          <ComButton part="Btn_Rectify" currentState="SYellow" text={text(741581)} visible={false} />
        </Row>
      </Group>
    </Card>
  ),
);
