import type { Samples } from '../../../../../tests/tour/sample.ts';
import { ActivityTyps } from '../../../../core/shared/activityTypes.ts';
import { lumo } from '../../../../lumo.ts';

export const samples: Samples = {
  ActivityAddQQGroupPanel: async (game) => {
    lumo.AppConfig.qqgroup = { switch: 1, qqgroup: '314159265' };
    await game.open(lumo.ActivityCommand.Act_Activities, ActivityTyps.ActivityAddQQGroup);
  },
  ActivityAddWechatPanel: async (game) => {
    lumo.AppConfig.wechat_account = { switch: 1, gzh: 'LumoGame' };
    await game.open(lumo.ActivityCommand.Act_Activities, ActivityTyps.ActivityAddWechat);
  },
  QQSeven: {
    open: (game) => game.open(lumo.ActivityCommand.QQSevenPanel, { id: 2, flag: 0 }),
    stays: 'The gift must be claimed.',
    allow: { aged: { m_pCloseBtn: 'It comes once a claim has failed.' } },
  },
  CertificationOfGiftPanel: async (game) => {
    lumo.H5SDKConfig.isVerify = 1;
    await game.open(lumo.ActivityCommand.CertificationOfGiftPanel);
  },
};
