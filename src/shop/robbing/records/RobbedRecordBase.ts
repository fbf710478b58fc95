/*
 * Shows a list of past shop duels. The kind given to the constructor selects the request, the row
 * class and the text for an empty list, and the answer's records become the items. The subclasses
 * just fix the kind, so they can be created without arguments.
 */
import { text } from '../../../core/words.ts';
import { ConfigProto } from '../../../net/ConfigProto.ts';
import type { ShopDuelRecord } from '../../../net/messages.ts';
import { request } from '../../../net/request.ts';
import { BasePanel } from '../../../ui/panel/BasePanel.ts';
import type { ListBox } from '../../../ui/pieces/ListBox.tsx';
import { RobbedHitItem, RobbedNegotiation, RobbedType } from './RobbedRecordItem.ts';

/**
 * A further kind of duel needs its own entry here, since onCreate looks its kind up without a
 * fallback.
 */
const LISTS = {
  [RobbedType.Rebbed]: { id: ConfigProto.GReqShopRobRecordList, row: RobbedNegotiation, empty: 715006 },
  [RobbedType.Hit]: { id: ConfigProto.GReqShopStrikeRecordList, row: RobbedHitItem, empty: 715056 },
} as const;

/** Past duels of one kind. It asks once. */
export class RobbedRecordBase extends BasePanel {
  declare m_pListView: ListBox<ShopDuelRecord>;

  constructor(private readonly kind: RobbedType) {
    super();
    this.initApp('Robbed/Record/RobbedRecordBaseSkin');
  }

  override onCreate(): void {
    super.onCreate();
    const { id, row, empty } = LISTS[this.kind];
    // The row class and the empty text are set before asking, so the list is ready when the
    // records arrive.
    this.m_pListView.rowClass = row;
    this.m_pListView.empty = text(empty);
    request(id).for(this, { shows: ({ records }) => (this.m_pListView.items = records) });
  }
}

export class RobbedNegotiationRecord extends RobbedRecordBase {
  constructor() {
    super(RobbedType.Rebbed);
  }
}

export class RobbedHitRecord extends RobbedRecordBase {
  constructor() {
    super(RobbedType.Hit);
  }
}
