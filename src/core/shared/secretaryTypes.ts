/** Message lists of the server; the `type` of `GReqMsgList`. */
export enum SecretaryKindType {
  Reminder = 1,
  Mail = 2,
}

/** Panels of the secretary screen: reminders have the message types 10001 to 19999, mail those above 20000. */
export enum SecretaryPanelType {
  SPT_PANEL_NONE = 0,
  SPT_PANEL_REMIND = 1,
  SPT_PANEL_EMAIL = 2,
  SPT_PANEL_FAQ = 3,
  SPT_PANEL_SECRETARY = 4,
}

/** What the player can do with a message. */
export enum SecretaryHandleType {
  SHT_NONE = 0,
  SHT_HANDLE_NEXT = 1,
  SHT_DOUBLE_HANDLE = 2,
  SHT_SINGLE_HANDLE = 3,
}

/** The view that shows an opened message. */
export enum SecretarySubViewType {
  SST_MessageView = 1,
  SST_ReceiveRewardView = 2,
  SST_EmailChatView = 3,
  SST_CommonDialogView = 4,
}

export enum SecretaryDialogType {
  SDT_COMMON_DIALOG = 1,
  SDT_PROP_DIALOG = 2,
  SDT_TALK_DIALOG = 3,
}

/** Item ids of attachments that are no real items; 1 to 5 are the kinds of money. */
export enum AttachmentType {
  AT_COMPANYCASH = 1,
  AT_SILVER = 2,
  AT_GOLD = 3,
  AT_BINDING_GOLD = 4,
  AT_PERSONAL_CASH = 5,
  AT_ELECTION_TICKET = 6,
  AT_IMPEACH_TICKET = 7,
  AT_CAR = 50,
}

/** Skill ids of a secretary, also in the table of that name. */
export enum SecretarySkill {
  None = 0,
  Visit = 1,
  Stock = 2,
  Reward = 3,
  Trade = 4,
  Purchase = 5,
  StaffGrade = 6,
  Auction = 7,
}

/** What a button on the secretaries' page does. */
export enum SecretaryBtnState {
  Talk = 0,
  Skill = 1,
  Together = 2,
  Reward = 3,
}
