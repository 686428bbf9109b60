/*
 * Carries a search task with its goal values, progress, rewards and description.
 */
namespace ClientCore;

public static partial class VesmarSearch
{
    public sealed class Task : IRecord
    {
        public int ID;
        public TaskType Type;
        public bool Daily;
        public bool CanFinish;

        /// <summary>What the task asks for; the first is the number to reach.</summary>
        public int[] Values = new int[TASK_VALUE_NUM];
        public int CurValue;
        public List<Reward> Rewards = [];
        public string Description = "";

        public void Sync(Wire w)
        {
            w.Int32(ref ID);
            w.Enum8(ref Type);
            w.Bool(ref Daily);
            w.Bool(ref CanFinish);
            // No count is sent, so both ends must agree on TASK_VALUE_NUM. Values must have at
            // least that many elements, or the index fails.
            for (var i = 0; i < TASK_VALUE_NUM; i++)
                w.Int32(ref Values[i]);
            w.Int32(ref CurValue);
            var rewards = w.Count32(Rewards);
            // The description's length precedes the rewards, but its text follows them.
            var description = w.Length16(Description);
            w.List(Rewards, rewards, Reward.build);
            w.Text(ref Description, description);
        }
    }
}
