namespace ClientCore;

public static partial class BattleGame
{
    /// <summary>A game, its players and, once they have all come, its units.</summary>
    public sealed class GameInfo : IRecord
    {
        public int GameID;

        /// <summary>Names the game on its battle server.</summary>
        public int GameIndex;
        public GameType GameType;
        public int MaxFighterPerSide;
        public int MaxActorPerFighter;
        public int MaxSide;
        public int MapID;
        public enumGameStatus GameStatus;
        public List<FighterInfo> FighterInfos = [];

        /// <summary>Every unit; messages name one by its position here.</summary>
        public List<ActorInfo> ActorInfos { get; } = [];

        public void Sync(Wire w)
        {
            w.Int32(ref GameID);
            w.Int32(ref GameIndex);
            w.Enum8(ref GameType);
            w.Int32(ref MaxFighterPerSide);
            w.Int32(ref MaxActorPerFighter);
            w.Int32(ref MaxSide);
            w.Int32(ref MapID);
            w.Enum8(ref GameStatus);
            var fighters = w.Count32(FighterInfos);
            if (fighters < 0)
                throw new WireException($"A game cannot have {fighters} players.");
            w.List(FighterInfos, fighters);
        }

        /// <summary>A player's heroes in their order; those who haven't come yet are left out.</summary>
        public List<ActorInfo> HeroesOf(FighterInfo fighter) =>
            [.. fighter.ActorInfoIndex.Where(index => index >= 0 && index < ActorInfos.Count).Select(index => ActorInfos[index])];

        /// <summary>Adds the units of one message.</summary>
        public void addActorInfo(List<ActorInfo> listInfo) => ActorInfos.AddRange(listInfo);
    }
}
