namespace ClientCore;

public static partial class BattleGame
{
    /// <summary>A player in a game.</summary>
    public sealed class FighterInfo : IRecord
    {
        public int Level;

        /// <summary>The hero that stands for the player.</summary>
        public int CardID;
        public int CardQuality;
        public int CardStar;
        public int BattlePoint;

        /// <summary>The player's units by their position in <see cref="GameInfo.ActorInfos"/>.</summary>
        public List<int> ActorInfoIndex = [];
        public string Name = "";
        public string UUID = "";

        public void Sync(Wire w)
        {
            var uuid = w.Length32(UUID);
            var name = w.Length32(Name);
            w.Int32(ref Level);
            w.Int32(ref CardID);
            w.Int32(ref CardQuality);
            w.Int32(ref CardStar);
            w.Int32(ref BattlePoint);
            w.List(ActorInfoIndex, w.Count32(ActorInfoIndex));
            w.Text(ref Name, name);
            w.Text(ref UUID, uuid);
        }
    }
}
