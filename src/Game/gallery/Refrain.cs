using Engine;

namespace Game;

/// <summary>Plays one movement of a figure again and again.</summary>
internal sealed class Refrain : Component
{
    public required string State { get; init; }

    protected override void OnFrame()
    {
        var animator = Get<Animator>()!;
        if (animator.StateName != State || !animator.Loops && animator.NormalizedTime >= 1)
            animator.Play(State);
    }
}
