/*
 * Turns the battle server's replies about units into events: creation, movement, summoning,
 * cloning, revival and changes of hero. A reply's Sync exchanges its public fields with the Wire
 * in the order of the layout; the private handler that takes that class then gives Tell the event
 * and a call that spreads the fields as arguments. Nothing here calls the handlers by name: the
 * parameter's type ties a message to its handler. The order of the calls in Sync is the contract
 * with the server, and in places it differs from the order of the fields and of the delegate's
 * arguments.
 */
namespace ClientCore;

public partial class BattleClient
{
    /// <summary>
    /// The arguments up to curLife are ints, so a listener that swaps two of them still compiles;
    /// match them by position. S2C_CreateActor carries no value for bCloneOrSummon, which its
    /// handler fills in.
    /// </summary>
    public delegate void PCreateActor(int infoIndex, int actorIndex, int playerIndex, int campID, int curLife,
        bool hero, bool bCloneOrSummon, float x, float y, float z, float oriX, float oriY, float oriZ);
    public delegate void PDestroyActor(int index, int reason);
    public delegate void PActorMoveTo(int index, float x, float y, float z, float speed);
    public delegate void PActorStopMove(int index, float x, float y, float z);
    public delegate void PActorSetPosition(int index, float x, float y, float z, float oriX, float oriY, float oriZ);
    /// <summary>
    /// Takes towerID before campID, while the message carries the camp first; the handler maps them
    /// by field name, so the two orders may differ.
    /// </summary>
    public delegate void PCreateTower(int infoIndex, int actorIndex, int towerID, int campID, int curLife, float x,
        float y, float z, float oriX, float oriY, float oriZ);
    public delegate void PActorReviveColddown(int actorIndex, int actorID, int playerIndex, int colddown);
    /// <summary>
    /// Listeners get the record held by the message itself, not a copy made here, so a change by
    /// one listener is seen by the next.
    /// </summary>
    public delegate void PNotifyActorInfoChanged(BattleGame.ActorInfoChanged info);
    public delegate void PChangeActor(bool ok, int index, int actorIndex);
    public delegate void PActorMetamorphosis(int index, int curLife, int maxLife, int status);
    public delegate void PActorSummon(int casterIndex, int actorIndex, int actorInfoIndex, int campID, int curLife,
        float x, float y, float z, float oriX, float oriY, float oriZ);
    public delegate void PActorClone(int casterIndex, int srcIndex, int actorIndex, int actorInfoIndex, int campID,
        int curLife, float x, float y, float z);
    public delegate void PImmediatRevive(int actorIndex);
    public delegate void PCreateSpecialActor(int casterIndex, int actorIndex, int para, int campID, int curLif, float x,
        float y, float z, float oriX, float oriY, float oriZ);
    /// <summary>
    /// Has no success flag, unlike PChangeActor, because onSwitchActor raises the event for
    /// accepted switches only.
    /// </summary>
    public delegate void POnSwitchActor(int srcActorIndex, int actorIndex, int cdTime, float x, float y, float z,
        float oriX, float oriY, float oriZ);
    public delegate void POnChangeCtrlHero(int actroIndex);
    public delegate void PActorSync(BattleGame.ActorSyncInfo actorInfo);

    public event PCreateActor? OnCreateActor;
    public event PDestroyActor? OnDestroyActor;
    public event PActorMoveTo? OnActorMoveTo;
    public event PActorStopMove? OnActorStopMove;
    public event PActorSetPosition? OnActorSetPosition;
    public event PCreateTower? OnCreateTower;
    public event PActorReviveColddown? OnActorReviveColddown;
    public event PNotifyActorInfoChanged? OnNotifyActorInfoChanged;
    public event PChangeActor? OnChangeActor;
    public event PActorMetamorphosis? OnActorMetamorphosis;
    public event PActorSummon? OnActorSummon;
    public event PActorClone? OnActorClone;
    public event PImmediatRevive? OnImmediatRevive;
    public event PCreateSpecialActor? OnCreateSpecialActor;
    public event POnSwitchActor? OnSwitchActor;
    public event POnChangeCtrlHero? OnChangeCtrlHero;
    public event PActorSync? OnActorSync;

    /// <summary>
    /// The literal false fills bCloneOrSummon: summoned and cloned units come as S2C_ActorSummon
    /// and S2C_ActorClone, which raise events of their own. It sits between Hero and X, so a new
    /// argument must not shift it.
    /// </summary>
    private void onCreateActor(S2C_CreateActor m) =>
        Tell(OnCreateActor, on => on(m.InfoIndex, m.ActorIndex, m.PlayerIndex, m.CampID, m.CurLife, m.Hero, false,
            m.X, m.Y, m.Z, m.OriX, m.OriY, m.OriZ));
    private void onDestroyActor(S2C_DestroyActor m) => Tell(OnDestroyActor, on => on(m.Index, m.Reason));
    private void onActorMoveTo(S2C_ActorMoveTo m) => Tell(OnActorMoveTo, on => on(m.Index, m.X, m.Y, m.Z, m.Speed));
    private void onActorStopMove(S2C_ActorStopMove m) => Tell(OnActorStopMove, on => on(m.Index, m.X, m.Y, m.Z));
    private void onActorSetPosition(S2C_ActorSetPosition m) =>
        Tell(OnActorSetPosition, on => on(m.Index, m.X, m.Y, m.Z, m.OriX, m.OriY, m.OriZ));
    /// <summary>
    /// Arguments are picked by name: TowerID goes third and CampID fourth, the reverse of their
    /// order in Sync.
    /// </summary>
    private void onCreateTower(S2C_CreateTower m) =>
        Tell(OnCreateTower, on => on(m.InfoIndex, m.ActorIndex, m.TowerID, m.CampID, m.CurLife, m.X, m.Y, m.Z, m.OriX, m.OriY,
            m.OriZ));
    private void onActorReviveColddown(S2C_ActorReviveColddown m) =>
        Tell(OnActorReviveColddown, on => on(m.ActorIndex, m.ActorID, m.PlayerIndex, m.Colddown));
    private void onNotifyActorInfoChanged(S2C_NotifyActorInfoChanged m) => Tell(OnNotifyActorInfoChanged, on => on(m.Info));
    /// <summary>
    /// Passes refusals on as well, so a listener must look at ok before it acts on the two indexes.
    /// </summary>
    private void onChangeActor(S2C_ChangeActor m) => Tell(OnChangeActor, on => on(m.Ok, m.Index, m.ActorIndex));
    private void onActorMetamorphosis(S2C_ActorMetamorphosis m) =>
        Tell(OnActorMetamorphosis, on => on(m.Index, m.CurLife, m.MaxLife, m.Status));
    private void onActorSummon(S2C_ActorSummon m) =>
        Tell(OnActorSummon, on => on(m.CasterIndex, m.ActorIndex, m.ActorInfoIndex, m.CampID, m.CurLife, m.X, m.Y, m.Z, m.OriX,
            m.OriY, m.OriZ));
    /// <summary>
    /// Gives listeners a position but no orientation, since the message has none; srcIndex is a
    /// unit apart from casterIndex, and the two may not be swapped.
    /// </summary>
    private void onActorClone(S2C_ActorClone m) =>
        Tell(OnActorClone, on => on(m.CasterIndex, m.SrcIndex, m.ActorIndex, m.ActorInfoIndex, m.CampID, m.CurLife, m.X, m.Y,
            m.Z));
    private void onImmediatRevive(S2C_ImmediatRevive m) => Tell(OnImmediatRevive, on => on(m.ActorIndex));
    private void onCreateSpecialActor(S2C_CreateSpecialActor m) =>
        Tell(OnCreateSpecialActor, on => on(m.CasterIndex, m.ActorIndex, m.Para, m.CampID, m.CurLife, m.X, m.Y, m.Z, m.OriX,
            m.OriY, m.OriZ));

    /// <summary>
    /// Drops a refused switch without an event. Sync stops after the flag in that case, so a
    /// freshly read message would still hold zeros, and listeners would be told of a switch from
    /// actor 0 to actor 0 at the origin.
    /// </summary>
    private void onSwitchActor(S2C_SwitchActor m)
    {
        if (m.Ok)
            Tell(OnSwitchActor, on => on(m.SrcActorIndex, m.ActorIndex, m.CdTime, m.X, m.Y, m.Z, m.OriX, m.OriY, m.OriZ));
    }

    private void onChangeCtrlHero(S2C_ChangeCtrlHero m) => Tell(OnChangeCtrlHero, on => on(m.ActorIndex));
    private void onActorSync(S2C_ActorSync m) => Tell(OnActorSync, on => on(m.ActorInfo));

    public sealed class S2C_CreateActor : BattleReply
    {
        public int InfoIndex;
        public int ActorIndex;
        public int PlayerIndex;
        public int CampID;
        public int CurLife;
        public bool Hero;
        public float X;
        public float Y;
        public float Z;
        public float OriX;
        public float OriY;
        public float OriZ;

        /// <summary>
        /// The layout: five ints, the flag, then position and orientation. Both vectors are three
        /// floats, so exchanging the two lines would compile and silently turn positions into
        /// orientations.
        /// </summary>
        public override void Sync(Wire w)
        {
            w.Int32(ref InfoIndex);
            w.Int32(ref ActorIndex);
            w.Int32(ref PlayerIndex);
            w.Int32(ref CampID);
            w.Int32(ref CurLife);
            w.Bool(ref Hero);
            w.Vector(ref X, ref Y, ref Z);
            w.Vector(ref OriX, ref OriY, ref OriZ);
        }
    }

    public sealed class S2C_DestroyActor : BattleReply
    {
        public int Index;
        public int Reason;

        public override void Sync(Wire w)
        {
            w.Int32(ref Index);
            w.Int32(ref Reason);
        }
    }

    /// <summary>
    /// Differs from S2C_ActorStopMove only by the Speed that follows the position; the two are
    /// separate classes because the type selects the handler.
    /// </summary>
    public sealed class S2C_ActorMoveTo : BattleReply
    {
        public int Index;
        public float X;
        public float Y;
        public float Z;
        public float Speed;

        public override void Sync(Wire w)
        {
            w.Int32(ref Index);
            w.Vector(ref X, ref Y, ref Z);
            w.Float(ref Speed);
        }
    }

    public sealed class S2C_ActorStopMove : BattleReply
    {
        public int Index;
        public float X;
        public float Y;
        public float Z;

        public override void Sync(Wire w)
        {
            w.Int32(ref Index);
            w.Vector(ref X, ref Y, ref Z);
        }
    }

    /// <summary>
    /// Sets place and orientation together and carries no speed, unlike S2C_ActorMoveTo, which has
    /// a speed and no orientation.
    /// </summary>
    public sealed class S2C_ActorSetPosition : BattleReply
    {
        public int Index;
        public float X;
        public float Y;
        public float Z;
        public float OriX;
        public float OriY;
        public float OriZ;

        public override void Sync(Wire w)
        {
            w.Int32(ref Index);
            w.Vector(ref X, ref Y, ref Z);
            w.Vector(ref OriX, ref OriY, ref OriZ);
        }
    }

    public sealed class S2C_CreateTower : BattleReply
    {
        public int InfoIndex;
        public int ActorIndex;
        public int TowerID;
        public int CampID;
        public int CurLife;
        public float X;
        public float Y;
        public float Z;
        public float OriX;
        public float OriY;
        public float OriZ;

        public override void Sync(Wire w)
        {
            w.Int32(ref InfoIndex);
            w.Int32(ref ActorIndex);
            // The camp comes before the tower here, though the fields are declared the other way
            // round. Ints 5, 9, 2, 31, 1000 give InfoIndex 5, ActorIndex 9, CampID 2, TowerID 31
            // and CurLife 1000, and the event is raised with 5, 9, 31, 2, 1000. Sorting these
            // lines to match the fields would swap camp and tower without any error.
            w.Int32(ref CampID);
            w.Int32(ref TowerID);
            w.Int32(ref CurLife);
            w.Vector(ref X, ref Y, ref Z);
            w.Vector(ref OriX, ref OriY, ref OriZ);
        }
    }

    public sealed class S2C_ActorReviveColddown : BattleReply
    {
        public int ActorIndex;
        public int ActorID;
        public int PlayerIndex;
        public int Colddown;

        public override void Sync(Wire w)
        {
            w.Int32(ref ActorIndex);
            w.Int32(ref ActorID);
            w.Int32(ref PlayerIndex);
            w.Int32(ref Colddown);
        }
    }

    public sealed class S2C_NotifyActorInfoChanged : BattleReply
    {
        /// <summary>
        /// Starts as an instance, so Sync has an object to hand to Record even on a message just
        /// made.
        /// </summary>
        public BattleGame.ActorInfoChanged Info = new();

        public override void Sync(Wire w) => w.Record(ref Info);
    }

    public sealed class S2C_ChangeActor : BattleReply
    {
        public bool Ok;
        public int Index;
        public int ActorIndex;

        public override void Sync(Wire w)
        {
            w.Bool(ref Ok);
            // One byte on the wire though the field is an int, and the only index in these unit
            // messages carried that way. Reading it as Int32 would swallow part of ActorIndex and
            // shift the rest.
            w.Byte(ref Index);
            w.Int32(ref ActorIndex);
        }
    }

    public sealed class S2C_ActorMetamorphosis : BattleReply
    {
        public int Index;
        public int CurLife;
        public int MaxLife;
        public int Status;

        public override void Sync(Wire w)
        {
            w.Int32(ref Index);
            w.Int32(ref CurLife);
            w.Int32(ref MaxLife);
            // Travels as a byte after three full ints; the field is an int only so that listeners
            // get the same type as for the other values.
            w.Byte(ref Status);
        }
    }

    public sealed class S2C_ActorSummon : BattleReply
    {
        public int CasterIndex;
        public int ActorIndex;
        public int ActorInfoIndex;
        public int CampID;
        public int CurLife;
        public float X;
        public float Y;
        public float Z;
        public float OriX;
        public float OriY;
        public float OriZ;

        public override void Sync(Wire w)
        {
            w.Int32(ref CasterIndex);
            w.Int32(ref ActorIndex);
            // The camp precedes the info index here, the reverse of the fields and of
            // PActorSummon. After CasterIndex and ActorIndex, the ints 2 and 40 mean CampID 2 and
            // ActorInfoIndex 40, and listeners receive them as 40, 2.
            w.Int32(ref CampID);
            w.Int32(ref ActorInfoIndex);
            w.Int32(ref CurLife);
            w.Vector(ref X, ref Y, ref Z);
            w.Vector(ref OriX, ref OriY, ref OriZ);
        }
    }

    public sealed class S2C_ActorClone : BattleReply
    {
        public int CasterIndex;
        public int SrcIndex;
        public int ActorIndex;
        public int ActorInfoIndex;
        public int CampID;
        public int CurLife;
        public float X;
        public float Y;
        public float Z;

        public override void Sync(Wire w)
        {
            w.Int32(ref CasterIndex);
            w.Int32(ref SrcIndex);
            w.Int32(ref ActorIndex);
            // As in a summon, the camp comes before the info index, but here SrcIndex also stands
            // between caster and actor, so the two layouts cannot share one Sync.
            w.Int32(ref CampID);
            w.Int32(ref ActorInfoIndex);
            w.Int32(ref CurLife);
            // The layout ends with the position; a second Vector, as the summon has, would read
            // past what this message holds.
            w.Vector(ref X, ref Y, ref Z);
        }
    }

    public sealed class S2C_ImmediatRevive : BattleReply
    {
        public int ActorIndex;

        public override void Sync(Wire w) => w.Int32(ref ActorIndex);
    }

    /// <summary>
    /// Has the shape of S2C_ActorSummon, but the third int is Para and no info index follows: the
    /// camp comes straight after it.
    /// </summary>
    public sealed class S2C_CreateSpecialActor : BattleReply
    {
        public int CasterIndex;
        public int ActorIndex;
        public int Para;
        public int CampID;
        public int CurLife;
        public float X;
        public float Y;
        public float Z;
        public float OriX;
        public float OriY;
        public float OriZ;

        public override void Sync(Wire w)
        {
            w.Int32(ref CasterIndex);
            w.Int32(ref ActorIndex);
            w.Int32(ref Para);
            w.Int32(ref CampID);
            w.Int32(ref CurLife);
            w.Vector(ref X, ref Y, ref Z);
            w.Vector(ref OriX, ref OriY, ref OriZ);
        }
    }

    public sealed class S2C_SwitchActor : BattleReply
    {
        /// <summary>
        /// Decides whether the other fields mean anything: when it is false they were not read and
        /// keep the values they had.
        /// </summary>
        public bool Ok;
        public int SrcActorIndex;
        public int ActorIndex;
        public int CdTime;
        public float X;
        public float Y;
        public float Z;
        public float OriX;
        public float OriY;
        public float OriZ;

        public override void Sync(Wire w)
        {
            // Must come first, since the rest of the layout depends on it.
            w.Bool(ref Ok);
            // A refused switch ends after the flag. Reading on would take values that the layout
            // does not have in this case.
            if (!Ok)
                return;
            // The cooldown leads on the wire, before both indexes, but is the third argument of
            // POnSwitchActor; onSwitchActor reorders it by name.
            w.Int32(ref CdTime);
            w.Int32(ref SrcActorIndex);
            w.Int32(ref ActorIndex);
            w.Vector(ref X, ref Y, ref Z);
            w.Vector(ref OriX, ref OriY, ref OriZ);
        }
    }

    public sealed class S2C_ChangeCtrlHero : BattleReply
    {
        public int ActorIndex;

        public override void Sync(Wire w) => w.Int32(ref ActorIndex);
    }

    public sealed class S2C_ActorSync : BattleReply
    {
        /// <summary>
        /// Created with the message, so Record gets an existing object; the event later hands this
        /// same object to its listeners.
        /// </summary>
        public BattleGame.ActorSyncInfo ActorInfo = new();

        public override void Sync(Wire w) => w.Record(ref ActorInfo);
    }
}
