using ClientCore;

namespace World;

/// <summary>What players are asked to do, and what that brings.</summary>
public sealed class TaskRules
{
    /// <summary>There for good. Of those with one name, the next comes when the one before was claimed.</summary>
    public List<Goal> Achievements = [];

    /// <summary>New every day.</summary>
    public List<Goal> Daily = [];

    /// <summary>The way through the campaign, one after the other.</summary>
    public List<Goal> Adventure = [];

    /// <summary>What the activity points of a day open.</summary>
    public List<Prize> Boxes = [];

    public sealed class Goal
    {
        /// <summary>Players have claimed it under this number: it stays.</summary>
        public int ID;

        public string Name = "";

        /// <summary>{0} is how much is to be done, or the name of the stage or chapter.</summary>
        public string Text = "";

        public Achievement.Type Type;

        /// <summary>How much is to be done, or the number of the stage or chapter.</summary>
        public int At = 1;

        public List<Reward> Rewards = [];

        /// <summary>What has to be open for that.</summary>
        public SystemOnOffManager.ESystemOnOffType System = SystemOnOffManager.ESystemOnOffType.SOFT_Quest;

        /// <summary>The hours of the day from and until which a present waits.</summary>
        public int From, Until;
    }
}
