import { skin } from '../../../engine/skin/skin.ts';
import { colours, outlined } from '../../../ui/skins/look.ts';
import { LandScene } from '../../block/pieces.tsx';
import type { BuildingEspecialView } from './BuildingEspecialView.ts';

export const BuildingEspecialViewSkin = skin<BuildingEspecialView>(
  ({ Page, Card, Column, Icon, Heading, Body, Actions, ComButton, BlockPreview }, { text }) => (
    <Page>
      <LandScene>
        <BlockPreview part="block" horizontalCenter={0} bottom={10} scaleX={1.3} scaleY={1.3} />
        <Heading part="lblTime" {...outlined} left={20} right={20} top={18} textAlign="center" />
      </LandScene>
      <Card well>
        <Icon source="FPublicView_Invitation_png" size={118} />
        <Column grow>
          <Body part="lblTip1" />
          <Body part="lblTip2" text={text('public.aboutEffects')} textColor={colours.soft} />
        </Column>
      </Card>
      <Actions>
        <ComButton part="btnEffect" currentState="Blue" text={text('public.effects')} />
        <ComButton part="btnInvite" currentState="Yellow" text={text('public.invite')} />
      </Actions>
    </Page>
  ),
);
