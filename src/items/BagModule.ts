import { PropUseType } from '../core/shared/companyTypes.ts';
import { ItemId } from '../core/shared/itemTypes.ts';
import { notify, rich, text } from '../core/words.ts';
import { lumo } from '../lumo.ts';
import { ConfigProto } from '../net/ConfigProto.ts';
import { isWaiting, request } from '../net/request.ts';
import type { UseRecord } from './BagData.ts';

const TEXT = {
  useFailed: 27007,
  moreTrainings: 710054,
  morePublicity: 710055,
  titleWon: 118510,
  titleNames: 118550,
  dropped: 730196,
  extended: 730138,
};
/** Title n is item `base` + n. */
const TITLE_ITEMS = { base: 9910, last: 9987 };

/** The bag's requests. Their answers take effect whether or not the panel that asked is still open. */
export class BagModule {
  static use(use: UseRecord, count: number) {
    const { item_id, expire_time, staff_id } = use;
    const isForStaff = use.use_type === PropUseType.PUT_STAFF;
    const reads = (): void => (isForStaff ? lumo.StaffModule.loadRoster() : lumo.RoleData.reload());
    const then = { refusal: TEXT.useFailed, answered: () => takeEffect(use, count), reads };
    return isForStaff
      ? request(ConfigProto.PRO_REQ_STAFFUSEITEM, { item_id, staff_id, number: count }, then)
      : request(ConfigProto.PRO_REQ_USEITEM, { item_id, expire_time, use_num: count }, then);
  }

  /** The whole stack goes. */
  static drop({ item_id, expire_time }: UseRecord) {
    const dropped = rich(TEXT.dropped, lumo.IconHelper.getItemName(item_id), lumo.BagData.GetNum(item_id, expire_time));
    return request(ConfigProto.GReqDiscardItem, { item_id, expire_time }, () =>
      lumo.MessageTip.AddMessageInfo(dropped),
    );
  }

  static extend({ item_id, expire_time, is_clan }: UseRecord) {
    const extended = rich(TEXT.extended, lumo.IconHelper.getItemName(item_id));
    return request(ConfigProto.GReqChipExtension, { item_id, expire_time, is_clan }, () =>
      lumo.MessageTip.AddMessageInfo(extended),
    );
  }

  /** What they hold stays out of the bag until the animation lets it go. */
  static openBriefcases(count: number) {
    const type = lumo.ActivityTyps.CompanyGift;
    const record = () => lumo.LanternAndLoverData.getOtherDataByType(type);
    return request(
      ConfigProto.GReqUseCompanyGif,
      { use_num: count },
      {
        hold: ['items'],
        addsTo: () => record()?.spend_sum,
        // Without the event nothing is to be read, and a late answer still shows what was in them.
        reads: record() && (() => lumo.ActivityData.getActivityDetailedInfo([type])),
        answered: (_, isKnown) => isKnown || lumo.LanternAndLoverData.updateBriefcaseNum(count),
        done() {
          const isAnyLeft = [ItemId.Key, ItemId.Briefcase].some((id) => lumo.BagData.GetNum(id) > 0);
          if (!isAnyLeft) notify(lumo.ToolBarCommand.ResetBtn);
        },
      },
    );
  }

  static get isOpening(): boolean {
    return isWaiting(ConfigProto.GReqUseCompanyGif);
  }

  static loadBriefcaseRecord() {
    return request(ConfigProto.GReqOpenBriefcaseRecord);
  }
}

function takeEffect(use: UseRecord, count: number): void {
  const { DepartmentData, MessageTip } = lumo;
  const id = use.item_id;
  const gain = count * Number(lumo.Config.Item[id]?.Value ?? 0);
  lumo.BagData.AddAttribute(use, count);
  lumo.SceneData.RefreshLandLimit(id, count);
  if (id === ItemId.Training) {
    const office = DepartmentData.DT_ADMINISTRATIVE;
    DepartmentData.SetOperationNum(office, DepartmentData.GetOperationNum(office) + gain);
    MessageTip.AddMessageInfo(text(TEXT.moreTrainings, gain));
    notify(lumo.StaffCommand.STAFF_TRAIN_CHOOSE_REFRESH);
  } else if (id === ItemId.Publicity) {
    DepartmentData.addPublicizeCount(gain);
    MessageTip.AddMessageInfo(text(TEXT.morePublicity, gain));
  } else if (id > TITLE_ITEMS.base && id <= TITLE_ITEMS.last) {
    MessageTip.AddMessageInfo(rich(TEXT.titleWon, text(TEXT.titleNames + id - TITLE_ITEMS.base)));
  }
}
