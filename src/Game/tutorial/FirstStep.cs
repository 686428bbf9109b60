using ClientCore;

namespace Game;

/// <summary>One of the first steps. Its place in the list is what <see cref="Global.GuideStep"/> keeps.</summary>
/// <param name="Begins">Where it begins in the city, named as in "GuideStep5.TryCompleteStep1".</param>
/// <param name="LastEvent">What analytics hear of its end. Whoever skips it hasn't given up.</param>
internal sealed record FirstStep(string Begins, string LastEvent)
{
    /// <summary>The slot that is empty until the first ones are won.</summary>
    private const int Gloves = 0;

    private const int Leaves = 30001;
    private const int LeavesToEvolve = 3;
    private const int SmallPotion = 1001001;
    private const int FirstChapter = 1;

    private static readonly FirstStep[] all =
    [
        new("GuideStep1.startGuide", "Track7.2") { IsForBeginners = true },
        new("GuideStep2.TryCompleteStep1", "Track8.3") { IsForBeginners = true },
        new("GuideStep3.TryCompleteStep1", "Track9.3")
        {
            IsForBeginners = true, Stage = 1001001, OnMap = "GuideStep3.TryCompleteStep7", AtStage = "GuideStep3.TryCompleteStep8", Victory = "Track9.5",
        },
        new("GuideStep4.TryCompleteStep0", "Track10.2")
        {
            Stage = 1001002, OnMap = "GuideStep4.TryCompleteStep1", AtStage = "GuideStep4.TryCompleteStep4", Victory = "Track10.3",
        },
        new("GuideStep5.TryCompleteStep1", "Track11.3")
        {
            News = static () => "You have won a pair of gloves to put on.",
            IsDone = static () => WearsGloves || !HasGloves,
        },
        new("GuideStep6.TryCompleteStep", "Track13.3")
        {
            News = static () => "Your equipment can be made stronger.",
            IsDone = static () => Heroes.Exists(static hero => hero.Equipments.Values.Any(static slot => slot.item is { } item && item.EnchantLevel > item.Template.EnchantLevel))
                || !WearsGloves && !HasGloves,
        },
        new("GuideStep6.TryCompleteStep12", "Track13.3")
        {
            Stage = 1001003, OnMap = "GuideStep6.TryCompleteStep14", AtStage = "GuideStep6.TryCompleteStep15", Victory = "Track13.4", WayBack = "Track13.5",
        },
        new("GuideStep7.TryCompleteStep1", "Track14.4")
        {
            News = static () => "One of your heroes can evolve.",
            IsDone = static () => Heroes.Exists(static hero => hero.Quality > RowOf(hero).Quality) || IsGone(Item.Type.T_Material, Leaves, LeavesToEvolve),
        },
        new("GuideStep8.TryCompleteStep1", "Track15.3")
        {
            Stage = 1001004, OnMap = "GuideStep8.TryCompleteStep2", AtStage = "GuideStep8.TryCompleteStep3", Victory = "Track15.4",
        },
        new("GuideStep9.TryCompleteStep1", "Track16.1")
        {
            OnMap = "GuideStep9.TryCompleteStep2",
            IsDone = static () => ClientData.DungeonData.GetStarReward(Dungeon.Type.T_Normal, FirstChapter)?.mRewards.FirstOrDefault()?.IsGot == true,
        },
        new("GuideStep10.TryCompleteStep1", "Track17.2") { News = static () => GuideStep10.Reason },
        new("GuideStep11.TryCompleteStep0", "Track18.3")
        {
            News = static () => FirstSteps.Pupil is { } hero ? $"{hero.Name} can drink a potion and catch up." : "",
            IsDone = static () => FirstSteps.Pupil is { } hero ? hero.Level > 1 || IsGone(Item.Type.T_Experience, SmallPotion, 1) : FirstSteps.IsPair,
        },
        new("GuideStep12.TryCompleteStep1", "Track19.2")
        {
            News = static () => FirstSteps.Pupil is { } hero ? $"{hero.Name} can earn another star." : "",
            IsDone = static () => FirstSteps.Pupil is { } hero
                ? hero.ID != FirstSteps.Latecomer || hero.Star > RowOf(hero).Star || !hero.CanWaken
                : FirstSteps.IsPair,
        },
        new("GuideStep13.TryCompleteStep1", "Track20.3")
        {
            News = static () => "Somebody new can join your team.",
            IsDone = static () => UGUI_FormationMainUI.mInfos?.Take(FirstSteps.Fighters).All(static slot => slot.CardIndex != -1) == true || FirstSteps.IsPair,
        },
    ];

    /// <summary>What is due; none before the player's progress is known, and behind the last one.</summary>
    public static FirstStep? Now => all.ElementAtOrDefault(Global.GuideStep);

    /// <summary>The one behind which the player is now.</summary>
    public static FirstStep? Last => all.ElementAtOrDefault(Global.GuideStep - 1);

    /// <summary>Whoever left the first level without it finds their own way.</summary>
    public bool IsForBeginners { get; private init; }

    /// <summary>The stage that it leads to, and with whose victory it ends.</summary>
    public int Stage { get; private init; }

    /// <summary>Where it goes on once the map is open.</summary>
    public string? OnMap { get; private init; }

    /// <summary>Where it goes on once the stage is chosen.</summary>
    public string? AtStage { get; private init; }

    /// <summary>What analytics hear of the victory, and of the way back from it.</summary>
    public string? Victory { get; private init; }
    public string? WayBack { get; private init; }

    /// <summary>What it is about, for players who are elsewhere; empty where it leads to a battle or has nothing to show yet.</summary>
    public Func<string> News { get; private init; } = static () => "";

    /// <summary>The player has done it by themselves, or no longer has what it takes.</summary>
    public Func<bool> IsDone { get; private init; } = static () => false;

    public bool IsBehind => Stage > 0 ? ClientData.DungeonData.GetDungeonState(Stage) : IsDone();

    private static List<Card> Heroes => ClientData.CardsData.Cards;

    private static bool WearsGloves => Heroes.Exists(HasOnGloves);

    /// <summary>There are some in the bag that somebody is old enough for, as far as is known.</summary>
    private static bool HasGloves => !ClientData.BagData.IsAllDataUpdated() || ClientData.CardsData.IsLoading()
        || ClientData.BagData.equipList.Exists(static item => item.ItemType == Item.Type.T_MainWeapon && Heroes.Exists(hero => hero.Level >= item.LevelLimitation));

    /// <summary>Where a tutorial stands in the list, by its name or one of its steps.</summary>
    public static int PlaceOf(string tutorial) => Array.FindIndex(all, step => step.IsOf(tutorial));

    /// <summary>Whoever has come so far has a team of their own, and the lessons before them.</summary>
    public static int Count => all.Length;

    public static bool IsDue(string tutorial) => Now?.IsOf(tutorial) == true;

    public static bool HasOnGloves(Card hero) => hero.Equipments.GetValueOrDefault(Gloves)?.item is { Index: not -1 };

    /// <summary>The player goes on behind the one that is due.</summary>
    public static void Pass()
    {
        Global.GuideStep++;
        GuideData.Instance.SaveGuideData();
    }

    /// <summary>How the way to a stage goes on there.</summary>
    public static string? At(int stage) => Array.Find(all, step => step.Stage == stage)?.AtStage;

    public bool IsOf(string tutorial) => Begins.Split('.')[0] == tutorial.Split('.')[0];

    private static bool IsGone(Item.Type kind, int id, int needed) => ClientData.BagData.IsAllDataUpdated() && ClientData.BagData.GetStuffNumInBag(kind, id) < needed;

    private static CardTemplate RowOf(Card hero) => CardTemplateSet.Instance.getCardTemplate(hero.ID);
}
