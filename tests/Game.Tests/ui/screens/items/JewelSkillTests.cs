using ClientCore;
using static ClientCore.JewelSystem;

namespace Game.Tests;

public sealed class JewelSkillTests
{
    /// <summary>Of the same skill in two groups the stronger acts, and of equal ones the last.</summary>
    [Theory]
    [InlineData(911300, 911400, "ST_Medium")]
    [InlineData(911400, 911300, "ST_Basic")]
    [InlineData(911300, 911300, "ST_Medium")]
    [InlineData(911300, 912100, "ST_Basic ST_Medium")]
    [InlineData(911300, -1, "ST_Basic")]
    public void ASkillActsOnce(int basic, int medium, string acting)
    {
        List<SlotGroup> groups = [new() { Type = SlotType.ST_Basic, SkillID = basic }, new() { Type = SlotType.ST_Medium, SkillID = medium }];
        Assert.Equal(acting, string.Join(' ', groups.Where(g => g.SkillID != -1 && JewelSkills.Acts(g, groups)).Select(static g => g.Type)));
    }
}
