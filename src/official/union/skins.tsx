import { skin } from '../../engine/skin/skin.ts';
import { colours } from '../../ui/skins/look.ts';
import type { OfficialUnionItem } from './OfficialUnionItem.ts';

export const UnionItemSkin = skin<OfficialUnionItem>(
  ({ Group, Card, Column, Image, Heading, Body, Small, RoleHead, ComButton, OfficialHolderCard }, { text }) => (
    <Card column>
      <OfficialHolderCard part="Holder" />
      <Card look="inset" gap={12}>
        <Group width={84} height={84}>
          <RoleHead part="SealedHead" scaleX={0.66} scaleY={0.66} />
          <Image part="Img_Seal" source="FOfficial_Seal_png" touchEnabled={false} visible={false} />
        </Group>
        <Column grow gap={2}>
          <Heading part="Lbl_Title" size={22} />
          <Small part="Lbl_Privilege" />
          <Body part="Lbl_Sealed" size={21} lineSpacing={2} textColor={colours.gold} />
        </Column>
        <Heading part="Lbl_Time" textColor={colours.unmet} visible={false} />
        <ComButton part="Btn_Rectify" currentState="SYellow" text={text(741581)} visible={false} />
      </Card>
    </Card>
  ),
);
