/*
 * Draws one tree from the watering list and sends the request to water it. Two trees are involved
 * in that request: the one in this row, and the player's own chosen tree, which comes from
 * `RichForestData.selectTreeType`. The row changes no growth itself; it is drawn again when new
 * data arrives.
 */
import { ListItemRenderer } from '../../../core/ListItemRenderer.ts';
import { figure, text } from '../../../core/words.ts';
import type { Image } from '../../../engine/kit/Image.ts';
import type { Label } from '../../../engine/kit/Label.ts';
import { lumo } from '../../../lumo.ts';
import type { GPlantTreeHelpInfo } from '../../../net/messages.ts';
import type { ComButton } from '../../../ui/controls/ComButton.ts';
import type { RoleHead } from '../../../ui/icons/RoleHead.ts';
import { RichForestData } from './RichForestData.ts';

const TEXT = { kind: 717817, growth: 717803, isFullyGrown: 717852, ownTree: 717822, ok: 732783 };

/** A tree that can be watered. */
export class RichForestWaterItem extends ListItemRenderer<GPlantTreeHelpInfo> {
  declare itemBg: Image;
  declare roleHead: RoleHead;
  declare lbl_name: Label;
  declare lbl_treeType: Label;
  declare lbl_treeGrow: Label;
  declare img_kind: Image;
  declare m_btn: ComButton;

  constructor() {
    super();
    this.skinName = lumo.Utils.getAppSkin('activity/RichForest', 'RichForestWaterItemSkin');
  }

  private get isOwn(): boolean {
    return this.data?.rid === lumo.RoleData.RoleID;
  }

  /** Trees of a kind all grow as high. */
  private get limit(): number {
    // Read from the player's own record of that kind. Without one the limit is 0, and `water` then
    // treats the tree as fully grown.
    return RichForestData.getTreeInfo(this.data?.type ?? 0)?.growth_limit ?? 0;
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.tap(this.m_btn, this.water);
  }

  protected override dataChanged(): void {
    if (!this.data) return;
    const { nick, level, type, growth } = this.data;
    this.itemBg.source = this.isOwn ? 'FCommon_ListItemBg2_png' : 'FCommon_ListItemBg_png';
    this.roleHead.role = this.data;
    this.lbl_name.text = `${nick ?? ''} Lv ${level}`;
    this.lbl_treeType.text = text(TEXT.kind) + RichForestData.treeName(type);
    this.lbl_treeType.textColor = RichForestData.getTextColor(type);
    // Growth above the limit is shown as the limit.
    const figures = [Math.min(growth, this.limit), this.limit].map(figure);
    this.lbl_treeGrow.text = text(TEXT.growth) + figures.join('/');
    this.img_kind.source = `RichForest_Tree${type}_png`;
  }

  private water(): void {
    const { data } = this;
    if (!data || !RichForestData.stillRuns()) return;
    // This judges by the growth in the list, which may be out of date, so a request can still be
    // refused; the data class then has the means to load the list anew.
    if (data.growth >= this.limit) return lumo.MessageTip.AddMessageInfo2Tag(TEXT.isFullyGrown);
    // The first type is the player's tree, the last one the target's: with tree two chosen and a
    // rival's tree one in the row, they are 2 and 1.
    const send = () => RichForestData.GReqPlantTreeWatering(RichForestData.selectTreeType, data.rid, data.type);
    // Watering one's own tree is asked about first; another's is watered at once.
    if (this.isOwn) lumo.UpManager.offer(text(TEXT.ownTree), text(TEXT.ok), send);
    else send();
  }
}
