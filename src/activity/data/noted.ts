import { lumo } from '../../lumo.ts';
import { usesUp } from './prices.ts';

const askDetails = (type: number): void => void lumo.ActivityData.getActivityDetailedInfo([type]);

/** For a request whose outcome the client notes itself. On failure only the activity's details tell it. */
export const noted = <Answer>(type: number, answered: (answer: Answer, isKnown: boolean) => void = () => {}) => ({
  answered,
  reads: () => askDetails(type),
});

/** The same for activities whose details come with the list, unasked. */
export const notedInList = (answered: (answer: object, isKnown: boolean) => void) => ({
  answered,
  reads: () => lumo.ActivityData.GReqActivityConfig(),
});

/** For a draw after which the festival hub's record no longer tells the price. */
export const usesUpRecord = (type: number) =>
  usesUp(
    () => lumo.LanternAndLoverData.getOtherDataByType(type) as object | undefined,
    () => askDetails(type),
  );
