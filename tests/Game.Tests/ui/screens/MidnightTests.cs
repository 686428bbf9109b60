using System.Text.RegularExpressions;
using Engine;
using World;

namespace Game.Tests;

/// <summary>Whoever leaves a window open over midnight sees in it what one sees who opens it in the morning.</summary>
public sealed partial class MidnightTests : IDisposable
{
    private const string Account = "Ann";

    /// <summary>After so many days every event has been there.</summary>
    private const int Days = 28;

    /// <summary>Looks at a window that goes on moving.</summary>
    private const int MostLooks = 12;

    /// <summary>These don't open by their names: they belong to other screens, tell what has just happened, or are for beginners.</summary>
    private static readonly HashSet<string> others =
    [
        "LoginUI", "UpdateUI", "ReconnectUI", "LoadingUI", "WaitingUI", "BlackScreen", "MainUI", "FightUI", "FightFontUI", "PvPBattleInfoUI", "BossWarningUI",
        "NoticeUI", "HighNoticeUI", "HorseUI", "StoryDialogUI", "TipsBoxUI", "GuideUI", "UpPartResource", "selectBoxPeiviewUI", "LevelTimeLimitUI", "TeamUpgradeUI",
        "CreatePlayerNameUI", "SevenDaysGoalUI", "FestivalNoticeUI",
    ];

    private readonly WorldHost world = TestWorld.Begin();
    private readonly HeadlessGame game;
    private readonly Habits habits = new();

    public MidnightTests() => game = new HeadlessGame(world);

    public void Dispose()
    {
        game.Dispose();
        world.Dispose();
    }

    [Fact]
    public void EveryWindowThatStaysOpenShowsTheNewDay()
    {
        game.Enter(Account);
        Ask(static w => w.Commands.Run("state full"));
        GameUpdate.Instance.DealLogout();
        game.Runtime.Advance(1);
        Ask(static w => w.Commands.Run("pings off"));
        Ask(static w => w.Clock.Ahead = new DateTime(2027, 3, 1, 20, 0, 0) - w.Clock.Now.DateTime);
        game.EnterCity(Account);
        Ask(w => w.ResidentOf(Account).State.CountsToday = new(habits) { ["a day"] = 1 });

        List<string> faults = [];
        Queue<string> windows = new(Windows.All.Select(static window => window.Name).Where(static name => !others.Contains(name) && UIManager.Instance.Has(name)));
        for (var closed = 0; windows.TryDequeue(out var name);)
        {
            if (Open(name).Count == 0)
            {
                // Its event comes another day.
                windows.Enqueue(name);
                Assert.True(++closed < Days, $"{string.Join(", ", windows)} can't be opened. What needs more than its name belongs to the others.");
                SleepUntilMorning();
                continue;
            }

            // Only now the world knows what this window counts.
            if (Ask(Spend) > 0)
                Open(name);
            SleepUntilMorning();
            var left = Look(name);
            DrawSameLots();
            var afresh = Open(name);
            if (!left.SequenceEqual(afresh))
                faults.Add($"{name} shows {string.Join(" / ", left.Except(afresh))} in place of {string.Join(" / ", afresh.Except(left))}.");
        }

        Assert.True(faults.Count == 0, string.Join('\n', faults));
    }

    private T Ask<T>(Func<World.World, T> question) => world.Ask(question).GetAwaiter().GetResult();

    /// <summary>Whatever a window has asked about the day was done once today.</summary>
    /// <returns>How much of that is new.</returns>
    private int Spend(World.World w)
    {
        var me = w.ResidentOf(Account);
        var undone = habits.Keys.Where(key => me.Today(key) == 0).ToList();
        undone.ForEach(key => me.CountToday(key));
        return undone.Count;
    }

    /// <summary>The game hears of the new day at once, not only with the next ping.</summary>
    private void SleepUntilMorning()
    {
        Ask(static w => w.Commands.Run("next-day"));
        DrawSameLots();
        var now = Ask(static w => w.Clock.Now);
        GameUpdate.Instance.onServerTime(now.Year, now.Month, now.Day, now.Hour, now.Minute, now.Second, 0);
    }

    private void DrawSameLots() => Ask(static w => w.Random = new Random(1));

    /// <summary>Opens a window alone over the city.</summary>
    private List<string> Open(string name)
    {
        foreach (var other in UIManager.Instance.MLoadedUI.Keys.Where(static other => other != "MainUI").ToList())
            UIManager.Instance.CloseUI(other);
        game.Runtime.Advance();
        UIManager.Instance.OpenAnew(name);
        return Look(name);
    }

    /// <summary>What a window shows once nothing moves any more.</summary>
    private List<string> Look(string name)
    {
        List<string> seen = [];
        for (var looks = 0; looks < MostLooks; looks++)
        {
            game.Runtime.Advance(0.25);
            var now = Read(name);
            if (looks > 0 && now.SequenceEqual(seen))
                break;
            seen = now;
        }

        return seen;
    }

    private static List<string> Read(string name) => UIManager.Instance.getUI(name) is not { } window ? [] :
    [
        .. window.Object.GetInChildren<Label>().Where(static label => label.Object.IsActive).Select(static label => $"{label.Object.Name} \"{Countdown().Replace(label.Text, "…")}\""),
        .. window.Object.GetInChildren<Button>().Where(static button => button.Object.IsActive).Select(static button => $"{(button.IsInteractable ? "" : "locked ")}{button.Object.Name}"),
    ];

    [GeneratedRegex(@"\d+:\d\d(:\d\d)?")]
    private static partial Regex Countdown();

    /// <summary>Remembers under which words the world counts what is done in a day.</summary>
    private sealed class Habits : IEqualityComparer<string>
    {
        public HashSet<string> Keys { get; } = [];

        public bool Equals(string? x, string? y) => x == y;

        public int GetHashCode(string key)
        {
            Keys.Add(key);
            return key.GetHashCode(StringComparison.Ordinal);
        }
    }
}
