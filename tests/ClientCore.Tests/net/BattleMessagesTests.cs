/*
 * Pins battle messages to the events they raise and to the game data they fill. Most tests hand
 * Golden.Reply a body, an event name and the expected arguments; the boss test reads a Wire
 * directly, and the last test raises message objects on a client that has no connection. Fields
 * carry different numbers where possible, so two swapped fields of the same width do not pass
 * unseen.
 */
namespace ClientCore.Tests;

public class BattleMessagesTests
{
    /// <summary>
    /// The floats 1, 2, 3, followed by 4, 5, 6 in Direction, so that swapped axes or swapped
    /// vectors show.
    /// </summary>
    private const string Place = "0000803f 00000040 00004040";
    private const string Direction = "00008040 0000a040 0000c040";

    /// <summary>The order of these messages is not that of their events.</summary>
    [Fact]
    public void MessagesWithAnOrderOfTheirOwn()
    {
        // The first number on the wire is raised last: 1, 2, 3, 0.5, 200, true arrives as 2, 3,
        // 200, 0.5, true, 1.
        Golden.Reply(BS2CProtocol.S2C_ActorAddState, "01000000 02000000 03000000 0000003f c8 01", "OnActorAddState",
            2, 3, 200, 0.5f, true, 1);
        // The wire's 1, 2, 3, 4, 5, 6 is raised as 1, 3, 6, 2, 4, 5. Healing below shares this
        // order, and its flag is tested as false.
        Golden.Reply(BS2CProtocol.S2C_ActorDamage, "01000000 02000000 03000000 04000000 05000000 06 01",
            "OnActorDamage", 1, 3, 6, 2, 4, 5, true);
        Golden.Reply(BS2CProtocol.S2C_ActorHeal, "01000000 02000000 03000000 04000000 05000000 06 00", "OnActorHeal",
            1, 3, 6, 2, 4, 5, false);
        // The third and fourth numbers change places, as they do for a summoned actor below.
        Golden.Reply(BS2CProtocol.S2C_CreateTower,
            $"01000000 02000000 03000000 04000000 05000000 {Place} {Direction}", "OnCreateTower",
            1, 2, 4, 3, 5, 1f, 2f, 3f, 4f, 5f, 6f);
        Golden.Reply(BS2CProtocol.S2C_ActorSummon,
            $"01000000 02000000 03000000 04000000 05000000 {Place} {Direction}", "OnActorSummon",
            1, 2, 4, 3, 5, 1f, 2f, 3f, 4f, 5f, 6f);
        // Here it is the fourth and fifth numbers that change places, and no direction follows.
        Golden.Reply(BS2CProtocol.S2C_ActorClone,
            $"01000000 02000000 03000000 04000000 05000000 06000000 {Place}", "OnActorClone",
            1, 2, 3, 5, 4, 6, 1f, 2f, 3f);
        // The leading byte is not passed on, and the first of the three numbers moves behind the
        // other two.
        Golden.Reply(BS2CProtocol.S2C_SwitchActor, $"01 01000000 02000000 03000000 {Place} {Direction}",
            "OnSwitchActor", 2, 3, 1, 1f, 2f, 3f, 4f, 5f, 6f);
    }

    [Fact]
    public void UnitsOfAGame()
    {
        // The game's own numbers come first, then the count of fighters. Within a fighter both
        // texts stand at the end, behind the numbers and the actor indexes.
        Golden.Reply(BS2CProtocol.S2C_GameInit,
            """
            01000000 02000000 06 03000000 04000000 05000000 07000000 01 01000000
            02000000 03000000 08000000 09000000 0a000000 0b000000 0c000000 02000000 00000000 04000000 'Bob' 'id'
            """,
            "OnGameInit", new BattleGame.GameInfo
            {
                GameID = 1,
                GameIndex = 2,
                GameType = BattleGame.GameType.GT_Boss,
                MaxFighterPerSide = 3,
                MaxActorPerFighter = 4,
                MaxSide = 5,
                MapID = 7,
                GameStatus = BattleGame.enumGameStatus.S_Play,
                FighterInfos =
                [
                    new()
                    {
                        Level = 8,
                        CardID = 9,
                        CardQuality = 10,
                        CardStar = 11,
                        BattlePoint = 12,
                        ActorInfoIndex = [0, 4],
                        Name = "Bob",
                        UUID = "id",
                    },
                ],
            });
        Golden.Reply(BS2CProtocol.S2C_GameInitActorInfo, $"01000000 07000000 00*95 01 01 00 {Golden.Skill(9)}",
            "OnGameInitActorInfo",
            new List<BattleGame.ActorInfo> { new() { ID = 7, HalidomEffect = 1, Skills = [new() { ID = 9 }] } });
        // A count of -1 marks the end of the list and raises a different event, without arguments.
        // An empty list could not say this.
        Golden.Reply(BS2CProtocol.S2C_GameInitActorInfo, "ffffffff", "OnGameInitActorInfoEnd");
    }

    /// <summary>
    /// The first byte is the kind of the game and the second the number of entries; the kind
    /// decides which CampInfo type is built. A count of zero gives an empty list, not null.
    /// </summary>
    public static TheoryData<string, BattleGame.CampInfo[]> Standings => new()
    {
        {
            "02 02 01000000 02000000 03000000 00000000 05000000 06000000 00*16",
            [
                new BattleGame.CampInfo_Tower { CampID = 1, Level = 2, CurExperience = 3, Kills = 5 },
                new BattleGame.CampInfo_Tower { CampID = 6 },
            ]
        },
        { "03 00", [] },
        {
            "04 01 01000000 02 01 01000000 01 02 03 05000000 00 00 06000000 01 01 07000000 01 00",
            [
                new BattleGame.CampInfo_DeathMatch
                {
                    Round = 1,
                    Status = BattleGame.CampInfo_DeathMatch.DeathMatchStatus.S_WaitNextRound,
                    Players =
                    [
                        new()
                        {
                            // An actor is five bytes and two flags: dead, then out after a winning
                            // streak. Actor 5 has neither, 6 has both and 7 is just dead, so the
                            // one series on the wire is spread over three lists.
                            CampID = 1,
                            Choosing = true,
                            CurIndex = 2,
                            ActorInfoIndex = [5, 6, 7],
                            DeadActors = [6, 7],
                            WinningStreakOutActors = [6],
                        },
                    ],
                },
            ]
        },
        {
            "05 01 01000000 02000000 03000000 04000000 05000000 0000003f",
            [
                new BattleGame.CampInfo_Siege
                {
                    CurPoint = 1,
                    CurRound = 2,
                    MaxRound = 3,
                    NextStagePoint = 4,
                    NextWaveTime = 5,
                    SiegeRate = 0.5f,
                },
            ]
        },
        {
            "07 01 01000000 02000000 01 03000000 04000000",
            [
                new BattleGame.CampInfo_Herocraft
                {
                    // Scores come as a one-byte count and then pairs of key and value, here 3 and
                    // 4.
                    Round = 1,
                    Status = BattleGame.CampInfo_Herocraft.EStatus.S_Playing,
                    Scores = new() { [3] = 4 },
                },
            ]
        },
    };

    /// <summary>The kind of the game says what is told about it.</summary>
    [Theory]
    [MemberData(nameof(Standings))]
    public void HowAGameStands(string bytes, BattleGame.CampInfo[] standing) =>
        Golden.Reply(BS2CProtocol.S2C_NotifyCampInfo, $"3c000000 {bytes}", "OnNotifyCampInfo",
            60, new List<BattleGame.CampInfo>(standing));

    /// <summary>Players with equal damage are all listed, and the sum may be larger than any one number.</summary>
    [Fact]
    public void DamageOnABoss()
    {
        // The four damages are 5, 2147483647, 5 and 2147483647. Their sum, 4294967304, does not
        // fit an int, so the total has to be a long.
        BattleGame.CampInfo_Boss boss = new();
        boss.Sync(new Wire(Golden.Bytes(
            "04000000 01000000 05000000 'a' 01000000 ffffff7f 'b' 01000000 05000000 'c' 01000000 ffffff7f 'd'")));

        // The largest damage comes first, and equal ones keep their order of arrival: b before d,
        // a before c. A set sorted by damage alone would lose two of them.
        Assert.Equal(["b", "d", "a", "c"], boss.AllPlayerInfo.Select(player => player.mName));
        Assert.All(boss.AllPlayerInfo, player => Assert.Equal(2L * int.MaxValue + 10, player.mTotalDamage));
        Assert.Equal(0.5f, boss.AllPlayerInfo[0].DamagePer, 0.001f);
        // With a total of zero the share is 0 and not the NaN that a float division would give.
        Assert.Equal(0, new BattleGame.CampInfo_Boss.PlayerInfo().DamagePer);
    }

    [Fact]
    public void Events()
    {
        // The first byte selects the type of the details: 0 carries a time of 30, 2 the end of a
        // round.
        Golden.Reply(BS2CProtocol.S2C_Event, "00 1e000000", "OnEvent",
            0, new BattleGame.EeventInfo_ReviveTeamCD { CDTime = 30 });
        Golden.Reply(BS2CProtocol.S2C_Event, "02 01000000 02000000 01 00 03", "OnEvent", 2,
            new BattleGame.EventInfo_RoundEnd
            {
                LoseActorIndex = 1,
                WinActorIndex = 2,
                IsSelfWin = true,
                SelfDeadReason = 3,
            });
        // An event without details is still raised, with null in their place, so handlers must
        // allow for that.
        Golden.Reply(BS2CProtocol.S2C_Event, "03", "OnEvent", 3, null);
    }

    [Fact]
    public void WhatTheServerRefusesIsNotRaised()
    {
        BattleClient client = new();
        List<int> raised = [];
        client.OnActorSkillColddown += (_, _, colddown) => raised.Add(colddown);
        client.OnSwitchActor += (actor, _, _, _, _, _, _, _, _) => raised.Add(actor);

        // A cooldown of -1 is held back, and so is a switch whose other fields keep their
        // defaults. The last message, with cooldown 0, must get through: it shows that the handler
        // is attached and that zero is a valid value.
        client.Raise(new BattleClient.S2C_ActorSkillColddown { Colddown = -1 });
        client.Raise(new BattleClient.S2C_SwitchActor { SrcActorIndex = 5 });
        client.Raise(new BattleClient.S2C_ActorSkillColddown());

        Assert.Equal([0], raised);
    }
}
