/*
 * Sends the same six heroes up the crusade and up the tower, and checks that leading with those
 * who heal gets further than leading with those who have the most battle points. Both climbs run
 * whole fights one after another, and a Climb carries the life that is left from one fight into
 * the next. The crusade may draw on everybody who still lives, while the tower keeps to three
 * heroes and ends with the first defeat.
 */
using System.Numerics;
using ClientCore;
using World;
using Xunit.Abstractions;

namespace Game.Tests;

/// <summary>How far the same heroes come in the crusade and in the endless tower, by who is sent. It helps to balance both.</summary>
public sealed class ClimbBalanceTests(ITestOutputHelper output)
{
    private const int Level = 18;
    private const int Evolutions = 5;

    /// <summary>Those whom a player has by then.</summary>
    private static readonly int[] roster = [100021, 100061, 100024, 100025, 100022, 100023];

    private static readonly WorldContent content = TestWorld.Content;

    /// <summary>Those of them who heal themselves and others.</summary>
    private static readonly int[] lasting = [100021, 100061, 100023];

    [Fact]
    public void WhoSendsThoseWhoLastComesFurtherInTheCrusade()
    {
        var strongest = Crusade(static hero => hero.BattlePoint);
        // The sort is stable, so a key of 1 or 0 puts the healers first and leaves the roster's
        // order within both halves.
        var spared = Crusade(static hero => lasting.Contains(hero.ID) ? 1 : 0);
        Assert.True(spared.Levels > strongest.Levels && spared.Stars > strongest.Stars + 2, $"{spared} with those who last, {strongest} with the strongest first");
    }

    [Fact]
    public void WhoLastsComesFurtherInTheTowerThanWhoIsStrongest()
    {
        // Passes numbers instead of cards, as Tower makes its own unhurt roster.
        var strongest = Tower([.. Roster().OrderByDescending(static hero => hero.BattlePoint).Take(3).Select(static hero => hero.ID)]);
        var spared = Tower(lasting);
        // Whole numbers: with 5 floors for the strongest the bound is 7, so the others need 8.
        Assert.True(spared > strongest * 3 / 2, $"{spared} floors, {strongest} with the strongest");
    }

    /// <summary>The floors that three heroes pass.</summary>
    private int Tower(int[] team)
    {
        var heroes = Roster().Where(hero => team.Contains(hero.ID)).ToList();
        var climb = new Climb();
        var rules = content.Get<TowerRules>("tower");
        while (true)
        {
            var floor = climb.Passed + 1;
            using var fight = new StageFight(rules.DungeonOf(floor), heroes.Select(climb.Hurt), errand: new EndlessTowerErrand(Witness.Of<IEndlessTower>([])), level: rules.LevelOf(floor));
            fight.ToItsEnd();
            foreach (var hero in fight.Run.NoteLives())
                climb.Note(heroes.Find(card => card.ID == hero.ID)!, hero.CurLife);
            output.WriteLine($"  {floor}: {fight.Run.mCurDungeonResult} {fight.Seconds} s {string.Join(' ', heroes.Select(hero => $"{climb.Lives.GetValueOrDefault(hero.Index, 10_000) / 100}%"))}");
            // Returns before the count goes up, so the lost floor isn't included. Nothing else
            // ends this loop.
            if (!fight.Run.mCurDungeonResult)
                return climb.Passed;
            climb.Passed++;
        }
    }

    private static List<Card> Roster()
    {
        using var tables = TestTables.All.Lend();
        // The list is filled before the return gives the lent tables back; a lazy sequence would
        // make its cards too late.
        return [.. roster.Select(static (id, i) =>
        {
            var hero = HeroBook.Make(id, Level);
            // Climb keeps lives by this index, so two heroes with the same one would share their
            // wounds.
            hero.Index = i + 1;
            hero.Quality += Evolutions;
            HeroBook.Refresh(hero);
            return hero;
        })];
    }

    /// <summary>What is won until nobody is left.</summary>
    private (int Levels, int Stars) Crusade(Func<Card, int> order)
    {
        var stars = 0;
        var heroes = Roster();
        var climb = new Climb();
        var levels = content.Get<CrusadeRules>("crusade").Levels;
        while (climb.Passed < levels.Count)
        {
            // A defeat doesn't end the crusade: Passed stays, and the same level is tried again by
            // whoever still lives.
            var team = heroes.Select(climb.Hurt).Where(static hero => hero.CurLife > 0)
                .OrderByDescending(order).ToList();
            if (team.Count == 0)
                break;
            using var fight = new StageFight(levels[climb.Passed].Dungeon, team, errand: new CrusadeErrand());
            fight.ToItsEnd();
            foreach (var hero in fight.Run.NoteLives())
                climb.Note(heroes.Find(card => card.ID == hero.ID)!, hero.CurLife);
            // A hero without an entry counts as unhurt: 10,000 is full life, printed as 100%.
            var lives = heroes.Select(hero => $"{climb.Lives.GetValueOrDefault(hero.Index, 10_000) / 100}%");
            output.WriteLine($"{climb.Passed + 1}: {(fight.Run.mCurDungeonResult ? $"{BitOperations.PopCount(fight.Stars)} stars" : "lost")}, {fight.Seconds} s, life left {string.Join(' ', lives)}");
            stars += BitOperations.PopCount(fight.Stars);
            if (fight.Run.mCurDungeonResult)
                climb.Passed++;
        }

        return (climb.Passed, stars);
    }
}
