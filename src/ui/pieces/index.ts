import { registerWidgets } from '../../engine/skin/skin.ts';
import { frames, type FramePieces } from './frames.tsx';
import { groups, type GroupPieces } from './groups.tsx';
import { rows, type RowPieces } from './rows.tsx';
import { texts, type TextPieces } from './texts.tsx';

declare module '../../engine/skin/skin.ts' {
  interface Pieces<Host> extends FramePieces<Host>, GroupPieces<Host>, RowPieces<Host>, TextPieces<Host> {}
}

// The pieces that are classes (`ListBox`, `Cost` …) are tags like every other widget of the game.
registerWidgets({ ...frames, ...groups, ...rows, ...texts });
