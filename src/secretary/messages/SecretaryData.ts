import { freshAtLogout } from '../../core/atLogout.ts';
import { SecretaryType } from '../../core/shared/SecretaryType.ts';
import { SecretaryPanelType, type SecretarySkill } from '../../core/shared/secretaryTypes.ts';
import { shortened } from '../../core/utils/richText.ts';
import { notify } from '../../core/words.ts';
import { lumo } from '../../lumo.ts';
import type { SecretaryMessage } from '../../net/messages.ts';
import { MessageActions } from './MessageActions.ts';
import { decoded, formatAt, keyOf, mayHoldMarkup, Offset, reshaped } from './wording.ts';

const { SPT_PANEL_NONE, SPT_PANEL_REMIND, SPT_PANEL_EMAIL } = SecretaryPanelType;

/** The `big_type` of what the clan writes to all its members; it is marked read as a whole. */
export const CLAN_BOX = 2;
/** What players write is much shorter; a letter of another length is somebody's mischief. */
const MOST_LETTERS = 1000;
/** Under this key the hub's tabs carry their dots. */
export const HUB_TIPS = 'RemindView';
export const LAST_TAB = 3;

export const isUnclaimed = ({ attachments, state }: SecretaryMessage): boolean => attachments.length > 0 && !state;

export const isSameMessage = (a: SecretaryMessage, b: SecretaryMessage): boolean =>
  a.msg_id === b.msg_id && a.big_type === b.big_type;

function panelOf(type: number): SecretaryPanelType {
  if (type > 20000) return SPT_PANEL_EMAIL;
  return type > 10000 && type < 20000 ? SPT_PANEL_REMIND : SPT_PANEL_NONE;
}

/** The reminders and mails that have come since the login. */
export class SecretaryData extends MessageActions {
  static readonly BASE_NUM = 1000;
  static readonly MessageMap = new Map<string, SecretaryMessage>();
  static MessageList: SecretaryMessage[] = [];
  /** Something is unread. */
  static Secre_Red = false;

  static readonly clear = freshAtLogout(this);

  /** An id is unique only within its box. */
  private static storeKey(id: number, box: number): string {
    return `${id}${box * this.BASE_NUM}`;
  }

  /** The list follows with `MapToArray`. */
  static AddMessage(message: SecretaryMessage): void {
    this.MessageMap.set(this.storeKey(message.msg_id, message.big_type), message);
  }

  static MapToArray(): void {
    this.MessageList = [...this.MessageMap.values()];
  }

  static UpdateMessage(message: SecretaryMessage): void {
    this.AddMessage(message);
    this.MapToArray();
  }

  static RemoveMessage(id: number, box: number): void {
    this.MessageMap.delete(this.storeKey(id, box));
    this.MapToArray();
  }

  /** Only the reminders stay. */
  static DeleteEmail(): void {
    for (const [key, { type }] of this.MessageMap) if (panelOf(type) !== SPT_PANEL_REMIND) this.MessageMap.delete(key);
    this.MapToArray();
  }

  static GetDataWithType(panel: SecretaryPanelType | undefined): SecretaryMessage[] {
    return this.MessageList.filter(({ type }) => panelOf(type) === panel);
  }

  static isOpenSkill(skill: SecretarySkill): boolean {
    return lumo.RoleData.skill_id.includes(skill);
  }

  // ── Read and unread ────────────────────────────────────────────────────────────────────────────────────────────

  static ReadMessage(message: SecretaryMessage): void {
    const stored = this.MessageMap.get(this.storeKey(message.msg_id, message.big_type));
    if (stored?.is_new) {
      stored.is_new = 0;
      if (stored.big_type !== CLAN_BOX) lumo.SecretaryModule.MsgReadReq(stored.msg_id);
    }
    this.CheckMesssagePop(panelOf(message.type));
  }

  /** The server is not told. */
  static ReadAllMessage(panel: SecretaryPanelType): void {
    for (const message of this.GetDataWithType(panel)) message.is_new = 0;
    this.CheckMesssagePop(panel);
  }

  /** The platform's support or the game master has written; the hub's last page leads there. */
  static get isSupportCalling(): boolean {
    return lumo.NativeHelper.Kefu_Msg_Count > 0 || lumo.RedPoint.isLit(lumo.RedPointType.GMChat);
  }

  static IsNeedPop(panel: SecretaryPanelType): boolean {
    return (panel === SPT_PANEL_NONE ? this.MessageList : this.GetDataWithType(panel)).some(({ is_new }) => is_new);
  }

  /** Brings the tool bar's dot up to date, and puts out that of the panel's tab once all in it is read. */
  static CheckMesssagePop(panel = SPT_PANEL_NONE): void {
    // A panel's number is that of its tab.
    if (panel !== SPT_PANEL_NONE && !this.IsNeedPop(panel)) lumo.UpManager.hideTagTips(HUB_TIPS, panel);
    if (!this.isSupportCalling) lumo.UpManager.hideTagTips(HUB_TIPS, LAST_TAB);
    this.Secre_Red = this.IsNeedPop(SPT_PANEL_NONE);
    notify(lumo.ToolBarCommand.SecretaryPop);
  }

  // ── Words ──────────────────────────────────────────────────────────────────────────────────────────────────────

  static GetBriefOrDetailArgList(isBrief: boolean, message: SecretaryMessage | null): unknown[] {
    if (!message?.content) return [];
    const list = (isBrief && message.content.brief) || message.content.detail;
    if (mayHoldMarkup(message)) return decoded(list);
    // Before it is decoded: some kinds decode to placeholders of our own.
    const values = decoded(lumo.Utils.escapeRich(list));
    return values.map((value) => (typeof value === 'string' ? shortened(value, MOST_LETTERS) : value));
  }

  /** As mark-up: the line for the list, or the whole text. */
  static GetBriefString(message: SecretaryMessage, type: number, brief = true, isExtended = false): string {
    const isBrief = brief || (type === SecretaryType.MSystemGMReward && !message.content?.detail);
    const key = keyOf(type, isBrief && panelOf(type) !== SPT_PANEL_REMIND ? Offset.brief : Offset.detail);
    const values = reshaped(type, this.GetBriefOrDetailArgList(isBrief, message), {
      message,
      key,
      isBrief,
      isExtended,
    });
    const isWrittenOut = type === SecretaryType.MInitEmail || type === SecretaryType.MInverstFirstEmail;
    const format = isWrittenOut ? '%s' : formatAt(key);
    return this.stringFormatArray(format, format === '%s' && !values.length ? [''] : values) || ' ';
  }

  static Array_chunk<T>(list: readonly T[], size: number): T[][] {
    return Array.from({ length: Math.ceil(list.length / size) }, (_, n) => list.slice(n * size, (n + 1) * size));
  }

  static stringFormatArray(format: string, values: readonly unknown[]): string {
    const { Utils } = lumo;
    const written = values.map((value) =>
      typeof value === 'number' ? Utils.ConvertNumberCommon(value) : (value ?? ''),
    );
    return Utils.stringFormat(format, ...written);
  }
}
