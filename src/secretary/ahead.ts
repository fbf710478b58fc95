// The secretary's services and the islands' houses: what others need of the classes that are still to come. See docs/ahead.md.
import { unbuilt } from '../core/unbuilt.ts';

// ──

export const IslandsCommand = unbuilt.command({
  MyIslandCenterView: 'myIslandCenterView',
  MyIslandManagerView: 'MyIslandManagerView',
  OtherIslandCenterView: 'otherIslandCenterView',
});

// ──

export const SecretaryData = {
  isOpenSkill: unbuilt.gives(false),
  Secre_Red: false,
  GetDataWithType: unbuilt.none,
  CheckMesssagePop: unbuilt.ignore,
  _init: unbuilt.ignore,
  clear: unbuilt.ignore,
};

// ──

export const SecretaryModule = {
  secretary_receive_item: false,
  GReqMsgList: unbuilt.ignore,
  ResMsgListResp: unbuilt.ignore,
  GResAssistantBuy: unbuilt.ignore,
};
