namespace ClientCore;

public static partial class TrainingSystem
{
    /// <summary>Attributes that a hero trains together.</summary>
    public sealed class TrainingGroup : IRecord
    {
        public int ID;
        public bool Locked;

        /// <summary>Whether the next single training costs nothing.</summary>
        public bool Free;
        public bool Actived;

        /// <summary>What unlocks the group: a level, a number or a dungeon.</summary>
        public OrderedDictionary<LockType, int> Locks = [];

        /// <summary>Which of the conditions are not met yet.</summary>
        public OrderedDictionary<LockType, bool> LocksLocked = [];
        public OrderedDictionary<MagicAttribute, int> CurrentAttributes = [];
        public OrderedDictionary<MagicAttribute, int> MaxAttributes = [];

        /// <summary>The cost of one training, for each grade.</summary>
        public OrderedDictionary<Option, List<Reward>> CostForOne = [];

        /// <summary>The cost of ten trainings at once, for each grade.</summary>
        public OrderedDictionary<Option, List<Reward>> CostForTen = [];

        public void Sync(Wire w)
        {
            w.Int32(ref ID);
            w.Bool(ref Locked);
            w.Bool(ref Free);
            w.Bool(ref Actived);
            var locks = w.Count8(Locks);
            var attributes = w.Count8(CurrentAttributes);
            var grades = w.Count8(CostForOne);
            w.Pairs(Locks, LocksLocked, locks, static (w, ref type) => w.Enum32(ref type),
                static (w, ref value) => w.Int32(ref value), static (w, ref locked) => w.Bool(ref locked));
            w.Pairs(CurrentAttributes, MaxAttributes, attributes, static (w, ref attribute) => w.Enum8(ref attribute),
                static (w, ref value) => w.Int32(ref value), static (w, ref max) => w.Int32(ref max));
            for (var grade = 0; grade < grades; grade++)
                SyncCosts(w, (Option)grade);
        }

        private void SyncCosts(Wire w, Option grade)
        {
            var one = CostForOne.GetValueOrDefault(grade, []);
            var ten = CostForTen.GetValueOrDefault(grade, []);
            var oneCount = w.Count8(one);
            var tenCount = w.Count8(ten);
            w.List(one, oneCount, Reward.build);
            w.List(ten, tenCount, Reward.build);
            CostForOne[grade] = one;
            CostForTen[grade] = ten;
        }
    }
}
