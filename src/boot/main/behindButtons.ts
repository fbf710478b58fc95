/**
 * What only some buttons of the main screen lead to: groups of pictures, by the button's own. They are fetched ahead once
 * such a button is there, so that nobody pays for windows that his level, or the season, keeps from him. What stands here
 * nowhere is fetched for everybody.
 */
export const behindButtons: Record<string, string[]> = {
  FMainUI_StockBtn_png: ['FStock', 'FStockEffect'],
  FMainUI_BussinessBtn_png: [
    ...['AuctionLots', 'Cars', 'FAuction', 'FAuctionHouse', 'FAuctionStage', 'FBourse', 'FCar', 'FCharityCenter'],
    ...['FCharityScenes', 'FChips', 'FDevelopment', 'FFinance', 'FFriends', 'FFriendsScenes', 'FHeadhunting'],
    ...['FOfficialSeat', 'FOfficial_1', 'FOfficial_2', 'FOfficial_3', 'FPurchase', 'FSquare', 'FSquareScene'],
  ],
  FMainUI_ClanBtn_png: [
    ...['FAthletice', 'FClan', 'FClanActivity', 'FClanArenaHall', 'FClanArenaSigns', 'FClanBattle', 'FClanEconomy'],
    ...['FClanHead', 'FClanLandmark', 'FClanList', 'FClanManager', 'FClanMarket', 'FClanSkill', 'FClanTeam'],
    ...['FClanTitles', 'FClanWay', 'FConsortium', 'FTeam', 'FTeamBattle', 'Landmarks'],
  ],
  FMainUI_MapBtn_png: [
    ...['Districts', 'FHotel', 'FHotelHall', 'FPlaza', 'FSuite', 'IslandItems', 'IslandSecretaries', 'MapArea'],
  ],
  FMainUI_TradeBtn_png: ['FBlackMarket', 'FBlackMarket_Boats', 'FBlackMarket_Signs', 'FHarbour', 'FTrade'],
  FActivity_DailyActivity_png: [
    ...['Dice', 'FBanquet', 'FBanquetDance', 'FBanquetFeast', 'FBanquetGifts', 'FBanquetHall', 'FBoss', 'FBossToday'],
    ...['FCrossWar', 'FGVE', 'FPersonalCW', 'FPersonalCWMenu', 'FQuiz', 'GVE', 'StaffGuests'],
  ],
  FActivity_LanternAndLover_png: [
    ...['FChest', 'FEventShelf', 'FExpedition', 'FForest', 'FFruit', 'FIncomes', 'FLanterns', 'FPacketGarden'],
    ...['FPackets', 'FPosters', 'FPromotions', 'FScratch', 'FTreasure', 'FWheelDiscs', 'FWheels', 'FWinners'],
  ],
  FActivity_Bc_png: ['FCompetition', 'FCompetitionMap'],
  FActivity_DelimitLand_png: ['FDelimit'],
  FActivity_Icon74_png: ['FPoker'],
  FActivity_Icon84_png: ['DecodeGame', 'DecodeGame_Number'],
  FActivity_Icon88_png: ['FRankings'],
  FActivity_Notice_png: ['FNewServer'],
  FActivity_Presell_Icon_png: ['Landmarks'],
  FActivity_RedWarsIcon_png: ['FRedWars'],
  FActivity_SevenDayGoal_Icon_png: ['Landmarks'],
  RedPacket_icon_png: ['FRedPacket'],
};
