namespace ClientCore;

public static partial class BattleGame
{
    public sealed partial class CampInfo_DeathMatch
    {
        public sealed class PlayerInfo : IRecord
        {
            public int CampID;
            public bool Choosing;

            /// <summary>The unit that fights now.</summary>
            public int CurIndex;

            /// <summary>The player's units by their position in <see cref="GameInfo.ActorInfos"/>.</summary>
            public List<int> ActorInfoIndex = [];

            /// <summary>Those of them that are dead.</summary>
            public List<int> DeadActors = [];

            /// <summary>Those of them that rest after a row of wins.</summary>
            public List<int> WinningStreakOutActors = [];

            public void Sync(Wire w)
            {
                w.Int32(ref CampID);
                w.Bool(ref Choosing);
                w.Byte(ref CurIndex);
                w.List(ActorInfoIndex, w.Count8(ActorInfoIndex), (w, ref actor) =>
                {
                    w.Int32(ref actor);
                    SyncMembership(w, DeadActors, actor);
                    SyncMembership(w, WinningStreakOutActors, actor);
                });
            }

            private static void SyncMembership(Wire w, List<int> actors, int actor)
            {
                var member = actors.Contains(actor);
                w.Bool(ref member);
                if (w.Reading && member)
                    actors.Add(actor);
            }
        }
    }
}
