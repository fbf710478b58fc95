/*
 * Brings the secretaries' pages on show for the tour, some of them in more than one state.
 */
import { secretarySkills } from '../../../practice/secretary/skills.ts';
import type { Samples, Visitor } from '../../../tests/tour/sample.ts';
import { SecretarySkill } from '../../core/shared/secretaryTypes.ts';
import { lumo } from '../../lumo.ts';

/**
 * Takes the skill first and the game later, so it can stand as an `open` itself or be called
 * inside one, as for hire.
 */
const meet = (skill: SecretarySkill) => (game: Visitor) =>
  game.open(lumo.SSecretaryCommand.SSecretary_OPEN_SKILL, skill);
const openLog = (game: Visitor) =>
  game.open(lumo.SSecretaryCommand.SSecretary_AutoPurchaseLog, SecretarySkill.Purchase);

const allow = { aged: { TalkContent: 'She says what comes to her mind.' } };

export const samples: Samples = {
  SSecretary: { open: (game) => game.open(lumo.SSecretaryCommand.SSECRETARY_MAIN), allow },
  'SSecretary.forHire': {
    async open(game) {
      // The page has to be open first, for img_desc is found on it.
      await meet(SecretarySkill.Purchase)(game);
      await game.tap(game.view('SSecretary').img_desc);
    },
    allow,
  },
  'SSecretary.briefcase': { like: 'tycoon', open: meet(SecretarySkill.Reward), allow },
  AutoPurchaseLogView: { like: 'tycoon', open: openLog },
  'AutoPurchaseLogView.empty': {
    // `void` drops the new length that push returns.
    arrange: (player) => void secretarySkills(player).owned.push(SecretarySkill.Purchase),
    open: openLog,
  },
  RealNameAuthenticationView: (game) => game.open(lumo.SSecretaryCommand.RealNameAuthentication),
};
