using Engine;

namespace Game;

/// <summary>Takes the colours out of a camera's view while the battle turns black before a movie.</summary>
public sealed class FightUIBlackScreen : Component
{
    /// <summary>Below 1 the colours are gone.</summary>
    public float white = 1;

    protected override void OnFrame() => Turn(white < 1);

    protected override void OnDisable() => Turn(false);

    private void Turn(bool isGrey)
    {
        if (Get<Camera>() is { } camera)
            camera.IsGrey = isGrey || Get<GreyEffect>() is { IsEnabled: true };
    }
}
