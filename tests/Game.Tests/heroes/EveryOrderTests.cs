/*
 * Goes through all fighters in teams of three on one stage and steers each of them in turn. A
 * PlayersHand gives the orders and returns what wasn't obeyed; Tab then passes control on.
 * Complaints are collected and checked only at the end, so one run names everybody who fails.
 */
using Bench;
using ClientCore;
using Engine;
using World;

namespace Game.Tests;

/// <summary>Every hero obeys the player, on every kind of ground.</summary>
public sealed class EveryOrderTests
{
    private static readonly WorldContent content = TestWorld.Content;

    [Theory]
    [InlineData(1001001)]
    [InlineData(1001005)]
    [InlineData(1001010)]
    [InlineData(1001009)]
    [InlineData(301001)]
    [InlineData(302001)]
    [InlineData(4001001)]
    [InlineData(5001001)]
    [InlineData(5002001)]
    [InlineData(6001001)]
    [InlineData(7001001)]
    public void EveryHeroDoesWhatHeIsTold(int stage)
    {
        Card[][] teams;
        // The cards are made while the tables are lent, and the loan ends before the fight is set
        // up.
        using (TestTables.All.Lend())
            teams = [.. content.Fighters.Select(static hero => Growth.Early.Make(hero.ID)).Chunk(3)];
        List<string> disobeyed = [];
        using StageFight fight = new(stage, teams[0]);
        foreach (var team in teams)
        {
            fight.Begin(stage, team, isSteered: true);
            PlayersHand hand = new(fight);
            foreach (var _ in team)
            {
                var name = PlayersHand.Hero.Info.Name;
                disobeyed.AddRange(hand.Disobeyed());
                hand.Hold(Key.Tab, 0.1);
                // An unchanged name after Tab means that control stayed where it was.
                if (PlayersHand.Hero.Info.Name == name)
                    disobeyed.Add($"{name} doesn't hand over");
            }
        }

        Assert.True(disobeyed.Count == 0, string.Join("\n", disobeyed));
    }
}
