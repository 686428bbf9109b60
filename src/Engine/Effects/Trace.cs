/*
 * Keeps an object's latest poses in a ring, where Add overwrites the oldest once it is full and At
 * blends the two samples around a past time.
 */
namespace Engine;

/// <summary>Where an object was in the last seconds.</summary>
internal sealed class Trace(float seconds)
{
    /// <summary>
    /// Two seconds at a frame length of 0.25 give 8 + 3 = 11 places.
    /// </summary>
    private readonly (double Time, Pose Pose)[] samples =
        new (double, Pose)[(int)(seconds / Clock.FrameLength) + 3];
    private int next;

    public float Seconds => seconds;

    public int Count { get; private set; }

    /// <param name="age">0 for the latest.</param>
    public (double Time, Pose Pose) this[int age] => samples[(next - 1 - age + samples.Length) % samples.Length];

    public void Clear() => Count = 0;

    public void Add(double time, in Pose pose)
    {
        samples[next] = (time, pose);
        next = (next + 1) % samples.Length;
        Count = Math.Min(Count + 1, samples.Length);
    }

    public Pose At(double time, in Pose latest)
    {
        if (Count == 0 || time >= this[0].Time)
            return latest;
        for (var age = 1; age < Count; age++)
        {
            // The rounds before left time below later.Time, so the divisor is above zero whenever
            // this blends.
            var (earlier, later) = (this[age], this[age - 1]);
            if (time >= earlier.Time)
                return Pose.Between(earlier.Pose, later.Pose, (float)((time - earlier.Time) / (later.Time - earlier.Time)));
        }

        return this[Count - 1].Pose;
    }
}
