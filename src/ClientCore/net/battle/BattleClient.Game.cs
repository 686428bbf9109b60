/*
 * Carries the course of a battle from the server to the listeners: login, the initial data, start,
 * level-ups, camp scores, events and the end. Most messages have a fixed layout, but in two of
 * them a value read first picks the class that reads the rest: the game type for camp infos, the
 * event type for event infos. Units arrive in parts, and one handler serves two events, one for a
 * part and one for the end of the list.
 */
namespace ClientCore;

public partial class BattleClient
{
    public delegate void PLogin(bool ok, int index, int campID);
    public delegate void PGameInit(BattleGame.GameInfo info);
    public delegate void PGameInitActorInfo(List<BattleGame.ActorInfo> listInfo);
    public delegate void PGameInitActorInfoEnd();
    public delegate void PGameStart();
    public delegate void PGameOver(int winCampID);
    public delegate void PNotifyBattleLevelup(int campID, int level);
    public delegate void PNotifyCampInfo(int gameTime, List<BattleGame.CampInfo> campInfos);
    public delegate void POnEvent(int type, BattleGame.EventInfo? eventInfo);
    public delegate void PLeaveGame(string playerUUID);
    public delegate void PSetCameraPosition(float x, float y, float z);

    public event PLogin? OnLogin;
    public event PGameInit? OnGameInit;
    public event PGameInitActorInfo? OnGameInitActorInfo;
    public event PGameInitActorInfoEnd? OnGameInitActorInfoEnd;
    public event PGameStart? OnGameStart;
    public event PGameOver? OnGameOver;
    public event PNotifyBattleLevelup? OnNotifyBattleLevelup;
    public event PNotifyCampInfo? OnNotifyCampInfo;
    public event POnEvent? OnEvent;
    public event PLeaveGame? OnLeaveGame;
    public event PSetCameraPosition? OnSetCameraPosition;

    private void onLogin(S2C_Login m) => Tell(OnLogin, on => on(m.Ok, m.Index, m.CampID));
    private void onGameInit(S2C_GameInit m) => Tell(OnGameInit, on => on(m.Info));
    /// <summary>
    /// One message type feeds two events: a null list marks the end, anything else is a part. An
    /// empty list is not null, so it still counts as a part and does not end the loading.
    /// </summary>
    private void onGameInitActorInfo(S2C_GameInitActorInfo m)
    {
        if (m.ListInfo is null)
            Tell(OnGameInitActorInfoEnd, on => on());
        else
            Tell(OnGameInitActorInfo, on => on(m.ListInfo));
    }

    private void onGameStart(S2C_GameStart m) => Tell(OnGameStart, on => on());
    private void onGameOver(S2C_GameOver m) => Tell(OnGameOver, on => on(m.WinCampID));
    private void onNotifyBattleLevelup(S2C_NotifyBattleLevelup m) => Tell(OnNotifyBattleLevelup, on => on(m.CampID, m.Level));
    /// <summary>
    /// The game type is not passed on; listeners get the time and the infos, whose class was chosen
    /// by that type.
    /// </summary>
    private void onNotifyCampInfo(S2C_NotifyCampInfo m) => Tell(OnNotifyCampInfo, on => on(m.GameTime, m.CampInfos));
    private void onEvent(S2C_Event m) => Tell(OnEvent, on => on(m.Type, m.EventInfo));
    private void onLeaveGame(S2C_LeaveGame m) => Tell(OnLeaveGame, on => on(m.PlayerUUID));
    private void onSetCameraPosition(S2C_SetCameraPosition m) => Tell(OnSetCameraPosition, on => on(m.X, m.Y, m.Z));

    public sealed class S2C_Login : BattleReply
    {
        public bool Ok;
        public int Index;
        public int CampID;

        public override void Sync(Wire w)
        {
            w.Bool(ref Ok);
            w.Int32(ref Index);
            w.Int32(ref CampID);
        }
    }

    public sealed class S2C_GameInit : BattleReply
    {
        public BattleGame.GameInfo Info = new();

        public override void Sync(Wire w) => w.Record(ref Info);
    }

    public sealed class S2C_GameInitActorInfo : BattleReply
    {
        /// <summary>Some of the units; null once all have come.</summary>
        public List<BattleGame.ActorInfo>? ListInfo;

        public override void Sync(Wire w) => w.Part(ref ListInfo);
    }

    /// <summary>
    /// Has no fields and so no Sync of its own: its arrival is the whole message.
    /// </summary>
    public sealed class S2C_GameStart : BattleReply;

    public sealed class S2C_GameOver : BattleReply
    {
        public int WinCampID;

        public override void Sync(Wire w) => w.Int32(ref WinCampID);
    }

    public sealed class S2C_NotifyBattleLevelup : BattleReply
    {
        public int CampID;
        public int Level;

        public override void Sync(Wire w)
        {
            w.Int32(ref CampID);
            w.Int32(ref Level);
        }
    }

    public sealed class S2C_NotifyCampInfo : BattleReply
    {
        public int GameTime;
        public BattleGame.GameType GameType;
        public List<BattleGame.CampInfo> CampInfos = [];

        public override void Sync(Wire w)
        {
            w.Int32(ref GameTime);
            // Must precede the list, since CampInfo.For uses it to choose the class of the
            // entries.
            w.Enum8(ref GameType);
            // Taken before the check below, so the count is consumed even when the game type has
            // no camp info; the list then keeps what it held, which is nothing in a new message.
            var campInfos = w.Count8(CampInfos);
            if (BattleGame.CampInfo.For(GameType) is null)
                return;
            w.List(CampInfos, campInfos, (w, ref info) =>
            {
                // A missing entry gets an instance of the game type's class, and one already there
                // is kept, so its own values go through Sync. The check above ruled out null for
                // this type, hence the null-forgiving mark.
                info ??= BattleGame.CampInfo.For(GameType)!;
                info.Sync(w);
            });
        }
    }

    public sealed class S2C_Event : BattleReply
    {
        /// <summary>A <see cref="BattleGame.EventType"/>.</summary>
        public int Type;
        public BattleGame.EventInfo? EventInfo;

        public override void Sync(Wire w)
        {
            w.Byte(ref Type);
            // Runs after Type is known, because the type selects the class. An info that is
            // already set is kept. Where For gives null, nothing more is read and listeners
            // receive a null eventInfo beside the type.
            EventInfo ??= BattleGame.EventInfo.For((BattleGame.EventType)Type);
            EventInfo?.Sync(w);
        }
    }

    public sealed class S2C_LeaveGame : BattleReply
    {
        public string PlayerUUID = "";

        public override void Sync(Wire w) => w.Text8(ref PlayerUUID);
    }

    public sealed class S2C_SetCameraPosition : BattleReply
    {
        public float X;
        public float Y;
        public float Z;

        public override void Sync(Wire w) => w.Vector(ref X, ref Y, ref Z);
    }
}
