using ClientCore;
using static ClientCore.SystemOnOffManager;

namespace World;

/// <summary>The battles that players fight at the same time, and what a season of them brings.</summary>
public sealed class LobbyRules
{
    /// <summary>The seconds after which residents come where no player does.</summary>
    public int Patience;

    /// <summary>The same while other players are in the lobby, who may be about to search.</summary>
    public int PatienceForPlayers;

    public List<Game> Games = [];

    /// <summary>The best last. Each season everybody begins in the first.</summary>
    public List<Tier> Tiers = [];

    /// <summary>The tier of somebody with so many points, from 1.</summary>
    public int TierOf(int points) => Math.Max(1, Tiers.FindLastIndex(tier => tier.From <= points) + 1);

    /// <summary>What is missing to the next tier; 0 in the best.</summary>
    public int PointsToNext(int points) => Tiers.ElementAtOrDefault(TierOf(points)) is { } next ? next.From - points : 0;

    /// <summary>A kind of battle.</summary>
    public sealed class Game
    {
        /// <summary>Its hundreds name the kind, as clients know it.</summary>
        public int ID;
        public BattleGame.GameType Type;
        public int Map;

        /// <summary>What opens with a level of the player, this battle with it.</summary>
        public ESystemOnOffType Gate;

        /// <summary>A later level from which it is open.</summary>
        public int Level;

        /// <summary>One where players fight together against the world.</summary>
        public int Sides = 2;

        /// <summary>On each side.</summary>
        public int Players = 1;

        /// <summary>Of each player.</summary>
        public int Heroes = 1;

        /// <summary>How often everybody may fight each day, and what diamonds buy for it.</summary>
        public int Attempts;
        public ResShop.Type? Purchase;

        public List<Reward> Victory = [];
        public List<Reward> Defeat = [];

        /// <summary>What so many points bring in a battle that counts them.</summary>
        public SortedDictionary<int, List<Reward>> Stages = [];

        /// <summary>The points of the season that a victory brings, and that a defeat takes.</summary>
        public int Won;
        public int Lost;

        /// <summary>How much more points each player after the first brings.</summary>
        public List<float> Bonus = [];

        /// <summary>Whom players hunt together in a game against bosses.</summary>
        public Quarry? Quarry;

        /// <summary>Neighbours take no places that are left free: fellows only make it pay better.</summary>
        public bool IsForFewer;

        /// <summary>Players look for fellows in rooms, instead of fighting for themselves.</summary>
        public bool HasRooms => Players > 1;
    }

    /// <summary>The bosses of a game: one of several bands each time, and any as strong as the others.</summary>
    public sealed class Quarry
    {
        public List<Band> Bands = [];

        /// <summary>The values of each boss.</summary>
        public int Life;
        public int Attack;
        public int Defence;
    }

    /// <param name="Bosses">Who come together.</param>
    /// <param name="Helper">Who joins them later.</param>
    public sealed record Band(List<int> Bosses, int Helper);

    /// <summary>A tier of the season.</summary>
    public sealed class Tier
    {
        /// <summary>The points with which it begins.</summary>
        public int From;

        /// <summary>For whoever ends the season there.</summary>
        public List<Reward> Rewards = [];
    }
}
