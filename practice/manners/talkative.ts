/** What these tell adds up or is told aloud: once more is another event. Any other push tells how things are. */
const EVENTS = new RegExp(
  `^GRes(${[
    // Money, goods and figures that add up.
    'AddItems|SubItems|AddRandomItemList|BlackTradeCoin|IndividualCoin|BanquetPointPush|ClanDonation|Recharge',
    'NotEnoughMaintainCosts',
    // Lines and broadcasts.
    '\\w*Chat|ClanSendMessage|MsgList|Notice|BulletinRoll|PushingListen|BanquetMainPush',
    // Scenes, and whoever comes by.
    'EI[A-Z]\\w+|AuctionResult|CountDownMessage|ExpelGhostMessage|MeetTheWitch|MeetGodOfWealth',
    'DuplicateLogin|ForcedOffline|Error',
  ].join('|')})$`,
);

/** The same news from another map, centre, company or thing than the one on show. */
const FROM_ELSEWHERE: Record<string, object> = {
  GResLandRefresh: { map_type: 9 },
  GResIslandReclamationLands: { island_x: 70, island_y: 70 },
  GResIslandReclamationRobbed: { islandX: 70, islandY: 70 },
  GResPurchaseDifferentListen: { center_id: 99 },
  GResPurchaseRestrictListen: { center_id: 99 },
  GResOfficialClose: { rid: 1 },
  GResStaffPoachDelete: { staff_id: 1 },
  GResShopRobbedRemove: { building_id: 1 },
  GResShopRobRemove: { building_id: 1 },
};

/** The same push comes twice, and between the two one that is about something else. */
export function talkative(name: string, fields: object): object[] {
  if (EVENTS.test(name)) return [fields];
  const elsewhere = FROM_ELSEWHERE[name];
  return elsewhere ? [fields, { ...fields, ...elsewhere }, fields] : [fields, fields];
}
