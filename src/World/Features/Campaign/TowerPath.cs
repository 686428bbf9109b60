using ClientCore;

namespace World;

/// <summary>
/// The two ways of the tower, which are groups of dungeons. A victory leads on to the next stage of its way, and is paid a few
/// times a day; further battles begin, but change nothing. Whoever has won a way to its end finds another of its stages there each day.
/// </summary>
public sealed class TowerPath(Resident player) : DungeonMode(player)
{
    private const int FirstWay = 401;
    private const int None = -1;

    /// <summary>The levels that enemies are ahead of the player.</summary>
    private const int Lead = 4;

    public override IReadOnlyList<Dungeon.Type> Types => [Dungeon.Type.T_ActivityTower];

    private bool IsOpen => Player.HasOpened(SystemOnOffManager.ESystemOnOffType.SOFT_TimeTravel);

    protected override bool HasStars => true;

    public override Dungeon.StartResult Check(Dungeon dungeon, IReadOnlyList<Card> team) =>
        !IsOpen ? Dungeon.StartResult.SR_LevelLimitation
        : StageOf(dungeon.GroupID) == dungeon.ID ? Dungeon.StartResult.SR_Ok
        : Dungeon.StartResult.SR_NotOpen;

    /// <summary>The ways stay as hard as the player has become strong.</summary>
    public override int LevelOf(Dungeon dungeon) => Math.Max(base.LevelOf(dungeon), State.Player.Level + Lead);

    /// <summary>The victories that are still paid today.</summary>
    public override int AttemptsLeft(Dungeon dungeon) => Math.Max(0, dungeon.ChallengeNum - Player.Today(KeyOf(dungeon.GroupID)));

    public override Dungeon.Settlement Finish(Dungeon dungeon, IReadOnlyList<Card> team, C2S_FinishDungeon result)
    {
        if (!result.Win)
            return Nothing(team);
        var isNext = StageOf(dungeon.GroupID) == dungeon.ID;
        var settlement = base.Finish(dungeon, team, result);
        var key = KeyOf(dungeon.GroupID);
        Player.CountToday(key);
        Player.Count(Deed.TowerStages);
        if (isNext)
            State.Counts[key] = State.Counts.GetValueOrDefault(key) + 1;
        return settlement;
    }

    private S2C_RequestActivityTowerDungeon Find(C2S_RequestActivityTowerDungeon request) =>
        new() { DungeonID = IsOpen ? StageOf(FirstWay + request.Type) : None };

    /// <summary>Where the player is on a way.</summary>
    private int StageOf(int way)
    {
        List<int> stages = [.. DungeonSet.Instance.Dungeons.Values.Where(dungeon => dungeon.GroupID == way).Select(dungeon => dungeon.ID).Order()];
        var won = State.Counts.GetValueOrDefault(KeyOf(way));
        return stages.Count == 0 ? None
            : won < stages.Count ? stages[won]
            : stages[World.Clock.Today.DayNumber % stages.Count];
    }

    private static string KeyOf(int way) => $"tower path {way}";
}
