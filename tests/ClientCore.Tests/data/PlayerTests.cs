/*
 * Checks the byte layout of the player record and the rule for acceptable player names. The two
 * tests are independent: one goes through Golden.Record, the other calls PlayerNames.IsGood.
 */
namespace ClientCore.Tests;

public class PlayerTests
{
    /// <summary>
    /// The 32 numbers count up from 1 to 32 (hex 20), so a field that is moved, missing or doubled
    /// shows at its own place. The lengths 02 03 01 of UUID, name and guild name follow, and the
    /// texts come last.
    /// </summary>
    [Fact]
    public void APlayer() => Golden.Record(
        """
        01000000 02000000 03000000 04000000 05000000 06000000 07000000 08000000 09000000 0a000000 0b000000
        0c000000 0d000000 0e000000 0f000000 10000000 11000000 12000000 13000000 14000000 15000000 16000000
        17000000 18000000 19000000 1a000000 1b000000 1c000000 1d000000 1e000000 1f000000 20000000
        02 03 01 00 'u1' 'Bob' 'g'
        """,
        new Player
        {
            Index = 1,
            Vitality = 2,
            MaxVitality = 3,
            Experience = 4,
            MaxExperience = 5,
            Level = 6,
            MaxLevel = 7,
            VipLevel = 8,
            Gold = 9,
            Gems = 10,
            GemsPurchased = 11,
            Honours = 12,
            SkillPoint = 13,
            ArenaPoint = 14,
            BattlePoint = 15,
            HeadIconID = 16,
            GuildContribution = 17,
            GoldCardDrawTicket = 18,
            GemsCardDrawTicket = 19,
            GoldEquipDrawTicket = 20,
            GemsEquipDrawTicket = 21,
            EndlessTowerPoint = 22,
            PvPSeasonPoint = 23,
            VIPCardDrawTicket = 24,
            JewelFragment = 25,
            VesmarSearchTicket = 26,
            VesmarSearchExperience = 27,
            VesmarSearchPoint = 28,
            VesmarSearchTechnologyPoint = 29,
            TrainingPoint = 30,
            SummitArenaCoin = 31,
            SummitArenaPoint = 32,
            UUID = "u1",
            Name = "Bob",
            GuildName = "g",
        });

    [Theory]
    [InlineData("Anna", true)]
    [InlineData("\u00c9lodie", true)]
    [InlineData("\u963f\u5b89", true)]
    [InlineData("E\u0301lodie", false)]
    [InlineData("An\u200bna", false)]
    [InlineData("Anna\ufe0f", false)]
    [InlineData("\u200b\u200b\u200b", false)]
    [InlineData("\u3164\u3164\u3164", false)]
    [InlineData("An\u2028na", false)]
    [InlineData("An\ud800na", false)]
    [InlineData("An/na", false)]
    public void ANameLooksLikeNoOtherOne(string name, bool isGood) => Assert.Equal(isGood, PlayerNames.IsGood(name));
}
