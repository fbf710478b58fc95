/*
 * Draws one row of a server list as a plate with the server's name on it.
 */
import { skin } from '../../engine/skin/skin.ts';
import { fill, onPlate } from '../../ui/skins/look.ts';
import type { ServerListRender } from './ServerListRender.ts';

/**
 * The height is fixed at 72 and the width left open. A name too long for the plate is shrunk to
 * fit.
 */
export const ServerRenderSkin = skin<ServerListRender>(({ Group, Image, Label }) => (
  <Group height={72}>
    <Image source="FSetting_ListBtn_png" {...fill} />
    <Label part="lblSerName" size={26} bold {...onPlate(20)} fit="shrink" />
  </Group>
));
