using System.Numerics;

namespace Engine;

/// <summary>Somebody in a film, who stands there until an <see cref="Act"/> tells him what to do.</summary>
public sealed class Figure : Component
{
    internal const string Rest = "stand";
    private const float TurnTime = 0.25f;

    private Animator animator = null!;
    private bool stays = true;

    /// <summary>The figure of that name in the scene around a part of it.</summary>
    public static Figure? Find(Component part, string name)
    {
        for (var around = part.Object.Parent; name.Length > 0 && around is not null; around = around.Parent)
        {
            if (around.Get<Film>() is null && around.Child(name)?.Get<Figure>() is { } figure)
                return figure;
        }

        return null;
    }

    /// <param name="clip">What the figure plays; none leaves it at what it does.</param>
    /// <param name="isLast">Holds the last pose in place of standing there again.</param>
    public void Play(string? clip, bool isLast = false)
    {
        if (clip is null)
            return;
        stays = isLast;
        animator.Play(clip);
    }

    /// <summary>Goes somewhere, looking ahead, and stands there.</summary>
    public void Go(Vector3 to, float time, Easing easing, string clip)
    {
        var way = to - Object.LocalPosition;
        TurnTo(MathF.Atan2(way.X, way.Z) * 180 / MathF.PI, MathF.Min(TurnTime, time));
        Play(clip);
        var move = TweenPosition.Begin(Object, time, to);
        move.Easing = easing;
        move.Finished += () =>
        {
            if (animator.StateName == clip)
                animator.Play(Rest);
        };
    }

    /// <summary>Turns the shorter way around.</summary>
    /// <param name="degrees">0 looks along z, 90 along x.</param>
    public void TurnTo(float degrees, float time = TurnTime)
    {
        var now = Object.LocalDegrees.Y;
        var turn = TweenRotation.Begin(Object, time, new Vector3(0, now + MathF.IEEERemainder(degrees - now, 360), 0));
        turn.Easing = Easing.InOut;
    }

    protected internal override void OnCreate() => animator = Get<Animator>()!;

    protected internal override void OnFrame()
    {
        if (!stays && !animator.Loops && animator.NormalizedTime >= 1 && animator.StateName != Rest)
            animator.Play(Rest);
    }
}
