namespace ClientCore;

public static partial class BattleGame
{
    /// <summary>How a game stands; each kind of game has its own record.</summary>
    public abstract class CampInfo : IRecord
    {
        public abstract void Sync(Wire w);

        /// <summary>An empty record for this kind of game, or null when it has none.</summary>
        public static CampInfo? For(GameType game) => game switch
        {
            GameType.GT_Tower or GameType.GT_Solo => new CampInfo_Tower(),
            GameType.GT_DeathMatch => new CampInfo_DeathMatch(),
            GameType.GT_Siege => new CampInfo_Siege(),
            GameType.GT_Boss => new CampInfo_Boss(),
            GameType.GT_Herocraft => new CampInfo_Herocraft(),
            _ => null,
        };
    }
}
