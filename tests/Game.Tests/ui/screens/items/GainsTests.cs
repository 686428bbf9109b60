/*
 * Checks how growth is put into words, comparing attributes before and after and naming bonuses
 * that became active.
 */
using ClientCore;
using static ClientCore.MagicAttribute;

namespace Game.Tests;

/// <summary>What a player reads of something that has grown.</summary>
public sealed class GainsTests
{
    [Fact]
    public void OnlyWhatGrewIsToldAndWhatIsNewCountsWhole()
    {
        var before = new Dictionary<MagicAttribute, int> { [MA_Attack] = 40, [MA_Critical] = 173 };
        var after = new Dictionary<MagicAttribute, int> { [MA_Attack] = 43, [MA_Critical] = 173, [MA_Life] = 120 };
        // Attack rises from 40 to 43, Crit stays at 173 and is left out, and HP is missing before,
        // so it counts from zero.
        Assert.Equal(["Attack +3", "HP +120 "], Gains.Of(before, after));
        Assert.Equal(["Activate HP +600 Attack +80"], Gains.Activated([new EquipSystem.RefiningExtraInfo { Attributes = new() { [MA_Life] = 600, [MA_Attack] = 80 } }]));
    }
}
