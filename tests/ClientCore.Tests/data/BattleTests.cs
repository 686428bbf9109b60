/*
 * Pins down how battles, battle records and the verify request look as bytes. Golden.Record pairs
 * a hex text with the object it stands for: numbers are little-endian, quoted text is bare
 * characters without a length, and 00*58 is a run of 58 zero bytes. Counts stand ahead of the
 * entries they announce, so a field that moves or changes width shifts all that follows. Two
 * further tests use Golden.Bytes and Golden.Write for a battle that stops early and for factors
 * that don't match.
 */
namespace ClientCore.Tests;

[WithTables]
public class BattleTests
{
    [Fact]
    public void ABattleAgainstTheEnvironment()
    {
        // Shared by Monsters and the DAMonster action. The bytes hold the whole unit once; the
        // action names it by its ID, 08000000.
        Card monster = new() { ID = 8 };
        // The name and its 58 zeros fill a field of 64 bytes. Camp key 131073 is 0x00020001, hence
        // 01000200, and one key serves both factors, 5 and 6.
        Golden.Record(
            $"""
            'battle' 00*58 06 04 01000000 02000000 03000000
            01000000 02000000 01000000 02000000 01 01000200 05000000 06000000
            {Golden.Unit(7)} {Golden.Unit(8)} {Golden.Unit(9)} {Golden.Skill(10)}
            09 04000000
            02 01000000 01000000 08000000 00
            """,
            new BattleData
            {
                UUID = "battle",
                DungeonType = Dungeon.Type.T_OstrevandCrusade,
                GameType = Dungeon.GameType.GT_TwoTowers,
                MapID = 1,
                DungeonID = 2,
                GroupID = 3,
                Team = [new() { ID = 7 }],
                Monsters = new() { [8] = monster, [9] = new() { ID = 9 } },
                Skills = new() { [10] = new() { ID = 10 } },
                CampDamageAmplify = new() { [131073] = 5 },
                CampDamageResist = new() { [131073] = 6 },
                Actions =
                [
                    new Dungeon.DAStartPoint { PointID = 4 },
                    new Dungeon.DAMonster { GroupID = 1, Monsters = [new(monster)] },
                ],
            });
    }

    /// <summary>
    /// Attackers, defenders and summoned have counts of one byte (01 02 01), skills one of four.
    /// Both defenders with ID 8 are kept.
    /// </summary>
    [Fact]
    public void ABattleAgainstAStoredTeam() => Golden.Record(
        $"""
        'battle' 00*59 01 02 01 01000000 01 03000000 05000000 06000000
        {Golden.Unit(7)} {Golden.Unit(8)} {Golden.Unit(8)} {Golden.Unit(9)} {Golden.Skill(10)}
        """,
        new PVPBattleData
        {
            UUID = "battle",
            Attackers = [new() { ID = 7 }],
            Defenders = [new() { ID = 8 }, new() { ID = 8 }],
            Summoned = new() { [9] = new() { ID = 9 } },
            Skills = new() { [10] = new() { ID = 10 } },
            CampDamageAmplify = new() { [3] = 5 },
            CampDamageResist = new() { [3] = 6 },
        });

    [Fact]
    public void ABattleThatBreaksOffSaysSo()
    {
        // The 90 zeros are 64 for the UUID, 2 for the types, 12 for the IDs and 12 for three empty
        // counts. Then 03000000 announces three actions, of which one is kept.
        BattleData battle = new();
        battle.Sync(new Wire(Golden.Bytes("00*90 03000000 00 1d 11 1d")));
        Assert.True(battle.IsCutOff);
        Assert.Single(battle.Actions);
    }

    /// <summary>
    /// Both factors of a camp are written behind one key, so keys 1 and 2 without a partner cannot
    /// be expressed.
    /// </summary>
    [Fact]
    public void CampsWithOnlyOneOfTheirFactorsAreRefused() => Assert.Throws<WireException>(
        () => Golden.Write(new BattleData { CampDamageAmplify = new() { [1] = 5 }, CampDamageResist = new() { [2] = 5 } }));

    [Fact]
    public void WhatTheClientReportsOfABattle()
    {
        // The constructor argument supplies the first integer, ahead of EndTime.
        Golden.Record("01000000 02000000 0000003f 01000000 03000000 04000000 05000000 06000000 07000000",
            new BattleRecord(1)
            {
                EndTime = 2,
                DeltaTime = 0.5f,
                Actors = [new() { mCardID = 3, mAttack = 4, mPhysicsDefense = 5, mMagicDefense = 6, mLife = 7 }],
            });
        Golden.Request(
            client => client.battleVerify(
            [
                new()
                {
                    // The amplify and resist values travel as floats even when whole: 1 becomes
                    // 0000803f, 2 becomes 00000040.
                    mTime = 0.5f,
                    mAttackId = 1,
                    mAttackerId = 2,
                    mDefenderId = 3,
                    mSkillId = 4,
                    mBaseDamage = 5,
                    mDefense = 6,
                    mDamageAmplify = 0.25f,
                    mDamageResist = 0.5f,
                    mDamageAmplifyEx = 1,
                    mDamageResistEx = 2,
                    mCritical = 1.5f,
                    mFinalDamage = 7,
                },
            ]),
            C2SProtocol.C2S_BattleVerify,
            """
            0100 0000003f 01000000 02000000 03000000 04000000 05000000 06000000
            0000803e 0000003f 0000803f 00000040 0000c03f 07000000
            """);
    }
}
