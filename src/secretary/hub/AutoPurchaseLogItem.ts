/*
 * Draws one line of the purchase log: a picture for the outcome, a sentence and the time. Success
 * and failure are told apart by `cash` alone, which holds either the sum spent or the FAILED mark.
 */
import { ListItemRenderer } from '../../core/ListItemRenderer.ts';
import { rich } from '../../core/words.ts';
import type { Image } from '../../engine/kit/Image.ts';
import type { Label } from '../../engine/kit/Label.ts';
import type { AnySkin } from '../../engine/skin/skin.ts';
import { lumo } from '../../lumo.ts';
import type { AutoPurchaseRecord } from '../../net/messages.ts';
import type { Rich } from '../../ui/pieces/Rich.ts';

/**
 * The record does not say whose purchase it was, so the log view adds the skill to each line and
 * the row finds the buyer's name through it.
 */
export type PurchaseLine = AutoPurchaseRecord & { skill_id: number };

const TEXT = { bought: 9999103, failed: 9999106 };
/** The `cash` of an order that could not be paid. */
const FAILED = -1;

export class AutoPurchaseLogItem extends ListItemRenderer<PurchaseLine> {
  declare imgOutcome: Image;
  declare LogLabel: Rich;
  declare TimeLabel: Label;

  protected override usualSkin(): AnySkin {
    return lumo.AutoPurchaseLogItemSkin;
  }

  protected override dataChanged(): void {
    if (!this.data) return;
    const { RoleData, SourceUtils, Utils } = lumo;
    const { cash, purchase_time, skill_id } = this.data;
    // If no secretary is found for the skill, the name comes from RoleData.SecretaryID.
    const buyer = SourceUtils.getSecName(RoleData.accompanySecID(skill_id) ?? RoleData.SecretaryID);
    this.imgOutcome.source = cash === FAILED ? 'FSecretary_Warning_png' : 'FSecretary_Goods_png';
    this.LogLabel.text =
      cash === FAILED ? rich(TEXT.failed) : rich(TEXT.bought, buyer, Utils.ConvertNumberCommon(cash));
    this.TimeLabel.text = Utils.dateFormat('yyyy-MM-dd hh:mm:ss', purchase_time);
  }
}
