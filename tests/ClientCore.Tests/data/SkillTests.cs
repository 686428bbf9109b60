/*
 * Checks a Skill's byte form, its copy constructor, and SkillTemplateSet, which derives the skill
 * of a level from a table row. The template tests build a fresh set, load it with text from
 * TestTables.Of and then ask for IDs. An ID carries both skill and level, so the rows hold a base
 * while the assertions name derived levels.
 */
namespace ClientCore.Tests;

public class SkillTests
{
    /// <summary>
    /// The bytes run in the order of the initializer, so moving a field or changing its width in
    /// Skill breaks the match. Integer and float fields look alike below but not here: Damage = 3
    /// is 03000000, ColdDown = 3 is 00004040.
    /// </summary>
    [Fact]
    public void ASkill() => Golden.Record(
        """
        01000000 1b 02000000 00000040 00004040 03000000 00008040 04000000
        0000803f 00000040 00004040 00008040 05000000 0000803f 00000040 01 00004040 06000000
        0000803f 00000040 00000000 00000000 00000000 00004040
        """,
        new Skill
        {
            ID = 1,
            SkillType = Skill.Type.T_Summon,
            Level = 2,
            InitColddown = 2,
            ColdDown = 3,
            Damage = 3,
            Range = 4,
            TargetNumber = 4,
            CastTime = 1,
            EffectTime = 2,
            EffectRange = 3,
            EffectNumber = 4,
            EffectDamage = 5,
            Percent = 1,
            Param = 2,
            CanBreakCharge = true,
            ChargeTime = 3,
            Attenuation = 6,
            Params = [1, 2, 0, 0, 0, 3],
        });

    [Fact]
    public void ACopyIsReadyAndItsOwn()
    {
        // The constructor takes ID, level, cooldown and range. A copy keeps these and Damage, but
        // starts with CurColdDown 0 instead of 7 and holds its own Params array.
        Skill skill = new(100105, 5, 12, 3) { Damage = 40, CurColdDown = 7, Params = [1, 0, 0, 0, 0, 0] };
        Skill copy = new(skill);
        copy.Params[0] = 2;

        Assert.Equal((100105, 5, 12, 3), (copy.ID, copy.Level, copy.ColdDown, copy.Range));
        Assert.Equal((40, 0), (copy.Damage, copy.CurColdDown));
        Assert.Equal(1, skill.Params[0]);
    }

    [Fact]
    public void EveryLevelComesFromItsBaseRow()
    {
        SkillTemplateSet skills = new();
        // Row 100100 serves both 100104 and 100105. The second text sets the hurt values of one
        // exact ID, and its row with an empty ID must not disturb the load.
        skills.loadConfig(
            TestTables.Of(
                [(0, 100100), (1, "cut"), (3, @"one\ntwo"), (14, 33), (26, 1.5), (30, "10"), (33, "20")],
                [(0, 12000100), (1, "late cut")]),
            "id\tnow\tnext\n100105\t15\t25\n\tlost\tlost\n");

        var cut = skills.getSkillTemplate(100105);
        Assert.Equal((100105, 5, "cut", 33), (cut.ID, cut.Level, cut.Name, cut.EffectDamage));
        Assert.Equal("one\ntwo", cut.Description);
        Assert.Equal(("15", "25", 1.5f), (cut.CurrentHurtValue, cut.NextHurtValue, cut.Params[5]));
        Assert.Same(cut, skills.getSkillTemplate(100105));
        Assert.Equal("10", skills.getSkillTemplate(100104).CurrentHurtValue);
        // The level is more than the ID's last two digits: 12000107 gives 207, while 100105 gives
        // 5.
        var late = skills.getSkillTemplate(12000107);
        Assert.Equal((207, "late cut"), (late.Level, late.Name));

        // Without a base row the answer is a template with ID -1, not null, and it is not stored:
        // the keys below lack 200100.
        Assert.Equal(-1, skills.getSkillTemplate(200100).ID);
        Assert.Equal([100104, 100105, 12000107], skills.Skills.Keys.Order());
    }

    /// <summary>
    /// Column 35 gives growth per level in percent of the base: param 0.9 with growth 4 is 0.9 * (1
    /// + 10 * 0.04) = 126% at level 11. TextWithNext shortens equal steps to one, such as +0.1%
    /// each; GrowingText keeps the sentences whose numbers grow and is empty if there are none.
    /// </summary>
    [Theory]
    [InlineData(100101, "Cuts for 2 seconds. Strikes for 90% of attack, 3 more and 20% harder. Next level: 90%\u00a0→\u00a093.6%, 3\u00a0→\u00a03.1, 20%\u00a0→\u00a020.5%.",
        "Strikes for 90%\u00a0→\u00a093.6% of attack, 3\u00a0→\u00a03.1 more and 20%\u00a0→\u00a020.5% harder.")]
    [InlineData(100111, "Cuts for 2 seconds. Strikes for 126% of attack, 4 more and 25% harder. Next level: 126%\u00a0→\u00a0129.6%, 4\u00a0→\u00a04.1, 25%\u00a0→\u00a025.5%.",
        "Strikes for 126%\u00a0→\u00a0129.6% of attack, 4\u00a0→\u00a04.1 more and 25%\u00a0→\u00a025.5% harder.")]
    [InlineData(100201, "Friends gain 10% of both, 10%. Next level: +0.1% each.",
        "Friends gain 10%\u00a0→\u00a010.1% of both, 10%\u00a0→\u00a010.1%.")]
    [InlineData(100301, "Stuns.", "")]
    [InlineData(100501, "From level 5 on, it stuns for a second.", "")]
    [InlineData(100604, "Heals 10.3%. From level 5 on, friends gain 10.3%. Next level: +0.1% each.",
        "Heals 10.3%\u00a0→\u00a010.4%. From level 5 on, friends gain 10.3%\u00a0→\u00a010.4%.")]
    [InlineData(100605, "Heals 10.4%. From level 5 on, friends gain 10.4%. Next level: +0.1% each.",
        "Heals 10.4%\u00a0→\u00a010.5%. Friends gain 10.4%\u00a0→\u00a010.5%.")]
    [InlineData(100402, "Ready again after 19 seconds. Next level: -1.", "Ready again after 19\u00a0→\u00a018 seconds.")]
    public void TextsTellTheNumbersOfTheirLevelAndTheNext(int id, string text, string growing)
    {
        SkillTemplateSet skills = new();
        // Placeholder arithmetic runs left to right, after growth: 12500 gives (12500 - 10000) *
        // 0.8 = 2000, shown as 20%. Column 36 fills {grownAt}; from that level on, GrowingText
        // drops the condition, as 100605 shows against 100604.
        skills.loadConfig(
            TestTables.Of(
                [
                    (0, 100101), (3, "Cuts for {effectTime} seconds."), (11, 2), (13, 1), (14, 12500), (16, 0.9),
                    (29, " Strikes for "), (30, "{param%}"), (31, " of attack, {effectNumber+2} more and {effectDamage-10000*0.8%} harder."),
                    (35, "param 4, effectNumber 10, effectDamage 0.5"),
                ],
                [(0, 100201), (3, "Friends gain {damage%} of both, {effectNumber%}."), (7, 1000), (13, 1000), (35, "damage 1, effectNumber 1")],
                [(0, 100301), (3, "Stuns.")],
                [(0, 100501), (3, "From level {grownAt} on, it stuns for {effectTime} seconds."), (11, 1), (36, 5)],
                [
                    (0, 100601), (3, "Heals {damage%}. From level {grownAt} on, friends gain {effectNumber%}."), (7, 1000), (13, 1000),
                    (35, "damage 1, effectNumber 1"), (36, 5),
                ],
                [(0, 100401), (3, "Ready again after {cooldown} seconds."), (6, 20), (35, "cooldown -5")]),
            "");
        var skill = skills.getSkillTemplate(id);
        Assert.Equal((text, growing), (skill.TextWithNext, skill.GrowingText));
    }

    [Fact]
    public void ASkillHasItsChanceOnceItHasGrown()
    {
        // Column 36 holds the chance back: level 4 reports 0 and level 5 reports 3000. Row 100201
        // leaves that column empty and has its chance at level 1.
        SkillTemplateSet skills = new();
        skills.loadConfig(TestTables.Of([(0, 100101), (15, 3000), (36, 5)], [(0, 100201), (15, 3000)]), "");
        Assert.Equal([0, 3000, 3000], ((int[])[100104, 100105, 100201]).Select(id => skills.getSkillTemplate(id).NumberOf("percent")));
    }
}
