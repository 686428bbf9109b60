using Engine;

namespace Game;

/// <summary>Shows what the player of films beside it plays in the picture element beside it.</summary>
public sealed class UGUI_VideoRawImage : Component
{
    public MoviePlayer? videoPlayer;
    public Image? rawImage;

    protected override void OnStart() => (videoPlayer, rawImage) = (Get<MoviePlayer>(), Get<Image>());

    protected override void OnFrame()
    {
        if (videoPlayer?.Picture is { } picture)
            rawImage?.Picture = picture;
    }
}
