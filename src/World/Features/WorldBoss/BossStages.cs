using ClientCore;

namespace World;

/// <summary>The dungeons around the boss. Each victory there takes an attempt too, and may lead to a secret one.</summary>
public sealed class BossStages(Resident player) : DungeonMode(player)
{
    public override IReadOnlyList<Dungeon.Type> Types { get; } = [Dungeon.Type.T_HolloksExpulsion];

    private BossRules Rules => BossFight.RulesOf(World)!;

    private WorldBoss Boss => Player.Feature<WorldBoss>();

    private BossDeeds Deeds => Boss.Deeds;

    /// <summary>They are a match for whoever comes.</summary>
    public override int LevelOf(Dungeon dungeon) => State.Player.Level;

    public override Dungeon.StartResult Check(Dungeon dungeon, IReadOnlyList<Card> team) =>
        !Boss.IsOpen(dungeon.ID) ? Dungeon.StartResult.SR_NotOpen
        : Boss.AttemptsLeft == 0 ? Dungeon.StartResult.SR_NoEnoughChallgenNum
        : Dungeon.StartResult.SR_Ok;

    /// <summary>The secret one is there for one victory, also for who has begun it in time and takes longer.</summary>
    public override bool StillCounts(Dungeon dungeon) => Boss.AttemptsLeft > 0 && (dungeon.ID != Rules.Secret || Deeds.SecretUntil != default);

    public override List<Reward> ExtrasOf(Dungeon dungeon) => [new NReward(AttributeType.AT_HolloksExpulsion, Rules.StageScore), .. base.ExtrasOf(dungeon)];

    public override Dungeon.Settlement Finish(Dungeon dungeon, IReadOnlyList<Card> team, C2S_FinishDungeon result)
    {
        var settlement = base.Finish(dungeon, team, result);
        if (!result.Win)
            return settlement;
        Boss.TakeAttempt();
        settlement.CurHolloksExpulsionScoreChaged = Boss.Contribute(Rules.StageScore, team);
        settlement.CurHolloksExpulsionScore = Deeds.Score;
        if (dungeon.ID == Rules.Secret)
            Deeds.SecretUntil = default;
        else if (World.Random.Next(100) < Rules.SecretChance)
            Deeds.SecretUntil = World.Clock.Now.AddMinutes(Rules.SecretMinutes);
        if (!Deeds.Won.Contains(dungeon.ID))
            Deeds.Won.Add(dungeon.ID);
        return settlement;
    }
}
