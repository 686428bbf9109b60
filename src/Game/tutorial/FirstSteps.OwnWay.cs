using ClientCore;

namespace Game;

// Players who would rather do something else. Alone nobody gets far, but whoever has a partner is free to.
public abstract partial class FirstSteps
{
    private const string LinesFile = "_ToldLines.txt";
    private const string NoThirdFile = "_WantsNoThird.txt";

    /// <summary>The places before those of supporters, which open later.</summary>
    internal const int Fighters = 3;

    protected sealed override Action? MakeWay => HasPartner ? GoOwnWay : null;

    protected sealed override bool Waits => Told.HasOwnWay;

    private static Memory Told => Visit.Single<Memory>();

    private static bool HasPartner => Global.GuideStep >= FirstStep.PlaceOf("GuideStep3");

    /// <summary>Nobody has joined the first two yet: what is taught about newcomers waits for one.</summary>
    internal static bool IsPair => ClientData.CardsData is { Cards.Count: > 0 and < Fighters } heroes && !heroes.IsLoading();

    /// <summary>Beginners who skip the first steps are called once more, for a third hero.</summary>
    private static bool IsCalledAgain => !Told.WantsNoThird && Global.player is { Level: < UGUI_TeamUpgradeUI.FirstLevelInCity };

    /// <summary>Two heroes don't get through the first chapter. Whoever has skipped the way to a third one is shown it, once there can be one.</summary>
    private static string? WayToThird
    {
        get
        {
            if (Global.GuideStep != FirstStep.Count || !Global.OpenGuide || !IsCalledAgain)
                return null;
            if (UGUI_FormationMainUI.mInfos?.Take(Fighters).Any(static slot => slot.CardIndex == -1) != true)
                return null;
            return ClientData.CardsData.Cards.Count >= Fighters ? "GuideStep13" : GuideStep10.Reason.Length > 0 ? "GuideStep10" : null;
        }
    }

    /// <summary>Whatever the player has done by themselves, or can't do any more, needs no step.</summary>
    internal static void PassWhatIsDone()
    {
        var step = Global.GuideStep;
        if (WayToThird is { } way)
            (Global.GuideStep, Told.HasOwnWay) = (FirstStep.PlaceOf(way), true);
        while (FirstStep.Now is { IsBehind: true })
            Global.GuideStep++;
        if (step == Global.GuideStep)
            return;
        GuideData.Instance.SaveGuideData();

        // What a part still shows that has begun before the heroes were known leads nowhere.
        if (Due is null)
        {
            Clear();
            EndAll();
        }
    }

    /// <summary>A battle was lost.</summary>
    /// <param name="hadRoom">Somebody stayed at home who could have fought, too.</param>
    internal static void Lose(bool hadRoom) => Told.MissesSomebody = hadRoom;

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
        EndAll();
        BeginOnce(step);
    }

    /// <summary>Another player begins with this account on this machine, or the same one begins anew.</summary>
    internal static void Forget()
    {
        Told.WantsNoThird = false;
        Told.Lines.Clear();
        PlayerFile.Write(LinesFile, "");
    }

    /// <summary>Nobody is told the same line twice on the way back to a step.</summary>
    protected sealed override bool HasNews(string step) => Told.Lines.Add($"{GetType().Name}.{step}");

    private static void GoOwnWay()
    {
        Told.HasOwnWay = true;
        LetWait();
    }

    private static void EndAll()
    {
        foreach (var running in GameUpdate.Instance.Object.GetAll<FirstSteps>().ToArray())
            running.Destroy();
    }

    private sealed class Memory
    {
        /// <summary>The player has pressed something else than what was lit. Nothing is dark for them any more.</summary>
        public bool HasOwnWay { get; set; }

        /// <summary>The player has skipped the way to a third hero, too, also before the game was started anew.</summary>
        public bool WantsNoThird
        {
            get;
            set => PlayerFile.Write(NoThirdFile, (field = value) ? "1" : "0");
        } = PlayerFile.Read(NoThirdFile) == "1";

        /// <summary>The last battle was lost with an empty place in the team.</summary>
        public bool MissesSomebody { get; set; }

        /// <summary>What was said, by its step, also before the game was started anew.</summary>
        public HashSet<string> Lines { get; } = [.. (PlayerFile.Read(LinesFile) ?? "").Split(' ')];

        /// <summary>Called when nobody talks: what is cut off comes again from its beginning. Whoever is still alone begins at the greeting.</summary>
        public void Keep()
        {
            if (HasPartner)
                PlayerFile.Write(LinesFile, string.Join(' ', Lines));
        }
    }
}
