/*
 * Checks the round marks and the rows of heads that the battle screen shows in a summit match. The
 * teams come from the static CommonPVPBattleData, and the units on the field from the dictionaries
 * of SummitArenaManager, so a test fills these before it asks the screen to draw.
 */
using ClientCore;
using Engine;

namespace Game.Tests;

/// <summary>What the battle screen tells of a match in the summit arena.</summary>
public sealed class SummitScreenTests : IDisposable
{
    private static readonly int[] team = [TestTables.Hero, TestTables.StrongHero, 100061, 100022];

    private readonly FightStage stage = new();

    private static SummitArenaManager Match => SummitArenaManager.Instance;

    public void Dispose() => stage.Dispose();

    [Fact]
    public void EachRoundKeepsItsMark()
    {
        var screen = stage.Begin(new SummitArenaErrand());
        // Rounds count from 0 here and from 1 in the object names. The second number is 1 for won,
        // 0 for running and -1 for lost.
        screen.showSummitRound(0, 1);
        screen.showSummitRound(1, 0);
        Assert.Equal("won, runs, -", Marks());
        screen.showSummitRound(1, -1);
        screen.showSummitRound(2, 0);
        Assert.Equal("won, lost, runs", Marks());
        stage.Begin(new ArenaErrand());
        Assert.False(stage.IsSeen("roundMarks"));

        string Marks() => string.Join(", ", Enumerable.Range(1, 3).Select(round =>
        {
            var mark = stage.Find($"round{round}");
            return Seen("won") ? "won" : Seen("lost") ? "lost" : Seen("arrow") ? "runs" : "-";

            bool Seen(string part) => mark.Children.First(child => child.Name == part).IsActive;
        }));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void WhoComesInChangesPlacesWithTheFallen(bool isOwn)
    {
        // Both sides get the same four cards, so one expectation fits whichever side isOwn picks.
        List<Card> cards = [.. team.Select(static id => new Card { ID = id })];
        CommonPVPBattleData.Instance.mSummitBattleData = new() { TeamPairs = [new() { Attacker = cards, Defender = cards }] };
        var screen = stage.Begin(new SummitArenaErrand());
        var (side, units, field, behind) = isOwn
            ? (ActorType.AT_Friend, Match.mSelfDict, "self", "selfBehind")
            : (ActorType.AT_Enemy, Match.mEnemyDict, "others", "othersBehind");
        var heroes = team.Select(id => Place(id, side)).ToArray();
        // Just three enter the field. The fourth is in the team but not among the units, so his
        // head belongs in the row behind.
        foreach (var hero in heroes[..3])
            units[hero.Object.Id] = hero;
        screen.UpdateSummitHeroesIcon();
        screen.UpdateSummitEnemyIcon();
        Assert.Equal((Names(0, 1, 2), Names(3)), (Heads(field), Heads(behind)));
        // Only the heads of one's own heroes are kept in mDict.
        Assert.Equal(isOwn ? 3 : 0, screen.mDict.Count);

        // The screen must learn of the death before the newcomer arrives, as he takes the place of
        // the fallen: 0 1 2 becomes 0 3 2, and 1 goes behind.
        heroes[1].Info.Life = 0;
        screen.UpdateLifeBar(heroes[1]);
        units.Remove(heroes[1].Object.Id);
        units[heroes[3].Object.Id] = heroes[3];
        screen.onSummitBackupSelfCreate(isOwn, heroes[3]);
        Assert.Equal((Names(0, 3, 2), Names(1)), (Heads(field), Heads(behind)));
        Assert.Equal(isOwn, stage.IsSeen("support"));

        // Nobody else has fallen, so nobody makes room.
        screen.onSummitBackupSelfCreate(isOwn, heroes[1]);
        // The place of the fallen was already taken, so a second arrival leaves the row as it is.
        Assert.Equal(Names(0, 3, 2), Heads(field));

        static string Names(params int[] places) => string.Join(' ', places.Select(static place => team[place]));

        string Heads(string row) => string.Join(' ', stage.Find(row).Children.Where(static head => head.IsActive).Select(static head => head.Name));
    }

    private static ActorBase Place(int card, ActorType side)
    {
        var unit = FightStage.Place(card, side);
        unit.Object.Name = $"{card}";
        return unit;
    }
}
