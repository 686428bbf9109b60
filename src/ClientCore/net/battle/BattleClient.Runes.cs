/*
 * Turns three of the battle server's rune messages into events. BattleClient.update takes in the
 * bytes that have arrived, Receive has BattleMessages.Replies build a reply, whose Sync fills the
 * fields, and Raise leads it to the handler here, which passes those fields to its event.
 * Subscribers therefore run inside update, on the thread that calls it.
 */
namespace ClientCore;

public partial class BattleClient
{
    public delegate void PRuneRefresh(int runePointIndex, int runetype, float posX, float posY, float posZ);
    public delegate void PRuneEat(int actorIndex, int runePointIndex, int runetype);
    public delegate void PRuneUse(int actorIndex, int runetype, int effect, int lastTime);

    public event PRuneRefresh? OnRuneRefresh;
    public event PRuneEat? OnRuneEat;
    public event PRuneUse? OnRuneUse;

    private void onRuneRefresh(S2C_RuneRefresh m) =>
        Tell(OnRuneRefresh, on => on(m.RunePointIndex, m.Runetype, m.PosX, m.PosY, m.PosZ));
    private void onRuneEat(S2C_RuneEat m) => Tell(OnRuneEat, on => on(m.ActorIndex, m.RunePointIndex, m.Runetype));
    private void onRuneUse(S2C_RuneUse m) => Tell(OnRuneUse, on => on(m.ActorIndex, m.Runetype, m.Effect, m.LastTime));

    public sealed class S2C_RuneRefresh : BattleReply
    {
        public int RunePointIndex;
        public int Runetype;
        public float PosX;
        public float PosY;
        public float PosZ;

        public override void Sync(Wire w)
        {
            w.Int32(ref RunePointIndex);
            w.Int32(ref Runetype);
            w.Vector(ref PosX, ref PosY, ref PosZ);
        }
    }

    public sealed class S2C_RuneEat : BattleReply
    {
        public int ActorIndex;
        public int RunePointIndex;
        public int Runetype;

        public override void Sync(Wire w)
        {
            // Nothing tells three ints in a row apart, so the order of these calls is what gives
            // them their meaning. Swapping two would still read without an error, yet report the
            // wrong actor or point.
            w.Int32(ref ActorIndex);
            w.Int32(ref RunePointIndex);
            w.Int32(ref Runetype);
        }
    }

    public sealed class S2C_RuneUse : BattleReply
    {
        public int ActorIndex;
        public int Runetype;
        public int Effect;
        public int LastTime;

        public override void Sync(Wire w)
        {
            w.Int32(ref ActorIndex);
            w.Int32(ref Runetype);
            w.Int32(ref Effect);
            w.Int32(ref LastTime);
        }
    }
}
