using ClientCore;

namespace Game;

/// <summary>The player and what is theirs.</summary>
public static partial class Global
{
    /// <summary>None until the server has sent it.</summary>
    public static Player? player { get => OfPlayer.player; set => OfPlayer.player = value; }

    /// <summary>The head icons that the player owns besides those of heroes.</summary>
    public static Player.ExtraHeadIconInfo? playerExtraHeadIconInfo { get => OfPlayer.playerExtraHeadIconInfo; set => OfPlayer.playerExtraHeadIconInfo = value; }

    /// <summary>What the server switched on for the player.</summary>
    public static List<GameFeature> features { get => OfPlayer.features; set => OfPlayer.features = value; }

    public static int balance { get => OfPlayer.balance; set => OfPlayer.balance = value; }
    public static int balanceGen { get => OfPlayer.balanceGen; set => OfPlayer.balanceGen = value; }
    public static bool firstRecharge { get => OfPlayer.firstRecharge; set => OfPlayer.firstRecharge = value; }
    public static Dictionary<SystemPriceType, int> systemPrices { get => OfRun.systemPrices; set => OfRun.systemPrices = value; }
    public static Dictionary<int, Card.SpecialEquipment> specialEquipmentHandBooks { get => OfPlayer.specialEquipmentHandBooks; set => OfPlayer.specialEquipmentHandBooks = value; }

    /// <summary>The artifact effect to show under a hero, by the hero's id.</summary>
    public static Dictionary<int, int> cardHalidomEffectDictionary { get => OfPlayer.cardHalidomEffectDictionary; set => OfPlayer.cardHalidomEffectDictionary = value; }

    public static Dictionary<int, Card> mCurentHeroStar { get => OfPlayer.mCurentHeroStar; set => OfPlayer.mCurentHeroStar = value; }
    public static string friendUUID { get => OfPlayer.friendUUID; set => OfPlayer.friendUUID = value; }
    public static bool isSignedToday { get => OfPlayer.isSignedToday; set => OfPlayer.isSignedToday = value; }
    public static bool bFestivalState { get => OfRun.bFestivalState; set => OfRun.bFestivalState = value; }
    public static float moneyFactor { get => OfRun.moneyFactor; set => OfRun.moneyFactor = value; }
    public static bool canOpenTimeLimitCommodityUI { get => OfPlayer.canOpenTimeLimitCommodityUI; set => OfPlayer.canOpenTimeLimitCommodityUI = value; }
    public static int initChargeIcon { get => OfPlayer.initChargeIcon; set => OfPlayer.initChargeIcon = value; }
    public static string initChargeUrl { get => OfPlayer.initChargeUrl; set => OfPlayer.initChargeUrl = value; }
    public static bool mIsCanClaimDonationReward { get => OfPlayer.mIsCanClaimDonationReward; set => OfPlayer.mIsCanClaimDonationReward = value; }
    public static int GuildHeadID { get => OfPlayer.GuildHeadID; set => OfPlayer.GuildHeadID = value; }
    public static Dictionary<int, List<JewelSystem.SkillGroup>> mCardGemSkillDict { get => OfPlayer.mCardGemSkillDict; set => OfPlayer.mCardGemSkillDict = value; }

    private sealed partial class RunValues
    {
        public Dictionary<SystemPriceType, int> systemPrices = [];
        public bool bFestivalState;
        public float moneyFactor;
    }

    private sealed partial class PlayerValues
    {
        public Player? player;
        public Player.ExtraHeadIconInfo? playerExtraHeadIconInfo;
        public List<GameFeature> features = [];
        public int balance;
        public int balanceGen;
        public bool firstRecharge;
        public Dictionary<int, Card.SpecialEquipment> specialEquipmentHandBooks = [];
        public Dictionary<int, int> cardHalidomEffectDictionary = [];
        public Dictionary<int, Card> mCurentHeroStar = [];
        public string friendUUID = "";
        public bool isSignedToday = true;
        public bool canOpenTimeLimitCommodityUI;
        public int initChargeIcon = -1;
        public string initChargeUrl = "";
        public bool mIsCanClaimDonationReward;
        public int GuildHeadID = -1;
        public Dictionary<int, List<JewelSystem.SkillGroup>> mCardGemSkillDict = [];
    }
}
