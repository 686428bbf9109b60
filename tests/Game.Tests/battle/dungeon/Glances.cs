using System.Numerics;
using ClientCore;
using Engine;

namespace Game.Tests;

/// <summary>How often a player looks for somebody who fights near his hero, and finds him outside the picture or below the buttons.</summary>
/// <param name="Missed">How many of them all.</param>
internal sealed record Glances(int Missed, int All)
{
    /// <summary>From here on an enemy strikes the hero within a moment.</summary>
    private const float Near = 7;

    /// <summary>How high a unit's middle is.</summary>
    private static readonly Vector3 middle = new(0, 0.7f, 0);

    /// <summary>In hundredths.</summary>
    public double Share => 100.0 * Missed / Math.Max(1, All);

    /// <summary>Several a second, of somebody who plays a stage with heroes of its level.</summary>
    public static Glances At(int stage)
    {
        var (missed, all) = (0, 0);
        var hand = StageFight.HandFor(stage);
        using StageFight fight = new(stage, StageTeam.Grown(TestTables.All.Of<DungeonSet>().getDungeon(stage).LevelLimitation, StageTeam.SuitedTo(stage)));
        fight.ToItsEnd(() =>
        {
            hand();
            if (Camera.Main is not { } eye || Battle.Current?.mainCharacter is not { } hero || !Global.OpenAI)
                return;
            foreach (var unit in LiveUnits.Current)
            {
                if (!unit.mIsAlive || Vector3.Distance(unit.Object.Position, hero.Position) > Near
                    || unit.mType != ActorType.AT_Enemy && !(unit.mType == ActorType.AT_Friend && unit.IsFighting))
                    continue;
                all++;
                missed += IsSeen(eye.ToView(unit.Object.Position + middle)) ? 0 : 1;
            }
        });
        return new(missed, all);
    }

    /// <summary>The joystick covers the lower left corner, the buttons of the skills the lower right one.</summary>
    private static bool IsSeen(Vector3 place) =>
        place is { X: > 0.015f and < 0.985f, Y: > 0.05f and < 0.985f, Z: > 0 } and not ({ X: > 0.725f, Y: < 0.4f } or { X: < 0.15f, Y: < 0.35f });
}
