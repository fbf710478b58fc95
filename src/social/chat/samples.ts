/*
 * Stages the chat windows in several states, one entry for each: an entry opens its window or
 * feeds it a notice, may add made-up lines or a half-written message, and may excuse it from a
 * check with allow or stays. openChat is the shared way into the main chat; private chats and the
 * ticker do without it.
 */
import { postLine } from '../../../practice/social/chat.ts';
import type { Samples, Visitor } from '../../../tests/tour/sample.ts';
import { text } from '../../core/words.ts';
import { lumo } from '../../lumo.ts';

const FIRST_RIVAL = 10_000_001;
const COOLS = { once: { BtnSend: 'Nobody waits for the answer to a line, and Send cools down.' } };

async function openChat(game: Visitor, tab: number) {
  // The last channel is kept on ChatMain itself and not on a window, so it is set before opening;
  // the choice of an earlier sample could otherwise carry over.
  lumo.ChatMain.lastSendChatType = lumo.ChatServerTypeConfig.World;
  await game.open(lumo.ChatCommand.CHAT, tab);
  return game.view('ChatMain');
}

export const samples: Samples = {
  ChatMain: {
    like: 'tycoon',
    arrange: (player) => void postLine(player, 1, 'Lumo \\21\\24'),
    async open(game) {
      const view = await openChat(game, lumo.ChatTypeConfig.All);
      await game.type(view.InputContent, 'Hi!');
    },
    allow: COOLS,
  },

  'ChatMain.faces': {
    async open(game) {
      const view = await openChat(game, lumo.ChatTypeConfig.World);
      await game.tap(view.BtnFace);
      // The tray starts at alpha 0, so it is given time to show.
      await game.wait(300);
    },
    allow: COOLS,
  },

  'ChatMain.system': {
    async open(game) {
      const view = await openChat(game, lumo.ChatTypeConfig.System);
      lumo.ChatModel.NoticeResp({ notice_id: 2, parameters: [`15◆${FIRST_RIVAL}`, `4◆${game.rival}`, '20◆10'] });
      // entries() gives 0 with true and 1 with false, so the two packets differ in type and in
      // their click and is_reward flags.
      for (const [redPacketType, click] of [true, false].entries()) {
        const sum = { reward_type: 2, reward_total: 900, reward_limit: 9 };
        const item = { type: redPacketType, send_time: 0, is_over: false, is_reward: click, word: 'Lumo 888', ...sum };
        // The line carries only redPacketType, so the packet's details are stored under that type
        // before the line arrives.
        lumo.RedPacketData.chatRedPacketData[redPacketType] = { item, click };
        lumo.ChatModel.RecvMsg({
          chat_type: lumo.ChatTypeConfig.System,
          content_type: lumo.ChatContentConfig.RedPacket,
          chat_role: { nick: '' },
          chat_msg: { chat_data: `[${text(717910)}]\n\n\n`, redPacketType },
        });
      }
      await game.tap(view.BtnChannelSel);
      await game.wait(300);
    },
    allow: { aged: { ChatMain: 'The lines are said anew each time.' } },
  },

  'ChatMain.noClan': async (game) => void (await openChat(game, lumo.ChatTypeConfig.Clan)),

  PrivateChatView: {
    async open(game) {
      await game.open(lumo.ChatCommand.PRIVATE_CHAT, FIRST_RIVAL);
      lumo.ChatModel.AddPrivateHistoryChatData();
      await game.type(game.view('PrivateChatView').InputContent, 'Hi!');
    },
    allow: COOLS,
  },

  'PrivateChatView.empty': (game) => game.open(lumo.ChatCommand.PRIVATE_CHAT, FIRST_RIVAL + 1),

  'PrivateChatView.gameMaster': (game) => game.open(lumo.ChatCommand.PRIVATE_CHAT, 0),

  ChatNewsTickerView: {
    async open(game) {
      lumo.ChatModel.NoticeResp({ notice_id: 1, parameters: [`15◆${FIRST_RIVAL}`, `4◆${game.rival}`, '20◆20'] });
      await game.wait(3500);
    },
    stays: 'It takes no touches, and goes when its line has passed.',
    allow: { aged: { ChatNewsTickerView: 'Its line runs on.' } },
  },
};
