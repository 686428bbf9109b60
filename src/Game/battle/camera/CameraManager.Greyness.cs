using Engine;

namespace Game;

// The grey view of a player without a hero.
public sealed partial class CameraManager
{
    /// <summary>Takes the colours out of the view while it is there; whoever ends the grey view destroys it.</summary>
    public GreyEffect? mGrayEffect { get => field.OrNone(); private set; }

    /// <summary>Is on while nobody is followed.</summary>
    public ScreenMove? mScreenMove { get => field.OrNone(); private set; }

    /// <summary>Turns the view grey, and follows nobody any more.</summary>
    public void ChangeCameraGray()
    {
        if (mGrayEffect is not null || Camera.Main is not { } camera)
            return;
        mGrayEffect = camera.Add<GreyEffect>();
        if (Battle.Current is { } battle)
            battle.mainCharacter = null;
        if (mScreenMove is { } mover)
            mover.IsEnabled = true;
    }
}
