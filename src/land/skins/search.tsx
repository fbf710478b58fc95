import { skin } from '../../engine/skin/skin.ts';
import { colours, popupFrame } from '../../ui/skins/look.ts';
import type { BlockSearchView } from '../BlockSearchView.ts';

export const BlockSearchViewSkin = skin<BlockSearchView>(
  ({ Group, Image, Label, ComButton, PopUpComponent }, { text }) => (
    <Group width={620} height={420}>
      <Image {...popupFrame} />
      <Label part="m_pContent" size={25} textColor={colours.text} textAlign="center" left={48} right={48} y={136} />
      <Label part="m_pPrice" size={32} bold textColor={colours.text} horizontalCenter={0} y={226} />
      <ComButton part="m_pSearchBtn" currentState="Yellow" text={text('searchBtn')} horizontalCenter={0} bottom={44} />
      <PopUpComponent left={0} right={0} top={0} />
    </Group>
  ),
);
