/*
 * Carries the result of a challenge with two score figures; Result goes through the byte call, the
 * scores through Int32, in declared order.
 */
namespace ClientCore;

public static partial class Herocraft
{
    /// <summary>What a challenge achieved.</summary>
    public sealed class MsgFinishFighting : IRecord
    {
        public int Result;
        public int LastScore;
        public int AdditionScore;

        public void Sync(Wire w)
        {
            w.Byte(ref Result);
            w.Int32(ref LastScore);
            w.Int32(ref AdditionScore);
        }
    }
}
