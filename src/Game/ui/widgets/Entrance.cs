using Engine;

namespace Game;

/// <summary>Plays the tweens of its object and of all below it whenever the object is shown.</summary>
public sealed class Entrance : Component
{
    private Tween[] tweens = [];

    protected override void OnCreate() => tweens = [.. Object.GetInChildren<Tween>(withInactive: true)];

    protected override void OnEnable()
    {
        foreach (var tween in tweens)
        {
            tween.PlayForward();
            tween.ResetToBeginning();
        }
    }
}
