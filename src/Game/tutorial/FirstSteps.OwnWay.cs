using ClientCore;

namespace Game;

// Players who would rather do something else. Alone nobody gets far, but whoever has a partner is free to.
public abstract partial class FirstSteps
{
    /// <summary>The places before those of supporters, which open later.</summary>
    internal const int Fighters = 3;

    private const int BeforeThird = 10;
    private const int Third = 13;
    private const int FirstChapter = 1;

    /// <summary>The slot that is empty until the first ones are won.</summary>
    private const int Gloves = 0;

    protected sealed override Action? MakeWay => Global.GuideStep >= Chosen ? GoOwnWay : null;

    protected sealed override bool Waits => Told.HasOwnWay;

    private static Memory Told => Visit.Single<Memory>();

    /// <summary>Two heroes don't get through the first chapter. Whoever has skipped the way to a third one is shown it, once there can be one.</summary>
    private static int? WayToThird
    {
        get
        {
            if (Global.GuideStep != AfterFirstSteps || !Global.OpenGuide || Told.WantsNoThird || Global.player is not { Level: < UGUI_TeamUpgradeUI.FirstLevelInCity })
                return null;
            if (UGUI_FormationMainUI.mInfos?.Take(Fighters).Any(static slot => slot.CardIndex == -1) != true)
                return null;
            return ClientData.CardsData.Cards.Count >= Fighters ? Third : GuideStep10.Reason.Length > 0 ? BeforeThird : null;
        }
    }

    /// <summary>Whatever the player has done by themselves needs no step any more.</summary>
    internal static void PassWhatIsDone()
    {
        var step = Global.GuideStep;
        if (WayToThird is { } way)
            (Global.GuideStep, Told.HasOwnWay) = (way, true);
        while (DungeonManager.HasWonStageOf(Global.GuideStep) || IsDone(Global.GuideStep))
            Global.GuideStep++;
        if (step != Global.GuideStep)
            GuideData.Instance.SaveGuideData();
    }

    /// <summary>Goes on in the city with the part that the player has left for something else.</summary>
    internal static void Resume()
    {
        var reached = Global.GuideStep;
        PassWhatIsDone();
        if (Due is { } step && (reached != Global.GuideStep || GuideUI.Instance is { IsIdle: true }))
            Resume(step);
    }

    /// <summary>Begins a part anew, whatever has become of it or the one before.</summary>
    internal static void Resume(string step)
    {
        foreach (var left in GameUpdate.Instance.Object.GetAll<FirstSteps>().ToArray())
            left.Destroy();
        BeginOnce(step);
    }

    /// <summary>Nobody is told the same line twice on the way back to a step.</summary>
    protected sealed override bool HasNews(string step) => Told.Lines.Add($"{GetType().Name}.{step}");

    private static void GoOwnWay()
    {
        Told.HasOwnWay = true;
        LetWait();
    }

    private static bool IsDone(int step)
    {
        var heroes = ClientData.CardsData.Cards;
        return step switch
        {
            4 => heroes.Exists(static hero => hero.Equipments.GetValueOrDefault(Gloves)?.item is { Index: not -1 }),
            5 => heroes.Exists(static hero => hero.Equipments.Values.Any(static slot => slot.item is { } item && item.EnchantLevel > item.Template.EnchantLevel)),
            7 => heroes.Exists(static hero => hero.Quality > RowOf(hero).Quality),
            9 => ClientData.DungeonData.GetStarReward(Dungeon.Type.T_Normal, FirstChapter)?.mRewards.FirstOrDefault()?.IsGot == true,
            11 => Pupil is { } hero ? hero.Level > 1 : IsPair,
            12 => Pupil is { } hero ? hero.ID != Latecomer || hero.Star > RowOf(hero).Star : IsPair,
            Third => UGUI_FormationMainUI.mInfos?.Take(Fighters).All(static slot => slot.CardIndex != -1) == true || IsPair,
            _ => false,
        };
    }

    /// <summary>Nobody has joined the first two yet: what is taught about newcomers waits for one.</summary>
    private static bool IsPair => ClientData.CardsData is { Cards.Count: > 0 and < Fighters } heroes && !heroes.IsLoading();

    private static CardTemplate RowOf(Card hero) => CardTemplateSet.Instance.getCardTemplate(hero.ID);

    private sealed class Memory
    {
        /// <summary>The player has pressed something else than what was lit. Nothing is dark for them any more.</summary>
        public bool HasOwnWay { get; set; }

        /// <summary>The player has skipped that, too.</summary>
        public bool WantsNoThird { get; set; }

        public HashSet<string> Lines { get; } = [];
    }
}
