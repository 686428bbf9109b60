using ClientCore;

namespace Game;

/// <summary>The player and what is theirs.</summary>
public static partial class Global
{
    /// <summary>None until the server has sent it.</summary>
    public static Player? player { get => Now.player; set => Now.player = value; }

    /// <summary>The head icons that the player owns besides those of heroes.</summary>
    public static Player.ExtraHeadIconInfo? playerExtraHeadIconInfo { get => Now.playerExtraHeadIconInfo; set => Now.playerExtraHeadIconInfo = value; }

    /// <summary>What the server switched on for the player.</summary>
    public static List<GameFeature> features { get => Now.features; set => Now.features = value; }

    public static int balance { get => Now.balance; set => Now.balance = value; }
    public static int balanceGen { get => Now.balanceGen; set => Now.balanceGen = value; }
    public static bool firstRecharge { get => Now.firstRecharge; set => Now.firstRecharge = value; }
    public static Dictionary<SystemPriceType, int> systemPrices { get => Now.systemPrices; set => Now.systemPrices = value; }
    public static Dictionary<int, Card.SpecialEquipment> specialEquipmentHandBooks { get => Now.specialEquipmentHandBooks; set => Now.specialEquipmentHandBooks = value; }

    /// <summary>The artifact effect to show under a hero, by the hero's id.</summary>
    public static Dictionary<int, int> cardHalidomEffectDictionary { get => Now.cardHalidomEffectDictionary; set => Now.cardHalidomEffectDictionary = value; }

    public static Dictionary<int, Card> mCurentHeroStar { get => Now.mCurentHeroStar; set => Now.mCurentHeroStar = value; }
    public static string friendUUID { get => Now.friendUUID; set => Now.friendUUID = value; }
    public static bool isSignedToday { get => Now.isSignedToday; set => Now.isSignedToday = value; }
    public static bool bFestivalState { get => Now.bFestivalState; set => Now.bFestivalState = value; }
    public static float moneyFactor { get => Now.moneyFactor; set => Now.moneyFactor = value; }
    public static bool canOpenTimeLimitCommodityUI { get => Now.canOpenTimeLimitCommodityUI; set => Now.canOpenTimeLimitCommodityUI = value; }
    public static int initChargeIcon { get => Now.initChargeIcon; set => Now.initChargeIcon = value; }
    public static string initChargeUrl { get => Now.initChargeUrl; set => Now.initChargeUrl = value; }
    public static bool mIsCanClaimDonationReward { get => Now.mIsCanClaimDonationReward; set => Now.mIsCanClaimDonationReward = value; }
    public static int GuildHeadID { get => Now.GuildHeadID; set => Now.GuildHeadID = value; }
    public static Dictionary<int, List<JewelSystem.SkillGroup>> mCardGemSkillDict { get => Now.mCardGemSkillDict; set => Now.mCardGemSkillDict = value; }

    private sealed partial class Values
    {
        public Player? player;
        public Player.ExtraHeadIconInfo? playerExtraHeadIconInfo;
        public List<GameFeature> features = [];
        public int balance;
        public int balanceGen;
        public bool firstRecharge;
        public Dictionary<SystemPriceType, int> systemPrices = [];
        public Dictionary<int, Card.SpecialEquipment> specialEquipmentHandBooks = [];
        public Dictionary<int, int> cardHalidomEffectDictionary = [];
        public Dictionary<int, Card> mCurentHeroStar = [];
        public string friendUUID = "";
        public bool isSignedToday = true;
        public bool bFestivalState;
        public float moneyFactor;
        public bool canOpenTimeLimitCommodityUI;
        public int initChargeIcon = -1;
        public string initChargeUrl = "";
        public bool mIsCanClaimDonationReward;
        public int GuildHeadID = -1;
        public Dictionary<int, List<JewelSystem.SkillGroup>> mCardGemSkillDict = [];
    }
}
