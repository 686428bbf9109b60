namespace ClientCore;

public static partial class FightGame
{
    /// <summary>A kind of game that rooms can be opened for.</summary>
    public sealed class GameInfo : IRecord
    {
        private int pvpPoint;

        public int GameID;
        public BattleGame.GameType GameType;
        public int MapID;

        /// <summary>The lowest level of a player who may join.</summary>
        public int LevelLimitation;
        public int MaxFighterPerSide;
        public int MaxHeroPerFighter;
        public int MaxSide;
        public int PvPPointCost;
        public int MaxPvPPoint;
        public List<Reward> Rewards = [];

        /// <summary>What the player has left to spend, never below 0.</summary>
        public int PvPPoint
        {
            get => Math.Max(0, pvpPoint);
            set => pvpPoint = value;
        }

        public void Sync(Wire w)
        {
            w.Int32(ref GameID);
            w.Int32(ref MapID);
            w.Int32(ref LevelLimitation);
            w.Int32(ref PvPPointCost);
            w.Int32(ref pvpPoint);
            w.Int32(ref MaxPvPPoint);
            w.Enum8(ref GameType);
            w.Byte(ref MaxFighterPerSide);
            w.Byte(ref MaxHeroPerFighter);
            w.Byte(ref MaxSide);
            w.List(Rewards, w.Count8(Rewards), Reward.build);
        }

        public override string ToString() =>
            $"Game {GameID}: {MaxSide} sides of {MaxFighterPerSide} players with {MaxHeroPerFighter} heroes each, on map {MapID}";
    }
}
