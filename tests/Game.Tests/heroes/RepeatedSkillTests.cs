namespace Game.Tests;

/// <summary>A skill that is cast again does what it did the first time: no memory of whom it has hit outlasts it.</summary>
public sealed class RepeatedSkillTests
{
    [Theory]
    [MemberData(nameof(EveryUnitTests.Units), MemberType = typeof(EveryUnitTests))]
    public void ASkillDoesTheSameAgain(string model)
    {
        using var stage = new KitStage(model, static skill =>
            (skill.Range, skill.EffectRange, skill.Percent, skill.EffectNumber, skill.EffectTime) = (5, 3, 1, 2, 1));
        var first = CastAll();
        // Some let it rain for a while.
        stage.Arena.Advance(8);
        Assert.Equal(first, CastAll());

        // Of two, the first one is back after their second ultimate.
        List<string> CastAll() => [.. (stage.Unit is CoupleKit ? [10, 10, 2, 3] : (int[])[10, 2, 3]).SelectMany(Cast)];

        IEnumerable<string> Cast(int key)
        {
            for (var i = 0; i < LiveUnits.Current.Count; i++)
            {
                var unit = LiveUnits.Current[i];
                unit.onCastEnd();
                unit.removeAllState();
                unit.mIsCriticalState = false;
                unit.Info.Life = unit.Info.MaxLife;
            }

            stage.Arrange();
            var before = stage.Arena.Trace.Count;
            stage.Unit.onSkillAttack(key, null);
            // Until all is over that it has begun.
            stage.Arena.Advance(6);
            return [.. stage.Arena.Trace.Skip(before).Where(static line => !line.Contains("casts", StringComparison.Ordinal))];
        }
    }
}
