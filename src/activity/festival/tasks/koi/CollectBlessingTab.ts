import { CollectItem_TaskTab } from '../pieces/CollectItem_TaskTab.ts';

/** Looks like the tabs of the pieces, by the same skin. */
export class CollectBlessingTab extends CollectItem_TaskTab {}
