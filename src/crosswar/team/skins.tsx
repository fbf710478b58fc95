/*
 * Gives the base panel an empty group, sized by the shared page height.
 */
import { skin } from '../../engine/skin/skin.ts';
import type { CrossWarFactory } from './CrossWarFactory.ts';
import { pageHeight } from './look.ts';

export const CrossWarBasePanelSkin = skin<CrossWarFactory>(({ Group }) => <Group width={690} height={pageHeight} />);
