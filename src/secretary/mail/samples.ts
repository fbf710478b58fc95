import { inbox } from '../../../practice/kit/index.ts';
import type { Sample, Samples, Visitor } from '../../../tests/tour/sample.ts';
import { SecretaryType } from '../../core/shared/SecretaryType.ts';
import { lumo } from '../../lumo.ts';

const onTab = (tabs: number) => (game: Visitor) => game.open(lumo.SSecretaryCommand.SSECRETARY_MAIN, { tabs });
const emptied: Sample['arrange'] = (player) => void (inbox(player).mails = []);
const firstLines = { cut: { Message: 'The list shows how a mail begins.' } };

const reading = (type: SecretaryType): Sample => ({
  like: 'tycoon',
  async open(game) {
    const mail = lumo.SecretaryData.MessageList.find((one) => one.type === type);
    await game.open(lumo.SSecretaryCommand.SSECRETARY_OPEN_EMAIL, mail?.msg_id);
    await game.wait(400);
  },
  allow: firstLines,
});

export const samples: Samples = {
  RemindView: { like: 'tycoon', open: onTab(1) },
  'RemindView.empty': { arrange: emptied, open: onTab(1) },
  EmailView: { like: 'tycoon', open: onTab(2), allow: firstLines },
  'EmailView.empty': { arrange: emptied, open: onTab(2) },
  SecretaryReceiveView: reading(SecretaryType.MAct_ComLevel),
  'SecretaryReceiveView.question': reading(SecretaryType.MCompanyAddCapital),
  'SecretaryReceiveView.results': reading(SecretaryType.MCWResult),
  EmailChatView: reading(SecretaryType.MFriendMail),
  GMChatView: (game) => game.open(lumo.ChatCommand.GM_CHAT),
};
