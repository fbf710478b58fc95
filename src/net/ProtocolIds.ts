/**
 * The numbers of all requests and pushes by name, as `ConfigProto` offers them. An answer has its request's number plus
 * 100000; only answers that somebody compares with have a name of their own here.
 */
export class ProtocolIds {
  // error answer
  static readonly PRO_RES_ERROR = 1200000;

  // login and connection
  static readonly PRO_REQ_LOGIN = 1101001;
  static readonly PRO_REQ_HEARTBEAT = 1101002;
  static readonly PRO_REQ_OFFLINE = 1101003;
  static readonly PRO_REQ_ROLECREATE = 1101004;
  static readonly PRO_REQ_SECRETART_INIT = 1101007;
  static readonly GReqSevenDayLogin = 1101010;
  static readonly GReqSevenDayLoginReward = 1101011;
  static readonly GReqMiniLoginReward = 1101012;
  static readonly GResLoginForbid = 1201008;
  static readonly GResLoginReturnInfo = 1201009;
  static readonly GResForcedOffline = 1201013;
  static readonly GResDuplicateLogin = 1201014;

  // role
  static readonly PRO_REQ_ROLEINFO = 1102001;
  static readonly PRO_REQ_ROLE_UP_HONOR = 1102002;
  static readonly PRO_REQ_ROLESKILLINFO = 1102003;
  static readonly PRO_REQ_ROLE_UPSKILL = 1102004;
  static readonly PRO_REQ_ROLE_UP_VIPPROGRESS = 1102006;
  static readonly PRO_REQ_ROLENAME = 1102007;
  static readonly PRO_REQ_MONEYINFO = 1102009;
  static readonly PRO_REQ_ROLE_LEARNSKILL = 1102010;
  static readonly GReqUseVipProcessCode = 1102011;
  static readonly PRO_REQ_ROLE_CHANGE_HEAD = 1102012;
  static readonly PRO_REQ_ROLE_CARDINFO = 1102013;
  static readonly GReqRoleMedalActive = 1102014;
  static readonly GReqCompanyInfo = 1102016;
  static readonly GReqUseRedeemCode = 1102017;
  static readonly GReqPersonalCash = 1102018;
  static readonly GReqRoleScanVipCode = 1102019;
  static readonly GReqRoleDeleteVipCode = 1102020;
  static readonly GReqRoleVentureFund = 1102022;
  static readonly GReqExpectedIncomeGuide = 1102023;
  static readonly GReqChangeNick = 1102024;
  static readonly GReqWechatPushSwitch = 1102025;
  static readonly GReqUseHeadSwitch = 1102026;
  static readonly GReqForbidChat = 1102027;
  static readonly GReqRecoverChat = 1102028;
  static readonly GReqSetGreetings = 1102029;
  static readonly GReqMoneyLog = 1102030;
  static readonly GReqSaveMicro = 1102031;
  static readonly GReqSaveMicroReward = 1102032;
  static readonly GReqOwnSpecialEffects = 1102033;
  static readonly GReqChangeSpecialEffects = 1102034;
  static readonly GResEIRoleMedalActive = 1202014;
  static readonly GResPersonalCash = 1202018;
  static readonly GResEmptySpecialEffects = 1202035;
  static readonly GResSdkPlayTime = 1202036;
  static readonly PRO_RES_MONEYINFO = 1202009;
  static readonly GResRoleVentureFund = 1202022;

  // company and departments
  static readonly PRO_REQ_DEPARTMENTLIST = 1103010;
  static readonly PRO_REQ_COMPANY_UPGRADE = 1103011;
  static readonly PRO_REQ_DEPARTMENT_UP = 1103012;
  static readonly PRO_REQ_INCOMEEXPENSEDAYLIST = 1103013;
  static readonly PRO_REQ_COMPANY_STOCK_LIST = 1103015;
  static readonly PRO_REQ_COMPANY_DIVIDEND = 1103016;
  static readonly PRO_REQ_COMPANY_ADD_CAPITAL = 1103017;
  static readonly PRO_REQ_MEMBER_ADD_CAPITAL = 1103018;
  static readonly GReqPhylogeny = 1103019;
  static readonly PRO_REQ_DepartmentCleanCd = 1103021;
  static readonly GReqRedPackCase = 1103022;
  static readonly GReqRedPack = 1103023;

  // stock market
  static readonly GReqStockList = 1104001;
  static readonly GReqStockBuy = 1104002;
  static readonly GReqStockSell = 1104003;
  static readonly GReqStockBuyQuota = 1104004;
  static readonly GReqStockBoardList = 1104005;
  static readonly GReqStockPriceList = 1104006;
  static readonly GReqStockNewPrice = 1104007;

  // staff
  static readonly PRO_REQ_STAFF_HIRE_LIST = 1105001;
  static readonly PRO_REQ_STAFF_HIRE_DO = 1105002;
  static readonly PRO_REQ_STAFF_IDENTIGY_LIST = 1105003;
  static readonly PRO_REQ_STAFF_UPGRADE = 1105004;
  static readonly PRO_REQ_STAFF_TRAIN_LIST = 1105005;
  static readonly PRO_REQ_STAFF_UP_STAR = 1105006;
  static readonly GReqBatchStaffUpstar = 1105007;
  static readonly PRO_REQ_STAFF_SKILL_UP = 1105008;
  static readonly PRO_REQ_STAFF_SKILL_TRANS = 1105009;
  static readonly GReqStaffHeadHunting = 1105011;
  static readonly PRO_REQ_STAFF_FIRE = 1105013;
  static readonly GReqStaffRefreshHunterList = 1105014;
  static readonly GReqStaffPoach = 1105015;
  static readonly PRO_REQ_STAFF_ADJUST_IN = 1105016;
  static readonly PRO_REQ_STAFF_ADJUST_OUT = 1105017;
  static readonly GReqStaffJobHoppingList = 1105018;
  static readonly GReqStaffSearchCompany = 1105020;
  static readonly GReqStaffCompanySurveyList = 1105021;
  static readonly GReqStaffCompanySurvey = 1105022;
  static readonly GReqStaffHunterSurvey = 1105023;
  static readonly GReqStaffAddPoachTimes = 1105025;
  static readonly PRO_REQ_STAFF_SKILL_LEARN = 1105026;
  static readonly PRO_REQ_STAFF_SETPOINT = 1105027;
  static readonly PRO_REQ_STAFFSETPOSITION = 1105028;
  static readonly PRO_REQ_STAFF_POSITION_OFF = 1105029;
  static readonly PRO_REQ_STAFF_SKILL_ADDRATE = 1105030;
  static readonly GReqStaffHunterList = 1105033;
  static readonly GReqStaffCompanyScan = 1105034;
  static readonly PRO_REQ_STAFFUSEITEM = 1105035;
  static readonly GReqScanStaffCollect = 1105036;
  static readonly PRO_REQ_STAFF_LIST = 1105037;
  static readonly GReqStaffBeforeSearch = 1105040;
  static readonly GReqStaffPoachClearCD = 1105041;
  static readonly GReqStaffSkillSpecify = 1105042;
  static readonly GReqStaffShopToShop = 1105043;
  static readonly GReqStaffPoachDelete = 1105044;
  static readonly GReqStaffHires = 1105045;
  static readonly GReqShopSupervisorHunting = 1105046;
  static readonly GReqBuildingPublicDirectorHunting = 1105047;
  static readonly GReqStaffPoachNegotitaion = 1105050;
  static readonly GReqStaffSkillStudyAddTimes = 1105052;
  static readonly GReqStaffTrainTimes = 1105053;
  static readonly GReqBlackTradeStaffOffPosition = 1105055;
  static readonly GReqStaffCapability = 1105056;
  static readonly GReqBlackTradeStaffCapability = 1105057;
  static readonly GReqDubaiStaffOffPosition = 1105061;
  static readonly GReqDubaiStaffCapability = 1105062;
  static readonly GReqDepartmentNegoInfo = 1105063;
  static readonly GReqDepartmentNegoOneKey = 1105064;
  static readonly GReqDepartmentNegoSet = 1105065;
  static readonly GResStaffPoachDelete = 1205044;
  static readonly GResAddStaff = 1205048;
  static readonly GResAccumulateHuntingCount = 1205049;
  static readonly GResNotEnoughMaintainCosts = 1205051;
  static readonly GResStarStaffList = 1205054;

  // map and land
  static readonly PRO_REQ_LANDLIST = 1106001;
  static readonly PRO_REQ_MINIMAP = 1106002;
  static readonly PRO_REQ_LANDBUY = 1106003;
  static readonly PRO_REQ_LANDREMOVE = 1106004;
  static readonly PRO_REQ_LANDREFRESH = 1106005;
  static readonly PRO_REQ_BLOCKBUY = 1106006;
  static readonly PRO_REQ_INVESTIGATE = 1106007;
  static readonly PRO_REQ_LANDINFO = 1106008;
  static readonly PRO_REQ_ROLELANDLIST = 1106009;
  static readonly PRO_REQ_LANDCOMPETITIONLIST = 1106011;
  static readonly PRO_REQ_DISTRICTINFO = 1106012;
  static readonly PRO_REQ_LANDCLEAR = 1106013;
  static readonly PRO_REQ_MAPSIZEINFO = 1106014;
  static readonly PRO_REQ_MINIMAPALL = 1106015;
  static readonly PRO_REQ_LANDCOMPETETYPELIST = 1106016;
  static readonly PRO_REQ_ENTERMAP = 1106017;
  static readonly PRO_REQ_LANDUNLOCK = 1106018;
  static readonly GReqLandFindEmpty = 1106019;
  static readonly GReqDreamVisit = 1106020;
  static readonly GReqDreamVisitReward = 1106021;
  static readonly GReqDreamVisitList = 1106022;
  static readonly GReqClanLandReset = 1106024;
  static readonly GReqLandRecommendList = 1106026;
  static readonly PRO_RES_LandRefresh = 1206005;
  static readonly GResDreamVisitReward = 1206021;
  static readonly GResDreamVisitNotice = 1206023;
  static readonly GResLandReset = 1206025;

  // clan
  static readonly PRO_REQ_CLANINFO = 1107001;
  static readonly PRO_REQ_CLAN_INFO = 1107001;
  static readonly PRO_REQ_ClAN_MEMBER_LIST = 1107002;
  static readonly PRO_REQ_CREATE_CLAN = 1107003;
  static readonly PRO_REQ_CLAN_LIST = 1107004;
  static readonly GReqClanEmail = 1107005;
  static readonly PRO_REQ_CLAN_EXIT = 1107006;
  static readonly GReqClanUpgrade = 1107007;
  static readonly PRO_REQ_CLAN_JOIN = 1107008;
  static readonly GReqClanVerifySetting = 1107009;
  static readonly GReqClanImpeachmentPresident = 1107010;
  static readonly GReqClanImpeachmentPresidentVote = 1107011;
  static readonly GReqClanImpeachmentPresidentInfo = 1107012;
  static readonly GReqClanDonation = 1107013;
  static readonly GReqClanSilverExchangeUI = 1107014;
  static readonly GReqClanSilverExchange = 1107015;
  static readonly PRO_REQ_CLAN_SEARCH = 1107016;
  static readonly GReqClanVerifyUI = 1107017;
  static readonly GReqClanVerifyCourse = 1107018;
  static readonly PRO_REQ_CLAN_QUERY = 1107019;
  static readonly GReqClanNoticeSetting = 1107020;
  static readonly PRO_REQ_CLAN_SKILLUI = 1107021;
  static readonly GReqClanSkillUP = 1107022;
  static readonly GReqClanMemberFunction = 1107023;
  static readonly GReqClanUpgradeTitle = 1107024;
  static readonly GReqClanAllLog = 1107025;
  static readonly GReqClanWarehouse = 1107026;
  static readonly GReqClanDrawingsDonate = 1107027;
  static readonly GReqClanAllotItems = 1107028;
  static readonly PRO_REQ_CLAN_NAME = 1107029;
  static readonly GReqClanPve = 1107030;
  static readonly GReqClanGveStage = 1107031;
  static readonly GReqClanGve = 1107032;
  static readonly GReqClanGroupBuyingCompeteUI = 1107033;
  static readonly GReqClanGroupBuyingCompetePK = 1107034;
  static readonly GReqClanGroupBuyingScoreRank = 1107035;
  static readonly GReqChangeClanHead = 1107036;
  static readonly GReqClanMemberInvestmentList = 1107037;
  static readonly GReqSendInvestmentEmail = 1107038;
  static readonly GReqWithdrawInvestment = 1107039;
  static readonly GReqClanMemberInvestmentLogList = 1107040;
  static readonly GReqInvestmentEmailReply = 1107041;
  static readonly GReqClanLandMarkList = 1107042;
  static readonly GReqClanLandMarkPk = 1107043;
  static readonly GReqClanLandMarkCleanCd = 1107044;
  static readonly GReqClanSendMessage = 1107045;
  static readonly GReqCompanyWealth = 1107046;
  static readonly GReqClanLandMarkUI = 1107047;
  static readonly GReqClanBattleUI = 1107048;
  static readonly GReqClanBattleTop = 1107049;
  static readonly GReqClanBattlePK = 1107050;
  static readonly GReqClanDistrictUp = 1107051;
  static readonly GReqEditClanQQNumber = 1107053;
  static readonly GReqClanRulesList = 1107054;
  static readonly GReqEditClanRules = 1107055;
  static readonly GReqClanSkillDonateLog = 1107056;
  static readonly GReqClanGveList = 1107061;
  static readonly GReqClanOfficialList = 1107062;
  static readonly GReqClanOfficialAware = 1107063;
  static readonly GReqClanGroupBuyingView = 1107064;
  static readonly GReqClanActivityOccupied = 1107065;
  static readonly GReqClanAutoMailList = 1107066;
  static readonly GReqEditClanAutoMail = 1107067;
  static readonly GReqClanConsumeLog = 1107068;
  static readonly GReqClanChangeNameCard = 1107069;
  static readonly GReqClanPermission = 1107070;
  static readonly GReqSetClanPermission = 1107071;
  static readonly GReqClanCompetitionInfo = 1107072;
  static readonly GReqClanCompetitionPlayersInfo = 1107073;
  static readonly GReqClanCompetitionChallengePlayer = 1107074;
  static readonly GReqClanCompetitionMemberInfo = 1107075;
  static readonly GReqSportClanCompetitionMember = 1107077;
  static readonly GReqClanCompetitionExchange = 1107078;
  static readonly GReqClanExpectIncome = 1107131;
  static readonly GResClanDonation = 1207013;
  static readonly GResClanSendMessage = 1207045;

  // shops, buildings and public buildings
  static readonly PRO_REQ_SHOPLIST = 1108001;
  static readonly PRO_REQ_BUILDING_ADD = 1108002;
  static readonly PRO_REQ_BUILDMOVE = 1108003;
  static readonly PRO_REQ_BUINDINGREMOVE = 1108004;
  static readonly PRO_REQ_BUILDING_INFO = 1108005;
  static readonly PRO_REQ_SHOPLISTREFRESH = 1108006;
  static readonly PRO_REQ_PURCHASE_INFO = 1108007;
  static readonly PRO_REQ_PURCHASE = 1108008;
  static readonly PRO_REQ_ShopPurchase = 1108008;
  static readonly PRO_REQ_ShopPublicize = 1108009;
  static readonly PRO_REQ_BuildingUpgrade = 1108010;
  static readonly PRO_REQ_BUILDING_RENAME = 1108011;
  static readonly PRO_REQ_BUILDINGINFODETAILS = 1108012;
  static readonly PRO_REQ_SHOPSALESADDITION = 1108013;
  static readonly PRO_REQ_SHOPINCOMECOLLECT = 1108014;
  static readonly PRO_REQ_PUBLICLIST = 1108015;
  static readonly PRO_REQ_PublicDirectorOpen = 1108016;
  static readonly PRO_REQ_BLOCKCLEARENV = 1108017;
  static readonly PRO_REQ_OTHERSHOPINFO = 1108018;
  static readonly PRO_REQ_OtherPublicInfo = 1108019;
  static readonly PRO_REQ_ENVITEMADD = 1108020;
  static readonly PRO_REQ_ShopCompeteInfo = 1108023;
  static readonly GReqShopCompetitionList = 1108024;
  static readonly GReqEnvironmentAddition = 1108025;
  static readonly GReqBuildingRelocate = 1108027;
  static readonly GReqShopSurveyList = 1108028;
  static readonly GeqShopSurvey = 1108029;
  static readonly GeqShopSurveyTarget = 1108030;
  static readonly GReqShopExpand = 1108031;
  static readonly GReqShopPurchasePrice = 1108032;
  static readonly GReqBuildingGiftMessage = 1108033;
  static readonly GReqBuildingGiftReward = 1108034;
  static readonly GReqBuildingInviteVisit = 1108035;
  static readonly GReqNearbyAssociatedPublic = 1108036;
  static readonly GReqSendAssociatedApply = 1108037;
  static readonly GReqAssociatedPublicInfo = 1108038;
  static readonly GReqAssociatedPublicAccept = 1108039;
  static readonly GReqCancelAssociateApply = 1108040;
  static readonly GReqMuseumUpgrade = 1108041;
  static readonly PRO_RES_ResShopSales = 1208021;
  static readonly GResShopUpdate = 1208026;

  // friends
  static readonly GReqFriendList = 1109001;
  static readonly GReqGoodSortList = 1109002;
  static readonly GReqFriendSearch = 1109003;
  static readonly GReqFriendAdd = 1109004;
  static readonly GReqFriendApplyList = 1109005;
  static readonly GReqFriendOperation = 1109006;
  static readonly GReqFriendDelete = 1109007;
  static readonly GReqFriendSetting = 1109008;
  static readonly GReqFriendCooperate = 1109009;
  static readonly GReqFriendCooperateApply = 1109010;
  static readonly GReqFriendInvest = 1109011;
  static readonly GReqFriendInvite = 1109012;
  static readonly GReqMyInvite = 1109013;
  static readonly GReqFriendsInvited = 1109014;
  static readonly GReqReceiveReward = 1109015;
  static readonly GReqDeleteFriends = 1109016;
  static readonly GReqGiveFriends = 1109017;
  static readonly GReqRecommendFriends = 1109018;
  static readonly GReqBlackFriendList = 1109019;
  static readonly GReqAddBlackFriend = 1109020;
  static readonly GReqRemoveBlackFriend = 1109021;
  static readonly GReqFriendLevelRewardInfos = 1109023;
  static readonly GReqGetFriendLevelReward = 1109024;
  static readonly GReqRechargeProfit = 1109025;
  static readonly GReqGetProfit = 1109026;
  static readonly GReqFriendNumRewardInfo = 1109027;
  static readonly GResSimpleBlackList = 1209022;

  // auctions
  static readonly PRO_REQ_AUCTION_INFO = 1110001;
  static readonly PRO_REQ_AUCTION_BID = 1110002;
  static readonly PRO_REQ_AUCTION_RESULT = 1110003;
  static readonly GReqAuctionMain = 1110004;
  static readonly GReqNewAuctionInfo = 1110005;
  static readonly GReqNewAuctionBid = 1110006;
  static readonly GReqAuctionLog = 1110008;
  static readonly GResAuctionResult = 1210003;
  static readonly GResNewAuctionNotice = 1210007;

  // messages and mail
  static readonly GReqMsgList = 1111001;
  static readonly PRO_REQ_SECRET_GReqMsgRead = 1111002;
  static readonly PRO_REQ_SECRET_GReqMsgProcess = 1111003;
  static readonly GReqMsgReadAll = 1111004;
  static readonly GReqMsgClearRead = 1111005;
  static readonly GReqWorldMsgRead = 1111006;
  static readonly GReqMsgProcessAll = 1111007;
  static readonly GReqMsgDeleteAllRead = 1111008;
  static readonly GReqClanMailRead = 1111009;
  static readonly PRO_RES_MSGLIST = 1211001;

  // officials and elections
  static readonly GReqJoinElection = 1112001;
  static readonly GReqRaiseCapital = 1112002;
  static readonly GReqRaiseVote = 1112003;
  static readonly GReqImpeach = 1112004;
  static readonly GReqImpeachVote = 1112005;
  static readonly PRO_REQ_OFFICAILINFO = 1112006;
  static readonly GReqOfficialResearch = 1112007;
  static readonly GReqOfficialRankInfo = 1112008;
  static readonly GReqOfficialInformation = 1112009;
  static readonly GReqOfficialUpdate = 1112010;
  static readonly GReqOfficialMainUI = 1112011;
  static readonly GReqRaiseRecord = 1112012;
  static readonly GReqImpeachRecord = 1112013;
  static readonly GReqIndustryDepartment = 1112014;
  static readonly GReqOfficialSearch = 1112015;
  static readonly GReqOfficialClose = 1112016;
  static readonly GReqOfficialDepose = 1112017;
  static readonly GReqReferendum = 1112018;
  static readonly GReqReferendumVote = 1112019;
  static readonly GReqOfficialVisit = 1112020;
  static readonly GReqOfficialDutyHistory = 1112021;
  static readonly GReqOfficialBuildingList = 1112022;
  static readonly GReqOfficialShutUp = 1112023;
  static readonly GReqOfficialUpdateEnounce = 1112024;
  static readonly GReqShutUpEndTime = 1112025;
  static readonly GReqOfficialScrollBarUI = 1112026;
  static readonly GReqOfficialReferendumPunishment = 1112027;
  static readonly GReqOfficialReferendumBattle = 1112028;
  static readonly GResOfficialUpdate = 1212010;
  static readonly GResOfficialClose = 1212016;
  static readonly GResShutUpEndTime = 1212025;

  // research and synthesis
  static readonly GReqChipResearch = 1113001;
  static readonly PRO_REQ_SYNTHESISRATELIST = 1113002;
  static readonly GReqSynthesisRateAdd = 1113003;
  static readonly GReqDrawingSynthesis = 1113004;

  // charity and lottery
  static readonly GReqCharityDonation = 1114001;
  static readonly GReqCharityGetVotes = 1114002;
  static readonly GReqCharityYesterdayRank = 1114004;
  static readonly GReqLotteryBetting = 1114005;
  static readonly GReqLotteryScan = 1114007;
  static readonly GReqCharityInfo = 1114009;
  static readonly GReqCharityRoleLottery = 1114011;
  static readonly GReqLotteryScanRecord = 1114013;

  // maritime trade
  static readonly GReqTradeHarbourList = 1115001;
  static readonly GReqTradeBoatList = 1115002;
  static readonly GReqTradeStorehouse = 1115004;
  static readonly GReqTradeBuyBoat = 1115005;
  static readonly GReqTradeContinBuyBoat = 1115006;
  static readonly GReqTradeBoatBuyGoods = 1115007;
  static readonly GReqTradeBoatTravelStart = 1115008;
  static readonly GReqTradeBoatTravelEnd = 1115009;
  static readonly GReqTradeBoatDeliverGoods = 1115010;
  static readonly GReqTradeUpgradeStorehouse = 1115011;
  static readonly GReqTradeBoatLoadGoods = 1115012;
  static readonly GReqTradeBoatUnloadGoods = 1115013;
  static readonly GReqExchangeItem = 1115014;
  static readonly GReqTradeExchangeItemList = 1115015;
  static readonly GResTradeHarbourList = 1215001;

  // bank
  static readonly PRO_REQ_LOANCREDITLIST = 1116001;
  static readonly PRO_REQ_LOANMORTGAGELIST = 1116002;
  static readonly PRO_REQ_LOANCREDIT = 1116003;
  static readonly PRO_REQ_LOANCREDITREPAY = 1116004;
  static readonly PRO_REQ_LOANMORTGAGE = 1116005;
  static readonly PRO_REQ_LOANMORTGAGEREPAY = 1116006;
  static readonly PRO_REQ_PERSONALBANK = 1116007;
  static readonly PRO_REQ_BANKPURCHASE = 1116008;

  // chat
  static readonly PRO_REQ_GroupChat = 1117001;
  static readonly PRO_REQ_PrivateChat = 1117002;
  static readonly PRO_REQ_PrivateChatLog = 1117003;
  static readonly GReqChatLog = 1117004;
  static readonly PRO_RES_ResGroupChat = 1217001;
  static readonly PRO_RES_PrivateChat = 1217002;

  // item shop
  static readonly PRO_REQ_ITEM_SHOP = 1118001;
  static readonly PRO_REQ_SHOP_BUY_ITEM = 1118002;
  static readonly GReqLuckyShoppingList = 1118003;
  static readonly GReqScoreShoppingList = 1118004;
  static readonly GReqRefreshLuckyShoppingList = 1118005;
  static readonly GReqLuckyShopping = 1118006;
  static readonly GReqScoreShopping = 1118007;
  static readonly GResLuckyShoppingList = 1218003;

  // notices and scrolling bulletins
  static readonly PRO_REQ_Notice = 1119001;
  static readonly GReqBulletinRoll = 1119003;
  static readonly PRO_RES_NOTICE = 1219001;
  static readonly GResCloseBulletinRoll = 1219004;
  static readonly PRO_RES_ResNotice = 1219001;
  static readonly GResBulletinRoll = 1219003;

  // items and the bag
  static readonly PRO_REQ_ITEMSLIST = 1120001;
  static readonly PRO_REQ_USEITEM = 1120002;
  static readonly GReqDiscardItem = 1120006;
  static readonly GReqUseCompanyGif = 1120007;
  static readonly GReqOpenBriefcaseRecord = 1120008;
  static readonly GReqPreciousCardCompose = 1120010;
  static readonly GReqPreciousCardPuton = 1120011;
  static readonly GReqPreciousCardPutoff = 1120012;
  static readonly GReqComposePreciousCard = 1120013;
  static readonly GResAddItems = 1220004;
  static readonly GResSubItems = 1220005;
  static readonly GResAddRandomItemList = 1220009;

  // rankings
  static readonly PRO_REQ_RANK_COMPANT = 1121001;
  static readonly PRO_REQ_RANK_HONOR = 1121002;
  static readonly PRO_REQ_RANK_CLAN_LEVEL = 1121003;
  static readonly PRO_REQ_RANK_CONSORTIUM = 1121004;
  static readonly PRO_REQ_RANK_INVEST = 1121005;
  static readonly GReqWorldTopRole = 1121007;
  static readonly GReqTopClanMap = 1121008;
  static readonly GReqTopClanMapAward = 1121009;
  static readonly GReqTopDreamLand = 1121010;
  static readonly GReqTopShop = 1121011;
  static readonly GReqTopPublicTraffic = 1121012;
  static readonly GReqSendWorldRichTop = 1121013;

  // entrepreneur square
  static readonly GReqESMainInfo = 1122001;
  static readonly GReqESReceiveAward = 1122002;

  // recharge, gifts and cards
  static readonly PRO_REQ_RECHANGE = 1123001;
  static readonly GReqRechargeGetOrder = 1123002;
  static readonly GReqGetGift = 1123003;
  static readonly GReqRechargeList = 1123004;
  static readonly GReqAccumulateGift = 1123005;
  static readonly GReqAccumulateGiftedList = 1123006;
  static readonly GReqPrivilegeCardReward = 1123007;
  static readonly GReqAccumulateGold = 1123008;
  static readonly GReqPrivilegeCardList = 1123009;
  static readonly GReqGiftView = 1123010;
  static readonly GReqReceiveGift = 1123011;
  static readonly GReqAllPanicBuyingGift = 1123012;
  static readonly GeqReceivePanicBuyingGift = 1123013;
  static readonly GReqPanicBuyingGift = 1123014;
  static readonly GReqRenevalBagInfos = 1123015;
  static readonly GReqGetRenevalBagReward = 1123016;
  static readonly GReqPreferentialGiftInfos = 1123017;
  static readonly GReqPreferentialGiftReward = 1123018;
  static readonly GReqRechargeGiftReward = 1123019;
  static readonly PRO_RES_RECHANGE = 1223001;
  static readonly GResRenevalBagInfos = 1223015;
  static readonly GResPreferentialGiftInfos = 1223017;
  static readonly GResPrivilegeCardList = 1223009;

  // chip trade centre
  static readonly GReqChipScan = 1124001;
  static readonly GReqChipSell = 1124003;
  static readonly GReqChipRoleSell = 1124007;
  static readonly GReqChipRetrieve = 1124008;
  static readonly GReqChipScanRecord = 1124009;
  static readonly GReqChipCount = 1124010;
  static readonly GReqChipBuy = 1124011;
  static readonly GReqChipExtension = 1124012;

  // consortium
  static readonly GReqConsortiumInfo = 1125001;
  static readonly GReqCreateConsortium = 1125002;
  static readonly GReqConsortiumInvitation = 1125003;
  static readonly GReqConsortiumUp = 1125004;
  static readonly GReqDonation = 1125005;
  static readonly GReqGivingPersonalCash = 1125006;
  static readonly GReqGivingItems = 1125007;
  static readonly GReqConsortiumLogList = 1125008;
  static readonly GReqInvitationReply = 1125009;
  static readonly GReqConsortiumName = 1125010;
  static readonly GReqMemberList = 1125011;
  static readonly GReqJoin = 1125012;
  static readonly GReqVerifyList = 1125013;
  static readonly GReqVerifyCourse = 1125014;
  static readonly GReqExit = 1125015;
  static readonly GReqSetVerify = 1125016;
  static readonly GReqConsortiumKickOutMember = 1125017;
  static readonly GReqConsortiumChangeNameCard = 1125019;
  static readonly GResConsortiumKickOut = 1225018;

  // tasks and the guide
  static readonly PRO_REQ_TASKLIST = 1126001;
  static readonly GReqTaskAccept = 1126002;
  static readonly GReqTaskFinish = 1126003;
  static readonly GReqTaskGetAward = 1126004;
  static readonly GReqTaskGuidance = 1126005;
  static readonly GReqTaskUpdateGuidance = 1126006;
  static readonly GReqGetGuideReward = 1126007;
  static readonly GReqTaskNewList = 1126008;
  static readonly GReqTaskNewGetAward = 1126009;
  static readonly GReqTaskNewFinish = 1126010;
  static readonly GReqTaskNewState = 1126011;

  // purchase centre
  static readonly GReqPurchaseInvest = 1127001;
  static readonly GReqPurchaseScan = 1127002;
  static readonly GReqPurchaseSimpleInfo = 1127003;
  static readonly GReqPurchaseRestrict = 1127004;
  static readonly GReqPurchaseDifferentTreat = 1127005;
  static readonly GReqPurchaseDifferentTreatRecordList = 1127008;
  static readonly GReqPurchaseRankInfo = 1127009;
  static readonly GReqPurchasePowerList = 1127010;
  static readonly GReqPurchaseDifferentTreatBatch = 1127011;
  static readonly GResPurchaseDifferentListen = 1227006;
  static readonly GResPurchaseRestrictListen = 1227007;

  // online messages (broadcast calls)
  static readonly GReqPushingMessage = 1128001;
  static readonly PRO_RES_ResPushingListen = 1228002;

  // social investment
  static readonly GReqInvestAndDividendList = 1129001;
  static readonly GReqCompanyStockSellList = 1129002;
  static readonly GReqBuyCompanyStock = 1129003;

  // cars and the carport
  static readonly GReqCarOpen = 1131001;
  static readonly GReqCarLucky = 1131002;
  static readonly GReqCarBid = 1131003;
  static readonly GReqCarportOpen = 1131004;
  static readonly GReqCarportUp = 1131005;
  static readonly GReqCarAbandon = 1131006;
  static readonly GReqCarClanOpen = 1131007;
  static readonly GReqCarClanAllot = 1131008;
  static readonly GReqCarClanDonate = 1131009;
  static readonly GReqCarSetExclusive = 1131010;
  static readonly GResReceiveCarList = 1231011;

  // daily tasks
  static readonly GReqTaskDailyList = 1132001;
  static readonly GReqTaskDailyReward = 1132002;
  static readonly GReqDailyActiveReward = 1132003;

  // achievements
  static readonly GReqTaskAchievementList = 1133001;
  static readonly GReqTaskAchievementReward = 1133002;

  // shop robbing
  static readonly GReqShopRobList = 1134001;
  static readonly GReqDefendInfo = 1134002;
  static readonly GReqShopRobFight = 1134003;
  static readonly GReqShopRobFightBack = 1134005;
  static readonly GReqShopRobGiveUp = 1134007;
  static readonly GReqShopRobRecordList = 1134010;
  static readonly GReqViewShopRobRecord = 1134011;
  static readonly GResShopRobFightSuccess = 1234004;
  static readonly GResShopRobFightBackSuccess = 1234006;
  static readonly GResShopRobGiveUp = 1234007;
  static readonly GResShopRobRemove = 1234008;
  static readonly GResShopRobbedRemove = 1234009;

  // expected income
  static readonly GReqExpectedIncome = 1135001;
  static readonly GResEIRoleVipUp = 1235002;
  static readonly GResEIRoleSkillUp = 1235003;
  static readonly GResEIRoleHonorUp = 1235004;
  static readonly GResEIDepartmentUp = 1235006;
  static readonly GResEICommonInfo = 1235007;
  static readonly GResEIShopAdd = 1235101;
  static readonly GResEIShopUp = 1235102;
  static readonly GResEIShopPurchase = 1235103;
  static readonly GResEIShopPublicize = 1235104;
  static readonly GResEIShopRemove = 1235105;
  static readonly GResEIPublicAdd = 1235106;
  static readonly GResEIPublicRemove = 1235107;
  static readonly GResEIEnvironmentAdd = 1235108;
  static readonly GResEIEnvironmentRemove = 1235109;
  static readonly GResEIShopRob = 1235110;
  static readonly GResEIShopRobFightBack = 1235111;
  static readonly GResEIStaffAdjust = 1235201;
  static readonly GResEIStaffUpstar = 1235203;
  static readonly GResEIStaffSkillTransform = 1235205;
  static readonly GResEIStaffCollect = 1235207;
  static readonly GResEIShopChiefSetPosition = 1235208;
  static readonly GResEIShopChargeSetPosition = 1235209;
  static readonly GResEIPublicDirectorSetPosition = 1235210;
  static readonly GResEIClanCreate = 1235301;
  static readonly GResEIClanUpgrade = 1235302;
  static readonly GResEIClanTitleUpgrade = 1235303;
  static readonly GResEIClanJoin = 1235304;
  static readonly GResEIClanExit = 1235305;
  static readonly GResEIConsortiumCreate = 1235306;
  static readonly GResEIConsortiumUpgrade = 1235307;
  static readonly GResExpectedIncome3 = 1235901;
  static readonly GResExpectedIncome = 1235001;

  // land robbing
  static readonly PRO_REQ_ROBLANDINFO = 1136001;
  static readonly PRO_REQ_NEGOTIATELAND = 1136002;
  static readonly PRO_REQ_ROBLAND = 1136003;
  static readonly PRO_REQ_CLEANROBLANDCD = 1136004;
  static readonly PRO_REQ_LANDCAPITALADD = 1136005;
  static readonly PRO_REQ_LANDROBLIST = 1136006;
  static readonly PRO_REQ_ROB_LAND_NOTICE = 1136007;
  static readonly GReqLandRobbedInfo = 1136008;
  static readonly GReqLandRobInfo = 1136009;

  // activities
  static readonly GReqActivityConfig = 1137001;
  static readonly GReqSignInInfo = 1137002;
  static readonly GreqSignIn = 1137003;
  static readonly GReqGetReward = 1137004;
  static readonly GReqGetWheelActivity = 1137005;
  static readonly GReqWheelRewardList = 1137006;
  static readonly GReqWheelRoleInfo = 1137007;
  static readonly GReqAccumulateRechargeReward = 1137013;
  static readonly GReqSingleRechargeGetReward = 1137015;
  static readonly GReqAccumulateSpendGoldReward = 1137017;
  static readonly GReqActivityConfigDetailed = 1137018;
  static readonly GReqSevenTargetAlreadyReward = 1137019;
  static readonly GReqFestivalRechargeReward = 1137021;
  static readonly GReqNewServerRechargeReward = 1137022;
  static readonly GReqNewServerRechargePosition = 1137023;
  static readonly GReqCompanyGiftActivityReward = 1137025;
  static readonly GReqEveryRechargeReward = 1137027;
  static readonly GReqSerialRechargeReward = 1137029;
  static readonly GReqBuyLimitItem = 1137031;
  static readonly GReqTotalActivityReward = 1137036;
  static readonly GReqNewSerialRechargeReward = 1137038;
  static readonly GReqOnlineGiftReward = 1137040;
  static readonly GReqStaffUpgradeReward = 1137042;
  static readonly GReqActivityExchangeItem = 1137044;
  static readonly GReqSpendWheel = 1137046;
  static readonly GReqSpendWheelRewardList = 1137047;
  static readonly GReqSuperMemberReward = 1137049;
  static readonly GReqTreasure = 1137051;
  static readonly GReqTreasureRewardList = 1137052;
  static readonly GReqGrouponBuy = 1137054;
  static readonly GReqGetGrouponReward = 1137055;
  static readonly GReqBuySuperFoundation = 1137057;
  static readonly GReqRewardSuperFoundation = 1137058;
  static readonly GReqShareGetReward = 1137060;
  static readonly GReqSnatchTreasureBuy = 1137062;
  static readonly GReqItemDetailInfo = 1137063;
  static readonly GReqRoundMoneyInfo = 1137064;
  static readonly GReqGetTotalAndContinuationLogin = 1137066;
  static readonly GReqDailyFeastInfo = 1137067;
  static readonly GReqGetDailyFeastReward = 1137068;
  static readonly GReqGetConsumeReward = 1137070;
  static readonly GReqFestivalLoginActivity = 1137071;
  static readonly GReqFestivalLoginReward = 1137072;
  static readonly GReqSpendWheelPointReward = 1137073;
  static readonly GReqOfficialStriveDataInfos = 1137074;
  static readonly GReqJonGiftLeave = 1137078;
  static readonly GReqJonGiftReward = 1137079;
  static readonly GReqActivityCoinSort = 1137080;
  static readonly GReqNewServerRank = 1137081;
  static readonly GReqSuperFootballFestivalReward = 1137083;
  static readonly GReqScratchCard = 1137085;
  static readonly GReqScratchExchange = 1137086;
  static readonly GReqScratchTimes = 1137087;
  static readonly GReqBuyFund = 1137088;
  static readonly GReqGetFundReward = 1137089;
  static readonly GReqExpelGhost = 1137092;
  static readonly GReqMeetTheWitchReward = 1137094;
  static readonly GReqStaffDiscount = 1137095;
  static readonly GReqExplorationRoll = 1137097;
  static readonly GReqExplorationHandleEvent = 1137098;
  static readonly GReqExplorationOpenChests = 1137099;
  static readonly GReqExplorationRefreshMap = 1137100;
  static readonly GReqFestivalWheel = 1137103;
  static readonly GReqFestivalWheelRewardList = 1137104;
  static readonly GReqFestivalWheelPointReward = 1137105;
  static readonly GReqCountDownReward = 1137108;
  static readonly GReqCollectWordReward = 1137110;
  static readonly GReqCollectWordExchage = 1137111;
  static readonly GReqLoginGiftReward = 1137114;
  static readonly GReqUseFruitMachine = 1137116;
  static readonly GReqFruitMachineLogList = 1137117;
  static readonly GReqFruitMachinePointReward = 1137118;
  static readonly GReqSendWorldRichTopRewardInfo = 1137119;
  static readonly GReqMeetGodOfWealthReward = 1137121;
  static readonly GReqLightLantern = 1137123;
  static readonly GReqRewardLantern = 1137124;
  static readonly GReqPokerRestart = 1137126;
  static readonly GReqPokerChange = 1137127;
  static readonly GReqPokerReward = 1137128;
  static readonly GReqPokerRank = 1137129;
  static readonly GReqIslandIncomeTopRank = 1137131;
  static readonly GReqPlantTreeBuy = 1137133;
  static readonly GReqPlantTreeFertilizer = 1137134;
  static readonly GReqPlantTreeWatering = 1137135;
  static readonly GReqPlantTreeHelpList = 1137136;
  static readonly GReqPlantTreeReward = 1137138;
  static readonly GReqSingleCollectReward = 1137140;
  static readonly GReqSingleCollectExchage = 1137141;
  static readonly GReqRedPacketDetail = 1137144;
  static readonly GReqGetRedPackReward = 1137145;
  static readonly GReqLimitGiftReward = 1137147;
  static readonly GReqGoldWheelReward = 1137150;
  static readonly GReqItemWheel = 1137152;
  static readonly GReqItemWheelRewardList = 1137153;
  static readonly GReqItemWheelPointReward = 1137154;
  static readonly GReqNewSingleCollectReward = 1137156;
  static readonly GReqNewSingleCollectTaskRank = 1137158;
  static readonly GReqGetActivityDecodeReward = 1137161;
  static readonly GReqKoiCollectReward = 1137163;
  static readonly GReqKoiRewardWinners = 1137164;
  static readonly GReqKoiExchangeReward = 1137165;
  static readonly GReqGetActivityDelimitReward = 1137170;
  static readonly GResWheelActivityConfig = 1237008;
  static readonly GResFestivalActivityConfig = 1237011;
  static readonly GResAccumulateRecharge = 1237012;
  static readonly GResSingleRechargeActivity = 1237014;
  static readonly GResAccumulateSpendGold = 1237016;
  static readonly GResFestivalRecharge = 1237020;
  static readonly GResNewServerRechargePosition = 1237023;
  static readonly GResCompanyGiftActivity = 1237024;
  static readonly GResEveryRecharge = 1237026;
  static readonly GResSerialRecharge = 1237028;
  static readonly GResLimitBuyShop = 1237030;
  static readonly GResTotalActivity = 1237035;
  static readonly GResNewSerialRecharge = 1237037;
  static readonly GResOnlineGift = 1237039;
  static readonly GResStaffUpgradeActivity = 1237041;
  static readonly GResExchangeItemActivity = 1237043;
  static readonly GResSpendWheelInfo = 1237045;
  static readonly GResSuperMemberInfo = 1237048;
  static readonly GResTreasureInfo = 1237050;
  static readonly GResGrouponActivityInfo = 1237053;
  static readonly GResSuperFoundation = 1237056;
  static readonly GResShareCheckReward = 1237059;
  static readonly GResSnatchTreasureActivityInfo = 1237061;
  static readonly GResTotalAndContinuationLogin = 1237065;
  static readonly GResConsumeInfo = 1237069;
  static readonly GResFestivalLoginActivity = 1237071;
  static readonly GResOfficialStriveDataInfos = 1237074;
  static readonly GResTopNegoScoreList = 1237075;
  static readonly GResJonGiftDetail = 1237076;
  static readonly GResJonGiftNumber = 1237077;
  static readonly GResSuperFootballFestivalInfo = 1237082;
  static readonly GResScratchCardInfo = 1237084;
  static readonly GResFundList = 1237090;
  static readonly GResExpelGhostMessage = 1237091;
  static readonly GResMeetTheWitch = 1237093;
  static readonly GResExplorationMessage = 1237096;
  static readonly GResPresellActivity = 1237101;
  static readonly GResFestivalWheelInfo = 1237102;
  static readonly GResBuildingAdvertisement = 1237106;
  static readonly GResCountDownMessage = 1237107;
  static readonly GResCollectWordMessage = 1237109;
  static readonly GResCollectWordTaskFresh = 1237112;
  static readonly GResLoginGiftMessage = 1237113;
  static readonly GResFruitMachineInfo = 1237115;
  static readonly GResMeetGodOfWealth = 1237120;
  static readonly GResLanternInfo = 1237122;
  static readonly GResPokerInfo = 1237125;
  static readonly GResIslandIncomeTopMessage = 1237130;
  static readonly GResPlantTreeMessage = 1237132;
  static readonly GResPlantTreeHelped = 1237137;
  static readonly GResSingleCollectMessage = 1237139;
  static readonly GResSingleCollectTaskFresh = 1237142;
  static readonly GResRedPacketInfo = 1237143;
  static readonly GResLimitGiftMessage = 1237146;
  static readonly GResGoldDoubleMessage = 1237148;
  static readonly GResGoldWheelMessage = 1237149;
  static readonly GResItemWheelInfo = 1237151;
  static readonly GResNewSingleCollectMessage = 1237155;
  static readonly GResNewSingleCollectTaskFresh = 1237158;
  static readonly GResActivityDecodeMessage = 1237160;
  static readonly GResKoiFishCollectMessage = 1237162;
  static readonly GResKoiCollectTaskFresh = 1237166;
  static readonly GResKoiFishNotice = 1237167;
  static readonly GResActivityDelimitMessage = 1237169;
  static readonly GResActivityConfig = 1237001;
  static readonly GResSendWorldRichTopRewardInfo = 1237119;
  static readonly GResScratchTimes = 1237087;

  // red dots
  static readonly GReqAllRedPoint = 1138002;
  static readonly GResRedPointInfo = 1238001;

  // rivals
  static readonly GReqFriendRivalScan = 1139001;
  static readonly GReqFriendRivalAdd = 1139002;
  static readonly GReqFriendRivalDelete = 1139003;
  static readonly GReqFriendRivalRob = 1139004;

  // clan arena
  static readonly GReqClanArenaView = 1140001;
  static readonly GReqClanArenaSearch = 1140002;
  static readonly GReqClanArenaRank = 1140003;
  static readonly GReqClanArenaRob = 1140004;
  static readonly GReqClanArenaBuy = 1140005;
  static readonly GReqRoleClanArenaRecordList = 1140006;
  static readonly GReqViewRoleClanArenaRecord = 1140007;

  // shop strike
  static readonly GReqStrikeDefendInfo = 1141001;
  static readonly GReqShopStrike = 1141002;
  static readonly GReqShopStrikeRecordList = 1141003;
  static readonly GReqViewShopStrikeRecord = 1141004;

  // NPC search and festival exchange
  static readonly GReqSeekNPCView = 1142001;
  static readonly GReqSeekNPCAction = 1142002;
  static readonly GReqSeekNPCBuyCount = 1142003;
  static readonly GReqSeekNPCCleanCD = 1142004;
  static readonly GReqFestivalConvert = 1142005;
  static readonly GReqConvertCondition = 1142006;

  // seven-day activity
  static readonly GReqActivitySeven = 1143001;
  static readonly GReqSevenReceiveReward = 1143002;

  // secretary assistant
  static readonly GReqAssistantView = 1144001;
  static readonly GReqAssistantSet = 1144003;
  static readonly GReqAssistantStockSet = 1144004;
  static readonly GReqAssistantStockCancel = 1144005;
  static readonly GReqAutoVisitSwitch = 1144006;
  static readonly GReqAutoPurchaseSwitch = 1144007;
  static readonly GReqSecretaryBriefcase = 1144008;
  static readonly GReqAutoPurchaseRecordList = 1144009;
  static readonly GReqAutoAuctionSwitch = 1144010;
  static readonly GReqAutoAuctionMain = 1144011;
  static readonly GReqAutoAuctionSetting = 1144012;
  static readonly GReqAutoAuctionReset = 1144013;
  static readonly GResAssistantBuy = 1244002;

  // channel daily rewards and certification
  static readonly GReqWanbaDailyReward = 1145001;
  static readonly GReqWanbaDailyInfo = 1145002;
  static readonly GReqQuillonCertificationReward = 1145003;
  static readonly GReqQuillonCertification = 1145004;

  // team cross-server war
  static readonly GReqCSWTeamInfo = 1146001;
  static readonly GReqCSWApplyInfo = 1146002;
  static readonly GReqCSWBuyTimes = 1146003;
  static readonly GReqCSWBattleRecordList = 1146004;
  static readonly GReqCSWStartBattle = 1146005;
  static readonly GReqCSWBattleDetail = 1146006;
  static readonly GReqCSWBattleChart = 1146007;
  static readonly GReqCSWStageInfo = 1146008;
  static readonly GReqCSWTeamMemberBattleDetail = 1146010;
  static readonly GReqCSWRoleSingleBattleDetail = 1146011;
  static readonly GReqCSWUpdateTeamInfo = 1146013;
  static readonly GReqCSWAdvancedTeam = 1146016;
  static readonly GReqCSWAllBattleRecords = 1146017;
  static readonly GReqCSWAllKnockOutRecords = 1146018;
  static readonly GReqCSWSearchPlayer = 1146019;
  static readonly GReqCrossWarTeams = 1146020;
  static readonly GReqCrossWarApplyJoin = 1146021;
  static readonly GReqCrossWarApplyRoles = 1146022;
  static readonly GReqCrossWarAgree = 1146023;
  static readonly GReqCrossWarReject = 1146024;
  static readonly GReqCrossWarChangeAuto = 1146025;
  static readonly GReqApplyTeamInfo = 1146026;
  static readonly GResCSWUpdateTeamInfo = 1246013;

  // quiz
  static readonly GReqAnswerInfo = 1147001;
  static readonly GReqAnswerStart = 1147002;
  static readonly GReqAnswerSubmit = 1147003;
  static readonly GReqAnswerScoreRanking = 1147004;
  static readonly GReqAnswerSeekAssist = 1147005;
  static readonly GReqAnswerReplyAssist = 1147006;

  // team fight against NPC chapters
  static readonly GReqGveFirstView = 1148001;
  static readonly GReqGveCreateTeam = 1148002;
  static readonly GReqGveInviteTeamMember = 1148003;
  static readonly GReqGveJoinTeam = 1148004;
  static readonly GReqGveApplyJoin = 1148005;
  static readonly GReqGveApplyList = 1148006;
  static readonly GReqGveAgree = 1148007;
  static readonly GReqGveReject = 1148008;
  static readonly GReqGveChangeAuto = 1148009;
  static readonly GReqGveLeaveTeam = 1148010;
  static readonly GReqGveKickTeamMember = 1148011;
  static readonly GReqGveMyTeam = 1148012;
  static readonly GReqGveEditTeam = 1148013;
  static readonly GReqGveRecruitMember = 1148014;
  static readonly GReqGveTeams = 1148015;
  static readonly GReqGveVSLogs = 1148016;
  static readonly GReqGveFight = 1148017;
  static readonly GReqGveRoleSingleBattleDetail = 1148018;
  static readonly GReqGveOnePKLog = 1148021;
  static readonly GReqGveRejectInvite = 1148023;
  static readonly GResGveMyTeam = 1248012;
  static readonly GResGveKickedPiaozi = 1248022;

  // titles
  static readonly GReqTitleList = 1149001;
  static readonly GReqActiveTitle = 1149003;
  static readonly GResTitle = 1249002;

  // sharing
  static readonly GReqShare = 1150001;
  static readonly GResShareCanGetRewards = 1250002;

  // world boss
  static readonly GReqWorldBossUI = 1151001;
  static readonly GReqWorldBossFight = 1151002;
  static readonly GReqWorldBossChart = 1151003;
  static readonly GReqWorldBossRewardInfo = 1151004;
  static readonly GReqWorldBossGetReward = 1151005;
  static readonly GReqWorldBossBuyTimes = 1151006;
  static readonly GResWorldBossUI = 1251001;
  static readonly GResWorldBossDelHP = 1251007;

  // business competition
  static readonly GReqBcOpenGame = 1152001;
  static readonly GReqBcEnterMap = 1152002;
  static readonly GReqBcDragMap = 1152003;
  static readonly GReqBcGetGameInfo = 1152004;
  static readonly GReqBcCheckLandInfo = 1152005;
  static readonly GReqBcCheckShopCompeteInfo = 1152006;
  static readonly GReqBcBuildBuilding = 1152007;
  static readonly GReqBcShopList = 1152008;
  static readonly GReqBcLandCompetitionList = 1152009;
  static readonly GReqBcRemoveBuilding = 1152010;
  static readonly GReqBcClearLand = 1152011;
  static readonly GReqBcPublicBuildingList = 1152012;
  static readonly GReqBcShopInfo = 1152013;
  static readonly GReqBcStaffAdjustInList = 1152014;
  static readonly GReqBcStaffAdjustOutList = 1152015;
  static readonly GReqBcStaffSetPosition = 1152016;
  static readonly GReqBcShopSalesAddition = 1152017;
  static readonly GReqBcReward = 1152018;
  static readonly GReqBcServerChart = 1152019;
  static readonly GReqBcAllServerChart = 1152020;
  static readonly GReqBcLandRecommendList = 1152022;
  static readonly GReqBcStaffPosition = 1152023;
  static readonly GReqBcRoleLandList = 1152024;
  static readonly GReqBcEnvironmentAdd = 1152025;
  static readonly GReqBcLandClearEnvirs = 1152026;
  static readonly GReqBcLandRefresh = 1152027;
  static readonly GReqBcBuildingInfoDetails = 1152028;
  static readonly GReqBcBuildingMove = 1152029;
  static readonly GReqClearFileData = 1152030;
  static readonly GReqSaveFileData = 1152031;
  static readonly GReqBcShopCompetitionList = 1152034;
  static readonly GReqBcInitConfigBuilding = 1152039;
  static readonly GReqBCMiniMap = 1152040;
  static readonly GResBcPushData = 1252021;
  static readonly GResBcActivity = 1252036;

  // black market
  static readonly GReqBtBoatInfo = 1153001;
  static readonly GReqBtUpgradePart = 1153002;
  static readonly GReqBtUpgradeBoat = 1153003;
  static readonly GReqBtTradeMain = 1153004;
  static readonly GReqBtBattleLog = 1153005;
  static readonly GReqBtTradeSail = 1153006;
  static readonly GReqBtPiratesSetting = 1153007;
  static readonly GReqBtTradeReward = 1153008;
  static readonly GReqBtOpenShop = 1153009;
  static readonly GReqBtBuyCommodity = 1153010;
  static readonly GReqBtShopBuyLog = 1153011;
  static readonly GReqBtTradeMission = 1153012;
  static readonly GReqRefreshBtShop = 1153013;
  static readonly GReqBtTradeNewLogs = 1153014;
  static readonly GReqGetAllOtherTradeDetail = 1153015;
  static readonly GReqBtBlackPartLevel = 1153018;
  static readonly GReqBtAssistMain = 1153020;
  static readonly GReqBtAssist = 1153021;
  static readonly GReqBlackTradeRobMatch = 1153023;
  static readonly GReqBlackTradeRob = 1153024;
  static readonly GReqBtAssistMessageCD = 1153025;
  static readonly GReqBtClearBlackTradeRobCD = 1153028;
  static readonly GResBtShopFreshNotice = 1253019;
  static readonly GResBlackTradeCoin = 1253022;

  // individual combat (personal cross-server war)
  static readonly GReqIndividualCombatInfo = 1155002;
  static readonly GReqIndividualCombatMain = 1155003;
  static readonly GReqIndividualCombatApply = 1155009;
  static readonly GReqIndividualCombatMatch = 1155010;
  static readonly GReqIndividualCombatBuy = 1155011;
  static readonly GReqIndividualCombatRecord = 1155012;
  static readonly GReqIndividualCombatRecall = 1155013;
  static readonly GReqIndividualCombatRank = 1155014;
  static readonly GReqIndividualCombatHotRank = 1155015;
  static readonly GReqIndividualCombatVote = 1155016;
  static readonly GReqIndividualCombatWorship = 1155017;
  static readonly GReqIndividualCombatKnockoutRecall = 1155018;
  static readonly GReqIndividualCombatShop = 1155019;
  static readonly GReqIndividualOpenShop = 1155022;
  static readonly GResIndividualCombatInfo = 1255002;
  static readonly GResIndividualCombatMain = 1255003;
  static readonly GResIndividualCombatSignUp = 1255004;
  static readonly GResIndividualCombatGroupPoint = 1255005;
  static readonly GResIndividualCombatSeniorPoint = 1255006;
  static readonly GResIndividualCombatKnockout = 1255007;
  static readonly GResIndividualCombatShow = 1255008;
  static readonly GResKonckoutInfo = 1255020;
  static readonly GResIndividualRank = 1255023;
  static readonly GResIndividualCoin = 1255024;

  // company listing and bourse
  static readonly GReqCompanyListingInfo = 1156001;
  static readonly GReqListingApply = 1156002;
  static readonly GReqListingReviewInfo = 1156003;
  static readonly GReqReOpenListingReview = 1156005;
  static readonly GReqListingStockInfos = 1156006;
  static readonly GReqListingStockDetail = 1156007;
  static readonly GReqLatestPriceVary = 1156008;
  static readonly GReqBuySellStockForClient = 1156009;
  static readonly GReqCancelOrderForClient = 1156010;
  static readonly GReqBourseLevelUp = 1156011;
  static readonly GReqBourseTitleLvUp = 1156012;
  static readonly GReqGetBourseTitleBag = 1156013;
  static readonly GReqBoursePrivilegeMessage = 1156014;
  static readonly GReqAllBourseStockVaryInfo = 1156015;
  static readonly GReqBourseExchangeRecord = 1156016;
  static readonly GReqBoursePrivilegeBrief = 1156017;
  static readonly GResCompanyListingInfo = 1256001;
  static readonly GResListingStatusPush = 1256004;
  static readonly GResBoursePrivilegeBrief = 1256017;
  static readonly GResNewTransactionSuccessInfo = 1256018;

  // islands
  static readonly GReqIslandReclamationLands = 1157001;
  static readonly GReqIslandReclamationUnlock = 1157002;
  static readonly GReqIslandReclamationMessage = 1157003;
  static readonly GReqUpgradeDubaiHotel = 1157004;
  static readonly GReqIslandReclamationMap = 1157007;
  static readonly GReqIslandReclamationRob = 1157008;
  static readonly GReqIslandBuyProtectTime = 1157011;
  static readonly GReqIslandLandInfo = 1157012;
  static readonly GReqIslandPublicInfo = 1157014;
  static readonly GReqIslandOtherShopInfo = 1157016;
  static readonly GReqIslandReclamation = 1157019;
  static readonly GReqIslandSecretary = 1157020;
  static readonly GReqIslandSecretaryGift = 1157021;
  static readonly GReqIslandSecretaryBuyGiftTimes = 1157022;
  static readonly GReqIslandSecretaryLevelUp = 1157023;
  static readonly GReqIslandSecretaryStarUp = 1157024;
  static readonly GReqIslandUnlockSecretary = 1157025;
  static readonly GReqIslandActivityMain = 1157026;
  static readonly GReqIslandJoinMeeting = 1157027;
  static readonly GReqIslandBanquetInfo = 1157028;
  static readonly GReqIslandBanquetRefresh = 1157029;
  static readonly GReqIslandBanquetCancel = 1157030;
  static readonly GReqIslandBanquetReward = 1157031;
  static readonly GReqIslandBanquetJoin = 1157032;
  static readonly GReqIslandUnlock = 1157033;
  static readonly GReqIslandUnlockItemExchange = 1157034;
  static readonly GResIslandReclamationLands = 1257001;
  static readonly GResInitIslandCoordinate = 1257005;
  static readonly GResIslandReclamationRobbed = 1257010;

  // head hangers
  static readonly GReqHangerList = 1158001;
  static readonly GReqUseHanger = 1158002;

  // famous banquet
  static readonly GReqBanquetList = 1160001;
  static readonly GReqBanquetServe = 1160002;
  static readonly GReqBanquetJoin = 1160003;
  static readonly GReqBanquetExchangeMain = 1160005;
  static readonly GReqBanquetExchange = 1160006;
  static readonly GReqBanquetExchangeRefresh = 1160007;
  static readonly GReqBanquetMain = 1160008;
  static readonly GReqBanquetTop = 1160010;
  static readonly GReqBanquetDrinkMain = 1160011;
  static readonly GReqBanquetDrink = 1160012;
  static readonly GReqBanquetDrinkClear = 1160013;
  static readonly GReqBanquetDanceMain = 1160014;
  static readonly GReqBanquetDanceBuyTimes = 1160015;
  static readonly GReqBanquetDance = 1160016;
  static readonly GReqBanquetFireworks = 1160017;
  static readonly GReqBanquetSendRedPacket = 1160018;
  static readonly GReqBanquetReceiveRedPacket = 1160019;
  static readonly GReqBanquetRedPacketLog = 1160020;
  static readonly GReqBanquetSendBlessing = 1160021;
  static readonly GReqBanquetReceiveBlessing = 1160022;
  static readonly GReqBanquetBlessingReward = 1160023;
  static readonly GReqBanquetBlessingMain = 1160024;
  static readonly GReqBanquetFortune = 1160025;
  static readonly GReqBanquetConvenor = 1160026;
  static readonly GReqBanquetConvenorClearCd = 1160027;
  static readonly GResBanquetMainPush = 1260009;
  static readonly GResBanquetPointPush = 1260028;
  static readonly GResBanquetFirework = 1260017;

  // public pressure on public buildings
  static readonly GReqPublicPressureInfo = 1161001;
  static readonly GReqPublicPressure = 1161002;
  static readonly GReqPublicPressureRecordList = 1161003;
  static readonly GReqPublicPressureRecordDetail = 1161004;
  static readonly GReqPublicPressureClearCd = 1161005;

  // number-decoding team mini-game
  static readonly GReqActivityDecodeInfo = 1162001;
  static readonly GReqActivityDecodeMatch = 1162002;
  static readonly GReqActivityDecodeGuess = 1162005;
  static readonly GReqActivtyDecodeChat = 1162007;
  static readonly GReqActivityDecodeCancelMatch = 1162008;
  static readonly GReqActivityDecodeCheckMatch = 1162009;
  static readonly GReqActivityDecodeAttemptGuess = 1162012;
  static readonly GResActivityDecodeMatchSuccess = 1262003;
  static readonly GResActivityDecodeStepChange = 1262004;
  static readonly GResActivityDecodeSettle = 1262006;
  static readonly GResActivityDecodeOtherGuess = 1262010;
  static readonly GResActivityDecodeKick = 1262013;
  static readonly GResActivtyDecodeChat = 1262007;
  static readonly GResActivityDecodeAttemptGuess = 1262012;

  // land-delimiting team mini-game
  static readonly GReqActivityDelimitInfo = 1163001;
  static readonly GReqActivityDelimitMatch = 1163002;
  static readonly GReqActivityDelimitCancelMatch = 1163004;
  static readonly GReqActivityDelimitCheckMatch = 1163005;
  static readonly GReqActivityDelimitDrawLine = 1163008;
  static readonly GReqActivityDelimitConfirm = 1163010;
  static readonly GReqActivtyDelimitChat = 1163012;
  static readonly GResActivityDelimitMatchSuccess = 1263003;
  static readonly GResActivityDelimitKick = 1263006;
  static readonly GResActivityDelimitStepChange = 1263007;
  static readonly GResActivityDelimitOtherDrawLine = 1263009;
  static readonly GResActivityDelimitSettle = 1263011;
  static readonly GResActivtyDelimitChat = 1263012;
}
