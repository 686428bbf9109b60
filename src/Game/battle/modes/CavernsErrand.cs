using ClientCore;

namespace Game;

/// <summary>A stage of an event of the day in the Caverns of Time.</summary>
public class CavernsErrand : StageErrand
{
    private const int GoldEvent = 1;

    /// <summary>Says who may enter.</summary>
    public ActivityDungeon.Info Event { get; init; } = new();

    public override DungeonInfoType PageKind => DungeonInfoType.T_CavernsOfTime;

    public override ActivityDungeon.Type Heroes => Event.Type;

    public override string Task => Heroes switch
    {
        ActivityDungeon.Type.T_StrengthOnly => $"{Goal} using MT heroes only.",
        ActivityDungeon.Type.T_IntellectOnly => $"{Goal} using DPS heroes only.",
        ActivityDungeon.Type.T_AgilityOnly => $"{Goal} using SUP heroes only.",
        _ when IsAgainstTime => "Kill the boss in the given time.",
        _ when IsAboutWrecks => "Kill all enemy monsters. The barrels hold the gold: break them before the last monster falls.",
        _ => "Kill all enemy monsters.",
    };

    /// <summary>The event is about a great enemy.</summary>
    internal bool IsAgainstTime => Event.ID == UGUI_ActiveDungeonUI.BossEvent;

    public override bool HasConditions => false;

    public override bool IsAboutWrecks => Event.ID == GoldEvent;

    public override bool EndsWithItsBoss => false;

    public override bool AnnouncesBosses => false;

    /// <summary>A victory takes an attempt, a defeat some time.</summary>
    public override bool CanBeRepeated(bool isWon) => isWon && UGUI_ActiveDungeonUI.attemptsLeft > 1;

    private string Goal => DungeonSet.Instance.getDungeon(Stage).DungeonGameType switch
    {
        Dungeon.GameType.GT_Defense => "Hold the gate until the last wave is gone,",
        Dungeon.GameType.GT_Survive => "Hold out until the time is over,",
        _ => "Defeat all enemy monsters",
    };

    /// <summary>The list of events counts the attempts that are left, so it opens below the stage, too.</summary>
    public override void Return(bool isAgain)
    {
        base.Return(false);
        if (isAgain)
            base.Return(true);
    }
}
