namespace ClientCore;

public static partial class BattleGame
{
    /// <summary>
    /// The end of a round; its units are positions in <see cref="CampInfo_DeathMatch.PlayerInfo.ActorInfoIndex"/>.
    /// </summary>
    public sealed class EventInfo_RoundEnd : EventInfo
    {
        public int LoseActorIndex;
        public int WinActorIndex;
        public bool IsSelfWin;
        public bool IsSelfDeadWhenRoundEnd;
        public int SelfDeadReason;

        public override void Sync(Wire w)
        {
            w.Int32(ref LoseActorIndex);
            w.Int32(ref WinActorIndex);
            w.Bool(ref IsSelfWin);
            w.Bool(ref IsSelfDeadWhenRoundEnd);
            w.Byte(ref SelfDeadReason);
        }
    }
}
