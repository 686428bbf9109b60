/*
 * Pins the lookups from a goal's kind to its group and name at the edges of the known range: the
 * neighbours 12 and 116 both fall back to group 1060 and no name.
 */
namespace Game.Tests;

/// <summary>How the festival groups its goals.</summary>
public sealed class FestivalGoalTests
{
    [Theory]
    [InlineData(12, 1060, "")]
    [InlineData(13, 1061, "Clear Stage")]
    [InlineData(50, 1067, "Arena")]
    [InlineData(60, 1066, "Upgrade Level")]
    [InlineData(115, 1073, "Plunder")]
    [InlineData(116, 1060, "")]
    public void EveryKindOfGoalBelongsToAGroup(int kind, int group, string name)
    {
        Assert.Equal((group, name), (UGUI_FestivalUI.GetActivityIDByType(kind), UGUI_FestivalUI.GetActivityNameByType(kind)));
        Assert.Equal(name, UGUI_FestivalUI.GetActivityNameByID(group));
    }
}
