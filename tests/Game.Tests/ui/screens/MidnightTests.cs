using System.Text.RegularExpressions;
using ClientCore;
using ClientCore.Tests;
using Engine;
using World;

namespace Game.Tests;

/// <summary>Whoever leaves a window open over midnight, on whichever page, sees in it what one sees who opens it in the morning.</summary>
public sealed partial class MidnightTests : IDisposable
{
    private const string Account = "Ann";

    /// <summary>After so many days every event has been there.</summary>
    private const int Days = 56;

    /// <summary>Looks at a window that goes on moving.</summary>
    private const int MostLooks = 12;

    private const int SecondsToPing = 3;

    /// <summary>One that can be fought a few times a day.</summary>
    private const int HardStage = 2001001;

    /// <summary>One that the VIP shop sells a few times a week.</summary>
    private const int WeeklyArticle = 21;

    /// <summary>These don't open by their names: they belong to other screens, tell what has just happened, or are for beginners.</summary>
    private static readonly HashSet<string> others =
    [
        "LoginUI", "UpdateUI", "ReconnectUI", "LoadingUI", "WaitingUI", "BlackScreen", "MainUI", "FightUI", "FightFontUI", "PvPBattleInfoUI", "BossWarningUI",
        "NoticeUI", "HighNoticeUI", "HorseUI", "StoryDialogUI", "TipsBoxUI", "GuideUI", "UpPartResource", "selectBoxPeiviewUI", "LevelTimeLimitUI", "TeamUpgradeUI",
        "CreatePlayerNameUI", "SevenDaysGoalUI", "FestivalNoticeUI",
    ];

    private readonly ManualTime time = new();
    private readonly WorldHost world;
    private readonly HeadlessGame game;
    private readonly Habits habits = new();

    /// <summary>What the game has asked the world for, besides its last questions.</summary>
    private readonly List<string> asked = [];

    public MidnightTests()
    {
        world = TestWorld.Begin(time: time);
        game = new HeadlessGame(world);
    }

    public void Dispose()
    {
        game.Dispose();
        world.Dispose();
    }

    [Fact]
    public void EveryWindowThatStaysOpenShowsTheNewDay()
    {
        game.Enter(Account);
        game.Ask(static w => w.Commands.Run("state full"));
        GameUpdate.Instance.DealLogout();
        game.Runtime.Advance(1);
        game.Ask(static w => w.Clock.Ahead = new DateTime(2027, 3, 1, 20, 0, 0) - w.Clock.Now.DateTime);
        game.Ask(static w => w.Guilds.Found("Sleepers", 100021, w.ResidentOf(Account).State.Player.UUID));
        game.Ask(static w => w.ResidentOf(Account).State.Friendship.Friends = [w.Neighbours.All.First().UUID]);
        game.EnterCity(Account);
        game.Ask(w => w.ResidentOf(Account).State.CountsToday = new(habits) { ["a day"] = 1 });

        var client = GameUpdate.Instance.Client!;
        client.OnSendProtocol += (_, _, question) =>
        {
            if (question is { } known and not C2SProtocol.C2S_DataTypeEncodeMsg)
                asked.Add($"{known}");
        };

        List<string> faults = [];
        Visit(static name => [new(name)]);

        // Only now, because whatever can be pressed is pressed for it.
        Visit(FindPages);

        // These show nothing new by their names alone, or only once a week.
        Compare(new Page("DungeonInfoUI", Arguments: new UGUI_DungeonInfoUI.Arguments { Errand = new StageErrand { Stage = HardStage } }));
        SleepUntilSunday();
        Compare(new Page("ChallengeDungeonUI"));
        SleepUntilSunday();
        OpenAlone("VIPShopUI");
        game.Ask(static w => w.ResidentOf(Account).State.Counts[$"bought vip {WeeklyArticle}"] = int.MaxValue);
        Compare(new Page("VIPShopUI", "weekly"));
        Assert.Same(client, GameUpdate.Instance.Client);
        Assert.True(faults.Count == 0, string.Join('\n', faults));

        void Visit(Func<string, List<Page>> pagesOf)
        {
            Queue<string> windows = new(Windows.All.Select(static window => window.Name).Where(static name => !others.Contains(name) && UIManager.Instance.Has(name)));
            for (var closed = 0; windows.TryDequeue(out var name);)
            {
                if (Open(new Page(name)).Count > 0)
                {
                    pagesOf(name).ForEach(Compare);
                    continue;
                }

                // Its event comes another day.
                windows.Enqueue(name);
                Assert.True(++closed < Days, $"{string.Join(", ", windows)} can't be opened. What needs more than its name belongs to the others.");
                SleepUntilMorning();
            }
        }

        void Compare(Page page)
        {
            // Only now the world knows what this page counts.
            if (Open(page).Count == 0 || game.Ask(Spend) > 0 && Open(page).Count == 0)
                return;
            SleepUntilMorning();
            var left = Look(page.Window);
            DrawSameLots();

            // What an event has shown may be over with it.
            if (Open(page) is { Count: > 0 } afresh && !left.SequenceEqual(afresh))
                faults.Add($"{page} shows {string.Join(" / ", left.Except(afresh))} in place of {string.Join(" / ", afresh.Except(left))}.");
        }
    }

    /// <summary>Whatever a window has asked about the day was done once today.</summary>
    /// <returns>How much of that is new.</returns>
    private int Spend(World.World w)
    {
        var me = w.ResidentOf(Account);
        var undone = habits.Keys.Where(key => me.Today(key) == 0).ToList();
        undone.ForEach(key => me.CountToday(key));
        return undone.Count;
    }

    /// <summary>The game hears of the new day with the next ping.</summary>
    private void SleepUntilMorning()
    {
        var today = game.Ask(w =>
        {
            w.Commands.Run("next-day");
            time.Advance(SecondsToPing);
            return w.Clock.Today;
        });
        DrawSameLots();
        game.Until(() => Global.serverTimeDay == today.Day);
    }

    private void SleepUntilSunday()
    {
        do
            SleepUntilMorning();
        while (game.Ask(static w => w.Clock.Today.DayOfWeek) != DayOfWeek.Sunday);
    }

    /// <summary>Chance brings the same all day, and something else tomorrow.</summary>
    private void DrawSameLots() => game.Ask(static w => w.Random = new Random(w.Clock.Today.DayNumber));

    /// <summary>Opens a page alone over the city.</summary>
    private List<string> Open(Page page)
    {
        OpenAlone(page.Window, page.Arguments);
        return page.Button is null || Press(page) ? Look(page.Window) : [];
    }

    private void OpenAlone(string window, WindowArguments? arguments = null)
    {
        foreach (var other in UIManager.Instance.MLoadedUI.Keys.Where(static other => other != "MainUI").ToList())
            UIManager.Instance.CloseUI(other);
        game.Runtime.Advance();
        UIManager.Instance.OpenAnew(window, arguments: arguments);
        game.Runtime.Advance(0.25);
    }

    /// <summary>
    /// Whatever asks the world something when it is pressed, and stays in the window, leads to a page of its own. What shows something
    /// else with each press is none, nor is an entry of a list, which has its number.
    /// </summary>
    private List<Page> FindPages(string window)
    {
        List<Page> found = [];
        var first = Open(new Page(window));
        var ways = Buttons(window).Select(static button => button.Object.Name).Where(static name => !char.IsDigit(name[^1])).Distinct().ToList();
        foreach (var page in ways.ConvertAll(way => new Page(window, way)))
        {
            OpenAlone(window);
            var windows = UIManager.Instance.MLoadedUI.Keys.ToHashSet();
            asked.Clear();
            Press(page);
            if (asked.Count == 0 || asked.Exists(static question => !question.StartsWith("C2S_Get", StringComparison.Ordinal)))
                continue;
            var seen = Look(window);
            if (seen.Count > 0 && !seen.SequenceEqual(first) && windows.IsSupersetOf(UIManager.Instance.MLoadedUI.Keys) && seen.SequenceEqual(Open(page)))
                found.Add(page);
        }

        return found;
    }

    private static bool Press(Page page)
    {
        var button = Buttons(page.Window).FirstOrDefault(button => button.Object.Name == page.Button);
        button?.Press();
        return button is not null;
    }

    private static IEnumerable<Button> Buttons(string window) =>
        UIManager.Instance.getUI(window)?.Object.GetInChildren<Button>().Where(static button => button.Object.IsActive && button.IsInteractable) ?? [];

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

    private sealed record Page(string Window, string? Button = null, WindowArguments? Arguments = null)
    {
        public override string ToString() => Button is null ? Window : $"{Window}, {Button}";
    }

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
