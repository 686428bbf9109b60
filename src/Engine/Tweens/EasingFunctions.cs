namespace Engine;

internal static class EasingFunctions
{
    /// <summary>The eased share of the way at a share of the time, both from 0 to 1.</summary>
    public static float At(this Easing easing, float time) => easing switch
    {
        Easing.In => 1 - MathF.Cos(time * MathF.PI / 2),
        Easing.Out => MathF.Sin(time * MathF.PI / 2),
        Easing.InOut => (1 - MathF.Cos(time * MathF.PI)) / 2,
        Easing.BounceIn => 1 - Bounce(1 - time),
        Easing.BounceOut => Bounce(time),
        _ => time,
    };

    /// <summary>A ball that falls to 1 and jumps off it three times, each time lower.</summary>
    private static float Bounce(float time)
    {
        const float gravity = 7.5625f;
        const float firstHit = 1 / 2.75f;
        if (time < firstHit)
            return gravity * time * time;
        var (middle, floor) = time < 2 * firstHit ? (1.5f * firstHit, 0.75f)
            : time < 2.5f * firstHit ? (2.25f * firstHit, 0.9375f)
            : (2.625f * firstHit, 0.984375f);
        return gravity * (time - middle) * (time - middle) + floor;
    }
}
