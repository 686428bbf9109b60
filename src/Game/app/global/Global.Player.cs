using ClientCore;

namespace Game;

/// <summary>The player and what is theirs.</summary>
public static partial class Global
{
    private sealed partial class RunValues
    {
        public Dictionary<SystemPriceType, int> systemPrices = [];
        public bool bFestivalState;
        public float moneyFactor;
    }

    private sealed partial class PlayerValues
    {
        /// <summary>None until the server has sent it.</summary>
        public Player? player;

        /// <summary>The head icons that the player owns besides those of heroes.</summary>
        public Player.ExtraHeadIconInfo? playerExtraHeadIconInfo;

        /// <summary>What the server switched on for the player.</summary>
        public List<GameFeature> features = [];

        public int balance;
        public int balanceGen;
        public bool firstRecharge;
        public Dictionary<int, Card.SpecialEquipment> specialEquipmentHandBooks = [];

        /// <summary>The artifact effect to show under a hero, by the hero's id.</summary>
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
