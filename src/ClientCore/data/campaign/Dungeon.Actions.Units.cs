/*
 * Defines the script actions that put units on the battlefield: waves of monsters, allies,
 * patrols, bosses, towers, bases, footmen and enemy heroes. Each passes its ActionType to the base
 * class Action and lists its fields in SyncFields, whose order of calls is the format for reading
 * and writing alike. Most of the units are Monster records, which look up their card in the Wire's
 * Monsters while reading, so that table must be filled before the script is read. DABoss does the
 * same lookup itself.
 */
namespace ClientCore;

// Script actions that bring in units.
public partial class Dungeon
{
    /// <summary>
    /// Has the same fields in the same order as DAQMonster; only the action type tells the two
    /// apart.
    /// </summary>
    public sealed class DAMonster() : Action(ActionType.AT_Monster)
    {
        public int GroupID;
        public List<Monster> Monsters = [];

        protected override void SyncFields(Wire w)
        {
            w.Int32(ref GroupID);
            // The count is evaluated first and so precedes the entries, as in the other actions
            // here that nest the two calls.
            w.List(Monsters, w.Count32(Monsters));
        }
    }

    public sealed class DAQMonster() : Action(ActionType.AT_QMonster)
    {
        public int GroupID;
        public List<Monster> Monsters = [];

        protected override void SyncFields(Wire w)
        {
            w.Int32(ref GroupID);
            w.List(Monsters, w.Count32(Monsters));
        }
    }

    public sealed class DAMonsterAtTime() : Action(ActionType.AT_MonsterAtTime)
    {
        public int SrcGroupID;
        public int DstGroupID;

        /// <summary>In seconds.</summary>
        public int TimeDelay;
        public List<Monster> Monsters = [];

        protected override void SyncFields(Wire w)
        {
            // Source and destination group are neighbouring ints, so the compiler won't notice if
            // they are swapped.
            w.Int32(ref SrcGroupID);
            w.Int32(ref DstGroupID);
            w.Int32(ref TimeDelay);
            w.List(Monsters, w.Count32(Monsters));
        }
    }

    public sealed class DAMonsterByHP() : Action(ActionType.AT_MonsterByHP)
    {
        public int GroupID;
        public int MonsterID;

        /// <summary>The share of life, in 1/10000, that the watched monster falls to.</summary>
        public int MonsterHP;
        public List<Monster> Monsters = [];

        protected override void SyncFields(Wire w)
        {
            w.Int32(ref GroupID);
            w.Int32(ref MonsterID);
            // Kept as the raw whole number, 3500 for 35%, whereas DAAnimationByMonsterHp turns the
            // same unit into a fraction, 0.35. Don't compare the two without converting.
            w.Int32(ref MonsterHP);
            w.List(Monsters, w.Count32(Monsters));
        }
    }

    public sealed class DAMonsterByTrigger() : Action(ActionType.AT_MonsterByTrigger)
    {
        public int GroupID;
        public int TriggerID;
        public List<Monster> Monsters = [];

        protected override void SyncFields(Wire w)
        {
            w.Int32(ref GroupID);
            w.Int32(ref TriggerID);
            w.List(Monsters, w.Count32(Monsters));
        }
    }

    public sealed class DATrigger() : Action(ActionType.AT_Trigger)
    {
        public int TriggerID;
        public int ActiveByTriggerID;
        public int GroupID;
        public List<Monster> Monsters = [];

        protected override void SyncFields(Wire w)
        {
            w.Int32(ref TriggerID);
            // Stands directly after the action's own TriggerID and has the same type, so only the
            // order keeps the two numbers apart.
            w.Int32(ref ActiveByTriggerID);
            w.Int32(ref GroupID);
            w.List(Monsters, w.Count32(Monsters));
        }
    }

    public sealed class DAFriendMonster() : Action(ActionType.AT_FriendMonster)
    {
        public int GroupID;
        public List<int> RoadPoints = [];
        public List<Monster> Monsters = [];

        protected override void SyncFields(Wire w)
        {
            w.Int32(ref GroupID);
            // Both counts come before either list. Nesting Count32 inside List, as elsewhere,
            // would put the road points ahead of the monsters' count and change the format.
            var roadPoints = w.Count32(RoadPoints);
            var monsters = w.Count32(Monsters);
            w.List(RoadPoints, roadPoints);
            w.List(Monsters, monsters);
        }
    }

    public sealed class DAPatrolMonster() : Action(ActionType.AT_PatrolMonster)
    {
        public int GroupID;
        public float PatrolSpeedPercent;
        public string TalkContent = "";
        public List<int> RoadPoints = [];

        /// <summary>Always one.</summary>
        public List<Monster> Monsters = [new()];

        protected override void SyncFields(Wire w)
        {
            w.Int32(ref GroupID);
            w.Float(ref PatrolSpeedPercent);
            // The length of the text and the count of road points go first, then the contents in
            // the same order.
            var talkContent = w.Length32(TalkContent);
            var roadPoints = w.Count32(RoadPoints);
            w.Text(ref TalkContent, talkContent);
            w.List(RoadPoints, roadPoints);
            // No count travels for this list. The fixed 1 stands in its place, so the list must
            // hold exactly one monster when it is written, and it starts out with one.
            w.List(Monsters, 1);
        }
    }

    public sealed class DABoss() : Action(ActionType.AT_Boss)
    {
        public int GroupID;
        public int CardID;
        public List<EscapePoint> EscapePoints = [];

        /// <summary>The boss, one of the battle's monsters; null when the battle has none of this id.</summary>
        public Card? Monster { get; private set; }

        protected override void SyncFields(Wire w)
        {
            w.Int32(ref GroupID);
            w.Int32(ref CardID);
            w.List(EscapePoints, w.Count32(EscapePoints));
            // Only reading sets the card, and CardID must have been read by then. An unknown id
            // gives null, so callers have to check; an action built in code and not read keeps
            // null too.
            if (w.Reading)
                Monster = w.Monsters.GetValueOrDefault(CardID);
        }
    }

    public sealed class DATower() : Action(ActionType.AT_Tower)
    {
        public int PosID;
        public bool IsEnemy;
        public List<Monster> Towers = [];

        protected override void SyncFields(Wire w)
        {
            w.Int32(ref PosID);
            w.Bool(ref IsEnemy);
            // The count here is a Count8, not the Count32 of the monster waves, so the list has to
            // stay short enough for 8 bits.
            w.List(Towers, w.Count8(Towers));
        }
    }

    /// <summary>
    /// Laid out like DATower, with the same 8-bit count; the action type makes the difference.
    /// </summary>
    public sealed class DABase() : Action(ActionType.AT_Base)
    {
        public int PosID;
        public bool IsEnemy;
        public List<Monster> Towers = [];

        protected override void SyncFields(Wire w)
        {
            w.Int32(ref PosID);
            w.Bool(ref IsEnemy);
            w.List(Towers, w.Count8(Towers));
        }
    }

    /// <summary>
    /// Carries only the side and the units, with no group or position number.
    /// </summary>
    public sealed class DAFootman() : Action(ActionType.AT_Footman)
    {
        public bool IsEnemy;
        public List<Monster> Monsters = [];

        protected override void SyncFields(Wire w)
        {
            w.Bool(ref IsEnemy);
            w.List(Monsters, w.Count32(Monsters));
        }
    }

    public sealed class DAEnemyHero() : Action(ActionType.AT_EnemyHero)
    {
        public List<Monster> Monsters = [];

        /// <summary>
        /// The whole record is one counted list, with the count going first.
        /// </summary>
        protected override void SyncFields(Wire w) => w.List(Monsters, w.Count32(Monsters));
    }
}
