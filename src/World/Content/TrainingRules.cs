using ClientCore;

namespace World;

/// <summary>What can be trained, how far, and what a training costs and brings.</summary>
public sealed class TrainingRules
{
    /// <summary>In their order in the window.</summary>
    public List<Grade> Options = [];
    public List<Group> Groups = [];

    public sealed class Grade
    {
        public List<Reward> Price = [];

        /// <summary>How much a value changes, in hundredths of its cap.</summary>
        public int Worst;
        public int Best;
    }

    public sealed class Group
    {
        public int ID;

        /// <summary>All that has to be reached first.</summary>
        public Dictionary<TrainingSystem.LockType, int> Locks = [];
        public Dictionary<MagicAttribute, int> Caps = [];
    }
}
