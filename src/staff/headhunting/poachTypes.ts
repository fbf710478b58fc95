/** The page on which a poach begins: its tab and one. */
export enum PoachType {
  Recommended = 1,
  Surveyed,
  /** Those who were poached from the player. */
  Lost,
}

export enum CompanySearchKind {
  Company = 1,
  Clan,
}
