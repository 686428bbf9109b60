namespace ClientCore;

public static partial class TrainingSystem
{
    /// <summary>One outcome of a training, to keep or to drop.</summary>
    public sealed class TrainingResult : IRecord
    {
        public int Index;
        public bool Recommend;
        public OrderedDictionary<MagicAttribute, int> Attributes = [];

        public void Sync(Wire w)
        {
            w.Int32(ref Index);
            w.Bool(ref Recommend);
            w.buildAttributes(Attributes, w.Count8(Attributes));
        }
    }
}
