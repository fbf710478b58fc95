import type { Group } from '../../engine/display/Group.ts';
import { type Part, piece, skin } from '../../engine/skin/skin.ts';
import { outlined } from '../../ui/skins/look.ts';
import type { BlockInfo } from './BlockInfo.ts';
import { LandQuotas, LandScene } from './pieces.tsx';

const Tool = piece<{ part: Part<BlockInfo, Group>; icon: string; caption: string }, BlockInfo>(
  ({ part, icon, caption }, { Column, Icon, Body }, { text }) => (
    <Column part={part} width={116} gap={0} visible={false}>
      <Icon source={icon} size={84} />
      <Body text={text(caption)} textAlign="center" fit="shrink" {...outlined} />
    </Column>
  ),
);

export const BlockInfoSkin = skin<BlockInfo>(
  ({ Page, Column, Card, Stat, Actions, ComButton, LocationTip, BlockPreview }, { text }) => (
    <Page>
      <LandScene>
        <BlockPreview part="preview" horizontalCenter={0} bottom={8} scaleX={1.15} scaleY={1.15} />
        <LocationTip part="locationTip" left={14} top={14} />
        <Column right={10} bottom={16} gap={12}>
          <Tool part="GroupMoveBtn" icon="FLand_Move_png" caption="land.move" />
          <Tool part="GroupRemoveBtn" icon="FLand_Remove_png" caption="land.remove" />
        </Column>
      </LandScene>
      <Card column gap={12}>
        <Stat bare part="lblNick" icon="FLand_Owner_png" caption={text('land.owner')} text="–" maxLines={2} />
        <Stat bare part="lblBlockWorth" icon="FCommon_Cash_png" caption={text('land.worth')} text="–" />
        <Stat bare part="lblAreaPeo" icon="FLand_Residents_png" caption={text('land.residents')} text="–" />
        <Stat bare part="lblExtendPeo" icon="FLand_People_png" caption={text('land.people')} text="–" />
      </Card>
      <LandQuotas />
      {/* The guide's arrow has room between them. */}
      <Actions minHeight={88} gap={90}>
        <ComButton part="BtnDiscard" currentState="Blue" text={text(203)} visible={false} />
        <ComButton part="BtnView" currentState="Blue" visible={false} />
        <ComButton part="BtnBuild" currentState="Yellow" visible={false} />
      </Actions>
    </Page>
  ),
);
