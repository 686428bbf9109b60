namespace Engine;

/// <summary>Takes the colours out of all that the camera on its object sees.</summary>
public sealed class GreyEffect : Component
{
    protected internal override void OnEnable() => Turn(true);

    protected internal override void OnDisable() => Turn(false);

    private void Turn(bool isGrey)
    {
        if (Get<Camera>() is { } camera)
            camera.IsGrey = isGrey;
    }
}
