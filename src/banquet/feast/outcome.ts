/** What a throw comes to. */
export enum Outcome {
  OwnDrink,
  PartnerDrinks,
  BothFill,
  OwnIsFull,
  /** The player's glass holds more than it should. */
  PartnerEmpties,
}

export function outcomeOf(sum: number, held: number, size: number): Outcome {
  if (sum <= 5) return Outcome.OwnDrink;
  if (sum >= 9) return Outcome.PartnerDrinks;
  if (held === size) return Outcome.OwnIsFull;
  return held < size ? Outcome.BothFill : Outcome.PartnerEmpties;
}
