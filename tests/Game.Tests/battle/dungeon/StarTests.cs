/*
 * Checks how DungeonManager judges the conditions for stars, without fighting a battle. IsMet and
 * Missing wrap a type and a value into a StarCondition and ask the current DungeonManager. The
 * arena sets up the world that these static objects need. Tests then change the team, a hero's
 * life or the battle itself and ask again.
 */
using ClientCore;
using static ClientCore.Card.CampType;
using static ClientCore.Card.SubType;
using static ClientCore.Dungeon.StarConditionType;

namespace Game.Tests;

public sealed class StarTests : IDisposable
{
    private readonly Arena arena = new();

    public void Dispose() => arena.Dispose();

    [Fact]
    public void ATeamIsJudgedByItsJobsAndCamps()
    {
        (Card.SubType Job, Card.CampType Camp)[] mixed = [(ST_Attack, CT_1), (ST_Support, CT_1)];
        (Dungeon.StarConditionType Condition, bool Mixed, bool Empty)[] cases =
        [
            (SCT_AtLeastOneStrength, true, false), (SCT_AtLeastOneAgility, false, false), (SCT_AtLeastOneIntellect, true, false),
            (SCT_StrengthOnly, false, true), (SCT_AgilityOnly, false, true), (SCT_IntellectOnly, false, true),
            (SCT_Camp0Only, false, true), (SCT_Camp1Only, true, true), (SCT_Camp4Only, false, true),
            (SCT_NoCamp0, true, true), (SCT_NoCamp1, false, true), (SCT_NoCamp4, true, true),
        ];
        // Both verdicts are worked out anew and compared with the table as a whole. An empty team
        // meets the conditions that forbid or restrict, but not those that ask for at least one
        // hero.
        Assert.Equal(cases, cases.Select(c => (c.Condition, Judge(c.Condition, mixed), Judge(c.Condition))));

        static bool Judge(Dungeon.StarConditionType condition, params (Card.SubType Job, Card.CampType Camp)[] team)
        {
            // Replaces the team of the shared battle data, so each verdict rests on the team given
            // last.
            Global.battleData!.Team = [.. team.Select(static hero => new Card { CardSubType = hero.Job, CardCampType = hero.Camp })];
            return IsMet(condition);
        }
    }

    [Fact]
    public void AFreshBattleMeetsWhatNothingHasSpoiltYet()
    {
        DungeonManager.Begin(new Dungeon(), new StageErrand(), 60);
        Dungeon.StarConditionType[] met =
        [
            SCT_FinishDungeon, SCT_NoDeath, SCT_TimeLimitation, SCT_NoFriendDead, SCT_DontDestroySceneObj, SCT_GatherAllInfo, SCT_AllHeroLifePercent,
            SCT_KillAll, SCT_NoHeal, SCT_SurviveInSecond, SCT_ProtectInSecond,
        ];
        // Leaves out the conditions on the team, which the test above covers, by ranges of the
        // enum's numbers. A new condition within such a range would be left out, too. The rest is
        // sorted, so the list above must follow the enum's order.
        Assert.Equal(met, Enum.GetValues<Dungeon.StarConditionType>().Where(static c => c is not (>= SCT_AtLeastOneStrength and <= SCT_AtLeastOneIntellect
            or >= SCT_StrengthOnly and <= SCT_IntellectOnly or >= SCT_Camp0Only and <= SCT_NoCamp4)).Order().Where(static c => IsMet(c)));
    }

    [Fact]
    public void HeroesMustKeepTheirShareOfLife()
    {
        var hero = arena.Dummy("hero", ActorType.AT_Friend, default);
        DungeonManager.Instance.mTeamRoles[hero.Object.Id] = hero;
        // Half the life is just enough for 5000 ten-thousandths, and one point less isn't. With a
        // MaxLife of 1000, 499 is shown as 49%, rounded down.
        hero.Info.Life = hero.Info.MaxLife / 2;
        Assert.True(IsMet(SCT_AllHeroLifePercent, 5000));
        Assert.Equal("", Missing(5000));
        hero.Info.Life--;
        Assert.False(IsMet(SCT_AllHeroLifePercent, 5000));
        Assert.Equal(" (lowest\u00a049%)", Missing(5000));
        hero.Info.Life = hero.Info.MaxLife;
        // Full life no longer helps once a member has been exchanged.
        DungeonManager.Instance.onChangeOneEndlessMember(default, ActorType.AT_Friend, "another");
        Assert.False(IsMet(SCT_AllHeroLifePercent, 5000));
    }

    private static string Missing(int life) =>
        DungeonManager.Instance.Missing(new Dungeon.StarCondition { Type = SCT_AllHeroLifePercent, Value = life });

    private static bool IsMet(Dungeon.StarConditionType type, int value = 0) =>
        DungeonManager.Instance.isConditionFinished(new Dungeon.StarCondition { Type = type, Value = value });
}
