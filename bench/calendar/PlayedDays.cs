using ClientCore;
using ClientCore.Tests;
using Engine;
using Game;
using Game.Tests;
using World;

namespace Bench;

/// <summary>
/// Somebody who plays the same time every day, through the messages that the game sends, in a world whose clock moves on. He wins all
/// fights with three stars, new stages first, then whatever is there once a day, and spends his last stamina where it brings most.
/// </summary>
internal sealed class PlayedDays : IDisposable
{
    /// <summary>After so many days all events come again.</summary>
    public const int EventDays = 56;

    private const string Account = "ann";
    private const uint AllStars = 0b111;
    private const int SecondsOfADay = 86_400;

    /// <summary>The share of the time that windows take.</summary>
    private const double Windows = 0.3;
    private const double Fight = 70;
    private const double FirstFights = 110;
    private const double Opening = 900;

    /// <summary>The levels at which the city shows the activity centre, the festival and the draws that are about one hero.</summary>
    private const int CentreLevel = 8;
    private const int FestivalLevel = 12;
    private const int StarLevel = 15;
    private const double Sweep = 5;

    /// <summary>The tasks that give stamina at some hours.</summary>
    private static readonly int[] helpings = [1001, 1002, 1003];

    private readonly ManualTime time = new();
    private readonly World.World world;
    private readonly double[] sittings;
    private Client client = null!;
    private Talk talk = null!;
    private double left;

    /// <param name="sittings">The hours at which he sits down, for as long as the others say.</param>
    /// <param name="length">In seconds.</param>
    /// <param name="begins">The day on which he begins, of the weeks after which all events come again.</param>
    public PlayedDays(WorldContent content, double[] sittings, double length, int begins)
    {
        (this.sittings, Length) = (sittings, length);
        Tables.Current = content.Tables;
        world = new World.World(time, new Random(1), content);
        while ((world.Clock.Today.DayNumber + 1 - begins) % EventDays != 0)
            world.Clock.Ahead += TimeSpan.FromDays(1);
        world.Begin(Me, "Ann", "new");
        // The first day begins at midnight.
        time.Advance(SecondsOfADay - world.Clock.Now.TimeOfDay.TotalSeconds);
    }

    public double Length { get; }

    public int Day { get; private set; }

    public PlayerState State => Me.State;

    /// <summary>The events that he has seen open so far by their names, and the heroes whom draws were about.</summary>
    public HashSet<string> Events { get; } = [];

    private Resident Me => world.ResidentOf(Account);

    private double FightLength => Day == 1 ? FirstFights : Fight;

    public void PlayDay()
    {
        Day++;
        var midnight = world.Clock.Now;
        foreach (var hour in sittings)
        {
            time.Advance((midnight.AddHours(hour) - world.Clock.Now).TotalSeconds);
            SignIn();
            left = Length * (1 - Windows) - (Day == 1 && hour == sittings[0] ? Opening : 0);
            foreach (var helping in helpings)
                Ask(() => client.getAchievementReward(helping));
            Queue<int> daily = new(DailyDungeons());
            while (left > 0 && (Stages(isNew: true).Any(Win) || WinNext(daily) || Repeat()))
            {
            }

            client.close();
        }

        time.Advance((midnight.AddDays(1) - world.Clock.Now).TotalSeconds);
        world.Pump();
    }

    public void Dispose() => world.Dispose();

    private void SignIn()
    {
        client = new Client("127.0.0.1", world.Port, time);
        talk = new Talk(client);
        List<Activity> open = [];
        client.OnGetActivityList += list => open = list.FindAll(static entry => entry.CurStatus == Activity.Status.S_Open);
        client.OnGetActivityInfo += (_, star) => Events.Add(CardTemplateSet.Instance.getCardTemplate(Json.Parse(star)["TargetCard"].Int).Name);
        Until(client.isOk);
        Ask(() => client.login(world.Accounts.SignIn(Account, "")!, AuthType.AT_Internal, 1, ""));
        Ask(client.getActivityList);
        Events.UnionWith(open.Where(Shows).Select(static entry => entry.Name));
        if (State.Player.Level < StarLevel)
            return;
        foreach (var star in open.Where(static entry => entry.ID is >= EventID.FirstStarDraw and <= EventID.LastStarDraw))
            Ask(() => client.getActivityInfo(star.ID));
    }

    private bool Shows(Activity entry) =>
        State.Player.Level >= (UGUI_FestivalUI.IsFestivalAction(entry.ID) ? FestivalLevel : CentreOrder.Arrange([entry]).Count > 0 ? CentreLevel : int.MaxValue);

    /// <summary>The stages that he may enter: new ones in their order, others with those first that bring most.</summary>
    private IEnumerable<int> Stages(bool isNew) =>
    [
        .. DungeonSet.Instance.Dungeons.Values
            .Where(stage => Campaign.Stages.Contains(stage.DungeonType) && stage.LevelLimitation <= State.Player.Level && stage.VitalityNeed <= State.Player.Vitality
                && (stage.PreDungeonID == 0 || State.Stars.ContainsKey(stage.PreDungeonID)) && State.Stars.ContainsKey(stage.ID) != isNew)
            .OrderByDescending(stage => isNew ? 0 : (double)stage.Experience / stage.VitalityNeed).ThenBy(static stage => stage.ID).Select(static stage => stage.ID)
    ];

    /// <summary>What can be won a few times a day.</summary>
    private static IEnumerable<int> DailyDungeons() => DungeonSet.Instance.Dungeons.Values
        .Where(static dungeon => dungeon.DungeonType is Dungeon.Type.T_Activity or Dungeon.Type.T_ActivityTower or Dungeon.Type.T_OstrevandCrusade)
        .OrderBy(static dungeon => dungeon.DungeonType).ThenByDescending(static dungeon => dungeon.ID).Select(static dungeon => dungeon.ID);

    /// <summary>A sweep, or a fight where there is no ticket.</summary>
    private bool Repeat() => Stages(isNew: false).Any(stage => Pays(Sweep, () => client.raidsDungeon(stage)) || Win(stage));

    /// <summary>Wins what comes next, as often as that pays.</summary>
    private bool WinNext(Queue<int> dungeons)
    {
        while (dungeons.TryPeek(out var dungeon))
        {
            if (Win(dungeon))
                return true;
            dungeons.Dequeue();
        }

        return false;
    }

    private bool Win(int dungeon)
    {
        Ask(() => client.startDungeon(dungeon, [.. State.Cards.Take(PlayerState.TeamSize).Select(static hero => hero.Index)], ""));
        return State.Battles is [.., { IsOpen: true } battle] && battle.DungeonID == dungeon
            && Pays(FightLength, () => client.finishDungeon(true, AllStars, [], battle.UUID, null));
    }

    /// <summary>Does something that takes time if it brings anything.</summary>
    private bool Pays(double seconds, Func<bool> request)
    {
        var (level, experience) = (State.Player.Level, State.Player.Experience);
        Ask(request);
        if ((level, experience) == (State.Player.Level, State.Player.Experience))
            return false;
        left -= seconds;
        time.Advance(seconds / (1 - Windows));
        return true;
    }

    private void Ask(Func<bool> request)
    {
        request();
        Until(() => talk.IsOver);
    }

    private void Until(Func<bool> happened)
    {
        for (SpinWait pause = default; !happened(); pause.SpinOnce(sleep1Threshold: -1))
        {
            world.Pump();
            client.update();
        }
    }
}
