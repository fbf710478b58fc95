/** Channels as the server numbers them. */
export enum ChatServerTypeConfig {
  World = 1,
  Clan = 2,
  /** The consortium. */
  Group = 3,
  Cross = 4,
}

/** Channels as the player sees them, and so the chat window's tabs. */
export enum ChatTypeConfig {
  All = 1,
  World = 2,
  Clan = 3,
  Group = 4,
  System = 5,
  Cross = 6,
  Boardcast = 7,
  Self = 8,
}

/** What a line of the chat is. */
export enum ChatContentConfig {
  Self = 1,
  Other = 2,
  Boardcast = 3,
  Split = 4,
  System = 5,
  /** Parts the older lines of a private chat. */
  History = 6,
  Cross = 7,
  RedPacket = 999,
}

/** Where a notice of the server is shown. */
export enum ChatNoticeConfig {
  Boardcast = 1,
  SystemWorld = 2,
  SystemSelf = 3,
  SystemClan = 4,
  SystemGroup = 5,
  SystemCross = 6,
}

const { All, World, Clan, Group, System, Cross, Boardcast } = ChatTypeConfig;

/** Names, as text keys, and colours of the channels. */
export class ChatConfig {
  static readonly ChatContentText: Readonly<Record<number, number>> = {
    [All]: 742002,
    [World]: 742003,
    [Clan]: 742004,
    [Group]: 742005,
    [System]: 742007,
    [Cross]: 742051,
    [Boardcast]: 742006,
  };
  static readonly ChatContentColor: Readonly<Record<number, number>> = {
    [World]: 0x1ddcff,
    [Clan]: 0xbb58ff,
    [Group]: 0xffe32a,
    [System]: 0xe77f3a,
    [Cross]: 0xe77f3a,
    [Boardcast]: 0xe27615,
  };
  static readonly ChatContentColorStr: Readonly<Record<number, string>> = Object.fromEntries(
    Object.entries(ChatConfig.ChatContentColor).map(([type, colour]) => [type, colour.toString(16).toUpperCase()]),
  );
  static readonly ChatServerContentText: Readonly<Record<number, number>> = {
    [ChatServerTypeConfig.World]: 742003,
    [ChatServerTypeConfig.Clan]: 742004,
    [ChatServerTypeConfig.Group]: 742005,
    [ChatServerTypeConfig.Cross]: 742051,
  };
}
