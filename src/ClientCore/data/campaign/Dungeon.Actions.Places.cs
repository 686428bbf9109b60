/*
 * Defines script actions whose SyncFields handles only what follows the kind. On reading,
 * Action.SyncScript takes the kind from the wire, creates the class registered for it and calls
 * SyncFields; on writing, Action.Sync puts the kind first. No length precedes an action, so one
 * that reads too much or too little spoils all that follow. A new action must be a public nested
 * class with a parameterless constructor and an ActionType of its own, or the lookup can't find or
 * create it.
 */
namespace ClientCore;

// Script actions that prepare places of the map.
public partial class Dungeon
{
    public sealed class DAStartPoint() : Action(ActionType.AT_StartPoint)
    {
        public int PointID;

        protected override void SyncFields(Wire w) => w.Int32(ref PointID);
    }

    public sealed class DAEndPoint() : Action(ActionType.AT_EndPoint)
    {
        public int PointID;

        protected override void SyncFields(Wire w) => w.Int32(ref PointID);
    }

    public sealed class DATrappedPoint() : Action(ActionType.AT_TrappedPoint)
    {
        public int GroupID;
        public int TriggerID;

        protected override void SyncFields(Wire w)
        {
            w.Int32(ref GroupID);
            w.Int32(ref TriggerID);
        }
    }

    public sealed class DAObstacle() : Action(ActionType.AT_Obstacle)
    {
        public int ObstacleID;
        public List<int> Triggers = [];

        protected override void SyncFields(Wire w)
        {
            w.Int32(ref ObstacleID);
            // The count of triggers is handled first, as the argument, so an obstacle without
            // triggers still sends a 0.
            w.List(Triggers, w.Count32(Triggers));
        }
    }

    public sealed class DADestroyObstacle() : Action(ActionType.AT_DestroyObstacle)
    {
        public int ObstacleID;

        protected override void SyncFields(Wire w) => w.Int32(ref ObstacleID);
    }

    public sealed class DATrap() : Action(ActionType.AT_Trap)
    {
        public int TrapID;
        public int DamagePercent;

        protected override void SyncFields(Wire w)
        {
            w.Int32(ref TrapID);
            w.Int32(ref DamagePercent);
        }
    }

    public sealed class DACreateRune() : Action(ActionType.AT_CreateRune)
    {
        public int Position;
        public int RuneType;
        public float EffectTime;
        public float EffectNumber;

        protected override void SyncFields(Wire w)
        {
            // Two integers and then two floats, 16 bytes behind the kind.
            w.Int32(ref Position);
            w.Int32(ref RuneType);
            w.Float(ref EffectTime);
            w.Float(ref EffectNumber);
        }
    }

    public sealed class DASceneObj() : Action(ActionType.AT_SceneObj)
    {
        /// <summary>The hits that each object takes.</summary>
        public int HitCount;

        /// <summary>What the object at each point gives, or null for nothing.</summary>
        public OrderedDictionary<int, SceneObjReward?> Points = [];

        protected override void SyncFields(Wire w)
        {
            w.Int32(ref HitCount);
            var points = w.Count32(Points);
            // Has is evaluated before Record, so the mark that tells whether a reward exists
            // stands ahead of the reward's own fields. A point that gives nothing sends its id and
            // the mark alone, and keeps its entry with null.
            w.Pairs(Points, points,
                (w, ref id) => w.Int32(ref id), (w, ref reward) => w.Record(ref reward, w.Has(reward)));
        }
    }

    public sealed class DAGatherInfo() : Action(ActionType.AT_GatherInfo)
    {
        /// <summary>How many objects hide something to gather.</summary>
        public int Num;

        protected override void SyncFields(Wire w) => w.Int32(ref Num);
    }
}
