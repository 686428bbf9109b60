/*
 * Plays whole fights between two mirrored teams of five until one side has fallen or 60 seconds
 * are over. The constructor of Fight does all the work: it places the units, hands them to their
 * AIs and advances the arena second by second, while Measure listens to each deed. A test
 * therefore only reads the finished result: the duration, the deeds, the trace and the reach.
 */
using System.Numerics;
using ClientCore;

namespace Game.Tests;

/// <summary>Whole fights between two teams that act by themselves.</summary>
public sealed class TeamFightTests
{
    private static readonly (string Name, float Range)[] team = [("Axe", 2), ("Sven", 2), ("Mirana", 7), ("Lina", 7), ("Omni", 2)];

    [Theory]
    [InlineData("AIHeroArena", "AIHeroArena")]
    [InlineData("AIHeroDungeon", "AIMonsterDungeon")]
    [InlineData("AIHeroBattle", "AIMonsterBattle")]
    public void TwoTeamsFightToTheEnd(string mine, string theirs)
    {
        using var fight = new Fight(1, mine, theirs);
        // 60 seconds mean that the loop gave up with both sides still standing; the story is then
        // printed as the reason.
        Assert.True(fight.Seconds < 60, fight.Story);
        Assert.All(fight.Units, unit => Assert.Contains(fight.Arena.Deeds, d => d.Actor == unit && d.Kind is DeedKind.Attacks or DeedKind.Casts));
        Assert.Contains(fight.Arena.Trace, static d => d.StartsWith("Axe attacks Dark "));

        // Archers shoot from where they are, the others close in.
        Assert.Equal([2.6f, 7.6f], fight.Reach.OrderBy(static r => r.Key).Select(static r => r.Value), static (reach, farthest) => farthest <= reach && farthest > reach - 0.8f);
    }

    [Fact]
    public void TheSameSeedTellsTheSameStory()
    {
        using var first = new Fight(7, "AIHeroArena", "AIHeroArena");
        using var second = new Fight(7, "AIHeroArena", "AIHeroArena");
        // Without a fight from another seed, the equality below would also hold if the seed had no
        // effect at all.
        using var other = new Fight(8, "AIHeroArena", "AIHeroArena");
        Assert.Equal(first.Story, second.Story);
        Assert.NotEqual(first.Story, other.Story);
    }

    private sealed class Fight : IDisposable
    {
        public Fight(int seed, string mine, string theirs)
        {
            Arena = new Arena(seed);
            // Measure has to listen before the first unit is freed, or early attacks would be
            // missing from Reach.
            Arena.Battle.Told += Measure;
            foreach (var (i, (name, range)) in team.Index())
            {
                // Ranges above 4 start further back, and the enemy's place is the same point with
                // X and Z negated: Lina (i = 3) stands at (-8, 0, 3), Dark Lina at (8, 0, -3).
                Join(name, i == 0 ? ActorType.AT_Self : ActorType.AT_Friend, range, new Vector3(range > 4 ? -8 : -5, 0, i * 3 - 6));
                Join("Dark " + name, ActorType.AT_Enemy, range, new Vector3(range > 4 ? 8 : 5, 0, 6 - i * 3));
            }

            Arena.Battle.mainCharacter = Units[0].Object;
            foreach (var unit in Units)
                Arena.Free(unit, unit.IsPlayerSide ? mine : theirs);
            // Life is looked at once per second, so units may go on acting for the rest of the
            // second in which a side falls.
            while (Seconds < 60 && Units.Any(static u => u is { mIsAlive: true, IsPlayerSide: true }) && Units.Any(static u => u is { mIsAlive: true, IsPlayerSide: false }))
            {
                Arena.Advance(1);
                Seconds++;
            }
        }

        public Arena Arena { get; }

        public List<ActorBase> Units { get; } = [];

        public int Seconds { get; private set; }

        public string Story => string.Join('\n', Arena.Deeds);

        /// <summary>The greatest distance at which somebody with a reach attacked.</summary>
        public Dictionary<float, float> Reach { get; } = [];

        public void Dispose() => Arena.Dispose();

        /// <summary>
        /// Units.Count is read before the new unit is added, so the skill numbers never repeat: the
        /// first unit gets 1 and 2, the second 3 and 4.
        /// </summary>
        private void Join(string name, ActorType side, float range, Vector3 at) => Units.Add(Arena.Place<Fighter>(name, side, at, card =>
        {
            card.Life = card.CurLife = 2500;
            card.Attack = 800;
            card.AttackRange = range;
        }, new Skill(Units.Count * 2 + 1, 1, 8, 3), new Skill(Units.Count * 2 + 2, 1, 12, 4)));

        /// <summary>
        /// Keeps the largest distance for each attack range, starting from 0. The test allows 2.6
        /// for range 2 and 7.6 for range 7, and wants more than 1.8 and 6.8.
        /// </summary>
        private void Measure(Deed deed)
        {
            if (deed is { Kind: DeedKind.Attacks, Actor: { } actor, Target: { } target })
                Reach[actor.Info.AttackRange] = MathF.Max(Reach.GetValueOrDefault(actor.Info.AttackRange), Vector3.Distance(actor.Object.Position, target.Object.Position));
        }
    }
}
