/*
 * Lays out the block information window: the scene with two tools for block groups, a gold card
 * with worth and owner, two population figures, the quotas and a row of action buttons. The view
 * reaches its controls through the `part` names, and the skin itself holds no logic. Figures start
 * as a dash, while the tools and action buttons start hidden and stay so until something outside
 * the skin shows them.
 */
import type { Group } from '../../engine/display/Group.ts';
import { type Part, piece, skin } from '../../engine/skin/skin.ts';
import { colours, outlined } from '../../ui/skins/look.ts';
import type { BlockInfo } from './BlockInfo.ts';
import { LandQuotas, LandScene } from './pieces.tsx';

/**
 * The part goes on the column, so showing, hiding or tapping that member takes icon and caption
 * together. Its type admits just those members of BlockInfo that are a Group, so a misspelt name
 * fails to compile. `caption` is a key that is looked up here, not finished text.
 */
const Tool = piece<{ part: Part<BlockInfo, Group>; icon: string; caption: string }, BlockInfo>(
  ({ part, icon, caption }, { Column, Icon, Body }, { text }) => (
    <Column part={part} width={116} gap={0} visible={false}>
      <Icon source={icon} size={84} />
      <Body text={text(caption)} textAlign="center" fit="shrink" {...outlined} />
    </Column>
  ),
);

/**
 * Each `part` must match a member of BlockInfo, so a member renamed there has to be renamed here
 * too.
 */
export const BlockInfoSkin = skin<BlockInfo>(
  (
    { Page, Row, Column, Card, Stat, Icon, Small, Title, Heading, Actions, ComButton, LocationTip, BlockPreview },
    { text },
  ) => (
    <Page>
      <LandScene>
        <BlockPreview part="preview" horizontalCenter={0} bottom={10} scaleX={1.4} scaleY={1.4} />
        <LocationTip part="locationTip" left={14} top={14} />
        <Column right={10} bottom={16} gap={12}>
          <Tool part="GroupMoveBtn" icon="FLand_Move_png" caption="land.move" />
          <Tool part="GroupRemoveBtn" icon="FLand_Remove_png" caption="land.remove" />
        </Column>
      </LandScene>
      <Card look="gold" gap={14}>
        <Icon source="FCommon_Cash_png" size={64} />
        <Column grow gap={0}>
          <Small text={text('land.worth')} />
          <Title part="lblBlockWorth" text="–" textColor={colours.gold} />
        </Column>
        <Icon source="FLand_Owner_png" size={52} />
        <Column width={230} gap={0}>
          <Small text={text('land.owner')} />
          <Heading part="lblNick" text="–" maxLines={2} />
        </Column>
      </Card>
      <Row gap={10}>
        <Column grow>
          <Stat part="lblAreaPeo" icon="FLand_Residents_png" caption={text('land.residents')} text="–" />
        </Column>
        <Column grow>
          <Stat part="lblExtendPeo" icon="FLand_People_png" caption={text('land.people')} text="–" />
        </Column>
      </Row>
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
