using ClientCore;

namespace Game;

public sealed partial class EndlessTowerData
{
    /// <summary>A floor, from the server's set-up until the next one begins.</summary>
    /// <param name="time">In seconds.</param>
    /// <param name="highest">The floor that the player can skip to.</param>
    /// <param name="skipPrice">What that costs in gems.</param>
    private sealed class Floor(BattleData battle, Dungeon dungeon, int time, int highest, int skipPrice)
    {
        public string UUID => battle.UUID;

        public int Time => time;

        public int Highest => highest;

        public int SkipPrice => skipPrice;

        /// <summary>Others can't go on where the first ones fell.</summary>
        public bool BeginsAnew => dungeon.DungeonGameType == Dungeon.GameType.GT_Attack;

        /// <summary>None while it is fought.</summary>
        public bool? IsWon { get; set; }

        /// <summary>The server has booked the victory.</summary>
        public bool IsPassed { get; set; }

        /// <summary>The player has seen that, too.</summary>
        public bool IsShown { get; set; }
    }
}
