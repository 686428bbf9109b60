using System.Numerics;
using Engine;

namespace Game.Tests;

/// <summary>What must hold for every unit of the game, whoever wrote its kit.</summary>
public sealed class EveryUnitTests
{
    private static readonly int[] keys = [1, 1, 1, 2, 3, 10];

    public static TheoryData<string> Units =>
        [.. Directory.GetFiles(Path.Combine(ContentFiles.Folder, "heroes")).Select(static f => Path.GetFileNameWithoutExtension(f)).Order()];

    [Theory]
    [MemberData(nameof(Units))]
    public void ItFightsLikeNewAfterItWasKilledInAnyMovement(string model)
    {
        using var fresh = new KitStage(model, hasPassive: true);
        var expected = Fight(fresh);
        Assert.NotEmpty(expected);

        using var used = new KitStage(model, hasPassive: true);
        var first = used.Unit;
        for (var i = 0; i < keys.Length; i++)
        {
            Ask(used.Unit, keys[i]);
            used.Arena.Advance(0.2 + 0.13 * i);
            // Some hide in a shell for a while.
            while (used.Unit.mIsAlive)
            {
                used.Unit.onHitIgnoreImmune(used["close"], -1, false, 10_000_000, false, false, 1, false);
                used.Arena.Advance(0.5);
            }

            used.Arena.Advance(4);
            used.PlaceAgain();
            Assert.Same(first, used.Unit);
        }

        Assert.Equal(expected, Fight(used));
    }

    private static List<string> Fight(KitStage stage)
    {
        // Until nothing is left of earlier fights; and so that no aura beats in the very step of a blow.
        stage.Arena.Advance(11.1);
        stage.Arrange();
        var before = stage.Arena.Trace.Count;
        foreach (var key in keys)
        {
            Ask(stage.Unit, key);
            stage.Arena.Advance(2.5);
        }

        return [.. stage.Arena.Trace.Skip(before)];
    }

    private static void Ask(ActorBase unit, int key)
    {
        if (key == 1)
            unit.onCommonAttack(null, 0);
        else
            unit.onSkillAttack(key, null);
    }
}
