export enum MedalType {
  MTHardWorking = 1,
  MTLove = 2,
  MTCharity = 3,
  MTCredit = 4,
  MTLeader = 5,
  MTTutor = 6,
}
