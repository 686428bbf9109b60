/*
 * Builds the requests to the battle server: a sender fills a message object and returns what Send
 * reports. The order of the calls in a message's Sync is its layout, and requests without fields
 * have no Sync of their own. Calling a sender only hands the request over; the server's answer, if
 * there is one, arrives separately as an event.
 */
namespace ClientCore;

public partial class BattleClient
{
    public bool login(string uuid, int gameIndex) => Send(new C2S_Login { UUID = uuid, GameIndex = gameIndex });
    public bool gameLoaded() => Send(new C2S_GameLoaded());
    public bool actorMoveTo(float x, float y, float z) => Send(new C2S_ActorMoveTo { X = x, Y = y, Z = z });
    public bool actorStopMove() => Send(new C2S_ActorStopMove());
    public bool actorCastSkill(int skillID, float x, float y, float z) =>
        Send(new C2S_ActorCastSkill { SkillID = skillID, X = x, Y = y, Z = z });
    public bool changeActor(int index) => Send(new C2S_ChangeActor { Index = index });
    public bool runeUse(int actorIndex) => Send(new C2S_RuneUse { ActorIndex = actorIndex });
    public bool exitGame(string uuid, int gameIndex) => Send(new C2S_ExitGame { UUID = uuid });
    public bool switchActor(int switchIndex) => Send(new C2S_SwitchActor { SwitchIndex = switchIndex });
    public bool changeCtrlHero(int actorIndex) => Send(new C2S_ChangeCtrlHero { ActorIndex = actorIndex });

    /// <summary>The server's sign of life; what it carries is not read.</summary>
    public sealed class S2C_Ping : BattleReply;

    /// <summary>The answer to a ping.</summary>
    public sealed class C2S_Ping : BattleRequest
    {
        /// <summary>
        /// Leaves one byte with no value of its own, so the message is not empty on the wire.
        /// </summary>
        public override void Sync(Wire w) => w.Skip(1);
    }

    public sealed class C2S_Login : BattleRequest
    {
        public int GameIndex;
        public string UUID = "";

        public override void Sync(Wire w)
        {
            // The game's index goes before the text, the reverse of the parameters of login;
            // C2S_ExitGame has its place for it after the text.
            w.Int32(ref GameIndex);
            w.Text32(ref UUID);
        }
    }

    public sealed class C2S_GameLoaded : BattleRequest;

    public sealed class C2S_ActorMoveTo : BattleRequest
    {
        public float X;
        public float Y;
        public float Z;

        public override void Sync(Wire w) => w.Vector(ref X, ref Y, ref Z);
    }

    public sealed class C2S_ActorStopMove : BattleRequest;

    public sealed class C2S_ActorCastSkill : BattleRequest
    {
        public int SkillID;
        public float X;
        public float Y;
        public float Z;

        public override void Sync(Wire w)
        {
            w.Int32(ref SkillID);
            w.Vector(ref X, ref Y, ref Z);
        }
    }

    public sealed class C2S_ChangeActor : BattleRequest
    {
        public int Index;

        /// <summary>
        /// A byte, although S2C_ChangeActor's ActorIndex and the index in C2S_SwitchActor are full
        /// ints; the index must fit that width.
        /// </summary>
        public override void Sync(Wire w) => w.Byte(ref Index);
    }

    public sealed class C2S_RuneUse : BattleRequest
    {
        public int ActorIndex;

        public override void Sync(Wire w) => w.Int32(ref ActorIndex);
    }

    /// <summary>Leaves the game that the connection signed in to; the field of the game's index stays empty.</summary>
    public sealed class C2S_ExitGame : BattleRequest
    {
        public string UUID = "";

        public override void Sync(Wire w)
        {
            w.Text32(ref UUID);
            // Keeps four bytes, the size of an int, for the index, so the message has its full
            // length.
            w.Skip(sizeof(int));
        }
    }

    public sealed class C2S_SwitchActor : BattleRequest
    {
        public int SwitchIndex;

        public override void Sync(Wire w) => w.Int32(ref SwitchIndex);
    }

    public sealed class C2S_ChangeCtrlHero : BattleRequest
    {
        public int ActorIndex;

        public override void Sync(Wire w) => w.Int32(ref ActorIndex);
    }
}
