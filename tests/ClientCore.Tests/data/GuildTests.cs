/*
 * Pins the byte layout of guild, guild shop, guild battle and knockout records. Golden.Record gets
 * the expected bytes as text and the record that has them, while the tests that go through
 * Golden.Bytes and Sync check what reading does beyond copying fields. In the byte text numbers
 * are little-endian hex, quoted parts are plain text, and 00*6 means six zero bytes. The tests
 * share no state and can run in any order.
 */
namespace ClientCore.Tests;

public class GuildTests
{
    /// <summary>
    /// Text lengths and the member count stand before the texts: 01 02 03 are the lengths of 'g',
    /// 'id' and 'hey', then come 0700 for GuildMemMaxNum and 0100 for one member. Distinct small
    /// values make two swapped fields show up.
    /// </summary>
    [Fact]
    public void AGuildAndItsMembers() => Golden.Record(
        """
        02 01000000 0200 0300 04000000 05000000 06000000 01 01 02 03 0700 0100 08 09 'g' 'id' 'hey'
        0a00 0b000000 3f020000 02 0c000000 0d000000 0e000000 0f000000 01 01 02 'u' 'Al'
        """,
        new GuildSystem.GuildInfo
        {
            GuildType = GuildSystem.GuildJoinType.GT_Apply,
            GuildHeadID = 1,
            GuildLevel = 2,
            GuildLimitLevel = 3,
            GuildTodayExp = 4,
            GuildExp = 5,
            GuildMaxExp = 6,
            NeedNotifyApply = true,
            GuildMemMaxNum = 7,
            GuildDungeonResetHour = 8,
            GuildDungeonResetMinute = 9,
            GuildName = "g",
            GuildUUID = "id",
            GuildNotice = "hey",
            Members =
            [
                new()
                {
                    Level = 10,
                    HeadID = 11,
                    Privilege = GuildSystem.GuildPrivilege.G_Privi_VicePresident,
                    Postion = GuildSystem.GuildPosition.G_Posi_VicePresident,
                    CurContribution = 12,
                    TodayContribution = 13,
                    LastDonationTime = 14,
                    LastLoginTime = 15,
                    IsOnline = true,
                    UUID = "u",
                    Name = "Al",
                },
            ],
        });

    /// <summary>
    /// The refresh price (01 04000000, a kind byte and an amount) comes after the refresh time
    /// 3c000000, which is 60, and before the commodities. The counts of both lists are already
    /// given ahead of them.
    /// </summary>
    [Fact]
    public void TheGuildShopTellsItsPriceBetweenTheLists() => Golden.Record(
        "03 01 01000000 02000000 01000000 03000000 3c000000 01 04000000   01 00 05000000 00 06000000 07000000",
        new GuildShop.Info
        {
            Type = Shop.Type.T_Guild,
            RefreshCount = 1,
            OwnValue = 2,
            RemainFreeRefreshCount = 3,
            RefreshTime = [60],
            RefreshCost = new NReward(AttributeType.AT_Gems, 4),
            Commodities =
            [
                new()
                {
                    Soldout = true,
                    Price = new NReward(AttributeType.AT_Gold, 5),
                    Reward = new NReward(AttributeType.AT_Gold, 6),
                    LevelLimitation = 7,
                },
            ],
        });

    /// <summary>
    /// The fields after NextPeriodTime depend on Period, so a wrong Period would shift the reading
    /// of what follows.
    /// </summary>
    [Fact]
    public void TheGuildBattleTellsWhatItsPeriodNeeds()
    {
        // While matching, the record ends with NextPeriodTime: 4 + 1 + 1 + 1 + 4 = 11 bytes.
        Golden.Record("01000000 02 03 02 04000000",
            new GuildBattle.GuildBattleInfo
            {
                Season = 1,
                Week = 2,
                MaxWeek = 3,
                Period = GuildBattle.PERIOD.ST_MATCHING,
                NextPeriodTime = 4,
            });
        // The six zeros are Season, Week and MaxWeek; during sign-up one more byte tells SignedUp.
        Golden.Record("00*6 01 00*4 01",
            new GuildBattle.GuildBattleInfo { Period = GuildBattle.PERIOD.ST_SIGNUP, SignedUp = true });
        // From preparation on, points and the own player list follow. An empty player takes 33
        // bytes, here 31 zeros, the name length 01 and a zero, and then the name. The last 00 says
        // that there is no hostile guild.
        Golden.Record("00*6 03 00*4 05000000 01 00*31 01 00 'a' 00",
            new GuildBattle.GuildBattleInfo
            {
                Period = GuildBattle.PERIOD.ST_PREPARE,
                MyselfPoint = 5,
                MyselfPlayerList = [new() { Name = "a" }],
            });
    }

    [Fact]
    public void ThePlayersOfAGuildBattleStandByPower()
    {
        GuildBattle.GuildBattleInfo info = new();
        // The 01 after the empty own list announces the hostile guild, and 02 counts its players,
        // whose power is their first field.
        info.Sync(new Wire(Golden.Bytes("00*6 04 00*8 00 01 00*11 02 07000000 00*29 08000000 00*29")));
        Assert.NotNull(info.HostileGuild);
        // The players arrive with powers 7 and 8 and are put in order, strongest first, while
        // reading.
        Assert.Equal([8, 7], info.HostilePlayerList.Select(player => player.Power));
    }

    /// <summary>
    /// The best fight follows the member of its team, which is five numbers of four bytes. UseTime
    /// takes four bytes, KillNum one, and the name length comes before 'B'.
    /// </summary>
    [Fact]
    public void ADefenceThatWasFoughtTellsTheBestFight() => Golden.Record(
        """
        01 02 03 04 05 01 01 00 00 06000000 07000000 'u' 'Al'
        01000000 02000000 03000000 04000000 05000000   08000000 09 01 'B' 00
        """,
        new GuildBattle.GuildBattlePlayerDetailInfo
        {
            Camp = 3,
            CombatTimes = 4,
            CanAttackNum = 5,
            TeamPowerOne = 6,
            TeamPowerTwo = 7,
            UUID = "u",
            Name = "Al",
            DefenseTeamOne = [new() { ID = 1, Type = 2, Star = 3, Quality = 4, Level = 5 }],
            BestCombatOne = new() { UseTime = 8, KillNum = 9, Name = "B" },
        });

    [Fact]
    public void KnockoutRoundsFillUpInTurn()
    {
        // An empty player is a single byte, which makes the positions below easy to count.
        Golden.Record("00", new Herocraft.KnockmatchPlayerInfo());

        Herocraft.KnockMatchPlayerInfos rounds = new();
        // Hex 28 announces 40 players, more than the 16 + 8 + 4 + 2 = 30 places of the four
        // rounds.
        Wire reader = new(Golden.Bytes("28 00*40"));
        rounds.Sync(reader);
        Assert.Equal((16, 8, 4, 2), (rounds.SixteenToEight.Count, rounds.EightToFour.Count, rounds.FourToTwo.Count,
            rounds.TwoToOne.Count));
        // One count byte and 30 players were read; the ten players left over stay unread.
        Assert.Equal(31, reader.Position);

        // Reading again into the same object starts from empty rounds: 20 players give 16, then 4,
        // then none.
        rounds.Sync(new Wire(Golden.Bytes("14 00*20")));
        Assert.Equal((16, 4, 0), (rounds.SixteenToEight.Count, rounds.EightToFour.Count, rounds.FourToTwo.Count));
    }
}
