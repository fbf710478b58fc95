import { lumo } from '../../lumo.ts';

/** For a request whose outcome the client notes itself. On failure only the activity's details tell it. */
export const noted = <Answer>(type: number, answered: (answer: Answer, isKnown: boolean) => void) => ({
  answered,
  reads: () => void lumo.ActivityData.getActivityDetailedInfo([type]),
});

/** The same for activities whose details come with the list, unasked. */
export const notedInList = (answered: (answer: object, isKnown: boolean) => void) => ({
  answered,
  reads: () => lumo.ActivityData.GReqActivityConfig(),
});
