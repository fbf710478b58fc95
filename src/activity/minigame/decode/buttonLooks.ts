/** The one big button of the match. What comes from a guess is 10 and the server's verdict. */
export enum DecodeButtonState {
  NOT_OPEN = 0,
  READY = 1,
  MATCHING = 2,
  REMATCH = 3,
  STAND_BY = 4,
  CONFIRM_CODE = 5,
  CODE_TOO_BIG = 11,
  /**
   * The size named here is that of the guess. With 500 as the secret, a guess of 300 gives verdict
   * 2, and so 12, too small.
   */
  CODE_TOO_SMALL = 12,
  CODE_CORRECT = 13,
}

interface Look {
  plate: string;
  sign: string;
  words: string;
}

/**
 * An empty sign stays empty instead of becoming the name of a picture, as with the correct code,
 * which shows words alone.
 */
const look = (plate: string, sign: string, words: string): Look => ({
  plate: `DecodeGame_DecodeBtn_${plate}_png`,
  sign: sign && `DecodeGame_Text_${sign}_png`,
  words: `decode.${words}`,
});

/**
 * The Record type makes the compiler demand a look for each state, so a new state needs its entry
 * here.
 */
export const buttonLooks: Record<DecodeButtonState, Look> = {
  [DecodeButtonState.NOT_OPEN]: look('Gray', 'Match', 'match'),
  [DecodeButtonState.READY]: look('Blue', 'Match_Blue', 'match'),
  [DecodeButtonState.MATCHING]: look('Gray', 'Matching', 'matching'),
  [DecodeButtonState.REMATCH]: look('Blue', 'Rematch', 'rematch'),
  [DecodeButtonState.STAND_BY]: look('Gray', 'ConfirmPW', 'confirm'),
  [DecodeButtonState.CONFIRM_CODE]: look('Blue', 'ConfirmPW_Blue', 'confirm'),
  [DecodeButtonState.CODE_TOO_BIG]: look('Red', 'PWTooBig', 'tooBig'),
  [DecodeButtonState.CODE_TOO_SMALL]: look('Red', 'PWTooSmall', 'tooSmall'),
  [DecodeButtonState.CODE_CORRECT]: look('Green', '', 'correct'),
};
