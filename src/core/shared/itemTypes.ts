/** The column `Type` of the table `Item`: what using it does. */
export const ItemType = {
  Drawing: 1,
  Chip: 2,
  ChipSet: 3,
  AnyChip: 4,
  /** Spent by a screen of its own, never from the bag. */
  Material: 5,
  Package: 6,
  LuckyBox: 7,
  Loyalty: 11,
  ElectionVote: 12,
  ImpeachVote: 13,
  LandLimit: 14,
  Rename: 15,
  HireTicket: 16,
  Briefcase: 17,
  Training: 18,
  Publicity: 19,
  StaffLetter: 20,
  Title: 21,
  HeadWindow: 22,
  PrivilegeCard: 23,
  LevelGift: 24,
  BoatPart: 25,
  Experience: 29,
  Ability: 30,
  Salary: 41,
  PrivilegeChip: 52,
  Voucher: 60,
  /** Holds an amount of silver within its row of `ItemRangeRandom`. */
  SilverLot: 62,
  Keepsake: 111,
} as const;

/** The items that code knows by their id. */
export const ItemId = {
  Loyalty: 9001,
  Ballot: 9008,
  ImpeachTicket: 9009,
  CompanyRename: 9010,
  TopPrivilegeCard: 9045,
  Key: 9052,
  Briefcase: 9053,
  Training: 9054,
  Publicity: 9055,
  Experience: 9056,
  Ability: 9057,
  Salary: 9085,
  Jackpot: 9087,
  ClanRename: 9101,
  ConsortiumRename: 9103,
  /** What koi gifts are traded for. */
  Blessing: 9868,
} as const;

/** Added to a drawing's id, these give its pieces, the pack of all of them, and the pack of any one. */
export const PIECES = [1, 2, 3, 4, 5, 6, 7] as const;
export const PIECE_SET = 98;
export const ANY_PIECE = 99;
