using System.Text.RegularExpressions;
using ClientCore;
using Engine;
using static ClientCore.AttributeType;

namespace Game;

public sealed partial class GameUpdate
{
    private const double TeamUpgradeDelay = 0.2;

    /// <summary>Seconds in which the world tells of heroes, or of what a fate brings; after that it is named alone.</summary>
    private const double FateDelay = 0.5;

    /// <summary>So many heroes can come with one draw.</summary>
    private const int MostNewcomers = 10;

    /// <summary>Levels that the attribution service is told of.</summary>
    private static readonly HashSet<int> milestones = [5, 10, 25, 38];

    /// <summary>What players see or read before they hear of a new level or a fate, which would tell who comes.</summary>
    private static readonly string[] seenFirst = ["MessageBoxUI", "StoryDialogUI", "DungeonRaidsResultUI", "ContinuePage", "CardDrawResultUI"];

    /// <summary>Single rewards that are told in passing.</summary>
    private static readonly AttributeType[] smallRewards =
    [
        AT_HolloksExpulsionChallengeNum, AT_VesmarSearchPoint, AT_VesmarSearchTicket, AT_VesmarSearchTechnologyPoint, AT_VesmarSearchExperience,
        AT_Vitality, AT_PillagePoint,
    ];

    /// <summary>The next news of the rewards for signing in opens them.</summary>
    private bool offersPresents;

    /// <summary>Raised when the server tells the player's level, with the level.</summary>
    public event Action<int>? LevelTold;

    /// <summary>A tutorial runs, which windows that open by themselves must not disturb.</summary>
    private bool IsTutorialRunning => Get<GuideStepBase>() is not null;

    private static bool IsSomethingFirst => Array.Exists(seenFirst, static name => UIManager.Instance.getUI(name) is not null);

    /// <summary>Asks a player whose VIP level is too low for something whether they want to top up.</summary>
    public void showUpgradeVipNotice() =>
        Ask("Your VIP level is too low. Do you want to top up now?", OK_BuyVip);

    /// <summary>Makes the digits of a text large and yellow.</summary>
    public string GetNumberColored(string str) => Regex.Replace(str, "[0-9]", "<color=#ffff00><size=60> $0 </size></color>");

    private static void OK_BuyVip(bool IsClickOk, bool isSelect)
    {
        if (IsClickOk)
            UIManager.Instance.OpenUIAsync("VIPUI");
    }

    [Hears]
    private void onNotifyModified(ModifiedAttributeType attrType, int value, int absValue)
    {
        if (Global.player is not { } player)
            return;
        var level = player.Level;
        if (attrType == ModifiedAttributeType.MAT_Level && absValue != level)
        {
            UGUI_TeamUpgradeUI.preTeamGrade = level;
            UGUI_TeamUpgradeUI.preTimeTeamUpgrade = Clock.Time;
            UGUI_TeamUpgradeUI.preVitality = player.Vitality;
        }

        PlayerChanges.Set(player, attrType, absValue);
        if (attrType == ModifiedAttributeType.MAT_Experience)
            player.MaxExperience = value;
        if (attrType != ModifiedAttributeType.MAT_Level)
            return;
        LevelTold?.Invoke(player.Level);
        if (player.Level != level)
            TellLevel(player);
    }

    private void TellLevel(Player player)
    {
        Report("PlayerLevelup", player);
        var name = $"Level {player.Level}";
        if (milestones.Contains(player.Level))
            Runtime.Single<Attribution>().Track(name);
        Analytics.Instance?.AddEvent(name, Device.getDeviceDescription());
        NtModule?.fbEvent(name);
    }

    /// <summary>Shows a new level once the player is in the city and nothing else asks for them or is just being told.</summary>
    private void ShowTeamUpgradeUI()
    {
        var windows = UIManager.Instance;
        if (UGUI_TeamUpgradeUI.preTeamGrade < 1 || UGUI_TeamUpgradeUI.preTeamGrade >= Global.player?.Level || Global.player is null
            || !Global.isInCityMap || Clock.Time <= UGUI_TeamUpgradeUI.preTimeTeamUpgrade + TeamUpgradeDelay
            || UGUI_TeamUpgradeUI.CurrentType != UGUI_TeamUpgradeUI.UpgradeType.None
            || IsSomethingFirst)
            return;
        UGUI_TeamUpgradeUI.CurrentType = UGUI_TeamUpgradeUI.UpgradeType.Team;
        windows.OpenUIAsync("TeamUpgradeUI");
        ClientData.DungeonData.UpdateAllInfo();
    }

    [Hears]
    private void onNotifyGotRewards(List<Reward> rewards)
    {
        if (rewards.Exists(static r => r.Type == AT_Card))
            ClientData.CardsData.getCards(true);
        TellAtHome(() => TellGifts(rewards));
    }

    private static void TellGifts(List<Reward> rewards)
    {
        if (rewards.Count == 1 && UIManager.Instance.getUI("VIPUI") is not null)
            Message.Instance.SendGetRewardPrompt(rewards, type: UGUI_GetRewardPromptBoxUI.mBoxType.GT_GiveAwayGem);
        else
            TellGains(rewards);
    }

    private static void TellGains(List<Reward> rewards)
    {
        if (rewards is [NReward single] && smallRewards.Contains(single.Type))
            Message.Instance.sendNotice($"Obtained {single}");
        else
            Message.Instance.SendGetRewardPrompt(rewards);
    }

    [Hears]
    private static void onNotifyFeatureOpened(List<GameFeature> features)
    {
        Global.features = features;
        if (features.Contains(GameFeature.GF_NoGuide))
            Global.OpenGuide = false;
    }

    /// <summary>The main screen shows what the player can do now.</summary>
    [Hears]
    private void onNotifyWhatCanDo(int nWCDType) => Global.mWCDType = nWCDType;

    [Hears]
    private void onNotifyRelationChanged(List<string> relationNames)
    {
        RelationActiveManager.Instance.AddNewRelation(relationNames);
        session.Run(this, Tell());

        // Who has just been drawn steps forward first, and a victory is celebrated undisturbed.
        IEnumerator<Wait?> Tell()
        {
            yield return Wait.Until(static () => Global.isInCityMap && !IsSomethingFirst && !UIManager.Instance.IsAnyBusy);

            // Only heroes know what their fates bring, and those who have just come have completed these. They may not be listed yet.
            ClientData.CardsData.getCards(true);
            yield return Wait.Seconds(FateDelay);
            foreach (var newcomer in ClientData.CardsData.Cards.OrderByDescending(static hero => hero.Index).Take(MostNewcomers))
                Client?.getCardRelation(newcomer.ID);
            yield return Wait.Seconds(FateDelay);
            Gains.Tell(relationNames.Select(static name => $"Activate Fate {name}{RelationActiveManager.Instance.GainOf(name)}"));
        }
    }

    [Hears]
    private static void onGetCardRelation(int index, List<CardRelation> fates) => RelationActiveManager.Instance.Learn(fates);

    [Hears]
    private static void onSystemPrices(Dictionary<SystemPriceType, int> prices)
    {
        Global.systemPrices = prices;
        if (prices.TryGetValue(SystemPriceType.SPT_MoneyFactor, out var factor))
            Global.moneyFactor = factor;
    }

    /// <summary>Opens the rewards for signing in if one of them waits.</summary>
    public void OfferPresents() => offersPresents = Client?.getActivityInfo(EventID.SignIn) is not null;

    /// <summary>The player looks at them already.</summary>
    public void EndOffer() => offersPresents = false;

    [Hears]
    private void onGetActivityInfo(int actID, string jsonString)
    {
        if (actID != EventID.SignIn || Json.Parse(jsonString) is not { IsObject: true } json || !json.Any())
            return;
        UGUI_SignUI.mJsonString = jsonString;
        List<int> states = [.. json["Rewards"].Select(static r => r[1]["Status"].Int)];
        var waits = json["AccRewards"]["Status"].Int == 1 || states.Contains(1);
        Global.isSignedToday = !waits;
        if (!offersPresents)
            return;
        offersPresents = false;
        if ((waits || states.Contains(3)) && !UGUI_SignUI.WasOpen && SceneManager.Instance.mMapType == MapType.MT_City && !IsTutorialRunning)
            UIManager.Instance.OpenUIAsync("SignUI");
    }

    [Hears]
    private static void onGetSpecialEquipmentHandbook(List<Card.SpecialEquipment> equipments)
    {
        Global.specialEquipmentHandBooks.Clear();
        foreach (var equipment in equipments)
            Global.specialEquipmentHandBooks[equipment.ItemID] = equipment;
    }

    [Hears]
    private static void onGetVesmarSearchTechnologies(List<VesmarSearch.Technology> technologies)
    {
        foreach (var technology in technologies)
        {
            Global.vesmarSearchTechnologies[technology.ID] = technology;
            if (!Global.vesmarSearchTechnologiesByType.TryGetValue(technology.Type, out var sameType))
                Global.vesmarSearchTechnologiesByType[technology.Type] = sameType = [];
            sameType.Add(technology);
        }
    }

    private void onOpenUI(string name, List<TextProtocolData> dataList)
    {
        if (dataList is [{ mValue: string window }, ..] && SceneManager.Instance.mMapType == MapType.MT_City && !IsTutorialRunning)
            UIManager.Instance.OpenUIAsync(window);
    }
}
